/** Flags that consist of equal stripes. */
const flags = new Map([
  ['ID', { colors: ['#ce1126', '#fff'], upright: false }],
  ['PL', { colors: ['#fff', '#dc143c'], upright: false }],
  ['DE', { colors: ['#111', '#d00', '#ffce00'], upright: false }],
  ['NL', { colors: ['#ae1c28', '#fff', '#21468b'], upright: false }],
  ['EE', { colors: ['#0072ce', '#111', '#fff'], upright: false }],
  ['FR', { colors: ['#002654', '#fff', '#ce1126'], upright: true }],
  ['RO', { colors: ['#002b7f', '#fcd116', '#ce1126'], upright: true }],
])

export function flagPicture(country: string): string {
  const { colors, upright } = flags.get(country) ?? { colors: ['#999'], upright: false }
  const size = 60 / colors.length
  const stripes = colors.map(
    (color, index) => `<rect y="${index * size}" width="60" height="${size}" fill="${color}"/>`,
  )
  const turn = upright ? ' transform="matrix(0 1 1 0 0 0)"' : ''
  return `<svg xmlns="http://www.w3.org/2000/svg" width="60" height="60"><g${turn}>${stripes.join('')}</g></svg>`
}
