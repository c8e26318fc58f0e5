/*
 * Lets the user move through the questions of an attempt by swiping, by buttons or by dots, and
 * submit on the last one. `page` is the shared position: `goTo` sets it and glides the strip
 * there, and scrolling the strip sets it from where the strip stands. Progress and dots both ask
 * the same `isAnswered`, which takes account of the answers given here. What is ticked or typed
 * lives in `state.document`, not in the pages.
 */
import { ListX } from 'lucide-react'
import { useEffect, useRef, useState } from 'react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ActionProgress } from '#features/ai/hub/result/ActionProgress.tsx'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { reachByKeyboard } from '#ui/effects/reach-by-keyboard.ts'
import { reveal } from '#ui/effects/reveal.ts'
import { hideKeyboard } from '#ui/fields/hide-keyboard.ts'
import { Column } from '#ui/layout/Column.tsx'
import { PageBody } from '#ui/layout/PageBody.tsx'
import { glideTo, pageOf } from '#ui/layout/pager.ts'
import { Row } from '#ui/layout/Row.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { ProgressBar } from '#ui/status/ProgressBar.tsx'
import { Text } from '#ui/text/Text.tsx'
import { isExam, type QuizAttempt } from '../records/quiz-attempt.ts'
import type { QuizQuestion } from '../records/quiz-question.ts'
import { isAnsweredOn } from './given-answers.ts'
import { QuestionPage } from './QuestionPage.tsx'
import styles from './QuestionPager.module.css'
import type { QuizAttemptState } from './quiz-attempt-state.ts'

interface QuestionPagerProps {
  slug: string
  attempt: QuizAttempt
  state: QuizAttemptState
  dir?: 'ltr'
}

/** The questions of an open attempt, one on each page. */
export function QuestionPager({ slug, attempt, state, dir }: QuestionPagerProps) {
  const copyText = useCopyText()
  const { quiz } = useNotifierState(state)
  const { given, isTimeUp } = useNotifierState(state.document)
  const { action } = useNotifierState(state.actions)
  // Counts from zero, while the user reads `page + 1`. The last page is `questions.length - 1`, so
  // with a single question the submit button is there at once.
  const [page, setPage] = useState(0)
  const strip = useRef<HTMLDivElement>(null)
  const { questions } = attempt
  // Has to stay below the hooks, which React needs to run in the same order on each render. It
  // also keeps the share of answered questions from being divided by zero.
  if (questions.length === 0) return <EmptyState icon={ListX} title={copyText('این آزمون سؤالی ندارد.')} />

  // Called only from presses, when the strip has long been mounted, hence the `!` on its ref.
  // Setting the page at once lets the buttons and dots respond before the glide has ended.
  const goTo = (next: number) => {
    glideTo(strip.current!, next)
    setPage(next)
  }
  // Looks at `given` as well as the question, so an answer counts towards progress as `given` has
  // it.
  const isAnswered = (question: QuizQuestion) => isAnsweredOn(question, given)
  // Every question keeps its section, because position and scrolling depend on all pages having
  // their place. Only the current page and its neighbours get content: at page 4 these are 3, 4
  // and 5. Contents further away are unmounted, so a question must not keep input in component
  // state. Submitting is possible with questions still unanswered.
  return (
    <PageBody
      scrolls={false}
      footer={
        <Row gap={8}>
          <div style={{ flex: 1 }}>
            <AppButton
              variant="secondary"
              label={copyText('قبلی')}
              onPress={page > 0 ? () => goTo(page - 1) : undefined}
              data-testid="attempt-prev"
            />
          </div>
          <div style={{ flex: 2 }}>
            {page < questions.length - 1 ? (
              <AppButton label={copyText('بعدی')} onPress={() => goTo(page + 1)} data-testid="attempt-next" />
            ) : (
              <AppButton
                label={copyText('ثبت و دیدن نتیجه')}
                loading={action === 'submit'}
                onPress={action === undefined ? () => void state.submit() : undefined}
                data-testid="attempt-submit"
              />
            )}
          </div>
        </Row>
      }
    >
      <div className={styles.head}>
        <ActionProgress
          slug={slug}
          actions={state.actions}
          waitingLabel={isTimeUp && copyText('وقت آزمون تمام شد؛ در حال گرفتن نتیجه…')}
        />
        <Column gap={12}>
          <Row justify="between" gap={8}>
            <Text type="heading-6" aria-live="polite" data-testid="attempt-position">
              {copyText('سؤال {n} از {m}', { n: page + 1, m: questions.length })}
            </Text>
            {quiz?.modeLabel && <TonePill tone={isExam(attempt) ? 'warning' : 'accent'} label={quiz.modeLabel} />}
          </Row>
          <ProgressBar
            label={copyText('پیشرفت آزمون')}
            share={questions.filter(isAnswered).length / questions.length}
            track="border"
          />
          <PageDots questions={questions} isAnswered={isAnswered} current={page} onSelect={goTo} />
        </Column>
      </div>
      <div
        ref={strip}
        className={styles.pages}
        onScroll={({ currentTarget }) => setPage(pageOf(currentTarget))}
        data-testid="attempt-pages"
      >
        {questions.map((question, index) => (
          <section
            key={question.id}
            ref={reachByKeyboard}
            className={styles.page}
            // The keyboard's "next" would jump to a field that nobody sees.
            inert={index !== page}
            onTouchMove={hideKeyboard}
            data-testid={`page-${question.id}`}
          >
            <div>
              {Math.abs(index - page) < 2 && (
                <QuestionPage attempt={attempt} question={question} state={state} dir={dir} />
              )}
            </div>
          </section>
        ))}
      </div>
    </PageBody>
  )
}

interface PageDotsProps {
  questions: readonly QuizQuestion[]
  isAnswered: (question: QuizQuestion) => boolean
  current: number
  /**
   * Takes an index counted from zero, although the dots are labelled from one.
   */
  onSelect: (index: number) => void
}

function PageDots({ questions, isAnswered, current, onSelect }: PageDotsProps) {
  const copyText = useCopyText()
  const strip = useRef<HTMLDivElement>(null)
  // Brings the current dot into view whenever the page changes, by swipe or button alike. The
  // index picks a child of the strip, so the dots must remain its only children, in the order of
  // the questions.
  useEffect(() => reveal(strip.current?.children[current], 'nearest', 'center'), [current])
  return (
    <div ref={strip} className={styles.dots} data-testid="attempt-dots">
      {questions.map((question, index) => {
        // A known verdict decides the look first: revealed with `correct` false gives `false`.
        // Revealed but still ungraded, with `correct` null, falls through to `answered` if there
        // is an answer, and otherwise the attribute is left out.
        const { id, isRevealed, correct } = question
        return (
          <button
            key={id}
            type="button"
            className={styles.dot}
            aria-label={copyText('سؤال {n}', { n: index + 1 })}
            aria-current={index === current ? 'step' : undefined}
            data-look={isRevealed && correct !== null ? `${correct}` : isAnswered(question) ? 'answered' : undefined}
            onClick={() => onSelect(index)}
            data-testid={`dot-${index + 1}`}
          >
            <Text type="label-2" color="inherit" tabular>
              {index + 1}
            </Text>
          </button>
        )
      })}
    </div>
  )
}
