import { expect, test } from 'vitest'
import { openLearner } from '#backend/ai/learning/open-learner.ts'
import { sampleModel } from '#backend/ai/model/language-model.ts'
import type { Json } from '#backend/core/answers.ts'

const mobile = '09120000003'

async function openDeck(text = 'borrow = قرض گرفتن\nsave = پس‌انداز کردن، نگه داشتن؛ نجات دادن') {
  const learner = openLearner()
  await learner.signIn(mobile)
  const input = { action: 'generate', source_type: 'text', text, suggested: true }
  const { deck } = (await learner.run('flashcard_generator', input)).result
  return { ...learner, deck, path: `/ai/flashcard-decks/${deck.id}` }
}

test('a card comes back on its day; rated twice, only the later rating counts', async () => {
  const { backend, call, deck, signIn } = await openDeck()
  expect(deck).toMatchObject({ front_language: 'en', back_language: 'fa', progress: { total: 2, new: 2 } })
  const start = async () => (await call('POST', '/ai/flashcards/review/sessions', { kind: 'today' })).data.session
  const session = await start()
  const [first, second] = session.cards
  const rate = async (card: Json, rating: string) =>
    (await call('POST', `/ai/flashcards/${card.id}/review`, { rating, session_id: session.id })).data.review
  await rate(first, 'again')
  const { next_due } = await rate(first, 'good')
  await rate(second, 'easy')
  const { session: done } = (await call('POST', `/ai/flashcards/review/sessions/${session.id}/complete`)).data
  expect(done).toMatchObject({ reviewed: 2, known: 2, missed: 0 })

  expect((await start()).cards).toEqual([])
  backend.clock.advance((Date.parse(next_due) - backend.clock.now()) / 1000)
  await signIn(mobile)
  expect((await start()).cards).toMatchObject([{ id: first.id, review_count: 1 }])
})

test('a card is split, edited and turned round without losing what is known of it', async () => {
  const { call, run, deck } = await openDeck()
  const [card, other] = deck.cards
  expect((await call('PATCH', `/ai/flashcards/${card.id}`, { back: 'امانت گرفتن' })).data.card.back).toBe('امانت گرفتن')
  const change = async (input: Json) => (await run('flashcard_generator', input)).result
  const reversed = await change({ action: 'regenerate', card_id: card.id, mode: 'reversed' })
  expect(reversed.deck.cards[0]).toMatchObject({
    id: card.id,
    front: 'امانت گرفتن',
    front_language: 'fa',
    back: 'borrow',
    back_language: 'en',
  })
  expect((await change({ action: 'split', card_id: other.id })).deck.cards).toHaveLength(4)
  expect((await change({ action: 'split', card_id: card.id })).action).toBe('failed')
})

test('a text without anything to learn costs nothing; further cards that only repeat others are left out', async () => {
  const card = (front: string, back: string, quote: string) => ({ type: 'basic', front, back, quote, part: '' })
  const text = 'بار با تسمه مهار شود. بعد از ۴ ساعت ۳۰ دقیقه استراحت.'
  const answers = [
    { facts: [], cards: [card('امتحان کی است؟', 'فردا', '')] },
    { facts: ['یک'], cards: [card('بار چطور مهار می‌شود؟', 'با تسمه', 'بار با تسمه مهار شود')] },
    {
      facts: ['یک', 'دو'],
      cards: [
        card('بار با … مهار می‌شود.', 'تسمه', 'بار با تسمه مهار شود.'),
        card('بعد از ۴ ساعت چه باید کرد؟', '۳۰ دقیقه استراحت', 'بعد از ۴ ساعت ۳۰ دقیقه استراحت'),
      ],
    },
    { facts: [], cards: [] },
  ]
  const { run, signIn } = openLearner({
    ...sampleModel,
    write: async () => ({ title: '', ...answers.shift() }) as never,
  })
  await signIn(mobile)
  const input = { action: 'generate', source_type: 'text', text, count: 1 }
  expect(await run('flashcard_generator', input)).toMatchObject({ result: { action: 'failed' }, charged_credits: null })
  const { deck } = (await run('flashcard_generator', input)).result
  const { cards } = (await run('flashcard_generator', { action: 'add', deck_id: deck.id })).result.deck
  expect(cards.map(({ back }: Json) => back)).toEqual(['با تسمه', '۳۰ دقیقه استراحت'])
})

test('cards and quizzes are printed', { timeout: 30_000 }, async () => {
  const { backend, call, run, deck, path } = await openDeck()
  const quizInput = { action: 'generate', source_type: 'deck', deck_id: deck.id, deck_filter: 'all', mode: 'practice' }
  const { quiz } = (await run('quiz_generator', quizInput)).result
  const jobs: [string, Json][] = [
    [`${path}/exports`, { format: 'pdf', layout: 'duplex', explanations: true }],
    [`/ai/education/quizzes/${quiz.id}/exports`, { format: 'docx', answers: 'end', explanations: true, header: true }],
  ]
  for (const [exports, body] of jobs) {
    const { export: job } = (await call('POST', exports, body)).data
    expect(job.status).toBe('queued')
    backend.clock.advance(1)
    await expect
      .poll(async () => (await call('GET', `${exports}/${job.id}`)).data.export, { timeout: 20_000 })
      .toMatchObject({ status: 'ready', urls: { api: `/api/v1${exports}/${job.id}/download` } })
  }
})

test('a card from a mistake says what there was to choose from', async () => {
  const { signIn, call, run } = openLearner()
  await signIn()
  const wishes = { action: 'generate', source_type: 'topic', topic: 'ساختار یاخته', types: ['multi_select'], count: 2 }
  const { quiz } = (await run('quiz_generator', wishes)).result
  const { attempt } = (await call('POST', `/ai/education/quizzes/${quiz.id}/attempts`)).data
  await call('POST', `/ai/education/attempts/${attempt.id}/submit`)
  const made = await run('flashcard_generator', {
    action: 'generate',
    source_type: 'mistakes',
    attempt_id: attempt.id,
  })
  const [{ options }] = attempt.questions
  expect(made.result.deck.cards[0].front.split('\n• ').slice(1)).toEqual(options.map(({ text }: Json) => text))
})
