import { expect, test } from 'vitest'
import { improvePrompt } from '#backend/ai/media/videos/improve-prompt.ts'
import { drawScene } from './draw-scene.ts'
import { names } from './lexicon.ts'

const same = (one: string, other: string) => {
  const [a, b] = [drawScene(one), drawScene(other)]
  return a.back === b.back && a.front === b.front && a.weather === b.weather
}

test.each([
  ['گربه‌ای در جنگل', 'a cat in the forest', true],
  ['یه ماشین قرمز تو خیابونای تهران، شب', 'red car, Tehran street at night', true],
  ['پیرمردی در بازار', 'an old man in the bazaar', true],
  ['بارون تو خیابون', 'باران در خیابان', true],
  ['پل خواجو، اصفهان', 'پل خواجو', true],
  ['جوجه‌ها دنبال مامانشون', 'یک مرغ و جوجه‌ها', true],
  ['جنگل در مه', 'جنگل ابری', false],
  ['دو تا سگ', 'سگ', false],
  ['مرد در بازار', 'زن در بازار', false],
  ['پیرمرد', 'مرد', false],
  ['اسب سفید', 'اسب', false],
  ['کوه در شب', 'کوه', false],
  ['قایق در دریا', 'دریا', false],
  ['جنگل بدون گربه', 'جنگل', true],
  ['شهر بدون ماشین و آدم', 'شهر', true],
  ['street without any red cars', 'street', true],
  ['two little white cats', 'دو گربه سفید', true],
  ['2 people', 'people', false],
  ['شب بارونی', 'شب', false],
  ['قهوه تو فنجون', 'قهوه', true],
  ['گل‌های لاله', 'سه لاله', true],
  ['پرندگان', '3 birds', true],
  ['دختربچه بستنی می‌خوره', 'دختربچه در حال خوردن بستنی', true],
  ['مرد روی اسب', 'مرد کنار اسب', false],
  ['گربه زیر درخت', 'گربه کنار درخت', false],
  ['پیرمرد در حال دویدن', 'مرد در حال دویدن', false],
  ['زن گریان', 'زن', false],
  ['ماهیگیر پیر', 'پیرمرد ماهیگیر', true],
  ['سلام یه ویدیو از قایق در دریا میخوام', 'قایق در دریا', true],
  ['گربه خوابیده', 'گربه ایستاده', false],
  ['گربه نشسته', 'گربه ایستاده', false],
  ['گل سفید برای مراسم ختم پدرم', 'گل سفید', false],
  ['گربه روی خونه', 'گربه توی خونه', false],
  ['سگ دنبال گربه میدوه', 'گربه دنبال سگ میدوه', false],
  ['مردی با ریش کنار آتیش', 'مردی کنار آتیش', false],
  ['سگ توی خونه اش', 'سگ توی خونه', true],
  ['چهارشنبه سوری', 'چهارشنبه سوری، شب', true],
  ['ماشین سفید تو جاده ساعت ۵', 'ماشین سفید تو جاده', true],
  ['گاو علف میخوره', 'گاو', false],
  ['خیابون، آدم و گربه توش نذارید', 'خیابون', true],
  ['قایق تو دریا، کسی سوارش نباشه', 'قایق تو دریا', true],
  ['خیابون شب، گربه کنار خیابون نباشه', 'خیابون شب', true],
  ['مردی که به دریا نگاه میکنه', 'مردی کنار دریا', false],
  ['زن روسری قرمز', 'زن روسری آبی', false],
  ['سه بادکنک دست دختر', 'بادکنک دست دختر', false],
])('«%s» and «%s» look the same: %s', (one, other, isSame) => {
  expect([drawScene(one).undrawn, drawScene(other).undrawn]).toEqual([undefined, undefined])
  expect(same(one, other)).toBe(isSame)
})

test.each([
  ['what nobody can draw', 'زیبایی بی‌پایان'],
  ['an animal that does something else', 'فیل می‌رقصد'],
  ['a colour that its picture can’t have', 'پیتزای آبی'],
  ['a part of a known word', 'گلو'],
  ['two places that don’t go together', 'کویر زیر آب'],
  ['more than there is room for', 'چهار گربه و چهار سگ'],
  ['a denial of what the picture always has', 'کوه بدون برف'],
  ['a denial of where one expects it', 'a sheep, no grass'],
  ['a denial of what nobody knows', 'گربه بدون دم'],
  ['what can’t fly', 'فیل صورتی داره پرواز می‌کنه'],
  ['who has no room where they are', 'مرد روی گربه'],
  ['food that is none', 'کودک در حال خوردن توپ'],
  ['two names of one thing', 'گربه پرنده'],
  ['a place in a colour that it hasn’t', 'دریای سبز'],
  ['night and day at once', 'خورشید و ماه'],
  ['somebody outside a house that is drawn from inside', 'بچه‌ها جلوی آزمایشگاه'],
  ['what is seen from above', 'شهر از بالا'],
  ['what is hidden under a car', 'گربه زیر ماشین'],
  ['a bus that has one floor more', 'اتوبوس دو طبقه'],
  ['a bridge of its own', 'پل سفید اهواز'],
  ['cement, which is no wires', 'بنایی که سیمان درست میکنه'],
  ['who feeds whom', 'مادری که به بچه‌اش غذا میده'],
  ['a net that is thrown', 'ماهیگیری که تور میندازه'],
  ['a village that is no beehives', 'کندوان'],
  ['a hand by itself', 'دست پیرزن و دست نوه‌اش تو هم'],
  ['a costume', 'دختری که لباس پروانه پوشیده'],
  ['a town below the sea', 'شهر زیر آب با ماهی'],
  ['who cuts a melon, or carries it', 'بابام داره هندونه می‌بره'],
  ['fire out of a mouth', 'اژدها از دهنش آتیش میاد'],
])('nothing is drawn for %s', (_, prompt) => {
  expect(drawScene(prompt).undrawn).toBeDefined()
})

test.each([
  ['who walks', 'مرد راه می‌رود', 'travel'],
  ['a boat', 'قایق در دریا', 'travel'],
  ['a train that passes', 'قطار از جنگل رد می‌شود', 'travel'],
  ['steam', 'یک فنجان قهوه که ازش بخار بلند می‌شه', 'rise'],
  ['water that falls', 'آبشار', 'fall'],
  ['a dolphin that leaps out of the water', 'دلفین از آب میپره بیرون', 'leap'],
  ['a ring that turns', 'انگشتر بچرخه', 'spin'],
  ['a rose that opens', 'گل رز باز بشه', 'grow'],
  ['what melts', 'آدم برفی که داره آب میشه', 'melt'],
  ['what falls into a bowl', 'دونه‌های انار بریزن تو کاسه', 'fall'],
  ['a plane that takes off', 'هواپیما بلند شه از فرودگاه', 'lift'],
  ['whoever breathes', 'گربه خوابیده', 'breathe'],
])('%s moves', (_, prompt, move) => {
  const { front, undrawn } = drawScene(prompt)
  expect(undrawn).toBeUndefined()
  expect(front).toContain(`data-move="${move} `)
})

test.each([
  ['قطار در اتاق', 'قطار'],
  ['بچه‌گربه خمیازه می‌کشه، آینده', 'بچه‌گربه خمیازه می‌کشه'],
  ['لاستیک ماشین عوض میکنن', 'لاستیک ماشین عوض میکنن'],
  // One word alone would be a bus stop, an aunt, a ship, a swing.
  ['ایستگاه فضایی', 'ایستگاه فضایی'],
  ['خاله بازی عروسکا', 'خاله بازی عروسکا'],
  ['کشتی گرفتن دو پهلوون', 'کشتی گرفتن دو پهلوون'],
  ['باغ پر از شب تاب', 'پر از شب تاب'],
  ['space shuttle', 'space shuttle'],
  ['پهپاد تو جنگل', 'پهپاد'],
  ['خامه رو هم میزنن', 'خامه رو هم میزنن'],
])('«%s» is pointless without «%s»', (prompt, hindrance) => {
  const { undrawn, isPointless } = drawScene(prompt)
  expect([undrawn, isPointless]).toEqual([hindrance, true])
})

test.each([
  ['گربه کنار بولدوزر', 'گربه', 'بولدوزر'],
  ['دختری نشسته و خمیازه میکشه', 'دختری نشسته', 'خمیازه میکشه'],
  ['بارون میاد و یه زن زیر درخت دوک می‌ریسه و میخنده', 'بارون میاد و یه زن میخنده', 'زیر درخت دوک می‌ریسه'],
  ['پیرمرد با کلاه نمدی تو پارک', 'پیرمرد با کلاه تو پارک', 'نمدی'],
  ['شالیزار، صبح، ماشینا مثل نور رد بشن', 'شالیزار، صبح، ماشینا رد بشن', 'مثل نور'],
  ['گربه کنار ماشین شارژی', 'گربه', 'ماشین شارژی'],
  ['قلب قرمز که می‌تپه و نور ازش می‌قاپه', 'قلب قرمز که می‌تپه', 'قلب … می‌قاپه'],
  ['گربه و پیتزای آبی', 'گربه', 'پیتزای آبی'],
  ['همسترم اسمش فندقه', 'همستر', undefined],
  ['drone shot over a river', 'river', undefined],
  ['لیوان هات چاکلت', 'هات چاکلت', undefined],
  ['شمع روشن، فردا سالگرد بابامه', 'شمع روشن', undefined],
  ['یه گربه تو حیاط، برای پیج فروشگاهم', 'یه گربه تو حیاط', undefined],
])('«%s» shows «%s», and names «%s»', (prompt, shown, missing) => {
  const { undrawn, isPointless } = drawScene(prompt)
  expect([same(prompt, shown), undrawn, isPointless]).toEqual([true, missing, undefined])
})

test('nobody is there whom nobody asked for', () => {
  expect(drawScene('ساحل، گوش‌ماهی جمع میکنه').front).toBe(drawScene('ساحل').front)
})

test('everything that has a name can be drawn', () => {
  expect(names().filter((name) => drawScene(name).undrawn !== undefined)).toEqual([])
})

test.each([
  ['قایق در دریا، دوربین آهسته دور می‌شود', 'zoom_out'],
  ['دوربین به فنجون قهوه نزدیک بشه', 'zoom_in'],
  ['شهر تهران، دوربین از چپ به راست', 'pan_right'],
  ['the camera slowly zooms out over a lake', 'zoom_out'],
  ['کوه', undefined],
  // It rests where somebody moves.
  ['مرد راه می‌رود', 'static'],
])('«%s» moves the camera: %s', (prompt, camera) => {
  const scene = drawScene(prompt)
  expect([scene.camera, scene.undrawn]).toEqual([camera, undefined])
})

test.each(['قایق در دریا', 'گربه', 'a red car'])('«%s» is still drawn once it has been improved', (prompt) => {
  expect(drawScene(improvePrompt(prompt)).undrawn).toBeUndefined()
})

test.each([
  ['گربه در شب', 'گربه در شب، دوربین آهسته نزدیک می‌شود'],
  ['a cat, pan left', 'a cat, pan left, soft light'],
])('«%s» is improved by what it leaves open only', (prompt, improved) => {
  expect(improvePrompt(prompt)).toBe(improved)
})

test('what can’t be drawn is refused in its own language', () => {
  expect(() => improvePrompt('بولدوزر')).toThrow('«بولدوزر» را نمی‌توانیم')
  expect(() => improvePrompt('bulldozer')).toThrow('draw “bulldozer”')
})

test('what is unwanted stays away', () => {
  expect(drawScene('برف در کوه', { unwanted: 'برف' }).weather).toBe('dust')
  expect(drawScene('گربه و سگ', { unwanted: 'no dogs' }).front).toBe(drawScene('گربه').front)
  expect(drawScene('شب در دریا', { unwanted: 'ماه' }).undrawn).toBe('شب در دریا')
  expect(drawScene('گربه در بولدوزر', { unwanted: 'واترمارک' }).undrawn).toBe('بولدوزر')
})
