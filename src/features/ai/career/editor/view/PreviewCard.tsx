/*
 * Shows the resume as a printed page, with buttons for the full-screen view and for another
 * template. The page comes from `state.preview`, whose loading is started elsewhere; here it is
 * just read, and loaded again when the user asks for a retry. A spinner fills the card while there
 * is neither a page nor an error.
 */
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { HtmlPage } from '#ui/html/HtmlPage.tsx'
import { FullScreenIcon, LayersIcon, RetryIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { type EditorViewProps, useIsBusy, useTemplateChoice } from './editor-view.ts'
import styles from './PreviewCard.module.css'
import { changeTemplate } from './resume-edits.tsx'
import { showFullPreview } from './show-full-preview.tsx'

/** How the resume will be printed. */
export function PreviewCard({ state, resume }: EditorViewProps) {
  const copyText = useCopyText()
  const container = useContainer()
  // The preview hands back its earlier page after an `ApiException`, so a failed refresh of that
  // kind leaves the old page standing instead of the retry button.
  const { value: html, error } = useNotifierState(state.preview)
  const isBusy = useIsBusy(state)
  // Undefined when there is no choice to offer, which drops the template button and leaves a
  // single column.
  const templates = useTemplateChoice({ state, resume })
  // No page, no press. Being busy doesn't block this one, unlike changing the template, because it
  // only shows the HTML already read.
  const open = html ? () => void showFullPreview(container, html) : undefined
  return (
    <Column gap={12}>
      <div className={styles.card} data-testid="resume-preview">
        {html && <HtmlPage html={html} />}
        {!html && !error && <Spinner />}
        {error !== undefined && (
          <AppButton
            variant="ghost"
            fullWidth={false}
            icon={RetryIcon}
            label={copyText('تلاش دوباره')}
            onPress={() => void state.preview.load()}
          />
        )}
      </div>
      <EqualColumns columns={() => (templates ? 2 : 1)}>
        <AppButton
          variant="secondary"
          icon={FullScreenIcon}
          label={copyText('تمام‌صفحه')}
          onPress={open}
          data-testid="resume-full-preview"
        />
        {templates && (
          <AppButton
            variant="secondary"
            icon={LayersIcon}
            label={copyText('قالب')}
            onPress={isBusy ? undefined : () => void changeTemplate(state, resume, templates)}
            data-testid="resume-template"
          />
        )}
      </EqualColumns>
    </Column>
  )
}
