/*
 * Shows the consent checkbox for the user's own music, the button that picks and sends the file,
 * and a line with the uploaded name or the file limits. The tick is kept in the generator's state,
 * where uploadMusic reads it before it opens the picker, so the box has to be ticked first. Once
 * an upload succeeds, its name arrives here through the project's music settings.
 */
import { readStringOrNull } from '#core/api/json.ts'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { fileLimitsText } from '#features/ai/hub/runs/file-limits.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Checkbox } from '#ui/fields/Checkbox.tsx'
import { AudioFileIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { IvrGeneratorState } from '../ivr-generator-state.ts'
import { musicSettings } from '../records/ivr-project.ts'
import { uploadMusic } from './upload-music.ts'

/** A piece that the user brings, and may play to callers. */
export function OwnMusic({ state }: { state: IvrGeneratorState }) {
  const copyText = useCopyText()
  const { config, hasMusicRights } = useNotifierState(state)
  const { project } = useNotifierState(state.document)
  // The button spins only for 'upload' but loses its press handler during whatever action is
  // running, so an upload can't be started from here while, say, texts are being written.
  const { action } = useNotifierState(state.actions)
  // Null until a piece has been uploaded; then, as with an empty name, the accepted formats and
  // size limit are shown instead.
  const name = readStringOrNull(musicSettings(project), 'upload_name')
  return (
    <Column gap={12}>
      <Row as="label" gap={12} style={{ minBlockSize: 48 }}>
        <Checkbox
          checked={hasMusicRights}
          onChange={({ target }) => state.set({ hasMusicRights: target.checked })}
          data-testid="ivr-music-rights"
        />
        <Text style={{ flex: 1 }}>{copyText('تأیید می‌کنم حق استفادهٔ تجاری از این موسیقی را دارم.')}</Text>
      </Row>
      <AppButton
        variant="secondary"
        icon={AudioFileIcon}
        label={copyText('انتخاب فایل موسیقی')}
        loading={action === 'upload'}
        onPress={action === undefined ? () => void uploadMusic(state) : undefined}
        data-testid="ivr-music-upload"
      />
      <Text type="body-3" color="text-muted" align="center">
        {name
          ? wrapLtrRuns(name)
          : fileLimitsText({ types: config.uploadFormats, maxMb: config.uploadMaxMb }, copyText)}
      </Text>
    </Column>
  )
}
