/** The icons that pages name. */
export const icons = {
  add: 'i-ph-plus',
  'arrow-up': 'i-ph-arrow-up',
  camera: 'i-ph-camera',
  'checkbox-filled': 'i-ph-check-circle-fill',
  folder: 'i-ph-folder',
  forward: 'i-ph-caret-right',
  image: 'i-ph-image',
  plusempty: 'i-ph-plus',
  videocam: 'i-ph-video-camera',
}

export type IconName = keyof typeof icons
