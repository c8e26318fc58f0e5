/*
 * Shows one deck with its menu, progress and cards, and leads on to a quiz made from it. The deck
 * comes from `deckProvider`, which refreshing and retrying act on, while the actions and their
 * outcome live in a `FlashcardDeckState`. A quiz that appears in that state is taken out and
 * opened as a page of its own. Deleting goes through the same state and leaves the page when it
 * succeeds.
 */
import { useEffect } from 'react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useIsOnTop, useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifierState, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useToolState } from '#features/ai/hub/actions/use-tool-state.ts'
import { ActionProgress } from '#features/ai/hub/result/ActionProgress.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { DeleteIcon } from '#ui/icons.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { ActionMenuButton } from '#ui/overlays/ActionMenuButton.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { flashcardsPath, quizLocation } from '../locations.ts'
import { deckTitle } from '../records/flashcard-deck.ts'
import { StudyFailure } from '../StudyFailure.tsx'
import { DeckView } from './deck/DeckView.tsx'
import { deckProvider, type MadeDeck } from './decks.ts'
import { FlashcardDeckState } from './flashcard-deck-state.ts'

interface FlashcardDeckScreenProps {
  tool: AiToolDefinition
  deckId: string
  /** Where it has just been made. */
  made?: MadeDeck
}

/** One deck: its cards, and all that can be done with them. */
export function FlashcardDeckScreen({ tool, deckId, made }: FlashcardDeckScreenProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const isOnTop = useIsOnTop()
  const deck = useWatch(deckProvider(deckId))
  const [{ quiz }, state] = useToolState(tool, (tool) => new FlashcardDeckState(container, tool, deckId, made))
  // The actions notify on their own, apart from the state that holds them, so they are watched
  // separately to disable the menu while one runs.
  const { action } = useNotifierState(state.actions)
  useEffect(() => {
    // A quiz that is finished while another page covers this one waits in the state, and opens
    // when this page is on top again.
    if (!quiz || !isOnTop) return
    // Forgotten before the push, or the effect would find the same quiz on coming back and open it
    // again. The local `quiz` still holds it for the next line.
    state.forgetQuiz()
    void navigator.push(quizLocation(quiz.id), { quiz })
  }, [quiz, isOnTop, state, navigator])

  const deleteDeck = async () => {
    // If the deletion doesn't succeed the page stays. The true tells the page beneath that
    // something came of this one.
    if (await state.deleteDeck()) navigator.pop(true)
  }
  return (
    <PageFrame
      title={deck.value ? wrapLtrRuns(deckTitle(deck.value)) : copyText('فلش‌کارت‌ها')}
      onRefresh={() => container.reload(deckProvider(deckId))}
      actions={
        deck.value && (
          <ActionMenuButton
            label={copyText('گزینه‌ها')}
            disabled={action !== undefined}
            data-testid="deck-menu"
            actions={[
              {
                label: copyText('حذف دسته'),
                icon: DeleteIcon,
                danger: true,
                onPress: () => void deleteDeck(),
                'data-testid': 'deck-delete',
              },
            ]}
          />
        )
      }
    >
      <ActionProgress slug={tool.slug} actions={state.actions} />
      <AsyncValueView
        value={deck}
        renderError={(error) => (
          <StudyFailure
            slug={tool.slug}
            error={error}
            onRetry={() => container.invalidate(deckProvider(deckId))}
            elsewhere={{ label: copyText('فلش‌کارت‌ها'), location: flashcardsPath }}
            message={copyText('برای دیدن کارت‌هایتان وارد حساب خود شوید.')}
          />
        )}
      >
        {(shown) => <DeckView tool={tool} state={state} deck={shown} />}
      </AsyncValueView>
    </PageFrame>
  )
}
