import { isAdjective, isNoun, isWritten } from '../words/dictionary.ts'
import { isVerb } from '../words/verbs.ts'
import { wordList, wordPairs } from '../words/word-table.ts'
import { soundingAlike } from './homophones.ts'
import { writtenWord } from './spoken-endings.ts'

export interface Correction {
  pattern: RegExp
  correct: (match: string, ...parts: string[]) => string
}

const spellings = new Map([
  ...wordPairs(`
انشالله=ان‌شاءالله بلاخره=بالاخره بنظر=به_نظر بنظرم=به_نظرم علارغم=علی‌رغم مسول=مسئول مسولیت=مسئولیت خدمتگذار=خدمتگزار مطمعن=مطمئن باطری=باتری خاستم=خواستم هزف=حذف ازیت=اذیت
نمائید=نمایید فرمائید=فرمایید بزارید=بذارید بزارین=بذارین بزار=بذار بزارم=بذارم خاهشا=خواهشاً خواهشا=خواهشاً خواهشن=خواهشاً موضوء=موضوع
گزاشت=گذاشت گزاشته=گذاشته گزشت=گذشت گزشته=گذشته گزشتم=گذشتم میزارم=می‌ذارم میزاره=می‌ذاره میزارن=می‌ذارن میزارید=می‌ذارید خوداری=خودداری راضیی=راضی حتا=حتی امد=آمد امدم=آمدم امدند=آمدند اینصورت=این_صورت بخاطر=به_خاطر بخاطره=به_خاطر انشاالله=ان‌شاءالله ایشاالله=ان‌شاءالله سئوال=سؤال سئوالی=سؤالی سئوالات=سؤالات سئوالم=سؤالم واقن=واقعاً
`),
  // «لطفا», «لطفن»
  ...wordList(
    'لطف حتم اصل واقع معمول مثل فعل قبل بعد تقریب دقیق کامل حدود ضمن سریع رسم اخیر احتمال احترام مخصوص خصوص عموم نسبت شدید لزوم مستقیم شخص',
  ).flatMap((stem): [string, string][] => [
    [`${stem}ا`, `${stem}اً`],
    [`${stem}ن`, `${stem}اً`],
  ]),
])

export const spellingRules: Correction[] = [
  // «میخاهم», «می خاستم»
  {
    pattern: /(?<!\p{L}|بر )(ن?می)[ ‌]?خا(?=(?:ه|ست)(?:م|ی|د|یم|ید|ند)(?!\p{L}))/gu,
    correct: (_, may) => `${may}‌خوا`,
  },
  { pattern: /(?<!\p{L})راجبه?(?: به)?(?!\p{L})/gu, correct: () => 'راجع به' },
  // «برمی‌خاستم» is right.
  {
    pattern: /(?<!برن?می‌|(?<!\p{L})پا )(?<![\p{L}\p{M}])[\p{L}\p{M}]+/gu,
    correct: (word) => spellings.get(word) ?? word,
  },
  // «تعتیل»
  {
    pattern: /(?<![\p{L}\p{M}‌])[\p{L}\p{M}]+(?![\p{L}\p{M}])/gu,
    correct: (word) => soundingAlike(word) ?? word,
  },
  // «خوشمزست»
  {
    pattern: /(?<![\p{L}\p{M}‌])(\p{L}{3,})ست(?![\p{L}\p{M}‌])/gu,
    correct: (word, thing) => (isAdjective(`${thing}ه`) && !isWritten(word) ? `${thing}ه‌ست` : word),
  },
  { pattern: /(?<![\p{L}\p{M}‌])ان(?= \p{L})/gu, correct: () => 'آن' },
  { pattern: /(?<=\p{L} )ک(?= \p{L})/gu, correct: () => 'که' },
  // «گوشیه منو», «جوابه شما»
  {
    pattern:
      /(?<![\p{L}\p{M}‌])(\p{L}{3,})ه(?= (?:من|منو|ما|شما|شمارو|تو|خودم|خودش|خودمون|خودتون|ایشان|ایشون)(?![\p{L}‌]))/gu,
    correct: (word, thing) =>
      isNoun(thing!) && !isAdjective(thing!) && !isWritten(word) && !isVerb(word) && writtenWord(word) === word
        ? thing!
        : word,
  },
]
