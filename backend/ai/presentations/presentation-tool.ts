import { z } from 'zod'
import { type AiTool, aiTool, type ToolContext } from '#backend/ai/hub/ai-tool.ts'
import { failedRun } from '#backend/ai/hub/failed-run.ts'
import { keysOf } from '#backend/ai/hub/options.ts'
import type { ToolUploads } from '#backend/ai/hub/uploads.ts'
import { isPersianInLatin, persianLettersWanted } from '#backend/ai/hub/words/latin-persian.ts'
import { fail, refuse } from '#backend/core/answers.ts'
import { newId } from '#backend/core/ids.ts'
import type { RunPlan } from '#backend/core/runs.ts'
import { readableLength, upTo } from './limited-text.ts'
import { aspectRatios, fonts, presentationOptions, slideLimits, textLimits, themes } from './options.ts'
import type { Presentation, Presentations, Settings } from './presentations.ts'
import { runText } from './run-text.ts'
import type { DeckDraft } from './slide-content.ts'
import { deckAsWished, mostWished } from './text/deck-wishes.ts'
import { heldSlides } from './text/held-slides.ts'
import { languageOf } from './text/passages.ts'
import { withNotesAfter } from './text/speaker-notes.ts'
import { audiences, isAdvice, presentationTypes } from './text/topics/frames.ts'
import { slidesOfTopic } from './text/topics/slides-of-topic.ts'
import { madeAnew } from './text/wishes.ts'

const input = {
  action: z.enum(['outline', 'quick', 'generate', 'slide']),
  input_type: z.enum(['text', 'topic', 'file']).optional(),
  topic: upTo(300).optional(),
  text: z.string().optional(),
  document_id: z.string().optional(),
  source_run: z.string().optional(),
  instruction: upTo(300).optional(),
  presentation_id: z.string().optional(),
  slide_id: z.string().optional(),
  outline: z
    .strictObject({
      title: upTo(textLimits.title),
      subtitle: upTo(textLimits.subtitle),
      slides: z
        .array(
          z.strictObject({
            id: z.string().optional(),
            layout: z.string(),
            title: upTo(textLimits.title),
            points: z.array(z.string()),
          }),
        )
        .min(1)
        .max(slideLimits.max),
    })
    .optional(),
  slides_count: z.int().min(slideLimits.min).max(slideLimits.max).optional(),
  audience: keysOf(audiences).optional(),
  presentation_type: keysOf(presentationTypes).optional(),
  language: z.literal('source').optional(),
  theme: keysOf(themes).optional(),
  font: keysOf(fonts).optional(),
  speaker_notes: z.boolean().optional(),
  aspect_ratio: keysOf(aspectRatios).optional(),
}

type Input = z.output<z.ZodObject<typeof input>>

const stage = (key: string, label: string, seconds: number) => ({ key, label, seconds })
const planning = stage('planning', 'در حال چیدن ساختار ارائه', 3)
const writing = [stage('writing', 'در حال نوشتن اسلایدها', 4), stage('designing', 'در حال چیدن اسلایدها', 2)]

const outlineCredits = 2
const frameCredits = 0

const maxChars = (isGuest: boolean) => (isGuest ? 6000 : 40_000)

const settingsOf = (request: Input): Settings => ({
  theme: request.theme ?? 'professional',
  font: request.font ?? 'vazirmatn',
  aspectRatio: request.aspect_ratio ?? '16:9',
  hasNotes: request.speaker_notes ?? true,
})

/** Plans presentations, makes their slides, and makes one of them anew. */
export function presentationTool(presentations: Presentations, uploads: ToolUploads): AiTool {
  /** Looks the source up at once, so that a missing one is refused, and reads it later; or says why there are no slides. */
  const openSource = (request: Input, { owner, earlier }: ToolContext): (() => DeckDraft | string) => {
    const { instruction: focus = '' } = request
    const most = Math.min(mostWished(focus) ?? request.slides_count ?? slideLimits.default, slideLimits.max)
    if (request.input_type === 'topic') {
      const topic = request.topic?.trim() ?? ''
      if (!topic) refuse('topic', 'موضوع ارائه را بنویسید.')
      const { presentation_type: type, audience } = request
      return () => {
        if (isPersianInLatin(topic)) return persianLettersWanted
        const deck = slidesOfTopic(topic, { most, type, audience, focus })
        const wished = deckAsWished(deck, focus)
        return deck.isDraft && typeof wished === 'string' ? deck : wished
      }
    }
    if (request.input_type === 'file') {
      const { text, name } = uploads.readDocument(owner, request.document_id ?? '')
      return () => heldSlides(text, { most, focus, name: name.replace(/\.\w+$/, '').replaceAll('_', ' ') })
    }
    const typed = request.text?.trim() ?? ''
    if (readableLength(typed) > maxChars(!owner.customer)) refuse('text', 'متن از حد مجاز بلندتر است.')
    const text = typed || (request.source_run ? runText(earlier(request.source_run)) : '')
    if (!text) refuse('text', 'متنی که ارائه از آن ساخته شود را وارد کنید.')
    return () => heldSlides(text, { most, focus })
  }

  /** Takes the job on, has the presentation show that, and answers with it once it is there. */
  const planFor = (
    presentation: Presentation,
    plan: Pick<RunPlan, 'stages' | 'credits'>,
    work: () => string | { credits?: number },
  ): RunPlan => ({
    ...plan,
    begin(run) {
      presentation.run = run
      presentations.keep(presentation)
    },
    finish() {
      // It may have been deleted meanwhile.
      presentations.find(presentation.owner, presentation.id)
      const made = work()
      presentation.run = undefined
      if (typeof made === 'string') return failedRun(made)
      const output = [presentation.title, ...(presentation.outline?.slides ?? []).map(({ title }) => title)].join('\n')
      return { output, result: { presentation: presentations.json(presentation) }, ...made }
    },
  })

  const fromSource = (request: Input, context: ToolContext): RunPlan => {
    const read = openSource(request, context)
    const isQuick = request.action === 'quick'
    // What a topic costs depends on what is known of it.
    const topic = request.input_type === 'topic' ? read() : undefined
    const isFrame = typeof topic === 'object' && topic.isDraft === true
    const presentation = presentations.create({ owner: context.owner, isFrame, ...settingsOf(request) })
    const plan = isQuick
      ? { stages: [planning, ...writing], credits: isFrame ? frameCredits : 12 }
      : { stages: [planning], credits: outlineCredits }
    return planFor(presentation, plan, () => {
      const draft = topic ?? read()
      if (typeof draft === 'string') {
        presentations.delete(presentation)
        return draft
      }
      presentations.plan(presentation, draft)
      if (isQuick) presentations.build(presentation)
      // What its user still has to write or to put right costs nothing.
      presentation.isFrame = draft.isDraft === true
      return presentation.isFrame ? { credits: frameCredits } : {}
    })
  }

  const fromOutline = (request: Input, { owner }: ToolContext): RunPlan => {
    const { outline, presentation_id: id } = request
    if (!outline) refuse('outline', 'دست‌کم یک اسلاید با عنوان لازم است.')
    const known = id ? presentations.find(owner, id) : presentations.withRowsOf(owner, outline)
    if (known) presentations.refuseBusy(known)
    // Only what was never built goes on by itself: slides are replaced where the user has them open.
    const goesOn = known && (id || !known.deck)
    const language = languageOf([outline.title, ...outline.slides.map(({ title }) => title)].join(' '))
    const presentation = goesOn
      ? known
      : presentations.create({ owner, language, isFrame: known?.isFrame ?? false, planned: new Map(known?.planned) })
    const credits = presentation.isFrame ? frameCredits : 10
    return planFor(presentation, { stages: writing, credits }, () => {
      const slides = outline.slides.map(({ id: rowId = newId('sld'), ...row }) => ({ ...row, id: rowId }))
      Object.assign(presentation, settingsOf(request), { outline: { ...outline, slides } })
      presentations.build(presentation)
      return {}
    })
  }

  const oneSlide = (request: Input, { owner }: ToolContext): RunPlan => {
    const presentation = presentations.find(owner, request.presentation_id ?? '')
    const deck = presentations.finished(presentation).content
    const slide = deck.slides.find(({ id }) => id === request.slide_id)
    if (!slide) fail('NOT_FOUND', 404, 'این اسلاید دیگر در ارائه نیست.')
    return planFor(presentation, { stages: writing.slice(0, 1), credits: 2 }, () => {
      const passage = presentation.planned.get(slide.id)?.passage ?? slide.notes
      const anew = madeAnew(slide, isAdvice(passage) ? '' : passage, request.instruction ?? '')
      if (typeof anew === 'string') return anew
      const slides = deck.slides.map((other) => (other === slide ? withNotesAfter(slide, anew, passage) : other))
      presentations.write(presentation, { ...deck, slides }, `ساخت دوبارهٔ «${slide.title}»`)
      return {}
    })
  }

  return aiTool({
    slug: 'presentation_builder',
    name: 'ساخت پاورپوینت',
    description: 'از متن، موضوع یا فایل شما اسلایدهای مرتب می‌سازد؛ ساختار را خودتان پیش از ساخت درست می‌کنید.',
    summary: 'اسلایدهای آماده از موضوع یا فایل شما',
    icon: 'slides',
    resultKind: 'presentation',
    place: 'presentation-maker',
    guestRuns: 3,
    price: 'ارائهٔ کامل 12 اعتبار، ساخت دوبارهٔ هر اسلاید 2 اعتبار؛ چارچوبی که خودتان پر می‌کنید رایگان است',
    definition: (isGuest) => ({
      submit_label: 'ساخت ساختار ارائه',
      busy_label: 'در حال ساخت ارائه…',
      controls: [{ key: 'text', type: 'textarea', label: 'متن', min_chars: 3, max_chars: maxChars(isGuest) }],
      input_types: [
        { key: 'text', label: 'متن' },
        { key: 'topic', label: 'موضوع' },
        { key: 'file', label: 'فایل' },
      ],
      files: { types: ['docx', 'pdf', 'txt', 'md'], max_mb: 20, max_pages: 100 },
      feedback_reasons: [
        { key: 'content', label: 'نکته‌های مهم نیامده بود' },
        { key: 'too_long', label: 'متن اسلایدها زیاد بود' },
        { key: 'layout', label: 'چیدمان مناسب نبود' },
        { key: 'off_topic', label: 'به موضوع من نمی‌خورد' },
      ],
      presentation: presentationOptions(isGuest),
    }),
    input,
    start(request, context) {
      if (request.action !== 'outline' && !context.owner.customer) {
        fail('AUTH_REQUIRED', 401, 'برای ساخت اسلایدها وارد حساب خود شوید.')
      }
      if (request.action === 'slide') return oneSlide(request, context)
      return request.action === 'generate' ? fromOutline(request, context) : fromSource(request, context)
    },
  })
}
