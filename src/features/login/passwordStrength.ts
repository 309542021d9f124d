/**
 * Rates a password by how many of these classes it uses: digits, Latin letters and listed
 * punctuation marks.
 */
const classes = [/\d/, /[a-z]/i, /[!-/:-@[-`{-~·！￥…（）—《》？：“”【】、；‘，。]/]

/** 0 nothing that counts, 1 weak, 2 medium, 3 strong. */
export function passwordStrength(password: string) {
  if (!password) return 0
  // Precedes the check for unknown characters, so "a 1" gives 1, not 0.
  if (password.length < 6) return 1
  const isKnown = [...password].every((letter) => classes.some((kind) => kind.test(letter)))
  return isKnown ? classes.filter((kind) => kind.test(password)).length : 0
}
