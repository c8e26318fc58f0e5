import type { Place } from './named-digits.ts'

export interface SpokenRule {
  type: string
  /** For a text whose digits are Latin ones. */
  pattern: RegExp
  /** Nothing where the voices already read it well. */
  say: (parts: string[], place: Place) => string | undefined
}

/** Finds what is no part of a longer number. */
export const alone = (pattern: string) => new RegExp(`(?<!\\d|\\d[.,٫٬/])(?:${pattern})(?!\\d)`, 'g')

export const dash = '\\s?[-–]\\s?'

/** After what looks like a date or a fraction: with a measure "۱/۲" is a decimal number. */
export const noMeasure =
  '(?![\\d/]|\\s?(?:هزار|میلیون|میلیارد|درصد|[%٪]|کیلو|گرم|متر|میلی|سانت|لیتر|تن|هکتار|برابر|ساعت))'
