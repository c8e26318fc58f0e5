/*
 * Shows how many codes of an offer are in each state, a button to add more, and the recent codes
 * with boxes to pick those to take off sale. The offer carries the server's data, the state says
 * what is ticked and whether work is under way, and the page object carries out the actions. A
 * tick goes to page.toggleCode and comes back through state.selected, which page.voidCodes then
 * works on. While the state is busy, adding, ticking and withdrawing are all switched off.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { PartTitle } from '#features/market/parts/PartTitle.tsx'
import { StatTile, StatTileRow } from '#features/market/parts/StatTile.tsx'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Checkbox } from '#ui/fields/Checkbox.tsx'
import { formatJalaliLongDateTime } from '#ui/format/dates.ts'
import { AddIcon, BlockedIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { MonoCopyText } from '#ui/rows/MonoCopyText.tsx'
import { ToneChip } from '#ui/rows/ToneChip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { canVoid, codeStatus } from './code-status.ts'
import type { OfferPartProps } from './seller-offer-page-state.ts'

/** The codes that the seller has stored: how many there are, and the latest ones. */
export function CodeInventory(part: OfferPartProps) {
  const copyText = useCopyText()
  const { offer, state, page } = part
  // The counts are fields of their own and aren't derived from recentCodes, which holds just the
  // latest codes, so the tiles and the list needn't add up. A tone marks what needs attention: 0
  // available gives a warning and 1 a success, while quarantine warns from 1 and has no tone at 0.
  const { codesAvailable, codesReserved, codesDelivered, codesQuarantined, recentCodes } = offer
  return (
    <section>
      <PartTitle title={copyText('کدها')} />
      <Column gap={8}>
        <StatTileRow>
          <StatTile
            label={copyText('موجود')}
            value={codesAvailable}
            tone={codesAvailable > 0 ? 'success' : 'warning'}
            data-testid="codes-available"
          />
          <StatTile label={copyText('رزرو')} value={codesReserved} />
        </StatTileRow>
        <StatTileRow>
          <StatTile label={copyText('تحویل‌شده')} value={codesDelivered} data-testid="codes-delivered" />
          <StatTile
            label={copyText('قرنطینه')}
            value={codesQuarantined}
            tone={codesQuarantined > 0 ? 'warning' : undefined}
          />
        </StatTileRow>
      </Column>
      <Column gap={8} padding={{ top: 16 }}>
        <AppButton
          data-testid="codes-add"
          icon={AddIcon}
          label={copyText('افزودن کد')}
          onPress={state.busy ? undefined : () => void page.addCodes()}
        />
        <Text type="body-3" color="text-muted">
          {copyText('کدها رمزنگاری‌شده نگه داشته می‌شوند و فقط پس از پرداخت به خریدار نمایش داده می‌شوند.')}
        </Text>
      </Column>
      {recentCodes.length > 0 && <RecentCodes {...part} />}
    </section>
  )
}

/**
 * Rendered only when there is at least one recent code, so the card is never empty and the
 * withdraw button doesn't appear without a list.
 */
function RecentCodes({ offer, state, page }: OfferPartProps) {
  const copyText = useCopyText()
  // The boxes keep no state of their own: each is checked when its code's id is in the selection.
  // A tick that the page state doesn't take over would not show.
  const { busy, selected } = state
  // Joined to the button's label after that is translated: three ticked codes give " (3)", none
  // give nothing, and the button then has no action either.
  const count = selected.size > 0 ? ` (${selected.size})` : ''
  return (
    <>
      <PartTitle title={copyText('کدهای اخیر')} />
      <AppCard padding={{ x: 16, y: 8 }}>
        {offer.recentCodes.map((code) => {
          // The label still has to go through copyText, where the chip is drawn; the tone is used
          // as it is. The row around it is a label element, so a press on its text ticks the box
          // too, unless the code can't be withdrawn or the page is busy.
          const [label, tone] = codeStatus(code)
          return (
            <Row as="label" key={code.id} gap={12} style={{ minBlockSize: 56 }} data-testid="recent-code">
              <Checkbox
                checked={selected.has(code.id)}
                disabled={busy || !canVoid(code)}
                onChange={({ target }) => page.toggleCode(code.id, target.checked)}
              />
              <Column grow align="start">
                <MonoCopyText text={code.hint} />
                {code.at && (
                  <Text type="body-3" color="text-muted">
                    {formatJalaliLongDateTime(code.at)}
                  </Text>
                )}
              </Column>
              <ToneChip label={copyText(label)} tone={tone} compact />
            </Row>
          )
        })}
      </AppCard>
      <Column padding={{ top: 12 }}>
        <AppButton
          data-testid="codes-void"
          variant="secondary"
          icon={BlockedIcon}
          label={copyText('خارج کردن از فروش') + count}
          onPress={busy || selected.size === 0 ? undefined : () => void page.voidCodes()}
        />
      </Column>
    </>
  )
}
