import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { announcedSubject, byline, coursework, isOfMaker, school } from './announced.ts'
import { withoutFirstWords } from './first-words.ts'
import { isAddressee, isFarewell, madeBy, mostInFarewell, withoutFarewell, withoutGreeting } from './greetings.ts'
import { isMarked, isPlain, itemsIn, type Line } from './lines.ts'
import { isAsideAmong, withoutLastWordsToUs } from './said-to-us.ts'
import { isSentence, sentencesOf, withoutStop } from './sentences.ts'

// What people write around a text that they send: greetings, thanks, and what is to be made of it.

/** «علی رضایی», «کلاس هفتم ب» and only then what it is called. */
function withTitleFirst(lines: Line[]): Line[] {
  const end = lines.findIndex(({ text }) => !isOfMaker(text))
  const title = lines[end]
  if (end < 2 || !title || lines.length < end + 3 || !isPlain(title.text) || isSentence(title.text)) return lines
  const makers = lines.slice(0, end).map(({ text }) => text)
  return [title, { text: `ارائه‌دهنده: ${makers.join('، ')}`, isApart: true }, ...lines.slice(end + 1)]
}

/** «ارائه علوم گروه سوم اعضا: نازنین، آیدا» */
function withBylineApart([first, ...others]: Line[]): Line[] {
  const [, title = '', makers = ''] = parted.exec(first?.text ?? '') ?? []
  // «وضعیت دانش آموز: پرهام» has no other title.
  if (!first || !title.includes(' ') || others.length === 0 || isOfMaker(title)) return first ? [first, ...others] : []
  return [{ ...first, text: title }, { text: makers, isApart: true }, ...others]
}
const parted =
  /^([^:：]{3,60}?)[\s،,–-]+((?:گروه \S+[\s،,–-]+)?(?:اعضا(?:ی گروه)?|(?:تهیه|ارائه)[ ‌]?(?:کننده|دهنده)(?:گان|ها)?|دانشجو|دانش[ ‌]?آموز)\s*[:：]\s*\S.*)$/

/** «پایان‌نامه» above «عنوان: …» stands below it, beside who made it; alone it leads it: «طرح پژوهشی: …». */
function withTitleAt(at: number, kind: Line, others: readonly Line[]): Line[] {
  const left = others.filter((_, index) => index !== at)
  const title = others[at]!
  if (byline.test(kind.text) || byline.test(left[0]?.text ?? '')) return [title, kind, ...left]
  return [{ ...title, text: `${kind.text}: ${announcedSubject(title.text)}` }, ...left]
}

/** There the greeting is said to those who listen. */
const speech = /(?<!\p{L})(?:سخنرانی|خوش[ ‌]?آمد(?:گویی)?|مجری)(?!\p{L})/u

/** In the midst of a text hardly anybody speaks to us. */
const sureAmidst = 0.97

/** What a letter begins and ends with is nothing to show people. */
export function withoutCourtesies(lines: Line[]): Line[] {
  const left = withTitleFirst(withBylineApart(withoutFirstWords(lines)))
  // All that a heading has below it is no aside.
  while (left.length > 1 && !left.at(-2)!.text.startsWith('# ')) {
    const last = left.at(-1)!
    const rest = withoutLastWordsToUs(
      last.text,
      left.slice(0, -1).map(({ text }) => text),
      last.isBelowBlank,
    )
    if (rest) left[left.length - 1] = { ...last, text: rest }
    else left.pop()
    if (rest) break
  }
  const end = left.findIndex(
    // The writer's name may follow it.
    ({ text }, index) =>
      index > 0 &&
      index >= left.length - 3 &&
      isFarewell(text) &&
      left.slice(index).every((line) => line.text.length <= mostInFarewell),
  )
  const told = left.map(({ text }) => text)
  // A greeting may also stand below the title.
  const isSpeech = speech.test(lines[0]?.text ?? '') || speech.test(left[0]?.text ?? '')
  const [first, ...others] = (end < 0 ? left : left.slice(0, end)).filter(
    ({ text }, index) =>
      index === 0 ||
      isSpeech ||
      isMarked(text) ||
      // «سریع» and «فوری» may be two of a list.
      ((!isAsideAmong(text, told, index < 3 ? undefined : sureAmidst) || !text.includes(' ')) &&
        (index > 2 || (withoutGreeting(text) !== '' && !(isAddressee(text) && text.split(' ').length < 5)))),
  )
  if (!first) return lines
  const [greeting] = others
  if (isSpeech && greeting && (withoutGreeting(greeting.text) === '' || isAddressee(greeting.text)))
    others[0] = { ...greeting, text: `• ${greeting.text}` }
  // «با توجه به جلسهٔ دیشب», and what follows from it in the next line.
  if (others[0] && leadingUp.test(first.text) && !readWords(first.text).hasVerb()) {
    others[0] = { ...first, text: `${first.text} ${others[0].text}` }
    return withoutCourtesies(others)
  }
  // «دانشجو: …», «رشته …» and only then «عنوان پروژه: …»
  const ofGroup = announcedSubject(first.text) ?? first.text
  const titleAt =
    byline.test(first.text) || coursework.test(ofGroup)
      ? others.findIndex(({ text }) => /^(?:موضوع|عنوان)/.test(text) || (!byline.test(text) && !school.test(text)))
      : -1
  const named = others[titleAt]?.text ?? ''
  // «پایان‌نامه کارشناسی ارشد» above «بررسی …» and «دانشجو: …»
  const isAboveMaker =
    titleAt === 0 &&
    coursework.test(ofGroup) &&
    isPlain(named) &&
    byline.test(others[1]?.text ?? '') &&
    !isSentence(named)
  if (isAboveMaker || (/^(?:موضوع|عنوان)/.test(named) && announcedSubject(named)))
    return withoutCourtesies(
      withTitleAt(titleAt, { ...first, text: byline.test(first.text) ? first.text : ofGroup }, others),
    )
  const last = others.at(-1) ?? first
  last.text = withoutFarewell(last.text)
  const isSigned = others.length > 1 && madeBy.test(last.text)
  return [...withTitle(first, others), ...(isSigned ? others.slice(0, -1) : others)]
}

/** «درس اخلاق: امانت‌داری. امانت یعنی …» */
function withTitle(line: Line, others: readonly Line[]): Line[] {
  const [sentence = '', ...rest] = sentencesOf(line.text)
  const title = titleBehindLabel(sentence, others)
  if (!title.startsWith('#')) return [line]
  return [{ ...line, text: withoutStop(title) }, ...(rest.length > 0 ? [{ text: rest.join(' '), isApart: true }] : [])]
}

const mostInTitle = 110
const leadingUp = /^(?:با توجه به|طبق|پیرو|بر ?اساس|در پی|بنا ?به) /

/** «موضوع: …», «تحقیق درس علوم: آتشفشان»: what the whole text is about, though it looks like one of several pairs. */
function titleBehindLabel(text: string, others: readonly Line[]): string {
  const named = announcedSubject(text)
  const kind =
    /^(معرفی|هدف|دفاع|استارتاپ|ایده|اپلیکیشن|خلاصه|داستان|تحقیق|پژوهش|گزارش|مقاله|پروژه|طرح|مناظره|کارگاه|سمینار|پایان[ ‌]?نامه|رساله|پروپوزال|جلسه|درس|فصل|کنفرانس|ارائه|(?:\S+ )?(?:lesson|report|project|workshop|study))[^:：]{0,30}[:：]\s*\S/i.exec(
      text,
    )?.[1]
  // «جلسه اول: …» may be one of several.
  const told = text.replace(/^[^:：]+[:：]\s*/, '')
  const isList = itemsIn(told) !== undefined || isSentence(told)
  const isTitle =
    named || (kind && !isList && text.length <= mostInTitle && !others.some((line) => line.text.startsWith(kind)))
  return isTitle ? `# ${named ?? text}` : text
}
