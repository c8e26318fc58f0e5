/**
 * The one guard for locations, whoever they come from: an in-app location begins with a single "/".
 * A browser reads "//shop" and "/\shop" as another host.
 */
export function isSafeLocation(location: string): boolean {
  return /^\/(?!\/)[^\\\p{Cc}]*$/u.test(location)
}

export function pathOf(location: string): string {
  return location.split(/[?#]/, 1)[0]!
}

export function queryOf(location: string): URLSearchParams {
  const [withoutHash = ''] = location.split('#', 1)
  const start = withoutHash.indexOf('?')
  return new URLSearchParams(start < 0 ? '' : withoutHash.slice(start))
}
