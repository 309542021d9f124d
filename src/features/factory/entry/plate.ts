const provinces = [...'京津冀晋蒙辽吉黑沪苏浙皖闽赣鲁豫鄂湘粤桂琼渝川贵云藏陕甘青宁新']
/** Plates have no I and no O, which look like digits. */
const letters = [...'ABCDEFGHJKLMNPQRSTUVWXYZ']
const digits = [...'0123456789']
const endings = [...'挂学警港澳']

export const shortestPlate = 7
/** Those of new-energy vehicles. */
export const longestPlate = 8

/** What can follow the beginning of a plate. */
export function keysAfter(plate: string) {
  if (!plate) return provinces
  if (plate.length === 1) return letters
  if (plate.length >= longestPlate) return []
  return [...digits, ...letters, ...(plate.length === shortestPlate - 1 ? endings : [])]
}
