import { readWords } from '../words/read-words.ts'

const phrases = (words: string) => words.trim().split(/\s*[,\n]\s*/)
/** With or without half-spaces. */
const oneOf = (words: string) =>
  phrases(words).join('|').replaceAll(' ', '[\\s\\u200c]*').replaceAll('بخیر', 'به?[\\s\\u200c]*خیر')

const greetings = oneOf(`
  با عرض سلام و خسته نباشید خدمت [^،.]+(?=،), با عرض سلام و خسته نباشید, با عرض سلام و ادب, با سلام و وقت بخیر, سلام و وقت بخیر, با عرض سلام و احترام, با عرض سلام, سلام به روی ماهتون, سلام به روی ماهت, سلام عزیزم, سلام دوست عزیز, باسلام, با سلام و احترام, با سلام و عرض ادب, با سلام و درود, سلام و احترام, سلام و عرض ادب, سلام و درود, سلام علیکم, با سلام, سلام, با درود, درود بر شما, درود, عرض ادب
  وقتتون بخیر, وقت شما بخیر, وقتتان بخیر, وقت همگی بخیر, وقت همه بخیر, وقت بخیر, روزتون بخیر, روزتان بخیر, روز بخیر, صبحتون بخیر, صبح بخیر, عصرتون بخیر, عصر بخیر, شبتون بخیر, شب بخیر
  خسته نباشید, خسته نباشین, خسته نباشی, خدا قوت, حال شما خوبه, حالتون خوبه, حالت خوبه, (?:خوبی|خوبین|خوبید|خوب هستید|خوب هستین|چطوری|چطورید)(?=[؟?])
  ببخشید مزاحم می شم, ببخشید مزاحم شدم, ببخشید که مزاحم شدم, شرمنده مزاحم می شم, شرمنده مزاحم شدم, ببخشید مزاحم می شوم, ببخشید مزاحمتون می شم, ببخشید مزاحمتون شدم
  امیدوارم حالتون خوب باشه, امیدوارم حالتان خوب باشد, امیدوارم حال شما خوب باشد, امیدوارم خوب باشید, امیدوارم خوب باشی
`)
/** «سلام به خانواده» greets somebody else: that is news. */
const greeting = new RegExp(
  `^(?:(?:${greetings})(?![\\p{L}\\p{M}\\u200c])(?:\\s*[،,.!؟?؛:]+\\s*|\\s+(?!(?:به|بر|خدمت|را|رو|برسان|برسون|کن|کنید|و)(?!\\p{L}))|$))+`,
  'u',
)

const greetsWriter =
  /^سلام (?=(?:به|از) .{2,40}? (?:بگو|بگید|بگین|بگویید|بنویس|بنویسید|بنویسین|بپرس|بخواه|خبر|اطلاع|اعلام|یاداوری|یادآوری|تشکر)(?!\p{L}))/u

/** «سلام، خسته نباشید، …» and «سلام به مشتری‌ها بگو …» */
export const withoutGreeting = (text: string): string => text.replace(greeting, '').replace(greetsWriter, '')

const thanksBehind =
  /(?:^|[\s،,.؛!؟?]+)(?:(?:خیلی |با |پیشاپیش )*(?:ممنونم?|مرسی|متشکرم?|تشکر|سپاس|سپاسگزارم)(?: می\u200c?شو?م)?(?: از (?:شما|لطفتون|لطف شما))?|لطفاً?|دستت درد نکنه|(?<=[،,.؛!؟]\s*)دستتون درد نکنه)[\s.!،]*$/u

/** «…، خیلی ممنون.»: its question keeps its mark. «از همکاری این سه سال ممنونم» is said to somebody. */
export function withoutThanks(text: string): string {
  const rest = text.replace(thanksBehind, (said) => /[؟?]/.exec(said)?.[0] ?? '')
  // «غذاهات خیلی خوشمزه بود مرسی»
  if (
    /^ \S/.test(text.slice(rest.length)) &&
    /(?:خوشمزه|عالی|قشنگ|زیبا|خوب|کمک|لطف|زحمت|هدیه)\S*(?: \S+){0,3}$/u.test(rest)
  )
    return text
  // «دوباره بشمارید لطفا»
  if (/^ لطفاً?[.!]?$/.test(text.slice(rest.length)) && / (?!بگ|بنویس)(?:ب\S+|کن|نکن|بد)ید$/.test(rest)) return text
  const [, thanked] = /(?:^|[\s،.])(?:از|بابت) ([^،.؛!؟\n]+)$/u.exec(rest) ?? []
  if (rest === text || (thanked && /^ \S/.test(text.slice(rest.length)) && !readWords(thanked).hasVerb())) return text
  return withoutThanks(rest)
}

const fillers = new RegExp(
  `(?<![\\p{L}\\u200c])(?<!(?:در مورد|درباره\\S?|راجع به|در خصوص) \\S+ )(?:${oneOf(`
    واقعاً و حقیقتاً, واقعا و حقیقتا, واقعاً, واقعا, در واقع, البته(?! که), به هر حال, هم[او]ن طور که (?:می دانید|می دونید|می دونین|مستحضرید|مستحضر هستید|اطلاع دارید|در جریانید|در جریان هستید)
    لازم به ذکر است که, شایان ذکر است که, لازم به یادآوری است که, باید بگویم که, باید بگم که, باید عرض کنم که, (?:می )?خواستم خدمت(?:تون|تان| شما) عرض کنم که, خدمتتون عرض کنم که, خدمتتان عرض کنم که, به (?:استحضار|اطلاع)(?: شما)?(?: عزیزان| گرامیان)? می (?:رساند|رسانیم|رسانم|رسد)(?: که)?
  `)}|راستش(?!\\s(?:را|رو)\\s))[،,]?\\s+`,
  'gu',
)

/** Of nothing but these a sentence may consist that nobody misses. */
const thanks = phrases(
  'ممنون, ممنونم, ممنونیم, متشکرم, متشکریم, سپاس, سپاسگزارم, سپاسگزاریم, تشکر, مرسی, با احترام, ارادتمند, موفق باشید, موفق باشین, روز خوبی داشته باشید, روزتان خوش, دست شما درد نکند, دستتون درد نکنه, قربون, قربونت, قربونتون, فدات, به نام خدا, بسمه تعالی, خدانگهدار, خداحافظ',
)
const besideThanks = phrases(
  'با, از, بابت, برای, شما, شماست, که, را, رو, ما, لطف, توجه, همراهی, همکاری, صبر, صبوری, حوصله, شکیبایی, زحمات, زحمت, تماس, اعتماد, خرید, راهنمایی, پاسخگویی, پیگیری, مساعدت, عنایت, بذل, حسن, جنابعالی, سرکار, حضرتعالی, وقتی, وقت, گذاشتید, گذاشتین, پیشاپیش, قبلا, خیلی, بسیار, فراوان, کمال, نهایت, دارم, داریم, میکنم, میکنیم, میشم, میشوم, هستم, هستیم, خوشحالیم, زنگ زدید, همراه, بودید, هستید, انتخاب کردید, و, پیروز, باشید, عزیز, عزیزان, گرامی, همه, همگی, دوستان',
)
/** «همکاریتون» */
const yours = /(?<=\p{L}{3})‌?(?:ت|ت[او]ن)(?!\p{L})/gu

/** «چه خبر؟ خانواده خوبن؟», «حضور شما عزیزان موجب دلگرمی ماست.» */
const politeness =
  /^(?:(?:\S+ (?:جان|جون)،? )?(?:خوبی|خوبید|خوبین|چطوری|چطورید|چطورین|چه خبر|چه خبرا|(?:خانواده|بچه‌?ها|همه) خوب(?:ن|ند|اند|ه))[؟?]|(?:\S+(?: \S+)?،? )?امیدوارم (?:که )?(?:حال\S*(?: شما)? )?خوب باش\S*\.?|حضور .{0,25}(?:موجب|مایه|باعث)ٔ? (?:دلگرمی|افتخار|خوشحالی|مسرت|مباهات) (?:ما)?(?:ست|ما است|خواهد بود|می‌باشد)\.?)$/u

function isThanks(sentence: string): boolean {
  if (politeness.test(sentence)) return true
  const words = readWords(sentence)
  return words.has(...thanks) && readWords(sentence.replace(yours, '')).isAllOf([...thanks, ...besideThanks])
}

/** «سلام، نان سحر.»: without its greeting it says nothing. */
const isName = (text: string) => {
  const words = readWords(text)
  return words.list.length < 4 && !words.hasVerb() && !/[\d۰-۹؟?]/.test(text)
}

/** A sentence without greetings and fillers; nothing is left of one that only thanks. */
export function withoutCourtesy(sentence: string): string {
  const rest = sentence
    .replace(greeting, '')
    // «ضمن تشکر به اطلاع می‌رساند که کالا …» is cut in two there.
    .replace(fillers, (filler, at: number, all: string) =>
      /(?:اطلاع|استحضار)/.test(filler) && /\S+ \S*[^\s،,] $/.test(all.slice(0, at)) ? '، ' : '',
    )
    .replace(/ +،/g, '،')
  if (isThanks(rest) || !/[\p{L}\p{N}]/u.test(rest)) return ''
  return isName(rest) ? sentence : rest
}

/** «مشتریان عزیز سلام.» */
export function isGreeting(sentence: string): boolean {
  const words = readWords(sentence)
  return words.list.length < 7 && words.has('سلام', 'درود') && !words.hasVerb()
}
