import { type Drawn, snoring } from './figures.ts'
import { drawIcon } from './icons.ts'
import { moving } from './moving.ts'

/** The head that shows each, how it is coloured, and where its eyes are on 32 × 32. */
export const heads: Record<string, [icon: string, color: string, left: number, right: number, y: number]> = {
  cat: ['cat-face', '#ffb02e', 12, 20, 18.5],
  dog: ['dog-face', '#f3c07b', 13, 19, 13.5],
  cow: ['cow-face', '#d3d3d3', 12, 20, 14.5],
  pig: ['pig-face', '#ff8687', 12, 20, 15.5],
  mouse: ['mouse-face', '#cdc4d6', 12, 20, 22.5],
  rabbit: ['rabbit-face', '#cdc4d6', 12, 20, 18.5],
  tiger: ['tiger-face', '#ff822d', 12, 20, 15],
  monkey: ['monkey-face', '#7d4533', 13, 19, 15.5],
  bear: ['bear', '#a56953', 12, 20, 16.5],
  panda: ['panda', '#f4f4f4', 12, 20, 16.5],
  'polar-bear': ['polar-bear', '#f4f4f4', 12, 20, 16.5],
  koala: ['koala', '#9b9b9b', 10, 22, 17.5],
  fox: ['fox', '#ff822d', 12, 19, 18.5],
  wolf: ['wolf', '#9b9b9b', 12, 20, 15.5],
  lion: ['lion', '#ffb02e', 12, 20, 14.5],
  hamster: ['hamster', '#f3ad61', 12, 20, 19.5],
  unicorn: ['unicorn', '#e1d8ec', 12, 12, 14],
  frog: ['frog', '#00d26a', 9.5, 22.5, 8.5],
  boar: ['boar', '#6d4534', 13, 13, 14],
  raccoon: ['raccoon', '#9b9b9b', 12, 20, 19.5],
}

/** Their own pictures show nothing but a head. */
const headOnly = new Set('bear panda polar-bear koala fox wolf lion hamster raccoon unicorn frog boar'.split(' '))

export type Rest = 'standing' | 'sitting' | 'sleeping' | 'eating'

export const canRest = (icon: string) => icon in heads

export const hasBodyDrawn = (icon: string, rest: Rest) => icon in heads && (rest !== 'standing' || headOnly.has(icon))

/** From head to tail, 200 high while it stands. */
export function drawAnimal(
  icon: string,
  rest: Rest,
  { color, isWalking }: { color?: string | undefined; isWalking?: boolean },
): Drawn {
  const [face, own, ...eyes] = heads[icon]!
  const fur = color ?? own
  const dark = face === 'panda' ? '#533566' : fur
  const head = (x: number, y: number) =>
    `<svg x="${x - 66}" y="${y - 132}" width="132" height="132" viewBox="0 0 32 32">${drawIcon(face, { size: 32, x: 16, y: 32, color, main: own })}${rest === 'sleeping' ? lids(eyes, fur) : color === '#33363d' ? shining(eyes) : ''}</svg>`
  const shade = '<g opacity=".14">'
  const hasTail = !/bear|panda|koala|hamster|frog|rabbit/.test(icon)
  const leg = (x: number, start: number) =>
    `<g transform="translate(${x} -70)"><g ${isWalking ? moving('swing', 22, 1.2, start) : ''}><path d="M0 0V56" stroke="${dark}" stroke-width="28" stroke-linecap="round"/></g></g>`
  if (rest === 'sleeping')
    return {
      drawing: `<g ${moving('breathe', 0.05, 0.3)}><path d="M-100 0Q-110-100 20-100Q130-100 130 0z" fill="${dark}"/>${shade}<path d="M60 0Q130-10 118-60Q150 0 60 0z"/></g></g>
        ${hasTail ? `<path d="M118-16Q80 6-10-10" fill="none" stroke="${fur}" stroke-width="24" stroke-linecap="round"/>` : ''}${head(-72, 2)}${snoring(-10, -120)}`,
      width: 270,
      height: 160,
    }
  if (rest === 'sitting')
    return {
      drawing: `${hasTail ? `<path d="M60-14Q130-10 116-70" fill="none" stroke="${dark}" stroke-width="22" stroke-linecap="round"/>` : ''}<g ${moving('breathe', 0.02, 0.4)}><path d="M-70 0Q-70-150 0-150Q70-150 74 0z" fill="${fur}"/>
        ${shade}<path d="M-20 0V-60M20 0V-60" stroke="#000" stroke-width="5"/></g><ellipse cx="-24" cy="-8" rx="24" ry="12" fill="${dark}"/><ellipse cx="24" cy="-8" rx="24" ry="12" fill="${dark}"/>${head(0, -98)}</g>`,
      width: 200,
      height: 230,
    }
  const tail = `<g transform="translate(92 -112)"><g ${moving('swing', 10, 0.6)}><path d="M0 0Q50-10 44-62" fill="none" stroke="${dark}" stroke-width="22" stroke-linecap="round"/></g></g>`
  return {
    drawing: `${hasTail ? tail : icon === 'rabbit' ? `<circle cx="112" cy="-106" r="19" fill="${fur}"/>` : ''}
      ${leg(78, 0)}${leg(-28, 0.5)}<path d="M-60-100Q-60-148 0-148H60Q108-148 108-96Q108-52 60-52H0Q-60-52-60-100z" fill="${fur}"/>${leg(52, 0.5)}${leg(-50, 0)}${rest === 'eating' ? `<path d="M-50-100L-96-60" stroke="${fur}" stroke-width="50" stroke-linecap="round"/><g ${moving('float', 4, 0.9)}>${head(-112, -6)}</g>` : head(-74, -84)}`,
    width: 260,
    height: 216,
  }
}

/** Dark eyes would be lost in black fur. */
const shining = ([left, right, y]: number[]) =>
  [left!, right!]
    .map(
      (x) =>
        `<ellipse cx="${x}" cy="${y}" rx="1.8" ry="2.2" fill="#f2c230"/><ellipse cx="${x}" cy="${y}" rx=".8" ry="1.9" fill="#212121"/>`,
    )
    .join('')

const lids = ([left, right, y]: number[], fur: string) =>
  [left!, right!]
    .map(
      (x) =>
        `<ellipse cx="${x}" cy="${y}" rx="1.7" ry="2.1" fill="${fur}"/><path d="M${x - 1.6} ${y}q1.6 1.5 3.2 0" fill="none" stroke="#33262a" stroke-width=".8" stroke-linecap="round"/>`,
    )
    .join('')
