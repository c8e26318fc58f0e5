import { expect, test } from 'vitest'
import type { Json } from '#backend/core/answers.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { correctHeaders } from '#backend/correct-headers.ts'
import { openTestClient } from '#backend/test-client.ts'
import { samplePostingUrl } from './job-postings.ts'

let lastKey = 0
const key = () => `a key for a resume ${++lastKey}`

async function openCareer(mobile: string | null = sampleMobile) {
  const { backend, call, signIn } = openTestClient()
  let token = mobile ? (await signIn(mobile)).access_token : undefined
  const send = (method: string, path: string, body?: Json) => call(method, path, { token, body })
  const run = async (input: Json) => {
    const { data, ...answer } = await send('POST', '/ai/tools/resume_builder/runs', {
      idempotency_key: key(),
      ...input,
    })
    if (!data) return answer
    backend.clock.advance(10)
    return { ...answer, ...(await send('GET', `/ai/tools/runs/${data.run.run_id}`)).data.run }
  }
  const enter = async (number: string) => {
    token = (await signIn(number)).access_token
  }
  const resumes = async () => (await send('GET', '/ai/resumes')).data.resumes as Json[]
  const profile = async () => (await send('GET', '/career/profile')).data.profile
  const bytes = async (path: string) => {
    const headers = { ...correctHeaders(), Authorization: `Bearer ${token}` }
    const answer = await backend.fetch(new Request(`http://localhost/api/v1${path}`, { headers }))
    return new Uint8Array(await answer.arrayBuffer())
  }
  return { backend, send, run, enter, resumes, profile, bytes }
}

const story =
  'من سارا کریمی هستم، طراح محصول. از ۱۳۹۶ تا ۱۳۹۸ در استودیو نیک‌پرداز به عنوان طراح رابط کاربری کار کردم و پنل را با React بازنویسی کردم. از خرداد ۱۳۹۸ تا الان در دیجی‌نما مدیر محصول هستم. پنج سال حسابدار بودم در شرکت پارس‌کالا. فیگما و React بلدم.'

test('a guest’s story becomes a profile and a resume, which are there after the sign-in', async () => {
  const { send, run, enter, resumes, profile } = await openCareer(null)
  const { result } = await run({ action: 'parse', text: story })
  const path = `/ai/career/imports/${result.import.id}`
  const { candidate } = (await send('GET', path)).data.import
  expect(candidate.sections.experiences).toMatchObject([
    { role: 'مدیر محصول', company: 'دیجی‌نما', start: '2019-06', is_current: true },
    { role: 'طراح رابط کاربری', company: 'استودیو نیک‌پرداز', start: '2017', end: '2019', status: 'confirmed' },
    { role: 'حسابدار', company: 'شرکت پارس‌کالا', status: 'confirmed', uncertain: ['start'] },
  ])

  const accepted = { experiences: candidate.sections.experiences.slice(0, 2), skills: candidate.sections.skills }
  const merge = () => send('POST', `${path}/merge`, { accepted, basics: candidate.basics })
  const { data: merged } = await merge()
  expect(merged.profile).toMatchObject({ display_name: 'سارا کریمی', counts: { experiences: 2, skills: 2 } })
  expect((await merge()).data).toEqual(merged)

  const creation = { idempotency_key: key(), language: 'fa' }
  const { data } = await send('POST', '/ai/resumes', creation)
  expect((await send('POST', '/ai/resumes', creation)).data.resume.id).toBe(data.resume.id)
  expect((await send('POST', `/ai/resumes/${data.resume.id}/exports`, { format: 'docx' })).code).toBe('AUTH_REQUIRED')
  await send('POST', '/ai/resumes', { idempotency_key: key() })
  expect((await send('POST', '/ai/resumes', { idempotency_key: key() })).meta.tool_code).toBe('guest_limit')

  await enter('09120000009')
  expect((await resumes()).map(({ id }) => id)).toContain(data.resume.id)
  expect(await profile()).toMatchObject({ display_name: 'سارا کریمی', counts: { experiences: 2 } })
})

test('dates come back as the same month however often they are saved', async () => {
  const { send, profile } = await openCareer('09120000008')
  const save = async (item: Json) =>
    send('PATCH', '/career/profile', {
      base_version: (await profile()).version,
      op: 'upsert_item',
      section: 'experiences',
      item,
    })
  const { data } = await save({ role: 'طراح', company: null, start: '1401/03', end: '1402/12', is_current: false })
  const [job] = data.profile.facts.experiences
  expect(job).toMatchObject({ start: '2022-06', end: '2024-03', status: 'confirmed' })
  expect((await save({ id: job.id, role: 'طراح', start: '1401/13' })).errors).toHaveProperty('start')
  const late = { base_version: 1, op: 'remove_item', section: 'experiences', id: job.id }
  expect((await send('PATCH', '/career/profile', late)).meta.tool_code).toBe('conflict')
})

test('long texts are stored, and one without end is refused by its name', async () => {
  const { send, profile } = await openCareer()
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
  const { send, resumes, profile } = await openCareer()
  const old = (await resumes()).find(({ title }) => title === 'رزومهٔ سال گذشته') as Json & { content: Json }
  expect(old.profile_changed).toBe(true)
  const path = `/ai/resumes/${old.id}`
  const [first, ...others] = old.content.experience as Json[]
  const value = [{ ...first, bullets: ['با دست نوشته'] }, ...others]
  const edited = await send('PATCH', path, { base_version: 1, op: 'update_section', section: 'experience', value })
  expect(edited.data.resume.version).toBe(2)

  const { data } = await send('PATCH', path, { base_version: 2, op: 'sync_profile' })
  expect(data.resume).toMatchObject({
    profile_changed: false,
    content: { experience: [{ company: 'دیجی‌نما' }, { ref: first!.ref, bullets: ['با دست نوشته'] }, {}] },
  })
  expect((await send('PATCH', path, { base_version: 2, op: 'spelling' })).meta.tool_code).toBe('conflict')

  const removed = (await profile()).facts.experiences[0].id
  const removal = { base_version: 1, op: 'remove_item', section: 'experiences', id: removed }
  await send('PATCH', '/career/profile', removal)
  const after = await send('PATCH', path, { base_version: 3, op: 'sync_profile' })
  expect(after.data.resume.content.experience).toHaveLength(2)
})

test('an English resume of a Persian profile speaks English, also after the profile has changed', async () => {
  const { send, profile } = await openCareer()
  const { data } = await send('POST', '/ai/resumes', { idempotency_key: key(), language: 'en' })
  const item = { role: 'طراح محصول', company: 'Blue', start: '2012/05', end: '2013/06' }
  const { version } = await profile()
  await send('PATCH', '/career/profile', { base_version: version, op: 'upsert_item', section: 'experiences', item })
  const { resume } = (await send('PATCH', `/ai/resumes/${data.resume.id}`, { base_version: 1, op: 'sync_profile' }))
    .data
  expect(resume.content.basics).toMatchObject({ display_name: 'Niloufar Rostami' })
  expect(resume.content.experience.map(({ role }: Json) => role)).toEqual([
    'Senior Front-End Developer',
    'Front-End Developer',
    'Web Development Intern',
    'Product Designer',
  ])
})

test('a story that is only half clear costs nothing, and its review marks what would be missed', async () => {
  const { send, run } = await openCareer(null)
  const read = async (text: string) => {
    const { result, charged_credits } = await run({ action: 'parse', text })
    expect(charged_credits).toBeNull()
    return (await send('GET', `/ai/career/imports/${result.import.id}`)).data.import.candidate.sections
  }
  const nurse = 'پرستار اورژانس هستم بیمارستان فیروزگر از مهر ۹۶. قبلش دو سال طرح رفتم بیمارستان امام خمینی بهشهر.'
  expect((await read(nurse)).experiences).toMatchObject([
    { role: 'پرستار اورژانس', company: 'بیمارستان فیروزگر', start: '2017-10', status: 'confirmed' },
    { company: 'بیمارستان امام خمینی بهشهر', description_source: 'دو سال سابقه\nطرح' },
  ])
  expect((await read('آرایشگرم. سالن رز ۴ سال، بعدش خودم سالن زدم.')).about).toContainEqual(
    expect.objectContaining({ status: 'needs_review', uncertain: ['name'] }),
  )
})

test('without an English name there is no English resume, and a story of which hardly anything is clear costs nothing', async () => {
  const { send, run, profile } = await openCareer(null)
  const untold = await run({ action: 'parse', text: 'سلام. من منشی مطب بودم و کارهای دیگه، همه‌جوره. ممنون' })
  expect(untold).toMatchObject({ result: { action: 'parse' }, output: expect.stringContaining('«منشی مطب، شرکت …') })
  expect(untold.result).not.toHaveProperty('import')

  const { version } = await profile()
  const basics = { display_name: 'خشکاب گردون', summary_source: 'I teach.' }
  await send('PATCH', '/career/profile', { base_version: version, ...basics })
  const create = () => send('POST', '/ai/resumes', { idempotency_key: key(), language: 'en' })
  expect((await create()).errors ?? (await create()).code).toBeTruthy()
  await send('PATCH', '/career/profile', { base_version: version + 1, personal: { name_en: 'Khoshkab Gardoon' } })
  expect((await create()).data.resume.content.basics.display_name).toBe('Khoshkab Gardoon')
})

test('the AI rewrites only what is there, says what it left out, and charges nothing for what it can’t', async () => {
  const { send, run, resumes } = await openCareer()
  const { id, content } = (await resumes()).find(({ title }) => title === 'رزومهٔ سال گذشته') as Json & { content: Json }
  const [item] = content.experience as { ref: string; bullets: string[] }[]
  expect(item!.bullets).toContain('درگاه پرداخت موبایل را طراحی و پیاده‌سازی کردم')
  const { result, charged_credits } = await run({ action: 'write', resume_id: id })
  expect(result.resume.content.experience[0].bullets).toContain('طراحی و پیاده‌سازی درگاه پرداخت موبایل')
  expect(Number(charged_credits)).toBe(5)
  // What she says of herself is hers.
  expect(result.resume.content.summary).toBe(content.summary)

  const fix = (instruction: string) =>
    run({ action: 'fix', resume_id: id, section: 'experience', ref: item!.ref, instruction })
  const without = await fix('کلمهٔ «موبایل» را حذف کن')
  expect(without.result.resume.content.experience[0].bullets).toContain('طراحی و پیاده‌سازی درگاه پرداخت')
  expect(await fix('شعرش کن')).toMatchObject({ result: { action: 'failed' }, charged_credits: null })

  const { data } = await send('PATCH', `/ai/resumes/${id}`, { base_version: 3, op: 'restore', version: 1 })
  expect(data.resume).toMatchObject({ version: 4, content })
})

test('a posting gets a resume of its own that names what is missing and adds none of it', async () => {
  const { backend, send, run, enter, resumes } = await openCareer()
  const resume = (await resumes()).find(({ title }) => title === 'رزومهٔ فرانت‌اند')!
  const save = (source: Json) =>
    send('POST', '/ai/career/jobs', { source_type: 'url', idempotency_key: key(), ...source })
  expect((await save({ url: 'https://example.com/other' })).errors).toHaveProperty('url')
  const { data } = await save({ url: samplePostingUrl })
  const target = { action: 'target', resume_id: resume.id, job_description_id: data.job.id }
  const { result } = await run(target)
  expect(result.resume).toMatchObject({ targeted: true, job: { company: 'شرکت پارس‌کالا' }, parent_id: resume.id })
  expect(result.skill_gap).toMatchObject({
    matched: expect.arrayContaining([{ name: 'React', required: true }]),
    missing: expect.arrayContaining([{ name: 'Docker', required: false }]),
  })
  for (const { name } of result.skill_gap.missing) expect(JSON.stringify(result.resume.content)).not.toContain(name)
  backend.clock.advance(25 * 3600)
  await enter(sampleMobile)
  expect((await run(target)).status).toBe(404)
})

test.each(['pdf', 'docx'])(
  'a %s that was made here is read again with the same jobs, dates and skills',
  async (format) => {
    const { backend, send, run, resumes, bytes } = await openCareer()
    const all = await resumes()
    for (const title of ['رزومهٔ فرانت‌اند – پارس‌کالا', 'Resume – Niloufar Rostami']) {
      const { id, content } = all.find((resume) => resume.title === title) as Json & { content: Json }
      const { data } = await send('POST', `/ai/resumes/${id}/exports`, { format })
      expect(data.export).toMatchObject({ status: 'queued', urls: null })
      backend.clock.advance(3)
      const { export: made } = (await send('GET', `/ai/resumes/${id}/exports/${data.export.id}`)).data

      const body = new FormData()
      body.append('idempotency_key', key())
      body.append('file', new File([await bytes(made.urls.api)], `resume.${format}`))
      const { document } = (await send('POST', '/ai/documents', body as unknown as Json)).data
      backend.clock.advance(10)
      const { result } = await run({ action: 'parse', document_id: document.id })
      const { candidate } = (await send('GET', `/ai/career/imports/${result.import.id}`)).data.import

      const jobs = (content.experience as Json[]).map(({ role, company, start, end, is_current }) =>
        Object.fromEntries(
          Object.entries({ role, company, start, end, is_current }).filter(([, value]) => value !== null),
        ),
      )
      expect(candidate.sections.experiences).toMatchObject(jobs)
      const { groups } = content.skills as { groups: { items: string[] }[] }
      expect(candidate.sections.skills.map(({ name }: Json) => name)).toEqual(groups.flatMap(({ items }) => items))
    }
  },
)
