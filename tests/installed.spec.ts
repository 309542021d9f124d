/*
 * Runs the app in a browser page that has the plugins of a phone, such as its key store, push
 * notices and files. A test takes them from `newPhone`, changes the functions it cares about and
 * hands them to `install` before the first `goto`, so the app finds them when it starts. Events
 * that begin on the phone are sent in with `happen`. What the app asks of the phone is gathered in
 * variables of the test, and checks on these often poll because the app calls in its own time.
 */
import { expect, shown, test } from './fixtures'
import { happen, install, iPhone, newPhone } from './installed'

const home = /home\/home$/
const project = /subItem\/parent$/
const opening = (path: string) => ({
  url: `com.quorrin.app://open?argument=${encodeURIComponent(JSON.stringify({ path }))}`,
})

test.use({ account: 'manager' })

test.describe('the session', () => {
  const token = 'capacitor-storage_token'
  // This runs inside the page, so it can use nothing of the test around it. The fixtures put the
  // session into `localStorage` at first; null here means that the token has left it.
  const outsideKeyStore = () => localStorage.getItem('token')

  test('moves into the key store, is renewed there, and ends there', async ({ page, platform }) => {
    const secrets = new Map<string, string>()
    await install(page, newPhone(secrets))
    await page.goto('/')
    await expect(page).toHaveURL(home)
    const first = secrets.get(token)
    expect(first).toBeTruthy()

    // With the access tokens expired, the app has to renew its session after the reload, and the
    // key store must then hold something other than `first`.
    for (const access of platform.store.accessTokens.list())
      platform.store.accessTokens.change(access.token, { until: 0 })
    await page.reload()
    await expect.poll(() => secrets.get(token)).not.toBe(first)
    expect(await page.evaluate(outsideKeyStore)).toBeNull()

    await page.goto('/#/pages/user/user')
    await page.reload()
    await shown(page).getByRole('button', { name: '退出登录' }).click()
    await expect(page).toHaveURL(/login\/login$/)
    await expect.poll(() => secrets.size).toBe(0)
  })

  test('stays where it was while the key store takes nothing', async ({ page }) => {
    const phone = newPhone()
    // The store refuses writes, so the session must stay in `localStorage`. Were it removed there
    // all the same, the second load would end at the login page.
    phone.SecureStorage.internalSetItem = () => {
      throw new Error('The key store is locked')
    }
    await install(page, phone)
    await page.goto('/')
    await expect(page).toHaveURL(home)
    await page.reload()
    await expect(page).toHaveURL(home)
    expect(await page.evaluate(outsideKeyStore)).toBeTruthy()
  })

  test('ends though neither the server nor the key store hears of it', async ({ page }) => {
    const phone = newPhone()
    await install(page, phone)
    await page.goto('/#/pages/user/user')
    phone.SecureStorage.internalRemoveItem = () => {
      throw new Error('The key store is locked')
    }
    await page.route('**/LoginOutPutByApp', (route) => route.abort())
    await shown(page).getByRole('button', { name: '退出登录' }).click()
    await expect(page).toHaveURL(/login\/login$/)
    // An address without a hash loads the app anew. A logout kept only in memory would be undone
    // here, as the key store still refuses to remove anything.
    await page.goto('/')
    await expect(page).toHaveURL(/login\/login$/)
  })

  test.describe('of an app that was removed', () => {
    // `localStorage` starts empty while the key store holds a working token, as when an app is
    // installed again on a phone whose key store outlived it. The token must be neither used nor
    // kept.
    test.use({ account: undefined })

    test('is not that of the next one', async ({ page, platform }) => {
      const { accessToken } = await platform.signIn('13800000002')
      const secrets = new Map([[token, JSON.stringify(accessToken)]])
      await install(page, newPhone(secrets))
      await page.goto('/')
      await expect(page).toHaveURL(/login\/login$/)
      expect(secrets.size).toBe(0)
    })
  })
})

test('an address and a shortcut open their page, at the start and later', async ({ page }) => {
  await install(page, newPhone())
  await page.goto('/')
  await happen(page, 'App', 'appUrlOpen', opening('/pages/subItem/parent'))
  await expect(page).toHaveURL(project)
  // Nothing waits for this address, which leads to no page. The next one must open all the same.
  await happen(page, 'App', 'appUrlOpen', opening('/pages/nowhere'))
  await happen(page, 'App', 'appUrlOpen', opening('/pages/work/work'))
  await expect(page).toHaveURL(/work\/work$/)
})

test('a tapped notice opens its page; who allows none is told', async ({ page }) => {
  const phone = newPhone()
  phone.PushNotifications.requestPermissions = () => ({ receive: 'denied' })
  await install(page, phone)
  await page.goto('/')
  await expect(page.getByText('请打开通知权限')).toBeVisible()
  // `payload` is JSON in the form of text within the notice. The `&` in the id has to arrive as
  // `%26`, or the query would break into `prId=a` and `b`.
  const payload = JSON.stringify({ url: '/pages/subItem/parent', query: { prId: 'a&b' } })
  await happen(page, 'PushNotifications', 'pushNotificationActionPerformed', {
    notification: { data: { payload, from: '1' } },
  })
  await expect(page).toHaveURL(/subItem\/parent\?prId=a%26b$/)
})

test.describe('on iOS', () => {
  test.use({ userAgent: iPhone })

  test('the phone is bound by the name that its push service gave it', async ({ page }) => {
    const phone = newPhone()
    // The name comes as an event, not as the result of `register`; `void` keeps the promise from
    // being returned.
    phone.PushNotifications.register = () =>
      void happen(page, 'PushNotifications', 'registration', { value: 'phone-1' })
    await install(page, phone)
    const binding = page.waitForRequest(/BindCid/)
    await page.goto('/')
    expect((await binding).url()).toMatch(/Cid=phone-1$/)
  })

  test('the position comes from the phone, also after it had none', async ({ page }) => {
    // Answers are taken from the front: the first try gets an error, the second a place. The
    // failure mustn't keep the next tap from asking again.
    const answers = [undefined, { coords: { latitude: 31.2, longitude: 121.5, accuracy: 5 } }]
    const Geolocation = {
      checkPermissions: () => ({ location: 'granted' }),
      getCurrentPosition: () => {
        const answer = answers.shift()
        if (!answer) throw new Error('No position')
        return answer
      },
    }
    await install(page, { ...newPhone(), Geolocation })
    await page.goto('/#/dev/phone')
    const entry = shown(page).getByText('定位', { exact: true })
    await entry.click()
    await expect(page.getByText('定位获取失败')).toBeVisible()
    await entry.click()
    await expect(shown(page)).toContainText('121.50')
  })
})

test('the phone’s address book is listed once it may be read', async ({ page }) => {
  // Read whenever the app asks, so flipping it later acts like a user who grants the right in the
  // settings.
  const phone = newPhone()
  let isAllowed = false
  phone.Contacts.requestPermissions = () => ({ contacts: isAllowed ? 'granted' : 'denied' })
  const people = [
    { contactId: '1', name: { display: '周敏' }, phones: [{ number: '139 1234 5678' }] },
    { contactId: '2', name: { display: '安文斌' }, phones: [{ number: '138 0000 2716' }] },
    { contactId: '3' },
  ]
  let opened: object | undefined
  await install(page, {
    ...phone,
    Contacts: { ...phone.Contacts, getContacts: () => ({ contacts: people }) },
    NativeSettings: { open: (options) => (opened = options) },
  })
  await page.goto('/#/pages/extend/contact/addtact')
  await shown(page).getByRole('button', { name: '去授予' }).click()
  await page.getByRole('button', { name: '是', exact: true }).click()
  await expect.poll(() => opened).toMatchObject({ optionAndroid: 'application_details' })

  isAllowed = true
  await page.reload()
  // The groups follow the first letter of the name in pinyin: 安 under A, 周 under Z, whatever their
  // order in the phone. The contact without name or number falls under `#`. `[^已]添加` asks for 添加
  // without 已 before it, so 周敏 is not added yet.
  await expect(shown(page).getByRole('region')).toHaveText([
    /^A.*安文斌.*已添加$/,
    /^Z.*周敏.*[^已]添加/,
    /^#/,
  ])
})

test('the cache of the phone is shown with its size, and emptied', async ({ page }) => {
  // 3 MB and 1 MB make the 4.00MB expected below.
  const files = new Map([
    ['/Quorrin.apk', 3 * 2 ** 20],
    ['/WebView/HTTP Cache', 2 ** 20],
  ])
  const Filesystem = {
    readdir: ({ path }: { path: string }) => ({
      files: path
        ? [{ name: 'HTTP Cache', type: 'file', size: files.get(`${path}/HTTP Cache`) }]
        : [
            { name: 'WebView', type: 'directory', size: 4096 },
            { name: 'Quorrin.apk', type: 'file', size: files.get('/Quorrin.apk') ?? 0 },
          ],
    }),
    // The keys of `files` begin with a slash, and the app deletes by paths without one. A path of
    // `/WebView` would add a third entry here, and the last check of the test would fail.
    rmdir: ({ path }: { path: string }) => void files.set(`/${path}/HTTP Cache`, 0),
    deleteFile: ({ path }: { path: string }) => void files.set(`/${path}`, 0),
  }
  await install(page, { ...newPhone(), Filesystem })
  await page.goto('/#/pages/user/user')
  const entry = shown(page).getByRole('button', { name: '清理缓存' })
  await expect(entry).toContainText('4.00MB')
  await entry.click()
  await expect(page.getByText('清除成功')).toBeVisible()
  await expect(entry).not.toContainText('MB')
  expect([...files.values()]).toEqual([0, 0])
})

test('who can’t log in with other companies sees no buttons for it', async ({ page }) => {
  await install(page, newPhone())
  await page.goto('/#/pages/user/user')
  await expect(shown(page).getByText('绑定微信')).toBeVisible()
  await expect(shown(page).getByRole('button', { name: '绑定微信' })).toBeHidden()
  await shown(page).getByRole('button', { name: '退出登录' }).click()
  await expect(shown(page).getByPlaceholder('请输入手机号')).toBeVisible()
  await expect(page.getByText('其他登录方式')).toBeHidden()
})

test.describe('files', () => {
  const uri = (name: string) => `file:///cache/${name}`
  const Filesystem = {
    writeFile: ({ path }: { path: string }) => ({ uri: uri(path) }),
    getUri: ({ path }: { path: string }) => ({ uri: uri(path) }),
  }
  const album = '/storage/0/Android/media/com.quorrin.app'
  const Album = (save: (photo: { path: string; albumIdentifier: string }) => unknown) => ({
    getAlbumsPath: () => ({ path: album }),
    savePhoto: save,
    saveVideo: save,
  })

  test('a photo lies in the album before the app says so, whichever folder the phone allows', async ({
    page,
  }) => {
    // No folder is allowed at first, so the first save has to end without the word of success.
    const allowed: string[] = []
    const saved: object[] = []
    const Media = Album((photo) => {
      if (!allowed.includes(photo.albumIdentifier)) throw new Error('Permission denied')
      saved.push(photo)
    })
    await install(page, { ...newPhone(), Filesystem, Media })
    await page.goto('/#/dev/preview')
    await shown(page).getByText('单张图片').click()
    const save = page.getByRole('button', { name: '保存' })
    const word = page.getByText('已保存至相册')
    const loading = page.getByText('大图提取中')

    await save.click()
    await expect(loading).toBeVisible()
    await expect(loading).toBeHidden()
    await expect(word).toBeHidden()

    // `allowed` grows: in the second round both folders are open, and the photo must lie in
    // Pictures. So the album folder is what the app falls back on while Pictures is refused.
    for (const albumIdentifier of [album, '/storage/0/Pictures']) {
      allowed.push(albumIdentifier)
      await save.click()
      await expect(word).toBeVisible()
      expect(saved.pop()).toMatchObject({ path: expect.stringMatching(/^file:.*\.\w+$/), albumIdentifier })
      // The word must be gone before the next round, or that round could take the old one for its
      // own.
      await expect(word).toBeHidden()
    }
  })

  test('the phone itself loads a video, to share or to save it', async ({ page }) => {
    const loaded: { url: string; path: string }[] = []
    const shared: object[] = []
    const saved: object[] = []
    await install(page, {
      ...newPhone(),
      Filesystem,
      FileTransfer: { downloadFile: (file) => void loaded.push(file) },
      Media: Album((video) => void saved.push(video)),
      Share: { share: (options) => void shared.push(options) },
    })
    await page.goto('/#/dev/preview')
    await shown(page).getByText('视频和失效的图片').click()
    await page.getByRole('button', { name: '分享' }).click()
    await expect.poll(() => shared).toHaveLength(1)
    expect(shared).toEqual([{ files: [loaded[0]!.path], dialogTitle: '分享' }])
    expect(loaded[0]!.url).toMatch(/^http.*missing\.mp4$/)
    await page.getByRole('button', { name: '保存' }).click()
    await expect(page.getByText('已保存至相册')).toBeVisible()
    // Saving loads the video a second time, so its path is that of `loaded[1]`; sharing took
    // `loaded[0]`.
    expect(saved).toMatchObject([{ path: loaded[1]!.path }])
  })

  test('a document opens in the phone’s viewer, or in an app of the user’s choice', async ({ page }) => {
    const opened: object[] = []
    const shared: object[] = []
    await install(page, {
      ...newPhone(),
      Filesystem,
      FileOpener: {
        open: (file) => {
          // `push` returns the new length: 1 for the first tap, which opens the file, and 2 for
          // the second, which throws. The file then goes to `share`.
          if (opened.push(file) > 1) throw new Error('Activity not found')
        },
      },
      Share: { share: (options) => void shared.push(options) },
    })
    await page.goto('/#/dev/phone?file=/favicon.svg')
    const document = shown(page).getByText('打开文件')
    await document.click()
    await expect.poll(() => opened).toEqual([{ filePath: uri('favicon.svg') }])
    expect(shared).toEqual([])
    await document.click()
    await expect.poll(() => shared).toMatchObject([{ files: [uri('favicon.svg')] }])
  })
})
