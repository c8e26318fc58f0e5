import { contexts, quantities } from './laws.ts'

export interface Meaning {
  /** A "list" names several of a kind: «ضلع‌های ۳ و ۴ و ۵». */
  kind: 'quantity' | 'context' | 'place' | 'filler' | 'list'
  name: string
}

/** What laws are told about. With «ی» at their end, too. */
const things = `
جسم توپ سنگ ماشین خودرو اتومبیل قطار اتوبوس دوچرخه دوچرخه‌سوار دونده هواپیما موتور کامیون کشتی قایق شخص فرد فضانورد
مایع ماده فلز دستگاه لامپ سیم مدار باتری بخاری اتو کتری یخچال وزنه قوطی لیوان بشکه ظرف موج وسیله میدان آب برق صوت نور آهن مس آلومینیوم نقره طلا جیوه الکل روغن چوب یخ`

/** They say nothing that a law has to know. */
const others = `
که و به با از در را رو آن ش اش اشون ی ای های ها آنها این یک یه هر هر‌ضلع برای بر روی داخل وارد وارد‌بر پس اگر اگه جمعا کل
مقدار اندازه اندازه‌ی اندازهٔ مساوی چقدر چقدره چنده چیست چه چیه کدام
است هست هستند باشد باشه باشند بوده شود بشه می‌شود می‌شه شده شده‌است دارد داره دارند داریم دارای داشته‌باشد کند کرده می‌کند می‌کنه
حساب‌کنید حساب‌کن پیدا‌کنید پیدا‌کن محاسبه‌کنید محاسبه‌کن به‌دست‌آورید بدست‌آورید بیابید لازم لازم‌است نیاز
دوید دویده می‌دود حرکت حرکت‌می‌کند حرکت‌می‌کنه حرکت‌کند می‌رود می‌ره رفته رفت طی طی‌کرد طی‌می‌کند طی‌می‌کنه طی‌کرده طی‌کرده‌است طی‌کند پیموده می‌پیماید حرکت‌کرد حرکت‌کرده راه‌رفته راه‌رفت راه‌می‌رود
می‌رسد می‌رسه برسد برسه می‌گذرد می‌گذره بگذرد عبور‌می‌کند ازش از‌آن می‌دهد میده بدهد دادن می‌گیرد می‌گیره پیدا‌می‌کند پیدا‌می‌کنه
می‌کشد انجام انجام‌می‌دهد انجام‌می‌شود عامل وصل متصل مصرف مصرفی مصرف‌می‌کند الکتریکی مستقیم یکنواخت
عبوری کف به‌زمین می‌رسه‌زمین می‌رسه‌به‌زمین به‌اندازه بردن برخورد برخورد‌می‌کند لحظه لحظه‌ی لحظه‌برخورد بعد جا جا‌دارد جا‌می‌گیرد شکل شکلی به‌شکل سطح سطحی حصار نرده بکشیم پوشاندن موکت فوتبال قانون قانون‌اهم قانون‌دوم‌نیوتن`

/** A room or a garden is a rectangle, or a box where its volume is asked for. */
const places = `
زمین اتاق حیاط باغ باغچه مزرعه سالن پارک پارکینگ خانه مغازه کلاس آشپزخانه آپارتمان استخر حوض آکواریوم مخزن جعبه صندوق
فرش قالی قالیچه میز دیوار پنجره تخته تابلو آینه شیشه کاشی پارچه کاغذ`

export const lists: Record<string, string[]> = {
  ضلع: ['ضلع', 'ضلع دوم', 'ضلع سوم'],
  قطر: ['قطر', 'قطر دوم'],
  قاعده: ['قاعده', 'قاعدهٔ دوم'],
  ابعاد: ['طول', 'عرض', 'ارتفاع'],
}

const keyOf = (text: string) => text.replace(/[ \u200c]/g, '')
const wordsIn = (text: string) => text.split(/\s+/).filter(Boolean)

function meaningTable(): Map<string, Meaning> {
  const table = new Map<string, Meaning>()
  const add = (written: string, meaning: Meaning) => {
    if (!table.has(keyOf(written))) table.set(keyOf(written), meaning)
  }
  for (const [name, [, forms]] of Object.entries(quantities))
    for (const form of [name, ...wordsIn(forms)])
      for (const end of ['', 'ی', 'ش', 'آن', 'اش', 'یآن', 'شون', 'یش']) add(form + end, { kind: 'quantity', name })
  for (const name of Object.keys(lists))
    for (const end of ['ها', 'های', 'هایش', 'های‌آن', 'های‌قائمه']) add(name + end, { kind: 'list', name })
  for (const written of ['اضلاع', 'اضلاع‌قائمه', 'اضلاع‌قائم', 'اضلاع‌آن']) add(written, { kind: 'list', name: 'ضلع' })
  add('ابعاد', { kind: 'list', name: 'ابعاد' })
  for (const [name, forms] of Object.entries(contexts))
    for (const form of [name, ...wordsIn(forms)]) add(form, { kind: 'context', name })
  for (const place of wordsIn(places))
    for (const end of ['', 'ی', 'ای', 'م', 'مون']) add(place + end, { kind: 'place', name: '' })
  for (const thing of wordsIn(things))
    for (const end of ['', 'ی', 'ای', 'یی']) add(thing + end, { kind: 'filler', name: '' })
  for (const word of wordsIn(others)) add(word, { kind: 'filler', name: '' })
  return table
}

let table: Map<string, Meaning> | undefined

/** By words written together: half-spaces may be typed as spaces or left out. */
export const meaningOf = (words: string): Meaning | undefined => (table ??= meaningTable()).get(words)
