import type { Json } from '#backend/core/answers.ts'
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

const sentencesOf = (text: string) => text.split(/(?<=[.!?؟])\s+/)
const figure = /[\d۰-۹]+/g

/** Sentences with a number that nobody has asked for. */
const unverifiedIn = ({ parts, brief }: WrittenText): string[] => {
  const known = [brief.request, brief.incoming, ...brief.mustInclude].join(' ')
  return sentencesOf(parts.body!).filter((sentence) =>
    sentence.match(figure)?.some((number) => !known.includes(number)),
  )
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
    signature.trim()
      ? { key: 'signature', title: 'امضا', status: 'good', note: '' }
      : { key: 'signature', title: 'امضا', status: 'issue', note: 'امضا خالی است؛ پیش از فرستادن نامتان را بنویسید.' },
  ]
}

export const qualityChecks = [
  { key: 'subject', label: 'موضوع' },
  { key: 'length', label: 'طول متن' },
  { key: 'spelling', label: 'نگارش' },
  { key: 'signature', label: 'امضا' },
]

export const qualityOf = (text: WrittenText): Json =>
  Object.fromEntries(checksOf(text).map(({ key, status }) => [key, status]))

/** What the writer itself finds wrong with what it has written. */
export const issuesOf = (text: WrittenText): Json[] =>
  checksOf(text)
    .filter(({ status }) => status === 'issue')
    .map(({ key, note }) => ({ key, message: note }))

export function checkText(text: WrittenText): Json {
  const checks = checksOf(text)
  return {
    checks: checks.map(({ key, title, status, note }) => ({ key, title, status, note })),
    notices: checks.flatMap(({ part, fix, note }) => (fix ? [{ part, fix, message: note }] : [])),
    unverified: unverifiedIn(text),
  }
}
