import { cardMotif, emblem, scenery } from './abstract-drawings.ts'
import { lettering } from './lettering.ts'

export interface ProductPictureOptions {
  /** A short Latin name, set large on the picture. */
  title: string
  kind: 'gift_card' | 'subscription' | 'game'
  /** The picture's colour, 0 to 360. */
  hue: number
  /** The goods alone, for dark surfaces. */
  cutOut?: boolean
  /** A strip around the name, as wide as the banners of games. */
  flat?: boolean
}

/** A picture of 800 × 600 as SVG; what matters also fits a square and a flat crop. The same options give the same picture. */
export function productPicture({ title, kind, hue, cutOut = false, flat = false }: ProductPictureOptions): string {
  const draw = { gift_card: giftCard, subscription, game }[kind]
  const viewBox = cutOut ? '100 78 600 450' : flat ? '0 190 800 374' : '0 0 800 600'
  return `<svg xmlns="http://www.w3.org/2000/svg" width="800" height="${flat ? 374 : 600}" viewBox="${viewBox}">${draw(title, hue, cutOut)}</svg>`
}

function giftCard(title: string, hue: number, cutOut: boolean): string {
  return `
<defs>
  <radialGradient id="room" cx=".5" cy=".35" r=".8"><stop stop-color="hsl(${hue} 45% 30%)"/><stop offset="1" stop-color="hsl(${hue} 55% 9%)"/></radialGradient>
  <linearGradient id="card" x2="1" y2="1"><stop stop-color="hsl(${hue} 88% 62%)"/><stop offset="1" stop-color="hsl(${hue + 38} 78% 36%)"/></linearGradient>
  <linearGradient id="shine" x2="1" y2="1"><stop stop-color="#fff" stop-opacity=".42"/><stop offset=".42" stop-color="#fff" stop-opacity="0"/></linearGradient>
  <clipPath id="shape"><rect x="-265" y="-168" width="530" height="336" rx="34"/></clipPath>
  <filter id="shade" x="-20%" y="-20%" width="140%" height="160%"><feGaussianBlur stdDeviation="22"/></filter>
</defs>
${cutOut ? '' : '<rect width="800" height="600" fill="url(#room)"/>'}
<ellipse cx="400" cy="498" rx="250" ry="26" fill="#000" opacity=".5" filter="url(#shade)"/>
<rect x="-250" y="-160" width="500" height="320" rx="34" transform="translate(424 282) rotate(9)" fill="hsl(${hue + 30} 60% 24%)" stroke="#fff" stroke-opacity=".14" stroke-width="2"/>
<g transform="translate(400 300) rotate(-6)">
  <g clip-path="url(#shape)">
    <rect x="-265" y="-168" width="530" height="336" fill="url(#card)"/>
    ${cardMotif(title)}
    <rect x="-265" y="-168" width="530" height="336" fill="url(#shine)"/>
  </g>
  <rect x="-264" y="-167" width="528" height="334" rx="33" fill="none" stroke="#fff" stroke-opacity=".35" stroke-width="2"/>
  <g stroke="#fff">${lettering(title, { x: 0, y: -4, maxWidth: 420, maxHeight: 150 })}</g>
  <g fill="#fff"><rect x="-226" y="112" width="120" height="14" rx="7" opacity=".75"/><circle cx="216" cy="119" r="15" opacity=".9"/><circle cx="196" cy="119" r="15" opacity=".45"/></g>
</g>`
}

function subscription(title: string, hue: number, cutOut: boolean): string {
  return `
<defs>
  <linearGradient id="sky" x2="1" y2="1"><stop stop-color="hsl(${hue} 75% 46%)"/><stop offset="1" stop-color="hsl(${hue + 45} 70% 16%)"/></linearGradient>
  <radialGradient id="light" cx=".25" cy=".1" r=".7"><stop stop-color="hsl(${hue - 25} 95% 72%)" stop-opacity=".75"/><stop offset="1" stop-color="hsl(${hue - 25} 95% 72%)" stop-opacity="0"/></radialGradient>
  <linearGradient id="tile" x2=".6" y2="1"><stop stop-color="hsl(${hue} 60% 22%)"/><stop offset="1" stop-color="hsl(${hue + 30} 70% 9%)"/></linearGradient>
  <linearGradient id="petal" x2="1" y2="1"><stop stop-color="#fff"/><stop offset="1" stop-color="hsl(${hue - 15} 95% 68%)"/></linearGradient>
  <filter id="shade" x="-30%" y="-30%" width="160%" height="180%"><feGaussianBlur stdDeviation="20"/></filter>
</defs>
${cutOut ? '' : '<rect width="800" height="600" fill="url(#sky)"/><rect width="800" height="600" fill="url(#light)"/>'}
<rect x="290" y="140" width="220" height="220" rx="60" fill="#000" opacity=".45" filter="url(#shade)"/>
<rect x="285" y="112" width="230" height="230" rx="64" fill="url(#tile)" stroke="#fff" stroke-opacity=".22" stroke-width="2"/>
<g transform="translate(400 227)" fill="url(#petal)">${emblem(title)}</g>
<g stroke="#fff">${lettering(title, { x: 400, y: 436, maxWidth: 480, maxHeight: 108 })}</g>`
}

function game(title: string, hue: number): string {
  return `
<defs>
  <linearGradient id="sky" x2="0" y2="1"><stop stop-color="hsl(${hue + 40} 70% 12%)"/><stop offset=".6" stop-color="hsl(${hue} 75% 38%)"/><stop offset="1" stop-color="hsl(${hue - 35} 90% 62%)"/></linearGradient>
  <radialGradient id="sun" cx=".4" cy=".35" r=".7"><stop stop-color="#fff"/><stop offset=".5" stop-color="hsl(${hue - 30} 95% 76%)"/><stop offset="1" stop-color="hsl(${hue - 10} 85% 50%)"/></radialGradient>
  <linearGradient id="foot" x2="0" y2="1"><stop offset=".45" stop-color="hsl(${hue + 40} 80% 5%)" stop-opacity="0"/><stop offset="1" stop-color="hsl(${hue + 40} 80% 5%)" stop-opacity=".85"/></linearGradient>
  <filter id="shade" x="-10%" y="-30%" width="120%" height="180%"><feGaussianBlur stdDeviation="9"/></filter>
</defs>
<rect width="800" height="600" fill="url(#sky)"/>
${scenery(title, hue)}
<rect width="800" height="600" fill="url(#foot)"/>
<g stroke="#000" opacity=".55" filter="url(#shade)">${lettering(title, { x: 400, y: 404, maxWidth: 560, maxHeight: 160 })}</g>
<g stroke="#fff">${lettering(title, { x: 400, y: 398, maxWidth: 560, maxHeight: 160 })}</g>`
}
