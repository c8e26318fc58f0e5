/*
 * Draws a store's square SVG sign from a text, which decides both the hue of the ground and the
 * emblem.
 */
import { emblem } from '#backend/pictures/abstract-drawings.ts'
import { chance } from '#backend/pictures/chance.ts'

/** A store's sign on its colour, as a square SVG. */
export function storePicture(name: string): string {
  // A draw of 0.5 gives hue 180 and a gradient ending at 220. An end above 360 is fine, since hsl
  // angles wrap around.
  const hue = Math.floor(chance(name)() * 360)
  return `<svg xmlns="http://www.w3.org/2000/svg" width="200" height="200" viewBox="-100 -100 200 200">
<defs><linearGradient id="ground" x2="1" y2="1"><stop stop-color="hsl(${hue} 70% 52%)"/><stop offset="1" stop-color="hsl(${hue + 40} 70% 28%)"/></linearGradient></defs>
<rect x="-100" y="-100" width="200" height="200" fill="url(#ground)"/><g fill="#fff" transform="scale(.78)">${emblem(name)}</g></svg>`
}
