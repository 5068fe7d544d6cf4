/** What whoever builds a release may set. */
interface ImportMetaEnv {
  readonly [setting: `VITE_${string}`]: string | undefined
  readonly STRIPE_PUBLISHABLE_KEY?: string
  readonly STRIPE_CLIENT_ID?: string
}
