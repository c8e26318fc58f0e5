export type Who = 'man' | 'woman' | 'old-man' | 'old-woman' | 'boy' | 'girl' | 'baby' | 'person'
export type Mood = 'sleeping' | 'sad' | 'angry' | 'crying' | 'thinking' | 'singing' | 'loving' | 'talking'

/** Of whoever is "behind" something only the upper part shows. */
export type Pose = 'standing' | 'walking' | 'running' | 'dancing' | 'sitting' | 'floor' | 'behind' | 'lying' | 'flat'

/**
 * Where a right hand can be, and how the arm bends on its way there. The left one, which is towards what they work on,
 * does the same on its side.
 */
export const hands = {
  rest: [80, -60, 72, -12],
  front: [94, -46, 42, -38],
  out: [92, -50, 136, -66],
  ahead: [100, -88, 152, -112],
  up: [112, -130, 104, -214],
  head: [122, -150, 62, -262],
  ear: [122, -90, 74, -184],
  mouth: [116, -48, 36, -146],
  hip: [124, -72, 58, -16],
  chest: [92, -36, 16, -66],
  open: [100, -56, 38, -122],
} as const

export type Hand = keyof typeof hands

/** Where they look, unless at us. */
export type Facing = 'left' | 'right' | 'away'
