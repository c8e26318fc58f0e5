/*
 * Composes a home banner as one self-contained SVG, with its size taken from the kind of screen
 * and its colours from a single hue. Layers are painted from the ground through glow, rings and
 * wave to the illustration and the text. Horizontal places follow the width, while vertical ones
 * are fixed numbers, so a new size must leave room down to about 540.
 */
import { readFileSync } from 'node:fs'
import { type BannerScreen, bannerFile, bannerSizes, type HomeBanner } from '#backend/pictures/home-banners.ts'
import type { DrawnPicture } from './drawn-picture.ts'

/** Text at the reading side, the illustration at the other, over a dark and glowing ground. */
export function banner(entry: HomeBanner, screen: BannerScreen, art: string): DrawnPicture {
  const { title, text, hue } = entry
  const { width, height } = bannerSizes[screen]
  // A quarter of the width beyond 1200 goes to each side, and the rest widens the middle. At 1200
  // the margin is 0; at 1600 it is 100, which puts the illustration at 146 and the edge of the
  // text at 1432.
  const margin = (width - 1200) / 4
  // With text running from right to left, x marks the right edge where a line starts, so longer
  // words grow towards the illustration.
  const end = width - margin - 68
  // The font travels inside the SVG as data, so drawing the text does not depend on an installed
  // font. The path is relative to the working directory.
  const font = readFileSync('node_modules/@fontsource-variable/vazirmatn/files/vazirmatn-arabic-wght-normal.woff2')
  return {
    file: `backend/pictures/banners/${bannerFile(entry, screen)}`,
    width,
    height,
    svg: `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">
      <style>
        @font-face { font-family: Vazirmatn; font-weight: 100 900; src: url(data:font/woff2;base64,${font.toString('base64')}) }
        text { font-family: Vazirmatn; direction: rtl }
      </style>
      <defs>
        <linearGradient id="ground" x2="1" y2="1"><stop stop-color="hsl(${hue} 70% 19%)"/><stop offset=".6" stop-color="hsl(${hue + 8} 70% 9%)"/><stop offset="1" stop-color="hsl(${hue + 20} 60% 6%)"/></linearGradient>
        <radialGradient id="glow"><stop stop-color="hsl(${hue} 95% 55%)" stop-opacity=".62"/><stop offset=".5" stop-color="hsl(${hue} 95% 45%)" stop-opacity=".2"/><stop offset="1" stop-color="hsl(${hue} 95% 45%)" stop-opacity="0"/></radialGradient>
        <linearGradient id="line" x2="1"><stop stop-color="hsl(${hue} 90% 62%)" stop-opacity="0"/><stop offset=".5" stop-color="hsl(${hue} 90% 62%)" stop-opacity=".8"/><stop offset="1" stop-color="hsl(${hue} 90% 62%)" stop-opacity="0"/></linearGradient>
      </defs>
      <rect width="${width}" height="${height}" fill="url(#ground)"/>
      <circle cx="${margin + 300}" cy="300" r="480" fill="url(#glow)"/>
      <g fill="none" stroke="#fff" stroke-opacity=".07" stroke-width="2"><circle cx="${margin + 300}" cy="300" r="250"/><circle cx="${margin + 300}" cy="300" r="340"/><circle cx="${margin + 300}" cy="300" r="440"/></g>
      <path d="M-20 560C260 470 520 640 820 540S1120 470 1220 500" fill="none" stroke="url(#line)" stroke-width="4" transform="scale(${width / 1200} 1)"/>
      <image href="${art}" x="${margin + 46}" y="60" width="480" height="480"/>
      <g font-size="86" font-weight="900"><text x="${end}" y="214" fill="#fff">${title[0]}</text><text x="${end}" y="322" fill="hsl(${hue} 95% 74%)">${title[1]}</text></g>
      <text x="${end}" y="416" font-size="44" font-weight="500" fill="hsl(${hue} 60% 92%)">${text}</text>
    </svg>`,
  }
}
