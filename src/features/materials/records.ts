/** A material of the catalogue that all companies share. */
export interface Material {
  id: string
  materialCode?: string
  materialName: string
  /** What it is, and whose: texts of the dictionaries "material_classify" and "material_brand". */
  materialType?: string
  materialBrand?: string
  materialSpec?: string
  materialDesc?: string
  /** "3860元/套" */
  refPrice?: string
  /** Address of its small picture. */
  coverUrl_T?: string
  /** The supplier. */
  corpName?: string
}

export interface MaterialDetail extends Omit<Material, 'id'> {
  materialId: string
  files?: MaterialFile[]
}

/** A document of a material, such as its data sheet. */
export interface MaterialFile {
  fileName: string
  /** Ends in the extension of the file. */
  fileType: string
  filePath: string
  createTime: string
}

/** A project that used a material. */
export interface MaterialCase {
  prjInfoId: string
  prjName: string
  prjCover?: string
  serviceOwner: string
  service: string
  /** A code of dictionary "A003". */
  prjStatus: string
}
