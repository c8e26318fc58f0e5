import { drawAfloat, drawIcon } from './icons.ts'
import type { Of } from './vocabulary.ts'

type Who = Of<'person'>['who']

export const tone = 'medium'
const [skin, hair, grayHair, lips] = ['#c68d7b', '#593b39', '#b9b3ad', '#990838']

/** Of two men one has a beard, of two women one has curls. */
const others: Partial<Record<Who, string>> = { man: 'man-beard', woman: 'woman-curly-hair' }
const heights: Partial<Record<Who, number>> = { boy: 0.8, girl: 0.8, baby: 0.65 }
const eyes: Partial<Record<Who, number>> = { boy: 18.2, girl: 18.2, baby: 19.4 }

export interface Portrait {
  shirt: string
  isTwin?: boolean
  look?: Of<'look'>['look'] | undefined
  mood?: Of<'mood'>['mood'] | undefined
  /** Icons of what is on the head or before the eyes. */
  worn?: { icon: string; color?: string | undefined }[]
  /** Drawn in the hands. */
  held?: string
}

/** Down to the chest, around the middle of its lower edge; nothing for a look that nobody of the kind is drawn with. */
export function drawPortrait(
  who: Who,
  { shirt, isTwin, look, mood, worn = [], held = '' }: Portrait,
): string | undefined {
  if (look === 'long-hair' || (look && who !== 'man' && who !== 'woman')) return undefined
  const face = look ? `${who}-${look}` : (isTwin && others[who]) || who
  const onHead = (part: { icon: string; color?: string | undefined }) => headPart(part, eyes[who] ?? 17)
  const head = `<svg x="-165" y="-525" width="330" height="330" viewBox="0 0 32 32" overflow="visible">
    ${drawIcon(`${face}-${tone}`, { size: 32, x: 16, y: 32 })}${mood ? moodOf(mood, eyes[who] ?? 17) : ''}${worn.map(onHead).join('')}</svg>`
  const body = `<path d="M-165 0q10-215 165-225q155 10 165 225z" fill="${shirt}"/>`
  return `<g transform="scale(${heights[who] ?? 1})">${body}${head}${held}</g>`
}

export const heightOf = (who: Who) => heights[who] ?? 1

/** Each with its middle, lower edge and size on a head of 32 × 32. */
const headParts: Record<string, [number, number, number]> = {
  'womans-hat': [16, 15, 34],
  'billed-cap': [15, 13, 27],
  'army-helmet': [16, 13, 30],
  'graduation-cap': [16, 15, 28],
  headphone: [16, 27, 31],
  crown: [16, 9, 17],
  scarf: [16, 45, 20],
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
  [10.6, 21.4].map((x) => `<path d="M${x} ${y + 2}q-1.5 2.4 0 3.4q1.5-1 0-3.4" fill="#26c9fc"/>`).join('')

const above = (icon: string) => drawIcon(icon, { size: 11, x: 35, y: 7 })

function moodOf(mood: Of<'mood'>['mood'], eyes: number): string {
  return {
    sleeping: lids(eyes) + above('zzz'),
    sad: frown,
    angry: frown + above('anger-symbol'),
    crying: frown + tears(eyes),
    thinking: above('thought-balloon'),
    singing: above('musical-notes'),
    loving: above('red-heart'),
  }[mood]
}

/** From head to foot; the old have grey hair, the young are smaller. */
export function drawFigure(who: Who, deed: Of<'deed'>['deed']): string {
  const isOld = who === 'old-man' || who === 'old-woman'
  const grown = { boy: 'man', girl: 'woman', baby: 'person', 'old-man': 'man', 'old-woman': 'woman' }
  const icon = `${who in grown ? grown[who as keyof typeof grown] : who}-${deed}-${tone}`
  const drawing = drawAfloat(icon, { size: 430 * (heights[who] ?? 1) })
  return isOld ? withGrayHair(drawing) : drawing
}

export const withGrayHair = (drawing: string) => drawing.replaceAll(hair, grayHair)
