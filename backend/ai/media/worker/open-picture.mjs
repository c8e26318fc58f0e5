import sharp from 'sharp'

/** A file's picture, turned the way it is to be looked at: `{ data, info }` with three values for each pixel. */
export const openPicture = (file, size) => {
  const picture = sharp(file).rotate().toColourspace('srgb')
  if (size) picture.resize(size, size, { fit: 'inside', withoutEnlargement: true })
  return rawPicture(picture.removeAlpha())
}

export const rawPicture = (picture) => picture.raw().toBuffer({ resolveWithObject: true })

/** One value from 0 to 1 for each pixel, brought to another size, as values up to 255. */
export const resizeMask = (mask, from, { width, height }) =>
  sharp(Buffer.from(mask.map((value) => value * 255)), { raw: { ...from, channels: 1 } })
    .resize(width, height, { fit: 'fill', kernel: 'cubic' })
    .extractChannel(0)
    .raw()
    .toBuffer()
