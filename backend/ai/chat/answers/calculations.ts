import { readQuestion } from '#backend/ai/learning/mathematics/read-question.ts'
import { solveProblem } from '#backend/ai/learning/mathematics/solve.ts'
import { latinDigits, persianDigits } from '#backend/core/digits.ts'
import { type Answerer, free } from './answer.ts'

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
    : text.replace(millions, ' هزار')

const amount = '([\\d۰-۹.,٬٫]+(?: (?:هزار|میلیون|ملیون|میلیارد))*(?: (?:تومن|تومان))?)(?:ی)?'
const percent = '([\\d۰-۹.٫]+) ?(?:درصد|%)'

/** Short wishes, as whole questions. */
const askedShortly: readonly (readonly [said: RegExp, question: string])[] = [
  [new RegExp(`^از ${amount} ${percent} (?:رو |را )?(?:کم|کسر) کن`, 'u'), '$1 با $2 درصد تخفیف چند میشه'],
  [new RegExp(`^(?:قیمت )?${amount} با ${percent} (?:مالیات|سود|ارزش افزوده)$`, 'u'), '$1 با $2 درصد افزایش چند میشه'],
  [new RegExp(`^${percent} سود روی (?:جنس |کالای )?${amount}$`, 'u'), '$2 با $1 درصد افزایش چند میشه'],
  [new RegExp(`^سود ${amount} با ${percent}(?: یک ?ساله| سالانه)?$`, 'u'), 'سود $1 با $2 درصد سالانه چقدر'],
  [/(?<=تقسیم بر [\d۰-۹]+) نفر$/u, ''],
]

const inFull = (text: string): string =>
  askedShortly.reduce((asked, [said, question]) => asked.replace(said, question), text.trim())

/** «وزنم ۸۵ کیلوئه قدم ۱۷۰ چاقم؟» */
export const bodyMass: Answerer = ({ text }) => {
  const asked = latinDigits(text)
  const weight = Number(/وزنم?(?: من)? (\d{2,3})/u.exec(asked)?.[1] ?? /(\d{2,3}) ?کیلو/u.exec(asked)?.[1])
  const height = Number(/قدم?(?: من)? (1\d\d)(?!\d)/u.exec(asked)?.[1])
  if (!weight || !height || !/چاق|لاغر|وزن|bmi|اضافه/iu.test(asked)) return undefined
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
    return isFormula.test(text) && !isToBeWritten && /=|حساب|حل|چند|چقد|تقسیم|درصد|%/.test(text)
      ? free(problem.unclear)
      : undefined
  }
  const solved = solveProblem(problem)
  if (!solved) return undefined
  const steps = solved.steps.map(({ title, text }) => `**${title}**\n\n${text.replaceAll('\n', '\n\n')}`)
  return { text: [`جواب: ${solved.answer}`, ...problem.notes, ...steps].join('\n\n') }
}
