import { numberNames } from '#backend/ai/hub/guard/number-names.ts'
import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import { latinDigits, persianDigits } from '#backend/core/digits.ts'
import { about, asPair, inPersianDigits, type LineEdit, placesOf, written } from './line-changes.ts'
import { isRow } from './lines.ts'
import { isMoment, readFigure, readMoment, readPair } from './numbers.ts'
import { endsInVerb, isPersian } from './sentences.ts'

// «… رو بکن …»: words or amounts of a line that others take the place of.

const digits = '[\\d۰-۹]+(?:[.,٫٬/:][\\d۰-۹]+)*'
const numeral = `(?:${digits}|${[...numberNames.keys()].filter((word) => word > 'z').join('|')}|هزار|میلیون|ملیون|میلیارد|نیم|نصف)`
/** «۲ میلیون و پانصد هزار» */
const figure = `(?<![\\p{L}\\p{N}‌])${numeral}(?:(?: و)? ${numeral})*(?![\\p{L}\\p{N}‌])`
const figures = new RegExp(figure, 'gu')
/** «یک نفر دیگر» and «سه شنبه» are no amounts. */
export const isAmount = (said: string) =>
  new RegExp(`^(?!(?:یک|یه) (?!هزار|میلیون|میلیارد|و )|\\S+ شنبه)${figure}`, 'u').test(said)

/** «جریمه را بکن دو هزار تومان»: the only sum that the line gives, wherever it stands in it. */
const otherAmount =
  (words: string, said: string): LineEdit =>
  (lines) => {
    const at = about(words, lines)
    const [number = ''] = said.match(figures) ?? []
    const unit = said.slice(number.length)
    const isScaled = (text: string) => /هزار|میلی/.test(text)
    const isYear = (text: string) => /^[\d۰-۹]{4}$/.test(text)
    const alike = [...(lines[at]?.matchAll(figures) ?? [])].filter(({ 0: one, index }) =>
      unit
        ? lines[at]!.slice(index + one.length).startsWith(unit)
        : isScaled(one) === isScaled(said) && isYear(one) === isYear(said),
    )
    const end = lines[at]?.replace(/ (?:تومان|تومن)$/, '').length
    const found = alike.length > 1 && !unit ? alike.filter(({ 0: one, index }) => index + one.length === end) : alike
    const [one] = found
    // «از ۴۰۰ تا ۶۰۰ هزار تومان» gives two.
    if (!one || found.length > 1 || /(?:تا|بشه) $/.test(lines[at]!.slice(0, one.index))) return undefined
    const told = /\d/.test(one[0]) || !isPersian(lines[at]!) ? number : persianDigits(number)
    return lines.with(at, lines[at]!.slice(0, one.index) + told + lines[at]!.slice(one.index + one[0].length))
  }

const hours = /\d{1,2}(?::\d{2})? تا \d{1,2}(?::\d{2})?/g
/** «پنجشنبه را بکن ۸ تا ۱۳»: the only hours that the line gives. */
const otherHours =
  (words: string, said: string): LineEdit =>
  (lines) => {
    const at = about(words, lines)
    const [found, ...more] = [...latinDigits(lines[at] ?? '').matchAll(hours)]
    const { 0: old, index = 0 } = found ?? { 0: '' }
    return old && more.length === 0
      ? lines.with(at, lines[at]!.slice(0, index) + written(said) + lines[at]!.slice(index + old.length))
      : undefined
  }

export function instead(old: string, said: string): LineEdit | undefined {
  if (said.replace(hours, '') === '' && said !== '' && !/\d/.test(old)) return otherHours(old, said)
  // «سابقه را بکن ۱۲» puts no number in the place of a word, but in that of its number.
  // «کولر روی ۲۵ رو بکن ۲۶ درجه» changes nothing but that number.
  const hasUnit = said.replace(figures, '') !== ''
  if (isAmount(said) && (hasUnit ? !isAmount(old) : !old.match(figures))) {
    return (lines) => (/^\d/.test(said) ? amount(old, said)(lines) : undefined) ?? otherAmount(old, said)(lines)
  }
  if (
    (/\d/.test(old) ? !said.match(figures) : /\d/.test(said)) ||
    /^(?:این|آن|اون|متن|همه|رنگ|فونت|(?:اسم|نام|قیمت|مبلغ)ش(?!\p{L}))/u.test(old)
  )
    return undefined
  // «ساعت ۱۵ رو بکن ۱۶», «۳ جلسه غیبت رو بکن ۴ جلسه»
  const [number] = /^\d+/.exec(said) ?? []
  const counted = number && old.replace(/\d+/, number)
  const other = counted && (said === number || counted.startsWith(`${said} `)) ? counted : said
  return (lines) => {
    const inDigits = lines.some((text) => /[۰-۹]/.test(text)) || isPersian(other) ? inPersianDigits : String
    const changed = lines.map((text) => text.replace(placesOf(old), () => inDigits(other)))
    // «نظافت بشه هفته‌ای سه بار»: what is new may not stand there already, beside what it takes the place of.
    const added = other.split(' ').filter((word) => word.length > 2 && !old.includes(word))
    const isDoubled = (text: string, index: number) =>
      text !== changed[index] && added.some((word) => placesOf(word).test(latinDigits(text.replace(placesOf(old), ''))))
    if (lines.some(isDoubled)) return undefined
    if (changed.some((text, index) => text !== lines[index])) return changed
    // «سال ۱۳۷۲ رو بکن ۱۳۷۴», where only the year stands there
    const [, bare] = /^\S+ (\d+)$/.exec(old) ?? []
    return bare && /^\d+$/.test(said) ? instead(bare, said)?.(lines) : undefined
  }
}

/** «قیمت آش رو ۳۵ هزار تومان کن»: the amount at the end of the only line that speaks of it. */
export const amount =
  (words: string, said: string): LineEdit =>
  (lines) => {
    // «فروش کرج ۹۰ میلیون بوده»: what all lines are about stands in the title.
    const at = [words, words.replace(/^\S+ /, '')].map((one) => about(one, lines)).find((index) => index >= 0) ?? -1
    const line = at >= 0 ? asPair(lines[at]!) : ''
    const { value = '' } = readPair(line) ?? readFigure(line) ?? {}
    if (!/^[\d۰-۹]/.test(value) || !/^\d/.test(said) || value.split(' ').length > 4) return undefined
    // A table may tell in its head that these are thousands.
    if (!/\p{L}/u.test(value) && /هزار|میلیون|میلیارد/.test(said)) return undefined
    const written = persianDigits(said)
    const unit = /(?:هزار|میلیون|میلیارد)$/.test(said)
      ? (/ (?!هزار|میلیون|میلیارد)\p{L}+$/u.exec(value)?.[0] ?? '')
      : ''
    const told = /\p{L}/u.test(said) ? written + unit : value.replace(/^[\d۰-۹.,٬٫]+/, written)
    return lines.with(at, lines[at]!.slice(0, -value.length) + told)
  }

/** «ناهار رو بکن جوجه کباب» says what there is for lunch, and takes nothing of its name. */
const slots =
  /^(?:ناهار|نهار|شام|صبحانه|عصرانه|میان‌?وعده|پذیرایی|نوشیدنی|دسر|هدیه|جایزه|محل|مکان|زمان|مدیر|مسئول|مربی|داور|مجری|راننده|سخنران|معلم|استاد)$/

/** «دوشنبه بشه استراحت»: what is said of it, a whole line, or some of its words. */
export function becomes(old: string, said: string): LineEdit | undefined {
  const replaced = instead(old, said)
  return (lines) => {
    const filled = slots.test(old) && !isAmount(said) ? about(old, lines) : -1
    if (lines[filled]?.startsWith(`${old} `) && !endsInVerb(lines[filled]))
      return lines.with(filled, `${old} ${written(said)}`)
    const read = (text = '') => readPair(asPair(text)) ?? readMoment(text)
    const at = lines.findIndex((text) => latinDigits(text) === old || read(latinDigits(text))?.label === old)
    const { label = '', value = '' } = read(lines[at]) ?? {}
    // «هر تیم پنج نفر بشه شش نفر»
    const [words, others] = [old.split(' '), said.split(' ')]
    if (
      at >= 0 &&
      isAmount(said) &&
      words.length > others.length &&
      others.length > 1 &&
      words.at(-1) === others.at(-1)
    )
      return lines.with(at, written([...words.slice(0, -others.length), ...others].join(' ')))
    if (at < 0 || /^\d/.test(said) || givenNames.has(label)) return replaced?.(lines)
    // «شلوغ» beside «آرام» is no name of it.
    if (isRow(lines[at]!) && !isMoment(label)) return replaced?.(lines)
    return lines.with(at, label ? lines[at]!.slice(0, -value.length) + written(said) : written(said))
  }
}
