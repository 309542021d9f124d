/*
 * Serves a page on which the customers' open questions are shown and answered. The list joins the
 * reports of this subject with the epoxy ones, and a question carries its own settle function, so
 * the route needn't know which kind it is. For a receipt, settle also moves the project on and
 * attaches the signed document.
 */
import type { Hono } from 'hono'
import { html } from 'hono/html'
import { Refusal } from '../../core/subject'
import type { Platform } from '../../core/subject'
import { outsidePage } from '../../outside/page'
import { askedEpoxyReports } from '../epoxy-records/receipts'
import { changeStatus } from '../projects/status'
import { attachReceipt, reportOf } from './reports'

const address = '/outside/receipts'

/** Plays the mini program in which the customers confirm or refuse what was sent to them. */
export function playCustomers(app: Hono, platform: Platform) {
  // A function rather than a list, so that both routes see what is open at the time of the
  // request.
  const asked = () => [...askedReports(platform), ...askedEpoxyReports(platform)]

  app.get(address, (context) =>
    context.html(outsidePage('客户签收', asked().map(toForm), '没有待签收的文件')),
  )

  app.post(address, async ({ req, redirect }) => {
    const { id, answer } = (await req.parseBody()) as Record<string, string>
    // An answered question is no longer in the list, nor is a receipt whose project has left
    // status '3', so a repeated answer is refused here.
    const question = asked().find((one) => one.id === id)
    if (!question) throw new Refusal('该文件已处理')
    // Whatever isn't 'confirm' counts as a refusal.
    question.settle(answer === 'confirm')
    // Status 303 makes the browser fetch the page with GET, so reloading it doesn't send the
    // answer again.
    return redirect(address, 303)
  })
}

const askedReports = (platform: Platform) =>
  platform.store.confirmations
    .list({ status: 0 })
    // A receipt waits only as long as its project does.
    .filter(
      ({ prjInfoId, fileType }) => fileType !== 4 || platform.store.projects.get(prjInfoId).prjStatus === '3',
    )
    .map(({ id, prjInfoId, fileType, userId }) => ({
      id,
      signer: platform.store.users.get(userId).name,
      document: reportOf(platform.store, prjInfoId, fileType)?.attName,
      settle: (isConfirmed: boolean) => settle(platform, id, isConfirmed),
    }))

/** The first answer to the receipt decides whether the project is handed over. */
function settle(platform: Platform, id: string, isConfirmed: boolean) {
  const { store, tell } = platform
  const asked = store.confirmations.get(id)
  const { fileType, userId, prjInfoId } = asked
  // Stored before it is told, so that the event carries the record with its new status.
  asked.status = isConfirmed ? 1 : 2
  tell('deliveryAnswered', asked)
  // Other reports end with the answer; the receipt alone moves the project.
  if (fileType !== 4) return
  if (isConfirmed) attachReceipt(store, prjInfoId)
  const project = store.projects.get(prjInfoId)
  // The change is made in the name of who signed: to '5' when confirmed, to '4' when refused.
  changeStatus(platform, store.users.get(userId), project, isConfirmed ? '5' : '4')
}

const toForm = ({ id, signer, document }: Omit<ReturnType<typeof askedReports>[number], 'settle'>) =>
  html`<form method="post">
    <p>${signer}　${document}</p>
    <input type="hidden" name="id" value="${id}" />
    <button name="answer" value="confirm">签收</button>
    <button name="answer" value="refuse">拒绝</button>
  </form>`
