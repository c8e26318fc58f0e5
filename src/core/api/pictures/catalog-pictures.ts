const shipped = import.meta.glob<string>('/assets/images/catalog/*.webp', {
  eager: true,
  query: '?url',
  import: 'default',
})

/** The pictures that come with the application, each under the cache key of the address it stands for. */
export const catalogAssetPictures: ReadonlyMap<string, string> = new Map(
  Object.entries(shipped).map(([file, url]) => [file.replace(/^.*\/|\.webp$/g, ''), url]),
)

/** The SHA-1 of an address, in hexadecimal digits. */
export async function pictureCacheKey(address: string): Promise<string> {
  const digest = await crypto.subtle.digest('SHA-1', new TextEncoder().encode(address))
  return Array.from(new Uint8Array(digest), (byte) => byte.toString(16).padStart(2, '0')).join('')
}
