import { BadgeCheck, CircleX, Layers2, LoaderCircle, RefreshCcwDot } from 'lucide-react'
import { type JsonMap, readIntField, readMapOrNull } from '#core/api/json.ts'
import { AiIcon, GameIcon, GiftIcon, type IconDrawing, ServerIcon, SmartphoneIcon, WalletIcon } from '#ui/icons.tsx'

export interface OrderFilterChoice {
  /** What the server knows it by. */
  readonly key: string
  readonly label: string
  readonly icon: IconDrawing
}

export const orderStatusChoices: readonly OrderFilterChoice[] = [
  { key: 'all', label: 'همه', icon: Layers2 },
  { key: 'active', label: 'در جریان', icon: RefreshCcwDot },
  { key: 'completed', label: 'تکمیل شده', icon: BadgeCheck },
]

/** Offered once the counts are known. */
export const moreStatusChoices: readonly OrderFilterChoice[] = [
  { key: 'processing', label: 'در حال پردازش', icon: LoaderCircle },
  { key: 'cancelled', label: 'لغو شده', icon: CircleX },
]

export const orderFamilyChoices: readonly OrderFilterChoice[] = [
  { key: 'gift_card', label: 'گیفت کارت', icon: GiftIcon },
  { key: 'virtual_number', label: 'شماره مجازی', icon: SmartphoneIcon },
  { key: 'vps', label: 'سرور', icon: ServerIcon },
  { key: 'ai', label: 'هوش مصنوعی', icon: AiIcon },
  { key: 'wallet', label: 'کیف پول', icon: WalletIcon },
]

/** Offered once the counts are known. */
export const moreFamilyChoices: readonly OrderFilterChoice[] = [{ key: 'gaming', label: 'بازی', icon: GameIcon }]

/** How many orders there are in each group of states. */
export interface OrderCounts {
  readonly active: number
  readonly processing: number
  readonly completed: number
  readonly cancelled: number
}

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
