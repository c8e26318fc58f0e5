import { isWritten } from '../words/dictionary.ts'
import { readWords } from '../words/read-words.ts'
import { isPastStem, isVerb } from '../words/verbs.ts'
import { asWord, type Wording } from './reworded.ts'

/** «برای کتاب خوندن», «از خوندن»: what one does, not what they did. */
const governed =
  /(?:(?:^|[ (])(?:از|به|در|با|تو|توی|و|هر|اولین|آخرین|بار)|(?:^|[ (])(?:برای|واسه|بدون|موقع|هنگام|(?<!سر )وقت|حین|جای|فکر|قصد|حال|امکان|اجازه|دنبال|حق|روش|طرز|نحوه|راه|محض|آموزش|یادگیری|(?:بعد|قبل|پس) از)(?: (?!من|ما|شما|تو|او)\S+)?) $/

const several = /(?:^| )(?:همه|هنوز|همشون|همه‌شون|اینا|اونا|مردم|\S{2,}(?:ها|ا|ان)(?:ی?[متش]ون)?) /

/** «اونایی که فرم نیاوردن», «کسانی که رفتن» */
const whoDid = /(?:یی|انی|ها|همه) که [^،]*$/

/** «عکس گرفتن و رفتن» does what «عکس گرفتن» does. */
const withoutEarlier = (before: string) => before.replace(/(?<= |^)\S+[تد]ن و $/, '')

/** Whoever says or sees something goes on with what that is: «گفتن فردا تعطیله». */
const sayings = /^(?:گفت|خواست|پرسید|نوشت|دید|فهمید)$/

/** «رد شد و نگفتن چرا» */
const goesOn = (before: string) => {
  const [, verb = ''] = /(\S+) و $/.exec(before) ?? []
  return isVerb(verb) && !/[تد]ن$/.test(verb)
}

const nextClause = / (?:و|ولی|اما|که|چون|تا|بگ\p{L}+)(?!\p{L})/u

/** «همه رفتن» is written «رفتند», but «بعد از رفتن» and «رفتن سخته» stay. */
export const theyDid: Wording = [
  new RegExp(
    `(?<=([^.!؟\\n]*))(?<=((?:^|[.،؛:!؟\\n]| (?:و|ولی|اما|که|چون) )[^.،؛:!؟\\n]*?))${asWord('(\\p{L}+[تد])ن(ش?)')}(?=([^.،؛:!؟\\n]*))`,
    'gu',
  ),
  (word, sentence, clause, past, object, after) => {
    const before = withoutEarlier(sentence!) === sentence ? clause! : withoutEarlier(sentence!)
    const isDone =
      isVerb(past!) ||
      isPastStem(past!.replace(/^(?:برن|درن|ن)/, '').replace('آ', 'ا')) ||
      (/..ید$/.test(past!) && isWritten(word))
    if (
      !isDone ||
      (governed.test(before) && !(/^ن(?!شست|وشت)|^گفت/.test(past!) && goesOn(sentence!))) ||
      (!whoDid.test(sentence!) && /^ (?:را|رو|یا|\S+ (?:است|نیست))(?!\p{L})/u.test(after!) && !sayings.test(past!))
    )
      return word
    // «می‌ریم دیدنش»
    if (object && (!/^\s*$/.test(after!) || isVerb(before.trim().split(' ').at(-1)!))) return word
    // «فشار گرفتن و انسولین زدن بلدم»
    if (/(?<!\p{L})(?:بلد|یاد می‌?گیر|یاد گرفت)/u.test(after!)) return word
    // «تا درستش نکردن از مال ما استفاده کنین»
    const isTheirs =
      (/(?:^|[ ،.])تا /.test(before) && /^ن/.test(past!) && !/^نشست|^نوشت/.test(past!)) ||
      several.test(before) ||
      whoDid.test(sentence!) ||
      sayings.test(past!) ||
      /^ (?:گفت|پرسید|خواست|برد)ن(?!\p{L})/u.test(after!) ||
      !readWords(after!.split(nextClause)[0]!).hasVerb()
    return isTheirs ? `${past}ند${object}` : word
  },
]
