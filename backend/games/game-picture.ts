import { readFileSync } from 'node:fs'
import type { Files } from '#backend/core/files.ts'
import type { Game } from './sample-games.ts'

/** Read once for all back ends. */
const pictures = new Map<string, Uint8Array<ArrayBuffer>>()

/** The address of a game's picture. `npm run art -- games` draws them all. */
export function gamePicture(files: Files, { slug }: Pick<Game, 'slug'>): string {
  const picture =
    pictures.get(slug) ?? new Uint8Array(readFileSync(new URL(`../pictures/games/${slug}.webp`, import.meta.url)))
  pictures.set(slug, picture)
  return files.add(picture, 'image/webp')
}
