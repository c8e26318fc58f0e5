import type { Figure } from './quiz-question.ts'

const size = 320
const range = 6
const unit = size / (range * 2)

const place = (x: number, y: number) => `${(size / 2 + x * unit).toFixed(1)},${(size / 2 - y * unit).toFixed(1)}`

/** The graph of a function between −6 and 6. */
export function graphFigure(at: (x: number) => number, formula: string): Figure {
  const points = Array.from({ length: 121 }, (_, index) => index / 10 - range)
    .filter((x) => Math.abs(at(x)) <= range)
    .map((x) => place(x, at(x)))
  const marks = Array.from({ length: range * 2 - 1 }, (_, index) => index + 1 - range)
  const lines = marks.map((mark) => {
    const [along, across] = [size / 2 + mark * unit, size / 2 - mark * unit]
    return `<path d="M${along} 0V${size}M0 ${across}H${size}" stroke="#e3e7ef"/>`
  })
  const numbers = marks
    .filter((mark) => mark !== 0)
    .map((mark) => {
      const [along, across] = [size / 2 + mark * unit, size / 2 - mark * unit]
      return `<text x="${along}" y="${size / 2 + 14}" text-anchor="middle">${mark}</text><text x="${size / 2 - 5}" y="${across + 4}" text-anchor="end">${mark}</text>`
    })
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${size} ${size}" font-family="sans-serif" font-size="11" fill="#5b6472">${lines.join('')}<path d="M0 ${size / 2}H${size}M${size / 2} 0V${size}" stroke="#5b6472" stroke-width="1.5"/>${numbers.join('')}<text x="${size - 4}" y="${size / 2 - 8}" direction="rtl" text-anchor="start">محور افقی</text><polyline points="${points.join(' ')}" fill="none" stroke="#2f6fed" stroke-width="2.5" stroke-linejoin="round"/></svg>`
  return { kind: 'graph', label: 'نمودار', title: `نمودار ${formula.replace(/[$^{}]/g, '').replace('x2', 'x²')}`, svg }
}
