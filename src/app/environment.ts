import type { EnvironmentConfig } from '#core/api/environment.ts'

/** Where the product's own back end answers. */
const productionApiOrigin = 'https://api.varnelo.example'

/** From the build settings that vite-env.d.ts lists. Without them the page's own server answers. */
export function readEnvironment(settings: ImportMetaEnv, pageOrigin: string): EnvironmentConfig {
  const environment: EnvironmentConfig = {
    stage: settings.VITE_STAGE === 'production' ? 'production' : 'development',
    apiBaseUrl: settings.VITE_API_BASE_URL ?? `${pageOrigin}/api/v1`,
    siteUrl: settings.VITE_SITE_URL ?? 'https://varnelo.example',
    // The local back end stands in for the messaging service too.
    serviceSettings: settings.VITE_API_BASE_URL
      ? { project: settings.VITE_PUSH_PROJECT ?? '' }
      : { address: `${pageOrigin}/backend/push` },
    tokenPrefixes: (settings.VITE_TOKEN_PREFIXES ?? 'vla_,vlr_').split(','),
  }
  checkProductionEnvironment(environment)
  return environment
}

/** No production build may send its users' tokens anywhere else. */
function checkProductionEnvironment({ stage, apiBaseUrl }: EnvironmentConfig) {
  const origin = URL.canParse(apiBaseUrl) ? new URL(apiBaseUrl).origin : ''
  if (stage !== 'production' || origin === productionApiOrigin) return
  throw new Error(`Production builds must use ${productionApiOrigin} (got ${apiBaseUrl}).`)
}
