/** Issued for one face check. */
export interface FaceCheckTokens {
  verifyToken: string
  accessToken: string
}
