/*
 * Feeds small handmade JSON objects to the readers of the tool's definition, the profile, an
 * import and a run, and to the texts made from profile entries. The cases show which values are
 * kept, converted, dropped or replaced by a default when the JSON is incomplete or of another
 * type.
 */
import { expect, test } from 'vitest'
import { CareerFact, CareerImport, CareerProfile } from './career-profile.ts'
import { CareerToolConfig, templateKeyFor, templatesFor } from './career-tool-config.ts'
import { factPeriodText, factSubtitle, factTitle } from './fact-texts.ts'
import { ResumeRunResult } from './resume.ts'

/**
 * Puts the object under `raw.career`, where `fromTool` looks; whatever a test leaves out falls
 * back to its default.
 */
const configOf = (career: object) => CareerToolConfig.fromTool({ raw: { career } })

test('a definition switches on only what it says plainly, and sends working lives nowhere but to its own server', () => {
  // The text 'true' does not count as true, another host or a path with `..` gives way to the
  // usual address, and the fields of `awards` are dropped for not being a map.
  const { features, paths, fieldKinds, templates } = configOf({
    features: { free_text: true, photo: 'true' },
    paths: { resumes: '/ai/cv', profile: 'https://evil.example/profile', imports: '/ai/../../x' },
    fields: { skills: { name: 'text' }, awards: 'text' },
    templates: [{ key: 'a' }],
  })
  expect([...features]).toEqual(['free_text'])
  expect(paths).toMatchObject({ resumes: '/ai/cv', profile: '/career/profile', imports: '/ai/career/imports' })
  expect([...fieldKinds.keys()]).toEqual(['skills'])
  expect(templates[0]?.columns).toBe(1)
})

test('a template without languages is offered for each; the usual one counts only where it is offered', () => {
  // For "en" the default "persian" is not offered, so the first that is, "any", steps in unless
  // "english" is asked for.
  const config = configOf({
    default_template: 'persian',
    templates: [{ key: 'any' }, { key: 'persian', languages: ['fa'] }, { key: 'english', languages: ['en'] }],
  })
  expect(templatesFor(config, 'en').map(({ key }) => key)).toEqual(['any', 'english'])
  expect([templateKeyFor(config, 'fa'), templateKeyFor(config, 'en'), templateKeyFor(config, 'en', 'english')]).toEqual(
    ['persian', 'any', 'english'],
  )
})

test('a profile leaves out what is blank or of another kind', () => {
  // The number 912 becomes the text '912', while the empty email and the null city go. Of the
  // experiences, the two objects stay, even the empty one, and the 3 goes.
  const profile = CareerProfile.fromJson({
    facts: { contact: { phone: 912, email: '', city: null }, experiences: [{ id: 'a' }, {}, 3], skills: 'React' },
    counts: { experiences: 2.8, skills: 'many' },
    steps: { basics: true, skills: 1 },
  })
  expect([[...profile.contact], profile.sections.get('experiences')?.length]).toEqual([[['phone', '912']], 2])
  // `skills` is a text and no list, so it makes no section. The count 2.8 is cut to 2, 'many'
  // becomes 0, and a step marked 1 is not done.
  expect([profile.sections.has('skills'), [...profile.counts.values()], [...profile.doneSteps]]).toEqual([
    false,
    [2, 0],
    ['basics'],
  ])
})

test('a run names the import to review; an import keeps what it read as it came', () => {
  // The check has both texts, to show that `note` goes before `message`.
  const result = { import: { id: 'i1' }, quality: { checks: [{ key: 'a', note: 'why', message: 'other' }] } }
  const run = ResumeRunResult.fromRun({ output: '', result })
  expect([run.importId, run.quality?.checks[0]?.message]).toEqual(['i1', 'why'])
  // `other` stands for a field that no form knows: it has to survive the reading.
  const fact = { name: 'React', other: 1 }
  const { sections } = CareerImport.fromJson({ candidate: { sections: { skills: [fact] } } })
  expect(sections.get('skills')?.[0]?.fields).toEqual(fact)
})

test.each([
  [
    'experiences',
    { company: 'دیجی‌کالا', start: '2020-04', is_current: true },
    'دیجی‌کالا',
    undefined,
    '1399/01 – اکنون',
  ],
  [
    'education',
    { degree: 'کارشناسی', field: 'معماری', institution: 'دانشگاه تهران' },
    'کارشناسی',
    'معماری، دانشگاه تهران',
    '',
  ],
  ['languages', { language: 'انگلیسی', level: 'fluent' }, 'انگلیسی', 'مسلط', ''],
  ['custom_sections', { title: 'داوطلبانه', items: ['الف', 'ب'] }, 'داوطلبانه', 'الف، ب', ''],
  ['certifications', { issue_date: '2019' }, '—', undefined, '1398'],
])('an entry of %s is read as its user would say it', (section, json, title, subtitle, period) => {
  // Turns the stored key "fluent" into the label that the subtitle shows.
  const config = configOf({ language_levels: [{ key: 'fluent', label: 'مسلط' }] })
  const fact = CareerFact.fromJson(json)
  // Dates come out in the Persian calendar, as exactly as they were given: 2020-04 gives 1399/01,
  // the bare year 2019 gives 1398. A missing title becomes a dash, a missing subtitle undefined, a
  // missing period an empty text.
  expect([factTitle(section, fact), factSubtitle(config, section, fact), factPeriodText(fact)]).toEqual([
    title,
    subtitle,
    period,
  ])
})
