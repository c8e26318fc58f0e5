import { sentencesOf } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { isAdjective, isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import type { Json } from '#backend/core/answers.ts'
import { type Language, languageOf, textIn } from '../career-facts.ts'
import { plainText, type ResumeContent, skillsIn } from '../resume-content.ts'
import { aboutPosting, withPairsJoined } from './about-posting.ts'
import { isCraftsman } from './crafts.ts'
import { isMet } from './met-wants.ts'
import { beginsWithRole } from './position-names.ts'
import { wantsOf } from './posting-wants.ts'
import { tidy } from './read-parts.ts'
import { summaryOf, writeSummary } from './summary.ts'
import { findDegrees, findSkills, skills, wordPattern } from './vocabulary.ts'
import { isWork } from './wish-removals.ts'
import { namesAll } from './word-roots.ts'

interface SkillGap {
  matched: { name: string; required: boolean }[]
  missing: { name: string; required: boolean }[]
  /** Wants in the posting's own words that aren't just names of skills. */
  unjudged: string[]
  /** As what they have worked and are wanted. */
  role?: string
}

/** «تسلط کامل به نرم‌افزار …», "strong knowledge of …": what stands around the name of a skill. */
const knowing =
  /^(?:(?:you|must|should) )*know |^(?:(?:دارای|داشتن|با|good|solid|strong|deep|proven|basic|working|excellent|must|have|be) )*(?:(?:آشنا(?:یی)?|مسلط|تسلط|مهارت|توانایی|دانش)(?: (?:کامل|کافی|خوب|نسبی))?(?: (?:به|با|بر|در))|مهارت|توانایی|دانش|(?:تجربه )?کار با|(?:knowledge|command|understanding|experience|proficien\w+|familiar\w*|skills?|skilled|expertise|fluent|fluency) (?:of|in|with)) /i
const around =
  /^(?:(?:دارای )?(?:مدرک|گواهی\S*)(?= [A-Z])|(?:with|strong|good|solid|excellent)(?= [A-Z])|کار با|نرم ?‌?افزار(?:های)?|برنامه(?! \S+ی(?: |$))|زبان برنامه ?‌?نویسی|(?:the )?(?:Microsoft|Adobe)(?= [A-Z])) | (?:بلد (?:باش\S+|است)|باشد|باشه|قوی|بالا|خوب|عالی|skills?|software|experience)$/gi
const bare = (name: string): string => {
  const rest = tidy(name.replace(knowing, '').replace(around, ''))
  return rest === name ? name : bare(rest)
}

/** «آشنا به نرم‌افزار انبار» asks for more than «انبار». */
const isOfSoftware = (want: string) =>
  /نرم[ ‌]?افزار/.test(want) && isNoun(bare(want)) && findSkills(bare(want))[0]?.text !== bare(want)

/** «سلنیوم» and "Selenium" sound alike: their consonants are the same. */
const consonants = 'bب pپ tتط sثسص jج dد rر zزذضظ fف kک gگ lل mم nن vو xخ'
  .split(' ')
  .map(([latin, ...persian]) => [latin!, persian] as const)
function soundOf(name: string): string {
  const latin = name
    .toLowerCase()
    .replace(/ph/g, 'f')
    .replace(/c(?=[eiy])/g, 's')
    .replace(/[cq]/g, 'k')
    .replace(/x/g, 'ks')
  const spelled = [...latin].map((letter) => consonants.find(([, persian]) => persian.includes(letter))?.[0] ?? letter)
  return spelled
    .join('')
    .replace(/[^bptsjdrzfkglmn]/g, '')
    .replace(/(.)\1+/g, '$1')
}

/** "Next.js", «PLC»: written as only names of tools are. */
const isTool = (name: string) =>
  /^[A-Z][\w+#]*(?:[./&-]\w+)*(?: [A-Z][\w+#.]*){0,2}$/.test(name) &&
  findDegrees(name).length === 0 &&
  !/\b(?:[ABC][12]|English|Persian|B2[BC]|HR|CV)\b/.test(name)

/** No "Redux" is "Redux Toolkit", nor any gearbox an automatic one. */
const end = '(?=[.)،,]*$|[،,]| \\(| (?:از|در|با|به|برای|باش|بلد|و|یا|مسلط|آشنا|جهت|in|for|or|and)(?:[^\\p{L}]|$))'
const isNamedIn = (skill: string, text: string) =>
  bare(skill).length > 2 && new RegExp(`${wordPattern(bare(skill)).source}${end}`, 'iu').test(text)

const isGeneral = /^(?:کارشناس|مدیر|مسئول|کارمند|کارگر|سرپرست|مشاور|دستیار|اپراتور)(?: |$)/

/** «سرآشپز تالار», «سرآشپز ایرانی» */
const isOfOneTrade = (title: string, mine: string): boolean => {
  const [wanted = ''] = title.split(' ')
  return isCraftsman(wanted) && mine.split(' و ').some((role) => role.split(' ')[0] === wanted)
}

/** What a posting wants, beside what somebody says they can. A want counts as a skill only where it is nothing but its name. */
export function skillGap(content: ResumeContent, pasted: string, thisMonth = 0): SkillGap {
  // «#C»: typed from right to left
  const posting = pasted.replace(/(?<![\w#+])(#|\+\+)C(?!\w)/g, 'C$1')
  const gap: SkillGap = { matched: [], missing: [], unjudged: [] }
  const text = [plainText(content), ...content.certifications.map(({ name }) => name)].join('\n')
  const own = [...skillsIn(content), ...content.certifications.map(({ name }) => String(name))]
  // Among skills «رویت» is Revit, elsewhere a sight.
  const known = new Set([
    ...[text, ...own].flatMap(findSkills).map(({ entry }) => entry),
    ...skills.filter((entry) => entry.some((spelling) => own.includes(spelling))),
  ])

  const told = [
    ...own,
    ...content.experience.flatMap(({ role = '', bullets = [] }) => [role, ...bullets]),
    ...content.summary.split(/[.،؛]/),
    // "Good English" asks for more than a beginner's.
    ...content.languages
      .filter((fact) => !/^(?:basic|a1|a2)/i.test(textIn(fact, 'level')))
      .map((fact) => textIn(fact, 'language')),
  ]
  /** «مشتری» is in every shop, «با مشتری» means somebody who brings them. */
  const isTold = (want: string) =>
    told.some(namesAll(bare(want))) && !isOfSoftware(want) && !/^(?:با|بدون) \S+$/.test(want)

  /** The name under which somebody has a skill, '' where they lack it; nothing where it may be no skill, or another one. */
  const judge = (wanted: string, isNamed: boolean): string | undefined => {
    const name = bare(wanted)
    const isIn = namesAll(name)
    const mine = own.find((skill) => isIn(skill) && namesAll(bare(skill))(name))
    if (mine) return mine
    // «وصول مطالبات» beside «پیگیری وصول مطالبات»
    if (isTold(wanted)) return name
    const [skill] = findSkills(name)
    const isSkill = skill?.text === name
    if (isSkill && known.has(skill.entry)) return own.find((other) => skill.entry.includes(other)) ?? name
    if (!isSkill && !(isTool(name) && (isNamed || /\w[A-Z\d.+#]/.test(name)))) return undefined
    if (wordPattern(name).test(text)) return name
    const alike = own.find((other) => soundOf(other) === soundOf(name))
    // «کنوا» may be "Canva", but two consonants prove little.
    if (alike) return soundOf(name).length > 2 ? alike : undefined
    // "Redux Toolkit" beside "Redux", "Advanced Excel"
    const isMore = !isSkill && findSkills(name).length > 0
    // Who names Word and Excel may well know Office.
    const isOfOffice = /^(?:آفیس|(?:\S+ )?office)$/i.test(name) && /ورد|اکسل|word|excel/i.test(own.join('\n'))
    return isMore || isOfOffice || name.split(' ').some((word) => wordPattern(word).test(text)) ? undefined : ''
  }

  const add = (name: string, mine: string, required: boolean) => {
    const [list, shown] = mine ? [gap.matched, mine] : [gap.missing, name]
    if (mine && namesAll(mine)(gap.matched.map((skill) => skill.name).join('\n'))) return
    if (![...gap.matched, ...gap.missing].some((skill) => skill.name === shown)) list.push({ name: shown, required })
  }

  const about = aboutPosting(posting)
  const { title } = about
  /** The sentence that names the job. */
  const opening = posting.split(/\n|[.؛!]\s/).find((line) => line.includes(title ?? '')) ?? ''
  const role = [content.basics.professional_title, ...content.experience.map(({ role = '' }) => role)].find(
    (mine) =>
      mine &&
      (title
        ? namesAll(title)(mine) || namesAll(mine)(title) || isOfOneTrade(title, mine)
        : wordPattern(mine).test(opening)),
  )
  if (role) {
    gap.role = role
    add(role, role, true)
  }
  // «نسخه‌پیچ» beside «نسخه‌پیچی»
  else if (title && !isGeneral.test(title) && [title, `${title}ی`].some(isTold)) add(title, title, true)
  // «جوشکار CO2 و آرگون»: a job of several parts
  const parts = languageOf(posting) === 'fa' ? withPairsJoined(title ?? '').split(' و ') : []
  for (const part of parts.length > 1 ? parts : []) {
    const kind = tidy(part.replace(role ?? '', '').replaceAll('ـ', ' '))
    if (kind && isTold(kind)) add(kind, judge(kind, true)!, true)
    else if (isTool(kind) || beginsWithRole(kind)) gap.unjudged.push(kind)
  }
  // «معلم زبان برای آمادگی آیلتس»
  for (const skill of own) if (isNamedIn(skill, opening.replace(title ?? '', ' '))) add(skill, skill, true)
  for (const { text: want, isOptional, isSure } of wantsOf(posting, about)) {
    // In Persian what has Latin letters is the name of something.
    const isNamed = languageOf(posting) === 'fa' || knowing.test(want) || findSkills(want).length > 0
    if (isMet(want, content, about.title, thisMonth)) {
      add(want, want, !isOptional)
      continue
    }
    const whole = bare(want)
    const joined = withPairsJoined(want).split(/ و | and | & /)
    const areSkills = joined.length > 1 && joined.every((part) => own.some((skill) => namesAll(bare(part))(skill)))
    if (isTold(want) && !areSkills) {
      add(whole, judge(whole, isNamed)!, !isOptional)
      continue
    }
    const rest: string[] = []
    let isAnyHad = false
    for (const [at, one] of joined.entries()) {
      const part = one.replaceAll('ـ', ' ')
      // «ثبت و پیگیری سفارشات»
      const [next = '', ...object] = joined[at + 1]?.split(' ') ?? []
      const shared = /^(?:پیگیری|\S*[^ی\s])$/.test(part) && isWork(part) && isWork(next) && object.join(' ')
      if (shared && isTold(`${part} ${shared}`)) {
        add(`${part} ${shared}`, `${part} ${shared}`, !isOptional)
        continue
      }
      // «برنامه تمرینی و غذایی»
      const isTorn =
        part !== want &&
        !part.includes(' ') &&
        !own.includes(part) &&
        (isAdjective(part) ||
          (/ی$/.test(part) && / \S+ی$/.test(joined[at - 1] ?? '')) ||
          (isWork(want.split(' ')[0]) && !isWork(part)))
      const choices = part
        .split(/ یا | or /)
        .map((name) => ({ name: bare(name), mine: isTorn || isVague.test(name) ? undefined : judge(name, isNamed) }))
      const had = choices.filter(({ mine }) => mine)
      // «خون‌گیری از کودکان» wants more than «خون‌گیری», which is there.
      if (had.length === 0 && part.split(' ').length > 2)
        for (const skill of own) if (isNamedIn(skill, part)) add(skill, skill, !isOptional)
      const isKnown = had.length > 0 || choices.every(({ mine }) => mine !== undefined)
      // «سپیدار یا هلو»: one of them will do.
      for (const { name, mine } of had.length > 0 ? had : isKnown ? choices : []) add(name, mine!, !isOptional)
      isAnyHad ||= had.length > 0
      if (!isKnown) rest.push(isTorn ? want : part)
    }
    // Of «بالیاژ و سامبره» the first is there.
    const open = isAnyHad && !rest.includes(want) ? rest.join(' و ') : want
    if (isSure && rest.length > 0 && !gap.unjudged.includes(open)) gap.unjudged.push(open)
  }
  return gap
}

/** «مشاور حرفه‌ای بخش فروش», «(نگهداری و تعمیرات)»: half a want. */
const isVague = /[()]|^(?:فروش|(?:فنی )?حرفه[ ‌]?ای)$/

/** «سالن‌کار و ظرفشور»: of several jobs in one sentence the one that is the user's. */
export function titleFor({ basics, experience }: ResumeContent, posting: string, title: string | null): string | null {
  const own = [basics.professional_title, ...experience.map(({ role = '' }) => role)].filter(Boolean)
  if (!title || own.some((role) => title.includes(role))) return title
  const jobs = posting
    .split('\n')
    .filter((line) => line.includes(title))
    .flatMap((line) => line.split(/[،.؛]| و | یا /))
    .map((job) => tidy(job.replace(/^(?:\s*(?:به|یک|فوری|تعدادی|استخدام|جذب|نیازمند))+ /, '')))
  return own.find((role) => jobs.some((job) => namesAll(role)(job) && namesAll(job)(role))) ?? title
}

/** The same resume with what fits the posting first. Nothing is added. */
export function targetedContent(
  content: ResumeContent,
  { matched, role }: SkillGap,
  language: Language,
  thisMonth: number,
): ResumeContent {
  // «آشپز» doesn't lift «آموزش کمک آشپزها».
  const roles = [content.basics.professional_title, ...content.experience.map(({ role }) => role)]
  const wants = matched.filter(({ name }) => !roles.includes(name)).map(({ name }) => namesAll(name))
  const fits = (text: string) => wants.filter((isIn) => isIn(text)).length
  const fittingFirst = (texts: readonly string[]) => [...texts].sort((a, b) => fits(b) - fits(a))
  const groups = content.skills.groups
    .map(({ name, items }) => ({ name, items: fittingFirst(items) }))
    .sort((a, b) => fits(b.items.join('\n')) - fits(a.items.join('\n')))
  const title = content.basics.professional_title
  // Who has done just this work is called by it.
  const headline = role && content.experience.some((item) => item.role === role) ? role : title
  const targeted = {
    ...content,
    basics: { ...content.basics, professional_title: headline },
    skills: { groups },
    experience: content.experience.map((item) => ({ ...item, bullets: fittingFirst(item.bullets ?? []) })),
    projects: [...content.projects].sort(
      (a, b) =>
        fits(`${b.name} ${b.description} ${b.technologies}`) - fits(`${a.name} ${a.description} ${a.technologies}`),
    ),
  }
  const own = sentencesOf(summaryOf(targeted, language, thisMonth))
  const isTitle = (sentence: string) => sentence.includes(title || headline) || sentence.includes(headline)
  const [about = writeSummary({ ...targeted, skills: { groups: [] } }, language, thisMonth)] = own.filter(isTitle)
  const others = fittingFirst(own.filter((sentence) => sentence !== about))
  const told = [about, ...others].join(' ')
  // What is wanted and there stands where it is read first.
  const more = matched
    .map(({ name }) => name)
    .filter((name) => !roles.includes(name) && isNamed(name) && !namesAll(name)(told))
    .slice(0, 4)
  const comma = language === 'fa' ? '، ' : ', '
  const [papers, known] = [true, false].map((is) => more.filter((name) => isPaper.test(name) === is).join(comma))
  const knows = [
    known && (language === 'fa' ? `آشنا با ${known}.` : `Skilled in ${known}.`),
    papers && language === 'fa' && `دارای ${papers}.`,
  ]
  const summary = [about, ...knows, ...others].filter(Boolean).join(' ')
  // The headline says so already.
  return { ...targeted, summary: summary === `${headline}.` ? content.summary : summary }
}

const isPaper = /^(?:کارت|گواهی\S*|پروانه|مدرک) |certificate|licence/i

/** «نمونه‌گیری», but neither «حداقل ۳ سال سابقه» nor what has a verb */
const isNamed = (want: string): boolean =>
  want.split(' ').length < 4 &&
  findDegrees(want).length === 0 &&
  !/سابقه|[\d۰-۹]|^(?:خانم|آقا|experience)/.test(want) &&
  !isVague.test(want) &&
  !readWords(want).hasVerb()

export const gapJson = (
  { matched, missing, unjudged }: SkillGap,
  { isFitted, isFree }: { isFitted: boolean; isFree: boolean },
): Json => ({
  matched,
  missing,
  messages: [
    !isFitted &&
      (matched.length === 0
        ? 'در این آگهی خواسته‌ای نبود که با همان کلمه‌ها در رزومه‌تان باشد؛ رزومه همان است و اعتباری کسر نشد.'
        : 'آنچه این آگهی می‌خواهد و در رزومه هست، همین حالا در جای خود است؛ رزومه همان ماند و اعتباری کسر نشد.'),
    isFitted && isFree && 'کارها و مهارت‌ها به ترتیب آگهی چیده شد. حرف تازه‌ای در رزومه نیست؛ اعتباری کسر نشد.',
    missing.length > 0 && 'مهارتی که در پروفایل شما نیست اضافه نشد. اگر آن را دارید، اول در پروفایل شغلی بنویسید.',
    unjudged.length > 0 &&
      `این خواسته‌های آگهی را خودتان با رزومه بسنجید: ${unjudged.map((want) => `«${want}»`).join('، ')}`,
  ].filter(Boolean),
})
