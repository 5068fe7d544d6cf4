import type { ProfessionalPersonalData } from '../people'

export interface AccountMethods {
  /** No token: the address or the password is wrong. */
  loginWithQuelvoByToken(email: string, password: string, from: 'app'): { token?: string }
  /** Ends the login that the token stands for. */
  logout(token: string): void
  sendResetPwdEmail(email: string): void
  /** Sets the password by the secret of a mailed link, which works once; the answer signs in. */
  resetPassword(secret: string, password: string): { token: string }
  changePassword(current: string, next: string): void
  checkUserIsValid(userId: string): boolean
  registerActivityInApp(
    userId: string,
    userAgent: string,
    version: string,
    timeZone: string,
    offsetMinutes: number,
    device: Record<string, unknown>,
    connectionId: string,
  ): void
  addPlayerId(player: { playerId: string }): void
  updateUserLanguage(language: string): void
  checkIpExist(userId: string, personalData: Partial<ProfessionalPersonalData>): void
}

export interface AccountPublications {
  /** The own record; for a client also his professional's. */
  professionalProfile(): void
  appEvents(): void
}
