/*
 * Lays out the editable texts: the summary, a card for each job and project, and the skill groups.
 * Which jobs and projects there are, with their titles, comes from the resume document, while the
 * text in each input comes from the state's `typed` map. The two meet in field paths such as
 * `experience/a/bullets`, whose first segment names the section that is saved. AI buttons stand
 * beside the inputs and address the same section and `ref`.
 */
import { type JsonMap, readBoolField, readStringField, readStringOrNull } from '#core/api/json.ts'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { formatYearMonthRange } from '#ui/format/dates.ts'
import { Column } from '#ui/layout/Column.tsx'
import { SectionTitle } from '#ui/rows/SectionHeader.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { inOwnDirection } from '#ui/text/in-own-direction.ts'
import { Text } from '#ui/text/Text.tsx'
import { itemsOf, skillGroupsIn } from '../resume-fields.ts'
import type { EditorViewProps } from '../view/editor-view.ts'
import { PartActions } from './PartActions.tsx'
import { Questions } from './Questions.tsx'
import { ResumeField } from './ResumeField.tsx'

/** The texts of the resume, to be changed by hand or by the AI. */
export function ResumeSections(props: EditorViewProps) {
  const copyText = useCopyText()
  // Read from the document as last shown, so an entry that an update from the profile adds gets
  // its card once the new version arrives.
  const experience = itemsOf(props.resume, 'experience')
  const projects = itemsOf(props.resume, 'projects')
  return (
    <Column gap={12}>
      <Column gap={2}>
        <SectionTitle title={copyText('ویرایش بخش‌ها')} padding={0} />
        <Text type="body-3" color="text-muted" onPage>
          {copyText('تغییرها خودکار ذخیره می‌شوند.')}
        </Text>
      </Column>
      <AppCard padding={16} data-testid="edit-summary">
        <Column gap={14}>
          <Text type="heading-5">{copyText('خلاصهٔ حرفه‌ای')}</Text>
          <ResumeField
            {...props}
            field="summary"
            hint={copyText('خلاصه‌ای کوتاه از سوابق و توانایی‌ها')}
            minLines={3}
            data-testid="edit-summary-text"
          />
          <PartActions {...props} part={{ section: 'summary' }} actions={[]} />
        </Column>
      </AppCard>
      {experience.length > 0 && (
        <Column gap={12} data-testid="edit-experience">
          {experience.map((item, index) => (
            <ExperienceCard key={readStringField(item, 'ref') || index} {...props} item={item} />
          ))}
        </Column>
      )}
      {projects.length > 0 && (
        <Column gap={12} data-testid="edit-projects">
          {projects.map((item, index) => (
            <ProjectCard key={readStringField(item, 'ref') || index} {...props} item={item} />
          ))}
        </Column>
      )}
      <SkillsCard {...props} />
    </Column>
  )
}

/**
 * The entry is raw JSON, so the cards read it field by field with the JSON helpers.
 */
interface ItemCardProps extends EditorViewProps {
  item: JsonMap
}

/**
 * One job: its heading can't be edited here, its bullets can, as one text with a line for each.
 */
function ExperienceCard({ item, ...props }: ItemCardProps) {
  const copyText = useCopyText()
  const ref = readStringField(item, 'ref')
  // The state holds questions for one job at a time, so asking about a second job moves the card
  // there.
  const { questions } = useNotifierState(props.state)
  // Empty parts are dropped before joining, so a job with a role but no company shows the role
  // without a stray dot.
  const title = [readStringField(item, 'role'), readStringField(item, 'company')].filter(Boolean).join(' · ')
  const period = formatYearMonthRange(
    readStringOrNull(item, 'start'),
    readStringOrNull(item, 'end'),
    readBoolField(item, 'is_current'),
  )
  // The path in `field` must match the key under which the state keeps the text, or the input
  // renders nothing. The AI buttons need a `ref`, because the run is told by it which job to work
  // on and its questions find their way back to this card by it.
  return (
    <AppCard padding={16} data-testid={`experience-${ref}`}>
      <Column gap={14}>
        <Column gap={2}>
          <Text type="heading-5">{inOwnDirection(title)}</Text>
          {period && (
            <Text type="body-3" color="text-muted">
              {period}
            </Text>
          )}
        </Column>
        <ResumeField
          {...props}
          field={`experience/${ref}/bullets`}
          label={copyText('کارها و دستاوردها (هر خط یک مورد)')}
          minLines={3}
          data-testid={`edit-bullets-${ref}`}
        />
        {ref && (
          <PartActions
            {...props}
            part={{ section: 'experience', ref }}
            actions={['improve_experience', 'achievement_questions']}
          />
        )}
        {questions?.ref === ref && <Questions id={ref} texts={questions.texts} />}
      </Column>
    </AppCard>
  )
}

/**
 * One project, built like a job card but with a single description and no questions.
 */
function ProjectCard({ item, ...props }: ItemCardProps) {
  const copyText = useCopyText()
  // Names the text field, the test ids and the part for the AI; an entry without one gets no AI
  // buttons.
  const ref = readStringField(item, 'ref')
  return (
    <AppCard padding={16} data-testid={`project-${ref}`}>
      <Column gap={14}>
        <Text type="heading-5">{inOwnDirection(readStringField(item, 'name'))}</Text>
        <ResumeField
          {...props}
          field={`projects/${ref}/description`}
          label={copyText('توضیح پروژه')}
          minLines={2}
          data-testid={`edit-description-${ref}`}
        />
        {ref && <PartActions {...props} part={{ section: 'projects', ref }} actions={['improve_project']} />}
      </Column>
    </AppCard>
  )
}

/**
 * Name and skills of each group, edited as two texts; the AI buttons below work on the whole
 * section.
 */
function SkillsCard(props: EditorViewProps) {
  const copyText = useCopyText()
  const { typed } = useNotifierState(props.state)
  // Groups are found in the typed fields and go by position, not by a `ref`: the first has
  // `skills/0/name` and `skills/0/items`. Its skills are one text joined with the Persian comma,
  // such as `Figma، Git`.
  const groups = skillGroupsIn(typed)
  // Without a group there is nothing to edit or organize, so the card goes too, with its AI
  // button.
  if (groups.length === 0) return null
  return (
    <AppCard padding={16} data-testid="edit-skills">
      <Column gap={20}>
        <Column gap={2}>
          <Text type="heading-5">{copyText('مهارت‌ها')}</Text>
          <Text type="body-3" color="text-muted">
            {copyText('مهارت‌ها از پروفایل شغلی می‌آیند.')}
          </Text>
        </Column>
        {groups.map((index) => (
          <Column key={index} gap={12}>
            <ResumeField
              {...props}
              field={`skills/${index}/name`}
              label={copyText('نام گروه')}
              maxLines={1}
              data-testid={`edit-group-name-${index}`}
            />
            <ResumeField
              {...props}
              field={`skills/${index}/items`}
              label={copyText('مهارت‌ها (با ویرگول جدا کنید)')}
              data-testid={`edit-group-items-${index}`}
            />
          </Column>
        ))}
        <PartActions {...props} part={{ section: 'skills' }} actions={['organize_skills']} />
      </Column>
    </AppCard>
  )
}
