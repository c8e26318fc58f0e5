import { CardSim, LayoutGrid } from 'lucide-react'
import {
  AiIcon,
  GiftIcon,
  type IconDrawing,
  NotificationsIcon,
  OrdersIcon,
  SecurityIcon,
  ServerIcon,
  StarIcon,
  SupportIcon,
  UsersIcon,
  WalletIcon,
} from './icons.tsx'

const icons = new Map<string | null, IconDrawing>([
  ['gift', GiftIcon],
  ['sim', CardSim],
  ['sparkles', AiIcon],
  ['server', ServerIcon],
  ['star', StarIcon],
  ['wallet', WalletIcon],
  ['users', UsersIcon],
  ['support', SupportIcon],
  ['receipt', OrdersIcon],
  ['bell', NotificationsIcon],
  ['shield', SecurityIcon],
])

/** The drawing for an icon's name as the server sends it. */
export const serviceIcon = (name: string | null): IconDrawing => icons.get(name) ?? LayoutGrid
