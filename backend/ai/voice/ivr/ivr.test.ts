/*
 * Tests telephone messages from outside, through routes and runs, and checks charges beside
 * content. openIvr wraps the requests of a signed-in customer around one sample project; openWith
 * puts in a model whose answers come from a queue. readyLines is also called directly, as the
 * measure for text that no model has touched. Waiting is done by moving the backend's clock by
 * hand.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { type LanguageModel, sampleModel } from '#backend/ai/model/language-model.ts'
import { openTool } from '#backend/ai/open-tool.ts'
import type { Json } from '#backend/core/answers.ts'
import { mp3File, readMp3 } from '#backend/sound/mp3-file.ts'
import { lengthMs, peakOf } from '#backend/sound/sound.ts'
import { speak } from '#backend/sound/speak.ts'
import { readyLines } from './ready-messages.ts'

const business = {
  business_name: 'نان سحر',
  business_type: 'shop',
  tone: 'brief',
  details: { departments: [{ name: 'سفارش', key: '1' }] },
}
/**
 * The starter brings three messages, and the export system decides which files the first test
 * expects.
 */
const newProject = {
  starter: 'menu',
  ...business,
  style: 'formal',
  speed: 1.2,
  settings: {
    music: { mode: 'library', track: 'open_window' },
    mix: { music_gain_db: -14 },
    export: { system: 'cisco' },
  },
}

async function openIvr() {
  const tool = await openTool('ivr_voice_generator')
  // Wishes replace whole fields, not parts of them: a test that changes only the music has to
  // spread newProject.settings itself.
  const create = async (wishes: Json = {}) =>
    (await tool.call('POST', '/ai/ivr/projects', { ...newProject, ...wishes })).data.project
  const save = async (project: Json, change: Json) => {
    // Takes off what the server only reports and sends the rest back. lock_version stays in
    // `content`, so saving an older copy of a project is what brings about a conflict.
    const { id, status, status_label, renders, recommended_music, ...content } = project
    return tool.call('PATCH', `/ai/ivr/projects/${id}`, { ...content, ...change })
  }
  const quote = async ({ id }: { id: string }, system = 'cisco') =>
    (await tool.call('GET', `/ai/ivr/projects/${id}/quote?system=${system}`)).data.quote
  // The version and the price are separate arguments, so that a test can pair an outdated one with
  // a valid other.
  const build = ({ id, lock_version }: { id: string; lock_version: number }, accepted_credits: string) =>
    tool.run({ action: 'render', project_id: id, lock_version, accepted_credits, system: 'cisco' })
  return { ...tool, create, save, quote, build }
}

test('a project becomes files for its telephone; sentences that stay cost nothing again', async () => {
  const { create, save, quote, build, call, download } = await openIvr()
  const project = await create({ starter: 'welcome' })
  const price = await quote(project)
  // One message of a single line, with nothing spoken before: one new line, none reused.
  expect(price).toMatchObject({ messages: 1, lines_new: 1, lines_reused: 0, enough_credit: true })
  const { run } = await build(project, price.accepted_credits)
  const { render } = run.result
  expect(render).toMatchObject({ version: 1, status: 'completed', charged_credits: price.credits_expected })
  // Compared as numbers, so that '1.0000' and '1' would count as the same amount.
  expect(Number(run.charged_credits)).toBe(Number(price.credits_expected))

  // The files come in the order in which the system lists its profiles: mp3 first, then wav_ulaw.
  const [mp3, telephone] = render.files
  const sound = await readMp3((await download(mp3.urls.api)).file)
  expect([mp3.profile, telephone.profile]).toEqual(['mp3', 'wav_ulaw'])
  // MP3 holds sound in frames of fixed length and adds some padding, so the length can't match to
  // the millisecond.
  expect(Math.abs(lengthMs(sound) - mp3.duration_ms)).toBeLessThan(200)
  // Makes sure that something is really heard; a silent file of the right length would pass the
  // check above.
  expect(peakOf(sound)).toBeGreaterThan(0.5)
  const { file } = await download(telephone.urls.api)
  // A µ-law WAV header takes 58 bytes (12 for RIFF, 26 for the format, 12 for the fact chunk, 8
  // for the data chunk). After it come 8,000 samples a second of one byte each, or 8 bytes per
  // millisecond: 16,058 bytes make 2,000 ms. The precision of -1 allows less than 5 ms of
  // difference.
  expect((file.length - 58) / 8).toBeCloseTo(telephone.duration_ms, -1)
  expect((await download(render.package.urls.api)).type).toBe('application/zip')

  // Read afresh, because the build itself has raised lock_version to 2 and a save with the first
  // copy would be refused.
  const { data } = await call('GET', `/ai/ivr/projects/${project.id}`)
  expect(data.project).toMatchObject({ lock_version: 2, status: 'ready', renders: [{ id: render.id }] })
  const [welcome, ...others] = data.project.messages
  // The old sentence stays word for word and a second one follows it, so only the second has to be
  // spoken: one new line, one reused.
  const messages = [{ ...welcome, script: `${welcome.script}\n\nامروز باز هستیم.` }, ...others]
  await save(data.project, { messages })
  expect(await quote(project)).toMatchObject({ lines_new: 1, lines_reused: 1 })
})

test('a change from elsewhere refuses a save, and a build that was agreed on before it or before prices rose', async () => {
  const { backend, call, create, save, quote, build } = await openIvr()
  const project = await create()
  // The messages stand in the starter's order, and the menu line is built from the one department
  // and its key.
  expect(project.messages).toMatchObject([{ kind: 'welcome' }, { script: 'سفارش، عدد 1.' }, { kind: 'invalid' }])
  const { accepted_credits } = await quote(project)
  const { data: saved } = await save(project, { name: 'تازه' })
  // `project` still carries version 1 while the saved one is at 2. The refusal brings the current
  // project along, so that the client can show what has changed.
  expect(await save(project, { name: 'کهنه' })).toMatchObject({
    code: 'CONFLICT',
    meta: { project: { name: 'تازه', lock_version: 2 } },
  })
  // The agreed price belongs to this project, but its version is outdated, and that alone refuses
  // the build.
  expect(await build(project, accepted_credits)).toMatchObject({ code: 'CONFLICT' })
  // Now the version is right, and it is the price that doesn't match.
  expect(await build(saved.project, '1.0000')).toMatchObject({ code: 'CONFLICT' })

  const { projects } = (await call('GET', '/ai/ivr/projects')).data
  // One of the sample projects, recognised by the beginning of its name, since its id is made
  // anew.
  const shared = projects.find(({ name }: { name: string }) => name.startsWith('شعبهٔ دوم'))
  const { data } = await call('GET', `/ai/ivr/projects/${shared.id}`)
  // Reading the shared project has set off a change from elsewhere, and the clock moves on so that
  // it takes place. The save below changes nothing itself, so only the version can refuse it.
  backend.clock.advance(10)
  expect((await save(data.project, {})).code).toBe('CONFLICT')
})

test('a build is called off while it waits, and fails without its music; neither costs anything', async () => {
  const { backend, call, create, quote, build } = await openIvr()
  // No upload has the id 'gone', so soundOf finds nothing. Pricing still works, and the lack shows
  // only when the build runs.
  const project = await create({ settings: { ...newProject.settings, music: { mode: 'upload', upload_id: 'gone' } } })
  const { accepted_credits } = await quote(project)
  const { run: failed } = await build(project, accepted_credits)
  expect(failed).toMatchObject({ status: 'failed', failure_code: 'music_unavailable', charged_credits: null })

  // The version is still 1, so the failed build has left the project as it was. The price quoted
  // for 'cisco' also serves 'general', because priceOf isn't given a system.
  const body = { action: 'render', project_id: project.id, lock_version: 1, accepted_credits, system: 'general' }
  const start = { idempotency_key: 'a key for a build that waits', ...body }
  // Sent with `call` instead of `build`, since the run has to be caught while it is still queued.
  const { data } = await call('POST', '/ai/tools/ivr_voice_generator/runs', start)
  // The run's options hold the reference of its render, which is what the cancel route looks up.
  const cancel = () => call('POST', `/ai/ivr/renders/${data.run.options.render_ref}/cancel`)
  expect(data.run.status).toBe('queued')
  expect(await cancel()).toMatchObject({ success: true })
  backend.clock.advance(10)
  const { data: read } = await call('GET', `/ai/tools/runs/${data.run.run_id}`)
  expect(read.run).toMatchObject({ failure_code: 'cancelled', charged_credits: null })
  // Once cancelled, a build can't be cancelled again; the second attempt is refused instead of
  // passing silently.
  expect(await cancel()).toMatchObject({ code: 'ACTION_NOT_ALLOWED' })
})

test('customers bring music of their own; what is none is refused', async () => {
  const { call, run, download } = await openIvr()
  const send = (content: Uint8Array<ArrayBuffer>) => {
    const form = new FormData()
    // Both uploads use the same key. The first is refused before anything is stored, so the key is
    // still free for the second.
    form.set('idempotency_key', 'a key for some music')
    form.set('rights', '1')
    form.set('file', new File([content], 'آهنگ.mp3'))
    return call('POST', '/ai/ivr/music', form)
  }
  expect(await send(new Uint8Array(2000))).toMatchObject({ status: 422 })
  const { music } = (await send(await mp3File(await speak('لا لا لا لا لا لا لا')))).data
  expect(music).toMatchObject({ name: 'آهنگ.mp3', duration_ms: expect.any(Number) })
  const settings = { music: { mode: 'upload', upload_id: music.id, upload_name: music.name } }
  const { run: preview } = await run({ action: 'preview', kind: 'welcome', text: 'سلام.', speed: 1, settings })
  const { file } = await download(`/ai/ivr/previews/${preview.run_id}`)
  // Compared as a ratio, which has to lie within 0.05 of 1, because the length of an MP3 differs a
  // little from that of the sound it was made from.
  expect(lengthMs(await readMp3(file)) / preview.result.preview.duration_ms).toBeCloseTo(1, 1)
})

test('guests have messages written and hear them, but build nothing', async () => {
  // With null for its owner the tool is opened as a guest.
  const { call, run } = await openTool('ivr_voice_generator', null)
  const { data } = await call('POST', '/ai/ivr/compose', { kinds: ['after_hours', 'welcome'], ...business })
  // Messages come back in the order asked for, not in the order of the list of kinds.
  expect(data.messages).toMatchObject([{ kind: 'after_hours' }, { title: 'خوش‌آمدگویی', lines: ['سلام، نان سحر.'] }])
  // A guest has no project to name, and the input accepts null for it.
  const { run: written } = await run({ action: 'script', kinds: ['menu'], ...business, project_id: null })
  expect(written.result.messages[0].lines).toContain('سفارش، عدد 1.')
  expect(await run({ action: 'render', project_id: 'x' })).toMatchObject({ status: 401 })
})

test('without a model nothing is put into what callers hear, and nothing is charged', async () => {
  const { run } = await openTool('ivr_voice_generator')
  const about = { ...business, tone: 'friendly' }
  const { run: written } = await run({ action: 'script', kinds: ['welcome'], ...about })
  // The script has to be the ready text line for line, because there is no model to word it
  // otherwise.
  expect(written.result.messages[0].lines).toEqual(readyLines('welcome', { ...about, details: business.details }))
  const { run: rewritten } = await run({ action: 'rewrite', mode: 'shorter', text: 'سلام، نان سحر.' })
  // Both end with null rather than with an amount of zero: the script because it is the ready
  // text, the rewrite because nothing was rewritten.
  expect([written, rewritten].map((ended) => ended.charged_credits)).toEqual([null, null])
  expect(rewritten.output).toContain('هنوز مدل زبانی وصل نیست')
})

test.each([
  ['after_hours', { open: '8:00', close: '17:00' }, ['زمان پاسخگویی: از 8:00 تا 17:00.']],
  // The form comes with these hours.
  ['after_hours', { days: 'شبانه‌روزی', open: '08:00', close: '17:00' }, ['زمان پاسخگویی: شبانه‌روزی.']],
  ['after_hours', { website: 'نداریم' }, []],
  ['holiday', {}, ['این روزها تعطیل هستیم.']],
  [
    'holiday',
    { holiday: 'دکتر رفته کنگره', return: 'از شنبه' },
    ['این روزها تعطیل هستیم: دکتر رفته کنگره.', 'بازگشت به کار: از شنبه.'],
  ],
  ['promo', {}, []],
])('%s with %o says no more than is known, and no less', (kind, details, lines) => {
  const ready = readyLines(kind, { ...business, tone: 'friendly', details })
  // The friendly opening of after_hours tells nothing about the business, so it is taken out
  // before comparing; that is why a row can expect no lines at all.
  expect(ready.filter((line) => line !== 'الان بیرون از ساعت کاری ماست.')).toEqual(lines)
})

/** A model that gives these answers. What one lacks is printed, which nobody needs to see. */
async function openWith(answers: object[]) {
  const log = vi.spyOn(console, 'error').mockReturnValue()
  // Registered at once, so the console is restored even when the test fails.
  onTestFinished(() => log.mockRestore())
  // Each call takes the next answer, so a test has to list them in the order of the calls, second
  // attempts included. `parse` holds an answer to the schema asked for, and an empty queue fails
  // there too.
  const write: LanguageModel['write'] = async ({ answer }) => answer.parse(answers.shift())
  const { run } = await openTool('ivr_voice_generator', undefined, { model: { ...sampleModel, write } })
  return async (input: Json) => (await run(input)).run
}

test('what callers press for a department stands as it was typed, whatever a model writes', async () => {
  const run = await openWith([
    { welcome: 'سلام، نان سحر.', department_1: 'برای پیگیری سفارش،', department_2: 'اگر کارتتان گم شده' },
    { department_1: 'سفارش' },
    { department_1: 'برای سفارش عدد ۲' },
  ])
  // The keys differ from the positions on purpose: department_1 is reached with 2, so a number
  // taken from its place in the list would show up as wrong.
  const departments = [
    { name: 'سفارشم کجاست؟', key: '2' },
    { name: 'کارتم گم شده', key: '*' },
  ]
  // The operator's line is expected below although no answer contains it, so it doesn't come from
  // the model.
  const details = { departments, operator_key: '0' }
  const script = { action: 'script', ...business, tone: 'friendly' }
  // The model gives only the words before the comma; the key and the verb are added to them, and
  // '*' is read out as the name of the sign.
  expect(await run({ ...script, kinds: ['menu', 'welcome'], details })).toMatchObject({
    result: {
      messages: [
        {
          kind: 'menu',
          lines: [
            'برای پیگیری سفارش، عدد 2 را بزنید.',
            'اگر کارتتان گم شده، علامت ستاره را بزنید.',
            'برای حرف زدن با همکارمان، عدد 0 را بزنید.',
          ],
        },
        { kind: 'welcome', lines: ['سلام، نان سحر.'] },
      ],
    },
    charged_credits: '1.0000',
  })
  // The ready text once more
  expect(await run({ ...script, tone: 'brief', kinds: ['menu'] })).toMatchObject({ charged_credits: null })
  // The last answer brings a number of its own, ۲, while the department's key is 1. The run fails
  // rather than let callers hear it.
  expect(await run({ ...script, kinds: ['menu'] })).toMatchObject({ status: 'failed', charged_credits: null })
})

test('a menu without departments is named as missing, and costs nothing alone; a name alone gets its «برای»', async () => {
  const run = await openWith([{ welcome: 'سلام، نان سحر.' }, { department_1: 'شکایات.' }])
  const script = { action: 'script', ...business, tone: 'friendly', details: {} }
  // Only the welcome is in the first answer: a menu without departments isn't asked of the model,
  // but named in the notice.
  const both = await run({ ...script, kinds: ['welcome', 'menu'] })
  expect(both.result.notices[0].text).toContain('خالی بود: فهرست واحدها.')
  // With the menu alone, every message is empty and the run fails. It uses up no answer, so the
  // second one is still there for the run below.
  expect(await run({ ...script, kinds: ['menu'] })).toMatchObject({
    charged_credits: null,
    result: { action: 'failed' },
  })
  const details = { departments: [{ name: 'شکایات', key: '7' }] }
  const { result } = await run({ ...script, kinds: ['menu'], details })
  // The answer was just the name with a full stop. The stop goes, «برای» is put in front and the
  // key follows.
  expect(result.messages[0].lines).toEqual(['برای شکایات، عدد 7 را بزنید.'])
})

test('another wording keeps all numbers in their order; the same one costs nothing', async () => {
  const text = 'برای فروش ۱، پشتیبانی ۲.\nتا ۱۷:۰۰ هستیم.'
  // The first variant exchanges the two numbers, the second loses one of them; neither may reach a
  // caller.
  const swapped = { first: 'فروش ۲، پشتیبانی ۱. تا ۱۷.', second: 'فروش ۱. تا ۱۷.' }
  const same = { first: text, second: text }
  // Seven answers for four runs: the first needs one, the others two each, because a run without a
  // usable variant asks once more.
  const run = await openWith([
    { first: 'فروش 1، پشتیبانی 2.\nتا ساعت 17.', second: text },
    ...[same, same],
    ...[swapped, swapped],
    ...[same, { first: 'فروش ۱، پشتیبانی ۲. تا ۱۷.', second: 'فروش ۱، پشتیبانی ۲. تا ۱۷.' }],
  ])
  const rewrite = { action: 'rewrite', mode: 'formal', text }
  // Digits may change their script, and ۱۷:۰۰ may become 17, as long as the numbers keep their
  // order. The second variant equals the text and is dropped.
  expect((await run(rewrite)).result.variants).toEqual([['فروش 1، پشتیبانی 2.', 'تا ساعت 17.']])
  expect(await run(rewrite)).toMatchObject({ charged_credits: null, result: { action: 'failed' } })
  expect(await run(rewrite)).toMatchObject({ charged_credits: null, status: 'failed' })
  // The second attempt gives the same wording twice, which counts as one variant.
  expect((await run(rewrite)).result.variants).toHaveLength(1)
})

test('figures that nobody has typed are asked about once more, then named', async () => {
  // Only days are typed, so any hours in the text must be made up.
  const script = { action: 'script', ...business, kinds: ['after_hours'], details: { days: 'روزهای زوج' } }
  const madeUp = { after_hours: 'الان بسته‌ایم. از ۸ تا ۱۶ هستیم.' }
  const mended = { after_hours: 'الان بسته‌ایم. روزهای زوج هستیم.' }
  // The first run takes two answers and is mended by the second; the other run gets the made-up
  // hours both times.
  const run = await openWith([madeUp, mended, madeUp, madeUp])
  expect((await run(script)).result.messages[0].lines).toEqual(['الان بسته‌ایم.', 'روزهای زوج هستیم.'])
  // After the second attempt the text is kept, and the notice lists the figures for the user to
  // check.
  expect((await run(script)).result.notices[0].text).toContain('۸، ۱۶')
})
