import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ClockIcon } from '#ui/icons.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { serverPlansLocation } from '../locations.ts'

/** In place of a server that was ordered and not paid in time. */
export function LapsedServer() {
  const copyText = useCopyText()
  const navigator = useNavigator()
  return (
    <EmptyState
      icon={ClockIcon}
      title={copyText('مهلت پرداخت تمام شد')}
      message={copyText('سفارش این سرور پرداخت نشد و لغو شد؛ سروری ساخته نشده است.')}
      actionLabel={copyText('انتخاب پلن سرور')}
      onAction={() => navigator.replaceTop(serverPlansLocation)}
    />
  )
}
