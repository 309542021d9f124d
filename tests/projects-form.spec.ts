/*
 * Drives the project form, the customer book and the equipment catalogue as the manager account,
 * and checks the outcome on screen, in the requests sent and in `platform.store`. Helpers wrap the
 * pickers: they tap a field, choose in what opens, and wait until the form shows the choice, so
 * that the next step starts from a settled form. The tests depend on projects, people and models
 * that the store holds beforehand, and each goes to its own address first.
 */
import type { Page } from '@playwright/test'
import { button, expect, shown, test } from './fixtures'

test.use({ account: 'manager' })

const row = (page: Page, label: string) => shown(page).getByLabel(label)

/**
 * A company's button ends the choice by itself, with no confirmation after it. The last step waits
 * until the field's whole text is the company's name.
 */
async function chooseCompany(page: Page, label: string, company: string) {
  await row(page, label).tap()
  await button(page, company).tap()
  await expect(row(page, label)).toHaveText(company)
}

/**
 * People are ticked with checkboxes, so a confirmation has to end the choice. A chosen person
 * shows up as a delete button with their name, and that is what the helper waits for.
 */
async function choosePerson(page: Page, label: string, name: string) {
  await row(page, label).tap()
  await shown(page).getByRole('checkbox', { name }).tap()
  await button(page, '确认').tap()
  await expect(button(page, `删除${name}`)).toBeVisible()
}

/** Of somebody who isn't in the address book yet. */
async function addPerson(page: Page, label: string, name: string, company: string) {
  // Entering the new person doesn't choose them yet: once the details are in, they still have to
  // be ticked in the list, and that choice confirmed.
  await row(page, label).tap()
  await shown(page).getByText('添加联系人').tap()
  await row(page, '姓名').fill(name)
  await shown(page).getByRole('radio', { name: '女' }).tap()
  // Typed key by key and with spaces. The first test expects 13912345678 in the store, so the form
  // has to drop the spaces.
  await row(page, '手机号').pressSequentially('139 1234 5678')
  await chooseCompany(page, '单位', company)
  await row(page, '行业类型').tap()
  await button(page, '船舶修造').tap()
  await button(page, '确认').tap()
  await shown(page).getByRole('checkbox', { name }).tap()
  await button(page, '确认').tap()
  await expect(button(page, `删除${name}`)).toBeVisible()
}

/**
 * Playwright makes the upload from this buffer, so no file on disk is needed. The tests recognise
 * the stored attachment by its name.
 */
const photo = { name: '委托单.jpg', mimeType: 'image/jpeg', buffer: Buffer.from('a photo') }
async function addPaper(page: Page) {
  await button(page, '上传委托单').tap()
  // The wait has to begin before the tap that opens the chooser, as the event could be missed
  // otherwise. It is awaited only after the tap.
  const chooser = page.waitForEvent('filechooser')
  await page.getByText('从相册获取').tap()
  await (await chooser).setFiles(photo)
  // The button carries the photo's number, so this proves an upload only where the form has no
  // photo yet. That is why the test of a change deletes the old one first.
  await expect(button(page, '删除照片 1')).toBeVisible()
}

test('a project is set up, and found with its requirement and its papers', async ({ page, platform }) => {
  await page.goto('/#/pages/project/project')
  await shown(page).getByPlaceholder('请输入你的关键词').fill('海岳')
  await page.keyboard.press('Enter')
  await button(page, '立项').tap()
  await expect(row(page, '施工单位')).toHaveText('蓝海工业服务有限公司')

  await chooseCompany(page, '业主单位', '东礁船厂有限公司')
  // Choosing the owner has filled in the client as well. The next step replaces it, so the two
  // fields may differ.
  await expect(row(page, '委托单位')).toHaveText('东礁船厂有限公司')
  await chooseCompany(page, '委托单位', '海岳重工船坞有限公司')
  await addPaper(page)
  // Missing entries are reported in stages: first the client's contact, then the order number,
  // each as a message on the page, and only then the other fields as alerts in the form. The array
  // must match those alerts in number and in order.
  await button(page, '立项').tap()
  await expect(page.getByText('请填写委托人')).toBeVisible()
  await choosePerson(page, '委托人', '程立新')
  await button(page, '立项').tap()
  await expect(page.getByText('请填写委托单号')).toBeVisible()
  await row(page, '委托单号').fill('WT-7')
  await button(page, '立项').tap()
  await expect(shown(page).getByRole('alert')).toHaveText([
    '项目名称不能为空',
    '项目类型不能为空',
    '业主联系人不能为空',
    '项目金额不能为空',
    '计划交付时间不能为空',
  ])

  await row(page, '项目名称').fill('2号坞排水泵大修')
  await row(page, '项目类型').tap()
  await page.getByRole('button', { name: '泵维修' }).tap()
  await addPerson(page, '业主联系人', 'Li Na', '东礁船厂有限公司')
  await row(page, '项目金额').fill('125000.5')
  await row(page, '计划交付').tap()
  await page.getByRole('button', { name: '确认' }).tap()
  // Equipment picked from the archive is stored as a model with an id. Where it is typed instead,
  // as in a later test, an empty list is sent.
  await button(page, '设备档案').tap()
  await shown(page).getByText('立式轴流泵 1400ZLB-70').first().tap()
  await button(page, '完成').tap()
  await expect(row(page, '维修设备')).toHaveValue('立式轴流泵 1400ZLB-70')

  await shown(page).getByPlaceholder('请输入项目要求').fill('停机后挂牌上锁')
  // Tapped once, yet both requirements show an asterisk in the end, so the mark has to outlast the
  // adding of the first one.
  await shown(page).getByText('标注重要').tap()
  await button(page, '添加').tap()
  // What is typed and not added goes along.
  await shown(page).getByPlaceholder('请输入项目要求').fill('每日清理现场')
  await button(page, '立项').tap()

  await expect(page.getByText('立项成功')).toBeVisible()
  await shown(page).getByText('2号坞排水泵大修').tap()
  await expect(shown(page).getByText('*1、停机后挂牌上锁')).toBeVisible()
  await expect(shown(page).getByText('*2、每日清理现场')).toBeVisible()
  // The id is made on saving, so the project is found by its name, and the id then leads to its
  // attachments. The amount has to be stored as the number 125000.5, and the warranty that nobody
  // filled in as 0.
  const { prjInfoId, ...project } = platform.store.projects.find({ prjName: '2号坞排水泵大修' })!
  expect(project).toMatchObject({ planMoney: 125000.5, qaDays: 0, buyerBillno: 'WT-7', serviceOwneId: '2' })
  expect(project.listContacts).toMatchObject([{ name: 'Li Na', phone: '13912345678' }])
  expect(project.listQelEqModel).toEqual([{ id: expect.any(String), modelName: '立式轴流泵 1400ZLB-70' }])
  expect(platform.store.projectAttachments.list({ prjInfoId })).toMatchObject([
    { attName: '委托单.jpg', attType: '8' },
  ])
})

test('a project is changed, and only what the user changes can be saved', async ({ page, platform }) => {
  await page.goto('/#/pages/subItem/parent?prId=9')
  await button(page, '更多').last().tap()
  await button(page, '修改').tap()
  await expect(row(page, '项目名称')).toHaveValue('普陀东礁船厂3号坞排水泵大修')
  await expect(shown(page).getByText('舟山智能工厂')).toBeVisible()
  // As long as nothing differs from the stored project, there is nothing to send. The edits below
  // have to enable this button.
  await expect(button(page, '完成')).toBeDisabled()

  await button(page, '删除毕晓燕').tap()
  // This is the last contact left, so its removal is refused, and the stored list below must still
  // hold it.
  await button(page, '删除欧阳俊').tap()
  await expect(page.getByText('请勿删除最后一个联系人')).toBeVisible()
  // Somebody without a phone number can be chosen again, but is there once.
  for (const _ of [1, 2]) await choosePerson(page, '委托人', '龚德福')
  await button(page, '删除照片 1').tap()
  await addPaper(page)
  await row(page, '项目名称').fill('3号坞排水泵抢修')
  await button(page, '完成').tap()

  await expect(shown(page).getByRole('heading', { name: '3号坞排水泵抢修' }).first()).toBeVisible()
  const { store } = platform
  const prjInfoId = '9'
  // Neither the amount, the status nor the requirements were edited, so saving the form must not
  // lose them.
  expect(store.projects.get(prjInfoId)).toMatchObject({
    planMoney: 456780.5,
    prjStatus: '1',
    listContacts: [{ name: '欧阳俊' }],
  })
  expect(store.projectAttachments.list({ prjInfoId, attType: '8' })).toMatchObject([
    { attName: '委托单.jpg' },
  ])
  expect(store.projectRequirements.list({ prjInfoId })).toHaveLength(4)
})

test('without a project there is nothing to change', async ({ page }) => {
  // The address lacks the `prId` that the other tests pass, so the page has no project to load.
  await page.goto('/#/pages/subItem/modify')
  await expect(button(page, '重新加载')).toBeVisible()
})

test('a company of the public registry can do the work, and typing parts equipment from the archive', async ({
  page,
}) => {
  await page.goto('/#/pages/subItem/modify?prId=9')
  await row(page, '施工单位').tap()
  await button(page, '点我查看更多').tap()
  await button(page, '古渡泵业有限公司').click()
  await expect(row(page, '施工单位')).toHaveText('古渡泵业有限公司')
  await row(page, '维修设备').fill('潜水泵')
  await row(page, '质保期限').fill('')
  // Set up before the tap, because the request may leave at once.
  const sending = page.waitForRequest(/PrjUpdate$/)
  await button(page, '完成').tap()
  // In a multipart body a blank line parts the headers from the value. After `name="QaDays"`, the
  // first `\r\n\r\n` ends the headers and the next `\r\n` already ends the value, which is
  // therefore empty. `DeviceId` and `TextList` do have a value, the text `[]`. So a company of the
  // registry goes without an id, and a cleared warranty is sent as empty, not as 0.
  const sent = (await sending).postDataBuffer()!.toString()
  expect(sent).toMatch(/name="ServiceId"\r\n\r\n\r\n/)
  expect(sent).toMatch(/name="DeviceId"\r\n\r\n\[\]/)
  expect(sent).toMatch(/name="QaDays"\r\n\r\n\r\n/)
  expect(sent).toMatch(/name="TextList"\r\n\r\n\[\]/)
})

test('the book of customers takes landlines, and refuses what is no number', async ({ page, platform }) => {
  await page.goto('/#/pages/subItem/contacts?type=1')
  await button(page, '新增').tap()
  await row(page, '姓名').fill('梁 工')
  // Eleven digits alone don't make a valid number: this one is refused, while the landline with
  // its area code and hyphen passes.
  await row(page, '手机号').fill('12800001234')
  await chooseCompany(page, '单位', '东礁船厂有限公司')
  await button(page, '完成').tap()
  await expect(page.getByText('请正确的输入座机或手机号')).toBeVisible()
  await row(page, '手机号').fill('021-12345678')
  await button(page, '完成').tap()

  await shown(page).getByPlaceholder('请输入你的关键词').fill('梁 工')
  await page.keyboard.press('Enter')
  await shown(page).getByText('梁 工').tap()
  await expect(shown(page).getByText('未对接')).toBeVisible()
  await button(page, '对接').tap()
  await shown(page).getByText('梁 工').tap()
  await expect(button(page, '取消对接')).toBeVisible()
  const contact = platform.store.contacts.find({ customerName: '梁 工' })!
  expect(contact).toMatchObject({
    mobilePhone: '021-12345678',
    crmCorpName: '东礁船厂有限公司',
    sex: 1,
  })

  // This relies on `find` returning the stored record itself, so that the reloaded page gets the
  // change. The exact list of buttons then proves that neither 对接 nor 取消对接 is offered once that
  // user has the contact.
  contact.contactBy = platform.store.users.find({ name: '林海峰' })!.id
  await page.reload()
  await shown(page).getByPlaceholder('请输入你的关键词').fill('梁 工')
  await page.keyboard.press('Enter')
  await shown(page).getByText('梁 工').tap()
  const form = page.getByRole('dialog', { name: '修改联系人' })
  await expect(form.getByText('林海峰')).toBeVisible()
  await expect(form.getByRole('button')).toHaveText(['东礁船厂有限公司', '完成'])
})

test('a model of equipment is added with a photo, and chosen', async ({ page, platform }) => {
  await page.goto('/#/pages/subItem/device?code=99')
  await button(page, '新增').tap()
  const form = page.getByRole('dialog', { name: '添加设备型号' })
  await form.getByRole('button', { name: '完成' }).tap()
  // Just the model and the name are demanded, so the photo may be left out.
  await expect(form.getByRole('alert')).toHaveText(['设备型号', '设备名称'])
  await form.getByLabel('设备型号').fill('D450')
  await form.getByLabel('设备名称').fill('多级泵')
  const chooser = page.waitForEvent('filechooser')
  await form.getByLabel('选择照片').tap()
  await (await chooser).setFiles(photo)
  await form.getByRole('button', { name: '完成' }).tap()
  await expect(shown(page).getByText('D450')).toBeVisible()
  // The address has to contain `/platform/`, which a picture known only to the browser would not
  // have.
  expect(platform.store.equipmentModels.find({ modelName: 'D450' })).toMatchObject({
    eqName: '多级泵',
    deviceImgUrl: expect.stringContaining('/platform/'),
  })
})
