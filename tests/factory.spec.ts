import type { Page } from '@playwright/test'
import { expect, shown, test } from './fixtures'

test.use({ account: 'manager' })

const button = (page: Page, name: string) => shown(page).getByRole('button', { name, exact: true })
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true })

async function pickFactory(page: Page, name: string) {
  await shown(page).getByLabel('厂区').tap()
  await expect(heading(page, '选择工厂')).toBeVisible()
  await shown(page).getByRole('radio', { name }).tap()
  await button(page, '确认').tap()
}

async function pickPerson(page: Page, name: string) {
  await expect(heading(page, '选择通讯录人员')).toBeVisible()
  await shown(page).getByRole('checkbox', { name }).tap()
  await button(page, '确认').tap()
}

async function typePlate(page: Page, plate: string) {
  for (const key of plate) await button(page, key).tap()
  await button(page, '完成').tap()
}

test('a truck is booked and gets its pass', async ({ page }) => {
  await page.goto('/#/pages/suborder/reservation/list')
  await button(page, '货物进出').tap()
  await button(page, '新增').tap()
  await expect(heading(page, '货车进厂申请')).toBeVisible()
  await button(page, '确认预约').tap()
  await expect(page.getByText('请填写完成后提交')).toBeVisible()

  await pickFactory(page, '舟山智能工厂')
  await expect(shown(page).getByText('浙江省舟山市普陀区海港路128号')).toBeVisible()
  await shown(page).getByLabel('进厂时间').tap()
  await page.getByRole('button', { name: '下一步' }).tap()
  await page.getByRole('button', { name: '确认', exact: true }).tap()
  await shown(page).getByLabel('受访人').tap()
  await pickPerson(page, '安文斌')
  const truck = shown(page)
    .locator('section')
    .filter({ has: heading(page, '车辆1') })
  await truck.getByLabel('车牌号码').tap()
  await typePlate(page, '浙L8A601')
  await truck.getByLabel('排放标准').tap()
  await expect(heading(page, '选择排放标准')).toBeVisible()
  await shown(page).getByRole('radio', { name: '国五' }).tap()
  await button(page, '确认').tap()
  await truck.getByLabel('驾驶员').tap()
  await pickPerson(page, '白杨')
  await page.screenshot({ path: '/tmp/factory/goods.png' })
  await button(page, '确认预约').tap()
  await expect(page.getByText('提交成功')).toBeVisible()

  await expect(heading(page, '进厂预约')).toBeVisible()
  const newest = shown(page).getByRole('link').first()
  await expect(newest).toContainText('浙L8A601')
  await newest.tap()
  await expect(shown(page).getByAltText('出入二维码')).toBeVisible()
  await expect(truck).toContainText('白杨')
})
