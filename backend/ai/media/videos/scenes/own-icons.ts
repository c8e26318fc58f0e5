// What no icon of the package shows, drawn like them on 32 × 32.

const berry = (x: number, y: number) => `<circle cx="${x}" cy="${y}" r="1.1" fill="#ca0b4a"/>`

export const ownIcons: Record<string, string> = {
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
  'haft-sin':
    '<path fill="#ca0b4a" d="M5 18h22l5 12H0z"/><path fill="#ffdea7" d="M6.5 20h19l3.5 8H3z"/><circle cx="8" cy="19" r="3.5" fill="#f8312f"/><path fill="#8fd0ee" d="M13 15h6q3 8-3 8t-3-8"/><path fill="#ff822d" d="M14 19q2-2 4 0q-2 2-4 0"/><path fill="#44911b" d="M22 22l-.5-8h1.5l1 8z"/><path fill="#8d65c5" d="M20.5 15q2-10 4 0z"/><circle cx="10" cy="26" r="1.8" fill="#7d4533"/><circle cx="16" cy="26" r="1.8" fill="#44911b"/><circle cx="22" cy="26" r="1.8" fill="#f2c230"/>',
  samovar:
    '<path fill="#f2c230" d="M9 8h14q5 7-2 15H11Q4 15 9 8M12 23h8l2 5H10zM8 28h16v2H8zM12 5h8v3h-8z"/><path fill="#e3a13a" d="M13 2h6v3h-6zM22 15h6v2h-2v3h-2v-3h-2z"/><path fill="none" stroke="#e3a13a" stroke-width="1.5" d="M8 11q-5 1-2 6M24 11q3 0 3 3"/>',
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
    '<path stroke="#7d4533" stroke-width="1.8" stroke-linecap="round" fill="none" d="M3 30L7 3h18l4 27M7 3l3 27M25 3l-3 27"/><path stroke="#9b9b9b" stroke-width=".7" d="M12 3.5V23M20 3.5V23"/><rect x="10.5" y="22.5" width="11" height="2" rx=".8" fill="#f8312f"/>',
  'goldfish-bowl':
    '<path fill="#d5ecf7" d="M9 6h14v3q6 3 6 10q0 10-13 10T3 19q0-7 6-10z"/><path fill="#8fd0ee" d="M4 15h24q1 2 1 4q0 10-13 10T3 19q0-2 1-4"/><path fill="#ff822d" d="M8 20q5-5 11 0l4-3v7l-4-3q-6 5-11-1"/><circle cx="11" cy="19.6" r=".8" fill="#212121"/><path fill="#fff" d="M8 5h16v1.8H8z"/>',
  'hot-air-balloon':
    '<path fill="#f8312f" d="M16 1q10 0 10 10q0 5-7 12h-6Q6 16 6 11Q6 1 16 1"/><path fill="#fcd53f" d="M16 1q5 0 5 10q0 6-3 12h-4q-3-6-3-12Q11 1 16 1"/><path stroke="#593b39" stroke-width=".5" d="M13 23l.5 4M19 23l-.5 4"/><rect x="13" y="26.5" width="6" height="4.5" rx="1" fill="#a56953"/>',
}
