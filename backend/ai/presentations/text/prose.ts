import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { bulletsFit, fitsAsTitle, isShortTitle } from './room.ts'
import { firstClause, fitted, isPersian, leansBack, sentencesOf, withoutStop } from './sentences.ts'
import type { SlideDraft } from './slide-content.ts'
import { bulletSlides } from './slide-parts.ts'

/** Without what only leads to the lines below it. */
const toldIn = (paragraph: string) => sentencesOf(paragraph).filter((sentence) => !/[:：]$/.test(sentence))

const fewestBelowTitle = 2

/** Slides of paragraphs. One that begins with a short sentence has it as its title, all others what they are part of. */
export function proseSlides(paragraphs: readonly string[], heading: string, fallback: string): SlideDraft[] {
  const told = paragraphs.map(toldIn).filter((sentences) => sentences.length > 0)
  const isShort = bulletsFit(
    heading || fallback,
    told.flat().map((sentence) => fitted(sentence) ?? ''),
  )
  // A sentence says what its own paragraph is about, and nothing of the others.
  const isSentence = !heading && !isShort && readWords(fallback).hasVerb()
  // One under its own words beside others without would look forgotten.
  const haveTitles = told.every((sentences) => sentences.length <= fewestBelowTitle || titleOf(sentences[0]!))
  const groups: { title: string; sentences: string[]; isLed?: boolean }[] = []
  for (const [index, sentences] of told.entries()) {
    const [first = '', ...others] = sentences
    const isOpening = index === 0 && (heading !== '' || told.length === 1)
    const title = isShort || !haveTitles || isOpening || others.length < fewestBelowTitle ? undefined : titleOf(first)
    const above = isSentence && (index > 0 || told.length === 1) ? atAGlance(fallback) : heading || fallback
    const last = groups.at(-1)
    if (title && isShortTitle(title) && !leansBack.test(title)) groups.push({ title, sentences, isLed: true })
    else if (last?.title === above) last.sentences.push(...sentences)
    else groups.push({ title: above, sentences })
  }
  return groups.flatMap(({ title, sentences, isLed }) => (isLed ? led(sentences) : bulletSlides(title, sentences)))
}

/** Under the first of them. What a title leaves of its sentence is the first thing said below it. */
function led([first = '', ...others]: readonly string[]): SlideDraft[] {
  const title = titleOf(first)!
  const rest = first.slice(first.indexOf(title) + title.length).replace(/^[،؛;,.!\s]+(?:و )?/, '')
  const [slide, ...more] = bulletSlides(title, [...(rest ? [rest] : []), ...others])
  return [{ ...slide!, passage: `${first} ${slide!.passage}` }, ...more]
}

/** The sentence, or its first part that stands alone. */
function titleOf(sentence: string): string | undefined {
  const whole = withoutStop(sentence).replace(/^(?:اما|ولی|و|پس|البته) /, '')
  if (isShortTitle(whole)) return whole
  const clause = firstClause(whole)
  if (clause.length < whole.length && clause.length >= 12 && isShortTitle(clause)) return withoutStop(clause)
  return fitsAsTitle(whole) ? whole : undefined
}

/** Where a text says nowhere what it is about. */
export const atAGlance = (text: string): string => (isPersian(text) ? 'در یک نگاه' : 'At a glance')

const definitions = [
  /^(.{2,40}?) (?:یکی از|(?:یک|یه)(?! (?:بار|روز|هفته|ماه|سال|ساعت|نفر))|نوعی|(?:اولین|آخرین|\S{3,}[ ‌]?ترین) \S+) .*(?:است|هست|هستند|می[ ‌]?باش(?:د|ند)|[^\s‌]{2,}ه)(?:$| که | و )/,
  /^([^()]{2,40}?) \([^()]+\) /,
  /^(.{2,40}?) (?:شاعر|نویسنده|دانشمند|پزشک|فیلسوف|نقاش|پادشاه|بازیگر|شهر|کشور|استان|بیماری|ورزش|جانور)ی?(?: |‌).*(?:است|بود)$/,
  /^(.{2,40}?) (?:از |به )?(?:دو|سه|چهار|پنج|شش|چند) (?:نوع|بخش|دسته|گروه|مرحله|قسمت|لایه|ویژگی) /,
  /^(.{2,40}?) (?:(?:شامل|دارای) .+(?:است|دارد)|از .+ (?:تشکیل|ساخته|درست) (?:شده(?: است)?|می[ ‌]?شود))$/,
  // «دیابت نوع دو بیماری مزمنی است که …»
  /^(.{2,40}?) (?:(?:بیماری|گیاه|درخت|حیوان|جانور|پرنده|پستاندار|خزنده|حشره|ماده|فلز|ابزار|وسیله|دستگاه|روش|مهارت|ورزش|هنر|علم|جشن|رشته|شغل|شهر|کشور|پدیده|اختلال|داروی?|غذای?|بازی|سیستم|فرایند|حالت|فرد|زن|مرد)(?:[یٔ]|[ ‌]ای)? )?\S+ی (?:است|بود) که /,
  /^(.{2,40}?) به .+ گفته می[ ‌]?شو(?:د|ند)$/,
  /^(.{2,40}?) (?:نوشتهٔ?|اثر|ساختهٔ?) (?!شد).+ است$/,
  /^(.{2,40}?) (?:از|در) (?:سال|قرن|سده|دهه)[ٔی‌]* /,
  /^(.{2,40}?) (?:روز|در تاریخ|ساعت) .+ (?:برگزار|تشکیل) (?:می[ ‌]?شود|شد|خواهد شد)$/,
  /^(.{2,40}?) (?:یعنی|عبارت است از) /,
  /^(.{2,40}?) در \S.* (?:قرار دارد|واقع (?:شده )?است)(?:$| و )/,
  /^(.{2,40}?) (?:در|تو|توی|سال) .*(?:به دنیا [اآ]و?مد|متولد شد|زاده شد)/,
  /^(.{2,40}?) [\d۰-۹]\S*(?: \S+){1,5} (?:دارد|داره)$/,
  /^(?:the |an? )?(.{2,40}?) (?:is|are) (?:an?|one of) /i,
]
const noSubject =
  /^(?:این|آن|او|ما|من|شما|هر|در|از|به|با|برای|تا|هدف|اول|حدود|امروز|امروزه|امسال|پارسال|دیروز|دیشب|هفته|هفتهٔ|ماه|سال|روز|تنها|فقط|الان|هنوز|here|there|this|that|these|it|he|she|we|they|what|today)(?=\s|$)/i

/** «زنبور عسل» in «زنبور عسل یکی از حشرات گرده‌افشان است.» */
export function subjectIn(sentence: string): string | undefined {
  const subject = definitions
    .map((pattern) => pattern.exec(withoutStop(sentence))?.[1])
    .find(Boolean)
    ?.replace(/ (?:تا )?(?:الان|حالا|امروزه?|امسال|هنوز|اکنون)$/, '')
  const isName =
    subject &&
    !noSubject.test(subject) &&
    !/ این /.test(subject) &&
    !/[چک]یست|\s(?:در|از|به|با|تا|بر|برای|که|و|را|رو|هم|حدود)$/.test(subject) &&
    !/[\d۰-۹،,]/.test(subject) &&
    !readWords(subject).hasVerb()
  return isName ? subject.replace(/^[a-z]/, (letter) => letter.toUpperCase()) : undefined
}

const behindSubject =
  /\s(?:(?:در|تو|توی|از|به|با|بر|بین(?! ?ال)|میان|برای|واسه|تا|را|رو|که|هم|امسال|امروزه?|پارسال|فقط|باید|نباید|خیلی|یک|یه|من|ما|او|ساعت|صبح|ظهر|شب|دیروز|دیشب|امروز|امشب|فردا|(?:\S+ )?شنبه|جمعه)(?!\p{L})|[\d۰-۹])/u

const isName = (text: string): boolean =>
  !/[\p{P}\p{S}]|(?:آقای|خانم|ٔ)$|[چک]یست|(?:های|[اوه]ی)$/u.test(text) &&
  !noSubject.test(text) &&
  !readWords(text).hasVerb()

/** «درخت حرا» in «درخت حرا در سواحل جنوب می‌روید. … جنگل حرای قشم …»: what a text begins with and comes back to. */
export function recurringIn([first = '', ...others]: readonly string[]): string | undefined {
  const timesOf = (words: string) => others.filter((text) => new RegExp(`(?<!\\p{L})${words}`, 'u').test(text)).length
  const name = first.split(behindSubject)[0]!.trim()
  const words = name.split(/[\s‌]+/).filter((word) => word.length > 2)
  if (name.length < first.length - 5 && words.length < 6 && isName(name)) {
    const times = words.map(timesOf)
    // «مرخصی ساعتی …»: what follows is about other kinds, too.
    if (words.length === 2 && times[0]! > 1 && times[1] === 0) return words[0]
    if (Math.max(...times) >= (words.length > 1 ? 1 : 2)) return name
  }
  // «مورچه‌ها حشرات اجتماعی هستند. … مورچه‌ها می‌توانند …»
  const all = first.split(' ')
  return [4, 3, 2, 1]
    .map((count) => all.slice(0, count).join(' '))
    .find((one, index) => one.length > 3 && isName(one) && timesOf(one) > (index === 3 ? 1 : 0))
}
