import { Text } from '#ui/text/Text.tsx'

/** What is wrong with something that is no field by itself. */
export function FieldError({ message }: { message: string | undefined }) {
  if (!message) return null
  return (
    <Text type="body-3" color="danger" role="alert">
      {message}
    </Text>
  )
}
