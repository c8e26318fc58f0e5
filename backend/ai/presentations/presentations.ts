import { newFigures } from '#backend/ai/hub/figures.ts'
import { type Language, languageOf } from '#backend/ai/hub/languages.ts'
import { shortText } from '#backend/ai/hub/short-text.ts'
import { fail, type Json } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import { newId } from '#backend/core/ids.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'
import type { Run } from '#backend/core/runs.ts'
import { Versions } from '#backend/core/versions.ts'
import { textLimits } from './options.ts'
import { type Outline, type OutlineRow, partsOf, pointsOf, type SlideLines, wordsOn } from './outline.ts'
import type { PlannedDeck, PlannedSlide, Source } from './planned-deck.ts'
import { slideFits } from './room.ts'
import type { SlideContent, SlideFlag } from './slide-content.ts'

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
  language: Language
  outline: Outline | null
  source: Source | undefined
  /** All that its user has written for it. Nobody has given any other number. */
  ownWords: string
  deck: Versions<Deck> | undefined
  /** Those that are there before all are. */
  arriving: SlideContent[]
  updatedAt: string
  /** The last one that worked on it. */
  run?: Run
}

/** How a user wants it made. */
export type Settings = Pick<Presentation, 'theme' | 'font' | 'aspectRatio'>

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
      outline: null,
      source: undefined,
      ownWords: '',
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
    const ids = new Set(slides.map(({ id }) => id))
    return this.of(owner).find(({ outline }) => outline?.slides.some(({ id }) => ids.has(id)))
  }

  /** Keeps what was planned as an outline to be put right, and gives its slides. */
  plan<Slide extends SlideLines>(
    presentation: Presentation,
    { title, subtitle, slides }: PlannedDeck<Slide>,
  ): (Slide & OutlineRow)[] {
    const all = slides.map((slide) => ({ ...slide, id: newId('sld'), title: shortText(slide.title, textLimits.title) }))
    presentation.outline = {
      title: shortText(title, textLimits.title),
      subtitle: shortText(subtitle, textLimits.subtitle),
      slides: all.map(({ id, layout, title, points }) => ({ id, layout, title, points })),
    }
    presentation.title = presentation.outline.title
    presentation.language = languageOf(wordsOn(all))
    presentation.status = 'outline_ready'
    presentation.updatedAt = this.clock.iso()
    return all
  }

  /** Makes the slides that the outline describes. */
  build(presentation: Presentation, written: readonly (OutlineRow & PlannedSlide)[]): void {
    presentation.language = languageOf(wordsOn(written))
    const { theme, font, ownWords, deck } = presentation
    const { title, subtitle } = presentation.outline!
    const slides = written.map((row) => slideOf(row.id, row))
    const flags = Object.fromEntries(written.map((row) => [row.id, flagsOf(row, ownWords)]))
    // A deck begins with its title, unless its only slide says that already.
    const hasTitle = !title || slides[0]?.layout === 'title' || (slides.length === 1 && slides[0]!.title === title)
    if (!hasTitle) slides.unshift({ id: newId('sld'), layout: 'title', title, subtitle, notes: '' })
    this.write(presentation, { title, theme, font, slides, flags }, deck ? 'ساخت دوباره' : 'ساخت اسلایدها')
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
  const titles = (isMeant: (slide: SlideContent) => boolean) =>
    deck?.slides.filter(isMeant).map(({ title }) => title) ?? []
  const flagged = (flag: SlideFlag) => titles(({ id }) => deck!.flags[id]?.includes(flag) ?? false)
  return {
    chart_removed: flagged('chart_removed'),
    chart_mixed: flagged('chart_mixed'),
    unverified_numbers: flagged('unverified_numbers'),
    too_full: titles((slide) => !slideFits(slide)),
    blanks: titles((slide) => [slide.title, ...pointsOf(slide)].some((line) => line.includes('[…]'))),
  }
}

export const slideOf = (id: string, { title, notes, ...lines }: PlannedSlide): SlideContent => ({
  id,
  title,
  notes: notes.slice(0, textLimits.notes),
  ...partsOf(lines),
})

/** What became of a wanted chart, and whether there are numbers that nobody has given. */
export function flagsOf({ title, notes, ...lines }: PlannedSlide, ownWords: string): SlideFlag[] {
  const { layout } = partsOf(lines)
  const isNew = newFigures([title, notes, ...lines.points].join('\n'), ownWords).length > 0
  return [
    ...(layout === lines.layout ? [] : [layout === 'table' ? ('chart_mixed' as const) : ('chart_removed' as const)]),
    ...(isNew ? ['unverified_numbers' as const] : []),
  ]
}
