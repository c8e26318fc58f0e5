import { Owner } from '#backend/core/owner.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { Backend } from '#backend/parts.ts'
import type { CareerProfiles } from './career-profiles.ts'
import { resumeFile } from './draw-resume.ts'
import { contentFrom } from './resume-content.ts'
import { startExport } from './resume-exports.ts'
import { withSaid } from './resume-translation.ts'
import { defaultSettings, type Resume, type ResumeDraft, type Resumes } from './resumes.ts'
import { sampleEnglish } from './sample-english.ts'
import { sampleFacts } from './sample-facts.ts'
import type { TemplateKey } from './templates/template-list.ts'

const day = 86_400

/** A full profile of the sample customer, and a resume in each state; the latest is written for another 20 seconds. */
export function addSampleCareer({ accounts, clock }: Backend, profiles: CareerProfiles, resumes: Resumes): void {
  const owner = new Owner(accounts.byMobile(sampleMobile)!)
  const photo = new URL('./sample-photo.jpg', import.meta.url)
  const { facts } = profiles.add(owner, sampleFacts(), photo)
  const content = contentFrom(facts, 'fa')
  const settings = defaultSettings()
  const add = (title: string, template: TemplateKey, daysAgo: number, more: Partial<Resume & ResumeDraft> = {}) => {
    const { content: own = content, ...about } = more
    return resumes.add(
      { content: own, template, settings },
      { owner, title, language: 'fa', madeFrom: facts, updatedAt: clock.iso(-daysAgo * day), ...about },
    )
  }

  add('رزومهٔ آزمایشی', 'compact', 60, { status: 'failed' })

  // Made before she took her present job.
  const earlier = structuredClone(facts)
  earlier.sections.experiences.shift()
  add('رزومهٔ سال گذشته', 'accent', 40, { madeFrom: earlier, content: contentFrom(earlier, 'fa') })

  const main = add('رزومهٔ فرانت‌اند', 'sidebar', 6)
  const page = { draft: main.versions.content, title: main.title, language: main.language, photo }
  main.exports = [startExport(clock, { format: 'pdf', version: 1, make: () => resumeFile(page, 'pdf') }, 20)]
  add('Resume – Niloufar Rostami', 'clear', 5, {
    language: 'en',
    content: withSaid(contentFrom(facts, 'en'), sampleEnglish),
    said: sampleEnglish,
    parentId: main.id,
  })
  add('رزومهٔ فرانت‌اند – پارس‌کالا', 'clear', 2, {
    mode: 'job_targeted',
    parentId: main.id,
    job: { title: 'توسعه‌دهندهٔ فرانت‌اند', company: 'پارس‌کالا' },
    removed: [
      { text: 'GraphQL', reasons: ['skill'], field: 'skills' },
      { text: 'افزایش ۳۰ درصدی فروش', reasons: ['number'], field: 'experience' },
    ],
  })

  const underway = add('رزومهٔ مدیر فنی', 'banner', 0, { status: 'generating' })
  clock.after(20, () => {
    underway.status = 'ready'
    resumes.touch(underway)
  })
}
