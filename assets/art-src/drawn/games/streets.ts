/*
 * Builds layered SVG scenes on an 800 by 600 field and lists each under a slug. An entry pairs the
 * slug with a function that takes next and gives SVG fragments, so nothing is drawn until that
 * function is called. The fragments count on being painted in array order, which is why a scene
 * starts with its sky and puts near things after far ones. Two entries share arena and differ in
 * colours and ball, while the others list their layers in place. The soft and glowing filters are
 * used by id, so the SVG around the fragments has to define them.
 */
import { type Chance, range } from '#backend/pictures/chance.ts'
import { ball, balloon, birds, car, helicopter, palm, truck } from './figures.ts'
import { city, firs, ridge, road } from './land.ts'
import { glow, mist, orb, rays, sky, specks } from './light.ts'
import type { Scene } from './scene.ts'

/** A hall of spectators around a lit floor. */
function arena(next: Chance, floor: [string, string], light: string, kind: 'football' | 'basketball'): string[] {
  // Each dot takes six values from next, in the order x, y, radius, hue, lightness, opacity. The
  // dots share one sequence, so a further call in here would shift the values of everything drawn
  // later.
  const crowd = range(1500).map(() => {
    const x = next() * 800
    // The square is taken before the product with -60, so the stands bend upwards at the sides.
    // With next() between 0 and 1, a dot at x 400 lands between 130 and 350 and one at x 0 or 800
    // between 70 and 290, which keeps the crowd above the floor that starts at 372.
    const y = 130 + ((x - 400) / 400) ** 2 * -60 + next() * 220
    // Lightness starts at 40% and opacity at 0.15, so even the faintest dot still shows a little
    // against the dark sky.
    return `<circle cx="${x.toFixed()}" cy="${y.toFixed()}" r="${(0.8 + next() * 1.5).toFixed(1)}" fill="hsl(${(next() * 360).toFixed()} 45% ${(40 + next() * 50).toFixed()}%)" opacity="${(0.15 + next() * 0.6).toFixed(2)}"/>`
  })
  // Each lamp is a wide glow under twelve small white ones in four columns and three rows. The
  // grid is centred on the wide glow: for x 120 the columns fall at 72, 104, 136 and 168, the rows
  // at 66, 92 and 118.
  const lamps = [120, 680].map(
    (x) =>
      `${glow(x, 92, 330, light, 0.75)}${range(12)
        .map((i) => glow(x - 48 + (i % 4) * 32, 66 + Math.floor(i / 4) * 26, 22, '#fff', 1))
        .join('')}`,
  )
  // The bands fan out towards the viewer because they stand 90 apart at the far edge and 330 apart
  // at the near one. Each is half a step wide, 45 and 165, so the gaps match the bands. For i 4
  // the far edge runs from 400 to 445 and the near one from 400 to 565; for i 0 the near edge lies
  // between -920 and -755, well outside the picture.
  const stripes = range(8).map(
    (i) =>
      `<path d="M${400 + (i - 4) * 90} 372H${445 + (i - 4) * 90}L${400 + (i - 3.5) * 330} 600H${400 + (i - 4) * 330}Z" opacity=".22"/>`,
  )
  // The floor follows the crowd and the lamps and so hides any of their light below 372. The white
  // lines come after the stripes to stay untinted, and the ball is last, over its own glow.
  return [
    sky('#04070d', '#0d1a24', '#16303a'),
    crowd.join(''),
    lamps.join(''),
    `<rect y="372" width="800" height="228" fill="${floor[0]}"/><g fill="${floor[1]}">${stripes.join('')}</g>`,
    `<g fill="none" stroke="#fff" stroke-width="4" opacity=".65"><path d="M0 374H800M400 374V600"/><ellipse cx="400" cy="520" rx="210" ry="62"/></g>`,
    glow(400, 230, 260, light, 0.55),
    ball(400, 222, 92, kind),
  ]
}

/** Cities, roads and halls. */
export const streets: [slug: string, Scene][] = [
  ['ea-sports-fc-26', (next) => arena(next, ['#0f6b3a', '#8dffb0'], '#b9ffe0', 'football')],
  ['nba-2k26', (next) => arena(next, ['#a4622c', '#ffd9a0'], '#ffdcae', 'basketball')],
  [
    'gta-v',
    (next) => [
      sky('#25103f', '#8d2f6b', '#f2735a', '#ffc27a', '#ffe2a6'),
      orb(470, 270, 74, '#fff0c2', '#ff9a5a'),
      mist(60, 300, '#ffb48a', 0.55),
      ridge(next, { base: 370, height: 110, color: '#a6456d', air: '#f08a6a' }),
      city(next, {
        base: 440,
        height: 210,
        color: '#4a1d4a',
        air: '#a8406a',
        windows: ['#ffd98a', '#ffb25e'],
        width: 44,
      }),
      palm(70, 560, 3.6, '#160a1e', 22),
      palm(168, 580, 2.6, '#1f0e28', -14),
      palm(742, 570, 3.4, '#160a1e', -20),
    ],
  ],
  [
    'call-of-duty-black-ops-7',
    (next) => [
      sky('#0b0a0c', '#3a1c10', '#a34714', '#ff9a3c'),
      glow(420, 360, 420, '#ffb45a', 0.85),
      mist(0, 360, '#2a1208', 0.9, '.004 .009'),
      city(next, { base: 440, height: 230, color: '#5a2a16', air: '#d9762c', width: 56, lean: 2 }),
      mist(260, 460, '#ffb066', 0.6),
      city(next, { base: 500, height: 150, color: '#1c0d08', air: '#3a1a0c', width: 74, lean: 5 }),
      `<g fill="#ffe7c2" opacity=".2" filter="url(#soft)"><path d="M238 196L70 520H250ZM560 150L470 500H700Z"/></g>`,
      helicopter(250, 184, 1.35, '#0a0605'),
      helicopter(566, 138, 1.75, '#0a0605'),
      helicopter(410, 96, 0.7, '#1c0f0a'),
      specks(next, 150, '#ffb45a', [120, 600], 2.3),
    ],
  ],
  [
    'the-last-of-us-part-ii-remastered',
    (next) => [
      sky('#2d4a3e', '#6f9a78', '#c8d9a0', '#f6efc4'),
      orb(300, 190, 56, '#fffbe0', '#f0e6a0'),
      rays(next, 300, 190, '#fffbd8', 0.4),
      city(next, { base: 420, height: 240, color: '#6f9080', air: '#c3d3a8', width: 70, lean: 7 }),
      mist(220, 440, '#eef0cc', 0.75),
      city(next, { base: 470, height: 200, color: '#2f4d42', air: '#6b8a6a', width: 92, lean: 9 }),
      firs(next, 480, 74, '#1f3a2e'),
      ridge(next, { base: 490, height: 40, color: '#14281f', air: '#081410', roughness: 0.62 }),
      birds(next, 9, 430, 90, '#1f332b'),
      specks(next, 90, '#fffbd0', [120, 560], 2),
    ],
  ],
  [
    'marvels-spider-man-2',
    (next) => [
      sky('#0a0618', '#2a0d3a', '#8f1430', '#ff5a3c'),
      orb(560, 210, 96, '#ffd9c2', '#ff4a4a'),
      city(next, { base: 450, height: 290, color: '#4a1030', air: '#c42a38', windows: ['#ffb07a'], width: 52 }),
      mist(260, 460, '#ff6a5a', 0.45),
      city(next, {
        base: 540,
        height: 300,
        color: '#0d0818',
        air: '#2a0d28',
        windows: ['#7fb8ff', '#ffd9a0'],
        width: 84,
      }),
      `<g fill="none" stroke="#fff" stroke-width="2.500" opacity=".75">${range(8)
        .map(
          (i) => `<path d="M0 0L${(Math.cos(i * 0.224) * 480).toFixed()} ${(Math.sin(i * 0.224) * 480).toFixed()}"/>`,
        )
        .join('')}${range(6)
        .map((ring) => {
          const radius = 70 + ring * ring * 9 + ring * 26
          const point = (i: number, r: number) =>
            `${(Math.cos(i * 0.224) * r).toFixed()} ${(Math.sin(i * 0.224) * r).toFixed()}`
          return `<path d="M${point(0, radius)}${range(7)
            .map((i) => `Q${point(i + 0.5, radius * 0.88)} ${point(i + 1, radius)}`)
            .join('')}" stroke-width="1.800"/>`
        })
        .join('')}</g>`,
    ],
  ],
  [
    'cyberpunk-2077',
    (next) => [
      sky('#08051f', '#2b0a52', '#a3127a', '#ffd028'),
      glow(400, 360, 400, '#ffe14a', 0.6),
      city(next, {
        base: 430,
        height: 330,
        color: '#3a0f6b',
        air: '#d02a8a',
        windows: ['#ffe14a', '#ff4ab8'],
        width: 46,
      }),
      mist(220, 460, '#ff4ab0', 0.4),
      city(next, {
        base: 520,
        height: 350,
        color: '#0c0720',
        air: '#2a0b4a',
        windows: ['#28e8ff', '#ffe14a', '#ff3d9a'],
        width: 88,
      }),
      ...range(9).map((i) => {
        // Signs start 88 apart and shift right by up to 40, so neighbours, 15 wide, keep a gap of
        // at least 33. The last one begins at 774 at most and ends at 789, still inside the 800
        // wide picture.
        const [x, y, h] = [30 + i * 88 + next() * 40, 150 + next() * 190, 50 + next() * 90]
        // The remainder walks through the three colours in turn, so neighbouring signs never
        // match. It stays between 0 and 2, which is why the exclamation mark holds.
        const color = ['#28e8ff', '#ffe14a', '#ff3d9a'][i % 3]!
        // The dashed dark line stands for lettering. It runs down the middle of the sign, 7.5 of
        // 15, and keeps 8 free at both ends; as h is at least 50, its length h - 16 cannot fall
        // below 34.
        return `${glow(x + 8, y + h / 2, h, color, 0.5)}<rect x="${x.toFixed()}" y="${y.toFixed()}" width="15" height="${h.toFixed()}" rx="3" fill="${color}"/><path d="M${(x + 7.5).toFixed()} ${(y + 8).toFixed()}v${(h - 16).toFixed()}" stroke="#12072a" stroke-width="6" stroke-dasharray="8 5"/>`
      }),
      `<g stroke="#bff" stroke-width="1.200" opacity=".3">${range(120)
        .map(() => `<path d="M${(next() * 840).toFixed()} ${(next() * 600).toFixed()}l-8 34"/>`)
        .join('')}</g>`,
    ],
  ],
  [
    'gran-turismo-7',
    (next) => [
      sky('#071433', '#1d4a9a', '#6fa4e8', '#ffd9b0'),
      mist(40, 300, '#ffe6d0', 0.6),
      ridge(next, { base: 296, height: 100, color: '#2a4f8f', air: '#b9c9e6' }),
      firs(next, 306, 40, '#12284f'),
      road(296, 400, '#1c2230', '#fff', 1150),
      `<path d="M0 400L395 296H370L0 360ZM800 400L405 296H430L800 360Z" fill="#d8203a"/><path d="M0 400L395 296L0 382ZM800 400L405 296L800 382Z" fill="#fff" opacity=".85"/>`,
      `<g fill="none" stroke-linecap="round" filter="url(#glowing)"><path d="M60 600C200 480 320 420 396 300" stroke="#ff3048" stroke-width="6"/><path d="M130 600C250 490 340 424 398 300" stroke="#ff7a5a" stroke-width="3"/><path d="M700 600C580 490 470 424 402 300" stroke="#e8f4ff" stroke-width="5"/></g>`,
      car(400, 346, 2.1, '#c8102e', '#ff2a3a'),
    ],
  ],
  [
    'forza-horizon-5',
    (next) => [
      sky('#3a0f6b', '#d02f8a', '#ff8a4a', '#ffe08a'),
      orb(400, 220, 70, '#fff3c0', '#ffb04a'),
      balloon(170, 230, 1.25, ['#ff3d7a', '#ffe14a']),
      balloon(650, 200, 0.9, ['#28c8d8', '#fff']),
      balloon(520, 150, 0.5, ['#ff8a2a', '#7a2ad8']),
      ridge(next, { base: 300, height: 140, color: '#a0307a', air: '#ff9a6a', roughness: 0.5, peak: 0.62 }),
      ridge(next, { base: 318, height: 40, color: '#5a1a5a', air: '#c04a6a' }),
      road(304, 400, '#2a1230', '#ffe08a', 900),
      car(400, 350, 1.9, '#12b8c8', '#ff4a5a'),
      specks(next, 80, '#fff0b0', [100, 600], 2.4),
    ],
  ],
  [
    'euro-truck-simulator-2',
    (next) => [
      sky('#1a3f7a', '#5f9ad8', '#ffc79a', '#ffe9c8'),
      orb(640, 170, 52, '#fff6dc', '#ffb070'),
      mist(40, 280, '#fff', 0.7),
      ridge(next, { base: 270, height: 120, color: '#5a86b8', air: '#f0d0c0', roughness: 0.58, snow: '#fff' }),
      ridge(next, { base: 300, height: 60, color: '#2f5f6a', air: '#8fb0a0' }),
      firs(next, 318, 50, '#16383f'),
      `<path d="M0 316H800V600H0Z" fill="#2b333d"/><path d="M0 312H800V319H0Z" fill="#e8edf2"/><path d="M-40 486H840" stroke="#ffe9a8" stroke-width="7" stroke-dasharray="70 50"/>`,
      truck(396, 322, 2.3, '#f4f7fa', '#1c8ad8'),
    ],
  ],
]
