import { quantities } from './laws.ts'
import { lists, meaningOf } from './measure-words.ts'
import { type Unit, unitOf } from './units.ts'

export interface Given {
  /** Nothing where only its unit tells what it is: "جسمی ۱۰ کیلوگرمی". */
  name?: string
  value: string
  unit?: Unit
}

export interface Measures {
  context: string
  isPlace: boolean
  given: Given[]
  /** What is asked by name, by unit, or both. */
  wanted?: string
  unit?: Unit
}

const longest = 5
const habits: [RegExp, string][] = [
  [/(?<![a-z])g ?= ?10(?![\d.])/g, ''],
  [/1\/2 دایره/g, 'نیم دایره'],
  [/(?<=ولتاژ )2 سر/g, ''],
  [/(?:رو )?به (?:سمت |طرف )?بالا پرتاب(?: می ?\p{L}+| شود| کنیم| شده)?/gu, 'پرتاب به بالا'],
  [/(?:بالا|بلند) (?:می ?)?(?:بر|کن|کش)\p{L}*/gu, 'بالا بردن'],
  [/(?:2 )?(ضلع|قاعده|قطر)(?: ی| های)? (?=\d+(?:\.\d+)?(?: \p{L}+)? و \d+(?:\.\d+)?(?! ارتفاع))/gu, '$1 های '],
  [/(?<=وتر )(?:1 )?مثلثی?(?! قائم)/g, 'مثلث قائم الزاویه'],
  [/سرعت (\d+) کیلومتر(?! (?:بر|در) ساعت)/g, 'سرعت $1 کیلومتر بر ساعت'],
  [/از (?:0|حال سکون|حالت سکون) (?:به|تا) (?:سرعت )?(?=\d+(?:\.\d+)? (?:متر|کیلومتر) )/g, 'از سکون به سرعت '],
  [/(\d) (?:متر|سانت|سانتی ?متر) در (?=\d)/g, '$1 در '],
]

/** Any other word may name something: a law is known by its quantities, and none of them may be left over. */
const changing = new RegExp(
  `^(?:${[
    'نه|نیست|ن?دارد|بدون|غیر|جز|بجز|مگر|فقط|یا|دوباره|بعضی|بیش|بیشتر|کم|کمتر|برابرش?|نصف|نسبت|بقیه|باقی|مانده|مونده|دیگر|دیگه|دیگری|هرکدام|کدوم|هم|یکدیگر|همدیگر',
    'اضافه|افزایش|کاهش|تغییر|زیاد|اول|اولیه|اولی|دوم|سوم|آخر|قبل|قبلی|بعدی|جدید|تبدیل',
    'ترمز|توقف|متوقف|\\p{L}*ایست\\p{L}*|برگشت\\p{L}*|برمی|استراحت|باد|جریان|مخالف|خلاف|جهت|بالا|پایین|پرتاب|شیب|شیبدار|اصطکاک|زاویه|جاذبه|مریخ',
    '\\p{L}*ضلعی|بیضی|قطاع|کمان|وتری|محاط|محیطی|مشترک|سایه|هاشور|حلقه|توخالی|ضخامت|لبه|مشابه|متشابه|خارجی|مقیاس|نقشه|مبلغ',
    'نفر|نفری|روز|روزی|روزانه|هفته|هفته‌ای|ماه|ماهی|ماهانه|سال|بار|دور|دفعه|عدد|تومان|تومن|ریال|درصد|قیمت|متری|کیلویی|ساعتی|هزینه|قدم|بسته|رول|قوطی',
  ].join('|')})$`,
  'u',
)

/** Amounts by their names and units, with the shape that they belong to. */
export function readMeasures(text: string): Measures | undefined {
  const plain = habits.reduce((written, [habit, meant]) => written.replace(habit, meant), text)
  return new Reader(plain.match(/\d+(?:\.\d+)?(?:\/\d+)?|\p{L}+|\S/gu) ?? []).read()
}

class Reader {
  #at = 0
  #context = ''
  #isPlace = false
  #asked: Unit | undefined
  readonly #given: Given[] = []
  /** Quantities without a value: one of them may be what is asked. */
  readonly #bare: string[] = []
  /** The last one waits for its value. */
  #pending: string | undefined
  /** Names for the next values: «ضلع‌های ۳ و ۴ و ۵». */
  #list: string[] = []

  constructor(private readonly pieces: readonly string[]) {}

  read(): Measures | undefined {
    while (this.#at < this.pieces.length) if (!this.#next()) return undefined
    const bare = [...this.#bare, ...(this.#pending ? [this.#pending] : [])]
    const [wanted, ...more] = new Set(bare.filter((name) => !this.#given.some((given) => given.name === name)))
    if (more.length > 0 || (!wanted && !this.#asked)) return undefined
    return {
      context: this.#context,
      isPlace: this.#isPlace,
      given: this.#given,
      wanted,
      unit: wanted && this.#asked ? asMeant(this.#asked, wanted) : this.#asked,
    }
  }

  /** The most words that mean something together, from a place on. */
  #longest<Value>(
    find: (words: string) => Value | undefined,
    from = this.#at,
  ): [value: Value, end: number] | undefined {
    for (let end = Math.min(from + longest, this.pieces.length); end > from; end -= 1) {
      const value = find(this.pieces.slice(from, end).join(''))
      if (value) return [value, end]
    }
    return undefined
  }

  #next(): boolean {
    const piece = this.pieces[this.#at]!
    if (/^\d/.test(piece)) return this.#readEdges() || this.#readValue(piece)
    if (/[،,.؛;:?!=]/.test(piece) || piece === 'برابر') {
      this.#at += 1
      // «طول دو برابر عرض» is no length.
      return piece !== 'برابر' || !/^\d/.test(this.pieces[this.#at - 2] ?? '')
    }
    if (piece === 'چند') {
      const unit = this.#longest(unitOf, this.#at + 1)
      this.#asked = unit?.[0] ?? this.#asked
      this.#at = unit?.[1] ?? this.#at + 1
      return true
    }
    const known = this.#longest(meaningOf)
    if (!known) {
      this.#at += 1
      return /^\p{L}{2,}$/u.test(piece) && !changing.test(piece)
    }
    const [{ kind, name }, end] = known
    this.#at = end
    if (kind === 'place') this.#isPlace = true
    if (kind === 'list') this.#list = [...lists[name]!]
    if (kind === 'quantity') {
      if (this.#pending) this.#bare.push(this.#pending)
      this.#pending = name
    }
    if (kind !== 'context') return true
    const isOther = this.#context !== '' && this.#context !== name
    this.#context = name
    return !isOther
  }

  /** «۳ در ۴ در ۵ متر» */
  #readEdges(): boolean {
    const written = this.pieces.slice(this.#at, this.#at + 5).join(' ')
    const [edges] = /^\d+(?:\.\d+)?(?: در \d+(?:\.\d+)?){1,2}(?! در)/.exec(written) ?? []
    if (!edges || (this.#list.length > 0 && this.#list[0] !== 'طول')) return false
    const values = edges.split(' در ')
    this.#at += values.length * 2 - 1
    const unit = this.#readUnit()
    this.#given.push(...values.map((value, index) => ({ name: lists.ابعاد![index]!, value, ...(unit && { unit }) })))
    return true
  }

  #readUnit(): Unit | undefined {
    const unit = this.#longest(unitOf)
    this.#at = unit?.[1] ?? this.#at
    return unit?.[0]
  }

  #readValue(value: string): boolean {
    this.#at += 1
    const unit = this.#readUnit()
    const next = this.#longest(meaningOf)
    const isName = next?.[0].kind === 'quantity'
    // «یک مستطیل»
    if (value === '1' && !unit && next && next[0].kind !== 'list' && (!isName || !this.#pending)) return true
    // «عرض آن نصف طول است»
    if (!unit && value.includes('/')) return false
    const given: Given = { value, ...(unit && { unit }) }
    if (this.#list.length > 0) given.name = this.#list.shift()
    else if (this.#pending && fits(unit, this.#pending)) {
      given.name = this.#pending
      this.#pending = undefined
    } else if (unit && isName && fits(unit, next[0].name)) {
      // «۲۰ متر طول»
      given.name = next[0].name
      this.#at = next[1]
    } else if (!unit) return false
    this.#given.push(given)
    return true
  }
}

const fits = (unit: Unit | undefined, name: string) =>
  !unit || quantities[name]![0].every((power, index) => power === unit.dimensions[index])

/** «مساحتش چند متر است؟» means square metres. */
function asMeant(unit: Unit, wanted: string): Unit {
  const [[power]] = quantities[wanted]!
  if (unit.dimensions[0] !== 1 || power < 2 || !unit.parts.length) return unit
  return unitOf(`${unit.name} ${power === 2 ? 'مربع' : 'مکعب'}`)!
}
