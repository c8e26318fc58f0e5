import { readFileSync } from 'node:fs'
import type { DrawnPicture } from './drawn-picture.ts'

const layer = (name: string) =>
  `<image width="108" height="108" href="data:image/svg+xml;base64,${readFileSync(`assets/brand/launcher-${name}.svg`).toString('base64')}"/>`

/** For browsers that put the application on the home screen: the two layers of the launcher icon, cut as Android does. */
export const appIcons: DrawnPicture[] = [192, 512].map((size) => ({
  file: `public/icon-${size}.png`,
  width: size,
  height: size,
  svg: `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" viewBox="14 14 80 80">${layer('background')}${layer('foreground')}</svg>`,
}))
