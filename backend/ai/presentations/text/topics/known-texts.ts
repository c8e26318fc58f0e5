import { readFileSync } from 'node:fs'
import { type Article, articles, articlesIn, textOf } from '#backend/ai/hub/knowledge/articles.ts'
import { asHeard, rootsOf } from '#backend/ai/hub/knowledge/word-roots.ts'
import { wordSet } from '#backend/ai/hub/words/word-table.ts'
import { contentCalendar } from '#backend/ai/writing/documents/samples/content-calendar.ts'
import { remoteWork } from '#backend/ai/writing/documents/samples/remote-work.ts'
import type { WrittenText } from '#backend/ai/writing/documents/written-text.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { inPoints } from './in-points.ts'

/** They only say of what kind a thing is, where its article says so too: «رود نیل», but no «کوه نور». */
const kinds = wordSet(
  'بیماری کوه قله رود رودخانه سیاره ساز ورزش فلز عنصر شرکت سلسله عید جشن جزیره غار روستای علم دانش ویروس حیوان پرنده درخت گیاه گل دین آیین شاعر پدیده بازی بندر استان شغل رشته',
)
const work = /^(?:کار|تحصیل|راه رسیدن|مهارت|گرایش|سختی)/
/** Headings that only such a thing has. */
const signsOfKind = new Map([
  ['بیماری', /^(?:نشانه|درمان|تشخیص|راه‌های انتقال|علت)/],
  ['ورزش', /^(?:قانون|مهارت|حرکت|سبک)/],
  ['بازی', /^(?:حرکت|قانون|مهره|شروع)/],
  ['شغل', work],
  ['رشته', work],
])
const titles = wordSet('سلسله نویسنده کشور شهر دکتر استاد پروفسور شهید حضرت')
const epithets = wordSet('کبیر بزرگ انسان بدن چیست چیه کیست')

/** «پنگوئن ها», «پنگوئن‌ها» and «پنگوئن» name the same. */
const wordsOf = (name: string): string[] =>
  plainText(name)
    .replace(/[\s\u200c]*هایی(?!\p{L})|[\s\u200c]+های?(?!\p{L})/gu, 'ها')
    .split(/[^\p{L}\p{N}]+/u)
    .filter((word) => word && word !== 'ی')
    .map((word) => (/^توی?$/.test(word) ? 'در' : word))
const keyOf = (words: readonly string[]) => asHeard(words.map((word) => word.replace(/(?<=.{2})ها$/, '')).join(''))

const advising =
  /(?<!\p{L})(?:شما|خودتان|(?!(?:بیا|نیا|بگو|نبا|نشا|ناه|ناپد|بال|بازد)ید|نمی)[بن]\S{2,}ید|کنید|دهید|شوید|باشید)(?!\p{L})|^(?:[-|*]|\d)/u
const defining = /(?:ست|اند| بود| بودند| یعنی)(?:[ ،:]|$)/

/** Many articles are pieces of advice or many small answers; slides have neither formulas nor code. */
function isAboutTitle(article: Article): boolean {
  const { title, names, intro, sections } = article
  // «وام بگیرم»
  if (/(?:کن|گیر|شو|[بن]ش|بر|ز[نم]|خر)م$/.test(names[1] ?? '')) return false
  if (!intro || sections.length > 6 || advising.test(intro) || /\$|```/.test(textOf(article))) return false
  const [first = ''] = intro.split(/[.؛]/)
  const begins = wordsOf(first).slice(0, 5)
  return sections.length > 1 || (defining.test(first) && wordsOf(title).some((word) => begins.includes(word)))
}

/** Names that an article's title doesn't have, of all that it is about: «title: name، name». */
const otherNames = (): [title: string, names: string[]][] =>
  readFileSync(new URL('./also-called.txt', import.meta.url), 'utf8')
    .trim()
    .split('\n')
    .map((line) => {
      const [title = '', names = ''] = line.split(': ')
      return [title, names.split('، ')]
    })

const isPerson = (intro: string) => /^[^.]*(?:[\d۰-۹]{3,4} تا|هجری|زادهٔ [\d۰-۹]{4}|پیش از میلاد)/.test(intro)

/** «پابلو پیکاسو», «شاملو» */
function fullName({ title, names: [, name = ''], intro }: Article): string | undefined {
  if (!isPerson(intro) || / و |^(?:کتاب|شعر|داستان|سفرنامه|فلسفه|قانون|نظریه|آثار) /.test(`${name} ${title}`))
    return undefined
  const [own, other] = [wordsOf(title), wordsOf(name)]
  const isLonger = own.every((word) => other.includes(word))
  return isLonger || (other.length === 1 && other[0] === own.at(-1)) ? name : undefined
}

let ofSlides: readonly Article[] | undefined
const decks = (): readonly Article[] => {
  ofSlides ??= articlesIn(new URL('./decks/', import.meta.url))
  return ofSlides
}

let known: ReadonlyMap<string, Article> | undefined

function byName(): ReadonlyMap<string, Article> {
  if (known) return known
  const found = new Map<string, Article>()
  const add = (words: readonly string[], article: Article) => {
    const key = keyOf(words)
    if (key && !found.has(key)) found.set(key, article)
  }
  // What was written for slides goes first.
  for (const deck of decks()) for (const name of deck.names) add(wordsOf(name), deck)
  const all = articles().filter(isAboutTitle)
  for (const article of all) add(wordsOf(article.title), article)
  for (const [title, names] of otherNames()) {
    const article = found.get(keyOf(wordsOf(title)))
    if (article) for (const name of names) add(wordsOf(name), article)
  }
  for (const article of all) {
    // «جی‌پی‌اس (GPS)»; what else stands there may be a part of it.
    const [, name = '', other = ''] = /^(.+) \((.+)\)$/.exec(article.title) ?? []
    add(wordsOf(name), article)
    if (/^[\w ]+$/.test(other)) add(wordsOf(other), article)
  }
  for (const article of all) {
    const [kind = '', ...name] = wordsOf(article.title)
    if (kinds.has(kind) && !article.intro.includes(`مرکز ${name.join(' ')}`)) add(name, article)
    add(wordsOf(article.title.replace(/ در (?:ریاضی|فیزیک|شیمی)$/, '')), article)
    add(wordsOf(fullName(article) ?? ''), article)
  }
  known = found
  return known
}

/** They only join the others, or ask: «چطور سیگار را ترک کنیم» names «ترک» and «سیگار». */
const joining = wordSet(
  plainText(`و در از به با بر برای را رو که این آن آنها او ما من خود یک هر چه چی چیست چیه چطور چگونه چرا آیا باید است هست کنیم کنید کنم کند کردن
  کن شویم شود بشویم شدن دهیم بدهیم دادن بزنیم زدن داشته باشیم داشتن بگیریم گرفتن می توان های ی روی تو توی آشنایی معرفی درباره
  بررسی شناخت مفهوم تعریف مبانی کلیات اصول نکات نکته آیین رسم مراسم درست صحیح مهم خوب بدن سلامتی
  هاش هایش هاشون اش جاها جاهای اینکه
  خوردن هنگام موقع دوران استفاده مناسب`),
)
/** «بچه» and «کودکان» are one, «بیمارستانی» and «بیمارستان» too. */
const sameAs = new Map(
  'کامپیوتر رایانه، ضرر مضرات، زیان مضرات، زیانها مضرات، ضررهای مضرات، ضررها مضرات، فایده فواید، فایدههای فواید، مزایا فواید، مزایای فواید، معایب مضرات، موبایل گوشی، تلفن گوشی'
    .split('، ')
    .map((pair) => pair.split(' ') as [string, string]),
)
const meaningOf = (said: string) => meaning(sameAs.get(said) ?? said)
const meaning = (word: string) =>
  rootsOf(word).find((root) => root.startsWith('=')) ?? keyOf([word]).replace(/(?<=.{3})ی$/, '')
const bagOf = (words: readonly string[]) =>
  words
    .filter((word) => !joining.has(word))
    .map(meaningOf)
    .sort()
    .join(' ')

let bags: ReadonlyMap<string, Article | null> | undefined

/** By all words of a name, in whatever order; null where several are called so. */
function byWords(): ReadonlyMap<string, Article | null> {
  if (bags) return bags
  const found = new Map<string, Article | null>()
  const add = (name: string, article: Article) => {
    const bag = bagOf(wordsOf(name))
    if (bag.includes(' ')) found.set(bag, found.has(bag) && found.get(bag) !== article ? null : article)
  }
  for (const deck of decks()) for (const name of deck.names) add(name, deck)
  for (const article of articles().filter(isAboutTitle))
    if (!found.has(bagOf(wordsOf(article.title)))) add(article.title, article)
  bags = found
  return found
}

/** What a topic may ask of its subject, and what the section is called that tells it. */
const facets: readonly [asked: RegExp, told: RegExp][] = [
  [
    /^(?:عوارض|عارضه|پیامد|اسیب|خطر|خطرات|ضرر|مضرات|زیان|اثر|اثرات|تاثیر|تاثیرات|معایب|بدی)(?:ها)?$/,
    /پیامد|آسیب|خطر|عوارض|عارضه|زیان|اثر|بدی|هشدار|احتیاط/,
  ],
  [/^(?:علت|علل|دلیل|دلایل|عوامل|عامل)(?:ها)?$/, /علت|عوامل|دلیل|چرا/],
  [
    /^(?:درمان|پیشگیری|مقابله|کنترل|کاهش|جلوگیری|رفع|راه|راهکار|راهحل|راههای|حل)(?:ها)?$/,
    /درمان|راه|پیشگیری|چه کنیم|مقابله|جلوگیری|کمک/,
  ],
  [/^(?:فواید|فایده|خواص|خاصیت|مزایا|مزیت|اهمیت|ارزش|نقش)(?:ها|ی)?$/, /فاید|فواید|خواص|خوبی|سود|اهمیت|ارزش|مزایا/],
  [/^(?:قوانین|قانون|مقررات)(?:ها)?$/, /قانون|قوانین|مقررات/],
  [/^(?:امنیت|ایمنی)$/, /ایمن|امنیت|احتیاط|خطر/],
  [/^(?:انواع|نوع|گونه)(?:ها)?$/, /انواع|گونه|شکل/],
  [/^(?:علائم|علایم|نشانه)(?:ها)?$/, /نشانه|علائم/],
  [/^(?:تاریخچه|تاریخ|پیدایش)$/, /تاریخ|آغاز|پیدایش/],
  [/^(?:رسم|رسوم|اداب|سنت|سنتها|فرهنگ|ایین)(?:ها)?$/, /رسم|آداب|آیین|سنت|جشن/],
  [/^(?:نگهداری|مراقبت|نگهداشتن)$/, /نگهداری|مراقبت/],
  [/^(?:مراحل|روش|طرز|نحوه|اموزش|شیوه)(?:ها)?$/, /گام|روش|مرحله|مراحل|راه|شیوه|چگونه/],
]

/** «علت‌ها و راه‌حل‌ها» */
export const asksAspects = (besides: string): boolean =>
  wordsOf(besides).every((word) => joining.has(word) || facets.some(([asked]) => asked.test(word)))

/** A word that a single line has is hardly told of. */
const fewestLines = 2

/** «و علت خشک شدنش», «در خانم‌ها»: whether a heading of the text names it, or its lines speak of all of that. */
export function isToldIn(text: string, besides: string, isInLines = true): boolean {
  const words = wordsOf(besides.replace(/(?<=\S{4})ش(?:[او]ن)?$/, '')).filter((word) => !joining.has(word))
  const [, ...headings] = text.match(/^#+ .+$/gm) ?? []
  const says = (told: string, word: string) => wordsOf(told).some((other) => meaningOf(other) === meaningOf(word))
  const isHeaded = (word: string) =>
    headings.some(
      (heading) => says(heading, word) || facets.some(([asked, told]) => asked.test(word) && told.test(heading)),
    )
  const timesOf = (word: string) => text.split('\n').filter((line) => says(line, word)).length
  const isToldBelow = words.some(isHeaded) && words.every((word) => isHeaded(word) || timesOf(word) > 0)
  return isToldBelow || (isInLines && words.every((word) => timesOf(word) >= fewestLines))
}

/** Of two subjects each has room for less. */
const mostOfEach = 4

/** «ابر و باران»: what is known of each, where nothing is told of both together. */
export function knownOfBoth(topic: string): string | undefined {
  const names = /^(\S+(?: \S+)?) و (\S+(?: \S+)?)$/.exec(topic)?.slice(1) ?? []
  const texts = names.map((name) => {
    const [intro = '', ...sections] = knownText(name)?.split(/^(?=#)/m) ?? []
    const told = sections.slice(0, mostOfEach - 1).map((section) => section.replace(/^#+ /, `# ${name}: `))
    return [intro.replace(/^.*/, `# ${name}`), ...told].join('')
  })
  return names.length > 0 && names.every(knownText) ? [`# ${topic}`, ...texts].join('\n\n') : undefined
}

/** «عوارض بی‌خوابی»: its subject, with the section that tells just that before the others; nothing where none does. */
function articleWithFacet(topic: string): Article | undefined {
  const words = wordsOf(topic).filter((word) => !joining.has(word))
  const asked = words.map((word) => facets.find(([names]) => names.test(word))?.[1])
  const told = asked.filter((one) => one !== undefined)
  const subject = words.filter((_, at) => !asked[at])
  if (told.length === 0 || subject.length === 0) return undefined
  const article = articleNamed(subject.join(' ')) ?? byWords().get(bagOf(subject))
  if (!article || ambiguous.has(keyOf(subject))) return undefined
  const isAsked = ({ heading }: Article['sections'][number]) => told.some((one) => one.test(heading))
  const tellsAll = told.every((one) => article.sections.some(({ heading }) => one.test(heading)))
  return tellsAll
    ? {
        ...article,
        sections: [...article.sections.filter(isAsked), ...article.sections.filter((one) => !isAsked(one))],
      }
    : undefined
}

function articleNamed(name: string): Article | undefined {
  const words = wordsOf(name)
  const find = (some: readonly string[]) => byName().get(keyOf(some))
  const [kind = '', ...rest] = words
  const plain = words.filter((word, at) => !(at === 0 ? titles.has(word) : epithets.has(word)))
  const ofKind = kinds.has(kind) ? find(rest) : undefined
  const isOfKind =
    ofKind?.intro.includes(kind) || ofKind?.sections.some(({ heading }) => signsOfKind.get(kind)?.test(heading))
  const titled = find(plain)
  // «شهر بوشهر» is not its province.
  const isProvince = kind === 'شهر' && titled?.intro.startsWith('استان')
  return find(words) ?? (isProvince ? undefined : titled) ?? (isOfKind ? ofKind : undefined)
}

const written = ({ title, subtitle, sections }: WrittenText): string =>
  [
    `# ${title}`,
    subtitle,
    ...sections.map(({ heading, paragraphs }) =>
      [
        `# ${heading}`,
        ...paragraphs.map((paragraph) => (typeof paragraph === 'string' ? paragraph : paragraph[0])),
      ].join('\n'),
    ),
  ].join('\n')

/** Texts that were written for slides and documents. */
const ownTexts: readonly [names: readonly string[], read: () => string][] = [
  [
    ['تجدیدپذیر', 'پاک', 'نو'].flatMap((kind) =>
      ['انرژی', 'انرژی‌های'].flatMap((energy) => [`${energy} ${kind}`, `${energy} ${kind} در ایران`]),
    ),
    () => readFileSync(new URL('./renewable-energy.md', import.meta.url), 'utf8'),
  ],
  [['دورکاری', 'دورکاری و بهره‌وری', 'بهره‌وری در دورکاری', 'کار در خانه'], () => written(remoteWork)],
  [['تقویم محتوا', 'تقویم محتوایی'], () => written(contentCalendar)],
]

/** They name two things, or sound like another. */
const ambiguous = wordSet('شیر تسلا اسم شمال عدسی')

/** What stands before a name without asking for a part: «آشنایی با …». */
const around =
  /^(?:(?:نحوه|طریقه|آموزش|روش|طرز)(?:ٔ|[ ‌]?ی)? (?=کاشت|.*(?:زدن|کردن|شستن|گرفتن)(?: |$))|(?:معرفی|آشنایی با|شناخت|دنیای|درباره(?:ٔ|[ ‌]?ی)?|زندگی(?:[ ‌]?نامه)?(?:ٔ|[ ‌]?ی)?|سرگذشت|بیوگرافی) )/

/** «قلب و کار آن», «بورس برای مبتدی‌ها»: a text about that tells it. */
const within =
  /(?:[،,]? و (?:انواع|کار|وظایف|وظیفهٔ?|کاربرد|خواص|ویژگی|خدمات|آثار|فواید|اهمیت|حالت|نگهداری)(?:[ \u200c]?های?)?(?:[ \u200c]از)?(?: (?:آن|آنها|آن[ \u200c]ها|او)|ش|شان)| (?:برای مبتدی\S*(?: ها)?|به زبان ساده|مقدماتی|چیست|چیه))$/

/** A text with headings about just that: one that tells more or less is none. */
export function knownText(topic: string): string | undefined {
  const name = topic.replace(around, '').replace(/[؟?]$/, '')
  const key = keyOf(wordsOf(name).filter((word) => !epithets.has(word)))
  // «آسم» is no «اسم».
  if (ambiguous.has(key) && !name.startsWith('آ')) return undefined
  const own = ownTexts.find(([names]) => names.some((one) => keyOf(wordsOf(one)) === key))?.[1]()
  const article = own
    ? undefined
    : (articleNamed(topic) ?? articleNamed(name) ?? byWords().get(bagOf(wordsOf(name))) ?? articleWithFacet(name))
  if (!own && !article && within.test(name)) {
    const whole = knownText(name.replace(within, ''))
    return whole?.replace(/^# .*/, `# ${topic}`)
  }
  if (!article) return own
  const [, intro = '', ...sections] = textOf(article).split(/\n{2,}/)
  return [`# ${topic}`, intro, inPoints(sections.join('\n\n'))].join('\n\n')
}
