import { $http } from '@/core/http'
import type { CallFailure } from '@/core/http'
import { $store } from '@/core/store'
import { showToast } from '@/phone/notices'
import type { PersonalRecords, RecordEntity, RecordPhoto } from '../records'

export type OwnRecord = ReturnType<typeof useOwnRecord>

/** A record of the signed-in user's file on the server: a new one as long as it has no id. */
export function useOwnRecord<Entity extends RecordEntity>(entity: Entity, id = '') {
  const { id: userId } = $store.userInfo
  const isNew = !id

  const send = (operation: 'add' | 'update' | 'delete', data: object) =>
    $http.post<{ id: string }>({
      method: `api/${entity}/${operation}`,
      data: { ...data, userId },
      baseURL: 'PROC',
    })

  return {
    entity,
    /** The page adds the record, also while it tries once more to store all of it. */
    isNew,
    getId: () => id,

    async load() {
      const { result } = await $http.get<PersonalRecords[Entity] & { images?: RecordPhoto[] }>({
        method: `api/${entity}/detail`,
        data: { id, userId },
        baseURL: 'PROC',
      })
      return result
    },

    async save(fields: object) {
      const { result } = await send(id ? 'update' : 'add', { id, ...fields })
      // Another try changes the record that this one has added.
      if (!id) id = result.id
    },

    remove: () => send('delete', { id }),
  }
}

/** Puts the failure of a call into the page's own words. What got no answer may have worked. */
export const orSay = <Result>(message: string | undefined, call: Promise<Result>) =>
  call.catch((failure: CallFailure) => {
    if (message && !failure.isUnanswered) showToast(message)
    throw failure
  })
