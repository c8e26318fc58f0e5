const svgType = 'image/svg+xml'

async function isSvgPicture(address: string, content: Blob): Promise<boolean> {
  if (/\.svg$/i.test(new URL(address, 'http://picture').pathname)) return true
  const start = (await content.slice(0, 256).text()).trimStart()
  return start.startsWith('<svg') || (start.startsWith('<?xml') && start.includes('<svg'))
}

/** Browsers find out by themselves what other pictures are, but draw SVG only under its own type. */
export async function withPictureType(address: string, content: Blob): Promise<Blob> {
  if (content.type === svgType || !(await isSvgPicture(address, content))) return content
  return new Blob([content], { type: svgType })
}
