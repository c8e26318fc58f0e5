// What several places are drawn from, each standing on the point that is named.

export const many = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('')

export const plain = (color: string, y = 570) => `<path d="M-200 ${y}H1500V1000H-200z" fill="${color}"/>`

/** With light on its upper edge and shade below. */
export const solid = (d: string, color: string) =>
  `<path d="${d}" fill="${color}"/><path d="${d}" fill="url(#relief)"/>`

export const hills = (color: string, y: number, rise: number) =>
  solid(`M-200 ${y}Q120 ${y - rise} 420 ${y - 10}T960 ${y - rise * 0.6}T1500 ${y}V1000H-200z`, color)

/** Tufts of grass, with some flowers among them. */
export const grass = (color: string, y: number, flowers: string[] = []) =>
  `<path d="${many(54, (i) => `M${((i * 271) % 1400) - 60} ${y + ((i * 67) % 130)}q-3-15-9-20M${((i * 271) % 1400) - 60} ${y + ((i * 67) % 130)}q0-17 2-25M${((i * 271) % 1400) - 60} ${y + ((i * 67) % 130)}q4-13 11-17`)}" fill="none" stroke="${color}" stroke-width="3" stroke-linecap="round"/>${flowers.length > 0 ? many(34, (i) => `<circle cx="${((i * 389) % 1400) - 60}" cy="${y + 4 + ((i * 83) % 120)}" r="${4 + ((i * 83) % 120) / 34}" fill="${flowers[i % flowers.length]}"/>`) : ''}`

/** A fir that stands on its point, `high` above it. */
export const fir = (high: number, color: string) =>
  `<path d="M-9 0V-60H9V0z" fill="#6b4a33"/>${[0.1, 0.34, 0.58]
    .map((from, i) => {
      const [wide, low, top] = [high * (0.27 - i * 0.06), -high * from, -high * (from + 0.42)]
      return `<path d="M0 ${top}Q${wide * 0.3} ${(low + top) / 2} ${wide} ${low}Q0 ${low + 14} ${-wide} ${low}Q${-wide * 0.3} ${(low + top) / 2} 0 ${top}z" fill="${color}"/><path d="M0 ${top}Q${wide * 0.3} ${(low + top) / 2} ${wide} ${low}Q${wide * 0.5} ${low + 10} ${wide * 0.1} ${low + 7}z" opacity=".13"/>`
    })
    .join('')}`

export const roundTree = (x: number, y: number, scale: number, color: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale})"><path d="M-9 0V-100H9V0z" fill="#7a4d2c"/><g fill="${color}"><circle cy="-165" r="62"/><circle cx="-48" cy="-125" r="46"/><circle cx="48" cy="-125" r="46"/><circle cy="-112" r="40"/></g><path d="M-90-112a46 46 0 0 0 54 33q36 16 72 0a46 46 0 0 0 56-56q-14 42-62 34q-50 30-120-11z" opacity=".13"/><g fill="#fff" opacity=".13"><circle cx="-18" cy="-182" r="32"/><circle cx="-56" cy="-138" r="20"/></g></g>`

/** Rows that come towards the viewer. */
export const furrows = (dark: string, light: string) =>
  `${plain(dark, 550)}${many(21, (i) => `<path d="M${640 + (i - 10) * 74} 550h26L${640 + (i - 10) * 260 + 90} 1000h-120z" fill="${light}"/>`)}`

interface House {
  x: number
  width: number
  height: number
  color: string
}

/** The windows of a house that stands on 560; at night only some have light. */
const windowsOf = ({ x, width, height }: House, isLit: boolean) =>
  many(Math.floor((height - 70) / 62), (row) =>
    many(3, (column) =>
      isLit && (row * 3 + column + x) % 3 === 0
        ? ''
        : `M${x + (width * (column + 0.5)) / 3 - 15} ${560 - height + 26 + row * 62}h30v38h-30z`,
    ),
  )

const town: House[] = [
  [-190, 170, 300, '#c9b08a'],
  [-10, 170, 380, '#b9c2c9'],
  [170, 190, 270, '#dcc7a2'],
  [370, 170, 410, '#c7b8a8'],
  [550, 180, 320, '#d9cdb8'],
  [740, 170, 440, '#b3bdc4'],
  [920, 190, 290, '#cfae86'],
  [1120, 180, 390, '#d3c8ba'],
  [1310, 180, 300, '#bfae98'],
].map(([x, width, height, color]) => ({ x, width, height, color }) as House)

const lampPosts = [250, 1030]

export const houses = `${town.map((one) => `<path d="M${one.x} ${560 - one.height}h${one.width}V560h-${one.width}z" fill="${one.color}"/><path d="M${one.x - 5} ${552 - one.height}h${one.width + 10}v12h-${one.width + 10}z" opacity=".18"/><path d="${windowsOf(one, false)}" fill="#7fa6bd"/><path d="M${one.x + one.width / 2 - 20} 506h40v54h-40z" fill="#7a5a40"/>`).join('')}${[90, 470, 850, 1230].map((x) => roundTree(x, 575, 0.72, '#5f9a57')).join('')}${lampPosts.map((x) => `<path d="M${x - 4} 575V300h8v275z" fill="#4b4f5a"/><circle cx="${x}" cy="296" r="15" fill="#e6e9ec"/>`).join('')}`

/** Shines from a lamp. */
export const glow = (x: number, y: number, size: number) =>
  `<circle cx="${x}" cy="${y}" r="${size * 3}" fill="#ffd98a" opacity=".16"/><circle cx="${x}" cy="${y}" r="${size * 1.7}" fill="#ffd98a" opacity=".3"/><circle cx="${x}" cy="${y}" r="${size}" fill="#fff3c9"/>`

export const litHouses =
  `<path d="${town.map((one) => windowsOf(one, true)).join('')}" fill="#ffd98a"/>` +
  lampPosts.map((x) => glow(x, 296, 17)).join('')

/** Houses on a slope, each row on the roofs of the one below it. */
export function terraces(walls: string, roofs: string, windows: string) {
  const each = (row: number, draw: (x: number, y: number) => string) =>
    many(10 - row, (i) => draw(row * 70 + i * 150 - 120 + (row % 2) * 20, 590 - row * 92))
  return many(
    4,
    (row) =>
      `<path d="${each(row, (x, y) => `M${x} ${y - 92}h140v92h-140z`)}" fill="${walls}"/><path d="${each(row, (x, y) => `M${x - 6} ${y - 98}h152v13h-152z`)}" fill="${roofs}"/><path d="${each(row, (x, y) => `M${x + 20} ${y - 66}h28v34h-28zM${x + 58} ${y - 66}h28v34h-28zM${x + 98} ${y - 62}h24v62h-24z`)}" fill="${windows}"/>`,
  )
}
