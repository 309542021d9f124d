/** For a call that leaves nothing twice when it is sent again, such as a load: no `useAction` asks about its lost answer. */
export async function repeatable<Answer>(call: Promise<Answer>) {
  try {
    return await call
  } catch (error) {
    throw Object.assign(error as Error, { isRepeatable: true })
  }
}
