import { isParticiple } from '#backend/ai/hub/words/predicates.ts'
import { readWords, type Word } from '#backend/ai/hub/words/read-words.ts'
import { isPastStem, isVerb } from '#backend/ai/hub/words/verbs.ts'
import { wordSet } from '#backend/ai/hub/words/word-table.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { isOfReader, isOneOfOthers, isRelative, isTopic } from './possessions.ts'

/** Make a verb of the noun before them. */
const light = /^ن?(?:می)?\u200c?(?:کرد|کن|دار|داشت|داد|ده|زد|زن|گرفت|گیر|گذاشت|ذار|بده|بزن|بگیر)/

/** Only people are. */
const ofPeople = wordSet(
  'ناراحت نگران عصبانی دلخور مطمین مطمئن خوشحال مراقب مواظب منتظر اماده انتخاب قبول پذیرفته استخدام اخراج موفق دعوت',
)

const thirdInId = /^ن?(?:رسید|خرید|پرسید|دید|کشید|شنید|فهمید|ترسید|خوابید|گردید|بخشید|چید)$/
/** «تا ۸ بیار» */
export const isAsked = (word: string) =>
  /^[بن](?:یا|یار|ذار|گذار|گیر|بین|خر|پرس|نویس|خون|خوان|فرست|مون|شین|خور|بر|نداز|ساز|کش|زن|پز|شور|دوز|بند|پوش|رس)$/.test(
    word,
  )
const isThird = (word: string) =>
  thirdInId.test(word) || (isVerb(word) && !isAsked(word) && !/(?:م|ی|ید|ین|یم|بگو|است|باید)$/.test(word))
const isImpersonal = (word: string) =>
  /^(?:ن?می\u200c?ش[هد]|ن?می\u200c?شود|نیست|هست|بود|نبود|باشد|باشه|شد|نشد|شده|نشده)$/.test(word)
/** «بفرستد», «کنه»: somebody should. */
const isWished = (word: string) =>
  /^(?:ب(?!اش|ود).{2,}[دهن]|ن?(?:کنه|کند|کنن|کنند|بده|بدن|بدهد|بدهند|بشه|بشن|ده|دهد|دهند)|نباش[هد]|ن(?!می|دار).+[^دت]ه)$/.test(
    word,
  ) && isThird(word)
const wishers =
  /^(?:ن?می\u200c?(?:خوا|تو|شه|شد)|باید|نباید|شاید|ممکنه?|قراره?|اگر|اگه|تا|بتو|نتو|امیدوار|پیشنهاد|حاضر|کسی|هیچ|هر)/

const governs = wordSet('برای از به بدون قبل بعد هنگام وقت طرز روش اموزش بابت جهت امکان حق حال اجازه قصد')

/** «نوشابه رو نفرستادن» is spoken for «نفرستادند»; behind «برای» and its like it is "to send". */
const isSpokenPast = (word: string, before: readonly Word[]): boolean =>
  /[دت]ن$/.test(word) &&
  [word, word.replace(/^نی?/, '')].some((verb) => isPastStem(verb.slice(0, -1))) &&
  !before.slice(-2).some(({ text }) => governs.has(text))

/** «کارگرها», «همکارا», «دو نفر», «علی و رضا» */
const areSeveral = (words: readonly Word[]): boolean =>
  words.some(
    (word, index) =>
      !/^ر[وا]$/.test(words[index + 1]?.text ?? '') &&
      (/^(?:همه|مردم|نفر|تیم|گروه|چند)$/.test(word.text) ||
        (isTopic(word) && /(?:ها(?:م|مون|مان|ی)?|ان|.{3}(?<!غذ|کال|دعو|امض|اجر)ا)$/.test(word.text)) ||
        (word.text === 'و' && index > 0 && !isVerb(words[index - 1]!.text) && index < words.length - 1)),
  )

/** Where a clause says what somebody else does: «رسید», and at its end «زده», but not «نداده بودم». */
const thirdIn = (words: readonly Word[]): number =>
  words.findLastIndex(
    ({ text }, index) =>
      (isThird(text) ||
        (/^(?:و|)$/.test(words[index + 1]?.text ?? '') && isSpokenPast(text, words.slice(0, index))) ||
        (index === words.length - 1 && isParticiple(text))) &&
      !/^ن?بود(?:م|ی|یم|ید|ین)$/.test(words[index + 1]?.text ?? ''),
  )

/** «قرضی که گرفته بود» */
const whatTheyDid =
  /(?<!(?:آقا|خانم|کس|مشتر|راننده‌ا|فروشنده‌ا|پیک|همکار)ی) که (?:(?:قرض|سفارش|قول|تحویل|امانت) )?(?:گرفت|داد|فرستاد|خرید|برد|آورد|خواست)ه?(?: بود)?(?! بود|[\p{L}‌])/u

/**
 * Whether what the user wants told speaks of the reader as of somebody else: «پولش را پس دادیم», «کتابم را بفرستد». Where a
 * thing has been named before, «مبلغش» is the thing's.
 */
export function speaksOfReader(text: string, isOfThing = false): boolean {
  const { list } = readWords(text)
  if (/ی که /.test(text) && whatTheyDid.test(text)) return true
  if (list.some((word, index) => isOfReader(word, list.slice(0, index), list[index + 1], isOfThing))) return true
  const clauses = [...new Set(list.map(({ clause }) => clause))].map((clause) =>
    list.filter((word) => word.clause === clause),
  )
  let hasTopic = false
  return clauses.some((words) => {
    const verb = thirdIn(words)
    // «دندونی که پر کردید دوباره درد گرفته»
    if (verb < 0) {
      hasTopic ||= /ی$/.test(words.at(-1)!.text) && isTopic(words.at(-1)!) && / که /.test(text) && !/ ر[وا] /.test(text)
      // «پارک تاریک است و امنیت ندارد»
      hasTopic ||= words.at(-1)!.text === 'است' && isTopic(words[0]!)
      return false
    }
    const { text: said } = words[verb]!
    // Many set no marks: «قبض رو من دادم نگران نباشه».
    const last = words.findLastIndex(({ text: word }, index) => index < verb && isVerb(word) && !wishers.test(word))
    const before = words.slice(last + 1, verb)
    // «پرداخت نشده چهار روز بوده» goes on about the same.
    if (last >= 0 && thirdIn(words.slice(0, last + 1)) === last) hasTopic = true
    const object = before.findLastIndex(({ text: word }) => word === 'رو' || word === 'را')
    const rest = before.slice(object + 1)
    // «صدام گرفته»
    const isMine = /[^ی]م$/.test(rest.at(-1)?.text ?? '')
    const topics = (light.test(said) && !isMine ? rest.slice(0, -1) : rest).filter(isTopic)
    // «… هست اگه بخواد», «سفید می‌خواد یا مشکی»
    const isChoice = words[verb + 1]?.text === 'یا'
    if (/^ن?(?:می\u200c?|ب)خوا(?:د|هد|ن|هند)$/.test(said) && (isChoice || topics.length === 0)) return true
    // «جزوه رو کسی داره؟»
    if (before.some(({ text: word }) => /^(?:کسی|هیچ\u200c?کس|هیچکی|همه)$/.test(word))) return false
    // «پسرم زودتر تعطیل بشه»
    if (/^(?:بشه|بشود|باشه|باشد|بیاد|بیاید|بمونه|بماند)$/.test(said) && before[0] && isRelative(before[0])) return false
    const isMeantSo = before.some(({ text: word }) => wishers.test(word) || /^(?:درد|خدا|خوش)$/.test(word))
    if (isWished(said) && !(isMeantSo && (hasTopic || topics.length > 0))) return true
    // «عمل مادرم را انجام داد»: the mother did nothing.
    const isOfFamily = before.some((word, index) => index !== object - 1 && isRelative(word))
    // «فردا ساعت ۶ منتظرمون باشه»
    if (
      /^ن?باش[هد]$/.test(said) &&
      !isMeantSo &&
      ofPeople.has((before.at(-1)?.text ?? '').replace(/(?:م|مون|مان)$/, ''))
    )
      return true
    // «ساعت ۷ دم در باشه», «ناراحت نشه»
    const isState = /^ن?(?:باش[هد]|بشه|شه|بشود|شود)$/.test(said)
    if (isState && !hasTopic && topics.length === 0) return true
    if ((isState || /^ن?شد(?:ه)?$/.test(said)) && ofPeople.has(before.at(-1)?.text ?? '') && topics.length < 2)
      return true
    const isOfOthers = before[0] !== undefined && object !== 1 && isOneOfOthers(before[0])
    if (isImpersonal(said) || isOfFamily || isOfOthers) {
      hasTopic = true
      return false
    }
    // «جواب تلفن هم نمی‌دن»: several do, or the reader.
    if (/(?:ن|ند)$/.test(said)) {
      const known = list.slice(0, list.indexOf(words[verb]!))
      // «کابینت‌ها رو دیدم خیلی قشنگ شدن»
      const areThings = /^(?:شد|بود)ند?$/.test(said) && known.some(({ text: word }) => /ها$/.test(word))
      return !areThings && !areSeveral(known)
    }
    // «بلندگو صبح زود بچه‌ها رو بیدار می‌کنه»: two things apart from each other, and so a subject.
    const told = before.slice(0, Math.max(object, 0))
    hasTopic ||= told.some(
      (word, index) =>
        isTopic(word) && told[index + 1] && !isTopic(told[index + 1]!) && told.slice(index + 2).some(isTopic),
    )
    // In «آجرها رسید و تخلیه شد» the second clause goes on about the first one's.
    const isKnown = hasTopic && object < 0
    hasTopic ||= topics.length > 0
    return !hasTopic && !isKnown
  })
}

/** «مشتری‌ها ناراضی بودن», «برق رو قطع کردن» as they are written: «بودند», «کردند». */
export const inFullPast = (text: string): string =>
  text.replace(/(?<![\p{L}‌])\p{L}+[دت]ن(?=[.!،\n]|$| و )/gu, (word, at: number) => {
    const { list } = readWords(text.slice(0, at))
    const isDone = list.slice(-3).some(({ text: object }) => /^ر[وا]$/.test(object))
    return (isDone || areSeveral(list)) && isSpokenPast(plainText(word), list) ? `${word}د` : word
  })

/** «شیفتم رو برداشت»: behind «رو» no harvest. */
const took = / ر[وا] (?:\S+ ){0,2}(?:برداشت|شست|دوخت|پخت|ساخت|نواخت|پرداخت)[.!]?$/u
const saysWhatTheyDid = (text: string): boolean =>
  thirdIn(readWords(text).list) >= 0 || /[دت]ن[.!]?$/.test(text) || took.test(text)

const did =
  /(?<=(\S+) )(ن?(?:کرد|داد|گرفت|گذاشت|آورد|اورد|فرستاد|کشید|ساخت|رساند|رسوند|خرید|پخت|شست|دوخت|برداشت|پرداخت|آمد|اومد|شد))(ه?)(?:‌?اند|ند|ن)?(?=[.!،]|$| و )/gu
/** «فروشمان رشد کرد»: nobody did that. */
const happens = /^(?:رشد|پیشرفت|تغییر|فرق|افت|کار|درد|گیر)$/
const beginsDeed =
  /^(?:که )?(?:(?:وقتی|موقع) \S+ (?:سوزی )?)?(?:(?:تو|توی|در|به|از|با|برای|این همه|همیشه|کمک\S*|همراهی\S*|وقت|زحمت|لطف) |(?:\S+ ){1,2}(?:رو|را) |(?:بالاخره |تازه )?(?:خونه|خانه|ماشین|مغازه|زمین) خرید|(?:\S+ (?:\S+ )?)?قبول شد|(?:برنده|مدیر|رئیس|معاون|دکتر|استخدام|بازنشسته|پدر|مادر|\S+[ ‌]?دار) شد)/

/**
 * Whoever is thanked or congratulated for what was done has done it: «تشکر کن که مادرم رو عمل کرد» is «… عمل کردید» to them. Nothing where
 * somebody else may have.
 */
export function whatYouDid(text: string): string | undefined {
  if (!saysWhatTheyDid(text)) return text
  const { list } = readWords(text)
  const isOthers = list.some(
    (word, index) =>
      isRelative(word) &&
      !/^(?:به|از|با|برای)$/.test(list[index - 1]?.text ?? '') &&
      !/^ر[وا]$/.test(list[index + 1]?.text ?? ''),
  )
  if (isOthers || !beginsDeed.test(text)) return
  const told = text.replace(did, (said, before, verb, isPerfect) =>
    happens.test(before) ? said : `${verb}${isPerfect ? 'ه‌ا' : ''}ید`,
  )
  return saysWhatTheyDid(told) ? undefined : told
}
