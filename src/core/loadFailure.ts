/** A list or a record that didn't load has left nothing on the server that could be there twice after another try. */
export const asLoadFailure = (error: unknown) => Object.assign(error as Error, { isUnanswered: false })
