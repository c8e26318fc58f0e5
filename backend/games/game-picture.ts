import { readFileSync } from 'node:fs'
import type { Files } from '#backend/core/files.ts'
import type { Game } from './sample-games.ts'

/** The address of a game's picture. `npm run art -- games` draws them all. */
export function gamePicture(files: Files, { slug }: Pick<Game, 'slug'>): string {
  const picture = readFileSync(new URL(`../pictures/games/${slug}.webp`, import.meta.url))
  return files.add(new Uint8Array(picture), 'image/webp')
}
