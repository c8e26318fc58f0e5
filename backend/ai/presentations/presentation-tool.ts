/*
 * Turns a request into a plan for a run: an outline from a source, slides from an outline, both at
 * once, or one slide made anew. `start` picks the way; each way checks and looks up what it needs
 * right away and leaves the slow work with the model to a function that `planFor` calls in
 * `finish`. They share the presentation object, which carries its run while that goes on and gets
 * its new content only once the model has answered. `ownWords` travels along as the text that
 * counts as the user's own.
 */
import { isDeepStrictEqual } from 'node:util'
import { z } from 'zod'
import { type AiTool, aiTool, type ToolContext } from '#backend/ai/hub/ai-tool.ts'
import { failedRun, unchangedRun } from '#backend/ai/hub/failed-run.ts'
import { keysOf, labelOf, optionsOf } from '#backend/ai/hub/options.ts'
import { refuseLong } from '#backend/ai/hub/refuse-long.ts'
import type { ToolUploads } from '#backend/ai/hub/uploads.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { fail, refuse } from '#backend/core/answers.ts'
import { newId } from '#backend/core/ids.ts'
import type { RunEnd, RunPlan } from '#backend/core/runs.ts'
import { upTo } from './limited-text.ts'
import {
  aspectRatios,
  audiences,
  fonts,
  presentationOptions,
  presentationTypes,
  slideLimits,
  textLimits,
  themes,
} from './options.ts'
import { pointsOf } from './outline.ts'
import type { Source } from './planned-deck.ts'
import { flagsOf, type Presentation, type Presentations, type Settings, slideOf } from './presentations.ts'
import { runText } from './run-text.ts'
import { changeSlide, rewordSlide } from './written-change.ts'
import { planDeck } from './written-plan.ts'
import { writeSlides } from './written-slides.ts'

/**
 * Only `action` is required, as each action needs other fields. What is missing for one is refused
 * by the function that handles it, with a message for that field.
 */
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

/**
 * An outline shows only this stage, slides from an outline or a single slide only the next, and
 * "quick" both in this order.
 */
const planning = { key: 'planning', label: 'در حال چیدن ساختار ارائه', seconds: 3 }
const writing = { key: 'writing', label: 'در حال نوشتن اسلایدها', seconds: 4 }

/**
 * Used for the form and for the check in `sourceOf`, so both name the same limit.
 */
const maxChars = (isGuest: boolean) => (isGuest ? 6000 : 40_000)

const settingsOf = (request: Input): Settings => ({
  theme: request.theme ?? 'professional',
  font: request.font ?? 'vazirmatn',
  aspectRatio: request.aspect_ratio ?? '16:9',
})

/**
 * Only an explicit `false` turns notes off, as `speaker_notes_default` tells the form.
 */
const hasNotes = (request: Input) => request.speaker_notes ?? true

/** Plans presentations, makes their slides, and makes one of them anew. */
export function presentationTool(presentations: Presentations, uploads: ToolUploads, model: LanguageModel): AiTool {
  // What the presentation is made from, by `input_type`; without one it is text. `fromSource`
  // calls this before it creates anything, so a refused request leaves no presentation behind.
  const sourceOf = (request: Input, { owner, earlier }: ToolContext): Source => {
    const { instruction, slides_count: count = slideLimits.default } = request
    // The title slide counts among those asked for: the default of 10 leaves 9 below it.
    const source = { topic: '', text: '', wishes: { 'wish for the presentation': instruction }, most: count - 1 }
    if (request.input_type === 'topic') {
      const topic = request.topic?.trim() ?? ''
      if (!topic) refuse('topic', 'موضوع ارائه را بنویسید.')
      // Audience and kind are passed on for a topic only; for a text or file they are ignored.
      const { presentation_type: type, audience } = request
      // Whoever hasn't chosen gets "general", which says nothing.
      const chosen = (options: { key: string; label: string }[], key: string | undefined) =>
        key === 'general' ? null : labelOf(options, key)
      const wishes = { listeners: chosen(audiences, audience), kind: chosen(presentationTypes, type), ...source.wishes }
      return { ...source, topic, wishes }
    }
    if (request.input_type === 'file') {
      const { text, name } = uploads.readDocument(owner, request.document_id ?? '')
      return { ...source, text, wishes: { ...source.wishes, 'name of the file': name } }
    }
    const typed = request.text?.trim() ?? ''
    // Measures what was typed, before the text of an earlier run may take its place.
    refuseLong('text', typed, maxChars(!owner.customer))
    // Typed text wins; an earlier run is read only when there is none.
    const text = typed || (request.source_run ? runText(earlier(request.source_run)) : '')
    if (!text) refuse('text', 'متنی که ارائه از آن ساخته شود را وارد کنید.')
    return { ...source, text }
  }

  // Removes a presentation that was created for a run which brought nothing. One that has an
  // outline or slides from before stays.
  const dropEmpty = (presentation: Presentation) => {
    if (!presentation.outline && !presentation.deck) presentations.delete(presentation)
  }

  /** Takes the job on, has the presentation show that, and answers with it once it is there, or as `work` ends it. */
  const planFor = (
    presentation: Presentation,
    plan: Pick<RunPlan, 'stages' | 'credits'>,
    work: () => Promise<RunEnd | undefined>,
  ): RunPlan => ({
    ...plan,
    begin(run) {
      presentation.run = run
      presentations.keep(presentation)
    },
    undo: () => dropEmpty(presentation),
    async finish() {
      const ended = await work()
      // It may have been deleted meanwhile.
      presentations.find(presentation.owner, presentation.id)
      // Cleared before the answer is built below, which would otherwise show the presentation as
      // still in work.
      presentation.run = undefined
      dropEmpty(presentation)
      // A failure or an unchanged slide ends here, after the clean-up, so that `dropEmpty` has run
      // for it as well.
      if (ended) return ended
      const output = [presentation.title, ...(presentation.outline?.slides ?? []).map(({ title }) => title)].join('\n')
      return { output, result: { presentation: presentations.json(presentation) } }
    },
  })

  const fromSource = (request: Input, context: ToolContext): RunPlan => {
    const source = sourceOf(request, context)
    const isQuick = request.action === 'quick'
    // A missing instruction joins as an empty line. The text of a file counts as the user's own
    // words too.
    const ownWords = [source.topic, source.text, request.instruction].join('\n')
    // Created before the run begins, so that `begin` has something to put the run on.
    const presentation = presentations.create({ owner: context.owner, source, ownWords, ...settingsOf(request) })
    // "quick" costs what its two halves cost apart: 2 for the outline and 10 for the slides.
    const plan = isQuick ? { stages: [planning, writing], credits: 12 } : { stages: [planning], credits: 2 }
    return planFor(presentation, plan, async () => {
      const { problem, leftOut, ...planned } = await planDeck(model, source, ownWords)
      if (problem) return failedRun(problem)
      // Set before `writeSlides` gets the source, so the writing knows what the plan has left out.
      source.leftOut = leftOut
      if (isQuick) {
        const slides = await writeSlides(model, source, planned, { hasNotes: hasNotes(request), ownWords })
        // `plan` runs first, being an argument, and `build` takes what it returns. The outline is
        // therefore there before the slides.
        presentations.build(presentation, presentations.plan(presentation, { ...planned, slides }))
      } else presentations.plan(presentation, planned)
      return undefined
    })
  }

  const fromOutline = (request: Input, { owner }: ToolContext): RunPlan => {
    const { outline, presentation_id: id } = request
    if (!outline) refuse('outline', 'دست‌کم یک اسلاید با عنوان لازم است.')
    // Without an id, the rows of the outline may still lead to the presentation they came from. If
    // they don't, `known` is undefined and a new one is created below.
    const known = id ? presentations.find(owner, id) : presentations.withRowsOf(owner, outline)
    if (known) presentations.refuseBusy(known)
    // Rows that came with an id keep it, since a slide shares the id of its row; added rows get a
    // new one.
    const slides = outline.slides.map(({ id: rowId = newId('sld'), ...row }) => ({ ...row, id: rowId }))
    const linesOf = (rows: typeof slides = []) => rows.flatMap(({ title, points }) => [title, ...points])
    const planned = new Set(linesOf(known?.outline?.slides))
    // Lines that weren't in the stored outline are the user's. If it had "Rent 40" and "Rent 45"
    // comes back, only the latter is added to `ownWords`. With no stored outline, every line
    // counts.
    const edited = linesOf(slides).filter((line) => !planned.has(line))
    const ownWords = [known?.ownWords, ...edited].join('\n')
    // Only what was never built goes on by itself: slides are replaced where the user has them open.
    const goesOn = known && (id || !known.deck)
    // A new presentation takes over the source of the known one, so the writing can still draw on
    // it.
    const presentation = goesOn ? known : presentations.create({ owner, source: known?.source })
    return planFor(presentation, { stages: [writing], credits: 10 }, async () => {
      const wanted = { hasNotes: hasNotes(request), ownWords }
      const written = await writeSlides(model, presentation.source, { ...outline, slides }, wanted)
      // Only after the slides are written: if that fails, the outline, settings and words from
      // before are still in place.
      Object.assign(presentation, settingsOf(request), { outline: { ...outline, slides }, ownWords })
      presentations.build(presentation, written)
      return undefined
    })
  }

  // Makes one slide of a finished presentation anew: with an instruction it is changed as asked,
  // without one it is reworded.
  const oneSlide = (request: Input, { owner }: ToolContext): RunPlan => {
    const { instruction: wish = '' } = request
    const presentation = presentations.find(owner, request.presentation_id ?? '')
    const deck = presentations.finished(presentation).content
    const slide = deck.slides.find(({ id }) => id === request.slide_id)
    if (!slide) fail('NOT_FOUND', 404, 'این اسلاید دیگر در ارائه نیست.')
    return planFor(presentation, { stages: [writing], credits: 2 }, async () => {
      const { id, layout, title, notes } = slide
      // The same four fields that the model's answer has, so that the two can be compared as a
      // whole below.
      const before = { layout, title, points: pointsOf(slide), notes }
      const others = deck.slides.filter((other) => other !== slide).map((other) => other.title)
      // A slide flagged for its numbers doesn't add its text to `ownWords`; otherwise those
      // numbers would count as the user's and vouch for themselves.
      const isChecked = !deck.flags[id]?.includes('unverified_numbers')
      const ownWords = [presentation.ownWords, wish, ...(isChecked ? [title, notes, ...before.points] : [])].join('\n')
      const around = { source: presentation.source, others }
      // Rewording reports no problem of its own, so `null` is set to give both ways one shape.
      const { problem, ...after } = wish
        ? await changeSlide(model, around, before, { wish, ownWords })
        : { problem: null, ...(await rewordSlide(model, around, before)) }
      if (problem) return failedRun(problem)
      if (isDeepStrictEqual(after, before)) return unchangedRun()
      // What isn't touched keeps all that no line can say.
      const isSame = isDeepStrictEqual([after.layout, after.points], [layout, before.points])
      // New points or another layout mean that the parts are built again from the lines, under the
      // same id. Otherwise only title and notes are exchanged.
      const anew = isSame ? { ...slide, title: after.title, notes: after.notes } : slideOf(id, after)
      const slides = deck.slides.map((other) => (other === slide ? anew : other))
      // Flags are worked out again for this slide alone; those of the others are carried over.
      const flags = { ...deck.flags, [id]: flagsOf(after, ownWords) }
      presentations.write(presentation, { ...deck, slides, flags }, `ساخت دوبارهٔ «${title}»`)
      return undefined
    })
  }

  // The numbers in `price` repeat the credits in the plans above, 12 for "quick" and 2 for a
  // slide, and have to change along with them.
  return aiTool({
    slug: 'presentation_builder',
    name: 'ساخت پاورپوینت',
    description: 'از متن، موضوع یا فایل شما اسلایدهای مرتب می‌سازد؛ ساختار را خودتان پیش از ساخت درست می‌کنید.',
    summary: 'اسلایدهای آماده از موضوع یا فایل شما',
    icon: 'slides',
    resultKind: 'presentation',
    place: 'presentation-maker',
    guestRuns: 3,
    price: 'ارائهٔ کامل 12 اعتبار، ساخت دوبارهٔ هر اسلاید 2 اعتبار',
    definition: (isGuest) => ({
      submit_label: 'ساخت ساختار ارائه',
      busy_label: 'در حال ساخت ارائه…',
      controls: [{ key: 'text', type: 'textarea', label: 'متن', min_chars: 3, max_chars: maxChars(isGuest) }],
      input_types: optionsOf({ text: 'متن', topic: 'موضوع', file: 'فایل' }),
      files: { types: ['docx', 'pdf', 'txt', 'md'], max_mb: 20, max_pages: 100 },
      feedback_reasons: optionsOf({
        content: 'نکته‌های مهم نیامده بود',
        too_long: 'متن اسلایدها زیاد بود',
        layout: 'چیدمان مناسب نبود',
        off_topic: 'به موضوع من نمی‌خورد',
      }),
      presentation: presentationOptions(isGuest),
    }),
    input,
    start(request, context) {
      // Stands before all else, so a guest who asks for more than an outline is turned away before
      // anything is looked up or created.
      if (request.action !== 'outline' && !context.owner.customer) {
        fail('AUTH_REQUIRED', 401, 'برای ساخت اسلایدها وارد حساب خود شوید.')
      }
      if (request.action === 'slide') return oneSlide(request, context)
      // "outline" and "quick" both start from a source; `fromSource` tells them apart.
      return request.action === 'generate' ? fromOutline(request, context) : fromSource(request, context)
    },
  })
}
