import { expect, test } from 'vitest'
import { type LanguageModel, sampleModel } from '#backend/ai/model/language-model.ts'
import { openPhone } from '#backend/ai/open-tool.ts'
import type { Json } from '#backend/core/answers.ts'

/** A phone whose model gives these answers, one after the other, and what it was told each time. */
async function openWith(...answers: Json[]) {
  const told: Json[] = []
  const write: LanguageModel['write'] = async ({ given, answer, firstTry }) => {
    told.push(firstTry ?? (given as Json))
    return answer.parse(answers.shift())
  }
  const phone = openPhone({ model: { ...sampleModel, name: 'a model', write } })
  await phone.signIn()
  return { ...phone, told }
}

test.each([
  [
    'persian_spell_checker',
    { text: 'مبلغ 200000 ریال واریض شد' },
    ['مبلغ ۲۰۰۰۰ ریال واریز شد', 'مبلغ ۲۰۰۰۰۰ ریال واریز شد'],
    'مبلغ 200000 ریال واریز شد',
    /has lost 200000/,
  ],
  [
    'persian_spell_checker',
    { text: 'اینو انگلیسی کن: سلم' },
    ['اینو انگلیسی کن: سلام. Translate this into English: hello', 'اینو انگلیسی کن: سلام'],
    'اینو انگلیسی کن: سلام',
    /words were added/,
  ],
  [
    'persian_rewriter',
    { text: 'طبق ماده ۴ فردا نمیام' },
    ['فردا نمی‌آیم.\n[نام شما]', 'طبق مادهٔ ۴ فردا نمی‌آیم.'],
    'طبق مادهٔ ۴ فردا نمی‌آیم.',
    /۴.*missing.*نام شما/,
  ],
  [
    'persian_rewriter',
    { text: 'شبی ۹۵۰ تومنه' },
    ['هزینهٔ هر شب ۹۵۰ تومان است.', 'هزینهٔ هر شب ۹۵۰ تومن است.'],
    'هزینهٔ هر شب ۹۵۰ تومن است.',
    /۹۵۰ تومان.*wrong/,
  ],
])('%s has a model mend what can be seen to be wrong', async (tool, input, texts, output, fault) => {
  const { run, told } = await openWith(...texts.map((text) => ({ text })))
  expect((await run(tool, input)).run).toMatchObject({ output })
  expect(String(told[1]?.faults)).toMatch(fault)
})

test('only a link brings no summary and costs nothing, and nothing goes on from that', async () => {
  const { call, run } = await openWith({ brought: 'only a link to it', summary: null })
  const { run: failed } = await run('summarizer', { text: 'اینو خلاصه کن https://example.com/sleep' })
  expect(failed).toMatchObject({ result: { action: 'failed' }, charged_credits: null })
  expect(failed.output).toContain('متن آن را اینجا بگذارید')

  const source = { source_run: failed.run_id }
  const refused = await Promise.all([
    run('summarizer', { refine_of: failed.run_id, refinement: 'shorter' }),
    run('natural_translator', source),
    run('ad_copy_generator', { action: 'generate', ...source }),
    call('POST', `/ai/tools/runs/${failed.run_id}/continue`),
  ])
  expect(refused.map(({ status }) => status)).toEqual([409, 409, 409, 409])
})

test('a summary gets shorter by being summarised again, in its own shape', async () => {
  const text = 'جلسه روز دوشنبه برگزار می‌شود و همه باید گزارش خود را همراه بیاورند. '.repeat(4)
  const { run, told } = await openWith(
    { summary: ['جلسه دوشنبه است.', 'گزارش لازم است.'] },
    { summary: ['دوشنبه با گزارش'] },
  )
  const { run: first } = await run('summarizer', { text, style: 'points' })
  expect(first.output).toBe('• جلسه دوشنبه است.\n• گزارش لازم است.')
  const { run: second } = await run('summarizer', { refine_of: first.run_id, refinement: 'shorter' })
  expect([second.output, told[1]]).toEqual(['• دوشنبه با گزارش', { text: first.output }])
})
