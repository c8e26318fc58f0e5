/*
 * Draws one resume as a pressable card: a picture, the name, a muted line of details and up to two
 * pills. The picture is the template's sketch where a template is given, else a badge whose icon
 * tells a targeted resume from a plain one. The card keeps no state of its own and leaves what a
 * press does to its parent.
 */
import { Target } from 'lucide-react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { relativeTimeText } from '#ui/format/dates.ts'
import { DocumentIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { cutInOwnDirection } from '#ui/text/in-own-direction.ts'
import { Text } from '#ui/text/Text.tsx'
import type { ResumeTemplate } from '../career-tool-config.ts'
import type { ResumeSummary } from '../resume.ts'
import { resumeName } from '../resume-name.ts'
import { TemplateSketch } from '../TemplateSketch.tsx'

interface ResumeCardProps {
  resume: ResumeSummary
  /** The look that it has, where the tool still offers that. */
  template: ResumeTemplate | undefined
  onPress: () => void
}

export function ResumeCard({ resume, template, onPress }: ResumeCardProps) {
  const copyText = useCopyText()
  const name = resumeName(resume)
  const { id, language, templateName, status, isTargeted, updatedAt } = resume
  // Parts that do not apply stay in the list as false or empty, and the `flatMap` below drops them
  // before joining, so no stray dot is left. An English resume with the template "Classic", not
  // generating and without `updatedAt`, reads "English · Classic".
  const details = [
    language === 'en' ? 'English' : copyText('فارسی'),
    templateName,
    status === 'generating' && copyText('در حال ساخت'),
    updatedAt && relativeTimeText(updatedAt),
  ]
  return (
    <AppCard padding={12} onPress={onPress} data-testid={`resume-${id}`}>
      <Row gap={12}>
        {template ? (
          <TemplateSketch template={template} />
        ) : (
          <IconBadge icon={isTargeted ? Target : DocumentIcon} size={44} />
        )}
        <Column grow gap={2}>
          <Text type="heading-6" lines={2} {...cutInOwnDirection(name)}>
            {name}
          </Text>
          <Text type="body-3" color="text-muted">
            {details.flatMap((part) => (part ? [wrapLtrRuns(part)] : [])).join(' · ')}
          </Text>
        </Column>
        {isTargeted && <TonePill tone="info" label={copyText('هدفمند')} />}
        {status === 'failed' && <TonePill tone="danger" label={copyText('ناموفق')} />}
      </Row>
    </AppCard>
  )
}
