/*
 * Picks the picture and the name under which a group of messages is shown.
 */
import type { PictureKey } from '@/core/pictures'
import type { MessageCategory } from './records'

const pictures: Partial<Record<number, PictureKey>> = {
  1: 'workReport',
  2: 'workNews',
  3: 'newPjt',
  4: 'system',
}

/**
 * Types without a picture of their own get "commission".
 */
export const pictureOf = ({ type }: MessageCategory) => pictures[type] ?? 'commission'
/**
 * `||`, since `prjName` is an empty text without a project.
 */
export const nameOf = ({ prjName, title }: MessageCategory) => prjName || title
