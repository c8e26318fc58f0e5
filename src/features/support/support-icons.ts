/*
 * Chooses icons for support: by words in a topic's name, and by a ticket's exact status. Both
 * lookups end in a default, so callers get an icon for any text.
 */
import { CardSim, CircleDotDashed, Hourglass, MessageCircleMore, MessageSquareText } from 'lucide-react'
import {
  AiIcon,
  CheckIcon,
  GiftIcon,
  type IconDrawing,
  LockIcon,
  ServerIcon,
  SuccessIcon,
  UserIcon,
  WalletIcon,
} from '#ui/icons.tsx'

export const MessageIcon = MessageSquareText
/** For the limit of open tickets, too. */
export const WaitingIcon = Hourglass
export const ClosedIcon = LockIcon

interface TopicVisual {
  readonly icon: IconDrawing
  /** The key of its illustration. */
  readonly artKey: string
}

/** The first one with a word that occurs in the topic's name counts. */
const topicVisuals: readonly (TopicVisual & { words: readonly string[] })[] = [
  { words: ['احراز', 'حساب', 'account', 'kyc'], icon: UserIcon, artKey: 'account_guest' },
  { words: ['پرداخت', 'کیف', 'مالی', 'wallet', 'payment'], icon: WalletIcon, artKey: 'wallet' },
  { words: ['شماره', 'number', 'sim'], icon: CardSim, artKey: 'virtual_numbers' },
  { words: ['سرور', 'vps', 'server'], icon: ServerIcon, artKey: 'vps' },
  { words: ['هوش', 'ai'], icon: AiIcon, artKey: 'ai' },
  { words: ['گیفت', 'سفارش', 'تحویل', 'اعتبار', 'gift', 'order'], icon: GiftIcon, artKey: 'gift_cards' },
  { words: ['سایر', 'other'], icon: MessageCircleMore, artKey: 'other' },
]

export function topicVisualFor(topic: string | null | undefined): TopicVisual {
  // A missing topic becomes an empty name, in which none of the words occurs. Lower case lets
  // 'VPS' match 'vps'.
  const name = topic?.toLowerCase() ?? ''
  // The table's order decides between several matches: 'پیگیری سفارش شماره مجازی' has the words
  // for both orders and numbers, and gets the number icon because that entry stands earlier.
  const found = topicVisuals.find(({ words }) => words.some((word) => name.includes(word)))
  return found ?? { icon: MessageIcon, artKey: 'other' }
}

/**
 * Keyed by a ticket's own status, which is finer than the list's filters: 'pending_customer', for
 * one, is no filter choice.
 */
const statusIcons = new Map<string, IconDrawing>([
  ['open', MessageCircleMore],
  ['in_review', MessageCircleMore],
  ['pending_support', WaitingIcon],
  ['pending_customer', SuccessIcon],
  ['resolved', CheckIcon],
  ['closed', ClosedIcon],
])

/**
 * A status that isn't in the map gets the dashed circle, so a new one from the server needs no
 * change here to be drawn.
 */
export const iconForTicketStatus = (status: string): IconDrawing => statusIcons.get(status) ?? CircleDotDashed
