import { useCopyText } from '#core/theme/copy-text.ts'
import { AiToolLoader } from '#features/ai/hub/tool-page/AiToolLoader.tsx'
import { FlashcardDeckScreen } from './FlashcardDeckScreen.tsx'
import { FlashcardMakerScreen, type MakerStart } from './FlashcardMakerScreen.tsx'

/** A deck of the user's, or the flashcard maker with all of them. */
export function FlashcardToolPage({ deckId, ...start }: MakerStart & { deckId?: string }) {
  const copyText = useCopyText()
  return (
    <AiToolLoader slug="flashcard_generator" title={copyText('فلشکارتساز')}>
      {(tool) =>
        deckId ? <FlashcardDeckScreen tool={tool} deckId={deckId} /> : <FlashcardMakerScreen tool={tool} {...start} />
      }
    </AiToolLoader>
  )
}
