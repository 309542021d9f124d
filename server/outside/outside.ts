import { randomUUID } from 'node:crypto'
import type { Hono } from 'hono'
import { streamSSE } from 'hono/streaming'
import { playFaceService } from '../subjects/account/faceChecks'
import { playCustomers } from '../subjects/delivery/customers'
import { playCameras } from '../subjects/iot/cameras'
import { playEquipment } from '../subjects/iot/equipmentCodes'
import { playOffice } from '../subjects/wallet/office'
import { playMapService } from './mapService'
import type { PushService } from '../core/push'
import type { Store } from '../core/store'
import { Refusal } from '../core/subject'
import type { Platform } from '../core/subject'

/** Who the browser is to the companies whose services a phone has built in. */
export const phoneOwner = { unionId: 'wx-union-7f3a91', openId: 'apple-open-52c8de', phone: '13800000003' }

/** Plays the outside companies that a phone asks by itself, so that a browser can take its place. */
export function playOutsideServices(app: Hono, pushService: PushService, platform: Platform) {
  const { store } = platform
  const accounts = { weixin: phoneOwner.unionId, apple: phoneOwner.openId, carrier: phoneOwner.phone }
  for (const [provider, id] of Object.entries(accounts))
    app.post(`/outside/${provider}`, ({ json }) => json({ id, proof: vouch(store, id) }))

  playFaceService(app, store)
  playMapService(app)
  playCameras(app)
  playOffice(app, platform)
  playCustomers(app, platform)
  playEquipment(app, store)

  app.get('/outside/push', (context) =>
    streamSSE(context, async (stream) => {
      const disconnect = pushService.connect({
        cid: context.req.query('cid') ?? '',
        receive: (message) => void stream.writeSSE({ data: JSON.stringify(message) }),
      })
      await new Promise<void>((resolve) => stream.onAbort(resolve))
      disconnect()
    }),
  )
  app.post('/outside/push', async ({ req, json }) => {
    pushService.send(req.query('cid') ?? '', { payload: await req.json() })
    return json({})
  })
}

function vouch(store: Store, provenId: string) {
  const proof = randomUUID()
  store.proofs.put({ proof, provenId, until: Date.now() + 5 * 60_000 })
  return proof
}

/** Takes the proof that an id or a phone number is the caller's; it counts once. */
export function takeProof(store: Store, id: string, proof: string) {
  const given = store.proofs.find({ proof })
  store.proofs.remove(proof)
  if (!given || given.provenId !== id || given.until <= Date.now())
    throw new Refusal('身份验证已失效，请重新登录', { keepsChanges: true })
}
