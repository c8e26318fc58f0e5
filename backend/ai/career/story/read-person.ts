import { isWritten } from '#backend/ai/hub/words/dictionary.ts'
import type { Piece } from './piece.ts'
import { is, lengthOf, type Told } from './told.ts'
import { written } from './words.ts'
import { isAddress } from './workplaces.ts'

/** What they say needs to know where. */
export const needsPlace = /^(?:کارمند|کارگر|رئیس|مدیر|مسئول|سرپرست|کارشناس|معاون|نماینده|مشاور|تکنسین|استاد)$/

export function readTitle(
  span: readonly Piece[],
  previous: Piece | undefined,
  next: Piece | undefined,
): { told: Told; cost: number } | undefined {
  const said = span.filter(({ kind }) => !/^(?:self|also|now)$/.test(kind))
  const roles = said.filter(({ kind }) => kind === 'role')
  const longs = said.filter(({ kind }) => kind === 'long')
  const isBeing = roles[0]?.isBeing || said.some(({ kind }) => kind === 'am')
  const isAll = said.every((piece) => is(piece, 'role', 'long', 'am') && !piece.isOpen)
  if (!isAll || roles.length !== 1 || roles[0]!.done === 'worked') return undefined
  // «پیک هم با خودم»
  if (!isBeing && span.some((piece) => piece.text === 'هم')) return undefined
  // «گچکارم ۲۰ سال.»
  const isClosed =
    said.at(-1) === longs[0] && next?.mark !== '' && said.filter(({ kind }) => kind !== 'am').length === 2
  if (longs[0] && !(isBeing && (longs[0].time?.isNow || isClosed))) return undefined
  // «دندانپزشکم ۳۰ ساله»: at work, or old?
  if (longs[0]?.time?.isNow && said.indexOf(longs[0]) > 0 && longs[0].time.years! > 17) return undefined
  // «کمک خلبان نه، مهماندار بودم»; «مدیر یه پیج …»: of what?
  if (next?.text === 'نه' || needsPlace.test(roles[0]!.text)) return undefined
  if (!isBeing && next?.mark === '' && is(next, 'place')) return undefined
  // «داشبورد ساختم. مدل پیش‌بینی هم زدیم»
  if (!isBeing && previous && !is(previous, 'person', 'self', 'greeting') && next?.mark === '' && is(next, 'word'))
    return undefined
  // «نوازنده سه تارم و تدریس هم …»
  const [, own = ''] = /\s(\S{2,})م و /.exec(roles[0]!.text) ?? []
  if (own && is(next, 'also') && isWritten(own)) return undefined
  // «من فاطمه هستم، خیاط»
  const isBehindName = !previous || span[0]!.mark !== '' || is(previous, 'person', 'am', 'age', 'greeting', 'city')
  if (!isBeing && !isBehindName) return undefined
  // «تایپ سریع. رازدار.»
  if (!isBeing && roles[0]!.isGuess && previous && !is(previous, 'person', 'self', 'greeting')) return undefined
  return {
    cost: isBeing ? 0.4 : 0.9,
    told: {
      kind: 'title',
      role: roles[0]!.text,
      long: longs[0] && lengthOf(longs[0]),
      isNow: span.some(({ kind }) => kind === 'now'),
      isDeed: roles[0]!.done !== undefined,
    },
  }
}

export function readExperience(
  span: readonly Piece[],
  isApart: boolean,
  previous: Piece | undefined,
): { told: Told; cost: number } | undefined {
  const inner = span.slice(1, -1)
  const isTrade = is(previous, 'role') && !previous!.done
  // «۲۰ سال رو تریلی کار کردم»: its words wait besides.
  const isSpent =
    is(span[0], 'long') &&
    is(span.at(-1), 'worked', 'works') &&
    // «۱۹ سال شیشه‌بری شیرزاد مال خودمه»
    /کار/.test(span.at(-1)!.text) &&
    span.length > 2 &&
    // «۲۲ سال رنگ روغن و پلاستیک کار می‌کنم», «نقاشم ۲۲ سال رنگ روغن …», «۱۰ سال مشهد و نیشابور …»
    (is(span.at(-1), 'works') || isTrade || /^(?:رو|روی|با|تو|توی|در)$/.test(span[1]!.text)) &&
    inner.every(
      (piece, at) =>
        is(piece, 'word', 'also', 'skill', 'and') || is(piece, 'in') || (at === 0 && is(piece, 'with', 'particle')),
    ) &&
    // «۲۰ سال هپکو کار کردم»: in another trade?
    (!isTrade || inner.length > 2 || inner.every(({ text }) => isWritten(written(text))))
  if (isSpent) return { cost: 0.6, told: { kind: 'experience', long: lengthOf(span[0]!), isLone: true } }
  const said = span.filter(({ kind }) => !/^(?:self|also|with)$/.test(kind))
  const [long, other] = said.filter(({ kind }) => kind === 'long')
  const isAll = said.every((piece) => is(piece, 'long', 'experience', 'have', 'works'))
  const tells = said.some((piece) => is(piece, 'experience', 'works'))
  // «نجار هستم. سی سال.»
  const isLone = said.length === 1 && isApart
  return long && !other && isAll && (tells || isLone)
    ? {
        cost: 0.4,
        told: { kind: 'experience', long: lengthOf(long), isLone: !said.some((piece) => is(piece, 'experience')) },
      }
    : undefined
}

export function readOthers(
  span: readonly Piece[],
  previous: Piece | undefined,
  isEnd: boolean,
): { told: Told; cost: number } | undefined {
  const said = span.filter(({ kind }) => !/^(?:self|am|also)$/.test(kind))
  const [first, second] = said
  if (said.length === 1 && is(first, 'greeting')) return { cost: 0, told: { kind: 'greeting' } }
  // «بازنشسته آموزش و پرورش هستم»
  if (first?.text === 'بازنشسته' && is(second, 'place') && said.length === 2)
    return { cost: 0.2, told: { kind: 'aside' } }
  if (said.length === 1 && is(first, 'person')) return { cost: 0.1, told: { kind: 'person', name: first!.text } }
  // «ماهک رضوی، شیراز»
  if (
    said.length === 1 &&
    is(first, 'city') &&
    !isAddress(first!.text) &&
    (!previous || is(previous, 'person', 'age')) &&
    isEnd
  )
    return { cost: 0.1, told: { kind: 'home', city: first!.text } }
  const isHome = is(first, 'home') && is(second, 'city') && said.length === 2
  return isHome && (first!.text !== 'از' || is(previous, 'person', 'am', 'age'))
    ? { cost: 0.1, told: { kind: 'home', city: second!.text } }
    : undefined
}
