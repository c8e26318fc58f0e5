export const brandProfilesLocation = '/ai/brand-profiles'

const contentPages = new Map([
  ['reels_script_writer', '/ai/tools/reels-script'],
  ['instagram_caption_generator', '/ai/tools/instagram-caption'],
  ['ad_copy_generator', '/ai/tools/ad-copy-generator'],
])

/** Where a text of the common store shows; nothing for tools that have no page of their own. */
export function contentLocation(tool: string, id: string): string | undefined {
  const page = contentPages.get(tool)
  return page && `${page}?c=${encodeURIComponent(id)}`
}
