import { Text, type TextProps } from '#ui/text/Text.tsx'

/** A country's dial code, "+" first, whatever stands around it. */
export const DialCodeText = ({ type = 'body-3', ...props }: TextProps) => (
  <Text type={type} color="text-secondary" tabular {...props} dir="ltr" style={{ flex: 'none' }} />
)
