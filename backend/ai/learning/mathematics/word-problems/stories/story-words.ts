import { times } from './nouns.ts'

/** What a verb does to what somebody has. */
export type Role = 'has' | 'gets' | 'loses' | 'buys' | 'sells' | 'does' | 'shares' | 'rests' | 'rises' | 'falls'

type TokenKind =
  | 'number'
  | 'percent'
  | 'unit'
  | 'piece'
  | 'per'
  | 'each'
  | 'ask'
  | 'verb'
  | 'more'
  | 'less'
  | 'times'
  | 'together'
  | 'preposition'
  | 'object'
  | 'and'
  | 'pronoun'
  | 'extra'
  | 'denied'
  | 'rest'
  | 'all'
  | 'filler'
  | 'pause'
  | 'blocked'
  | 'word'

export interface Token {
  kind: TokenKind
  text: string
  /** A verb's role, a unit's own name. */
  value: string
  /** «۱۲ هزار تومنی», «۳۰ نفره»: it tells what something is like. */
  isKind?: boolean
  /** Ends its clause as a verb does. */
  isVerb?: boolean
}

const past = 'م ی یم ید ین ند ن ه ‌است ه‌است ه‌ام ه‌ایم ه‌اند ه‌بود ه‌بودم ه‌بودند ه‌بودیم ه‌باشد ه‌باشیم'.split(' ')
const present = 'م ی د ه یم ید ین ند ن'.split(' ')

/** "خورد|خور": the stem of the past, then those of the present. «کنیم» and «شه» do without a «ب». */
function formsOf(stems: string): string[] {
  const [before, ...now] = stems.split('|') as [string, ...string[]]
  const isLight = /^(?:کرد|شد)/.test(before)
  return [
    ...['', ...past].flatMap((end) => [before + end, `می${before}${end}`]),
    ...now.flatMap((stem) => [
      `ب${stem}`,
      ...present.flatMap((end) => [`می${stem}${end}`, `ب${stem}${end}`, ...(isLight ? [stem + end] : [])]),
    ]),
  ]
}

/** «می‌توان خرید», «می‌خواهم بدانم» */
const helpers = ['توانست|توان|تون', 'خواست|خواه|خوا']
const lightVerbs = ['کرد|کن', 'شد|شو|ش', 'گرفت|گیر', 'داد|ده|د']

/** Verbs of one word, and words that make one with «کردن», «شدن» and the like. */
const verbs: [role: Role, simple: string, compound: string][] = [
  [
    'does',
    'ریخت|ریز سوزاند|سوزان|سوزون آورد|آور|آر گذاشت|گذار|ذار فرستاد|فرست شست|شور دید|بین نشست|نشین|شین خوابید|خواب پوشید|پوش چسباند|چسب بافت|باف شمرد|شمار دوشید|دوش نوشید|نوش برد|بر دوید|دو|دوئ نوشت|نویس دوخت|دوز کشید|کش زد|زن پیمود|پیما',
    'جابه‌جا ثبت‌نام سفارش زندگی شرکت قرار بازی کنار پیاده‌روی نگاه سبز عکاسی حمل بلند پارک قدم شنا رنگ کاشی کار طی راهنمایی رانندگی تولید درست راه پیاده‌روی تمرین ورزش مطالعه پر رنگ تمام تموم حل استفاده پرواز سفر حرکت بسته‌بندی تایپ اجاره کرایه حساب صرف',
  ],
  ['does', 'خواند|خوان|خون خوند|خون پخت|پز ساخت|ساز', ''],
  ['rests', 'ماند|مان|مون موند|مون', ''],
  ['shares', 'رسید|رس', 'تقسیم پخش قسمت'],
  [
    'loses',
    'خورد|خور داد|ده|د بخشید|بخش شکست|شکن باخت|باز سوخت|سوز پرید|پر ترکید|ترک پوسید|پوس گندید|گند رفت|رو|ر برداشت|بردار پرداخت|پرداز',
    'تلف لاغر خشک انصراف خالی تخلیه گم خرج مصرف کم پیاده خارج پاره خراب هدیه حذف جدا کسر اهدا پرداخت هزینه پنچر گندیده شکسته تبخیر',
  ],
  ['gets', 'گرفت|گیر چید|چین کاشت|کار یافت|یاب', 'پیدا اضافه جمع سوار وارد دریافت پس‌انداز ذخیره زیاد'],
  ['buys', 'خرید|خر', 'خریداری خرید'],
  ['sells', 'فروخت|فروش', ''],
  ['rises', '', 'گران گرون گران‌تر گرون‌تر زیادتر بیشتر رشد'],
  ['falls', '', 'ارزان ارزون ارزان‌تر ارزون‌تر کمتر افت'],
]

const verbWords: [role: Role, words: string][] = [
  [
    'has',
    'است هست هستش هستند هستن هستیم بود بودند بودن بودم بودیم باشد باشه باشند باشن باشیم باشم داشت داشتم داشتیم داشتند داشتن دارد داره دارم داری داریم دارند دارن دارید داشته‌باشد داشته‌باشند داشته‌باشن داشته‌باشه داشته‌باشم داشته‌باشیم وجود‌دارد وجود‌داره وجود‌داشت ه شد شده شده‌است شدند شدم می‌شود می‌شه میشن بشود بشه در‌میاد در‌می‌آید در‌می‌یاد می‌افتد می‌افته میفته میفتد افتاد افتاده در‌میارم در‌میاره در‌می‌آورم در‌می‌آورد در‌می‌آورم می‌ارزه می‌ارزد توشه راهه راه‌است قیمت‌دارد ارزش‌دارد لازم لازمه لازم‌است لازم‌دارد لازم‌داره لازم‌دارم لازم‌داریم نیاز نیازه نیاز‌است نیاز‌دارد نیاز‌داره نیاز‌دارم نیاز‌داریم',
  ],
  [
    'does',
    'چکه‌می‌کند چکه‌می‌کنه می‌چکد می‌چکه تکه‌می‌کنیم می‌بریم می‌برد بریدیم بریدم بریدند بریدن بریده طول‌می‌کشد طول‌می‌کشه طول‌کشید طول‌بکشد جا‌می‌گیرد جا‌می‌شود جا‌می‌شه جا‌می‌شوند جا‌می‌شن کرد کردم کردیم کردند کردن کرده کنم کنیم کند کنه کنید می‌کند می‌کنه می‌کنم می‌کنیم می‌کنند می‌کنن راه‌می‌رود راه‌می‌ره راه‌رفت',
  ],
  [
    'gets',
    'آمد آمدند اومد اومدند اومدن آمده آمده‌اند می‌آید می‌آیند میاد میان بیاید بیاد سوار به‌دست‌آورد هدیه‌گرفت جایزه‌گرفت به‌دنیا‌آمد به‌دنیا‌آمدند به‌دنیا‌اومد به‌دنیا‌اومدن به‌دنیا‌آوردند به‌دنیا‌آورد برگشتند برگشتن برگشته‌اند',
  ],
  ['rises', 'بره‌بالا برود‌بالا بالا‌بره بالا‌برود بالا‌رفت بالا‌رفته رفته‌بالا رفت‌بالا رفته‌بالاتر بالا‌رفته‌است'],
  ['falls', 'پایین‌آمد پایین‌آمده پایین‌اومد پایین‌اومده اومد‌پایین اومده‌پایین آمده‌پایین'],
  [
    'loses',
    'پیاده پس‌داد قرض‌داد بیرون‌رفت بیرون‌رفتند بیرون‌رفتن هدیه‌داد از‌دست‌داد مردند مرده‌اند دور‌ریخت دور‌ریختم دور‌انداخت کنار‌گذاشت کنار‌گذاشتند کنار‌گذاشتن کنار‌گذاشتم فروخته‌شده فروخته‌شد فروش‌رفت فروش‌رفته',
  ],
  [
    'rests',
    'باقی‌مانده باقی‌ماند باقی‌می‌ماند باقی‌مونده باقی‌می‌مونه باقی‌مانده‌است باقیه باقی‌است مانده‌است مونده‌است مونده پس‌گرفت پس‌گرفتم پس‌می‌گیرد پس‌می‌گیره پس‌می‌گیرم پس‌بگیرم پس‌بگیرد پس‌می‌ده پس‌می‌دهد پس‌بدهد پس‌بده برمی‌گرداند برمی‌گردونه',
  ],
]

/** With the names that users give them. Things are counted, units measure. */
const units: [name: string, forms: string][] = [
  ['تومان', 'تومن'],
  ['ریال', ''],
  ['کیلومتر', ''],
  ['متر', ''],
  ['سانتی‌متر', 'سانت سانتیمتر'],
  ['متر مربع', 'مترمربع'],
  ['متر مکعب', ''],
  ['میلی‌متر', ''],
  ['کیلوگرم', 'کیلو'],
  ['گرم', ''],
  ['تن', ''],
  ['مثقال', ''],
  ['لیتر', ''],
  ['میلی‌لیتر', 'سی‌سی'],
  ['ثانیه', ''],
  ['دقیقه', ''],
  ['ساعت', ''],
  ['روز', ''],
  ['هفته', ''],
  ['ماه', ''],
  ['سال', ''],
]
const ownAdjectives: Record<string, string> = {
  روزانه: 'روز',
  هفتگی: 'هفته',
  ماهانه: 'ماه',
  ماهیانه: 'ماه',
  سالانه: 'سال',
  سالیانه: 'سال',
}
/** «دانه‌ای ۵ هزار تومان» */
const pieces = 'تا تاست عدد دانه دونه تای تایی تاش تایش تاشون تایشان تاشان تاشو تاشونو تایشو مورد'

const others: [kind: TokenKind, words: string][] = [
  ['ask', 'چند چقدر چقد چه‌قدر چه‌تعداد چه‌مقدار چنده چقدره چقدرش چقدشو چقدرشو'],
  ['more', 'بیشتر بیش‌تر بزرگ‌تر بلند‌تر گران‌تر گرون‌تر اختلاف تفاوت تفاضل سنگین‌تر زیاد‌تر پیر‌تر طولانی‌تر دور‌تر مسن‌تر'],
  ['less', 'کمتر کم‌تر کوچک‌تر کوچیک‌تر کوتاه‌تر ارزان‌تر ارزون‌تر سبک‌تر جوان‌تر جوون‌تر نزدیک‌تر'],
  ['times', 'برابر'],
  ['together', 'روی‌هم روی‌هم‌رفته رو‌هم با‌هم جمعا مجموعا مجموع در‌مجموع در‌کل کلا سر‌جمع روی‌هم‌دیگر جمعشون جمعشان جمعش جمع‌کل'],
  ['each', 'هر'],
  ['preposition', 'بعد‌از پس‌از از به در توی تو با برای واسه بین میان روی رو‌ی طی داخل سر کنار کنار‌هم'],
  ['object', 'را رو'],
  ['and', 'و'],
  [
    'pronoun',
    'او اون آن آنها آن‌ها اون‌ها اونا این خودش خود براش برایش برای‌او واسش برام برایم برامون برایمان براشون برایشان بهش به‌او ازش ازشون بهم به‌من بهمون توش توی‌آن توی‌اون من منه اونه ما ایشان دستم دستش دستمون',
  ],
  ['all', 'کل کلش همه همه‌ی تمام همش'],
  ['extra', 'دیگر دیگه کم‌دارد کم‌داره کم‌دارم کم‌داریم'],
  ['rest', 'بقیه بقیه‌شان بقیشون'],
  ['denied', 'نیستند نیستن نیست نیستش نبود نبودند نبودن'],
  [
    'filler',
    'می‌توان خواهم خواهد خواهند خواهیم که پس ولی اما اگر اگه سپس بعد بعدش بعدا حالا الان اکنون امروز دیروز فردا دیشب صبح ظهر عصر شب امسال پارسال هنوز هم نیز اول ابتدا آخر در‌آخر در‌پایان در‌نهایت در‌ابتدا ها های ی ش ای مقدار تعداد مبلغ قیمت قیمتش پول پولم پولش پول‌من باید بدم بدهم بدهیم بدیم بپردازم بپردازیم بدهد حساب‌کنید حساب‌کن مساوی به‌طور‌مساوی به‌صورت‌مساوی به‌تساوی به‌اندازه‌مساوی برابر‌با قرار نرخ داریم‌که سن سنش قد قدش وزن وزنش طول طولش تعدادی یعنی درست خب مصرف فقط‌بگید',
  ],
  [
    'blocked',
    'تعطیل تعطیله تعطیلی مرخصی اصلی اولیه اصلیش بوده قبلی قبلیش قبلش قبلا بدون غیر غیراز جز بجز به‌جز فقط تنها حداقل حداکثر دست‌کم تقریبا حدود حدودا هیچ هیچ‌کدام نه یا مگر باقی باقی‌مانده‌ی بقیش بقیشو مابقی زوج فرد متوالی مربع مکعب توان جذر رادیکال میانگین معدل متوسط نسبت مقیاس درجه زاویه محیط مساحت حجم قطر شعاع ضلع عرض عمق پهنا احتمال شتاب نیرو جرم سود ضرر زیان بهره وام رهن تورم می‌جوشد آب‌پز قبل پیش دوباره هرگز اشتباه تقریبی کافی پیاپی مضرب مقسوم‌علیه رقم رقمی یکان دهگان دوسوم مخلوط محلول غلظت',
  ],
]

/** What counts as one word though it is written as more. */
const aliases: [written: string, word: string][] = [
  ['دانش‌آموز', 'دانش‌آموز'],
  ['دانش‌آموزان', 'دانش‌آموز'],
  ['دانش‌آموزا', 'دانش‌آموز'],
  ['تخم‌مرغ', 'تخم‌مرغ'],
  ['تخم‌مرغ‌ها', 'تخم‌مرغ'],
  ['آب‌میوه', 'آب‌میوه'],
  ['پیش‌پرداخت', 'پیش‌پرداخت'],
]

/** Said of people, with the half of a group that it makes them. */
const passing: [written: string, word: string][] = [
  ...['دختر', 'پسر', 'غایب', 'حاضر', 'سالم', 'خراب'].flatMap((half): [string, string][] => [
    [`${half}ند`, half],
    [`${half}ن`, half],
  ]),
  ['قبول نشدند', 'مردود'],
  ['قبول نشده‌اند', 'مردود'],
  ['قبول شدند', 'قبول'],
  ['قبول شده‌اند', 'قبول'],
  ['نیامدند', 'غایب'],
  ['نیامده‌اند', 'غایب'],
  ['نیومدن', 'غایب'],
  ['نیومدند', 'غایب'],
  ['نیامده', 'غایب'],
  ['نیومده', 'غایب'],
]

const keyOf = (text: string) => text.replace(/[ \u200c]/g, '')

function wordTable(): Map<string, Token> {
  const table = new Map<string, Token>()
  const add = (written: string, token: Omit<Token, 'text'>) => {
    const key = keyOf(written)
    if (!table.has(key)) table.set(key, { text: written, ...token })
  }
  for (const [kind, words] of others) {
    const ends = kind === 'more' || kind === 'less' ? ['', 'ه', 'ی', 'ند', 'ن', 'م'] : ['']
    for (const word of words.split(' '))
      for (const end of ends) add(word + end, { kind, value: '', isVerb: end !== '' && end !== 'ی' })
  }
  for (const [role, words] of verbWords) for (const word of words.split(' ')) add(word, { kind: 'verb', value: role })
  for (const [written, word] of aliases) add(written, { kind: 'word', value: word })
  for (const [written, word] of passing) add(written, { kind: 'word', value: word, isVerb: true })
  for (const piece of pieces.split(' ')) add(piece, { kind: 'piece', value: '' })
  for (const piece of [
    'دانه‌ای',
    'دونه‌ای',
    'عددی',
    'هرکدام',
    'هرکدوم',
    'هریک',
    'هریکی',
    'هرکس',
    'هرکی',
    'هر‌یکیش',
    'یکیش',
    'یکی',
    'یه‌دونه',
    'یه‌دونش',
    'هر‌دانه',
    'هر‌دونه',
  ])
    add(piece, { kind: 'per', value: '' })
  add('نفری', { kind: 'per', value: 'نفر' })
  for (const [name, forms] of units) {
    for (const form of [name, ...forms.split(' ').filter(Boolean)]) {
      for (const end of ['', 'ه', 'ئه', 'ش', 'شه', 'مه', 'شو', 'م', 'و', 'ها'])
        if (form + end !== 'سالم') {
          // «تومنه» says "is", «روزه» only what something is like.
          const isVerb = ['شه', 'مه'].includes(end) || (['ه', 'ئه'].includes(end) && !times.includes(name))
          add(form + end, { kind: 'unit', value: name, isVerb })
        }
      for (const end of ['ی', 'یی', 'ای', 'ئی', 'یه']) add(form + end, { kind: 'unit', value: name, isKind: true })
    }
  }
  for (const ask of ['چندتا', 'چندتاش', 'چنتا', 'چندتای']) add(ask, { kind: 'ask', value: 'count' })
  for (const ask of ['چه کسری', 'چه کسری از', 'چند قسمتش']) add(ask, { kind: 'ask', value: 'fraction' })
  for (const [word, unit] of Object.entries(ownAdjectives)) add(word, { kind: 'unit', value: unit, isKind: true })
  for (const form of helpers.flatMap(formsOf)) add(form, { kind: 'filler', value: '' })
  for (const [role, simple, compound] of verbs) {
    for (const stems of simple.split(' ').filter(Boolean))
      for (const form of formsOf(stems)) add(form, { kind: 'verb', value: role })
    for (const noun of compound.split(' ').filter(Boolean))
      for (const form of lightVerbs.flatMap(formsOf)) add(noun + form, { kind: 'verb', value: role })
  }
  return table
}

let table: Map<string, Token> | undefined

const longest = 4

/** Each word with what it does in a story; a half-space may be typed as a space or left out. */
export function tokensOf(text: string): Token[] {
  table ??= wordTable()
  const pieces = text.match(/\d+(?:\.\d+)?(?:\/\d+)?|%|\p{L}+|\S/gu) ?? []
  const tokens: Token[] = []
  for (let at = 0; at < pieces.length; ) {
    const piece = pieces[at]!
    if (/^\d/.test(piece)) tokens.push({ kind: 'number', text: piece, value: piece })
    else if (piece === '%') tokens.push({ kind: 'percent', text: piece, value: '' })
    else if (!/\p{L}/u.test(piece))
      tokens.push({ kind: /[،,.؛;:?!]/.test(piece) ? 'pause' : 'blocked', text: piece, value: '' })
    else {
      let length = longest
      const isOne = (words: string[]) => !words.includes('و', 1) && table!.has(words.join(''))
      while (length > 1 && !isOne(pieces.slice(at, at + length))) length -= 1
      const known = table.get(pieces.slice(at, at + length).join(''))
      // «نخورد» says the contrary.
      const isDenied = !known && /^ن/.test(piece) && table.get(piece.slice(1))?.kind === 'verb' && piece.length > 3
      const kind = isDenied ? 'blocked' : 'word'
      const text = known?.kind === 'word' ? known.value : pieces.slice(at, at + length).join(' ')
      tokens.push(known ? { ...known, text } : { kind, text, value: '' })
      const last = tokens.at(-1)!
      // «چند تا سالمه؟» asks for no age.
      if (
        last.text === 'سالمه' &&
        ['ask', 'piece'].includes(tokens.at(-2)?.kind ?? '') &&
        /تا/.test(tokens.at(-2)!.text)
      )
        Object.assign(last, { kind: 'word', text: 'سالم' })
      // «۶ تا بره» are lambs, «چقدر بره» goes.
      if (last.text === 'بره' && ['number', 'piece'].includes(tokens.at(-2)?.kind ?? '')) last.kind = 'word'
      if (known?.isVerb) tokens.push({ kind: 'verb', text: 'شد', value: 'has' })
      at += length - 1
    }
    at += 1
  }
  return tokens
}
