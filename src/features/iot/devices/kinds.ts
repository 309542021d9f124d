import type { IotDevice, IotDeviceType } from '../records'

/** What tabs and cards call the devices; "" stands for all of them. */
export const deviceTabs: { text: string; value: IotDeviceType | '' }[] = [
  { text: '全部设备', value: '' },
  { text: '温湿度计', value: '1' },
  { text: '空开', value: '2' },
  { text: '摄像头', value: '3' },
]

/** Codes come as numbers or as texts. */
export const kindText = ({ deviceType }: { deviceType: IotDeviceType }) =>
  ({ 1: '温湿度计', 2: '空开' })[String(deviceType)] ?? '摄像头'

/** An area keeps unbound devices, to bind them again. */
export const isBound = ({ status }: IotDevice) => Number(status) === 1

export const ofKind = <Device extends { deviceType: IotDeviceType }>(
  devices: Device[],
  kind: IotDeviceType | '',
) => devices.filter(({ deviceType }) => !kind || String(deviceType) === kind)
