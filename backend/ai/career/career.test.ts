/*
 * Drives the resume builder from outside, through its requests and runs, and checks what comes
 * back in profiles, imports, resumes and charges. Apart from the sum of work years, which is
 * called directly, the tests open the tool through `openCareer`, where they keep the sample's
 * answers or script the model with a `write` of their own. Edits of a profile or a resume name the
 * version they start from, so a test has to keep count of the versions its earlier steps have
 * made. Where work waits for time, the test advances `backend.clock` itself.
 */
import { expect, test, vi } from 'vitest'
import { type LanguageModel, sampleModel } from '#backend/ai/model/language-model.ts'
import { openTool } from '#backend/ai/open-tool.ts'
import type { Json } from '#backend/core/answers.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { yearsIn } from './dates.ts'
import { samplePostingUrl } from './job-postings.ts'

/**
 * Shared by all tests here, so no two calls of `key` give the same text. A repeated idempotency
 * key brings back the earlier resume instead of making another.
 */
let lastKey = 0
const key = () => `a key for a resume ${++lastKey}`

/** `write` plays the model. */
async function openCareer(mobile: string | null = sampleMobile, write: LanguageModel['write'] = sampleModel.write) {
  // `call` and `signIn` get new names because the helpers below are built on them; the rest, such
  // as `backend` and `download`, is handed through in `tool`.
  const {
    call: send,
    signIn: enter,
    ...tool
  } = await openTool('resume_builder', mobile, {
    model: { ...sampleModel, write },
  })
  // Lays the members of the ended run over those of the answer, so a test reads `result` and
  // `charged_credits` in one place. If an answer has no run, spreading undefined adds nothing, and
  // its own `status` or `code` stays readable.
  const run = async (input: Json) => {
    const { run: ended, ...answer } = await tool.run(input)
    return { ...answer, ...ended }
  }
  const resumes = async () => (await send('GET', '/ai/resumes')).data.resumes as Json[]
  // Asks for the list anew at each call, so it shows the state after the latest step. The title
  // has to match exactly, and the cast hides that an unknown title gives undefined.
  const resume = async (title: string) =>
    (await resumes()).find((other) => other.title === title) as { id: string; content: Json; [member: string]: unknown }
  const profile = async () => (await send('GET', '/career/profile')).data.profile
  // Reads the version right before saving, since `edit` refuses any base but the current one. An
  // item with an `id` is meant for the entry that has it; without one it is a new job.
  const saveJob = async (item: Json) => {
    const { version } = await profile()
    return send('PATCH', '/career/profile', { base_version: version, op: 'upsert_item', section: 'experiences', item })
  }
  // `tool` has to come first: it brings a `run` of its own, which the flattening one replaces.
  return { ...tool, send, run, enter, resumes, resume, profile, saveJob }
}

test('what was called off changes nothing, though the model answers later', async () => {
  // Does nothing at first, because the model's function is made before there is a run to call off.
  // It looks the variable up when it is called, so the later assignment counts.
  let callOff = async () => {}
  const { backend, send, resume } = await openCareer(sampleMobile, async ({ sample }) => {
    await callOff()
    return sample()
  })
  const before = await resume('رزومهٔ سال گذشته')
  const input = { action: 'polish', resume_id: before.id, section: 'summary', style: 'concise' }
  // Sent as a plain request, not with `run`, because the test needs the `run_id` while the run is
  // still open.
  const { data } = await send('POST', '/ai/tools/resume_builder/runs', { idempotency_key: key(), ...input })
  // The function given to a Promise runs at once, so `callOff` is already replaced when the clock
  // moves on in the next step.
  const isAnswered = new Promise((resolve) => {
    callOff = async () => {
      await send('DELETE', `/ai/tools/runs/${data.run.run_id}`)
      // A timer comes after the promise callbacks that are already queued, so the model's late
      // answer gets its turn before the test looks at the resume.
      setTimeout(resolve)
    }
  })
  backend.clock.advance(10)
  await isAnswered
  expect(await resume('رزومهٔ سال گذشته')).toEqual(before)
})

test('a guest’s story becomes a profile and a resume, which are there after the sign-in', async () => {
  const { send, run, enter, resumes, profile } = await openCareer(null)
  const { result } = await run({ action: 'parse', text: 'من سارا کریمی هستم. در دیجی‌نما مدیر محصول هستم.' })
  const path = `/ai/career/imports/${result.import.id}`
  const { candidate } = (await send('GET', path)).data.import
  // The text has two sentences, and the second, about her job, is the one followed through the
  // merge into `summary_source`.
  const [, own] = candidate.sections.about
  // Without a model her own words are ticked, and nothing that a sample adds.
  expect(own).toMatchObject({ name: 'در دیجی‌نما مدیر محصول هستم.', status: 'confirmed' })
  const added = [...candidate.sections.experiences, ...candidate.sections.skills]
  expect(added.map(({ status }) => status)).not.toContain('confirmed')
  expect(candidate.basics.professional_title).toBe('')

  // Two of the proposed jobs are accepted, which is where the count of 2 comes from, both after
  // the merge and after the sign-in.
  const accepted = { experiences: candidate.sections.experiences.slice(0, 2), about: [own] }
  const merge = () => send('POST', `${path}/merge`, { accepted, basics: candidate.basics })
  const { data: merged } = await merge()
  expect(merged.profile).toMatchObject({ summary_source: own.name, counts: { experiences: 2 } })
  // Merging twice must not add the facts twice. The answers are compared whole, so a count that
  // had grown from 2 to 4 would show.
  expect((await merge()).data).toEqual(merged)

  const creation = { idempotency_key: key(), language: 'fa' }
  const { data } = await send('POST', '/ai/resumes', creation)
  // The same key with the same input gives the resume that is already there, as when a client
  // repeats a request whose answer it has lost.
  expect((await send('POST', '/ai/resumes', creation)).data.resume.id).toBe(data.resume.id)
  expect((await send('POST', `/ai/resumes/${data.resume.id}/exports`, { format: 'docx' })).code).toBe('AUTH_REQUIRED')
  // Both requests have fresh keys, so neither can be answered with the first resume; the latter of
  // them meets the guest's limit.
  await send('POST', '/ai/resumes', { idempotency_key: key() })
  expect((await send('POST', '/ai/resumes', { idempotency_key: key() })).meta.tool_code).toBe('guest_limit')

  // From here on `of` is asked for a customer. It sorts profiles of their own before a guest's
  // (false counts as 0, true as 1), adds the guest's facts to the first one and removes the
  // others; a guest's profile that is alone is simply kept.
  await enter('09120000009')
  expect((await resumes()).map(({ id }) => id)).toContain(data.resume.id)
  expect(await profile()).toMatchObject({ summary_source: own.name, counts: { experiences: 2 } })
})

test('what was read becomes the profile’s own fields; what was guessed waits, and nothing at all costs nothing', async () => {
  const told = {
    experiences: [
      { role: 'آشپز', company: 'کافه لاله', start: 'مهر ۱۳۹۸', end: null, is_current: true, guessed: [] },
      { role: 'مدیر', company: '[…]', start: null, end: 'نمی‌دانم', guessed: ['role'] },
    ],
    links: [{ label: 'GitHub', url: 'github.com/ashpaz' }],
  }
  // Can be reassigned, because the model reads it at each call: the second run below gets empty
  // lists from the same function.
  let sections = told
  const { send, run } = await openCareer(sampleMobile, async ({ sample }) => ({
    ...sample(),
    professional_title: null,
    sections,
  }))
  const { result, charged_credits } = await run({ action: 'parse', text: 'آشپز کافه لاله‌ام' })
  expect(charged_credits).toBe('2.0000')
  const { candidate } = (await send('GET', `/ai/career/imports/${result.import.id}`)).data.import
  // «مهر ۱۳۹۸» is the seventh solar month, so it becomes year 1398 + 621 and month 7 + 3:
  // "2019-10". The second job is compared whole: the company that was only a placeholder and the
  // end that is no date must be gone, and the guessed role is named in `uncertain`.
  expect(candidate.sections.experiences).toEqual([
    expect.objectContaining({ role: 'آشپز', start: '2019-10', is_current: true, status: 'confirmed' }),
    { id: expect.any(String), role: 'مدیر', status: 'needs_review', uncertain: ['role'] },
  ])
  // The model gave no title, so it comes from the job that was read, and the link labelled GitHub
  // ends up among the contacts.
  expect(candidate.basics).toMatchObject({ professional_title: 'آشپز', contact: { github: 'github.com/ashpaz' } })
  sections = { experiences: [], links: [] }
  const empty = await run({ action: 'parse', text: 'سلام' })
  // A parse that finds nothing fails and is not charged, whereas the one above cost 2 credits.
  expect(empty).toMatchObject({ charged_credits: null, result: { action: 'failed' } })
})

test('dates come back as the same month however often they are saved', async () => {
  const { send, saveJob } = await openCareer('09120000008')
  const { data } = await saveJob({ role: 'طراح', company: null, start: '1401/03', end: '1402/12', is_current: false })
  const [job] = data.profile.facts.experiences
  // 1401/03 becomes 1401 + 621 and 3 + 3, so "2022-06". From the tenth solar month on the
  // Gregorian year is one further: 1402/12 becomes 1402 + 622 and 12 - 9, so "2024-03".
  expect(job).toMatchObject({ start: '2022-06', end: '2024-03', status: 'confirmed' })
  // There is no thirteenth month, so `readYearMonth` gives undefined, and the refusal is listed
  // under the field it belongs to.
  expect((await saveJob({ id: job.id, role: 'طراح', start: '1401/13' })).errors).toHaveProperty('start')
  // A new profile starts at version 1 and the saved job has raised it, so a base of 1 is out of
  // date.
  const late = { base_version: 1, op: 'remove_item', section: 'experiences', id: job.id }
  expect((await send('PATCH', '/career/profile', late)).meta.tool_code).toBe('conflict')
})

test('years of work have both their end months; what was at the same time counts once', () => {
  const jobs = [
    { start: '2011-04', end: '2016-03' },
    { start: '2017-04', end: '2020-03' },
  ]
  // April 2011 to March 2016 are 60 months and April 2017 to March 2020 are 36, together 96, or 8
  // years. Without one end month of each period it would be 94, rounded down to 7. No job is
  // current, so the 0 for this month is never used.
  expect(yearsIn(jobs, 0)).toBe(8)
  // These two years lie within the first job, and the set of months takes each month once.
  expect(yearsIn([...jobs, { start: '2012-01', end: '2013-12' }], 0)).toBe(8)
  // A job with neither an end nor `is_current` makes the whole sum unknown; it is not just left
  // out.
  expect(yearsIn([...jobs, { start: '2021' }], 0)).toBeUndefined()
})

test('long texts are stored, and one without end is refused by its name', async () => {
  const { send, profile } = await openCareer()
  // Fetches the version for each save, so the second one is refused for its length and not as a
  // conflict.
  const save = async (letters: number) =>
    send('PATCH', '/career/profile', {
      base_version: (await profile()).version,
      summary_source: 'a'.repeat(letters),
      professional_title: 'b'.repeat(200),
    })
  expect((await save(9000)).data.profile.summary_source).toHaveLength(9000)
  expect((await save(20_001)).errors!.summary_source![0]).toContain('«دربارهٔ خودتان»')
})

test('a resume takes over what is new in the profile and keeps what was written in it', async () => {
  const { send, resume, profile } = await openCareer()
  const old = await resume('رزومهٔ سال گذشته')
  expect(old.profile_changed).toBe(true)
  const path = `/ai/resumes/${old.id}`
  const [first, ...others] = old.content.experience as Json[]
  // Only the first job is changed by hand, and the others go back as they were, since `value`
  // replaces the whole section.
  const value = [{ ...first, bullets: ['با دست نوشته'] }, ...others]
  const edited = await send('PATCH', path, { base_version: 1, op: 'update_section', section: 'experience', value })
  expect(edited.data.resume.version).toBe(2)

  const { data } = await send('PATCH', path, { base_version: 2, op: 'sync_profile' })
  // `toMatchObject` also compares the length of arrays, so there must be exactly three jobs: the
  // new one from the profile, the edited one, known again by its `ref`, and one more that may hold
  // anything.
  expect(data.resume).toMatchObject({
    profile_changed: false,
    content: { experience: [{ company: 'دیجی‌نما' }, { ref: first!.ref, bullets: ['با دست نوشته'] }, {}] },
  })
  // The sync has made version 3, so a base of 2 is late, whatever the operation is.
  expect((await send('PATCH', path, { base_version: 2, op: 'spelling' })).meta.tool_code).toBe('conflict')

  const removed = (await profile()).facts.experiences[0].id
  // The profile is still at version 1: syncing a resume reads the profile and doesn't change it.
  // Its version and the resume's are counted apart.
  const removal = { base_version: 1, op: 'remove_item', section: 'experiences', id: removed }
  await send('PATCH', '/career/profile', removal)
  const after = await send('PATCH', path, { base_version: 3, op: 'sync_profile' })
  expect(after.data.resume.content.experience).toHaveLength(2)
})

test('an English resume is written while one waits; later only new texts are translated, and the way back gives the profile’s own words', async () => {
  const asked: string[][] = []
  let answer = () => {}
  // Holds the model back until `answer` is called, so the test can see the resume while it is
  // still being written.
  const waiting = new Promise<void>((resolve) => (answer = resolve))
  const { send, run, resume, saveJob } = await openCareer(sampleMobile, async ({ given, sample }) => {
    const texts = Object.entries(given as Record<string, string>)
    // Requests without texts of jobs get the sample's answer and are not noted, so `asked` lists
    // only those that matter here.
    if (!texts.some(([name]) => name.startsWith('experience_'))) return sample()
    asked.push(texts.map(([, text]) => text))
    await waiting
    // Each text is answered with its name and length, which has no Persian letter in it. Any
    // Persian left among the jobs is therefore a text that was not translated.
    return Object.fromEntries(texts.map(([name, text]) => [name, `${name} ${text.length}`])) as never
  })
  const { data } = await send('POST', '/ai/resumes', { idempotency_key: key(), language: 'en' })
  expect(data.resume.status).toBe('generating')
  answer()
  const path = `/ai/resumes/${data.resume.id}`
  // The resume is finished after its request has been answered, so the test has to ask until it is
  // ready.
  await vi.waitFor(async () => expect((await send('GET', path)).data.resume.status).toBe('ready'))

  await saveJob({ role: 'مشاور', company: 'Blue', start: '1402/05', end: '1403/06' })
  const { resume: synced } = (await send('PATCH', path, { base_version: 1, op: 'sync_profile' })).data
  expect(synced.content.experience).toHaveLength(4)
  expect(JSON.stringify(synced.content.experience)).not.toMatch(/\p{Script=Arabic}/u)
  // Of the new job only the role was sent: "Blue" is in Latin letters already, and the older jobs
  // keep the translations they have.
  expect(asked.at(-1)).toEqual(['مشاور'])

  const { result } = await run({ action: 'translate', resume_id: data.resume.id, target_language: 'fa' })
  const { content } = await resume('رزومهٔ فرانت‌اند')
  expect(result.resume.content.basics).toEqual(content.basics)
})

test('a word is translated as what it is: the trade of a mechanic has another name than what he has learnt', async () => {
  const { send, run, saveJob, profile } = await openCareer(
    '09120000008',
    async ({ given }) =>
      Object.fromEntries(
        Object.keys(given).map((name) => [name, name.endsWith('role') ? 'Mechanic' : 'Mechanics']),
      ) as never,
  )
  await send('POST', '/ai/welcome-bonus/claim', {})
  await saveJob({ role: 'مکانیک', start: '1395', is_current: true })
  const learnt = { op: 'upsert_item', section: 'education', item: { degree: 'BSc', field: 'مکانیک' } }
  await send('PATCH', '/career/profile', { base_version: (await profile()).version, ...learnt })
  const { data } = await send('POST', '/ai/resumes', { idempotency_key: key(), language: 'fa' })
  const translate = async (id: string, target_language: string) =>
    (await run({ action: 'translate', resume_id: id, target_language })).result.resume
  const english = await translate(data.resume.id, 'en')
  expect(english.content).toMatchObject({ experience: [{ role: 'Mechanic' }], education: [{ field: 'Mechanics' }] })
  // This model knows English words only, so the Persian ones can't be its work: they have to come
  // from what was there before the translation.
  const { content } = await translate(english.id, 'fa')
  expect(content).toMatchObject({ experience: [{ role: 'مکانیک' }], education: [{ field: 'مکانیک' }] })
})

test('a resume that no model could write can be made again', async () => {
  // The failure is intended, so its message is kept out of the test's output.
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const { send } = await openCareer(sampleMobile, () => Promise.reject(new Error('no model')))
  const { data } = await send('POST', '/ai/resumes', { idempotency_key: key(), language: 'en' })
  expect(data.resume).toMatchObject({ status: 'failed', failure_code: 'generation_failed' })
  // More of them than one may have.
  for (let left = 30; left > 0; left--) {
    // Each has a fresh key; with the old one the first failed resume would come back. If failed
    // resumes counted towards the limit, one of these 30 would be refused.
    expect(await send('POST', '/ai/resumes', { idempotency_key: key(), language: 'en' })).toMatchObject({
      success: true,
    })
  }
})

test('only what was meant is written anew; an edit meanwhile stays, and what comes to nothing is free', async () => {
  // The model reads these three at each call, so every step below sets up the next answer by
  // assigning them. `texts` is laid over the sample's, and what it doesn't name stays the
  // sample's.
  let meanwhile = async () => {}
  let texts: Json = {}
  let problem: string | null = null
  const { send, run, resume } = await openCareer(sampleMobile, async ({ sample }) => {
    await meanwhile()
    const answer = sample() as { texts: Json }
    return { problem, texts: { ...answer.texts, ...texts } } as never
  })
  const { id, content } = await resume('رزومهٔ سال گذشته')
  const [item, other] = content.experience as { ref: string; bullets: string[] }[]
  const improve = { action: 'improve_experience', resume_id: id, section: 'experience', ref: item!.ref }
  texts = { job_1: '• راه‌اندازی پنل\nآموزش دو همکار' }
  const { result, charged_credits } = await run(improve)
  // The bullet sign is taken off and each line becomes a bullet of its own. The other job must be
  // exactly as before.
  expect(result.resume.content.experience).toMatchObject([{ bullets: ['راه‌اندازی پنل', 'آموزش دو همکار'] }, other!])
  expect(charged_credits).toBe('1.0000')
  // The same answer a second time changes nothing in the resume, and a run without a change fails
  // and is free.
  expect(await run(improve)).toMatchObject({ result: { action: 'failed' }, charged_credits: null })

  problem = 'رزومه شعر نمی‌شود.'
  const poem = await run({ ...improve, action: 'fix', instruction: 'شعرش کن' })
  expect(poem).toMatchObject({ result: { action: 'failed' }, charged_credits: null })
  expect(poem.output).toContain('رزومه شعر نمی‌شود.')

  problem = null
  // An empty text for the job must not wipe its bullets; only the summary is new.
  texts = { summary: 'خلاصهٔ تازه', job_1: '' }
  const { result: written } = await run({ action: 'write', resume_id: id })
  expect(written.resume.content).toMatchObject({
    summary: 'خلاصهٔ تازه',
    experience: [{ bullets: ['راه‌اندازی پنل', 'آموزش دو همکار'] }, {}],
  })

  texts = {}
  // Runs while the model is at work. The resume is at version 3 by then: 1 at first, 2 after the
  // improved job, 3 after the summary, as the failed runs have made none.
  meanwhile = async () =>
    void (await send('PATCH', `/ai/resumes/${id}`, {
      base_version: 3,
      op: 'update_section',
      section: 'summary',
      value: 'با دست نوشته',
    }))
  // The hand-made edit has made version 4 while this run started from 3, so its text is dropped.
  expect(await run({ action: 'write', resume_id: id })).toMatchObject({ result: { action: 'failed' } })
  expect((await resume('رزومهٔ سال گذشته')).content.summary).toBe('با دست نوشته')

  // Restoring doesn't turn the count back: the content of version 1 returns as version 5.
  const { data } = await send('PATCH', `/ai/resumes/${id}`, { base_version: 4, op: 'restore', version: 1 })
  expect(data.resume).toMatchObject({ version: 5, content })
})

test('a figure that gets lost or comes from nowhere is said back to the model', async () => {
  // The first answer loses the 1200 and brings in a 3 that nobody wrote. The second writes the
  // same figure in Persian digits with a separator, which counts as kept.
  const answers = ['راه‌اندازی پنل\nآموزش ۳ همکار', 'راه‌اندازی پنل برای ۱٬۲۰۰ فروشنده']
  const faults: unknown[] = []
  const { send, run, resume } = await openCareer(sampleMobile, async ({ firstTry }) => {
    // `firstTry` is there only when the model is asked again, so `faults` gets one entry for each
    // further try; a single entry below means a single one.
    if (firstTry) faults.push(firstTry.faults)
    return { texts: { job_1: answers.shift() } } as never
  })
  const { id, content } = await resume('رزومهٔ سال گذشته')
  const [job, ...others] = content.experience as Json[]
  const value = [{ ...job, bullets: ['پنل برای 1200 فروشنده راه انداختم'] }, ...others]
  await send('PATCH', `/ai/resumes/${id}`, { base_version: 1, op: 'update_section', section: 'experience', value })
  const { result } = await run({ action: 'improve_experience', resume_id: id, ref: job!.ref })
  expect(faults).toEqual([[expect.stringContaining('1200'), expect.stringContaining('۳')]])
  expect(result.resume.content.experience[0].bullets).toEqual(['راه‌اندازی پنل برای ۱٬۲۰۰ فروشنده'])
})

test('a wish that can’t be done changes nothing; one that was half done and half refused goes back to the model', async () => {
  const refusal = 'متن رزومه به سایت‌های کاریابی فرستاده نمی‌شود.'
  let answers: Json[] = []
  // `answer` checks what it is given, so a scripted answer of the wrong shape fails here and not
  // somewhere later.
  const { run, resume } = await openCareer(sampleMobile, async ({ answer }) => answer.parse(answers.shift()))
  const { id } = await resume('رزومهٔ سال گذشته')
  const fix = { action: 'fix', resume_id: id, section: 'summary', instruction: 'بفرستش و کوتاهش کن' }
  // One answer is enough: a plain refusal with an empty text is final and goes to the user in the
  // output.
  answers = [{ problem: refusal, texts: { summary: '' } }]
  expect(await run(fix)).toMatchObject({ charged_credits: null, output: expect.stringContaining(refusal) })

  const texts = { summary: 'توسعه‌دهندهٔ فرانت‌اند.' }
  // The first answer refuses and writes at once, which contradicts itself, so the model is asked
  // again and its second answer counts.
  answers = [
    { problem: refusal, texts },
    { problem: null, texts },
  ]
  expect((await run(fix)).result.resume.content).toMatchObject(texts)
})

test('without a model no part of a resume is called good, and its review is free', async () => {
  const { run, resume } = await openCareer()
  const { id } = await resume('رزومهٔ فرانت‌اند')
  const { result, charged_credits } = await run({ action: 'review', resume_id: id })
  expect(charged_credits).toBeNull()
  expect(result.quality.checks.map(({ status }: Json) => status)).not.toContain('good')
})

test('sorted skills lose none, gain none and stay in the groups that their owner has named', async () => {
  const groups = [
    { name: 'مهارت‌ها', items: ['انبارداری', 'اکسل', 'مذاکره'] },
    { name: 'زبان برنامه‌نویسی', items: ['Python', 'SQL'] },
  ]
  const answer = [
    { name: 'نرم‌افزار', items: ['اکسل', 'SQL', 'Word'] },
    { name: 'فردی', items: ['مذاکره'] },
  ]
  const { send, run, resume } = await openCareer(sampleMobile, async ({ sample }) => ({ ...sample(), groups: answer }))
  const { id } = await resume('رزومهٔ سال گذشته')
  await send('PATCH', `/ai/resumes/${id}`, {
    base_version: 1,
    op: 'update_section',
    section: 'skills',
    value: { groups },
  })
  const { result } = await run({ action: 'organize_skills', resume_id: id, section: 'skills' })
  // "Word" is dropped, as the owner never listed it. "SQL" stays in the owner's group but moves to
  // its front, since the model named it. «انبارداری», which the model left out, remains in its old
  // group at the end.
  expect(result.resume.content.skills.groups).toEqual([
    { name: 'نرم‌افزار', items: ['اکسل'] },
    { name: 'زبان برنامه‌نویسی', items: ['SQL', 'Python'] },
    { name: 'فردی', items: ['مذاکره'] },
    { name: 'مهارت‌ها', items: ['انبارداری'] },
  ])
})

test('a posting gets a resume of its own that names what is missing and adds none of it', async () => {
  const { backend, send, run, enter, resume } = await openCareer()
  const { id } = await resume('رزومهٔ فرانت‌اند')
  const save = (source: Json) =>
    send('POST', '/ai/career/jobs', { source_type: 'url', idempotency_key: key(), ...source })
  expect((await save({ url: 'https://example.com/other' })).errors).toHaveProperty('url')
  const { data } = await save({ url: samplePostingUrl })
  const target = { action: 'target', resume_id: id, job_description_id: data.job.id }
  const { result } = await run(target)
  expect(result.resume).toMatchObject({ targeted: true, parent_id: id })
  expect(result.skill_gap).toMatchObject({
    matched: expect.arrayContaining([{ name: 'React', required: true }]),
    missing: expect.arrayContaining([{ name: 'GraphQL', required: true }]),
  })
  // The gap may name a missing skill, but the resume itself must not. That "GraphQL" is among the
  // missing is checked above, so this loop has something to go through.
  for (const { name } of result.skill_gap.missing) expect(JSON.stringify(result.resume.content)).not.toContain(name)
  // 25 × 3600 seconds are 25 hours. The same customer signs in again, and the run that worked
  // before is now answered with 404.
  backend.clock.advance(25 * 3600)
  await enter(sampleMobile)
  expect((await run(target)).status).toBe(404)
})

test('what a model only claims to have found in a resume is missing, and no summary says it', async () => {
  // `in_resume` is the model's proof, a quote from the resume. "React" can be found there and
  // «ندارد» can't, so SAP counts as missing whatever the model says.
  const { send, run, resume } = await openCareer(sampleMobile, async ({ sample }) => ({
    ...sample(),
    wants: [
      { name: 'ری‌اکت', required: true, in_resume: 'React' },
      { name: 'SAP', required: false, in_resume: 'ندارد' },
    ],
    summary: 'مسلط به React و SAP.',
  }))
  const { id, content } = await resume('رزومهٔ فرانت‌اند')
  const posting = { source_type: 'url', url: samplePostingUrl, idempotency_key: key() }
  const { data } = await send('POST', '/ai/career/jobs', posting)
  const { result } = await run({ action: 'target', resume_id: id, job_description_id: data.job.id })
  expect(result.skill_gap).toMatchObject({
    matched: [{ name: 'ری‌اکت', required: true }],
    missing: [{ name: 'SAP', required: false }],
  })
  // The new summary boasts of SAP, so all of it is refused and the old one stays.
  expect(result.resume.content.summary).toBe(content.summary)
})

test('fewer years of work than a posting asks for are no match', async () => {
  const { run, send, resume } = await openCareer(sampleMobile, async ({ given, sample }) => {
    const { 'years of work as': years } = (given as { resume: Record<string, Record<string, number>> }).resume
    const [role, count] = Object.entries(years!)[0]!
    // Both wishes quote the same true line of the resume, so the quote alone can't decide. With 5
    // years in a role, "5+ years" is matched and "6+ years" is missing.
    const want = (asked: number) => ({ name: `${asked}+ years`, required: true, in_resume: `${role}: ${count}` })
    return { ...sample(), wants: [want(count), want(count + 1)] }
  })
  const { id } = await resume('رزومهٔ فرانت‌اند')
  const posting = { source_type: 'url', url: samplePostingUrl, idempotency_key: key() }
  const { data } = await send('POST', '/ai/career/jobs', posting)
  const { result } = await run({ action: 'target', resume_id: id, job_description_id: data.job.id })
  expect(result.skill_gap).toMatchObject({ matched: [{}], missing: [{}] })
})

test.each(['pdf', 'docx'])('a %s that was made here can be read again, with all jobs and dates', async (format) => {
  let read = ''
  const { backend, send, run, resume, download } = await openCareer(sampleMobile, async ({ given, sample }) => {
    // Keeps the text that was taken from the uploaded file; requests without a `text` leave it as
    // it is.
    if ('text' in given) read = String(given.text)
    return sample()
  })
  const { id, content } = await resume('رزومهٔ فرانت‌اند – پارس‌کالا')
  const { data } = await send('POST', `/ai/resumes/${id}/exports`, { format })
  expect(data.export).toMatchObject({ status: 'queued', urls: null })
  // The export has no address to download from while it is queued, so the clock has to move on
  // first.
  backend.clock.advance(3)
  const { export: made } = (await send('GET', `/ai/resumes/${id}/exports/${data.export.id}`)).data

  const body = new FormData()
  body.append('idempotency_key', key())
  body.append('file', new File([(await download(made.urls.api)).file], `resume.${format}`))
  const { document } = (await send('POST', '/ai/documents', body)).data
  backend.clock.advance(10)
  await run({ action: 'parse', document_id: document.id })
  for (const { role, company } of content.experience as Json[]) {
    expect(read).toContain(role)
    expect(read).toContain(company)
  }
  // Dates survive as they are printed: "2021-06" is shown as the third solar month of 2021 - 621 =
  // 1400, and a current job ends in «اکنون».
  expect(read).toContain('خرداد ۱۴۰۰ – اکنون')
})
