import { isWritten } from '#backend/ai/hub/words/dictionary.ts'
import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import { type Fact, languageOf, type ReadCareer, textIn } from '../career-facts.ts'
import { lettersOf } from './as-typed.ts'
import { personInEnglish } from './latin-names.ts'
import { isCalledEmployer, isRoom, otherPlaces, partedJob, takesField } from './parted-job.ts'
import { beginsWithRole, isClean, isTold, namesRole } from './position-names.ts'
import { isNobody } from './read-name.ts'
import { isHome, readFact, roleIn, waiting } from './read-parts.ts'
import { isWorkplace } from './roles-and-places.ts'
import { TypedStory } from './typed-story.ts'

/**
 * Whatever is ticked has two signs: where it was told, and what it is called. An employer that nothing calls one, or that
 * may go on in the story, waits as a job that only wants its tick; a name or title with anything else in it shrinks to
 * what is surely one.
 */
export function keepSure(career: ReadCareer, story: string): void {
  const typed = new TypedStory(story)
  const { experiences } = career.sections
  const told = career.professional_title
  const bare = new Set<Fact>()
  for (const job of experiences) {
    const [role, company] = [textIn(job, 'role'), textIn(job, 'company')]
    partAgain(job, typed)
    if (isRoom(company) && !job.company) bare.add(job)
    if (
      told &&
      job.role !== role &&
      [role, `${role} ${company}`].includes(told) &&
      !takesField.test(textIn(job, 'role'))
    )
      career.professional_title = textIn(job, 'role')
  }
  // «منشی دفتر وکالت آقای صابری»: a title, and where.
  const { role: post, company: place } = partedJob(career.professional_title)
  const isKnown = experiences.some(({ company }) => company && place?.startsWith(String(company)))
  if (post && place && !takesField.test(post) && !place.includes(' و ') && (isKnown || !experiences.some(isTicked))) {
    career.professional_title = post
    if (!isKnown) {
      experiences.push(readFact({ role: post, company: place }))
      career.about = career.about.filter(({ name }) => name !== `${told} هستم`)
    }
  }
  for (const job of experiences) {
    // «… هستم ۳۳ ساله به عنوان منشی کار می‌کنم»: that old, and not for so long.
    const [long] = /^[2-6۲-۶][\d۰-۹] سال(?= سابقه)/.exec(textIn(job, 'description_source')) ?? []
    if (long && new RegExp(`هستم،? ${long}ه`).test(story)) job.status = 'needs_review'
    if (job.status !== 'confirmed') continue
    const doubts = [
      ...(job.company && !isEmployer(job, typed) ? ['company'] : []),
      ...(job.role && !(isPost(textIn(job, 'role')) && stands(job, 'role', typed)) ? ['role'] : []),
    ]
    if (doubts.length > 0)
      Object.assign(job, waiting(job), { uncertain: [...new Set([...(job.uncertain ?? []), ...doubts])] })
  }
  // «کارشناس مرکز تماس هستم» only says the title.
  career.sections.experiences = experiences.filter(
    (job) => !bare.has(job) || job.start || job.description_source || job.role !== career.professional_title,
  )
  // «اسمش الهه جعفری»
  career.display_name = career.display_name.replace(/^(?:اسم|نام)[مش]? /, '')
  const { display_name: name, professional_title: title } = career
  // «بی بی زهرا» is nobody called «زهرها».
  const isTyped =
    languageOf(name) === 'en' || name.split(' ').every((word) => lettersOf(story).includes(lettersOf(word)))
  if (name && !(isTyped && isPerson(name, typed))) {
    career.display_name = ''
    career.about.push(waiting(readFact({ name })))
  }
  // «صندوقدار هایپراستار»: nobody knows where such a title ends.
  const last = title.split(' ').at(-1)!
  const isOfJob = experiences.some((job) => job.role === title && !job.company)
  const known = roleIn(title) ?? ''
  if (
    isOfJob &&
    languageOf(title) === 'fa' &&
    title !== last &&
    known !== title &&
    !isWritten(last) &&
    !title.includes(' و ')
  )
    career.professional_title = title.startsWith(known) && !takesField.test(known) ? known : ''
  else if (title && !isPost(title)) {
    const post = postIn(title)
    const entries = experiences.map((job) => `${textIn(job, 'role')} ${textIn(job, 'company')}`).join()
    const rest = title.slice(post.length).replace(/^ (?:در )?/, '')
    career.professional_title = post
    if (!post || !entries.includes(rest)) career.about.push(waiting(readFact({ name: title })))
  }
}

const isTicked = ({ status, company }: Fact) => status === 'confirmed' && company !== undefined

/** Whoever read it: which part of a job is its title and which its employer follows from the words alone. */
function partAgain(job: Fact, typed: TypedStory): void {
  if (job.company) job.company = typed.asTyped(textIn(job, 'company'))
  const [role, company] = [textIn(job, 'role'), textIn(job, 'company')]
  const isShort = company !== '' && !isWorkplace(company) && typed.isBehind(company, 'شرکت')
  const place = isShort ? `شرکت ${company}` : company
  const whole = role && place ? typed.together(role, place) : role || place
  // «کلینیک زیبایی رز، پذیرش»
  const pieces = role && company ? [] : whole!.split(/، |, | [|–-] /)
  const employers = pieces.filter(isWorkplace)
  const post = pieces.find((piece) => piece !== employers[0])
  if (
    pieces.length === 2 &&
    employers.length === 1 &&
    !endsWithRole.test(employers[0]!) &&
    (post!.includes(' ') || partedJob(post!).role)
  ) {
    Object.assign(job, { role: post, company: employers[0] })
    return
  }
  // «راننده کامیون، دو سال فرودگاه امام قناد بودم»
  const own = whole === undefined ? partedJob(place) : {}
  if (own.role && (own.company || beginsWithRole(own.role)) && languageOf(place) === 'fa')
    Object.assign(job, { role: own.role, company: own.company })
  if (!whole || languageOf(whole) === 'en' || /[،,()|/–-]/.test(whole)) return
  const parts = partedJob(whole)
  // «تولیدی مانتو سارینا اتوکار»: who read it knew more.
  if (!(parts.role && parts.company) && role && company.includes(' ') && !isRoom(company) && !/مهندسین$/.test(company))
    return
  // «تو رستوران گارسون بودم», but «رستوران شاطر عباس»
  if (
    !parts.role &&
    role &&
    company &&
    namesRole(role) &&
    !role.split(' ').some((word) => givenNames.has(word)) &&
    typed.isBeing(role)
  )
    return
  // «تولید محتوا در وبسایت …»
  if (role === whole && !parts.role && !isCalledEmployer(whole)) return
  Object.assign(job, { role: parts.role, company: isShort ? parts.company?.replace(/^شرکت /, '') : parts.company })
}

const endsWithRole = / (?:مسئول|مدیر|کارشناس|رئیس|سرپرست)(?: \S+)?$/

const stands = (job: Fact, field: 'role' | 'company', typed: TypedStory): boolean => {
  const other = textIn(job, field === 'role' ? 'company' : 'role')
  return textIn(job, field)
    .split(/، | [–|-] /)
    .every(
      (name) => languageOf(name) === 'en' || typed.standsAlone(name, [other, textIn(job, 'location')].filter(Boolean)),
    )
}

/** Ties a sentence together, and never a name: «سالن پریا در گیشا بعد», «ادمین اینستاگرام چند تا پیج». */
const loose =
  /(?:^| )(?:مهارت|مدرک|تحصیلات|شغلم?|قبلاً|از|در|توی?|تا|تاکنون|را|که|چند|بعد|قبل|پیش|آخر|پایان|وسط|هم(?! افزا)|هر|نه|خودم|خودمان|سال|ساله|ماه|هفته‌?(?:ها)?|روزی|شب‌ها|صبح‌ها|عصرها|هزار|روبروی|کنار|جنب|نزدیک|اکنون|حالا|فقط|بیشتر|کلاً?|جمعاً?)(?: |$)| (?:و|بود|بوده|است|حاج|حاجی|شهید|سید|آقای|خانم|امام)$|\S نمایشگاه(?: |$)/

function isEmployer(job: Fact, typed: TypedStory): boolean {
  // «مرکز مشاوره آرامش در کرج»
  const name = textIn(job, 'company').replace(/ در (\S+)$/, (all, town) => (isHome(town) ? '' : all))
  if (languageOf(name) === 'en') return true
  // «۴ سال تهران مشهد»
  if (
    loose.test(name) ||
    !isClean(name) ||
    name.split(' ').every(isHome) ||
    /^(?:کارم?|شغلم|خانه|بازار|آزاد|خصوصی)$/.test(name)
  )
    return false
  if (!stands({ ...job, company: name }, 'company', typed)) return false
  // «گلخانه دار»
  if (/^\S+ دار(?: |$)/.test(name)) return false
  // «شرکت آسانبر البرز», «تو دیجی‌کالا»
  const isToldSo = ['شرکت', 'در', 'تو', 'توی', 'واسه', 'برای'].some((word) => typed.isBehind(name, word))
  return isCalledEmployer(name) || isToldSo || (namesRole(textIn(job, 'role')) && Boolean(job.start))
}

/** «آشپز», «کارشناس فروش»: nothing but what somebody is called at work. */
const isPost = (name: string): boolean =>
  languageOf(name) === 'en' ||
  (!loose.test(name) &&
    !isWorkplace(name) &&
    !otherPlaces.test(name) &&
    // «مترو تهران تکنسین برق», but «پایش هوا، مشاور بهکارآب»
    (namesRole(name) || name.includes('،') || /^همکار /.test(name) || roleIn(name) === undefined) &&
    // «آبدارچی شرکت»
    !/(?<!مدیر|رئیس|معاون) شرکت$| [–-] /.test(name) &&
    // «سرآشپز هشت سال …», but «وکیل پایه یک»
    !/(?<!پایه|درجه|شماره|منطقه|ناحیه|زنجیره‌ای) (?:یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده)$/.test(name) &&
    !isTold(name))

/** The longest part that is one. */
function postIn(title: string): string {
  const words = title.split(' ')
  const parts = words.map((_, at) => words.slice(0, words.length - at).join(' '))
  return parts.find((part) => isPost(part) && namesRole(part) && !/ (?:یک|این|آن|و)$/.test(part)) ?? ''
}

const honorifics = /^(?:(?:دکتر|مهندس|استاد|حاج|حاجی|سیده?|سرهنگ|خانم|آقای?) )+/

/** «مریم حسنی», but not «مریم حسنی ده سال»: known names alone, or whatever stands where people give theirs. */
function isPerson(name: string, typed: TypedStory): boolean {
  if (languageOf(name) === 'en') return true
  const words = name.replace(honorifics, '').split(' ')
  if (words.length > 4 || loose.test(name) || /[^\p{L}‌. ]/u.test(name)) return false
  return (
    (words.join(' ') !== name || !isNobody(words)) &&
    (personInEnglish(words.join(' ')) !== undefined || typed.standsAlone(words.join(' ')))
  )
}
