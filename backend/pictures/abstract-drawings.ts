/** Numbers from 0 to 1 that look like chance and are the same for the same name. */
function chance(name: string): () => number {
  let state = 2166136261
  for (const char of name) state = Math.imul(state ^ char.codePointAt(0)!, 16777619)
  return () => {
    state = Math.imul(state ^ (state >>> 15), 2246822519) + 0x9e3779b9
    return ((state ^ (state >>> 13)) >>> 0) / 2 ** 32
  }
}

const range = (count: number) => Array.from({ length: count }, (_, i) => i)

/** White ornaments for a card of 530 × 336 around the origin. */
export function cardMotif(name: string): string {
  const next = chance(name)
  const x = next() < 0.5 ? -1 : 1
  const motifs = [
    () =>
      range(6).map(
        (i) => `<circle cx="${x * 215}" cy="-110" r="${60 + i * 52}" fill="#fff" opacity="${0.1 - i * 0.012}"/>`,
      ),
    () =>
      range(5).map((i) => {
        const y = -40 + i * 44
        return `<path d="M-270 ${y}C-130 ${y - 90 * x} 60 ${y + 110 * x} 270 ${y - 20}V170H-270Z" fill="#fff" opacity=".08"/>`
      }),
    () =>
      range(9).map(
        (i) =>
          `<rect x="${-330 + i * 78}" y="-260" width="39" height="520" transform="rotate(${24 * x})" fill="#fff" opacity="${0.03 + i * 0.011}"/>`,
      ),
    () =>
      range(60).map((i) => {
        const [column, row] = [i % 10, Math.floor(i / 10)]
        return `<circle cx="${-245 + column * 54}" cy="${-145 + row * 58}" r="${3 + (x > 0 ? column : 9 - column) * 1.7}" fill="#fff" opacity=".14"/>`
      }),
    () =>
      range(7).map(() => {
        const [left, top, size] = [next() * 500 - 250, next() * 320 - 160, 60 + next() * 120]
        return `<path d="M${left} ${top}l${size} ${size * 0.4}l${-size * 0.5} ${size * 0.7}z" fill="#fff" opacity="${0.06 + next() * 0.08}"/>`
      }),
  ]
  return motifs[Math.floor(next() * motifs.length)]!().join('')
}

/** A sign of a few equal petals within a circle of radius 78. */
export function emblem(name: string): string {
  const next = chance(name)
  const count = 3 + Math.floor(next() * 5)
  const petals = [
    `<circle cy="-40" r="${96 / count + 14}"/>`,
    '<path d="M0-78C26-50 26-22 0 0C-26-22-26-50 0-78Z"/>',
    `<rect x="-13" y="-76" width="26" height="62" rx="13"/>`,
    '<path d="M0-76L34-34L0-14Z"/>',
    '<path d="M-30-52A60 60 0 0 1 42-44L20-18A28 28 0 0 0-14-22Z"/>',
  ]
  const petal = petals[Math.floor(next() * petals.length)]!
  return range(count)
    .map(
      (i) =>
        `<g transform="rotate(${(360 / count) * i})" opacity="${(0.95 - (0.5 * i) / count).toFixed(2)}">${petal}</g>`,
    )
    .join('')
}

/** A land under a strange sun, 800 × 600. */
export function scenery(name: string, hue: number): string {
  const next = chance(name)
  const sun = { x: 250 + next() * 300, y: 190 + next() * 60, r: 70 + next() * 60 }
  const stars = range(46).map(
    () =>
      `<circle cx="${(next() * 800).toFixed()}" cy="${(next() * 330).toFixed()}" r="${(0.8 + next() * 1.8).toFixed(1)}" opacity="${(0.3 + next() * 0.6).toFixed(2)}"/>`,
  )
  const rings = next() < 0.5
  const isCity = next() < 0.45
  const layers = range(4).map((layer) => {
    const horizon = 300 + layer * 52
    const color = `hsl(${hue + 10 + layer * 9} ${62 + layer * 4}% ${30 - layer * 7}%)`
    return `<path d="M0 600V${horizon}${isCity ? towers(next, horizon, layer) : peaks(next, horizon, layer)}V600Z" fill="${color}"/>`
  })
  return `
<g fill="#fff">${stars.join('')}</g>
<circle cx="${sun.x}" cy="${sun.y}" r="${sun.r * 1.7}" fill="hsl(${hue - 30} 95% 70%)" opacity=".16"/>
<circle cx="${sun.x}" cy="${sun.y}" r="${sun.r}" fill="url(#sun)"/>
${rings ? `<ellipse cx="${sun.x}" cy="${sun.y}" rx="${sun.r * 1.75}" ry="${sun.r * 0.34}" transform="rotate(-18 ${sun.x} ${sun.y})" fill="none" stroke="#fff" stroke-opacity=".7" stroke-width="7"/>` : ''}
${layers.join('')}`
}

function peaks(next: () => number, horizon: number, layer: number): string {
  const step = 150 - layer * 18
  return range(Math.ceil(800 / step) + 1)
    .map((i) => {
      const top = horizon - 30 - next() * (120 - layer * 16)
      return `L${i * step + step / 2} ${top.toFixed()}L${(i + 1) * step} ${(horizon - next() * 26).toFixed()}`
    })
    .join('')
}

function towers(next: () => number, horizon: number, layer: number): string {
  let x = 0
  let path = ''
  while (x < 800) {
    const width = 26 + next() * 46
    path += `V${(horizon - next() * (150 - layer * 24)).toFixed()}h${width.toFixed()}`
    x += Math.round(width)
  }
  return path
}
