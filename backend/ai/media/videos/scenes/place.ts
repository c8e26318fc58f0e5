export interface Place {
  words: string
  back: string
  front: string
  /** The one that it has; it can't be had in others. */
  color?: string
  /** What it is never without. */
  parts?: string
  /** What shines when it gets dark. */
  lamps?: string
  /** At night it stands in the light of lamps. */
  isLit?: boolean
  /** In the middle, where nobody may hide it. */
  isCentral?: boolean
  /** Where what swims and floats lies, if that isn't in front, and how much room is above. */
  water?: { y: number; high: number }
  /** Where one stands on it, if that isn't in front, and how much room is above. */
  deck?: { y: number; high: number }
  /** What one knows a room by; it gives way to a window if somebody looks out of it. */
  decor?: string
  /** Where its window is if it has one of its own, and what stands before that. */
  glass?: { x: number; y: number; width: number; height: number }
  frame?: string
  /** What one sees through its window. */
  view?: Place
  /** Under a roof it neither rains nor gets dark; what there is of that shows in the window. */
  isInside?: boolean
}
