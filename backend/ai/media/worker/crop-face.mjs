/*
 * Cuts a square around a face out of raw pixels, with room for the head, and returns it as a WebP
 * of 192 × 192.
 */
import sharp from 'sharp'
import { madePicture } from './change-picture.mjs'

/** The head around a face. */
export function cropFace({ data, info }, { x, y, width, height }) {
  const size = Math.min(Math.round(Math.max(width, height) * 1.7), info.width, info.height)
  // Centres the square on the face, then pushes it back inside the picture: a face 100 wide at x =
  // 0 gets a square of 170, whose left edge moves from -35 to 0.
  const place = (from, length, whole) => Math.min(whole - size, Math.max(0, Math.round(from + length / 2 - size / 2)))
  const part = { left: place(x, width, info.width), top: place(y - height * 0.1, height, info.height) }
  const head = sharp(data, { raw: info }).extract({ ...part, width: size, height: size })
  return madePicture(head.removeAlpha().resize(192, 192), 'webp')
}
