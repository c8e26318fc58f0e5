import { z } from 'zod'
import { optionsOf } from '#backend/ai/hub/options.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { aiTool } from '../ai-tool.ts'
import { failedRun, unchangedRun } from '../failed-run.ts'
import type { ToolUploads } from '../uploads.ts'
import { goesOnIn } from './handoffs.ts'
import { closedLink, formInput, sourceInput, textSource } from './text-source.ts'
import { summary } from './written-summary.ts'

export const summarizer = (model: LanguageModel, uploads: ToolUploads) =>
  aiTool({
    slug: 'summarizer',
    name: 'خلاصه‌ساز',
    description: 'متن بلند، مقالهٔ اینترنتی یا فایل را در چند جمله خلاصه می‌کند.',
    summary: 'خلاصهٔ متن، لینک یا فایل در چند جمله',
    icon: 'summary',
    resultKind: 'text',
    guestRuns: 2,
    price: 'هر متن یا لینک 4 اعتبار، هر فایل 6 اعتبار، باز هم کوتاه‌تر 1 اعتبار',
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
          choices: optionsOf({ paragraph: 'یک بند', points: 'نکته‌ها' }),
        },
      ],
      input_types: optionsOf({ text: 'متن', url: 'لینک', file: 'فایل' }),
      files: { types: ['pdf', 'docx', 'txt', 'md'], max_mb: 10, max_pages: 50 },
      refinements: [{ key: 'shorter', label: 'باز هم کوتاه‌تر' }],
      feedback_reasons: optionsOf({
        missing: 'نکتهٔ مهمی جا مانده است',
        long: 'هنوز بلند است',
        wrong: 'با متن نمی‌خواند',
      }),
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
        members: { input: text, document_id: input.document_id ?? null },
        async finish(run) {
          const isList = input.refine_of ? text.startsWith('• ') : input.style === 'points'
          const output = await summary(model, text, isList)
          if (!output) return failedRun(closedLink)
          if (output === text) return unchangedRun()
          return {
            output,
            result: { source: source ?? null },
            ...goesOnIn(run, 'presentation_builder', 'natural_translator', 'text_to_speech'),
          }
        },
      }
    },
  })
