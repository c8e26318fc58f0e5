import { z } from 'zod'
import { optionsOf } from '#backend/ai/hub/options.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { aiTool } from '../ai-tool.ts'
import { unchangedRun } from '../failed-run.ts'
import { keysOf, labelOf } from '../options.ts'
import type { ToolUploads } from '../uploads.ts'
import { goesOnIn } from './handoffs.ts'
import { formInput, textSource } from './text-source.ts'
import { type Manner, rewritten } from './written-text.ts'

const tones = optionsOf({ formal: 'رسمی', friendly: 'خودمانی', simple: 'ساده' })
const readers = optionsOf({ manager: 'مدیر', customer: 'مشتری', teacher: 'استاد' })

export const rewriter = (model: LanguageModel, uploads: ToolUploads) =>
  aiTool({
    slug: 'persian_rewriter',
    name: 'بازنویسی متن',
    description: 'همان حرف را با لحن و اندازه‌ای که می‌خواهید از نو می‌نویسد.',
    summary: 'همان حرف، با لحن و اندازهٔ دلخواه',
    icon: 'essay',
    resultKind: 'text',
    guestRuns: 2,
    price: 'هر متن 3 اعتبار',
    definition: (isGuest) => ({
      notice: 'نام‌ها و عددها همان می‌مانند که نوشته‌اید.',
      submit_label: 'بازنویسی کن',
      busy_label: 'در حال بازنویسی…',
      controls: [
        {
          key: 'text',
          type: 'textarea',
          label: 'متن',
          placeholder: 'متنی را که می‌خواهید بهتر شود بنویسید…',
          min_chars: 10,
          max_chars: isGuest ? 1000 : 6000,
        },
        {
          key: 'tone',
          type: 'choice',
          display: 'segmented',
          label: 'لحن',
          default: 'formal',
          choices: tones,
        },
        {
          key: 'options.length',
          type: 'choice',
          label: 'اندازه',
          choices: [
            { key: 'same', label: 'همین اندازه' },
            { key: 'shorter', label: 'کوتاه‌تر', description: 'تعارف‌ها و تکرارها کنار می‌روند.' },
          ],
        },
        {
          key: 'format',
          type: 'toggles',
          label: 'شکل متن',
          items: [{ key: 'list', label: 'هر نکته در یک خط' }],
        },
        {
          key: 'options.audience',
          type: 'select',
          group: 'advanced',
          label: 'برای چه کسی؟',
          default: 'anyone',
          choices: [{ key: 'anyone', label: 'فرقی نمی‌کند' }, ...readers],
        },
        {
          key: 'title',
          type: 'text',
          group: 'advanced',
          label: 'عنوان (اختیاری)',
          placeholder: 'مثلاً درخواست مرخصی',
          max_chars: 80,
        },
      ],
      refinements: optionsOf({ shorter: 'کوتاه‌تر', formal: 'رسمی‌تر', friendly: 'خودمانی‌تر' }),
      feedback_reasons: optionsOf({ tone: 'لحن مناسب نیست', meaning: 'معنی عوض شده است' }),
    }),
    input: {
      ...formInput,
      tone: keysOf(tones).optional(),
      title: z.string().max(80).optional(),
    },
    start(input, context) {
      const { text } = textSource(input, context, uploads)
      const { length, list, audience } = input.options ?? {}
      const manners: Manner[] = [input.tone ?? 'formal', ...(length === 'shorter' ? (['shorter'] as const) : [])]
      return {
        credits: 3,
        members: { input: text },
        async finish(run) {
          const output = await (input.refinement
            ? rewritten(model, text, { manners: [input.refinement as Manner] })
            : rewritten(model, text, {
                manners,
                reader: labelOf(readers, String(audience)) ?? undefined,
                title: input.title,
                isList: Boolean(list),
              }))
          if (output === text) return unchangedRun()
          return { output, ...goesOnIn(run, 'natural_translator', 'text_to_speech') }
        },
      }
    },
  })
