import type { Files } from '../core/files.ts'
import { productPicture } from '../pictures/product-picture.ts'
import type { Game } from './sample-games.ts'

const drawn = new Map<string, string>()

/** The address of a game's picture; Steam's are flat. */
export function gamePicture(files: Files, { slug, picture: [title, hue] }: Game, { flat = false } = {}): string {
  const name = `${slug} ${flat}`
  const picture = drawn.get(name) ?? productPicture({ title, kind: 'game', hue, flat })
  drawn.set(name, picture)
  return files.add(picture)
}
