export interface Place {
  words: string
  back: string
  front: string
  /** The one that it has; it can't be had in others. */
  color?: string
  /** What it is never without. */
  parts?: string
  /** What shines by itself, also at night. */
  lamps?: string
  /** Under a roof it neither rains nor gets dark; what there is of that shows in the window. */
  isInside?: boolean
}
