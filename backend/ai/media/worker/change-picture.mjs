/*
 * Reads, draws and resizes pictures with sharp. The functions that make a picture build up a sharp
 * pipeline and end in `madePicture`, which encodes it and returns bytes, type and size.
 */
import sharp from 'sharp'

const qualities = {
  png: { compressionLevel: 6 },
  jpeg: { quality: 92, chromaSubsampling: '4:4:4' },
  webp: { quality: 92 },
}

/** The file as the back end's own thread gets it. */
export async function madePicture(picture, format) {
  // The size is taken from the encoded result, so it is right after any turning or resizing in the
  // pipeline.
  const { data, info } = await picture.toFormat(format, qualities[format]).toBuffer({ resolveWithObject: true })
  const { width, height } = info
  return { content: new Uint8Array(data), type: `image/${format}`, width, height }
}

/** Nothing for a file that is no picture, or a broken one. */
export async function look({ file }) {
  try {
    const { format, hasAlpha, autoOrient } = await sharp(file).metadata()
    // `autoOrient` holds width and height as seen upright, after the turn that the file's EXIF
    // data asks for.
    return { ...autoOrient, format, hasAlpha }
  } catch {
    return undefined
  }
}

export const draw = ({ svg, format }) => madePicture(sharp(Buffer.from(svg)), format)

export const shrink = ({ file, size }) =>
  madePicture(sharp(file).rotate().resize(size, size, { fit: 'inside', withoutEnlargement: true }), 'webp')

export async function enlarge({ file, factor, format }) {
  // The upright width is needed because the picture is turned before it is resized. A file stored
  // as 4000 × 3000 but shown on its side is 3000 wide, so a factor of 2 gives 6000.
  const { width } = (await sharp(file).metadata()).autoOrient
  const larger = sharp(file)
    .rotate()
    .resize({ width: Math.round(width * factor), kernel: 'lanczos3' })
    .sharpen({ sigma: 0.6 + factor / 4, m1: 0.4, m2: 2.2 })
  // JPEG has no transparency, so see-through parts are laid on white. `flatten` changes the
  // pipeline itself, so its result needn't be assigned.
  if (format === 'jpeg') larger.flatten({ background: 'white' })
  return madePicture(larger, format)
}

export const onColor = ({ file, color, format }) => madePicture(sharp(file).flatten({ background: color }), format)
