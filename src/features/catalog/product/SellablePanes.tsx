import { type ReactNode, type RefObject, Suspense, useLayoutEffect, useRef, useState } from 'react'
import { lazyPage } from '#core/navigation/lazy-page.ts'
import type { SellConfig } from '#features/sales/sell-config.ts'
import { PageBody } from '#ui/layout/PageBody.tsx'
import { BuyPane } from './BuyPane.tsx'
import { DirectionSwitch } from './DirectionSwitch.tsx'
import { canBuy } from './gift-card-product.ts'
import type { ProductPageInput } from './gift-card-product-state.ts'
import type { ProductFormProps } from './ProductDetails.tsx'
import { ProductHero } from './ProductHero.tsx'
import styles from './SellablePanes.module.css'

const SellCodeForm = lazyPage(async () => (await import('#features/sales/SellCodeForm.tsx')).SellCodeForm)

interface SellablePanesProps extends ProductFormProps {
  sell: SellConfig
  input: ProductPageInput
}

/** A product that the platform buys back; one that it also sells has a side for each, and both keep what was typed. */
export function SellablePanes({ sell, input, ...props }: SellablePanesProps) {
  const { product, state, form } = props
  const hasBuySide = canBuy(product)
  const isSelling = !hasBuySide || state.direction === 'sell'
  // Its code is fetched when it is wanted: buyers need not wait for it, nor fail with it.
  const [hasSellSide, setHasSellSide] = useState(isSelling)
  if (isSelling && !hasSellSide) setHasSellSide(true)
  const panes = useRef<HTMLDivElement>(null)
  const header = (
    <>
      <ProductHero product={product} />
      {hasBuySide && (
        <DirectionSwitch
          productName={product.summary.name}
          isSelling={isSelling}
          onChange={(sells) => form.setDirection(sells ? 'sell' : 'buy')}
        />
      )}
    </>
  )
  return (
    <div ref={panes} className={styles.panes}>
      {hasBuySide && (
        <Pane isShown={!isSelling}>
          <BuyPane header={header} {...props} />
          <ScrollTakeover panes={panes} isShown={!isSelling} />
        </Pane>
      )}
      <Pane isShown={isSelling}>
        {hasSellSide && (
          <Suspense fallback={<PageBody>{header}</PageBody>}>
            <SellCodeForm
              slug={input.slug}
              sell={sell}
              header={header}
              initialAmount={input.amount}
              autoQuote={input.autoQuote && input.direction === 'sell'}
            />
            <ScrollTakeover panes={panes} isShown={isSelling} />
          </Suspense>
        )}
      </Pane>
    </div>
  )
}

const Pane = ({ isShown, children }: { isShown: boolean; children: ReactNode }) => (
  <div className={styles.pane} inert={!isShown} data-shown={isShown}>
    {children}
  </div>
)

/** The switch stays under the finger: the side that comes takes over how far the other one was scrolled. */
function ScrollTakeover({ panes, isShown }: { panes: RefObject<HTMLDivElement | null>; isShown: boolean }) {
  useLayoutEffect(() => {
    const [shown, hidden] = [true, false].map((side) => panes.current?.querySelector(`[data-shown="${side}"] > main`))
    if (isShown && shown && hidden) shown.scrollTop = hidden.scrollTop
  }, [panes, isShown])
  return null
}
