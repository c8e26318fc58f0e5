import type { ApiClient } from '#core/api/client.ts'

/** The whole address of a model's logo, which the server may give as a path of its own. */
export function resolveLogoUrl(api: ApiClient, logo: string | null): string | null {
  if (!logo || /^https?:\/\//.test(logo)) return logo || null
  const base = api.transport.resolveUrl('/')
  return URL.canParse(base) ? new URL(logo.startsWith('/') ? logo : `/${logo}`, base).href : null
}
