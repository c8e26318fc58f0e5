import { ArrowDownLeft, ArrowUpRight } from 'lucide-react'
import type { ColorName } from '#ui/colors.ts'
import { AddIcon, BagIcon, GiftIcon, type IconDrawing, MinusIcon, RefundIcon, ReservedIcon } from '#ui/icons.tsx'

interface TransactionKindStyle {
  readonly icon: IconDrawing
  readonly foreground: ColorName
  readonly background: ColorName
}

const style = (icon: IconDrawing, foreground: ColorName, background: ColorName): TransactionKindStyle => ({
  icon,
  foreground,
  background,
})

const spent = style(BagIcon, 'text-secondary', 'raised')
const givenBack = style(RefundIcon, 'info', 'info-soft')
const earned = style(GiftIcon, 'success', 'success-soft')
const takenBack = style(MinusIcon, 'danger', 'danger-soft')

const styles = new Map([
  ['deposit', style(AddIcon, 'success', 'success-soft')],
  ['purchase', spent],
  ['capture', spent],
  ['marketplace_ad', spent],
  ['refund', givenBack],
  ['release', givenBack],
  ['hold', style(ReservedIcon, 'warning', 'warning-soft')],
  ['bonus', earned],
  ['referral_commission', earned],
  ['marketplace_earning', earned],
  ['referral_reversal', takenBack],
  ['manual_debit', takenBack],
])

const moneyIn = style(ArrowDownLeft, 'success', 'success-soft')
const moneyOut = style(ArrowUpRight, 'text-secondary', 'raised')

/** How a transaction's icon is drawn; the server may know more kinds than this. */
export const transactionKindStyle = (type: string, direction: string): TransactionKindStyle =>
  styles.get(type) ?? (direction === 'credit' ? moneyIn : moneyOut)
