import { wordList, wordPairs, wordSet } from '#backend/ai/hub/words/word-table.ts'
import { plainText } from '#backend/core/plain-text.ts'

/** Present stems, written and spoken, with the past ones: a verb is known by its first one. */
const stems = wordPairs(`
کن=کرد شو=شد ش=شد زن=زد ده=داد د=داد گیر=گرفت دار=داشت رو=رفت ر=رفت آی=آمد ا=آمد یا=آمد یای=آمد آور=آورد ار=آورد یار=آورد بر=برد گو=گفت گوی=گفت گ=گفت
گذار=گذاشت ذار=گذاشت انداز=انداخت نداز=انداخت ینداز=انداخت افت=افتاد یفت=افتاد فت=افتاد مان=ماند مون=ماند خواه=خواست خوا=خواست توان=توانست تون=توانست دان=دانست دون=دانست
خور=خورد پز=پخت سوز=سوخت ریز=ریخت شکن=شکست چسب=چسبید شوی=شست شور=شست دوز=دوخت فروش=فروخت خر=خرید ساز=ساخت نویس=نوشت خوان=خواند خون=خواند خواب=خوابید بین=دید
پوش=پوشید ترس=ترسید کش=کشید کار=کاشت بند=بست پیچ=پیچید چین=چید خند=خندید پرس=پرسید فرست=فرستاد شناس=شناخت فهم=فهمید رس=رسید رسان=رساند رسون=رساند گرد=گشت
برگرد=برگشت برگردان=برگرداند برگردون=برگرداند پر=پرید لرز=لرزید میر=مرد پرداز=پرداخت آموز=آموخت بخش=بخشید جوش=جوشید جوشان=جوشاند جوشون=جوشاند گند=گندید ترک=ترکید پوس=پوسید
خار=خارید گز=گزید جو=جوید جنگ=جنگید دزد=دزدید شنو=شنید نشین=نشست شین=نشست ایست=ایستاد باف=بافت ساب=سابید مال=مالید تراش=تراشید سنج=سنجید دو=دوید رقص=رقصید خشک=خشکید
بردار=برداشت پذیر=پذیرفت چکان=چکاند گذران=گذراند گذرون=گذراند پسند=پسندید گری=گریست چرخ=چرخید بار=بارید تاب=تابید روی=رویید زای=زایید
`)

const spokenPast = wordPairs(
  'برید=برید اومد=آمد اورد=آورد موند=ماند خوند=خواند تونست=توانست دونست=دانست ذاشت=گذاشت برگردوند=برگرداند رسوند=رساند جوشوند=جوشاند گذروند=گذراند وایساد=ایستاد',
)

const presentEndings = wordList('م ی د ه یم ید ین ند ن')
const pastEndings = ['', ...wordList('م ی یم ید ین ند ن ه هام های هاند هاست هاش ش شون شد')]

/** «آب» or «بار» are no verbs without «می». */
const needsPrefix = wordSet(
  'ش د ر ا گ یا یای ار یار بر رو فت یفت ینداز نداز مان مون دو پر تاب بار روی کار دان میر ترک گرد کش خار خون خوان جو خواب ساب چین خر بین شین شور خشک مال زای گری',
)

const joined = (word: string) => plainText(word).replace(/\u200c/g, '')

function everyForm(): Map<string, string> {
  const forms = new Map<string, string>()
  const add = (word: string, verb: string) => {
    if (!forms.has(joined(word))) forms.set(joined(word), `~${verb}`)
  }
  const pasts = new Map([...stems.values()].map((past) => [past, past]))
  for (const [past, verb] of [...pasts, ...spokenPast]) {
    for (const ending of pastEndings) {
      for (const prefix of ['', 'ن', 'می', 'نمی']) add(prefix + past + ending, verb)
    }
  }
  for (const [stem, verb] of stems) {
    for (const ending of presentEndings) {
      for (const prefix of ['می', 'نمی', 'ب', 'ن']) add(prefix + stem + ending, verb)
      if (!needsPrefix.has(stem)) add(stem + ending, verb)
    }
    if (stem.length > 1) add(`ب${stem}`, verb)
  }
  return forms
}

/** Nouns and other words that only look like a form of these verbs. */
const others = wordSet(`
  زنم بدهی نبرد بار مرد مردم نرم نان نام بدن بره بری دیده بافت بافته بارید میان سازه پوشه بخشی بندم بنده سوزن
  کند ترسیم ریزه جوشم پریده نوشته بسته بدون شون کردی
`)

let forms: ReadonlyMap<string, string> | undefined

/** «بسوزه», «نمی‌سوزد» and «سوخته» are all «~سوخت». */
export function verbOf(word: string): string | undefined {
  forms ??= everyForm()
  const whole = joined(word)
  // «درمیاره», «برنمی‌داره»
  return others.has(whole) ? undefined : (forms.get(whole) ?? forms.get(whole.replace(/^(?:در|بر|ور|وا)(?=ن?می)/, '')))
}
