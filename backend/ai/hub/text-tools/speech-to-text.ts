import { z } from 'zod'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { refuse } from '#backend/core/answers.ts'
import { aiTool } from '../ai-tool.ts'
import { failedRun, unchangedRun } from '../failed-run.ts'
import type { ToolUploads } from '../uploads.ts'
import { goesOnIn } from './handoffs.ts'
import { notHeard, sampleRecordings } from './sample-texts.ts'
import { formInput, textSource } from './text-source.ts'
import { summary } from './written-summary.ts'

export const speechToText = (model: LanguageModel, uploads: ToolUploads) =>
  aiTool({
    slug: 'speech_to_text',
    name: 'تبدیل صدا به متن',
    description: 'صدای ضبط‌شده یا فایل صوتی را به متن فارسی مرتب تبدیل می‌کند.',
    summary: 'متن مرتب از صدا و فایل صوتی',
    icon: 'audio',
    resultKind: 'text',
    guestRuns: 1,
    price: model.canHear ? 'هر فایل صوتی 12 اعتبار' : undefined,
    definition: (isGuest) => ({
      submit_label: 'به متن تبدیل کن',
      busy_label: 'در حال گوش دادن…',
      controls: [],
      audio: {
        formats: ['mp3', 'm4a', 'wav', 'ogg', 'aac', 'webm'],
        max_mb: 25,
        max_minutes: isGuest ? 2 : 30,
        record: true,
        upload_path: '/ai/audio',
      },
      refinements: [{ key: 'shorter', label: 'فقط نکته‌های اصلی' }],
    }),
    input: { ...formInput, audio_id: z.string().nullish() },
    start(input, context) {
      if (input.refine_of) {
        const { text } = textSource(input, context, uploads)
        return {
          credits: 2,
          async finish(run) {
            const output = await summary(model, text, true)
            return !output || output === text ? unchangedRun() : { output, ...goesOnIn(run, 'summarizer') }
          },
        }
      }
      if (!input.audio_id) refuse('audio_id', 'صدایی ضبط کنید یا فایل صوتی انتخاب کنید.')
      const recording = uploads.findRecording(context.owner, input.audio_id)
      return {
        // Nobody pays for the sample that stands for what can't be heard.
        credits: model.canHear ? 12 : 0,
        stages: [
          { key: 'queued', label: 'در صف', seconds: 3 },
          { key: 'transcribing', label: 'در حال تبدیل به متن', seconds: 8 },
        ],
        hasProgress: true,
        async finish(run) {
          const output = model.canHear ? await model.hear(recording) : `${notHeard}\n\n${sampleRecordings[0]}`
          if (!output.trim()) return failedRun('در این صدا حرفی شنیده نشد.')
          return { output, ...goesOnIn(run, 'summarizer', 'persian_spell_checker', 'natural_translator') }
        },
      }
    },
  })
