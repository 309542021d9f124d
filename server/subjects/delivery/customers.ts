import type { Hono } from 'hono'
import { html } from 'hono/html'
import type { Store } from '../../core/store'
import { Refusal } from '../../core/subject'
import { questionsPage } from '../../outside/page'
import { changeStatus } from '../projects/status'
import { attachReceipt, reportOf } from './reports'
import type { Confirmation } from './tables'

const address = '/outside/receipts'

/** Plays the mini program in which the customers confirm or refuse what was sent to them. */
export function playCustomers(app: Hono, store: Store) {
  app.get(address, (context) => {
    const forms = store.confirmations.list({ status: 0 }).map((asked) => toForm(store, asked))
    return context.html(questionsPage('客户签收', forms, '没有待签收的文件'))
  })

  app.post(address, async ({ req, redirect }) => {
    const { id, answer } = (await req.parseBody()) as Record<string, string>
    settle(store, id!, answer === 'confirm')
    return redirect(address, 303)
  })
}

/** The first answer to the receipt decides whether the project is handed over. */
function settle(store: Store, id: string, isConfirmed: boolean) {
  const { status, fileType, userId, prjInfoId } = store.confirmations.get(id)
  if (status !== 0) throw new Refusal('该文件已处理')
  store.confirmations.change(id, { status: isConfirmed ? 1 : 2 })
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
