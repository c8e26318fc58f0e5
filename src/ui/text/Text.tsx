import { type ComponentPropsWithRef, type ElementType, type ReactNode, useContext } from 'react'
import { type KitColor, textColorOf } from '#ui/colors.ts'
import { BonesContext } from './BonesContext.ts'
import { breakLongWords } from './break-long-words.tsx'
import styles from './Text.module.css'

/** Sizes and weights: heading 30/800 24/800 20/700 18/700 16/700 14/600, body 16 14 12.5, label 15/700 13/600 11.5/600. */
type TypeStyle = `heading-${1 | 2 | 3 | 4 | 5 | 6}` | `body-${1 | 2 | 3}` | `label-${1 | 2 | 3}`

export interface TextProps extends Omit<ComponentPropsWithRef<'span'>, 'color'> {
  as?: ElementType
  type?: TypeStyle
  weight?: 400 | 500 | 600 | 700 | 800 | 900
  color?: KitColor
  align?: 'start' | 'center' | 'end'
  lineHeight?: number
  /** At most this many lines, the rest cut with an ellipsis. */
  lines?: number
  /** Runs on in the text around it. */
  inline?: boolean
  /** Digits of one width, for what counts or stands in columns. */
  tabular?: boolean
  /** Letters of one width, for codes. */
  mono?: boolean
  /** Stands on the page itself, where the lines of its backdrop would run through it. */
  onPage?: boolean
}

const shortName = /(\u2066[^\u2069]{1,24}\u2069)/

/** A short Latin name in a Persian heading goes to the next line as a whole. */
function withWholeNames(heading: ReactNode): ReactNode {
  if (typeof heading !== 'string' || !heading.includes('\u2066')) return heading
  return heading.split(shortName).map((part, index) =>
    index % 2 === 0 ? (
      part
    ) : (
      <span key={index} className={styles.name}>
        {part}
      </span>
    ),
  )
}

export function Text(props: TextProps) {
  const {
    as: Element = 'span',
    type = 'body-2',
    weight,
    color,
    align,
    lineHeight,
    lines,
    inline,
    tabular,
    mono,
    onPage,
    ...rest
  } = props
  const { className = '', style, children: given, ...attributes } = rest
  const children = breakLongWords(given)
  const isBones = useContext(BonesContext)
  const classes = [
    inline ? '' : lines === undefined ? styles.block : lines === 1 ? styles.line : styles.clamped,
    styles[type],
    weight && styles[`weight-${weight}`],
    align && styles[align],
    tabular && styles.tabular,
    mono && styles.mono,
    onPage && !isBones && styles['on-page'],
    className,
  ]
  // Hundreds of texts without a style of their own are drawn several times as fast: they share one.
  const ownStyle =
    isBones || color || lineHeight || (lines ?? 1) > 1 || style
      ? {
          // The ellipsis of a cut line has the colour of the box, not of the bone inside it.
          ...(isBones ? { color: 'transparent' } : color && { color: textColorOf(color) }),
          ...(lineHeight !== undefined && { lineHeight }),
          ...((lines ?? 1) > 1 && { WebkitLineClamp: lines }),
          ...style,
        }
      : undefined
  const content = lines === undefined && type.startsWith('heading') ? withWholeNames(children) : children
  return (
    // A new page is read from its title, which has to take the focus for that.
    <Element
      tabIndex={Element === 'h1' ? -1 : undefined}
      {...attributes}
      className={classes.filter(Boolean).join(' ')}
      style={ownStyle}
    >
      {isBones ? <span className={styles.bone}>{children}</span> : content}
    </Element>
  )
}
