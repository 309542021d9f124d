/*
 * Plays a manager and a worker in a browser and compares the pages of epoxy projects with the rows
 * behind them in `platform.store`. Apart from the one set up through the form, projects are looked
 * up by name in the store and opened by their id in the address. After acting through the label
 * and button helpers, a test reads the page, the store or the body of a request. The tab counts
 * and names depend on the rows the store starts with, so they have to change together with that
 * data. Where the timing of a call matters, the wait for it begins before the tap that causes it.
 */
import type { Page, Request } from '@playwright/test'
import { button, expect, shown, swipeLeft, test } from './fixtures'

/**
 * The name has to end the address, so a request with a query string does not match. The call for
 * the details further down is therefore caught with a glob instead.
 */
const isCall = (name: string) => (request: Request) => request.url().endsWith(`/${name}`)
/** Some labels begin with the mark of what has to be filled in. */
const row = (page: Page, label: string) => shown(page).getByLabel(new RegExp(`^\\*?${label}$`))
/**
 * Searches the whole page and not just `shown(page)`, and takes the last match in document order,
 * so the button of a dialog that stands behind the form in the document wins.
 */
const answer = (page: Page) => page.getByRole('button', { name: '确认', exact: true }).last()

test.describe('who manages epoxy projects', () => {
  test.use({ account: 'manager' })

  test('sets one up from a contract, begins with it, pauses it for a reason and deletes another', async ({
    page,
    platform,
  }) => {
    await page.goto('/#/pages/industrial/epoxyList')
    await expect(shown(page).getByRole('tab', { name: '待施工(1)' })).toBeVisible()
    await button(page, '立项').tap()

    await row(page, '合同协议').tap()
    await shown(page)
      .getByRole('button', { name: /HT.*青澜湾船舶修造有限公司.*环氧浇注垫块/ })
      .first()
      .tap()
    // Choosing the contract has filled in both fields; nothing was typed into them.
    await expect(row(page, '环氧品牌')).toHaveText('环氧浇注垫块')
    await expect(row(page, '业主单位')).toHaveText('青澜湾船舶修造有限公司')
    // Sent too early on purpose: the missing type of work is reported, while no message about the
    // 委托人 may appear.
    await button(page, '立项').tap()
    await expect(shown(page).getByText('施工类型不能为空')).toBeVisible()
    await expect(shown(page).getByText('委托人不能为空')).toBeHidden()

    await row(page, '项目名称').fill('3号散货船主机环氧浇注')
    await row(page, '施工类型').tap()
    await page.getByRole('button', { name: '普通' }).tap()
    for (const [label, people] of [
      ['业主联系人', ['安文斌', '沈慧']],
      ['联系人', ['欧阳俊']],
    ] as const) {
      await row(page, label).tap()
      await button(page, '新增').tap()
      for (const name of people) await shown(page).getByText(name).tap()
      await button(page, '确认').tap()
      await expect(shown(page).getByText(people[0])).toBeVisible()
      // Two people are picked in the first round alone. The second is swiped away again there, so
      // that one person is left to save.
      if (people.length > 1) {
        await swipeLeft(page, '沈慧')
        await shown(page).getByRole('button', { name: '删除' }).last().tap()
        await expect(shown(page).getByText('沈慧')).toBeHidden()
      }
      await button(page, '保存').tap()
      await expect(row(page, label)).toHaveText('已设置')
    }
    for (const label of ['委托单位', '施工船厂']) {
      await row(page, label).tap()
      await shown(page).getByText('东礁船厂有限公司').tap()
      await expect(row(page, label)).toHaveText('东礁船厂有限公司')
    }
    await row(page, '详情地址').fill('海港路66号1号坞')
    // Zero has to count as a value: the form is accepted with it below, and the next test expects
    // to read 0 back instead of an empty field.
    await row(page, '质保期限（天）').fill('0')
    // The picker is confirmed without being moved, so the date it opens with is taken.
    await row(page, '计划交付').tap()
    await answer(page).tap()
    await row(page, '备注').tap()
    await shown(page).locator('textarea').fill('先量机座温度')
    await button(page, '保存').tap()
    await expect(row(page, '备注')).toHaveText('已备注')
    await button(page, '立项').tap()

    // One project was waiting at the start, so the new one makes it two.
    await expect(shown(page).getByRole('tab', { name: '待施工(2)' })).toBeVisible()
    await shown(page).getByRole('link', { name: '3号散货船主机环氧浇注' }).tap()
    await button(page, '开始施工').tap()
    await expect(page.getByText('确定修改此项目状态吗？')).toBeVisible()
    await answer(page).tap()
    await expect(shown(page).getByText('施工中', { exact: true })).toBeVisible()
    for (const name of ['修改', '暂停', '中止', '完成']) await expect(button(page, name)).toBeVisible()

    await button(page, '暂停').tap()
    // Finishing without a reason must leave the dialog open, because the reason is typed into it
    // right afterwards.
    await page.getByRole('dialog').getByRole('button', { name: '完成' }).tap()
    await expect(page.locator('.van-toast')).toContainText('请输入原因')
    await page.getByPlaceholder('请输入原因').fill('缺料')
    await page.getByRole('dialog').getByRole('button', { name: '完成' }).tap()
    await answer(page).click()
    await expect(shown(page).getByText('暂停原因:缺料')).toBeVisible()

    await button(page, '返回').tap()
    // The new project left the waiting tab when it was begun, which brought the count from 2 back
    // to 1. Deleting this one brings it to 0.
    const other = '1.1万方LNG加注船罐体环氧液灌'
    await shown(page).getByRole('link', { name: other }).tap()
    await button(page, '删除').tap()
    await expect(page.getByText('是否删除当前项目？')).toBeVisible()
    await answer(page).tap()
    await expect(shown(page).getByRole('tab', { name: '待施工(0)' })).toBeVisible()
    expect(platform.store.epoxyProjects.find({ prjName: other })).toBeUndefined()
  })

  test('changes a project without touching what the form leaves alone', async ({ page, platform }) => {
    const { epoxyProjects } = platform.store
    const { id } = epoxyProjects.find({ prjName: '风电安装船锚绞机环氧浇注' })!
    // Written straight into the store before the page loads, so the form has to show a stored
    // zero.
    epoxyProjects.change(id, { guaranteePeriod: 0 })
    // The spread makes a copy. Without it, a row that is changed in place would be compared with
    // itself, and a lost field would go unnoticed.
    const before = { ...epoxyProjects.get(id) }
    await page.goto(`/#/pages/industrial/parent?prId=${id}`)
    await button(page, '修改').tap()
    await expect(row(page, '质保期限（天）')).toHaveValue('0')
    await row(page, '环氧品牌').tap()
    await shown(page)
      .getByRole('button', { name: /环氧艉管填料/ })
      .tap()
    await expect(row(page, '环氧品牌')).toHaveText('环氧艉管填料')
    await button(page, '保存').tap()
    await expect(button(page, '暂停')).toBeVisible()
    await expect(shown(page).getByText('环氧艉管填料')).toBeVisible()
    const { id: materiaId } = platform.store.materials.find({ materialName: '环氧艉管填料' })!
    // Compares the whole row, so a field that the form drops or alters by accident fails the test.
    // Brand and material id change together, and the delivery date keeps its first ten characters:
    // 2030-05-01 08:00:00 would become 2030-05-01.
    expect(epoxyProjects.get(id)).toEqual({
      ...before,
      brandCode: '环氧艉管填料',
      materiaId,
      planDeliverTime: before.planDeliverTime.slice(0, 10),
    })
  })

  test('opens a project to others only once it is known who may see it', async ({ page, platform }) => {
    const { id: prjId } = platform.store.epoxyProjects.find({ prjName: '风电安装船锚绞机环氧浇注' })!
    const { epoxyConfigurations } = platform.store
    // Without its configuration the project is in the state of one that nobody has opened to
    // others yet.
    epoxyConfigurations.remove(epoxyConfigurations.find({ prjId })!.id)
    // Fails the first load and no later one, so the button for loading again appears and then
    // works.
    await page.route('**/qel_Epoxy_PrjConfig/detail?*', (route) => route.abort(), { times: 1 })
    await page.goto(`/#/pages/industrial/parent?prId=${prjId}&tap=disposition`)
    await button(page, '重新加载').tap()

    const signed = shown(page).getByRole('switch', { name: '项目已签约' })
    await signed.tap()
    await expect(page.getByText('修改成功')).toBeVisible()
    const stored = { prjId, isUnfold: 0, prjOpenStatus: 2, isAfterSale: 1, isClockingRange: 1 }
    // Comparing the whole list also proves that the tap has left exactly one configuration for the
    // project, with the other settings filled in.
    expect(epoxyConfigurations.list({ prjId })).toEqual([expect.objectContaining(stored)])

    await page.route('**/qel_Epoxy_PrjConfig/update', (route) => route.abort())
    // Has to be registered before the tap, or the failure could pass before anyone listens for it.
    const update = page.waitForEvent('requestfailed', isCall('update'))
    await signed.tap()
    await update
    // The second tap would have switched it off. As the call failed, the switch must again show
    // what is stored.
    await expect(signed).toBeChecked()
  })

  test('filters the list and the history', async ({ page }) => {
    // Resolves to the body of the next call for the list. Call it before the tap that sends the
    // query and await it afterwards.
    const sent = () =>
      page.waitForRequest(isCall('qel_Epoxy_PrjInfo/page')).then((call) => call.postDataJSON())
    const chip = (name: string) => page.getByRole('button', { name, exact: true })
    const lastYear = String(new Date().getFullYear() - 1)

    await page.goto('/#/pages/industrial/epoxyHistory')
    await expect(shown(page).getByRole('link')).toHaveCount(1)
    await button(page, '筛选').tap()
    await chip('否').tap()
    await chip('去年').tap()
    await chip('低温').tap()
    await chip('普通').tap()
    await page.getByLabel('开始年份').fill('2023')
    // A typed start year no longer fits the chip, which therefore lets go; the end year it had set
    // stays in the query.
    await expect(chip('去年')).toHaveAttribute('aria-pressed', 'false')
    const query = sent()
    await answer(page).tap()
    const asked = await query
    const years = { StateTime: '2023', EndTime: lastYear }
    expect(asked).toMatchObject({ PrjStatus: 99, Termination: 0, ...years, PrjOwnership: 1 })
    // After both kinds were tapped the query names neither. The `?? null` accepts a field that is
    // absent as well as one that is null.
    expect(asked.ConstructionType ?? null).toBeNull()

    await button(page, '筛选').tap()
    await chip('重置').tap()
    await expect(chip('是')).toHaveAttribute('aria-pressed', 'true')
    const reset = sent()
    await answer(page).tap()
    // Resetting undoes the answer 否: the status goes from 99 back to 5, `Termination` from 0 to 1,
    // and the start year is emptied.
    expect(await reset).toMatchObject({ PrjStatus: 5, Termination: 1, StateTime: '', PrjOwnership: 1 })
  })
})

test.describe('who works in an epoxy project', () => {
  test.use({ account: 'worker' })

  test('sees it without a way to change it', async ({ page, platform }) => {
    const { id } = platform.store.epoxyProjects.find({ prjName: '风电安装船锚绞机环氧浇注' })!
    await page.goto(`/#/pages/industrial/parent?prId=${id}`)
    // Waits for the loaded project first, since the check for a hidden button would pass at once
    // on a page that is still empty.
    await expect(shown(page).getByText('施工中', { exact: true })).toBeVisible()
    await expect(button(page, '修改')).toBeHidden()
    await shown(page).getByRole('tab', { name: '项目配置' }).tap()
    for (const change of await shown(page).getByRole('switch').all()) await expect(change).toBeDisabled()
  })
})
