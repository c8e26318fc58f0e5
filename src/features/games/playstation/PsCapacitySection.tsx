/*
 * Puts together the capacity step: header with the guide button, grid of cards, text on the chosen
 * capacity, helper and delivery time. All choices go to the form's selectCapacity and come back
 * through the selection prop, so this component holds no choice itself. The helper's pick also
 * brings the grid into view, because its button sits below the cards.
 */
import { useRef } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { reveal } from '#ui/effects/reveal.ts'
import { HelpIcon, Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { showAppBottomSheet } from '#ui/overlays/app-bottom-sheet.ts'
import { Text } from '#ui/text/Text.tsx'
import { CapacityGuideSheet } from './CapacityGuideSheet.tsx'
import { PsCapacityGrid } from './PsCapacityGrid.tsx'
import { PsCapacityHelper } from './PsCapacityHelper.tsx'
import { PsDeliveryPill } from './PsDeliveryPill.tsx'
import { PsStepHeader } from './PsStepHeader.tsx'
import type { PlayStationGameState } from './playstation-game-state.ts'
import type { PsCapacityInfo } from './ps-capacity-info.ts'
import type { PsSelection } from './ps-selection.ts'

interface PsCapacitySectionProps {
  info: PsCapacityInfo
  selection: PsSelection
  form: PlayStationGameState
}

/** The step in which the buyer chooses how much of an account to take. */
export function PsCapacitySection({ info, selection, form }: PsCapacitySectionProps) {
  const copyText = useCopyText()
  // Set while the section is mounted; reveal reads it at the moment of a pick.
  const grid = useRef<HTMLDivElement>(null)
  const { options, option, console, edition } = selection
  // Undefined with no option chosen or no text stored for it, and the paragraph is then left out.
  const blurb = option && info.blurbs.get(option.capacity)
  // For the helper only. A press on a card calls selectCapacity directly, as the buyer is already
  // looking at the grid.
  const pick = (capacity: string) => {
    form.selectCapacity(capacity)
    reveal(grid.current, 'center')
  }
  const openGuide = () =>
    void showAppBottomSheet({
      title: copyText('تفاوت ظرفیت‌های اکانت پلی‌استیشن چیست؟'),
      // The sheet draws the info and options of the render in which it was opened.
      build: () => <CapacityGuideSheet info={info} options={options} />,
    })
  // The helper's key holds console and edition id, so a change of either mounts a new helper and
  // drops the old answers, which were given for other options. Going from "ps-helper-PS5-a" to
  // "ps-helper-PS4-a" clears both questions. The guide button appears only when there are rows to
  // compare.
  return (
    <section>
      <PsStepHeader
        number="۳"
        title={copyText('ظرفیت')}
        action={
          info.comparison.length > 0 && (
            <button type="button" data-testid="ps-guide-open" style={{ minBlockSize: 44 }} onClick={openGuide}>
              <Row gap={6}>
                <Icon icon={HelpIcon} size={18} color="readable-accent" />
                <Text type="label-2" weight={700} color="readable-accent">
                  {copyText('راهنمای انتخاب ظرفیت')}
                </Text>
              </Row>
            </button>
          )
        }
      />
      <Column gap={12}>
        <div ref={grid}>
          <PsCapacityGrid
            options={options}
            info={info}
            selected={option?.capacity}
            onSelect={(capacity) => form.selectCapacity(capacity)}
          />
        </div>
        {blurb && (
          <Text color="text-secondary" data-testid="ps-capacity-blurb">
            {blurb}
          </Text>
        )}
        <PsCapacityHelper
          key={`ps-helper-${console}-${edition?.id}`}
          options={options}
          console={console}
          onPick={pick}
        />
        {info.delivery && <PsDeliveryPill text={info.delivery} />}
      </Column>
    </section>
  )
}
