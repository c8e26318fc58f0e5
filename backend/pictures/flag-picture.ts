interface Stripes {
  colors: readonly string[]
  upright?: boolean
}

const stripes = new Map<string, Stripes>([
  ['AT', { colors: ['#c8102e', '#fff', '#c8102e'] }],
  ['CO', { colors: ['#fcd116', '#fcd116', '#003893', '#ce1126'] }],
  ['DE', { colors: ['#111', '#d00', '#ffce00'] }],
  ['EE', { colors: ['#0072ce', '#111', '#fff'] }],
  ['FR', { colors: ['#002654', '#fff', '#ce1126'], upright: true }],
  ['ID', { colors: ['#ce1126', '#fff'] }],
  ['IT', { colors: ['#008c45', '#f4f5f0', '#cd212a'], upright: true }],
  ['LT', { colors: ['#fdb913', '#006a44', '#c1272d'] }],
  ['NG', { colors: ['#008751', '#fff', '#008751'], upright: true }],
  ['NL', { colors: ['#ae1c28', '#fff', '#21468b'] }],
  ['PE', { colors: ['#d91023', '#fff', '#d91023'], upright: true }],
  ['PL', { colors: ['#fff', '#dc143c'] }],
  ['RO', { colors: ['#002b7f', '#fcd116', '#ce1126'], upright: true }],
])

const lying = (ground: string, cross: string) =>
  `<rect width="60" height="60" fill="${ground}"/><path d="M22 0v60M0 30h60" stroke="${cross}" stroke-width="9"/>`

/** All others, by what stands in their SVG. */
const drawings = new Map([
  [
    'CA',
    '<rect width="60" height="60" fill="#fff"/><path d="M0 0h14v60H0zM46 0h14v60H46zM30 17l3 6 4-2-1 8 5-4 1 3 4 0-2 5 2 1-9 6 1 3-7-1v6h-2v-6l-7 1 1-3-9-6 2-1-2-5 4 0 1-3 5 4-1-8 4 2z" fill="#d80621"/>',
  ],
  ['FI', lying('#fff', '#002f6c')],
  [
    'GB',
    '<rect width="60" height="60" fill="#012169"/><path d="M0 0l60 60M60 0L0 60" stroke="#fff" stroke-width="9"/><path d="M0 0l60 60M60 0L0 60" stroke="#c8102e" stroke-width="3"/><path d="M30 0v60M0 30h60" stroke="#fff" stroke-width="16"/><path d="M30 0v60M0 30h60" stroke="#c8102e" stroke-width="9"/>',
  ],
  [
    'KE',
    '<rect width="60" height="60" fill="#fff"/><path d="M0 0h60v21H0z"/><path d="M0 24h60v12H0z" fill="#b00"/><path d="M0 39h60v21H0z" fill="#060"/><ellipse cx="30" cy="30" rx="6" ry="13" fill="#b00" stroke="#fff" stroke-width="2"/>',
  ],
  ['SE', lying('#006aa7', '#fecc00')],
  [
    'US',
    '<rect width="60" height="60" fill="#fff"/><path d="M0 2.3h60M0 11.5h60M0 20.7h60M0 30h60M0 39.2h60M0 48.4h60M0 57.7h60" stroke="#b22234" stroke-width="4.6"/><path d="M0 0h28v32H0z" fill="#3c3b6e"/><path d="M4 13h24M4 20h24M4 27h24" stroke="#fff" stroke-width="3" stroke-linecap="round" stroke-dasharray="0 6.6"/>',
  ],
])

/** A square flag, for the countries of the samples. */
export function flagPicture(country: string): string | null {
  const flag = stripes.get(country)
  if (!flag) {
    const drawing = drawings.get(country)
    return drawing ? `<svg xmlns="http://www.w3.org/2000/svg" width="60" height="60">${drawing}</svg>` : null
  }
  const size = 60 / flag.colors.length
  const drawn = flag.colors.map(
    (color, index) => `<rect y="${index * size}" width="60" height="${size}" fill="${color}"/>`,
  )
  const turn = flag.upright ? ' transform="matrix(0 1 1 0 0 0)"' : ''
  return `<svg xmlns="http://www.w3.org/2000/svg" width="60" height="60"><g${turn}>${drawn.join('')}</g></svg>`
}
