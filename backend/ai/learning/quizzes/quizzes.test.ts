/*
 * Runs the quiz tool and its routes together, as a learner would, with a sample model or one that
 * a test scripts. Many tests start from `openExam`, which makes a quiz, reads its key and opens an
 * attempt; others replace the model's `write` to control what comes back and when. They check what
 * is kept, what is revealed, and what is charged.
 */
import { expect, test } from 'vitest'
import { openLearner } from '#backend/ai/learning/open-learner.ts'
import { sampleModel } from '#backend/ai/model/language-model.ts'
import type { Json } from '#backend/core/answers.ts'

/**
 * Three definitions and a line of plain facts, enough for the sample model to make several types
 * of question.
 */
const notes = `یاخته: کوچک‌ترین واحد زندهٔ بدن
هسته: بخشی که دستورهای وراثتی را نگه می‌دارد
میتوکندری: اندامکی که انرژی آزاد می‌کند
ایران ۳۱ استان دارد. تهران پایتخت ایران است. ریشه آب را جذب می‌کند. قارچ‌ها فتوسنتز نمی‌کنند.`

/**
 * `details` override the defaults, such as the types or the count. The key is read so that a test
 * can give right answers on purpose, and `answer` returns the whole reply, so refusals can be
 * checked too.
 */
async function openExam(details: Json = {}) {
  const learner = openLearner()
  await learner.signIn()
  const input = { action: 'generate', source_type: 'text', text: notes, mode: 'exam', count: 5, ...details }
  const { result } = await learner.run('quiz_generator', input)
  const path = `/ai/education/quizzes/${result.quiz.id}`
  const { quiz: key } = (await learner.call('GET', `${path}/answer-key`)).data
  const { attempt } = (await learner.call('POST', `${path}/attempts`)).data
  const attemptPath = `/ai/education/attempts/${attempt.id}`
  const answer = (question_id: string, value: unknown) =>
    learner.call('POST', `${attemptPath}/answers`, { question_id, answer: value })
  return { ...learner, path, key, attempt, attemptPath, answer }
}

test('an exam tells no verdict before it is submitted; then written answers are graded', async () => {
  const { call, run, key, attempt, attemptPath, answer } = await openExam({ types: ['open_ended', 'single_select'] })
  // Searched as a string, so a telling field is found at whatever depth it sits.
  expect(JSON.stringify(attempt)).not.toMatch(/correct|explanation/)
  const written = key.questions.find(({ type }: Json) => type === 'open_ended')
  const choice = key.questions.find(({ type }: Json) => type === 'single_select')
  // The right answer itself is sent, and the reply still doesn't say so.
  expect((await answer(written.id, written.answer_text)).data.answer).not.toHaveProperty('correct')
  await answer(choice.id, 'c')
  // Replaces the 'c' before it: only the last answer to a question counts. Should 'c' be the right
  // key, the result is the same.
  await answer(choice.id, choice.correct_answer.keys[0])

  const { result } = (await call('POST', `${attemptPath}/submit`)).data.attempt
  // The written answer is pending, neither right nor wrong, until it is graded.
  expect(result).toMatchObject({ correct: 1, pending: 1, incorrect: 0, unanswered: key.questions.length - 2 })
  expect((await answer(choice.id, 'a')).meta.tool_code).toBe('submitted')

  const graded = (await run('quiz_generator', { action: 'grade', attempt_id: attempt.id })).result.attempt
  // The score is 3 because an open question is worth 2 points and a single choice 1.
  expect(graded.result).toMatchObject({ correct: 2, pending: 0, score: 3 })
  const mistakes = { action: 'generate', source_type: 'mistakes', attempt_id: attempt.id, count: 3 }
  expect((await run('quiz_generator', mistakes)).result.quiz.question_count).toBe(3)
})

test('a grading that can judge nothing is free, leaves the answer out of the score, and is over', async () => {
  const { call, run, key, attempt, attemptPath, answer } = await openExam({ types: ['open_ended'], count: 2 })
  // Without a model nobody knows whether other words say the same.
  await answer(key.questions[0].id, 'به زبان خودم')
  // Word for word the expected answer, which can be judged without a model.
  await answer(key.questions[1].id, key.questions[1].answer_text)
  await call('POST', `${attemptPath}/submit`)
  const grade = () => run('quiz_generator', { action: 'grade', attempt_id: attempt.id })
  const first = await grade()
  expect(first.charged_credits).not.toBeNull()
  // Both questions are worth 2 points, but the unjudged one is missing from the maximum too, so
  // the score is 2 of 2 and not 2 of 4.
  expect(first.result.attempt.result).toMatchObject({ score: 2, max_score: 2, pending: 0, unjudged: 1, incorrect: 0 })
  // Nothing waits any more, so this second run judges no answer and costs nothing.
  expect((await grade()).charged_credits).toBeNull()
})

test('when time is up an answer may still arrive for three seconds; an open attempt comes back', async () => {
  const { backend, call, key, path, attempt, attemptPath, answer } = await openExam({
    duration_minutes: 1,
    types: ['true_false'],
  })
  const [first, second] = key.questions
  await answer(first.id, first.correct_answer.value)
  // One second past the minute, within the three that are allowed.
  backend.clock.advance(61)
  // Opening again returns the same attempt, and its time stops at 0 and doesn't go negative.
  expect((await call('POST', `${path}/attempts`)).data.attempt).toMatchObject({ id: attempt.id, seconds_left: 0 })
  expect((await answer(second.id, second.correct_answer.value)).success).toBe(true)
  // Now 64 seconds have passed, four more than the minute, so the next answer is too late.
  backend.clock.advance(3)
  expect((await answer(first.id, false)).meta.tool_code).toBe('expired')
  // Both answers in time count; the refused one hasn't replaced the first.
  expect((await call('GET', attemptPath)).data.attempt).toMatchObject({ status: 'expired', result: { correct: 2 } })
})

test('a removed question makes room for another; an older version is refused', async () => {
  const { call, run, key, path } = await openExam()
  const remove = (base_version: number, { id }: Json) =>
    call('PATCH', path, { op: 'remove', base_version, question_id: id })
  const { quiz } = (await remove(key.version, key.questions[0])).data
  expect([quiz.question_count, quiz.answers_included]).toEqual([4, true])
  // The first removal has moved the version on, so the number in the key is now out of date.
  expect((await remove(key.version, key.questions[1])).meta.tool_code).toBe('conflict')
  // The quiz was made for 5 and has 4, so one question is asked for.
  const { result } = await run('quiz_generator', { action: 'add', quiz_id: quiz.id })
  expect(result.quiz.question_count).toBe(5)
  // Options are compared along with prompts, so the same prompt with other options is a different
  // question.
  expect(
    new Set(result.quiz.questions.map(({ prompt, options }: Json) => JSON.stringify([prompt, options]))).size,
  ).toBe(5)
})

test.each([
  ['quiz_generator', notes, 3],
  ['flashcard_generator', 'borrow = قرض گرفتن', 1],
])('%s: what comes of a text costs by how much it is, though ten were asked for', async (tool, text, price) => {
  const { run, signIn } = openLearner()
  await signIn()
  const { charged_credits } = await run(tool, { action: 'generate', source_type: 'text', text, count: 10 })
  expect(Number(charged_credits)).toBe(price)
})

test('unanswerable and repeated questions are left out, what is missing is asked for once more', async () => {
  // An empty `right` makes a question that can't be answered.
  const question = (prompt: string, right = '1/4') => {
    const wrong = ['3/12', '1/2', '۲']
    return { part: '', question: prompt, explanation: '', right, wrong, hint: null, difficulty: 'easy' }
  }
  // One list for each call of the model. The first leaves one usable question, as the second has
  // no right answer and the third repeats the first. The next call repeats it again and adds one,
  // so 2 of 3 are kept.
  const answers = [
    [question('یک؟'), question('دو؟', ''), question('یک؟')],
    [question('یک؟'), question('سه؟')],
  ]
  const { run, signIn } = openLearner({
    ...sampleModel,
    // Each call takes the next list away, so what comes back depends on how often the model is
    // asked.
    write: async () => ({ facts: ['یک', 'دو', 'سه'], title: '', single_select: answers.shift() }) as never,
  })
  await signIn()
  const input = { action: 'generate', source_type: 'text', text: notes, count: 3, types: ['single_select'] }
  const { result, charged_credits } = await run('quiz_generator', input)
  expect(result.quality).toMatchObject({ requested: 3, kept: 2, malformed: 1, duplicates: 1 })
  expect(Number(charged_credits)).toBe(1)
  // 3/12 would be as right as 1/4.
  expect(result.quiz.questions[0].options).toHaveLength(3)
})

test('of several right options there are two at least; words that the text takes back prove nothing', async () => {
  // The text first says 45 for the shop and then corrects it to 46.
  const text = 'سال ۴۵ مغازه زد، ۱۸ سالگی به تهران آمد. نه، مغازه ۴۶ بوده'
  const question = { part: '', explanation: '', wrong: ['۴۴', '۴۸'], hint: null, difficulty: 'easy' }
  const written = {
    facts: ['یک', 'دو', 'سه'],
    title: '',
    single_select: [
      { ...question, question: 'کی مغازه زد؟', right: 'سال ۴۶', quote: 'سال ۴۵ مغازه زد' },
      { ...question, question: 'چند سال پیش از ۵۰ بود؟', right: '۴ سال', quote: 'مغازه ۴۶ بوده' },
    ],
    multi_select: [{ ...question, question: 'به کجا آمد؟', right: ['تهران'], quote: 'به تهران آمد' }],
  }
  const { call, run, signIn } = openLearner({ ...sampleModel, write: async () => written as never })
  await signIn()
  const types = ['single_select', 'multi_select']
  const { result } = await run('quiz_generator', { action: 'generate', source_type: 'text', text, count: 3, types })
  const { quiz } = (await call('GET', `/ai/education/quizzes/${result.quiz.id}/answer-key`)).data
  // The first question stays but loses its source, since its quote says 45 and its answer 46. The
  // second keeps its quote: from 46 to 50 are the 4 years of the answer. The `multi_select`
  // question has one right option only and is left out.
  expect(quiz.questions.map(({ source }: Json) => source)).toEqual([null, 'مغازه ۴۶ بوده'])
})

test('a question that is removed while another one is written stays away, and nothing is paid', async () => {
  // Does nothing while the first quiz is made; the removal is put in afterwards, for the second
  // run alone.
  let whileWriting = async () => {}
  const learner = openLearner({
    ...sampleModel,
    write: async ({ sample }) => {
      // Holds the run between reading the version and comparing it, which is where the removal has
      // to land.
      await whileWriting()
      return sample()
    },
  })
  await learner.signIn()
  const input = { action: 'generate', source_type: 'text', text: notes, count: 3 }
  const { quiz } = (await learner.run('quiz_generator', input)).result
  const [first, second] = quiz.questions
  const edit = { op: 'remove', base_version: quiz.version, question_id: first.id }
  whileWriting = async () => void (await learner.call('PATCH', `/ai/education/quizzes/${quiz.id}`, edit))
  // Asks to replace the second question while the first is removed. Even a change to another
  // question makes the run outdated.
  const change = { action: 'regenerate', quiz_id: quiz.id, question_id: second.id }
  const { result, charged_credits } = await learner.run('quiz_generator', change)
  expect([result.action, charged_credits]).toEqual(['failed', null])
  const { questions } = (await learner.call('GET', `/ai/education/quizzes/${quiz.id}`)).data.quiz
  // The first question is gone and the second still has its old id, so nothing of the outdated run
  // was written.
  expect(questions.map(({ id }: Json) => id)).toEqual(quiz.questions.slice(1).map(({ id }: Json) => id))
})

test('a topic whose answers can be calculated needs no model', async () => {
  // The model fails as soon as it is asked, so the run can only succeed if all five questions were
  // calculated.
  const { run } = openLearner({ ...sampleModel, write: () => Promise.reject(new Error('asked')) })
  const input = { action: 'generate', source_type: 'topic', topic: 'معادلهٔ درجهٔ دو', count: 5 }
  const { quiz, quality } = (await run('quiz_generator', input)).result
  expect([quiz.question_count, quality.verification.verified]).toEqual([5, 5])
})
