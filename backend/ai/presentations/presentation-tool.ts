import { z } from 'zod'
import { type AiTool, aiTool, type ToolContext } from '#backend/ai/hub/ai-tool.ts'
import { failedRun, misleadingRun } from '#backend/ai/hub/failed-run.ts'
import { whatIsWrong } from '#backend/ai/hub/guard/what-is-wrong.ts'
import { keysOf } from '#backend/ai/hub/options.ts'
import type { ToolUploads } from '#backend/ai/hub/uploads.ts'
import { isPersianInLatin, persianLettersWanted } from '#backend/ai/hub/words/latin-persian.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { meaningWords } from '#backend/ai/learning/texts/match-words.ts'
import { fail, refuse } from '#backend/core/answers.ts'
import { newId } from '#backend/core/ids.ts'
import type { RunPlan } from '#backend/core/runs.ts'
import { readableLength, upTo } from './limited-text.ts'
import { aspectRatios, fonts, presentationOptions, slideLimits, textLimits, themes } from './options.ts'
import type { Presentation, Presentations, Settings } from './presentations.ts'
import { runText } from './run-text.ts'
import type { DeckDraft } from './slide-content.ts'
import { doubtOfText } from './text/doubts.ts'
import { signatureIn } from './text/greetings.ts'
import { isMixedWithOrder, readOrder } from './text/orders.ts'
import { pointsOf } from './text/outline.ts'
import { languageOf, passagesOf } from './text/passages.ts'
import { sentencesOf } from './text/sentences.ts'
import { slidesOfText } from './text/slides-of-text.ts'
import { audiences, isAdvice, presentationTypes } from './text/topics/frames.ts'
import { slidesOfTopic } from './text/topics/slides-of-topic.ts'
import { insteadOf, readWish } from './text/wishes.ts'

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

const maxChars = (isGuest: boolean) => (isGuest ? 6000 : 40_000)

const settingsOf = (request: Input): Settings => ({
  theme: request.theme ?? 'professional',
  font: request.font ?? 'vazirmatn',
  aspectRatio: request.aspect_ratio ?? '16:9',
  hasNotes: request.speaker_notes ?? true,
})

const nothingToSay =
  'در این منبع جمله‌ای پیدا نشد که بشود روی اسلاید آورد و اعتباری کم نشد. متن بلندتری با جمله‌های کامل بدهید.'
const onlyWanted =
  'اینجا متنی لازم است که روی اسلایدها بیاید؛ اعتباری کم نشد. اگر متنی ندارید، «موضوع» را انتخاب کنید و موضوع را همان‌جا بنویسید.'
const mixed =
  'در خواسته‌تان چیزی هم دربارهٔ موضوع گفته‌اید و روشن نیست چه باید روی اسلایدها بیاید؛ اعتباری کم نشد. فقط همان چیزی را بنویسید که باید دیده شود، هر نکته در یک جمله.'
const nothingAbout = (focus: string) =>
  `در این متن چیزی دربارهٔ «${focus}» پیدا نشد و اعتباری کم نشد. در «توضیح بیشتر» بخشی از متن را نام ببرید که مهم‌تر است، یا «کوتاه» بخواهید.`
const nothingNew =
  'این خواسته را نفهمیدیم یا متن این اسلاید برای آن چیزی ندارد؛ اعتباری کم نشد. نکته یا مثال خودتان را با «اضافه کن: …» بنویسید، یا اسلاید را با «ویرایش» عوض کنید.'

const notUnderstood =
  'این خواسته را نفهمیدیم و اعتباری کم نشد. مثلاً بنویسید «کوتاه‌تر»، «رسمی‌تر»، «جدول»، «خط آخر را حذف کن»، «اضافه کن: …» یا «عنوان: …»، یا با «ویرایش» خودتان عوضش کنید.'

const isBrief = (focus: string) =>
  readWords(focus).says('کوتاه', 'کوتاه‌تر', 'خلاصه', 'خلاصه‌تر', 'مختصر', 'short', 'shorter', 'brief')

/** What users say beside the part that matters to them: «روی … تمرکز کن». */
const beside = meaningWords('روی تمرکز کن کنید بیشتر توضیح بده بدهید درباره مهم لطفا بخش focus more please')

/** Whether a part of the text is meant. */
const names = (focus: string, text: string) => {
  const words = meaningWords(text)
  return [...meaningWords(focus).keys()].some((word) => !beside.has(word) && words.has(word))
}

/** What a text says as slides. Slides that say anything else are not handed over. */
function heldSlides(text: string, options: Parameters<typeof slidesOfText>[1]): DeckDraft | string {
  if (isPersianInLatin(text)) return persianLettersWanted
  if (options.focus && !isBrief(options.focus) && !names(options.focus, text)) return nothingAbout(options.focus)
  if (isMixedWithOrder(text)) return mixed
  const draft = slidesOfText(text, options)
  if (draft.slides.length === 0) return readOrder(text.trim()) ? onlyWanted : nothingToSay
  // Nobody talks to us in a file.
  const doubt = options.name === undefined && doubtOfText(text)
  if (doubt) return doubt
  // Neither do lines and cells belong together, nor do the numbers count of slides that go on.
  const apart = (lines: readonly string[]) => lines.map((line) => line.replaceAll('\t', ' | ')).join('؛\n')
  const shown = draft.slides.flatMap((slide) => [
    slide.title.replace(/ \(\S+\)$/, ''),
    ...pointsOf(slide),
    ...slide.passage.split('\n'),
  ])
  const read = passagesOf(text).flatMap(({ heading, parts }) => [
    heading,
    // Where nothing parts them, one sentence's denial isn't the next one's.
    ...parts.flatMap(({ lines }) => lines.flatMap(sentencesOf)),
  ])
  const faults = whatIsWrong(
    'more',
    apart([...read, signatureIn(text)]),
    apart([draft.title, draft.subtitle, ...shown]),
    options.name,
  )
  return faults.length > 0 ? String(misleadingRun(faults).output) : draft
}

/** Plans presentations, makes their slides, and makes one of them anew. */
export function presentationTool(presentations: Presentations, uploads: ToolUploads): AiTool {
  /** Looks the source up at once, so that a missing one is refused, and reads it later; or says why there are no slides. */
  const openSource = (request: Input, { owner, earlier }: ToolContext): (() => DeckDraft | string) => {
    const { instruction: focus = '' } = request
    const most = Math.min(request.slides_count ?? slideLimits.default, isBrief(focus) ? 6 : slideLimits.max)
    if (request.input_type === 'topic') {
      const topic = request.topic?.trim() ?? ''
      if (!topic) refuse('topic', 'موضوع ارائه را بنویسید.')
      const { presentation_type: type, audience } = request
      return () =>
        isPersianInLatin(topic) ? persianLettersWanted : slidesOfTopic(topic, { most, type, audience, focus })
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
    work: () => string | undefined,
  ): RunPlan => ({
    ...plan,
    begin(run) {
      presentation.run = run
      presentations.keep(presentation)
    },
    finish() {
      // It may have been deleted meanwhile.
      presentations.find(presentation.owner, presentation.id)
      const refusal = work()
      presentation.run = undefined
      if (refusal) return failedRun(refusal)
      const output = [presentation.title, ...(presentation.outline?.slides ?? []).map(({ title }) => title)].join('\n')
      return { output, result: { presentation: presentations.json(presentation) } }
    },
  })

  const fromSource = (request: Input, context: ToolContext): RunPlan => {
    const read = openSource(request, context)
    const isQuick = request.action === 'quick'
    const presentation = presentations.create({ owner: context.owner, ...settingsOf(request) })
    const plan = isQuick ? { stages: [planning, ...writing], credits: 12 } : { stages: [planning], credits: 2 }
    return planFor(presentation, plan, () => {
      const draft = read()
      if (typeof draft === 'string') {
        presentations.delete(presentation)
        return draft
      }
      presentations.plan(presentation, draft)
      if (isQuick) presentations.build(presentation)
      return undefined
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
    const presentation = goesOn ? known : presentations.create({ owner, language, planned: new Map(known?.planned) })
    return planFor(presentation, { stages: writing, credits: 10 }, () => {
      const slides = outline.slides.map(({ id: rowId = newId('sld'), ...row }) => ({ ...row, id: rowId }))
      Object.assign(presentation, settingsOf(request), { outline: { ...outline, slides } })
      presentations.build(presentation)
      return undefined
    })
  }

  const oneSlide = (request: Input, { owner }: ToolContext): RunPlan => {
    const presentation = presentations.find(owner, request.presentation_id ?? '')
    const deck = presentations.finished(presentation).content
    const slide = deck.slides.find(({ id }) => id === request.slide_id)
    if (!slide) fail('NOT_FOUND', 404, 'این اسلاید دیگر در ارائه نیست.')
    return planFor(presentation, { stages: writing.slice(0, 1), credits: 2 }, () => {
      const wish = readWish(request.instruction ?? '')
      if (!wish) return insteadOf(request.instruction ?? '') ?? notUnderstood
      const passage = presentation.planned.get(slide.id)?.passage ?? slide.notes
      const anew = wish(slide, isAdvice(passage) ? '' : passage)
      if (!anew) return nothingNew
      const slides = deck.slides.map((other) => (other === slide ? anew : other))
      presentations.write(presentation, { ...deck, slides }, `ساخت دوبارهٔ «${slide.title}»`)
      return undefined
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
