import type { ColorName } from '#ui/colors.ts'
import { type IconDrawing, PlayIcon, RetryIcon, StopIcon } from '#ui/icons.tsx'
import type { VpsMachine, VpsServiceAction } from '../vps-service.ts'

interface PowerActionLook {
  readonly icon: IconDrawing
  readonly color: ColorName
  /** What the user has to know before it is sent. */
  readonly question: string
  readonly danger: boolean
}

const restart = { icon: RetryIcon, color: 'info' } as const

const looks = new Map<string, PowerActionLook>([
  [
    'start',
    {
      icon: PlayIcon,
      color: 'success',
      question: 'سرور روشن می‌شود. این کار ممکن است یکی دو دقیقه طول بکشد.',
      danger: false,
    },
  ],
  [
    'stop',
    {
      icon: StopIcon,
      color: 'danger',
      question:
        'خاموش کردن سرور، سرویس‌های در حال اجرا روی آن را متوقف می‌کند. هزینه دوره با خاموش بودن سرور متوقف نمی‌شود.',
      danger: true,
    },
  ],
  ['reboot', { ...restart, question: 'سرور راه‌اندازی مجدد می‌شود و چند دقیقه در دسترس نخواهد بود.', danger: true }],
])

export const isPowerAction = ({ key }: VpsServiceAction) => looks.has(key)

export const powerActionLook = (key: string): PowerActionLook =>
  looks.get(key) ?? { ...restart, question: 'این درخواست برای سرور ارسال می‌شود.', danger: false }

/** A running machine can't be started, a stopped one only that. */
export function isPossible(key: string, { state }: VpsMachine): boolean {
  if (state === 'running') return key !== 'start'
  return state !== 'stopped' || key === 'start'
}
