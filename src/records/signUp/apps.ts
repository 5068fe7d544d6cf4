interface SignUpApp {
  packageId?: string
  subdomain?: string
  /** Newcomers get it: whoever has the app can sign up in it. */
  tag: string
}

/** Apps of professionals who let clients sign up there. Whoever builds a release may name one more. */
export const signUpApps = (named: Omit<SignUpApp, 'tag'>): SignUpApp[] => [
  { packageId: 'com.quelvo.korvalin', subdomain: 'korvalin', tag: 'app gratuita' },
  { packageId: 'com.quelvo.zelqo', subdomain: 'zelqo', tag: '7diasprueba' },
  { ...named, tag: 'inscripción desde app' },
]
