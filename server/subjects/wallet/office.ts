/*
 * Serves a page on which open withdrawals are approved, refused and paid out. GET lists them, each
 * with a form that offers the next steps for its status; POST hands the choice to decide,
 * announces a payment or refusal through tell and leads back to the list. Whether a step is
 * allowed is up to decide, not to the form.
 */
import type { Hono } from 'hono'
import { html } from 'hono/html'
import { formatMoney } from '@/core/money'
import type { Platform } from '../../core/subject'
import { outsidePage } from '../../outside/page'
import { decide } from './withdrawals'
import type { Withdrawal } from './tables'

const address = '/outside/withdrawals'

/** Plays the office that decides on withdrawals and pays them out: the app itself has no page for it. */
export function playOffice(app: Hono, { store, tell }: Platform) {
  app.get(address, (context) => {
    const open = store.withdrawals.list(({ approverStatus }) => approverStatus === 3 || approverStatus === 1)
    return context.html(outsidePage('提现审批', open.map(toForm), '没有待处理的提现申请'))
  })

  app.post(address, async ({ req, redirect }) => {
    const { id, approverStatus, remark } = (await req.parseBody()) as Record<string, string>
    const decided = { approverStatus: Number(approverStatus) as Withdrawal['approverStatus'], remark }
    const withdrawal = decide(store, id!, decided)
    if (withdrawal.approverStatus === 4) tell('withdrawalPaid', withdrawal)
    if (withdrawal.approverStatus === 2) tell('withdrawalRefused', withdrawal)
    // Status 303 makes the browser fetch the list with GET, so reloading it doesn't send the
    // decision again.
    return redirect(address, 303)
  })
}

/**
 * Status 3 offers 1 or 2, status 1 offers 4; the button that is clicked supplies approverStatus.
 */
const toForm = ({ id, businessNumber, applyByName, changeMoney, bankName, approverStatus }: Withdrawal) =>
  html`<form method="post">
    <p>${businessNumber}　${applyByName}　${bankName}　￥${formatMoney({ value: changeMoney })}</p>
    <input type="hidden" name="id" value="${id}" />
    ${
      approverStatus === 1
        ? html`<button name="approverStatus" value="4">打款</button>`
        : html`<button name="approverStatus" value="1">通过</button>
            <input name="remark" placeholder="拒绝原因" aria-label="拒绝原因" />
            <button name="approverStatus" value="2">拒绝</button>`
    }
  </form>`
