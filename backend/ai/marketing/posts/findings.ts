import { claimsIn, phonesIn, restrictedIn } from '../claims.ts'
import { contestRule } from './guidance.ts'
import { maxHashtags } from './hashtags.ts'
import { type PostContent, partsOf } from './post-content.ts'

export const dimensions = {
  claims: 'ادعاها',
  cta: 'دعوت به اقدام',
  hashtags: 'هشتگ‌ها',
  privacy: 'اطلاعات شخصی',
  platform: 'قواعد اینستاگرام',
}

export type Dimension = keyof typeof dimensions

export interface Finding {
  key: string
  area: Dimension
  severity: 'info' | 'attention' | 'risk'
  title: string
  message: string
  evidence?: string
  /** The part that a fix changes. Without one its user has to decide. */
  part?: string
  fix?: Fix
}

export interface Fix {
  /** What a model is told to do. */
  order: string
  sample: (text: string) => string
}

/** Texts that people read or hear, by the names that fixes know. */
function proseOf(content: PostContent): [string, string][] {
  const { hook = '', cta = '', body = '', caption = '' } = partsOf(content)
  if (content.kind !== 'reel') return Object.entries({ hook, body, cta })
  const written = content.scenes.map((scene) => scene.on_screen_text)
  return Object.entries({ body: [body, ...written].join('\n'), caption })
}

const placeNames: Record<string, string> = { hook: 'هوک', cta: 'دعوت به اقدام', caption: 'کپشن پست' }
const placeOf = (content: PostContent, part: string) => placeNames[part] ?? (content.kind === 'reel' ? 'گفتار' : 'متن')

const longestPartOf = ({ kind }: PostContent) => (kind === 'reel' ? 'caption' : 'body')

const leavingOut = (found: readonly string[], order: string): Fix => ({
  order: `${order}: ${found.map((text) => `«${text}»`).join(', ')}`,
  sample: (text) => found.reduce((rest, one) => rest.replaceAll(one, ''), text).trim(),
})

/** What is found in each part by itself. */
const inParts = (
  content: PostContent,
  find: (text: string) => string[],
  about: Pick<Finding, 'area' | 'severity' | 'title' | 'message'>,
  order: string,
): Finding[] =>
  proseOf(content).flatMap(([part, text]) => {
    const found = [...new Set(find(text))]
    if (found.length === 0) return []
    const title = `${about.title} در ${placeOf(content, part)}`
    const fix = leavingOut(found, order)
    return { ...about, key: `${about.area}-${part}`, title, evidence: found.join('، '), part, fix }
  })

const claims = (content: PostContent) =>
  inParts(
    content,
    claimsIn,
    {
      area: 'claims',
      severity: 'risk',
      title: 'ادعای بی‌پشتوانه',
      message: 'خواننده می‌پرسد: «از کجا معلوم؟» فقط چیزی را بگویید که می‌توانید نشان بدهید.',
    },
    'Nobody can prove this; say it as what it is («خوب» for «بهترین»), or leave it out',
  )

const phones = (content: PostContent) =>
  inParts(
    content,
    phonesIn,
    {
      area: 'privacy',
      severity: 'attention',
      title: 'شمارهٔ تلفن',
      message: 'این شماره را همه می‌بینند. اگر شمارهٔ شخصی است، حذفش کنید.',
    },
    'Leave out the phone number',
  )

function restrictedGoods(content: PostContent): Finding[] {
  const found = [...new Set(proseOf(content).flatMap(([, text]) => restrictedIn(text)))]
  if (found.length === 0) return []
  return [
    {
      key: 'claims-restricted',
      area: 'claims',
      severity: 'risk',
      title: 'درمان، دارو یا دخانیات',
      message:
        'تبلیغ این‌ها محدود است و قول درمان یا لاغری به مردم آسیب می‌زند. فقط با مجوز منتشر کنید و قول نتیجه ندهید.',
      evidence: found.join('، '),
    },
  ]
}

/** Where an invitation fits, the other wordings still have theirs. */
function missingInvitation(content: PostContent): Finding[] {
  if (content.kind !== 'caption' || partsOf(content).cta?.trim() || !content.variants.some(({ cta }) => cta)) return []
  return [
    {
      key: 'cta-missing',
      area: 'cta',
      severity: 'attention',
      title: 'خواننده نمی‌داند بعدش چه کند',
      message: 'یک جمله اضافه کنید: پیام بدهد، کامنت بگذارد یا سر بزند.',
      part: 'cta',
    },
  ]
}

const tag = /#[\p{L}\p{N}_‌]+/gu

/** Whoever types hashtags into the text has more of them than the list tells. */
function tooManyHashtags(content: PostContent): Finding[] {
  const parts = partsOf(content)
  const part = longestPartOf(content)
  const typed = parts[part]?.match(tag) ?? []
  if (typed.length === 0 || typed.length + (parts.hashtags?.match(tag)?.length ?? 0) <= maxHashtags) return []
  return [
    {
      key: 'hashtags-many',
      area: 'hashtags',
      severity: 'attention',
      title: 'هشتگ‌ها زیاد است',
      message: `بیش از ${maxHashtags} هشتگ خواننده را خسته می‌کند.`,
      evidence: typed.join(' '),
      part,
      fix: leavingOut(typed, 'Take these hashtags out; one that is a word of a sentence stays as a word'),
    },
  ]
}

const contest = /(?<!\p{L})(?:مسابقه|قرعه‌?[ ‌]?کشی|گیو‌?اوی|giveaway)(?!\p{L})/iu
const contestNote = 'این مسابقه ارتباطی با اینستاگرام ندارد.'

function contestWithoutNote(content: PostContent): Finding[] {
  const text = proseOf(content)
    .map(([, prose]) => prose)
    .join('\n')
  if (text.includes('اینستاگرام') || !contest.test(text)) return []
  return [
    {
      key: 'platform-promotion',
      area: 'platform',
      severity: 'attention',
      title: contestRule.title,
      message: contestRule.user_message,
      part: longestPartOf(content),
      fix: {
        order: `Add a last paragraph: «${contestNote}»`,
        sample: (prose) => [prose, contestNote].filter(Boolean).join('\n\n'),
      },
    },
  ]
}

export const findingsIn = (content: PostContent): Finding[] =>
  [claims, restrictedGoods, phones, missingInvitation, tooManyHashtags, contestWithoutNote].flatMap((find) =>
    find(content),
  )
