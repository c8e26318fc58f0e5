import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { NumberBadge } from '#features/ai/hub/result/NumberBadge.tsx'
import { chooseFromHistory } from '#features/ai/hub/texts/choose-from-history.ts'
import { VersionRow } from '#features/ai/hub/texts/VersionRow.tsx'
import { optionLabel } from '#features/ai/hub/tools/tool-option.ts'
import { relativeTimeText } from '#ui/format/dates.ts'
import { Column } from '#ui/layout/Column.tsx'
import type { Communication } from '../communication.ts'
import type { CommunicationConfig } from '../communication-config.ts'
import type { CommunicationWriterScreenState } from '../communication-writer-screen-state.ts'

/** Lets the user bring back an earlier version. */
export const openVersions = (state: CommunicationWriterScreenState, open: Communication) =>
  chooseFromHistory<number>(state, {
    title: copyText('نسخهها'),
    build: (choose) => <CommunicationVersionsList open={open} config={state.state.config} onRestore={choose} />,
    open: (version) => state.restoreVersion(version),
  })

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
          <VersionRow
            key={version}
            version={version}
            isCurrent={isCurrent}
            leading={<NumberBadge number={version} muted={!isCurrent} />}
            title={wrapLtrRuns(title.filter(Boolean).join(' · '))}
            subtitle={wrapLtrRuns(details.filter(Boolean).join(' · '))}
            restoreLabel={copyText('بازگردانی')}
            onRestore={onRestore}
          />
        )
      })}
    </Column>
  )
}
