/** Marks a call that stores nothing: when its answer gets lost, nothing can be there twice after another try. */
export async function reading<Answer>(call: Promise<Answer>) {
  try {
    return await call
  } catch (error) {
    throw Object.assign(error as Error, { isUnanswered: false })
  }
}
