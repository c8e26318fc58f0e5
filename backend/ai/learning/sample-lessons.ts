import type { CardDraft } from './flashcards/cards.ts'
import { mixed } from './quizzes/mixed.ts'
import type { QuestionDraft } from './quizzes/quiz-question.ts'

type Details = Pick<QuestionDraft, 'type' | 'prompt' | 'explanation'> & Pick<QuestionDraft, 'answer'>

const draft = (topic: string, details: Details & Partial<QuestionDraft>): QuestionDraft => ({
  difficulty: 'medium',
  about: details.prompt,
  topic,
  ...details,
})

/** The questions of one topic, by their kinds. */
const lesson = (topic: string) => ({
  choice: (prompt: string, right: string[], wrong: string[], explanation: string) =>
    draft(topic, {
      type: right.length > 1 ? 'multi_select' : 'single_select',
      prompt,
      explanation,
      ...mixed(right, wrong),
    }),
  claim: (prompt: string, answer: boolean, explanation: string) =>
    draft(topic, { type: 'true_false', prompt, answer, explanation }),
  short: (prompt: string, [answer = '', ...accepted]: string[], explanation: string) =>
    draft(topic, {
      type: 'short_answer',
      prompt,
      answer,
      accepted,
      explanation,
      hint: `با «${answer[0]}» شروع می‌شود.`,
    }),
  open: (prompt: string, answer: string) =>
    draft(topic, { type: 'open_ended', prompt, answer, explanation: answer, difficulty: 'hard' }),
})

const cells = lesson('ساختار یاخته')
const planets = lesson('منظومهٔ شمسی')
const light = lesson('فتوسنتز')

const words: [english: string, persian: string][] = [
  ['borrow', 'قرض گرفتن'],
  ['save', 'پس‌انداز کردن'],
  ['customer', 'مشتری'],
  ['ticket', 'بلیت'],
  ['weather', 'آب‌وهوا'],
  ['breakfast', 'صبحانه'],
  ['village', 'روستا'],
  ['healthy', 'سالم'],
  ['quiet', 'ساکت'],
  ['bridge', 'پل'],
]

export const sampleQuestions: Record<string, QuestionDraft[]> = {
  'ساختار یاخته': [
    cells.choice(
      'کدام بخش یاخته فرمان‌های آن را نگه می‌دارد؟',
      ['هسته'],
      ['راکیزه', 'غشا', 'دیواره'],
      'مادهٔ وراثتی در هسته است.',
    ),
    cells.claim('راکیزه انرژی یاخته را فراهم می‌کند.', true, 'راکیزه با مصرف غذا و اکسیژن انرژی آزاد می‌کند.'),
    cells.choice(
      'کدام‌ها در یاختهٔ گیاهی هست و در یاختهٔ جانوری نیست؟',
      ['دیواره', 'سبزدیسه'],
      ['هسته', 'غشا'],
      'هسته و غشا در هر دو هست.',
    ),
    cells.short(
      'ورود و خروج مواد یاخته را کدام لایه تنظیم می‌کند؟',
      ['غشا', 'غشای یاخته'],
      'غشا دور یاخته را گرفته است.',
    ),
    cells.open('چرا یاختهٔ گیاهی به سبزدیسه نیاز دارد؟', 'چون در سبزدیسه با کمک نور خورشید غذا می‌سازد.'),
    cells.choice(
      'فتوسنتز در کجای یاختهٔ گیاهی انجام می‌شود؟',
      ['سبزدیسه'],
      ['هسته', 'غشا', 'دیواره'],
      'سبزینه، که نور را می‌گیرد، در سبزدیسه است.',
    ),
    cells.claim('یاختهٔ جانوری دیواره دارد.', false, 'یاختهٔ جانوری فقط غشا دارد.'),
    cells.choice(
      'کدام‌ها هم در یاختهٔ گیاهی هست و هم در یاختهٔ جانوری؟',
      ['هسته', 'غشا'],
      ['دیواره', 'سبزدیسه'],
      'دیواره و سبزدیسه در یاختهٔ جانوری نیست.',
    ),
    cells.short('کوچک‌ترین واحد زندهٔ بدن چیست؟', ['یاخته', 'سلول'], 'به یاخته سلول هم می‌گویند.'),
    cells.open('هسته چه کاری می‌کند؟', 'کارهای یاخته را کنترل می‌کند و مادهٔ وراثتی را نگه می‌دارد.'),
  ],
  'منظومهٔ شمسی': [
    planets.choice('بزرگ‌ترین سیاره کدام است؟', ['مشتری'], ['زمین', 'زحل', 'مریخ'], 'مشتری از همهٔ سیاره‌ها بزرگ‌تر است.'),
    planets.claim('زمین سومین سیاره از خورشید است.', true, 'پیش از آن عطارد و زهره هستند.'),
    planets.short('کدام سیاره به خورشید از همه نزدیک‌تر است؟', ['عطارد', 'تیر'], 'پس از عطارد، زهره است.'),
  ],
  فتوسنتز: [
    light.choice(
      'گیاه برای فتوسنتز کدام گاز را می‌گیرد؟',
      ['کربن دی‌اکسید'],
      ['اکسیژن', 'نیتروژن', 'هیدروژن'],
      'و اکسیژن آزاد می‌کند.',
    ),
    light.claim('در فتوسنتز اکسیژن آزاد می‌شود.', true, 'گیاه از آب و کربن دی‌اکسید قند و اکسیژن می‌سازد.'),
    light.open('نور در فتوسنتز چه نقشی دارد؟', 'انرژی لازم برای ساختن قند را می‌دهد.'),
  ],
  'واژه‌های انگلیسی': words.slice(0, 6).map(([english, persian], index) => {
    const others = words.filter((word) => word[0] !== english).slice(index, index + 3)
    return lesson('واژه‌های انگلیسی').choice(
      `«${english}» یعنی چه؟`,
      [persian],
      others.map(([, meaning]) => meaning),
      `${english}: ${persian}`,
    )
  }),
}

const cardOf = ([front, back]: readonly string[]): CardDraft => ({
  type: 'basic',
  front: front!,
  back: back!,
  difficulty: 'easy',
})

export const sampleCards: Record<string, CardDraft[]> = {
  'واژه‌های انگلیسی': words.map(cardOf),
  'آرایه‌های ادبی': [
    ['تشبیه', 'مانند کردن چیزی به چیز دیگر'],
    ['تضاد', 'آوردن دو واژه با معنی‌های مخالف'],
    ['تلمیح', 'اشاره به داستان، آیه یا رویدادی آشنا'],
    ['جناس', 'آوردن واژه‌هایی که تلفظ نزدیک و معنی متفاوت دارند'],
    ['مبالغه', 'بزرگ‌نمایی بیش از اندازه'],
    ['تشخیص', 'دادن ویژگی‌های انسان به چیزهای دیگر'],
  ].map((card) => ({ ...cardOf(card), quote: card.join(': '), topic: 'آرایه‌های ادبی' })),
}
