/*
 * Lets the user give a text, files and links for the writing to rest on, showing only the fields
 * whose kind of input the tool takes. The text and the links go straight into the screen's form
 * through `state.fill`. Files go through `state.files`, which edits the list in that same form, so
 * the form stays the one place that holds all sources. Picking a file here does not send it:
 * `SourceFiles` uploads the list later, when a run asks for it.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { statusOf } from '#features/ai/hub/actions/file-status.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { fileLimitsText } from '#features/ai/hub/runs/file-limits.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { AddIcon, BookIcon, DeleteIcon, DocumentIcon, Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Expander } from '#ui/rows/Expander.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { WriterViewProps } from '../research-writer-screen-state.ts'
import { maxLinksOf } from './start-form.ts'

/**
 * A kind is accepted if one of the tool's input types has it as its key, so a tool with an empty
 * list accepts none.
 */
const acceptsInput = ({ inputTypes }: AiToolDefinition, kind: string) => inputTypes.some(({ key }) => key === kind)

/** The user's own sources: a text, files and links. */
export function SourcesCard({ tool, config, state }: WriterViewProps) {
  const copyText = useCopyText()
  const { form } = useNotifierState(state)
  // A tool that takes none of the three kinds gets no card, rather than an expander with nothing
  // but its explanation. The hooks stand above this return because React needs them called in the
  // same order on each render.
  if (!['text', 'file', 'url'].some((kind) => acceptsInput(tool, kind))) return null
  return (
    <AppCard padding={{ x: 16, y: 6 }}>
      <Expander
        open={state.hasHandOff}
        data-testid="writing-sources"
        title={
          <Row gap={8}>
            <Icon icon={BookIcon} size={20} color="readable-accent" />
            <Text type="heading-6">{copyText('منابع شما (اختیاری)')}</Text>
          </Row>
        }
      >
        <Column gap={14} padding={{ bottom: 10 }}>
          <Text type="body-3" color="text-muted" lineHeight={1.7}>
            {copyText('متن، فایل یا لینکی که نوشته باید بر پایهٔ آن باشد؛ به آن‌ها با شماره ارجاع داده می‌شود.')}
          </Text>
          {acceptsInput(tool, 'text') && (
            <ProseField
              label={copyText('متن منبع')}
              hint={copyText('متن را اینجا بگذارید')}
              value={form.sourceText}
              onChange={(sourceText) => state.fill({ sourceText })}
              minLines={3}
              maxLines={10}
              data-testid="writing-source-text"
            />
          )}
          {acceptsInput(tool, 'file') && <SourceFileList config={config} state={state} />}
          {acceptsInput(tool, 'url') && (
            <AppTextField
              label={copyText('لینک‌های منبع')}
              note={copyText('هر لینک در یک خط؛ حداکثر {n} لینک', { n: maxLinksOf(config) })}
              hint="https://…"
              dir="ltr"
              value={form.links}
              onChange={(links) => state.fill({ links })}
              maxLines={5}
              keepsDigits
              inputMode="url"
              autoCapitalize="none"
              data-testid="writing-links"
            />
          )}
        </Column>
      </Expander>
    </AppCard>
  )
}

/**
 * The list shown is the form's own, so a file that is added or removed appears here once
 * `SourceFiles` has changed the form.
 */
function SourceFileList({ config, state }: Pick<WriterViewProps, 'config' | 'state'>) {
  const copyText = useCopyText()
  const { files } = useNotifierState(state).form
  // `SourceFiles` publishes a status together with the list it was sent for, so the present list
  // is handed over beside it. When no status comes back, the file limits are shown in its place.
  const status = statusOf(files, useNotifierState(state.files))
  // During an action both removing and adding lose their handlers, so the list can't be changed
  // from here under a run that is using it.
  const isBusy = useNotifierState(state.actions).action !== undefined
  // A `maxFiles` of 0 doesn't count as full. With a maximum of 3, the third file makes 3 >= 3 true
  // and the add button stops working.
  const isFull = config.maxFiles > 0 && files.length >= config.maxFiles
  return (
    <Column gap={4}>
      {files.map((file, index) => (
        <Row key={index} gap={8}>
          <Icon icon={DocumentIcon} size={20} color="text-secondary" />
          <Text lines={1} style={{ flex: 1 }}>
            {wrapLtrRuns(file.name)}
          </Text>
          <IconButton
            icon={DeleteIcon}
            size={20}
            color="danger"
            label={copyText('حذف')}
            onPress={isBusy ? undefined : () => state.files.remove(files, file)}
          />
        </Row>
      ))}
      <AppButton
        variant="ghost"
        fullWidth={false}
        icon={AddIcon}
        label={copyText('افزودن فایل')}
        onPress={isBusy || isFull ? undefined : () => void state.files.pickSourceFiles()}
        data-testid="writing-add-file"
      />
      <Text type="body-3" color="text-muted" role="status">
        {status ?? fileLimitsText(state.files.limits, copyText)}
      </Text>
    </Column>
  )
}
