import { expect, test } from 'vitest'
import { type LanguageModel, sampleModel, type Task } from '#backend/ai/model/language-model.ts'
import { openTool } from '#backend/ai/open-tool.ts'
import type { Json } from '#backend/core/answers.ts'

async function openWriter(mobile?: string | null, model: LanguageModel = sampleModel) {
  const opened = await openTool('email_writer', mobile, { model })
  const run = async (input: Json) => {
    const { run: ended, ...answer } = await opened.run(input)
    const { result, output, charged_credits: charged } = ended ?? {}
    return { ...answer, result, output, charged, text: result?.communication }
  }
  const edit = async ({ id, version }: { id: string; version: number }, change: Json) =>
    (await opened.call('PATCH', `/ai/communications/${id}`, { base_version: version, ...change })).data.communication
  return { ...opened, run, edit }
}

test('an answer holds what its writer says, and is signed as their settings have it', async () => {
  const { run } = await openWriter()
  const { text, charged } = await run({
    action: 'reply',
    incoming_message: 'سه‌شنبه ساعت ۱۰ به جلسه دعوت هستید.\nمریم کریمی',
    reply_mode: 'acceptance',
    instruction: 'دو همکارم هم می‌آیند',
    mode: 'business',
    brand_profile_id: 'brand0000002',
  })
  expect(text).toMatchObject({ type: 'reply', mode: 'business', brand_profile: { name: 'استودیو نیلوفر' } })
  expect(text.full_text).toContain('دو همکارم هم می‌آیند')
  expect(text.full_text).toContain('مدیر فروش')
  expect(charged).toBe('3.0000')
})

test('a message to somebody close isn’t signed with a phone number, one in English in Latin letters', async () => {
  const { run } = await openWriter()
  const { text } = await run({ action: 'write', instruction: 'کتابش را فردا می‌آورم', relationship: 'close' })
  expect(text.content.signature).toBe('نیلوفر رستمی')
  const { text: english } = await run({ action: 'translate', communication_id: text.id, target_language: 'en' })
  expect(english).toMatchObject({ language: 'en', content: { signature: 'Niloufar Rostami' } })
})

test('a private message has neither the usual tone nor a number below it, also where nobody has said that it is one', async () => {
  let asked = ''
  const write: LanguageModel['write'] = async ({ instructions, sample }) => {
    asked = instructions
    return { ...sample(), is_private: true, tone: 'friendly' }
  }
  const { run } = await openWriter(undefined, { ...sampleModel, write })
  const { text } = await run({ action: 'write', instruction: 'به مامانم بنویس یکشنبه می‌آیم' })
  expect(asked).toContain('friendly to family and friends, formal to all others')
  expect(text).toMatchObject({ tone_label: 'صمیمانه', content: { signature: 'نیلوفر رستمی' } })
})

test('what was edited while the model wrote stays, and an unchanged text costs nothing', async () => {
  let meanwhile = async () => {}
  const write: LanguageModel['write'] = async ({ sample }) => {
    await meanwhile()
    return sample()
  }
  const { run, edit } = await openWriter(undefined, { ...sampleModel, write })
  const { text } = await run({ action: 'write', instruction: 'درخواست دو روز مرخصی از شنبه' })
  const change = { action: 'rewrite', style: 'formal', communication_id: text.id }
  meanwhile = async () => void (await edit(text, { op: 'update_part', part: 'body', value: 'سه روز' }))
  expect(await run(change)).toMatchObject({ charged: null, result: { action: 'failed' } })

  meanwhile = async () => {}
  const { text: formal } = await run(change)
  expect(formal.content.body).toContain('سه روز')
  const silent = (async ({ given }) => given) as LanguageModel['write']
  const other = await openWriter(undefined, { ...sampleModel, write: silent })
  const { communications } = (await other.call('GET', '/ai/communications?tool=email_writer&limit=2')).data
  const unchanged = await other.run({ ...change, communication_id: communications[1].id })
  expect(unchanged).toMatchObject({ charged: null, result: { action: 'failed' } })
})

test('mistakes are mended; without a model no text is called good, and a check costs nothing', async () => {
  const { call, run, edit } = await openWriter()
  const { text } = await run({ action: 'write', instruction: 'یادآوری پرداخت فاکتور ۱۲۰۴' })
  const mistaken = await edit(text, { op: 'update_part', part: 'closing', value: 'می روم ، ممنون' })
  const corrected = await edit(mistaken, { op: 'spelling' })
  expect(corrected.content.closing).toBe('می‌روم، ممنون')
  const again = { base_version: corrected.version, op: 'spelling' }
  expect((await call('PATCH', `/ai/communications/${text.id}`, again)).status).toBe(409)
  const { result, charged } = await run({ action: 'check', communication_id: text.id })
  expect(charged).toBeNull()
  const statuses = result.check.checks.map(({ key, status }: Json) => [key, status])
  expect(statuses).toEqual(
    expect.arrayContaining([
      ['spelling', 'attention'],
      ['wording', 'attention'],
    ]),
  )
})

test('a model hears which figures it has lost, which words were forbidden and what it has left in Persian', async () => {
  const heard: string[] = []
  let parts: Json = {
    subject: 'کلاس',
    greeting: 'سلام',
    body: 'سه‌شنبه ساعت ۴ کلاس ۲۰۴',
    closing: 'با احترام، [نام شما]',
  }
  const write = (async ({ given, firstTry }: Task<unknown>) => {
    heard.push(...(firstTry?.faults ?? []))
    const subjects = { short_subject: 'لغو کلاس', clear_subject: 'زمان تازه' }
    return 'text' in given ? { text: parts, ...subjects } : { ...parts, ...subjects }
  }) as unknown as LanguageModel['write']
  const { run } = await openWriter(undefined, { ...sampleModel, write })
  const { text } = await run({ action: 'write', instruction: 'کلاس آمار', must_avoid: ['لغو'] })
  expect(heard.splice(0)).toEqual(['"closing": must do without [نام شما]', '"short_subject": must do without «لغو»'])
  parts = { subject: 'Class', greeting: 'Hello', body: 'Tuesday at 4', closing: 'با احترام' }
  await run({ action: 'translate', target_language: 'en', communication_id: text.id })
  const leftPersian = '"closing": must be English, to the last word'
  expect(heard.splice(0)).toEqual(expect.arrayContaining(['"body": has lost ۲۰۴', leftPersian]))
  await run({ action: 'reply', incoming_message: 'When is the class?', instruction: 'سه‌شنبه ساعت ۴' })
  expect(heard).toContain(leftPersian)
})

test('a check names only what stands in the text, and doubts no sentence that its user has written in', async () => {
  const review = {
    spelling: [
      { words: 'راجب', better: 'راجع به' },
      { words: 'حتمن', better: 'حتماً' },
    ],
    wording: [{ words: 'لحن خوب است', better: 'لحن خوب است' }],
    unverified: ['یک نفر افتاد.', 'سه بار زنگ زدم.'],
  }
  const write: LanguageModel['write'] = async ({ given, sample }) =>
    'what was asked for' in given ? (review as never) : sample()
  const { run, edit } = await openWriter(undefined, { ...sampleModel, name: 'any', write })
  const { text } = await run({ action: 'write', instruction: 'سه بار زنگ زدم.' })
  await edit(text, { op: 'update_part', part: 'body', value: 'راجب چاله: سه بار زنگ زدم. یک نفر افتاد.' })
  const { result } = await run({ action: 'check', communication_id: text.id })
  expect(result.check.unverified).toEqual(['سه بار زنگ زدم.'])
  expect(result.check.checks.slice(-2)).toMatchObject([
    { key: 'spelling', status: 'attention', note: 'به‌جای «راجب»، «راجع به»' },
    { key: 'wording', status: 'good', note: '' },
  ])
})

test('a translated letter bears the same date, as its language writes it, and no sender that it didn’t have', async () => {
  const write: LanguageModel['write'] = async ({ given, sample }) => {
    if ('text' in given) expect(given.text).not.toHaveProperty('sender_block')
    return sample()
  }
  const { run } = await openTool('letter_writer', undefined, { model: { ...sampleModel, write } })
  const { run: written } = await run({ action: 'write', instruction: 'گواهی کار', recipient: 'سفارت' })
  const { id, content } = written.result.communication
  const { run: ended } = await run({ action: 'translate', communication_id: id, target_language: 'en' })
  const { content: english, full_text } = ended.result.communication
  expect(content).toMatchObject({ recipient_block: 'سفارت', date_line: expect.stringMatching(/^[۰-۹]+ .+ ۱۴/) })
  expect(english.date_line).toMatch(/^\d+ [A-Z][a-z]+ 20\d\d$/)
  expect(full_text).toContain('Subject: ')
})

test('guests write a little, and what they wrote goes over at the sign-in', async () => {
  const { call, run, signIn } = await openTool('letter_writer', null)
  const { run: ended } = await run({ action: 'write', instruction: 'درخواست مرخصی' })
  const { id } = ended.result.communication
  expect(await run({ action: 'check', communication_id: id })).toMatchObject({ status: 401 })
  expect(await run({ action: 'write', instruction: 'ا'.repeat(501) })).toMatchObject({ status: 422 })
  await signIn('09351112233')
  const { data } = await call('GET', '/ai/communications?tool=letter_writer&limit=30')
  expect(data.communications).toMatchObject([{ id }])
})
