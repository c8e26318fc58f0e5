import { optionsOf } from '#backend/ai/hub/options.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { nobodyHasRead } from '#backend/ai/model/sample-of.ts'
import { aiTool } from '../ai-tool.ts'
import { failedRun, unchangedRun } from '../failed-run.ts'
import { refuseLong } from '../refuse-long.ts'
import type { ToolUploads } from '../uploads.ts'
import { goesOnIn } from './handoffs.ts'
import { changesBetween } from './text-changes.ts'
import { formInput, textSource } from './text-source.ts'
import { corrected, corrections, isUnread, type Manner, rewritten } from './written-text.ts'

const maxChars = (isGuest: boolean) => (isGuest ? 1000 : 5000)

export const spellChecker = (model: LanguageModel, uploads: ToolUploads) =>
  aiTool({
    slug: 'persian_spell_checker',
    name: 'ویرایش و غلط‌گیری فارسی',
    description: 'غلط‌های املایی، نیم‌فاصله‌ها و نشانه‌گذاری متن شما را درست می‌کند و هر تغییر را نشان می‌دهد.',
    summary: 'غلط‌ها و نیم‌فاصله‌ها را درست می‌کند',
    icon: 'spellcheck',
    resultKind: 'text_with_changes',
    guestRuns: 3,
    price: 'هر متن 2 اعتبار',
    definition: (isGuest) => ({
      submit_label: 'ویرایش کن',
      busy_label: 'در حال بررسی متن…',
      controls: [
        {
          key: 'text',
          type: 'textarea',
          label: 'متن',
          placeholder: 'متن خود را اینجا بنویسید یا بچسبانید…',
          min_chars: 2,
          max_chars: maxChars(isGuest),
        },
        {
          key: 'corrections',
          type: 'toggles',
          label: 'چه چیزهایی درست شود؟',
          items: [
            { key: 'spacing', label: 'فاصله و نیم‌فاصله', default: true },
            { key: 'punctuation', label: 'نشانه‌گذاری', default: true },
          ],
        },
      ],
      change_types: { spelling: 'املا', spacing: 'فاصله', punctuation: 'نشانه‌گذاری' },
      refinements: optionsOf({ formal: 'رسمی‌تر', friendly: 'خودمانی‌تر', shorter: 'کوتاه‌تر' }),
      feedback_reasons: optionsOf({
        missed: 'غلطی جا مانده است',
        wrong: 'درست را غلط کرده است',
        meaning: 'معنی عوض شده است',
      }),
    }),
    input: formInput,
    start(input, context) {
      const { text } = textSource(input, context, uploads)
      refuseLong('text', text, maxChars(!context.owner.customer))
      const wanted = corrections.filter((kind) => input.options?.[kind] !== false)
      return {
        credits: 2,
        members: { input: text },
        async finish(run) {
          const further = goesOnIn(run, 'persian_rewriter', 'natural_translator', 'text_to_speech')
          if (input.refinement) {
            const output = await rewritten(model, text, { manners: [input.refinement as Manner] })
            return output === text ? unchangedRun() : { output, ...further }
          }
          const { text: output } = await corrected(model, { text }, wanted)
          if (isUnread(model, { text }, { text: output })) return failedRun(nobodyHasRead)
          const changes = changesBetween(text, output)
          const result = {
            changes,
            stats: { total_changes: changes.length },
            ...(!model.name && { source: { name: `اصلاح خودکار؛ ${nobodyHasRead}` } }),
          }
          return { output, result, ...(changes.length === 0 && { credits: 0 }), ...further }
        },
      }
    },
  })
