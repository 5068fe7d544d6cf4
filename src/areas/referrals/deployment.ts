const env = import.meta.env

/** What whoever builds a release may name for recommending it. */
export const deployment = {
  facebook: env.VITE_SHARE_FACEBOOK ?? 'https://www.facebook.com',
  whatsapp: env.VITE_SHARE_WHATSAPP ?? 'https://api.whatsapp.com',
  gmail: env.VITE_SHARE_GMAIL ?? 'https://mail.google.com',
}
