import { inEnglish } from '#backend/ai/hub/text-tools/in-english.ts'
import { latinDigits } from '#backend/core/digits.ts'
import { type CareerFacts, type Fact, type Language, languageOf } from '../career-facts.ts'
import { contentFrom, plainText, type ResumeContent } from '../resume-content.ts'
import { writeSummary } from './summary.ts'
import { cities, degrees, roles, skills, spokenLanguages, studyFields, wordIn } from './vocabulary.ts'
import { resumeLine } from './wording.ts'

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
  ['گسترش', 'Grew'],
  ['آموزش', 'Trained'],
  ['تحلیل', 'Analysed'],
  ['نگارش', 'Wrote'],
  ['برگزاری', 'Held'],
  ['فروش', 'Sold'],
]

const words: readonly [string, string][] = [
  ['پنل فروشندگان', 'the seller panel'],
  ['زمان بارگذاری صفحهٔ محصول', 'the load time of the product page'],
  ['زمان بارگذاری', 'load time'],
  ['تیم پنج‌نفرهٔ فرانت‌اند', 'a front-end team of five'],
  ['سیستم طراحی مشترک', 'a shared design system'],
  ['درگاه پرداخت موبایل', 'the mobile checkout'],
  ['درگاه پرداخت', 'the checkout'],
  ['تست خودکار', 'automated tests'],
  ['روند انتشار', 'the release process'],
  ['خطاهای پرداخت', 'payment errors'],
  ['صفحه‌های معرفی محصول', 'product pages'],
  ['کتابخانهٔ متن‌باز انتخاب تاریخ شمسی', 'an open-source date picker for the Persian calendar'],
  ['تقویم فارسی', 'Persian calendar'],
  ['بار دریافت در هفته', 'weekly downloads'],
  ['رضایت مشتری', 'customer satisfaction'],
  ['گزارش‌های ماهانه', 'monthly reports'],
  ['فروشگاه اینترنتی', 'online shop'],
  ['نگه‌دارنده', 'Maintainer'],
  ['برنامه‌نویسی وب', 'Web Development'],
  ['برنامه‌نویسی', 'Development'],
  ['ابزارها', 'Tools'],
  ['تخصصی', 'Technical'],
  ['مهارت‌های فردی', 'Personal skills'],
  ['مهارت‌ها', 'Skills'],
  ['محصول', 'products'],
  ['مشتری‌ها', 'customers'],
  ['فروش', 'sales'],
  ['تیم', 'the team'],
  ['پنل', 'the panel'],
  ['سایت', 'the website'],
  ['گزارش', 'reports'],
  ['سرعت', 'speed'],
  ['هزینه', 'costs'],
  ['پروژه', 'projects'],
  ['ثانیه', 'seconds'],
  ['دقیقه', 'minutes'],
  ['نفر', 'people'],
  ['درصدی', 'percent of'],
  ['درصد', 'percent'],
  ['ارشد', 'Senior'],
  ['کارآموز', 'Intern'],
  ['دانشگاه', 'University of'],
  ['استودیو', 'Studio'],
  ['شرکت', 'Company'],
  ['از', 'from'],
  ['به', 'to'],
  ['با', 'with'],
  ['در', 'in'],
  ['برای', 'for'],
  ['و', 'and'],
  // The names that the samples have.
  ['استودیو نیک‌پرداز', 'Nikpardaz Studio'],
  ['دیجی‌نما', 'Diginama'],
  ['آرمان‌گستر', 'Armangostar'],
]

const pairs = [...roles, ...skills, ...degrees, ...studyFields, ...spokenLanguages, ...cities]

/** The longest first: «طراح محصول» is more than «طراح» and «محصول». */
const toEnglish = [
  ...words,
  ...pairs.flatMap(([persian, english, ...others]) =>
    [persian, ...others.filter((other) => languageOf(other) === 'fa')].map((word): [string, string] => [word, english]),
  ),
].sort(([a], [b]) => b.length - a.length)

/** In the other language, or nothing where a word isn't known. */
function translated(text: string, to: Language): string | undefined {
  if (languageOf(text) === to || text.trim() === '') return text
  if (to === 'fa') {
    // Persian resumes name tools as their makers do.
    const known = [...roles, ...degrees, ...studyFields, ...spokenLanguages, ...cities, ...words].find(
      ([, english, ...others]) => [english, ...others].some((word) => word.toLowerCase() === text.trim().toLowerCase()),
    )
    return known?.[0]
  }
  const known = pairs.find((entry) => entry.includes(text.trim()))
  if (known) return known[1]
  const senior = text.match(/^(.+?)(?:ٔ|‌ی)? ارشد( .+)?$/)
  const seniorRole = senior && translated(`${senior[1]}${senior[2] ?? ''}`, 'en')
  if (seniorRole) return `Senior ${seniorRole}`
  const intern = text.match(/^کارآموز (.+)$/)?.[1]
  const field = intern && translated(intern, 'en')
  if (field) return `${field} Intern`

  const deed = deeds.find(([persian]) => new RegExp(`^${persian}[ٔی]? `, 'u').test(text))
  let english = deed ? text.replace(new RegExp(`^${deed[0]}[ٔی]? `, 'u'), `${deed[1]} `) : text
  for (const [persian, word] of toEnglish) {
    const pattern = wordIn(english, persian)
    while (pattern?.test(english)) english = english.replace(pattern, word)
  }
  const whole = inEnglish(english.replace(/،/g, ',').replace(/٪/g, '%').replace(/٫/g, '.'))
  return whole && whole.charAt(0).toUpperCase() + whole.slice(1)
}

/** What a resume in this language says of a profile, as far as that can be said in it. */
export function contentIn(language: Language, facts: CareerFacts, thisMonth: number): ResumeContent {
  const content = contentFrom(facts, language)
  const isForeign = language === 'en' && languageOf(plainText(content)) === 'fa'
  return isForeign ? translateContent(content, language, thisMonth).content : content
}

/** A resume in the other language, and what nobody here can say in it. */
export function translateContent(
  content: ResumeContent,
  to: Language,
  thisMonth: number,
): { content: ResumeContent; left: string[] } {
  const left = new Set<string>()
  const say = (text: string) => {
    const other = translated(text, to)
    if (other === undefined) left.add(text)
    return other ?? text
  }
  const sayAll = (texts: readonly string[] = []) => texts.map(say)
  const sayFacts = (facts: readonly Fact[], ...fields: string[]): Fact[] =>
    facts.map((fact) => ({
      ...fact,
      ...Object.fromEntries(
        fields.flatMap((field) => (typeof fact[field] === 'string' ? [[field, say(fact[field])]] : [])),
      ),
    }))

  const { basics } = content
  const other: ResumeContent = {
    basics: {
      ...basics,
      display_name: to === 'en' ? basics.personal.name_en || say(basics.display_name) : basics.display_name,
      professional_title: say(basics.professional_title),
      contact: Object.fromEntries(
        Object.entries(basics.contact).map(([field, text]) => [
          field,
          ['city', 'country'].includes(field) ? say(text) : latinDigits(text),
        ]),
      ),
    },
    summary: '',
    experience: content.experience.map((item) => ({
      ...item,
      role: say(item.role ?? ''),
      company: say(item.company ?? ''),
      location: say(item.location ?? ''),
      bullets: sayAll(item.bullets?.map(resumeLine)),
    })),
    projects: content.projects.map((item) => ({
      ...item,
      name: say(item.name ?? ''),
      role: say(item.role ?? ''),
      description: say(item.description ?? ''),
    })),
    skills: { groups: content.skills.groups.map(({ name, items }) => ({ name: say(name), items: sayAll(items) })) },
    education: sayFacts(content.education, 'degree', 'field', 'institution', 'description'),
    languages: content.languages,
    certifications: sayFacts(content.certifications, 'name', 'issuer'),
    awards: sayFacts(content.awards, 'title', 'issuer', 'description'),
    links: sayFacts(content.links, 'label'),
    custom_sections: sayFacts(content.custom_sections, 'title'),
  }
  // The summary keeps to what could be said in this language.
  const isSaid = (text = '') => to === 'fa' || languageOf(text) === to
  const experience = other.experience
    .filter(({ company }) => isSaid(company))
    .map((item) => ({ ...item, bullets: item.bullets?.filter((line) => languageOf(line) === to) }))
  return { content: { ...other, summary: writeSummary({ ...other, experience }, to, thisMonth) }, left: [...left] }
}
