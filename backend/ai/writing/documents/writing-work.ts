import { isDeepStrictEqual } from 'node:util'
import { z } from 'zod'
import type { ToolContext } from '#backend/ai/hub/ai-tool.ts'
import { failedRun, unchangedRun } from '#backend/ai/hub/failed-run.ts'
import { goesOnIn } from '#backend/ai/hub/text-tools/handoffs.ts'
import type { ToolUploads } from '#backend/ai/hub/uploads.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { fail, refuse } from '#backend/core/answers.ts'
import type { RunEnd, RunPlan } from '#backend/core/runs.ts'
import { contentOf, paragraph, plainText, type WrittenText, withMarks } from './content.ts'
import type { WrittenDocument, WrittenDocuments } from './document-store.ts'
import type { OwnText } from './own-text.ts'
import type { WritingRequest } from './writing-request.ts'
import { writeSection } from './written-section.ts'

export const planning = { key: 'planning', label: 'در حال چیدن بخش‌ها', seconds: 4 }
const writingStage = { key: 'writing', label: 'در حال نگارش', seconds: 6 }

export const stagesOf = ({ texts }: WritingRequest) => [
  texts.length > 0 ? { key: 'fetching_sources', label: 'در حال خواندن متن شما', seconds: 4 } : planning,
  writingStage,
]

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

const linksStayClosed = 'لینک‌ها را نمی‌توانیم باز کنیم.'

type CommonInput = z.output<z.ZodObject<typeof commonInput>>

/** How the research and the article writer work on their documents. */
export class WritingWork {
  constructor(
    readonly documents: WrittenDocuments,
    private readonly uploads: ToolUploads,
    readonly model: LanguageModel,
  ) {}

  #ownTexts(input: CommonInput, { owner, earlier }: ToolContext): OwnText[] {
    return [
      ...(input.source_document_ids ?? []).map((id) => {
        const { name, text } = this.uploads.readDocument(owner, id)
        return { name: name.replace(/\.\w{1,4}$/, ''), type: 'فایل شما', text }
      }),
      ...(input.text ? [{ name: 'متن شما', type: 'متن شما', text: input.text }] : []),
      ...(input.source_run
        ? [{ name: 'نتیجهٔ قبلی شما', type: 'متن شما', text: String(earlier(input.source_run).members.output ?? '') }]
        : []),
    ]
  }

  requestOf(input: CommonInput, context: ToolContext, wishes: WritingRequest['wishes'] = {}): WritingRequest {
    const { topic = '', instruction, source_urls: links = [] } = input
    const texts = this.#ownTexts(input, context)
    if (!topic && texts.length === 0) {
      refuse(
        'topic',
        links.length > 0
          ? `${linksStayClosed} موضوع را بنویسید، یا متن صفحه را در «متن منبع» بگذارید.`
          : 'پرسش یا موضوع را بنویسید.',
      )
    }
    return { topic, texts, links, wishes: { ...wishes, wish: instruction } }
  }

  /**
   * Takes the job on, has the document show how far it is, and answers with it once it is there. `write` may end the
   * run instead.
   */
  planFor(
    document: WrittenDocument,
    plan: Pick<RunPlan, 'stages' | 'credits'>,
    write: () => Promise<string | RunEnd>,
  ): RunPlan {
    return {
      ...plan,
      begin: (run) => {
        document.run = run
        this.documents.keep(document)
      },
      undo: () => this.#dropEmpty(document),
      finish: async (run) => {
        const output = await write()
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

  /** Nothing can be written before its user says more. */
  refuse(document: WrittenDocument, problem: string): RunEnd {
    document.run = undefined
    this.#dropEmpty(document)
    return failedRun(document.request.links?.length ? `${linksStayClosed} ${problem}` : problem)
  }

  #dropEmpty(document: WrittenDocument) {
    if (!document.outline && !document.text) this.documents.delete(document)
  }

  keep(document: WrittenDocument, text: WrittenText): string {
    const { links = [] } = document.request
    const unread = links.length > 0 ? [`لینک‌ها خوانده نشدند: ${links.join(' ، ')}`] : []
    const content = contentOf({ ...text, limitations: [...unread, ...(text.limitations ?? [])] })
    document.sources = text.sources
    this.documents.write(document, content, document.text ? 'نگارش دوباره' : 'نسخهٔ نخست')
    return plainText(content)
  }

  rewriteSection(input: CommonInput, { owner }: ToolContext): RunPlan {
    const document = this.documents.find(owner, input.written_document_id ?? '')
    const { content } = document.text ?? fail('NOT_FOUND', 404, 'این نوشته هنوز متنی ندارد.')
    const section = content.sections.find(({ id }) => id === input.section_id)
    if (!section) fail('NOT_FOUND', 404, 'این بخش پیدا نشد.')
    const before = section.paragraphs.map(withMarks)
    const stages = [{ key: 'writing', label: 'در حال نگارش دوبارهٔ بخش', seconds: 4 }]
    return this.planFor(document, { stages, credits: 4 }, async () => {
      const texts = await writeSection(this.model, { heading: section.heading, paragraphs: before }, input.instruction)
      if (isDeepStrictEqual(texts, before)) return unchangedRun()
      const paragraphs = texts.map((text) => paragraph(text))
      const sections = content.sections.map((one) => (one === section ? { ...section, paragraphs } : one))
      this.documents.write(document, { ...content, sections }, `نگارش دوبارهٔ «${section.heading}»`)
      return plainText(document.text!.content)
    })
  }
}
