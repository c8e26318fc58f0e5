/*
 * Draws a button for each action the server allows on the offer, in the server's order, and passes
 * the action's key to page.changeState when pressed. The table below decides only how a button
 * looks, not which actions exist.
 */
import { Archive, CircleDot } from 'lucide-react'
import type { ComponentProps } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { PauseIcon, PlayIcon, SendIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import type { OfferPartProps } from './seller-offer-page-state.ts'

/**
 * The labels are translated at render, since copyText comes from a hook. A Map finds only the keys
 * listed here, where a plain object would also find inherited names such as "constructor".
 */
const looks = new Map<string, Pick<ComponentProps<typeof AppButton>, 'label' | 'variant' | 'icon'>>([
  ['pause', { label: 'توقف فروش', variant: 'secondary', icon: PauseIcon }],
  ['resume', { label: 'ادامهٔ فروش', variant: 'secondary', icon: PlayIcon }],
  ['submit', { label: 'ارسال برای بررسی', variant: 'primary', icon: SendIcon }],
  ['archive', { label: 'بایگانی', variant: 'ghost', icon: Archive }],
])

/** What the seller may do with the offer now. An action that is not known here still works, under its own name. */
export function OfferActions({ offer: { actions }, state, page }: OfferPartProps) {
  const copyText = useCopyText()
  if (actions.length === 0) return null
  return (
    <Row gap={8} wrap>
      {actions.map((action) => {
        // An action "renew", for example, has no entry: it gets a secondary button labelled
        // "renew" and still sends "renew".
        const { label, ...look } = looks.get(action) ?? { label: action, variant: 'secondary', icon: CircleDot }
        return (
          <Column key={action} grow="9rem">
            <AppButton
              {...look}
              data-testid={`offer-action-${action}`}
              label={copyText(label)}
              onPress={state.busy ? undefined : () => void page.changeState(action)}
            />
          </Column>
        )
      })}
    </Row>
  )
}
