import { readWords, type Word } from '#backend/ai/hub/words/read-words.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'

const set = (words: string) => new Set(words.trim().split(/\s+/))

/** They end in «ش» or «شان» without meaning "his" or "their". */
const whole = set(`
فروش کاهش افزایش سفارش گزارش اموزش ورزش پیش بخش نقش تلاش خاموش گوش موش اتش شش کفش روش خوش پوشش ارزش پرسش ازمایش نمایش ویرایش پذیرش بارش خواهش کوشش
نشان درخشان فیش کش کشش دانش بینش گرایش گشایش همایش پالایش پیمایش ارامش اسایش سنجش چالش نگرش گویش رویش پرورش گسترش نوش هوش فراموش بیهوش سروش داریوش کوروش
ارتش جوش خروش تراش خراش پخش فرش عرش حبش کیش ریش میش خویش پیشاپیش بیش تپش ریزش لرزش جهش کنش واکنش سرزنش سوزش چرخش گردش پردازش نوازش سازش اش نگارش چاپش امکانش
`)
/** What things have, too: «قبض گاز … مبلغش زیاد است». */
const ofThings = set(`
قیمت مبلغ هزینه مهلت تعمیر رنگ اندازه شماره تاریخ جنس کیفیت در بقیه اصل رسید عکس فایل لینک جا همه خود ادرس موعد وقت زمان قفل پول درست اسم نام
`)
const family = set(`
دختر پسر بچه مادر پدر مامان بابا همسر خانم شوهر زن خواهر برادر مادربزرگ پدربزرگ مادرشوهر عمو عمه خاله دایی نوه فرزند دوست همکار
`)

const has = (words: ReadonlySet<string>, { forms }: Word) =>
  forms.some((form) => words.has(form) || words.has(form.replace(/(?:م|ام|مون|مان)$/, '')))

const theirs = /^(.{2,}?)(?:\u200c?ا?ش|\u200c?ا?شون|\u200c?ا?شان)$/

/** «پولش»: whose? Somebody's or something's of which the text has spoken, or the reader's. */
function isOfReader(word: Word, before: readonly Word[], next: Word | undefined): boolean {
  const plain = word.text.replaceAll('\u200c', '')
  const isPerson =
    /^(?:او|ایشان|ایشون|انها|اونها|اونا|خودشون|خودشان|خودش|بهش|ازش|براش|باهاش)$/.test(plain) ||
    (!whole.has(plain) && /...ش[وا]ن$/.test(plain))
  const [, owned = ''] = theirs.exec(word.text) ?? []
  if (!isPerson && (!owned || whole.has(plain) || isVerb(word.text))) return false
  if (before.some((other) => has(family, other))) return false
  const isThings = ofThings.has(owned.replaceAll('\u200c', '')) || !/^ر[وا]$/.test(next?.text ?? '')
  return isPerson || !isThings || !before.some(isTopic)
}

const small = set(`
امروز فردا دیروز امشب دیشب هنوز دیگه دیگر الان حالا لطفا فقط هم خیلی زود زودتر دیر دیرتر کی چی چه چرا کجا چطور چند ایا که اگر اگه ولی اما چون زیرا تا از به در با برای بعد قبل
این ان اون همین باید شاید حتما دوباره یه یک و یا نه اصلا خوب بد بهتر صبح ظهر عصر شب ساعت هفته ماه سال روز اینده بابت خاطر مناسبت طرف هر وقت همه شنبه یکشنبه دوشنبه سهشنبه چهارشنبه پنجشنبه جمعه من ما
`)
/** Make a verb of the noun before them. */
const light = /^ن?(?:می)?\u200c?(?:کرد|کن|داد|ده|زد|زن|گرفت|گیر|گذاشت|ذار|بده|بزن|بگیر)/

const isTopic = (word: Word) =>
  !small.has(word.text.replaceAll('\u200c', '')) && !/^\d+$/.test(word.text) && !isVerb(word.text)

const thirdInId = /^ن?(?:رسید|خرید|پرسید|دید|کشید|شنید|فهمید|ترسید|خوابید|گردید|بخشید|چید|برید)$/
const isThird = (word: string) => thirdInId.test(word) || (isVerb(word) && !/(?:م|ی|ید|ین|یم|بگو|است|باید)$/.test(word))
const isImpersonal = (word: string) =>
  /^(?:ن?می\u200c?ش[هد]|ن?می\u200c?شود|نیست|هست|بود|نبود|باشد|باشه|شد|نشد)$/.test(word)
/** «بفرستد», «کنه»: somebody should. */
const isWished = (word: string) =>
  /^(?:ب(?!اش).{2,}[دهن]|ن?(?:کنه|کند|کنن|کنند|بده|بدن|بدهد|بدهند|بشه|بشن|ده|دهد|دهند))$/.test(word) && isThird(word)
const wishers = /^(?:ن?می\u200c?(?:خوا|تو|شه|شد)|باید|نباید|شاید|ممکنه?|قراره?|اگر|اگه|تا|بتو|نتو)/

/** Whether what the user wants told speaks of the reader as of somebody else: «پولش را پس دادیم», «کتابم را بفرستد». */
export function speaksOfReader(text: string): boolean {
  const { list } = readWords(text)
  if (list.some((word, index) => isOfReader(word, list.slice(0, index), list[index + 1]))) return true
  const clauses = [...new Set(list.map(({ clause }) => clause))].map((clause) =>
    list.filter((word) => word.clause === clause),
  )
  let hasTopic = false
  return clauses.some((words) => {
    const verb = words.findLastIndex(({ text: word }) => isThird(word))
    if (verb < 0) return false
    const { text: said } = words[verb]!
    const before = words.slice(0, verb)
    const isMeantSo = before.some(({ text: word }) => wishers.test(word) || /^(?:درد|خدا)$/.test(word) || isVerb(word))
    if (isWished(said) && !isMeantSo) return true
    if (isImpersonal(said) || before.some((word) => has(family, word))) {
      hasTopic = true
      return false
    }
    const object = before.findLastIndex(({ text: word }) => word === 'رو' || word === 'را')
    const rest = before.slice(object + 1)
    // In «آجرها رسید و تخلیه شد» the second clause goes on about the first one's.
    const isKnown = hasTopic && object < 0
    const topics = (light.test(said) ? rest.slice(0, -1) : rest).filter(isTopic)
    // «موجود دارن؟» asks several, or one politely.
    const isPolite = /ن$|ند$/.test(said) && !topics.some(({ text: word }) => /(?:ها|ان|ا|همه|مردم)$/.test(word))
    hasTopic ||= topics.length > 0 && !isPolite
    return !hasTopic && !isKnown
  })
}
