import { fail, type Json } from '#backend/core/answers.ts'
import { newId } from '#backend/core/ids.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'
import { addFacts, type CareerFacts, type Fact, noFacts, sectionKeys } from './career-facts.ts'

export interface CareerProfile {
  id: string
  owner: Owner
  version: number
  facts: CareerFacts
  /** The file of a picture. */
  photo?: URL
  /** Somebody made it before signing in. */
  isGuests: boolean
}

/** Everybody's career profile: one each, which is there as soon as somebody asks for it. */
export class CareerProfiles {
  readonly #all = new OwnedThings<CareerProfile>()

  of(owner: Owner): CareerProfile {
    // Whoever signs in brings along what they wrote as a guest.
    const [own, ...others] = this.#all.of(owner).sort((a, b) => Number(a.isGuests) - Number(b.isGuests))
    if (!own) return this.add(owner, noFacts())
    for (const other of others) {
      addFacts(own.facts, other.facts)
      own.version += 1
      this.#all.remove(other)
    }
    return own
  }

  add(owner: Owner, facts: CareerFacts, photo?: URL): CareerProfile {
    return this.#all.add({ id: newId('car'), owner, version: 1, facts, photo, isGuests: !owner.customer })
  }

  /** Changes a copy, so that resumes can tell what has changed since they were made. */
  edit(profile: CareerProfile, base: number, change: (facts: CareerFacts) => void): void {
    if (base !== profile.version) {
      fail('CONFLICT', 409, 'پروفایل شما جای دیگری تغییر کرده است؛ آخرین نسخه آورده شد.', {
        meta: { tool_code: 'conflict' },
      })
    }
    this.change(profile, change)
  }

  /** For what the back end itself adds. */
  change(profile: CareerProfile, change: (facts: CareerFacts) => void): void {
    const facts = structuredClone(profile.facts)
    change(facts)
    profile.facts = facts
    profile.version += 1
  }
}

const factsOf = ({ sections }: CareerFacts): Fact[] => sectionKeys.flatMap((section) => sections[section])

export function profileJson({ id, version, facts, photo }: CareerProfile, resumes: number): Json {
  const { display_name, professional_title, summary_source, contact, personal, sections } = facts
  const has = (...keys: (keyof typeof sections)[]) => keys.some((key) => sections[key].length > 0)
  return {
    id,
    version,
    display_name,
    professional_title,
    summary_source,
    facts: { contact, personal, ...sections },
    counts: Object.fromEntries(sectionKeys.map((section) => [section, sections[section].length])),
    needs_review: factsOf(facts).filter(({ status }) => status === 'needs_review').length,
    steps: {
      basics: display_name.trim() !== '' && Object.values(contact).some((text) => text.trim() !== ''),
      experiences: has('experiences'),
      education: has('education'),
      skills: has('skills'),
      projects: has('projects'),
      languages: has('languages', 'certifications', 'awards'),
    },
    photo: photo ? { id: `photo-${id}` } : null,
    resumes,
  }
}
