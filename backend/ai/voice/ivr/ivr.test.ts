import { expect, test } from 'vitest'
import { openTool } from '#backend/ai/open-tool.ts'
import type { Json } from '#backend/core/answers.ts'
import { mp3File, readMp3 } from '#backend/sound/mp3-file.ts'
import { lengthMs, peakOf } from '#backend/sound/sound.ts'
import { speak } from '#backend/sound/speak.ts'
import { composeLines } from './scripts/compose.ts'
import { rewriteScript } from './scripts/rewrite.ts'

const business = {
  business_name: 'نان سحر',
  business_type: 'shop',
  tone: 'brief',
  details: { departments: [{ name: 'سفارش', key: '1' }] },
}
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
  const create = async (wishes: Json = {}) =>
    (await tool.call('POST', '/ai/ivr/projects', { ...newProject, ...wishes })).data.project
  const save = async (project: Json, change: Json) => {
    const { id, status, status_label, renders, recommended_music, ...content } = project
    return tool.call('PATCH', `/ai/ivr/projects/${id}`, { ...content, ...change })
  }
  const quote = async ({ id }: { id: string }, system = 'cisco') =>
    (await tool.call('GET', `/ai/ivr/projects/${id}/quote?system=${system}`)).data.quote
  const build = ({ id, lock_version }: { id: string; lock_version: number }, accepted_credits: string) =>
    tool.run({ action: 'render', project_id: id, lock_version, accepted_credits, system: 'cisco' })
  return { ...tool, create, save, quote, build }
}

test('a project becomes files for its telephone; sentences that stay cost nothing again', async () => {
  const { create, save, quote, build, call, download } = await openIvr()
  const project = await create({ starter: 'welcome' })
  const price = await quote(project)
  expect(price).toMatchObject({ messages: 1, lines_new: 1, lines_reused: 0, enough_credit: true })
  const { run } = await build(project, price.accepted_credits)
  const { render } = run.result
  expect(render).toMatchObject({ version: 1, status: 'completed', charged_credits: price.credits_expected })
  expect(Number(run.charged_credits)).toBe(Number(price.credits_expected))

  const [mp3, telephone] = render.files
  const sound = await readMp3((await download(mp3.urls.api)).file)
  expect([mp3.profile, telephone.profile]).toEqual(['mp3', 'wav_ulaw'])
  expect(Math.abs(lengthMs(sound) - mp3.duration_ms)).toBeLessThan(200)
  expect(peakOf(sound)).toBeGreaterThan(0.5)
  const { file } = await download(telephone.urls.api)
  expect((file.length - 58) / 8).toBeCloseTo(telephone.duration_ms, -1)
  expect((await download(render.package.urls.api)).type).toBe('application/zip')

  const { data } = await call('GET', `/ai/ivr/projects/${project.id}`)
  expect(data.project).toMatchObject({ lock_version: 2, status: 'ready', renders: [{ id: render.id }] })
  const [welcome, ...others] = data.project.messages
  const messages = [{ ...welcome, script: `${welcome.script}\n\nامروز باز هستیم.` }, ...others]
  await save(data.project, { messages })
  expect(await quote(project)).toMatchObject({ lines_new: 1, lines_reused: 1 })
})

test('a change from elsewhere refuses a save, and a build that was agreed on before it or before prices rose', async () => {
  const { backend, call, create, save, quote, build } = await openIvr()
  const project = await create()
  expect(project.messages).toMatchObject([{ kind: 'welcome' }, { script: 'سفارش، عدد 1.' }, { kind: 'invalid' }])
  const { accepted_credits } = await quote(project)
  const { data: saved } = await save(project, { name: 'تازه' })
  expect(await save(project, { name: 'کهنه' })).toMatchObject({
    code: 'CONFLICT',
    meta: { project: { name: 'تازه', lock_version: 2 } },
  })
  expect(await build(project, accepted_credits)).toMatchObject({ code: 'CONFLICT' })
  expect(await build(saved.project, '1.0000')).toMatchObject({ code: 'CONFLICT' })

  const { projects } = (await call('GET', '/ai/ivr/projects')).data
  const shared = projects.find(({ name }: { name: string }) => name.startsWith('شعبهٔ دوم'))
  const { data } = await call('GET', `/ai/ivr/projects/${shared.id}`)
  backend.clock.advance(10)
  expect((await save(data.project, {})).code).toBe('CONFLICT')
})

test('a build is called off while it waits, and fails without its music; neither costs anything', async () => {
  const { backend, call, create, quote, build } = await openIvr()
  const project = await create({ settings: { ...newProject.settings, music: { mode: 'upload', upload_id: 'gone' } } })
  const { accepted_credits } = await quote(project)
  const { run: failed } = await build(project, accepted_credits)
  expect(failed).toMatchObject({ status: 'failed', failure_code: 'music_unavailable', charged_credits: null })

  const body = { action: 'render', project_id: project.id, lock_version: 1, accepted_credits, system: 'general' }
  const start = { idempotency_key: 'a key for a build that waits', ...body }
  const { data } = await call('POST', '/ai/tools/ivr_voice_generator/runs', start)
  const cancel = () => call('POST', `/ai/ivr/renders/${data.run.options.render_ref}/cancel`)
  expect(data.run.status).toBe('queued')
  expect(await cancel()).toMatchObject({ success: true })
  backend.clock.advance(10)
  const { data: read } = await call('GET', `/ai/tools/runs/${data.run.run_id}`)
  expect(read.run).toMatchObject({ failure_code: 'cancelled', charged_credits: null })
  expect(await cancel()).toMatchObject({ code: 'ACTION_NOT_ALLOWED' })
})

test('customers bring music of their own; what is none is refused', async () => {
  const { call, run, download } = await openIvr()
  const send = (content: Uint8Array<ArrayBuffer>) => {
    const form = new FormData()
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
  expect(lengthMs(await readMp3(file)) / preview.result.preview.duration_ms).toBeCloseTo(1, 1)
})

test('guests have messages written and hear them, but build nothing', async () => {
  const { call, run } = await openTool('ivr_voice_generator', null)
  const { data } = await call('POST', '/ai/ivr/compose', { kinds: ['after_hours', 'welcome'], ...business })
  expect(data.messages).toMatchObject([{ kind: 'after_hours' }, { title: 'خوش‌آمدگویی', lines: ['سلام، نان سحر.'] }])
  const { run: written } = await run({ action: 'script', kinds: ['menu'], ...business, project_id: null })
  expect(written.result.messages[0].lines).toContain('سفارش، عدد 1.')
  expect(await run({ action: 'render', project_id: 'x' })).toMatchObject({ status: 401 })
})

test.each([
  ['after_hours', {}, []],
  ['after_hours', { open: '8:00', close: '17:00' }, ['زمان پاسخگویی: از 8:00 تا 17:00.']],
  ['after_hours', { open: '۸' }, ['زمان پاسخگویی: از ساعت ۸.']],
  [
    'after_hours',
    { days: 'پنجشنبه و جمعه تعطیل', open: '۹', close: '۱۷' },
    ['زمان پاسخگویی: از ۹ تا ۱۷؛ پنجشنبه و جمعه تعطیل.'],
  ],
  // The form comes with these hours.
  ['after_hours', { days: 'شبانه‌روزی', open: '08:00', close: '17:00' }, ['به صورت شبانه‌روزی پاسخگوی شما هستیم.']],
  ['after_hours', { days: 'فقط عصرها', open: '08:00', close: '17:00' }, ['زمان پاسخگویی: فقط عصرها.']],
  ['after_hours', { days: 'جمعه‌ها تعطیل', website: 'نداریم' }, ['زمان پاسخگویی: جمعه‌ها تعطیل.']],
  ['after_hours', { days: 'شبانه‌روزی' }, ['به صورت شبانه‌روزی پاسخگوی شما هستیم.']],
  ['holiday', { holiday: 'تعطیلات نوروز' }, ['نوروز مبارک! این روزها تعطیل هستیم.']],
  ['holiday', { holiday: 'عاشورا' }, ['به مناسبت عاشورا تعطیل هستیم.']],
  ['holiday', { holiday: 'جابه‌جایی به خیابان نوروزی' }, ['به دلیل جابه‌جایی به خیابان نوروزی تعطیل هستیم.']],
  [
    'holiday',
    { holiday: 'درگذشت مدیر', return: 'از شنبه' },
    ['به دلیل درگذشت مدیر تعطیل هستیم.', 'از شنبه دوباره در خدمت شما هستیم.'],
  ],
  ['holiday', {}, ['این روزها تعطیل هستیم.']],
  [
    'holiday',
    { holiday: 'سیزده‌به‌در', return: 'تا اطلاع بعدی' },
    ['به مناسبت سیزده‌به‌در تعطیل هستیم.', 'این تعطیلی تا اطلاع بعدی ادامه دارد.'],
  ],
  ['after_hours', { open: '۹ تا ۱۳', close: '۱۶ تا ۲۰' }, ['زمان پاسخگویی: از ۹ تا ۱۳ و ۱۶ تا ۲۰.']],
  [
    'after_hours',
    { days: 'پنجشنبه‌ها فقط تا ظهر', open: '۹', close: '۱۹' },
    ['زمان پاسخگویی: از ۹ تا ۱۹؛ پنجشنبه‌ها فقط تا ظهر.'],
  ],
  [
    'after_hours',
    { days: 'شنبه تا چهارشنبه و پنجشنبه تا ظهر', open: '۸', close: '۱۷' },
    ['زمان پاسخگویی: شنبه تا چهارشنبه، از ۸ تا ۱۷؛ پنجشنبه تا ظهر.'],
  ],
  ['after_hours', { days: 'هر روز', open: '00:00', close: '24:00' }, ['به صورت شبانه‌روزی پاسخگوی شما هستیم.']],
  ['after_hours', { days: '۲۴ ساعته حتی جمعه‌ها' }, ['به صورت شبانه‌روزی، حتی جمعه‌ها، پاسخگوی شما هستیم.']],
  [
    'holiday',
    { holiday: 'تا آخر تیر', return: 'خبر می‌دهیم' },
    ['تا آخر تیر تعطیل هستیم.', 'بازگشت به کار: خبر می‌دهیم.'],
  ],
  [
    'holiday',
    { holiday: 'عروسی داریم', return: 'به زودی' },
    ['عروسی داریم. این روزها تعطیل هستیم.', 'بازگشت به کار: به زودی.'],
  ],
  ['menu', { departments: [{ name: 'سفارشم کجاست؟', key: '2' }] }, ['سفارشم کجاست؟ عدد 2 را بزنید.']],
  ['menu', { departments: [{ name: 'چک برگشتی', key: '2' }] }, ['برای چک برگشتی، عدد 2 را بزنید.']],
  ['menu', { departments: [{ name: 'قیمت قطعه', key: '2' }] }, ['برای قیمت قطعه، عدد 2 را بزنید.']],
  ['menu', { departments: [{ name: 'نمونه گیری', key: '2' }] }, ['برای نمونه گیری، عدد 2 را بزنید.']],
  ['after_hours', { days: 'زوج آقایان فرد بانوان', open: '۷' }, ['زمان پاسخگویی: زوج آقایان فرد بانوان، از ساعت ۷.']],
  ['after_hours', { open: 'هفت و نیم', close: 'ساعت چهار' }, ['زمان پاسخگویی: از هفت و نیم تا چهار.']],
  [
    'holiday',
    { holiday: 'دکتر رفته کنگره', return: 'تا ظهر برمیگردیم', website: 'نداریم فعلا' },
    ['دکتر رفته کنگره. این روزها تعطیل هستیم.', 'بازگشت به کار: تا ظهر برمیگردیم.'],
  ],
  ['holiday', { holiday: 'دو روز آخر هفته' }, ['دو روز آخر هفته تعطیل هستیم.']],
  ['holiday', { holiday: 'عزاداریم' }, ['عزاداریم. این روزها تعطیل هستیم.']],
  ['holiday', { holiday: 'آنلاین هستیم' }, ['آنلاین هستیم.']],
  ['promo', { promo: 'به مشتری‌ها بگو که پیک رایگانه' }, ['پیک رایگانه.']],
  ['promo', { promo: 'لطفا اعلام کنید ثبت نام شروع شده' }, ['ثبت نام شروع شده.']],
  ['promo', { promo: 'بگویید با کدام بخش کار دارید' }, ['بگویید با کدام بخش کار دارید.']],
  ['holiday', { holiday: 'به خاطر قطعی گاز بسته ایم' }, ['به خاطر قطعی گاز بسته ایم.']],
])('%s with %o says no more than is known, and no less', (kind, details, lines) => {
  const written = composeLines(kind, { ...business, tone: 'friendly', details })
  expect(written.filter((line) => line !== 'الان بیرون از ساعت کاری ماست.')).toEqual(lines)
})

const menu = ['برای ارتباط با واحد فروش، عدد 1 را وارد کنید.', 'برای گفت‌وگو با اپراتور، عدد 0 را وارد کنید.']

test.each([
  ['shorter', menu, [['فروش، عدد 1.', 'اپراتور، عدد 0.']]],
  ['friendly', menu, [['برای فروش، عدد 1 را بزنید.', 'اگر می‌خواهید با همکارمان حرف بزنید، عدد 0 را بزنید.']]],
  ['formal', menu, []],
  [
    'formal',
    ['واسه وقت مشاوره ۱، پیگیری پرونده ۲'],
    [['برای وقت مشاوره، عدد ۱ را وارد کنید. برای پیگیری پرونده، عدد ۲ را وارد کنید.']],
  ],
  [
    'formal',
    ['برای حسابداری، عدد 1 را بزنید.', 'برای جواب آزمایش، عدد 2 را بزنید.'],
    [['برای حسابداری، عدد 1 را وارد کنید.', 'برای جواب آزمایش، عدد 2 را وارد کنید.']],
  ],
  ['formal', ['نیمهٔ شعبان مبارک! این روزها تعطیل هستیم.'], [['به مناسبت نیمهٔ شعبان، مجموعهٔ ما تعطیل است.']]],
  [
    'formal',
    ['برای ارتباط با واحد ثبت‌نام، عدد 1 را وارد کنید.', 'برای شنیدن دوبارهٔ منو ستاره را بزنید.', 'گارانتی ۱۸ ماهه.'],
    [
      [
        'برای ارتباط با واحد ثبت‌نام، عدد 1 را وارد کنید.',
        'برای شنیدن دوبارهٔ منو، علامت ستاره را وارد کنید.',
        'گارانتی ۱۸ ماهه.',
      ],
    ],
  ],
  [
    'formal',
    [
      'برای مدیریت، عدد 1 را بزنید.',
      'برای دفترچهٔ بیمه، عدد 2 را بزنید.',
      'کارت بیمه‌ام گم شده، عدد 3.',
      'اشیای گم شده، عدد 4.',
    ],
    [
      [
        'برای مدیریت، عدد 1 را وارد کنید.',
        'برای دفترچهٔ بیمه، عدد 2 را وارد کنید.',
        'اگر کارت بیمه‌تان گم شده، عدد 3 را وارد کنید.',
        'برای اشیای گم شده، عدد 4 را وارد کنید.',
      ],
    ],
  ],
  ['formal', ['برای پیگیری عدد ۲ رو بزنید.'], [['برای پیگیری، عدد ۲ را وارد کنید.']]],
  [
    'formal',
    ['نوبت می‌خوای ۱ رو بزن.', 'بعد از بوق پیامتو بذار، زود بهت زنگ می‌زنیم.'],
    [['اگر نوبت می‌خواهید، عدد ۱ را وارد کنید.', 'بعد از بوق پیامتان را بگذارید، به‌زودی با شما تماس می‌گیریم.']],
  ],
  [
    'formal',
    ['نت آسان. اینترنتتون قطعه ۱، چک برگشتی ۲، شنیدن دوباره ستاره. شعبه ۲ تا ۶ هستیم.'],
    [
      [
        'نت آسان. اگر اینترنتتان قطع است، عدد ۱ را وارد کنید. برای چک برگشتی، عدد ۲ را وارد کنید. برای شنیدن دوباره، علامت ستاره را وارد کنید. شعبه ۲ تا ۶ در خدمت شما هستیم.',
      ],
    ],
  ],
  ['shorter', ['مطب دکتر نیک. برای نوبت گرفتن ۱ رو بزنین.'], [['مطب دکتر نیک. نوبت، ۱.']]],
  ['formal', ['به کیک مامان پری خوش اومدین.'], [['به کیک مامان پری خوش آمدید.']]],
  [
    'formal',
    ['آموزشگاه پارسا خوش اومدین', 'ثبت نام ۱', 'اگه کارتون فوریه ۲'],
    [['به آموزشگاه پارسا خوش آمدید', 'برای ثبت‌نام، عدد ۱ را وارد کنید.', 'اگر کارتان فوری است، عدد ۲ را وارد کنید.']],
  ],
  ['formal', ['همه همکارامون دارن حرف میزنن.'], [['همه همکاران ما در حال صحبت هستند.']]],
  ['formal', ['عدد اشتباه زدی، دوباره بزن.'], [['عدد واردشده درست نیست، دوباره وارد کنید.']]],
  ['formal', ['یه کم وایسا تا منشی جواب بده.'], [['کمی منتظر بمانید تا منشی جواب بدهد.']]],
  ['formal', ['سه روزه میرسه دستتون.'], []],
  ['formal', ['تاسوعا نیستیم، از یکشنبه برمیگردیم سر کار.'], []],
  [
    'formal',
    ['تا آخر ماه هر کی دوتا پیتزا بگیره نوشابه مهمون ماست.'],
    [['تا آخر ماه هر کس دو پیتزا بگیرد نوشابه مهمان ماست.']],
  ],
  [
    'shorter',
    ['سلام به باشگاه آریا خوش آمدید برای استخر عدد یک برای صحبت با مدیر عدد دو را فشار دهید با تشکر'],
    [['سلام به باشگاه آریا خوش آمدید. استخر، عدد یک. مدیر، عدد دو.']],
  ],
  ['formal', ['همه خط‌ها شلوغه یکم صبر کن.'], [['همه خط‌ها شلوغ است، کمی صبر کنید.']]],
  ['formal', ['لازم نیست شما زنگ بزنید.'], []],
  ['formal', ['شام تموم شد فقط ساندویچ داریم.'], [['شام تمام شد، فقط ساندویچ داریم.']]],
  ['formal', ['در رو باز نکنید تا مامور بیاد.'], [['در را باز نکنید تا مأمور بیاید.']]],
  ['formal', ['زنگ بزنید اورژانس ما کاری نمی تونیم بکنیم.'], []],
  ['formal', ['میز خواستین زودتر رزرو کنین.'], []],
  ['friendly', ['حضور شما موجب امتنان می باشد و جهت پذیرایی لازم است.'], []],
  [
    'shorter',
    ['با سلام، به شرکت پیشرو خوش آمدید. لطفا جهت دریافت نوبت عدد یک و جهت صحبت با منشی داخلی ۱۲ را وارد نمایید.'],
    [['به شرکت پیشرو خوش آمدید. نوبت، عدد یک. منشی، داخلی ۱۲.']],
  ],
  ['friendly', ['جهت ارتباط با فروش عدد ۱ را شماره‌گیری نمایید.'], [['برای فروش، عدد ۱ را بزنید.']]],
  [
    'shorter',
    ['سلام، واقعاً خوش آمدید (همه).', 'به شهرستان ارسال نداریم.', 'ممنون از صبر شما.'],
    [['خوش آمدید (همه).', 'به شهرستان ارسال نداریم.']],
  ],
])('%s: %j keeps its keys, hours and denials', (mode, lines, versions) => {
  expect(rewriteScript(lines.join('\n'), mode).variants).toEqual(versions)
})

test('a holiday is told in each tone; mended spelling alone is no other wording', () => {
  const closed = 'به مناسبت عاشورا، مجموعهٔ ما تعطیل است.'
  expect(rewriteScript(closed, 'friendly').variants).toEqual([['به مناسبت عاشورا تعطیل هستیم.']])
  expect(rewriteScript('همه گوشی ها لطفا', 'friendly').variants).toEqual([])
})

test('what is asked of the writer is no prompt, and costs nothing', async () => {
  const { run } = await openIvr()
  const wish = 'یه متن خوشامد برای آرایشگاه بنویس'
  const rewritten = await run({ action: 'rewrite', mode: 'formal', text: wish })
  const written = await run({ action: 'script', kinds: ['promo'], ...business, details: { promo: wish } })
  for (const { run: ended } of [rewritten, written]) {
    expect(ended).toMatchObject({ charged_credits: null, result: { action: 'failed' } })
  }
})

test('what comes out as it was, or like the ready text, costs nothing', async () => {
  const { run } = await openIvr()
  const shorter = await run({ action: 'rewrite', mode: 'shorter', text: 'فروش، عدد 1.' })
  expect(shorter.run).toMatchObject({ charged_credits: null, result: { action: 'failed' } })
  const write = async (kinds: string[]) => (await run({ action: 'script', kinds, ...business })).run
  expect(await write(['menu'])).toMatchObject({ charged_credits: null, result: { messages: [{ kind: 'menu' }] } })
  expect(Number((await write(['queue'])).charged_credits)).toBe(1)
})
