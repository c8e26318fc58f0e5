import { moving } from './moving.ts'

// What no icon of the package shows, drawn like them on 32 × 32.

const berry = (x: number, y: number) => `<circle cx="${x}" cy="${y}" r="1.1" fill="#ca0b4a"/>`

const goldfish =
  '<path fill="#ff822d" d="M8 20q5-5 11 0l4-3v7l-4-3q-6 5-11-1"/><circle cx="11" cy="19.6" r=".8" fill="#212121"/>'

const fishbowl = (fish: string) =>
  `<path fill="#d5ecf7" d="M9 6h14v3q6 3 6 10q0 10-13 10T3 19q0-7 6-10z"/><path fill="#8fd0ee" d="M4 15h24q1 2 1 4q0 10-13 10T3 19q0-2 1-4"/>${fish}<path fill="#fff" d="M8 5h16v1.8H8z"/>`

const cake = (candles: number) =>
  `<path fill="#ffdea7" d="M3 16H29V29H3z"/><path fill="#ff6dc6" d="M3 15Q3 13 5 13H27Q29 13 29 15V18q-2 3-4 0q-2 3-4.500 0q-2 3-4.500 0q-2 3-4.500 0q-2 3-4.500 0q-2 3-4 0z"/><path fill="#fff" d="M1 29H31V31H1z"/>${Array.from({ length: candles }, (_, index) => `<g transform="translate(${16 + (index - (candles - 1) / 2) * Math.min(4, 24 / candles)} 0)"><path stroke="#2f7de1" stroke-width="1.300" d="M0 7V13"/><path fill="#ffb02e" d="M0 2q-1.800 3 0 4.500q1.800-1.500 0-4.500"/></g>`).join('')}`

const robe = (color: string) =>
  `<path fill="${color}" d="M11 4Q16 8 21 4L30 12L26 17L23 14.500L26 30H6L9 14.500L6 17L2 12z"/><path fill="none" stroke="#000" stroke-opacity=".2" d="M16 7V30"/>`

const sink = (dishes: string) =>
  `${dishes}<path fill="#f4f4f4" d="M2 12H30V17Q30 21 26 21H6Q2 21 2 17z"/><path fill="#8fd0ee" d="M5 12.500H27V14H5z"/><path fill="#cfd6db" d="M12 21H20L21.500 31H10.500z"/><path fill="none" stroke="#8d99a3" stroke-width="1.800" d="M23 12V5Q23 3 20 3T17 5V6"/><path stroke="#26c9fc" stroke-width="1.300" d="M17 6.500V12.500"/>`

export const ownIcons: Record<string, string> = {
  sink: sink(''),
  'sink-with-dishes': sink(
    '<path fill="#f4f4f4" d="M4 12.500a5 5 0 0 1 10 0zM9 12.500a5.500 5.500 0 0 1 10 0z"/><path fill="none" stroke="#2f7de1" stroke-width=".7" d="M5.500 12a3.500 3.500 0 0 1 7 0M10.500 12a4 4 0 0 1 7 0"/>',
  ),
  iceberg:
    '<path fill="#e6f3f9" d="M2 31L7 17L12 19L17 6L23 13L26 11L31 31z"/><path fill="#b5d9e8" d="M17 6L23 13L21 31H14zM7 17L9 31H2z"/>',
  barbell:
    '<path fill="#9aa0a8" d="M2 15H30V17H2z"/><path fill="#33363d" d="M4 7h3.500v18H4zM24.500 7H28v18h-3.500z"/><path fill="#d92b2b" d="M8 10h2.500v12H8zM21.500 10H24v12h-2.500z"/>',
  treasure:
    '<path fill="#8a5729" d="M3 16Q3 5 16 5T29 16V29H3z"/><path fill="#f2c230" d="M5 15Q8 11 11 14Q14 9 17 13Q21 9 23 13Q26 11 27 15V19H5z"/><path fill="#a9713f" d="M3 18H29V29H3z"/><path fill="#f2c230" d="M13.500 16h5v6h-5zM3 18h26v1.500H3z"/>',
  saffron: `<path fill="#c9a227" d="M3 20H29Q27 29 16 29T3 20"/><ellipse cx="16" cy="20" rx="13" ry="4" fill="#8f1f1f"/><g fill="none" stroke="#d92b2b" stroke-width="1.300" stroke-linecap="round">${[5, 8, 11, 14, 17, 20, 23].map((x, i) => `<path d="M${x} ${19 + (i % 3)}q3-${5 + (i % 3) * 2} 5-${2 + (i % 2) * 4}"/>`).join('')}</g>`,
  esfand:
    '<path fill="#7d838c" d="M4 20H28Q26 28 20 28H12Q6 28 4 20M13 28H19L21 31H11z"/><path fill="#f2792c" d="M6 20Q10 15 16 18Q22 14 26 20z"/><path fill="none" stroke="#e6e9ec" stroke-width="1.800" stroke-linecap="round" d="M11 13Q8 9 11 6T11 1M18 13Q21 9 18 6T18 1"/>',
  dragonfly:
    '<g fill="#8fd0ee" opacity=".85"><ellipse cx="8" cy="11" rx="8" ry="2.600" transform="rotate(12 8 11)"/><ellipse cx="24" cy="11" rx="8" ry="2.600" transform="rotate(-12 24 11)"/><ellipse cx="9" cy="16" rx="7" ry="2.300" transform="rotate(-14 9 16)"/><ellipse cx="23" cy="16" rx="7" ry="2.300" transform="rotate(14 23 16)"/></g><path fill="#2f8f6a" d="M14.500 9h3l-.6 21h-1.800z"/><circle cx="16" cy="7" r="3" fill="#1f6f52"/>',
  dandelion: `<path stroke="#5f9a57" stroke-width="1.400" d="M16 31V13"/><g stroke="#fff" stroke-width=".7">${Array.from({ length: 18 }, (_, i) => `<path d="M16 11L${(16 + 9 * Math.cos(i * 0.349)).toFixed(1)} ${(11 + 9 * Math.sin(i * 0.349)).toFixed(1)}"/>`).join('')}</g><circle cx="16" cy="11" r="9.500" fill="#fff" opacity=".35"/><circle cx="16" cy="11" r="1.800" fill="#b98a43"/>`,
  petals: `${[
    [6, 26, 20],
    [14, 29, -30],
    [22, 25, 50],
    [27, 29, 0],
    [12, 22, 80],
    [19, 20, 10],
  ]
    .map(
      ([x, y, turn]) => `<ellipse transform="translate(${x} ${y}) rotate(${turn})" rx="4" ry="2.200" fill="#d92b2b"/>`,
    )
    .join('')}`,
  'sky-lantern':
    '<path fill="#ffb04a" d="M8 5Q16 0 24 5L26 26H6z"/><path fill="#ffe08a" d="M12 10Q16 6 20 10L21 26H11z"/><path fill="#c9702c" d="M6 26H26V28H6z"/><path fill="#fff3c9" d="M14 26Q13 21 16 18Q19 21 18 26z"/>',
  starfish:
    '<path fill="#ee8a2e" stroke="#ee8a2e" stroke-width="3" stroke-linejoin="round" d="M16 4L19.500 12.500L28 13L21.500 19L24 28L16 23L8 28L10.500 19L4 13L12.500 12.500z"/><g fill="#ffd38a"><circle cx="16" cy="10" r="1"/><circle cx="22" cy="15.500" r="1"/><circle cx="10" cy="15.500" r="1"/><circle cx="19.500" cy="22.500" r="1"/><circle cx="12.500" cy="22.500" r="1"/><circle cx="16" cy="17" r="1.400"/></g>',
  necklace:
    '<path fill="none" stroke="#f2c230" stroke-width="1.800" d="M5 3Q5 21 16 23Q27 21 27 3"/><path fill="#f2c230" d="M16 21l4.500 4.500L16 31l-4.500-5.500z"/><path fill="#fff" opacity=".5" d="M16 23l2 2.500L16 26z"/>',
  bracelet:
    '<ellipse cx="16" cy="18" rx="13" ry="9" fill="none" stroke="#f2c230" stroke-width="3.600"/><ellipse cx="16" cy="18" rx="13" ry="9" fill="none" stroke="#fff" stroke-width="1.200" stroke-dasharray="1 4"/>',
  earrings: [9, 23]
    .map(
      (x) =>
        `<path fill="none" stroke="#f2c230" stroke-width="1.500" d="M${x} 8v-3a2 2 0 1 1 3 2"/><circle cx="${x}" cy="15" r="6" fill="none" stroke="#f2c230" stroke-width="2.200"/><circle cx="${x}" cy="25" r="3" fill="#f2c230"/>`,
    )
    .join(''),
  fan: `<path fill="#8d99a3" d="M14.500 18h3v11h6v2h-15v-2h6z"/><circle cx="16" cy="11" r="10" fill="#d5ecf7"/><g fill="#2f7de1">${[0, 120, 240].map((turn) => `<path transform="rotate(${turn} 16 11)" d="M16 11Q10 6 15 2Q20 4 16 11"/>`).join('')}</g><circle cx="16" cy="11" r="10" fill="none" stroke="#8d99a3" stroke-width="1.400"/><circle cx="16" cy="11" r="1.800" fill="#33363d"/>`,
  'air-cooler':
    '<path fill="#b7c4cd" d="M3 6H29V29H3z"/><path stroke="#7d8b96" stroke-width="1.300" d="M6 11H20M6 14H20M6 17H20M6 20H20M6 23H20"/><path fill="#8fa0ab" d="M22 10h5v5h-5z"/><path fill="#7d8b96" d="M3 29h3v2H3zM26 29h3v2h-3z"/>',
  vacuum:
    '<path fill="none" stroke="#33363d" stroke-width="2" d="M12 20Q8 4 22 3L28 27"/><path fill="#d92b2b" d="M3 21Q3 15 10 15T18 21V28H3z"/><circle cx="6" cy="28.500" r="2.500" fill="#33363d"/><circle cx="15" cy="28.500" r="2.500" fill="#33363d"/><path fill="#33363d" d="M23 27h9v3h-9z"/>',
  sack: '<path fill="#d9b98a" d="M8 8Q2 20 5 30H27Q30 20 24 8z"/><path fill="#c29d6b" d="M8 8Q7 3 11 3Q16 6 21 3Q25 3 24 8z"/><path fill="none" stroke="#8a6234" stroke-width="1.300" d="M8 8H24"/>',
  pillow:
    '<path fill="#f4f4f4" d="M4 12Q16 8 28 12Q30 20 28 27Q16 30 4 27Q2 20 4 12"/><path fill="none" stroke="#cfd6db" stroke-width="1" d="M6 14Q16 11 26 14M6 25Q16 27.500 26 25"/>',
  'frying-pan':
    '<path fill="#4b4f5a" d="M18 17L31 12L32 14.500L20 20z"/><ellipse cx="11.500" cy="20" rx="11" ry="6" fill="#33363d"/><ellipse cx="11.500" cy="19" rx="9" ry="4.200" fill="#5d626d"/>',
  'rolling-pin':
    '<g transform="rotate(-24 16 18)"><path fill="#c98a42" d="M6 13H26V23H6z"/><path fill="#8a5729" d="M0 16.500h6v3H0zM26 16.500h6v3h-6z"/><path fill="#fff" opacity=".2" d="M6 14H26V16H6z"/></g>',
  iron: '<path fill="#2f7de1" d="M3 26Q4 14 17 14H26L29 26z"/><path fill="none" stroke="#33363d" stroke-width="2.400" d="M11 14Q12 7 19 7H26V14"/><path fill="#9aa0a8" d="M2 26H30V29H2z"/>',
  'table-lamp':
    '<path fill="#f2c98a" d="M10 3H22L27 16H5z"/><path fill="#8a5729" d="M14.800 16h2.400v11h-2.400z"/><path fill="#8a5729" d="M9 27H23V30H9z"/>',
  wardrobe:
    '<path fill="#8a5729" d="M4 1H28V30H4z"/><path fill="#a9713f" d="M6 3H15.500V27H6zM16.500 3H26V27H16.500z"/><circle cx="14" cy="15" r=".9" fill="#f2c230"/><circle cx="18" cy="15" r=".9" fill="#f2c230"/>',
  chessboard: `<path fill="#8a5729" d="M1 9H31V31H1z"/><path fill="#f4ead6" d="M3 11H29V29H3z"/><path fill="#6b4428" d="${Array.from({ length: 18 }, (_, i) => `M${3 + (i % 3) * 8.667 + (Math.floor(i / 3) % 2) * 4.333} ${11 + Math.floor(i / 3) * 3}h4.333v3h-4.333z`).join('')}"/>${[
    [7, '#f4f4f4'],
    [13, '#212121'],
    [20, '#f4f4f4'],
    [25, '#212121'],
  ]
    .map(
      ([x, color]) =>
        `<path fill="${color}" stroke="#8d99a3" stroke-width=".4" d="M${Number(x) - 2} 15h4l-1-5a1.700 1.700 0 1 0-2 0z"/>`,
    )
    .join('')}`,
  sparks: `<path fill="#7d838c" d="M2 25H30V30H2z"/><g stroke="#ffd34d" stroke-width="1.200" stroke-linecap="round">${Array.from({ length: 13 }, (_, i) => `<path d="M${(16 + 3 * Math.cos(3.1 + i * 0.262)).toFixed(1)} ${(24 + 3 * Math.sin(3.1 + i * 0.262)).toFixed(1)}L${(16 + (8 + (i % 3) * 4) * Math.cos(3.1 + i * 0.262)).toFixed(1)} ${(24 + (8 + (i % 3) * 4) * Math.sin(3.1 + i * 0.262)).toFixed(1)}"/>`).join('')}</g><circle cx="16" cy="24" r="2.600" fill="#fff"/>`,
  carriage:
    '<path fill="#7a2b22" d="M6 8Q16 3 26 8V19Q16 25 6 19z"/><path fill="#f2c98a" d="M9 10h6v6H9zM17 10h6v6h-6z"/><path stroke="#33363d" stroke-width="1.200" d="M26 18H32M6 21H26"/><g fill="none" stroke="#33363d" stroke-width="1.500"><circle cx="8" cy="25" r="5"/><circle cx="24" cy="25" r="5"/><path d="M8 20v10M3 25h10M24 20v10M19 25h10" stroke-width=".8"/></g>',
  'eiffel-tower':
    '<path fill="#8a6f55" fill-rule="evenodd" d="M15.300 0H16.700L17.500 10L20 20L27 32H21.500Q16 23 10.500 32H5L12 20L14.500 10zM15 13L13.800 19H18.200L17 13z"/><path fill="#6b543f" d="M13 11.500H19V13H13zM10.500 20H21.500V22H10.500z"/>',
  headstone:
    '<path fill="#5d626d" d="M5 20H27L31 28H1z"/><path fill="#3d4149" d="M1 28H31V31H1z"/><path stroke="#e6e9ec" stroke-width=".9" d="M11 22H21M9.500 24H22.500M8.500 26H23.500"/><path fill="#d8434e" d="M5 20q2-5 4 0z"/><circle cx="7" cy="18.500" r="1.900" fill="#d8434e"/><circle cx="9.300" cy="19.500" r="1.500" fill="#f4f4f4"/>',
  rose: `<path stroke="#44911b" stroke-width="1.800" d="M16 18V31"/><path fill="#44911b" d="M16 27Q9 27 8 21Q15 21 16 27M16 25Q23 25 24 19Q17 19 16 25"/>${[
    [10, 8],
    [22, 8],
    [9, 14],
    [23, 14],
    [16, 17],
    [16, 5],
  ]
    .map(
      ([x, y]) =>
        `<circle cx="${x}" cy="${y}" r="5.300" fill="#f8312f" stroke="#000" stroke-opacity=".16" stroke-width=".6"/>`,
    )
    .join(
      '',
    )}<circle cx="16" cy="11" r="6" fill="#f8312f" stroke="#000" stroke-opacity=".2" stroke-width=".7"/><path fill="none" stroke="#000" stroke-opacity=".3" stroke-width="1" stroke-linecap="round" d="M13 9.500Q16 6.500 19 9.500Q20 14 16 14.500Q13 14 13.800 11.500Q16 9.500 17.500 11.500"/>`,
  juice:
    '<path fill="#d92b2b" d="M18 1L24 0L24.500 1.500L20 2.500L18.500 12H17z"/><path fill="#e3eef3" d="M6 5H26L23 30H9z"/><path fill="#ee8a2e" d="M7 10H25L22.500 28.500H9.500z"/><g fill="#fff" fill-opacity=".5"><path d="M9 9L14 8L15 13L10 14zM17 10L22 9L23 13.500L18 15zM12 15L16 16L15 20L11 19z"/></g><path fill="#fff" fill-opacity=".3" d="M9 12H11L12.500 27H10.500z"/><path fill="#f2b82c" d="M23 2A6 6 0 0 1 29 8L23 8z"/>',
  sweets: `<ellipse cx="16" cy="26" rx="15" ry="4.500" fill="#e8eef2"/><ellipse cx="16" cy="25" rx="12" ry="3" fill="#d3dde3"/>${[
    [8, 22, '#e0a13a'],
    [14, 22.5, '#f3ddb0'],
    [20, 22.5, '#8fae4a'],
    [25, 22, '#e0a13a'],
    [11, 18, '#f3ddb0'],
    [17, 18, '#e58ba3'],
    [22.5, 18, '#f3ddb0'],
    [16.5, 13.5, '#e0a13a'],
  ]
    .map(
      ([x, y, color]) =>
        `<ellipse cx="${x}" cy="${y}" rx="3.400" ry="2.700" fill="${color}"/><path d="M${Number(x) - 2} ${Number(y) - 0.8}q2-1.600 4 0" stroke="#fff" stroke-opacity=".7" stroke-width=".8" fill="none"/>`,
    )
    .join('')}`,
  'bowl-with-spoon':
    '<path fill="#5fa8c9" d="M2 15H30Q30 26 21 29H11Q2 26 2 15"/><ellipse cx="16" cy="15" rx="14" ry="4.500" fill="#3f86a8"/><ellipse cx="16" cy="15.500" rx="12" ry="3.500" fill="#e9cf9c"/><path fill="#a5602c" d="M8 15Q12 13.500 16 15T24 15Q20 17 16 16T8 15"/><path stroke="#b9c3cb" stroke-width="1.600" stroke-linecap="round" d="M20 14L28 4"/>',
  'painted-eggs': ['#d92b2b', '#f2c230', '#2f7de1']
    .map(
      (color, i) =>
        `<g transform="translate(${6 + i * 10} ${i === 1 ? 21 : 24})"><path fill="${color}" d="M0-9Q6-5 6 1A6 6.500 0 0 1-6 1Q-6-5 0-9"/><path stroke="#fff" stroke-opacity=".8" stroke-width="1.200" fill="none" d="M-5.600-1L-3-3L0-1L3-3L5.600-1M-5.800 3H5.800"/></g>`,
    )
    .join(''),
  sugar:
    '<path fill="#2f9fb0" d="M3 18H29Q28 28 21 29H11Q4 28 3 18"/><path fill="#f4f4f4" d="M7 10L13 8L17 11V18H7zM16 12L22 9L27 12V18H16z"/><path fill="#d7e0e6" d="M13 8L17 11V18H13zM22 9L27 12V18H22z"/><path fill="#258594" d="M2 18H30V20H2z"/>',
  'colored-pencils': ['#d92b2b', '#ee8a2e', '#f2c230', '#3a9a4b', '#2f7de1', '#8557c9']
    .map(
      (color, i) =>
        `<g transform="translate(${3.5 + i * 5} ${i % 2})"><path fill="${color}" d="M-2 10H2V31H-2z"/><path fill="#f0cf9e" d="M-2 10L0 3L2 10z"/><path fill="${color}" d="M-.7 5.500L0 3L.7 5.500z"/><path fill="#fff" fill-opacity=".3" d="M-2 10H-.7V31H-2z"/></g>`,
    )
    .join(''),
  'tea-glass':
    '<ellipse cx="16" cy="28.500" rx="12" ry="2.800" fill="#e8eef2"/><ellipse cx="16" cy="28" rx="7.500" ry="1.500" fill="#c3cdd4"/><path fill="#dcebf2" d="M9 3H23C23 10 20 12 20 15C20 19 23.500 20 22 27Q16 29 10 27C8.500 20 12 19 12 15C12 12 9 10 9 3z"/><path fill="#b5481c" d="M9.800 7H22.200C21.500 11 19 12.500 19 15.500C19 19 22.500 21 21 26Q16 27.500 11 26C9.500 21 13 19 13 15.500C13 12.500 10.500 11 9.800 7z"/><ellipse cx="16" cy="7" rx="6.200" ry="1" fill="#e28a3c"/><path stroke="#fff" stroke-opacity=".55" stroke-width="1.100" stroke-linecap="round" fill="none" d="M12.500 10Q13 12 14.300 13.500M12.800 20.500Q12 23 12.800 25"/>',
  dhow: '<path fill="#6b4428" d="M0 18Q5 21 12 21H27L32 15Q31 27 26 29H7Q2 26 0 18z"/><path fill="#a9713f" d="M0 18Q5 21 12 21H27L32 15L31.500 18Q28 23 27 23.500H11Q4 23 0 18z"/><path fill="#f4f4f4" d="M19 13H28V21H19z"/><path fill="#2f7fa6" d="M20.500 15H23V18H20.500zM24.500 15H27V18H24.500z"/><path fill="#c2573f" d="M18 11.500H29V13.500H18z"/><path stroke="#5a3420" stroke-width=".9" d="M11 21V3M4 9L20 2"/><path fill="#e6dcc5" d="M5 9L19 3Q17 12 11.500 18Q10 12 5 9z"/>',
  house:
    '<path fill="#9a6a45" d="M7 5H10.500V14H7z"/><path fill="#e3c08f" d="M4.500 14H27.500V30H4.500z"/><path stroke="#c99d66" stroke-width=".5" d="M4.500 18H27.500M4.500 22H27.500M4.500 26H27.500"/><path fill="#8c5034" d="M16 3.500L31 15.500L29.200 17.300L16 7L2.800 17.300L1 15.500z"/><path fill="#b5673f" d="M16 3.500L31 15.500L30.200 16.300L16 5.200L1.800 16.300L1 15.500z"/><path fill="#6b4428" d="M8 19H14V30H8z"/><circle cx="13" cy="25" r=".6" fill="#f2c230"/><path fill="#f4ead6" d="M17.500 18H25.500V26H17.500z"/><path fill="#83cbff" d="M18.500 19H24.500V25H18.500z"/><path stroke="#f4ead6" stroke-width=".8" d="M21.500 19V25M18.500 22H24.500"/>',
  airplane:
    '<path fill="#e8edf2" d="M1 17Q3 13.500 9 13.500H27L31 7H32V15Q31 19 26 19.500H8Q2 19.500 1 17z"/><path fill="#cdc4d6" d="M2 18Q4 19.500 8 19.500H26Q31 19 32 15Q30 17.500 26 17.800H7Q3 18 2 18z"/><path fill="#2f7de1" d="M28 12L31 7H32V13z"/><path fill="#9fb4c9" d="M12 17H19L26 26H23z"/><path fill="#bfd0de" d="M14 13.500H18L22 8H20z"/><path stroke="#3f6f9f" stroke-width="1.300" stroke-dasharray="1.200 1.200" d="M8 15.500H25"/><path fill="#3f6f9f" d="M2.500 15.800Q4 14.300 6 14.300V15.800z"/>',
  rock: '<path fill="#8d949c" d="M1 30L3 21L9 17L12 14.500H25L29 20L31 30z"/><path fill="#a9b0b7" d="M3 21L9 17L12 14.500H25L22 19L13 20L8 25z"/><path fill="#6f767e" d="M25 14.500L29 20L31 30H20L22 19z"/>',
  bird: '<path stroke="#c98a42" stroke-width="1.100" d="M14 25V30M18 25V30M12 30H15M16 30H19"/><path fill="#ca0b4a" d="M22 20L31 17L30 21L23 24z"/><ellipse cx="16" cy="19" rx="9.500" ry="7.500" fill="#ca0b4a"/><circle cx="9" cy="11.500" r="5.500" fill="#ca0b4a"/><ellipse cx="12" cy="21.500" rx="6" ry="4.500" fill="#fff" fill-opacity=".35"/><path fill="#000" fill-opacity=".22" d="M13 16Q21 13 26 20Q19 23.500 13 16"/><path fill="#f2a53a" d="M4 11L.5 12.500L4.500 13.800z"/><circle cx="7.500" cy="10.500" r="1" fill="#212121"/>',
  vase: '<g stroke="#3f8a3a" stroke-width="1" fill="none"><path d="M16 20V8M15 20Q12 14 9 11M17 20Q20 14 23 11"/></g><path fill="#4f9a3a" d="M15 17Q9 18 8 14Q13 13 15 17M17 17Q23 18 24 14Q19 13 17 17"/><g fill="#f8312f"><circle cx="16" cy="6.500" r="4.200"/><circle cx="8.500" cy="10" r="3.800"/><circle cx="23.500" cy="10" r="3.800"/></g><g fill="#fff" fill-opacity=".35"><circle cx="16" cy="6" r="1.800"/><circle cx="8.500" cy="9.500" r="1.600"/><circle cx="23.500" cy="9.500" r="1.600"/></g><path fill="#5fa8c9" d="M11 18H21L20 21Q24 25 21 30H11Q8 25 12 21z"/><path fill="#fff" fill-opacity=".3" d="M13 22Q10.500 25 12.500 29H14Q12.500 25 14.500 22z"/>',
  'plain-cake':
    '<ellipse cx="16" cy="28" rx="15" ry="3" fill="#e8eef2"/><path fill="#f3cf94" d="M4 13H28V26Q16 30 4 26z"/><path fill="#fff" fill-opacity=".8" d="M4 19Q16 23 28 19V21Q16 25 4 21z"/><path fill="#5a3420" d="M4 13Q16 8.500 28 13V17Q27 21 25.500 17.500Q24 15 22.500 18Q21 22 19.500 18.500Q18 16 16 19Q14.500 24 13 19Q11.500 16 10 18.500Q8.500 21 7 17.500Q5 19 4 17z"/><ellipse cx="16" cy="13" rx="12" ry="2.600" fill="#7a4a2e"/>',
  liquid: '<path fill="#5a3420" d="M16 3Q26 16 26 21A10 10 0 0 1 6 21Q6 16 16 3"/>',
  'ice-cube':
    '<path fill="#cfeaf7" d="M5 9L17 4L28 10V23L16 29L5 22z"/><path fill="#fff" fill-opacity=".7" d="M5 9L17 4L28 10L16 15z"/><path fill="#8cc6e2" fill-opacity=".6" d="M16 15L28 10V23L16 29z"/>',
  aril: '<path fill="#c4123f" d="M16 4Q27 14 25 23Q22 30 14 28Q5 25 8 15Q10 8 16 4"/><path fill="#fff" fill-opacity=".5" d="M12 12q4-4 5 0t-3 6t-2-6"/>',
  leaf: '<path fill="#4f9a3a" d="M2 22Q5 5 30 5Q30 27 10 27Q5 27 2 22"/><path fill="none" stroke="#2f6f24" stroke-width="1" d="M1 27Q12 18 28 7M11 20Q10 14 13 10M17 16Q17 11 20 8M13 19Q18 21 22 19M19 14Q23 16 26 14"/>',
  balloon:
    '<path fill="#f8312f" d="M16 1Q26 1 26 12Q25 20 17.500 24L19 27H13L14.500 24Q7 20 6 12Q6 1 16 1"/><path fill="#fff" opacity=".45" d="M11 5Q8 8 9 13Q11 8 14 5z"/><path fill="none" stroke="#fff" stroke-width=".7" d="M16 27Q14 30 16 32"/>',
  guitar:
    '<path stroke="#593b39" stroke-width="2.600" stroke-linecap="round" d="M18 14L28 4"/><path fill="#c98a42" d="M15 11Q19 11 19.500 14Q22 16 20 19Q20 27 12 29Q3 29 3 20Q5 13 12 14Q13 11 15 11"/><circle cx="13.500" cy="18.500" r="2.800" fill="#33262a"/><path stroke="#593b39" stroke-width="1.600" d="M7 22L11 26"/><path stroke="#f4ead6" stroke-width=".5" d="M9 24L27 5"/>',
  walnut:
    '<ellipse cx="16" cy="18" rx="12" ry="13" fill="#c4935a"/><path fill="none" stroke="#8a5f33" stroke-width="1.300" stroke-linecap="round" d="M16 5Q13.500 18 16 31M11 8Q7 12 10 16T8 25M21 8Q25 12 22 16T24 25M13 12Q11 16 13 20T12 27M19 12Q21 16 19 20T20 27"/>',
  sangak:
    '<path fill="#d9a05b" d="M3 29Q0 26 3 21L20 3Q25-1 29 3T29 12L11 28Q6 32 3 29"/><path stroke="#8a5729" stroke-width="1.500" stroke-linecap="round" stroke-dasharray=".1 3.700" d="M5 26L25 5M8.500 27L27.500 8M5.500 22L21 5.500"/><path stroke="#f7e3b5" stroke-width=".8" stroke-linecap="round" stroke-dasharray=".1 2.900" d="M7 25.500L26.500 6.500"/>',
  barbari:
    '<g transform="rotate(-24 16 16)"><path fill="#dca255" d="M2 16Q2 9 9 9H24Q31 9 31 16T24 23H9Q2 23 2 16"/><path stroke="#b3742e" stroke-width="1.300" stroke-linecap="round" d="M6 12.500H27M5 16H28.500M6 19.500H27"/><path stroke="#fff3c9" stroke-width=".8" stroke-linecap="round" stroke-dasharray=".2 3" d="M7 14.200H27M7 17.800H27"/></g>',
  branch:
    '<path fill="none" stroke="#7d4533" stroke-width="3.600" d="M29 2Q27 14 30 32"/><path fill="none" stroke="#7d4533" stroke-width="2.200" stroke-linecap="round" d="M28 18Q16 21.500 2 18.500M12 20L7.500 25M20 20L16.500 14"/><g fill="#44911b"><circle cx="26" cy="5" r="5"/><circle cx="20" cy="4" r="4"/><circle cx="30" cy="9" r="2"/><path d="M2.500 18.500Q-1 14 .5 11Q5 13 2.500 18.500M7.500 25Q3 25 1 29.500Q7 31 7.500 25M16.500 14Q12 12 13 7.500Q18 9 16.500 14M22 20Q20 25 23 28Q26.500 23 22 20"/></g><circle cx="24" cy="4" r="2.600" fill="#86d72f" opacity=".4"/>',
  brick: `<path fill="#d8ccb2" d="M0 6H32V31H0z"/><path fill="#c0583a" d="${Array.from({ length: 7 }, (_, row) =>
    Array.from({ length: 5 }, (_, i) => `M${i * 6.6 - (row % 2) * 3.3 + 0.3} ${6.4 + row * 3.5}h6v2.900h-6z`).join(''),
  ).join('')}"/><path fill="#a39d92" d="M-1 4.500H33V6.800H-1z"/>`,
  flag: '<path fill="#593b39" d="M3 3h2v28H3z"/><path fill="#2f7de1" d="M5 4H30L26 12L30 20H5z"/>',
  'empty-tray':
    '<ellipse cx="16" cy="23" rx="15" ry="5" fill="#cfd6db"/><ellipse cx="16" cy="22.300" rx="12.500" ry="3.600" fill="#e6e9ec"/>',
  crocodile:
    '<path fill="#3a9a4b" d="M1 22L10 19.500Q11 16.500 14 17L15 19H22Q28 19 32 14Q31 24 22 26H12Q10 24.500 9 24L1 24.500z"/><path fill="#2f7f3c" d="M15 19l1.500-2l1.500 2l1.500-2l1.500 2l1.500-2l1.500 2l1.800-2.400l1 1.700z"/><path fill="#fff" d="M2 22.700l.8 1.200l.8-1.400l.8 1.300l.8-1.500l.8 1.400l.8-1.500l.8 1.400z"/><circle cx="12.500" cy="18.600" r="1" fill="#fff"/><circle cx="12.300" cy="18.700" r=".5" fill="#212121"/><path stroke="#3a9a4b" stroke-width="2.600" stroke-linecap="round" d="M14 25V28.500M21 25V28.500"/>',
  'bare-tree':
    '<path fill="none" stroke="#7d5a43" stroke-linecap="round" stroke-width="2.800" d="M16 31V17"/><path fill="none" stroke="#7d5a43" stroke-linecap="round" stroke-width="1.600" d="M16 21Q9 18 6 10M16 18Q22 15 25 7M16 17Q15 9 17 3M9 16L4 15M22 14L28 13M8 13L10 7M24 10L21 5M16 10L13 6"/>',
  perfume:
    '<path fill="#f2c230" d="M12 3H20V9H12z"/><path fill="#d9a21f" d="M13.500 9H18.500V12H13.500z"/><path fill="#f7c6d6" d="M7 12H25Q28 12 28 15V27Q28 30 25 30H7Q4 30 4 27V15Q4 12 7 12"/><path fill="#ee8fb0" d="M6 20H26V26.500Q26 28 24.500 28H7.500Q6 28 6 26.500z"/><path fill="#fff" opacity=".7" d="M7 14H9.500V26H7z"/>',
  yogurt:
    '<path fill="#2f7de1" d="M2 17h28q0 10-9 13H11Q2 27 2 17"/><ellipse cx="16" cy="17" rx="14" ry="4.500" fill="#e6e9ec"/><path fill="#fff" d="M4 17Q8 12.500 12 14Q16 10.500 20 14Q25 13 28 17Q16 22 4 17"/>',
  nuts: `<path fill="#35a3ac" d="M2 19H30Q29 28 21 30H11Q3 28 2 19"/>${[
    [7, 17, '#c98a42'],
    [12, 15, '#8fae4a'],
    [17, 16, '#e6c08e'],
    [22, 15, '#8a5729'],
    [26, 17.5, '#c98a42'],
    [10, 18.5, '#8a5729'],
    [15, 18.5, '#c98a42'],
    [20, 18.5, '#8fae4a'],
  ]
    .map(([x, y, color]) => `<ellipse cx="${x}" cy="${y}" rx="3.200" ry="2.300" fill="${color}"/>`)
    .join('')}<path fill="#2b7f88" d="M1 19H31V21H1z"/>`,
  mosque:
    '<path fill="#35a3ac" d="M10 15Q8 7 16 3Q24 7 22 15z"/><path stroke="#f2c230" stroke-width=".7" d="M16 1V4"/><path fill="#d9b983" d="M3 16H29V31H3z"/><path fill="#35a3ac" d="M10 13H22V31H10z"/><path fill="#f4ead6" d="M12 31V20Q16 14.500 20 20V31z"/><path fill="#2b7f88" d="M13.500 31V22Q16 18.500 18.500 22V31z"/><path fill="#a88654" d="M4.500 30V23Q6.300 20.500 8 23V30zM24 30V23Q25.700 20.500 27.500 23V30z"/><path fill="#35a3ac" d="M5 5h2.400v11H5zM24.600 5H27v11h-2.400zM4.400 5Q6.200 1 8 5zM24 5Q25.800 1 27.600 5z"/><path fill="#f2c230" d="M4.400 7.500h3.600v1H4.400zM24 7.500h3.600v1H24z"/>',
  fort: '<path fill="#d3a873" d="M3 31V12H5V10H7V12H9V10H11V16H21V10H23V12H25V10H27V12H29V31z"/><path fill="#b98a54" d="M11 16h10v2H11zM3 20h8v1H3zM21 20h8v1h-8z"/><path fill="#6b4428" d="M13 31V25Q16 20 19 25V31z"/><path fill="#8a6238" d="M6 15h2v3H6zM24 15h2v3h-2z"/>',
  plough:
    '<path stroke="#4b4f5a" stroke-width="1.400" d="M30 23H43"/><path fill="#9aa0a8" d="M34 22h1.600l2.400 8l-4.500-2zM40 22h1.600l2.400 8l-4.500-2z"/>',
  suit: robe('#33363d'),
  chador: robe('#2b2d33'),
  folk: robe('#a3262e'),
  korsi: '<path fill="#a3262e" d="M5 14H27L32 30H0z"/><path fill="#f4ead6" d="M6 13H26L28 17H4z"/>',
  cloth: '<path fill="#a3262e" d="M6 20H26L32 30H0z"/><path fill="#f4ead6" d="M7.500 21.500H24.500L29 28.500H3z"/>',
  'string-lights':
    '<path fill="none" stroke="#33363d" d="M1 10Q16 24 31 10"/><g fill="#ffe08a"><circle cx="6" cy="15" r="2.500"/><circle cx="13" cy="18.500" r="2.500"/><circle cx="20" cy="18.500" r="2.500"/><circle cx="27" cy="14.500" r="2.500"/></g>',
  ...Object.fromEntries(Array.from({ length: 12 }, (_, index) => [`cake-${index + 1}`, cake(index + 1)])),
  'convenience-store':
    '<path fill="#e6d3ac" d="M3 13h26v18H3z"/><path fill="#7d4533" d="M4 1h24v10H4z"/><path fill="#f4ead6" d="M5 2h22v8H5z"/><path fill="#f4f4f4" d="M2 11h28l1 4.500H1z"/><path fill="#d92b2b" d="M2 11h4l-.7 4.500H1zM10 11h4l-.3 4.500H9.500zM18 11h4l.5 4.500h-4.200zM26 11h4l1 4.500h-4.300z"/><path fill="#8fd0ee" d="M4.500 18h14v9h-14z"/><path fill="#7d4533" d="M20.500 18h7v13h-7z"/><circle cx="26" cy="25" r=".7" fill="#f2c230"/>',
  'grape-tree':
    '<path stroke="#7d4533" stroke-width="1.6" stroke-linecap="round" fill="none" d="M5 31V8M27 31V8M16 31q3-8 0-13"/><path fill="#44911b" d="M2 8q1-5 6-4q3-3 7-1q4-3 8 0q6-1 7 5q2 5-1 8q0 5-5 5q-4 3-8 0q-5 3-8 0q-5 0-5-5q-3-4-1-8"/><path fill="#86d72f" opacity=".5" d="M6 8q3-3 5 0q-2 4-5 0M14 6q3-3 5 0q-2 4-5 0M22 9q3-3 5 0q-2 4-5 0M9 15q3-3 5 0q-2 4-5 0M18 14q3-3 5 0q-2 4-5 0"/>',
  'flower-pot': '<path fill="#c98a5a" d="M6 14h20v5H6z"/><path fill="#b5703f" d="M8 19h16l-2.500 12h-11z"/>',
  'open-box':
    '<path fill="#b5703f" d="M4 14h24v4H4z"/><path fill="#e19747" d="M4 15h24v16H4z"/><path fill="#f3ad61" d="M4 15L0 20h7l3-5zM28 15l4 5h-7l-3-5z"/>',
  bowl: '<path fill="#2f7de1" d="M2 15h28q0 12-9 15H11Q2 27 2 15"/><path fill="#f4f4f4" d="M2 15h28l-.5 3.500h-27z"/>',
  lantern:
    '<path fill="none" stroke="#636363" stroke-width="1.2" d="M8 12Q8 2 16 2T24 12"/><path fill="#f2c230" d="M10 12h12l1 12H9z"/><path fill="#ff822d" d="M16 14q4 5 2 8h-4q-2-3 2-8"/><path fill="#636363" d="M11 7h10l2 5H9zM8 24h16v2H8zM7 26h18v5H7z"/>',
  wire: '<path fill="#7d4533" d="M2 2h2v29H2zM28 2h2v29h-2z"/><path fill="none" stroke="#33363d" stroke-width=".5" d="M0 7q16 3 32 0M0 11q16 3 32 0"/>',
  nabat:
    '<path stroke="#a56953" stroke-width="1.4" stroke-linecap="round" d="M16 18v12"/><path fill="#f2c230" d="M16 2l5 4l3 6l-3 7l-5 3l-5-3l-3-7l3-6z"/><path fill="#fff3c9" d="M16 2l2 8l-2 12l-3-12zM21 6l-3 4l6 2zM11 6l2 4l-5 2z" opacity=".7"/>',
  'womans-hat':
    '<ellipse cx="16" cy="24" rx="15" ry="4.500" fill="#f3ad61"/><path fill="#ffce7c" d="M8 23q0-12 8-12t8 12q-8 4-16 0"/><path fill="#8a5a38" d="M8 20.500q8 3.500 16 0v2.500q-8 4-16 0z"/>',
  heater:
    '<path fill="#9aa0a8" d="M19 0h3v7h-3z"/><rect x="4" y="6" width="24" height="22" rx="2" fill="#8a5a38"/><path fill="#33262a" d="M8 12h16v11H8z"/><path fill="#ff822d" d="M9 23q1-7 3.500-3q1-7 3.500-1q2-7 4 1q2-4 3 3z"/><path fill="#636363" d="M6 28h4v3H6zM22 28h4v3h-4zM8 8.500h16v1.200H8z"/>',
  'glass-of-water':
    '<path fill="#d5ecf7" d="M7 3h18l-3 27H10z"/><path fill="#26c9fc" d="M8 11h16l-2.200 18H10.200z"/><path fill="#fff" opacity=".7" d="M10 13h2l1.200 14h-2z"/>',
  table:
    '<path fill="#7a4d2c" d="M4 9h3v22H4zM25 9h3v22h-3z"/><path fill="#b9793f" d="M1 5h30v3H1z"/><path fill="#8a5729" d="M1 8h30v2H1z"/>',
  kebab:
    '<path fill="#9b9b9b" d="M2 15.4h28v1.2H2z"/><rect x="6" y="12" width="20" height="8" rx="3.5" fill="#7d4533"/><path stroke="#593b39" stroke-width="1.4" stroke-linecap="round" d="M10 13v6M14 13v6M18 13v6M22 13v6"/><circle cx="9" cy="25" r="3.6" fill="#f8312f"/><circle cx="17" cy="25" r="3.6" fill="#f8312f"/><path fill="#44911b" d="M22 28q0-6 7-6q0 6-7 6"/>',
  pomegranate: `<path fill="#ca0b4a" d="M12 6l2 2l2-3l2 3l2-2v5h-8z"/><circle cx="16" cy="18" r="11" fill="#f8312f"/><path fill="#ffdea7" d="M18 12q8 1 6 9q-5 5-10 1q-2-7 4-10"/>${[
    [18, 15],
    [21, 16],
    [17, 18],
    [20, 19],
    [22.5, 19],
    [18, 21.5],
    [21, 22],
  ]
    .map(([x, y]) => berry(x!, y!))
    .join('')}`,
  setar:
    '<path stroke="#593b39" stroke-width="1.8" stroke-linecap="round" d="M27 3L12 20"/><path stroke="#593b39" stroke-width="1.2" stroke-linecap="round" d="M24 3l4 3M22 5.5l4 3"/><ellipse cx="9.5" cy="23" rx="5" ry="7" transform="rotate(41 9.5 23)" fill="#a56953"/><ellipse cx="9.8" cy="22.6" rx="3" ry="4.6" transform="rotate(41 9.8 22.6)" fill="#f3ad61"/><path stroke="#fff" stroke-width=".3" d="M26 4L8 25"/>',
  'flag-iran':
    '<path fill="#593b39" d="M3 3h2v28H3z"/><path fill="#3a9a4b" d="M5 4h25v5H5z"/><path fill="#f4f4f4" d="M5 9h25v6H5z"/><path fill="#d92b2b" d="M5 15h25v5H5z"/><circle cx="17.5" cy="12" r="1.8" fill="#d92b2b"/>',
  'army-helmet': '<path fill="#5f6f3a" d="M3 29Q4 16 16 16T29 29z"/><path fill="#4d5a2e" d="M1 27h30v4H1z"/>',
  'watering-can':
    '<path fill="none" stroke="#2f7de1" stroke-width="2" d="M20 12q8 0 7 9t-6 5"/><path fill="#2f7de1" d="M10 13h12v15H10zM10 20L3 11l2-1.5l7 7z"/><path fill="#26c9fc" d="M2 14q-1.5 2 0 3q1.5-1 0-3M4.5 17q-1.5 2 0 3q1.5-1 0-3M1.5 20q-1.5 2 0 3q1.5-1 0-3"/>',
  fireplace:
    '<path fill="#a4553a" d="M3 7h26v24H3z"/><path fill="#d8b98c" d="M1 4h30v4H1z"/><path stroke="#c98a6a" stroke-width=".7" d="M3 13h5M24 13h5M3 19h5M24 19h5M3 25h5M24 25h5M6 8v5M26 8v5M5 13v6M27 13v6M6 19v6M26 19v6"/><path fill="#33262a" d="M8 31V17q8-7 16 0v14z"/><path fill="#ff822d" d="M16 15q7 8 4 14h-8q-4-6 1-9q0 2 2 2q-1-4 1-7"/><path fill="#fcd53f" d="M16 23q4 4 1 6h-3q-2-3 2-6"/>',
  bench:
    '<path fill="#593b39" d="M5 20h2v10H5zM25 20h2v10h-2z"/><path fill="#a56953" d="M2 10h28v3H2zM2 14.5h28v3H2zM1 20h30v3H1z"/>',
  'passenger-ship':
    '<path fill="#f4f4f4" d="M8 12h15l2 4h-19zM10 8h10l2 4H9z"/><path fill="#d92b2b" d="M13 3h4v5h-4z"/><path fill="#33363d" d="M13 3h4v1.500h-4z"/><path fill="#cdc4d6" d="M1 16h30l-4 11H6z"/><path fill="#533566" d="M4 23h24.500l-1.5 4H6z"/><path stroke="#2f7fa6" stroke-width="1.3" stroke-dasharray="1.3 1.2" d="M9 14h13M11 10h8M6 19h20"/>',
  /** Behind the engine, as far as the picture goes. */
  wagons: Array.from({ length: 4 }, (_, index) => {
    const x = 30.6 + index * 22
    return `<path fill="#d3d3d3" d="M${x} 7h21v11h-21z"/><path fill="#e6e6e6" d="M${x} 18h21v9h-21z"/><path fill="#46a4fb" d="M${x} 23h21v4h-21z"/><path fill="#321b41" d="M${x - 0.7} 27h22v3h-22z"/><path fill="#26c9fc" d="M${x + 2} 10h4.500v5h-4.500zM${x + 8} 10h4.500v5h-4.500zM${x + 14} 10h4.500v5h-4.500z"/>`
  }).join(''),
  rainbow: ['#f8312f', '#ff822d', '#fcd53f', '#3a9a4b', '#2f7de1', '#8557c9']
    .map(
      (color, index) =>
        `<circle opacity=".8" cx="16" cy="32" r="${15.4 - index * 1.1}" fill="none" stroke="${color}" stroke-width="1.15"/>`,
    )
    .join(''),
  fridge:
    '<rect x="7" y="1" width="18" height="29" rx="2" fill="#dfe5ea"/><path fill="#b9c3cc" d="M7 11h18v1H7zM9 30h3v1.500H9zM20 30h3v1.500h-3z"/><path stroke="#7d8893" stroke-width="1.3" stroke-linecap="round" d="M10 5v4M10 15v6"/>',
  'washing-machine':
    '<rect x="4" y="3" width="24" height="27" rx="2" fill="#f4f4f4"/><path fill="#cfd6db" d="M4 3h24v5H4z"/><circle cx="16" cy="19" r="8.5" fill="#9aa0a8"/><circle cx="16" cy="19" r="6.5" fill="#8fd0ee"/><path fill="#2f7fa6" d="M9.8 20q3-2 6 0t6 0q-1 5.5-6 5.500t-6-5.5"/><circle cx="24" cy="5.5" r="1.2" fill="#2f7de1"/>',
  oven: '<path fill="#c98a5a" d="M3 31Q2 9 16 8T29 31z"/><path fill="#a86b3f" d="M10 8q6-4 12 0l-1 3H11z"/><path fill="#33262a" d="M8 31q0-13 8-13t8 13z"/><path fill="#ff822d" d="M11 31q-1-5 3-8q0 2 2 2q0-3 2-4q4 6 3 10z"/><path fill="#fcd53f" d="M14 31q0-3 2-4q3 2 2 4z"/>',
  stove:
    '<rect x="4" y="12" width="24" height="18" rx="1.5" fill="#9aa0a8"/><path fill="#33363d" d="M4 10h24v4H4zM8 19h16v9H8z"/><path fill="#ff822d" d="M10 27q2-5 4-1q2-4 4 0q2-4 4 1z"/><path stroke="#f4f4f4" stroke-width="1.2" stroke-linecap="round" d="M8 16.500h1M13 16.500h1M18 16.500h1M23 16.500h1"/>',
  carpet:
    '<path fill="#a3262e" d="M6 20h20l6 11H0z"/><path fill="none" stroke="#f2c230" stroke-width=".8" d="M7 21.300h18l4.5 8.300h-27z"/><path fill="#1f4f7a" d="M8.5 22.500h15l3 6h-21z"/><path fill="#f4ead6" d="M16 23l5 2.500l-5 2.700l-5-2.700z"/><path fill="#a3262e" d="M16 24.200l2.5 1.300l-2.5 1.300l-2.5-1.300z"/>',
  beehive:
    '<path fill="#e3a13a" d="M16 3q6 0 7 5q4 1 4 5q3 2 2 6q2 3 0 7H3q-2-4 0-7q-1-4 2-6q0-4 4-5q1-5 7-5"/><path stroke="#b9793f" stroke-width="1.2" d="M9 8h14M5 13h22M3 19.500h26"/><path fill="#33262a" d="M13 26q0-5 3-5t3 5z"/><path fill="#7d4533" d="M2 26h28v3H2z"/>',
  barn: '<path fill="#b5483f" d="M4 14L9 6H23L28 14V30H4z"/><path fill="#7d3029" d="M2 14.500L8 4.500H24L30 14.500L28 15.500L22.8 7H9.200L4 15.500z"/><path fill="#f4ead6" d="M10 18h12v12H10z"/><path fill="#7d3029" d="M11 19h10v11H11z"/><path stroke="#f4ead6" d="M11 19l10 11M21 19L11 30"/>',
  'sand-castle':
    '<path fill="#d9b26a" d="M4 30V15h2v2h2v-2h2v5h3V9h2v2h2V9h2v11h3v-5h2v2h2v-2h2v15z"/><path fill="#b98a43" d="M14 30v-4q2-3 4 0v4z"/><path fill="#e5cf9e" d="M1 31q15-4 30 0z"/><path stroke="#593b39" stroke-width=".7" d="M16 9V3"/><path fill="#d92b2b" d="M16 3l5 1.700L16 6.500z"/>',
  dates:
    '<ellipse cx="16" cy="25" rx="14" ry="5" fill="#f4f4f4"/><g fill="#7d3f22"><ellipse cx="9" cy="22" rx="4.5" ry="2.8"/><ellipse cx="17" cy="23" rx="4.5" ry="2.8"/><ellipse cx="24" cy="22" rx="4.5" ry="2.8"/><ellipse cx="13" cy="18.5" rx="4.5" ry="2.8"/><ellipse cx="21" cy="18.5" rx="4.5" ry="2.8"/></g>',
  zoolbia:
    '<ellipse cx="16" cy="25" rx="14" ry="5" fill="#f4f4f4"/><g fill="none" stroke="#e08a1e" stroke-width="1.7"><circle cx="11" cy="20" r="5"/><circle cx="11" cy="20" r="2.3"/><circle cx="20" cy="21" r="5"/><circle cx="20" cy="21" r="2.3"/></g><g fill="#b9631a"><ellipse cx="25" cy="18" rx="2.8" ry="1.8"/><ellipse cx="16" cy="14.5" rx="2.8" ry="1.8"/></g>',
  clothesline:
    '<path stroke="#7d4533" stroke-width="1.4" d="M2 4v27M30 4v27"/><path stroke="#593b39" stroke-width=".5" d="M2 6q14 3 28 0"/><path fill="#2f7de1" d="M5 8h2q1 1.5 2 0h2l2 3l-2 1v6H5v-6l-2-1z"/><path fill="#f2c230" d="M14 8.500h6l1 11h-3l-1-7l-1 7h-3z"/><path fill="#d92b2b" d="M23 8h5v9h-5z"/>',
  loom: '<path fill="#7d4533" d="M1 2h3v29H1zM28 2h3v29h-3zM1 2h30v3H1zM1 26h30v3H1z"/><path stroke="#f4ead6" stroke-width=".5" d="M6 5v11M8 5v11M10 5v11M12 5v11M14 5v11M16 5v11M18 5v11M20 5v11M22 5v11M24 5v11M26 5v11"/><path fill="#a3262e" d="M5 15h22v11H5z"/><path fill="#1f4f7a" d="M7 17h18v9H7z"/><path fill="#f2c230" d="M16 18l6 4l-6 4l-6-4z"/>',
  cage: '<path fill="none" stroke="#b98a43" stroke-width="1.1" d="M5 28V14Q5 4 16 4T27 14V28M9 28V8M12.6 28V5M19.4 28V5M23 28V8M5 17h22"/><path fill="#b98a43" d="M4 27h24v3H4zM15 1h2v4h-2z"/>',
  'sewing-machine':
    '<path fill="#7d4533" d="M1 26h30v4H1z"/><path fill="#212121" d="M4 7h20q4 0 4 4v13h2v2H18v-2h4V14H10v4H5z"/><path stroke="#cdc4d6" d="M7.5 18v7"/><circle cx="27" cy="12" r="4" fill="#9b9b9b"/><path stroke="#f2c230" stroke-width=".8" d="M11 10h9"/><path fill="#d92b2b" d="M2 24h16v2H2z"/>',
  'fishing-pole':
    '<path stroke="#a56953" stroke-width="1.1" stroke-linecap="round" d="M29 31L3 4"/><path stroke="#f4f4f4" stroke-width=".4" d="M3 4V29"/><circle cx="3" cy="29" r="1.2" fill="#d92b2b"/><circle cx="24.5" cy="27" r="1.5" fill="#33363d"/>',
  skateboard:
    '<path fill="#635994" d="M1 23q2 0 4 2h22q2-2 4-2v2q-2 3-5 3H6q-3 0-5-3z"/><circle cx="8" cy="29.5" r="2" fill="#f2c230"/><circle cx="24" cy="29.5" r="2" fill="#f2c230"/>',
  backgammon:
    '<path fill="#7d4533" d="M1 12h30l1 18H0z"/><path fill="#e5cf9e" d="M3 14h12v14H2zM17 14h12l1 14H17z"/><path fill="#a3262e" d="M3.5 14h2.500l-1.2 6zM9 14h2.500l-1.2 6zM18 14h2.500l-1.2 6zM23.5 14H26l-1.2 6z"/><path fill="#33363d" d="M5 28h2.500l-1.2-6zM10.5 28H13l-1.2-6zM19 28h2.500l-1.2-6zM25 28h2.500l-1.2-6z"/><circle cx="22" cy="25" r="1.5" fill="#f4f4f4"/><circle cx="9" cy="17" r="1.5" fill="#212121"/>',
  shovel:
    '<path stroke="#a56953" stroke-width="2.2" stroke-linecap="round" d="M16 3v17M12.5 3h7"/><path fill="#9aa0a8" d="M10 18h12v6q0 5-6 7.500q-6-2.5-6-7.500z"/>',
  bottle:
    '<path fill="#8fd0ee" d="M13 6h6v4q4 2 4 6v13q0 2-2 2H11q-2 0-2-2V16q0-4 4-6z"/><path fill="#2f7de1" d="M13 2h6v4h-6zM9 18h14v6H9z"/>',
  lighthouse:
    '<path fill="#f4f4f4" d="M12 10h8l2.5 19h-13z"/><path fill="#d92b2b" d="M11.5 14h9l.6 4.500H10.900zM10.4 23h11.200l.6 4.500H9.800z"/><path fill="#33363d" d="M10.5 9h11v1.500h-11zM12.5 2.500L16 .5l3.5 2z"/><path fill="#fcd53f" d="M12.5 3h7v6h-7z"/><path fill="#8a8178" d="M5 29h22l2 2.500H3z"/>',
  bamboo:
    '<path stroke="#44911b" stroke-width="3" d="M11 31V3M20 31V8"/><path stroke="#2f6f14" stroke-width="1" d="M9 10h4M9 18h4M9 25h4M18 14h4M18 22h4"/><path fill="#86d72f" d="M12 10q7-6 10-4q-3 5-10 4M10 18Q4 12 1 14q3 5 9 4M21 14q6-5 10-3q-4 5-10 3M21 22q6-4 9-2q-3 4-9 2"/>',
  mask: '<path fill="#bfe3f2" d="M7 14q9-4 18 0v7q-9 8-18 0z"/><path fill="none" stroke="#bfe3f2" stroke-width="1.2" d="M7 15L2 11M25 15l5-4M7 20l-5 0M25 20l5 0"/>',
  sabzeh:
    '<path fill="none" stroke="#44911b" stroke-width="1.6" stroke-linecap="round" d="M7 21L5 9M9 21L8.5 7M11.5 21V6M14 21V7M16.5 21V5M19 21V7M21.5 21V6M23.5 21L24.5 8M25.5 21L27.5 10"/><path fill="#f8312f" d="M5 18h22v4H5z"/><path fill="#f4f4f4" d="M3 22h26q-2 7-8 7H11q-6 0-8-7"/>',
  chicken:
    '<path stroke="#ff822d" stroke-width="1.4" stroke-linecap="round" d="M14 25v5M18 25v5M11.5 30h4M16 30h4"/><path fill="#f4f4f4" d="M8 8q4-5 8 0q0 5 4 6q6 0 9-6q2 18-12 18Q5 26 7 14z"/><path fill="#d8d3cc" d="M14 17q6-2 10 0q-3 6-10 0"/><path fill="#f8312f" d="M8 8q-1-4 2-4q1-3 3-1q3-1 2 4zM7.5 13q2 4-1 4q-1.5-2 1-4"/><path fill="#ffb02e" d="M8 10l-5 2l5 2z"/><circle cx="11" cy="10" r="1" fill="#212121"/>',
  cradle:
    '<path fill="#a56953" d="M3 14q13 6 26 0l-3 12q-10 4-20 0z"/><path fill="none" stroke="#7d4533" stroke-width="2" stroke-linecap="round" d="M4 28q12 5 24 0"/><path stroke="#7d4533" stroke-width=".8" d="M10 18l1 8M16 19v8M22 18l-1 8"/>',
  samovar:
    '<path fill="#f2c230" d="M9 8h14q5 7-2 15H11Q4 15 9 8M12 23h8l2 5H10zM8 28h16v2H8zM12 5h8v3h-8z"/><path fill="#e3a13a" d="M13 2h6v3h-6zM22 15h6v2h-2v3h-2v-3h-2z"/><path fill="none" stroke="#e3a13a" stroke-width="1.5" d="M8 11q-5 1-2 6M24 11q3 0 3 3"/>',
  'paper-boat':
    '<path fill="#f4f4f4" d="M2 20H30L25 28H7z"/><path fill="#dfe5ea" d="M16 5L8 20H24z"/><path fill="#cfd6db" d="M16 5V20H24z"/>',
  seeds:
    '<g fill="#d9a441"><ellipse cx="8" cy="28" rx="2.4" ry="1.6"/><ellipse cx="14" cy="29" rx="2.4" ry="1.6"/><ellipse cx="20" cy="28" rx="2.4" ry="1.6"/><ellipse cx="11" cy="25" rx="2.4" ry="1.6"/><ellipse cx="17" cy="25" rx="2.4" ry="1.6"/><ellipse cx="24" cy="30" rx="2.4" ry="1.6"/></g>',
  hay: '<path fill="none" stroke="#7fae3c" stroke-width="2.4" stroke-linecap="round" d="M16 31L4 12M16 31L9 8M16 31L15 5M16 31L22 8M16 31L28 12M16 31L12 10M16 31L25 17M16 31L6 19"/>',
  scarecrow:
    '<path stroke="#7d4533" stroke-width="2" d="M16 12V32M2 15H30"/><path fill="#c2573f" d="M5 13H27V18H21V26H11V18H5z"/><circle cx="16" cy="8" r="4.600" fill="#f0d9a0"/><path fill="#d9a441" d="M8 6H24L20 4Q20 0 16 0T12 4z"/><path stroke="#212121" stroke-width=".8" d="M14 8v.1M18 8v.1M14.500 10.500h3" stroke-linecap="round"/>',
  'street-lamp':
    '<path fill="none" stroke="#4b4f5a" stroke-width="1.4" d="M12 32V6Q12 2 17 2H20"/><path fill="#4b4f5a" d="M18 1h7l1.500 4h-10z"/><path fill="#ffe08a" d="M17 5h9q-1 3.500-4.500 3.500T17 5"/><circle cx="21.500" cy="7" r="9" fill="#ffe08a" opacity=".25"/>',
  stroller:
    '<path fill="#5fa8c9" d="M6 14H27Q27 24 16 24Q7 24 6 14"/><path fill="#2f6fb0" d="M16 14V3Q6 4 6 14z"/><path fill="none" stroke="#4b4f5a" stroke-width="1.600" stroke-linecap="round" d="M27 14L31 8M11 24L9 28M21 24L23 28"/><circle cx="9" cy="28.500" r="3" fill="#33363d"/><circle cx="23" cy="28.500" r="3" fill="#33363d"/>',
  snowball: '<circle cx="16" cy="20" r="11" fill="#fff"/><path fill="#cfe0ec" d="M6 24Q16 34 26 24Q22 31 16 31T6 24"/>',
  'paper-plane':
    '<path fill="#f4f4f4" d="M1 17L30 6L14 22z"/><path fill="#cfd6db" d="M30 6L14 22L17 30z"/><path fill="#b9c3cc" d="M14 22L17 30L19 24z"/>',
  seesaw:
    '<path fill="#d92b2b" d="M12 31L16 21L20 31z"/><path stroke="#f2c230" stroke-width="2.400" stroke-linecap="round" d="M2 25L30 17"/><path stroke="#4b4f5a" stroke-width="1.200" d="M5 24V19M27 18V13"/>',
  barbecue:
    '<path fill="#33363d" d="M3 14H29V19H3zM6 19h2v12H6zM24 19h2v12h-2z"/><path stroke="#ff822d" stroke-width="2" d="M5 14H27" stroke-dasharray="3 1.500"/><path stroke="#9b9b9b" stroke-width=".8" d="M1 11H31"/><g fill="#a3522f"><rect x="6" y="9" width="5" height="4" rx="1"/><rect x="13" y="9" width="5" height="4" rx="1"/><rect x="20" y="9" width="5" height="4" rx="1"/></g>',
  windmill: `<path fill="#e6d3ac" d="M11 12H21L24 32H8z"/><path fill="#a4553a" d="M10 12Q16 4 22 12z"/><path fill="#7d4533" d="M14 25h4v7h-4z"/><g transform="translate(16 12)"><g ${moving('wheel', 1, 0.13)}><path fill="#f4f4f4" stroke="#7d4533" stroke-width=".6" d="M0 0L-3-12H2zM0 0L12-3V2zM0 0L3 12H-2zM0 0L-12 3V-2z"/></g></g><circle cx="16" cy="12" r="1.400" fill="#7d4533"/>`,
  tray: '<path fill="#9aa0a8" d="M1 22Q16 28 31 22L27 27Q16 30 5 27z"/><ellipse cx="16" cy="22" rx="15" ry="3.600" fill="#d3d3d3"/><path fill="#c2573f" d="M8 15h5l-1 6h-3zM19 15h5l-1 6h-3z"/>',
  cane: '<path fill="none" stroke="#7d4533" stroke-width="2" stroke-linecap="round" d="M16 31V6Q16 2 12 2T8 6"/>',
  doll: '<circle cx="16" cy="8" r="6" fill="#eebfaa"/><path fill="#f2c230" d="M9 9Q8 0 16 0T23 9Q20 4 16 4T9 9"/><path fill="#ee7fb0" d="M13 13h6l6 15H7z"/><path stroke="#eebfaa" stroke-width="2.400" stroke-linecap="round" d="M12 16L6 21M20 16l6 5M14 28v3M18 28v3"/>',
  'toy-car':
    '<path fill="#d92b2b" d="M2 18Q3 14 8 14L12 8H22L26 14Q31 15 31 21V24H2z"/><path fill="#bfe3f2" d="M13 10h4v4h-7zM18.500 10h3l2.500 4h-5.500z"/><circle cx="9" cy="25" r="4" fill="#33363d"/><circle cx="24" cy="25" r="4" fill="#33363d"/>',
  easel:
    '<path stroke="#7d4533" stroke-width="1.600" d="M16 1V32M10 20L5 32M22 20L27 32M6 21H26"/><path fill="#f4ead6" stroke="#a56953" d="M6 4H26V20H6z"/><path fill="#5f9a57" d="M7 19L13 11L17 16L20 13L25 19z"/><circle cx="20" cy="8.500" r="2" fill="#f2c230"/>',
  'prayer-rug':
    '<path fill="#3f7d5b" d="M8 22H24L31 31H1z"/><path fill="none" stroke="#f2c230" d="M9.500 23.500H22.500L28 30H4z"/>',
  'stove-with-pot':
    '<rect x="3" y="15" width="26" height="16" rx="1.500" fill="#9aa0a8"/><rect x="7" y="20" width="18" height="8" rx="1" fill="#33363d"/><path fill="#c2573f" d="M8 7H24V13Q24 15 22 15H10Q8 15 8 13z"/><path stroke="#7d2b1f" stroke-width="1.600" stroke-linecap="round" d="M5.500 9H8M24 9h2.500"/><path fill="#e6e9ec" d="M7.500 5.500h17V7h-17z"/>',
  fireworks: [
    [10, 11, '#f8312f'],
    [22, 9, '#fcd53f'],
    [17, 22, '#00a6ed'],
  ]
    .map(
      ([x, y, color]) =>
        `<g stroke="${color}" stroke-width="1.1" stroke-linecap="round" transform="translate(${x} ${y})">${[0, 45, 90, 135, 180, 225, 270, 315].map((angle) => `<path d="M0 2V7" transform="rotate(${angle})"/>`).join('')}</g>`,
    )
    .join(''),
  swing:
    '<path stroke="#7d4533" stroke-width="1.8" stroke-linecap="round" fill="none" d="M3 30L7 3h18l4 27M7 3l3 27M25 3l-3 27"/>',
  'swing-seat':
    '<path stroke="#9b9b9b" stroke-width=".7" d="M12 3.5V23M20 3.5V23"/><rect x="10.5" y="22.5" width="11" height="2" rx=".8" fill="#f8312f"/>',
  'goldfish-bowl': fishbowl(goldfish),
  'goldfish-pair': fishbowl(
    `<g transform="translate(-2 -2) scale(.8)">${goldfish}</g><g transform="translate(6 7) scale(.8)">${goldfish}</g>`,
  ),
  'hot-air-balloon':
    '<path fill="#f8312f" d="M16 1q10 0 10 10q0 5-7 12h-6Q6 16 6 11Q6 1 16 1"/><path fill="#fcd53f" d="M16 1q5 0 5 10q0 6-3 12h-4q-3-6-3-12Q11 1 16 1"/><path stroke="#593b39" stroke-width=".5" d="M13 23l.5 4M19 23l-.5 4"/><rect x="13" y="26.5" width="6" height="4.5" rx="1" fill="#a56953"/>',
}
