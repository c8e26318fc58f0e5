/*
 * Builds the menu of actions on the whole resume. Which entries it holds follows from whether the
 * resume is written, whether it has content, its language, its versions and the templates on
 * offer; an entry that doesn't apply is false in the list. Deleting has no such condition, so it
 * remains in the menu during generation.
 */
import { SpellCheck } from 'lucide-react'
import { useNavigator } from '#core/navigation/react.tsx'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { showVersions } from '#features/ai/hub/texts/show-versions.tsx'
import { DeleteIcon, EditIcon, HistoryIcon, LayersIcon, SettingsIcon } from '#ui/icons.tsx'
import { ActionMenuButton } from '#ui/overlays/ActionMenuButton.tsx'
import { type EditorViewProps, useTemplateChoice } from './editor-view.ts'
import { changeSettings, changeTemplate, fixSpelling, renameResume } from './resume-edits.tsx'

/** What can be done with the resume as a whole. Nobody has to wait until it is written to delete it. */
export function ResumeMenu({ state, resume }: EditorViewProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  // Any running action disables the menu button. A resume still being generated doesn't do so by
  // itself, which keeps deletion within reach.
  const { action } = useNotifierState(state.actions)
  const templates = useTemplateChoice({ state, resume })
  // True for a failed resume too, so its earlier versions can still be opened even if it has no
  // content.
  const isWritten = resume.status !== 'generating'
  // Content that is already there while generating doesn't count, so the editing entries wait for
  // the end.
  const hasContent = isWritten && resume.hasContent
  const remove = async () => {
    // Leaves the page only once the deletion has succeeded; otherwise the user stays with the
    // resume.
    if (await state.deleteResume()) navigator.back()
  }
  return (
    <ActionMenuButton
      label={copyText('گزینه‌ها')}
      disabled={action !== undefined}
      data-testid="resume-menu"
      actions={[
        hasContent &&
          templates !== undefined && {
            label: copyText('تغییر قالب'),
            icon: LayersIcon,
            // The check for undefined above also narrows the type, so `changeTemplate` gets a real
            // choice.
            onPress: () => void changeTemplate(state, resume, templates),
            'data-testid': 'menu-template',
          },
        hasContent && {
          label: copyText('تنظیمات رزومه'),
          icon: SettingsIcon,
          onPress: () => void changeSettings(state, resume),
          'data-testid': 'menu-settings',
        },
        hasContent &&
          resume.language === 'fa' && {
            label: copyText('اصلاح نگارشی'),
            icon: SpellCheck,
            // Offered for Persian resumes alone.
            onPress: () => void fixSpelling(state),
            'data-testid': 'menu-spelling',
          },
        isWritten &&
          resume.versions.length > 0 && {
            label: copyText('نسخه‌ها'),
            icon: HistoryIcon,
            // Passed as a function, so whether everything is stored is asked when it matters and
            // not when the menu is drawn.
            onPress: () => void showVersions(state, resume, () => state.isAllStored()),
            'data-testid': 'menu-versions',
          },
        hasContent && {
          label: copyText('تغییر نام'),
          icon: EditIcon,
          onPress: () => void renameResume(state, resume),
          'data-testid': 'menu-rename',
        },
        {
          label: copyText('حذف رزومه'),
          icon: DeleteIcon,
          danger: true,
          onPress: () => void remove(),
          'data-testid': 'menu-delete',
        },
      ]}
    />
  )
}
