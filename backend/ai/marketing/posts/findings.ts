import { foundIn } from '#backend/ai/hub/found-in.ts'
import { contestRule } from './guidance.ts'
import { maxHashtags } from './hashtags.ts'
import { type PostContent, partsOf } from './post-content.ts'
import type { Remarks } from './remarks.ts'

export const dimensions = {
  claims: 'ادعاها',
  cta: 'دعوت به اقدام',
  hashtags: 'هشتگ‌ها',
  privacy: 'اطلاعات شخصی',
  platform: 'قواعد اینستاگرام',
}

export type Dimension = keyof typeof dimensions

interface Finding {
  key: string
  area: Dimension
  severity: 'info' | 'attention' | 'risk'
  title: string
  message: string
  evidence?: string
  /** The part that a fix changes. Without one its user has to decide. */
  part?: string
  /** What a fix takes out. */
  words?: string[]
  /** A fix that asks nobody. */
  mend?: (text: string) => string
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

/** What is found in each part by itself. */
const inParts = (
  content: PostContent,
  find: (text: string) => string[],
  about: Pick<Finding, 'area' | 'severity' | 'title' | 'message'>,
): Finding[] =>
  proseOf(content).flatMap(([part, text]) => {
    const words = [...new Set(find(text))]
    if (words.length === 0) return []
    const title = `${about.title} در ${placeOf(content, part)}`
    return { ...about, key: `${about.area}-${part}`, title, evidence: words.join('، '), part, words }
  })

const claims = (content: PostContent, { claims }: Remarks) =>
  inParts(content, (text) => foundIn(text, claims), {
    area: 'claims',
    severity: 'risk',
    title: 'ادعای بی‌پشتوانه',
    message: 'خواننده می‌پرسد: «از کجا معلوم؟» فقط چیزی را بگویید که می‌توانید نشان بدهید.',
  })

const phonesIn = (text: string): string[] =>
  text.match(/(?:\+98|0098|0|۰)[\d۰-۹](?:[ -]?[\d۰-۹]){8,9}(?![\d۰-۹])/g) ?? []

const phones = (content: PostContent) =>
  inParts(content, phonesIn, {
    area: 'privacy',
    severity: 'attention',
    title: 'شمارهٔ تلفن',
    message: 'این شماره را همه می‌بینند. اگر شمارهٔ شخصی شماست، حذفش کنید.',
  })

const wholeText = (content: PostContent) =>
  proseOf(content)
    .map(([, text]) => text)
    .join('\n')

function restrictedGoods(content: PostContent, { restricted }: Remarks): Finding[] {
  const found = foundIn(wholeText(content), restricted)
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

/** Only what offers something wants an answer; on a story it may have none at all. */
function missingInvitation(content: PostContent): Finding[] {
  if (content.kind !== 'caption' || !content.objective || partsOf(content).cta?.trim()) return []
  if (!content.variants.some(({ cta }) => cta)) return []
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
      mend: withoutTags,
    },
  ]
}

/** One that is a word of a sentence stays as a word. */
const withoutTags = (text: string): string =>
  text
    .split('\n')
    .filter((line) => !line.trim() || line.replace(tag, '').trim())
    .map((line) => line.replace(tag, (word) => word.slice(1).replaceAll('_', ' ')))
    .join('\n')
    .trim()

const contestNote = 'این مسابقه ارتباطی با اینستاگرام ندارد.'

function contestWithoutNote(content: PostContent, { contest }: Remarks): Finding[] {
  const text = wholeText(content)
  if (text.includes(contestNote) || foundIn(text, contest).length === 0) return []
  return [
    {
      key: 'platform-promotion',
      area: 'platform',
      severity: 'attention',
      title: contestRule.title,
      message: contestRule.user_message,
      part: longestPartOf(content),
      mend: (prose) => [prose, contestNote].filter(Boolean).join('\n\n'),
    },
  ]
}

export const findingsIn = (content: PostContent, remarks: Remarks): Finding[] =>
  [claims, restrictedGoods, phones, missingInvitation, tooManyHashtags, contestWithoutNote].flatMap((find) =>
    find(content, remarks),
  )
