import type { IconName } from './icons'

/** A way to come to photos, videos and other files. */
export interface ClapItem {
  name: string
  icon: IconName
  key: string
  type: 'image' | 'video' | 'none' | 'file'
  /** The kind of media to take with the camera; the album has both. */
  value: ['image'] | ['video'] | 'none'
  camera: boolean
  /** Only files with this ending are taken. */
  extension?: string
}

export const clapItems: ClapItem[] = [
  { name: '拍照', icon: 'camera', key: '1', type: 'image', value: ['image'], camera: true },
  { name: '拍视频', icon: 'videocam', key: '2', type: 'video', value: ['video'], camera: true },
  { name: '手机相册', icon: 'image', key: '3', type: 'none', value: 'none', camera: false },
]

/** For pages that want pictures alone. */
export const pictureItems: ClapItem[] = [
  { name: '拍摄', icon: 'camera', key: '1', type: 'image', value: ['image'], camera: true },
  { name: '从相册获取', icon: 'image', key: '3', type: 'image', value: ['image'], camera: false },
]

/** Documents, which the phone's file chooser has. */
export const fileItem: ClapItem = {
  name: '文件管理器',
  icon: 'folder',
  key: '4',
  type: 'file',
  value: 'none',
  camera: false,
}
