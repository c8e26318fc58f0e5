import { isAdjective, isNoun, isWritten } from '../words/dictionary.ts'
import { readWords } from '../words/read-words.ts'
import { isPastStem, isVerb } from '../words/verbs.ts'
import { asWord, type Wording } from './reworded.ts'

/** «برای کتاب خوندن», «از خوندن»: what one does, not what they did. */
const governed =
  /(?:(?:^|[ (])(?:از|به|در|با|تو|توی|و|هر|اولین|آخرین|بار)|(?:^|[ (])(?:برای|واسه|بدون|موقع|هنگام|(?<!سر )وقت|حین|جای|فکر|قصد|حال|امکان|اجازه|دنبال|بابت|علت|دلیل|خاطر|به‌خاطر|خطر|احتمال|هزینه|زمان|مدت|مانع|مشغول|یعنی|حق|روش|طرز|نحوه|راه|محض|تا|آموزش|یادگیری|(?:بعد|پس|پیش) از|قبل(?: از)?)(?: (?!من|ما|شما|تو|او)\S+)?) $/

const several =
  /(?:^| )(?:همه(?! یا)|همه‌شان|خودشان|بسیاری|هنوز|این‌ها|آن‌ها|مردم|(?!تن|جابه)(?:\S{2,})?ها(?:ی?[متش]|یمان|یتان|یشان)?) /
/** «دو نفر برای مصاحبه آمدن» */
const severalPeople = /(?:^| )(?:[۰-۹\d]+|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|بیست|چند) نفر(?:مان|شان|تان)? /
/** «کارمندان», but «پایان» */
const areSeveral = (before: string) =>
  several.test(before) ||
  before.split(' ').some((word) => /...ان$/.test(word) && !isNoun(word) && isNoun(word.slice(0, -2)))

/** «مهمان‌های ما در کوچه ماندن» */
const manyOf = /\S{2,}های \S+ /
/** «قهوه خواستم ولی چای آوردن» */
const joinedTo = /(?<![دت]ن) (?:ولی|اما|چون) (?:[^\s،]+ ){1,4}$/
/** «آمدن عکس گرفتن و رفتن» */
const cameAndDid = /^\s*(?:از \S+ )?(?:آمدن|رفتن)(?: \S+){0,3} \S*[دت]ن(?!\p{L})/u

/** «اونایی که فرم نیاوردن», «کسانی که رفتن» */
const whoDid = /(?:(?<!جا)یی|انی|ها|همه) که [^،]*$/

/** «عکس گرفتن و رفتن» does what «عکس گرفتن» does. */
const withoutEarlier = (before: string) => before.replace(/(?<= |^)\S+[تد]ن و $/, '')

/** «گفتن فردا تعطیله», but «نه گفتن به دیگران» */
const sayings = /^(?:گفت|پرسید|خواست)$/
const said =
  /^ (?:که|باید|نباید|نه|ب\S+ید|فردا|امروز|امشب|هنوز|دیگر|تا|چرا|چه|اگر|از|\S+ (?:است|نیست|دارد|ندارد|می‌\S+))(?!\p{L})/u

/** «را شکستن», «به من نگفتن» */
const toWhom =
  /(?:^| )(?:را|(?:به|از|برای) (?:من|ما|او|شما|کسی)|برای[متش]|برایمان|برایتان)(?: (?!(?:و|که|برای) )[^\s.،]+){0,3} $/
/** «پدرم», but «تلاش» and «گرم» */
const isMine = (word: string) =>
  /...(?:[مش]|[متش]ان)$/.test(word) &&
  !isNoun(word) &&
  !isAdjective(word) &&
  !isVerb(word) &&
  isNoun(word.replace(/‌?(?:ا?[مش]|[متش]ان)$/, ''))
/** «دعوتم کردن», «از پدرم خوب مراقبت کردن.» */
const isDoneTo = (before: string, after: string) =>
  before
    .trim()
    .split(' ')
    .slice(/^\s*$/.test(after) ? -4 : -1)
    .some(isMine)
const when =
  /(?:^| )(?:دیروز|دیشب|صبح|امروز|امشب|پارسال|امسال|الان|هنوز|دوباره|تازه|همین|بالاخره|ماه|سال|هفته|هم|اصلاً?|باز) /

const ends =
  /^(?:\s*$| (?:در|روی|به (?:من|ما|او)|برای (?:من|ما)|چون|که|اگر|سر|دیگر|الان|امروز|دیروز|فردا|هنوز|چرا|ولی|و|(?:گفت|پرسید|خواست|برد)ن|ب\S{2,}ند?)(?!\p{L}))/u
/** «دو تا گوشی بردن» */
const counted = /(?:^|[ ،])(?:یک|دو|سه|چهار|پنج|چند|[\d۰-۹]+)(?: تا)? (?:[^\s،]+ ){1,2}$/
const nextClause = / (?:و|ولی|اما|که|چون|تا|بگ\p{L}+)(?!\p{L})/u

/**
 * «همه رفتن» is written «رفتند» where the clause tells who did it, and, in a text that is surely spoken (isTold), to whom
 * or when; else «رفتن» is what one does. Of a written text, where «آمدن» is «اومدن».
 */
export const theyDid = (isTold: boolean): Wording => [
  new RegExp(
    `(?<=([^.!؟\\n]*))(?<=((?:^|[.،؛:!؟\\n«(]| (?:و|ولی|اما|که|چون) )[^.،؛:!؟\\n]*?))${asWord('(\\p{L}+[تد])ن(ش?)')}(?=([^.،؛:!؟\\n»)]*))`,
    'gu',
  ),
  (word, sentence, clause, past, object, after) => {
    const before = withoutEarlier(sentence!) === sentence ? clause! : withoutEarlier(sentence!)
    const isDone =
      isVerb(past!) ||
      isPastStem(past!.replace(/^(?:برن|درن|ن)/, '').replace('آ', 'ا')) ||
      (/..ید$/.test(past!) && isWritten(word))
    const goesOn = !/^ ن?می/.test(after!) && readWords(after!.split(nextClause)[0]!).hasVerb()
    const isWho = areSeveral(before) || severalPeople.test(before) || whoDid.test(sentence!)
    if (
      !isDone ||
      // «می‌رویم دیدنش»
      (object && (!/^\s*$/.test(after!) || isVerb(before.trim().split(' ').at(-1)!))) ||
      (governed.test(before) && !(severalPeople.test(before) && !goesOn)) ||
      (!whoDid.test(sentence!) && /^ (?:را|یا|\S+ (?:است|نیست))(?!\p{L})/u.test(after!) && !sayings.test(past!)) ||
      /(?<!\p{L})(?:بلد|یاد می‌?گیر|یاد گرفت)/u.test(after!)
    )
      return word
    if (
      sayings.test(past!) &&
      isTold &&
      (readWords(after!).hasVerb() || said.test(after!)) &&
      !/(?:نه|سخن|دروغ|راست) $/.test(before)
    )
      return `${past}ند`
    const isTheirs =
      isWho ||
      (ends.test(after!) && toWhom.test(before) && (when.test(before) || past!.startsWith('نک'))) ||
      (isTold &&
        /^\s*$/.test(after!) &&
        joinedTo.test(sentence!) &&
        readWords(sentence!.replace(joinedTo, '')).hasVerb()) ||
      (isTold && cameAndDid.test(`${sentence}${word}${after}`)) ||
      (ends.test(after!) && manyOf.test(before)) ||
      (ends.test(after!) && isDoneTo(before, after!)) ||
      (isTold &&
        ends.test(after!) &&
        (toWhom.test(before) ||
          when.test(before) ||
          counted.test(before) ||
          (/^ن(?!شست|وشت)/.test(past!) && sentence!.trim() !== '')))
    const isSure =
      whoDid.test(sentence!) || (isTold && (/ نفر (?!برای)(?:\S+ )?$/.test(before) || /^ گفتند? /.test(after!)))
    return isSure || (isTheirs && !goesOn) ? `${past}ند${object}` : word
  },
]
