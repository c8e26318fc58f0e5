import { copyText } from '#core/theme/copy-text.ts'

/** "1.25 برابر", which also keeps its order beside numbers. */
export const formatSpeedFactor = (speed: number): string => `\u2067${speed.toFixed(2)}${copyText(' برابر')}\u2069`
