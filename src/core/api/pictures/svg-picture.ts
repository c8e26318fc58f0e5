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

/**
 * A downloaded picture as an address for `<img src>`. Browsers can open it in a tab of its own, where an SVG picture runs
 * its scripts: below "blob:" they would reach whatever the application has stored, below "data:" they reach nothing.
 */
export async function pictureSource(content: Blob): Promise<string> {
  if (content.type.startsWith(svgType)) return `data:${svgType},${encodeURIComponent(await content.text())}`
  // What calls itself a page would be opened as one.
  const isPicture = /^image\/[\w.-]+$/.test(content.type)
  return URL.createObjectURL(isPicture ? content : new Blob([content], { type: 'application/octet-stream' }))
}
