/*
 * Shows a written document together with what can be done to it as a whole: export, older
 * versions, a return to the outline and passing the result on. `DocumentStep` works out who the
 * user is, whether an action is under way and whether the document is still being written, and
 * lets these decide which controls appear or respond. The document comes in as a prop, while the
 * run and the outline are read from the shared `state`, so a document can be shown without a run.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { ContinueInChatButton } from '#features/ai/hub/result/ContinueInChatButton.tsx'
import { HandoffChips } from '#features/ai/hub/result/HandoffChips.tsx'
import { RunFooter } from '#features/ai/hub/result/RunFooter.tsx'
import type { AiToolRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import { showVersions } from '#features/ai/hub/texts/show-versions.tsx'
import { hasAction } from '#features/ai/hub/tools/tool-config.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { DownloadIcon, LayersIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import { exportDocument, isEditedSince, plainTextOf } from '../document-actions.ts'
import { isBeingWritten, type WrittenDocument } from '../records/written-document.ts'
import type { WriterViewProps } from '../research-writer-screen-state.ts'
import { handleSectionAction } from '../section-actions.tsx'
import { WriterSignInCard } from '../WriterSignInCard.tsx'
import { ResearchDocumentView } from './ResearchDocumentView.tsx'

interface DocumentStepProps extends WriterViewProps {
  document: WrittenDocument
}

/** The text, and what can be done with it as a whole. */
export function DocumentStep({ tool, config, state, document }: DocumentStepProps) {
  const copyText = useCopyText()
  // Next steps and the footer need a run and wait until no action is under way. The outline button
  // needs at least one row, and is not offered for research.
  const { outline, run } = useNotifierState(state)
  const isBusy = useNotifierState(state.actions).action !== undefined
  // Versions, rewriting and section actions are for customers only. For others `onAction` is
  // undefined, so the view gets no handler at all.
  const isCustomer = useToolAccess(tool) === 'customer'
  // Editing is blocked both by an action on this screen and by a document that is still being
  // written, since the two can occur apart from each other. The second case also brings up the
  // note that the text will be refreshed.
  const isActive = isBeingWritten(document)
  // The document's id as `key` makes React build the view anew for another document, so nothing
  // held inside it carries over from the one before.
  return (
    <Column gap={20}>
      <ResearchDocumentView
        key={document.id}
        document={document}
        isResearch={config.isResearch}
        paragraphStatuses={config.paragraphStatuses}
        isEditable={!isBusy && !isActive}
        canRewrite={isCustomer && hasAction(config, 'section')}
        onAction={isCustomer ? (action, section) => void handleSectionAction(state, action, section) : undefined}
      />
      <ExportButtons tool={tool} config={config} state={state} document={document} />
      <Row wrap gap={8}>
        {isCustomer && document.versions.length > 0 && (
          <AppButton
            variant="ghost"
            fullWidth={false}
            icon={LayersIcon}
            label={copyText('نسخه‌ها')}
            onPress={isBusy ? undefined : () => void showVersions(state, document)}
            data-testid="document-versions"
          />
        )}
        {!config.isResearch && outline.rows.length > 0 && (
          <AppButton
            variant="ghost"
            fullWidth={false}
            label={copyText('ساختار مقاله')}
            onPress={isBusy ? undefined : () => state.goTo('outline')}
            data-testid="document-outline"
          />
        )}
      </Row>
      {run && !isBusy && <NextSteps tool={tool} config={config} state={state} document={document} run={run} />}
      {isActive && <Text color="text-muted">{copyText('این نوشته در حال ساخت است؛ پس از پایان، تازه می‌شود.')}</Text>}
      {run && !isBusy && <RunFooter tool={tool} run={run} />}
    </Column>
  )
}

function ExportButtons({ tool, config, state, document }: DocumentStepProps) {
  const copyText = useCopyText()
  const isCustomer = useToolAccess(tool) === 'customer'
  // One action at a time: while any is under way, both format buttons lose their handlers. Only
  // the Word button shows a loading state, and only for `export`.
  const { action } = useNotifierState(state.actions)
  // Filtering this fixed list, not the configured one, keeps Word before Markdown whatever order
  // the configuration has, and drops formats that have no button here.
  const formats = (['docx', 'markdown'] as const).filter((format) => config.exportFormats.includes(format))
  // This check comes before the one on `canExport`, so a user who is no customer sees the sign-in
  // card even for a document that can't be exported.
  if (!isCustomer) return <WriterSignInCard config={config} />
  if (!document.canExport || formats.length === 0) return null
  return (
    <Column gap={8}>
      <Text type="heading-6">{copyText('دریافت فایل')}</Text>
      <Row gap={8}>
        {formats.map((format) => (
          <div key={format} style={{ flex: 1 }}>
            <AppButton
              variant={format === 'docx' ? 'primary' : 'secondary'}
              icon={DownloadIcon}
              label={format === 'docx' ? 'Word' : 'Markdown'}
              loading={format === 'docx' && action === 'export'}
              onPress={action === undefined ? () => void exportDocument(state, document, format) : undefined}
              data-testid={`export-${format}`}
            />
          </div>
        ))}
      </Row>
    </Column>
  )
}

/** Where a fresh result can go: into another tool, or into the chat. */
function NextSteps({ tool, state, document, run }: DocumentStepProps & { run: AiToolRun }) {
  const copyText = useCopyText()
  // A guest gets the chat button whatever the run says; others get it only if the run has
  // `continueInChat`. The handoff chips depend on the run's own list instead, and are given the
  // document's text besides the run.
  const isGuest = useToolAccess(tool) === 'guest'
  return (
    <Column gap={12}>
      {run.handoffs.length > 0 && (
        <Column gap={8}>
          <Text type="heading-6">{copyText('ادامه با ابزار دیگر')}</Text>
          <Row wrap gap={8}>
            <HandoffChips
              slug={tool.slug}
              run={run}
              text={plainTextOf(document)}
              standsAlone={isEditedSince(run, document)}
            />
          </Row>
        </Column>
      )}
      {(isGuest || run.continueInChat) && (
        <ContinueInChatButton tool={tool} actions={state.actions} runId={run.runId} />
      )}
    </Column>
  )
}
