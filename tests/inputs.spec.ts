/*
 * Tries the inputs of `/#/dev/inputs`, one labelled region per test. The page prints what its
 * fields report under labels such as 值, 事件 and 次数, so a test can compare what a field shows with
 * what it has handed on. Every test starts from a fresh load of that page, so none sees another's
 * input.
 */
import { expect, shown, test } from './fixtures'

test.use({ account: 'worker' })
test.beforeEach(({ page }) => page.goto('/#/dev/inputs'))

test('a field reports only what the user typed', async ({ page }) => {
  const texts = shown(page).getByRole('region', { name: '文本' })
  const events = texts.getByLabel('事件')
  await expect(texts.getByLabel('公司')).toHaveValue(/有限公司$/)
  await expect(events).toBeEmpty()
  await expect(shown(page).getByRole('region', { name: '数字' }).getByLabel('值')).toContainText('"debt":0')

  const name = texts.getByLabel('姓名')
  await name.focus()
  await name.blur()
  await expect(events).toBeEmpty()
  await name.fill('李娜 ')
  await name.press('Enter')
  await expect(name).toHaveValue('李娜')
  // The whole text is compared, so an extra event would fail here. The trailing space is cut
  // before `change`, and the focus and blur above have added nothing.
  await expect(events).toHaveText('change "李娜"; confirm "李娜"')

  await name.focus()
  await texts.getByLabel('清空').first().tap()
  await expect(name).toHaveValue('')
  await expect(name).toBeFocused()
})

test('a number is read when typing pauses, and at once when the field is left', async ({ page }) => {
  const numbers = shown(page).getByRole('region', { name: '数字' })
  const values = numbers.getByLabel('值')
  const weight = numbers.getByLabel('重量')
  await weight.fill('3.14159')
  // The old 12.5 must still stand right after typing. Once the pause is over, the field cuts its
  // text to two decimals and reports 3.14.
  await expect(values).toContainText('"weight":12.5')
  await expect(weight).toHaveValue('3.14')
  await expect(values).toContainText('"weight":3.14')

  await page.clock.install()
  await weight.fill('250')
  await weight.blur()
  await expect(values).toContainText('"weight":250')
  await weight.fill('')
  await weight.blur()
  await expect(values).toContainText('"weight":null')
  // Decimals are cut, not rounded: 12.9 gives 12.
  await numbers.getByLabel('天数').fill('12.9')
  await numbers.getByLabel('天数').press('Enter')
  await expect(values).toContainText('"days":12')

  // The page caps the days, the second time without a change of its own value.
  for (const tooMany of ['400', '500']) {
    await numbers.getByLabel('天数').fill(tooMany)
    await numbers.getByLabel('天数').blur()
    await expect(numbers.getByLabel('天数')).toHaveValue('365')
  }
})

test('an amount is grouped while it is typed, and the caret stays where the user types', async ({ page }) => {
  const numbers = shown(page).getByRole('region', { name: '数字' })
  const budget = numbers.getByLabel('预算')
  await budget.fill('')
  await budget.pressSequentially('123456')
  await expect(budget).toHaveValue('123,456')
  await budget.press('Home')
  await budget.press('ArrowRight')
  // The caret stands after the 1, so 98 goes in there: 1, 98 and 23456 become 19,823,456. With a
  // caret thrown to the end it would be 12,345,698.
  await budget.pressSequentially('98')
  await expect(budget).toHaveValue('19,823,456')

  // All ten digits that the field takes leave room for the decimals.
  await budget.fill('1234567890.129')
  // The third decimal is dropped without rounding, so .129 ends as .12 and not as .13.
  await budget.blur()
  await expect(budget).toHaveValue('1,234,567,890.12')
  await expect(numbers.getByLabel('值')).toContainText('"budget":1234567890.12')
  await budget.fill('12')
  await budget.blur()
  await expect(budget).toHaveValue('12.00')
})

test('a form shows under each row what is wrong with it', async ({ page }) => {
  const form = shown(page).getByRole('region', { name: '表单' })
  const messages = form.getByRole('alert')
  const submit = form.getByRole('button', { name: '提交' })
  await submit.tap()
  await expect(messages).toHaveText(['请输入手机号', '请选择进场日期'])
  await expect(form.getByLabel('结果')).toHaveText('未通过')

  // Choosing a date takes away its own message at once and leaves the other, without another
  // submit.
  await form.getByText('请选择', { exact: true }).tap()
  await expect(messages).toHaveText(['请输入手机号'])
  await form.getByLabel('手机').fill('138')
  await form.getByLabel('人数').fill('51')
  await submit.tap()
  await expect(messages).toHaveText(['手机号格式不正确', '最多50人'])

  await form.getByLabel('手机').fill('13800000000')
  // An empty count passes, so 人数 may be left out, while 51 was over its limit of 50.
  await form.getByLabel('人数').fill('')
  await submit.tap()
  await expect(form.getByLabel('结果')).toHaveText('通过')
  await expect(messages).toHaveCount(0)
})

test('a burst of taps on a button counts once, and none while it is busy', async ({ page }) => {
  const buttons = shown(page).getByRole('region', { name: '按钮' })
  const save = buttons.getByRole('button', { name: '保存' })
  // Three clicks within one task leave the page no time to draw the button as disabled, so the
  // count of 1 can't rest on that attribute.
  await save.evaluate((button: HTMLElement) => [1, 2, 3].forEach(() => button.click()))
  await expect(buttons.getByLabel('次数')).toHaveText('1')
  await expect(save).toBeDisabled()
  // `force` skips the wait for an enabled button, so the tap is made while the button is busy.
  await save.tap({ force: true })
  await expect(save).toBeEnabled()
  await expect(buttons.getByLabel('次数')).toHaveText('1')
})

test('a locked checkbox says that it was tapped, and the row below hears nothing', async ({ page }) => {
  const choices = shown(page).getByRole('region', { name: '选择' })
  const locked = choices.getByRole('checkbox', { name: '锁定' })
  await locked.tap({ force: true })
  await expect(shown(page).getByLabel('事件')).toHaveText('emitDisabled true')
  await expect(locked).not.toBeChecked()
  await choices.getByText('设置为默认地址').tap()
  await expect(choices.getByRole('switch', { name: '默认' })).toBeChecked()
})

test('the keypad writes an amount', async ({ page }) => {
  const money = shown(page).getByRole('region', { name: '金额' })
  const press = async (keys: string) => {
    for (const key of keys) await money.getByRole('button', { name: key, exact: true }).tap()
  }
  await money.getByText('提现金额').tap()
  await press('1234.5')
  await expect(money.getByText('1,234.5')).toBeVisible()
  await money.getByRole('button', { name: '确认' }).tap()
  // The keypad shows 1,234.5 as typed; confirming pads it to 1234.50 and closes the keypad.
  await expect(money.getByLabel('值')).toHaveText('1234.50 / 1234.5')
  await expect(money.getByRole('button', { name: '确认' })).toHaveCount(0)

  await money.getByText('1,234.50').tap()
  await money.getByRole('button', { name: '全部提现' }).tap()
  await expect(money.getByRole('button', { name: '确认' })).toHaveCount(0)
})

test('a code is complete with its last box, and a code that is being checked stays as it is', async ({
  page,
}) => {
  const codes = shown(page).getByRole('region', { name: '验证码' })
  const fields = codes.getByLabel('验证码', { exact: true })
  // The letter is dropped, so five digits stand and the code isn't complete. Then 6 fills the last
  // box and 7 is ignored. Typing starts at the first box both times, yet the digits go on where
  // the code ended.
  await fields.first().pressSequentially('12a345')
  await expect(codes.getByLabel('完成')).toBeEmpty()
  await fields.first().pressSequentially('67')
  await expect(codes.getByLabel('完成')).toHaveText('123456 123456')
  await expect(fields.last()).not.toBeEditable()
})
