import { z } from 'zod'
import { type AiTool, aiTool, type ToolContext } from '#backend/ai/hub/ai-tool.ts'
import { failedRun, misleadingRun, unchangedRun } from '#backend/ai/hub/failed-run.ts'
import { whatIsWrong } from '#backend/ai/hub/guard/what-is-wrong.ts'
import { goesOnIn } from '#backend/ai/hub/text-tools/handoffs.ts'
import { asSentence, inTone, shortened, type Tone } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import type { ToolUploads } from '#backend/ai/hub/uploads.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { fail, refuse } from '#backend/core/answers.ts'
import { newId } from '#backend/core/ids.ts'
import type { RunEnd, RunPlan } from '#backend/core/runs.ts'
import { type Content, type Outline, paragraph, plainText } from './content.ts'
import type { OwnText } from './texts/own-text.ts'
import { textFor, type WritingRequest, type WritingTool } from './texts/text-for.ts'
import { asWritten } from './texts/written-persian.ts'
import { contentOf, outlineOf, placeId, type WrittenText } from './texts/written-text.ts'
import type { WrittenDocument, WrittenDocuments } from './written-documents.ts'

const stage = (key: string, label: string, seconds: number) => ({ key, label, seconds })

const planning = stage('planning', 'در حال چیدن بخش‌ها', 4)
const writingStage = stage('writing', 'در حال نگارش', 6)
const ownTextStages = [stage('fetching_sources', 'در حال خواندن متن شما', 4), writingStage]
const sectionStages = [stage('writing', 'در حال نگارش دوبارهٔ بخش', 4)]

const option = (key: string, label: string, description?: string) => ({ key, label, description })

const files = { types: ['pdf', 'docx', 'txt', 'md'], max_mb: 20, max_count: 5 }
const inputTypes = [option('text', 'متن'), option('file', 'فایل'), option('url', 'لینک')]
const feedbackReasons = [
  option('sources', 'منابع ضعیف بود'),
  option('shallow', 'سطحی بود'),
  option('language', 'متن روان نبود'),
  option('off_topic', 'به موضوع من نمی‌خورد'),
]

const writing = {
  languages: [option('fa', 'فارسی')],
  citation_styles: [option('apa', 'APA'), option('ieee', 'IEEE (شماره‌دار)')],
  default_citation_style: 'apa',
  limits: { title: 120, heading: 120 },
  export_formats: ['docx', 'markdown'],
  paragraph_statuses: { softened: 'با احتیاط نوشته شد', unverified: 'منبع کافی پیدا نشد' },
}

/** What both writers are asked with. */
const commonInput = {
  topic: z.string().max(400).optional(),
  language: z.literal('fa').optional(),
  citation_style: z.enum(['apa', 'ieee']).optional(),
  instruction: z.string().max(500).optional(),
  text: z.string().optional(),
  source_urls: z.array(z.url()).max(5).optional(),
  source_document_ids: z.array(z.string()).max(5).optional(),
  source_run: z.string().optional(),
  written_document_id: z.string().optional(),
  section_id: z.string().optional(),
}

const outlineInput = z.strictObject({
  title: z.string(),
  sections: z
    .array(
      z.strictObject({
        id: z.string().optional(),
        heading: z.string().min(1),
        level: z.union([z.literal(2), z.literal(3)]),
        points: z.array(z.string()),
      }),
    )
    .min(1),
})

type CommonInput = z.output<z.ZodObject<typeof commonInput>>

/** The research and the article writer. */
export function documentTools(documents: WrittenDocuments, uploads: ToolUploads): AiTool[] {
  const ownTexts = (input: CommonInput, { owner, earlier }: ToolContext): OwnText[] => [
    ...(input.source_document_ids ?? []).map((id) => {
      const { name, text } = uploads.readDocument(owner, id)
      return { name, type: 'فایل شما', text }
    }),
    ...(input.text ? [{ name: 'متن شما', type: 'متن شما', text: asWritten(input.text) }] : []),
    ...(input.source_run
      ? [{ name: 'نتیجهٔ قبلی شما', type: 'متن شما', text: String(earlier(input.source_run).members.output ?? '') }]
      : []),
  ]

  const requestOf = (input: CommonInput, context: ToolContext, others: readonly string[] = []): WritingRequest => {
    const request = {
      topic: input.topic ?? '',
      texts: ownTexts(input, context),
      links: input.source_urls ?? [],
      others: [...(input.instruction ? [input.instruction] : []), ...others],
      isBrief: false,
    }
    if (!request.topic && request.texts.length === 0 && request.links.length === 0) {
      refuse('topic', 'پرسش یا موضوع را بنویسید.')
    }
    return request
  }

  /**
   * Takes the job on, has the document show how far it is, and answers with it once it is there. `write` may end the
   * run instead.
   */
  const planFor = (
    document: WrittenDocument,
    plan: Pick<RunPlan, 'stages' | 'credits'>,
    write: () => string | RunEnd,
  ): RunPlan => ({
    ...plan,
    begin: (run) => (document.run = run),
    finish(run) {
      const output = write()
      document.run = undefined
      if (typeof output !== 'string') return output
      return {
        output,
        result: { document: documents.json(document) },
        ...goesOnIn(run, 'presentation_builder', 'summarizer', 'text_to_speech'),
      }
    },
  })

  const writeText = (document: WrittenDocument, content: Content): string => {
    document.sources = document.sample.sources
    documents.write(document, content, document.text ? 'نگارش دوباره' : 'نسخهٔ نخست')
    return plainText(content)
  }

  const rewriteSection = (input: CommonInput, { owner }: ToolContext): RunPlan => {
    const document = documents.find(owner, input.written_document_id ?? '')
    const { text } = document
    if (!text?.content.sections.some(({ id }) => id === input.section_id)) fail('NOT_FOUND', 404, 'این بخش پیدا نشد.')
    const wish = wishIn(input.instruction)
    if (!wish) return { finish: () => failedRun(unknownWish(input.instruction!)) }
    return planFor(document, { stages: sectionStages, credits: 4 }, () => {
      const content = structuredClone(text.content) as Content
      const section = content.sections.find(({ id }) => id === input.section_id)!
      const texts = section.paragraphs.map(({ text }) => wish(text))
      if (section.paragraphs.every(({ text }, index) => text === texts[index])) return unchangedRun()
      const faults = section.paragraphs.flatMap(({ text }, index) => whatIsWrong('same', text, texts[index]!))
      if (faults.length > 0) return misleadingRun(faults)
      for (const [index, part] of section.paragraphs.entries()) part.text = texts[index]!
      documents.write(document, content, `نگارش دوبارهٔ «${section.heading}»`)
      return plainText(content)
    })
  }

  const research = aiTool({
    slug: 'research_writer',
    name: 'نوشتن تحقیق',
    description: 'از متن و فایل‌های شما گزارشی با ارجاع شماره‌دار می‌سازد؛ بدون آن‌ها، طرح تحقیق را می‌نویسد.',
    summary: 'گزارش با ارجاع از متن و فایل خودتان',
    icon: 'research',
    resultKind: 'written_document',
    guestRuns: 1,
    definition: (isGuest) => ({
      submit_label: 'شروع تحقیق',
      busy_label: 'در حال تحقیق…',
      controls: [
        {
          key: 'text',
          type: 'textarea',
          label: 'پرسش یا موضوع تحقیق',
          placeholder: 'مثلاً: دورکاری چه اثری بر بهره‌وری دارد؟',
          min_chars: 5,
          max_chars: 400,
        },
      ],
      input: { max_chars: isGuest ? 4000 : 40_000 },
      input_types: inputTypes,
      files,
      urls: { max_count: 5 },
      feedback_reasons: feedbackReasons,
      writing,
      research: {
        stages: ['planning', 'fetching_sources', 'writing'],
        actions: isGuest ? [option('research', 'تحقیق')] : [option('research', 'تحقیق'), option('section', 'بخش')],
        modes: [
          { key: 'brief', label: 'گزارش کوتاه', min_sources: 1 },
          { key: 'full', label: 'گزارش کامل', min_sources: 1 },
        ],
        default_mode: 'full',
      },
    }),
    input: {
      ...commonInput,
      action: z.enum(['research', 'section']),
      mode: z.enum(['brief', 'full']).optional(),
      recent_only: z.boolean().optional(),
    },
    start(input, context) {
      if (input.action === 'section') return rewriteSection(input, context)
      const isBrief = input.mode === 'brief'
      const text = textFor('research_writer', { ...requestOf(input, context), isBrief })
      if (typeof text === 'string') return { finish: () => failedRun(text) }
      const document = documents.add({
        ...detailsOf('research_writer', text),
        owner: context.owner,
        mode: input.mode ?? 'full',
        citationStyle: input.citation_style,
      })
      return planFor(
        document,
        { stages: stagesOf(text), credits: text.kind ? outlinePrice : isBrief ? 12 : 30 },
        () => {
          const content = contentOf(text)
          if (isBrief && !text.kind) content.sections.splice(2, 7)
          return writeText(document, content)
        },
      )
    },
  })

  const article = aiTool({
    slug: 'article_writer',
    name: 'نوشتن مقاله',
    description: 'اول ساختار مقاله را با هم می‌چینیم، بعد متن از نکته‌ها و نوشته‌های خودتان ساخته می‌شود.',
    summary: 'از نکته‌های شما تا مقالهٔ مرتب',
    icon: 'article',
    resultKind: 'written_document',
    guestRuns: 2,
    definition: (isGuest) => ({
      submit_label: 'ساخت ساختار مقاله',
      busy_label: 'در حال نگارش مقاله…',
      controls: [
        {
          key: 'text',
          type: 'textarea',
          label: 'موضوع مقاله',
          placeholder: 'مثلاً: تقویم محتوا برای فروشگاه کوچک',
          min_chars: 3,
          max_chars: 300,
        },
        { key: 'length', type: 'choice', label: 'طول', default: 'medium' },
      ],
      input: { max_chars: isGuest ? 4000 : 40_000 },
      input_types: inputTypes,
      files,
      urls: { max_count: 5 },
      feedback_reasons: feedbackReasons,
      writing: { ...writing, sign_in_to_write: true },
      article: {
        actions: isGuest
          ? [option('outline', 'ساختار')]
          : [
              option('outline', 'ساختار'),
              option('quick', 'نگارش سریع'),
              option('generate', 'نگارش'),
              option('section', 'بخش'),
            ],
        types: [
          option('blog', 'مقالهٔ وبلاگ'),
          option('seo_article', 'مقالهٔ سئو'),
          option('guide', 'راهنمای گام‌به‌گام'),
          option('news', 'خبر و گزارش'),
        ],
        purposes: [option('inform', 'آگاه کردن'), option('seo', 'دیده شدن در جست‌وجو'), option('sell', 'فروش محصول')],
        styles: [option('friendly', 'صمیمی'), option('formal', 'رسمی'), option('expert', 'تخصصی')],
        lengths: [option('short', 'کوتاه'), option('medium', 'متوسط'), option('long', 'بلند')],
        research: [option('none', 'بدون جست‌وجو')],
        max_keywords: 8,
        max_sections: 12,
      },
    }),
    input: {
      ...commonInput,
      action: z.enum(['outline', 'quick', 'generate', 'section']),
      article_type: z.string().optional(),
      purpose: z.string().optional(),
      style: z.string().optional(),
      length: z.string().optional(),
      research: z.string().optional(),
      audience: z.string().max(120).optional(),
      primary_keyword: z.string().max(80).optional(),
      secondary_keywords: z.array(z.string()).max(8).optional(),
      include_faq: z.boolean().optional(),
      outline: outlineInput.optional(),
    },
    start(input, context) {
      const { owner } = context
      if (input.action !== 'outline' && !owner.customer) fail('AUTH_REQUIRED', 401, 'برای نگارش مقاله وارد شوید.')
      if (input.action === 'section') return rewriteSection(input, context)
      const known = input.written_document_id ? documents.find(owner, input.written_document_id) : undefined
      const text = known?.sample ?? textFor('article_writer', requestOf(input, context, wishesOf(input)))
      if (typeof text === 'string') return { finish: () => failedRun(text) }
      const { outline } = input
      const content = outline ? writtenFrom(outline, text) : contentOf(text)
      if (content.sections.every(({ paragraphs }) => paragraphs.length === 0))
        return { finish: () => failedRun(noPoints) }
      const document = known ?? documents.add({ ...detailsOf('article_writer', text), owner })

      if (input.action === 'outline') {
        return planFor(document, { stages: [planning], credits: outlinePrice }, () => {
          document.outline = outlineOf(text)
          document.status = 'outline_ready'
          return document.outline.sections.map(({ heading }) => heading).join('\n')
        })
      }
      return planFor(document, { stages: stagesOf(text), credits: text.kind ? outlinePrice : 18 }, () => {
        if (outline) document.outline = withIds(outline)
        if (input.include_faq === false) content.faq = []
        return writeText(document, content)
      })
    },
  })
  return [article, research]
}

/** Of outlines, and of all that only puts the user's own words or plans in order. */
const outlinePrice = 3

const stagesOf = ({ kind }: WrittenText) =>
  kind === 'plan' ? [planning] : kind === 'own' ? ownTextStages : [planning, writingStage]

const detailsOf = (tool: WritingTool, sample: WrittenText) => ({
  tool,
  title: sample.title,
  sample,
  language: sample.language,
})

const noPoints =
  'زیر عنوان‌ها هنوز نکته‌ای از خودتان نیست. به‌جای پرسش‌های راهنما چند نکته بنویسید، یا متن و فایلتان را در «منابع شما» بگذارید؛ مقاله از همان‌ها ساخته می‌شود.'

const manners: [names: string[], write: (text: string) => string][] = [
  [['کوتاه', 'کوتاه‌تر', 'خلاصه', 'خلاصه‌تر'], shortened],
  ...(
    [
      [['رسمی', 'رسمی‌تر'], 'formal'],
      [['ساده', 'ساده‌تر', 'روان', 'روان‌تر'], 'simple'],
      [['صمیمی', 'صمیمی‌تر', 'خودمانی', 'خودمانی‌تر'], 'friendly'],
    ] as [string[], Tone][]
  ).map(([names, tone]): [string[], (text: string) => string] => [names, (text) => inTone(text, tone)]),
]
const besideManners =
  'لطفا و را رو یک یه کمی کم خیلی متن بخش این آن کن کنید کنی بنویس بنویسید شود بشه باشد باشه با لحن به زبان تر'.split(
    ' ',
  )

/** How a section is to be written anew; nothing where the wish isn't wholly understood. */
function wishIn(instruction: string | undefined): ((text: string) => string) | undefined {
  if (!instruction) return (text) => shortened(inTone(text, 'simple'))
  const words = readWords(instruction)
  if (!words.isAllOf([...manners.flatMap(([names]) => names), ...besideManners])) return undefined
  const wanted = manners.filter(([names]) => words.says(...names))
  return wanted.length > 0 ? (text) => wanted.reduce((written, [, write]) => write(written), text) : undefined
}

const unknownWish = (instruction: string) =>
  `این خواسته را نمی‌توانیم انجام دهیم: «${instruction}». بنویسید کوتاه‌تر، ساده‌تر، رسمی‌تر یا صمیمی‌تر؛ بقیه را در «ویرایش» خودتان بنویسید.`

/** What the form says about an article beside its topic. */
const wishesOf = (input: { audience?: string; primary_keyword?: string; secondary_keywords?: string[] }): string[] =>
  [
    ['مخاطب', input.audience],
    ['کلمهٔ کلیدی اصلی', input.primary_keyword],
    ['کلمه‌های کلیدی فرعی', input.secondary_keywords?.join('، ')],
  ].flatMap(([label, value]) => (value ? [`${label}: ${value}`] : []))

const withIds = ({ title, sections }: z.output<typeof outlineInput>): Outline => ({
  title,
  sections: sections.map(({ id = newId('sec'), ...section }) => ({ ...section, id })),
})

/** The text in the order and under the headings of an outline, with the points that its user has added. */
function writtenFrom({ title, sections }: z.output<typeof outlineInput>, text: WrittenText): Content {
  const content = contentOf(text)
  const isPlan = text.kind === 'plan'
  return {
    ...content,
    title: title || content.title,
    ...(isPlan && { subtitle: '', summary: '' }),
    sections: sections.map(({ id, heading, level, points }) => {
      const place = text.sections.findIndex((_, index) => placeId(index) === id)
      const before = text.sections[place]?.points ?? []
      const added = points.filter((point) => !before.includes(point))
      const isAsBefore = isPlan || before.every((point) => points.includes(point))
      const paragraphs = isAsBefore
        ? [
            ...(isPlan ? [] : (content.sections[place]?.paragraphs ?? [])),
            ...added.map((point) => paragraph(asSentence(point))),
          ]
        : // Somebody has changed or taken away a sentence of their own text.
          [paragraph(points.map(asSentence).join(' '))]
      return { id: newId('sec'), heading, level, paragraphs }
    }),
  }
}
