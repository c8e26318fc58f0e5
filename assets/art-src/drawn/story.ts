/*
 * Composes a story as one SVG: ground and glow, two title lines, a line of text and the
 * illustration. For a video the illustration is left out, and floatingArt gives the box where it
 * is to be laid over the ground instead. That box repeats the numbers of the image tag, so the two
 * must change together.
 */
import { readFileSync } from 'node:fs'
import { type StoryPicture, storyFile, storySize } from '#backend/pictures/story-pictures.ts'
import type { DrawnPicture } from './drawn-picture.ts'

const { width, height } = storySize
const middle = width / 2

/** Text above, the illustration below it, over a dark and glowing ground. The edges stay free for the viewer's buttons. */
export function story(entry: StoryPicture, art: string): DrawnPicture {
  const { title, text, hue } = entry
  // The path is relative, so this has to run from the folder that holds node_modules. The font is
  // embedded in the SVG, which then needs no outside file for its lettering.
  const font = readFileSync('node_modules/@fontsource-variable/vazirmatn/files/vazirmatn-arabic-wght-normal.woff2')
  // Glow and rings are centred at 780, the middle of the art: 510 + 540 / 2. The hue may pass 360,
  // as CSS wraps it: 350 + 20 gives 10.
  return {
    file: `backend/pictures/stories/${storyFile(entry)}`,
    width,
    height,
    svg: `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">
      <style>
        @font-face { font-family: Vazirmatn; font-weight: 100 900; src: url(data:font/woff2;base64,${font.toString('base64')}) }
        text { font-family: Vazirmatn; direction: rtl; text-anchor: middle }
      </style>
      <defs>
        <linearGradient id="ground" x2=".4" y2="1"><stop stop-color="hsl(${hue} 70% 17%)"/><stop offset=".6" stop-color="hsl(${hue + 8} 70% 9%)"/><stop offset="1" stop-color="hsl(${hue + 20} 60% 5%)"/></linearGradient>
        <radialGradient id="glow"><stop stop-color="hsl(${hue} 95% 55%)" stop-opacity=".6"/><stop offset=".5" stop-color="hsl(${hue} 95% 45%)" stop-opacity=".2"/><stop offset="1" stop-color="hsl(${hue} 95% 45%)" stop-opacity="0"/></radialGradient>
      </defs>
      <rect width="${width}" height="${height}" fill="url(#ground)"/>
      <circle cx="${middle}" cy="780" r="560" fill="url(#glow)"/>
      <g fill="none" stroke="#fff" stroke-opacity=".07" stroke-width="2"><circle cx="${middle}" cy="780" r="290"/><circle cx="${middle}" cy="780" r="390"/><circle cx="${middle}" cy="780" r="510"/></g>
      <g font-size="88" font-weight="900"><text x="${middle}" y="282" fill="#fff">${title[0]}</text><text x="${middle}" y="394" fill="#1affb5">${title[1]}</text></g>
      <text x="${middle}" y="474" font-size="38" font-weight="500" fill="#d9f7ec">${text}</text>
      ${entry.isVideo ? '' : `<image href="${art}" x="${middle - 270}" y="510" width="540" height="540"/>`}
    </svg>`,
  }
}

/** Where the illustration floats in a video. */
export const floatingArt = { x: middle - 270, y: 510, size: 540 }
