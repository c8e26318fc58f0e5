import { BadgeCheck, CircleX, Layers2, LoaderCircle, RefreshCcwDot } from 'lucide-react'
import { type JsonMap, readIntField, readMapOrNull } from '#core/api/json.ts'
import { AiIcon, GameIcon, GiftIcon, type IconDrawing, ServerIcon, SmartphoneIcon, WalletIcon } from '#ui/icons.tsx'

export interface OrderFilterChoice<Key extends string = string> {
  /** What the server knows it by. */
  readonly key: Key
  readonly label: string
  readonly icon: IconDrawing
}

/** How many orders there are in each group of states. */
export interface OrderCounts {
  readonly active: number
  readonly processing: number
  readonly completed: number
  readonly cancelled: number
}

type CountedStatus = OrderFilterChoice<keyof OrderCounts>

const active: CountedStatus = { key: 'active', label: 'در جریان', icon: RefreshCcwDot }
const processing: CountedStatus = { key: 'processing', label: 'در حال پردازش', icon: LoaderCircle }
const completed: CountedStatus = { key: 'completed', label: 'تکمیل شده', icon: BadgeCheck }
const cancelled: CountedStatus = { key: 'cancelled', label: 'لغو شده', icon: CircleX }

export const countedStatuses = [active, processing, completed, cancelled]

export const orderStatusChoices: readonly OrderFilterChoice[] = [
  { key: 'all', label: 'همه', icon: Layers2 },
  active,
  completed,
]

const orderFamilyChoices: readonly OrderFilterChoice[] = [
  { key: 'gift_card', label: 'گیفت کارت', icon: GiftIcon },
  { key: 'virtual_number', label: 'شماره مجازی', icon: SmartphoneIcon },
  { key: 'vps', label: 'سرور', icon: ServerIcon },
  { key: 'ai', label: 'هوش مصنوعی', icon: AiIcon },
  { key: 'wallet', label: 'کیف پول', icon: WalletIcon },
]

const gaming: OrderFilterChoice = { key: 'gaming', label: 'بازی', icon: GameIcon }

// A server that counts the orders knows these filters too.

export const offeredStatuses = (counts: OrderCounts | null) =>
  counts ? [...orderStatusChoices, processing, cancelled] : orderStatusChoices

export const offeredFamilies = (counts: OrderCounts | null) =>
  counts ? [...orderFamilyChoices, gaming] : orderFamilyChoices

export function readOrderCounts(meta: JsonMap): OrderCounts | null {
  const counts = readMapOrNull(meta, 'counts')
  return (
    counts && {
      active: readIntField(counts, 'active'),
      processing: readIntField(counts, 'processing'),
      completed: readIntField(counts, 'completed'),
      cancelled: readIntField(counts, 'cancelled'),
    }
  )
}
