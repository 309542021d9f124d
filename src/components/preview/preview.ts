/** What a page gives to the previewer. */
export interface PreviewOptions {
  /** Addresses of photos and videos, or records that hold them. */
  imgdefault?: unknown[]
  /** The field of a record that holds its address. */
  keyName?: string
  /** The field of a record that holds the photo's identity, by which it is rated. */
  imgKey?: string
  /** The user may rate. */
  cmment?: boolean
  /** The project whose photos they are. */
  prId?: string
  /** 1: of the epoxy kind. */
  prjType?: number
  /** Offers to make the photo a cover. */
  saveBtn?: boolean
  /** Offers to delete it. */
  rotateBtn?: boolean
}

export interface PreviewEvents {
  swiperChange: [index: number]
  /** The photo is to become the cover. */
  longPress: [photo: { index: number }]
  /** The photo is to be deleted. */
  saveDetele: [index: number]
  errorImage: [index: number]
}
