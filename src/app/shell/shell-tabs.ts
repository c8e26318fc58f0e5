import { AiIcon, HomeIcon, type IconDrawing, OrdersIcon, StoreIcon, UserIcon } from '#ui/icons.tsx'

export interface NavTabItem {
  readonly label: string
  readonly Icon: IconDrawing
  /** Drawn in the brand's accent. */
  readonly isAccent?: boolean
}

/** In the order of the router's tab roots. */
export const shellTabs: readonly NavTabItem[] = [
  { label: 'خانه', Icon: HomeIcon },
  { label: 'فروشگاه', Icon: StoreIcon },
  { label: 'هوش مصنوعی', Icon: AiIcon, isAccent: true },
  { label: 'سفارش‌ها', Icon: OrdersIcon },
  { label: 'حساب', Icon: UserIcon },
]
