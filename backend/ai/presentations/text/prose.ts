import { readWords } from '#backend/ai/hub/words/read-words.ts'
import type { SlideDraft } from '../slide-content.ts'
import { bulletsFit, fitsAsTitle, isShortTitle } from './room.ts'
import { firstClause, fitted, isPersian, sentencesOf, withoutStop } from './sentences.ts'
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
  const groups: { title: string; sentences: string[]; isLed?: boolean }[] = []
  for (const [index, sentences] of told.entries()) {
    const [first = '', ...others] = sentences
    const isOpening = index === 0 && (heading !== '' || told.length === 1)
    const title = isShort || isOpening || others.length < fewestBelowTitle ? undefined : titleOf(first)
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

/** They go on with what stands before them. */
export const leansBack =
  /^(?:و|اما|ولی|زیرا|چون|پس|البته|همچنین|بنابراین|این|آن|آن‌ها|او|در نتیجه|برای همین|به همین|با این|مثلاً|برای نمونه|همان|چنین|بقیه|باقی|سپس|but|and|so|because|however|this|that|these|they|it|he|she|for example)(?=[\s،,])/i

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

/** A title for a text that has none: its first sentence, for those further in say less of the whole. */
export const titleIn = (paragraphs: readonly string[]): string => titleOf(paragraphs.flatMap(toldIn)[0] ?? '') ?? ''

const definitions = [
  /^(.{2,40}?) (?:یکی از|یک|نوعی) .*(?:است|هست|هستند|می[ ‌]?باش(?:د|ند))(?:$| که | و )/,
  /^([^()]{2,40}?) \([^()]+\) /,
  /^(.{2,40}?) (?:شاعر|نویسنده|دانشمند|پزشک|فیلسوف|نقاش|پادشاه|بازیگر|شهر|کشور|استان|بیماری|ورزش|جانور)ی?(?: |‌).*(?:است|بود)$/,
  /^(.{2,40}?) (?:از )?(?:دو|سه|چهار|پنج|شش|چند) (?:نوع|بخش|دسته|گروه|مرحله|قسمت|لایه|ویژگی) /,
  /^(.{2,40}?) (?:شامل|دارای|از) .+(?:است|دارد|تشکیل شده(?: است)?)$/,
  /^(.{2,40}?) \S+ی (?:است|بود) که /,
  /^(.{2,40}?) به .+ گفته می[ ‌]?شو(?:د|ند)$/,
  /^(.{2,40}?) (?:نوشتهٔ?|اثر|ساختهٔ?) .+ است$/,
  /^(.{2,40}?) (?:از|در) (?:سال|قرن|سده|دهه)[ٔی‌]* /,
  /^(.{2,40}?) (?:روز|در تاریخ|ساعت) .+ (?:برگزار|تشکیل) (?:می[ ‌]?شود|شد|خواهد شد)$/,
  /^(.{2,40}?) (?:یعنی|عبارت است از) /,
  /^(.{2,40}?) (?:در|سال) .*(?:به دنیا آمد|متولد شد|زاده شد)/,
  /^(?:the |an? )?(.{2,40}?) (?:is|are) (?:an?|one of) /i,
]
const noSubject =
  /^(?:این|آن|او|ما|من|شما|هر|در|از|به|با|برای|تا|حدود|امروز|امروزه|امسال|پارسال|تنها|فقط|الان|هنوز|here|there|this|that|these|it|he|she|we|they|what|today)(?=\s|$)/i

/** «زنبور عسل» in «زنبور عسل یکی از حشرات گرده‌افشان است.» */
export function subjectIn(sentence: string): string | undefined {
  const subject = definitions.map((pattern) => pattern.exec(withoutStop(sentence))?.[1]).find(Boolean)
  const isName =
    subject &&
    !noSubject.test(subject) &&
    !/[چک]یست/.test(subject) &&
    !/[\d۰-۹،,]/.test(subject) &&
    !readWords(subject).hasVerb()
  return isName ? subject.replace(/^[a-z]/, (letter) => letter.toUpperCase()) : undefined
}
