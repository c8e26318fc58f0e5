import { isDeepStrictEqual } from 'node:util'
import type { Language } from '#backend/ai/hub/languages.ts'
import { labelOf } from '#backend/ai/hub/options.ts'
import { fail, type Json, refuse } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import { newId } from '#backend/core/ids.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'
import { Versions } from '#backend/core/versions.ts'
import type { CareerFacts } from './career-facts.ts'
import { limitsOf, modes, sensitiveFields } from './career-options.ts'
import type { CareerProfiles } from './career-profiles.ts'
import { contentFrom, type ResumeContent } from './resume-content.ts'
import { exportJson, type ResumeExport } from './resume-exports.ts'
import type { ResumeSettings } from './templates/printed-resume.ts'
import { type TemplateKey, templateOf } from './templates/template-list.ts'

/** What of a resume can be brought back later. */
export interface ResumeDraft {
  content: ResumeContent
  template: TemplateKey
  settings: ResumeSettings
}

/** A claim that the user's own data doesn't back, so it was left out. */
export interface GuardNote {
  text: string
  reasons: ('number' | 'number_word' | 'technology' | 'claim' | 'skill')[]
  field: string
}

/**
 * How a resume says what its profile says in another language, by the keys of `resume-translation.ts`. So it stays as it
 * is, and only new texts are translated.
 */
export type Said = ReadonlyMap<string, string>

export interface Resume {
  id: string
  owner: Owner
  title: string
  language: Language
  mode: string
  status: 'generating' | 'ready' | 'failed'
  versions: Versions<ResumeDraft>
  /** The profile as it was when this resume last took it over. */
  madeFrom: CareerFacts
  said: Said
  removed: GuardNote[]
  /** The posting for which it was made. */
  job: { title: string | null; company: string | null } | null
  /** The resume of which it is another version. */
  parentId: string | null
  exports: ResumeExport[]
  updatedAt: string
}

export const typedLabel = 'ویرایش دستی'
const firstVersion = { label: 'ساخت رزومه' }

export const defaultSettings = (): ResumeSettings => ({
  calendar: 'jalali',
  show_photo: true,
  hidden: [...sensitiveFields],
})

export class Resumes {
  readonly #all = new OwnedThings<Resume>('این رزومه پیدا نشد؛ شاید حذف شده باشد.')

  constructor(
    private readonly clock: Clock,
    private readonly profiles: CareerProfiles,
  ) {}

  add(draft: ResumeDraft, about: Pick<Resume, 'owner' | 'title' | 'language' | 'madeFrom'> & Partial<Resume>): Resume {
    return this.#all.add({
      id: newId('res'),
      mode: 'general',
      status: 'ready',
      versions: new Versions(this.clock, draft, firstVersion),
      said: new Map(),
      removed: [],
      job: null,
      parentId: null,
      exports: [],
      updatedAt: this.clock.iso(),
      ...about,
    })
  }

  of(owner: Owner): Resume[] {
    return this.#all.of(owner)
  }

  get(owner: Owner, id: string): Resume | undefined {
    return this.#all.get(owner, id)
  }

  find(owner: Owner, id: string): Resume {
    return this.#all.find(owner, id)
  }

  /** For changes: refuses while it is still being written. */
  findReady(owner: Owner, id: string): Resume {
    const resume = this.find(owner, id)
    if (resume.status === 'ready') return resume
    const message =
      resume.status === 'generating'
        ? 'این رزومه هنوز نوشته می‌شود؛ کمی صبر کنید.'
        : 'این رزومه ساخته نشد؛ رزومهٔ تازه‌ای بسازید.'
    fail('CONFLICT', 409, message, { meta: { tool_code: 'busy' } })
  }

  refuseTooMany(owner: Owner): void {
    const written = this.of(owner).filter(({ status }) => status !== 'failed')
    if (written.length < limitsOf(!owner.customer).max_resumes) return
    if (owner.customer) refuse('resume', 'به حداکثر تعداد رزومه رسیده‌اید؛ یکی را حذف کنید.')
    fail('RATE_LIMITED', 429, 'بدون ورود نمی‌توانید رزومهٔ بیشتری بسازید. وارد شوید و همین حالا ادامه دهید.', {
      meta: { tool_code: 'guest_limit' },
    })
  }

  remove(resume: Resume): void {
    this.#all.remove(resume)
  }

  /** Its first version, once that is written. */
  begin(resume: Resume, draft: ResumeDraft): void {
    resume.versions = new Versions(this.clock, draft, firstVersion)
    resume.status = 'ready'
    this.touch(resume)
  }

  /** Stores what the back end itself wrote. */
  write(resume: Resume, content: ResumeContent, label: string): void {
    resume.versions.add({ ...resume.versions.content, content }, { label })
    this.touch(resume)
  }

  touch(resume: Resume): void {
    resume.updatedAt = this.clock.iso()
  }

  json(resume: Resume): Json {
    const { owner, language, status, versions, removed, exports, madeFrom } = resume
    const { facts } = this.profiles.of(owner)
    const family = resume.parentId ?? resume.id
    const variants = this.of(owner).filter((other) => other !== resume && (other.parentId ?? other.id) === family)
    const about = { ...aboutJson(resume), variants: variants.map(aboutJson) }
    if (status !== 'ready') return { ...about, versions: [], exports: [] }
    const { content, settings } = versions.content
    return {
      ...about,
      settings,
      content,
      guard: { removed },
      profile_changed: !isDeepStrictEqual(contentFrom(madeFrom, language), contentFrom(facts, language)),
      versions: withoutPauses(versions.json()),
      exports: exports.map((made) => exportJson(resume, made)),
    }
  }
}

function aboutJson(resume: Resume): Json {
  const { key, name, ats_friendly, columns } = templateOf(resume.versions.content.template)!
  return {
    id: resume.id,
    title: resume.title,
    language: resume.language,
    mode: resume.mode,
    mode_label: labelOf(modes, resume.mode),
    template: { key, name, ats_friendly, columns },
    status: resume.status,
    stage: resume.status === 'generating' ? 'writing' : null,
    failure_code: resume.status === 'failed' ? 'generation_failed' : null,
    version: resume.versions.number,
    targeted: resume.job !== null,
    job: resume.job,
    parent_id: resume.parentId,
    updated_at: resume.updatedAt,
  }
}

/** Each pause in somebody's typing stores a version; only the last of them is worth a place in the list. */
const withoutPauses = (versions: readonly Json[]): Json[] =>
  versions.filter(({ label }, index) => label !== typedLabel || versions[index - 1]?.label !== typedLabel)
