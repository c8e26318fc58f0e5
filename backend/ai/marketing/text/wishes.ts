import { readFileSync } from 'node:fs'
import { withoutGreeting, withoutThanks } from '#backend/ai/hub/text-tools/courtesy.ts'
import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { wordList, wordSet } from '#backend/ai/hub/words/word-table.ts'
import { withHalfSpaces } from './request-pieces.ts'

// «به معلم دخترم خانم شریفی روز معلم رو تبریک بگم»: whoever wants to congratulate or condole says whom and on what. That is
// written as one says it to them, if nothing else stands in the request.

export interface Moment {
  words: string[]
  lines: string[]
}

export const momentsIn = (file: string): Moment[] =>
  readFileSync(new URL(file, import.meta.url), 'utf8')
    .trim()
    .split('\n')
    .map((row) => {
      const [words = '', lines = ''] = row.split(' = ')
      return { words: words.split('، '), lines: lines.split(' | ') }
    })

/** Days on which one congratulates, or condoles: what is wished, and a sentence to those whose day it is. */
export const days = momentsIn('./days.txt')

export interface Wish {
  /** «خانم رضایی عزیز» */
  to?: string
  wish: string
  lines: string[]
  /** «از طرف اولیای کلاس سوم» */
  by?: string
}

/** Whom one speaks to, and whether one says «تو» to them. */
interface Addressed {
  name: string
  isClose: boolean
}

const oneOf = (words: string) => `(?:${wordList(words).join('|')})`
const family = oneOf(`
همسر شوهر خانواده پدرشوهر مادرشوهر پدرخانم مادرخانم پدرزن مادرزن خانم عشق مادر مامان پدر بابا خواهر آبجی برادر داداش دختر پسر نوه دوست رفیق عمو دایی خاله عمه پسرخاله دخترخاله پسرعمو دخترعمو پسردایی
دختردایی پسرعمه دخترعمه مادربزرگ مامان‌بزرگ پدربزرگ بابابزرگ برادرزاده خواهرزاده داماد عروس نامزد
`)
const others = oneOf('معلم استاد مربی مدیر رئیس همکار دکتر پزشک پرستار راننده همسایه وکیل مشاور')
const many = oneOf(`
مشتری همراه فالوور پرستار معلم مربی همکار شاگرد دانش‌آموز دوست هم‌کلاسی همکلاسی کارمند کارگر هنرجو راننده مادر پدر دختر پسر بچه همسایه کاربر
دنبال‌کننده پزشک مهندس دانشجو استاد خواننده بازنشسته عضو مخاطب
`)

function addressed(whom: string): Addressed | undefined {
  const [, titled] =
    /(?:^|[\p{L}] )((?:خانم|آقای|دکتر|استاد|مهندس|حاج(?:‌آقا|‌خانم)) \p{L}+(?: (?!\p{L}+م[او]ن$)\p{L}+)?)$/u.exec(whom) ??
    []
  if (titled) return { name: `${titled} عزیز`, isClose: false }
  const [, owner = '', name = ''] =
    new RegExp(`^(?:بهترین )?(?:(${family})‌?(?:م|ام|مون|مان) )?(\\p{L}+)$`, 'u').exec(whom) ?? []
  const given = [name, name.replace(/ه$/, '')].find((one) => givenNames.has(one))
  if (given) return { name: `${given} جان`, isClose: owner !== '' }
  const [, close] = new RegExp(`^(?:بهترین )?(${family})‌?(?:م|ام|مون|مان|مه)$`, 'u').exec(whom) ?? []
  if (close) return { name: `${close}${/[او]$/.test(close) ? 'ی' : ''} عزیزم`, isClose: true }
  const [, both] = new RegExp(`^(${family} و ${family})‌?(?:م|ام|مون|مان)$`, 'u').exec(whom) ?? []
  if (both) return { name: `${both} عزیزم`, isClose: false }
  const [, other] = new RegExp(`^(${others})(?:‌?(?:م|ام|مون|مان))?(?: ${family}‌?م)?$`, 'u').exec(whom) ?? []
  if (other) return { name: `${other} عزیز`, isClose: false }
  const [, all, rest = ''] =
    new RegExp(`^(?:همه[ٔ‌ی]* ?)?(${many})(?:‌?هام?ون|‌?ها(?:ی|م|مان)?|‌?ا(?:م|ی|مون)?)((?: \\S+){0,5})$`, 'u').exec(whom) ??
    []
  return all
    ? {
        name: `${all}${/[ادذرزژو]$/.test(all) ? '' : '‌'}های${isPraised.test(rest) ? '' : ' عزیز'}${rest}`,
        isClose: false,
      }
    : undefined
}

/** «همه دخترای گل سرزمینم» */
const isPraised = /^ (?:گل|عزیز|خوب|نازنین|مهرب[او]ن|گرامی)(?!\p{L})/u

/** On what, the wish to a friend and to others, and what one says behind it. */
const occasions: [on: RegExp, wish: (on: string, isClose: boolean) => string, lines: (isClose: boolean) => string[]][] =
  [
    [
      /(?<!\p{L})(?:فوت|درگذشت|رفتن) (پدر|مادر|همسر|برادر|خواهر|فرزند|پسر|دختر|پدربزرگ|مادربزرگ|عمو|دایی|خاله|عمه)(?:‌?(?:ش|شون|شان|ت|تون|تان))?(?!\p{L})/u,
      (on, isClose) => `درگذشت ${on}${isClose ? 'ت' : 'تان'} را تسلیت می‌گوییم`,
      () => ['روحش شاد و یادش گرامی.', 'ما را در غم خود شریک بدانید.'],
    ],
    [
      /(?<!\p{L})تولد (?:دختر|پسر|فرزند|نوه|بچه|نوزاد)‌?(?:ش|شون|شان)(?!\p{L})/u,
      () => 'قدم نورسیده مبارک',
      () => ['همیشه سلامت و شاد باشد.', 'خانه‌تان پر از خنده.'],
    ],
    [
      /سالگرد (?:ازدواج|عقد|عروسی)(?:م[او]ن|ش[او]ن|ت[او]ن)?/u,
      (on, isClose) => `${on.replace(/[متش][او]ن$/, '')}${isClose ? 'مان' : 'تان'} مبارک`,
      (isClose) =>
        isClose
          ? ['هنوز هم بهترین انتخاب من تویی.', 'سال‌های زیادی کنار هم باشیم.']
          : ['سال‌های زیادی کنار هم باشید.', 'همیشه دلتان گرم و لبتان خندان.'],
    ],
    [
      /تولد(?: \S+ سالگی)?(?:‌?(?:ش|شون|شان))?(?!\p{L})/u,
      (on, isClose) =>
        `${on.replace(/‌?(?:ش|شون|شان)$/, '')}${/ی$/.test(on) ? (isClose ? '‌ات' : '‌تان') : isClose ? 'ت' : 'تان'} مبارک`,
      (isClose) =>
        isClose
          ? ['همیشه سلامت و شاد باشی.', 'دنیا با تو قشنگ‌تر است.']
          : ['سالی پر از سلامتی و دل خوش برایتان آرزو می‌کنیم.', 'همیشه سلامت باشید.'],
    ],
    [
      /(?<!\p{L})(?:ازدواج|عروسی|عقد|نامزدی|بازنشستگی)(?:‌?(?:ش|شون|شان))?(?!\p{L})/u,
      (on, isClose) =>
        `${on.replace(/‌?(?:ش|شون|شان)$/, '')}${/ی$/.test(on) ? (isClose ? '‌ات' : '‌تان') : isClose ? 'ت' : 'تان'} مبارک`,
      (isClose) => [isClose ? 'همیشه شاد باشی.' : 'همیشه شاد و سلامت باشید.', 'بهترین‌ها در راه است.'],
    ],
    [
      /(?<!\p{L})(?:قبولی|فارغ‌التحصیلی|موفقیت)(?: (?:در |تو |توی )?(?:آزمون|کنکور|دانشگاه|المپیاد|امتحان|رشته[ٔ‌ی]*|ارشد|دکترا|پزشکی|وکالت|تیزهوشان)(?: (?!به |برای |واسه )\p{L}+)?)?/u,
      (on) => `${on} مبارک`,
      (isClose) => [
        'به همهٔ شب‌های بی‌خوابی می‌ارزید.',
        isClose ? 'به تو افتخار می‌کنیم.' : 'موفقیت‌های بعدی هم در راه است.',
      ],
    ],
  ]

/** What only belongs to the order. */
const around = wordSet(`
یه یک متن متنی پیام پیامی کپشن پست پستی استوری کلیپ ویدیو ویدیویی ریلز فیلم سناریو نوشته جمله کوتاه قشنگ زیبا خوشگل عاشقانه احساسی رسمی صمیمی ادبی خوب ساده
لطفا لطفاً بنویس بنویسید بنویسین بساز بسازید بسازم می‌خوام می‌خواستم می‌خوایم می‌خواهم لازم دارم بگم بگیم بگو بگید بگویم بگین بذارم بذاریم بفرستم بدم
تو توی در اینستا اینستاگرام پیج پیجم پیجمون کانال رو را براش براشون بهش بهشون برام مناسبت به برا برای واسه از طرف تبریک تسلیت تشکر مبارک
کنم کنیم کن کنید کنین بابت و هم که این میشه می‌شه جهت خاطر عرض
`)
const bids = /(?<!\p{L})(?:تبریک|تسلیت|تشکر|مبارک|متن|پیام|کپشن|پست|استوری|کلیپ|ویدیو|ریلز|سناریو|نوشته|بنویس)/u

/** What a request wants said to somebody on an occasion; nothing where it says more than whom, on what and from whom. */
export function wishOf(request: string): Wish | undefined {
  const text = withoutThanks(withoutGreeting(withHalfSpaces(request.trim())))
    .replace(/(?<=(?:روز|عید) )(?:جهانی|ملی|بزرگ|سعید) /u, '')
    // «تولد بابام شد ۷۰ ساله»
    .replace(/تولد (\S+) (?:شد )?([\d۰-۹]+|\S+) ساله(?: شد)?(?!\p{L})/u, 'تولد $2 سالگی $1')
  if (!bids.test(text) || /[\d۰-۹]{3}|[؟?]|عکس|(?:کلیپ|ویدیو|ریلز|فیلم)\S* (?:کوتاه )?از (?!طرف)/.test(text)) return
  const day = days.find((one) => readWords(text).has(...one.words))
  const dayName = day?.words.filter((word) => text.includes(word)).sort((a, b) => b.length - a.length)[0]
  const known = day ? undefined : occasions.find(([on]) => on.test(text))
  const found = dayName ?? known?.[0].exec(text)?.[0]
  if (!found || (known === occasions[0] && !/تسلیت/.test(text))) return
  // What remains are names, each behind a word that says whose.
  const words = text.replace(found, ' § ').split(/\s+|(?=[،,.!:])/)
  const names: { before: string; name: string }[] = []
  for (const [index, word] of words.entries()) {
    const isAround = /^[§،,.!:]*$/.test(word) || around.has(word)
    const last = words[index - 1] ?? ''
    const isJoined = word === 'و' && names.length > 0 && !around.has(last) && !around.has(words[index + 1] ?? 'و')
    if (isAround && !isJoined) continue
    const goesOn = names.length > 0 && !/^[§،,.!:]*$/.test(last) && (!around.has(last) || last === 'و')
    if (goesOn) names.at(-1)!.name += ` ${word}`
    else names.push({ before: last, name: word })
  }
  const isGiver = ({ before }: { before: string }) => /^(?:طرف|تو|توی|در)$/.test(before)
  const by = names.find(isGiver)?.name
  const [to, ...rest] = names.filter((name) => !isGiver(name))
  const whom = to && addressed(to.name)
  if (rest.length > 0 || (to && !whom) || !(whom || day)) return
  const isClose = whom?.isClose ?? false
  const wish = day ? day.lines[0]! : known![1](known![0].exec(text)![1] ?? found, isClose)
  const thanks = /تشکر/.test(text) ? [isClose ? 'بابت همه‌چیز ممنونم.' : 'قدر زحمتتان را می‌دانیم.'] : []
  const lines = day ? [...thanks, ...day.lines.slice(1)] : known![2](isClose)
  return { to: whom?.name, wish, lines, ...(by && { by: `از طرف ${by}` }) }
}
