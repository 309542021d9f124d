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
