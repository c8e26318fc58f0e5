/*
 * Draws one glossary word with its translation and turns taps on it into changes of the shared
 * list state. The switches are stored straight away, while editing opens the sheet; switching off
 * "keep as it is" does one or the other, depending on whether a translation is there.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { SwitchLine } from '#ui/fields/SwitchLine.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import { TermCard } from '../TermCard.tsx'
import type { TermListState } from '../term-list-state.ts'
import { languagePairText, type TranslatorConfig } from '../translator/translator-config.ts'
import { openGlossaryTermEditor } from './GlossaryTermEditor.tsx'
import { type GlossaryTerm, termFields } from './glossary.ts'

interface GlossaryTermCardProps {
  term: GlossaryTerm
  state: TermListState
  config: TranslatorConfig
}

export function GlossaryTermCard({ term, state, config }: GlossaryTermCardProps) {
  const copyText = useCopyText()
  const { id, sourceTerm, targetTerm, sourceLanguage, targetLanguage, isKept, isEnabled } = term
  // Passes the whole term twice, as it is to be and as this card shows it. Switching a word off
  // gives two maps that differ only in `enabled`, which tells the state what the user really
  // changed.
  const change = (changed: Partial<GlossaryTerm>) =>
    void state.change(id, termFields({ ...term, ...changed }), termFields(term))
  const keep = (isKept: boolean) => {
    // What is no longer kept as it is needs a translation.
    if (isKept || targetTerm?.trim()) change({ isKept })
    else void openGlossaryTermEditor(state, config, term, { isKept })
  }
  // U+2068 and U+2069 isolate the word's direction, so that a Latin word doesn't reorder the
  // Persian question around it.
  return (
    <TermCard
      term={term}
      state={state}
      onEdit={() => void openGlossaryTermEditor(state, config, term)}
      onToggle={() => change({ isEnabled: !isEnabled })}
      onDelete={() => void state.remove(id, copyText('«{t}» از واژه‌نامه حذف شود؟', { t: `\u2068${sourceTerm}\u2069` }))}
      about={languagePairText(config, sourceLanguage, targetLanguage)}
      below={
        <SwitchLine title={copyText('ترجمه نشود')} checked={isKept} onChange={keep} data-testid={`term-keep-${id}`} />
      }
    >
      <Column gap={2}>
        <Text type="heading-6">{wrapLtrRuns(sourceTerm)}</Text>
        <Text color={isKept ? 'text-muted' : 'text'}>
          {isKept ? copyText('بدون ترجمه (همان‌طور می‌ماند)') : wrapLtrRuns(targetTerm?.trim() || '—')}
        </Text>
      </Column>
    </TermCard>
  )
}
