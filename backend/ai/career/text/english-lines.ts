import { numberNames } from '#backend/ai/hub/guard/number-names.ts'
import { latinDigits } from '#backend/core/digits.ts'
import { languageOf } from '../career-facts.ts'
import { employerInEnglish } from './places-in-english.ts'
import { roleInEnglish } from './roles-in-english.ts'
import { nameTable, skillInEnglish } from './skills-in-english.ts'
import { cities, degrees, roles, skills, spokenLanguages, studyFields } from './vocabulary.ts'
import { abilityInEnglish } from './work-in-english.ts'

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
  ['پروانه وکالت پایه یک', 'First-Class Attorney’s Licence'],
  ['پروانه وکالت', 'Attorney’s Licence'],
  ['پروانه نظام مهندسی', 'Engineering Licence'],
  ['پروانه نظام مهندسی پایه یک', 'Engineering Licence (Grade 1)'],
  ['پروانه نظام مهندسی پایه دو', 'Engineering Licence (Grade 2)'],
  ['پروانه نظام مهندسی پایه سه', 'Engineering Licence (Grade 3)'],
  ['نظام پزشکی', 'Medical Council Registration'],
  ['پروانه کسب', 'Trade Licence'],
  ['کارت بهداشت', 'Health Card'],
  ['کارت سلامت', 'Health Card'],
  ['کارت هوشمند', 'Driver Smart Card'],
  ['کارت هوشمند رانندگان', 'Driver Smart Card'],
  ['کارت هوشمند راننده', 'Driver Smart Card'],
  ['پروانه مامایی', 'Midwifery Licence'],
  ['پروانه نظام پرستاری', 'Nursing Licence'],
  ['پروانه صلاحیت حرفه‌ای', 'Professional Practice Licence'],
  ['پروانه صلاحیت حرفه‌ای پرستاری', 'Nursing Practice Licence'],
  ['پروانه اشتغال نظام مهندسی', 'Engineering Practice Licence'],
  ['پروانه اشتغال به کار', 'Engineering Practice Licence'],
  ['پروانه اشتغال به کار مهندسی', 'Engineering Practice Licence'],
  ['پروانه کارشناس رسمی', 'Official Expert’s Licence'],
  ['کارت واکسن', 'Vaccination Card'],
  ['کارت نجات غریق', 'Lifeguard Card'],
  ['کارت ملوانی', 'Seafarer’s Card'],
  ['عدم سوء پیشینه', 'Clean Criminal Record Certificate'],
  ['گواهی عدم سوء پیشینه', 'Clean Criminal Record Certificate'],
  ['گواهینامه رانندگی', 'Driving Licence'],
  ['گواهینامه ب', 'Class B Driving Licence'],
  ['گواهینامه موتور', 'Motorcycle Licence'],
  ['گواهینامه موتورسیکلت', 'Motorcycle Licence'],
  ['گواهینامه لیفتراک', 'Forklift Licence'],
  ['گواهینامه جرثقیل', 'Crane Operator’s Licence'],
  ['گواهینامه ویژه', 'Special Vehicle Licence'],
  ['پروانه نظام روانشناسی', 'Psychology Organisation Licence'],
  ['پروانه سازمان نظام روانشناسی', 'Psychology Organisation Licence'],
  ['پروانه نظام پزشکی', 'Medical Council Licence'],
  ['پروانه طبابت', 'Medical Practice Licence'],
  ['کارت راهنمای گردشگری', 'Tour Guide Card'],
  ['پروانه اشتغال', 'Engineering Practice Licence'],
  ['نظام مهندسی', 'Engineering Organisation Membership'],
  ['کارت پایان خدمت', 'Military Service Completion Card'],
  ['سیکل', 'Lower Secondary School Certificate'],
  ['راهنمایی', 'Lower Secondary School Certificate'],
  ['پنجم ابتدایی', 'Primary School Certificate'],
  ['ابتدایی', 'Primary School Certificate'],
  ['دانشجوی کارشناسی', 'Bachelor’s student'],
  ['دانشجوی کارشناسی ارشد', 'Master’s student'],
  ['دانشجوی دکتری', 'PhD student'],
  ['دانشجوی کاردانی', 'Associate degree student'],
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
    partOfWork(plain) ??
    score(plain) ??
    certificate(plain)
  )
}

/** «۶ سال سابقه», «بیست و پنج سال سابقه» */
function yearsOfWork(text: string): string | undefined {
  // «سه سال و نیم سابقه», «یک سال و دو ماه سابقه»
  const [, years, more = ''] = /^(\S+ سال) و (نیم|\S+ ماه) سابقه$/.exec(text) ?? []
  const whole = years && yearsOfWork(`${years} سابقه`)
  const rest = whole && (more === 'نیم' ? '6 months of experience' : yearsOfWork(`${more} سابقه`))
  if (rest) return `${whole.replace(' of experience', '')} and ${rest}`
  const [, count = '', unit] = text.match(/^(\S+(?: و \S+)?) (سال|ماه) سابقه(?: کار)?$/) ?? []
  const number = count.split(' و ').reduce((sum, part) => sum + (numberNames.get(part) ?? Number(latinDigits(part))), 0)
  return unit && number
    ? `${number} ${unit === 'سال' ? 'year' : 'month'}${number > 1 ? 's' : ''} of experience`
    : undefined
}

const wards = nameTable(`
قلب=Cardiology|اطفال=Paediatric|کودکان=Paediatric|جراحی=Surgical|داخلی=Internal medicine|زنان=Women’s|زنان و زایمان=Maternity|زایمان=Maternity|نوزادان=Neonatal|دیالیز=Dialysis|ارتوپدی=Orthopaedic|سوختگی=Burns|اعصاب و روان=Psychiatric|روانپزشکی=Psychiatric|مغز و اعصاب=Neurology|انکولوژی=Oncology|عفونی=Infectious diseases
`)
const parts = nameTable(`
اورژانس=Emergency department|آی سی یو=Intensive care unit|آی‌سی‌یو=Intensive care unit|مراقبت‌های ویژه=Intensive care unit|سی سی یو=Coronary care unit|سی‌سی‌یو=Coronary care unit|اتاق عمل=Operating theatre|شیفت شب=Night shifts|شیفت صبح=Morning shifts|شیفت عصر=Evening shifts|طرح=Compulsory service|دفتر فنی=Technical office|خط تولید=Production line|کنترل کیفیت=Quality control|بسته‌بندی=Packaging|پشتیبانی=Support|پذیرش=Reception
`)

/** «بخش قلب», «شیفت شب»: where or when at an employer's. */
function partOfWork(text: string): string | undefined {
  const name = text.replace(/^(?:بخش|واحد) /, '')
  const ward = name === text ? undefined : wards(name)
  return ward ? `${ward} ward` : parts(name)
}

/** «گواهینامه جوشکاری فنی و حرفه‌ای», «کارت مربیگری درجه ۳ بدنسازی», «دوره کمک‌های اولیه هلال احمر» */
function certificate(text: string): string | undefined {
  const [, kind = '', said = ''] =
    /^(گواهی(?:‌?نامه)?|مدرک|کارت(?: مهارت)?|پروانه(?: کسب)?|دوره|دیپلم|مربیگری)(?: (?:دوره|پایان دوره))? (.+)$/.exec(
      text,
    ) ?? []
  const [, level = ''] = / ?(?:درجه|پایه) (\S+)/.exec(said) ?? []
  const vocational = /(?:^| )فنی[ ‌]?(?:و )?حرفه[ ‌]?ای(?= |$)/
  const issuer = /(?:^| )هلال[ ‌]احمر$/
  // «… از دیجی‌کالا»
  const [, by = ''] = / از (.+)$/.exec(said) ?? []
  const from = by && employerInEnglish(by)
  if (by && !from) return undefined
  const [token = ''] = /(?<= )[\dA-Z][\w+.-]*$/.exec(said) ?? []
  const what = said
    .replace(/ از .+$/, '')
    .replace(/ ?(?:درجه|پایه) \S+/, '')
    .replace(token && ` ${token}`, '')
    .replace(/^(?:مربی(?:گری)?|پایان دوره|دوره|مهارت) (?=.)/, '')
    .replace(vocational, '')
    .replace(issuer, '')
    .trim()
  const subject = /^[\w .+-]+$/.test(what) ? what : (skillInEnglish(what) ?? known(what) ?? abilityInEnglish(what))
  const grade = level && (numberNames.get(level) ?? Number(latinDigits(level)))
  if (!subject || Number.isNaN(grade)) return undefined
  const coached = /مربی/.test(text) ? `${subject.replace(/^Coaching\b ?/, '')} Coaching`.trim() : subject
  const name = token ? `${token} ${coached}` : coached
  const paper = kind.startsWith('پروانه') ? 'Licence' : kind === 'دوره' ? 'Course' : 'Certificate'
  return [
    vocational.test(said) ? `Vocational Certificate in ${name}` : `${name} ${paper}`,
    grade && ` (Grade ${grade})`,
    issuer.test(said) && ', Red Crescent',
    from && `, ${from}`,
  ]
    .filter(Boolean)
    .join('')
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
