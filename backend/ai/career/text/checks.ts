import type { Json } from '#backend/core/answers.ts'
import { persianDigits } from '#backend/core/digits.ts'
import { type Language, languageOf, textIn } from '../career-facts.ts'
import { atsStatement } from '../career-options.ts'
import { type ExperienceItem, plainText } from '../resume-content.ts'
import type { ResumeDraft } from '../resumes.ts'
import { templateOf } from '../templates/template-list.ts'
import { monthsOf } from './dates.ts'
import { isSpoken } from './styles.ts'
import { hasDigit } from './wish-figures.ts'
import { resumeLine } from './wording.ts'

interface Checked extends ResumeDraft {
  language: Language
}

interface Check {
  key: string
  title: string
  status: 'good' | 'attention' | 'issue' | 'not_applicable'
  note?: string
}

const count = (value: number) => persianDigits(String(value))

/** Whether machines can read this resume, and what they look for in it. */
export function atsReport({ content, language, template, settings }: Checked): Json {
  const { basics, experience, education, skills } = content
  const shows = (field: string) => basics.contact[field] && !settings.hidden.includes(field)
  const undated = experience.find(({ start }) => !start)
  const skillCount = skills.groups.flatMap(({ items }) => items).length
  const foreign =
    language === 'en'
      ? plainText(content)
          .split('\n')
          .filter((line) => languageOf(line) === 'fa')
      : []
  const checks: Check[] = [
    {
      key: 'contact',
      title: 'اطلاعات تماس',
      ...(!shows('email')
        ? { status: 'issue', note: 'ایمیل ندارد؛ بدون آن بیشتر سامانه‌ها رزومه را کنار می‌گذارند.' }
        : shows('phone')
          ? { status: 'good' }
          : { status: 'attention', note: 'شمارهٔ تلفن ندارد.' }),
    },
    {
      key: 'layout',
      title: 'چیدمان قالب',
      ...(templateOf(template)?.ats_friendly
        ? { status: 'good' }
        : {
            status: 'attention',
            note: 'بعضی سامانه‌ها این قالب را درست نمی‌خوانند؛ قالبی با نشان «مناسب ATS» انتخاب کنید.',
          }),
    },
    {
      key: 'dates',
      title: 'تاریخ سوابق',
      ...(experience.length === 0
        ? { status: 'not_applicable' }
        : undated
          ? { status: 'issue', note: `تاریخ شروع «${undated.role || undated.company}» نوشته نشده است.` }
          : { status: 'good' }),
    },
    {
      key: 'skills',
      title: 'مهارت‌ها',
      ...(skillCount === 0
        ? { status: 'issue', note: 'هیچ مهارتی ندارد؛ سامانه‌ها بیش از همه دنبال همین کلمه‌ها می‌گردند.' }
        : skillCount < 5
          ? { status: 'attention', note: `فقط ${count(skillCount)} مهارت دارد.` }
          : { status: 'good' }),
    },
    {
      key: 'education',
      title: 'تحصیلات',
      ...(education.length > 0 ? { status: 'good' } : { status: 'attention', note: 'بخش تحصیلات خالی است.' }),
    },
    {
      key: 'language',
      title: 'یک‌دستی زبان',
      ...(foreign.length === 0
        ? { status: 'good' }
        : { status: 'attention', note: `${count(foreign.length)} مورد هنوز فارسی است، مثل «${foreign[0]}».` }),
    },
  ]
  const counts = { good: 0, attention: 0, issue: 0, not_applicable: 0 }
  for (const { status } of checks) counts[status] += 1
  return { statement: atsStatement, checks: checks.map(checkJson), counts }
}

const checkJson = ({ note = '', ...check }: Check): Json => ({ ...check, note, message: note })

/** What each section of this very resume lacks, and how single lines could say more. */
export function reviewOf({ content }: Checked): Json {
  const { summary, experience, skills, education } = content
  const lines = experience.flatMap(({ bullets = [] }) => bullets)
  const bare = experience.find(({ bullets = [] }) => bullets.length === 0)
  const spoken = lines.find(isSpoken)
  const long = lines.find((line) => line !== spoken && resumeLine(line) !== line)
  const vague = experience.find(({ bullets = [] }) => bullets.length > 0 && !bullets.some(hasDigit))
  const nameOf = ({ role, company }: ExperienceItem) =>
    role && company && experience.filter((item) => item.role === role).length > 1
      ? `${role}، ${company}`
      : role || company
  const gap = gapIn(experience)
  const checks: Check[] = [
    {
      key: 'summary',
      title: 'خلاصهٔ حرفه‌ای',
      ...(summary.trim() === ''
        ? { status: 'issue', note: 'خالی است؛ چند ثانیهٔ اول خواننده با همین بخش می‌گذرد.' }
        : summary.length > 500
          ? { status: 'attention', note: 'بلند است؛ سه جمله کافی است.' }
          : isSpoken(summary)
            ? { status: 'attention', note: 'گفتاری نوشته شده است؛ در رزومه رسمی می‌نویسند.' }
            : { status: 'good' }),
    },
    {
      key: 'experience',
      title: 'سوابق کاری',
      ...(experience.length === 0
        ? { status: 'attention', note: 'سابقه‌ای ندارد؛ پروژه‌ها و کارآموزی هم حساب می‌شوند.' }
        : bare
          ? { status: 'issue', note: `برای «${nameOf(bare)}» ننوشته‌اید چه کرده‌اید.` }
          : spoken
            ? { status: 'attention', note: `«${spoken}» گفتاری نوشته شده است؛ در رزومه رسمی می‌نویسند.` }
            : vague
              ? { status: 'attention', note: `هیچ سطری از «${nameOf(vague)}» عدد ندارد.` }
              : { status: 'good' }),
    },
    {
      key: 'skills',
      title: 'مهارت‌ها',
      ...(skills.groups.length > 0 ? { status: 'good' } : { status: 'issue', note: 'هیچ مهارتی ندارد.' }),
    },
    {
      key: 'education',
      title: 'تحصیلات',
      ...(education.every(
        (fact) =>
          textIn(fact, 'institution') ||
          /^(?:دیپلم|سیکل|ابتدایی|راهنمایی|پنجم|Diploma|High school)/i.test(textIn(fact, 'degree')),
      )
        ? { status: education.length > 0 ? 'good' : 'not_applicable' }
        : { status: 'attention', note: 'نام دانشگاه یا مؤسسه نوشته نشده است.' }),
    },
  ]
  const notices = [
    long && `«${long}» را می‌شود کوتاه‌تر گفت: «${resumeLine(long)}»`,
    gap &&
      `بین ${gap.before} و ${gap.after} ${count(gap.months)} ماه فاصله است؛ اگر آن زمان درس یا پروژه‌ای داشته‌اید بنویسید.`,
    !content.basics.contact.email && 'ایمیل در رزومه نیست.',
  ]
  return {
    checks: checks.map(checkJson),
    notices: notices.filter(Boolean).map((message) => ({ message })),
    statement: null,
  }
}

/** A year alone tells no months. */
const hasMonth = (date: string) => date.includes('-')

function gapIn(experience: readonly ExperienceItem[]) {
  const dated = experience.filter(({ start }) => start).sort((a, b) => a.start!.localeCompare(b.start!))
  let last: { name: string; month: number; isExact: boolean } | undefined
  for (const { start, end, is_current, role = '', company = role } of dated) {
    const months = last?.isExact && hasMonth(start!) ? monthsOf(start!) - last.month - 1 : 0
    if (last && months > 4) return { before: `«${last.name}»`, after: `«${company}»`, months }
    const month = is_current ? Number.POSITIVE_INFINITY : monthsOf(end || start!)
    if (!last || month > last.month) last = { name: company, month, isExact: hasMonth(end || '') }
  }
  return undefined
}

/** What can be told in numbers, for each kind of work; the first that fits. */
const countable: [work: RegExp, question: string][] = [
  [
    /معلم|آموزگار|دبیر|مدرس|مربی|استاد(?!کار)|teacher|instructor|coach/i,
    'کلاس‌هایتان چند نفره بوده و شاگردهایتان به چه نتیجه‌ای رسیده‌اند؟',
  ],
  [/سالن‌?کار|گارسون|میزبان|waiter/i, 'در یک شیفت به چند میز می‌رسیده‌اید؟'],
  [/آشپز|نانوا|شاطر|قناد|کیک|باریستا|کترینگ|chef|cook|baker/i, 'در روز چند سفارش یا چند نفر را راه انداخته‌اید؟'],
  [/(?:پرستار|مراقب) (?:سالمند|کودک|بچه)|نظافت|خدمت/, 'چند خانواده یا محل به شما اعتماد کرده‌اند و چند سال؟'],
  [/پرستار|پزشک|ماما|درمان|روان‌?شناس|مشاور|آرایشگر|بهیار|nurse|doctor|therapist/i, 'در روز به چند نفر رسیده‌اید؟'],
  [/راننده|پیک|driver|courier/i, 'چند سال یا چند کیلومتر بی‌حادثه رانده‌اید؟'],
  [/حسابدار|مالی|حسابرس|accountant|finance/i, 'حساب چند شرکت یا چه گردش مالی با شما بوده است؟'],
  [/صندوق|cashier/i, 'در روز چند مشتری را راه انداخته‌اید؟'],
  [/فروش|ویزیتور|بازاریاب|مارکتینگ|sales|marketing/i, 'فروش یا مشتری‌ها با کار شما چقدر بیشتر شده است؟'],
  [/برنامه|توسعه‌?دهنده|طراح|گرافیست|معمار|developer|designer|programmer/i, 'چند نفر از آنچه ساخته‌اید استفاده می‌کنند؟'],
  [/انبار|warehouse/i, 'چند قلم کالا با شما بوده است؟'],
  [
    /منشی|پشتیبان|پذیرش|اپراتور تلفن|اداری|دفتر|بایگانی|secretary|support|clerk/i,
    'در روز به چند تماس، نامه یا مراجعه رسیده‌اید؟',
  ],
  [/نگهبان|حراست|ایمنی|HSE|guard|safety/i, 'از چه حادثه یا خسارتی جلوگیری کرده‌اید؟'],
  [
    /تعمیر|مکانیک|برق|نصاب|جوشکار|بنا|کاشی|لوله|خیاط|نجار|دوز|ساز|باف|گچ|نقاش/,
    'در ماه چند کار را به مشتری تحویل داده‌اید؟',
  ],
]

/** What would make an entry's lines say more. */
export const achievementQuestions = ({ role = '', bullets = [] }: ExperienceItem): string[] => [
  countable.find(([work]) => work.test(role))?.[1] ?? 'کارتان را با چه عددی می‌شود نشان داد: چند مشتری، پروژه یا سفارش؟',
  'سخت‌ترین مشکلی که در این کار حل کرده‌اید چه بود و نتیجه‌اش چه شد؟',
  'بیشتر از چه چیز کار شما تعریف کرده‌اند؟ تشویق، پاداش و مشتری ثابت هم حساب است.',
  ...(bullets.some((line) => /نفر|تیم|شاگرد|team/i.test(line))
    ? []
    : ['کسی زیر نظر شما کار کرده یا از شما یاد گرفته است؟ چند نفر؟']),
]
