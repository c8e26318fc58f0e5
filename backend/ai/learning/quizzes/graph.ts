import type { Figure } from './quiz-question.ts'

const size = 320
const range = 6
const unit = size / (range * 2)

const numberText = (value: number) => String(value).replace('-', '−')

/** The graph of a function for x between −6 and 6, and as many values from `lowest` on. */
export function graphFigure(at: (x: number) => number, formula: string, lowest = -range): Figure {
  const highest = lowest + range * 2
  const across = (x: number) => (range + x) * unit
  const down = (y: number) => (highest - y) * unit
  const steps = Array.from({ length: range * 2 - 1 }, (_, index) => index + 1)
  const grid = steps.map((step) => `<path d="M${step * unit} 0V${size}M0 ${step * unit}H${size}" stroke="#e3e7ef"/>`)
  // Numbers stand where a curve through their point leaves room: outside of it and below.
  const numbers = steps.flatMap((step) => {
    const [x, y] = [step - range, lowest + step]
    const [side, anchor] = x < 0 ? [-3, 'end'] : [3, 'start']
    return [
      x !== 0 && `<text x="${across(x) + side}" y="${down(0) + 13}" text-anchor="${anchor}">${numberText(x)}</text>`,
      y !== 0 && `<text x="${across(0) - 4}" y="${down(y) + 12}" text-anchor="end">${numberText(y)}</text>`,
    ].filter(Boolean)
  })
  const points = Array.from({ length: 121 }, (_, index) => index / 10 - range)
    .filter((x) => at(x) >= lowest && at(x) <= highest)
    .map((x) => `${across(x).toFixed(1)},${down(at(x)).toFixed(1)}`)
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${size} ${size}" font-family="sans-serif" font-size="11" fill="#5b6472">${grid.join('')}<path d="M0 ${down(0)}H${size}M${across(0)} 0V${size}" stroke="#5b6472" stroke-width="1.5"/>${numbers.join('')}<text x="${size - 4}" y="${down(0) - 8}" direction="rtl" text-anchor="start">محور افقی</text><polyline points="${points.join(' ')}" fill="none" stroke="#2f6fed" stroke-width="2.5" stroke-linejoin="round"/></svg>`
  return { kind: 'graph', label: 'نمودار', title: `نمودار ${formula.replace(/[$^{}]/g, '').replace('x2', 'x²')}`, svg }
}
