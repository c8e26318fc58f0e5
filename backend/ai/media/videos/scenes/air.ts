import type { Light } from './lights.ts'
import { moving } from './moving.ts'
import { many } from './scenery.ts'

// What is between the ground and the top of the picture.

const stops = (all: [number, string, number?][]) =>
  all
    .map(([at, color, opacity = 1]) => `<stop offset="${at}" stop-color="${color}" stop-opacity="${opacity}"/>`)
    .join('')
const downwards = (id: string, from: number, to: number, all: Parameters<typeof stops>[0]) =>
  `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="0" y1="${from}" x2="0" y2="${to}">${stops(all)}</linearGradient>`

/** What everything in a scene is shaded with: by "sky", "haze", "depth", "relief" and "glow". */
export const shades = ({ sky: [top, middle, low], sun = '#fff' }: Light): string => `<defs>
  ${downwards('sky', -40, 560, [
    [0, top],
    [0.55, middle],
    [1, low],
  ])}
  ${downwards('haze', 240, 590, [
    [0, low, 0],
    [0.55, low, 0.36],
    [1, low, 0],
  ])}
  ${downwards('depth', 560, 760, [
    [0, '#10231f', 0],
    [1, '#10231f', 0.34],
  ])}
  <linearGradient id="relief" x2="0" y2="1">${stops([
    [0, '#fff', 0.22],
    [0.35, '#fff', 0],
    [1, '#000', 0.16],
  ])}</linearGradient>
  <radialGradient id="spot">${stops([
    [0, '#fff', 0.3],
    [1, '#fff', 0],
  ])}</radialGradient>
  <radialGradient id="glow">${stops([
    [0, sun, 0.75],
    [0.3, sun, 0.34],
    [1, sun, 0],
  ])}</radialGradient></defs>`

/** Where the sun or the moon stands in a clip of that shape. */
const sunAt = (aspect: number) => 640 + Math.min(330, 190 * aspect)

export function skyOf({ sun, isLow, hasStars }: Light, aspect: number, hasNewMoon: boolean): string {
  const [x, y] = [sunAt(aspect), isLow ? 352 : 150]
  const moon = hasNewMoon
    ? '<path d="M20-56A58 58 0 1 0 20 56A47 47 0 1 1 20-56" fill="#f4efd4"/>'
    : '<circle r="56" fill="#f4efd4"/><g fill="#d9d2b0"><circle cx="-18" cy="-16" r="12"/><circle cx="16" cy="8" r="16"/><circle cx="-14" cy="24" r="8"/><circle cx="22" cy="-26" r="6"/></g>'
  const disc = hasStars ? moon : `<circle r="${isLow ? 70 : 54}" fill="${sun}"/>`
  return `<path d="M-1000-1000H2300V1700H-1000z" fill="url(#sky)"/>${hasStars ? stars : ''}${sun ? `<g transform="translate(${x} ${y})"><circle r="${isLow ? 420 : 230}" fill="url(#glow)"/>${disc}</g>` : ''}`
}

const stars = `<g fill="#fff">${many(90, (i) => `<circle cx="${(i * 397) % 1280}" cy="${(i * 151) % 430}" r="${1 + (i % 4) * 0.7}" opacity="${0.5 + (i % 3) * 0.25}"/>`)}</g>`

/** The light of a low sun, or of the moon, on water that begins at `y`. */
export const glitter = ({ sun, isLow, hasStars }: Light, aspect: number, y: number): string =>
  sun && (isLow || hasStars)
    ? `<g ${moving('float', 9, 0.5)} stroke="${sun}" stroke-linecap="round" opacity=".55">${many(11, (i) => `<path d="M${sunAt(aspect) - 62 + ((i * 29) % 40) - i * 3} ${y + 8 + i * 12}h${74 + ((i * 37) % 60)}" stroke-width="${3 + i * 0.4}"/>`)}</g>`
    : ''

const cloud = (x: number, y: number, size: number, color: string) =>
  `<g transform="translate(${x} ${y}) scale(${size})" fill="${color}"><path d="M-120 30q-46 0-46-36t48-36q6-46 58-46q36 0 52 26q14-16 40-16q44 0 50 40q44 0 44 34t-46 34z"/><path d="M-120 30q-46 0-46-36q30 18 90 14t120 0t82-10q0 32-46 32z" opacity=".12" fill="#33465e"/></g>`

const skyward: [number, number, number][] = [
  [150, 120, 0.9],
  [560, 190, 0.62],
  [760, 84, 0.8],
  [1130, 232, 0.72],
  [330, 262, 0.5],
]

/** They drift; `isThick` when they are what one sees. */
export const cloudsIn = (color = '#fff', isThick = false): string =>
  `<g ${moving('travel', 120)} opacity="${isThick ? 0.95 : 0.7}">${skyward.map(([x, y, size]) => cloud(x, y, size * (isThick ? 1.5 : 1), color)).join('')}</g>`

export const fog = (color = '#fff') =>
  `<path d="M-1000-1000H2300V1700H-1000z" fill="${color}" opacity=".34"/><g ${moving('float', 60, 0.06)} fill="${color}">${many(9, (i) => `<ellipse cx="${(i * 397) % 1400}" cy="${340 + ((i * 83) % 300)}" rx="${330 + (i % 3) * 80}" ry="${26 + (i % 4) * 9}" opacity=".2"/>`)}</g>`

/** The Milky Way. */
export const galaxy = `<g transform="rotate(-24 640 360)">${many(7, (i) => `<ellipse cx="640" cy="${345 + (i % 3) * 14}" rx="${980 - i * 90}" ry="${150 - i * 19}" fill="${['#4b3a8c', '#7a4fa8', '#b066b0', '#5f7fd0', '#e39ac0', '#f4d9e6', '#fff'][i]}" opacity=".13"/>`)}${many(190, (i) => `<circle cx="${((i * 271) % 1700) - 210}" cy="${360 + Math.sin(i * 1.7) * ((i * 53) % 130)}" r="${0.8 + (i % 5) * 0.5}" fill="#fff" opacity="${0.4 + (i % 4) * 0.2}"/>`)}</g>`

const bow = ['#f8312f', '#ff822d', '#fcd53f', '#3a9a4b', '#2f7de1', '#8557c9']

/** What spans the whole picture. */
export const overhead: Record<string, string> = {
  rainbow: `<g fill="none" stroke-width="19" opacity=".5">${bow.map((color, i) => `<circle cx="560" cy="620" r="${520 - i * 18}" stroke="${color}"/>`).join('')}</g>`,
  'string-lights': `<path d="M-20 60Q200 190 420 70T860 70T1300 60" fill="none" stroke="#33363d" stroke-width="5"/>${many(15, (i) => `<circle cx="${30 + i * 88}" cy="${112 + Math.sin(i * 1.43) * 32}" r="15" fill="${['#f8312f', '#ffe08a', '#3ddc84', '#5fb8ff'][i % 4]}"/>`)}`,
  get garlands() {
    const balloons = [
      [120, 250], [200, 190], [60, 170], [1160, 250], [1080, 190], [1220, 170],
    ] // biome-ignore format: a table
    return `<path d="M-20 20Q320 150 640 60T1300 20" fill="none" stroke="#f4f4f4" stroke-width="5"/>${many(17, (i) => `<path d="M${i * 78 - 10} ${62 + Math.sin(i * 0.39) * 38}h52l-26 52z" fill="${bow[i % 6]}"/>`)}${balloons.map(([x, y], i) => `<g ${moving('float', 7, 0.3, i / 6)}><path d="M${x} ${y! + 50}Q${x! + 12} ${y! + 150} ${x! < 640 ? 130 : 1150} 520" fill="none" stroke="#fff" stroke-opacity=".8" stroke-width="2.500"/><ellipse cx="${x}" cy="${y}" rx="42" ry="52" fill="${bow[(i * 2 + 1) % 6]}"/><ellipse cx="${x! - 14}" cy="${y! - 18}" rx="9" ry="14" fill="#fff" opacity=".45"/></g>`).join('')}`
  },
  aurora: `<g ${moving('float', 26, 0.12)} fill="none" stroke-linecap="round">${['#3ddc84', '#59e0b0', '#8f7be8'].map((color, i) => many(4, (j) => `<path d="M-200 ${190 + i * 46 + j * 16}Q180 ${40 + i * 50} 520 ${200 + i * 30}T1480 ${90 + i * 50}" stroke="${color}" stroke-width="${70 - j * 16}" opacity=".13"/>`)).join('')}</g>`,
  comet: `<g stroke="#fff" stroke-linecap="round">${many(4, (i) => `<g transform="translate(${260 + i * 260} ${70 + ((i * 83) % 160)}) rotate(152)"><g ${moving('flow', 420, 0.5, i / 4)}><path d="M0 0H-120" stroke-width="3" opacity=".45"/><path d="M0 0H-34" stroke-width="5"/></g></g>`)}</g>`,
  get fireworks() {
    return many(6, (i) => {
      const [x, y, color] = [180 + ((i * 383) % 940), 90 + ((i * 97) % 190), bow[i % 6]!]
      return `<g transform="translate(${x} ${y}) scale(${0.9 + (i % 3) * 0.3})"><g ${moving('burst', 1, 0.55, i / 6)}><g stroke="${color}" stroke-width="5" stroke-linecap="round">${many(14, (ray) => `<path d="M${(34 * Math.cos(ray * 0.449)).toFixed()} ${(34 * Math.sin(ray * 0.449)).toFixed()}L${(92 * Math.cos(ray * 0.449)).toFixed()} ${(92 * Math.sin(ray * 0.449)).toFixed()}"/>`)}</g><circle r="13" fill="#fff"/></g></g>`
    })
  },
  'cloud-with-lightning': `<g fill="#1f2735">${[60, 330, 610, 900, 1200].map((x, i) => `<ellipse cx="${x}" cy="${40 + (i % 2) * 36}" rx="240" ry="86"/>`).join('')}</g><g ${moving('flash', 1, 0.4)}><path d="M-1000-1000H2300V1700H-1000z" fill="#dfe6ff" opacity=".28"/><path d="M470 90L420 210L452 216L396 330L430 338L352 500L480 316L446 308L506 200L474 194L530 90zM950 90L914 176L938 182L890 290L976 168L950 162L990 90z" fill="#fff6c9"/></g>`,
}

/** High waves before whatever is in them. */
export const surf = [0, 1]
  .map((row) => {
    const line = `M-400 ${590 + row * 60}${'q60-96 130-58q34 20 6 40q40 20 64 18'.repeat(10)}`
    return `<g ${moving('float', 40 + row * 20, 0.3, row / 3)}><path d="${line}V1100H-400z" fill="${row ? '#1c5878' : '#27698c'}"/><path d="${line}" fill="none" stroke="#fff" stroke-opacity=".65" stroke-width="9"/></g>`
  })
  .join('')
