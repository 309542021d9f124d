import type { Hono } from 'hono'
import { html } from 'hono/html'
import type { Store } from '../../core/store'
import { Refusal } from '../../core/subject'
import type { Platform } from '../../core/subject'
import { questionsPage } from '../../outside/page'
import { changeStatus } from '../projects/status'
import { attachReceipt, reportOf } from './reports'
import type { Confirmation } from './tables'

const address = '/outside/receipts'

/** Plays the mini program in which the customers confirm or refuse what was sent to them. */
export function playCustomers(app: Hono, platform: Platform) {
  const { store } = platform
  app.get(address, (context) => {
    const forms = store.confirmations.list({ status: 0 }).map((asked) => toForm(store, asked))
    return context.html(questionsPage('客户签收', forms, '没有待签收的文件'))
  })

  app.post(address, async ({ req, redirect }) => {
    const { id, answer } = (await req.parseBody()) as Record<string, string>
    settle(platform, id!, answer === 'confirm')
    return redirect(address, 303)
  })
}

/** The first answer to the receipt decides whether the project is handed over. */
function settle({ store, tell }: Platform, id: string, isConfirmed: boolean) {
  const asked = store.confirmations.get(id)
  const { fileType, userId, prjInfoId } = asked
  if (asked.status !== 0) throw new Refusal('该文件已处理')
  asked.status = isConfirmed ? 1 : 2
  tell('deliveryAnswered', asked)
  const project = store.projects.get(prjInfoId)
  if (fileType !== 4 || project.prjStatus !== '3') return
  if (isConfirmed) attachReceipt(store, prjInfoId)
  changeStatus(store, store.users.get(userId), project, isConfirmed ? '5' : '4')
}

const toForm = (store: Store, { id, prjInfoId, fileType, userId }: Confirmation) =>
  html`<form method="post">
    <p>${store.users.get(userId).name}　${reportOf(store, prjInfoId, fileType)?.attName}</p>
    <input type="hidden" name="id" value="${id}" />
    <button name="answer" value="confirm">签收</button>
    <button name="answer" value="refuse">拒绝</button>
  </form>`
