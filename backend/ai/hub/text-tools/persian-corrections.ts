import type { Json } from '#backend/core/answers.ts'
import { isVerb } from '../words/verbs.ts'
import { wordList, wordPairs } from '../words/word-table.ts'

type ChangeType = 'spelling' | 'spacing' | 'punctuation'

interface Rule {
  type: ChangeType
  pattern: RegExp
  correct: (match: string, ...parts: string[]) => string
}

const spellings = new Map([
  ...wordPairs(`
حاظر=حاضر انشالله=ان‌شاءالله بلاخره=بالاخره بنظر=به_نظر بنظرم=به_نظرم علارغم=علی‌رغم مسول=مسئول مسولیت=مسئولیت
خاهش=خواهش ترجیه=ترجیح سپاسگذار=سپاسگزار سپاسگذارم=سپاسگزارم خدمتگذار=خدمتگزار گزاشتم=گذاشتم گزاشتن=گذاشتن
اظطراری=اضطراری درخاست=درخواست مطمعن=مطمئن معضرت=معذرت معزرت=معذرت باطری=باتری خاستم=خواستم خاستگاری=خواستگاری
خاهر=خواهر هزف=حذف زهمت=زحمت توضیه=توضیح نمائید=نمایید فرمائید=فرمایید بزارید=بذارید بزارین=بذارین
حظور=حضور وضیفه=وظیفه انظباط=انضباط مضاحم=مزاحم مظاحم=مزاحم مزاهم=مزاحم ازیت=اذیت اضیت=اذیت اظافه=اضافه ازافه=اضافه اعتراز=اعتراض اعتراظ=اعتراض مرخسی=مرخصی
تعتیل=تعطیل تعتیلات=تعطیلات لحضه=لحظه منتضر=منتظر منتزر=منتظر حاظرم=حاضرم خوشهال=خوشحال ناراهت=ناراحت مصافرت=مسافرت خاهشا=خواهشاً خواهشا=خواهشاً خواهشن=خواهشاً موضوء=موضوع
`),
  // «لطفا», «لطفن»
  ...wordList('لطف حتم اصل واقع معمول مثل فعل قبل بعد تقریب دقیق کامل حدود ضمن سریع رسم اخیر احتمال احترام').flatMap(
    (stem): [string, string][] => [
      [`${stem}ا`, `${stem}اً`],
      [`${stem}ن`, `${stem}اً`],
    ],
  ),
])

/** «میبینمت» */
const objects = /(?<=[میدن])(?:ت|ش|مون|تون|شون|مان|تان|شان)$/

const latinMarks = new Map([
  [',', '،'],
  [';', '؛'],
  ['?', '؟'],
])

const rules: Rule[] = [
  // «میخاهم», «می خاستم»
  {
    type: 'spelling',
    pattern: /(?<!\p{L}|بر )(ن?می)[ ‌]?خا(?=(?:ه|ست)(?:م|ی|د|یم|ید|ند)(?!\p{L}))/gu,
    correct: (_, may) => `${may}‌خوا`,
  },
  { type: 'spelling', pattern: /(?<!\p{L})راجبه?(?: به)?(?!\p{L})/gu, correct: () => 'راجع به' },
  // «برمی‌خاستم» is right.
  {
    type: 'spelling',
    pattern: /(?<!برن?می‌|(?<!\p{L})پا )(?<![\p{L}\p{M}])[\p{L}\p{M}]+/gu,
    correct: (word) => spellings.get(word) ?? word,
  },
  // می روم, but not "ماه می امسال"
  {
    type: 'spacing',
    pattern: /(?<!\p{L}|ماه |\d )(ن?می) (\p{L}{2,})/gu,
    correct: (_, prefix, verb) => `${prefix}‌${verb}`,
  },
  // میخواهم, برمیگردیم, میبینمت; «میگون» is a town, and «نمیرد» is about dying.
  {
    type: 'spacing',
    pattern: /(?<![\p{L}‌])(?!میگون|ن?میرن?د(?!\p{L}))((?:بر|در|باز)?)(ن?می)(\p{L}{2,})(?![\p{L}‌])/gu,
    correct(word, before, prefix, verb) {
      const isSure = [verb!, verb!.replace(objects, '')].some((form) => isVerb(prefix + form))
      // «میام» is usual as it stands.
      return isSure && !verb!.startsWith('ا') ? `${before}${prefix}‌${verb}` : word
    },
  },
  {
    type: 'spacing',
    pattern: /(\p{L}{2,})[ ‌]?هار([وا])(?!\p{L})/gu,
    correct: (_, word, ending) => `${word}‌ها ر${ending}`,
  },
  { type: 'spacing', pattern: /(?<!\p{L})و(به|از|در)(?!\p{L})/gu, correct: (_, word) => `و ${word}` },
  {
    type: 'spacing',
    pattern: /(?<![\p{L}‌])(از|به|در|با)(شما|این|ایشان)(?![\p{L}‌])/gu,
    correct: (_, word, one) => `${word} ${one}`,
  },
  {
    type: 'spacing',
    pattern:
      /(?<!\p{L})(?:دانش آموز\p{L}*|(?:نرم|سخت) افزار\p{L}*|پیش (?:فاکتور|پرداخت)|راه آهن|ثبت نام(?! و نام))(?!\p{L})/gu,
    correct: (compound) => compound.replace(' ', '‌'),
  },
  // کتاب ها
  {
    type: 'spacing',
    pattern:
      /(\p{L}{2,}) (ها|های|هایی|ها[متش]|های(?:م|ت|ش|مان|تان|شان)|ها[تمش]ون|تر|ترین)(?![\p{L}\p{M}‌]| (?:داگ|چاکلت))/gu,
    correct: (all, word, ending) =>
      isVerb(word!) || (ending === 'هامون' && /^(?:دریاچه|تالاب|فیلم|دشت|آقای)$/.test(word!))
        ? all
        : /[ادذرزژو]$|^(?:بیش|کم|به)$/.test(word!)
          ? `${word}${ending}`
          : `${word}‌${ending}`,
  },
  // خانه ای, گفته ام
  {
    type: 'spacing',
    pattern: /(\p{L}{2,}ه) (ای|ام|ات|اش|اند|اید|ایم|م|ش|ت)(?![\p{L}\p{M}‌])/gu,
    correct: (_, word, ending) => `${word}‌${ending}`,
  },
  // خونه مون
  {
    type: 'spacing',
    pattern: /(?<=\p{L}) (مون|تون|شون|م)(?![\p{L}\p{M}‌.])/gu,
    correct: (_, ending) => `‌${ending}`,
  },
  // درباره ی
  { type: 'spacing', pattern: /(\p{L}ه) ی(?![\p{L}\p{M}‌])/gu, correct: (_, word) => `${word}ٔ` },
  { type: 'spacing', pattern: / {2,}/g, correct: () => ' ' },
  {
    type: 'punctuation',
    pattern: /(?<=[\p{Script=Arabic}\d»)]) *([,;?])(?=\s|$)/gu,
    correct: (_, mark) => latinMarks.get(mark!)!,
  },
  { type: 'punctuation', pattern: /(?<=\S) +([،؛؟!.:])(?![\p{L}\d)(])/gu, correct: (_, mark) => mark! },
  { type: 'punctuation', pattern: / *([،؛؟])(?=\p{L})/gu, correct: (_, mark) => `${mark} ` },
  {
    type: 'punctuation',
    // «۱۸:۳۰» and «۱۲.۵» stay.
    pattern: /(?<=\p{Script=Arabic}{2})(?!(?<=[۰-۹]).[۰-۹])([.!:])(?=["«]?\p{Script=Arabic})/gu,
    correct: (_, mark) => `${mark} `,
  },
]

/** Arabic keyboards have other ones. */
const persianLetters = (text: string) => text.replaceAll('ي', 'ی').replaceAll('ك', 'ک')

interface Change {
  type: ChangeType
  original: string
  replacement: string
  start: number
  end: number
}

/** Mends a Persian text and tells what it changed; positions count code points. */
export function correctPersian(
  text: string,
  types: readonly ChangeType[] = ['spelling', 'spacing', 'punctuation'],
): { output: string; changes: Json[] } {
  const read = persianLetters(text)
  const found = [...rules, { type: 'spelling' as const, pattern: /\p{L}*[يك]\p{L}*/gu, correct: persianLetters }]
    .filter(({ type }) => types.includes(type))
    .flatMap(({ type, pattern, correct }) =>
      [...(correct === persianLetters ? text : read).matchAll(pattern)].flatMap((match): Change[] => {
        const [word, ...parts] = match
        const replacement = correct(word, ...parts)
        const end = match.index + word.length
        return word === replacement
          ? []
          : [{ type, original: text.slice(match.index, end), replacement, start: match.index, end }]
      }),
    )
    .sort((a, b) => a.start - b.start)

  let output = ''
  let position = 0
  const changes: Json[] = []
  for (const change of found) {
    // Where two rules want the same letters, the first one has them.
    if (change.start < position) continue
    output += text.slice(position, change.start) + change.replacement
    position = change.end
    changes.push({ ...change, start: codePoints(text, change.start), end: codePoints(text, change.end) })
  }
  return { output: output + text.slice(position), changes }
}

const codePoints = (text: string, index: number) => [...text.slice(0, index)].length
