/*
 * Tests the review state and the maker state against a fake server, mostly by the requests that
 * reach it. The review tests pin down when a session is completed: after the last rating has been
 * answered, once, and not without a rating. The maker tests cover what has to outlast a change of
 * tool or a second opening, namely a guest's shared file and a typed text.
 */
import { expect, test, vi } from 'vitest'
import { answerWith, type FakeAnswer, FakeServer, testContainer } from '#core/api/fake-server.ts'
import { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { FlashcardReviewSession } from '../records/flashcard-deck.ts'
import { FlashcardMakerState } from './flashcard-maker-state.ts'
import { FlashcardReviewState } from './review/flashcard-review-state.ts'

/**
 * The first argument fills the flashcards part of the tool, the second adds members beside it,
 * such as the guest limit.
 */
const tool = (flashcards: object = {}, rest: object = {}) =>
  AiToolDefinition.fromJson({ slug: 'flashcard_generator', flashcards, ...rest })

/**
 * Opens a review whose session s1 has already begun with two cards, so no request is needed to
 * start it. The helper sent cuts the common start off each call, which leaves entries like
 * "c1/review".
 */
function openReview() {
  const server = new FakeServer(answerWith({ review: {}, session: { id: 's1' } }))
  const begun = FlashcardReviewSession.fromJson({ id: 's1', cards: [{ id: 'c1' }, { id: 'c2' }] })
  const state = new FlashcardReviewState(testContainer(server), tool(), { kind: 'today' }, begun)
  state.open()
  const sent = () => server.requests.map(({ call }) => call.replace('POST /ai/flashcards/', ''))
  return { server, state, sent }
}

test('a review that is left ends after its last rating has arrived, not before', async () => {
  const { server, state, sent } = openReview()
  let arrive = () => {}
  // The promise runs its function at once, so arrive is already the real one before the rating is
  // sent. The answer is held back until the test calls it.
  const late = new Promise<FakeAnswer>((resolve) => (arrive = () => resolve(answerWith({ review: {} }))))
  server.on('POST /ai/flashcards/c1/review', () => late)
  void state.rate('good')
  // The rating must be on its way before close is called, otherwise the test would not show a
  // review left in the middle of a request.
  await vi.waitFor(() => expect(sent()).toEqual(['c1/review']))
  state.close()
  arrive()
  await vi.waitFor(() => expect(sent()).toEqual(['c1/review', 'review/sessions/s1/complete']))
})

test('a review ends once: by itself after the last card, and not at all where no card was rated', async () => {
  const { state, sent } = openReview()
  await state.rate('good')
  await state.rate('again')
  expect(state.state.finished?.id).toBe('s1')
  state.close()
  const other = openReview()
  other.state.close()
  // Lets work that is already queued run first. Without this pause an empty list could merely mean
  // that a request had not gone out yet.
  await new Promise((resolve) => setTimeout(resolve))
  // The session was completed by the second rating, and the close that followed added no second
  // complete.
  expect(sent()).toEqual(['c1/review', 'c2/review', 'review/sessions/s1/complete'])
  expect(other.sent()).toEqual([])
})

test('the file that a guest has shared waits until they have signed in', async () => {
  const server = new FakeServer().on('POST /ai/documents', answerWith({ document: { id: 'd1', status: 'ready' } }))
  const sharedFile = { name: 'a.pdf', path: 'data:,abc' }
  // The daily limit makes this tool a guest's, and text is its only source, so the shared file
  // can't be taken yet.
  const guest = tool({ sources: [{ key: 'text' }] }, { guest: { daily_limit: 3 } })
  const state = new FlashcardMakerState(testContainer(server), guest, { questionIds: [], sharedFile })
  state.open()
  expect(state.actions.state.error?.code).toBe('sign_in')
  const sources = [{ key: 'text' }, { key: 'document' }]
  // Stands for signing in: the new tool has no guest limit and takes PDF documents, which lets the
  // waiting file go up.
  state.onToolChanged(tool({ sources, features: { document: true }, files: { types: ['pdf'] } }))
  await vi.waitFor(() => expect(server.requests).toHaveLength(1))
  expect([state.state.form.source, state.state.form.sourceFile?.name]).toEqual(['document', 'a.pdf'])
})

test('a form that was opened for an exam’s mistakes hides nothing that was typed in the usual one', () => {
  const container = testContainer(new FakeServer())
  // Each call makes a new state on the same container, as when the page is opened again.
  const open = (attemptId?: string) => {
    const state = new FlashcardMakerState(container, tool(), { questionIds: [], attemptId })
    state.open()
    return state
  }
  open().fill({ text: 'یادداشت من' })
  // Had this form been kept in the usual place, its empty text would have replaced the note typed
  // one line above.
  open('a1').fill({ count: 10 })
  expect(open().state.form.text).toBe('یادداشت من')
})
