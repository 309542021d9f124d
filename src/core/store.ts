import { createPinia, defineStore } from 'pinia'
import { reactive, toRefs, watch } from 'vue'
import { storage } from '@/phone/storage'
import { $http } from './http'
import { byPinyin } from './initials'
import type { Filed } from './initials'
import type { UserInfo } from './records'
import { endSession, session } from './session'

/** An entry of the address book. The store itself reads only its key and its place in the alphabet. */
type ContactEntry = Filed<{ id: string; customerName: string }>

const defaults = {
  userInfo: {} as Partial<UserInfo>,
  /** Non-empty: somebody is signed in. Calls read the live token from the phone's storage. */
  token: '',
  refreshToken: '',
  pageSize: 40,
  debounceTime: 300,
  /** Seconds until an SMS code can be asked for again. */
  count: 60,
  language: 'zh-Hans',
  version: '',
  updateVersion: '',
  keyboardHeight: 0,
  dictionary: {} as Record<string, unknown>,
  currentPage: null as unknown,
  currentZone: null as unknown,
}

type State = typeof defaults
type Key = keyof State

export const pinia = createPinia()

const useStore = defineStore('app', () => {
  const state = reactive({ ...defaults, contactList: [] as ContactEntry[] })

  const write = <Name extends Key>(key: Name, value: State[Name]) => {
    Object.assign(state, { [key]: value })
    storage.set(key, value)
  }
  const setter =
    <Name extends Key>(key: Name) =>
    (value: State[Name]) => {
      if (value) write(key, value)
    }

  for (const key of Object.keys(defaults) as Key[]) write(key, storage.get<never>(key) || defaults[key])

  watch(
    () => session.ended,
    () => Object.assign(state, { userInfo: {}, token: '', refreshToken: '', contactList: [] }),
    { flush: 'sync' },
  )

  /** Adds to what is known of the user; the record of another user replaces it. */
  const setUserInfo = (record: Partial<UserInfo>) => {
    const isOther = record?.id && state.userInfo.id && record.id !== state.userInfo.id
    if (record) write('userInfo', isOther ? record : { ...state.userInfo, ...record })
  }

  let userLoads = 0

  return {
    ...toRefs(state),
    setUserInfo,
    setToken: setter('token'),
    setRefreshToken: setter('refreshToken'),
    setVersion: setter('version'),
    setUpdateVersion: setter('updateVersion'),
    setDictionary: setter('dictionary'),
    setkeyboard: setter('keyboardHeight'),
    emptyUserInfo: endSession,

    /** Loads the user's record anew, so that what it no longer holds is forgotten; the state changes when it is there. */
    async getUserInfo({ appId }: { appId: string }) {
      const load = ++userLoads
      const { data } = await $http.post<UserInfo>({
        method: 'authApi/auth/GetUserInfo',
        data: { appId },
        baseURL: 'USER',
      })
      // A later load knows more.
      if (data?.id && load === userLoads) write('userInfo', data)
    },

    switchPage: (page: unknown) => (state.currentPage = page),
    switchZone: (zone: unknown) => (state.currentZone = zone),

    contactListAction: (list: ContactEntry[]) => (state.contactList = list),
    addContactAction: (entry: ContactEntry) =>
      (state.contactList = [...state.contactList, entry].toSorted(byPinyin)),
    editContactAction(entry: ContactEntry) {
      state.contactList = state.contactList
        .map((old) => (old.id === entry.id ? entry : old))
        .toSorted(byPinyin)
    },
    remvoeContactAction(id: string) {
      state.contactList = state.contactList.filter((entry) => entry.id !== id)
    },
  }
})

export const $store = useStore(pinia)
