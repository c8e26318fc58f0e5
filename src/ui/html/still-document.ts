/**
 * A page for a frame without scripts: relative addresses belong to the web site, and links lead nowhere,
 * since even such a frame would follow them.
 */
export function stillDocument(html: string, siteUrl: string): string {
  const page = new DOMParser().parseFromString(html, 'text/html')
  for (const link of page.querySelectorAll('a, area')) {
    link.removeAttribute('href')
    link.removeAttribute('xlink:href')
  }
  if (!page.querySelector('base[href]')) {
    const base = page.createElement('base')
    base.href = siteUrl
    page.head.prepend(base)
  }
  return `${page.doctype ? '<!doctype html>' : ''}${page.documentElement.outerHTML}`
}
