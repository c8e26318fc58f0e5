import type { ReactNode } from 'react'
import type { SellConfig } from '#features/store/product/sell-config.ts'
import { PageBody } from '#ui/layout/PageBody.tsx'

interface SellCodeFormProps {
  slug: string
  sell: SellConfig
  /** Stands above the form. */
  header: ReactNode
  initialAmount?: string | undefined
  /** Ask the price at once. */
  autoQuote: boolean
}

export function SellCodeForm({ header }: SellCodeFormProps) {
  return <PageBody>{header}</PageBody>
}
