import { useCopyText } from '#core/theme/copy-text.ts'
import { AiToolLoader } from '#features/ai/hub/tool-page/AiToolLoader.tsx'
import type { MadeDeck } from './decks.ts'
import { FlashcardDeckScreen } from './FlashcardDeckScreen.tsx'
import { FlashcardMakerScreen } from './FlashcardMakerScreen.tsx'
import type { MakerStart } from './maker/maker-form.ts'

interface FlashcardToolPageProps extends MakerStart {
  deckId?: string
  /** The same deck, where it has just been made. */
  made?: MadeDeck
}

/** A deck of the user's, or the flashcard maker with all of them. */
export function FlashcardToolPage({ deckId, made, ...start }: FlashcardToolPageProps) {
  const copyText = useCopyText()
  return (
    <AiToolLoader slug="flashcard_generator" title={copyText('فلش‌کارت‌ساز')}>
      {(tool) =>
        deckId ? (
          <FlashcardDeckScreen tool={tool} deckId={deckId} made={made} />
        ) : (
          <FlashcardMakerScreen tool={tool} {...start} />
        )
      }
    </AiToolLoader>
  )
}
