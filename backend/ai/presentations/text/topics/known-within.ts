import { withoutCopula } from '../announced.ts'
import { asksAspects, isToldIn, knownText } from './known-texts.ts'

// «بیت کوین چیست به زبان خیلی ساده برای بابام و دوستاش»: of what people ask, the longest name of which a text is known, and what
// they ask besides.

export interface KnownWithin {
  name: string
  text: string
  /** Nothing where the text tells all that is asked. */
  besides: string
}

/** They lead up to a name and ask for nothing more. */
const leading =
  /^(?:(?:معرفی|آشنایی با|شناخت|درباره|مبحث|موضوع|مناسبت|اصول|نکات|مفهوم|چند|نکته|آشنایی|با|در مورد|بحث|کلیات|گرامر|فلسفه|اندیشه|زندگی|مقدمه ای بر)(?: |$))*$/

const people =
  'داداش|خواهر|برادر|دختر|پسر|بچه|بابا|مامان|مادر|پدر|دوست|همکار|رئیس|رییس|مدیر|استاد|معلم|دبیر|فرمانده|خودم|شاگرد|هنرجو|مشتری|کارگر|کارمند|سرباز|نوه|همسایه'

/** «هدف‌گذاری برای سال جدید» is for nobody. */
const listeners = `(?:${people}|کس|همه|عموم|مهم[او]ن|مسافر|سالمند|زن|مرد|خانم|آقا|جوان|نوجوان|کودک|دانش|فروشنده|راننده|کشاورز|دامدار|پرستار|ماما|روستا|عشایر|اولیا|والدین|اهالی|شورا|جلسه|کلاس|مدرسه|مهد|همایش|کنفرانس|درس|اداره|شرکت|کارگاه|پادگان|خانه بهداشت|مسجد|دبیرستان|هنرستان|دبستان|پرسنل|نیرو|تازه ?کار|مبتدی|مغازه ?دار|سرایدار|صنف|تور|امتحان|مصاحبه)`

/** For whom, when and how it is to be said. */
const setting = [
  /(?:^|[،, ])(?:رو |را )?(?:درست کن\S*|بساز\S*|می ?خوا(?:م|یم|هم|هیم)|آماده کن\S*|تهیه کن\S*|لازم دار\S*|(?:اسلاید |ارائه )?بد(?:ی|ید|ین|م|یم))(?= |$)/gu,
  new RegExp(`(?:^|[،, ])(?:برای|برا|واسه|جهت|مخاطب\\S*) (?:\\S+ )?${listeners}.*$`, 'u'),
  /(?:^|[،, ])به .{3,40}(?:توضیح|یاد|نشون|نشان|آموزش|بگم|بگیم|ارائه)(?: .*)?$/u,
  /(?:^|[،,؟ ])(?:من )?\S+(?: \S+)? (?:هستم|جدیدم|تازه ?کارم|ام)$/u,
  new RegExp(
    `(?:^|[،, ])(?:(?:به|توی?|سر|که|تا|چون) )?(?:جلسه |کلاس )?(?:${people})(?:م|مون|ام|مان|ها|های|ا|ای|هام|هامون|ه)?(?: .*)?$`,
    'u',
  ),
  /(?:^|[،, ])(?:یه |یک )?(?:ارا[ئی]ه|پاور ?پوینت|اسلاید|کنفرانس|سخنرانی)(?:ی|ای)?(?= |$)/gu,
  /(?:^|[،, ])(?:کارگاه|همایش|جلسه|کلاس|پایه|درس|زنگ|ارشد|ترم|رشته|مناسب)(?: \S+){0,4}$/u,
  /(?:^|[،, ])(?:(?:به|با) زبان|زبانش|لحن\S*|خیلی|ساده|کودکانه|(?:با )?متن کم|شاد|قشنگ|خفن|کوتاه|خلاصه|مختصر|محترمانه|رسمی|لطفا|خواهشا|سریع|ممنون\S*|مرسی|می ?شم|چیست|چیه|چطوریه|چجوریه|یعنی چی|مقدماتی|باشه|بشه|و اینا|قدیم|قدیمی|یک|یه|(?:چند|[\d۰-۹]+)(?: تا)? (?:صفحه|اسلاید)\S*|(?:[\d۰-۹]+|ده|پنج|بیست) دقیقه(?: وقت دارم| ای)?)(?= |$)/gu,
  /(?:^| )(?:دبستان|ابتدایی|دبیرستان|اول|دوم|سوم|چهارم|پنجم|ششم|هفتم|هشتم|نهم|دهم|یازدهم|دوازدهم)(?= |$)/gu,
]

/** «چرا میاد و چیکار کنیم» */
const inNouns = (left: string) =>
  left.replace(/چرا(?: \S+)?/g, 'علت').replace(/(?:چیکار|چ[هی] ?کار) (?:باید )?کن\S*/g, 'راه')

/** What holds for all isn't what they are told. */
const another = /بارد|نوزاد|شیرخوار|شیرده|دیابت|جراحی|حیوان|سگ|گربه|سالمند|کودک|بچه/
const ofBody = /ورزش|تغذیه|رژیم|غذا|دارو|مکمل|واکسن|خواب|دمنوش|چای|قهوه|ماساژ|یوگا|شنا|دویدن|پیاده|درمان|تربیت|بهداشت/

function whatIsLeft(behind: string, name: string): string {
  if (another.test(behind) && ofBody.test(name)) return behind.trim()
  return setting
    .reduce((left, words) => left.replace(words, ' '), ` ${behind}`)
    .replace(/^[\s،,.:؟?]+|[\s،,.:؟?]+$/g, '')
    .replace(/^و$/, '')
}

/** What holds for all holds there, too. */
const anywhere =
  /^(?:در|تو|توی|برای) (?:(?:درس|کلاس|زنگ|جلسه|مهد)(?: \S+)*|کلاس|دانشگاه|خانه|خونه|زندگی|محیط کار|محل کار|شرکت|سازمان|اداره|کارخانه|کارگاه|فروشگاه|مغازه|پرستاری|بیمارستان|روستاها?|خانم ?ها|آقایان|زنان|مردان|همه|\S{3,}(?:مون|مان)|تازه ?کار ?ها|مبتدی ?ها|کارمندان?|کارمند ?ها)$/

const mostWords = 7
const joins = 'و|در|از|به|با|برای|که|رو|را|یک|یه|چی|چه|تا|بر|روی|توی?|هم'
const isTorn = new RegExp(`^(?:${joins}|ها|های)(?: |$)|(?:^| )(?:${joins}|های|هایی|درست|کن|بساز|چطوریه|چجوریه)$`)
const goesOn = /^(?:ها|های|هایی)$/
/** Nobody else can tell it: «خاطره‌های من و شیدا», «تشکر از خانم شفیعی». */
const ofTheirs = /خاطر|تشکر|قدردانی|تبریک|بازنشست|یادبود|خواستگاری|معرفی خود|(?<!\p{L})(?:من|خودم|خودمون)(?!\p{L})/u
/** «مدیریت بحران» and «در هتل»; of «بودجه» and «نویسی» nothing is known. */
const standsApart = /^(?:در|و|با|از|برای|مثل|توی?) \S/

export function knownWithin(topic: string): KnownWithin | undefined {
  if (ofTheirs.test(topic)) return undefined
  const words = topic.split(/\s+/)
  const found: KnownWithin[] = []
  for (let count = Math.min(words.length, mostWords); count > 0; count--) {
    for (let from = 0; from + count <= words.length; from++) {
      const ahead = words.slice(0, from).join(' ')
      const name = words.slice(from, from + count).join(' ')
      const said = name.replace(/[،,.:؟?]+$/, '')
      const next = words[from + count] ?? ''
      // «آداب و رسوم» is one thing.
      const isCut = goesOn.test(next) || (next === 'و' && / و /.test(said))
      if (!leading.test(ahead) || isCut || isTorn.test(said) || /[،,.:؟?] /.test(name)) continue
      const text = knownText(said) ?? knownText(withoutCopula(said))
      if (!text) continue
      const left = inNouns(whatIsLeft(words.slice(from + count).join(' '), said))
      // Of «موسیقی ایران» a text about all music tells little.
      const isTold =
        left === '' ||
        anywhere.test(left) ||
        ((standsApart.test(left) || asksAspects(left)) && isToldIn(text, left, false))
      if (isTold) {
        const all = `${said} ${left}`
        const isWhole =
          / \S/.test(left) && standsApart.test(left) && topic.includes(all) && !isTorn.test(all) && !/ این$/.test(all)
        return { name: isWhole ? all : knownText(said) ? said : withoutCopula(said), text, besides: '' }
      }
      if (standsApart.test(left)) found.push({ name: said, text, besides: left })
    }
  }
  return found[0]
}
