/*
 * Drives the presentation builder from outside, through `run` with an action or `call` with a
 * method and path, and checks the answers, the credits charged and what is stored afterwards.
 * Tests that need special answers swap the model's `write`: it tells one request from another by
 * the keys in `given`, and a second attempt by the faults in `firstTry`. The signed-in customer
 * has presentations from the start, so tests compare the list's total before and after, or pick
 * one of those by its version. Steps within a test build on each other, as each edit raises the
 * version that the next must name.
 */
import JSZip from 'jszip'
import { expect, test } from 'vitest'
import { type LanguageModel, sampleModel } from '#backend/ai/model/language-model.ts'
import { openTool } from '#backend/ai/open-tool.ts'
import type { Json } from '#backend/core/answers.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'

/**
 * The sample model makes a chart of the two months and a list of the dashed lines, and the first
 * line becomes the title. With the cover added in front, the chart is `slides[1]` of the finished
 * deck, on which later tests rely.
 */
const text = `گزارش بهار

فروش ماهانه
فروردین: ۸۵ میلیون تومان
اردیبهشت: ۹۲ میلیون تومان

کارهای بعدی
- خرید قفسه
- تبلیغ در محله`

/** A phone, and a model that answers as `write` says. */
async function openMaker({
  isSignedIn = true,
  write = sampleModel.write,
}: {
  isSignedIn?: boolean
  write?: Write
} = {}) {
  const model = { ...sampleModel, write }
  // Null in place of a number opens the tool as a guest.
  const tool = await openTool('presentation_builder', isSignedIn ? sampleMobile : null, { model })
  // Paths are given from the tool's root, so an empty one is the list and `/id` a single
  // presentation.
  const call = (method: string, path: string, body?: Json) => tool.call(method, `/ai/presentations${path}`, body)
  return { ...tool, call }
}
type Write = LanguageModel['write']

// The guest's rows carry the ids that planning gave them. After sign-in no presentation id is
// sent, so those row ids are what leads back to the same presentation.
test('a guest plans; whoever signs in there builds from the same outline, in the same presentation', async () => {
  const { run, call, signIn } = await openMaker({ isSignedIn: false })
  const planned = await run({ action: 'outline', input_type: 'text', text })
  const { id, outline } = planned.run.result.presentation
  expect(outline.slides).toMatchObject([
    { layout: 'chart' },
    { title: 'کارهای بعدی', points: ['خرید قفسه', 'تبلیغ در محله'] },
  ])
  // Planning is open to guests and building is not. The refusal must leave the outline usable,
  // since the same rows are sent again below.
  expect((await run({ action: 'generate', outline })).code).toBe('AUTH_REQUIRED')

  await signIn()
  const [chart, tasks] = outline.slides
  const added = { layout: 'timeline', title: 'تازه', points: ['شنبه: چیدن'] }
  // Three kinds of edit at once: a new title, another order, and a row without an id that was
  // never planned.
  const edited = { ...outline, slides: [{ ...tasks, title: 'بعدش چه؟' }, chart, added] }
  const { presentation } = (await run({ action: 'generate', outline: edited, speaker_notes: false })).run.result
  expect(presentation).toMatchObject({ id, status: 'completed', version: 1, can_export: true })
  // `toMatchObject` also compares the length of arrays, so this proves there are exactly four
  // slides: the cover that `build` puts in front, then the three rows in their edited order.
  // Persian digits become plain numbers with one shared unit, and a step is split at its colon.
  expect(presentation.slides).toMatchObject([
    { layout: 'title', title: 'گزارش بهار' },
    { title: 'بعدش چه؟', bullets: ['خرید قفسه', 'تبلیغ در محله'], notes: '' },
    { chart: { labels: ['فروردین', 'اردیبهشت'], series: [{ values: [85, 92] }], unit: 'میلیون تومان' } },
    { steps: [{ label: 'شنبه', text: 'چیدن' }] },
  ])
  // The cover belongs to the deck alone; the outline keeps the three rows that were sent.
  expect((await call('GET', `/${id}`)).data.presentation.outline.slides).toHaveLength(3)
})

test('an outline that nobody has planned becomes slides too, and one without enough credits leaves nothing behind', async () => {
  const { backend, run, call } = await openMaker()
  // These rows have no ids, so they match no stored outline. The chart has no amount to draw, so
  // it comes out as bullets and its title is flagged.
  const slides = [{ layout: 'chart', title: 'Sales', points: ['Many'] }]
  const { presentation } = (await run({ action: 'generate', outline: { title: 'Plan', subtitle: '', slides } })).run
    .result
  // The only slide is called "Sales" and not "Plan", so a cover is still added. The language
  // follows the words on the slides, not the default `fa`.
  expect(presentation).toMatchObject({
    language: 'en',
    slides: [{ title: 'Plan' }, { layout: 'bullets', bullets: ['Many'] }],
  })
  expect(presentation.flags.chart_removed).toEqual(['Sales'])

  const { total } = (await call('GET', '')).meta
  const customer = backend.accounts.byMobile(sampleMobile)!
  // Reserving all that is available leaves nothing for the next run, without having to know the
  // balance or the price.
  backend.credits.reserve(customer, backend.credits.available(customer))
  expect((await run({ action: 'quick', input_type: 'topic', topic: 'قهوه' })).success).toBe(false)
  expect((await call('GET', '')).meta.total).toBe(total)
})

test('a topic that names no subject is refused free of charge and leaves no presentation', async () => {
  // The answer of a model that can't plan: a problem to pass on to the user, and no slides.
  const write = (async () => ({
    problem: 'دربارهٔ چه؟',
    left_out: [],
    title: '',
    subtitle: '',
    slides: [],
  })) as unknown as Write
  const { run, call } = await openMaker({ write })
  const { total } = (await call('GET', '')).meta
  const { run: ended } = await run({ action: 'quick', input_type: 'topic', topic: 'یه ارائهٔ خوب' })
  // The run itself answers, with a failed result and null for the charge; the model's question
  // reaches the user in `output`.
  expect(ended).toMatchObject({ result: { action: 'failed' }, charged_credits: null })
  expect(ended.output).toContain('دربارهٔ چه؟')
  expect((await call('GET', '')).meta.total).toBe(total)
})

test('a slide is made anew alone, and costs nothing when it comes back as it was or with why it can’t be', async () => {
  // Read at the time of each answer, so assigning to it between runs changes what the model says
  // next. It must be empty during the first `quick` run, because it is also spread over the
  // sample's answers.
  let change = {}
  const write = (async ({ given, sample }) => ({
    ...('slide' in given ? (given.slide as Json) : sample()),
    ...change,
  })) as Write
  const { run } = await openMaker({ write })
  const { presentation } = (await run({ action: 'quick', input_type: 'text', text })).run.result
  const slide_id = presentation.slides[1].id
  const anew = async (instruction?: string) =>
    (await run({ action: 'slide', presentation_id: presentation.id, slide_id, instruction })).run
  // With nothing in `change` the model hands back the slide it was given, which counts as no
  // result.
  expect(await anew()).toMatchObject({ result: { action: 'failed' }, charged_credits: null })
  // A problem outweighs the new title that comes with it: the slide is refused and nothing is
  // charged.
  change = { title: 'فروش بهار', problem: 'عکس اضافه نمی‌شود.' }
  const refused = { output: expect.stringContaining('عکس اضافه نمی‌شود.'), charged_credits: null }
  expect(await anew('عکس بگذار')).toMatchObject(refused)

  change = { title: 'فروش بهار' }
  const { result, charged_credits } = await anew()
  expect(charged_credits).toBe('2.0000')
  // The gap skips the remade slide. Its neighbours must be equal down to their ids, and it may
  // differ from its old self in the title alone.
  const [cover, , tasks] = presentation.slides
  expect(result.presentation.slides).toEqual([cover, { ...presentation.slides[1], title: 'فروش بهار' }, tasks])
})

test('a chart said in other words keeps its amounts, and a changed slide what its speaker says', async () => {
  const heard: string[] = []
  const spoken = 'در بهار بیشتر از زمستان فروختیم.'
  const points = ['فروردین: ۸۵ میلیون تومان', 'اردیبهشت: ۹۲ میلیون تومان']
  // Answers four requests: speaker notes for the whole deck, a slide with a wish, a slide without
  // one, and the first plan. The notes are checked first, since they need neither the slide nor
  // its points.
  const write = (async ({ given, firstTry, sample }) => {
    const { slide } = given as { slide?: object }
    const faults = firstTry?.faults
    if (faults) heard.push(...faults)
    if ('title of the presentation' in given) return { slide_1: spoken, slide_2: 'این کارها مانده است.' }
    // The total is 85 + 92 = 177. As a plain line it would be a third bar, which is a fault when
    // nobody asked for it; in brackets, on the second try, it becomes the chart's caption.
    const total = faults ? '(جمع: ۱۷۷ میلیون تومان)' : 'جمع: ۱۷۷ میلیون تومان'
    const said = { ...slide, points: [...points, total] }
    // Null notes stand for an answer that says nothing about them, and what the speaker says must
    // survive that.
    if ('wish for this slide' in given) return { ...said, problem: null, notes: null }
    return slide ? said : sample()
  }) as Write
  const { run } = await openMaker({ write })
  const { id, slides } = (await run({ action: 'quick', input_type: 'text', text })).run.result.presentation
  const anew = { action: 'slide', presentation_id: id, slide_id: slides[1].id }
  const chart = { labels: ['فروردین', 'اردیبهشت'], caption: 'جمع: ۱۷۷ میلیون تومان' }
  expect((await run(anew)).run.result.presentation.slides[1]).toMatchObject({ chart, notes: spoken })
  // Checked before the next run, as `heard` goes on collecting.
  expect(heard).toEqual([expect.stringContaining('other amounts')])
  const changed = await run({ ...anew, instruction: 'جمع را هم نشان بده' })
  // With a wish for the total, three labels are right, where the same slide without a wish had to
  // keep two.
  expect(changed.run.result.presentation.slides[1]).toMatchObject({ chart: { labels: { length: 3 } }, notes: spoken })
})

test('nobody edits what is being written; deleted meanwhile, it costs nothing', async () => {
  // Does nothing while the deck is made, and is replaced before the second run, so that its calls
  // land while the model is still writing.
  let meanwhile = async () => {}
  const write: Write = async ({ sample }) => {
    await meanwhile()
    return sample()
  }
  const { run, call } = await openMaker({ write })
  const { id, slides } = (await run({ action: 'quick', input_type: 'text', text })).run.result.presentation
  meanwhile = async () => {
    // Version 1 is the current one, so the refusal comes from the run at work and not from an
    // outdated base. Deleting is not held back in the same way.
    const edit = await call('PATCH', `/${id}`, { op: 'set_title', base_version: 1, title: 'نام' })
    expect(edit.meta.tool_code).toBe('busy')
    await call('DELETE', `/${id}`)
  }
  const { run: ended } = await run({ action: 'slide', presentation_id: id, slide_id: slides[1].id })
  expect(ended).toMatchObject({ status: 'failed', charged_credits: null })
})

test('numbers that their user never gave are named, until they stand in a line of the user’s own', async () => {
  // Of the two numbers only the 12 percent is new: 1,200 thousand is the 1 million and 200
  // thousand of the topic, written in another way.
  const slide = { layout: 'bullets', title: 'بازار', points: ['رشد ۱۲ درصد', 'فروش ۱٬۲۰۰ هزار تومان'], notes: '' }
  const write = (async ({ given, sample }) =>
    'other slides at most' in given
      ? { problem: null, left_out: [], title: 'قهوه', subtitle: '', slides: [slide] }
      : sample()) as Write
  const { run } = await openMaker({ write })
  const { id, outline } = (
    await run({ action: 'outline', input_type: 'topic', topic: 'قهوه، با ۱ میلیون و ۲۰۰ هزار تومان فروش' })
  ).run.result.presentation
  const flagsOf = async (points: string[]) => {
    const slides = [{ ...outline.slides[0], points }]
    const { run: built } = await run({ action: 'generate', presentation_id: id, outline: { ...outline, slides } })
    return built.result.presentation.flags.unverified_numbers
  }
  // The points come back just as the model wrote them, so the 12 is still nobody's. Once the user
  // has changed that line, the number in it counts as given, and the flag goes.
  expect(await flagsOf(slide.points)).toEqual(['بازار'])
  expect(await flagsOf(['رشد ۱۲ درصد بود', 'فروش ۱٬۲۰۰ هزار تومان'])).toEqual([])
})

test('what is still being made is neither edited nor ordered again; its slides come one by one', async () => {
  const { backend, run, call } = await openMaker()
  // The first in the list is still being made when the tool opens. Its slides stay empty until the
  // clock moves.
  const [{ id, status }] = (await call('GET', '')).data.presentations
  const read = async () => (await call('GET', `/${id}`)).data.presentation
  expect([status, (await read()).slides]).toEqual(['generating', []])
  // Without a deck the version is 0, so the base is right and only the work in progress can refuse
  // the edit.
  expect((await call('PATCH', `/${id}`, { op: 'set_title', base_version: 0, title: 'نام' })).meta.tool_code).toBe(
    'busy',
  )
  const { outline } = await read()
  expect((await run({ action: 'generate', presentation_id: id, outline })).meta.tool_code).toBe('busy')
  // Slides can be read before there is a deck: `json` shows those that have arrived. After 22 in
  // all, the deck is written as version 1.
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
  // Position 1 counts from zero, so the first slide changes places with the second. This makes
  // version 3, and the next edit from version 2 is a conflict that adds no version.
  const moved = (await edit(2, 'move_slide', { slide_id, to: 1 })).data.presentation
  expect(moved.slides.map(({ id }: Json) => id).slice(0, 2)).toEqual([slides[1].id, slide_id])
  expect((await edit(2, 'delete_slide', { slide_id })).meta.tool_code).toBe('conflict')
  await edit(3, 'add_slide', { slide_id, layout: 'chart', title: 'اسلاید تازه' })
  // Restoring doesn't wind back: the slides of version 2 return as a new version 5, after the move
  // (3) and the added slide (4).
  const back = (await edit(4, 'restore', { version: 2 })).data.presentation
  expect(back).toMatchObject({ version: 5, slides })
})

test('the file is its owner’s alone and holds the notes, real charts and tables from right to left', async () => {
  const { call, download, signIn } = await openMaker()
  const { id } = (await call('GET', '')).data.presentations.find(({ version }: Json) => version === 2)
  const made = (await call('POST', `/${id}/exports`, { format: 'pptx' })).data.export
  // `download` is given the path without the API's prefix.
  const path = made.download_path.replace('/api/v1', '')
  // Another customer gets 404, the same as for a file that doesn't exist, and so doesn't learn
  // that it does.
  await signIn('09351112233')
  expect((await download(path)).status).toBe(404)

  await signIn()
  const zip = await JSZip.loadAsync((await download(path)).file)
  const part = (name: string) => zip.file(`ppt/${name}.xml`)!.async('string')
  expect(zip.file(/^ppt\/slides\/slide\d+\.xml$/)).toHaveLength(9)
  expect(await part('notesSlides/notesSlide3')).toContain(
    'rtl="1"/><a:r><a:rPr lang="en-US" dirty="0"/><a:t>اگر وقت کم بود',
  )
  // Table cells stand in the file from left to right, so a later month before an earlier one puts
  // the first month on the right. The chart gets the same direction from its reversed axis.
  expect((await part('slides/slide5')).indexOf('آذر')).toBeLessThan((await part('slides/slide5')).indexOf('مهر'))
  const chart = await part('charts/chart1')
  expect(chart).toContain('<c:orientation val="maxMin"/>')
  expect(chart).not.toContain('<c:v></c:v>')
})

const slideOf = (layout: string, title: string, ...points: string[]) => ({ layout, title, points })
const tasks = slideOf('bullets', 'کارها', '- خرید قفسه')

// Each row gives a topic, the number of slides wanted, a first plan with one fault, and words from
// the fault. The cover counts, so two slides make 3. The parts 30 + 25 + 25 make the 80 that
// stands among them as if it were a fourth. 350 + 120 make 470, while the stated 515 still holds
// the 45 that the user took back.
test.each([
  ['more slides than their user asks for', 'دو اسلاید', 2, [tasks, tasks], 'there are 3 slides, and 2 are wanted'],
  ['a chart of made-up amounts', 'خواب', null, [slideOf('chart', 'اثر', 'ذهن: ۶۰', 'بدن: ۸۰')], 'the chart "اثر"'],
  [
    'a total among its parts',
    'کل ۸۰، اجاره ۳۰، حقوق ۲۵، مواد ۲۵',
    null,
    [slideOf('chart', 'خرج', 'کل: ۸۰', 'اجاره: ۳۰', 'حقوق: ۲۵', 'مواد: ۲۵')],
    '"کل" in the chart "خرج"',
  ],
  [
    'a total that is none',
    'رهن ۳۵۰، ابزار ۱۲۰، دکور ۴۵ میلیون؛ نه، دکور نه',
    null,
    [slideOf('chart', 'خرج', 'رهن: ۳۵۰ میلیون', 'ابزار: ۱۲۰ میلیون', '(جمع: ۵۱۵ میلیون)')],
    'make ۴۷۰ میلیون',
  ],
  [
    'what is to be left out',
    'خانه‌ای در حلوان؛ اسم روستا نیاید',
    null,
    [slideOf('bullets', 'جا', 'در حلوان')],
    '«حلوان»',
  ],
])('%s: the model hears of it and plans anew', async (_, topic, slides_wanted, slides, fault) => {
  const heard: string[] = []
  const write = (async ({ firstTry }) => {
    const faults = firstTry?.faults ?? []
    heard.push(...faults)
    // The names to leave out are the same for all rows, but only the last row's slides contain
    // one. The second try answers with one good slide, which also meets the wish for two once the
    // cover is counted.
    return {
      problem: null,
      left_out: ['حلوان', 'ندارد'],
      slides_wanted,
      title: 'خانه',
      subtitle: '',
      slides: faults.length > 0 ? [tasks] : slides,
    }
  }) as Write
  const { run } = await openMaker({ write })
  const { outline } = (await run({ action: 'outline', input_type: 'topic', topic })).run.result.presentation
  // Exactly one fault in all: the first plan has no other, and the second has none.
  expect(heard).toEqual([expect.stringContaining(fault)])
  expect(outline.slides).toMatchObject([{ title: 'کارها', points: ['خرید قفسه'] }])
})

test('what the speaker says is whole sentences in the language of the slides, without what is to be left out', async () => {
  const heard: string[] = []
  const good = 'این کارها را تا پایان ماه انجام می‌دهیم.'
  // One fault to a slide, in the order in which they are expected below: English in a Persian
  // deck, a single word, and the name that the user wants left out.
  const first = { slide_1: 'We sold more in spring.', slide_2: 'ندارد', slide_3: 'قفسه را از مهدی می‌خریم.' }
  const write = (async ({ given, firstTry, sample }) => {
    // The name to leave out is reported with the plan, yet it must also hold for the notes, which
    // are asked for separately.
    if (!('title of the presentation' in given)) return { ...(sample() as object), left_out: ['مهدی'] }
    heard.push(...(firstTry?.faults ?? []))
    return firstTry ? { slide_1: good, slide_2: good, slide_3: good } : first
  }) as Write
  const { run } = await openMaker({ write })
  // A third heading gives three slides after the cover, one for each faulty note.
  const asked = { action: 'quick', input_type: 'text', text: `${text}\n\nدیگر\n- جشن`, instruction: 'اسم مهدی نیاید' }
  const { presentation } = (await run(asked)).run.result
  expect(heard).toEqual(
    ['another language', 'no whole sentence', '«مهدی»'].map((fault) => expect.stringContaining(fault)),
  )
  expect(presentation.slides.slice(1)).toMatchObject([{ notes: good }, { notes: good }, { notes: good }])
})
