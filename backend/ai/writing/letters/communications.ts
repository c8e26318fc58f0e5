import { labelOf } from '#backend/ai/hub/options.ts'
import type { Json } from '#backend/core/answers.ts'
import { fail } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import { newId } from '#backend/core/ids.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'
import { Versions } from '#backend/core/versions.ts'
import { qualityOf } from './check-text.ts'
import { fullText, type WrittenText } from './letter-parts.ts'
import { lengths, purposes, recipients, tones } from './options.ts'

export interface Communication {
  id: string
  owner: Owner
  /** The slug of the tool that wrote it. */
  tool: string
  type: 'letter' | 'email' | 'reply'
  versions: Versions<WrittenText>
  updatedAt: string
  source: string
  isGenerating: boolean
  /** The name of the brand that it speaks for. */
  brand?: string
}

const typeLabels = { letter: 'نامه', email: 'ایمیل', reply: 'پاسخ ایمیل' }

/** The letters and e-mails that were written. */
export class Communications {
  readonly #all = new OwnedThings<Communication>('این متن پیدا نشد؛ شاید حذف شده باشد.')

  constructor(private readonly clock: Clock) {}

  add(text: WrittenText, about: Pick<Communication, 'owner' | 'tool' | 'type' | 'brand'> & Partial<Communication>) {
    const versions = new Versions(this.clock, text)
    const updatedAt = this.clock.iso()
    return this.#all.add({ id: newId('com'), versions, updatedAt, source: 'android', isGenerating: false, ...about })
  }

  find(owner: Owner, id: string): Communication {
    return this.#all.find(owner, id)
  }

  /** For changes: refuses while the text is still being written. */
  findReady(owner: Owner, id: string): Communication {
    const communication = this.find(owner, id)
    if (!communication.isGenerating) return communication
    fail('CONFLICT', 409, 'این متن هنوز نوشته می‌شود؛ کمی صبر کنید.', { meta: { tool_code: 'busy' } })
  }

  /** Those of one tool, the latest first; after the one with the id `before`. */
  page(owner: Owner, tool: string, limit: number, before?: string): Communication[] {
    const all = this.#all.of(owner).filter((communication) => communication.tool === tool)
    const start = before === undefined ? 0 : all.findIndex(({ id }) => id === before) + 1
    return all.slice(start, start + limit)
  }

  remove(communication: Communication): void {
    this.#all.remove(communication)
  }

  touch(communication: Communication): void {
    communication.updatedAt = this.clock.iso()
  }
}

export function communicationJson(communication: Communication): Json {
  const { id, type, versions, updatedAt, source, isGenerating, brand } = communication
  const { brief, language, parts, alternatives } = versions.content
  const about = {
    id,
    type,
    type_label: typeLabels[type],
    language,
    status: isGenerating ? 'generating' : 'ready',
    version: versions.number,
    title: parts.subject,
    source_platform: source,
    mode: brand ? 'business' : 'personal',
    brand_profile: brand ? { name: brand } : null,
    updated_at: updatedAt,
  }
  if (isGenerating) return { ...about, content: {}, versions: [] }
  return {
    ...about,
    purpose_label: labelOf(purposes, brief.purpose),
    recipient_label: labelOf(recipients, brief.recipient),
    tone_label: brief.tones.map((tone) => labelOf(tones, tone)).join('، '),
    length_label: labelOf(lengths, brief.length),
    content: { ...parts, subject_alternatives: alternatives },
    full_text: fullText(versions.content),
    versions: versions.json(({ language }) => ({ language })),
    quality: { version: versions.number, statuses: qualityOf(versions.content) },
  }
}
