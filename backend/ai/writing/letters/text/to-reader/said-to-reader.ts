import { infinitivesInDoubt } from '#backend/ai/hub/text-tools/left-spoken.ts'
import { isName } from '#backend/ai/hub/text-tools/spoken-words.ts'
import { isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { isRelative, isTopic } from '../possessions.ts'
import { saysYou } from '../says-you.ts'
import { belongsToAnother, type Clause, isOccasion, readClauses, type Telling } from './read-clauses.ts'
import { toldAsWritten } from './told-as-written.ts'
import { isMachine } from './who-does-it.ts'
import { ownerOf } from './whose.ts'
import { hasMark, isDoneTo, isHuman, isObject, isPerson, isPreposition, type Token, tokensOf } from './words.ts'
import { type ThirdPerson, thirdPerson } from './you-forms.ts'

/**
 * What a letter's writer wants its reader told, as it is said to them: «بگو کلیدش رو پیدا کردیم بیاد ببره» becomes
 * «کلیدتان را پیدا کردیم، لطفاً بیایید ببرید». Nothing where it isn't sure who is meant.
 */
export function saidToReader(told: string, telling: Telling = {}): string | undefined {
  const text = toldAsWritten(told)
  const end = /[^\p{L}\p{M}\p{N}‌]*$/u.exec(text)![0]
  // «به همکارا بگو همه بیان»: all of them.
  const areMany = /(?:ها|ان|ا)(?:م|مون|مان|ی .*)?$/.test(telling.reader ?? '')
  const words = tokensOf(text).map((word) => (areMany && word.text === 'همه' ? { ...word, text: 'همگی' } : word))
  if (words.length === 0 || text.search(infinitivesInDoubt) >= 0 || callsThemYou.test(told)) return undefined
  if (isSaidToThem(words) || saysYou(told)) return told
  const clauses = readClauses(words, end, telling)
  const said = clauses && withYours(words, clauses, telling.reader ?? '')
  if (
    !said ||
    clauses.some((clause) =>
      mayBeOthers(words, clause, /^(?:همسایه|ساکن|همکار|دوست|بچه)\S*(?:ها|ا|ان)/.test(telling.reader ?? '')),
    )
  )
    return undefined

  const gaps = words.map(({ gap }) => gap)
  let hasAsked = /لطفا|لطف ک|خواهش|بی‌زحمت/.test(text)
  for (const [index, clause] of clauses.entries()) {
    const [last, { verb, doer, at, from, isAux, isNext, isJoined }] = [clauses[index - 1], clause]
    if (verb && doer === 'reader') {
      // «فرستاده است»
      const isNeeded = !isAux || words[at]!.word !== 'است'
      said[at] = isNeeded ? saidToYou(verb, words, at) : ''
      if (isAux && isNeeded) said[at - 1] = words[at - 1]!.word
    }
    if (hasAsked || !isAsked(words, clause, last)) continue
    // «باید بچه رو ببرم واکسن بزنه»: who?
    if (isNext && !isJoined && /^ب.+م$/.test(words[last!.at]!.word)) return undefined
    // «لازم نداره بده به من؟» asks two things at once.
    if (/[؟?]/.test(end) && index === clauses.length - 1) return undefined
    // «پولی که قرض گرفته رو پس بده»
    const isWhich = isObject(words[from])
    if (isNext && !isJoined && !isWhich) gaps[from] = '، '
    const start = isJoined || isWhich ? from + 1 : from
    said[start] = `لطفاً ${said[start]}`
    hasAsked = true
  }
  const letter = said.map((word, index) => word && gaps[index] + word).join('') + end
  // Only whoever reads it is thanked so.
  return (
    letter
      .replace(/(?<!\p{L})از (?:آن‌ها|ایشان|او)(?= (?:خیلی )?(?:ممنون|متشکر|سپاسگزار))/gu, 'از شما')
      .replace(/(?<=\p{L}{3})ش(?= مبارک)/gu, 'تان')
      // «باید ۱۷ باشه»
      .replace(/(?<=[\d۰-۹] )باشید(?!\p{L})/gu, 'باشد')
  )
}

/**
 * «نسخه را داروخانه قبول نکردید», «کارگرها کوچه را کندند، رفتید»: whether what the reader would have done has somebody else who may
 * have done it. It knows nothing of how the reader was found.
 */
const mayBeOthers = (words: readonly Token[], { verb, doer, from, at }: Clause, areNeighbours: boolean): boolean => {
  if (doer !== 'reader' || !verb) return false
  // «لطفاً مرغ‌ها را کشته خسارت بدهید»
  if (verb.mood === 'wish')
    return words.slice(from, at).some(({ text }, index, field) => {
      const next = field[index + 1]
      const isDone = /..[تد]ه$/.test(text) && !/^(?:آماده|اماده|بسته|زنده|ایستاده)$/.test(text)
      return isDone && next !== undefined && isTopic(next) && field.slice(0, index).some(isObject)
    })
  const first = words.findIndex(isTopic)
  // «جلسه با بانک خوب بود، وام را تأیید کردن»
  if (verb.areSeveral && words.slice(0, from).some((one, index) => isPerson(one) && words[index - 1]?.text === 'با'))
    return true
  if (first >= 0 && first < from && isHuman(words[first]!) && !isPreposition(words[first - 1])) return true
  const field = words.slice(from, at)
  const object = field.findLastIndex(isObject)
  // «استاد نمره‌ها رو گذاشته»; to several: «کنتور رو عوض می‌کنن»
  const [one, thing] = field.slice(0, Math.max(object, 0)).filter(isTopic)
  // «شاخهٔ درختش سیم برق رو پاره کرده»
  const told = field.slice(0, Math.max(object, 0))
  if (
    told.some(
      (word, index) =>
        /..ش$/.test(word.text) &&
        isTopic(word) &&
        told.slice(index + 1).some((one) => isTopic(one) && isNoun(one.text)),
    )
  )
    return true
  if ((thing && isHuman(one!)) || field[0]?.text === 'طرف') return true
  if (object >= 0 && areNeighbours && verb.areSeveral) return true
  const rest = field.slice(object + 1)
  const named = rest.filter(
    (word, index) =>
      isTopic(word) && isNoun(word.text) && ![word, rest[index - 1], rest[index - 2]].some(isPreposition),
  )
  // «تصویرش را می‌آیید»
  const isUndone = object >= 0 && /(?:^ن?|می‌)(?:ی?آی|ی?آمد|رفت|رو)/.test(words[at]!.word)
  // «پدر شده‌اید», but «هزینه‌اش را دانشگاه می‌دهد»
  const others = object < 0 && named.at(-1) === rest.at(-1) ? named.slice(0, -1) : named
  return isUndone || others.some((one) => isPerson(one) || one.text === 'واحد')
}

/** «قبض‌ها رو من میدم، کرایه رو تو بده» */
const callsThemYou = /(?:^|،|ر[وا]) تو (?:[^\s،]+ )?(?:بده|بگیر|بیار|بخر|برو|بیا)(?=[\s،.]|$)/u

/** «به مربی مهد بگو داروش رو بده» speaks of a child's. */
const cares = /^(?:مربی|پرستار|مهد|ناظم|سرویس|معلم|مدیر (?:مهد|مدرسه|دبستان))/
const inCare =
  /^(?:دارو|قرص|شربت|شیر|غذا|ناهار|کیف|لباس|کاپشن|کلاه|پوشک|حمام|دست|پا|سر|مادر|مامان|پدر|بابا|خاله|عمه|عمو|دایی)/

/** «ماشینتان را بردارید», «صندوقدارتان» */
const isSaidToThem = (words: readonly Token[]) =>
  words.some(
    ({ word, text }, index) =>
      (/..(?<!اس|هس)تان$/.test(word) && isNoun(word.replace(/(?:‌|های)?تان$/, '')) && !isNoun(word)) ||
      (word.endsWith('ید') &&
        isVerb(text) &&
        !thirdPerson(word) &&
        !/^(?:ن?باید|ببخشید|بفرمایید)$/.test(word) &&
        !isObject(words[index + 1])),
  )

/** «هنوز پرداخت نکردن» is written «هنوز پرداخت نکرده‌اید». */
function saidToYou({ mood, you }: ThirdPerson, words: readonly Token[], at: number): string {
  const isDenied = mood === 'past' && /^ن(?!وشت|شست)/.test(words[at]!.word)
  const lasts = isDenied && words.slice(0, at).some(({ text }) => /^(?:هنوز|که)$/.test(text))
  return lasts ? you.replace(/ید$/, 'ه‌اید') : you
}

const wished = /^(?:خوب|نگران|ناراحت|موفق|سلامت|خوشبخت|راحت|مبارک.*)$/
const leavesOpen = /^(?:مگر|ن?باید|شاید|ممکن|کاش|اگر|امیدوارم|منتظری?م|خدا|داشته|می\u200cشود)$/

/** Whether the reader is asked for something: «زودتر بیاد», «پسرم زودتر تعطیل بشه»; «اگه بیاد» asks for nothing. */
function isAsked(words: readonly Token[], clause: Clause, last: Clause | undefined): boolean {
  const { verb, doer, from, at, isNext, isAux, isAble, isFree } = clause
  if (verb?.mood !== 'wish' || isAux || isAble || isFree) return false
  const field = words.slice(from, at)
  const isAnybody = words.some(({ text }) => /^هر\u200c?کس$/.test(text))
  const isForReader =
    doer === 'reader' ||
    (/^ب?(?:شون?د|باشن?د)$/.test(words[at]!.word) && !isAnybody && !field.some(({ text }) => text === 'تا'))
  // «بیایید ببرید», «قول داده بودید بیاورید»
  const goesOn =
    isNext &&
    last!.doer === 'reader' &&
    (last!.verb?.mood === 'wish' ||
      from === at ||
      words.slice(Math.max(0, last!.at - 3), last!.at).some(({ text }) => text === 'قول'))
  // «تا پول رو نریزه جنس نمیفرستیم»
  const isCondition =
    field.some(({ text }) => text === 'تا') && words[at]!.word.startsWith('ن') && at < words.length - 1
  // «سربازیش تموم بشه، براش جشن می‌گیریم»
  const isWhen = doer !== 'reader' && /^(?:ن?می‌).*یم$/.test(words.at(-1)!.word)
  return (
    isForReader &&
    !isWhen &&
    !goesOn &&
    !isCondition &&
    !wished.test(words[at - 1]?.text ?? '') &&
    !/^(?:اگر|که|وقتی)$/.test(words[from - 1]?.text ?? '') &&
    !field.some(({ text }) => leavesOpen.test(text))
  )
}

/** «ماشینش» is «ماشینتان» to the reader. */
const yours = (word: string) =>
  word.replace(/(‌)?ا?(?:ش|شان)$/u, (_, joint = '') => `${joint}تان`).replace(/(?<=[^اوآ]ی)تان$/, '‌تان')

const towardsThem = /^(?:برای|پیش|همراه|دنبال|سراغ|نزد)ش(?:ان)?$/

/** The words with what is the reader's; nothing where it may be somebody else's. */
function withYours(words: readonly Token[], clauses: readonly Clause[], reader: string): string[] | undefined {
  const said = words.map(({ word }) => word)
  let hasOthers = false
  // «دخترم حساسیت دارد، حواسشان باشد»: one girl has no «شان».
  const isOneChild = !words.some(({ text }) => /ها|بچه/.test(text))
  for (const [index, token] of words.entries()) {
    const { word, text } = token
    const [previous, next] = [words[index - 1], words[index + 1]]
    if (thirdPerson(word)) continue
    // «نیاره دنبالش»
    const { from = 0, doer } =
      clauses.find(({ at, to }) => index < to || (index === at + 1 && !hasMark(token) && (!next || hasMark(next)))) ??
      clauses.at(-1) ??
      {}
    const others = words.slice(0, from).filter(
      // Several children have no «دستش».
      (one, at) => isHuman(one) && said[at] === one.word && (!/ها/.test(one.text) || /شان$/.test(text)),
    )
    const isOther = others.length > 0
    // «پدرم مریضه و باید نزدیکش باشم»
    const isMine = isOther && others.every((one) => isRelative(one) && /م$/.test(one.text))
    const isHim = /^(?:او|ایشان)$/.test(text)
    if (isHim || towardsThem.test(text)) {
      // «پل ترک برداشته، کامیون ازش رد می‌شه»
      if (isHim && !isOther && doer === 'thing' && words.slice(0, from).some(isTopic)) return undefined
      // «مامان برایش ترشی فرستاده»: nobody within the same clause.
      // «دخترم رو کسی دنبالش نیومد»
      const isTheirs = words
        .slice(from, index)
        .some((_, at) => isHuman(words[from + at]!) && isDoneTo(words, from + at))
      if (isTheirs && words.slice(index).some((one) => /^(?:ن?می‌|نی)?(?:ا?مد|رفت|آید|اید|رود)/.test(one.text)))
        return undefined
      // «چیزی بهش نگه»: nobody says it to themselves.
      const isToSelf = text.startsWith('همراه') && doer === 'reader'
      if (!isToSelf && !isMine && isOther !== (doer === 'reader')) return undefined
      // «به او», «به اسم ایشان»
      const isSaid = !isHim || isObject(next) || isPreposition(previous) || isPreposition(words[index - 2])
      if (!isOther && isSaid) said[index] = isHim ? 'شما' : yours(word)
      continue
    }
    if (hasOthers) {
      // «استادش گفت غیبتش زیاد شده»
      if (words.slice(0, index).some((one) => /^گفت/.test(one.text)) && ownerOf(words, index) === 'reader')
        return undefined
      // «پسرم … به کمکش نیاز دارد»: whose?
      const isUnsure = isPreposition(previous) || (doer === 'writer' && isOther && !isMine)
      if (isUnsure && !isRelative(token) && ownerOf(words, index)) return undefined
      continue
    }
    // «ببینمش»; but «شنبه می‌برمش»: whom, or what?
    const isMet =
      /^(?:ن?می‌|ب|ن).*(?:م|یم)ش$/.test(word) &&
      ((/بر|رسان/.test(word) && words.some(isHuman)) || !words.slice(0, index).some(isTopic))
    if (isMet && !/بین|بوس/.test(word)) return undefined
    // «ماشینش چراغش روشن مانده»: the second is the first one's.
    const isPart = previous?.text.endsWith('ش') && said[index - 1] !== previous.word && !isObject(next)
    // «مودم چراغ قرمزش روشنه»
    const isMachines = words.slice(from, Math.max(from, index - 1)).some(isMachine) && !isObject(next)
    const owner = isMet ? 'reader' : isPart || isMachines || isName(word) ? undefined : ownerOf(words, index)
    if (
      owner === 'unsure' ||
      (owner === 'reader' && (isOther || belongsToAnother(reader) || (cares.test(reader) && inCare.test(word))))
    )
      return undefined
    if (owner === 'reader') said[index] = yours(word)
    // From here on it may be theirs.
    const isOneOf = previous?.text === 'از' && words[index - 2]?.text === 'یکی'
    // «توپ پسرم شیشه‌اش را شکست»
    const isOwner = previous && !hasMark(token) && isTopic(previous) && !isPerson(previous) && !isObject(next)
    if (
      isPerson(token) &&
      text !== 'مهمان' &&
      !isOwner &&
      (isOneOf || !isPreposition(previous)) &&
      !isOccasion(words, index)
    ) {
      if (isOneChild)
        for (const [at, { text }] of words.entries()) if (at > index && text === 'حواسشان') said[at] = 'حواستان'
      hasOthers = true
    }
  }
  return said
}
