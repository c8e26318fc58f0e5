/*
 * Checks the two ways out of the maker form: the request that toMakerRequest builds and the
 * problem that formProblem reports. Both tables start from firstForm under one config and lay a
 * small change over it, so each row shows only what matters to it.
 */
import { expect, test } from 'vitest'
import { FlashcardToolConfig } from '../../records/flashcard-config.ts'
import { bilingualForm, firstForm, formProblem, type MakerForm, type MakerStart, toMakerRequest } from './maker-form.ts'

/**
 * Builds options whose label equals their key, as labels play no part in these tests.
 */
const options = (...keys: string[]) => keys.map((key) => ({ key, label: key }))
/**
 * The defaults explain the expected count of 10 and language fa. The limit of 20 characters is
 * what the texts of 21 letters below exceed by one.
 */
const config = FlashcardToolConfig.fromTool({
  raw: {
    flashcards: {
      sources: options('text', 'document', 'topic', 'questions'),
      languages: options('fa', 'en'),
      card_counts: [5, 10],
      files: { types: ['pdf'] },
      defaults: { count: 10, language: 'fa' },
      features: { document: true, page_range: true, bilingual: true },
      limits: { max_input_chars: 20 },
    },
  },
})
const nothing: MakerStart = { questionIds: [] }

const request = (change: Partial<MakerForm>, start = nothing) =>
  toMakerRequest({ ...firstForm(config, start), ...change }, config, start)

// The first row sets no source, so it also shows that a plain start begins with the document. Its
// Persian digit becomes the number 3, and a missing last page takes the value of the first. The
// row with both questions and a prefill shows that the questions win.
test.each<[string, Partial<MakerForm>, MakerStart, object]>([
  ['one page', { pageStart: '۳' }, nothing, { source_type: 'document', page_start: 3, page_end: 3, count: 10 }],
  ['a topic', { source: 'topic', topic: ' کسر ' }, nothing, { source_type: 'topic', topic: 'کسر', count: 10 }],
  ['a shared text', {}, { questionIds: [], prefill: 'متن' }, { source_type: 'text', text: 'متن' }],
  ['questions', {}, { questionIds: ['q1'], prefill: 'متن' }, { source_type: 'questions', question_ids: ['q1'] }],
  ['as many as there are', { count: undefined }, nothing, { suggested: true }],
  [
    'two languages',
    bilingualForm(firstForm(config, nothing), config),
    nothing,
    { front_language: 'fa', back_language: 'en' },
  ],
])('the request tells what the cards are made from, and how: %s', (_, change, start, expected) => {
  const sent = request(change, start)
  expect(sent).toMatchObject({ action: 'generate', ...expected })
  // Holds for each row: source_only is sent except for a topic, and a request has either one
  // language or a front and back, not both.
  expect('source_only' in sent).toBe(sent.source_type !== 'topic')
  expect('language' in sent).toBe(!('front_language' in sent))
})

// The same text of 21 letters gives a guest sign_in and a signed-in user validation. For topics
// the border lies between two letters, which are refused, and three, which pass.
test.each<[Partial<MakerForm>, boolean, string | undefined]>([
  [{ source: 'document' }, false, 'validation'],
  [{ source: 'text', text: ' ' }, false, 'validation'],
  [{ source: 'text', text: 'م'.repeat(21) }, false, 'validation'],
  [{ source: 'text', text: 'م'.repeat(21) }, true, 'sign_in'],
  [{ source: 'topic', topic: 'دو' }, false, 'validation'],
  [{ source: 'topic', topic: 'کسر' }, false, undefined],
])('a form that can’t be sent says why: %j', (change, isGuest, code) => {
  // No problem means no object, so the code is undefined for a form that can be sent.
  expect(formProblem({ ...firstForm(config, nothing), ...change }, config, { isGuest })?.code).toBe(code)
})
