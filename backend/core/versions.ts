import { isDeepStrictEqual } from 'node:util'
import { fail, type Json } from './answers.ts'
import type { Clock } from './clock.ts'

interface VersionNote {
  /** What it is called in the list, such as "ویرایش متن". */
  label: string
  summary?: string
  /** Of a sample that is older. */
  at?: string
}

interface Version<Content> extends VersionNote {
  number: number
  at: string
  content: Content
}

/** A document that keeps everything it ever was. */
export class Versions<Content> {
  /** Latest first. */
  readonly #all: Version<Content>[] = []

  constructor(
    private readonly clock: Clock,
    content: Content,
    note: VersionNote = { label: 'نسخهٔ نخست' },
  ) {
    this.add(content, note)
  }

  get number(): number {
    return this.#all[0]!.number
  }

  get content(): Readonly<Content> {
    return this.#all[0]!.content
  }

  /** Stores what the back end itself wrote. The same content again is no new version. */
  add(content: Content, note: VersionNote): void {
    const latest = this.#all[0]
    if (latest && isDeepStrictEqual(latest.content, content)) return
    this.#all.unshift({ at: this.clock.iso(), ...note, number: (latest?.number ?? 0) + 1, content })
  }

  /** Changes a copy of the latest content, which must still be the version that the edit began from. */
  edit(base: number, note: VersionNote, change: (draft: Content) => void): void {
    this.refuseOlder(base)
    const draft = structuredClone(this.#all[0]!.content)
    change(draft)
    this.add(draft, note)
  }

  /** An earlier version's content becomes the latest. */
  restore(base: number, number: number): void {
    this.refuseOlder(base)
    const earlier = this.#all.find((version) => version.number === number)
    if (!earlier) fail('NOT_FOUND', 404, 'این نسخه پیدا نشد.')
    this.add(earlier.content, { label: `بازگردانی نسخهٔ ${number}` })
  }

  /** `details` gives further members of each version. */
  json(details: (content: Readonly<Content>) => Json = () => ({})): Json[] {
    return this.#all.map(({ number, label, summary = null, at, content }) => ({
      version: number,
      label,
      summary,
      created_at: at,
      ...details(content),
    }))
  }

  /** Whoever edits must have seen the latest version. */
  refuseOlder(base: number): void {
    if (base === this.number) return
    fail('CONFLICT', 409, 'این محتوا جای دیگری تغییر کرده است؛ آخرین نسخه را ببینید و دوباره ویرایش کنید.', {
      meta: { tool_code: 'conflict' },
    })
  }
}
