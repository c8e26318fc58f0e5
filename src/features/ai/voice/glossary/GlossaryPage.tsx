/*
 * Shows the user's glossary as a list of cards, with a way to add a word. The tool has to load
 * first, because the translator's settings, which the editor needs for its languages and limits,
 * are read from it. The inner component then takes one list state and hands that same one to the
 * page, the cards and the editor, so they all work on the same list.
 */
import { useContainer, useNotifier } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AiToolLoader } from '#features/ai/hub/tool-page/AiToolLoader.tsx'
import { TermListPage } from '../TermListPage.tsx'
import { TranslatorConfig, translatorSlug } from '../translator/translator-config.ts'
import { GlossaryTermCard } from './GlossaryTermCard.tsx'
import { openGlossaryTermEditor } from './GlossaryTermEditor.tsx'
import { glossaryProvider, glossaryState } from './glossary.ts'

/** How the user wants words to be translated. */
export function GlossaryPage() {
  const copyText = useCopyText()
  return (
    <AiToolLoader slug={translatorSlug} title={copyText('واژه‌نامهٔ من')}>
      {(tool) => <GlossaryTerms config={TranslatorConfig.fromTool(tool)} />}
    </AiToolLoader>
  )
}

function GlossaryTerms({ config }: { config: TranslatorConfig }) {
  const copyText = useCopyText()
  const container = useContainer()
  // The pair's first value isn't needed: the notifier itself is passed on.
  const [, state] = useNotifier(() => glossaryState(container))
  return (
    <TermListPage
      title={copyText('واژه‌نامهٔ من')}
      introduction={copyText(
        'بگویید هر واژه چطور ترجمه شود، یا دست‌نخورده بماند (نام برند، محصول، اصطلاح). ترجمه‌های شما در سایت، اپ و ربات از آن پیروی می‌کنند.',
      )}
      terms={glossaryProvider}
      state={state}
      onAdd={() => void openGlossaryTermEditor(state, config)}
    >
      {(term) => <GlossaryTermCard key={term.id} term={term} state={state} config={config} />}
    </TermListPage>
  )
}
