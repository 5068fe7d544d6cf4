interface SignUpApp {
  packageId?: string
  subdomain?: string
  /** The tag that new clients get who sign up in the app. */
  tag: string
}

/** Apps in which new clients can sign up with a professional. A release can name one more when it is built. */
export const signUpApps = (named: Omit<SignUpApp, 'tag'>): SignUpApp[] => [
  { packageId: 'com.quelvo.korvalin', subdomain: 'korvalin', tag: 'app gratuita' },
  { packageId: 'com.quelvo.zelqo', subdomain: 'zelqo', tag: '7diasprueba' },
  { ...named, tag: 'inscripción desde app' },
]
