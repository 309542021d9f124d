import { seedAppVersions } from './seeds/appVersions'
import { seedContacts } from './seeds/contacts'
import { seedEpoxy } from './seeds/epoxy'
import { seedMessages } from './seeds/messages'
import { seedOffice } from './seeds/office'
import { seedPeople } from './seeds/people'
import { seedProjects } from './seeds/projects'
import { seedRecruitment } from './seeds/recruitment'
import type { Store } from './store'

/** Fills the platform, subject by subject; the people of the first one take part in all others. */
export function seed(store: Store) {
  const people = seedPeople(store)
  seedContacts(store, people)
  seedProjects(store, people)
  seedEpoxy(store, people)
  seedMessages(store, people)
  seedRecruitment(store, people)
  seedOffice(store, people)
  seedAppVersions(store)
}
