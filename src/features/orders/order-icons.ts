import { CircleX, LoaderCircle, MessageSquareText, RotateCcw, ScanSearch } from 'lucide-react'
import {
  CardIcon,
  CheckIcon,
  ClockIcon,
  CloseIcon,
  DangerIcon,
  ExpiredIcon,
  type IconDrawing,
  RefundIcon,
  ServerIcon,
  ShowIcon,
  SupportIcon,
  toneIcon,
  WalletIcon,
} from '#ui/icons.tsx'
import type { OrderStatus } from './order-summary.ts'

const statusIcons = new Map<string, IconDrawing>([
  ['completed', CheckIcon],
  ['refunded', RefundIcon],
  ['partially_refunded', RefundIcon],
  ['processing', LoaderCircle],
  ['awaiting_payment', CardIcon],
  ['payment_pending', ClockIcon],
  ['under_review', ScanSearch],
  ['expired', ExpiredIcon],
  ['cancelled', CircleX],
  ['failed', DangerIcon],
])

export const orderStatusIcon = ({ key, tone }: OrderStatus): IconDrawing => statusIcons.get(key) ?? toneIcon(tone)

const actionIcons = new Map<string, IconDrawing>([
  ['pay', WalletIcon],
  ['view_code', ShowIcon],
  ['open_number', MessageSquareText],
  ['cancel_number', CloseIcon],
  ['open_server', ServerIcon],
  ['reorder', RotateCcw],
  ['contact_support', SupportIcon],
])

export const orderActionIcon = (key: string): IconDrawing | undefined => actionIcons.get(key)
