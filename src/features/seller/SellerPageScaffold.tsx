import type { ComponentProps } from 'react'
import { PageFrame } from '#ui/layout/PageFrame.tsx'

/** The frame of the seller's pages, most of which are forms. */
export const SellerPageScaffold = (props: ComponentProps<typeof PageFrame>) => (
  <PageFrame dragHidesKeyboard {...props} />
)
