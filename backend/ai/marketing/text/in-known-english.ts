import { inEnglish } from '#backend/ai/hub/text-tools/in-english.ts'
import { wordPairs } from '#backend/ai/hub/words/word-table.ts'
import { latinDigits } from '#backend/core/digits.ts'
import { findOfName } from '../products/shop-goods.ts'
import type { Request } from './read-request.ts'

/** Persian has the thing first and what it is like after it, English the other way round. */
const glossary = wordPairs(`
  قهوه=coffee قهوهٔ=coffee چای=tea عسل=honey زعفران=saffron پسته=pistachios آجیل=nuts شمع=candle شمع‌های=candles
  شمع‌ها=candles کیف=bag کفش=shoes کتانی=sneakers کمربند=belt لباس=clothes مانتو=coat شومیز=blouse پیراهن=shirt
  شال=scarf روسری=headscarf عطر=perfume صابون=soap کیک=cake شکلات=chocolate گلدان=plant_pot فرش=carpet کتاب=book
  هدفون=headphones گوشی=phone ساعت=watch انگشتر=ring گردنبند=necklace چرم=leather چرمی=leather نخی=cotton
  چوبی=wooden نقره=silver طبیعی=natural ارگانیک=organic دست‌دوز=hand-stitched دست‌ساز=handmade
  دست‌بافت=handwoven تازه‌رست=freshly_roasted تازه=fresh جدید=new زنانه=women’s مردانه=men’s بچگانه=children’s
  معطر=scented بلوتوثی=Bluetooth سفارشی=custom تولد=birthday اتیوپی=Ethiopian کلمبیا=Colombian ایرانی=Iranian
  سونی=Sony دوشی=shoulder مشکی=black سفید=white قهوه‌ای=brown عسلی=honey_brown آبی=blue قرمز=red سبز=green
  دوخت=stitching دستی=hand کیفیت=quality خوب=good
`)

const isLatin = (text: string) => !/\p{Script=Arabic}/u.test(text)

/** "hand-stitched leather bag"; nothing where a word is not known. */
function thingInEnglish(text: string): string | undefined {
  const words = text.replace(/^همه[ٔ‌ی]* /, '').split(' ')
  const known = words.map((word) => (isLatin(word) ? word : glossary.get(word)))
  return known.every((word) => word !== undefined) ? known.reverse().join(' ') : undefined
}

const asEnglish = (text: string) => thingInEnglish(text) ?? inEnglish(text)

/** What posts say most often, as patterns of a whole piece. */
const sayings: [RegExp, (...parts: string[]) => string | undefined][] = [
  [/^(.+) تا آخر هفته$/, (offer) => withEnd(inWords(offer!), 'until the end of the week')],
  [/^(.{4,}) تا (\D+)$/, (offer, day) => withEnd(inWords(offer!), withEnd('until', inEnglish(day)))],
  [/^ارسال رایگان$/, () => 'Free shipping'],
  [/^ارسال رایگان بالای (.+)$/, (sum) => withEnd('Free shipping over', inEnglish(sum))],
  [
    /^ارسال( رایگان)? به (?:همه[ٔ‌ی]* شهرها|سراسر (?:کشور|ایران)|تمام شهرها)$/,
    (free) => (free ? 'Free shipping to all cities' : 'Shipping to all cities'),
  ],
  [/^(تا )?(\d+) ?(?:درصد|٪|%) تخفیف$/, (upTo, share) => `${upTo ? 'Up to ' : ''}${share}% off`],
  [/^(\d+) ?(?:درصد|٪|%) تخفیف روی (.+)$/, (share, thing) => withEnd(`${share}% off`, thingInEnglish(thing!))],
  [/^(?:قیمت|فقط) (.+)$/, (sum) => withEnd('Price:', inEnglish(sum))],
  [/^سایز (\d+) تا (\d+)$/, (from, to) => `Sizes ${from} to ${to}`],
  [/^(\d+) در (\d+) سانتی‌?متر$/, (width, height) => `${width} × ${height} cm`],
  [/^(\d+) (?:کیلو|کیلوگرم)$/, (weight) => `${weight} kg`],
  [/^(\d+) گرم$/, (weight) => `${weight} g`],
  [/^(\d+) ماه(?:ه)?$/, (months) => `${months} months`],
  [/^(\d+) (هسته|گیگابایت)$/, (count, unit) => `${count} ${unit === 'هسته' ? 'cores' : 'GB'}`],
  [/^(\d+) جلسه$/, (count) => `${count} sessions`],
  [/^(\d+) گرمی (.+)$/, (grams, sum) => withEnd(`${grams} g:`, inEnglish(sum))],
  [/^(?:در |به )?رنگ (.+)$/, (colours) => withEnd('Colours:', listInEnglish(colours!))],
  [/^(?:از )?جنس ?:? (.+)$/, (material) => withEnd('Material:', asEnglish(material!))],
]

/** Nothing where a part of it is not known. */
function inWords(text: string): string | undefined {
  for (const [pattern, say] of sayings) {
    const match = pattern.exec(text)
    const said = match && say(...match.slice(1))
    if (said) return said
  }
}

const withEnd = (beginning: string | undefined, end: string | undefined) => beginning && end && `${beginning} ${end}`

function listInEnglish(list: string): string | undefined {
  const items = list.split(/، | و /).map(asEnglish)
  return items.every(Boolean) ? items.join(', ') : undefined
}

const upperFirst = (text: string) => text.replace(/^[a-z]/, (letter) => letter.toUpperCase())

/** «ترشی لیته (mixed pickles)» */
const besideIt = /^[^()]*\p{Script=Arabic}[^()]*\(([^()]*[a-z][^()]*)\)$/iu

/** The user's own words where there are no others. */
export function inKnownEnglish(text: string): string {
  if (isLatin(text)) return text
  const [, own] = besideIt.exec(text) ?? []
  if (own && isLatin(own)) return upperFirst(own)
  const plain = latinDigits(text)
  const known = findOfName(text)?.nameEn ?? inWords(plain) ?? asEnglish(plain) ?? listInEnglish(plain)
  return known ? upperFirst(known) : text
}

export const requestInEnglish = (request: Request): Request => ({
  ...request,
  subject: inKnownEnglish(request.subject),
  facts: request.facts.map((fact) => ({ ...fact, text: inKnownEnglish(fact.text) })),
})
