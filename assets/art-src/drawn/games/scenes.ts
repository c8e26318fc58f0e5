/*
 * Maps each slug to a function that paints one game's picture as a list of SVG strings, from far
 * to near. The strings are meant to be painted in list order, so a later one covers an earlier
 * one, and haze laid between two layers dims only what is behind it. Two sports pictures share one
 * helper and differ in colours and ball; the others list their own layers. All randomness comes
 * through the next argument, in the order the calls run, so a call added early in a scene shifts
 * the numbers for everything after it. The filters soft, haze and glowing are used by id and must
 * exist in the surrounding SVG document.
 */
import { type Chance, range } from '#backend/pictures/chance.ts'
import {
  axe,
  ball,
  balloon,
  birds,
  car,
  castle,
  gate,
  helicopter,
  pagoda,
  palm,
  sword,
  tree,
  truck,
} from './figures.ts'
import { city, cubes, firs, ridge, road, water } from './land.ts'
import { glow, lightning, mist, orb, rays, sky, specks } from './light.ts'

/** A hall of spectators around a lit floor. */
function arena(next: Chance, floor: [string, string], light: string, kind: 'football' | 'basketball'): string[] {
  // Each of the 1500 dots takes six numbers from next: two for its place, then radius, hue,
  // lightness and opacity. Nothing else in this function uses next, and the floor, light and kind
  // arguments play no part here, so both sports get the same crowd from the same run of numbers.
  // Changing the count changes how many numbers are used up, and the length of the markup with it.
  const crowd = range(1500).map(() => {
    // Kept unrounded because the next line bends the stand by it; rounding happens only when the
    // circle is written. It has to be drawn before y, both for that reason and to keep the order
    // of the random numbers.
    const x = next() * 800
    // The squared term is 0 in the middle and 1 at either side, so the stand curves upwards by 60
    // towards the edges. At x = 400 the dots fall between 130 and 350, at x = 200 between 115 and
    // 335, and at the far left or right between 70 and 290. Even the lowest dot, with its radius
    // of at most 2.3, stays above the floor's edge at 372. A larger range than 220 would push
    // heads down behind the floor, which is painted over them.
    const y = 130 + ((x - 400) / 400) ** 2 * -60 + next() * 220
    // Hue is free but saturation is fixed at 45%, and lightness runs from 40% to 90%, so the crowd
    // is colourful without any dot standing out as pure colour. Opacity between 0.15 and 0.75 lets
    // dots show through each other, which makes 1500 circles look like a denser mass. The
    // template's values are worked out from left to right, so swapping two attributes that both
    // call next would swap their random numbers too.
    return `<circle cx="${x.toFixed()}" cy="${y.toFixed()}" r="${(0.8 + next() * 1.5).toFixed(1)}" fill="hsl(${(next() * 360).toFixed()} 45% ${(40 + next() * 50).toFixed()}%)" opacity="${(0.15 + next() * 0.6).toFixed(2)}"/>`
  })
  // Two banks of lamps at equal distances from the middle line at 400. Each is one wide coloured
  // glow with twelve small white ones over it, in four columns and three rows. The offsets centre
  // the grid on the wide glow: columns sit at -48, -16, 16 and 48 from x, rows at 66, 92 and 118.
  // Number 7, for instance, is column 3 of row 1, so in the left bank it lands at 168, 92. With a
  // radius of 22 and steps of 32 and 26, neighbouring lamps overlap and merge into one panel.
  const lamps = [120, 680].map(
    (x) =>
      `${glow(x, 92, 330, light, 0.75)}${range(12)
        .map((i) => glow(x - 48 + (i % 4) * 32, 66 + Math.floor(i / 4) * 26, 22, '#fff', 1))
        .join('')}`,
  )
  // Each stripe is 45 wide at the floor's far edge and 165 wide at the picture's foot, with gaps
  // of the same width between stripes. Stripe 4 runs from 400 to 445 at the top and from 400 to
  // 565 at the bottom. Top and bottom distances from 400 keep the same ratio, 90 to 330, so all
  // the edges point to one vanishing point above the floor's middle. Change one of the two steps
  // and its half-step (45, or the 3.5) has to stay in line with it. The outer stripes run past the
  // sides of the picture at the foot.
  const stripes = range(8).map(
    (i) =>
      `<path d="M${400 + (i - 4) * 90} 372H${445 + (i - 4) * 90}L${400 + (i - 3.5) * 330} 600H${400 + (i - 4) * 330}Z" opacity=".22"/>`,
  )
  // The order does the hiding. The wide lamp glows reach down to 422, so the floor, which starts
  // at 372, has to come after them to cut them off at its edge. The middle glow comes after the
  // floor on purpose of effect: it reaches 490 and so lights the near ground as well as the stand.
  // The ball is last, in front of its own light. The crowd is already built by now, so reordering
  // these entries changes what covers what but not the random numbers.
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

/** What each game's picture shows, from far to near. Titles stand at its foot. */
export const scenes = new Map<string, (next: Chance) => string[]>([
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
    'grand-theft-auto-vi',
    (next) => [
      sky('#14093a', '#5b1d86', '#e0408f', '#ff8f7a', '#ffd08a'),
      specks(next, 60, '#fff', [0, 180], 1.3),
      `<defs><mask id="bars"><rect width="800" height="600" fill="#fff"/>${range(7)
        .map((i) => `<rect y="${236 + i * 25}" width="800" height="${3 + i * 2.2}" fill="#000"/>`)
        .join('')}</mask></defs>`,
      glow(400, 260, 420, '#ff5fa8', 0.8),
      `<g mask="url(#bars)"><circle cx="400" cy="250" r="142" fill="#ffe08f"/></g>`,
      city(next, {
        base: 392,
        height: 120,
        color: '#5a1a6e',
        air: '#b3307f',
        windows: ['#7df9ff', '#ffe08f'],
        width: 38,
      }),
      water(next, 392, ['#7a2280', '#1b0a40'], '#ffb0c8'),
      palm(96, 600, 4.3, '#12062a', 18),
      palm(700, 610, 4.6, '#12062a', -22),
      palm(620, 600, 2.6, '#1c0a3a', 12),
    ],
  ],
  [
    'god-of-war-ragnarok',
    (next) => [
      sky('#04101f', '#0c2d4a', '#2b6f8f', '#bfe6ee'),
      specks(next, 110, '#fff', [0, 240], 1.4),
      `<g filter="url(#haze)" opacity=".75"><path d="M-40 190C150 40 300 210 470 90S720 60 860 30V120C700 150 620 170 480 190S180 150-40 300Z" fill="#3dffc2"/><path d="M-40 110C200 20 380 130 840 10V50C460 170 240 90-40 190Z" fill="#7a7dff"/></g>`,
      ridge(next, {
        base: 390,
        height: 250,
        color: '#4c7f9c',
        air: '#c6e8f0',
        roughness: 0.62,
        peak: 0.72,
        snow: '#eefaff',
      }),
      ridge(next, {
        base: 430,
        height: 230,
        color: '#1f4560',
        air: '#7fb2c6',
        roughness: 0.62,
        peak: 0.2,
        snow: '#dff3fb',
      }),
      mist(250, 470, '#e8f8ff', 0.8),
      firs(next, 470, 90, '#0c2436'),
      ridge(next, { base: 500, height: 36, color: '#cfe9f2', air: '#3b6a83', roughness: 0.4 }),
      glow(408, 300, 170, '#8fe9ff', 0.85),
      axe(392, 452, 2.5, '#0a1722', '#bff4ff'),
      specks(next, 150, '#fff', [0, 600], 2.4),
    ],
  ],
  [
    'elden-ring',
    (next) => [
      sky('#120e08', '#4a3511', '#b07b1e', '#f2cf74'),
      glow(400, 210, 460, '#ffd75e', 0.9),
      rays(next, 400, 210, '#fff0b0', 0.35),
      tree(next, 400, 420, 370, '#fff0b8', '#ffe27a'),
      ridge(next, { base: 400, height: 90, color: '#7a5618', air: '#d9a640', roughness: 0.55 }),
      castle(170, 420, 1.15, '#3a270c', '#ffd56a'),
      mist(300, 480, '#ffe7a8', 0.75),
      ridge(next, { base: 480, height: 70, color: '#2a1c08', air: '#0c0803' }),
      specks(next, 130, '#ffe58f', [60, 600], 2.4),
    ],
  ],
  [
    'red-dead-redemption-2',
    (next) => [
      sky('#3a0508', '#a3120f', '#e8461c', '#ffb14d'),
      orb(400, 250, 128, '#ffe3a1', '#ff7a2e'),
      mist(80, 330, '#ff9a52', 0.5),
      `<g fill="#8f2213"><path d="M-10 400V300L16 250H110L128 306L160 318V400ZM560 410V316L590 246H612V214H716L732 262L770 300V410Z"/></g>`,
      ridge(next, { base: 420, height: 50, color: '#6b150f', air: '#c43d1a', roughness: 0.4 }),
      birds(next, 7, 420, 110, '#2a0505'),
      ridge(next, { base: 482, height: 40, color: '#240507', air: '#120203', roughness: 0.42 }),
      ...[90, 250, 590, 745].map(
        (x, i) =>
          `<path d="M${x} 500V${330 + i * 8}M${x - 26} ${352 + i * 8}h52M${x - 20} ${368 + i * 8}h40" stroke="#1c0405" stroke-width="6"/>`,
      ),
      `<path d="M-20 362Q160 392 250 346T590 362T820 372" fill="none" stroke="#1c0405" stroke-width="2"/>`,
      specks(next, 70, '#ffc27a', [260, 600], 1.8),
    ],
  ],
  [
    'baldurs-gate-3',
    (next) => [
      sky('#0a0520', '#2d1259', '#7a2f8f', '#e0708a'),
      specks(next, 120, '#fff', [0, 260], 1.5),
      orb(560, 170, 82, '#ffe9f4', '#c66bff'),
      mist(60, 320, '#c46bd6', 0.6),
      ridge(next, { base: 400, height: 130, color: '#4b2274', air: '#b1559a', roughness: 0.6 }),
      castle(330, 410, 1.75, '#1a0b36', '#ffc46b'),
      mist(330, 480, '#d98ad0', 0.55),
      ridge(next, { base: 480, height: 60, color: '#140829', air: '#070310' }),
      `<g fill="#12062a"><path d="M560 160C530 120 500 118 470 130C496 134 508 150 512 168C532 156 548 160 556 172L566 196L580 170C592 160 606 158 624 170C630 150 646 136 672 134C642 118 606 124 578 162L574 146L566 152Z"/></g>`,
      specks(next, 90, '#ff9ad0', [260, 600], 2),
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
    'minecraft',
    (next) => [
      sky('#3d8fe0', '#7fc0f5', '#d5f0ff'),
      `${glow(600, 130, 260, '#fffbe0', 0.8)}<rect x="556" y="86" width="88" height="88" fill="#fffbe0"/>`,
      `<g fill="#fff" opacity=".85"><path d="M60 130h120v-24h90v24h60v26H60ZM380 220h80v-20h110v20h50v22H380Z"/></g>`,
      cubes(next, [
        ['#79c253', '#7a5233'],
        ['#8fd463', '#86592f'],
        ['#69b048', '#6f4a2c'],
        ['#a8b0b8', '#70777e'],
        ['#5cc9e8', '#3a8fb0'],
      ]),
    ],
  ],
  [
    'terraria',
    (next) => [
      sky('#120a3d', '#3a2a8f', '#a05ad0', '#ffb0b8'),
      specks(next, 90, '#fff', [0, 260], 1.6),
      orb(210, 160, 54, '#fff6d0', '#e0a0ff'),
      ridge(next, { base: 390, height: 120, color: '#5a3aa8', air: '#c080d0', roughness: 0.5 }),
      cubes(next, [
        ['#3fd17a', '#5a3a52'],
        ['#58e08c', '#6a4460'],
        ['#34b86a', '#4d3247'],
        ['#ffcf4a', '#a8702a'],
        ['#ff5f8a', '#a02a5a'],
      ]),
      specks(next, 60, '#aaffd0', [240, 600], 2.6),
    ],
  ],
  [
    'black-myth-wukong',
    (next) => [
      sky('#2a1a10', '#8a4a1c', '#e09a3c', '#ffe2a0'),
      orb(480, 200, 104, '#ffd27a', '#ff8a2e'),
      mist(60, 340, '#ffe0a8', 0.7),
      ...[0, 1, 2].map((layer) => {
        // Layers go from pale to dark brown as they come nearer, which gives depth together with
        // the mist. The colour list needs one entry for each layer number in the array above; the
        // exclamation mark silences the type check, so an extra layer without a colour would be
        // written out with the fill "undefined".
        const color = ['#a8682c', '#6b3a18', '#32190c'][layer]!
        // Nine rock pillars make one layer. They are joined into a single path with one opaque
        // fill, so pillars that overlap merge into one outline instead of showing seams. Each
        // pillar takes three random numbers, 27 for a layer and 81 for all three, before the later
        // layers of the scene get theirs.
        const path = range(9).map((i) => {
          // Pillars start 105 apart and shift by up to 50, from about -60 for the first to 830 for
          // the last, so the row runs over both sides of the picture. Widths run from 50 to 96, so
          // some neighbours touch while others leave a gap that shows the layer behind. Each
          // nearer layer is 42 lower: heights are 120 to 290 at the back and 36 to 206 at the
          // front. The three values are drawn in the order x, w, h.
          const [x, w, h] = [i * 105 - 60 + next() * 50, 50 + next() * 46, 120 + next() * 170 - layer * 42]
          // The foot of each nearer layer sits 50 further down. Together with the lower heights
          // this puts the tops at 110 to 280, then 202 to 372, then 294 to 464, so the front rows
          // leave the tall peaks behind them in view.
          const base = 400 + layer * 50
          // Two curves form a rounded pillar, up the left side to the top at half the width and
          // down the right. The S command mirrors the control point before it, and that point lies
          // level with the top, so the two halves meet without a corner. With x = 100, w = 80, h =
          // 200 in the back layer, the path starts at 100, 460, peaks at 140, 200 and ends at 180,
          // 460. The foot goes 60 below base, which is exactly where that layer's band of mist
          // ends.
          return `M${x} ${base + 60}C${x + 4} ${base - h * 0.6} ${x + w * 0.2} ${base - h} ${x + w * 0.5} ${base - h}S${x + w * 0.92} ${base - h * 0.5} ${x + w} ${base + 60}Z`
        })
        // The mist is part of the layer's own string so that it lies over this layer and under the
        // next one. The back pillars are therefore seen through three bands and the front ones
        // through a single band, which is what makes them look far away. The bands run from 280 to
        // 460, 340 to 510 and 400 to 560. Mist takes its noise seed from the sum of its two
        // heights, so these three get different seeds and do not repeat one pattern.
        return `<path d="${path.join('')}" fill="${color}"/>${mist(280 + layer * 60, 460 + layer * 50, '#ffdca0', 0.75)}`
      }),
      pagoda(196, 356, 1.5, '#1c0d06', '#ffcf6b'),
      ridge(next, { base: 500, height: 50, color: '#1c0d06', air: '#0a0402' }),
      birds(next, 5, 520, 130, '#3a1a0a'),
      specks(next, 90, '#ffcf7a', [200, 600], 2),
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
        // Nine upright signs are spread over the width. A start every 88 with a shift of up to 40
        // and a fixed width of 15 leaves at least 33 between neighbours, so they never overlap,
        // and the last one ends before 790. The lowest possible sign starts at 340 and is 140
        // tall, so it ends by 480. A minimum height of 50 matters below, where 16 is taken off for
        // the marks inside.
        const [x, y, h] = [30 + i * 88 + next() * 40, 150 + next() * 190, 50 + next() * 90]
        // Going round by remainder gives three signs of each colour and never two alike side by
        // side. The colours are the same three that light the windows of the nearer city, so a
        // change there should be matched here.
        const color = ['#28e8ff', '#ffe14a', '#ff3d9a'][i % 3]!
        // The glow comes first so that it lies behind the sign. It is centred on the sign and its
        // radius is the full height, so the light reaches half a height past the top and the
        // bottom. The dark dashed line down the middle stands in for lettering: it starts 8 below
        // the top and stops 8 above the bottom. A sign 50 tall leaves a line of 34, and dashes of
        // 8 with gaps of 5 make exactly three marks.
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
  [
    'ghost-of-yotei',
    (next) => [
      sky('#5a0f1f', '#c42a3a', '#ff8a6a', '#ffe0c0'),
      orb(400, 200, 120, '#fff0dc', '#ff6a5a'),
      ridge(next, {
        base: 420,
        height: 260,
        color: '#5a2f4a',
        air: '#e8a090',
        roughness: 0.34,
        peak: 0.5,
        snow: '#fff6f0',
      }),
      mist(280, 450, '#ffe6da', 0.85),
      ridge(next, { base: 450, height: 50, color: '#a8203a', air: '#5a0f22' }),
      gate(150, 480, 1.9, '#1c060c'),
      sword(620, 478, 1.7, '#1c060c', '#ffe0c8', 8),
      `<g stroke="#2a0810" stroke-width="2">${range(230)
        .map(
          () =>
            `<path d="M${(next() * 800).toFixed()} ${(470 + next() * 60).toFixed()}q4-20 ${(next() * 18).toFixed()}-${(26 + next() * 34).toFixed()}"/>`,
        )
        .join('')}</g>`,
      `<g fill="#ffc93c">${range(46)
        .map(
          () =>
            `<path d="M0 0Q7-9 14 0Q7 4 0 0Z" transform="translate(${(next() * 800).toFixed()} ${(next() * 560).toFixed()}) rotate(${(next() * 360).toFixed()}) scale(${(0.6 + next()).toFixed(1)})"/>`,
        )
        .join('')}</g>`,
    ],
  ],
  [
    'hogwarts-legacy',
    (next) => [
      sky('#050a24', '#10265a', '#3a5f9a', '#a8c0d8'),
      specks(next, 150, '#fff', [0, 260], 1.5),
      orb(590, 130, 56, '#fffbe8', '#8fb4ff'),
      mist(60, 300, '#a8c4ff', 0.45),
      ridge(next, { base: 400, height: 130, color: '#1f3a6b', air: '#7f9cc0', roughness: 0.58 }),
      `<path d="M120 420L190 350L330 332L470 340L600 372L690 430Z" fill="#0a1530"/>`,
      castle(390, 345, 1.55, '#0a1530', '#ffd27a'),
      glow(390, 280, 250, '#ffc86b', 0.35),
      water(next, 414, ['#1c3a6b', '#050a20'], '#ffdb94', 390),
      specks(next, 46, '#ffe3a1', [200, 560], 3),
    ],
  ],
  [
    'it-takes-two',
    (next) => [
      sky('#2a4a8f', '#7f8fd8', '#ffb0a8', '#ffe6b8'),
      orb(400, 300, 60, '#fff8dc', '#ffc89a'),
      mist(120, 360, '#fff', 0.8),
      ridge(next, { base: 420, height: 80, color: '#7a6fb8', air: '#f0b8b8', roughness: 0.36 }),
      balloon(250, 306, 2.05, ['#ff6a5a', '#ffd27a']),
      balloon(560, 290, 1.9, ['#2ab8a8', '#d8fff0']),
      ridge(next, { base: 480, height: 60, color: '#3a7a6a', air: '#1c4a48', roughness: 0.36 }),
      firs(next, 490, 50, '#1c4a48'),
      specks(next, 70, '#fff3c8', [80, 600], 2.8),
    ],
  ],
  [
    'resident-evil-4',
    (next) => [
      sky('#0a0406', '#2a0a0c', '#6b1512', '#c2402a'),
      orb(540, 190, 84, '#ffb89a', '#e0301c'),
      mist(40, 320, '#5a1612', 0.85, '.004 .012'),
      castle(360, 410, 1.15, '#1c0708', '#ffb04a'),
      mist(280, 460, '#d8503a', 0.6),
      ...[60, 190, 640, 745].map((x, i) => tree(next, x, 520, 300 + (i % 2) * 90, '#0a0304', 'none')),
      ridge(next, { base: 500, height: 40, color: '#0a0304', air: '#040102', roughness: 0.6 }),
      birds(next, 8, 300, 90, '#0a0304'),
      specks(next, 90, '#ff7a4a', [200, 600], 2),
    ],
  ],
  [
    'tekken-8',
    (next) => [
      sky('#0a0820', '#28124f', '#6a1f9a', '#e8407a'),
      mist(0, 300, '#8f4ad8', 0.75, '.004 .01'),
      lightning(next, 210, 330, '#9a7dff'),
      lightning(next, 610, 300, '#ff6ab0'),
      ridge(next, { base: 420, height: 240, color: '#2a1040', air: '#b0306a', roughness: 0.55, peak: 0.5 }),
      glow(400, 200, 240, '#ff5a2a', 0.9),
      `<g fill="none" stroke="#ffb04a" stroke-width="7" stroke-linecap="round" filter="url(#glowing)"><path d="M398 206C392 250 420 270 404 320S440 380 430 430M386 212C370 260 350 270 340 330S300 380 290 430"/></g>`,
      ridge(next, { base: 480, height: 60, color: '#120620', air: '#070210', roughness: 0.66 }),
      specks(next, 170, '#ffa04a', [60, 600], 2.6),
    ],
  ],
  [
    'mortal-kombat-1',
    (next) => [
      sky('#140805', '#4a1c08', '#c2641a', '#ffd07a'),
      orb(400, 230, 112, '#fff0c0', '#ffa02e'),
      rays(next, 400, 230, '#ffe0a0', 0.3),
      mist(80, 380, '#ffb04a', 0.5),
      pagoda(400, 420, 2.2, '#2a1006', '#ffdc8a'),
      `<g fill="#1c0a04">${[40, 130, 640, 730].map((x) => `<path d="M${x - 8} 120h46v18h-8V470h-30V138h-8Z"/>`).join('')}<path d="M0 96H200V122H0ZM600 96H800V122H600ZM250 440H550L640 600H160Z"/></g>`,
      ridge(next, { base: 520, height: 20, color: '#140703', air: '#080301' }),
      specks(next, 140, '#ffc04a', [60, 600], 2.4),
    ],
  ],
  [
    'the-witcher-3-wild-hunt',
    (next) => [
      sky('#061a20', '#12404a', '#4f8f8f', '#cfe6d0'),
      orb(400, 200, 100, '#f6fff0', '#9ae0d0'),
      birds(next, 10, 270, 130, '#0a2228'),
      ridge(next, { base: 400, height: 130, color: '#2f6a70', air: '#a8ccc0', roughness: 0.55 }),
      mist(220, 430, '#e8fff4', 0.8),
      firs(next, 430, 120, '#12383f'),
      firs(next, 500, 230, '#06171c', [-20, 230]),
      firs(next, 500, 230, '#06171c', [590, 820]),
      glow(400, 330, 150, '#d8fff0', 0.6),
      sword(372, 470, 2, '#06171c', '#f0fff8', -11),
      sword(432, 470, 2, '#06171c', '#f0fff8', 11),
      ridge(next, { base: 500, height: 34, color: '#06171c', air: '#020a0c' }),
      specks(next, 80, '#e0fff0', [200, 600], 2),
    ],
  ],
  [
    'hollow-knight-silksong',
    (next) => [
      sky('#14061c', '#4a0f2f', '#b8264a', '#ff9a8a'),
      glow(400, 240, 330, '#ffc0b0', 0.9),
      `<g fill="#1c0714"><path d="M0 0H800V600H0ZM400 60C250 60 170 190 160 330C152 450 210 600 400 600S648 450 640 330C630 190 550 60 400 60Z" fill-rule="evenodd"/></g>`,
      mist(120, 520, '#ff8a90', 0.4),
      `<g fill="none" stroke="#fff" stroke-width="1.600" opacity=".75">${range(26)
        .map(
          (i) =>
            `<path d="M${(150 + i * 20).toFixed()} ${(20 + next() * 90).toFixed()}Q${(400 + (next() - 0.5) * 340).toFixed()} ${(200 + next() * 190).toFixed()} ${(120 + next() * 560).toFixed()} 560"/>`,
        )
        .join('')}</g>`,
      glow(400, 240, 120, '#fff', 0.8),
      `<path d="M400 90L411 250L400 372L389 250Z" fill="#fff"/><path d="M400 90L411 250L400 372Z" fill="#ffb0b8"/><ellipse cx="400" cy="120" rx="4" ry="11" fill="#8f1f3a"/>`,
      ...[250, 560].map(
        (x, i) =>
          `<path d="M${x} 0V${150 + i * 40}" stroke="#1c0714" stroke-width="3"/><path d="M${x - 24} ${200 + i * 40}Q${x - 20} ${150 + i * 40} ${x} ${148 + i * 40}Q${x + 20} ${150 + i * 40} ${x + 24} ${200 + i * 40}Z" fill="#2a0a1c" stroke="#ff9a8a" stroke-width="2"/>`,
      ),
      specks(next, 110, '#ffd0c8', [60, 600], 2.4),
    ],
  ],
  [
    'hades-ii',
    (next) => [
      sky('#04120f', '#0a3a2e', '#1f8f5a', '#c8f07a'),
      `${glow(400, 200, 360, '#b8ff8a', 0.7)}<path d="M400 60A140 140 0 1 0 540 220A116 116 0 1 1 400 60Z" fill="#f4ffd0"/>`,
      mist(80, 360, '#8fffb0', 0.5),
      ridge(next, { base: 420, height: 110, color: '#0f4a38', air: '#4fb87a', roughness: 0.66 }),
      `<g fill="#05201a">${[70, 170, 610, 720].map((x, i) => `<path d="M${x - 26} ${170 + i * 22}h52v16h-8V480h-36V${186 + i * 22}h-8Z"/>`).join('')}</g>`,
      water(next, 446, ['#3ae08a', '#04201a'], '#f0ffb0'),
      specks(next, 140, '#d0ff9a', [60, 600], 2.8),
    ],
  ],
  [
    'rust',
    (next) => [
      sky('#5a3a2a', '#b0683c', '#e8a86a', '#ffe2b8'),
      orb(240, 200, 60, '#fff4dc', '#ffc080'),
      mist(40, 360, '#ffdcb0', 0.8),
      ridge(next, { base: 400, height: 100, color: '#a8643c', air: '#f0c090', roughness: 0.5 }),
      `<g fill="#5a2f1c"><path d="M440 420A128 128 0 0 1 696 420Z"/></g><g fill="none" stroke="#8a4c2c" stroke-width="4"><path d="M440 420A128 128 0 0 1 696 420M568 292V420M504 310Q486 360 484 420M632 310Q650 360 652 420M456 360H680"/></g>`,
      `<g stroke="#3a1c10" stroke-width="6" fill="none"><path d="M110 470L150 200L190 470M122 390H178M132 320H168M100 240H200M118 270H182"/></g>`,
      mist(340, 480, '#ffd8a8', 0.7),
      ridge(next, { base: 480, height: 50, color: '#2a130a', air: '#120804', roughness: 0.55 }),
      specks(next, 70, '#ffe0b0', [200, 600], 2),
    ],
  ],
  [
    'stardew-valley',
    (next) => [
      sky('#3a9ae0', '#8fd0f5', '#e8f8e0'),
      orb(620, 120, 46, '#fffbd0', '#fff0a0'),
      mist(30, 250, '#fff', 0.9),
      ridge(next, { base: 360, height: 90, color: '#6ab8a0', air: '#c8e8c8', roughness: 0.34 }),
      ridge(next, { base: 400, height: 60, color: '#5fae5a', air: '#8fd070', roughness: 0.34 }),
      firs(next, 396, 60, '#2f7a4f', [-20, 260]),
      `<path d="M470 230L560 180L650 230V390H470Z" fill="#c2382e"/><path d="M456 236L560 174L664 236L656 250L560 194L464 250Z" fill="#7a4a32"/><path d="M526 300H594V390H526Z" fill="#fff"/><path d="M532 306H588V390H532ZM532 306L588 390M588 306L532 390" fill="#a82c24" stroke="#fff" stroke-width="5"/><rect x="544" y="232" width="32" height="30" fill="#ffe9a8" stroke="#fff" stroke-width="5"/>`,
      `<path d="M0 384H800V600H0Z" fill="#7ac25a"/>`,
      `<g stroke="#6b4426" stroke-width="22" opacity=".85">${range(7)
        .map((i) => `<path d="M${250 + i * 50} 396L${-160 + i * 187} 620"/>`)
        .join('')}</g>`,
      range(46)
        .map((i) => {
          const [row, part] = [i % 7, Math.floor(i / 7) / 6.5]
          // Moves in a straight line from the furrow's top at 250 + row × 50, 396 towards its foot
          // at -160 + row × 187, 620, using the same numbers as the stroke drawn above. Furrow 0
          // leans far to the left and furrow 6 far to the right, while furrow 3 is almost upright.
          // For i = 10 this gives x of about 400 and y of about 430. In the last line furrow 0 has
          // already reached about -128, so its plant falls outside the picture.
          const [x, y] = [250 + row * 50 + (-410 + row * 137) * part, 396 + 224 * part]
          // Lifting the centre by 4 sets the plant slightly above its furrow. With i = 10 the
          // radius is 8 and the colour number is 13 % 3 = 1, the orange. Adding row to i matters
          // for the pattern: the colours shift both across and along the furrows, so they run in
          // slanting bands. The remainder must match the length of the colour list. Only the
          // written values are rounded; the place is worked out in full first.
          return `<circle cx="${x.toFixed()}" cy="${(y - 4).toFixed()}" r="${(6 + part * 16).toFixed()}" fill="${['#3fae4a', '#ff8a3c', '#ffd23c'][(row + i) % 3]}"/>`
        })
        .join(''),
    ],
  ],
  [
    'helldivers-2',
    (next) => [
      sky('#04060c', '#0c1a2e', '#2a3f4a'),
      specks(next, 220, '#fff', [0, 400], 1.5),
      `${glow(560, 620, 620, '#ffd84a', 0.6)}<circle cx="560" cy="860" r="520" fill="#2a3a2a"/><circle cx="560" cy="860" r="520" fill="url(#planet)"/><radialGradient id="planet" cx=".4" cy=".1" r=".7"><stop stop-color="#ffe98a"/><stop offset=".4" stop-color="#8f8a2a"/><stop offset="1" stop-color="#0a1410"/></radialGradient>`,
      mist(340, 600, '#fff3b0', 0.5, '.006 .02'),
      ...(
        [
          [180, 300, 1],
          [330, 210, 1.5],
          [520, 290, 1.1],
          [660, 180, 0.8],
          [90, 170, 0.6],
        ] as const
      ).map(
        ([x, y, size]) =>
          `<path d="M${x} ${y}L${x - 150 * size} ${y - 340 * size}L${x - 128 * size} ${y - 350 * size}Z" fill="#ffd84a" opacity=".55" filter="url(#soft)"/>${glow(x, y, 70 * size, '#ffb02a', 1)}<path d="M${x - 9 * size} ${y - 30 * size}L${x + 4 * size} ${y - 36 * size}L${x + 14 * size} ${y + 6 * size}L${x + 7 * size} ${y + 16 * size}L${x - 1 * size} ${y + 12 * size}Z" fill="#1a1d22" stroke="#ffe98a" stroke-width="2"/>`,
      ),
    ],
  ],
  [
    'palworld',
    (next) => [
      sky('#1f6ad0', '#6ab8f5', '#d8f6ff'),
      mist(20, 330, '#fff', 0.95, '.004 .012'),
      tree(next, 560, 420, 330, '#7a5a3a', '#8fe0a0'),
      glow(560, 200, 240, '#c8ffe0', 0.6),
      ...(
        [
          [170, 210, 1.3],
          [330, 140, 0.7],
        ] as const
      ).map(
        ([x, y, size]) =>
          `<g transform="translate(${x} ${y}) scale(${size})"><path d="M-84 0Q0-24 84 0Q60 40 22 54L0 92L-24 52Q-62 38-84 0Z" fill="#8a6a4a"/><path d="M-84 0Q0-30 84 0Q40 16 0 12T-84 0Z" fill="#6fd06a"/>${firs(next, -4, 34, '#2f8a5a', [-56, 56])}</g>`,
      ),
      ridge(next, { base: 420, height: 70, color: '#4fae7a', air: '#a8e0b0', roughness: 0.36 }),
      ridge(next, { base: 480, height: 60, color: '#2f8a5a', air: '#145040', roughness: 0.4 }),
      specks(next, 60, '#fff', [100, 600], 2.6),
    ],
  ],
  [
    'portal-2',
    () => [
      sky('#c8d4dc', '#eef4f7'),
      `<path d="M0 0L230 120V400L0 600ZM800 0L570 120V400L800 600Z" fill="#a8b8c4"/><path d="M0 600L230 400H570L800 600Z" fill="#7f909d"/><path d="M0 0L230 120H570L800 0Z" fill="#dfe8ed"/>`,
      `<g stroke="#5f7280" stroke-width="2" opacity=".5">${range(5)
        .map(
          (i) =>
            `<path d="M${230 + i * 85} 120V400M${230 + i * 85} 400L${i * 200} 600M230 ${120 + i * 70}H570M230 ${120 + i * 70}L0 ${i * 150}M570 ${120 + i * 70}L800 ${i * 150}"/>`,
        )
        .join('')}</g>`,
      ...(
        [
          [115, 300, 46, '#2a9aff'],
          [685, 300, 46, '#ff8a1c'],
        ] as const
      ).map(
        ([x, y, r, color]) =>
          `${glow(x, y, 240, color, 0.85)}<ellipse cx="${x}" cy="${y}" rx="${r}" ry="${r * 2.4}" fill="#0a1018" stroke="${color}" stroke-width="14" filter="url(#glowing)"/><ellipse cx="${x}" cy="${y}" rx="${r}" ry="${r * 2.4}" fill="none" stroke="#fff" stroke-width="3"/>`,
      ),
      `<g transform="translate(400 268)"><path d="M0-70L62-36V36L0 70L-62 36V-36Z" fill="#e8eef2"/><path d="M0-70L62-36L0 0L-62-36Z" fill="#fff"/><path d="M0 0L62-36V36L0 70Z" fill="#9fb0bc"/><path d="M-62-36L0 0V70L-62 36Z" fill="#c4d0d8"/><circle r="15" fill="#ff6aa8"/></g>`,
    ],
  ],
])
