/** What whoever builds a release may set. */
interface ImportMetaEnv {
  readonly [setting: `VITE_${string}`]: string | undefined
}
