interface ImportMetaEnv {
  readonly VITE_STAGE?: string
  readonly VITE_API_BASE_URL?: string
  readonly VITE_SITE_URL?: string
  /** The messaging service's project, for the Android package. Without it push stays off. */
  readonly VITE_PUSH_PROJECT?: string
  /** Separated by commas. */
  readonly VITE_TOKEN_PREFIXES?: string
}
