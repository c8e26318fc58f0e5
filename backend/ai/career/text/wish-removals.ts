import { sentencesOf } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { isAdjective, isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { inWriting } from './in-writing.ts'
import { verbsOf } from './verb-last.ts'
import { wordPattern } from './vocabulary.ts'
import { isDeed } from './wording.ts'
import { deedTable, letters } from './work-dictionary.ts'

/** Of the lines of a part; `isLast` where what is new may be added. */
export type Change = (lines: string[], isLast?: boolean) => string[]

/** A summary is one text of several sentences; a job has them in lines of their own. What would leave nothing isn't done. */
export const byPart =
  (edit: (parts: string[]) => string[]): Change =>
  (lines) => {
    const parts = lines.length === 1 ? sentencesOf(lines[0]!) : [...lines]
    const left = edit([...parts]).filter(Boolean)
    if (left.length === 0) return lines
    const ended = (part: string, at: number) => (at === left.length - 1 || /[.!؟:؛]$/.test(part) ? part : `${part}.`)
    return lines.length === 1 ? [left.map(ended).join(' ')] : left
  }

/** A word as people write it, wherever it begins and ends. */
export const sourceOf = (word: string): string => wordPattern(word).source.replace(/^\(\?<![^)]*\)|\(\?![^)]*\)$/g, '')

/** The words as they may stand there: «گزارش روزانه» is also «گزارش‌های روزانه». */
const spelled = (topic: string): string =>
  topic
    .replace(/‌(?:ها|های)(?= |$)/g, '')
    .split(/[ ‌]+/)
    .map((word) => (/^ر[او]$/.test(word) ? 'ر[او]' : sourceOf(word) + ending))
    .join('(?: هم)?[ ‌]?')
const ending = '(?:‌?ها(?:ی|یم)?|ا|ان|‌?ی|م|‌ام|ٔ)?'
const phrase = (topic: string) => new RegExp(`(?<![\\p{L}\\d‌])${spelled(topic)}(?![\\p{L}\\d‌])`, 'iu')

/** All words of the topic, wherever they stand. */
export const speaksOf = (topic: string) => {
  const asOne = phrase(topic)
  const patterns = topic
    .split(' ')
    .filter((word) => !isSmall(word))
    .map(phrase)
  const isIn = (part: string) =>
    asOne.test(part) || (patterns.length > 0 && patterns.every((pattern) => pattern.test(part)))
  // «بچه داری» in «بچه‌داری»
  return (part: string) => isIn(part) || isIn(part.replaceAll('‌', ' '))
}

const isSmall = (word: string) =>
  /^(?:و|را|رو|به|با|از|در|تو|توی|برای|بر|هم|که|تا|من|ما|خودم|الان|اکنون|حالا|همیشه|البته|یک|یه|برام|برایم|خیلی)$/.test(
    word,
  )
/** «آخر شب هم صندوق رو می‌بندم» */
const isWhen = (word: string) =>
  isSmall(word) ||
  /^(?:هر|آخر|اول|بعضی|گاهی|قبلاً?|بعد)$|^(?:صبح|ظهر|عصر|شب|روز|هفته|ماه|سال|وقت)(?:‌?ها|ا|ی|ه)?$/.test(word)
const isPreposition = (word: string) => /^(?:مثل|به|با|از|در|تو|توی|برای|بر|روی|بدون|تا|پیش)$/.test(word)
/** «گزارش‌های» of «گزارش‌های روزانه» */
const unbound = (words: string) => words.replace(/(?<=ها|غذا|دارو|منو)ی$|ٔ$/, '')
/** What a sentence is whole without. */
const isLoose = (word: string) =>
  /^(?:من|ما|راحت|خیلی|بسیار|کاملاً?|واقعاً?|همیشه|همواره|البته|خودم|فقط|تنهایی|به تنهایی|به خوبی|به شدت|حدود|تقریباً?)$/.test(
    word,
  )

/** «به هلو مسلطم» */
const isBeing = (word: string) => /.{3}م$/.test(word) && isAdjective(word.replace(/(?:‌ا)?م$/, ''))
const endsWithVerb = (part: string) =>
  isBeing(part.split(' ').at(-1)!) || verbsOf(inWriting(part).split(' ')).at(-1) === true
const hasVerb = (part: string) => endsWithVerb(part) || verbsOf(inWriting(part).split(' ')).includes(true)

/** «تعویض», «بستن», «نقشه‌کشی»: what names a work of its own, and isn't governed by the one before it. */
export const isWork = (word = '') =>
  isDeed(word) || /(?:دن|تن|کاری|کشی|سازی|دوزی|درمانی|نویسی)$/.test(word) || deedTable.has(letters(word))

/** «سرامیک را حذف کن»: the smallest whole that says it goes, be it a line, a clause or one thing of a list. Else nothing does. */
export const without =
  (topic: string, isAbout = false): Change =>
  (lines) => {
    const same = lines.filter((line) => new RegExp(`^${spelled(topic)}[.]?$`, 'iu').test(line))
    if (same.length > 0 && lines.length > 1) return lines.filter((line) => !same.includes(line))
    let isSound = true
    const left = byPart((parts) =>
      parts.map((part) => {
        if (!speaksOf(topic)(part)) return part
        const [end = ''] = /[.!؟]?$/.exec(part) ?? []
        // «هتل و ماشین» is one thing where both go.
        const one = part
          .slice(0, part.length - end.length)
          .replace(phrase(topic), (said) => said.replaceAll(' و ', '\u2060'))
        const rest = withoutIn(one, phrase(topic).test(part) ? topic.replaceAll(' و ', '\u2060') : topic, isAbout)
        isSound &&= rest !== undefined
        return rest ? rest.replaceAll('\u2060', ' و ') + end : ''
      }),
    )(lines)
    return isSound ? left : lines
  }

/** Clause by clause: «داده‌محورم و با تیم هماهنگ می‌شوم» */
function withoutIn(sentence: string, topic: string, isAbout: boolean): string | undefined {
  // «پس از ده سال فاصله، آماده بازگشت به کار هستم»
  const [, why = '', whole = ''] = /^((?:پس از|بعد از|به دلیل|به خاطر|به علت) [^،]+)، (.+)$/.exec(sentence) ?? []
  if (why && speaksOf(topic)(why) && !speaksOf(topic)(whole)) return whole
  // «به دلیل تعدیل نیرو از کار قبلی جدا شده‌ام»
  const [, cause = '', told = ''] =
    /^((?:به دلیل|به خاطر|به علت) \S+(?: \S+)?) ((?:از|در|با) .+م)$/.exec(sentence) ?? []
  if (cause && speaksOf(topic)(cause) && !speaksOf(topic)(told)) return told
  const clauses: string[] = []
  for (const piece of sentence.split(/(، ?|؛ ?| و | ولی | اما )/)) {
    const isOpen = clauses.length % 2 === 1 && !endsWithVerb(clauses.at(-1)!)
    if (isOpen) clauses[clauses.length - 1] += piece
    else clauses.push(piece)
  }
  const at = clauses.findIndex((clause, place) => place % 2 === 0 && speaksOf(topic)(clause))
  const clause = clauses[at]
  if (clause === undefined) return undefined
  const rest = withoutOne(clause, topic, isAbout)
  if (rest === undefined || rest) return rest && clauses.with(at, rest).join('')
  if (clauses.length === 1) return ''
  // «ری‌اکت بلدم و دو تا پروژه باهاش زدم»: with what?
  const isMeantLater = /(?<![\p{L}‌])(?:باهاش|باهاشون|ازش|بهش|توش|براش|(?:با|از|به|در) آن)(?![\p{L}‌])/u
  const others = clauses.toSpliced(at === 0 ? 0 : at - 1, 2)
  // «دانشجوی حسابداری، دنبال کار پاره‌وقتم»
  const isAdded = at > 0 && at === clauses.length - 1 && clauses[at - 1]!.startsWith('،')
  const isWhole = isAdded || others.every((other, place) => place % 2 === 1 || endsWithVerb(other))
  // «با بازی‌درمانی کار می‌کنم و راضی‌ام»
  const isSaid = (at > 0 || others.join('').includes(' ')) && !isMeantLater.test(clauses[at + 2] ?? '')
  return isWhole && isSaid ? others.join('') : undefined
}

/** One clause without what it says of the topic: nothing where it speaks of nothing else. */
function withoutOne(clause: string, topic: string, isAbout: boolean): string | undefined {
  const found = phrase(topic).exec(clause)
  const words = clause.split(' ').filter((word) => !isSmall(word))
  const others = words.filter((word) => !topic.split(' ').some((said) => phrase(said).test(word)))
  const isTold = hasVerb(clause)
  // «قسمت گمرک را بردار» means all that is said of it.
  if (
    (isAbout && isTold && !clause.includes(' یا ')) ||
    others.length === 0 ||
    // «دو سال شیفت شب» in «دو سال هم مسئول شیفت شب بوده‌ام»
    (isTold && !found && !clause.includes(' و ') && topic.split(' ').length > 2 && others.length < 3) ||
    (isTold && !clause.includes(' و ') && others.join() === clause.split(' ').at(-1))
  )
    return ''
  if (!found) return undefined
  const before = clause.slice(0, found.index).trimEnd()
  const after = clause.slice(found.index + found[0].length).trimStart()
  const joined = (...parts: string[]) =>
    parts
      .filter(Boolean)
      .join(' ')
      .replace(/ (?=[،؛])/g, '')
  if (isLoose(topic) || (isTold && topic.split(' ').every(isWhen))) return joined(before, after)
  const last = before.split(' ').at(-1)!
  const [next = ''] = after.split(' ')
  // «در خانه سفارش می‌گیرم» without «در خانه»
  if (
    isPreposition(topic.split(' ')[0]!) &&
    (isTold ? endsWithVerb(after) && (after.includes(' ') || /^ر[او]$/.test(last)) : after === '')
  )
    return joined(isTold ? before : unbound(before), after)
  if (/هر (?:دو|سه|چهار)/.test(clause)) return undefined
  // «… و کلاس کنکورم» has its verb in its last letter.
  if (after === '' && before && /م$/.test(found[0]) && !/م$/.test(topic)) return undefined
  if (!isTold) return withoutThing(clause, topic, isAbout)
  // «… داشتم الان دنبال کار می‌گردم»
  if (after === '') return before && endsWithVerb(before) ? before : undefined
  // «مهمونا رو پذیرایی می‌کنم»
  if (/^(?:را|رو)$/.test(last) && isVerb(after) && isNoun(topic) && !isAdjective(topic)) return ''
  // «با لیزر و شاک‌ویو آشنا هستم»
  // «سبد گل درست می‌کردم» without «سبد»: what of the flowers?
  const isThing = isSmall(next) || isPreposition(next) || isAdjective(next) || after.split(' ').length < 3
  if (last === 'و')
    return isThing && !endsWithVerb(before.slice(0, -2)) ? joined(before.slice(0, -2), after) : undefined
  const isWhich = isAdjective(topic) && !isNoun(topic)
  const isSecondWhich = next === 'و' && isAdjective(after.split(' ')[1] ?? '')
  if (next === 'و' && (isWhich ? isSecondWhich : !topic.includes(' ') && (before === '' || isPreposition(last))))
    return joined(before, after.slice(2))
  // «راهنمای رسمی گردشگری», «شبانه‌روزی پاسخگو هستم», but «سایت رو آماده کردم»
  if (isWhich && before && !isPreposition(last) && !isVerb(next))
    return joined(/^(?:را|رو|و|هم)$/.test(next) ? unbound(before) : before, after)
  // «سرویس اتوبوس رو هم خودم انجام میدادم» speaks of that alone, «با اکسل گزارش می‌نوشتم» doesn't.
  const isFirst = before.split(' ').every((word) => word === '' || isWhen(word))
  const isObject = !isPreposition(last) && /^(?:\S+ ){0,2}(?:را|رو) /.test(after)
  const isAll = isObject || after.split(' ').filter((word) => !isSmall(word)).length < 3
  return isFirst && isAll && next !== 'و' && !/[\d۰-۹]|^(?:عاشق|علاقه‌مند|مسلط|آشنا|مسئول)$/.test(topic) ? '' : undefined
}

/** Say nothing without the name behind them. */
const needsName = /^(?:نرم|افزار|نرم‌افزار|دستگاه|شرکت|شهر|زبان|سیستم|سامانه|پایه|درجه|آقای|خانم|سال|[\d۰-۹]+)$/

/** «نصب کاشی، سرامیک و سنگ», «حمل بار به یزد و قم», «گزارش روزانه کارگاه»: a thing of a list goes with its «و», what only describes by itself. */
function withoutThing(clause: string, topic: string, isAbout: boolean): string | undefined {
  // Between commas stand works of their own: «خرید دام، کشتار و خرد کردن گوشت».
  const works = clause.split(/، ?/)
  const at =
    works.length > 1 && works.filter((work) => isWork(work.split(' ')[0])).length * 2 > works.length
      ? works.findIndex((work) => phrase(topic).test(work))
      : -1
  if (at >= 0) {
    const rest = withoutThing(works[at]!, topic, isAbout)
    const left = rest === undefined ? undefined : works.with(at, rest).filter(Boolean).join('، ')
    return clause.includes(' و ') && !left?.includes(' و ') ? left?.replace(/، ?(?=[^،]*$)/, ' و ') : left
  }
  const { index, 0: said } = phrase(topic).exec(clause)!
  const [before, after] = [clause.slice(0, index).trim(), clause.slice(index + said.length).trim()]
  const [last = '', next = ''] = [before.split(' ').at(-1)!, after.split(' ')[0]!]
  // «دارای خودروی شخصی»
  if (after === '' && /^(?:دارای|آشنا (?:با|به)|مسلط به|تسلط به|علاقه‌مند به)$/.test(before)) return ''
  const isDeedItself = isWork(topic.split(' ')[0])
  const follows = /^(?:و |، ?)(?=(\S+))/.exec(after)
  const precedes = /(?: و|،)$/.exec(before)
  // «تهیه گزارش»: without it nothing is made.
  if (
    isAbout ||
    (after === '' && !precedes && (before === '' || before.split(' ').every((word) => isWork(word) || isSmall(word))))
  )
    return ''
  if (precedes) {
    const first = before.slice(0, precedes.index)
    const isAlone = !first.includes(' ')
    // «ثبت و بررسی اسناد», but of «نصب پکیج و تعمیر رادیاتور» the radiator would be left.
    const isKnown = /^(?:مسلط به|تسلط به|آشنا (?:با|به)) /.test(first)
    if (isDeedItself ? after !== '' && !isAlone : isWork(first.split(' ').at(-1)) && !isAlone && !isKnown)
      return undefined
    if (!isDeedItself && isAlone && isWork(first) && after !== '') return undefined
    // «الف، ب و ج» without «ج» or «ب»
    const list =
      follows && precedes[0] === '،'
        ? `${first} ${after}`
        : `${first.replace(precedes[0] === ' و' && !/ و /.test(first) ? /، ?(?=[^،]+$)/ : /$^/, ' و ')} ${after}`
    return list.replace(/ (?=[،؛])/g, '').trim()
  }
  if (follows) {
    const rest = after.slice(follows[0].length)
    const isParallel = isWork(follows[1]) === isDeedItself
    // «چیدن ویترین و قفسه‌ها» without «چیدن ویترین»
    if (isDeedItself && !isParallel && before === '' && topic.includes(' ')) return `${topic.split(' ')[0]} ${rest}`
    if (isParallel || (before === '' && !topic.includes(' '))) return `${before} ${rest}`.trim()
    // «خرید دام و کشتار» without «دام»
    return isWork(last) && !before.includes(' ') ? rest : undefined
  }
  // «مشاوره به مشتری» speaks of nothing else.
  if (before === '') return ''
  if (isDeedItself) return undefined
  // «نویسنده یک کتاب کمک‌آموزشی»
  if (/^(?:یک|دو|سه|چهار|پنج|چند|هر|[\d۰-۹]+)$/.test(last)) return before.split(' ').length < 3 ? '' : undefined
  if (isPreposition(last)) {
    const rest = before.replace(/ \S+$/, '')
    // «… و کار با سلاح»: what kind of work would be left?
    if (after === '' && /(?:، | و )\S+$/.test(rest)) return undefined
    // «سالمند مبتلا به آلزایمر به مدت …», «… و آشنا با عربی»
    const tied = / (?:و )?(?:مبتلا|مربوط|وابسته|دارای|آشنا|مسلط|علاقه‌مند)$/
    if (tied.test(rest)) return `${rest.replace(tied, '')} ${after}`.trim()
    return (after === '' || /^(?:به مدت|طی|در طول|از سال) /.test(after)) && rest.includes(' ')
      ? `${unbound(rest)} ${after}`.trim()
      : undefined
  }
  // «پخت روزانه ۳۰۰ پرس», «دوربین سونی خودم»
  // «درگاه پرداخت» is a thing.
  const owner = before.split(' ').at(-2) ?? ''
  const isObject = isWork(last) && (isWork(owner) || isSmall(owner) || owner === '')
  const isLooseHere = isAdjective(topic) || isWhen(topic.replace(/انه$/, '')) || !isObject
  return isLooseHere && !needsName.test(last) && !(isObject && after === '')
    ? `${isPreposition(next) || after === '' ? unbound(before) : before} ${after}`.trim()
    : undefined
}
