import { drawIcon } from './icons.ts'
import { moving } from './moving.ts'
import type { Of } from './vocabulary.ts'

type Who = Of<'person'>['who']

export const tone = 'medium'
const [skin, hair, grayHair, lips] = ['#c68d7b', '#593b39', '#b9b3ad', '#990838']
const trousers = '#3d4663'

/** Of two men one has a beard, of two women one has curls. */
const others: Partial<Record<Who, string>> = { man: 'man-beard', woman: 'woman-curly-hair' }
const heights: Partial<Record<Who, number>> = { boy: 0.74, girl: 0.74, baby: 0.5 }
const eyes: Partial<Record<Who, number>> = { boy: 18.2, girl: 18.2, baby: 19.4 }

/** Of whoever is "behind" something only the upper part shows. */
export type Posture =
  | 'standing'
  | 'working'
  | 'walking'
  | 'running'
  | 'playing'
  | 'dancing'
  | 'sitting'
  | 'on-floor'
  | 'behind'
  | 'lying'
  | 'flat'

interface PersonLook {
  who: Who
  posture: Posture
  shirt: string
  isTwin?: boolean
  look?: Of<'look'>['look'] | undefined
  mood?: Of<'mood'>['mood'] | undefined
  /** Icons of what is on the head or before the eyes. */
  worn?: { icon: string; color?: string | undefined }[]
  /** Drawn in the hands, around the middle of its lower edge. */
  held?: string
}

export interface Drawn {
  drawing: string
  width: number
  height: number
}

export const heightOf = (who: Who) => heights[who] ?? 1

/** From head to foot, as tall as 400; nothing for a look that nobody of the kind is drawn with. */
export function drawPerson(person: PersonLook): Drawn | undefined {
  const { who, look, shirt, isTwin, worn = [], held = '' } = person
  const { posture } = person
  const grown = { boy: 'man', girl: 'woman' }[who as string] ?? who
  if (look === 'long-hair' || (look && grown !== 'man' && grown !== 'woman')) return undefined
  if (look && grown !== who && /beard|bald|white/.test(look)) return undefined
  const face = look ? `${grown}-${look}` : (isTwin && others[who]) || who
  const mood = posture === 'lying' ? 'sleeping' : person.mood
  const at = (!look && eyes[who]) || 17
  const head = `<svg x="-75" y="-276" width="150" height="150" viewBox="0 0 32 32" overflow="visible">
    ${drawIcon(`${face}-${tone}`, { size: 32, x: 16, y: 32 })}${mood ? moodOf(mood, at) : ''}${worn.map((part) => headPart(part, at)).join('')}</svg>`
  const scale = heightOf(who)
  if (who === 'baby') return scaled(swaddled(head, shirt), scale)
  if (posture === 'lying') return scaled(lying(head, shirt), scale)
  if (posture === 'flat') {
    const { drawing, width, height } = drawPerson({ ...person, posture: 'standing' })!
    const lying = `<g transform="translate(${height / 2} ${-width * 0.4}) rotate(-90)">${drawing}</g>`
    return { drawing: lying, width: height, height: width * 0.8 }
  }
  const isLong = who === 'woman' || who === 'old-woman'
  const torso = isLong
    ? 'M-76 48L-56-96Q-54-134-26-136H26Q54-134 56-96L76 48z'
    : 'M-58 6V-98Q-58-134-28-136H28Q58-134 58-98V6z'
  const body = `<path d="M-16-150h32v30h-32z" fill="${skin}"/><path d="${torso}" fill="${shirt}"/>`
  return scaled(
    onLegs(`${held ? '' : arms(posture, shirt)}${body}${head}${held ? holding(shirt, held) : ''}`, posture, isLong),
    scale,
  )
}

/** Somebody whose picture shows them down to the hips: a trade, a character. */
export function drawDressed(
  icon: string,
  posture: Posture,
  { color, isOld, held }: { color?: string | undefined; isOld?: boolean; held?: string } = {},
): Drawn {
  const robe = robes[icon.replace(/^(wo)?man-(?!in|with)|-medium$/g, '')]
  const upper = drawIcon(icon, { size: 340, y: 20, color })
  const skirt =
    robe && !['behind', 'on-floor', 'sitting'].includes(posture)
      ? `<path d="M-112-8L-128 118Q0 136 128 118L112-8z" fill="${color ?? robe}"/>`
      : ''
  const hands = held
    ? `${held}<circle cx="-32" cy="-26" r="16" fill="${skin}"/><circle cx="32" cy="-26" r="16" fill="${skin}"/>`
    : ''
  const drawn = onLegs(skirt + (isOld ? withGrayHair(upper) : upper) + hands, posture, skirt !== '')
  // Their heads are smaller, and they have broader shoulders.
  return scaled({ ...drawn, width: 250, height: drawn.height + 40 }, 0.9)
}

/** What those wear who show no trousers. */
const robes: Record<string, string> = {
  'woman-with-headscarf': '#8d65c5',
  'woman-with-veil': '#f4f4f4',
  princess: '#8d65c5',
  judge: '#212121',
  student: '#212121',
  mage: '#0074ba',
  'pregnant-woman': '#8d65c5',
}

export const scaled = ({ drawing, width, height }: Drawn, scale: number): Drawn => ({
  drawing: scale === 1 ? drawing : `<g transform="scale(${scale})">${drawing}</g>`,
  width: width * scale,
  height: height * scale,
})

const limb = (x: number, y: number, move: string, drawing: string) =>
  `<g transform="translate(${x} ${y})"><g ${move}>${drawing}</g></g>`

/** How far legs and arms swing, and how often. */
const gaits: Partial<Record<Posture, [degrees: number, pace: number]>> = {
  walking: [20, 0.9],
  running: [38, 1.6],
  playing: [26, 1.1],
  dancing: [12, 1.2],
}

const shoe = '<path d="M-30 128q0-26 28-26t28 26z" fill="#33363d"/>'

function onLegs(upper: string, posture: Posture, isLong: boolean): Drawn {
  const [degrees, pace] = gaits[posture] ?? [0, 1]
  const leg = `<path d="M0 0V100" stroke="${trousers}" stroke-width="42" stroke-linecap="round"/>${shoe}`
  const shin = `<path d="M0 12V84" stroke="${trousers}" stroke-width="40" stroke-linecap="round"/><path d="M-28 108q0-24 28-24t28 24z" fill="#33363d"/>`
  const legs = {
    behind: '',
    sitting: `${limb(-30, 0, '', shin)}${limb(30, 0, '', shin)}`,
    'on-floor': `<path d="M-40 14Q-112 30-60 40H30M40 14Q112 30 60 40H-30" fill="none" stroke="${trousers}" stroke-width="36" stroke-linecap="round" stroke-linejoin="round"/>`,
  }[posture as string]
  const hips = { behind: 0, sitting: 108, 'on-floor': 58 }[posture as string] ?? 128
  const walking = `${limb(-28, 0, degrees ? moving('swing', degrees, pace, 0.15) : '', leg)}${limb(28, 0, degrees ? moving('swing', degrees, pace, 0.65) : '', leg)}`
  const move = degrees ? moving('hop', posture === 'walking' ? 7 : 16, pace * 2) : moving('breathe', 0.008, 0.4)
  // Legs hang before the seat, and below a coat.
  const drawing = posture === 'sitting' ? upper + legs : (legs ?? walking) + upper
  return {
    drawing: `<g ${move}><g transform="translate(0 ${-hips})${posture === 'running' ? ' rotate(-7)' : ''}">${drawing}</g></g>`,
    width: degrees > 20 ? 220 : isLong ? 180 : 170,
    height: 265 + hips,
  }
}

function arms(posture: Posture, shirt: string): string {
  const arm = `<path d="M0 0V84" stroke="${shirt}" stroke-width="34" stroke-linecap="round"/><path d="M0 0V84" stroke="#000" stroke-opacity=".14" stroke-width="34" stroke-linecap="round"/><circle cy="104" r="17" fill="${skin}"/>`
  const isWorking = posture === 'working'
  const [degrees, pace] = isWorking ? [12, 1.1] : (gaits[posture] ?? [2, 0.3])
  const rest = posture === 'dancing' ? 140 : isWorking ? 62 : 12
  return [-1, 1]
    .map((side) =>
      limb(
        side * 58,
        -110,
        `transform="rotate(${isWorking ? -rest : -side * rest})"`,
        `<g ${moving('swing', degrees, pace, side > 0 ? 0.65 : 0.15)}>${arm}</g>`,
      ),
    )
    .join('')
}

/** Both hands before the body. */
const holding = (shirt: string, held: string) =>
  `<path d="M-52-108Q-90-50-44-42M52-108Q90-50 44-42" fill="none" stroke="${shirt}" stroke-width="32" stroke-linecap="round"/><path d="M-52-108Q-90-50-44-42M52-108Q90-50 44-42" fill="none" stroke="#000" stroke-opacity=".1" stroke-width="32" stroke-linecap="round"/>
  <g ${moving('swing', 2.5, 0.5)}>${held}</g><circle cx="-42" cy="-38" r="15" fill="${skin}"/><circle cx="42" cy="-38" r="15" fill="${skin}"/>`

/** As babies lie, wherever they are. */
const swaddled = (head: string, blanket: string): Drawn => ({
  drawing: `<g ${moving('breathe', 0.03, 0.4)}><path d="M-90-8Q-120-150 0-140Q200-120 230-50Q230 0 150 0z" fill="${blanket}"/><path d="M-40-4Q-10-70-40-132M40-2Q70-70 40-136" stroke="#fff" stroke-opacity=".5" stroke-width="12" fill="none"/></g><g transform="translate(-92 -78) rotate(-68) scale(1.15)"><g transform="translate(0 200)">${head}</g></g>`,
  width: 440,
  height: 190,
})

/** Under a blanket, with the head on a pillow. */
const lying = (head: string, blanket: string): Drawn => ({
  drawing: `<path d="M-215-4Q-225-62-150-60Q-75-62-85-4z" fill="#f4f4f4"/><g transform="translate(-150 -72) rotate(-62)"><g transform="translate(0 200)">${head}</g></g>
    <g ${moving('breathe', 0.05, 0.3)}><path d="M-108 0Q-118-98-20-100H130Q215-96 215 0z" fill="${blanket}"/><path d="M-108 0Q-118-98-20-100H10Q-70-84-66 0z" fill="#fff" opacity=".35"/></g>${snoring(-60, -150)}`,
  width: 440,
  height: 190,
})

export const snoring = (x: number, y: number) =>
  `<g transform="translate(${x} ${y})"><g ${moving('rise', 60, 0.3, 0.4)}>${drawIcon('zzz', { size: 60 })}</g></g>`

/** Each with its middle, lower edge and size on a head of 32 × 32. */
const headParts: Record<string, [number, number, number]> = {
  'womans-hat': [16, 15, 34],
  'billed-cap': [15, 13, 27],
  'army-helmet': [16, 13, 30],
  'graduation-cap': [16, 15, 28],
  headphone: [16, 27, 31],
  crown: [16, 9, 17],
  scarf: [16, 45, 20],
  mask: [16, 31, 19],
}

export const canBeWorn = (icon: string) => icon in headParts || /glasses/.test(icon)

function headPart({ icon, color }: { icon: string; color?: string | undefined }, eyes: number): string {
  const [x, y, size] = headParts[icon] ?? [16, eyes + 10, 20]
  return drawIcon(icon, { size, x, y, color })
}

const lids = (y: number) =>
  [11.6, 20.4]
    .map(
      (x) =>
        `<ellipse cx="${x}" cy="${y}" rx="3.1" ry="2" fill="${skin}"/><path d="M${x - 2} ${y}q2 1.6 4 0" fill="none" stroke="${hair}" stroke-width=".7" stroke-linecap="round"/>`,
    )
    .join('')

const frown = `<ellipse cx="16" cy="24.2" rx="3.7" ry="1.7" fill="${skin}"/><path d="M13.5 25.2q2.5-2.2 5 0" fill="none" stroke="${lips}" stroke-width=".9" stroke-linecap="round"/>`

const tears = (y: number) =>
  [10.6, 21.4]
    .map((x) => `<g ${moving('fall', 5, 0.8)}><path d="M${x} ${y + 2}q-1.5 2.4 0 3.4q1.5-1 0-3.4" fill="#26c9fc"/></g>`)
    .join('')

const above = (icon: string) => `<g ${moving('float', 1, 0.5)}>${drawIcon(icon, { size: 11, x: 35, y: 7 })}</g>`

function moodOf(mood: Of<'mood'>['mood'], eyes: number): string {
  return {
    sleeping: lids(eyes),
    sad: frown,
    angry: frown + above('anger-symbol'),
    crying: frown + tears(eyes),
    thinking: above('thought-balloon'),
    singing: above('musical-notes'),
    loving: above('red-heart'),
  }[mood]
}

export const withGrayHair = (drawing: string) => drawing.replaceAll(hair, grayHair)
