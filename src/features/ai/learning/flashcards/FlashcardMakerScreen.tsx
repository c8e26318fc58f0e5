/*
 * Lets the user make flashcards and shows the decks there already are. The list comes from
 * `decksProvider`, while the form, the running action and a freshly made deck belong to a
 * `FlashcardMakerState`. A made deck is taken out of that state and opened on its own page, handed
 * along as `made`. The tool's config decides whether the review of today and the invitation to
 * sign in appear.
 */
import { useEffect } from 'react'
import { useIsOnTop, useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifierState, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ToolSignInCard } from '#features/ai/hub/access/ToolSignInCard.tsx'
import { useToolState } from '#features/ai/hub/actions/use-tool-state.ts'
import { ActionProgress } from '#features/ai/hub/result/ActionProgress.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { AddIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { deckLocation } from '../locations.ts'
import { decksProvider } from './decks.ts'
import { FlashcardMakerState, guestInvitation } from './flashcard-maker-state.ts'
import { DeckList } from './maker/DeckList.tsx'
import { MakerFormView } from './maker/MakerFormView.tsx'
import type { MakerStart } from './maker/maker-form.ts'
import { TodayReview } from './maker/TodayReview.tsx'

/** Flashcards from a text, a file, a topic or what other tools have brought, and the decks of before. */
export function FlashcardMakerScreen({ tool, ...start }: MakerStart & { tool: AiToolDefinition }) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const isOnTop = useIsOnTop()
  const decks = useWatch(decksProvider)
  const [values, state] = useToolState(tool, (tool) => new FlashcardMakerState(container, tool, start))
  const { config, isComposing, made } = values
  const { action } = useNotifierState(state.actions)
  // True just when reading failed and no decks are at hand. If a reload fails while earlier decks
  // are still held, the review card stays with their counts.
  const isUnreadable = !decks.value && decks.error !== undefined
  useEffect(() => {
    // Waits until this page is on top, so a deck finished behind another page doesn't open over
    // it.
    if (!made || !isOnTop) return
    // Has to come before the push: a deck left in the state would be opened anew each time the
    // user came back here.
    state.forgetMade()
    void navigator.push(deckLocation(made.deck.id), { made })
  }, [made, isOnTop, state, navigator])
  // The form is open if the user asked for it or the list is known to be empty. While the decks
  // are still loading their length is undefined, not 0, so the row that opens the form is shown
  // instead.
  return (
    <PageFrame
      title={tool.name || copyText('فلش‌کارت‌ساز')}
      onRefresh={() => container.reload(decksProvider)}
      dragHidesKeyboard
    >
      <ActionProgress slug={tool.slug} actions={state.actions} />
      <Column gap={16}>
        {config.features.has('review_scheduler') && !isUnreadable && (
          <TodayReview state={state} counts={decks.value?.review} />
        )}
        {isComposing || decks.value?.decks.length === 0 ? (
          <MakerFormView tool={tool} state={state} />
        ) : (
          <AppCard padding={0}>
            <ActionRow
              icon={AddIcon}
              title={tool.submitLabel || copyText('ساخت فلش‌کارت')}
              onPress={action === undefined ? () => state.compose() : undefined}
              data-testid="fc-create-row"
            />
          </AppCard>
        )}
        <DeckList state={state} decks={decks} />
        {config.signInForMore && (
          <ToolSignInCard slug={tool.slug} message={copyText(guestInvitation)} data-testid="fc-sign-in" />
        )}
      </Column>
    </PageFrame>
  )
}
