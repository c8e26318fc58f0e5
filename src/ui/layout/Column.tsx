import { type FlexProps, flexStyle } from './flex.ts'

/** Children one under another, as wide as the column unless aligned otherwise. */
export function Column(props: FlexProps) {
  const { as: Element = 'div', gap, padding, align, justify, grow, wrap, flush, ...rest } = props
  return <Element {...rest} style={flexStyle('column', props)} />
}
