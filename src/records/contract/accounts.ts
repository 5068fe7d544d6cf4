import type { ProfessionalPersonalData } from '../people'

export interface AccountMethods {
  /** No token: the address or the password is wrong. */
  loginWithQuelvoByToken(email: string, password: string, from: 'app'): { token?: string }
  /** Ends the login that the token stands for. */
  logout(token: string): void
  /** Mails a link by which the password can be set anew. */
  sendResetPwdEmail(email: string): void
  /** Sets the password by the secret of a mailed link, which works once; the answer signs in. */
  resetPassword(secret: string, password: string): { token: string }
  changePassword(current: string, next: string): void
  /** False when the own account is locked. */
  checkUserIsValid(userId: string): boolean
  /** Notes a visit. A client's first one accepts the invitation to the application. */
  registerActivityInApp(
    userId: string,
    userAgent: string,
    version: string,
    timeZone: string,
    offsetMinutes: number,
    device: Record<string, unknown>,
    connectionId: string,
  ): void
  /** A device to which messages can be pushed. */
  addPlayerId(player: { playerId: string }): void
  updateUserLanguage(language: string): void
  /** Keeps the place from which a professional works, `ipinfo`. */
  checkIpExist(userId: string, personalData: Partial<ProfessionalPersonalData>): void
}

export interface AccountPublications {
  /** The own record, and that of the professional whom the caller works for or trains with. */
  professionalProfile(): void
  /** What the backend tells the caller's pages while they are open. */
  appEvents(): void
}
