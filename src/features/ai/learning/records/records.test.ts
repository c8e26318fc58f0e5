/*
 * Checks how the learning records read incomplete or wrongly typed server JSON, and what the
 * helpers on top of them make of the result. The tests feed small literals to the real readers,
 * with no server and no mocks. Tool settings come first, then solved questions, quiz verdicts,
 * scores and verification texts.
 */
import { expect, test } from 'vitest'
import { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { defaultModeOf, EducationToolConfig, maxImages, maxInputChars } from './education-config.ts'
import { canUploadDocument, FlashcardToolConfig } from './flashcard-config.ts'
import { cardVerificationText, deckTitle, FlashcardDeck } from './flashcard-deck.ts'
import { Quiz, verificationText } from './quiz.ts'
import {
  formatScore,
  isAnswered,
  optionVerdict,
  QuizQuestion,
  SavedQuizAnswer,
  withSavedAnswer,
} from './quiz-question.ts'
import { hasAnswer, isToBeChosen, SolvedQuestion } from './solved-question.ts'

/**
 * Puts the section under its own key and reads it through `AiToolDefinition` first, so both
 * readers take part. Called without arguments, the section is an empty object.
 */
const education = (section = {}, rest = {}) =>
  EducationToolConfig.fromTool(AiToolDefinition.fromJson({ education: section, ...rest }))
const flashcards = (section = {}) => FlashcardToolConfig.fromTool(AiToolDefinition.fromJson({ flashcards: section }))

test('without its section a tool offers nothing, yet works', () => {
  const config = education()
  expect([config.exports, defaultModeOf(config), maxImages(config), maxInputChars(config)]).toEqual([
    null,
    undefined,
    1,
    0,
  ])
  expect(flashcards()).toMatchObject({ defaultSourceOnly: true, speechTool: null, cardCounts: [], exports: null })
})

test('only a real true switches on, only a real false off, and only numbers limit', () => {
  // The text 'true' doesn't switch a feature on, 20 images come out as 12, the text '50' sets no
  // limit, and 300.9 is cut to 300. Exports without a format count as none.
  const config = education({
    features: { image: 'true', multi_image: true },
    limits: { max_images: 20, max_questions: '50', max_input_chars: 300.9 },
    exports: { formats: [], answers: [{}] },
  })
  expect([config.features.has('image'), maxImages(config), config.limits.has('max_questions')]).toEqual([
    false,
    12,
    false,
  ])
  expect([maxInputChars(config), config.exports]).toEqual([300, null])

  // Of the counts only real numbers stay, cut to whole ones: 5 and 12. `tts: 1` is not true, so
  // there is no speech tool although its path is given, and documents need at least one file type
  // besides their feature.
  const cards = flashcards({
    card_counts: [5, '10', 12.7, null],
    defaults: { source_only: 'false' },
    features: { document: true, tts: 1 },
    files: { types: [] },
    paths: { tts_tool: 'text_to_speech' },
  })
  expect(cards).toMatchObject({ cardCounts: [5, 12], defaultSourceOnly: true, speechTool: null })
  expect(canUploadDocument(cards)).toBe(false)
  expect(flashcards({ defaults: { source_only: false } }).defaultSourceOnly).toBe(false)
})

test('a solved question is read from whatever the server leaves out', () => {
  // The solution 'x' is not a map and reads as null, which keeps the question open to be chosen.
  // Among the issues the empty message and the bare 'x' drop out, while the number 3 becomes text.
  const question = SolvedQuestion.fromJson({
    status: 'detected',
    solution: 'x',
    page: [{ id: 'b' }],
    options: [{ key: 'a', label: '' }],
    image_issues: [{ message: '' }, { message: 'تار است' }, 'x', { message: 3 }],
  })
  expect(question).toMatchObject({ imageIssues: ['تار است', '3'], options: [{ label: 'a' }] })
  expect([isToBeChosen(question), hasAnswer(question), question.verification.status]).toEqual([
    true,
    false,
    'not_checked',
  ])
  // A hidden answer counts even though its text is missing; a blank one doesn't, as it is trimmed
  // first.
  expect(hasAnswer(SolvedQuestion.fromJson({ solution: { answer_hidden: true } }))).toBe(true)
  expect(hasAnswer(SolvedQuestion.fromJson({ solution: { final_answer: ' ' } }))).toBe(false)
})

test('a verdict that is missing is not told yet, null waits for its grade', () => {
  // The model answer is in every question read here, so that the checks on saving can see whether
  // it survives.
  const read = (json = {}) => QuizQuestion.fromJson({ answer_text: 'مدل', ...json })
  expect(
    [read(), read({ correct: null }), read({ correct: false })].map((one) => [one.isRevealed, one.correct]),
  ).toEqual([
    [false, null],
    [true, null],
    [true, false],
  ])
  // `false` is a real answer to a true-or-false question; only null, an empty text and an empty
  // list count as unanswered.
  expect([null, '', [], false, 'a', ['a']].map((answer) => isAnswered(read({ answer })))).toEqual([
    false,
    false,
    false,
    true,
    true,
    true,
  ])
  // Without `correct` in the reply the verdict isn't told, and the reply's empty solution must not
  // overwrite the model answer. Once `correct` is there, the solution of the reply replaces it.
  const saved = (json: object) => withSavedAnswer(read(), 'b', SavedQuizAnswer.fromJson({ ...json }))
  expect(saved({ points: 1 })).toMatchObject({ answer: 'b', isRevealed: false, answerText: 'مدل' })
  const told = saved({ correct: false, correct_answer: { keys: ['a'] }, answer_text: 'الف' })
  expect(told).toMatchObject({ isRevealed: true, answerText: 'الف' })
  // 'a' is the right key, 'b' was chosen wrongly, and 'c' is neither, so it gets no verdict.
  expect(['a', 'b', 'c'].map((key) => optionVerdict(told, key))).toEqual([true, false, undefined])
})

test.each([
  [null, ''],
  [8, '8'],
  [7.5, '7.5'],
  [200 / 3, '66.67'],
  [0.001, '0'],
])('the score %s reads "%s"', (score, text) => {
  // Rounding to two decimals comes first, then the way back through a number drops trailing zeros:
  // 7.5 turns into '7.50' and then '7.5', and 0.001 into '0.00' and then '0'.
  expect(formatScore(score)).toBe(text)
})

test('what was verified is told in one line', () => {
  const quality = (verification: object) => ({ quality: { verification } })
  expect(verificationText(Quiz.fromJson(quality({ verified: 8, rejected: 2 })).verification!)).toBe(
    '8 سؤال بررسی و تأیید شد؛ 2 سؤال کنار گذاشته شد',
  )
  expect(Quiz.fromJson({ quality: { requested: 10 } }).verification).toBeNull()
  // The blank title falls back to the general name, and three counts above zero give three parts.
  const deck = FlashcardDeck.fromJson({ title: ' ', ...quality({ verified: 10, unverified: 2, rejected: 1 }) })
  expect(cardVerificationText(deck.verification!).split('؛ ')).toHaveLength(3)
  expect(deckTitle(deck)).toBe('فلش‌کارت‌ها')
})
