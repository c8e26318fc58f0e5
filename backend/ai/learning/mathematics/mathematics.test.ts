import { expect, test } from 'vitest'
import { checkWork } from './check-work.ts'
import { fittingOption, splitOptions } from './options.ts'
import { readProblem } from './read-question.ts'
import { similarProblem } from './similar.ts'
import { solveProblem, solveText } from './solve.ts'
import { plainFormulas } from './tex.ts'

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
  // Words around a formula, and letters beside them
  ['9 + 2t = 5t را حساب کن', 't = 3'],
  ['سلام، پسرم این سوال رو بلد نیست: 7x-3=2x+12 ممنون 🙏', 'x = 3'],
  ['2x + 3 = 7 x چند است؟', 'x = 2'],
  ['مقدار a کدام است؟ 4a - 8 = 0', 'a = 2'],
  ['Solve 9 - x = 4', 'x = 5'],
  // A fraction is one number
  ['۲/۵ ÷ ۱/۲', '4/5 = 0.8'],
  ['6 ÷ 1/2', '12'],
  ['۲ ۱/۲ + ۱ ۱/۳', '23/6 ≈ 3.833'],
  ['۰/۵ + ۰/۲۵', '0.75'],
  ['۲ ۳/۴ - ۱ ۱/۲', '5/4 = 1.25'],
  // List numbers
  ['۵- 3x + 4 = 19', 'x = 5'],
  ['۳- ۲۰ درصد ۳۵۰ چند است؟', '70'],
  ['12- 5 چند میشه', '7'],
  ['9 - 1 - 2', '6'],
  // Said in words
  ['یک سوم ۲۷', '9'],
  ['۳ برابر ۵ چند است', '15'],
  ['بیست و پنج به علاوه هفده چند می شود', '42'],
  ['۲۵ را بر ۵ تقسیم کن', '5'],
  ['۳۵۰ × ۲۰٪', '70'],
  ['۲۰ درصد ۳۵۰ هزار تومان', '70000'],
  ['۱۵ چند درصد ۶۰ است؟', '25'],
  ['تمرین ۵ صفحه ۳۲ ریاضی هفتم: 8 - 3x = -7', 'x = 5'],
  // Word problems that have a formula
  ['معدل ۱۵، ۱۸ و ۱۲ چند میشه', '15'],
  ['میانگین سه عدد ۸ و ۱۰ و ۱۵', '11'],
  ['یه کفش ۸۰۰ هزار تومنه ۲۵ درصد تخفیف داره چند باید بدم', '600000'],
  ['طول مستطیلی ۱۲ و عرض آن ۵ متر است. مساحت آن را حساب کنید', '60'],
  ['یک و نیم کیلو گوشت کیلویی ۶۰۰ هزار تومان', '900000'],
  ['اگر a=2 و b=-1 باشد مقدار 3a-2b چند است', '8'],
  ['۱۵ درصد ۲ میلیون و ۳۰۰ هزار تومن چقدر میشه', '345000'],
  // Roots that don't come out even
  ['√8', '2√2 ≈ 2.828'],
  ['√12 × √3', '6'],
  ['1/√2 + 3√2', '7√2/2 ≈ 4.95'],
])('%s → %s', (question, answer) => {
  const { answer: found } = solveText(question)!
  expect(plainFormulas(found).replaceAll('\u200e', '')).toBe(answer)
})

test.each([
  'مریم ۲۰ مداد داشت و ۵ تا به زهرا داد. زهرا چند مداد دارد؟',
  'مغازه‌ای کالایی را ۲۰۰ هزار تومان خرید و ۱۵۰ هزار تومان فروخت. چند درصد سود کرد؟',
  'قیمت ۵ مداد ۲۵ هزار تومان است. قیمت ۲ خودکار چقدر است؟',
  '۲۰ درصد چه عددی می‌شود ۵۰؟',
  '350 + 10%',
  '6/2(1+2)',
  '1/2x = 4',
  '3x2 = 12',
  'x + 2 = 5 y چند است؟',
  'x + y = 5',
  'x/x = 1',
  'x³ = x + 1',
  '5/0',
  'sin 25',
  '9^99^99',
  '۳:۲۰ - ۱:۵۰',
  '۱۲/۵ × ۴',
  '۱۶/۸ تقسیم بر ۴',
  '12- 5 + 3',
  'چند تا ۵ در ۲۰ هست؟',
  '3 + 4!',
  'مجموع ریشه های معادله x²-5x+6=0',
  '۲ متر × ۳ متر',
  '۲ تا کفش ۸۰۰ هزار تومنی با ۲۵ درصد تخفیف',
  'میانگین ۱۲ و ۱۸ و x چند است',
  'میانگین ۴ عدد ۸ و ۱۰ و ۱۵',
  'مساحت مستطیلی به طول ۸ متر و عرض ۵۰ سانتی متر',
  '2x = 8 , x = 4',
  'حل نکن فقط بگو ۲+۲',
])('what has no single meaning, or is beyond it, gets no answer: %s', (question) => {
  expect(solveText(question)).toBeUndefined()
})

test.each([
  ['علی ۱۲ سیب داشت، ۵ تا به خواهرش داد و ۳ تا هم خورد. چند تا برایش مانده؟', '4'],
  ['مغازه‌داری کالایی را ۲۰۰ هزار تومان خرید و ۲۵۰ هزار تومان فروخت. چند درصد سود کرد؟', '25'],
  ['قیمت ۳ کیلو برنج ۴۵۰ هزار تومن است، ۵ کیلو چند می شود؟', '750000'],
  ['۴ کارگر کاری را ۶ روزه تمام می‌کنند، ۸ کارگر چند روزه؟', '3'],
  ['یک کتاب ۲۴۰ صفحه دارد. اگر هر روز ۳۰ صفحه بخوانیم چند روزه تمام می‌شود؟', '8'],
  ['ماشینی با سرعت ۹۰ کیلومتر بر ساعت در ۲ ساعت و نیم چقدر راه میره؟', '225'],
  ['۳ ساعت و ۲۰ دقیقه چند دقیقه است', '200'],
  ['وتر مثلث قائم‌الزاویه با ضلع‌های ۳ و ۴', '5'],
  ['جمله دهم دنباله ۳، ۷، ۱۱، ...', '39'],
  ['نصف عددی ۱۸ است، آن عدد چیست؟', 'x = 36'],
  ['cos(60°) + tan(45°)', '3/2 = 1.5'],
  ['ک.م.م 12 و 18 را بدست آورید', '36'],
  ['آیا ۹۱ عدد اول است؟', 'نه، ۹۱ عدد اول نیست: 91 = 7 × 13'],
  ['میانه ۸ ۳ ۵ ۱۰', '6.5'],
  ['۲x + y = 7 و x - y = 2', 'x = 3 و y = 1'],
  ['-2x ≤ 8', 'x ≥ −4'],
  ['|x - 3| = 5', 'x = −2 یا x = 8'],
  ['2x² - 18 را تجزیه کنید', '2(x − 3)(x + 3)'],
  ['x³ = 27', 'x = 3'],
  ['مشتق تابع f(x) = 3x² - 4x + 1 چیست؟', '6x − 4'],
  ['رضا ۳ برابر مریم پول دارد و با هم ۱۲۰ هزار تومان دارند. هر کدام چقدر؟', 'مریم: ۳۰۰۰۰ تومان، رضا: ۹۰۰۰۰ تومان'],
])('what schoolbooks ask in words is solved: %s', (question, answer) => {
  const { answer: found } = solveText(question)!
  expect(plainFormulas(found).replaceAll('\u200e', '')).toBe(answer)
})

test('a long text without an answer is told so at once', () => {
  const text = 'علی و مریم با هم به بازار رفتند و ۳ کتاب و مداد خریدند، سپس به خانه برگشتند. '.repeat(25)
  solveText(text)
  const start = performance.now()
  expect(solveText(text)).toBeUndefined()
  expect(performance.now() - start).toBeLessThan(500)
})

test.each([
  ['2x+3=11', '2x=8\nx=4', 'correct', undefined],
  ['2x+3=11', '2x=8\nx=6', 'partially_correct', 2],
  ['2x+3=11', '2x = 11+3\nx=7', 'incorrect', 1],
  ['۲x+۳=۱۱', '۲x=۸', 'incomplete', undefined],
  ['x²-5x+6=0', '(x-2)(x-3)=0\nx=2 یا x=3', 'correct', undefined],
  ['x²=3x', 'x=3', 'incomplete', undefined],
  ['x²=3x', 'x²-3x=0\nx-3=0\nx=3', 'incomplete', 2],
  ['2+3×4', '3×4=12\n2+12=14', 'correct', undefined],
  ['2+3×4', '2+3=5\n5×4=20', 'incorrect', 1],
  ['2x+3=11', '1- 2x = 8\n2- پس 4 = x است ✓', 'correct', undefined],
  ['2x+3=11', 'دو طرف را بر ۲ تقسیم می‌کنیم: x=4', 'correct', undefined],
  ['x + 5 = 12', '12 - 5 = 7', 'correct', undefined],
  ['x²-5x+6=0', 'a=1, b=-5, c=6\nΔ = b² - 4ac = 25-24 = 1\nx = (5 ± 1)/2', 'correct', undefined],
  ['x²-5x+6=0', 'x-2=0\nx=2\nx-3=0\nx=3', 'correct', undefined],
  ['(x² - 4)/(x - 2) = 0', 'x²-4=0\nx=-2', 'correct', undefined],
  ['10 ÷ 3', '۱۰ ÷ ۳ = ۳/۳۳', 'correct', undefined],
  ['۰/۵ + ۰/۲۵', '۰/۵ + ۰/۲۵ = ۰/۷۵', 'correct', undefined],
  ['۱۲٫۴ − ۷٫۸۵', '۴/۵۵', 'correct', undefined],
  ['10 ÷ 4', '10 ÷ 4 = 2.4', 'incorrect', 1],
  ['20% 350', '350 × 20 = 7000', 'incomplete', undefined],
  ['(2+3) × 4', '2 + 3 = 5 × 4 = 20', 'correct', undefined],
  ['25 × 12', '25 × 10 = 250\n25 × 2 = 50\n250 + 50 = 300', 'correct', undefined],
  ['8 - 2 × 3', '8-2=6\n6×3=18', 'incorrect', 1],
  // Nothing can be said for sure.
  ['25 × 12', '25 × 10 = 250', undefined, undefined],
  ['100 ÷ 7', '100 ÷ 7 = 14 باقیمانده ۲', undefined, undefined],
  ['2x+3=11', 'x=5 نیست', undefined, undefined],
  ['ب.م.م ۳۶ و ۴۸', '36 = 2 × 2 × 3 × 3\n12', 'correct', undefined],
  ['ب.م.م ۳۶ و ۴۸', '6', undefined, undefined],
])('%s, worked out as %j, is %s', (question, work, verdict, firstErrorStep) => {
  const problem = readProblem(question)!
  const check = checkWork(problem, solveProblem(problem)!, work)
  expect('unclear' in check ? [] : [check.verdict, check.firstErrorStep]).toEqual(
    verdict ? [verdict, firstErrorStep] : [],
  )
})

test.each([
  ['(x + 2)(x - 3) = 0', ['x + 2 = 0 یا x − 3 = 0', 'x = −2 یا x = 3']],
  ['x² = 7x', ['x² − 7x = 0', 'x(x − 7) = 0', 'x = 0 یا x − 7 = 0', 'x = 0 یا x = 7']],
  ['(x + 1)² = 9', ['x + 1 = 3 یا x + 1 = −3', 'x = −4 یا x = 2']],
])('an equation that needs no Δ is solved without: %s', (question, steps) => {
  const texts = solveText(question)!.steps.map(({ text }) => plainFormulas(text).replaceAll('\u200e', ''))
  expect(texts.slice(0, -1)).toEqual(steps)
})

test('a similar question has other numbers and a whole result', () => {
  for (const question of ['2x+3=11', 'x²-5x+6=0', '(12-4)÷2+3²', 'ب.م.م ۳۶ و ۴۸']) {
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
  expect(fittingOption(options, solveText(question)!)?.label).toBe(label)
})
