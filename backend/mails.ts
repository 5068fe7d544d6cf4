export interface Mail {
  to: string
  subject: string
  /** Plain text; addresses in it become links. */
  text: string
}
