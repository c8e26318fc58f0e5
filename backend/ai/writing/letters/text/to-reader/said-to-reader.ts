import { isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { isParticiple } from '#backend/ai/hub/words/predicates.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { saysYou } from '../says-you.ts'
import { chanceOf, doubt, kindAt, signsAt, spokenOf } from './spoken-of.ts'
import { toldAsWritten } from './told-as-written.ts'
import { hasMark, isHuman, isObject, type Token, tokensOf } from './words.ts'
import { thirdPerson } from './you-forms.ts'

export interface Telling {
  /** «تشکر کن که …»: whoever is thanked has done it. */
  isDeed?: boolean
  /** As the writer calls them. */
  reader?: string
}

/**
 * What a letter's writer wants its reader told, as it is said to them: «بگو کلیدش رو پیدا کردیم بیاد ببره» becomes
 * «کلیدتان را پیدا کردیم، لطفاً بیایید ببرید». Nothing where it isn't sure who is meant.
 */
export function saidToReader(told: string, { isDeed = false, reader = '' }: Telling = {}): string | undefined {
  const text = toldAsWritten(told)
  const words = tokensOf(text)
  if (words.length === 0) return undefined
  if (isSaidToThem(words) || saysYou(told)) return told
  const isQuestion = /[؟?]\s*$/.test(text)
  const isReader = spokenOf(words, { reader, isQuestion }, isDeed)
  if (!isReader || (isDeed && !isReader.some(Boolean))) return undefined
  // «به معلم پسرم بگو خواهرش به دنیا اومده», «به مادر دوستش بگو کیفش جا مونده»: whose?
  const isUnnamed = words.some(
    (_, at) =>
      kindAt(words, at) === 'own' &&
      (ofPupils.test(reader) || (!isReader[at] && ofAnother.test(reader))) &&
      !words.slice(0, at).some(isHuman),
  )
  // «مادرم قرصاش تموم شده، ادامه بده؟»: who?
  const isAskedOfWhom =
    isQuestion && (askedAt(words, isReader) ?? 0) > words.findLastIndex(hasMark) - 1 && words.some(hasMark)
  return isUnnamed || isAskedOfWhom ? undefined : turned(text, words, isReader)
}

/** The likeliest of it, where it isn't sure who is meant, and the words that may be meant otherwise. */
export function likelySaidToReader(told: string, reader: string): { text: string; unsure: readonly string[] } {
  const text = toldAsWritten(told)
  const words = tokensOf(text)
  const unsure: string[] = []
  const isReader = words.map(() => false)
  for (const at of words.keys()) {
    if (!kindAt(words, at)) continue
    const chance = chanceOf(signsAt(words, at, isReader, { reader, isQuestion: /[؟?]\s*$/.test(text) }))
    if (Math.min(chance, 1 - chance) > doubt) unsure.push(words[at]!.word)
    isReader[at] = chance > 0.5
  }
  return { text: turned(text, words, isReader), unsure }
}

/** Whether anybody in it might be its reader, whom nobody has named. */
export const speaksOfSomebody = (text: string): boolean =>
  (spokenOf(tokensOf(text), { reader: 'مشتری', isQuestion: false }) ?? [true]).includes(true)

/** Whether something is surely said of the reader that should be said to them. */
export const speaksOfReader = (text: string): boolean => {
  const words = tokensOf(text)
  return (
    spokenOf(words, { reader: 'مشتری', isQuestion: false })?.some((is, at) => is && kindAt(words, at) === 'deed') ??
    false
  )
}

const ofPupils = /^(?:مادر|پدر|مامان|بابا) (?:دوست|شاگرد|هم ?‌?کلاس)/
/** «پرستار مامانم» */
const ofAnother =
  /^(?:دکتر|پزشک|پرستار|معلم|مربی|مدیر|ناظم|معاون|استاد|راننده|سرویس|فرمانده|فیزیوتراپ|مشاور) .*(?:پسر|دختر|بچه|فرزند|نوه|پدر|مادر|بابا|مامان|همسر|خواهر|برادر)\S*م(?= |$)|مهد/

/** The text with all that is said of its reader said to them. */
function turned(text: string, words: readonly Token[], isReader: readonly boolean[]): string {
  const said = words.map(({ word }, at) => (isReader[at] ? toYou(words, at) : word))
  for (const [at, { word }] of words.entries()) {
    const done = isReader[at] && word === 'است' ? thirdPerson(words[at - 1]?.word ?? '') : undefined
    // «فرستاده است»
    if (done?.mood === 'done') said.splice(at - 1, 2, done.you, '')
  }
  const asked = /لطفا|لطف ک|خواهش|بی‌زحمت/.test(text) ? undefined : askedAt(words, isReader)
  if (asked !== undefined) said[asked] = `لطفاً ${said[asked]}`
  return said.map((word, at) => word && words[at]!.gap + word).join('') + /[^\p{L}\p{M}\p{N}‌]*$/u.exec(text)![0]
}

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

function toYou(words: readonly Token[], at: number): string {
  const { word, text } = words[at]!
  if (/^(?:او|ایشان|ان|ان‌ها)$/.test(text)) return 'شما'
  if (text === 'اوست') return 'شماست'
  const verb = thirdPerson(word)
  if (!verb)
    return /[دت]ن$/.test(word)
      ? `${word.slice(0, -1)}ید`
      : // «ماشینش» is «ماشینتان» to the reader.
        word.replace(/(‌)?ا?(?:ش|شان)$/u, (_, joint = '') => `${joint}تان`).replace(/(?<=[^اوآ]ی)تان$/, '‌تان')
  // «هنوز پرداخت نکردن» is written «هنوز پرداخت نکرده‌اید».
  const lasts =
    verb.mood === 'past' &&
    /^ن(?!وشت|شست)/.test(word) &&
    words.slice(0, at).some((one) => /^(?:هنوز|که)$/.test(one.text))
  return lasts ? verb.you.replace(/ید$/, 'ه‌اید') : verb.you
}

const leavesOpen =
  /^(?:مگر|راضی|خوشحال|گفته?|گفتند|خواسته?|می\u200cگوین?د|هر.*|ن?باید|شاید|ممکن|کاش|اگر|امیدوارم|خدا|ان\u200cشاءالله|انشالا|لازم|بهتر|قرار|قول|حاضر|اجازه|وقت|کی|چه|چرا|چطور|کجا|ایا|وقتی|که|(?:ن?می\u200c|ب)(?:شود|توان.*|خواه.*))$/
const wished =
  /^(?:خوب|نگران|ناراحت|موفق|سلامت|سالم|خوشبخت|راحت|مبارک.*|ساله|شاد|سرپا|قبول|زنده|شریک|سربلند|خسته|باشد|یاد.*|غم|سایه.*|حال.*)$/

const isDeed = ({ text }: Token) => isVerb(text) || isParticiple(text)

/** Where «لطفاً» stands: before the first thing that the reader is asked for, and nowhere when it is only wished or spoken of. */
function askedAt(words: readonly Token[], isReader: readonly boolean[]): number | undefined {
  let from = 0
  for (const [at, word] of words.entries()) {
    if (hasMark(word)) from = at
    // «نون و شیر بخره»
    if (word.text === 'و' && at > 0 && isDeed(words[at - 1]!)) from = at + 1
    const isOpen = words.slice(from, at).some((one) => leavesOpen.test(one.text))
    const isWish = isReader[at] && thirdPerson(word.word)?.mood === 'wish'
    if (isWish && !isOpen && !wished.test(words[at - 1]?.text ?? '')) return isObject(words[from]) ? from + 1 : from
    // «کارتم گیر کرده بیاد درستش کنه», but «قرار بود بیاد»
    if (isDeed(word) && !isOpen && !leavesOpen.test(word.text) && !isObject(words[at + 1])) from = at + 1
  }
  return undefined
}
