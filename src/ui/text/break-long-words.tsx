import { Children, Fragment, type ReactNode } from 'react'

const longestWord = 200
const tooLong = new RegExp(`\\S{${longestWord + 1}}`)
const pieces = /(\S{100})(?=\S)/u

const isTooLong = (child: ReactNode) => typeof child === 'string' && child.length > longestWord && tooLong.test(child)

/**
 * Lets words that nobody would write break after every 100 letters. Chromium shapes the rest of a word anew for each line:
 * 30,000 joined letters without a blank would freeze the page for 15 seconds.
 */
export function breakLongWords(children: ReactNode): ReactNode {
  if (Array.isArray(children)) return children.some(isTooLong) ? Children.map(children, breakLongWords) : children
  if (!isTooLong(children)) return children
  return (children as string).split(pieces).map((piece, index) => (
    <Fragment key={index}>
      {piece}
      {index % 2 === 1 && <wbr />}
    </Fragment>
  ))
}
