/*
 * Serves the readings of a bound device, carries out switch commands and shows a switch's log.
 * Readings and commands start from a binding's id, the log from a device's id. A command changes
 * the device's state and then adds the log entry that the third call reads.
 */
import type { PageResult } from '@/core/records'
import type { IotReading, IotSwitchRecord, SwitchCommand } from '@/features/iot/records'
import { timeText } from '../../core/dates'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import { areaOf } from './areas'
import { boundDevice } from './devices'

/**
 * Command 2 leaves isSwitchNotify out, so the change keeps the switch as it stood.
 */
const commands = {
  0: { text: '手动分闸', state: { autoControlStatus: '0', isSwitchNotify: '0' } },
  1: { text: '手动合闸', state: { autoControlStatus: '0', isSwitchNotify: '1' } },
  2: { text: '自动分合闸', state: { autoControlStatus: '1' } },
}

export const monitoring: Calls = ({ on, store }) => {
  on<PageQuery & { id: string }>(
    'POST PROC api/qel_IOT/iOT_HumTemDeviceData',
    ({ body, user }): PageResult<IotReading> => {
      const device = boundDevice(store, user, body.id)
      // Rows are stored oldest first; they are reversed before paging so that page one holds the
      // latest.
      return paged(device ? store.iotReadings.list({ deviceId: device.id }).toReversed() : [], body)
    },
  )

  on<{ id: string; switchStatus: SwitchCommand }>(
    'POST PROC api/qel_IOT/iOT_CommandSwitch',
    ({ body, user }) => {
      const device = boundDevice(store, user, body.id)
      if (device?.deviceType !== '2') throw new Refusal('该空开未绑定到此区域')
      if (!device.isOnline) throw new Refusal('该空开已离线')
      const command = commands[body.switchStatus]
      if (!command) throw new Refusal('未知的操作')
      store.iotDevices.change(device.id, command.state)
      store.iotSwitchLog.add({
        deviceId: device.id,
        message: `${user.name} ${command.text}`,
        recordTime: timeText(),
      })
    },
  )

  on<PageQuery & { deviceId: string }>(
    'POST api/qel_IOT/iOT_HumTemDeviceDataByDeviceId',
    ({ body, user }): PageResult<IotSwitchRecord> => {
      const binding = store.iotBindings.find({ deviceId: body.deviceId, status: 1 })
      if (!binding) return paged([], body)
      // Called for its check alone: it refuses users who may not reach the area.
      areaOf(store, user, binding.areaId)
      return paged(store.iotSwitchLog.list({ deviceId: binding.deviceId }).toReversed(), body)
    },
  )
}
