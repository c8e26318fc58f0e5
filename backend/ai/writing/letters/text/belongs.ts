import { isName } from '#backend/ai/hub/text-tools/spoken-words.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { isRelative, isTopic } from './possessions.ts'
import { isMove } from './to-reader/read-clauses.ts'
import { isLight, isMachine, isOfPeople } from './to-reader/who-does-it.ts'
import { ownerOf } from './to-reader/whose.ts'
import { hasMark, isHuman, isObject, isPerson, isPreposition, type Token, tokensOf } from './to-reader/words.ts'
import { thirdPerson } from './to-reader/you-forms.ts'

const joins = /^(?:که|و|یا|چون|ولی|اما|اگر|زیرا|وقتی|وگرنه|تا)$/
const them =
  /^(?:او|ایشان|اوست|(?:برای|پیش|همراه|دنبال|سراغ|نزد|با|به|از)ش(?:ان)?|(?:منتظر|نگران|مراقب|مواظب)ش(?:ان|ی?م)?|(?:ن?می‌|ب)?(?:بین|بوس|دید)ی?مش)$/
/** «تعطیل است», «باید رفت»: it needs nobody. */
const ofNobody = /^(?:ن?باید|شاید|است|هست|نیست|ن?بود|ن?باشد|ن?شده?|(?:ن?می‌|ن|ب)?شود|ن?می‌شد)$/

/** Only people have them: «شنبه نوبت دکتر دارد». */
const theirs = /^(?:نوبت|وقت|عمل|امتحان|کنکور|جلسه|کلاس|مدرسه|دانشگاه|مهمان|تمرین|مسابقه|شیفت|پرواز)$/

const isSomebody = (one: Token) => isPerson(one) || isMachine(one)

/** «ضامنم می‌شود یا نه», «دلم برایشان تنگ می‌شود»: whoever reads a letter must know of whom it speaks. */
export function speaksOfNobody(text: string): boolean {
  const words = tokensOf(text.replace(/^به اطلاع می‌رساند:? /, ''))
  const isAsked = words.some((word) => word.text === 'لطفا')
  let from = 0
  for (const [at, token] of words.entries()) {
    const { word, text: plain } = token
    const [before, next] = [words.slice(0, at), words[at + 1]]
    if (hasMark(token)) from = at
    // «سه تا از لیوان‌ها»
    if (joins.test(plain) && next?.text !== 'از') {
      from = at + 1
      continue
    }
    if (them.test(plain) && !before.some((one) => isHuman(one) && !them.test(one.text))) return true
    // «پدرش زنگ زد»: all that is the reader's was said so.
    if (!isName(word) && ownerOf(words, at) === 'reader' && !before.some(isPerson)) return true
    const verb = thirdPerson(word)
    const isEnd = !next || hasMark(next) || joins.test(next.text)
    // «نکشید», «برگردید»
    const isYours = isAsked && word.endsWith('ید')
    const start = from
    if (isVerb(plain) || plain === 'گفته') from = at + 1
    if (!verb || !isEnd || isYours || ofNobody.test(word) || words[at - 1]?.text === 'باید') continue
    const field = words.slice(start, at)
    const object = field.findLastIndex(isObject)
    const told = field.filter(
      (one, index) =>
        isTopic(one) &&
        one.text !== 'زمانی' &&
        !isPreposition(one) &&
        (!isPreposition(field[index - 1]) || /^(?:تا|نفر|یکی|بعضی|خیلی)$/.test(field[index - 2]?.text ?? '')),
    )
    const isBeside = isLight(token) && told.at(-1) === field.at(-1)
    const hasSubject = told.some(isSomebody) || told.length > (isBeside ? 1 : 0) + (object >= 0 ? 1 : 0)
    const earlier = before.slice(0, at - field.length)
    const isPeoples = isOfPeople(field, word) || (isMove(token) && field.some(({ text }) => /^(?:چه|کی)$/.test(text)))
    const isHad =
      !/^(?:کم|تداخل|فرق|ادامه)$/.test(field.at(-1)?.text ?? '') &&
      /^ن?(?:دارن?د|داشت)$/.test(plain) &&
      theirs.test(told[0]?.text ?? '')
    // «کلاس پسرم بخاری ندارد»
    const isOurs = told.some((one) => isRelative(one)) || field.some(({ text: one }) => one === 'ما')
    if (isHad && !isOurs && !earlier.some(isSomebody)) return true
    // «دکتر گفته نمک نخورد»
    if (!told.some(isSomebody) && verb.mood === 'wish' && earlier.some((one) => /^گفت/.test(one.text))) return true
    if (hasSubject || (verb.areSeveral && (object >= 0 || isPeoples))) continue
    if (isPeoples ? !earlier.some(isSomebody) : !earlier.some((one) => isTopic(one) || /‌ام$/.test(one.word)))
      return true
  }
  return false
}
