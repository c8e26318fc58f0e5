/*
 * Shows a whole conversation made of fixed samples, so that the looks of a message can be compared
 * on one page: finished, failed, stopped and streaming replies, questions with attachments,
 * suggestions, and the stages before a text arrives. The samples are built once, outside the
 * component. Pictures need no server: the component draws them itself and puts them into the
 * preview cache under the ids that the samples use.
 */
import { useState } from 'react'
import { useContainer } from '#core/state/react.ts'
import { Column } from '#ui/layout/Column.tsx'
import { attachmentPreviewCacheProvider } from '../../attachment-preview-cache.ts'
import { AssistantMessageBubble } from '../AssistantMessageBubble.tsx'
import { UserMessageBubble } from '../UserMessageBubble.tsx'
import longReply from './long-reply.md?raw'
import { answer, growing, question } from './sample-messages.ts'

export const title = 'Messages of a chat'

/**
 * Without a size both sides are 0, which the picture list treats as an unknown ratio.
 */
const picture = (id: string, width = 0, height = 0) => ({ id, width, height })
/**
 * The size is 1.5 times 1,048,576 bytes, which a card shows as "1.5 MB".
 */
const file = (id: string, name: string, kind: string) => ({ id, name, kind, mimeType: null, sizeBytes: 1_572_864 })
const citation = (domain: string, title: string) => ({ url: `https://${domain}`, domain, title, index: null })
const suggestion = (id: string, label: string, type = 'action') => ({ id, label, type, requiresConfirmation: false })

/**
 * The order counts: the component picks the first two by index, to set them between fitting
 * questions, and draws the rest in a row from the third on. An answer added at the front would
 * shift both.
 */
const replies = [
  answer(longReply, {
    durationMs: 8400,
    chargedCredits: '2.4',
    versionIndex: 2,
    versionTotal: 2,
    citations: [
      citation('nextjs.org', 'Next.js documentation'),
      citation('learn.microsoft.com', 'Blazor'),
      citation('jobinja.ir', 'آگهی‌های شغلی'),
    ],
  }),
  answer('این هم لوگوی پیشنهادی برای کافه. رنگ سبز را از منوی فعلی شما گرفته‌ام.', {
    images: [picture('logo', 1024, 768)],
    chargedCredits: '12',
  }),
  answer('', { status: 'failed', failureCode: 'failed', failureText: 'پاسخی برای این پیام ساخته نشد.' }),
  answer('سه روز برای دیدن شیراز کافی است. روز نخست را به', {
    status: 'failed',
    failureCode: 'connection_lost',
    failureText: 'اتصال در میانهٔ پاسخ قطع شد. آخرین وضعیت گفت‌وگو را دریافت می‌کنیم.',
  }),
  answer('روز نخست را به باغ ارم', { status: 'pending', stopped: true }),
  answer('روز نخست را به باغ ارم و', { status: 'streaming' }),
]

/**
 * These reach each branch of `replyStatusText`. The last has text whose code fence is still open,
 * as it is in the middle of a stream.
 */
const phases = [
  growing({ phase: 'sending' }),
  growing({ phase: 'accepted' }),
  growing({ phase: 'thinking', modelName: 'Fable' }),
  growing({ phase: 'researching', modelName: 'Fable', researchStage: 'reading', found: 3 }),
  growing({ phase: 'generatingImage', modelName: 'Luna', imageReply: true }),
  growing({ phase: 'writing', modelName: 'Luna' }),
  growing({ phase: 'writing', modelName: 'Luna', text: 'برای نصب این دستور را بزنید:\n\n```bash\nnpm install' }),
]

export default function ChatMessagesDemo() {
  const container = useContainer()
  const [retries, setRetries] = useState(0)
  // A state initializer is used for its timing, and its value is ignored. It runs while this
  // component is first rendered, before the bubbles below it, so they find their previews at once;
  // an effect would run only after that first drawing. The ids must match those given to `picture`
  // and `file` above.
  useState(() => {
    const previews = container.read(attachmentPreviewCacheProvider)
    for (const [id, hue] of [
      ['logo', 160],
      ['a', 30],
      ['b', 210],
      ['c', 320],
    ] as const)
      previews.add(id, drawing(hue))
  })
  return (
    <Column gap={24}>
      <UserMessageBubble message={question('برای فروشگاه اینترنتی کوچکم Next.js بهتر است یا Blazor؟')} />
      <AssistantMessageBubble reply={replies[0]!} isLatest onRegenerate={() => {}} onSuggestion={() => {}} />
      <UserMessageBubble
        message={question('با این سه عکس یک لوگو بساز.', {
          uploadedFiles: [file('a', 'a.png', 'image'), file('b', 'b.png', 'image'), file('c', 'c.png', 'image')],
        })}
      />
      <AssistantMessageBubble reply={replies[1]!} />
      <UserMessageBubble message={question('', { uploadedFiles: [file('a', 'a.png', 'image')] })} />
      <UserMessageBubble
        message={question('Summarise the contract, please.', {
          uploadedFiles: [file('p', 'rental-contract-final-2026.pdf', 'document')],
        })}
      />
      <AssistantMessageBubble
        reply={answer('The rent rises by **12%** a year; you may end the contract with 60 days’ notice.', {
          suggestions: [
            suggestion('i', 'این قرارداد بند فسخ یک‌طرفه دارد.', 'insight'),
            suggestion('1', 'ترجمه به فارسی'),
            suggestion('2', 'نوشتن نامهٔ فسخ'),
            suggestion('3', 'Compare with last year'),
          ],
        })}
        isLatest
        onRegenerate={() => {}}
        onSuggestion={() => {}}
      />
      {replies.slice(2).map((reply, index) => (
        <AssistantMessageBubble key={index} reply={reply} isLatest onRetry={() => setRetries(retries + 1)} />
      ))}
      {phases.map((reply, index) => (
        <AssistantMessageBubble key={index} reply={reply} questionDirection="rtl" />
      ))}
    </Column>
  )
}

/**
 * Makes a picture that differs only by its hue: 160 gives a dark green ground with a lighter green
 * circle in the middle. At 400 by 300 it has the same 4:3 shape as the 1024 by 768 declared for
 * the logo. The namespace and the MIME type are both needed for a browser to show the blob as an
 * image.
 */
function drawing(hue: number): Blob {
  const shapes = `<rect width="400" height="300" fill="hsl(${hue} 45% 24%)"/><circle cx="200" cy="150" r="90" fill="hsl(${hue} 70% 62%)"/>`
  return new Blob([`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 300">${shapes}</svg>`], {
    type: 'image/svg+xml',
  })
}
