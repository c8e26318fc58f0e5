import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { type Answer, type Answerer, quoted } from './answer.ts'
import { wishIn } from './going-on.ts'
import { lossNamed, mourning, occasions, readers } from './occasions.ts'

const asksForText = /(?<!\p{L})(?:متن|پیام\p{L}*|تبریک|تسلیت|جمله|بنویس\p{L}*|بفرستم|چی (?:بگم|بنویسم))(?!\p{L})/u
/** These are no messages, or want more than wishes. */
const isOther =
  /(?<!\p{L})(?:دعوت\p{L}*|کادو|(?<!کارت )هدیه|کیک|انشا|کپشن|استوری|پروفایل|بیو|شعر|پلاکارد|بنر|اگهی|انگلیسی|ترکی|عربی|نامه|ایمیل|جواب|تشکر|عذرخواهی|معذرت|استعفا|مرخصی|چند|چقدر|کجا|چرا|بخرم|بپوشم|بپزم|سخنرانی|خواستگاری|مجری)(?!\p{L})/u

const isCalledBySurname = /(?<!\p{L})(اقای|خانم|دکتر|مهندس|استاد) (?!معلم|دکتر|مدیر|من|ما|همکار)(\p{L}{3,})/u
/** «شادی» and «آرزو» are names where somebody is called so. */
const isAlsoWord =
  /^(?:شادی|ارزو|آرزو|امید|بهار|دنیا|هدیه|عزیز|یلدا|رحمت|نوید|مهر|مراد|دلبر|ستایش|سالار|رضوان|کرم|قربان|رمضان|شعبان|فرح|عزت)$/
const isCalled = /(?:اسم\p{L}+|برای|واسه|به|\p{L}{2,}م|اقا|خانم)$/u

/** «پدرم فوت کرده»: the writer mourns. */
const isOwnLoss =
  /(?<!\p{L})(?:پدر|مادر|بابا|مامان|برادر|داداش|خواهر|پدر ?بزرگ|مادر ?بزرگ|شوهر|همسر|عمو|عمه|دایی|خاله)(?:م|مون|ام) (?:\p{L}+ ){0,3}(?:فوت|مرد|درگذشت|به رحمت)/u
/** «پسر دوستم», «خواهر همکارم»: it isn't told who reads it. */
const isOfOther =
  /(?<!\p{L})(?:پسر|دختر|بچه|خواهر|برادر|مادر|پدر|همسر|خانم|شوهر) (?:دوست|همکار|رییس|همسایه|عمو|دایی|خاله|عمه)\p{L}*م(?!\p{L})/u

const asksPolitely =
  /(?<!\p{L})(?:رسمی|محترمانه|مودبانه|با احترام|جدی(?:ه|یه)?)(?! نباشه)|(?:زیاد|خیلی) (?:صمیمی|خودمونی) نباشه|سنگین باشه/u
const asksClosely = /(?<!(?:خیلی|زیاد) )(?:صمیمی|خودمونی|دوستانه)(?! نباشه)|رسمی نباشه|راحتیم/u
const ofRelatives = /(?<!\p{L})(?:شوهر|زن|پسر|دختر) ?(?:خال|عم|دایی)\p{L}*/gu
const fromSeveral = /از طرف (?:همه|بچه|گروه|خ[او]نواده|ما|بخش|شرکت|همکار|کلاس|تیم)\p{L}*/u

/** Said to the writer, or kept to without a word of its own. */
const around =
  /^(?:سلام|وقت|بخیر|خسته|نباشید|یه|یک|یکم|کمی|متن|پیام\p{L}*|تبریک|تسلیت|جمله|کوتاه\p{L}*|بلند|طولانی|برای|واسه|برا|به|بنویس\p{L}*|بگو|بده|بدم|بدی|بگم|بگیم|بفرست\p{L}*|چی|که|رو|را|و|از|طرف|همه|با|تو|می\p{L}*|میخوا\p{L}*|لطفا|بهش|براش|خیلی|زیاد|نباشه|باشه|باش|کن|کنم|کنیم|کنید|هم|ولی|اما|نه|هست|است|اسم\p{L}*|بیار|قشنگ\p{L}*|خوب|ساده|تر|ترش|کارت|هدیه|رسمی\p{L}*|محترمانه|مودبانه|صمیمی\p{L}*|خودمونی\p{L}*|دوستانه|سرد|سنگین|ادبی|کلیشه|ای|راحتیم|جدی\p{L}*|چه|جوری|چجوری|چطور\p{L}*|لوس|باید|یکی|بهشون|براشون|مبارک|روز|مناسبت|این|اون|من|ما|جان|عزیز\p{L}*|فقط|حالا|عالی|بود|شده|شد|کرده|کرد|امروز|امشب|فردا|تازه|عاشقانه|هنوز|نمی\p{L}+|ن?میخو\p{L}+|بخش|شرکت|دختره|پسره|\p{L})$/u

const asSeveral = (text: string) =>
  text
    .replaceAll('می‌گویم', 'می‌گوییم')
    .replaceAll('می‌کنم', 'می‌کنیم')
    .replaceAll('خوشحالم', 'خوشحالیم')
    .replaceAll('سپاسگزارم', 'سپاسگزاریم')
    .replaceAll('امیدوارم', 'امیدواریم')

function condolence(asked: string, isClose: boolean): string {
  const [, one, two, three] = lossNamed.exec(asked) ?? []
  const lost = (one ?? two ?? three)?.replace('بابا', 'پدر').replace('مامان', 'مادر').replace('داداش', 'برادر')
  if (isClose) {
    return `${lost ? `خبر درگذشت ${lost}ت` : 'این خبر'} را شنیدم و خیلی ناراحت شدم. تسلیت می‌گویم؛ روحش شاد. کنارت هستم و هر کاری از دستم برمی‌آید، بگو.`
  }
  return `${lost ? `درگذشت ${lost} گرامی‌تان` : 'این مصیبت'} را تسلیت می‌گویم و برای شما و خانواده صبر و آرامش آرزو می‌کنم. روحشان شاد.`
}

interface Written {
  text: string
  /** What was told and has no place in it. */
  left: readonly string[]
}

function written(message: string): Written | undefined {
  const asked = plainText(message)
    .replace(/[\u200c\s]+/g, ' ')
    .trim()
  const occasion = mourning.test(asked) ? undefined : occasions.find(({ named }) => named.test(asked))
  const isLoss = mourning.test(asked)
  if (!asksForText.test(asked) || isOther.test(asked) || !(occasion || isLoss)) return undefined
  if (isLoss ? isOwnLoss.test(asked) : isOfOther.test(asked)) return undefined

  const rest = isLoss
    ? asked.replace(lossNamed, ' ').replace(mourning, ' ')
    : occasions.reduce((text, { named }) => text.replace(new RegExp(named.source, 'gu'), ' '), asked)
  const surname = isCalledBySurname.exec(rest)
  const words = rest.match(/\p{L}+/gu) ?? []
  const name = words
    .filter((word, index) => word !== 'پیام' && (!isAlsoWord.test(word) || isCalled.test(words[index - 1] ?? '')))
    .map((word) => [word, word.replace(/(?:ست|ه)$/, '')].find((one) => givenNames.has(one)))
    .find(Boolean)
  const reader = readers.find(([who]) => who.test(isLoss ? asked : rest))
  const manner =
    asksPolitely.test(asked) || surname ? 'polite' : asksClosely.test(asked) ? 'close' : (reader?.[2] ?? 'polite')
  const called = surname
    ? `${surname[1]!.replace('اقای', 'آقای')} ${surname[2]} ${manner === 'polite' ? 'گرامی' : 'عزیز'}`
    : name
      ? `${name} جان`
      : isLoss
        ? ''
        : (reader?.[1] ?? '')
  const body = isLoss
    ? condolence(asked, manner !== 'polite')
    : manner === 'loving'
      ? (occasion!.loving ?? occasion!.close)
      : occasion![manner]
  const [, child] = /(?<!\p{L})(دختر|پسر)ه(?!\p{L})/u.exec(asked) ?? []
  const whole = `${called && `${called}، `}${child ? body.replace('نورسیده', `${child} گلتان`) : body}`
  const left = rest
    .replace(fromSeveral, ' ')
    .replace(reader?.[0] ?? /$^/, ' ')
    .replace(surname?.[0] ?? '', ' ')
    .replace(isLoss ? ofRelatives : /$^/, ' ')
    .split(/[^\p{L}\p{N}]+/u)
    .filter((word) => word && word.replace(/(?:ست|ه)$/, '') !== name && word !== name && !around.test(word))
  return { text: fromSeveral.test(asked) ? asSeveral(whole) : whole, left }
}

/** Who tells more than this wants a text of their own. */
const mostLeft = 2

function told({ text, left }: Written): Answer | undefined {
  if (left.length === 0) return { text: quoted(text) }
  if (left.length > mostLeft) return undefined
  return { text: `${quoted(text)}\n\nاگر «${left.join(' ')}» هم باید در آن باشد، خودتان بیفزایید.`, isFree: true }
}

const changes = /(?<!\p{L})(?:رسمی|محترمانه|مودبانه|صمیمی|خودمونی|اسم\p{L}*|از طرف|دختره|پسره)/u

/** «یه پیام تبریک تولد برای خواهرم سارا بنویس» */
export const occasionText: Answerer = ({ text }) => {
  const own = written(text)
  return own && told(own)
}

/** «رسمی‌تر» or «اسمش الهامه» after such a text. */
export const occasionTextAgain: Answerer = ({ text, earlierMessages, earlierReplies }) => {
  const first = earlierMessages.findLastIndex((message) => written(message))
  const last = earlierReplies.at(-1) ?? ''
  const [short, more] = /^> (.*?[.!])( .+)?/u.exec(last)?.slice(1) ?? []
  if (first >= 0 && short && more && wishIn(text) === 'shorter') return { text: quoted(short) }
  const isChange = changes.test(plainText(text)) && text.split(/\s+/).length < 13
  const again =
    first >= 0 && last.startsWith('> ') && isChange && written([...earlierMessages.slice(first), text].join(' '))
  return again && !last.startsWith(quoted(again.text)) ? told(again) : undefined
}
