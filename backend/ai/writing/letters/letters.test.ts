import { expect, test } from 'vitest'
import type { Json } from '#backend/core/answers.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { openTestClient } from '#backend/test-client.ts'

let lastKey = 0

async function openWriter(mobile: string | null = sampleMobile) {
  const { backend, call, signIn } = openTestClient()
  const token = mobile ? (await signIn(mobile)).access_token : undefined
  const run = async (input: Json, tool = 'email_writer') => {
    const body = { idempotency_key: `a key for a letter ${++lastKey}`, ...input }
    const { data, ...answer } = await call('POST', `/ai/tools/${tool}/runs`, { token, body })
    backend.clock.advance(10)
    const finished = data && (await call('GET', `/ai/tools/runs/${data.run.run_id}`, { token })).data.run
    const { result, charged_credits: charged } = finished ?? {}
    return { ...answer, result, charged, text: result?.communication }
  }
  const edit = async ({ id, version }: { id: string; version: number }, change: Json) =>
    call('PATCH', `/ai/communications/${id}`, { token, body: { base_version: version, ...change } })
  return { call, signIn, run, edit }
}

test.each([
  ['درخواست سه روز مرخصی از شنبه به آقای رضایی', ['سه روز مرخصی', 'از شنبه', 'جناب آقای رضایی'], 'three days'],
  ['دو هفته مرخصی از شنبه', ['درخواست مرخصی دو‌هفته‌ای', 'با دو هفته مرخصی'], 'two weeks'],
  ['یادآوری پرداخت فاکتور ۱۲۰۴ به مبلغ ۱۸ میلیون تومان', ['شمارهٔ ۱۲۰۴', '۱۸ میلیون تومان'], '18 million tomans'],
  ['شکایت از تأخیر در ارسال سفارش ۴۵۸۱', ['تأخیر در ارسال سفارش ۴۵۸۱'], 'order 4581'],
  ['رد محترمانهٔ دعوت به دلیل سفر کاری', ['از دعوت شما', 'به دلیل سفر کاری'], 'your invitation'],
])('%s: the text fits, gets shorter, has no mistakes left and speaks English', async (instruction, said, english) => {
  const { run, edit } = await openWriter()
  const { text } = await run({ action: 'write', instruction, length: 'long' })
  for (const words of said) expect(`${text.content.subject}\n${text.full_text}`).toContain(words)

  const { text: shorter } = await run({ action: 'rewrite', communication_id: text.id, style: 'shorter' })
  expect(shorter.content.body.length).toBeLessThan(text.content.body.length)
  const friendly = await run({ action: 'rewrite', communication_id: text.id, style: 'friendly' })
  expect(friendly.text.content.body).not.toBe(shorter.content.body)

  const { data: spelled } = await edit(friendly.text, { op: 'update_part', part: 'closing', value: 'می روم ، ممنون' })
  const { data: corrected } = await edit(spelled.communication, { op: 'spelling' })
  expect(corrected.communication.content.closing).toBe('می‌روم، ممنون')
  const { data: again } = await edit(corrected.communication, { op: 'spelling' })
  expect(again.communication.version).toBe(corrected.communication.version)

  const translated = await run({ action: 'translate', communication_id: text.id, target_language: 'en' })
  expect(translated.text.full_text).toContain(english)
  expect(translated.text.content.signature).toBe('Niloufar Rostami')
})

test('a wording that the letter has already costs nothing, and a part that is wanted anew gets another one', async () => {
  const { run } = await openWriter()
  const { text } = await run({ action: 'write', instruction: 'درخواست سه روز مرخصی از شنبه به آقای رضایی' })
  const change = (wish: Json) => run({ communication_id: text.id, ...wish })
  expect((await change({ action: 'rewrite', style: 'friendly' })).charged).toBe('1.0000')
  const again = await change({ action: 'rewrite', style: 'friendly' })
  expect(again).toMatchObject({ charged: null, result: { action: 'failed' } })
  const bodies = [text.content.body]
  for (const _ of [1, 2]) {
    bodies.push((await change({ action: 'part', part: 'body' })).text.content.body)
    expect(bodies.at(-1)).not.toBe(bodies.at(-2))
  }
})

test('a subject without room for all of the first sentence ends before what belongs together', async () => {
  const { run } = await openWriter()
  const instruction = 'درخواست همکاری برای شغل توسعه‌دهندهٔ ارشد فرانت‌اند در شرکت فناوری سپهر، رزومه پیوست است'
  const { text } = await run({ action: 'write', instruction })
  expect(text.content.subject).toBe('درخواست همکاری برای شغل توسعه‌دهندهٔ ارشد فرانت‌اند')
})

test('the order to write to somebody stays out of the letter', async () => {
  const { run } = await openWriter()
  const { text } = await run({ action: 'write', instruction: 'برای استاد بنویس که فردا به کلاس نمی‌رسم' })
  expect(text.content).toMatchObject({
    greeting: expect.stringContaining('استاد گرامی'),
    body: expect.stringMatching(/^فردا به کلاس نمی‌رسم\./),
  })
})

test('signature and brand stand in what is written next; an answer takes up the e-mail and what else is said', async () => {
  const { run } = await openWriter()
  const { text } = await run({
    action: 'reply',
    incoming_message: 'سه‌شنبه ساعت ۱۰ به جلسه دعوت هستید.\nمریم کریمی',
    reply_mode: 'acceptance',
    instruction: 'دو همکارم هم می‌آیند',
    mode: 'business',
    brand_profile_id: 'brand0000002',
  })
  expect(text).toMatchObject({ type: 'reply', mode: 'business', brand_profile: { name: 'استودیو نیلوفر' } })
  for (const words of [
    'مریم کریمی گرامی',
    'از دعوت شما سپاسگزارم',
    'سه‌شنبه ساعت ۱۰',
    'دو همکارم هم می‌آیند.',
    'مدیر فروش',
  ]) {
    expect(text.full_text).toContain(words)
  }
})

test('guests write a little, and what they wrote goes over at the sign-in', async () => {
  const { call, run, signIn } = await openWriter(null)
  const { text } = await run({ action: 'write', instruction: 'درخواست مرخصی' }, 'letter_writer')
  expect(text.content.recipient_block).toBe('')
  expect(await run({ action: 'check', communication_id: text.id })).toMatchObject({ status: 401 })
  expect(await run({ action: 'write', instruction: 'ا'.repeat(501) })).toMatchObject({ status: 422 })
  const { access_token: token } = await signIn('09351112233')
  const { data } = await call('GET', '/ai/communications?tool=letter_writer&limit=30', { token })
  expect(data.communications).toMatchObject([{ id: text.id }])
})
