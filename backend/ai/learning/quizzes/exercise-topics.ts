import { lettersOf } from '#backend/core/plain-text.ts'
import type { Difficulty } from './quiz-question.ts'

export interface Exercises {
  title: string
  /** The whole topic, as people write it. Whoever wants more than that is left to the model. */
  names: readonly string[]
  /** Questions whose numbers are changed each time. */
  patterns: readonly [text: string, difficulty: Difficulty][]
  hasGraphs?: boolean
  /** No number of a question is greater. */
  most?: number
}

const sums: Exercises['patterns'] = [
  ['25 + 17', 'easy'],
  ['85 - 17', 'easy'],
  ['148 + 267', 'medium'],
  ['940 - 125', 'medium'],
]
const products: Exercises['patterns'] = [
  ['12 × 7', 'easy'],
  ['56 ÷ 7', 'easy'],
  ['96 ÷ 8', 'medium'],
  ['23 × 14', 'hard'],
]

const topics: readonly Exercises[] = [
  {
    title: 'معادلهٔ درجهٔ دو',
    names: ['معادله درجه دو', 'معادله درجه دوم', 'معادله درجه ۲', 'معادلات درجه دو', 'معادلات درجه دوم'],
    patterns: [
      ['x² = 16', 'easy'],
      ['x² - 5x + 6 = 0', 'medium'],
      ['x² + 3x = 10', 'medium'],
      ['x² = 4x + 5', 'hard'],
    ],
    hasGraphs: true,
  },
  {
    title: 'معادلهٔ درجهٔ یک',
    names: ['معادله', 'معادلات', 'حل معادله', 'معادله درجه یک', 'معادله درجه اول', 'معادله خطی'],
    patterns: [
      ['x + 5 = 12', 'easy'],
      ['2x + 3 = 11', 'easy'],
      ['5x - 4 = 2x + 8', 'medium'],
      ['3(x - 2) = 12', 'medium'],
      ['x/3 + 2 = 5', 'hard'],
    ],
    hasGraphs: true,
  },
  {
    title: 'درصد',
    names: ['درصد', 'درصدگیری', 'محاسبه درصد'],
    patterns: [
      ['10% 200', 'easy'],
      ['20% 350', 'medium'],
      ['35% 80', 'hard'],
    ],
  },
  {
    title: 'عددهای اعشاری',
    names: ['عددهای اعشاری', 'اعداد اعشاری', 'اعشار'],
    patterns: [
      ['2.5 + 1.4', 'easy'],
      ['7.5 - 3.2', 'easy'],
      ['12.75 + 4.5', 'medium'],
      ['2.5 × 4', 'medium'],
      ['1.2 × 0.5', 'hard'],
      ['4.8 ÷ 1.2', 'hard'],
    ],
  },
  {
    title: 'توان',
    names: ['توان', 'اعداد توان‌دار', 'عددهای توان‌دار'],
    patterns: [
      ['5²', 'easy'],
      ['2³ + 7', 'medium'],
      ['3² × 2', 'hard'],
    ],
  },
  {
    title: 'جذر',
    names: ['جذر', 'ریشه دوم', 'رادیکال'],
    patterns: [
      ['√49', 'easy'],
      ['√36 + √25', 'medium'],
      ['√64 × √9', 'hard'],
    ],
  },
  {
    title: 'عددهای صحیح',
    names: ['عددهای صحیح', 'اعداد صحیح', 'اعداد منفی', 'عددهای منفی'],
    patterns: [
      ['-5 + 3', 'easy'],
      ['-8 + 12', 'easy'],
      ['-7 - 4', 'medium'],
      ['-6 × 4', 'medium'],
      ['5 - (-9)', 'hard'],
    ],
  },
  {
    title: 'کسرها',
    names: ['کسر', 'کسرها', 'اعداد کسری', 'جمع و تفریق کسرها', 'ضرب و تقسیم کسرها'],
    patterns: [
      ['1/2 + 1/4', 'easy'],
      ['3/4 - 1/8', 'medium'],
      ['2/3 × 3/5', 'medium'],
      ['3/4 ÷ 1/2', 'medium'],
      ['(1/2 + 1/3) × 6', 'hard'],
    ],
  },
  {
    title: 'چهار عمل اصلی',
    names: ['چهار عمل اصلی', 'چهار عمل', 'ترتیب عملیات', 'جمع و تفریق و ضرب و تقسیم'],
    patterns: [...sums, ...products, ['4 + 5 × 6', 'medium'], ['(12 - 4) ÷ 2 + 3²', 'hard']],
  },
  { title: 'جمع و تفریق', names: ['جمع و تفریق'], patterns: sums },
  { title: 'ضرب و تقسیم', names: ['ضرب و تقسیم'], patterns: products },
  {
    title: 'جدول ضرب',
    names: ['جدول ضرب'],
    patterns: [
      ['3 × 4', 'easy'],
      ['6 × 7', 'medium'],
      ['9 × 8', 'hard'],
    ],
    most: 10,
  },
]

export const findExercises = (topic: string): Exercises | undefined =>
  topics.find(({ names }) => names.some((name) => lettersOf(name) === lettersOf(topic)))
