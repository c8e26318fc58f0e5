import { inUnit, type WordProblem, worded } from './word-problem.ts'

interface Quantity {
  name: string
  /** How it is given, with "#" for its number. */
  given: string
  /** How it is asked for. */
  asked: string
  unit: string
}

const quantity = (name: string, unit: string, given: string, asked: string): Quantity => ({ name, unit, given, asked })
const howMuch = '(چه|چند|چقدر)'

const speed = quantity(
  'سرعت',
  'کیلومتر بر ساعت',
  'سرعت [ثابت|متوسط] # [کیلومتر] [(بر|در) ساعت]',
  'سرعت‌(ش|آن)? [متوسط|متوسطش] [ماشین|خودرو|قطار|اتوبوس]',
)
const distance = quantity(
  'مسافت',
  'کیلومتر',
  '[مسافت|فاصله|مسیر] [ی] # کیلومتر [را|رو]',
  '(چند کیلومتر|چقدر راه|چه مسافتی|چه مسافتی را|چقدر) (می‌رود|می‌ره|راه می‌رود|راه می‌ره|طی می‌کند|طی می‌کنه|جلو می‌رود)',
)
const hours = quantity(
  'زمان',
  'ساعت',
  '(در|توی|تو|به مدت|طی|بعد از|پس از) # ساعت',
  '[در|بعد از] چند ساعت‌(ه)? [طول می‌کشد|طول می‌کشه|می‌رسد|می‌رسیم|می‌رسم|راه است]',
)
const force = quantity('نیرو', 'نیوتن', 'نیروی [خالص] # [نیوتن|نیوتون]', `${howMuch} نیرویی?`)
const mass = quantity('جرم', 'کیلوگرم', 'جرم # [کیلوگرم|کیلو]', `${howMuch} جرمی?`)
const acceleration = quantity(
  'شتاب',
  'متر بر مجذور ثانیه',
  'شتاب # [متر بر مجذور ثانیه|متر بر ثانیه به توان 2|متر بر ثانیه مربع]',
  `${howMuch} شتابی?`,
)
const voltage = quantity('ولتاژ', 'ولت', '(ولتاژ|اختلاف پتانسیل) # [ولت]', `${howMuch} (ولتاژی?|ولت)`)
const resistance = quantity('مقاومت', 'اهم', 'مقاومت # [اهم]', `${howMuch} (مقاومتی?|اهم)`)
const current = quantity('جریان', 'آمپر', '(جریان|شدت جریان) # [آمپر]', `${howMuch} (جریانی?|آمپر)`)

const grams = quantity('جرم', 'گرم', 'جرم # گرم', `${howMuch} (جرمی?|گرم)`)
const density = quantity('چگالی', 'گرم بر سانتی‌متر مکعب', 'چگالی # [گرم بر سانتی‌متر مکعب]', 'چگالی‌(ش|آن)?')
const volume = quantity('حجم', 'سانتی‌متر مکعب', 'حجم # [سانتی‌متر مکعب]', `(${howMuch} حجمی?|حجم‌(ش|آن)?)`)

/** The first is the product of the others. */
const laws: [Quantity, Quantity, Quantity][] = [
  [distance, speed, hours],
  [force, mass, acceleration],
  [voltage, resistance, current],
  [grams, density, volume],
]

function askedFor(wanted: Quantity, one: Quantity, other: Quantity, sign: string, law: string): WordProblem {
  const [a, b] = [one.given.replace('#', '{a}'), other.given.replace('#', '{b}')]
  const verb =
    '[دارد|داره|می‌گیرد|پیدا می‌کند|می‌رود|رفته|رفته است|طی کرده|طی کرده است|طی می‌کند|می‌گذرد|عبور می‌کند|لازم است]'
  return {
    wordings: [
      worded(`~ ${a} [و] ~ ${b} ${verb} ${wanted.asked} ${verb}`),
      worded(`~ ${b} [و] ~ ${a} ${verb} ${wanted.asked} ${verb}`),
      worded(`${wanted.name}‌(ی)? ~ ${a} [و] ~ ${b} ${verb}`),
      worded(`${wanted.name}‌(ی)? ~ ${b} [و] ~ ${a} ${verb}`),
    ],
    formula: ({ a, b }) => `${a}${sign}${b}`,
    notes: () => [law, ...inUnit({ unit: wanted.unit })],
  }
}

/** Speed, force and voltage, each from the two others of its law. */
export const quantities: readonly WordProblem[] = [
  ...laws.flatMap(([product, one, other]) => [
    askedFor(product, one, other, '*', `${product.name} = ${one.name} × ${other.name}.`),
    askedFor(one, product, other, ':', `${one.name} = ${product.name} ÷ ${other.name}.`),
    askedFor(other, product, one, ':', `${other.name} = ${product.name} ÷ ${one.name}.`),
  ]),
  {
    wordings: [worded(`انرژی جنبشی ~ ${mass.given.replace('#', '{m}')} [و|که] ~ [با] سرعت {v} [متر بر ثانیه] ~`)],
    formula: ({ m, v }) => `1/2*${m}*${v}^2`,
    notes: () => ['انرژی جنبشی = نصف جرم × مربع سرعت.', 'جواب به ژول است.'],
  },
  {
    wordings: [worded(`انرژی پتانسیل ~ ${mass.given.replace('#', '{m}')} [و|که] ~ ارتفاع {h} متری? ~`)],
    formula: ({ m, h }) => `${m}*10*${h}`,
    notes: () => ['انرژی پتانسیل = جرم × شتاب گرانش (۱۰) × ارتفاع.', 'جواب به ژول است.'],
  },
]
