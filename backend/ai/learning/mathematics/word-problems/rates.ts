import { inUnit, type WordProblem, worded } from './word-problem.ts'

const per = String.raw`(?<per>(?!تا(?!\p{L}))\p{L}{2,})`
const of = String.raw`(?<of>(?!تا(?!\p{L}))\p{L}{2,}?)(?:‌?ی)?`
const each = '[اگر|اگه] [در|توی|تو|برای] هر [1] [عدد]'
const sum = '{sum$} [پول] [داشته باشیم|داریم|دارم]'
const canBuy = '(می‌توان|می‌شود|می‌شه|می‌تونم|می‌توانم|می‌توانیم|میتوان) [خرید|بخرم|بخریم|گرفت|بگیرم]'

/** So many of one thing for each of another: "هر بسته ۶ مداد دارد؛ ۸ بسته چند مداد می‌شود؟" */
export const rates: readonly WordProblem[] = [
  {
    wordings: [
      `~ ${each} ${per} [از] ~ {a} [تا] ${of} ~ {b} [تا] \\k<per> ~ چند [تا] \\k<of>‌(ی)? ~`,
      `~ {b} [تا] ${per} ~ ${each} \\k<per> ~ {a} [تا] ${of} ~ چند [تا] \\k<of> ~`,
    ].map(worded),
    formula: ({ a, b }) => `${b}*${a}`,
    notes: ({ per, of }) => [`در هر ${per} چند ${of} هست؟ همان را در تعداد ضرب کردیم.`],
  },
  {
    wordings: [
      `~ ${each} ${per} ~ {a} [تا] ${of} ~ {b} [تا] \\k<of> ~ [در|توی|به|طی] چند [تا] \\k<per>‌(ه|ای)? ~`,
      `~ {b} [تا] ${of} ~ ${each} ${per} ~ {a} [تا] \\k<of> ~ [در|توی|به|طی] چند [تا] \\k<per>‌(ه|ای)? ~`,
    ].map(worded),
    formula: ({ a, b }) => `${b}:${a}`,
    notes: () => [],
  },
  {
    wordings: [worded(`با ${sum} چند [تا|عدد|کیلو|بسته] ~ {price} (تومان|تومن|ریال|دلار)ی ${canBuy}`)],
    formula: ({ sum, price }) => `${sum}:${price}`,
    notes: () => [],
  },
  {
    wordings: [worded('{grams} گرم ~ [از قرار|به قیمت|با قیمت] (کیلویی|کیلوئی|هر کیلو|هر کیلوگرم) {price$}')],
    formula: ({ grams, price }) => `${grams}:1000*${price}`,
    notes: (found) => ['هر کیلوگرم ۱۰۰۰ گرم است.', ...inUnit(found)],
  },
  {
    wordings: [
      worded(
        '[اگر|اگه] [نرخ|قیمت] [هر|1] (?<coin>دلار|یورو|درهم|لیر|پوند) {price$} [است|باشد|باشه|ه|بشه] [قیمت] {count} \\k<coin> [چند (تومان|تومن|ریال)]',
      ),
    ],
    formula: ({ count, price }) => `${count}*${price}`,
    notes: inUnit,
  },
  {
    wordings: [
      worded(
        '~ {whole} ~ [که|و] [از این تعداد|از آن‌ها] {share} % [از] [آن‌ها|آن|شان|شون|این تعداد] (?<kind>\\p{L}{2,}) [هستند|است|هستن|اند|بودند] [در این ~] [تعداد] چند [نفر|تا] \\k<kind> [داریم|هست|هستند|است|دارد|داره]',
      ),
    ],
    formula: ({ whole, share }) => `${share}/100*${whole}`,
    notes: () => [],
  },
  {
    wordings: [
      worded('~ از {whole} [تا] ~ {part} [تا|تاش|تایش|تا رو|تا را] ~ [یعنی|می‌شود|می‌شه] چند %'),
      worded('~ {part} (?<thing>\\p{L}{2,}) از ~ {whole} \\k<thing>‌(ای|یی)? ~ چند %'),
    ],
    formula: ({ part, whole }) => (Number(part) <= Number(whole) ? `${part}/${whole}*100` : undefined),
    notes: () => ['جواب به درصد است.'],
  },
  {
    wordings: [
      worded(
        '~ {part} (?<thing>\\p{L}{2,}) از ~ {whole} \\k<thing>‌(ای|یی)? ~ چند \\k<thing> [دیگر|دیگه|از آن] (مانده|مونده|باقی مانده|باقی ماند|می‌ماند|ماند)',
      ),
      worded(
        '~ {whole} (?<thing>\\p{L}{2,}) ~ {part} \\k<thing> [از] [آن] [را|رو] (خوانده|خوندم|خواندم|خواند|رفته|رفتیم|رفتم|خورده|فروخته|مصرف شد|مصرف کرده) [است|ام|ایم] چند \\k<thing> [دیگر|دیگه|از آن] (مانده|مونده|باقی مانده|باقی ماند|می‌ماند|ماند)',
      ),
    ],
    formula: ({ part, whole }) => (Number(part) <= Number(whole) ? `${whole}-${part}` : undefined),
    notes: () => [],
  },
  {
    wordings: [
      worded(
        '~ از {from$} به {to$} (رسید|رسیده|رسیده است|شد|شده) چند % (?<asked>گران|گرون|زیاد|اضافه|افزایش|رشد|ارزان|ارزون|کم|کاهش) ~',
      ),
    ],
    formula({ from, to, asked = '' }) {
      const isMore = Number(to) > Number(from)
      if (isMore === /ارز|کم|کاه/.test(asked)) return undefined
      return isMore ? `(${to}-${from})/${from}*100` : `(${from}-${to})/${from}*100`
    },
    notes: () => ['درصد تغییر = تغییر ÷ مقدار اول × ۱۰۰.'],
  },
]
