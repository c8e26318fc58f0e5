import { useContainer, useNotifier } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { showEditorSheet } from '#features/ai/hub/texts/editor-sheet.ts'
import { isSame } from '#features/ai/hub/texts/keep-typed.ts'
import { AiToolLoader } from '#features/ai/hub/tool-page/AiToolLoader.tsx'
import { TermReading } from '../speech/pronunciation/PronunciationTermRow.tsx'
import { type PronunciationLimits, TextToSpeechConfig } from '../speech/text-to-speech-config.ts'
import { TermCard } from '../TermCard.tsx'
import { TermListPage } from '../TermListPage.tsx'
import { TermListState } from '../term-list-state.ts'
import { PronunciationTermForm } from './PronunciationTermForm.tsx'
import {
  type PronunciationTerm,
  pronunciationsRepositoryProvider,
  pronunciationTermsProvider,
  termFields,
} from './pronunciation-terms.ts'

/** The user's own words, and how they are read. */
export function PronunciationDictionaryPage() {
  const copyText = useCopyText()
  return (
    <AiToolLoader slug="text_to_speech" title={copyText('فرهنگ تلفظ من')}>
      {(tool) => <PronunciationDictionaryScreen limits={TextToSpeechConfig.fromTool(tool).pronunciation} />}
    </AiToolLoader>
  )
}

function PronunciationDictionaryScreen({ limits }: { limits: PronunciationLimits }) {
  const copyText = useCopyText()
  const container = useContainer()
  const { path } = limits
  const terms = pronunciationTermsProvider(path)
  const [, state] = useNotifier(() => {
    const repository = () => container.read(pronunciationsRepositoryProvider(path))
    return new TermListState(container, {
      reload: () => container.reload(terms),
      read: async (id) =>
        (await repository().fetchPronunciations()).terms.filter((term) => term.id === id).map(termFields)[0],
      save: (fields, id) => repository().savePronunciation(fields, id),
      isStored: async (fields) =>
        (await container.reload(terms)).terms.some((term) => isSame(termFields(term), fields)),
      remove: (id) => repository().deletePronunciation(id),
      addedText: copyText('به فرهنگ تلفظ اضافه شد.'),
    })
  })
  return (
    <TermListPage
      title={copyText('فرهنگ تلفظ من')}
      introduction={copyText(
        'بگویید هر واژه (نام برند، محصول، اسم خاص یا مخفف) چطور خوانده شود. صداهایی که در سایت، اپ و ربات می‌سازید از آن پیروی می‌کنند.',
      )}
      terms={terms}
      state={state}
      onAdd={() => void openTermForm(state, limits)}
    >
      {(term) => (
        <TermCard
          key={term.id}
          term={term}
          state={state}
          onEdit={() => void openTermForm(state, limits, term)}
          onToggle={() => void state.change(term.id, { enabled: !term.isEnabled })}
          onDelete={() => void state.remove(term.id, copyText('«{t}» از فرهنگ تلفظ حذف شود؟', { t: term.term }))}
        >
          <TermReading term={term.term} replacement={term.pronunciation} />
        </TermCard>
      )}
    </TermListPage>
  )
}

function openTermForm(state: TermListState, limits: PronunciationLimits, term?: PronunciationTerm) {
  const before = termFields(term ?? { term: '', pronunciation: '', isEnabled: true })
  return showEditorSheet(state, {
    title: copyText(term ? 'ویرایش تلفظ' : 'واژهٔ تازه'),
    draft: before,
    save: (fields) => state.save(fields, term?.id, before),
    build: (draft, save) => <PronunciationTermForm draft={draft} limits={limits} state={state} onSave={save} />,
  })
}
