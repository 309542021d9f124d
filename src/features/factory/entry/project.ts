import type { PrjInfo } from '@/features/projects/records'

/** The project for which trucks come. */
export interface EntryProject extends Partial<
  Pick<PrjInfo, 'prjInfoId' | 'prjType' | 'prjName' | 'prjCode' | 'prjCover'>
> {
  /** Some records have only this one. */
  id?: string
}

export const projectIdOf = ({ prjInfoId, id }: EntryProject) => prjInfoId || id
