import { nobodyHasRead } from '#backend/ai/model/sample-of.ts'
import type { Json } from '#backend/core/answers.ts'
import { type Dimension, dimensions, findingsIn } from './findings.ts'
import { contestRule, disclaimer, guidanceVersion, type PublishingGuidance, verifiedAt } from './guidance.ts'
import type { PostContent } from './post-content.ts'
import type { Remarks } from './remarks.ts'

export const checkStatuses = {
  pass: 'خوب است',
  attention: 'نگاهی بیندازید',
  risk: 'پیش از انتشار اصلاح کنید',
  unknown: 'نامعلوم',
}

interface Checked {
  content: PostContent
  dismissed: readonly string[]
  remarks: Remarks
}

const shownIn = ({ content, remarks }: Checked, guidance: PublishingGuidance) =>
  findingsIn(content, remarks).filter(({ area }) => area !== 'platform' || guidance.isAvailable)

function statusesOf(post: Checked, guidance: PublishingGuidance): Record<Dimension, string> {
  const open = shownIn(post, guidance).filter(({ key }) => !post.dismissed.includes(key))
  const statusOf = (area: Dimension) => {
    if (area === 'platform' && !guidance.isAvailable) return 'unknown'
    return open.find((finding) => finding.area === area)?.severity ?? 'pass'
  }
  return Object.fromEntries(Object.keys(dimensions).map((area) => [area, statusOf(area as Dimension)])) as Record<
    Dimension,
    string
  >
}

/** The part of a post's JSON by which its button tells how much there is to look at. */
export function guidanceJson(post: Checked, guidance: PublishingGuidance): Json {
  const found = shownIn(post, guidance)
  return {
    available: guidance.isAvailable,
    statuses: statusesOf(post, guidance),
    notices: found.map(({ key, area, severity }) => ({ key, kind: kindOf(area), severity })),
    dismissed: post.dismissed,
    last_verified_at: guidance.isAvailable ? verifiedAt : null,
  }
}

const kindOf = (area: Dimension) => (area === 'platform' ? 'platform' : 'content')

/** Reassures only about what was looked at. */
const nothingFound =
  'ادعاهای بی‌پشتوانه، دارو و دخانیات، شمارهٔ تلفن، دعوت به اقدام و تعداد هشتگ‌ها را دیدیم و موردی نبود. درستی حرف‌ها با خودتان است.'

/** Without a reader nothing is said of what only readers find. */
export function checkJson(post: Checked, guidance: PublishingGuidance, isRead: boolean): Json {
  const found = shownIn(post, guidance)
  const open = found.filter(({ key }) => !post.dismissed.includes(key))
  const statuses = Object.entries(statusesOf(post, guidance)).filter(
    ([area]) => isRead || !['claims', 'platform'].includes(area),
  )
  const summary = isRead ? nothingFound : nobodyHasRead
  return {
    available: guidance.isAvailable,
    checks: Object.fromEntries(statuses.map(([area, status]) => [area, { status }])),
    notices: found.map(({ key, area, severity, title, message, evidence = null, part }) => ({
      key,
      kind: kindOf(area),
      category_label: dimensions[area],
      rule_type_label: area === 'platform' ? contestRule.rule_type_label : 'پیشنهاد ویراستار',
      severity,
      title,
      message,
      evidence,
      fix_target: part || null,
      source: area === 'platform' ? contestRule.source : {},
      version: area === 'platform' ? guidanceVersion : null,
      last_verified_at: area === 'platform' ? verifiedAt : null,
      dismissed: post.dismissed.includes(key),
    })),
    summary: open.length === 0 ? summary : `${open.length} مورد را پیش از انتشار ببینید.`,
    disclaimer,
    last_verified_at: guidance.isAvailable ? verifiedAt : null,
    policy_guidance: true,
  }
}
