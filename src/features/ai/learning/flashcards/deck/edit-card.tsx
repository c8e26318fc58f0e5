/*
 * Opens a sheet in which both sides of a card can be rewritten. The card's present texts become
 * the draft, the fields change a copy of it, and the button hands both sides to the state's
 * `saveCard`. That method works out what differs, so this code needs no comparison of its own.
 */
import { useNotifierState } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { useEditorDraft } from '#features/ai/hub/texts/EditorDraft.tsx'
import { showEditorSheet } from '#features/ai/hub/texts/editor-sheet.ts'
import { SaveButton } from '#features/ai/hub/texts/SaveButton.tsx'
import { Column } from '#ui/layout/Column.tsx'
import type { Flashcard } from '../../records/flashcard-deck.ts'
import type { CardSides, FlashcardDeckState } from '../flashcard-deck-state.ts'

/**
 * `languages` borrows the shape of the sides: its `front` and `back` hold language keys, not
 * texts.
 */
interface CardEditorProps {
  state: FlashcardDeckState
  draft: CardSides
  /** Of each side. */
  languages: CardSides
  save: (edited: CardSides) => void
}

/** Lets the user change both sides of a card by hand. */
export const editCard = (state: FlashcardDeckState, card: Flashcard, languages: CardSides) =>
  showEditorSheet<CardSides>(state, {
    title: copyText('ویرایش کارت'),
    draft: { front: card.front, back: card.back },
    // Answers true when the card is stored or nothing was changed, and false when saving did not
    // succeed.
    save: (edited) => state.saveCard(card, edited),
    build: (draft, save) => <CardEditor state={state} draft={draft} languages={languages} save={save} />,
  })

function CardEditor({ state, draft, languages, save }: CardEditorProps) {
  const copyText = useCopyText()
  // A limit that is missing or 0 becomes `undefined` further down, so the field then has no
  // maximum instead of one of 0.
  const { limits } = useNotifierState(state).config
  // Both sides live in one value, so each field copies the other side along when it changes its
  // own.
  const [sides, setSides] = useEditorDraft(draft)
  return (
    <Column gap={12}>
      <ProseField
        language={languages.front}
        label={copyText('روی کارت')}
        value={sides.front}
        onChange={(front) => setSides({ ...sides, front })}
        minLines={2}
        maxLines={6}
        maxLength={limits.get('max_front_chars') || undefined}
        data-testid="edit-front"
      />
      <ProseField
        language={languages.back}
        label={copyText('پشت کارت')}
        value={sides.back}
        onChange={(back) => setSides({ ...sides, back })}
        minLines={3}
        maxLines={10}
        maxLength={limits.get('max_back_chars') || undefined}
        data-testid="edit-back"
      />
      <SaveButton actions={state.actions} onSave={() => save(sides)} data-testid="edit-save" />
    </Column>
  )
}
