import { fail, type Json } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import { newId } from '#backend/core/ids.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'
import type { Run } from '#backend/core/runs.ts'
import { Versions } from '#backend/core/versions.ts'
import { textLimits } from './options.ts'
import type { DeckDraft, SlideContent, SlideDraft, SlideFlag } from './slide-content.ts'
import { draftOf, type OutlineRow, pointsOf } from './text/outline.ts'
import { atAGlance } from './text/prose.ts'
import { slideFits } from './text/room.ts'
import { notesOf } from './text/speaker-notes.ts'

interface Outline {
  title: string
  subtitle: string
  slides: OutlineRow[]
}

/** What there is a version of. */
export interface Deck {
  title: string
  theme: string
  font: string
  slides: SlideContent[]
  /** By the slide's id. */
  flags: Record<string, SlideFlag[]>
}

export interface Presentation {
  id: string
  owner: Owner
  title: string
  /** As long as no run works on it. */
  status: string
  theme: string
  font: string
  aspectRatio: string
  language: 'fa' | 'en'
  hasNotes: boolean
  outline: Outline | null
  /** Its user still has to write it, so it costs less. */
  isFrame: boolean
  /** What the outline's rows were made of, by their ids; a slide has its row's id. */
  planned: Map<string, SlideDraft>
  deck: Versions<Deck> | undefined
  /** Those that are there before all are. */
  arriving: SlideContent[]
  updatedAt: string
  /** The last one that worked on it. */
  run?: Run
}

/** How a user wants it made. */
export type Settings = Pick<Presentation, 'theme' | 'font' | 'aspectRatio' | 'hasNotes'>

/** The presentations that were made here. */
export class Presentations {
  readonly #all = new OwnedThings<Presentation>('این ارائه پیدا نشد.')

  constructor(private readonly clock: Clock) {}

  /** It is in nobody's list before it is kept. */
  create(details: Pick<Presentation, 'owner'> & Partial<Presentation>): Presentation {
    return {
      id: newId('pre'),
      title: '',
      status: 'draft',
      theme: 'professional',
      font: 'vazirmatn',
      aspectRatio: '16:9',
      language: 'fa',
      hasNotes: true,
      outline: null,
      isFrame: false,
      planned: new Map(),
      deck: undefined,
      arriving: [],
      updatedAt: this.clock.iso(),
      ...details,
    }
  }

  keep(presentation: Presentation): Presentation {
    const { owner, id } = presentation
    return this.#all.get(owner, id) ?? this.#all.add(presentation)
  }

  of(owner: Owner): Presentation[] {
    return this.#all.of(owner)
  }

  find(owner: Owner, id: string): Presentation {
    return this.#all.find(owner, id)
  }

  delete(presentation: Presentation): void {
    this.#all.remove(presentation)
  }

  /** The one to which an outline's rows belong, such as a guest's who has signed in since. */
  withRowsOf(owner: Owner, { slides }: { slides: readonly { id?: string }[] }): Presentation | undefined {
    return this.of(owner).find(({ planned }) => slides.some(({ id }) => id !== undefined && planned.has(id)))
  }

  /** Keeps what a source gave as an outline to be put right. */
  plan(presentation: Presentation, { title, subtitle, slides, language }: DeckDraft): void {
    presentation.planned = new Map(
      slides.map((slide) => [newId('sld'), { ...slide, title: within(textLimits.title, slide.title) }]),
    )
    presentation.outline = {
      title: within(textLimits.title, title),
      // What is too long for a title, as a thesis has it, stands whole below it.
      subtitle: within(textLimits.subtitle, subtitle || (title.length > textLimits.title ? title : '')),
      slides: [...presentation.planned].map(([id, slide]) => rowOf(id, slide)),
    }
    presentation.title = presentation.outline.title
    presentation.language = language
    presentation.status = 'outline_ready'
    presentation.updatedAt = this.clock.iso()
  }

  /** Makes the slides that the outline describes; rows that nobody has changed become what they were made of. */
  build(presentation: Presentation, label = presentation.deck ? 'ساخت دوباره' : 'ساخت اسلایدها'): void {
    const { title, subtitle, slides: rows } = presentation.outline!
    const drafts = rows.map((row): [string, SlideDraft] => {
      const known = presentation.planned.get(row.id)
      const isUnchanged = known && isSameRow(rowOf(row.id, known), row)
      return [row.id, isUnchanged ? { ...known, title: row.title } : draftOf(row, known?.passage)]
    })
    presentation.planned = new Map(drafts)
    const slides = drafts.map(([id, draft]) => slideOf(id, draft, presentation.hasNotes))
    const isNamed = title !== '' && (subtitle !== '' || title !== atAGlance(title))
    if (isNamed && slides[0]?.layout !== 'title')
      slides.unshift({ id: newId('sld'), layout: 'title', title, subtitle, notes: '' })
    const flags = Object.fromEntries(drafts.flatMap(([id, draft]) => (draft.flags ? [[id, draft.flags]] : [])))
    const { theme, font } = presentation
    this.write(presentation, { title, theme, font, slides, flags }, label)
  }

  write(presentation: Presentation, deck: Deck, label: string): void {
    if (presentation.deck) presentation.deck.add(deck, { label })
    else presentation.deck = new Versions(this.clock, deck, { label })
    presentation.arriving = []
    presentation.status = 'completed'
    this.#follow(presentation)
  }

  edit(presentation: Presentation, base: number, label: string, change: (draft: Deck) => void): void {
    this.finished(presentation).edit(base, { label }, change)
    this.#follow(presentation)
  }

  restore(presentation: Presentation, base: number, version: number): void {
    this.finished(presentation).restore(base, version)
    this.#follow(presentation)
  }

  /** Its versions. Ends the call while slides are being made, and where there are none yet. */
  finished(presentation: Presentation): Versions<Deck> {
    this.refuseBusy(presentation)
    return presentation.deck ?? fail('NOT_FOUND', 404, 'این ارائه هنوز اسلایدی ندارد.')
  }

  refuseBusy(presentation: Presentation): void {
    if (!['planning', 'generating'].includes(statusOf(presentation))) return
    fail('CONFLICT', 409, 'این ارائه هنوز در حال ساخت است؛ چند لحظهٔ دیگر دوباره تلاش کنید.', {
      meta: { tool_code: 'busy' },
    })
  }

  json(presentation: Presentation): Json {
    const { outline, deck, arriving, owner } = presentation
    const slides = deck?.content.slides ?? arriving
    return {
      ...this.summaryJson(presentation),
      outline,
      slides,
      flags: flagsJson(deck?.content),
      versions: deck?.json() ?? [],
      can_export: deck !== undefined && owner.customer !== undefined,
    }
  }

  /** For lists. */
  summaryJson(presentation: Presentation): Json {
    const { id, title, deck, arriving, theme, font, aspectRatio, language, updatedAt } = presentation
    return {
      id,
      title,
      status: statusOf(presentation),
      slide_count: (deck?.content.slides ?? arriving).length,
      version: deck?.number ?? 0,
      theme,
      font,
      aspect_ratio: aspectRatio,
      language,
      updated_at: updatedAt,
    }
  }

  #follow(presentation: Presentation): void {
    const { title, theme, font } = presentation.deck!.content
    Object.assign(presentation, { title, theme, font, updatedAt: this.clock.iso() })
  }
}

/** What a run does with it while there is one, else what it has come to. */
function statusOf({ run, status, outline, deck }: Presentation): string {
  if (run?.work) return run.work.stage?.key === 'planning' ? 'planning' : 'generating'
  return run?.status === 'failed' && !outline && !deck ? 'failed' : status
}

/** By kind, the titles of the slides that one should look at. */
function flagsJson(deck: Deck | undefined): Json {
  const titles = (flag: SlideFlag) =>
    deck?.slides.filter(({ id }) => deck.flags[id]?.includes(flag)).map(({ title }) => title) ?? []
  return {
    chart_removed: titles('chart_removed'),
    chart_mixed: titles('chart_mixed'),
    unverified_numbers: titles('unverified_numbers'),
    trimmed: titles('trimmed'),
    too_full: deck?.slides.filter((slide) => !slideFits(slide)).map(({ title }) => title) ?? [],
  }
}

/** Whole words of it, as many as a field takes. */
const within = (most: number, text: string) =>
  text.length <= most ? text : `${text.slice(0, Math.max(text.lastIndexOf(' ', most - 1), 0) || most - 1)}…`

const rowOf = (id: string, slide: SlideDraft): OutlineRow => ({
  id,
  layout: slide.layout,
  title: slide.title,
  points: pointsOf(slide),
})

const isSameRow = (one: OutlineRow, other: OutlineRow) =>
  one.layout === other.layout && one.points.map((point) => point.trim()).join('\n') === other.points.join('\n')

function slideOf(id: string, draft: SlideDraft, hasNotes: boolean): SlideContent {
  const { passage, flags: _flags, section: _section, ...content } = draft
  return { id, ...content, notes: hasNotes ? notesOf(content, passage).slice(0, textLimits.notes) : '' }
}
