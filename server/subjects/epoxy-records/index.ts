export const tables = () => ({})
export const calls = []
export const seed = () => {}
