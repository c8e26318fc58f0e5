/*
 * Makes the cover picture of each sample game: a scene chosen by slug, two darkening gradients
 * over it, and the title on top. The definitions at the head of the SVG are shared, since scenes
 * and figures refer to filters and gradients such as haze, glowing and ballshade by id. The title
 * needs the darkened foot for contrast, so it has to come last.
 */
import { readFileSync } from 'node:fs'
import { type Game, sampleGames } from '#backend/games/sample-games.ts'
import { chance } from '#backend/pictures/chance.ts'
import type { DrawnPicture } from './drawn-picture.ts'
import { legends } from './games/legends.ts'
import { HEIGHT, WIDTH } from './games/light.ts'
import { outdoors } from './games/outdoors.ts'
import { streets } from './games/streets.ts'

/**
 * Each sample game needs an entry here, or the call of its scene throws. Where two lists hold the
 * same slug, the later list wins.
 */
const scenes = new Map([...streets, ...legends, ...outdoors])

/** Families of lettering, with how wide and high a capital is in each. */
const letterings = {
  sport: { font: 'anton/files/anton-latin-400', width: 0.5, height: 0.86 },
  epic: { font: 'cinzel/files/cinzel-latin-900', width: 0.84, height: 0.84 },
  future: { font: 'orbitron/files/orbitron-latin-900', width: 0.9, height: 0.74 },
  toy: { font: 'bungee/files/bungee-latin-400', width: 0.74, height: 0.74 },
}

/** A picture of each game of the local back end. */
export const gamePictures = (): DrawnPicture[] =>
  sampleGames.map(({ slug, cover }) => ({
    file: `backend/pictures/games/${slug}.webp`,
    width: WIDTH,
    height: HEIGHT,
    svg: `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${HEIGHT}" viewBox="0 0 ${WIDTH} ${HEIGHT}">
<defs>
  <filter id="soft" x="-20%" y="-20%" width="140%" height="140%"><feGaussianBlur stdDeviation="5"/></filter>
  <filter id="haze" x="-20%" y="-40%" width="140%" height="180%"><feGaussianBlur stdDeviation="24"/></filter>
  <filter id="glowing" x="-30%" y="-30%" width="160%" height="160%"><feGaussianBlur stdDeviation="7" result="light"/><feMerge><feMergeNode in="light"/><feMergeNode in="light"/><feMergeNode in="SourceGraphic"/></feMerge></filter>
  <radialGradient id="ballshade" cx=".4" cy=".35" r=".7"><stop offset=".5" stop-opacity="0"/><stop offset="1" stop-opacity=".55"/></radialGradient>
  <linearGradient id="foot" x2="0" y2="1"><stop offset=".48" stop-opacity="0"/><stop offset=".72" stop-opacity=".5"/><stop offset="1" stop-opacity=".85"/></linearGradient>
  <radialGradient id="edges" r=".75"><stop offset=".6" stop-opacity="0"/><stop offset="1" stop-opacity=".5"/></radialGradient>
</defs>
${scenes.get(slug)!(chance(slug)).join('\n')}
<rect width="${WIDTH}" height="${HEIGHT}" fill="url(#foot)"/><rect width="${WIDTH}" height="${HEIGHT}" fill="url(#edges)"/>
${lettered(cover)}
</svg>`,
  }))

/** The title, as large as its place allows: it stays whole where a picture is cropped to a strip. */
function lettered([letters, ...lines]: Game['cover']): string {
  const { font, width, height } = letterings[letters]
  const file = readFileSync(`node_modules/@fontsource/${font}-normal.woff2`)
  const longest = Math.max(...lines.map((line) => line.length))
  // The smallest of three limits wins: 640 across for the longest line, 146 down for all lines,
  // and 150 at most. Lines lie 1.22 capitals apart, so n of them take 1.22n - 0.22 capitals. Two
  // epic lines of up to 10 letters allow 76.2 by width and 78.3 by height, so the size is 76.2.
  const size = Math.min(640 / (longest * width), 146 / height / (lines.length * 1.22 - 0.22), 150)
  const leading = size * height * 1.22
  // The last line keeps its foot at 440 and earlier ones rise from there, so the block never
  // climbs above 294. In the example above the feet lie at 361.9 and 440.0.
  const rows = lines.map(
    (line, i) => `<text x="400" y="${(440 - (lines.length - 1 - i) * leading).toFixed(1)}">${line}</text>`,
  )
  // The rows are drawn twice: blurred in the default black as a shadow, then sharp in white.
  return `<style>@font-face { font-family: Lettering; src: url(data:font/woff2;base64,${file.toString('base64')}) } text { font-family: Lettering; text-anchor: middle }</style>
<g font-size="${size.toFixed(1)}" letter-spacing="1"><g opacity=".9" filter="url(#soft)">${rows.join('')}</g><g fill="#fff">${rows.join('')}</g></g>`
}
