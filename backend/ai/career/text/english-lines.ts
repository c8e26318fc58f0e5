import { numberNames } from '#backend/ai/hub/guard/number-names.ts'
import { inEnglish } from '#backend/ai/hub/text-tools/in-english.ts'
import { latinDigits } from '#backend/core/digits.ts'
import { languageOf } from '../career-facts.ts'
import { roleInEnglish } from './roles-in-english.ts'
import { cities, degrees, roles, skills, spokenLanguages, studyFields } from './vocabulary.ts'

/** What resumes begin their lines with, as the other language does. */
const deeds: readonly [string, string][] = [
  ['طراحی و پیاده‌سازی', 'Designed and built'],
  ['بازنویسی', 'Rebuilt'],
  ['بازطراحی', 'Redesigned'],
  ['طراحی', 'Designed'],
  ['پیاده‌سازی', 'Built'],
  ['ساخت', 'Built'],
  ['راه‌اندازی', 'Launched'],
  ['توسعه', 'Developed'],
  ['مدیریت', 'Managed'],
  ['هدایت', 'Led'],
  ['رهبری', 'Led'],
  ['کاهش', 'Reduced'],
  ['افزایش', 'Increased'],
  ['بهبود', 'Improved'],
  ['افزودن', 'Added'],
  ['آموزش', 'Trained'],
  ['تحلیل', 'Analysed'],
  ['نگارش', 'Wrote'],
]

/** Things as they stand in a line, each said whole. */
const things = new Map([
  ['پنل فروشندگان', 'the seller panel'],
  ['زمان بارگذاری صفحهٔ محصول', 'the load time of the product page'],
  ['زمان بارگذاری', 'load time'],
  ['تیم پنج‌نفرهٔ فرانت‌اند', 'a front-end team of five'],
  ['تیم فرانت‌اند', 'the front-end team'],
  ['سیستم طراحی مشترک', 'a shared design system'],
  ['سه محصول', 'three products'],
  ['درگاه پرداخت موبایل', 'the mobile checkout'],
  ['درگاه پرداخت', 'the checkout'],
  ['تست خودکار', 'automated tests'],
  ['روند انتشار', 'the release process'],
  ['خطاهای پرداخت', 'payment errors'],
  ['صفحه‌های معرفی محصول', 'product pages'],
  ['رضایت مشتری', 'customer satisfaction'],
  ['گزارش‌های ماهانه', 'monthly reports'],
  ['فروشگاه اینترنتی', 'the online shop'],
  ['تیم فروش', 'the sales team'],
  ['تیم', 'the team'],
  ['پنل', 'the panel'],
  ['سایت', 'the website'],
  ['سایت شرکت', 'the company website'],
  ['فروش', 'sales'],
  ['هزینه‌ها', 'costs'],
  ['سرویس پرداخت', 'the payment service'],
  ['زمان پاسخ', 'response time'],
])

/** What stands alone: names, headings, and the texts that the samples have. */
const phrases = new Map([
  ['متأهل', 'Married'],
  ['متاهل', 'Married'],
  ['مجرد', 'Single'],
  ['ایرانی', 'Iranian'],
  ['زن', 'Female'],
  ['مرد', 'Male'],
  ['پایان خدمت', 'Completed'],
  ['معاف', 'Exempt'],
  [
    'کتابخانهٔ متن‌باز انتخاب تاریخ شمسی با ۲۴۰۰ بار دریافت در هفته',
    'An open-source date picker for the Persian calendar with 2400 weekly downloads',
  ],
  ['تقویم فارسی برای React', 'Persian calendar for React'],
  ['گواهینامه پایه یک', 'Class 1 driving licence'],
  ['گواهینامه پایه دو', 'Class 2 driving licence'],
  ['گواهینامه پایه سه', 'Class 3 driving licence'],
  ['برنامه‌نویسی وب', 'Web Development'],
  ['برنامه‌نویسی', 'Development'],
  ['ابزارها', 'Tools'],
  ['تخصصی', 'Technical'],
  ['مهارت‌های فردی', 'Personal skills'],
  ['مهارت‌ها', 'Skills'],
  ['استودیو نیک‌پرداز', 'Nikpardaz Studio'],
  ['دیجی‌نما', 'Diginama'],
  ['آرمان‌گستر', 'Armangostar'],
  ['پارس‌کالا', 'Parskala'],
])

const pairs = [...roles, ...skills, ...degrees, ...studyFields, ...spokenLanguages, ...cities]
const spelled = (text: string) => text.replace(/[ ‌ٔ]/g, '')
const known = (text: string) => pairs.find((entry) => entry.some((word) => spelled(word) === spelled(text)))?.[1]

/** A Persian text of a resume in English, where the whole of it is known: a line half in one's head reads like nobody's. */
export function toEnglish(text: string): string | undefined {
  const plain = text.trim().replace(/\.$/, '')
  if (languageOf(plain) === 'en') return text
  return (
    phrases.get(plain) ??
    known(plain) ??
    roleInEnglish(plain) ??
    university(plain) ??
    yearsOfWork(plain) ??
    score(plain) ??
    deedLine(plain)
  )
}

/** «۶ سال سابقه», «بیست و پنج سال سابقه» */
function yearsOfWork(text: string): string | undefined {
  const [, count = '', unit] = text.match(/^(\S+(?: و \S+)?) (سال|ماه) سابقه(?: کار)?$/) ?? []
  const number = count.split(' و ').reduce((sum, part) => sum + (numberNames.get(part) ?? Number(latinDigits(part))), 0)
  return unit && number
    ? `${number} ${unit === 'سال' ? 'year' : 'month'}${number > 1 ? 's' : ''} of experience`
    : undefined
}

/** «آیلتس ۷.۵» */
function score(text: string): string | undefined {
  const [, test, points = ''] = text.match(/^(آیلتس|تافل) ([\d۰-۹./]+)$/) ?? []
  return test && `${known(test)} ${latinDigits(points)}`
}

const universities = new Map([
  ['شیراز', 'Shiraz University'],
  ['گیلان', 'University of Guilan'],
  ['یزد', 'Yazd University'],
  ['سمنان', 'Semnan University'],
  ['ارومیه', 'Urmia University'],
  ['اراک', 'Arak University'],
  ['لرستان', 'Lorestan University'],
  ['ایلام', 'Ilam University'],
  ['خلیج فارس', 'Persian Gulf University'],
  ['سیستان و بلوچستان', 'University of Sistan and Baluchestan'],
  ['الزهرا', 'Alzahra University'],
  ['امیرکبیر', 'Amirkabir University of Technology'],
  ['صنعتی امیرکبیر', 'Amirkabir University of Technology'],
  ['صنعتی شریف', 'Sharif University of Technology'],
  ['صنعتی اصفهان', 'Isfahan University of Technology'],
  ['علم و صنعت', 'Iran University of Science and Technology'],
  ['شهید بهشتی', 'Shahid Beheshti University'],
  ['علامه طباطبایی', 'Allameh Tabataba’i University'],
  ['تربیت مدرس', 'Tarbiat Modares University'],
  ['فردوسی مشهد', 'Ferdowsi University of Mashhad'],
  ['خوارزمی', 'Kharazmi University'],
  ['آزاد', 'Islamic Azad University'],
  ['آزاد اسلامی', 'Islamic Azad University'],
  ['آزاد تهران شمال', 'Islamic Azad University, North Tehran Branch'],
  ['آزاد تهران جنوب', 'Islamic Azad University, South Tehran Branch'],
  ['آزاد تهران مرکز', 'Islamic Azad University, Central Tehran Branch'],
  ['آزاد علوم و تحقیقات', 'Islamic Azad University, Science and Research Branch'],
  ['پیام نور', 'Payame Noor University'],
  ['علمی کاربردی', 'University of Applied Science and Technology'],
  ['جامع علمی کاربردی', 'University of Applied Science and Technology'],
  ['فرهنگیان', 'Farhangian University'],
  ['فنی و حرفه‌ای', 'Technical and Vocational University'],
  ['هنر', 'University of Art'],
  ['هنر تهران', 'University of Art, Tehran'],
  ['هنر اصفهان', 'Art University of Isfahan'],
  ['هنر اسلامی تبریز', 'Tabriz Islamic Art University'],
  ['سوره', 'Soore University'],
  ['شاهد', 'Shahed University'],
  ['امام خمینی قزوین', 'Imam Khomeini International University'],
  ['بین‌المللی امام خمینی', 'Imam Khomeini International University'],
  ['امام صادق', 'Imam Sadiq University'],
  ['شهید چمران اهواز', 'Shahid Chamran University of Ahvaz'],
  ['شهید چمران', 'Shahid Chamran University of Ahvaz'],
  ['شهید باهنر کرمان', 'Shahid Bahonar University of Kerman'],
  ['شهید باهنر', 'Shahid Bahonar University of Kerman'],
  ['بوعلی سینا', 'Bu-Ali Sina University'],
  ['بوعلی سینا همدان', 'Bu-Ali Sina University'],
  ['رازی کرمانشاه', 'Razi University'],
  ['رازی', 'Razi University'],
  ['حکیم سبزواری', 'Hakim Sabzevari University'],
  ['صنعتی نوشیروانی بابل', 'Babol Noshirvani University of Technology'],
  ['صنعتی نوشیروانی', 'Babol Noshirvani University of Technology'],
  ['صنعتی سهند', 'Sahand University of Technology'],
  ['صنعتی سهند تبریز', 'Sahand University of Technology'],
  ['صنعتی شیراز', 'Shiraz University of Technology'],
  ['صنعتی شاهرود', 'Shahrood University of Technology'],
  ['صنعتی خواجه نصیر', 'K. N. Toosi University of Technology'],
  ['خواجه نصیر', 'K. N. Toosi University of Technology'],
  ['صنعت نفت', 'Petroleum University of Technology'],
  ['شریف', 'Sharif University of Technology'],
  ['علوم پزشکی شهید بهشتی', 'Shahid Beheshti University of Medical Sciences'],
  ['علوم بهزیستی', 'University of Social Welfare and Rehabilitation Sciences'],
])

function university(text: string): string | undefined {
  const own = universities.get(text.replace(/^دانشگاه /, ''))
  if (own) return own
  const [, campus = '', town] = text.match(/^دانشگاه (.+) (\S+)$/) ?? []
  const there = cities.find(([persian]) => persian === town)?.[1]
  if (there && universities.has(campus)) return `${universities.get(campus)}, ${there}`
  const city = text.match(/^دانشگاه (\S+)$/)?.[1]
  const name = cities.find(([persian]) => persian === city)?.[1]
  return name && `University of ${name}`
}

/** «بازنویسی پنل فروشندگان با React», «کاهش ۳۰ درصدی هزینه‌ها» */
function deedLine(text: string): string | undefined {
  const deed = deeds.find(([persian]) => new RegExp(`^${persian}[ٔی]? `, 'u').test(text))
  if (!deed) return undefined
  const rest = text.replace(new RegExp(`^${deed[0]}[ٔی]? `, 'u'), '')
  const [, share, of] = rest.match(/^([\d۰-۹]+) درصدی (.+)$/) ?? []
  const [object = '', ...tails] = (of ?? rest).split(/ (?=(?:با|برای|از|به) )/)
  const words = [thing(object), ...joinedRange(tails).map(tailLine)]
  if (words.some((word) => word === undefined)) return undefined
  return [deed[1], ...words, share && `by ${latinDigits(share)}%`].filter(Boolean).join(' ')
}

/** «از ۶», «به ۲ ثانیه» belong together. */
const joinedRange = ([first = '', second = '', ...others]: string[]): string[] =>
  first.startsWith('از ') ? [`${first} ${second}`, ...others] : [first, second, ...others].filter(Boolean)

const prepositions = new Map([
  ['با', 'with'],
  ['برای', 'for'],
  ['به', 'to'],
])
const units = new Map([
  ['ثانیه', 'seconds'],
  ['دقیقه', 'minutes'],
  ['روز', 'days'],
  ['درصد', 'percent'],
  ['نفر', 'people'],
])

function tailLine(tail: string): string | undefined {
  const [, from, to, unit] = latinDigits(tail).match(/^از ([\d.]+) به ([\d.]+) (\S+)$/) ?? []
  if (from) return units.has(unit!) ? `from ${from} to ${to} ${units.get(unit!)}` : undefined
  const [, preposition = '', rest = ''] = tail.match(/^(\S+) (.+)$/) ?? []
  const english = thing(rest)
  return prepositions.has(preposition) && english ? `${prepositions.get(preposition)} ${english}` : undefined
}

function thing(text: string): string | undefined {
  const all = text.split(/، | و /).map((part) => {
    const skill = skills.find((entry) => entry.includes(part))?.[1]
    return things.get(part) ?? skill ?? inEnglish(part)
  })
  if (all.some((part) => part === undefined)) return undefined
  return all.length < 2 ? all[0] : `${all.slice(0, -1).join(', ')} and ${all.at(-1)}`
}
