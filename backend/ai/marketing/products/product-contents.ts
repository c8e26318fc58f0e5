import { refuse } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import { newId } from '#backend/core/ids.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'
import { Versions } from '#backend/core/versions.ts'
import type { DescriptionBrief, SectionValue } from '../text/description.ts'
import { specAsFact } from '../text/specs.ts'
import type { FactCheck } from './checked-facts.ts'

/** What one version of a description holds. */
export interface WrittenDescription {
  brief: DescriptionBrief
  sections: Record<string, SectionValue>
  check: FactCheck
}

export interface ProductContent {
  id: string
  owner: Owner
  /** Of the shop's own goods. */
  ref?: string
  category: string
  versions: Versions<WrittenDescription>
  updatedAt: string
}

/** The product descriptions that were written. */
export class ProductContents {
  readonly #all = new OwnedThings<ProductContent>('این توضیحات پیدا نشد؛ شاید حذف شده باشد.')

  constructor(private readonly clock: Clock) {}

  add(
    text: WrittenDescription,
    about: Pick<ProductContent, 'owner' | 'category' | 'ref'>,
    updatedAt = this.clock.iso(),
  ) {
    const versions = new Versions(this.clock, text, { label: 'متن نخست', at: updatedAt })
    return this.#all.add({ id: newId('desc'), versions, updatedAt, ...about })
  }

  of(owner: Owner): ProductContent[] {
    return this.#all.of(owner)
  }

  get(owner: Owner, id: string): ProductContent | undefined {
    return this.#all.get(owner, id)
  }

  find(owner: Owner, id: string): ProductContent {
    return this.#all.find(owner, id)
  }

  remove(content: ProductContent): void {
    this.#all.remove(content)
  }

  /** After a change. */
  touch(content: ProductContent): void {
    content.updatedAt = this.clock.iso()
  }

  /** What an ad or a post about the same product begins from. */
  requestOf({ versions }: ProductContent): string {
    const { name, brand, specs, notes } = versions.content.brief.facts
    return [[name, brand].filter(Boolean).join(' '), ...specs.map(specAsFact), ...notes].join('\n')
  }
}

const lists = ['key_benefits', 'key_features', 'how_to_use', 'important_notes', 'keywords']

/** A section as the user has changed it; each has its own kind of value. */
export function withSection(text: WrittenDescription, section: string, value: SectionValue): WrittenDescription {
  if (!(section in text.sections)) refuse('section', 'این بخش پیدا نشد.')
  const isQuestions = Array.isArray(value) && value.every((item) => typeof item === 'object')
  const isList = Array.isArray(value) && value.every((item) => typeof item === 'string')
  const fits = section === 'faq' ? isQuestions : lists.includes(section) ? isList : typeof value === 'string'
  if (!fits || value.length === 0) refuse('value', 'متن این بخش خالی یا نادرست است.')
  return { ...text, sections: { ...text.sections, [section]: value } }
}
