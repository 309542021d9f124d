/** What the colour of a state says: under way, waiting for somebody, refused or overdue, done or closed. */
export type StateKind = 'running' | 'waiting' | 'refused' | 'done'

/** What a `StateBadge` says of a record. */
export interface StateText {
  text: string
  kind: StateKind
}
