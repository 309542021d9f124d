/*
 * Books a truck into a factory and rents an area there, as a manager, from the empty form to the
 * finished entry in the list. The pickers for factory and person open as pages of their own, so
 * the helpers wait for the heading before they choose, and confirming leads back to the form. Both
 * tests first send the form empty, then fill it in and find their entry as the first link of the
 * list. The second one also cancels what it has rented.
 */
import type { Page } from '@playwright/test'
import { button, expect, shown, test } from './fixtures'

test.use({ account: 'manager' })

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true })

async function pickFactory(page: Page, name: string) {
  await shown(page).getByLabel('厂区').tap()
  await expect(heading(page, '选择工厂')).toBeVisible()
  await shown(page).getByRole('radio', { name }).tap()
  await button(page, '确认').tap()
}

/**
 * Does not open the picker itself: tap the field for the person first, since several fields lead
 * to it.
 */
async function pickPerson(page: Page, name: string) {
  await expect(heading(page, '选择通讯录人员')).toBeVisible()
  await shown(page).getByRole('checkbox', { name }).tap()
  await button(page, '确认').tap()
}

async function typePlate(page: Page, plate: string) {
  // The plate is entered on a keyboard in the page, one button for each character, so 浙L8A601
  // takes seven presses before 完成.
  for (const key of plate) await button(page, key).click()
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
  // The address comes with the chosen factory and is not typed.
  await expect(shown(page).getByText('浙江省舟山市普陀区海港路128号')).toBeVisible()
  await shown(page).getByLabel('进厂时间').tap()
  // The picker has two parts: the first button leads to the second part, the other accepts what is
  // preselected.
  await page.getByRole('button', { name: '下一步' }).tap()
  await page.getByRole('button', { name: '确认', exact: true }).click()
  await shown(page).getByLabel('受访人').tap()
  await pickPerson(page, '安文斌')
  // A locator is searched anew at each use, so the same one finds the section in the form and, at
  // the end, on the page of the finished booking.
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
  await pickPerson(page, '王建国')
  await button(page, '确认预约').tap()
  await expect(page.getByText('提交成功')).toBeVisible()

  await expect(heading(page, '进厂预约')).toBeVisible()
  const newest = shown(page).getByRole('link').first()
  await expect(newest).toContainText('浙L8A601')
  await newest.tap()
  await expect(shown(page).getByAltText('出入二维码')).toBeVisible()
  await expect(truck).toContainText('王建国')
})

test('an area is rented, shows in the schedule and is cancelled', async ({ page }) => {
  await page.goto('/#/pages/suborder/reservation/region/list')
  await button(page, '新增').tap()
  await button(page, '确定租用').tap()
  // One message for each of the seven fields that must not stay empty.
  await expect(shown(page).getByRole('alert')).toHaveCount(7)

  await pickFactory(page, '舟山智能工厂')
  await shown(page).getByLabel('场地名称').tap()
  await expect(heading(page, '选择场地位置')).toBeVisible()
  await shown(page).getByRole('radio', { name: 'A区装配工位' }).tap()
  await button(page, '确认').tap()
  await shown(page).getByLabel('项目名称').tap()
  await expect(heading(page, '选择项目列表')).toBeVisible()
  await shown(page).getByRole('button', { name: '太仓取水泵站4号主电机维修' }).tap()
  await button(page, '使用人').tap()
  await pickPerson(page, '陈志远')
  await shown(page).getByLabel('起止时间').tap()
  // Takes the first day that can be chosen, whatever the date is. It is pressed twice because the
  // calendar wants a start and an end, which makes a range of one day.
  const today = page.locator('.van-calendar__day:not(.van-calendar__day--disabled)').first()
  await today.tap()
  await today.click()
  await page.locator('.van-calendar__confirm').tap()
  await shown(page).getByLabel('租用时间段').tap()
  await page.getByRole('checkbox', { name: '全时段' }).tap()
  // With the whole day ticked, a press on one slot takes it out, and the whole day can no longer
  // stay ticked. The slot 18–21 stays in, as the schedule shows later.
  await page.getByRole('checkbox', { name: '08:00-10:00' }).tap()
  await expect(page.getByRole('checkbox', { name: '全时段' })).not.toBeChecked()
  // These are arranged for somebody else.
  await page.getByRole('checkbox', { name: '10:00-12:00' }).tap()
  await button(page, '我要租用').tap()
  await shown(page).getByLabel('拟使用人数').fill('3')
  await button(page, '图片').tap()
  // Listens before the button opens the chooser, whose event would otherwise be lost.
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: '手机相册' }).tap()
  await (await chooser).setFiles('public/static/online/banner.jpg')
  await expect(button(page, '照片 1')).toBeVisible()
  await button(page, '确定租用').tap()
  await expect(page.getByText('提交成功')).toBeVisible()

  const newest = shown(page).getByRole('link').first()
  await expect(newest).toContainText(/A区装配工位.*申请中/)
  await page.goto('/#/pages/suborder/reservation/region/scheduling?id=1')
  // The schedule is opened by its address, so the way back below leads to the list again.
  await expect(shown(page).getByRole('row', { name: '18–21' }).getByText('我的预约')).toBeVisible()
  await page.goBack()

  await newest.tap()
  await expect(button(page, '照片 1')).toBeVisible()
  await button(page, '取消租用').tap()
  await expect(page.getByText('确认取消租用')).toBeVisible()
  await page.getByRole('dialog').getByRole('button', { name: '确认' }).tap()
  await expect(page.getByText('取消成功')).toBeVisible()
  // Looks up the first link anew, so this holds once the cancelled entry no longer stands at the
  // top.
  await expect(newest).not.toContainText('A区装配工位')
})
