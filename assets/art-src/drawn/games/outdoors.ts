/*
 * Pairs each slug with a function that returns the layers of one picture as SVG strings, listed
 * from far to near. SVG paints later elements over earlier ones, so moving an entry in a list
 * changes what hides what: skies come first, and ground or drifting specks usually come last. The
 * same next is handed from helper to helper while the list is being built, so adding, removing or
 * moving a call that uses it also changes the numbers the later layers receive. Some shapes use
 * filters called soft and glowing, which the SVG document around them has to define.
 */
import { range } from '#backend/pictures/chance.ts'
import { balloon, birds, tree } from './figures.ts'
import { cubes, firs, ridge } from './land.ts'
import { glow, mist, orb, sky, specks } from './light.ts'
import type { Scene } from './scene.ts'

/** Open country, toy worlds and other planets. */
export const outdoors: [slug: string, Scene][] = [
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
          // Splits one running number into a furrow and a distance along it. The remainder by 7
          // picks one of the seven furrows drawn just before, and the whole part counts the lines
          // of plants from far to near. Dividing that by 6.5 gives a fraction of the furrow's
          // length: 0 for the first line and 6 / 6.5, about 0.92, for the last, so no plant
          // reaches the furrow's end below the picture. For i = 17 the furrow is 3, the line is 2
          // and the fraction is about 0.31. The 46 plants fill six lines of seven and leave four
          // for the nearest.
          const [row, part] = [i % 7, Math.floor(i / 7) / 6.5]
          // Walks from the furrow's far end towards its near end, so these numbers must match the
          // furrow paths above. Furrow 0 runs from 250 to -160, a change of -410, and each further
          // furrow adds 187 - 50 = 137 to that change; the height runs from 396 to 620, a change
          // of 224. Change one end in the paths without changing this line and the plants slide
          // off their furrows. For i = 17 the sideways change is only 1, so x stays near 400 while
          // y comes to about 465, in the middle of the field.
          const [x, y] = [250 + row * 50 + (-410 + row * 137) * part, 396 + 224 * part]
          // Size grows with nearness to give depth: the radius is 6 at the far end and about 21 in
          // the last line, and for i = 17 it rounds to 11. Circles are listed from far to near, so
          // a near plant covers the one behind it. The colour number changes by two from one
          // furrow to the next and by seven from one line to the next, neither of which is a
          // multiple of 3, so direct neighbours always differ in colour. For i = 17 it is 20 % 3 =
          // 2, the yellow.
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
]
