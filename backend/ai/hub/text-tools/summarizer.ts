import { z } from 'zod'
import { aiTool } from '../ai-tool.ts'
import { failedRun } from '../failed-run.ts'
import type { ToolUploads } from '../uploads.ts'
import { goesOnIn } from './handoffs.ts'
import { sentencesOf } from './rewrite-text.ts'
import { inBrief, shorterSummaryOf, whatIsGone } from './summarize-text.ts'
import { formInput, sourceInput, textSource } from './text-source.ts'

const notSure =
  'این متن را نمی‌توانیم با اطمینان خلاصه کنیم: ممکن بود چیز مهمی از آن بیفتد. خلاصه‌ای نساختیم و اعتباری کسر نشد. اگر فقط بخشی از آن را می‌خواهید، همان بخش را تنها بگذارید.'
const fewSentences =
  'این متن چند جمله بیشتر ندارد و خلاصه نمی‌خواهد؛ اعتباری کسر نشد. اگر متن بلند است، جمله‌ها را با نقطه از هم جدا کنید.'
const shortEnough = 'این خلاصه دیگر کوتاه‌تر نمی‌شود؛ اعتباری کسر نشد.'

/** What somebody has written to others they know better than we do. */
const freeNote = 'در پیام، نامه و گزارش هر جزء ممکن است لازم باشد؛ پیش از استفاده با متن مقایسه کنید. اعتباری کسر نشد.'

export const summarizer = (uploads: ToolUploads) =>
  aiTool({
    slug: 'summarizer',
    name: 'خلاصه‌ساز',
    description: 'متن بلند، مقالهٔ اینترنتی یا فایل را در چند جمله خلاصه می‌کند.',
    summary: 'خلاصهٔ متن، لینک یا فایل در چند جمله',
    icon: 'summary',
    resultKind: 'text',
    guestRuns: 2,
    price: 'هر متن یا لینک 4 اعتبار، هر فایل 6 اعتبار، باز هم کوتاه‌تر 1 اعتبار؛ خلاصهٔ پیام، نامه و گزارش رایگان',
    definition: (isGuest) => ({
      submit_label: 'خلاصه کن',
      busy_label: 'در حال خلاصه کردن…',
      controls: [
        {
          key: 'text',
          type: 'textarea',
          label: 'متن',
          placeholder: 'متن بلند خود را اینجا بچسبانید…',
          min_chars: 50,
          max_chars: isGuest ? 3000 : 20_000,
        },
        {
          key: 'style',
          type: 'choice',
          display: 'segmented',
          label: 'شکل خلاصه',
          default: 'paragraph',
          choices: [
            { key: 'paragraph', label: 'یک بند' },
            { key: 'points', label: 'نکته‌ها' },
          ],
        },
      ],
      input_types: [
        { key: 'text', label: 'متن' },
        { key: 'url', label: 'لینک' },
        { key: 'file', label: 'فایل' },
      ],
      files: { types: ['pdf', 'docx', 'txt', 'md'], max_mb: 10, max_pages: 50 },
      refinements: [{ key: 'shorter', label: 'باز هم کوتاه‌تر' }],
      feedback_reasons: [
        { key: 'missing', label: 'نکتهٔ مهمی جا مانده است' },
        { key: 'long', label: 'هنوز بلند است' },
        { key: 'wrong', label: 'با متن نمی‌خواند' },
      ],
    }),
    input: { ...formInput, ...sourceInput, style: z.enum(['paragraph', 'points']).optional() },
    start(input, context) {
      const { text, source } = textSource(input, context, uploads)
      const isFile = source?.pages !== undefined && !input.refine_of
      return {
        credits: input.refine_of ? 1 : isFile ? 6 : 4,
        // A whole file takes its time; the application reads the run again later.
        stages: isFile
          ? [
              { key: 'queued', label: 'در صف', seconds: 3 },
              { key: 'reading', label: 'در حال خواندن فایل', seconds: 4 },
              { key: 'writing', label: 'در حال نوشتن خلاصه', seconds: 4 },
            ]
          : [],
        hasProgress: true,
        says: { relation: 'less', source: text },
        members: { input: text, document_id: input.document_id ?? null },
        finish(run) {
          const isPoints = input.style === 'points' || /^• /m.test(text)
          const plain = text.replace(/^• /gm, '')
          const {
            sentences,
            isForAll = true,
            leftOut,
          } = input.refinement ? { sentences: shorterSummaryOf(plain) } : (inBrief(plain) ?? {})
          if (!sentences) {
            const isShort = sentencesOf(text).length < 4
            return failedRun(input.refinement ? shortEnough : isShort ? fewSentences : notSure)
          }
          const gone = leftOut ? whatIsGone(plain, sentences.join(' '), leftOut) : []
          return {
            output: isPoints ? sentences.map((line) => `• ${line}`).join('\n') : sentences.join(' '),
            ...(!isForAll && { credits: 0 }),
            result: {
              source: source ?? null,
              notes: [...gone, ...(isForAll ? [] : [freeNote])],
            },
            ...goesOnIn(run, 'presentation_builder', 'natural_translator', 'text_to_speech'),
          }
        },
      }
    },
  })
