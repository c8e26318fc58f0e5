/*
 * Hands out file addresses for product pictures and remembers them for as long as the returned
 * function lives.
 */
import type { Files } from '#backend/core/files.ts'
import { productPicture } from '#backend/pictures/product-picture.ts'
import type { PictureAddress } from './catalog-json.ts'

/** Draws each picture when it is first asked for. */
export function pictureAddresses(files: Files): PictureAddress {
  const addresses = new Map<string, string>()
  return (product, cutOut) => {
    // One slug has a different picture for each cutOut, so both make up the key.
    const name = `${product.slug} ${cutOut}`
    const address = addresses.get(name) ?? files.add(productPicture({ ...product.picture, cutOut }))
    addresses.set(name, address)
    return address
  }
}
