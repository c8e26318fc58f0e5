/*
 * Lays out a reel script in two groups: the script itself with title, hook, scenes and CTA, and
 * then what goes around the filming, such as timing, the post's caption and the lists. Both depend
 * on `PartsEditingContext`, partly through the parts they render: for a reader the hook and the
 * CTA vanish if a scene already says them, while an editor gets both as parts of their own. The
 * figures in the timing line come ready with the script and are only compared here.
 */
import { use } from 'react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { PartsEditingContext } from '#features/ai/hub/result/PartsEditingContext.ts'
import { ToneLine } from '#features/ai/hub/result/ToneLine.tsx'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { ClockIcon, CopyIcon, InfoIcon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { ReelScript } from '../social-content.ts'
import { Hashtags } from './Hashtags.tsx'
import { Keywords } from './Keywords.tsx'
import { SceneCard } from './SceneCard.tsx'
import { SocialPart, type SocialViewProps } from './SocialPart.tsx'
import { SpokenPart } from './SpokenPart.tsx'

interface ReelViewProps extends SocialViewProps {
  reel: ReelScript
}

/** The script, to be read while one films: what is said stands out. */
export function ReelResultView({ reel, ...view }: ReelViewProps) {
  // Hook and CTA get all scenes, not just the first or the last, because their words are looked
  // for in each.
  return (
    <>
      <SocialPart {...view} part="title" isTitle />
      <SpokenPart {...view} part="hook" scenes={reel.scenes} />
      {reel.scenes.map((scene) => (
        <SceneCard key={scene.order} {...view} scene={scene} />
      ))}
      <SpokenPart {...view} part="cta" scenes={reel.scenes} />
    </>
  )
}

/** What helps to film and to publish it. */
export function AboutReel({ reel, ...view }: ReelViewProps) {
  const copyText = useCopyText()
  const { goal, shotList, bRoll, caption, hashtags, keywords, isExample } = reel
  // While editing, the common heading and copy button give way to caption and hashtags as parts to
  // edit. The card then stays even if the post is empty, so that there is a place to fill it in.
  const isEditing = use(PartsEditingContext)
  // A caption "Hi " with the tags "#a" and "#b" gives "Hi", a blank line and "#a #b". If one of
  // the two is empty, the filter also drops the blank line; if both are, the result is '' and a
  // reader gets no card.
  const post = [caption.trim(), hashtags.join(' ')].filter(Boolean).join('\n\n')
  return (
    <>
      <Column gap={8}>
        <Timing reel={reel} />
        {isExample && (
          <ToneLine icon={InfoIcon} tone="info" data-testid="reel-example-note">
            {copyText('این سناریو نمونهٔ اجرایی است؛ تجربهٔ شخصی را فقط اگر واقعی است بگویید.')}
          </ToneLine>
        )}
        {goal.trim() !== '' && (
          <Text type="body-3" color="text-muted" onPage>
            {wrapLtrRuns(copyText('هدف: {g}', { g: goal }))}
          </Text>
        )}
      </Column>
      {(post || isEditing) && (
        <AppCard padding={{ x: 20, y: 16 }} data-testid="reel-post">
          <Column gap={isEditing ? 8 : 16}>
            {!isEditing && (
              <Row flush="end" style={{ marginBlock: -8 }}>
                <Text as="h2" type="heading-6" style={{ flex: 1 }}>
                  {copyText('کپشن پست')}
                </Text>
                <IconButton
                  icon={CopyIcon}
                  size={18}
                  color="readable-accent"
                  label={copyText('کپی {p}', { p: copyText('کپشن پست') })}
                  onPress={() => void view.state.copy(post)}
                  data-testid="reel-copy-post"
                />
              </Row>
            )}
            <SocialPart {...view} part="caption" />
            <SocialPart {...view} part="hashtags">
              <Hashtags tags={hashtags} />
            </SocialPart>
            <Keywords state={view.state} words={keywords} />
          </Column>
        </AppCard>
      )}
      <BulletSection title={copyText('شات‌لیست')} texts={shotList} />
      <BulletSection title="B-roll" texts={bRoll} />
    </>
  )
}

/** More words than fit, or a longer film than wanted; 0 is no limit. */
const isOverBudget = ({ wordBudget, wordCount, duration, estimatedDuration }: ReelScript): boolean =>
  (wordBudget > 0 && wordBudget < wordCount) || (duration > 0 && duration < estimatedDuration)

function Timing({ reel }: { reel: ReelScript }) {
  const copyText = useCopyText()
  const { duration, wordCount, wordBudget, estimatedDuration } = reel
  // With a budget of 80 words, 80 spoken ones are fine and 81 are too many. A film wanted at 30
  // seconds but estimated at 34 is over as well, even if its words fit. With both limits at 0 it
  // is never over.
  const isOver = isOverBudget(reel)
  const line = copyText('مدت {d} ثانیه — گفتار {w} کلمه (مناسب: حدود {b})', {
    d: duration,
    w: wordCount,
    b: wordBudget,
  })
  // Built every time but shown only when over, on a second line under the timing.
  const advice = copyText('گفتار برای این مدت زیاد است (حدود {e} ثانیه)؛ متن صحنه‌ها را کوتاه‌تر کنید.', {
    e: estimatedDuration,
  })
  return (
    <ToneLine icon={isOver ? WarningIcon : ClockIcon} tone={isOver ? 'warning' : 'info'} data-testid="reel-timing">
      {isOver ? `${line}\n${advice}` : line}
    </ToneLine>
  )
}

function BulletSection({ title, texts }: { title: string; texts: readonly string[] }) {
  // An empty list drops the whole card, title included.
  if (texts.length === 0) return null
  return (
    <AppCard padding={{ x: 20, y: 16 }}>
      <Column gap={8}>
        <Text as="h2" type="heading-6">
          {title}
        </Text>
        <ul style={{ display: 'grid', gap: 6, paddingInlineStart: 18, listStyle: 'disc' }}>
          {texts.map((text, index) => (
            <li key={index}>
              <Text lineHeight={1.8}>{wrapLtrRuns(text)}</Text>
            </li>
          ))}
        </ul>
      </Column>
    </AppCard>
  )
}
