/*
 * Compares the files in the catalogue folder with the SHA-1 names of all picture addresses, so a
 * missing picture fails as much as a leftover one.
 */
import { createHash } from 'node:crypto'
import { readdirSync } from 'node:fs'
import { expect, test } from 'vitest'
import { cataloguePicture, cataloguePictures } from './catalogue-pictures.ts'

test('every catalogue picture comes with the application, named after its address', () => {
  const expected = [...cataloguePictures.keys()].map(
    (slug) => `${createHash('sha1').update(cataloguePicture(slug)!).digest('hex')}.webp`,
  )
  expect(readdirSync('assets/images/catalog').sort()).toEqual(expected.sort())
})
