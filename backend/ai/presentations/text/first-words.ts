import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { announcedSubject } from './announced.ts'
import { isAddressee, withoutGreeting } from './greetings.ts'
import { isFirstStep, namesAll, question } from './heading-names.ts'
import { isPlain, isShort, type Line } from './lines.ts'
import { readFigure } from './numbers.ts'
import { openingOrder } from './orders.ts'
import { atAGlance, subjectIn } from './prose.ts'
import { isSpoken, subjectAnnouncedTo, subjectSaidToUs, withoutWordsToUs } from './said-to-us.ts'
import { isSentence, sentencesOf } from './sentences.ts'
import { writtenTitle } from './written-title.ts'

interface FirstWords {
  /** What the line goes on with. */
  rest: string
  toUs?: string
  subject?: string
  speaker?: string
}

/** «متن سخنرانی فردا», «تحقیق پسرم»: what it is to them, and not what it is called. */
const ofTheirs = /(?:^|\s)(?:متن|مطلب|مطالب|اسلاید|پاور ?پوینت|ارا[ئی]ه|فردا|من|ما|\S+م|\S+مون)(?:\s|$)/

function firstWordsOf(text: string, below: readonly string[], isFirst: boolean): FirstWords {
  // «فایل ارائه گروه ما. موضوع: هوش مصنوعی در پزشکی»
  const [, before = '', named = ''] = /^(.+[.!؟،])\s+(?:موضوع|عنوان)\s*[:：]\s*([^.:：]{3,90})$/.exec(text) ?? []
  if (named && below.length > 0) return { rest: '', toUs: before, subject: named }
  // «آقای دکتر رضایی», and only then «مدیر محترم بیمارستان» or «موضوع: …»
  const isLetter =
    below.length > 1 && (isAddressee(below[0]!) || /^(?:موضوع\s*[:：]|(?:با )?(?:سلام|احترام))/.test(below[0]!))
  if (isFirst && isLetter && /^(?:آقای|خانم|جناب|سرکار|استاد|مهندس|دکتر) (?:\S+ ?){1,4}$/.test(text))
    return { rest: '' }
  const greeted = isAddressee(text) && below.length > 0 && !readWords(text).hasVerb() ? '' : withoutGreeting(text)
  // «سلام به مسافر» is what their drivers have to do.
  if (greeted !== text && (isFirst || !/^سلام به [^.!؟]*$/.test(text))) return { rest: greeted }
  // «چگونه سخنرانی کنیم» is what it is called.
  const order = /^(?:چرا|چطور|چگونه|چجوری) /.test(text) ? undefined : openingOrder(text)
  const rest = order?.rest ?? withoutWordsToUs(text, below, isFirst)
  if (rest === text) return { rest }
  const toUs = text.slice(0, text.length - rest.length)
  // «اینو برای جشن مدرسه می‌خوام» names no subject.
  const isNamed = /درباره|در مورد|راج[عب]|موضوع|خصوص/.test(text) || !/(?:^|\s)این(?! \S+[:：])/.test(text)
  const ordered = (isNamed && order?.subject.replace(/ (?:برا|واس)\S+$/, '')) || ''
  // «این گزارش بازدید از شعبه شیرازه، لطفا مرتبش کنید»
  const announced = announcedSubject(toUs.split('،')[0]!.trim()) ?? ''
  return { rest, toUs, subject: ordered || (ofTheirs.test(announced) ? '' : announced), speaker: order?.speaker }
}

/** «اهداف سال ۱۴۰۴» */
const endsInYear = /\s(?:1[34]|20|۱[۳۴]|۲۰)[\d۰-۹]{2}$/

/** Not «ساعت ۶ حرکت», «کولر خراب است», «تو کتابخونه دیدمت», which are one of many. */
const mayBeTitle = (text: string): boolean =>
  isPlain(text) &&
  ((namesAll.test(text) && !/(?:تومان|هزار|میلیون|درصد)$/.test(text)) ||
    ((endsInYear.test(text) || !readFigure(text)) &&
      !/[\d۰-۹]\D+[\d۰-۹]/.test(text) &&
      (question.test(text) || !(isSentence(text) || isSpoken(text)))))

/** A text without its greeting and what it first says to us, below the subject that is named there. */
export function withoutFirstWords(lines: readonly Line[]): Line[] {
  const left = [...lines]
  let [wanted, speaker, toUs] = ['', '', '']
  while (left.length > 0) {
    const [{ text }, ...below] = left as [Line, ...Line[]]
    const read = firstWordsOf(
      text,
      below.map((line) => line.text),
      toUs === '',
    )
    const title = writtenTitle(left)
    if (title && (title !== text || read.rest !== text || !isPlain(text))) {
      const makers = speaker ? [{ text: `ارائه‌دهنده: ${speaker}`, isApart: true }] : []
      return [{ ...left[0]!, text: `# ${title}`, isApart: true }, ...makers, ...left.slice(1)]
    }
    wanted ||= read.subject ?? ''
    speaker ||= read.speaker ?? ''
    toUs += ` ${read.toUs ?? ''}`.trimEnd()
    if (read.rest) left[0] = { ...left[0]!, text: read.rest, isApart: true }
    else left.shift()
    if (read.rest === text) break
  }
  if (speaker) left.unshift({ text: `ارائه‌دهنده: ${speaker}`, isApart: true })
  const [{ text: first } = { text: '' }, second] = left
  const isTitle = mayBeTitle(first) && !isFirstStep(first, second?.text)
  if (toUs)
    wanted ||= isTitle
      ? subjectAnnouncedTo(toUs)
      : (subjectIn(sentencesOf(first)[0] ?? '') ?? subjectSaidToUs(toUs, left.map(({ text }) => text).join(' ')))
  // Whoever has greeted us or told us what it is for may have left the title out.
  const isOpened = left.length < lines.length || toUs !== ''
  if (isOpened && !isTitle && isShort(first) && !announcedSubject(first)) wanted ||= atAGlance(first)
  // It may be called so already.
  if (first && wanted && !(isTitle && isShort(first) && (first.includes(wanted) || wanted.startsWith(first))))
    left.unshift({ text: `# ${wanted}`, isApart: true })
  return left
}
