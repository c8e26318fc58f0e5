import { z } from 'zod'
import { type AiTool, aiTool, type ToolContext } from '#backend/ai/hub/ai-tool.ts'
import { unchangedRun } from '#backend/ai/hub/failed-run.ts'
import { goesOnIn } from '#backend/ai/hub/text-tools/handoffs.ts'
import { inTone, shortened } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import type { ToolUploads } from '#backend/ai/hub/uploads.ts'
import { fail, refuse } from '#backend/core/answers.ts'
import { newId } from '#backend/core/ids.ts'
import type { RunPlan } from '#backend/core/runs.ts'
import { type Content, type Outline, paragraph, plainText, type Source } from './content.ts'
import { textFor } from './texts/text-for.ts'
import { contentOf, outlineOf } from './texts/written-text.ts'
import type { WrittenDocument, WrittenDocuments } from './written-documents.ts'

const stage = (key: string, label: string, seconds: number) => ({ key, label, seconds })

const researchStages = [
  stage('planning', 'در حال طراحی تحقیق', 2),
  stage('searching', 'در حال جست‌وجو در ۳۱ صفحه', 3),
  stage('fetching_sources', 'در حال خواندن منابع', 3),
  stage('evaluating_sources', 'در حال سنجش اعتبار منابع', 2),
  stage('extracting_evidence', 'در حال بیرون کشیدن شواهد', 3),
  stage('writing', 'در حال نگارش', 4),
  stage('verifying', 'در حال بررسی استنادها', 3),
]
const outlineStages = [stage('planning', 'در حال چیدن بخش‌ها', 4)]
const articleStages = [stage('writing', 'در حال نگارش مقاله', 6), stage('verifying', 'در حال بررسی استنادها', 2)]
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
  /** The user's own sources, which come after those that were found. */
  const ownSources = (input: CommonInput, { owner, earlier }: ToolContext): Source[] => [
    ...(input.source_document_ids ?? []).map((id) => ({
      title: uploads.readDocument(owner, id).name,
      type: 'فایل شما',
    })),
    ...(input.source_urls ?? []).map((url) => ({ title: new URL(url).hostname, url, type: 'لینک شما' })),
    ...(input.text ? [{ title: 'متنی که شما دادید', type: 'متن شما' }] : []),
    ...(input.source_run ? [{ title: `نتیجهٔ ${earlier(input.source_run).tool}`, type: 'نتیجهٔ قبلی شما' }] : []),
  ]

  /**
   * Takes the job on, has the document show how far it is, and answers with it once it is there. `write` gives nothing
   * where it had nothing to change.
   */
  const planFor = (
    document: WrittenDocument,
    plan: Pick<RunPlan, 'stages' | 'credits'>,
    write: () => string | undefined,
  ): RunPlan => ({
    ...plan,
    begin: (run) => (document.run = run),
    finish(run) {
      const output = write()
      document.run = undefined
      if (output === undefined) return unchangedRun()
      return {
        output,
        result: { document: documents.json(document) },
        ...goesOnIn(run, 'presentation_builder', 'summarizer', 'text_to_speech'),
      }
    },
  })

  /** The whole text, with the user's own sources named at its end. */
  const writeText = (document: WrittenDocument, content: Content, own: readonly Source[]): string => {
    const text = document.sample
    document.sources = [...text.sources, ...own]
    document.quality = text.quality
    if (own.length > 0) {
      const marks = own.map((_, index) => `[${text.sources.length + index + 1}]`).join('')
      const note = 'منابعی که خودتان داده‌اید هم خوانده شد و در جمع‌بندی بالا آمده است.'
      content.sections.at(-1)!.paragraphs.push(paragraph(`${note} ${marks}`))
    }
    documents.write(document, content, document.text ? 'نگارش دوباره' : 'نسخهٔ نخست')
    return plainText(content)
  }

  const rewriteSection = (input: CommonInput, { owner }: ToolContext): RunPlan => {
    const document = documents.find(owner, input.written_document_id ?? '')
    const { text } = document
    if (!text?.content.sections.some(({ id }) => id === input.section_id)) fail('NOT_FOUND', 404, 'این بخش پیدا نشد.')
    return planFor(document, { stages: sectionStages, credits: 4 }, () => {
      const content = structuredClone(text.content) as Content
      const section = content.sections.find(({ id }) => id === input.section_id)!
      const texts = section.paragraphs.map(({ text }) => shortened(inTone(text, 'simple')))
      if (section.paragraphs.every(({ text }, index) => text === texts[index])) return
      for (const [index, part] of section.paragraphs.entries()) part.text = texts[index]!
      documents.write(document, content, `نگارش دوبارهٔ «${section.heading}»`)
      return plainText(content)
    })
  }

  const research = aiTool({
    slug: 'research_writer',
    name: 'نوشتن تحقیق',
    description: 'پرسشتان را بنویسید؛ منابع معتبر را می‌خواند و گزارشی با ارجاع شماره‌دار تحویل می‌دهد.',
    summary: 'تحقیق درسی با ارجاع و منبع واقعی',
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
        enabled: true,
        actions: isGuest ? [option('research', 'تحقیق')] : [option('research', 'تحقیق'), option('section', 'بخش')],
        modes: [
          { key: 'brief', label: 'گزارش کوتاه', min_sources: 5, words: 900 },
          { key: 'full', label: 'گزارش کامل', min_sources: 10, words: 2000 },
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
      const own = ownSources(input, context)
      if (!input.topic && own.length === 0) refuse('topic', 'پرسش یا موضوع تحقیق را بنویسید.')
      const sample = { ...textFor('research_writer', input.topic), seo: undefined }
      const document = documents.add({
        owner: context.owner,
        tool: 'research_writer',
        title: input.topic ?? sample.title,
        sample,
        mode: input.mode ?? 'full',
        citationStyle: input.citation_style,
      })
      return planFor(document, { stages: researchStages, credits: input.mode === 'brief' ? 12 : 30 }, () => {
        const content = contentOf(sample)
        if (input.mode === 'brief') content.sections.splice(2, 7)
        return writeText(document, content, own)
      })
    },
  })

  const article = aiTool({
    slug: 'article_writer',
    name: 'نوشتن مقاله',
    description: 'اول ساختار مقاله را با هم می‌چینیم، بعد متن کامل با منبع و بستهٔ سئو نوشته می‌شود.',
    summary: 'از موضوع تا مقالهٔ کامل با منبع',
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
        research: [option('light', 'چند منبع'), option('none', 'بدون جست‌وجو'), option('deep', 'منابع بیشتر')],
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
      const own = ownSources(input, context)
      const sample = { ...textFor('article_writer', input.topic), findings: [] }
      const document = input.written_document_id
        ? documents.find(owner, input.written_document_id)
        : documents.add({ owner, tool: 'article_writer', title: input.topic ?? sample.title, sample })

      if (input.action === 'outline') {
        return planFor(document, { stages: outlineStages, credits: 3 }, () => {
          document.outline = outlineOf(document.sample)
          document.status = 'outline_ready'
          return document.outline.sections.map(({ heading }) => heading).join('\n')
        })
      }
      return planFor(document, { stages: articleStages, credits: 18 }, () => {
        const content = contentOf(document.sample)
        if (input.outline) {
          document.outline = withIds(input.outline)
          Object.assign(content, writtenFrom(document.outline, content, document.sample))
        }
        if (input.include_faq === false) content.faq = []
        return writeText(document, content, own)
      })
    },
  })
  return [article, research]
}

const withIds = ({ title, sections }: z.output<typeof outlineInput>): Outline => ({
  title,
  sections: sections.map(({ id = newId('sec'), ...section }) => ({ ...section, id })),
})

/** The text in the order and under the headings of an outline; what nobody has written yet is made of its points. */
function writtenFrom(
  { title, sections }: Outline,
  { title: usual, sections: known }: Content,
  sample: WrittenDocument['sample'],
): Partial<Content> {
  const usualPoints = sample.sections.map(({ points = [] }) => points.join())
  return {
    title: title || usual,
    sections: sections.map(({ id, heading, level, points }) => {
      const match = sample.sections.findIndex(
        (section, index) => section.heading === heading || usualPoints[index] === points.join(),
      )
      const paragraphs =
        known[match]?.paragraphs ?? (points.length > 0 ? points : [heading]).map((point) => paragraph(`${point}.`))
      return { id, heading, level, paragraphs }
    }),
  }
}
