import { languageOf } from '#backend/ai/hub/languages.ts'
import { fail, type Json, refuse } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import { newId } from '#backend/core/ids.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'
import type { Run } from '#backend/core/runs.ts'
import { Versions } from '#backend/core/versions.ts'
import { type Content, citedTexts, type Outline, paragraph, type Source, wordCount } from './content.ts'
import type { WritingRequest } from './writing-request.ts'

export interface WrittenDocument {
  id: string
  owner: Owner
  tool: string
  title: string
  /** What it was asked for with, for writing it once it is planned. */
  request: WritingRequest
  /** As long as no run works on it. */
  status: string
  mode: string | null
  citationStyle: string
  outline: Outline | null
  text: Versions<Content> | undefined
  sources: Source[]
  updatedAt: string
  /** The last one that worked on it. */
  run?: Run
}

interface SectionEdit {
  heading: string
  level: number
  paragraphs: { id?: string; text: string }[]
}

/** The researches and articles that were written here. */
export class WrittenDocuments {
  readonly #all = new OwnedThings<WrittenDocument>('این نوشته پیدا نشد.')

  constructor(private readonly clock: Clock) {}

  /** It is in nobody's list before it is kept. */
  create(
    details: Pick<WrittenDocument, 'owner' | 'tool' | 'title' | 'request'> & Partial<WrittenDocument>,
  ): WrittenDocument {
    return {
      id: newId('wri'),
      status: 'draft',
      mode: null,
      citationStyle: 'apa',
      outline: null,
      text: undefined,
      sources: [],
      updatedAt: this.clock.iso(),
      ...details,
    }
  }

  keep(document: WrittenDocument): WrittenDocument {
    const { owner, id } = document
    return this.#all.get(owner, id) ?? this.#all.add(document)
  }

  of(owner: Owner, tool: string): WrittenDocument[] {
    return this.#all.of(owner).filter((document) => document.tool === tool)
  }

  find(owner: Owner, id: string): WrittenDocument {
    return this.#all.find(owner, id)
  }

  delete(document: WrittenDocument): void {
    this.#all.remove(document)
  }

  /** A run has finished it, for the first time or anew. */
  write(document: WrittenDocument, content: Content, label: string): void {
    if (document.text) document.text.add(content, { label })
    else document.text = new Versions(this.clock, content, { label })
    document.title = content.title
    document.status = 'completed'
    document.run = undefined
    document.updatedAt = this.clock.iso()
  }

  edit(document: WrittenDocument, base: number, label: string, change: (draft: Content) => void): void {
    this.#writable(document).edit(base, { label }, change)
    document.title = document.text!.content.title
    document.updatedAt = this.clock.iso()
  }

  restore(document: WrittenDocument, base: number, version: number): void {
    this.#writable(document).restore(base, version)
    document.title = document.text!.content.title
    document.updatedAt = this.clock.iso()
  }

  /** As users edit it: marks in the text become citations again. */
  editedSection(document: WrittenDocument, section: Content['sections'][number], edit: SectionEdit): void {
    const before = new Map(section.paragraphs.map((part) => [part.id, part]))
    const paragraphs = edit.paragraphs.map(({ id, text }) => {
      const known = before.get(id ?? '')
      const read = paragraph(text)
      const unknown = read.cites.find((number) => number < 1 || number > document.sources.length)
      if (unknown !== undefined) refuse('section', `منبع شمارهٔ ${unknown} در این نوشته نیست.`)
      const status = known?.text === read.text ? known.status : undefined
      return { ...read, id: known?.id ?? read.id, ...(status && { status }) }
    })
    Object.assign(section, { heading: edit.heading, level: edit.level, paragraphs })
  }

  json(document: WrittenDocument): Json {
    const { id, tool, title, mode, outline, text, sources, updatedAt } = document
    const content = text?.content
    const headings = (content ?? outline)?.sections.map(({ heading }) => heading) ?? []
    return {
      id,
      tool,
      title,
      ...progressOf(document),
      version: text?.number ?? 0,
      language: languageOf([title, ...headings].join()),
      mode,
      word_count: content ? wordCount(content) : 0,
      source_count: content ? sources.length : 0,
      as_of: asOf(document),
      updated_at: updatedAt,
      outline,
      content: content && { ...content, faq: content.faq.map(faqJson) },
      sources: content ? sources.map((source, index) => sourceJson(document, content, source, index + 1)) : [],
      quality: content && qualityJson(content),
      versions: text?.json() ?? [],
      can_export: content !== undefined && document.owner.customer !== undefined,
    }
  }

  #writable(document: WrittenDocument): Versions<Content> {
    if (document.run?.work || ['planning', 'researching', 'writing', 'verifying'].includes(document.status)) {
      fail('CONFLICT', 409, 'این نوشته هنوز در حال نگارش است؛ پس از پایان، آن را ویرایش کنید.', {
        meta: { tool_code: 'busy' },
      })
    }
    return document.text ?? fail('NOT_FOUND', 404, 'این نوشته هنوز متنی ندارد.')
  }
}

/** How far its sources reach. */
export const asOf = ({ text, sources }: WrittenDocument): string | null =>
  text && sources.some(({ url }) => url) ? 'منابع تا دی ۱۴۰۵ بازیابی شده‌اند.' : null

/** What a run says of it while there is one, else what it has come to. */
function progressOf({ run, status, outline, text }: WrittenDocument): Json {
  if (run?.work) {
    const { key, label } = run.work.stage ?? { key: 'planning', label: null }
    return {
      status: ['planning', 'writing'].includes(key) ? key : 'researching',
      stage: key,
      stage_label: label,
      failure_code: null,
    }
  }
  const hasFailed = run?.status === 'failed' && !outline && !text
  return {
    status: hasFailed ? 'failed' : status,
    stage: null,
    stage_label: null,
    failure_code: hasFailed ? run.members.failure_code : status === 'failed' ? 'no_sources' : null,
  }
}

const faqJson = ({ question, text, cites }: Content['faq'][number]): Json => ({ q: question, a: text, cites })

export function referenceOf({ title, author, publisher, published, url }: Source, style: string, number: number) {
  const facts = [publisher !== author && publisher, url].filter(Boolean).join('. ')
  const date = published ? `${published}.` : 'n.d.'
  if (style === 'ieee') return `[${number}] ${author ? `${author}, ` : ''}“${title},” ${date} ${facts}`.trim()
  return `${author ? `${author} ` : ''}(${published ?? 'n.d.'}). ${title}. ${facts}`.trim()
}

function sourceJson(document: WrittenDocument, content: Content, source: Source, number: number): Json {
  const places = citedTexts(content).filter(([, { cites }]) => cites.includes(number))
  const { title, author = null, publisher = null, published = null, url = null, type, opinion = false } = source
  return {
    number,
    title,
    author,
    publisher,
    published_at: published,
    retrieved_at: url && '۱۴۰۵/۱۰/۸',
    domain: url && new URL(url).hostname.replace('www.', ''),
    url,
    type_label: type,
    opinion,
    cited: places.length > 0,
    cited_in: [...new Set(places.map(([place]) => place))],
    reference: referenceOf(source, document.citationStyle, number),
  }
}

/** Only what can be counted: nobody here checks a citation. */
function qualityJson({ sections }: Content): Json {
  const paragraphs = sections.flatMap((section) => section.paragraphs)
  const backed = paragraphs.filter(({ cites }) => cites.length > 0).length
  return {
    citations: {
      claims_with_sources: backed,
      claims_without_sources: paragraphs.length - backed,
      unverified_numbers: 0,
    },
    verification: { citations_verified: 0, claims_softened: 0, claims_removed: 0 },
    research: { sources_found: null, partial: false },
  }
}
