import { type FlexProps, flexStyle } from './flex.ts'

/** Children side by side in reading direction, centred on one line unless aligned otherwise. */
export function Row(props: FlexProps) {
  const { as: Element = 'div', gap, padding, align = 'center', justify, grow, wrap, flush, ...rest } = props
  return <Element {...rest} style={flexStyle('row', { ...props, align })} />
}
