import { DangerIcon } from '#ui/icons.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'

/** Why a form was refused; nothing while there is no reason. */
export function FormErrorBanner({ message }: { message: string | null | undefined }) {
  if (!message) return null
  return (
    <div style={{ marginBlockStart: 12 }}>
      <CalloutCard tone="danger" icon={DangerIcon} message={message} role="alert" />
    </div>
  )
}
