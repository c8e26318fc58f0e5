import { isAdjective, isNoun, isWritten } from '#backend/ai/hub/words/dictionary.ts'
import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { type Fact, languageOf, type ReadCareer, textIn } from '../career-facts.ts'
import { isBusiness } from './crafts.ts'
import { withWholeYears } from './dates.ts'
import { thereupon } from './left-clauses.ts'
import { beginsWithDeed, namesTrade } from './own-sentences.ts'
import { long as time } from './own-spans.ts'
import { isClean, namesRole } from './position-names.ts'
import { isQuality } from './qualities.ts'
import { nameIn } from './read-name.ts'
import { readContact, readFact, readPeriod, readRange, roleIn, waiting } from './read-parts.ts'
import { headingOf } from './resume-headings.ts'
import { bare, isOfSomething, isWorkplace } from './roles-and-places.ts'
import { endsAsSpoken, mayHideVerb } from './spoken-being.ts'
import { endsWithVerbs, long, verbsOf, withVerbLast } from './verb-last.ts'
import { findDegrees, findLanguages, findSkills } from './vocabulary.ts'

/**
 * Looks at all that would be printed as whoever reads the page does, who never saw the story. What isn't whole or points
 * at something that isn't there waits in its own words.
 */
export function secondLook(career: ReadCareer): void {
  const { about, sections, professional_title: title, display_name: name } = career
  const more: Fact[] = []
  // «سوادم سیکله» at the end is no signature.
  if (name && endsAsSpoken(name) && !name.split(' ').some((word) => givenNames.has(word))) {
    career.display_name = ''
    more.push(waiting(readFact({ name })))
  }
  if (title && !isTitle(title)) {
    career.professional_title = ''
    more.push(waiting(readFact({ name: `کارم ${title} است` })))
  }
  const saysWhat =
    career.professional_title !== '' ||
    sections.experiences.some((job) => job.role) ||
    about.some((fact) => fact.status === 'confirmed' && namesTrade(textIn(fact, 'name')))
  for (const [at, fact] of about.entries()) {
    const { own: inOwnOrder } = fact
    delete fact.own
    if (fact.status !== 'confirmed') continue
    const follows = about[at - 1]?.status === 'confirmed'
    const said = textIn(fact, 'name')
    // «ده سال سابقه دارم»: as what?
    // «از تبریز لیسانس مترجمی آموزشگاه … معلم کودک بودم»: several things in one.
    const isMixed =
      /^(?!من )\S.* (?:فوق ?‌?لیسانس|لیسانس|دیپلم|کاردانی) (?:(?!دارم|گرفتم|و ).)* بودم$|^دانشجوی .* در .* بودم$/.test(
        said,
      ) ||
      // «تعمیرکار لوازم خانگی یخچال لباسشویی … نمایندگی ال‌جی بودم»
      /^(?:(?!(?:در|از|به|با|برای|و|که) )[^ ،(a-zA-Z]+ ){11,}[^ ،()]+$/.test(said)
    const text = (isOnlyLong.test(said) && !saysWhat) || isMixed ? undefined : onPage(said, follows)
    // «پنج سال پرستار بودم، شبانه‌روزی»: what comes after the sentence waits alone.
    const [, sentence = '', rest = ''] = /^(.+م)، ([^،]+)$/.exec(said) ?? []
    const own = !text && sentence && !readWords(rest).hasVerb() ? onPage(sentence, follows) : undefined
    if (own) more.push(waiting(readFact({ name: rest })))
    if (text ?? own) fact.name = text ?? own
    else Object.assign(fact, { status: 'needs_review', ...(inOwnOrder && { name: inOwnOrder }) })
  }
  for (const job of sections.experiences) {
    const lines = textIn(job, 'description_source').split('\n').filter(Boolean)
    // A note needs no verb: «خط تهران مشهد».
    const shown = lines.map((line) => (readWords(line).hasVerb() ? onPage(line, false) : line))
    more.push(...lines.filter((_, at) => !shown[at]).map((name) => waiting(readFact({ name }))))
    job.description_source = shown.filter(Boolean).join('\n') || undefined
  }
  about.push(...more)
}

/** What stands under a heading of its own, never below a job. */
const ofOthers = new Set<unknown>(['certifications', 'custom_sections', 'education', 'languages', 'skills', 'contact'])

const kindsOfWork =
  'پاره‌وقت|تمام‌وقت|نیمه‌وقت|دورکار|قراردادی|شرکتی|فصلی|پیمانی|پیمانکاری|پروژه‌ای|ریموت|شیفت شب|صبح‌ها|عصرها|شب‌ها|دورکاری?|حضوری|نیمه‌وقت|شیفتی'

/** «اکنون», «(اتاق تمیز», «سوابق بیمه ۱۵ سال» below a job: no note of what was done there. */
function isNote(line: string): boolean {
  // «نام … تلفن ۰۹۱۲…»
  if (Object.keys(readContact(line).contact).some((field) => field === 'phone' || field === 'email')) return false
  if (languageOf(line) === 'en') return true
  const words = line.split(' ')
  if (new RegExp(`^(?:${kindsOfWork})$`).test(line)) return true
  if (words.length < 2 || /^(?:\([^)]*$|(?:اول|آخر|یعنی|کلاً?) )| و$/.test(line) || nameIn(line)?.name === line)
    return false
  if (readWords(line).hasVerb()) return true
  // «در کارم», «موتور و ماشین»
  if (mayHideVerb(line) || /^(?:موتور|ماشین|وانت|ضامن|معرف)(?: |$)/.test(line)) return false
  // «کت شلواری و مرتب»
  const [, last = ''] = / و (.+)$/.exec(line) ?? []
  if (isAdjective(last) || isAdjective(last.replaceAll(' ', '‌'))) return false
  // «ورد اکسل تایپ …», «انگلیسی خوب», «مطب …»: one's skills, and another job
  const isSkills =
    findLanguages(line)[0]?.index === 0 ||
    (findSkills(line).length > 1 && !/[،,]/.test(line)) ||
    // «اکسل در حد خوب و تایپ سریع»
    (findSkills(line)[0]?.index === 0 && / (?:در حد|خوب|عالی|متوسط|سریع|حرفه‌ای)(?: |$)/.test(line))
  const isPlace = isWorkplace(line) && !/^(?:شعبه|بخش|واحد|خط|پروژه|کلاس)/.test(line)
  const isHeaded = words.some((_, at) => at > 0 && at < 5 && ofOthers.has(headingOf(words.slice(0, at).join(' '))))
  return !isSkills && !isPlace && !isHeaded
}

/** Names, too: a place that only points elsewhere, a school that is a job, somebody called by their trade. */
export function checkNames(career: ReadCareer): void {
  const { experiences, education } = career.sections
  for (const job of experiences) {
    const lines = textIn(job, 'description_source').split('\n').filter(Boolean)
    if (lines.every(isNote)) continue
    job.description_source = lines.filter(isNote).join('\n') || undefined
    // «سه سال آخر سرآشپز»: the years weren't of this job.
    if (lines.some((line) => /^(?:اول|آخر) /.test(line))) job.status = 'needs_review'
    career.about.push(...lines.filter((line) => !isNote(line)).map((name) => waiting(readFact({ name }))))
  }
  for (const job of experiences) {
    // «شرکت میهن قراردادی»
    const [, place, kind] =
      new RegExp(`^(?!شرکت \\S+$)(.+) (${kindsOfWork}|بک‌اند|فرانت‌اند)$`).exec(textIn(job, 'company')) ?? []
    if (place) {
      job.company = place
      job.description_source = [textIn(job, 'description_source'), kind].filter(Boolean).join('\n')
    }
    // «آبدارچی شرکت بودم. شرکت پخش البرز.»
    if (job.company) job.role = textIn(job, 'role').replace(/(?<!مدیر|رئیس|معاون) شرکت$/, '') || undefined
    // «… منشی شرکت سیر و سفر. ترمینال جنوب.»: another job, or where that one was?
    const isBare = !job.role && !job.start && !job.end && !job.is_current && !job.description_source
    if (isBare && experiences.some((other) => other !== job && other.company)) job.status = 'needs_review'
  }
  for (const fact of education) {
    // «دیپلم معماری و اتوکد کار»
    const [, degree, craft = ''] = /^(.+) و (\S+ کار)$/.exec(textIn(fact, 'degree')) ?? []
    if (!degree) continue
    fact.degree = degree
    career.sections.skills.push(waiting(readFact({ name: craft.replace(/ کار$/, '') })))
  }
  // «گواهینامه ویژه جرثقیل از ۸۰»
  const papers = experiences.filter((job) => isPaper.test(textIn(job, 'role') || textIn(job, 'company')))
  career.sections.certifications.push(
    ...papers.map((job) => readFact({ name: textIn(job, 'role') || textIn(job, 'company') })),
  )
  experiences.splice(0, experiences.length, ...experiences.filter((job) => !papers.includes(job)))
  for (const fact of [...experiences, ...education]) {
    const names = ['role', 'company', 'degree', 'institution'].map((field) => textIn(fact, field)).filter(Boolean)
    // Nobody looks for what was understood of that.
    if (/^(?:بازنشسته|بیکار)$/.test(names.join())) fact.is_current = false
    // «پنالپینا ایران هماهنگ‌کننده حمل», «مامای بیمارستان …»
    const isTorn =
      (!fact.role && /^مامای? |کننده /.test(textIn(fact, 'company'))) ||
      (!fact.company && textIn(fact, 'role').includes('، ') && textIn(fact, 'role').split('، ').some(isWorkplace))
    if (isTorn || names.some(isNoName) || namesRole(textIn(fact, 'institution'))) fact.status = 'needs_review'
  }
  // «اسمش مریم حسنی ده سال …»
  career.display_name = career.display_name.replace(new RegExp(` ${long}.*$| [\\d۰-۹]+$`, 'u'), '')
  if (experiences.some((job) => `${textIn(job, 'role')} شرکت` === career.professional_title))
    career.professional_title = career.professional_title.replace(/ شرکت$/, '')
  // «زیبا امیدی آرایشگر»
  const [, name = '', role = ''] = /^(\S+ \S+) (\S+)$/.exec(career.display_name) ?? []
  if (role && roleIn(role) === role && !givenNames.has(role)) {
    career.display_name = name
    career.professional_title ||= role
  }
}

const isPaper = /^(?:گواهی‌?(?:نامه)?|پروانه|مدرک) (?!دار|نام)/

/** «بیشتر جلوبندی و ترمز» is what somebody does, and nothing to be called. */
const isTitle = (title: string): boolean =>
  languageOf(title) === 'en' ||
  namesRole(title) ||
  isBusiness(title.split(' ')[0]!) ||
  (findSkills(title)[0]?.index === 0 && title !== 'فروش') ||
  /^(?:تعمیر|فروش|نصب|پخش|نظافت|تدریس|آموزش|طراحی|خرید)\S* /.test(title)

/** A sentence as it may be printed, or nothing where it doesn't stand by itself. */
function onPage(said: string, follows: boolean): string | undefined {
  if (languageOf(said) === 'en') return said
  const own = said.replace(/^(?:من )?(?:یک )?(?:خانم|آقا|مرد|زن|آدم) هستم که /, '')
  // «اینستا می‌فروشم»: what? «فروشندگی بلدم (خوب)», «… بودم (با خانواده)»
  if (
    /^(?:در )?(?:اینستا\S*|دیوار|آنلاین)(?: و \S+)? می‌فروشم$| \((?:با (?:زن|شوهر|بچه|خانواده)[^()]*|خوب|عالی|کامل|زیاد|کم)\)$/.test(
      own,
    )
  )
    return undefined
  // «در کارگاه عمویش بودم»: whose?
  if (/(?:پدر|مادر|برادر|خواهر|عموی?|دایی|شوهر|همسر)ش .*م$/.test(own)) return undefined
  const text = withVerbLast(follows ? own : withoutAlso(own.replace(thereupon, '')))
  // «بعد شش ماه … شدم»: after what?
  return isWhole(text) && (follows || !/^(?:بعد|سپس) (?!از )/.test(text)) ? text : undefined
}

/** «یک سال هم در … بودم» is as true alone without «هم»; «با هم» and «هم … هم …» say more. */
const withoutAlso = (text: string): string =>
  text.split(/(?:^| )هم(?= )/).length === 2
    ? text.replace(/^هم |(?<!(?:^| )(?:با|از|به|سر|پشت|روی|کنار)) هم(?= (?!خودم))/, '')
    : text

/** «همان شرکت», «۳ فولاد البرز», «خانه‌دار» */
const isNoName = (name: string): boolean =>
  pointing.test(name) ||
  !isClean(name.replace(/!(?= |$)/, '')) ||
  / و$|^[\d۰-۹]+(?: ?[-.)]| (?!سال|ماه))|^(?:خانه ?‌?دار|بیکار|بازنشسته)$/.test(name)

/** What only has a sense beside something else. */
const pointing =
  /(?:^| )(?:همان\S*|همین\S*|این(?:‌ها|ها)?|آن(?:‌ها|‌جا|جا)?|اینجا|او|ایشان|یکی از آن‌ها|یعنی|خلاصه|دیگر|بیشترش)(?=[ ،,]|$)/

/** «از ۱۳۹۹ آزاد کار می‌کنم، قبل از آن کارمند یک چاپخانه بودم» */
const before = /(?<=م(?:،| و) )(?:قبل|بعد|پیش|پس) از آن /

/** «۹ سال سابقه در صنایع غذایی» */
const isNoted = new RegExp(`^(?:با )?${long} (?:سابقه|تجربه)`, 'u')
const isOnlyLong = new RegExp(`^(?:با )?${long} (?:سابقه|تجربه)(?: کار)?(?: دارم)?$`, 'u')

/** «چهار سال … اپراتور بودم و یک سال هم سرپرست خط»: the verb holds for both. */
const gapped = new RegExp(`(?<= (?:بودم|کردم|می‌کنم|هستم)) و (?:${long}|اکنون)(?: هم)? (?:(?! بعد | سال )[^،])+$`, 'u')

const span = new RegExp(`^${long} (?:هم )?`, 'u')
const spans = new RegExp(`(?:،| و) (?=${long} )`, 'u')

/** «هشت سال تحویلدار، پنج سال معاون شعبه» */
const areSpans = (text: string): boolean =>
  text.split(spans).every((part) => {
    const rest = part.replace(span, '')
    return rest !== part && !verbsOf(rest.split(' ')).includes(true) && namesTrade(rest) && !/[،\d۰-۹]/.test(rest)
  })

/** «آنلاینش را می‌فروشم»: whose? */
const isOwned = (word: string, at: number, all: readonly string[]): boolean =>
  word.length > 3 && (isOfSomething(word) || (/ش$/.test(word) && all[at + 1] === 'را' && !isNoun(word)))

const prepositions = /(?:^| )(?:در|با|از|به|برای|روی|پیش|نزد) /

/** Verbs that say nothing without «از» and «به» before whom it is done for. */
const needsFrom = /^(?!.*(?:^| )از ).*(?:^| )(?:مراقبت|نگهداری|پرستاری|حمایت|استفاده) (?:می‌)?(?:کنم|کردم)$/
const needsTo = /^(?!.*(?:^| )(?:به|برای) ).* (?:غذا|رسیدگی) (?:می‌)?(?:دهم|دادم|کنم|کردم)$/

/**
 * «برگر و هات‌داگ ۳ سال فست‌فود … بودم», «با گرایش باغبانی و پنج سال مدیر … بوده‌ام»: how long something was stands first,
 * or behind where it was. «مغازه‌ام در جاده قدیم نقاشی می‌کنم» is two sentences.
 */
const isRunOn = new RegExp(
  `^(?!در |(?:اکنون|حالا|قبلاً?|من) )(?:(?!${time} )[^ ،(]+ )+?(?<!(?:با|از|حدود|نزدیک|بیش|به مدت|و|در|هم) )${time} (?!سابقه|تجربه).*م$|^(?!در |از |با |تا )(?:[^ ]+ ){1,4}از (?:سال )?[\\d۰-۹]{2,4} و |^(?!.*م، ).*، (?:اکنون|حالا) |^با گرایش | (?!سال )\\S+ ساله (?!و |است|هستم)|(?:^| )(?<!(?:از|با|به|برای|در) )(?!حرفه|خانواده|خانه)\\S+‌ام (?!را |و ).* \\S+م$`,
  'u',
)

/** «با یوتیوبرا», «زیر دستمن»; «شرکت رایا» is a name. */
const isLeftSpoken = (word: string, at: number, all: readonly string[]): boolean =>
  (/(?:من|شون|مون|تون)$/.test(word) || (/[^اوی]ا$/.test(word) && isNoun(word.slice(0, -1)))) &&
  word.length > 4 &&
  !isWritten(word) &&
  !isVerb(word) &&
  !givenNames.has(word) &&
  ![1, 2, 3].some((before) => isWorkplace(`${all[at - before]} _`))

/** Ends with its verb, has none that nothing follows from, and says what it is about. */
function isWhole(said: string): boolean {
  // «دو پروژه انجام دادم: …», «… بودم (اتاق تمیز)»
  const text = said.replace(/(?<=م)(?:: .*| \([^()]+\))$/, '').replace(gapped, '')
  // «فوق‌دیپلم گرافیک، دو سال چاپخانه مهر، …، اکنون پروژه‌ای کار می‌کنم»
  if (findDegrees(text)[0]?.index === 0 && text.split('، ').length > 2) return false
  // «ماشینم دارم» means also.
  const [, thing = ''] = /^(\S+)م (?:دارم|بلدم)$/.exec(text) ?? []
  if (isNoun(thing) && !isNoun(`${thing}م`)) return false
  // «از ۹۸ ۸ تا نیرو دارم»
  if (/[\d۰-۹] [\d۰-۹]/.test(text)) return false
  if (isRunOn.test(text) || text.split(' ').some(isLeftSpoken)) return false
  const words = text.split(' ')
  // «کارشناس یک شرکت کود و سمم و مشاوره می‌دهم»
  const hidesVerb = (piece: string) => {
    const last = piece.split(' ').at(-1)!
    return mayHideVerb(piece) && !isVerb(plainText(last)) && !isAdjective(last.slice(0, -1))
  }
  const pieces = text.split(/،? و |، /).slice(0, -1)
  if (pieces.some((piece) => !/(?:^| )(?:با|از|به|برای|پیش) \S+$|(?:خودم|‌ام)$/.test(piece) && hidesVerb(piece)))
    return false
  // «۱۲ سال کارگزاری آگاه بودم»: in it? «از ۸۸ تا ۹۵ با پیمانکار رحیمی، بعد …»: what?
  const [, been = ''] =
    new RegExp(`^(?:(?:قبلاً?|اکنون|حالا) )?(?:${long} )?(?:هم )?(.+) (?:بودم|هستم)$`, 'u').exec(text) ?? []
  if (
    been.includes(' ') &&
    !prepositions.test(been) &&
    !namesRole(been) &&
    !isQuality(text) &&
    (isBusiness(been.split(' ')[0]!) || isWorkplace(been))
  )
    return false
  // «اوایل شرکت تابلیه بودم، ۷ سال، بعد خودم دفتر زدم»
  if (text.split('، ').some((piece) => / بودم$/.test(piece) && isWorkplace(bare(piece.replace(/^اوایل /, '')))))
    return false
  const [begin = '', ...later] = text.split('، ')
  if (later.length > 0 && readRange(withWholeYears(begin)) && !verbsOf(begin.split(' ')).includes(true)) return false
  // «کافه کتاب کیک می‌پختم»: in it? «مغازه دارم» has it.
  if (isWorkplace(text) && /م$/.test(text) && !/^\S+(?: و)?(?: \S+)? (?:را|دارم|داشتم|زدم|داریم)(?: |$)/.test(text))
    return false
  // «به رستوران‌ها می‌رسانم»: what?
  if (
    /^(?:به|برای|از) \S+(?: \S+)? می‌(?:رسان|فروش|ده|بر|ساز|زن)م$|^\S+ تمام کردم$|^(?!.* (?:به|را) ).* رساندم$/.test(
      text,
    )
  )
    return false
  // «مکانیکی اصغر آقا ۶ سال شاگردی کردم»
  if (isBusiness(words[0]!) && new RegExp(`^\\S+ \\S+ .*${long} .* کردم$`, 'u').test(text)) return false
  // «گیم دولوپرم یونیتی کار می‌کنم»
  if (
    words
      .slice(0, -1)
      .some(
        (word) =>
          mayHideVerb(word) &&
          !isVerb(plainText(word)) &&
          !isNoun(word.replace(/(?:‌ا)?م$/, '')) &&
          !/‌ام$|یم$/.test(word),
      )
  )
    return false
  // «نوزاد مراقبت می‌کنم», «پنجاه بچه غذا می‌دهم»
  if (needsFrom.test(text) || needsTo.test(text)) return false
  if (
    / \(همان/.test(said) ||
    pointing.test(text.replace(thereupon, '').replace(before, '').replace('که یکی از آن‌ها', 'که')) ||
    words.some(isOwned) ||
    / روی کار (?:می‌)?ک|تاکنون .* شدم$|(?:سال|ماه) پیش .* می‌\S+م$|، \S+ (?:سال|ماه)(?: و نیم)? است$|است که .*سال است که /.test(
      text,
    )
  )
    return false
  if (/^هم .* هم (?:\S+ ?){1,3}$/.test(text) && namesTrade(text)) return true
  // «در کلینیک ۴ سال، قالب‌گیری انجام می‌دهم»
  const [first = ''] = text.split('،')
  if (!endsWithVerbs(text) || (first !== text && / (?:سال|ماه)$/.test(first) && !areSpans(text))) return false
  if (isNoted.test(text) || areSpans(text) || (isQuality(text) && !/^زبان(?:م|‌ام) /.test(text))) return true
  // «ترجمه متون فنی، از ۱۳۹۸ تا کنون»
  if ((beginsWithDeed.test(text) || isBusiness(words[0]!)) && readPeriod(text) && !verbsOf(words).includes(true))
    return true
  const content = words.filter((word) => !empty.test(word) && !isVerb(plainText(word)))
  // «مدرسه و اداره کار کردم»: in them? «ارتفاع کار می‌کردم»
  const isPlaced = !/ کار (?:می‌)?کرد(?:م|یم)$/.test(text) || /(?:^| )(?:در|با|برای|روی|به عنوان|مشغول) /.test(text)
  const least =
    / کار می‌کن(?:م|یم)$/.test(text) && !/(?:^| )(?:در|با|برای|روی|مستقل|آزاد|سیار|روزمزد|پروژه‌ای) /.test(text) ? 2 : 1
  return isVerb(plainText(words.at(-1)!)) && isPlaced && (namesTrade(text) || content.length >= least)
}

/** Words that alone name nothing. */
const empty =
  /^(?:[\d۰-۹]+|یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|یازده|دوازده|پانزده|بیست|سی|چهل|و|در|از|به|با|برای|تا|که|را|هم|من|خودم|همه|خیلی|زیاد|خوب|بالا|عالی|کار|سال|ماه|سابقه|تجربه|حدود|بیش|اکنون|قبلاً|قبلا|بعد|اول|تمام|زبانم)[،,]?$/
