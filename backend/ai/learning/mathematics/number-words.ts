const units = ['صفر', 'یک', 'دو', 'سه', 'چهار', 'پنج', 'شش', 'هفت', 'هشت', 'نه', 'ده']
const teens = ['یازده', 'دوازده', 'سیزده', 'چهارده', 'پانزده', 'شانزده', 'هفده', 'هجده', 'نوزده']
const tens = ['بیست', 'سی', 'چهل', 'پنجاه', 'شصت', 'هفتاد', 'هشتاد', 'نود']
const hundreds = ['صد', 'دویست', 'سیصد', 'چهارصد', 'پانصد', 'ششصد', 'هفتصد', 'هشتصد', 'نهصد']
const scales = new Map([
  ['هزار', 1000],
  ['میلیون', 1_000_000],
  ['میلیارد', 1_000_000_000],
])
const values = new Map([
  ...[...units, ...teens].map((word, index) => [word, index] as const),
  ...tens.map((word, index) => [word, 20 + index * 10] as const),
  ...hundreds.map((word, index) => [word, 100 + index * 100] as const),
  // As people speak.
  ['پونزده', 15],
  ['شونزده', 16],
  ['هیفده', 17],
  ['هیجده', 18],
  ['پنجا', 50],
  ['پونصد', 500],
  ['شیشصد', 600],
])

const ownNames: Record<string, string> = { نصف: 'یک دوم', نیم: 'یک دوم', ثلث: 'یک سوم', ربع: 'یک چهارم' }
const parts = ['دوم', 'سوم', 'چهارم', 'پنجم', 'ششم', 'هفتم', 'هشتم', 'نهم', 'دهم']

const anyOf = (words: Iterable<string>) => `(?:${[...words].join('|')})`
const word = anyOf([...values.keys(), ...scales.keys()])
/** What follows these is counted, or tells a kind: "یک سؤال", "درجه دو". */
const number = new RegExp(
  `(?<!\\p{L}|درجه |درجه ی )${word}(?: (?:و )?${word})*(?!\\p{L}| (?:سوال|معادله|تمرین|مسئله|مساله|عبارت))`,
  'gu',
)
const fraction = new RegExp(`(?<!\\p{L})(\\d+) (${parts.join('|')})(?!\\p{L})( (?=\\d))?`, 'gu')
/** «نصفش», «سه چهارمشو» */
const owned = new RegExp(`(?<=(?<!\\p{L})(?:نصف|نیم|ربع|ثلث|${parts.join('|')}))(?:شو|ش|شون|شان)(?!\\p{L})`, 'gu')

/** "بیست و پنج" becomes 25, "350 هزار" 350000, "دو سوم" 2/3. What makes no single number stays as it is. */
export function withoutNumberWords(text: string): string {
  return (
    text
      .replace(/(?<=چند )(?:هزار|میلیون|میلیارد) (?=توم)/g, '')
      // «کیلویی ۶۵۰ هزار و ۲ کیلو …»
      .replace(
        /(?<=(?:کیلویی|دونه ?ای|دانه ?ای|جفتی|بسته ?ای) \d{1,3} هزار)(?= و \d{1,2} (?:کیلو|بسته|تا|جفت|دانه|دونه|عدد)| (?:چند|چقد|خرید|گرفت))/g,
        ' تومان',
      )
      .replace(/(?<!\p{L})یه(?= (?:سوم|چهارم|پنجم|\p{L}+ و نیم(?!\p{L})))/gu, 'یک')
      .replace(/(\d+) (میلیون|میلیارد) و نیم(?!\p{L})/gu, '$1.5 $2')
      // «۲ میلیون و ۸۰۰» is said of money, and means thousands.
      .replace(/(?<=\d (میلیون) و )(\d{2}0)(?!\d| ?(?:هزار|و \d))(?=.*(?:توم|چند|چقد))/g, '$2 هزار')
      .replace(/(?<=\p{L} میلیون و )نیم(?!\p{L})/gu, 'پانصد هزار')
      .replace(/(?<!\p{L})(?:یک|یه) ربع(?! (?:از|ساعت|\d))(?=.*دقیقه)/gu, '15 دقیقه')
      .replace(owned, ' آن')
      .replace(/(?<!\p{L})(?:یک )?(نصف|نیم|ربع|ثلث)(?!\p{L})/gu, (_, part: string) => ownNames[part]!)
      .replace(/(?<!\p{L})یک (?=\p{L}+ ضلعی)/gu, '')
      .replace(number, (words, place: number, all: string) =>
        /\d\.?\s?$/.test(all.slice(0, place)) ? words : numbersOf(words),
      )
      // "یک سوم 27" is a part of it; written in digits, "1/3 27" would be unclear.
      .replace(fraction, (_, top: string, part: string, isOf = '') => {
        return `${top}/${parts.indexOf(part) + 2}${isOf && ' از '}`
      })
      .replace(
        /(?<=چند (?:\p{L}+ ){0,2})(تومان|تومن|ریال|لیتر|متر|سانت|کیلومتر|مربع|مکعب|هکتار|مایل|کیلو|گرم|نفر|درجه|درصد|فارنهایت|سانتی ?گراد)ه(?!\p{L})/gu,
        '$1 است',
      )
      // «دو ساعت و نیم», «دو ساعت و ربع»
      .replace(
        /(?<![\d./])(\d+) (ساعت|کیلو|کیلوگرم|متر|لیتر|سال|روز) و 1\/([24])(?![\d.]| \p{L}*(?:ساعت|کیلو|متر|لیتر))/gu,
        (_, whole: string, unit: string, part: string) => `${whole}.${part === '2' ? 5 : 25} ${unit}`,
      )
      // «۲ میلیون و ۳۰۰ هزار» is one number, however it is used.
      .replace(
        /(?<![\d./]|\d و )(\d{1,3}) (میلیون|میلیارد) و (\d{1,3}) (هزار|میلیون)(?!\p{L}| و \d)/gu,
        (written, count: string, scale: string, rest: string, lower: string) =>
          scale === lower ? written : String(Number(count) * scales.get(scale)! + Number(rest) * scales.get(lower)!),
      )
      .replace(
        /(?<![\d./]|\d و )(\d+(?:\.\d+)?) (هزار|میلیون|میلیارد)(?!(?!(?:ه|یه?|یم|یش)(?!\p{L}))\p{L}| و \d)/gu,
        (_, count: string, scale: string) => String(Number((Number(count) * scales.get(scale)!).toFixed(3))),
      )
  )
}

/** "پنج و هفت" are two numbers, "بیست و پنج" is one. */
function numbersOf(words: string): string {
  const one = numberOf(words)
  if (one !== undefined) return String(one)
  const several = words.split(' و ').map(numberOf)
  return several.includes(undefined) ? words : several.join(' و ')
}

/** From word to word the places go down. */
function numberOf(words: string): number | undefined {
  let [whole, group] = [0, 0]
  let [place, lastScale] = [1000, Number.POSITIVE_INFINITY]
  for (const part of words.split(' ').filter((part) => part !== 'و')) {
    const scale = scales.get(part)
    const value = values.get(part)
    if (scale) {
      if (scale >= lastScale) return undefined
      whole += (group || 1) * scale
      ;[group, place, lastScale] = [0, 1000, scale]
    } else {
      const own = value! >= 100 ? 100 : value! >= 10 ? 10 : 1
      if (own >= place) return undefined
      group += value!
      place = value! > 9 && value! < 20 ? 1 : own
    }
  }
  return whole + group
}
