import { createHash } from 'node:crypto'
import { cataloguePicture, cataloguePictures } from '#backend/pictures/catalogue-pictures.ts'
import { productPicture } from '#backend/pictures/product-picture.ts'
import type { DrawnPicture } from './drawn-picture.ts'

/** Named after their addresses, as the application's picture cache names them. */
export const catalogue: DrawnPicture[] = [...cataloguePictures].map(([slug, product]) => ({
  file: `assets/images/catalog/${createHash('sha1').update(cataloguePicture(slug)!).digest('hex')}.webp`,
  svg: productPicture(product),
  width: 560,
  height: 420,
}))
