import type { Json } from '#backend/core/answers.ts'
import { type Dimension, dimensions, type Finding, findingsIn } from './findings.ts'
import { contestRule, disclaimer, guidanceVersion, type PublishingGuidance, verifiedAt } from './guidance.ts'
import type { PostContent } from './post-content.ts'

export const checkStatuses = {
  pass: 'خوب است',
  attention: 'نگاهی بیندازید',
  risk: 'پیش از انتشار اصلاح کنید',
  unknown: 'نامعلوم',
}

const isShown = ({ area }: Finding, guidance: PublishingGuidance) => area !== 'platform' || guidance.isAvailable

interface Checked {
  content: PostContent
  dismissed: readonly string[]
}

function statusesOf({ content, dismissed }: Checked, guidance: PublishingGuidance): Record<Dimension, string> {
  const open = findingsIn(content).filter((finding) => isShown(finding, guidance) && !dismissed.includes(finding.key))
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
  const found = findingsIn(post.content).filter((finding) => isShown(finding, guidance))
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

export function checkJson(post: Checked, guidance: PublishingGuidance): Json {
  const found = findingsIn(post.content).filter((finding) => isShown(finding, guidance))
  const open = found.filter(({ key }) => !post.dismissed.includes(key))
  const statuses = statusesOf(post, guidance)
  return {
    available: guidance.isAvailable,
    checks: Object.fromEntries(Object.entries(statuses).map(([area, status]) => [area, { status }])),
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
    summary: open.length === 0 ? nothingFound : `${open.length} مورد را پیش از انتشار ببینید.`,
    disclaimer,
    last_verified_at: guidance.isAvailable ? verifiedAt : null,
    policy_guidance: true,
  }
}
