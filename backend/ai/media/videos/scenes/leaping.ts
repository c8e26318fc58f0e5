import type { Being } from './being.ts'
import { scaled } from './figures.ts'
import { drawIcon } from './icons.ts'
import { moving } from './moving.ts'
import type { Subject } from './seated.ts'

/** «ماشین گل‌زده» */
export const trimmed = (car: Subject, flowers: Being[]): Subject => {
  const { width } = car
  const all = flowers.map(({ icon, color }) =>
    drawIcon(icon, { color, size: width * 0.24, x: -width * 0.32, y: -width * 0.32 }),
  )
  return { ...car, drawing: car.drawing + all.join('') }
}

/** One after the other leaps over it, and nobody over a high wall. */
export function leapt(whole: Subject, [leaper, ...waiting]: Subject[]): Subject {
  const it = scaled(whole, Math.min(1, 170 / whole.height))
  const far = 480
  let x = far / 2 + 60
  const others = waiting.map((one) => {
    x += one.width * 0.8
    return `<g transform="translate(${x - one.width * 0.3} 0)">${one.drawing}</g>`
  })
  return {
    ...whole,
    at: 'ground',
    goes: 0,
    width: Math.max(far, x) * 2 - (waiting.length > 0 ? 200 : 0),
    height: leaper!.height + 150,
    drawing: `${others.join('')}${it.drawing}<g ${moving('vault', far, 0.5)}>${leaper!.drawing}</g>`,
  }
}
