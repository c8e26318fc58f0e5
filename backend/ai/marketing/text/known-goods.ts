import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { wordList } from '#backend/ai/hub/words/word-table.ts'

/** What shops sell. Only about these a text asks for orders though nobody has named a price. */
const goods = wordList(`
قهوه چای عسل زعفران پسته آجیل خرما برنج گوشت مرغ ماهی پنیر ماست کره شیر تخم‌مرغ نان نون حبوبات سبزی میوه زیتون روغن ادویه مربا ترشی شور رب لواشک
سرکه گلاب عرقیات کیک شیرینی شکلات کوکی دسر بستنی پیتزا ساندویچ غذا کشک آش حلیم کباب نبات سوهان گز باقلوا کلوچه نمک
شمع صابون عطر ادکلن کرم شامپو سرم ماسک رژ لاک آرایشی
کیف کفش کتانی کتونی صندل دمپایی کمربند لباس مانتو شومیز پیراهن تیشرت تی‌شرت شلوار دامن کت پالتو کاپشن هودی بلوز شال روسری چادر کلاه جوراب دستکش بافت لباس‌زیر
انگشتر گردنبند دستبند گوشواره زیورآلات ساعت‌مچی ساعت‌دیواری عینک طلا نقره
گل گلدان گلدون گیاه بذر نهال خاک کود دسته‌گل
فرش قالیچه قالی گلیم پرده مبل میز صندلی تخت کمد کابینت لوستر آینه تابلو پتو بالش روتختی ملحفه حوله پارچه ترمه ظرف بشقاب لیوان ماگ قابلمه ماهیتابه سماور کوزه سفال
هدفون هندزفری اسپیکر گوشی موبایل لپ‌تاپ تبلت شارژر قاب کابل پاوربانک دوربین یخچال جاروبرقی تلویزیون اجاق پنکه کولر بخاری
لاستیک باتری دوچرخه موتور کتاب خودکار اسباب‌بازی عروسک پازل کالسکه گیفت‌کارت اشتراک
`)

/** Words before the goods themselves. */
const before = ['فروش', 'بهترین', 'انواع', 'پک', 'ست', 'بسته', 'جعبه', 'دستگاه', 'هدیه', 'پک هدیه', 'پک هدیهٔ', 'سفارش']

/** «پیتزا فروشی» is a shop. */
const trade = /^(?:فروش|ساز|پز|خور|شو|دوز|کوب)ی/

/** Whether it is the name of something that shops sell: «کیف چرم», «پک هدیهٔ قهوه»; not «عکس کیف». */
export function isGoods(name: string): boolean {
  const words = readWords(name)
  const first = words.list.findIndex(
    (_, index) =>
      !before.some((word) => words.find(word).some((at) => index >= at.index && index < at.index + at.length)),
  )
  const isFirst = ({ index, after = '' }: { index: number; after: string | undefined }) =>
    index === first && !trade.test(after)
  return goods.some((one) => [one, `${one}ی`].some((form) => words.find(form).some(isFirst)))
}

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
