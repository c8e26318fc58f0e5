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

/** A square flag; nothing for those that don't consist of stripes. */
export function flagPicture(country: string): string | null {
  const flag = stripes.get(country)
  if (!flag) return null
  const size = 60 / flag.colors.length
  const drawn = flag.colors.map(
    (color, index) => `<rect y="${index * size}" width="60" height="${size}" fill="${color}"/>`,
  )
  const turn = flag.upright ? ' transform="matrix(0 1 1 0 0 0)"' : ''
  return `<svg xmlns="http://www.w3.org/2000/svg" width="60" height="60"><g${turn}>${drawn.join('')}</g></svg>`
}
