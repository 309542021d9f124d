import type { Page } from '@playwright/test'
import { expect, shown, test } from './fixtures'

test.use({ account: 'secondWorker' })

const button = (page: Page, name: string) => shown(page).getByRole('button', { name, exact: true })

/** Answers the question for the text of a row. */
async function type(page: Page, label: string, text: string) {
  await shown(page).getByLabel(label).tap()
  const popup = page.getByRole('dialog', { name: '提示' })
  await popup.getByRole('textbox').fill(text)
  await popup.getByRole('button', { name: '完成' }).tap()
  await expect(popup).toBeHidden()
}

async function choose(page: Page, label: string, entry: string) {
  await shown(page).getByLabel(label).tap()
  await page.getByRole('button', { name: entry, exact: true }).tap()
}

test('a school is added, changed and deleted', async ({ page }) => {
  await page.goto('/#/pages/user/user')
  await expect(shown(page).getByText('赵小磊')).toBeVisible()
  await shown(page).getByText('个人档案').tap()
  await shown(page).getByText('教育经历').tap()
  await expect(shown(page).getByText('暂无数据')).toBeVisible()
  await button(page, '新增').tap()
  await expect(page.getByRole('heading', { name: '新增教育经历' })).toBeVisible()

  await type(page, '毕业院校', '舟山技师学院')
  await choose(page, '学历', '中专')
  for (const label of ['入学时间', '毕业时间']) await choose(page, label, '确认')
  await button(page, '保存').tap()
  await expect(page.getByText('请填写专业')).toBeVisible()
  await expect(page.getByText('请填写专业')).toBeHidden()
  await type(page, '专业', '船舶机械维修')
  await button(page, '保存').tap()

  const card = shown(page).getByRole('link')
  await expect(card).toContainText('舟山技师学院')
  await card.tap()
  await expect(page.getByRole('heading', { name: '修改教育经历' })).toBeVisible()
  await type(page, '描述', '二等奖')
  await button(page, '返回').tap()
  const question = page.getByRole('dialog').filter({ hasText: '离开数据将不会保存，是否离开 ?' })
  await question.getByRole('button', { name: '取消' }).tap()
  await expect(button(page, '描述')).toHaveText('二等奖')

  await button(page, '删除').tap()
  const removal = page.getByRole('dialog').filter({ hasText: '是否删除当前教育经历？' })
  await removal.getByRole('button', { name: '确认' }).tap()
  await expect(shown(page).getByText('暂无数据')).toBeVisible()
})

test.describe('with records', () => {
  test.use({ account: 'worker' })

  test('an address finds its region again, and says under each row what is missing', async ({ page }) => {
    await page.goto('/#/pages/submy/address')
    await shown(page).getByRole('link').filter({ hasText: '默认' }).tap()
    await expect(shown(page).getByLabel('所在地区')).toHaveText('浙江省/舟山市/岱山县')
    await shown(page).getByLabel('收货人').fill('')
    await button(page, '确 认').tap()
    await expect(shown(page).getByRole('alert')).toHaveText(['姓名不能为空'])
    await shown(page).getByLabel('收货人').fill('李秀兰')
    const sending = page.waitForRequest(/qel_Hr_Addresses\/update$/)
    await button(page, '确 认').tap()
    expect((await sending).postDataJSON()).toMatchObject({ Region: ['330000', '330900', '330921'] })
    await expect(shown(page).getByRole('link').filter({ hasText: '李秀兰' })).toBeVisible()
  })

  test('a tap on the number of a contact calls, and opens no form', async ({ page }) => {
    await page.goto('/#/pages/submy/contact')
    await shown(page).getByRole('button', { name: '13905801127' }).tap()
    await expect(page).toHaveURL(/submy\/contact$/)
    await shown(page).getByRole('link').filter({ hasText: '李秀兰' }).getByText('妻子').tap()
    await expect(page.getByRole('heading', { name: '修改紧急联系人' })).toBeVisible()
    await shown(page).getByText('默认联系人').tap()
    await expect(shown(page).getByRole('checkbox')).not.toBeChecked()
  })
})
