import { readQuestion } from '#backend/ai/learning/mathematics/read-question.ts'
import { solveProblem } from '#backend/ai/learning/mathematics/solve.ts'
import { latinDigits, persianDigits } from '#backend/core/digits.ts'
import { type Answer, type Answerer, free, type Question } from './answer.ts'
import { leansOnLast } from './leaning.ts'

/** Only what looks like a calculation is told why it couldn't be read. */
const isFormula =
  /[\d۰-۹a-z)]\s*(?:[-+*×÷/^=]|ضرب ?در|تقسیم بر|به ?علاوه|منهای)\s*[\d۰-۹a-z(]|[\d۰-۹][^؟?]*(?:درصد|تقسیم کن|%)/i

/** «جمع بزن ۱۲۰ و ۳۴۰ و ۸۹» */
const asSum = (text: string): string => {
  const [, amounts] = /^(?:اینا ?(?:رو)? )?جمع (?:بزن|کن)(?:ید)?[:،]?\s+([\d۰-۹.,٬٫\s،و+]+)$/u.exec(text.trim()) ?? []
  return amounts?.trim().replace(/\s*(?: و |،|\+|\n)\s*/g, ' + ') ?? text
}

const hundreds = '(?:صد|دویست|سیصد|چهارصد|پانصد|پونصد|ششصد|شیشصد|هفتصد|هشتصد|نهصد|[1-9۱-۹](?:00|۰۰))'
const millions = new RegExp(
  `(?<=(?:میلیون|ملیون) و ${hundreds})(?= (?:رو|را|تومن|تومان|با|بین|به|منهای|از)(?!\\p{L}))`,
  'gu',
)

/** «دو میلیون و پونصد» of money is no 2000500; «میانگین ۱۴ ۱۷ و ۱۹/۵» holds three marks. */
const asMeant = (text: string): string =>
  /^(?:میانگین|معدل) /u.test(text)
    ? text.replace(/(?<=[\d۰-۹])\/(?=[\d۰-۹])/g, '.').replace(/(?<=[\d۰-۹]) (?=[\d۰-۹])/g, '، ')
    : text.replace(/(?<=هزار|میلیون|ملیون|میلیارد)(?=توم)/gu, ' ').replace(millions, ' هزار')

const amount = '([\\d۰-۹.,٬٫]+(?: (?:هزار|میلیون|ملیون|میلیارد))*(?: (?:تومن|تومان))?)(?:ی)?'
const percent = '([\\d۰-۹.٫]+) ?(?:درصد|%)'

/** Short wishes, as whole questions. */
const askedShortly: readonly (readonly [said: RegExp, question: string])[] = [
  [new RegExp(`^از ${amount} ${percent} (?:رو |را )?(?:کم|کسر) کن`, 'u'), '$1 با $2 درصد تخفیف چند میشه'],
  [new RegExp(`^(?:قیمت )?${amount} با ${percent} (?:مالیات|سود|ارزش افزوده)$`, 'u'), '$1 با $2 درصد افزایش چند میشه'],
  [new RegExp(`^${percent} سود روی (?:جنس |کالای )?${amount}$`, 'u'), '$2 با $1 درصد افزایش چند میشه'],
  [new RegExp(`^سود ${amount} با ${percent}(?: یک ?ساله| سالانه)?$`, 'u'), 'سود $1 با $2 درصد سالانه چقدر'],
  [/(?<=تقسیم بر [\d۰-۹]+) نفر$/u, ''],
  // «قیمت تموم شدش ۱۸۰ تومنه میخوام ۴۰ درصد سود کنم چند بفروشم»
  [
    new RegExp(`^.*?${amount}ه? .*?${percent} سود .*(?:چند|چقدر) بفروشم[؟?\\s]*$`, 'u'),
    '$1 با $2 درصد افزایش چند میشه',
  ],
  // «سکه رو ۵۰ خریدم الان ۶۵ شده چند درصد سود کردم»
  [
    /^.*?([\d۰-۹.٫]+)[^\d۰-۹]* خرید\p{L}*[^\d۰-۹]* ([\d۰-۹.٫]+)[^\d۰-۹]* چند درصد (?:سود|ضرر).*$/u,
    'از $1 به $2 رسیده چند درصد تغییر',
  ],
  [/^([\d۰-۹.٫]+) متر در ([\d۰-۹.٫]+) متر(?: \p{L}+)? چند متر(?:ه| میشه| است)?[؟?\s]*$/u, 'مساحت مستطیل $1 در $2'],
]

const inFull = (text: string): string =>
  askedShortly.reduce((asked, [said, question]) => asked.replace(said, question), text.trim())

/** «وزنم ۸۵ کیلوئه قدم ۱۷۰ چاقم؟» */
export const bodyMass: Answerer = ({ text }) => {
  const asked = latinDigits(text)
  const weight = Number(/وزنم?(?: من)? (\d{2,3})/u.exec(asked)?.[1] ?? /(\d{2,3}) ?کیلو/u.exec(asked)?.[1])
  const height = Number(/قدم?(?: من)? (1\d\d)(?!\d)/u.exec(asked)?.[1])
  if (/(?<!\p{L})(?:چطور|چیکار|رژیم|چی بخور|برنامه)/u.test(asked)) return undefined
  if (
    !weight ||
    !height ||
    !/چاقم|لاغرم|وزنم?(?! اضافه)(?: \S+)? (?:خوب|عادی|نرمال|مناسب|زیاد|کم|چند|چقدر)|bmi|اضافه وزن|وزنم/iu.test(asked)
  )
    return undefined
  const mass = weight / (height / 100) ** 2
  const kind = mass < 18.5 ? 'کم‌وزن' : mass < 25 ? 'عادی' : mass < 30 ? 'اضافه‌وزن' : 'چاقی'
  const usual = [18.5, 24.9].map((one) => persianDigits(Math.round(one * (height / 100) ** 2)))
  return {
    text: `شاخص تودهٔ بدنی شما حدود **${persianDigits(mass.toFixed(1)).replace('.', '٫')}** است: ${kind}. برای قد ${persianDigits(height)} سانتی‌متر، وزن عادی بزرگسالان ${usual[0]} تا ${usual[1]} کیلوست.\n\nاین عدد برای کودک، باردار، سالمند و ورزشکار گویا نیست.`,
  }
}

/** What can be calculated, step by step. */
export const calculated: Answerer = ({ text }) => {
  const problem = readQuestion(asMeant(inFull(asSum(text))))
  if ('unclear' in problem) {
    // «پیامک برای مشتری‌ها که ۲۰ درصد تخفیف داریم»
    const isToBeWritten = /پیام|متن|بنویس|کپشن|آگهی/.test(text)
    return isFormula.test(text) && !isToBeWritten && (/=|حساب|حل|چند|چقد|تقسیم/.test(text) || text.length < 25)
      ? free(problem.unclear)
      : undefined
  }
  const solved = solveProblem(problem)
  if (!solved) return undefined
  const steps = solved.steps.map(({ title, text }) => `**${title}**\n\n${text.replaceAll('\n', '\n\n')}`)
  return {
    text: [`جواب: ${solved.answer}`, ...inThousands(text, solved.answer), ...problem.notes, ...steps].join('\n\n'),
  }
}

/** «۳ دست لباس ۶۵۰ تومنی»: who says so mostly leaves out the thousand. */
function inThousands(text: string, answer: string): string[] {
  const prices = [...latinDigits(text).matchAll(/(\d+) ?توم/gu)].map(([, price]) => Number(price))
  const [, sum] = /^([۰-۹٬]+) تومان$/u.exec(answer) ?? []
  return sum && prices.length > 0 && prices.every((price) => price < 1000)
    ? [`اگر قیمت‌ها را به هزار تومان گفتید: ${sum}٬۰۰۰ تومان.`]
    : []
}

const result = /^جواب: (?:حدود )?\$?([\d۰-۹.,٬٫]+)/
const measures = /محیط|مساحت|حجم/u
const inOneMessage = 'این حساب را با همهٔ عددهایش در یک پیام بنویسید، مانند «۱۵ درصد ۲۴۰ هزار تومان چند می‌شود؟»'

const smallNumbers = ['صفر', 'یک', 'دو', 'سه', 'چهار', 'پنج', 'شش', 'هفت', 'هشت', 'نه', 'ده']
const anyCount = `([\\d۰-۹]+|یکی|یه|${smallNumbers.join('|')})`
const countOf = (said: string): number =>
  /[\d۰-۹]/.test(said) ? Number(latinDigits(said)) : Math.max(1, smallNumbers.indexOf(said))

const partOf = new RegExp(`^${percent} ${amount}`, 'u')
/** «۱۰ درصد تخفیف» after «نیم درصدش چقدره» is off the whole; «۴۰ درصدش» after «۳۰ درصدش» takes its place. */
const withShare =
  (replaces: RegExp, ask: (whole: string, share: string) => string) =>
  (reached: string, [share]: string[], before: string): string | undefined =>
    replaces.test(before)
      ? undefined
      : ask(partOf.exec(before)?.[2] ?? `${reached} تومان`, share === 'نیم' ? '0.5' : share!)

/** Nobody pays for a fence by the area. */
const alongEdge = /حصار|نرده|دیوار|قرنیز|فنس/u

const ofSeveral = new RegExp(`(?<!\\p{L})${anyCount}(?= ?(?:تا|عدد|دونه)(?!\\p{L}).*(?:هر|دونه|قیمت))`, 'u')

/** How a calculation may go on from what it has reached. */
const goesOnBy: readonly (readonly [
  said: RegExp,
  asked: (reached: string, found: string[], before: string, said: string) => string | undefined,
])[] = [
  // «هر کامیون ۲ میلیون بگیره جمعا چقدر» after «چند تا کامیون»
  [
    new RegExp(`^(?:اگه )?(?:هر|دونه‌?ای) (?:\\p{L}+ )??${amount}.*(?:جمع|کلا|چقدر|چند)`, 'u'),
    (reached, [price], before) => (/چند تا|چند عدد/.test(before) ? `${reached} ضربدر ${price} چند میشه` : undefined),
  ],
  [/تقسیم (?:بر|بین) ([\d۰-۹]+)/u, (reached, [divisor]) => `${reached} تقسیم بر ${divisor}`],
  [/^(?:حالا )?نصفش/u, (reached, _, before) => `${reached}${/توم/.test(before) ? ' تومان' : ''} تقسیم بر 2`],
  [/^به ریال/u, (reached) => `${reached} ضربدر 10`],
  // «هر متر حصار ۳۰۰ تومن», «ساعتی ۱۲۰ تومن» after how many they are
  [
    new RegExp(`^(?:اگه )?(?:هر (?:متر|ساعت|روز|کیلو)(?: \\p{L}+)?|(?:متر|ساعت|روز|کیلو)ی) ${amount}`, 'u'),
    (reached, [price], before, said) =>
      /محیط|چند (?:ساعت|روز|کیلو)/u.test(before) || (/مساحت|متر/u.test(before) && !alongEdge.test(said))
        ? `${reached} ضربدر ${price} چند میشه`
        : undefined,
  ],
  [
    new RegExp(`^(?:حالا )?${amount}م? .*(?:(کم|کسر) کن|(?:اضافه کن|بذار روش|بیاد روش))`, 'u'),
    (reached, [sum, less]) => {
      const figure = sum!.replace(/ ?توما?ن/, '').trim()
      // «۲۰۰ تومنم اضافه کن» to millions means thousands.
      const inThousands = /^[\d۰-۹]{1,3}$/.test(figure) && /توم/.test(sum!) && Number(latinDigits(reached)) >= 10_000
      return `${reached} ${less ? 'منهای' : 'به علاوه'} ${figure}${inThousands ? ' هزار' : ''} چند میشه`
    },
  ],
  [
    /^سالی(?:ش|انه)?(?: چی| چقدر| چند)/u,
    (reached, _, before) =>
      /سود/u.test(before)
        ? before.replace(/ماهی|ماهانه/u, 'سالانه')
        : /حقوق|ماهی|ماهانه/u.test(before)
          ? `${reached} ضربدر 12 چند میشه`
          : undefined,
  ],
  [
    /^(?:کمیسیون|پورسانت|کارمزد|بیمه) (نیم|[\d۰-۹.٫]+) ?(?:درصد|%)/u,
    (reached, [share]) => `${share === 'نیم' ? '0.5' : share} درصد ${reached} چند میشه`,
  ],
  // «با این تخفیف چقدر باید بدم» after «۱۵ درصد ۸۵۰ هزار تومن»
  [
    /(?:این|همین) تخفیف|^(?:پس )?چقدر (?:باید )?(?:بدم|میمونه)/u,
    (_, __, before) => {
      const [, share, whole] = partOf.exec(before) ?? []
      return whole && `${whole} با ${share} درصد تخفیف چند میشه`
    },
  ],
  [
    /([\d۰-۹.٫]+) ?(?:درصد|%) (?:هم )?تخفیف/u,
    withShare(/تخفیف/, (whole, share) => `${whole} با ${share} درصد تخفیف چند میشه`),
  ],
  [
    /([\d۰-۹.٫]+) ?(?:درصد|%) (?:هم )?(?:مالیات|ارزش افزوده|انعام)/u,
    withShare(/افزایش/, (whole, share) => `${whole} با ${share} درصد افزایش چند میشه`),
  ],
  [/^([\d۰-۹.٫]+|نیم) ?(?:درصد|%)ش/u, withShare(/درصد/, (whole, share) => `${share} درصد ${whole} چند میشه`)],
  // «۸ کیلو چند میشه» after «کیلویی چند میشه»
  [
    new RegExp(`^(?:اگه |حالا )?${anyCount} ?(?:کیلو|متر|لیتر|تا|دونه|عدد)(?:ش| بخرم| بگیرم)?(?: چی| چند| چقدر)`, 'u'),
    (reached, [count], before) =>
      /(?:کیلو|متر|لیتر|دونه|عدد)[ \u200c]?(?:ا?ی|یی) (?:چند|چقدر)/u.test(before)
        ? `${reached} تومان ضربدر ${countOf(count!)} چند میشه`
        : undefined,
  ],
  // «اگه ۵ تا بخرم» after «۳ تا شلوار هرکدوم …»; what was only a part of a price isn't bought twice.
  [
    new RegExp(
      `^(?:اگه )?${anyCount} ?(?:تا|عدد|دونه)ش?(?: بخرم| بگیرم| بخوام)?(?: چی| چند\\p{L}*| چقدر\\p{L}*)?(?: میشه)?[؟?\\s]*$`,
      'u',
    ),
    (reached, [count], before) =>
      ofSeveral.test(before)
        ? before.replace(ofSeveral, String(countOf(count!)))
        : /تخفیف|هر |قیمت/.test(before)
          ? `${reached} تومان ضربدر ${countOf(count!)} چند میشه`
          : undefined,
  ],
  [
    new RegExp(`^(?:اگه )?${anyCount}(?: نفر)?(?: هم| دیگه)? (نیاد|نیان|نیومد|نده|نداد|کم|بیاد|بیان|اضافه)`, 'u'),
    (_, [count, deed], before) =>
      /[\d۰-۹]+ ?نفر/.test(before)
        ? before.replace(/[\d۰-۹]+(?= ?نفر)/u, (people) =>
            String(countOf(people) + countOf(count!) * (/^(?:ن|کم)/.test(deed!) ? -1 : 1)),
          )
        : undefined,
  ],
]

/** «اگه شعاعش ۷ باشه» after «محیط دایره رو چجوری حساب میکنن» */
function measured(text: string, before: string): string | undefined {
  const [, side, length] = /(شعاع|قطر|ضلع)ش? ([\d۰-۹.٫]+)/u.exec(text) ?? []
  const [shape] = /دایره|مربع|کره|مکعب/u.exec(before) ?? []
  const [measure] = measures.exec(before) ?? []
  return length && shape && measure && !/[\d۰-۹]/.test(before) ? `${measure} ${shape} به ${side} ${length}` : undefined
}

/** «مساحتش چی», «اگه ۶۰ ماهه باشه», «تقسیم بر ۳ نفر»: the calculation before it with what is new. */
function withNew(text: string, before: string, reply: string): string | undefined {
  const reached = /^[^\n]*در ماه/.test(reply) ? undefined : result.exec(reply)?.[1]?.replace(/[٬,]/g, '')
  for (const [said, asked] of reached ? goesOnBy : []) {
    const [all, ...found] = said.exec(text) ?? []
    const next = all && asked(reached!, found as string[], before, text)
    if (next) return next
  }
  const shape = measured(text, before)
  if (shape) return shape
  const measure = measures.exec(text)?.[0]
  if (measure && !/[\d۰-۹]/.test(text) && measures.test(before)) return before.replace(measures, measure)
  // «اگه ۲۲ بشه چی»: the only number that is about as large.
  const [, alone] = /^(?:اگه |اگر )?(?:بره رو |بشه )?([\d۰-۹.٫]+) ?(?:بشه|باشه|چی)/u.exec(text) ?? []
  const near =
    alone && !/ضربدر|تقسیم/u.test(before)
      ? [...before.matchAll(/[\d۰-۹.٫]+/g)].filter(([one]) => {
          const ratio = Number(latinDigits(one)) / Number(latinDigits(alone))
          return ratio > 0.5 && ratio < 2
        })
      : []
  if (alone && near.length === 1) return before.replace(near[0]![0], alone)
  // «شعاعش ۱۰», «۶۰ ماهه»: the number that stood beside the same word.
  const said = [...text.matchAll(/(?:(\p{L}+?)ش? )?([\d۰-۹.,٬٫]+)(?: ?(\p{L}+?|%)ش?(?!\p{L}))?/gu)]
  const places = said.map(([, thing, , unit]) =>
    [
      new RegExp(`[\\d۰-۹.,٬٫]+(?= ?${unit})`, 'u'),
      // «هر کامیون ۲ میلیون» doesn't take the place of «هر کامیون ۸۰ تا».
      new RegExp(`(?<=${thing} )[\\d۰-۹.,٬٫]+(?! (?:تا|عدد))`, 'u'),
    ].find((place) => place.test(before)),
  )
  // «۴ میلیون» in place of «۳ میلیون و ۵۰۰» would leave the 500.
  const isOfParts = said.some(([, , , unit]) => unit && new RegExp(`${unit} و [\\d۰-۹]`).test(before))
  if (said.length === 0 || isOfParts || !places.every(Boolean)) return undefined
  return said.reduce((asked, [, , figure], index) => asked.replace(places[index]!, figure!), before)
}

const anySum = /[\d۰-۹.,٬٫]+ ?(?:هزار|میلیون|ملیون|میلیارد)/gu

/** «۱۰ درصدش چقدر میشه» after «حقوقم ۱۸ میلیونه» is a share of the only sum that was told. */
function shareOfSum({ text, earlierMessages }: Question): string | undefined {
  const [share] = /^[\d۰-۹.٫]+ ?(?:درصد|%)(?=ش)/u.exec(text) ?? []
  const sums = earlierMessages.flatMap((message) => message.match(anySum) ?? [])
  return share && sums.length === 1 ? `${share} ${sums[0]} تومان چند میشه` : undefined
}

/** «کل سودش چقدر میشه» after what a loan costs each month. */
function wholeInterest({ text, earlierReplies }: Question): Answer | undefined {
  const last = earlierReplies.at(-1) ?? ''
  const [, monthly] = /^جواب: حدود ([\d۰-۹٬]+) در ماه/.exec(last) ?? []
  const [, loan, months] = /\\frac\{(\d+) \\times i .*\^\{(\d+)\}\}\{/.exec(last) ?? []
  if (!monthly || !loan || !/کل سود|سودش|(?:جمعا?|کلا|سر ?جمع|روی هم) .*(?:چقدر|چند)|چقدر (?:پس|بیشتر)/.test(text))
    return undefined
  const paid = Number(latinDigits(monthly).replace(/٬/g, '')) * Number(months)
  const inWhole = (amount: number) =>
    persianDigits(Math.round(amount / 1000) * 1000).replace(/(?<=[۰-۹])(?=(?:[۰-۹]{3})+$)/g, '٬')
  return {
    text: `کل سود: حدود ${inWhole(paid - Number(loan))}\n\nدر ${persianDigits(months!)} ماه حدود ${inWhole(paid)} پس می‌دهید.`,
  }
}

/** What goes on from a calculation is calculated too, or not answered at all. */
export const calculatedAgain: Answerer = (question) => {
  const { text, earlierMessages, earlierReplies } = question
  const interest = wholeInterest(question)
  if (interest) return interest
  const ofSum = shareOfSum(question)
  if (ofSum) return calculated({ ...question, text: ofSum })
  const last = earlierReplies.at(-1) ?? ''
  const isMeasured = measured(text, earlierMessages.at(-1) ?? '') !== undefined
  if (!(result.test(last) || last === inOneMessage || isMeasured) || text.split(/\s+/).length > 9) return undefined
  const own = calculated(question)
  if (own && !own.isFree) return own
  const isCalculation = (said: string) => calculated({ ...question, text: said })?.isFree === undefined
  const asked = [...earlierMessages, text].reduce(
    // What couldn't be calculated leaves the sum as it was.
    (before, said, index) =>
      withNew(said, before, earlierReplies.slice(0, index).findLast((reply) => result.test(reply)) ?? '') ??
      (said === text || isCalculation(said) ? said : before),
  )
  const again = asked === text ? undefined : calculated({ ...question, text: asked })
  if (again && !again.isFree) return again
  const goesOn = /^(?:اگه|اگر) /.test(text) || (leansOnLast(question) && /[\d۰-۹]|چی|چند|چقدر|[؟?]/.test(text))
  return own || goesOn ? free(inOneMessage) : undefined
}
