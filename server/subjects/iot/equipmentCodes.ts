import type { Hono } from 'hono'
import { html } from 'hono/html'
import { encodeQR } from 'qr'
import type { Store } from '../../core/store'
import { outsidePage } from '../../outside/page'

/** Plays the factories' halls, where a code stands on each piece of equipment. It can be scanned from the screen, or printed. */
export function playEquipment(app: Hono, store: Store) {
  app.get('/outside/equipment', (context) => {
    const codes = store.rentableEquipment.list().map(
      ({ id, equipmentName, equipmentCode }) =>
        html`<figure>
          <img src="${encodeQR(`id=${id}&type=3`, 'data-url', { scale: 10 })}" alt="" width="240" />
          <figcaption>${equipmentName}　${equipmentCode}</figcaption>
        </figure>`,
    )
    return context.html(outsidePage('设备二维码', codes, '没有设备'))
  })
}
