/** The icons that pages name. */
export const icons = {
  add: 'i-ph-plus',
  'arrow-up': 'i-ph-arrow-up',
  audit: 'i-ph-seal-check-fill',
  camera: 'i-ph-camera',
  download: 'i-ph-download-simple',
  folder: 'i-ph-folder',
  forward: 'i-ph-caret-right',
  history: 'i-ph-clock-counter-clockwise',
  image: 'i-ph-image',
  plusempty: 'i-ph-plus',
  videocam: 'i-ph-video-camera',
}

/**
 * Derived from the keys of the object, so a new icon there widens this type without a second edit.
 */
export type IconName = keyof typeof icons
