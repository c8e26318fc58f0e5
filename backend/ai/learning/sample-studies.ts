import { Owner } from '#backend/core/owner.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { Backend } from '#backend/parts.ts'
import { cardsFromText, cardsFromTopic } from './flashcards/card-material.ts'
import { newCard, rate } from './flashcards/cards.ts'
import type { Decks } from './flashcards/decks.ts'
import { checkWork } from './mathematics/check-work.ts'
import { readProblem } from './mathematics/read-question.ts'
import { solveText } from './mathematics/solve-text.ts'
import { type Attempts, gradeWaiting } from './quizzes/attempts.ts'
import { draftsFrom, graphDrafts } from './quizzes/exercises.ts'
import { materialFromTopic } from './quizzes/material.ts'
import { pickQuestions } from './quizzes/pick-questions.ts'
import { optionKey, type QuizQuestion } from './quizzes/quiz-question.ts'
import type { Quiz, Quizzes } from './quizzes/quizzes.ts'
import { type Question, type Questions, solveQuestion } from './solver/questions.ts'
import { findLesson } from './texts/lessons.ts'

const day = 86_400

interface Stores {
  questions: Questions
  quizzes: Quizzes
  attempts: Attempts
  decks: Decks
}

/** What the sample customer has studied: something in each state. */
export function addSampleStudies({ accounts, clock }: Backend, stores: Stores): void {
  const owner = new Owner(accounts.byMobile(sampleMobile)!)
  addQuestions(stores.questions, owner, clock)
  addQuizzes(stores, owner, clock)
  addDecks(stores.decks, owner, clock)
}

function addQuestions(questions: Questions, owner: Owner, clock: Backend['clock']): void {
  const add = (text: string, daysAgo: number, mode = 'steps', details: Partial<Question> = {}) => {
    const question = questions.add({ owner, text, createdAt: clock.iso(-daysAgo * day), ...details })
    if (mode) solveQuestion(question, mode)
    return question
  }
  add('حاصل ۲۰ درصد ۳۵۰ چند است؟\nالف) ۶۰\nب) ۷۵\nج) ۸۰\nد) ۹۰', 21)
  const first = add('معادلهٔ 3x - 4 = 11 را حل کنید.', 12)
  add('معادلهٔ $5x - 3 = 12$ را حل کنید.', 12, 'steps', { origin: first.id })

  const imageIssues = ['سؤال از روی عکس خوانده شد؛ آن را با برگه مقایسه کنید.']
  const page = ['2x + 3 = 11', 'x² - 5x + 6 = 0', '3(x - 2) = 12'].map((text, index) =>
    add(text, 5, index === 0 ? 'steps' : '', { source: 'image', imageIssues, number: index + 1 }),
  )
  for (const question of page) question.page = page

  const checked = add('2(x + 3) = 16', 3)
  const problem = readProblem(checked.text)!
  const check = checkWork(problem, checked.solution!.solved, '2x + 6 = 16\n2x = 22\nx = 11')
  if (!('unclear' in check)) checked.solution!.workCheck = check

  const hidden = add('x² + 3x - 10 = 0', 1, 'hints')
  hidden.solution!.hintsShown = 1
  add('(۱۲ - ۴) ÷ ۲ + ۳²', 0.1)
  const underway = add('معادلهٔ 5x + 2 = 3x + 10 را حل کنید.', 0, '', { isSolving: true })
  clock.after(20, () => {
    underway.isSolving = false
    solveQuestion(underway, 'steps')
  })
}

function addQuizzes({ quizzes, attempts }: Stores, owner: Owner, clock: Backend['clock']): void {
  const add = (topic: string, count: number, daysAgo: number, details: Partial<Quiz> = {}): Quiz => {
    const { title, language, drafts } = topic === equationsTitle ? equations() : materialFromTopic(topic)!
    const wishes = { count, types: details.types }
    const quiz = quizzes.add(
      { owner, title, language, sourceType: 'topic', drafts, updatedAt: clock.iso(-daysAgo * day), ...details },
      pickQuestions(drafts, wishes),
    )
    return Object.assign(quiz, { count })
  }
  add('انقلاب مشروطه', 0, 30, { status: 'failed', failure: 'timeout' })
  add('واژه‌های انگلیسی', 8, 16)
  add('منظومهٔ شمسی', 8, 9, { mode: 'study' })
  const exam = add(equationsTitle, 6, 6, { mode: 'exam', durationMinutes: 15 })
  // As some servers send it.
  const figure = exam.versions.content.find((question) => question.figure)?.figure
  if (figure) figure.svg = figure.svg.replace(' xmlns="http://www.w3.org/2000/svg"', '')

  const types = ['single_select', 'true_false', 'multi_select', 'short_answer', 'open_ended']
  const cells = add('ساختار یاخته', 10, 2, { types })
  for (const [index, share] of [0.3, 0.4, 0.5, 0.6, 0.7, 0.8, 0.9].entries()) {
    const createdAt = clock.now() - (8 - index) * day * 1000
    const attempt = attempts.start(owner, cells, { createdAt, finishedAt: createdAt + 400_000, status: 'submitted' })
    const answered = cells.versions.content.slice(0, Math.round(share * cells.versions.content.length))
    for (const question of answered) attempt.answers.set(question.id, rightAnswer(question))
    gradeWaiting(attempt)
  }
  const open = attempts.start(owner, cells)
  for (const question of cells.versions.content.slice(0, 2)) open.answers.set(question.id, rightAnswer(question))

  const underway = add('فتوسنتز', 6, 0, { status: 'generating' })
  const finished = [...underway.versions.content]
  underway.versions.add([], { label: 'در حال ساخت' })
  clock.after(20, () => quizzes.write(underway, finished, 'نسخهٔ نخست'))
}

const equationsTitle = 'معادلهٔ درجهٔ دو'

/** Always the same ones: to look for others takes a while, and this runs at every start. */
const equations = () => ({
  title: equationsTitle,
  language: 'fa',
  drafts: [
    ...graphDrafts(equationsTitle),
    ...['x² = 16', 'x² - 5x + 6 = 0', 'x² + 3x = 10', 'x² = 4x + 5'].flatMap((text) =>
      draftsFrom(solveText(text)!, { topic: equationsTitle }),
    ),
  ],
})

function rightAnswer({ type, answer }: QuizQuestion) {
  if (!Array.isArray(answer)) return answer as string | boolean
  const keys = (answer as number[]).map(optionKey)
  return type === 'multi_select' ? keys : keys[0]!
}

function addDecks(decks: Decks, owner: Owner, clock: Backend['clock']): void {
  const lesson = findLesson('آرایه‌های ادبی')!
  const literature = cardsFromText([lesson.text], lesson.title)
  const words = cardsFromTopic('واژه‌های انگلیسی')!
  for (const [material, sourceType, count] of [
    [words, 'topic', 12],
    [literature, 'text', 9],
  ] as const) {
    const { drafts, ...details } = material
    const deck = decks.add({ owner, sourceType, ...details, drafts: drafts.slice(count) })
    deck.cards = drafts.slice(0, count).map((draft) => newCard(draft, clock))
    // Learned over the last weeks: some cards are due today, some are known well.
    for (const [index, card] of deck.cards.entries()) {
      const days = [30, 22, 9, 4, 2][index % 6]
      if (days === undefined) continue
      const start = clock.now() - days * day * 1000
      card.schedule = rate(card.schedule, index % 4 === 0 ? 'easy' : 'good', start)
      if (days > 20) card.schedule = rate(card.schedule, 'easy', clock.now() - 5 * day * 1000)
      card.isMissed = index % 5 === 4
    }
  }
}
