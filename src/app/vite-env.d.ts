interface ImportMetaEnv {
  readonly VITE_STAGE?: string
  readonly VITE_API_BASE_URL?: string
  readonly VITE_SITE_URL?: string
  /** Separated by commas. */
  readonly VITE_TOKEN_PREFIXES?: string
}
