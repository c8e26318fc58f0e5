import { isDeepStrictEqual } from 'node:util'
import { whatIsWrong } from '#backend/ai/hub/guard/what-is-wrong.ts'
import { spokenWordsIn } from '#backend/ai/hub/text-tools/left-spoken.ts'
import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { inTone } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import type { SlideContent } from '../slide-content.ts'
import { count, countOf } from './line-changes.ts'
import { inAnotherWay, shortened, withExample, withMore } from './made-anew.ts'
import { asChart, asColumns, asList, asNumbered, asQuote, asSteps, asTable, withTotal } from './other-layouts.ts'
import { pointsOf } from './outline.ts'

// Wishes for a whole slide («کوتاه‌تر», «جدول»): which are meant shows by their words, in whatever order they stand.

/** A slide as it is wished; else why that can't be done with what it and its passage say, where that can be told. */
export type Wish = (slide: SlideContent, passage: string) => SlideContent | string | undefined

export const isSlide = (made: ReturnType<Wish>): made is SlideContent => typeof made === 'object'

/** All texts of a slide in other words, each as it is where those would say something else. */
const reworded =
  (change: (text: string) => string, withSpaces = false) =>
  (slide: SlideContent): SlideContent | undefined => {
    const other = (text: string) => {
      const made = change(text)
      return whatIsWrong('same', text, made).length === 0 ? made : text
    }
    const { title, bullets, columns, steps } = slide
    const made = {
      ...slide,
      title: other(title),
      ...(bullets && { bullets: bullets.map(other) }),
      ...(columns && {
        columns: columns.map((one) => ({ heading: other(one.heading), bullets: one.bullets.map(other) })),
      }),
      ...(steps && { steps: steps.map(({ label, text }) => ({ label, text: other(text) })) }),
    }
    // New spaces alone are no other wording.
    const isSame = withSpaces ? isDeepStrictEqual(made, slide) : lettersOf(made) === lettersOf(slide)
    return isSame ? undefined : made
  }

const lettersOf = (slide: SlideContent) =>
  JSON.stringify(slide).replace(/[\s‌]/g, '').replace(/[ؤئأ]/g, '').replace(/سوال/g, 'سال')

/** «مال خودت است» */
const isToFriend = /(?<!\p{L})(?:خودت|برایت|به تو|تو را|تو)(?!\p{L})/u
const isSpoken = (slide: SlideContent) => {
  const said = pointsOf(slide).join('\n')
  return spokenWordsIn(said).length > 0 || isToFriend.test(said)
}

/** Half of it in spoken words would be worse than all. */
const inFormalTone: Wish = (slide) => {
  const made = reworded((text) => inTone(text, 'formal'))(slide)
  if (!isSpoken(made ?? slide)) return made ?? 'متن این اسلاید همین حالا هم رسمی است'
  return 'بخشی از متن این اسلاید را نتوانستیم درست رسمی کنیم'
}

interface Kind {
  words: string
  wish: Wish
  /** Why a slide has nothing for it. */
  otherwise: string
}

const kinds: Kind[] = [
  {
    words:
      'کوتاه، کوتاهش، کوتاه‌تر، کوتاه‌ترش، خلاصه، خلاصش، خلاصه‌اش، خلاصه‌ش، خلاصه‌تر، خلاصه‌ترش، مختصر، مختصرتر، مختصرش، کمتر، کمترش، کمش، جمع‌وجور، جمع‌وجورتر، کوتاه و مفید، مختصر و مفید، زیاده، طولانیه، طولانی است، شلوغه، شلوغ است، short، shorter، brief، simple، simpler',
    wish: shortened,
    otherwise:
      'در این اسلاید چیزی پیدا نشد که بشود بی‌خطر کم کرد؛ بگویید کدام خط برود، مثلاً «خط آخر را حذف کن» یا «فقط سه تای اول بماند»',
  },
  {
    words: 'مثال، مثالی، نمونه، نمونه‌ای، example، an example',
    wish: withExample,
    otherwise: 'در متن شما مثالی برای این اسلاید نیست؛ مثال خودتان را این‌طور بنویسید: «اضافه کن: …»',
  },
  {
    words:
      'رسمی، محترمانه، محترمانه‌تر، مودبانه، مودبانه‌تر، ملایم‌تر، ملایم‌ترش، رسمیش، رسمی‌تر، رسمی‌ترش، کتابی، کتابیش، کتابی‌تر، اداری، اداری‌تر، محاوره‌ای نباشه، محاوره‌ای نباشد، خودمونی نباشه، عامیانه نباشه، formal',
    wish: inFormalTone,
    otherwise: '',
  },
  {
    words: 'خودمونی، خودمونی‌تر، خودمونی‌ترش، خودمانی، خودمانی‌تر، صمیمی، صمیمی‌تر، دوستانه، دوستانه‌تر، محاوره‌ای، عامیانه',
    wish: reworded((text) => inTone(text, 'spoken')),
    otherwise: 'در متن این اسلاید جمله‌ای نیست که خودمانی‌تر گفته شود',
  },
  {
    words: 'ساده، ساده‌تر، ساده‌ترش، سادش، روان، روان‌تر، روون‌تر',
    wish: reworded((text) => inTone(text, 'simple')),
    otherwise: 'برای کلمه‌های این اسلاید واژهٔ ساده‌تری پیدا نشد که همان معنا را بدهد',
  },
  {
    words:
      'غلط، غلط املایی، غلط املایی هاش، غلط های املایی، غلط‌های املاییش، غلط‌ها، غلطاش، غلطاشو، غلط‌هاش، غلط‌هاشو، غلط املایی هاشو، غلط های املاییشو، غلط‌هایش، غلط‌گیری، املایی، املا، املاش، نیم‌فاصله، ویرایش، غلط نداشته باشه، غلط املایی نداشته باشه',
    // Here new spaces are what is asked for.
    wish: reworded((text) => correctPersian(text).output, true),
    otherwise: 'در متن این اسلاید غلطی پیدا نشد',
  },
  {
    words: 'بیشتر، بیشترش، کامل‌تر، کاملش، کامل‌ترش، مفصل، مفصل‌تر، توضیح، توضیح بده، توضیح بدید، more',
    wish: withMore,
    otherwise: 'متن شما دربارهٔ این اسلاید چیز بیشتری ندارد؛ نکتهٔ تازه را این‌طور بنویسید: «اضافه کن: …»',
  },
  ...[false, true].map((isMean) => ({
    words: isMean
      ? 'میانگین، میانگینش، میانگینشونو، میانگینشون، معدل، معدلش، average'
      : 'جمع کل، جمع کلش، جمع، مجموع، جمعش، مجموعش، جمعشون، جمعشان، جمع بزن، total',
    wish: withTotal(isMean),
    otherwise: 'در این اسلاید همهٔ خط‌ها عددی از یک جنس ندارند که بشود حسابشان کرد',
  })),
  {
    words: 'نمودار، نمودارش، نموداری، میله‌ای نشونش، چارت، چارتش، گراف، chart',
    wish: (slide) => (slide.chart ? 'این اسلاید همین حالا هم نمودار است' : asChart(slide)),
    otherwise: 'نمودار از عددها ساخته می‌شود و همهٔ خط‌های این اسلاید عددی از یک جنس ندارند',
  },
  {
    words: 'جدول، جدولش، جدولی، جدولیش، table',
    wish: (slide) => (slide.table ? 'این اسلاید همین حالا هم جدول است' : asTable(slide)),
    otherwise: 'متن این اسلاید در یک جدول جا نمی‌شود',
  },
  {
    words: 'دوتا ستون، دو ستون، دو ستونش، دو تا ستون، دو ستونه، دو ستونه‌اش، دو ستونی، ستونی، two columns',
    wish: asColumns,
    otherwise: 'متن این اسلاید در دو ستون جا نمی‌شود، یا همین حالا دو ستون دارد',
  },
  {
    words:
      'مرحله به مرحله، مرحله به مرحله‌اش، مرحله مرحله، مرحله مرحله‌اش، مرحله، مرحله‌بندی، مرحله‌ای، شکل مراحل، صورت مراحل، صورت مرحله، قدم به قدم، خط زمان، خط زمانی، خط زمانیش، تایم لاین، تایم لاینش، فلش، steps، timeline',
    wish: asSteps,
    otherwise: 'مرحله‌ها فقط از چند نکتهٔ کوتاه ساخته می‌شوند و متن این اسلاید در آن‌ها جا نمی‌شود',
  },
  {
    words: 'شماره گذاری، شماره گذاریشون، شماره بندی، شماره‌دار، لیست شماره‌دار، شماره',
    wish: asNumbered,
    otherwise: 'این اسلاید فهرستی ندارد که شماره بخورد، یا همین حالا شماره دارد',
  },
  {
    words:
      'لیست، متنی، متن ساده، لیستی، لیستش، فهرست، فهرستی، بولت، نکته‌ای، نکته نکته، زیر هم، زیر هم دیگه، list، bullets',
    wish: asList,
    otherwise: 'این اسلاید همین حالا هم فهرستی ساده است',
  },
  {
    words: 'شکل نقل قول، صورت نقل قول، حالت نقل قول، قالب نقل قول، نقل قولش، نقل قول کن، نقل قول باشه، نقل قول باشد',
    wish: asQuote,
    otherwise: 'نقل قول فقط از یک جمله ساخته می‌شود و این اسلاید چند خط دارد',
  },
  {
    words:
      'جور دیگر، جور دیگه، جور دیگری، جور دیگه‌ای، طور دیگر، شکل دیگر، شکل دیگه، شکل دیگری، دیگر، دیگری، دیگه، دیگه‌ای، متفاوت، دوباره، از نو، other، another، different، differently، again',
    wish: inAnotherWay,
    otherwise: 'متن این اسلاید جور دیگری چیده نمی‌شود؛ بگویید چه چیزی عوض شود، مثلاً «جدول» یا «خط آخر را حذف کن»',
  },
]
const beside =
  'جای نوشته، به جای نوشته، روبروی هم، روبه‌روی هم، دو ماه، سه ماه، چهار ماه، شش ماه، این ماه‌ها، کنارشون، کنارشان، کنارش، درش، درش بیار، درش بیارید، دربیارش، اینا، اینارو، این‌ها را، هر کدام، هر کدوم، هرکدام، داشته باشد، داشته باشه، داشته باشند، می‌خواهم، می‌خوام، براشون، براش، حساب، برگردونش، برگردون، جمله‌های، آخرش، تهش، پایینش، زیرش، جلوشون، جلوش، چقدر، میشه، بشن، شوند، جمله، جملات، هست، نشون بده، دوباره، بهتره، یکی، زیادی، خودمونیه، عامیانه است، بهتره، بهتر است، خوبه، با، و، یا، نه، به، یک، یه، هم، کمی، یکم، یه کم، خیلی، از، این، اینو، متن، متنش، اسلاید، را، رو، لطفا، لطفاً، جور، طور، شکل، روش، صورت، به صورت، در، تو، توی، قالب، کن، کنید، کنین، بکن، بکنید، بنویس، بنویسید، بنویسش، بساز، بسازید، بزن، بزنید، بذار، بذارید، بگذار، بگیر، بگیرید، درست، بیار، بیاور، بیاورید، بگو، بگویید، اضافه، اضافه کن، تبدیل، تبدیلش، دربیار، دربیاور، در بیاور، در بیار، نمایش، نمایش بده، تغییر، تغییر بده، زیر، پایین، فروش، درآمد، نمره‌ها، نمرات، نشونش، نشانش، بچینش، بچینشون، بذارش، بذارشون، بکنش، تقسیم، تقسیمش، تقسیم کن، کنار، هر، جلوی، بد، بیان کن، بازنویسی، بازنویسی کن، ارائه بده، مرتب، عوض، عوض کن، کنار هم، نشون، نشان، بده، بدید، بدهید، بکش، باشد، باشه، باشند، تا، شود، بشه، بشود، میله‌ای، کلمه‌ها، جمله‌ها، جمله‌هاش، موارد، مورد، مراحل، نکات، نکته‌ها، خط‌ها، مطالب، اطلاعات، اعداد، عددها، ارقام، آمار، هزینه‌ها، قیمت‌ها، همه، همه‌شون، آن‌ها، اینها، این‌ها، آنها، لحن، لحنش، زبان، زبانش، بچین، بچینید، please، with، make، it، a، as، in، way، and، add، write، this، slide، to، turn، into'

const phrasesOf = (list: string) => list.split(/،\s*/)
const known = [...kinds.flatMap((kind) => phrasesOf(kind.words)), ...phrasesOf(beside)]

/** «رسمی بنویس برای جلسهٔ هیئت مدیره», «ساده کن که بچه‌ها هم بفهمند» */
const forWhom =
  /\s(?:(?:برای|واسه) \S+(?: \S+){0,3}?(?=$| (?:ساده|روان|کوتاه|رسمی))|(?:که|تا) .*(?:بفهم|متوجه|یاد بگیر)\S*(?: ش\S+)?$)/

/** «نمودار نمی‌خوام» */
const noLayout =
  /^به ?جای (?:نمودار|جدول|لیست|متن|فهرست)(?: یک| یه)?(?= )|(?:^|\s)(?:نمودار|جدول|چارت|مرحله[ ‌]?ای)(?:ش|ی)? (?:نباش[هد]|نمی[ ‌]?خوا\S+|نه)(?=\s|$)/
/** «تبدیلش کن به متن» */
const asText = /(?:^|\s)(?:فقط )?(?:به متن(?=\s*$| (?:تبدیل|شود|بشه|کن))|متن(?: ساده)? باش[هد](?=\s|$))/
/** «جدول ساده» is any table. */
const plainly =
  /(?<=(?:جدول|نمودار|لیست|فهرست)(?:ی|ِ)?) (?:ساده|مرتب|تمیز|خوب|کوچک|مقایسه(?:[ ‌]?ای)?|میله[ ‌]?ای|دو ستون[هی]|جدا)(?=\s|$)/g

const allOf = new RegExp(`^(?:این|همین) ${count} ?تا(?:یی)?(?: را| رو)? `)

/** «کوتاه‌تر و با یک مثال»: each kind of change that is named, where no other word is left. */
export function readKinds(wish: string): Wish | undefined {
  // «از بیشتر به کمتر» puts lines in order.
  if (/(?:^| )از \S+ به \S+/.test(wish)) return undefined
  // «این سه تا رو …» is about all lines where there are as many.
  const [those = '', number = ''] = allOf.exec(wish) ?? []
  const plain = wish
    .slice(those.length)
    .replace(/^این (?:\S+ )?(?:را|رو) /, '')
    .replace(/(?<=(?:^| )(?:ب(?!چین|بین)\S+|کن|در ?بیا\S+))(?:ید|ین)(?= |$)/g, '')
    .replace(forWhom, '')
    .replace(noLayout, ' ')
    .replace(asText, ' لیست ')
    .replace(plainly, '')
    .trim()
  const words = readWords(plain || 'لیست')
  const named = kinds.filter((kind) => words.says(...phrasesOf(kind.words)))
  const isNamed = (...names: string[]) => names.some((name) => named.some(({ words }) => words.startsWith(name)))
  // «نمودارش کن دوباره», «نمودار ستونی», «لیست شماره‌دار»
  const asked = named.filter(
    ({ wish }) =>
      !(wish === inAnotherWay && named.length > 1) &&
      !(wish === asColumns && isNamed('نمودار')) &&
      !(wish === asSteps && isNamed('جدول', 'شماره')) &&
      !(wish === asList && isNamed('شماره')),
  )
  if (asked.length === 0 || !words.isAllOf(known)) return undefined
  const change = inTurn(
    asked.map(
      ({ wish, otherwise }) =>
        (slide, passage) =>
          wish(slide, passage) ?? otherwise,
    ),
  )
  if (!number) return change
  return (slide, passage) => (pointsOf(slide).length === countOf(number) ? change(slide, passage) : undefined)
}

/** All of them, or none. */
export const inTurn =
  (wishes: readonly Wish[]): Wish =>
  (slide, passage) =>
    wishes.reduce<ReturnType<Wish>>((made, wish) => (isSlide(made) ? wish(made, passage) : made), slide)
