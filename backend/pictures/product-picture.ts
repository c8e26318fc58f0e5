/*
 * Composes an SVG document as a string from a title, a kind and a hue, with nothing random or read
 * from outside in the code here. The kind picks one drawing function, which returns the
 * definitions and shapes, and `productPicture` wraps them in the svg element with the right view.
 * The drawing functions share the background, the second colour and, except for the gift card, the
 * caption below the goods. Elements are painted in the order they are written, so moving a line in
 * a template changes what covers what. Gradient and filter ids are distinct only within one
 * picture.
 */
import { cardMotif, emblem, treasure } from './abstract-drawings.ts'
import { lettering } from './lettering.ts'

export interface ProductPictureOptions {
  /** A short Latin name, set large on the picture. */
  title: string
  /**
   * Chooses the drawing; a new kind also needs its function in the table inside `productPicture`.
   */
  kind: 'gift_card' | 'subscription' | 'top_up'
  /** The picture's colour, 0 to 360. */
  hue: number
  /** The goods alone, for dark surfaces. */
  cutOut?: boolean
}

/** A picture of 800 × 600 as SVG; what matters also fits a square. The same options give the same picture. */
export function productPicture({ title, kind, hue, cutOut = false }: ProductPictureOptions): string {
  // All of them take the same arguments, so the kind alone decides and the call below needs no
  // branches.
  const draw = { gift_card: giftCard, subscription, top_up: topUp }[kind]
  // The closer view has the same 4:3 shape as the full one, so nothing is stretched or padded. It
  // fits the halo, an ellipse from x 50 to 750 and from y 41 to 565; a larger halo would be cut
  // off at the edge.
  const viewBox = cutOut ? '50 40 700 525' : '0 0 800 600'
  return `<svg xmlns="http://www.w3.org/2000/svg" width="800" height="600" viewBox="${viewBox}">${draw(title, hue, cutOut)}</svg>`
}

/** A hue beside another one. Reds and yellows stay warm: greener and dark they look like mud. */
const neighbour = (hue: number) => (hue < 85 || hue > 320 ? hue - 28 : hue + 38)

/** A bright room in the product's colour; around the goods alone, their light. */
const ground = (hue: number, cutOut: boolean) =>
  cutOut
    ? `<radialGradient id="halo"><stop stop-color="hsl(${hue} 90% 60%)" stop-opacity=".44"/><stop offset=".6" stop-color="hsl(${hue} 90% 55%)" stop-opacity=".17"/><stop offset="1" stop-color="hsl(${hue} 90% 50%)" stop-opacity="0"/></radialGradient><ellipse cx="400" cy="303" rx="350" ry="262" fill="url(#halo)"/>`
    : `<radialGradient id="room" cx=".5" cy=".38" r=".75"><stop stop-color="hsl(${hue} 90% 94%)"/><stop offset="1" stop-color="hsl(${hue} 66% 76%)"/></radialGradient><rect width="800" height="600" fill="url(#room)"/>`

/** The name below the goods. */
const caption = (title: string, hue: number, cutOut: boolean) =>
  `<g stroke="${cutOut ? '#fff' : `hsl(${hue} 75% 15%)`}">${lettering(title, { x: 400, y: 436, maxWidth: 480, maxHeight: 108 })}</g>`

/**
 * The card is drawn around its own middle, at 0,0, and then turned and moved to 400,300 as one
 * piece, so coordinates inside that group are relative to the card's centre. The name is lettered
 * on the card itself instead of below it. The second colour can leave 0 to 360, for example -18
 * for hue 10, which is fine because hsl() wraps around.
 */
function giftCard(title: string, hue: number, cutOut: boolean): string {
  // The clip keeps motif and shine inside the rounded corners. The outline is inset by 1 because a
  // stroke of 2 spreads 1 to each side, so its outer edge meets the card's at -265. The blurred
  // shadow on the floor is left out of a cut-out, which has no floor.
  return `
<defs>
  <linearGradient id="card" x2="1" y2="1"><stop stop-color="hsl(${hue} 88% 62%)"/><stop offset="1" stop-color="hsl(${neighbour(hue)} 78% 40%)"/></linearGradient>
  <linearGradient id="shine" x2="1" y2="1"><stop stop-color="#fff" stop-opacity=".42"/><stop offset=".42" stop-color="#fff" stop-opacity="0"/></linearGradient>
  <clipPath id="shape"><rect x="-265" y="-168" width="530" height="336" rx="34"/></clipPath>
  <filter id="shade" x="-20%" y="-20%" width="140%" height="160%"><feGaussianBlur stdDeviation="22"/></filter>
</defs>
${ground(hue, cutOut)}${cutOut ? '' : `<ellipse cx="400" cy="498" rx="250" ry="24" fill="hsl(${hue} 60% 18%)" opacity=".4" filter="url(#shade)"/>`}
<rect x="-250" y="-160" width="500" height="320" rx="34" transform="translate(424 282) rotate(9)" fill="hsl(${neighbour(hue)} 60% 26%)" stroke="#fff" stroke-opacity=".14" stroke-width="2"/>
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

/**
 * The emblem is placed at 400,227, the centre of the tile (x 285 to 515, y 112 to 342), so both
 * must move together. A cut-out gets a lighter tile, 46 to 22 percent instead of 22 to 9, so that
 * it stands out from a dark surface.
 */
function subscription(title: string, hue: number, cutOut: boolean): string {
  return `
<defs>
  <linearGradient id="tile" x2=".6" y2="1"><stop stop-color="hsl(${hue} 66% ${cutOut ? 46 : 22}%)"/><stop offset="1" stop-color="hsl(${neighbour(hue)} 70% ${cutOut ? 22 : 9}%)"/></linearGradient>
  <linearGradient id="petal" x2="1" y2="1"><stop stop-color="#fff"/><stop offset="1" stop-color="hsl(${hue - 15} 95% 68%)"/></linearGradient>
  <filter id="shade" x="-30%" y="-30%" width="160%" height="180%"><feGaussianBlur stdDeviation="20"/></filter>
</defs>
${ground(hue, cutOut)}
<rect x="290" y="140" width="220" height="220" rx="60" fill="#000" opacity=".45" filter="url(#shade)"/>
<rect x="285" y="112" width="230" height="230" rx="64" fill="url(#tile)" stroke="#fff" stroke-opacity=".22" stroke-width="2"/>
<g transform="translate(400 227)" fill="url(#petal)">${emblem(title)}</g>
${caption(title, hue, cutOut)}`
}

function topUp(title: string, hue: number, cutOut: boolean): string {
  // Each is x, y, size and turn in degrees. The large one comes last because later shapes cover
  // earlier ones; placed first, it would lie behind the small ones.
  const pieces = [
    [262, 262, 0.56, -18],
    [540, 254, 0.62, 16],
    [400, 216, 1.12, 0],
  ]
  // The light around the goods shrinks for a cut-out: with radius 250 it would start at y -30,
  // above the closer view's top edge at 40, while 140 starts at 80. Each piece is turned around
  // its own origin before it is scaled and moved, so the turn doesn't shift its place.
  return `
<defs>
  <radialGradient id="light"><stop stop-color="hsl(${hue} 95% 75%)" stop-opacity=".7"/><stop offset=".55" stop-color="hsl(${hue} 95% 65%)" stop-opacity=".12"/><stop offset="1" stop-color="hsl(${hue} 95% 60%)" stop-opacity="0"/></radialGradient>
  <linearGradient id="petal" x2="1" y2="1"><stop stop-color="hsl(${hue} 95% 84%)"/><stop offset="1" stop-color="hsl(${hue} 88% 44%)"/></linearGradient>
</defs>
${ground(hue, cutOut)}
<circle cx="400" cy="220" r="${cutOut ? 140 : 250}" fill="url(#light)"/>
${pieces.map(([x, y, size, turn]) => `<g transform="translate(${x} ${y}) scale(${size}) rotate(${turn})">${treasure(title, hue)}</g>`).join('')}
${caption(title, hue, cutOut)}`
}
