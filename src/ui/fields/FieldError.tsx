import { Text } from '#ui/text/Text.tsx'

interface FieldErrorProps {
  message: string | null | undefined
  'data-testid'?: string
}

/** What is wrong with a choice, a file or anything else that is no text field. */
export function FieldError({ message, ...rest }: FieldErrorProps) {
  if (!message) return null
  return (
    <Text {...rest} type="body-3" color="danger" role="alert">
      {message}
    </Text>
  )
}
