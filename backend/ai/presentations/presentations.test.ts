import JSZip from 'jszip'
import { expect, test } from 'vitest'
import type { Json } from '#backend/core/answers.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { correctHeaders } from '#backend/correct-headers.ts'
import { openTestClient } from '#backend/test-client.ts'

const text = `گزارش بهار
فروش ماهانه
فروردین: ۸۵ میلیون تومان
اردیبهشت: ۹۲ میلیون تومان

کارهای بعدی
- خرید قفسه
- تبلیغ در محله`

/** A phone whose runs are over at once. */
async function openMaker(isSignedIn = true) {
  const client = openTestClient()
  const signIn = async () => (await client.signIn(sampleMobile)).access_token
  let token = isSignedIn ? await signIn() : undefined
  let runs = 0
  const run = async (input: Json) => {
    const idempotency_key = `presentation-run-${runs++}`
    const started = await client.call('POST', '/ai/tools/presentation_builder/runs', {
      token,
      body: { idempotency_key, ...input },
    })
    if (!started.success) return started
    client.backend.clock.advance(30)
    return client.call('GET', `/ai/tools/runs/${started.data.run.run_id}`, { token })
  }
  const call = (method: string, path: string, body?: Json) =>
    client.call(method, `/ai/presentations${path}`, { token, body })
  return { ...client, run, call, signIn: async () => (token = await signIn()), token: () => token }
}

test('a guest plans; whoever signs in there builds from the same outline, in the same presentation', async () => {
  const { run, call, signIn } = await openMaker(false)
  const planned = await run({ action: 'outline', input_type: 'text', text })
  const { id, outline } = planned.data.run.result.presentation
  expect(outline.slides).toMatchObject([
    { layout: 'chart' },
    { title: 'کارهای بعدی', points: ['خرید قفسه', 'تبلیغ در محله'] },
  ])
  expect((await run({ action: 'generate', outline })).code).toBe('AUTH_REQUIRED')

  await signIn()
  const [chart, tasks] = outline.slides
  const added = { layout: 'timeline', title: 'تازه', points: ['شنبه: چیدن'] }
  const edited = { ...outline, slides: [{ ...tasks, title: 'بعدش چه؟' }, chart, added] }
  const { presentation } = (await run({ action: 'generate', outline: edited, speaker_notes: false })).data.run.result
  expect(presentation).toMatchObject({ id, status: 'completed', version: 1, can_export: true })
  expect(presentation.slides).toMatchObject([
    { layout: 'title', title: 'گزارش بهار' },
    { title: 'بعدش چه؟', bullets: ['خرید قفسه', 'تبلیغ در محله'], notes: '' },
    { chart: { labels: ['فروردین', 'اردیبهشت'], series: [{ values: [85, 92] }], unit: 'میلیون تومان' } },
    { steps: [{ label: 'شنبه', text: 'چیدن' }] },
  ])
  expect((await call('GET', `/${id}`)).data.presentation.outline.slides).toHaveLength(3)
})

test('an outline that nobody has planned becomes slides too, and one without enough credits leaves nothing behind', async () => {
  const { backend, run, call } = await openMaker()
  const slides = [{ layout: 'chart', title: 'Sales', points: ['Many'] }]
  const { presentation } = (await run({ action: 'generate', outline: { title: 'Plan', subtitle: '', slides } })).data
    .run.result
  expect(presentation).toMatchObject({
    language: 'en',
    slides: [{ title: 'Plan' }, { layout: 'bullets', bullets: ['Many'] }],
  })
  expect(presentation.flags.chart_removed).toEqual(['Sales'])

  const { total } = (await call('GET', '')).meta
  const customer = backend.accounts.byMobile(sampleMobile)!
  backend.credits.reserve(customer, backend.credits.available(customer))
  expect((await run({ action: 'quick', input_type: 'topic', topic: 'قهوه' })).success).toBe(false)
  expect((await call('GET', '')).meta.total).toBe(total)
})

test('a slide is made anew in another way; one that has none costs nothing, nor does a wish that is not understood', async () => {
  const { run } = await openMaker()
  const { presentation } = (await run({ action: 'quick', input_type: 'text', text })).data.run.result
  const anew = async (at: number, instruction?: string) => {
    const { id: slide_id } = presentation.slides[at]
    return (await run({ action: 'slide', presentation_id: presentation.id, slide_id, instruction })).data.run
  }
  expect((await anew(1)).result.presentation.slides[1]).toMatchObject({ layout: 'table' })
  for (const refused of [await anew(0), await anew(2, 'کوتاه‌تر کن و یک نقل‌قول اضافه کن')]) {
    expect(refused).toMatchObject({ result: { action: 'failed' }, charged_credits: null })
    expect(refused.output).toContain('اعتباری کم نشد')
  }

  // What the speaker is told to bring never stands on the slide.
  const topic = 'مقایسهٔ چای و قهوه'
  const frame = (await run({ action: 'quick', input_type: 'topic', topic })).data.run.result.presentation
  const { id: slide_id, notes } = frame.slides[1]
  const changed = (await run({ action: 'slide', presentation_id: frame.id, slide_id })).data.run.result.presentation
  expect(changed.slides[1]).not.toEqual(frame.slides[1])
  expect(JSON.stringify({ ...changed.slides[1], notes: '' })).not.toContain(notes.slice(0, 20))
})

test('notes copy nothing that the slide says, and so never tell what a wish has changed', async () => {
  const { run } = await openMaker()
  const said = 'گزارش کارآموزی\nنصب ۱۵ سیستم\nکابل‌کشی طبقهٔ دوم'
  const { presentation } = (await run({ action: 'quick', input_type: 'text', text: said })).data.run.result
  const [cover, slide] = presentation.slides
  expect([cover.layout, slide.notes]).toEqual(['title', ''])
  const wish = { presentation_id: presentation.id, slide_id: slide.id, instruction: '۱۵ سیستم رو بکن ۱۸ سیستم' }
  const changed = (await run({ action: 'slide', ...wish })).data.run.result.presentation.slides[1]
  expect(JSON.stringify(changed)).not.toContain('۱۵')
})

test('a frame costs less than a deck, whichever way one takes to it, and an outline in doubt nothing', async () => {
  const { run } = await openMaker()
  const costOf = async (input: Json) => Number((await run(input)).data.run.charged_credits)
  const topic = 'مجمع سالانهٔ باشگاه ما'
  const frame = await costOf({ action: 'quick', input_type: 'topic', topic })
  const planned = (await run({ action: 'outline', input_type: 'topic', topic })).data.run
  const { id, outline } = planned.result.presentation
  expect([planned.charged_credits, await costOf({ action: 'generate', presentation_id: id, outline })]).toEqual([
    null,
    frame,
  ])
  expect(frame).toBeLessThan(await costOf({ action: 'quick', input_type: 'topic', topic: 'دستگاه گوارش' }))
  const doubtful = 'آب و هوا\nشمال\nمعتدل\nمرطوب\nجنوب\nگرم\nخشک'
  expect(await costOf({ action: 'outline', input_type: 'text', text: doubtful })).toBe(0)
})

test.each([
  ['می‌خوام اهل محل بدونن چه خبره', `می‌خوام اهل محل بدونن چه خبره\n${text}`],
  ['روشن کردن گوشی', 'لطفا این متن رو اسلاید کنید\nروشن کردن گوشی\nذخیره شماره\nفرستادن پیام صوتی\nتماس تصویری'],
  ['برای مدیرا میخوام با کمی شعر آخرش باشه', `${text}\n\nبرای مدیرا میخوام با کمی شعر آخرش باشه`],
])('slides on which «%s» is in doubt or left to do are free and name it', async (place, doubtful) => {
  const { run } = await openMaker()
  const made = (await run({ action: 'quick', input_type: 'text', text: doubtful })).data.run
  expect(made.charged_credits).toBeNull()
  expect(made.result.presentation.slides.at(-1).bullets).toContain(`«${place}»: ……`)
})

test.each([
  [{ text: 'salam man ye maghaze daram va lebas midoozam' }, 'با حروف فارسی'],
  [{ text, instruction: 'با لحن طنز' }, 'با لحن طنز'],
])('%j ends free of charge and says what to write instead', async (input, reason) => {
  const { run } = await openMaker()
  const ended = (await run({ action: 'quick', input_type: 'text', ...input })).data.run
  expect(ended).toMatchObject({ result: { action: 'failed' }, charged_credits: null })
  expect(ended.output).toContain(reason)
})

test('spoken notes without a full stop become slides, though a denial stands in one of their sentences', async () => {
  const { run } = await openMaker()
  const notes =
    'دندان ها برای جویدن غذا لازمند اگر مسواک نزنیم میکروب ها دندان را سوراخ می کنند باید روزی دو بار مسواک بزنیم صبح و شب و هر شش ماه پیش دندانپزشک برویم'
  const { presentation } = (await run({ action: 'quick', input_type: 'text', text: notes })).data.run.result
  expect(presentation.slides[0].bullets.join(' ')).toBe(notes)
})

test('what is still being made is neither edited nor ordered again; its slides come one by one', async () => {
  const { backend, run, call } = await openMaker()
  const [{ id, status }] = (await call('GET', '')).data.presentations
  const read = async () => (await call('GET', `/${id}`)).data.presentation
  expect([status, (await read()).slides]).toEqual(['generating', []])
  expect((await call('PATCH', `/${id}`, { op: 'set_title', base_version: 0, title: 'نام' })).meta.tool_code).toBe(
    'busy',
  )
  const { outline } = await read()
  expect((await run({ action: 'generate', presentation_id: id, outline })).meta.tool_code).toBe('busy')
  backend.clock.advance(10)
  expect((await read()).slides.length).toBeGreaterThan(1)
  backend.clock.advance(12)
  expect(await read()).toMatchObject({ status: 'completed', version: 1 })
})

test('slides move, change and come back; an edit of an older version is refused', async () => {
  const { call } = await openMaker()
  const listed = (await call('GET', '')).data.presentations.find(({ version }: Json) => version === 2)
  const { slides } = (await call('GET', `/${listed.id}`)).data.presentation
  const edit = (base_version: number, op: string, fields: Json) =>
    call('PATCH', `/${listed.id}`, { op, base_version, ...fields })
  const slide_id = slides[0].id
  const moved = (await edit(2, 'move_slide', { slide_id, to: 1 })).data.presentation
  expect(moved.slides.map(({ id }: Json) => id).slice(0, 2)).toEqual([slides[1].id, slide_id])
  expect((await edit(2, 'delete_slide', { slide_id })).meta.tool_code).toBe('conflict')
  await edit(3, 'add_slide', { slide_id, layout: 'chart', title: 'اسلاید تازه' })
  const back = (await edit(4, 'restore', { version: 2 })).data.presentation
  expect(back).toMatchObject({ version: 5, slides })
})

test('the file is its owner’s alone and holds the notes, real charts and tables from right to left', async () => {
  const { backend, call, token } = await openMaker()
  const { id } = (await call('GET', '')).data.presentations.find(({ version }: Json) => version === 2)
  const made = (await call('POST', `/${id}/exports`, { format: 'pptx' })).data.export
  const fetchFile = (authorization: Record<string, string>) =>
    backend.fetch(
      new Request(`http://localhost${made.download_path}`, { headers: { ...correctHeaders(), ...authorization } }),
    )
  expect((await fetchFile({})).status).toBe(404)

  const zip = await JSZip.loadAsync(await (await fetchFile({ Authorization: `Bearer ${token()}` })).arrayBuffer())
  const part = (name: string) => zip.file(`ppt/${name}.xml`)!.async('string')
  expect(zip.file(/^ppt\/slides\/slide\d+\.xml$/)).toHaveLength(9)
  expect(await part('notesSlides/notesSlide3')).toContain(
    'rtl="1"/><a:r><a:rPr lang="en-US" dirty="0"/><a:t>اگر وقت کم بود',
  )
  expect((await part('slides/slide5')).indexOf('آذر')).toBeLessThan((await part('slides/slide5')).indexOf('مهر'))
  const chart = await part('charts/chart1')
  expect(chart).toContain('<c:orientation val="maxMin"/>')
  expect(chart).not.toContain('<c:v></c:v>')
})
