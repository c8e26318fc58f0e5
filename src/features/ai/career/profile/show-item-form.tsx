import { copyText } from '#core/theme/copy-text.ts'
import { showEditorSheet } from '#features/ai/hub/texts/editor-sheet.ts'
import { editedOver } from '#features/ai/hub/texts/keep-typed.ts'
import { type CareerFact, factsOf } from '../career-profile.ts'
import { sectionLabel } from '../fact-texts.ts'
import type { CareerProfileState } from './career-profile-state.ts'
import { fieldKindsOf, type ItemDraft, itemDraft, itemOf } from './item-form.ts'
import { ResumeItemForm } from './ResumeItemForm.tsx'

/** Has the user write a new entry, or change one. */
export function showItemForm(state: CareerProfileState, section: string, fact?: CareerFact): Promise<void> {
  const { config } = state.state
  const kinds = fieldKindsOf(config, section)
  const label = sectionLabel(config, section)
  const opened = itemDraft(kinds, fact)
  const latestOf = ({ id }: CareerFact) => factsOf(state.document.state!, section).find((latest) => latest.id === id)
  return showEditorSheet<ItemDraft>(state, {
    title: fact ? label : copyText('افزودن به «{s}»', { s: label }),
    draft: opened,
    save: (edited) => {
      const latest = fact ? itemDraft(kinds, latestOf(fact) ?? fact) : opened
      return state.saveItem(section, itemOf(kinds, editedOver(latest, { opened, edited }), fact?.id))
    },
    build: (draft, save) => (
      <ResumeItemForm {...{ section, config, kinds, draft }} actions={state.actions} onSave={save} />
    ),
  })
}
