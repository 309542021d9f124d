/*
 * Reads and saves a user's own profile together with the two photos of the identity document. The
 * photos are rows of `recordPhotos`, told apart by `commonType`; reading puts their ids into the
 * profile as `idFront` and `idReverseSide`, and saving takes them from there. All the chosen
 * photos are checked before anything is written, so a refusal changes nothing.
 */
import type { Profile } from '@/features/personal-file/records'
import { Refusal } from '../../core/subject'
import type { Calls } from '../../core/subject'
import type { User } from '../../core/tables'
import { removePhotos } from './photos'

const commonBusName = 'qel_Hr_Profile'
const sides = [
  { name: 'idFront', commonType: '1' },
  { name: 'idReverseSide', commonType: '2' },
] as const

export const profileCalls: Calls = ({ on, store }) => {
  const photoOf = (commonId: string, commonType: '1' | '2') =>
    store.recordPhotos.find({ commonBusName, commonId, commonType })

  on('POST PROC api/qel_Hr_Profile/getProfile', ({ user }) => {
    const profile = store.profiles.find({ userId: user.id })
    if (!profile) return undefined
    const photos = sides.map(({ name, commonType }) => [name, photoOf(profile.id, commonType)?.id])
    return { ...profile, ...Object.fromEntries(photos) }
  })

  // Whoever has a profile already changes it: the answer to the first call may have got lost.
  for (const operation of ['add', 'update'])
    on<Partial<Profile>>(`POST PROC api/qel_Hr_Profile/${operation}`, ({ body, user }) => save(user, body))

  function save({ id: userId }: User, fields: Partial<Profile>) {
    const stored = store.profiles.find({ userId })
    const chosen = sides.flatMap(({ name, commonType }) => {
      const id = fields[name]
      return id ? [{ photo: store.recordPhotos.get(id), commonType }] : []
    })
    // A photo may be chosen if the user owns it and it is unattached or already belongs to this
    // profile. Before the first save `stored?.id` is undefined, so only unattached photos pass.
    const isFree = ({ photo }: (typeof chosen)[number]) =>
      photo.userId === userId &&
      (!photo.commonId || (photo.commonBusName === commonBusName && photo.commonId === stored?.id))
    if (!chosen.every(isFree)) throw new Refusal('没有权限')

    // `userId` follows `fields`, so the body cannot hand the profile to another user.
    const { id } = stored
      ? store.profiles.change(stored.id, { ...fields, userId })
      : store.profiles.add({ ...fields, userId })
    for (const { photo, commonType } of chosen) {
      const last = photoOf(id, commonType)
      if (last && last !== photo) removePhotos(store, { id: last.id })
      // The photo can be attached only now, because a new profile gets its id from `add`.
      Object.assign(photo, { commonBusName, commonId: id, commonType })
    }
    return { id }
  }
}
