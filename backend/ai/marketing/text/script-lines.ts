import type { Brief } from './brief.ts'
import { type Fact, factOf, isPriced, matterOf } from './facts.ts'
import { closingsOf } from './invitations.ts'
import type { Request } from './read-request.ts'
import { isGoods, ofGoods, picturesOf } from './things.ts'

/** What is said, what stands on the picture meanwhile, and what one sees. */
interface Line {
  spoken: string
  written: string
  /** None: whoever speaks. */
  picture?: string
}

const pictures: Partial<Record<Fact['about'], string>> = {
  price: 'همان چیز، با قیمت درشت روی تصویر',
  offer: 'همان چیز، با این نوشتهٔ درشت',
  delivery: 'بستهٔ آماده یا پیک',
  place: 'ورودی یا تابلوی آنجا',
  time: 'همین نوشته، درشت روی تصویر',
  phone: 'همین شماره، درشت روی تصویر',
}

const offered: Fact['about'][] = ['price', 'offer', 'phone', 'delivery']
export const isOfferedIn = ({ subject, facts }: Request) =>
  [subject, ...facts.map(({ text }) => text)].some((text) => offered.includes(matterOf(text)))

const person =
  /(?<!\p{L})(?:مادربزرگ|پدربزرگ|مامان‌?بزرگ|بابابزرگ|مادر|پدر|مامان|بابا|همسر|شوهر|خواهر|برادر|داداش|پسر|دختر|دوست|نوه|معلم|پرستار|همکار|عمو|دایی|خاله|عمه)(?:‌?ها)?/u
const animal = /(?<!\p{L})(?:سگ|گربه|پرنده|طوطی|قناری|خرگوش)/u

function pictureOf(line: string): string | undefined {
  if (/می‌\S+م$| (?:کن|بزن|بذار|بریز)$/.test(line)) return 'همین کار، از نزدیک'
  if (isPriced(line) || /[\d۰-۹]/.test(line)) return pictures.time
  const [who] = person.exec(line) ?? animal.exec(line) ?? []
  return who && `عکس یا فیلمی از ${who}`
}

/** What its user tells, word for word: what they list is said as it was listed. */
export function linesFor({ language }: Brief, request: Request): Line[] {
  const { subject, facts, isTold } = request
  const said = [factOf(subject), ...facts].flatMap((fact) =>
    isTold ? fact.text.split(/[،؛]\s+/).map((text) => ({ ...fact, text })) : fact,
  )
  const shown = picturesOf(subject) ?? (isGoods(subject) ? ofGoods : [])
  let seen = 0
  const lines = said.map(({ text, about }, index): Line => {
    const ofThing = (index > 0 && pictures[about]) || (shown[seen++ % shown.length] ?? pictureOf(text))
    return { spoken: text, written: text.replace(/\.$/, ''), picture: isTold ? pictureOf(text) : ofThing }
  })
  const closings = language === 'fa' ? closingsOf(request).slice(0, 1) : []
  return [...lines, ...closings.map((spoken) => ({ spoken, written: '' }))]
}
