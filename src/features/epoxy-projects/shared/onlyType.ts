/** The kind of epoxy that a list is asked for: it knows one or all. */
export const onlyType = (types: number[]) => (types.length === 1 ? types[0]! : null)
