/*
 * Opens the print export for a deck, with the deck's own path, its title as the name and a note
 * for each layout. The shared export sheet does the rest.
 */
import { apiPath } from '#core/api/paths.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showPrintExport } from '../../exports/print-export.tsx'
import { deckTitle, type FlashcardDeck } from '../../records/flashcard-deck.ts'
import type { FlashcardDeckState } from '../flashcard-deck-state.ts'

/** Hands a deck on as a file to print. */
export async function exportDeck({ container, state }: FlashcardDeckState, deck: FlashcardDeck) {
  // Read at the moment of the press. Without export options nothing opens, which matches the
  // button in the deck's steps: it is absent then.
  const { exports } = state.config
  if (!exports) return
  await showPrintExport(container, {
    slug: 'flashcard_generator',
    path: apiPath`/ai/flashcard-decks/${deck.id}/exports`,
    options: exports,
    title: copyText('دریافت PDF برای چاپ'),
    name: deckTitle(deck),
    makeLabel: copyText('ساخت PDF'),
    explanationsLabel: copyText('توضیح کارت‌ها'),
    layoutNotes: {
      fold: copyText('هر کارت را ببرید و از وسط تا بزنید'),
      duplex: copyText('چاپ دورو؛ پشت هر کارت پشت روی آن می‌افتد'),
      list: copyText('همهٔ کارت‌ها در یک جدول برای مرور'),
    },
  })
}
