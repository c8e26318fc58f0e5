import { readFileSync } from 'node:fs'
import { type Article, articles, articlesIn, textOf } from '#backend/ai/hub/knowledge/articles.ts'
import { asHeard } from '#backend/ai/hub/knowledge/word-roots.ts'
import { wordSet } from '#backend/ai/hub/words/word-table.ts'
import { contentCalendar } from '#backend/ai/writing/documents/texts/content-calendar.ts'
import { remoteWork } from '#backend/ai/writing/documents/texts/remote-work.ts'
import type { WrittenText } from '#backend/ai/writing/documents/texts/written-text.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { inPoints } from './in-points.ts'

/** They only say of what kind a thing is, where its article says so too: «رود نیل», but no «کوه نور». */
const kinds = wordSet(
  'بیماری کوه قله رود رودخانه سیاره ساز ورزش فلز عنصر شرکت سلسله عید جشن جزیره غار روستای علم دانش ویروس حیوان پرنده درخت گیاه گل دین آیین شاعر پدیده بازی استان',
)
const titles = wordSet('کشور شهر دکتر استاد پروفسور شهید حضرت')
const epithets = wordSet('کبیر بزرگ انسان بدن چیست چیه کیست')

/** «پنگوئن ها», «پنگوئن‌ها» and «پنگوئن» name the same. */
const wordsOf = (name: string): string[] =>
  plainText(name)
    .replace(/[\s\u200c]+هایی?(?!\p{L})|[\s\u200c]+ها(?!\p{L})/gu, 'ها')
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

let known: ReadonlyMap<string, Article> | undefined

function byName(): ReadonlyMap<string, Article> {
  if (known) return known
  const found = new Map<string, Article>()
  const add = (words: readonly string[], article: Article) => {
    const key = keyOf(words)
    if (key && !found.has(key)) found.set(key, article)
  }
  // What was written for slides goes first.
  for (const deck of articlesIn(new URL('./decks/', import.meta.url)))
    for (const name of deck.names) add(wordsOf(name), deck)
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

function articleNamed(name: string): Article | undefined {
  const words = wordsOf(name)
  const find = (some: readonly string[]) => byName().get(keyOf(some))
  const [kind = '', ...rest] = words
  const plain = words.filter((word, at) => !(at === 0 ? titles.has(word) : epithets.has(word)))
  const ofKind = kinds.has(kind) ? find(rest) : undefined
  const isOfKind =
    ofKind?.intro.includes(kind) ||
    (kind === 'بیماری' && ofKind?.sections.some(({ heading }) => /^(?:نشانه|درمان)/.test(heading)))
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
const around = /^(?:معرفی|آشنایی با|شناخت|دنیای|درباره(?:ٔ|[ ‌]?ی)?|زندگی(?:[ ‌]?نامه)?(?:ٔ|[ ‌]?ی)?|سرگذشت|بیوگرافی) /

/** A text with headings about just that: one that tells more or less is none. */
export function knownText(topic: string): string | undefined {
  const name = topic.replace(around, '').replace(/[؟?]$/, '')
  const key = keyOf(wordsOf(name).filter((word) => !epithets.has(word)))
  // «آسم» is no «اسم».
  if (ambiguous.has(key) && !name.startsWith('آ')) return undefined
  const own = ownTexts.find(([names]) => names.some((one) => keyOf(wordsOf(one)) === key))?.[1]()
  const article = own ? undefined : (articleNamed(topic) ?? articleNamed(name))
  if (!article) return own
  const [, intro = '', ...sections] = textOf(article).split(/\n{2,}/)
  return [`# ${topic}`, intro, inPoints(sections.join('\n\n'))].join('\n\n')
}
