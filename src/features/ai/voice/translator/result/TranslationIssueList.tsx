/*
 * Lists a result's notices and then its issues as toned lines, and draws nothing when neither is
 * left. Codes serve as keys and test ids, and for notices also pick the tone.
 */
import { ToneLine } from '#features/ai/hub/result/ToneLine.tsx'
import { DangerIcon, InfoIcon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import type { TranslationResult } from './translation-result.ts'

interface TranslationIssueListProps {
  result: TranslationResult
  /** The code of notices that show elsewhere. */
  leavesOut?: string
}

/** What the reader should know of a translation, and what may be wrong with it. */
export function TranslationIssueList({ result, leavesOut }: TranslationIssueListProps) {
  // Without `leavesOut` no notice is dropped.
  const notices = result.notices.filter(({ code }) => code !== leavesOut)
  const { issues } = result
  // Counted after the filtering: a result whose one notice is left out and which has no issues
  // gives 0 + 0, and so no empty column with its gap.
  if (notices.length + issues.length === 0) return null
  // Only the notice 'not_certified' is a warning; other notices are information. Issues start at
  // warning and rise to danger when critical. An issue with the details a and b reads as its
  // label, a colon and both details; without details it is the bare label.
  return (
    <Column gap={8}>
      {notices.map(({ code, text }) => (
        <ToneLine
          key={code}
          {...(code === 'not_certified' ? { icon: WarningIcon, tone: 'warning' } : { icon: InfoIcon, tone: 'info' })}
          data-testid={`notice-${code}`}
        >
          {text}
        </ToneLine>
      ))}
      {issues.map(({ code, isCritical, label, details }) => (
        <ToneLine
          key={code}
          {...(isCritical ? { icon: DangerIcon, tone: 'danger' } : { icon: WarningIcon, tone: 'warning' })}
          data-testid={`issue-${code}`}
        >
          {details.length > 0 ? `${label}: ${details.join('، ')}` : label}
        </ToneLine>
      ))}
    </Column>
  )
}
