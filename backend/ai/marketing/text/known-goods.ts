import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { wordList } from '#backend/ai/hub/words/word-table.ts'
import { namesOfGoods, sizesAtStart } from './things.ts'

/** What shops sell. Only about these a text asks for orders though nobody has named a price. */
const goods = [
  ...namesOfGoods,
  ...wordList('شیر حبوبات روغن نمک ماسک لباس‌زیر ساعت‌مچی ساعت‌دیواری کابینت باتری گیفت‌کارت اشتراک'),
]

/** Whether it is the name of something that shops sell: «کیف چرم», «پک هدیهٔ قهوه»; not «عکس کیف». */
export const isGoods = (name: string): boolean => sizesAtStart(name, [goods])[0]! > 0

/** «سگ قهوه‌ای», «کیفتون پیش ماست», «رب بدون نمک و روغن»: these name no goods. */
const onlyAlike = [
  /قهوه‌ای|رنگ روغن|(?<!\p{L})ماهی(?= [\d۰-۹])/gu,
  /(?<=\S+ \S+ )ماست(?=[.!؟]*$)|(?<=(?<!\p{L})(?:پیش|مال|با|دست|از) )ماست(?!\p{L})/gu,
  /(?<!\p{L})(?:بدون|فاقد|بی|ضد|به جز|به‌جز|غیر از)[ ‌][\p{L}‌]+(?: (?:و|یا) [\p{L}‌]+)*/gu,
]

/** The goods that a text is about, for its hashtags. */
export function goodsIn(text: string): string[] {
  const words = readWords(onlyAlike.reduce((rest, alike) => rest.replace(alike, ''), text))
  return goods.filter((one) => one.length > 2 && words.has(one))
}
