import { whatIsWrong } from '#backend/ai/hub/guard/what-is-wrong.ts'
import { sentencesOf } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import type { Json } from '#backend/core/answers.ts'
import { composeText } from './text/compose.ts'
import { correctSpelling, type WrittenText } from './written-text.ts'

type Status = 'good' | 'attention' | 'issue' | 'not_applicable'

interface Check {
  key: string
  title: string
  status: Status
  note: string
  /** The part that it is about, and what would mend it. */
  part?: string
  fix?: string
}

/** Sentences that say more than was asked for. */
const unverifiedIn = ({ parts, brief }: WrittenText): string[] => {
  const known = [brief.request, brief.incoming, ...brief.mustInclude].join('\n')
  return sentencesOf(parts.body!).filter((sentence) => whatIsWrong('less', known, sentence).length > 0)
}

function checksOf(text: WrittenText): Check[] {
  const { parts, brief } = text
  const { subject = '', body = '', signature = '' } = parts
  const isEnglish = brief.language === 'en'
  const isMisspelled = !isEnglish && correctSpelling(text).parts.body !== body
  return [
    subject.length > 60
      ? {
          key: 'subject',
          title: 'موضوع',
          status: 'attention',
          note: 'موضوع بلند است و در گوشی کامل دیده نمی‌شود.',
          part: 'subject',
          fix: 'subject',
        }
      : { key: 'subject', title: 'موضوع', status: 'good', note: 'کوتاه و گویاست.' },
    body.length > 450
      ? {
          key: 'length',
          title: 'طول متن',
          status: 'attention',
          note: 'خواننده زودتر به اصل مطلب می‌رسد اگر متن کوتاه‌تر شود.',
          part: 'body',
          fix: 'shorter',
        }
      : { key: 'length', title: 'طول متن', status: 'good', note: '' },
    isMisspelled
      ? { key: 'spelling', title: 'نگارش', status: 'attention', note: 'چند فاصله یا نشانه نیاز به اصلاح دارد.' }
      : { key: 'spelling', title: 'نگارش', status: isEnglish ? 'not_applicable' : 'good', note: '' },
    composeText(brief).ownWords.some((words) => body.includes(words))
      ? {
          key: 'wording',
          title: 'جمله‌بندی',
          status: 'attention',
          note: 'جمله‌ها همان‌هایی است که خودتان نوشته‌اید؛ پیش از فرستادن یک بار بخوانید.',
          part: 'body',
        }
      : { key: 'wording', title: 'جمله‌بندی', status: 'good', note: '' },
    ...(body.includes('[…]')
      ? [
          {
            key: 'blanks',
            title: 'جای خالی',
            status: 'issue' as const,
            note: 'پیش از فرستادن، جای […] را پر کنید.',
            part: 'body',
          },
        ]
      : []),
    signature.trim()
      ? { key: 'signature', title: 'امضا', status: 'good', note: '' }
      : { key: 'signature', title: 'امضا', status: 'issue', note: 'امضا خالی است؛ پیش از فرستادن نامتان را بنویسید.' },
  ]
}

export const qualityChecks = [
  { key: 'subject', label: 'موضوع' },
  { key: 'length', label: 'طول متن' },
  { key: 'spelling', label: 'نگارش' },
  { key: 'wording', label: 'جمله‌بندی' },
  { key: 'blanks', label: 'جای خالی' },
  { key: 'signature', label: 'امضا' },
]

export const qualityOf = (text: WrittenText): Json =>
  Object.fromEntries(checksOf(text).map(({ key, status }) => [key, status]))

/** What one has to know before sending what has just been written. */
export const issuesOf = (text: WrittenText): Json[] =>
  checksOf(text)
    .filter(({ key, status }) => status === 'issue' || (key === 'wording' && status === 'attention'))
    .map(({ key, note }) => ({ key, message: note }))

export function checkText(text: WrittenText): Json {
  const checks = checksOf(text)
  return {
    checks: checks.map(({ key, title, status, note }) => ({ key, title, status, note })),
    notices: checks.flatMap(({ part, fix, note }) => (fix ? [{ part, fix, message: note }] : [])),
    unverified: unverifiedIn(text),
  }
}
