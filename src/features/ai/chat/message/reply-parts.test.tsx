/*
 * Checks the small parts around a reply's text: its status line, the summary of facts, attachment
 * sizes, the notice after a failure, pictures, suggestions and sources. Parts that are plain
 * functions are compared by value, while components are rendered to static markup and searched for
 * the words a reader would see. The samples come from the same helpers as the demos, so each case
 * names only what differs from the defaults.
 */
import { renderToStaticMarkup } from 'react-dom/server'
import { expect, test } from 'vitest'
import { copyText } from '#core/theme/copy-text.ts'
import type { ReplyProgress } from '../records/reply-progress.ts'
import { attachmentSizeText } from './AttachmentCard.tsx'
import { splitMarkdownBlocks } from './blocks/split-markdown-blocks.ts'
import { answer, growing } from './demo/sample-messages.ts'
import { generatedPictures } from './GeneratedImages.tsx'
import { replyFacts } from './ReplyActions.tsx'
import { ReplyNotice } from './ReplyNotice.tsx'
import { replyStatusText } from './reply-status.ts'
import { SourcesList } from './SourcesList.tsx'
import { SuggestedActions } from './SuggestedActions.tsx'

const nothing = () => {}

// The cases fix which fact wins: a failed research hides the 4 sources, and known sources hide the
// model. An unknown stage falls back to the general search text, and a count of 0 is left out.
// Writing gives null because one block is already drawn.
test.each<[Partial<ReplyProgress>, string | null]>([
  [{ phase: 'accepted' }, 'در حال انتخاب مدل مناسب…'],
  [{ phase: 'accepted', modelName: 'X' }, 'در حال آماده‌سازی پاسخ…'],
  [{ phase: 'accepted', sources: 4 }, '4 منبع بررسی شد؛ در حال آماده‌سازی پاسخ…'],
  [
    { phase: 'accepted', sources: 4, researchFailed: true },
    'دسترسی به منابع آنلاین با مشکل روبه‌رو شد؛ پاسخ بدون اطلاعات به‌روز آماده می‌شود.',
  ],
  [{ phase: 'researching', researchStage: 'reading', found: 3 }, 'در حال خواندن صفحه‌ها… (3 منبع)'],
  [{ phase: 'researching', researchStage: 'new-stage', found: 0 }, 'در حال جست‌وجو…'],
  [{ phase: 'writing' }, null],
])('a reply that is at %j says %s', (progress, text) => {
  expect(replyStatusText(growing(progress), splitMarkdownBlocks('سلام'))).toBe(text)
})

// In the first text the row under the header is unfinished, so no block can be drawn yet and the
// status stays. In the second the table is established and a row has begun, which is enough to end
// it.
test.each([
  ['| نام | قیمت |\n|---|--', 'در حال نوشتن…'],
  ['| نام | قیمت |\n|---|---|\n| چای', null],
])('while nothing of %j can be drawn, the reply says that it is being written', (text, status) => {
  expect(replyStatusText(growing({ phase: 'writing', text }), splitMarkdownBlocks(text, true))).toBe(status)
})

// Parts of a credit count as a whole one, so 0.2 becomes 1 and 2.5 becomes 3, also when written
// with Persian digits. Zeros leave their part out altogether.
test.each([
  [{ versionIndex: 2, versionTotal: 3, durationMs: 1500, chargedCredits: '0.2' }, 'نسخهٔ 2 از 3 · 1.5 ثانیه · 1 اعتبار'],
  [{ durationMs: 0, chargedCredits: '0' }, ''],
  [{ chargedCredits: '۲٫۵' }, '3 اعتبار'],
])('%j is summed up as "%s"', (change, facts) => {
  expect(replyFacts(answer('', change), copyText)).toBe(facts)
})

// The unit changes exactly at 1,048,576 bytes: one byte less is still given in KB and rounds to
// 1024. A single byte shows as 1 KB, not 0.
test.each([
  [1, '1 KB'],
  [1_048_575, '1024 KB'],
  [1_048_576, '1.0 MB'],
  [1_572_864, '1.5 MB'],
])('%i bytes are %s', (bytes, text) => {
  expect(attachmentSizeText(bytes)).toBe(text)
})

test.each([
  ['failed', true],
  ['connection_lost', false],
  ['request_under_review', false],
])('after "%s" another try is offered: %s', (failureCode, isOffered) => {
  const message = answer('', { failureCode, failureText: 'نشد' })
  const markup = renderToStaticMarkup(<ReplyNotice message={message} busy={false} onRetry={nothing} />)
  expect(markup.includes('تلاش دوباره')).toBe(isOffered)
})

test('a picture shows once, whether it was just made or is already stored', () => {
  const stored = { id: 'a', name: '', kind: 'document', type: 'file', mimeType: 'image/png', sizeBytes: 0 }
  const made = { id: 'a', width: 300, height: 200 }
  // `a` comes three times, twice as made and once as stored, and is kept once with the ratio of
  // the made one, 300 / 200 = 1.5. Sides of 0 give no ratio instead of a division by zero, and a
  // stored file has no sides to divide.
  expect(generatedPictures([made, made, { id: 'b', width: 0, height: 0 }], [stored, { ...stored, id: 'c' }])).toEqual([
    { id: 'a', ratio: 1.5 },
    { id: 'b', ratio: undefined },
    { id: 'c', ratio: undefined },
  ])
})

test('four actions are offered, insights not counted', () => {
  const suggestions = ['insight', 'action', 'action', 'other', 'action', 'action'].map((type, index) => ({
    id: `${index}`,
    label: `label ${index}`,
    type,
    requiresConfirmation: false,
  }))
  const markup = renderToStaticMarkup(<SuggestedActions suggestions={suggestions} busy={false} onSelect={nothing} />)
  // Of six suggestions the first is an insight; it shows beside the four actions, and the fifth
  // action, `label 5`, is dropped.
  expect(markup.match(/label \d/g)).toEqual(['label 0', 'label 1', 'label 2', 'label 3', 'label 4'])
})

test('a source without a number shows its place, one without a domain its title', () => {
  const source = { url: 'https://a.example', title: 'Title', domain: 'a.example', index: null }
  const markup = renderToStaticMarkup(
    <SourcesList citations={[{ ...source, index: 7 }, source, { ...source, domain: null }]} />,
  )
  // The pattern takes only text that fills the space between two tags: one digit, or a word with
  // dots. A source's own index 7 is kept, while the others get their places in the list, 2 and 3.
  expect(markup.match(/(?<=>)(?:\d|[\w.]+)(?=<)/g)).toEqual(['7', 'a.example', '2', 'a.example', '3', 'Title'])
})
