import { isWritten } from '../words/dictionary.ts'
import { readWords } from '../words/read-words.ts'
import { isPastStem, isVerb } from '../words/verbs.ts'
import { asWord, type Wording } from './reworded.ts'

/** «برای کتاب خوندن», «از خوندن»: what one does, not what they did. */
const governed =
  /(?:(?:^| )(?:از|به|در|با|تو|توی|و|هر)|(?:^| )(?:برای|واسه|بدون|موقع|هنگام|وقت|حین|جای|فکر|قصد|حال|امکان|اجازه|دنبال|حق|روش|طرز|نحوه|راه|(?:بعد|قبل|پس) از)(?: (?!من|ما|شما|تو|او)\S+)?) $/

const several = /(?:^| )(?:همه|هنوز|همشون|همه‌شون|اینا|اونا|مردم|\S{2,}(?:ها|ا|ان)(?:ی?[متش]ون)?) /

/** Whoever says or sees something goes on with what that is: «گفتن فردا تعطیله». */
const sayings = /^(?:گفت|خواست|پرسید|نوشت|دید|فهمید)$/

const nextClause = / (?:و|ولی|اما|که|چون|تا|بگ\p{L}+)(?!\p{L})/u

/** «همه رفتن» is written «رفتند», but «بعد از رفتن» and «رفتن سخته» stay. */
export const theyDid: Wording = [
  new RegExp(
    `(?<=((?:^|[.،؛:!؟\\n]| (?:و|ولی|اما|که|چون) )[^.،؛:!؟\\n]*?))${asWord('(\\p{L}+[تد])ن')}(?=([^.،؛:!؟\\n]*))`,
    'gu',
  ),
  (word, before, past, after) => {
    const isDone = isVerb(past!) || isPastStem(past!) || (/..ید$/.test(past!) && isWritten(word))
    if (!isDone || governed.test(before!) || /^ (?:را|رو|یا|\S+ (?:است|نیست))(?!\p{L})/u.test(after!)) return word
    const isTheirs = several.test(before!) || sayings.test(past!) || !readWords(after!.split(nextClause)[0]!).hasVerb()
    return isTheirs ? `${word}د` : word
  },
]
