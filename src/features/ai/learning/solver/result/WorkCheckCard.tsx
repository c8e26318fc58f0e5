/*
 * Shows the outcome of checking a student's own work. The verdict picks one tone and icon, which
 * colour the card's edge and heading, and the findings follow from the first mistake to the next
 * right step and the strengths. StudyLine draws nothing for null or blank text, so the same layout
 * serves right and wrong work without conditions here.
 */
import { CircleX, ThumbsUp } from 'lucide-react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { toneColors } from '#core/theme/tones.ts'
import { ContinueIcon, Icon, InfoIcon, SuccessIcon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { WorkCheck } from '../../records/solved-question.ts'
import { StudyLine } from '../../text/StudyLine.tsx'

/**
 * One object for two verdicts, so unfinished work looks like partly right work and not like a
 * mistake.
 */
const partlyRight = { tone: 'warning', icon: WarningIcon }
const looks = new Map([
  ['correct', { tone: 'success', icon: SuccessIcon }],
  ['partially_correct', partlyRight],
  ['incomplete', partlyRight],
])

/** Where the student's own work first goes wrong, and how it goes on. */
export function WorkCheckCard({ check }: { check: WorkCheck }) {
  const copyText = useCopyText()
  // The step is compared with null further down, so a step numbered 0 would still be shown. The
  // strengths' texts serve as React keys and therefore have to differ from one another.
  const { verdict, verdictLabel, firstErrorStep, error, explanation, correctNextStep, strengths } = check
  // Any verdict without an entry in the map falls back to the danger look, so a new favourable
  // verdict needs an entry there.
  const { tone, icon } = looks.get(verdict) ?? { tone: 'danger', icon: CircleX }
  const { foreground } = toneColors(tone)
  return (
    <div data-check data-testid="solver-check" style={{ scrollMarginBlock: 12 }}>
      <AppCard padding={16} edge={foreground}>
        <Column gap={12}>
          <Row gap={8}>
            <Icon icon={icon} size={20} color={foreground} />
            <Text as="h2" type="heading-6" color={foreground}>
              {verdictLabel}
            </Text>
          </Row>
          <StudyLine
            icon={CircleX}
            tone="danger"
            label={copyText('اولین اشتباه')}
            text={firstErrorStep === null ? null : copyText('مرحلهٔ {n}', { n: firstErrorStep })}
          />
          <StudyLine icon={CircleX} tone="danger" label={copyText('اشتباه')} text={error} />
          <StudyLine icon={InfoIcon} tone="neutral" label={copyText('توضیح')} text={explanation} />
          <StudyLine icon={ContinueIcon} tone="accent" label={copyText('قدم درست بعدی')} text={correctNextStep} />
          {strengths.map((strength) => (
            <StudyLine key={strength} icon={ThumbsUp} tone="success" text={strength} />
          ))}
        </Column>
      </AppCard>
    </div>
  )
}
