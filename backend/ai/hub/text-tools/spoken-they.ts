import { isNoun, isWritten } from '../words/dictionary.ts'
import { everydayRank } from '../words/everyday-words.ts'
import { readWords } from '../words/read-words.ts'
import { isPastStem, isVerb } from '../words/verbs.ts'
import { asWord, type Wording } from './reworded.ts'

/** «برای کتاب خوندن», «از خوندن»: what one does, not what they did. */
const governed =
  /(?:(?:^|[ (])(?:از|به|در|با|تو|توی|و|هر|اولین|آخرین|بار)|(?:^|[ (])(?:برای|واسه|بدون|موقع|هنگام|(?<!سر )وقت|حین|جای|فکر|قصد|حال|امکان|اجازه|دنبال|بابت|علت|دلیل|خاطر|به‌خاطر|خطر|احتمال|هزینه|زمان|مدت|مانع|مشغول|یعنی|حق|روش|طرز|نحوه|راه|محض|آموزش|یادگیری|(?:بعد|پس|پیش) از|قبل(?: از)?)(?: (?!من|ما|شما|تو|او)\S+)?) $/

const several = /(?:^| )(?:همه|هنوز|همشون|همه‌شون|اینا|اونا|مردم|\S{2,}ها(?:ی?[متش]ون)?) /
/** «دو نفر برای مصاحبه اومدن» */
const severalPeople = /(?:^| )(?:[۲-۹\d]+|دو|سه|چهار|پنج|چند) نفر /
/** «مهمونا», «کارگرامون», but «غذا» and «خیابان» */
const areSeveral = (before: string) =>
  several.test(before) ||
  before
    .split(' ')
    .some((word) => /..(?:ا|ان)(?:ی?[متش]ون)?$/.test(word) && everydayRank(word) === undefined && !isNoun(word))

/** «اونایی که فرم نیاوردن», «کسانی که رفتن» */
const whoDid = /(?:یی|انی|ها|همه) که [^،]*$/

/** «عکس گرفتن و رفتن» does what «عکس گرفتن» does. */
const withoutEarlier = (before: string) => before.replace(/(?<= |^)\S+[تد]ن و $/, '')

/** Whoever says or sees something goes on with what that is: «گفتن فردا تعطیله». */
const sayings = /^(?:گفت|خواست|پرسید)$/
const findings = /^(?:نوشت|دید|فهمید)$/

/** «رد شد و نگفتن چرا» */
const goesOn = (before: string) => {
  const [, verb = ''] = /(\S+) و $/.exec(before) ?? []
  return isVerb(verb) && !/[تد]ن$/.test(verb)
}

/** «ماشین رو بردن تعمیرگاه», «پول دادن به راننده»; but «پنچر شدن لاستیک» is what happens. */
const goesTo = /^ن?(?:رفت|[او]ومد|آمد|برد|آورد|رسید|ریخت|ذاشت|گذاشت|انداخت|افتاد|برگشت|فرستاد)$/
const rest =
  /^ (?:تو|توی|رو|روی|به|بهم|بهش|بهمون|برا\S*|واسه|از|در حالی|چون|که|اگه|اگر|سر|دم|دیگه|الان|امروز|دیروز|دیشب|فردا|هنوز|چرا|ولی|و|(?!متن)\S{2,}[دت]ن|ب\S{2,}ن)(?!\p{L})/u
const endsHere = (past: string, before: string, after: string) =>
  /^\s*$/.test(after) ||
  (goesTo.test(past) && !/(?:بالا|پایین|بین|کار) $/.test(before) && !(past === 'رسید' && /^\s*$/.test(before))) ||
  (/\S (?:\S+ )?$/.test(before) && rest.test(after))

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
      (governed.test(before) &&
        !severalPeople.test(before) &&
        !(/^ن(?!شست|وشت)|^گفت/.test(past!) && goesOn(sentence!))) ||
      (!whoDid.test(sentence!) &&
        /^ (?:را|رو|یا|\S+ (?:است|نیست))(?!\p{L})/u.test(after!) &&
        ![sayings, findings].some((verbs) => verbs.test(past!)))
    )
      return word
    // «می‌ریم دیدنش»
    if (object && (!/^\s*$/.test(after!) || isVerb(before.trim().split(' ').at(-1)!))) return word
    // «فشار گرفتن و انسولین زدن بلدم»
    if (/(?<!\p{L})(?:بلد|یاد می‌?گیر|یاد گرفت)/u.test(after!)) return word
    // «تا درستش نکردن از مال ما استفاده کنین»
    const isTheirs =
      (/(?:^|[ ،.])تا /.test(before) && /^ن/.test(past!) && !/^نشست|^نوشت/.test(past!)) ||
      areSeveral(before) ||
      severalPeople.test(before) ||
      whoDid.test(sentence!) ||
      sayings.test(past!) ||
      (findings.test(past!) && (/^ که /.test(after!) || /\S/.test(before))) ||
      (past === 'گفت' && /^ (?:باید|نباید|که) /.test(after!)) ||
      /^ (?:(?:گفت|پرسید|خواست|برد)ن|ب\p{L}{2,}ن)(?!\p{L})/u.test(after!) ||
      (endsHere(past!, before, after!) && !readWords(after!.split(nextClause)[0]!).hasVerb())
    return isTheirs ? `${past}ند${object}` : word
  },
]
