const shipped = import.meta.glob<string>('/assets/images/catalog/*.webp', {
  eager: true,
  query: '?url',
  import: 'default',
})

/** The pictures that come with the application, each under the cache key of the address it stands for. */
export const catalogAssetPictures: ReadonlyMap<string, string> = new Map(
  Object.entries(shipped).map(([file, url]) => [file.replace(/^.*\/|\.webp$/g, ''), url]),
)
