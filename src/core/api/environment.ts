/** The settings of a build. */
export interface EnvironmentConfig {
  readonly stage: 'production' | 'development'
  /** Ends in "/api/v1". */
  readonly apiBaseUrl: string
  readonly siteUrl: string
  /** Empty where push is off. */
  readonly serviceSettings: Readonly<Record<string, string>>
  /** What the server's access and refresh tokens begin with, so that reports leave them out. */
  readonly tokenPrefixes: readonly string[]
}
