export interface ProductPictureOptions {
  /** A short Latin name, set large on the picture. */
  title: string
  kind: 'gift_card' | 'subscription' | 'game' | 'banner'
  /** 0 to 360 */
  hue: number
}

export function productPicture({ title, hue }: ProductPictureOptions): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 600 600"><rect width="600" height="600" fill="hsl(${hue} 60% 30%)"/><text x="300" y="320" fill="#fff" font-family="sans-serif" font-size="64" font-weight="800" text-anchor="middle">${title.replace(/[&<>]/g, '')}</text></svg>`
}
