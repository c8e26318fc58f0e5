/*
 * Shows replacement CTAs as chips under the result and hands the pressed text to `takeCta`. The
 * list comes from the value of the screen state, so the component needs no more than that state
 * and the lock. While locked, the chips stay visible but disabled.
 */
import { ArrowLeftRight } from 'lucide-react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ActionChip } from '#features/ai/hub/result/ActionChip.tsx'
import { Revealed } from '#features/ai/hub/result/Revealed.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { SocialContentScreenState } from '../social-content-screen-state.ts'

/** Other invitations that would fit; a press puts one in place. */
export function CtaAlternatives({ state, isLocked }: { state: SocialContentScreenState; isLocked: boolean }) {
  const copyText = useCopyText()
  const { ctaAlternatives } = useNotifierState(state)
  // Leaves out the heading and the hint too, so they never stand above an empty row. Each text
  // doubles as its React key, so the list must hold no text twice.
  if (ctaAlternatives.length === 0) return null
  return (
    <Revealed>
      <Column gap={8} data-testid="cta-alternatives">
        <Text as="h2" type="heading-6" onPage>
          {copyText('CTA‌های دیگر')}
        </Text>
        <Text type="body-3" color="text-muted" onPage>
          {copyText('روی یکی بزنید تا جای CTA فعلی بنشیند.')}
        </Text>
        <Row wrap gap={8}>
          {ctaAlternatives.map((text, index) => (
            <ActionChip
              key={text}
              icon={ArrowLeftRight}
              label={wrapLtrRuns(text)}
              disabled={isLocked}
              onPress={() => void state.takeCta(text)}
              data-testid={`cta-alternative-${index}`}
            />
          ))}
        </Row>
      </Column>
    </Revealed>
  )
}
