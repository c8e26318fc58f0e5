import { optionsOf } from '#backend/ai/hub/options.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { nobodyHasRead } from '#backend/ai/model/sample-of.ts'
import type { Json } from '#backend/core/answers.ts'
import type { WrittenText } from './letter-parts.ts'
import { review } from './written-review.ts'

type Status = 'good' | 'attention' | 'issue'

interface Check {
  key: string
  title: string
  status: Status
  note: string
  /** The part that it is about, and what would mend it. */
  part?: string
  fix?: string
}

/** What can be told by counting. */
function countedChecks({ parts }: WrittenText): Check[] {
  const { subject = '', body = '', signature = '' } = parts
  const [wordy, long, blank, unsigned] = [
    subject.length > 60,
    body.length > 1200,
    Object.values(parts).some((text) => text.includes('[…]')),
    signature.trim() === '',
  ]
  return [
    {
      key: 'subject',
      title: 'موضوع',
      status: wordy ? 'attention' : 'good',
      note: wordy ? 'موضوع بلند است و در گوشی کامل دیده نمی‌شود.' : 'کوتاه است.',
      ...(wordy && { part: 'subject', fix: 'subject' }),
    },
    {
      key: 'length',
      title: 'طول متن',
      status: long ? 'attention' : 'good',
      note: long ? 'خواننده زودتر به اصل مطلب می‌رسد اگر متن کوتاه‌تر شود.' : '',
      ...(long && { part: 'body', fix: 'shorter' }),
    },
    {
      key: 'blanks',
      title: 'جای خالی',
      status: blank ? 'issue' : 'good',
      note: blank ? 'پیش از فرستادن، جای […] را پر کنید.' : '',
    },
    {
      key: 'signature',
      title: 'امضا',
      status: unsigned ? 'issue' : 'good',
      note: unsigned ? 'امضا خالی است؛ پیش از فرستادن نامتان را بنویسید.' : '',
    },
  ]
}

export const qualityChecks = optionsOf({
  subject: 'موضوع',
  length: 'طول متن',
  spelling: 'نگارش',
  wording: 'جمله‌بندی',
  blanks: 'جای خالی',
  signature: 'امضا',
})

export const qualityOf = (text: WrittenText): Json =>
  Object.fromEntries(countedChecks(text).map(({ key, status }) => [key, status]))

/** What one has to know before sending what has just been written. */
export const issuesOf = (text: WrittenText): Json[] =>
  countedChecks(text)
    .filter(({ status }) => status === 'issue')
    .map(({ key, note }) => ({ key, message: note }))

export async function checkText(model: LanguageModel, text: WrittenText): Promise<Json> {
  const { spelling, wording, unverified } = await review(model, text)
  const readCheck = (key: string, title: string, mistakes: typeof spelling): Check => {
    const found = mistakes.filter(
      ({ words, better }) => words !== better && Object.values(text.parts).some((part) => part.includes(words)),
    )
    const note = model.name
      ? found.map(({ words, better }) => `به‌جای «${words}»، «${better}»`).join('؛ ')
      : nobodyHasRead
    return { key, title, status: note ? 'attention' : 'good', note }
  }
  const checks = [
    ...countedChecks(text),
    readCheck('spelling', 'نگارش', spelling),
    readCheck('wording', 'جمله‌بندی', wording),
  ]
  return {
    checks: checks.map(({ key, title, status, note }) => ({ key, title, status, note })),
    notices: checks.flatMap(({ part, fix, note }) => (fix ? [{ part, fix, message: note }] : [])),
    // What the user has written in by hand needs no doubt.
    unverified: unverified.filter((sentence) => text.parts.body!.includes(sentence) && text.drafted.includes(sentence)),
  }
}
