import { expect, test } from 'vitest'
import { checkWork } from './check-work.ts'
import { fittingOption, splitOptions } from './options.ts'
import { readProblem } from './read-problem.ts'
import { similarProblem } from './similar.ts'
import { solveProblem, solveText } from './solve.ts'
import { typedFormulas } from './tex.ts'

test.each([
  ['۲ + ۳ × ۴', '14'],
  ['حاصل عبارت (۱۲ - ۴) ÷ ۲ + ۳² را به دست آورید.', '13'],
  ['۱/۲ + ۱/۳ چند میشه؟', '5/6 ≈ 0.833'],
  ['۲۰ درصد ۳۵۰ چند است؟', '70'],
  ['0.1 + 0.2', '0.3'],
  ['-3² + (-3)²', '0'],
  ['12 x 5 = ?', '60'],
  ['5) جذر ۱۴۴', '12'],
  ['\\frac{3}{4} - \\frac{1}{8}', '5/8 = 0.625'],
  ['√8', '2√2 ≈ 2.828'],
  // A fraction is one number
  ['۲/۵ ÷ ۱/۲', '4/5 = 0.8'],
  ['۰/۵ + ۰/۲۵', '0.75'],
  ['معادلهٔ ۲x + ۳ = ۱۱ را حل کنید.', 'x = 4'],
  ['اگر 2(x-3)=4x+2 باشد، مقدار x چند است؟', 'x = −4'],
  ['12 = 5 + ؟', 'x = 7'],
  ['x2 - 5x + 6 = 0', 'x = 2 یا x = 3'],
  ['x² + x = 1', 'x = (−1 − √5)/2 ≈ −1.618 یا x = (−1 + √5)/2 ≈ 0.618'],
  ['x² + 1 = 0', 'معادله جواب حقیقی ندارد.'],
  ['2x + 3 = 2x + 5', 'معادله جواب ندارد.'],
  // 2 would divide by zero.
  ['(x² - 4)/(x - 2) = 0', 'x = −2'],
  ['2x + 3 = 7\nx = ?', 'x = 2'],
  ['9 + 2t = 5t را حساب کن', 't = 3'],
])('%s → %s', (question, answer) => {
  const { answer: found } = solveText(question)!
  expect(typedFormulas(found)).toBe(answer)
})

test.each([
  'علی ۵ سیب دارد و ۲ سیب می‌خورد. چند سیب می‌ماند؟',
  '۳ برابر ۵ چند است',
  '350 + 10%',
  '3 + 4!',
  '9 + 2t = 5 t را حساب کن',
  '6/2(1+2)',
  '1/2x = 4',
  '3x2 = 12',
  'x + 2 = 5 y چند است؟',
  'x + y = 5',
  'x/x = 1',
  '5/0',
  'sin 30',
  '2 1/2 + 1',
  '9^99^99',
  '۳:۲۰ - ۱:۵۰',
  '۱۲/۵ × ۴',
  '۵- 3x + 4 = 19',
])('what has no single meaning, or is beyond it, gets no answer: %s', (question) => {
  expect(solveText(question)).toBeUndefined()
})

test.each([
  ['2x+3=11', '2x=8\nx=4', 'correct', undefined],
  ['2x+3=11', '2x=8\nx=6', 'partially_correct', 2],
  ['2x+3=11', '2x = 11+3\nx=7', 'incorrect', 1],
  ['۲x+۳=۱۱', '۲x=۸', 'incomplete', undefined],
  ['۲x+۳=۱۱', '۲x=۸\nx=۸/۲=۴', 'correct', undefined],
  ['5x - 8 = 17', '۵x = ۲۵ ، x = ۵', 'correct', undefined],
  ['7 - 3x = 1', '۷-۱=۳x\n۶=۳x\n۲=x', 'correct', undefined],
  ['x²-5x+6=0', '(x-2)(x-3)=0\nx=2 یا x=3', 'correct', undefined],
  ['x²-5x+6=0', 'x-2=0\nx=2\nx-3=0\nx=3', 'correct', undefined],
  ['x²=3x', 'x=3', 'incomplete', undefined],
  ['x²=3x', 'x²-3x=0\nx-3=0\nx=3', 'incomplete', 2],
  ['x + 5 = 12', '12 - 5 = 7', 'correct', undefined],
  ['2x+3=11', '1- 2x = 8\n2- x = 4', 'correct', undefined],
  ['2+3×4', '3×4=12\n2+12=14', 'correct', undefined],
  ['12 × 15', '180', 'correct', undefined],
  // Left to somebody who can read.
  ['2+3×4', '2+3=5\n5×4=20', undefined, undefined],
  ['2x+3=11', 'x=5 نیست', undefined, undefined],
  ['3x = 10', 'x = 3.33', undefined, undefined],
  // 2 is left out later, for it would divide by zero.
  ['(x² - 4)/(x - 2) = 0', 'x²-4=0\nx=-2', undefined, undefined],
])('%s, worked out as %j, is %s', (question, work, verdict, firstErrorStep) => {
  const problem = readProblem(question)!
  const check = checkWork(problem, solveProblem(problem)!, work)
  expect([check?.verdict, check?.firstErrorStep]).toEqual([verdict, firstErrorStep])
})

test('a similar question has other numbers and a whole result', () => {
  for (const question of ['2x+3=11', 'x²-5x+6=0', '(12-4)÷2+3²']) {
    const similar = similarProblem(question)!
    expect(similar.formula).not.toBe(solveText(question)!.formula)
    expect(similar.values.every(Number.isInteger)).toBe(true)
  }
})

test.each([
  ['حاصل ۲+۳ چند است؟ ۱) ۴ ۲) ۵ ۳) ۶ ۴) ۷', '۲'],
  ['x² - 5x + 6 = 0\nالف) ۱ و ۶\nب) ۲ و ۳\nج) ۵', 'ب'],
  // These numbers belong to the formula.
  ['(3 + 1) × (5 - 2) = ?', undefined],
])('of given options the one that fits is the answer: %s', (text, label) => {
  const { question, options } = splitOptions(text)
  expect(fittingOption(options, solveText(question)!.values)?.label).toBe(label)
})

test('what is said below the options belongs to the question', () => {
  const { question, options } = splitOptions('If I ___ you\na) am  b) were\nچرا؟')
  expect([question, options.map((option) => option.text)]).toEqual(['If I ___ you\nچرا؟', ['am', 'were']])
})

test('formulas are written as one types them, and prices are none', () => {
  expect(typedFormulas('$x^{2} = \\frac{1}{4}$: "a pen for $2 or $3"')).toBe('x² = 1/4: "a pen for $2 or $3"')
})
