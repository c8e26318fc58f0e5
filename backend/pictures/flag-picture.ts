/**
 * Draws square flags of 60 by 60 from a few building blocks and wraps the one asked for in an SVG;
 * a country outside the table gives null. Stripes share the height equally, so three colours give
 * bands of 20, and a colour named twice gets a double band: Colombia's four entries make 30, 15
 * and 15.
 */
const striped = (...colors: string[]) => {
  const size = 60 / colors.length
  return colors
    .map((color, index) => `<rect y="${index * size}" width="60" height="${size}" fill="${color}"/>`)
    .join('')
}

/**
 * The matrix swaps x and y, so the stripes run upright and the first colour, at the top before,
 * ends up on the left.
 */
const upright = (...colors: string[]) => `<g transform="matrix(0 1 1 0 0 0)">${striped(...colors)}</g>`

/**
 * The upright bar is centred on 22, left of the middle, and the level one on 30. At a width of 9
 * they cover 17.5 to 26.5 and 25.5 to 34.5.
 */
const cross = (ground: string, color: string) =>
  `<rect width="60" height="60" fill="${ground}"/><path d="M22 0v60M0 30h60" stroke="${color}" stroke-width="9"/>`

/** What stands in their SVG. */
const flags = new Map([
  ['AT', striped('#c8102e', '#fff', '#c8102e')],
  ['CO', striped('#fcd116', '#fcd116', '#003893', '#ce1126')],
  ['DE', striped('#111', '#d00', '#ffce00')],
  ['EE', striped('#0072ce', '#111', '#fff')],
  ['FR', upright('#002654', '#fff', '#ce1126')],
  ['ID', striped('#ce1126', '#fff')],
  ['IT', upright('#008c45', '#f4f5f0', '#cd212a')],
  ['LT', striped('#fdb913', '#006a44', '#c1272d')],
  ['NG', upright('#008751', '#fff', '#008751')],
  ['NL', striped('#ae1c28', '#fff', '#21468b')],
  ['PE', upright('#d91023', '#fff', '#d91023')],
  ['PL', striped('#fff', '#dc143c')],
  ['RO', upright('#002b7f', '#fcd116', '#ce1126')],
  [
    'CA',
    '<rect width="60" height="60" fill="#fff"/><path d="M0 0h14v60H0zM46 0h14v60H46zM30 17l3 6 4-2-1 8 5-4 1 3 4 0-2 5 2 1-9 6 1 3-7-1v6h-2v-6l-7 1 1-3-9-6 2-1-2-5 4 0 1-3 5 4-1-8 4 2z" fill="#d80621"/>',
  ],
  ['FI', cross('#fff', '#002f6c')],
  [
    'GB',
    '<rect width="60" height="60" fill="#012169"/><path d="M0 0l60 60M60 0L0 60" stroke="#fff" stroke-width="9"/><path d="M0 0l60 60M60 0L0 60" stroke="#c8102e" stroke-width="3"/><path d="M30 0v60M0 30h60" stroke="#fff" stroke-width="16"/><path d="M30 0v60M0 30h60" stroke="#c8102e" stroke-width="9"/>',
  ],
  [
    'KE',
    '<rect width="60" height="60" fill="#fff"/><path d="M0 0h60v21H0z"/><path d="M0 24h60v12H0z" fill="#b00"/><path d="M0 39h60v21H0z" fill="#060"/><ellipse cx="30" cy="30" rx="6" ry="13" fill="#b00" stroke="#fff" stroke-width="2"/>',
  ],
  ['SE', cross('#006aa7', '#fecc00')],
  [
    'US',
    '<rect width="60" height="60" fill="#fff"/><path d="M0 2.3h60M0 11.5h60M0 20.7h60M0 30h60M0 39.2h60M0 48.4h60M0 57.7h60" stroke="#b22234" stroke-width="4.6"/><path d="M0 0h28v32H0z" fill="#3c3b6e"/><path d="M4 13h24M4 20h24M4 27h24" stroke="#fff" stroke-width="3" stroke-linecap="round" stroke-dasharray="0 6.6"/>',
  ],
])

/** A square flag, for the countries of the samples. */
export function flagPicture(country: string): string | null {
  // Codes must match the keys exactly, in capitals: "de" finds nothing.
  const flag = flags.get(country)
  return flag ? `<svg xmlns="http://www.w3.org/2000/svg" width="60" height="60">${flag}</svg>` : null
}
