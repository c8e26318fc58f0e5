/*
 * Runs the question solver through the learner's tool calls and HTTP routes, with the sample model
 * or one that is made to give a fixed answer. The tests follow a question from typed text or a
 * photo to its solution, hints, similar questions and checked work, and look at what is charged on
 * the way. Where a test depends on reading printed text, it is skipped if photos can't be read
 * here.
 */
import { readFile } from 'node:fs/promises'
import UPNG from 'upng-js'
import { expect, test } from 'vitest'
import { openLearner } from '#backend/ai/learning/open-learner.ts'
import { type LanguageModel, sampleModel } from '#backend/ai/model/language-model.ts'
import { canReadPhotos } from './photos/read-photo.ts'

// Follows one question across a sign-in: the guest's question must belong to the account
// afterwards, and its work can then be checked.
test('a guest takes a hint, sees the answer, and finds the question again after signing in', async () => {
  const { call, run, signIn } = openLearner()
  const { question } = (await run('question_solver', { action: 'solve', text: '2x + 3 = 11', mode: 'hints' })).result
  expect(question.solution).toMatchObject({ answer_hidden: true, final_answer: null, steps: [], hints: [] })
  // Searches the whole JSON, so that the hidden answer can't slip out through some other member.
  // 2x + 3 = 11 gives 2x = 8 and x = 4.
  expect(JSON.stringify(question)).not.toContain('x = 4')

  const path = `/ai/education/questions/${question.id}`
  // Each request reveals one more hint, so the first leaves exactly one.
  expect((await call('POST', `${path}/hint`)).data.question.solution.hints).toHaveLength(1)
  expect((await call('POST', `${path}/answer`)).data.question.solution).toMatchObject({ final_answer: '$x = 4$' })
  expect((await run('question_solver', { action: 'similar', question_id: question.id })).refusal.status).toBe(401)

  await signIn('09120000001')
  expect((await call('GET', '/ai/education/questions')).data.questions).toMatchObject([{ id: question.id }])
  // The first line is right and the second should be x = 4, hence a partially correct verdict with
  // the mistake in step 2.
  const { question: checked } = (
    await run('question_solver', { action: 'check_work', question_id: question.id, student_work: '2x = 8\nx = 5' })
  ).result
  expect(checked.solution.check_work).toMatchObject({ verdict: 'partially_correct', first_error_step: 2 })
})

test('of a typed list one question is chosen and paid for', async () => {
  const { run, signIn } = openLearner()
  await signIn()
  const list = await run('question_solver', { action: 'solve', text: '۱) ۱۲ × ۸\n۲) ۴۵ - ۱۷' })
  const { action, question } = list.result
  // Of two questions the page shows one, because the result itself is the other. Nothing is
  // charged for being shown the choice.
  expect([action, question.status, question.page.length, list.charged_credits]).toEqual(['choose', 'detected', 1, null])
  // The question on the page is the second of the list, 45 - 17 = 28, and solving it costs the
  // usual 2 credits.
  const chosen = await run('question_solver', { action: 'solve', question_id: question.page[0].id })
  expect([chosen.output, Number(chosen.charged_credits)]).toEqual(['$28$', 2])
})

/** A model that answers every question with the sample, and with this in it. */
const answering = (members: object): LanguageModel => ({
  ...sampleModel,
  name: 'played',
  // The given members overrule those of the sample, whatever is being asked for, so one model can
  // serve for solving and for checking.
  write: async ({ sample }) => ({ ...sample(), ...members }),
})

test('what can’t be solved costs nothing and is not kept', async () => {
  // The sample says that it found one question; these members turn that into a refusal with a
  // reason, which must reach the student as the output.
  const { call, run, signIn } = openLearner(
    answering({ found: 'no whole question', missing: 'معلوم نیست چه چیزی خواسته شده است.' }),
  )
  await signIn('09120000001')
  const { result, output, charged_credits } = await run('question_solver', { action: 'solve', text: 'مثلث' })
  expect([result.action, output, charged_credits]).toEqual([
    'incomplete',
    expect.stringContaining('چه چیزی خواسته شده'),
    null,
  ])
  // An empty list shows that the question was not stored either.
  expect((await call('GET', '/ai/education/questions')).data.questions).toEqual([])
})

// Only a contradiction makes an answer unverified: 17 × 23 is 391, not 381. An answer that agrees
// stays not_checked, since the calculation is the model's own. Agreement has to survive units and
// scales: 3 × 500000 is 1.5 million, and 150 + 105 = 255 minutes is 4 hours and 15 minutes.
test.each([
  ['۳۹۱ مداد', '17 × 23', 'not_checked'],
  ['۳۸۱ مداد', '17 × 23', 'unverified'],
  ['۱٫۵ میلیون تومان', '3 × 500000', 'not_checked'],
  ['۲۸ هزار تومان', '800 × 0.035', 'not_checked'],
  ['۴ ساعت و ۱۵ دقیقه', '150 + 105', 'not_checked'],
  ['پراکندگی نور', null, 'not_checked'],
])('the model’s answer "%s", calculated as %s, is %s', async (answer, calculation, status) => {
  const { run } = openLearner(answering({ answer, calculation }))
  const { question } = (await run('question_solver', { action: 'solve', text: 'چند مداد داریم؟' })).result
  expect(question.verification.status).toBe(status)
})

// Latin option marks and units don't hide an English question, and a chemical formula doesn't turn
// a Persian one into English.
test.each([
  ['how many grams of NaCl are in 250 ml?\na) 10 g\nb) 12 g', 'en'],
  ['در ۲۵۰ میلی‌لیتر چند گرم NaCl هست؟', 'fa'],
])('the options of "%s" are read as "%s" is', async (text, language) => {
  const { run } = openLearner()
  expect((await run('question_solver', { action: 'solve', text })).result.question.language).toBe(language)
})

test('an option that says something else than the answer is asked for again; that none fits is told', async () => {
  // One for each try: the first contradicts the answer, which is 1, and the second admits that no
  // option fits.
  const options = ['۲', 'none of them is right']
  const told: object[] = []
  const { run } = openLearner({
    ...sampleModel,
    name: 'played',
    // The first call has no earlier try and records an empty object, so the faults are found in
    // the second.
    write: async ({ sample, firstTry = {} }) => {
      told.push(firstTry)
      return { ...sample(), answer: '۱ سال', option: options.shift() }
    },
  })
  const text = 'چند سال دیگر سن مادر ۳ برابر سن پسر می‌شود؟\n۱) ۲  ۲) ۳'
  const { question } = (await run('question_solver', { action: 'solve', text })).result
  expect(told[1]).toMatchObject({ faults: [expect.stringContaining('"option" says ۲')] })
  // With no option chosen there is no key to show, and the note tells the student about the
  // options.
  expect(question.solution.answer_key).toBeNull()
  expect(question.verification).toMatchObject({ status: 'unverified', note: expect.stringContaining('گزینه') })
})

test.each([
  [{ wrong_line: 2, is_finished: true }, 'partially_correct'],
  [{ wrong_line: 1, is_finished: true }, 'incorrect'],
  [{ wrong_line: null, is_finished: false }, 'incomplete'],
  [{ wrong_line: null, is_finished: true }, 'correct'],
])('of work where the model finds %j, it says "%s"; right work has no mistake to show', async (found, verdict) => {
  // The null problem is needed, because the sample's own would end the check as incomplete. The
  // error is set in each case, to show that it is left out of a correct verdict.
  const { run, signIn } = openLearner(answering({ problem: null, error: 'ندارد', ...found }))
  await signIn()
  const { question } = (await run('question_solver', { action: 'solve', text: 'چرا آسمان آبی است؟' })).result
  const work = { action: 'check_work', question_id: question.id, student_work: 'نور پراکنده می‌شود\nپس آبی است' }
  const { check_work: check } = (await run('question_solver', work)).result.question.solution
  expect([check.verdict, check.error]).toEqual([verdict, verdict === 'correct' ? null : 'ندارد'])
})

// The sample review reports a problem instead of a verdict, and that sets the planned 2 credits to
// nothing.
test('without a model nobody judges work that can’t be calculated, and nobody pays for that', async () => {
  const { run, signIn } = openLearner()
  await signIn()
  const { question } = (await run('question_solver', { action: 'solve', text: 'چرا آسمان آبی است؟' })).result
  expect(question.solution.final_answer).toContain('بدون مدل زبانی')
  const check = { action: 'check_work', question_id: question.id, student_work: 'چون دریا آبی است' }
  expect(await run('question_solver', check)).toMatchObject({ charged_credits: null, result: { action: 'incomplete' } })
})

/**
 * Uploads the content as a PNG and returns the id that a request then names in its attachment_ids.
 */
async function sendPhoto({ call }: ReturnType<typeof openLearner>, content: BlobPart) {
  const body = new FormData()
  body.append('files[]', new File([content], 'sheet.png', { type: 'image/png' }))
  return (await call('POST', '/ai/files', body)).data.files[0].id as string
}

test.skipIf(!canReadPhotos())(
  'a photo’s equations are read for nothing, and the chosen one is solved as the student has corrected it',
  { timeout: 60_000 },
  async () => {
    const learner = openLearner()
    await learner.signIn()
    const photo = await sendPhoto(learner, await readFile(new URL('./photos/three-equations.png', import.meta.url)))
    const read = await learner.run('question_solver', { action: 'solve', attachment_ids: [photo] })
    const { action, question } = read.result
    expect([action, question.status, read.charged_credits]).toEqual(['choose', 'detected', null])
    // The sheet's first equation is the result itself, so the page begins with the second one and
    // holds two.
    expect(question.page).toMatchObject([{ source_text: 'x²-5x+6=0' }, { source_text: '3(x-2)=12' }])

    // The correction changes 5x to 7x. The roots become 1 and 6, with sum 7 and product 6, where
    // the printed equation has 2 and 3, so the answer proves which text was solved.
    const request = { action: 'solve', question_id: question.page[0].id, text: 'x² - 7x + 6 = 0' }
    const solved = (await learner.run('question_solver', request)).result.question
    expect(solved).toMatchObject({ status: 'solved', solution: { final_answer: '$x = 1$ یا $x = 6$' } })

    // The same photo now serves as the pupil's work. Its text comes back to be agreed to, without
    // a verdict or a charge.
    const check = { action: 'check_work', question_id: solved.id, attachment_ids: [photo] }
    const work = await learner.run('question_solver', check)
    expect([work.result.student_work, work.charged_credits]).toEqual([expect.stringContaining('3(x-2)=12'), null])
  },
)

test.skipIf(!canReadPhotos())('a model that can’t see is told what is printed on a photo', async () => {
  const learner = openLearner({
    ...sampleModel,
    name: 'blind',
    // Returns what the picture's own reader finds as a single question, so the printed text must
    // come out in the result.
    write: async ({ pictures = [] }) => ({ questions: [await pictures[0]!.read!()] }) as never,
  })
  await learner.signIn()
  const photo = await sendPhoto(learner, await readFile(new URL('./photos/three-equations.png', import.meta.url)))
  const { question } = (await learner.run('question_solver', { action: 'solve', attachment_ids: [photo] })).result
  expect(question.source_text).toContain('3(x-2)=12')
})

test('who reads a pupil’s work gets our solution as one types it', async () => {
  // Overwritten by each call to the model, so at the end it holds what the last one, the review,
  // was given.
  let told = ''
  const write: LanguageModel['write'] = async ({ given, sample }) => {
    told = JSON.stringify(given)
    return sample()
  }
  const { run, signIn } = openLearner({ ...sampleModel, write })
  await signIn()
  const { question } = (await run('question_solver', { action: 'solve', text: 'x² = 1/4' })).result
  await run('question_solver', { action: 'check_work', question_id: question.id, student_work: 'ریشهٔ دو طرف' })
  // The answer must read 1/2, as on a keyboard, and no dollar sign of a TeX formula may be left.
  expect(told).toContain('x = 1/2')
  expect(told).not.toContain('$')
})

test('a tiny photo is refused unless one insists', async () => {
  const learner = openLearner()
  await learner.signIn()
  // A white picture of 120 by 40 pixels, with four bytes for each: small enough to be refused, and
  // empty enough to have nothing to read.
  const white = UPNG.encode([new Uint8Array(120 * 40 * 4).fill(255).buffer], 120, 40, 0)
  const request = { action: 'solve', attachment_ids: [await sendPhoto(learner, white)] }
  const { meta } = (await learner.run('question_solver', request)).refusal
  expect(meta).toMatchObject({ tool_code: 'needs_better_image', actions: [{ action: 'insist' }] })
  // Insisting gets past the refusal, but reading then finds nothing. The same code now comes as
  // the result of a run and not as a refusal.
  expect((await learner.run('question_solver', { ...request, insist: true })).result.action).toBe('needs_better_image')
})
