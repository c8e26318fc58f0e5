/*
 * Opens a sheet with the form for one glossary word and stores the result. What is known of the
 * word becomes a draft, the form edits that draft, and only a submit without problems hands it to
 * `save`, which turns it into server fields for the list state. The same form serves new and
 * stored words; the id decides which of them it is.
 */
import { useState } from 'react'
import { useNotifierState } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { useEditorDraft } from '#features/ai/hub/texts/EditorDraft.tsx'
import { showEditorSheet } from '#features/ai/hub/texts/editor-sheet.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { OptionSelect } from '#ui/fields/OptionSelect.tsx'
import { SwitchLine } from '#ui/fields/SwitchLine.tsx'
import { CheckIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { BrandSelect } from '../BrandSelect.tsx'
import type { TermListState } from '../term-list-state.ts'
import type { TranslatorConfig } from '../translator/translator-config.ts'
import { type EditedTerm, editedFields, startTerm, termProblem, withLanguage } from './edited-term.ts'
import { type GlossaryTerm, termFields } from './glossary.ts'

/**
 * Has the user say how a word is to be translated, and stores it. Without an id it is a new one. `change` is what they have
 * changed already.
 */
export function openGlossaryTermEditor(
  state: TermListState,
  config: TranslatorConfig,
  known: GlossaryTerm | Partial<Omit<GlossaryTerm, 'id'>> = {},
  change: Partial<GlossaryTerm> = {},
): Promise<void> {
  // The presence of the key `id` tells a stored word from values that merely fill in a new one.
  // The sheet's title, the id and the fields to compare with all follow from it.
  const stored = 'id' in known ? known : undefined
  const id = stored?.id
  return showEditorSheet(state, {
    title: copyText(stored ? 'ویرایش واژه' : 'واژهٔ تازه'),
    draft: startTerm(config.targetLanguages, { ...known, ...change }),
    // Compares with the word as it was stored, before `change`. When the card's switch opens the
    // editor, the draft already has `isKept: false` while these fields still say
    // `do_not_translate: true`, so the switch counts as a change too.
    save: (edited) => state.save(editedFields(edited), id, stored && termFields(stored)),
    build: (draft, save) => <GlossaryTermEditor {...{ draft, config, state, id, save }} />,
  })
}

interface GlossaryTermEditorProps {
  draft: EditedTerm
  config: TranslatorConfig
  state: TermListState
  id: string | undefined
  save: (edited: EditedTerm) => void
}

function GlossaryTermEditor({ draft, config, state, id, save }: GlossaryTermEditorProps) {
  // Hides the imported `copyText` of the same name, which is for `openGlossaryTermEditor`: that is
  // no component and can't call hooks.
  const copyText = useCopyText()
  const [edited, setEdited] = useEditorDraft(draft)
  // Empty until the first submit, so an untouched form shows no errors. Typing doesn't check
  // again; a message stays until the next submit.
  const [problem, setProblem] = useState<ReturnType<typeof termProblem>>({})
  // A new word has no id yet, so its saving is looked up under `new`.
  const isSaving = useNotifierState(state).changing.has(id ?? 'new')
  const { targetLanguages: languages, glossary } = config
  // Builds on the draft of the current render, so members that change together belong in one call.
  const set = (change: Partial<EditedTerm>) => setEdited({ ...edited, ...change })

  const submit = () => {
    // `termProblem` names one field at a time, so the user is led from one missing thing to the
    // next. An empty result is set as well, which clears the last message.
    const found = termProblem(edited)
    setProblem(found)
    if (Object.keys(found).length === 0) save(edited)
  }
  const errorOf = (member: keyof EditedTerm) => problem[member] && copyText(problem[member])
  // Goes through `withLanguage` instead of `set`, since choosing one side may have to move the
  // other.
  const language = (side: 'sourceLanguage' | 'targetLanguage', label: string) => (
    <OptionSelect
      label={label}
      options={languages}
      selected={edited[side]}
      onSelect={(key) => setEdited(withLanguage(edited, side, key, languages))}
      error={errorOf(side)}
      data-testid={`glossary-${side}`}
    />
  )
  // `||` turns a limit of 0 into no limit, just as a missing glossary does.
  const word = (member: 'sourceTerm' | 'targetTerm', label: string) => (
    <ProseField
      label={label}
      value={edited[member]}
      onChange={(text) => set({ [member]: text })}
      maxLength={glossary?.termMaxChars || undefined}
      error={errorOf(member)}
      data-testid={`glossary-${member}`}
    />
  )

  // Keeping a word hides the field of its translation but leaves the text in the draft, so it is
  // back when the switch is turned off again; `editedFields` is what drops it. The brand can be
  // chosen for a new word only, and only where the tool has brand profiles.
  return (
    <Column gap={16}>
      <EqualColumns columns={() => 2}>
        {language('sourceLanguage', copyText('از'))}
        {language('targetLanguage', copyText('به'))}
      </EqualColumns>
      {word('sourceTerm', copyText('واژه در متن اصلی'))}
      <SwitchLine
        title={copyText('ترجمه نشود (همان‌طور بماند)')}
        subtitle={copyText('برای نام برند، محصول یا اصطلاحی که باید دست‌نخورده بماند')}
        checked={edited.isKept}
        onChange={(isKept) => set({ isKept })}
        data-testid="glossary-do-not-translate"
      />
      {!edited.isKept && word('targetTerm', copyText('ترجمهٔ دلخواه'))}
      <SwitchLine
        title={copyText('حساس به حروف بزرگ و کوچک')}
        checked={edited.isCaseSensitive}
        onChange={(isCaseSensitive) => set({ isCaseSensitive })}
      />
      <SwitchLine title={copyText('فعال')} checked={edited.isEnabled} onChange={(isEnabled) => set({ isEnabled })} />
      {id === undefined && config.features.has('brand_profiles') && (
        <BrandSelect
          label={copyText('فقط برای برند')}
          noneLabel={copyText('همهٔ ترجمه‌ها')}
          selected={edited.brandId}
          onSelect={(brandId) => set({ brandId })}
          data-testid="glossary-brand"
        />
      )}
      <ProseField
        label={copyText('یادداشت (اختیاری)')}
        maxLines={4}
        value={edited.notes}
        onChange={(notes) => set({ notes })}
        data-testid="glossary-notes"
      />
      <AppButton
        label={copyText('ذخیره')}
        icon={CheckIcon}
        loading={isSaving}
        onPress={submit}
        data-testid="glossary-save"
      />
    </Column>
  )
}
