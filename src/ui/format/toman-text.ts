import { copyText } from '#core/theme/copy-text.ts'
import { formatGroupedInt } from './numbers.ts'

/** An amount that the server sends as a plain number. */
export const tomanText = (amount: number) => `${formatGroupedInt(amount)} ${copyText('تومان')}`
