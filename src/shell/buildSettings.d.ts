/** The environment variables that can be set for a build. */
interface ImportMetaEnv {
  readonly [setting: `VITE_${string}`]: string | undefined
  readonly STRIPE_PUBLISHABLE_KEY?: string
  readonly STRIPE_CLIENT_ID?: string
}
