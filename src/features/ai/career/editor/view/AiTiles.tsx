/*
 * Offers the AI actions that work on the resume as a whole, one tile for each that is allowed.
 * `AiTiles` decides which tiles appear and what a press does; `AiTile` draws one and reads from
 * the shared state whether it is running or has to wait. Writing, reviewing and translating start
 * a run on the editor state, while targeting leads to another page.
 */
import { ListChecks, PenLine, Target } from 'lucide-react'
import { useNavigator } from '#core/navigation/react.tsx'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { optionLabel } from '#features/ai/hub/tools/tool-option.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { AiIcon, type IconDrawing, LanguagesIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { SectionHeader } from '#ui/rows/SectionHeader.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { Text } from '#ui/text/Text.tsx'
import { ActionEstimate } from '../../ActionEstimate.tsx'
import { jobTargetingLocation } from '../../locations.ts'
import { type EditorViewProps, useAiActions, useIsBusy } from './editor-view.ts'

/** What the AI does with the whole resume. */
export function AiTiles({ state, resume }: EditorViewProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { config } = useNotifierState(state)
  // Permission by action key. Translating and targeting need their feature switched on in `config`
  // as well.
  const can = useAiActions(state)
  const { features, languages } = config
  // The first language that isn't the resume's own: with `fa` and `en` on offer, a resume in `fa`
  // gets `en`. When there is no other, this is undefined and the translation tile is left out.
  const other = languages.find(({ key }) => key !== resume.language)
  // Spread into each tile, so that the tiles differ just in what is written out for them.
  const parts = { state, resume }
  // Without this the section header would stand above an empty column. It comes after the hooks,
  // since React needs them called in the same order on each render.
  if (!config.actions.some(({ key }) => can(key))) return null
  return (
    <Column gap={10}>
      <SectionHeader icon={AiIcon} title={copyText('هوش مصنوعی')} padding={0} />
      {can('write') && (
        <AiTile
          {...parts}
          action="write"
          icon={PenLine}
          text={copyText('متن رزومه را از اطلاعات شما حرفه‌ای می‌نویسد؛ چیزی به سوابقتان اضافه نمی‌کند.')}
          hasPrice
          onPress={() => void state.runResumeAction('write')}
        />
      )}
      {can('review') && (
        <AiTile
          {...parts}
          action="review"
          icon={ListChecks}
          text={copyText('وضعیت هر بخش با پیشنهادهای نگارشی کوتاه.')}
          hasPrice
          onPress={() => void state.runResumeAction('review')}
        />
      )}
      {can('translate') && features.has('translation') && other && (
        <AiTile
          {...parts}
          action="translate"
          icon={LanguagesIcon}
          text={copyText('نسخهٔ {l} از همین اطلاعات، به‌عنوان رزومه‌ای جدا.', { l: other.label })}
          hasPrice
          onPress={() => void state.runResumeAction('translate', undefined, { target_language: other.key })}
        />
      )}
      {can('target') && features.has('job_targeting') && (
        <AiTile
          {...parts}
          action="target"
          icon={Target}
          text={copyText('رزومهٔ هدفمند برای یک آگهی شغلی، به‌عنوان رزومه‌ای جدا.')}
          onPress={() => void navigator.push(jobTargetingLocation(resume.id))}
        />
      )}
    </Column>
  )
}

interface AiTileProps extends Pick<EditorViewProps, 'state' | 'resume'> {
  /**
   * The key of the action, which must match the one in `config.actions`. It finds the label and
   * the estimate, forms the test id, and is compared with the running action to place the spinner.
   */
  action: string
  icon: IconDrawing
  text: string
  /**
   * Left out for targeting, whose press just opens a page and starts no run here, so no estimate
   * is shown.
   */
  hasPrice?: boolean
  onPress: () => void
}

function AiTile({ state, resume, action, icon, text, hasPrice = false, onPress }: AiTileProps) {
  const { config } = useNotifierState(state)
  // Names the action under way, so the spinner lands on one tile while `isBusy` disables them all.
  const running = useNotifierState(state.actions).action
  const isBusy = useIsBusy(state)
  return (
    <AppCard padding={14} onPress={onPress} disabled={isBusy} data-testid={`ai-${action}`}>
      <Row gap={12} align="start">
        {running === action ? <RunningBadge /> : <IconBadge icon={icon} size={44} />}
        <Column grow gap={4}>
          <Text type="heading-6">{optionLabel(config.actions, action)}</Text>
          <Text type="body-3" color="text-secondary" lineHeight={1.7}>
            {text}
          </Text>
          {hasPrice && <ActionEstimate config={config} action={action} resumeId={resume.id} />}
        </Column>
      </Row>
    </AppCard>
  )
}

/**
 * Takes the same 44 by 44 space as the `IconBadge` it replaces, so the text beside it doesn't move
 * when a run starts or ends.
 */
const RunningBadge = () => (
  <span style={{ display: 'grid', flex: 'none', placeItems: 'center', inlineSize: 44, blockSize: 44 }}>
    <Spinner size={22} stroke={2} />
  </span>
)
