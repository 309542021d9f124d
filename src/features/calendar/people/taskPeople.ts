import { shallowRef } from 'vue'
import { $http } from '@/core/http'
import type { PageResult } from '@/core/records'
import { $store } from '@/core/store'
import { open } from '@/phone/pages'
import type { TaskPerson } from '../records'

/** The people whom the pages of this folder show. They change this very list, so that the page which opened them sees it at once. */
export const openedPeople = shallowRef<TaskPerson[]>([])

export function openPeople(
  path: 'recipient' | 'executor',
  people: TaskPerson[],
  query: { type: 1 | 2; projectId?: string },
) {
  openedPeople.value = people
  return open(`/pages/workCalendar/${path}`, query)
}

/** People from the server's tasks are entries of their own, those who were picked here are users. */
export const userIdOf = ({ userId, id }: TaskPerson) => userId ?? id
export const nameOf = ({ userName, realName }: TaskPerson) => userName ?? realName ?? ''

/** Each person once. */
export const unique = (people: TaskPerson[]) =>
  people.filter(
    (person, place) => people.findIndex((other) => userIdOf(other) === userIdOf(person)) === place,
  )

export async function loadTeam(projectId?: string) {
  const { data } = await $http.get<PageResult<TaskPerson>>({
    method: `api/common/project/user/${projectId}/1`,
    data: { size: 999 },
    baseURL: 'PROC',
  })
  return unique(data?.items ?? [])
}

export function withUser(people: TaskPerson[]) {
  const { id = '', name, head } = $store.userInfo
  return unique([...people, { id, realName: name, avatar: head }])
}

/** How many have read it, of how many: "1/3". Who was only just picked counts as well. */
export const readCount = (people: TaskPerson[]) =>
  people.length ? `${people.filter(({ status }) => status !== 0).length}/${people.length}` : ''
