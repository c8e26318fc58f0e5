import { isAdjective, isWritten } from '#backend/ai/hub/words/dictionary.ts'
import { joined } from './lexicon.ts'
import { isWorn } from './relate.ts'
import { isInfinitive, isVerb } from './verb-forms.ts'
import type { Found } from './word-at.ts'

// Finds what a scene can do without: whoever wishes for a cat on a sofa that yawns wants at least the cat.

interface Telling<Drawn> {
  drawn: Drawn
  /** What isn't in it, each as it stands in the prompt. */
  missing: string[]
  /** Nobody would want it without that. */
  isPointless: boolean
}

const kindOf = (one: Found | undefined) => one?.word.is ?? 'stop'
/** «رو نیمکت», but «نیمکت رو» */
const isAt = (words: Found[], index: number) =>
  kindOf(words[index]) === 'at' ||
  (words[index]?.text === 'رو' &&
    (isName(words[index + 1]) || isBefore(words[index + 1]) || /^(?:هوا|زمین)$/.test(words[index + 1]?.text ?? '')))
const isEnglish = ({ text }: Pick<Found, 'text'>) => /^[a-z]/i.test(text)
const isDeed = (one: Found | undefined) =>
  one !== undefined &&
  ((one.word.is === 'deed' && (!one.word.isNoun || isEnglish(one) || /^منتظر[هن]$/.test(one.text))) ||
    (one.word.is === 'unseen' && isVerb(one.text)) ||
    one.word.is === 'is')
const isName = (one: Found | undefined) => /^(?:noun|unseen|place|light|weather)$/.test(kindOf(one)) && !isDeed(one)
const isMore = (one: Found | undefined) => /^(?:adjective|color|size|old|young|mood|look|plain|each)$/.test(kindOf(one))
const isBefore = (one: Found | undefined) => /^(?:number|several|size|unit|full|aged)$/.test(kindOf(one))
const isEdge = (one: Found | undefined) => /^(?:stop|that)$/.test(kindOf(one)) || isDeed(one)
const isThing = (one: Found | undefined) =>
  one?.word.is === 'noun' && !/^(?:person|animal|drink)$/.test(one.word.all[0]!.kind)
/** «گلدار» and «شکسته» say how something is, not what. */
const isState = (text: string) => isAdjective(text) && !text.endsWith('ی')
/** «ایستگاه فضایی» is no bus stop, «کشتی گرفتن» no ship; but a cake or a hat stays one of whatever kind. */
const isOtherWith = (one: Found | undefined, { text }: Found) =>
  one?.word.is === 'noun' &&
  !isWorn(one.word.all[0]!) &&
  (vessel.test(one.text) ||
    isInfinitive(text) ||
    (/^(?:vehicle|building|thing|furniture|held|device|part|plant)$/.test(one.word.all[0]!.kind) &&
      !isState(text) &&
      (isWritten(text) || isEnglish({ text }))))
/** One sees what is in it. */
const vessel = /^(?:لیوان|فنج[او]ن|ماگ|استکان|کاسه|بطری|شیشه|پاکت|جعبه|قوطی|ظرف|کیسه)$/
const isSomebody = ({ word }: Found) => word.is === 'noun' && /^(?:person|animal)$/.test(word.all[0]!.kind)

const isTelling = (one: Found) => isName(one) || kindOf(one) === 'deed'

/** «تو حیاط», «زیر بارون» */
function isScenery(words: Found[], index: number): boolean {
  const kind = kindOf(words[index])
  if (isAt(words, index)) return isScenery(words, index + 1)
  return /^(?:light|weather|ground|camera)$/.test(kind) || (kind === 'place' && isAt(words, index - 1))
}

const likeness = /^(?:مثل|مانند|شبیه|به شکل|عین|like)$/

/** Draws as much of what the words tell as can be drawn. `draw` also gives the words that it fails at. */
export function leavingOut<Drawn>(
  words: Found[],
  draw: (some: Found[]) => { drawn: Drawn; failed: string[] },
): Telling<Drawn> {
  const main = mainOf(words)
  const missing: Found[][] = []
  let left = words
  for (;;) {
    const { drawn, failed } = draw(left)
    const all = new Set(failed.map(joined))
    const at = left.findLastIndex(({ text }) => all.has(joined(text)))
    if (failed.length === 0 || at < 0) {
      const gone = missing.flat()
      const isLost = main !== undefined && gone.includes(main)
      const isIdle = main !== undefined && isStopped(words, main, gone)
      // «صبح، ماهیگیرها …»: of a morning alone nobody sees anything.
      const isLeft = (kinds: RegExp) => left.some((one) => kinds.test(kindOf(one)))
      const isBare =
        (gone.some(isSomebody) && !isLeft(/^(?:noun|place|deed)$/)) ||
        // «باغ پر از شب تاب»
        (gone.some((one) => kindOf(one) === 'full') && !isLeft(/^(?:noun|deed)$/))
      const isPointless = failed.length > 0 || isLost || isIdle || isBare
      const runs = runsOf(words, gone)
      // Of what makes it pointless the rest says nothing.
      const named = isPointless ? runs.filter((run) => run.some((one) => one === main || isDeed(one))) : runs
      return { drawn, missing: told(words, named.length > 0 ? named : runs, isPointless), isPointless }
    }
    const [from, to] = partAround(left, at, main)
    // Where and when it is stays: «بارون میاد و سیگارش دود می‌کنه».
    const part = left.slice(from, to).filter((one) => all.has(joined(one.text)) || !isScenery(left, left.indexOf(one)))
    missing.push(part)
    left = left.filter((one) => !part.includes(one))
  }
}

/** Whom or what it is about: the first that nothing says where it is. */
function mainOf(words: Found[]): Found | undefined {
  const stop = words.findIndex(
    (one, index) =>
      kindOf(one) === 'stop' &&
      words.slice(0, index).some((each, at) => isName(each) && kindOf(words[at - 1]) !== 'without'),
  )
  const names = words
    .slice(0, stop < 0 ? undefined : stop)
    .filter((one, index) => isName(one) && kindOf(words[index - 1]) !== 'without' && !isKindOf(words, index))
  const free = names.filter((one) => !isPlaced(words, words.indexOf(one)))
  const [first = names[0]] = free
  const isObject = first !== undefined && isTaken(words, words.indexOf(first))
  return (isObject ? free.find((one) => isSomebody(one) && !isTaken(words, words.indexOf(one))) : undefined) ?? first
}

/** «a neon city», «crispy bread» */
const isKindOf = (words: Found[], index: number) =>
  kindOf(words[index]) === 'unseen' &&
  isEnglish(words[index]!) &&
  /^(?:noun|place)$/.test(kindOf(words[index + 1])) &&
  !isOtherWith(words[index + 1], words[index]!)

/** «روی میز», but «تو باغ یه دختر» */
function isPlaced(words: Found[], index: number): boolean {
  if (/^(?:از|روی?|در|پشت|سر|زیر|با|به|دم|جلوی) /.test(words[index]!.text)) return true
  let at = index - 1
  while (isMore(words[at])) at--
  const isCounted = isBefore(words[at])
  while (isBefore(words[at])) at--
  while (!isCounted && (isMore(words[at]) || isName(words[at]) || kindOf(words[at]) === 'nothing')) at--
  return isAt(words, at)
}

/** «خمیر رو …» */
const isTaken = (words: Found[], index: number) =>
  words[index]!.isObject === true || kindOf(words[index + 1]) === 'object'

/** Whether nothing is left of what somebody was to do, or of a thing but its name. */
function isStopped(words: Found[], main: Found, gone: Found[]): boolean {
  const from = words.indexOf(main)
  const end = words.findIndex((one, index) => index > from && kindOf(one) === 'stop')
  const sentence = words.slice(from, end < 0 ? undefined : end)
  const first = sentence.findIndex(isDeed)
  // «نگاهش می‌کند که می‌رود»: what follows is of somebody else.
  const more = sentence.findIndex((one, index) => first >= 0 && index > first && kindOf(one) === 'that')
  const deeds = sentence
    .slice(0, more < 0 ? undefined : more)
    .filter((one) => isDeed(one) && kindOf(one) !== 'is' && !/^نمی/.test(one.text))
  // «فوتبالیست قیچی برگردون»
  if (deeds.length === 0)
    return (
      isSomebody(main) &&
      sentence.slice(1, 3).filter((one) => gone.includes(one) && isName(one)).length > 1 &&
      !words.some((one) => one !== main && isTelling(one) && !gone.includes(one))
    )
  if (deeds.some((one) => !gone.includes(one))) return false
  const telling = sentence.filter(isTelling)
  // Of a cake one sees something even if nothing is poured on it; a knife by itself tells nothing.
  const isTool = main.word.is === 'noun' && main.word.all[0]!.kind === 'held'
  return (
    isSomebody(main) || (telling.length > (isTool ? 2 : 4) && telling.filter((one) => !gone.includes(one)).length < 2)
  )
}

/** What has to go with a word: a clause with its verb, a phrase with its preposition, or that word alone. */
function partAround(words: Found[], at: number, main: Found | undefined): [number, number] {
  if (likeness.test(words[at]!.text)) {
    let to = at + 1
    while (isBefore(words[to]) || isMore(words[to]) || isName(words[to])) to++
    return [at, to]
  }
  let next = at + 1
  while ((kindOf(words[next]) === 'object' && !isAt(words, next)) || isMore(words[next])) next++
  // «مردی عرق کرده …»
  const isParticiple = /[^ی]ه$/.test(words[at]!.text) && !/می/.test(words[at]!.text) && isName(words[at + 1])
  if (isDeed(words[at]) && isParticiple && isName(words[at - 1])) return [isName(words[at - 2]) ? at - 1 : at, at + 1]
  if (isDeed(words[at])) return clauseOf(words, at, main)
  // «blowing a dandelion»
  let verb = at - 1
  while (isBefore(words[verb]) || isMore(words[verb])) verb--
  if (isEnglish(words[at]!) && isDeed(words[verb]) && kindOf(words[verb]) !== 'is') return clauseOf(words, verb, main)
  let head = at
  while (isMore(words[head - 1]) || kindOf(words[head - 1]) === 'unseen') head--
  const isAfterName = isName(words[head - 1])
  const isIn = isPlaced(words, at)
  // «پتک می‌زند»
  if (isDeed(words[next]) && kindOf(words[next]) !== 'is' && !isIn && words[at] !== main)
    return clauseOf(words, next, main)
  // «space shuttle»
  const isHead = isEnglish(words[at]!) && kindOf(words[at]) === 'unseen' && !/(?:ing|ed|ly|s)$/.test(words[at]!.text)
  if (isHead && isAfterName && isEnglish(words[head - 1]!) && !isSomebody(words[head - 1]!)) return [head - 1, at + 1]
  // «بچه فوک»
  if (kindOf(words[at]) === 'unseen' && /^(?:بچه|توله|جوجه|کره)$/.test(words[at - 1]?.text ?? ''))
    return [at - 1, at + 1]
  // «ماگ چای سبز»
  const isPair =
    kindOf(words[at]) === 'unseen'
      ? isOtherWith(words[head - 1], words[at]!)
      : isName(words[at]) && vessel.test(words[head - 1]?.text ?? '')
  if (isMore(words[at]) || isBefore(words[at]) || (kindOf(words[at]) === 'unseen' && isAfterName && !isPair))
    return [at, at + 1]
  // «خمیر دندان» is no dough.
  if (isThing(words[at]) && isThing(words[at - 1])) return [at - 1, at + 1]
  // «a neon city»
  if (isEnglish(words[at]!) && kindOf(words[at]) === 'unseen' && isName(words[at + 1]))
    return [at, isOtherWith(words[at + 1], words[at]!) ? at + 2 : at + 1]
  let from = isPair ? head - 1 : at
  while (isBefore(words[from - 1])) from--
  while (isAt(words, from - 1) || kindOf(words[from - 1]) === 'and') from--
  let to = at + 1
  // «تو بازارچه انار می‌فروشد»: the pomegranates stay.
  while (isMore(words[to]) || (isName(words[to]) && !isDeed(words[to + 1]))) to++
  if (kindOf(words[to]) === 'object') to++
  return [from, to]
}

/** From where it begins to its verb, with where that leads: «می‌ریزد تو کاسه». */
function clauseOf(words: Found[], verb: number, main: Found | undefined): [number, number] {
  let from = verb
  while (from > 0 && !isEdge(words[from - 1]) && words[from - 1] !== main) from--
  // «مرد جوان»
  if (words[from - 1] === main) while (from < verb && isMore(words[from])) from++
  let to = verb + 1
  while (isAt(words, to) || (isEnglish(words[verb]!) && isName(words[to]))) {
    to++
    while (isBefore(words[to]) || isMore(words[to]) || isName(words[to])) to++
  }
  // «زنی نخ می‌ریسد و می‌خندد»: she still laughs.
  const next = words.slice(to + 1).find((one) => isTelling(one))
  const subject = words.findIndex((one, index) => index >= from && index < verb && isSomebody(one))
  if (kindOf(words[to]) === 'and' && isDeed(next) && subject >= 0 && !isPlaced(words, subject))
    return [subject + 1, verb + 1]
  if (kindOf(words[from - 1]) === 'that' && kindOf(words[to]) === 'and') to++
  else if (/^(?:that|and)$/.test(kindOf(words[from - 1]))) from--
  return [from, to]
}

/** In one piece what stood in one piece. */
function runsOf(words: Found[], gone: Found[]): Found[][] {
  const runs: Found[][] = [[]]
  for (const one of words) {
    if (gone.includes(one) && kindOf(one) !== 'stop') runs.at(-1)!.push(one)
    else if (runs.at(-1)!.length > 0) runs.push([])
  }
  return runs
}

const isFiller = (one: Found | undefined) => /^(?:stop|and|that|plain|is|object|each|at)$/.test(kindOf(one))

const isPart = (one: Found | undefined) => one?.word.is === 'noun' && one.word.all[0]!.kind === 'part'
const isClear = (one: Found) => (isName(one) && !isPart(one) && !/^از /.test(one.text)) || kindOf(one) === 'nothing'

/** As the user is told of them, without what nobody would look for, and with what makes them clear. */
function told(words: Found[], runs: Found[][], isPointless: boolean): string[] {
  const parts = runs.flatMap((run) => {
    // «از قوری چای می‌ریزد»
    const isClause = run.some(isDeed)
    const from = run.findIndex((one) => !isFiller(one) || (isClause && kindOf(one) === 'at'))
    const to = run.findLastIndex((one) => !/^(?:stop|and|that|object|at|each)$/.test(kindOf(one)))
    // «بدون دم»
    const named = from < 0 ? run.filter((one) => kindOf(one) === 'at') : run.slice(from, to + 1)
    return named.length > 0 ? [madeClear(words, named, isPointless && isClause)] : []
  })
  // Of two that have grown together the longer one says it all.
  return parts
    .filter((part, index) => !parts.some((other, at) => at > index && part.every((one) => other.includes(one))))
    .map((part) =>
      part
        .map((one, at) => (at > 0 && words[words.indexOf(one) - 1] !== part[at - 1] ? '… ' : '') + one.text)
        .join(' '),
    )
}

/** A verb, a colour or «از دهنش» says nothing by itself. */
function madeClear(words: Found[], named: Found[], isWhole: boolean): Found[] {
  let from = words.indexOf(named[0]!)
  let to = words.indexOf(named.at(-1)!) + 1
  // «نصف می‌شود»
  const isSaid = kindOf(words[to]) === 'is'
  while (kindOf(words[to]) === 'is') to++
  const start = words.findLastIndex((one, index) => index < from && kindOf(one) === 'stop') + 1
  if (isWhole) {
    from = start
    while (isFiller(words[from])) from++
  } else if (named.some(isClear)) return words.slice(from, to)
  else if (named.some(isDeed)) {
    const before = words.slice(start, from)
    const subject =
      before.findLast((one) => isClear(one) && !isPlaced(words, words.indexOf(one))) ?? before.findLast(isClear)
    return [...(subject ? [subject] : []), ...words.slice(from, to)]
  } else if (isPart(named.at(-1)) && !isSaid && isClear(words[to]!)) to++
  else if (named.some((one) => isPart(one) || kindOf(one) === 'at'))
    while (from > start && !isDeed(words[from - 1]) && !words.slice(from, to).some(isClear)) from--
  else {
    while (from > start && isMore(words[from - 1]) && kindOf(words[from - 1]) !== 'plain') from--
    if (from > start && !isEdge(words[from - 1]) && kindOf(words[from - 1]) !== 'and') from--
  }
  return words.slice(from, to)
}
