import { invitationsFor, requestOf } from '../text/caption.ts'
import { claimsIn, phonesIn, restrictedIn, withoutClaims, withoutPhones } from '../text/claims.ts'
import { maxHashtags } from '../text/hashtags.ts'
import { isContest } from '../text/read-request.ts'
import { contestRule } from './guidance.ts'
import { type PostContent, partsOf, withMended } from './post-content.ts'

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
  /** The part that a fix changes, and what becomes of its text. Without one its user has to decide. */
  part: string
  mend: (text: string) => string
}

/** Texts that people read or hear, by the names that fixes know. A script's first and last words are among its scenes'. */
function proseOf(content: PostContent): [string, string][] {
  const { hook = '', cta = '', body = '', caption = '' } = partsOf(content)
  return Object.entries(content.kind === 'reel' ? { body, caption } : { hook, body, cta })
}

/** So that one thing that was found twice is not told twice in the same words. */
const placeNames: Record<string, string> = { hook: 'هوک', cta: 'دعوت به اقدام', caption: 'کپشن پست' }
const placeOf = (content: PostContent, part: string) => placeNames[part] ?? (content.kind === 'reel' ? 'گفتار' : 'متن')

const longestPartOf = ({ kind }: PostContent) => (kind === 'reel' ? 'caption' : 'body')

const claims = (content: PostContent): Finding[] =>
  proseOf(content).flatMap(([part, text]) => {
    const found = claimsIn(text)
    if (found.length === 0) return []
    return {
      key: `claims-${part}`,
      area: 'claims',
      severity: 'risk',
      title: `ادعای بی‌پشتوانه در ${placeOf(content, part)}`,
      message: 'خواننده می‌پرسد: «از کجا معلوم؟» فقط چیزی را بگویید که می‌توانید نشان بدهید.',
      evidence: found.join('، '),
      part,
      mend: withoutClaims,
    }
  })

function restrictedGoods(content: PostContent): Finding[] {
  const found = restrictedIn(
    proseOf(content)
      .map(([, text]) => text)
      .join('\n'),
  )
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
      part: '',
      mend: (text) => text,
    },
  ]
}

const phones = (content: PostContent): Finding[] =>
  proseOf(content).flatMap(([part, text]) => {
    const found = phonesIn(text)
    if (found.length === 0) return []
    return {
      key: `privacy-${part}`,
      area: 'privacy',
      severity: 'attention',
      title: `شمارهٔ تلفن در ${placeOf(content, part)}`,
      message: 'این شماره را همه می‌بینند. اگر شمارهٔ شخصی است، حذفش کنید.',
      evidence: found.join('، '),
      part,
      mend: withoutPhones,
    }
  })

function missingInvitation(content: PostContent): Finding[] {
  const { brief } = content
  const [usual = ''] = invitationsFor(brief, requestOf(brief))
  if (partsOf(content).cta?.trim() || !usual) return []
  return [
    {
      key: 'cta-missing',
      area: 'cta',
      severity: 'attention',
      title: 'خواننده نمی‌داند بعدش چه کند',
      message: 'یک جمله اضافه کنید: پیام بدهد، کامنت بگذارد یا سر بزند.',
      part: 'cta',
      mend: () => usual,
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
      mend: (text) => text.replace(tag, '').replace(/ {2,}/g, ' ').trim(),
    },
  ]
}

function contestWithoutNote(content: PostContent): Finding[] {
  const isNoted = proseOf(content).some(([, text]) => text.includes('اینستاگرام'))
  if (isNoted || !isContest(content.brief.request)) return []
  return [
    {
      key: 'platform-promotion',
      area: 'platform',
      severity: 'attention',
      title: contestRule.title,
      message: contestRule.user_message,
      part: longestPartOf(content),
      mend: (text) => [text, 'این مسابقه ارتباطی با اینستاگرام ندارد.'].filter(Boolean).join('\n\n'),
    },
  ]
}

export const findingsIn = (content: PostContent): Finding[] =>
  [claims, restrictedGoods, phones, missingInvitation, tooManyHashtags, contestWithoutNote].flatMap((find) =>
    find(content),
  )

/** Mends what the notices are about, and nothing else. */
export const mended = (content: PostContent, target: string, notices: readonly string[]): PostContent =>
  findingsIn(content)
    .filter(({ part, key }) => part === target && (notices.length === 0 || notices.includes(key)))
    .reduce((next, { part, mend }) => withMended(next, part, mend), content)
