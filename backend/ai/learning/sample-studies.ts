import { Owner } from '#backend/core/owner.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { Backend } from '#backend/parts.ts'
import { newCard, rate } from './flashcards/cards.ts'
import type { Decks } from './flashcards/decks.ts'
import { checkWork } from './mathematics/check-work.ts'
import { readProblem } from './mathematics/read-problem.ts'
import { solveProblem, solveText } from './mathematics/solve.ts'
import type { Attempts } from './quizzes/attempts.ts'
import { draftsFrom, graphDrafts } from './quizzes/exercises.ts'
import { gradeFor } from './quizzes/grade-answer.ts'
import { pickQuestions, withId } from './quizzes/pick-questions.ts'
import { optionKey, type QuizQuestion } from './quizzes/quiz-question.ts'
import { sourceOfTopic } from './quizzes/quiz-source.ts'
import type { Quiz, Quizzes } from './quizzes/quizzes.ts'
import { sampleCards, sampleQuestions } from './sample-lessons.ts'
import { type Question, type Questions, shownIn } from './solver/questions.ts'
import { calculated } from './solver/solution.ts'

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
    if (mode) solve(question, mode)
    return question
  }
  const solve = (question: Question, mode: string) => {
    question.solution = shownIn(mode, calculated(question)!)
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
  checked.solution!.workCheck = checkWork(problem, solveProblem(problem)!, '2x + 6 = 16\n2x = 22\nx = 11')

  const hidden = add('x² + 3x - 10 = 0', 1, 'hints')
  hidden.solution!.hintsShown = 1
  add('(۱۲ - ۴) ÷ ۲ + ۳²', 0.1)
  const underway = add('معادلهٔ 5x + 2 = 3x + 10 را حل کنید.', 0, '', { isSolving: true })
  clock.after(20, () => {
    underway.isSolving = false
    solve(underway, 'steps')
  })
}

function addQuizzes({ quizzes, attempts }: Stores, owner: Owner, clock: Backend['clock']): void {
  const add = (title: string, daysAgo: number, details: Partial<Quiz> = {}): Quiz => {
    const questions = title === equationsTitle ? equations() : (sampleQuestions[title] ?? [])
    const updatedAt = clock.iso(-daysAgo * day)
    return quizzes.add(
      { owner, title, source: sourceOfTopic(title), sourceType: 'topic', updatedAt, ...details },
      questions.map(withId),
    )
  }
  add('انقلاب مشروطه', 30, { status: 'failed', failure: 'timeout', count: 10 })
  add('واژه‌های انگلیسی', 16)
  add('منظومهٔ شمسی', 9, { mode: 'study' })
  const exam = add(equationsTitle, 6, { mode: 'exam', durationMinutes: 15 })
  // As some servers send it.
  const figure = exam.versions.content.find((question) => question.figure)?.figure
  if (figure) figure.svg = figure.svg.replace(' xmlns="http://www.w3.org/2000/svg"', '')

  const cells = add('ساختار یاخته', 2)
  for (const [index, share] of [0.3, 0.4, 0.5, 0.6, 0.7, 0.8, 0.9].entries()) {
    const createdAt = clock.now() - (8 - index) * day * 1000
    const attempt = attempts.start(owner, cells, { createdAt, finishedAt: createdAt + 400_000, status: 'submitted' })
    const answered = cells.versions.content.slice(0, Math.round(share * cells.versions.content.length))
    for (const question of answered) {
      attempt.answers.set(question.id, rightAnswer(question))
      if (question.type === 'open_ended') attempt.grades.set(question.id, gradeFor(question, 1, 'کامل و درست است.'))
    }
  }
  const open = attempts.start(owner, cells)
  for (const question of cells.versions.content.slice(0, 2)) open.answers.set(question.id, rightAnswer(question))

  const underway = add('فتوسنتز', 0, { status: 'generating' })
  const finished = [...underway.versions.content]
  underway.versions.add([], { label: 'در حال ساخت' })
  clock.after(20, () => quizzes.write(underway, finished, 'نسخهٔ نخست'))
}

const equationsTitle = 'معادلهٔ درجهٔ دو'

/** Two with a graph, and one of each kind that there is. */
const equations = () => {
  const formulas = ['x² = 16', 'x² - 5x + 6 = 0', 'x² + 3x = 10', 'x² = 4x + 5']
  const drafts = formulas.flatMap((text) => draftsFrom(solveText(text)!, { topic: equationsTitle }))
  return [...graphDrafts(equationsTitle), ...pickQuestions(drafts, { count: 4 })]
}

function rightAnswer({ type, answer }: QuizQuestion) {
  if (!Array.isArray(answer)) return answer as string | boolean
  const keys = (answer as number[]).map(optionKey)
  return type === 'multi_select' ? keys : keys[0]!
}

function addDecks(decks: Decks, owner: Owner, clock: Backend['clock']): void {
  for (const [title, drafts] of Object.entries(sampleCards)) {
    const isFromText = drafts.some(({ quote }) => quote)
    const details = isFromText
      ? { source: { pages: drafts.map(({ quote = '' }) => quote) }, sourceType: 'text' }
      : { source: { topic: title }, sourceType: 'topic', frontLanguage: 'en', backLanguage: 'fa' }
    const deck = decks.add({ owner, title, ...details })
    deck.cards = drafts.map((draft) => newCard(draft, clock))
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
