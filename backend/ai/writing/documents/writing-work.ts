import { z } from 'zod'
import type { ToolContext } from '#backend/ai/hub/ai-tool.ts'
import { failedRun, misleadingRun, unchangedRun } from '#backend/ai/hub/failed-run.ts'
import { whatIsWrong } from '#backend/ai/hub/guard/what-is-wrong.ts'
import { goesOnIn } from '#backend/ai/hub/text-tools/handoffs.ts'
import type { ToolUploads } from '#backend/ai/hub/uploads.ts'
import { fail, refuse } from '#backend/core/answers.ts'
import type { RunEnd, RunPlan } from '#backend/core/runs.ts'
import { type Content, plainText } from './content.ts'
import { unknownWish, wishIn } from './section-wishes.ts'
import type { OwnText } from './texts/own-text.ts'
import type { WritingRequest, WritingTool } from './texts/text-for.ts'
import { asWritten } from './texts/written-persian.ts'
import type { WrittenText } from './texts/written-text.ts'
import type { WrittenDocument, WrittenDocuments } from './written-documents.ts'

const stage = (key: string, label: string, seconds: number) => ({ key, label, seconds })

export const planning = stage('planning', 'در حال چیدن بخش‌ها', 4)
const writingStage = stage('writing', 'در حال نگارش', 6)
const ownTextStages = [stage('fetching_sources', 'در حال خواندن متن شما', 4), writingStage]
const sectionStages = [stage('writing', 'در حال نگارش دوبارهٔ بخش', 4)]

/** What both writers are asked with. */
export const commonInput = {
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

type CommonInput = z.output<z.ZodObject<typeof commonInput>>

/** How the research and the article writer work on their documents. */
export class WritingWork {
  constructor(
    readonly documents: WrittenDocuments,
    private readonly uploads: ToolUploads,
  ) {}

  #ownTexts(input: CommonInput, { owner, earlier }: ToolContext): OwnText[] {
    return [
      ...(input.source_document_ids ?? []).map((id) => {
        const { name, text } = this.uploads.readDocument(owner, id)
        return { name, type: 'فایل شما', text }
      }),
      ...(input.text ? [{ name: 'متن شما', type: 'متن شما', text: asWritten(input.text) }] : []),
      ...(input.source_run
        ? [{ name: 'نتیجهٔ قبلی شما', type: 'متن شما', text: String(earlier(input.source_run).members.output ?? '') }]
        : []),
    ]
  }

  requestOf(input: CommonInput, context: ToolContext, others: readonly string[] = []): WritingRequest {
    const request = {
      topic: input.topic ?? '',
      texts: this.#ownTexts(input, context),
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
  planFor(document: WrittenDocument, plan: Pick<RunPlan, 'stages' | 'credits'>, write: () => string | RunEnd): RunPlan {
    return {
      ...plan,
      begin: (run) => (document.run = run),
      finish: (run) => {
        const output = write()
        document.run = undefined
        if (typeof output !== 'string') return output
        return {
          output,
          result: { document: this.documents.json(document) },
          ...goesOnIn(run, 'presentation_builder', 'summarizer', 'text_to_speech'),
        }
      },
    }
  }

  writeText(document: WrittenDocument, content: Content): string {
    document.sources = document.sample.sources
    this.documents.write(document, content, document.text ? 'نگارش دوباره' : 'نسخهٔ نخست')
    return plainText(content)
  }

  rewriteSection(input: CommonInput, { owner }: ToolContext): RunPlan {
    const document = this.documents.find(owner, input.written_document_id ?? '')
    const { text } = document
    if (!text?.content.sections.some(({ id }) => id === input.section_id)) fail('NOT_FOUND', 404, 'این بخش پیدا نشد.')
    const wish = wishIn(input.instruction)
    if (!wish) return { finish: () => failedRun(unknownWish(input.instruction!)) }
    return this.planFor(document, { stages: sectionStages, credits: 4 }, () => {
      const content = structuredClone(text.content) as Content
      const section = content.sections.find(({ id }) => id === input.section_id)!
      const texts = section.paragraphs.map(({ text }) => wish(text))
      if (section.paragraphs.every(({ text }, index) => text === texts[index])) return unchangedRun()
      const faults = section.paragraphs.flatMap(({ text }, index) => whatIsWrong('same', text, texts[index]!))
      if (faults.length > 0) return misleadingRun(faults)
      for (const [index, part] of section.paragraphs.entries()) part.text = texts[index]!
      this.documents.write(document, content, `نگارش دوبارهٔ «${section.heading}»`)
      return plainText(content)
    })
  }
}

/** Of outlines, and of all that only puts the user's own words or plans in order. */
export const outlinePrice = 3

export const stagesOf = ({ kind }: WrittenText) =>
  kind === 'plan' ? [planning] : kind === 'own' ? ownTextStages : [planning, writingStage]

export const detailsOf = (tool: WritingTool, sample: WrittenText) => ({
  tool,
  title: sample.title,
  sample,
  language: sample.language,
})
