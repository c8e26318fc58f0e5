import { wrapLtrRuns } from '#core/ltr-runs.ts'
import type { Container } from '#core/state/container.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { NumberBadge } from '#features/ai/hub/parts/NumberBadge.tsx'
import { optionLabel } from '#features/ai/hub/tools/tool-option.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { relativeTimeText } from '#ui/format/dates.ts'
import { Column } from '#ui/layout/Column.tsx'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { Communication } from '../communication.ts'
import type { CommunicationConfig } from '../communication-config.ts'
import type { CommunicationWriterScreenState } from '../communication-writer-screen-state.ts'

/** Lets the user bring back an earlier version. */
export async function openVersions(container: Container, state: CommunicationWriterScreenState, open: Communication) {
  const version = await showUserSheet<number>(container, {
    title: copyText('نسخهها'),
    build: (close) => <CommunicationVersionsList open={open} config={state.state.config} onRestore={close} />,
  })
  if (version !== undefined) void state.restoreVersion(version)
}

interface CommunicationVersionsListProps {
  open: Communication
  config: CommunicationConfig
  onRestore: (version: number) => void
}

function CommunicationVersionsList({ open, config, onRestore }: CommunicationVersionsListProps) {
  const copyText = useCopyText()
  const { languages } = config
  return (
    <Column>
      {open.versions.map(({ version, label, summary, language, createdAt }) => {
        const isCurrent = version === open.version
        const title = [label || copyText('نسخه'), summary !== label && summary]
        const details = [
          languages.length > 1 && language && optionLabel(languages, language),
          createdAt && relativeTimeText(createdAt),
        ]
        return (
          <ActionRow
            key={version}
            leading={<NumberBadge number={version} muted={!isCurrent} />}
            title={wrapLtrRuns(title.filter(Boolean).join(' · '))}
            subtitle={wrapLtrRuns(details.filter(Boolean).join(' · '))}
            trailing={
              isCurrent ? (
                <Text type="label-2" color="readable-accent">
                  {copyText('نسخهٔ فعلی')}
                </Text>
              ) : (
                <AppButton
                  variant="ghost"
                  fullWidth={false}
                  label={copyText('بازگردانی')}
                  onPress={() => onRestore(version)}
                  data-testid={`restore-${version}`}
                />
              )
            }
            data-testid={`version-${version}`}
          />
        )
      })}
    </Column>
  )
}
