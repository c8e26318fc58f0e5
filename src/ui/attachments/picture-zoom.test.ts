/*
 * Plays finger positions into the zoom on a page of 400 by 800 and checks the resulting scale and
 * offset.
 */
import { expect, test } from 'vitest'
import { PictureZoom } from './picture-zoom.ts'

const newZoom = () => new PictureZoom(() => ({ width: 400, height: 800 }))

test('a double tap enlarges about the tapped point, another shows the whole picture', () => {
  const zoom = newZoom()
  zoom.toggle({ x: 100, y: 200 })
  // The tapped point stays in place: 100 - 100 × 2.5 is -150, and 200 - 200 × 2.5 is -300.
  expect(zoom.transform).toEqual({ scale: 2.5, x: -150, y: -300 })
  zoom.toggle({ x: 7, y: 7 })
  expect([zoom.transform, zoom.isZoomed]).toEqual([{ scale: 1, x: 0, y: 0 }, false])
})

test('two fingers zoom about the point between them, five times at most', () => {
  const zoom = newZoom()
  zoom.press(1, { x: 100, y: 400 })
  zoom.press(2, { x: 300, y: 400 })
  zoom.move(1, { x: 0, y: 400 })
  zoom.move(2, { x: 400, y: 400 })
  // The fingers go from 200 apart to 300, then to 400, so the scale passes 1.5 on its way to 2.
  expect(zoom.transform.scale).toBeCloseTo(2)
  expect(zoom.transform.x).toBeCloseTo(-200)
  expect(zoom.transform.y).toBeCloseTo(-400)
  zoom.move(2, { x: 4000, y: 400 })
  expect(zoom.transform.scale).toBe(5)
})

test('one finger moves an enlarged picture as far as its edges, and leaves a whole one alone', () => {
  const zoom = newZoom()
  zoom.press(1, { x: 0, y: 0 })
  zoom.move(1, { x: 50, y: 50 })
  expect(zoom.transform.x).toBe(0)
  zoom.toggle({ x: 0, y: 0 })
  zoom.move(1, { x: -5000, y: 90 })
  // At 2.5 the picture is 1000 wide, so x stops at 400 - 1000 = -600. Moving down from the top
  // edge is held at 0.
  expect(zoom.transform).toEqual({ scale: 2.5, x: -600, y: 0 })
})
