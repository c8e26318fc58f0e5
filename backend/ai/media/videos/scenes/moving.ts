type Move =
  | 'travel'
  | 'swing'
  | 'hop'
  | 'leap'
  | 'vault'
  | 'float'
  | 'breathe'
  | 'flow'
  | 'fall'
  | 'rise'
  | 'flash'
  | 'spin'
  | 'grow'
  | 'melt'
  | 'burst'
  | 'wheel'
  | 'lift'

/**
 * Has a part of a drawing move in clips, so far and so often each second; `start` is where in its round it begins.
 * In a still picture a limb is where it begins.
 */
export const moving = (move: Move, by: number, pace = 1, start = 0): string =>
  `${move === 'swing' ? `transform="rotate(${(by * Math.sin(2 * Math.PI * start)).toFixed(1)})" ` : ''}data-move="${move} ${by} ${pace} ${start}"`
