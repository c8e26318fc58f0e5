/*
 * Pairs the slugs of games with functions that paint their scenes, each as a list of SVG strings.
 * The strings are joined in order and later ones cover earlier ones, so a list runs from the sky
 * over distant land and mist to the dark ground and the figures near the viewer. One random source
 * serves a whole scene, so adding, removing or moving an entry that takes it changes the irregular
 * shapes after it. Raw shapes may use the filters haze and glowing, which the surrounding picture
 * defines.
 */
import { range } from '#backend/pictures/chance.ts'
import { axe, birds, castle, gate, pagoda, sword, tree } from './figures.ts'
import { firs, ridge, water } from './land.ts'
import { glow, lightning, mist, orb, rays, sky, specks } from './light.ts'
import type { Scene } from './scene.ts'

/** Castles, gods and monsters. */
export const legends: [slug: string, Scene][] = [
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
    'black-myth-wukong',
    (next) => [
      sky('#2a1a10', '#8a4a1c', '#e09a3c', '#ffe2a0'),
      orb(480, 200, 104, '#ffd27a', '#ff8a2e'),
      mist(60, 340, '#ffe0a8', 0.7),
      ...[0, 1, 2].map((layer) => {
        // Layer 0 is the farthest and palest row of rock pillars, layer 2 the nearest and darkest.
        // The colours must match the list of layers one for one: a fourth layer without a fourth
        // colour would write the word undefined as its fill. These rows make the first random
        // draws of the scene. Nine pillars in three layers take three numbers each, 81 in all, so
        // another count of pillars or layers also reshapes the ridge, birds and specks that
        // follow.
        const color = ['#a8682c', '#6b3a18', '#32190c'][layer]!
        // All nine outlines of a layer go into one path with one fill. They are drawn in the same
        // direction, so where two pillars overlap they merge into one mass instead of cutting a
        // hole in each other.
        const path = range(9).map((i) => {
          // Pillars start 105 apart, moved by up to 50, so the first begins left of the picture
          // and the last at 780 or beyond. Widths run from 50 to 96, which lets neighbours either
          // overlap or leave open air between them. Each nearer layer is 42 lower: heights are 120
          // to 290, then 78 to 248, then 36 to 206. With all draws at 0.5, the fourth pillar of
          // the middle layer gets x 280, width 73 and height 163.
          const [x, w, h] = [i * 105 - 60 + next() * 50, 50 + next() * 46, 120 + next() * 170 - layer * 42]
          // Nearer layers stand 50 lower in the picture: 400, 450 and 500. Together with their
          // smaller heights this puts the tops at 110 to 280, 202 to 372 and 294 to 464, so the
          // far pillars can still rise above the near ones.
          const base = 400 + layer * 50
          // One curve climbs the left side to the top in the middle and a second goes down the
          // right side to the foot, 60 under the base. The pillar from the example starts at 280
          // 510, peaks at 316.5 287 and ends at 353 510. The second curve mirrors the last control
          // point of the first, which lies level with the top, so the summit is round without a
          // kink. The controls on the two sides, at 0.6 and 0.5 of the height, differ and keep the
          // pillar from being symmetrical.
          return `M${x} ${base + 60}C${x + 4} ${base - h * 0.6} ${x + w * 0.2} ${base - h} ${x + w * 0.5} ${base - h}S${x + w * 0.92} ${base - h * 0.5} ${x + w} ${base + 60}Z`
        })
        // The mist follows its own layer inside the same string, so it veils the feet of these
        // pillars but lies behind the next, nearer row. Its second number, 460, 510 and 560,
        // equals the foot of the pillars, base + 60; whoever moves the base should move it too.
        // The lowest feet, at 560, are later covered by the ridge with its base at 500. The pagoda
        // comes after all three layers and so stands in front of them.
        return `<path d="${path.join('')}" fill="${color}"/>${mist(280 + layer * 60, 460 + layer * 50, '#ffdca0', 0.75)}`
      }),
      pagoda(196, 356, 1.5, '#1c0d06', '#ffcf6b'),
      ridge(next, { base: 500, height: 50, color: '#1c0d06', air: '#0a0402' }),
      birds(next, 5, 520, 130, '#3a1a0a'),
      specks(next, 90, '#ffcf7a', [200, 600], 2),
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
    'the-witcher-4',
    (next) => [
      sky('#0b1030', '#2a3468', '#7d86b8', '#e4dcea'),
      specks(next, 90, '#fff', [0, 240], 1.4),
      orb(560, 150, 58, '#fffaf0', '#b8c4ff'),
      ridge(next, { base: 420, height: 210, color: '#4a5690', air: '#a9b2da', roughness: 0.6, snow: '#f4f6ff' }),
      castle(250, 400, 1.5, '#1d2550', '#ffd890'),
      mist(280, 470, '#e6eaff', 0.7),
      firs(next, 470, 130, '#232c58'),
      ridge(next, { base: 510, height: 40, color: '#0d1230', air: '#050818' }),
      sword(430, 500, 2.4, '#0d1230', '#f2f5ff', 8),
      specks(next, 140, '#fff', [0, 600], 2.2),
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
]
