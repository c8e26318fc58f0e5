import { lettering } from './lettering.ts'

/** A square icon with the first letter of a Latin name, for what has no logo; `hue` may be any number. */
export function letterIcon(name: string, hue: number): string {
  const color = hue % 360
  const letter = lettering(name.charAt(0), { x: 48, y: 48, maxWidth: 44, maxHeight: 44 })
  return `<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96"><defs><linearGradient id="fill" x2="1" y2="1"><stop stop-color="hsl(${color} 70% 58%)"/><stop offset="1" stop-color="hsl(${color + 30} 68% 40%)"/></linearGradient></defs><rect width="96" height="96" rx="22" fill="url(#fill)"/><g stroke="#fff">${letter}</g></svg>`
}
