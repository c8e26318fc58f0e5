import { isAdjective, isEntry, isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { readWords, type Words } from '#backend/ai/hub/words/read-words.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { wordList } from '#backend/ai/hub/words/word-table.ts'

// Phrases have half-spaces here; in a text they may stand with spaces, or with nothing.

const thanks = wordList(`
مبارک ممنون ممنونم ممنونیم مرسی تشکر سپاس سپاسگزارم سپاسگزاریم متشکرم متشکریم خوش‌آمدید صبح‌بخیر شب‌بخیر روز‌بخیر تبریک‌میگم تبریک‌می‌گوییم تبریک‌عرض
`)
/** Who tells of their own people or feelings has nothing to answer questions about. */
const personal = wordList(`
همسرم دخترم پسرم مادرم پدرم مامانم بابام خواهرم برادرم دوستم مامان‌بزرگم بابابزرگم مادربزرگم پدربزرگم تولدم مهمونی مهمانی خاطره خوش‌گذشت خوشحالم خوشحالیم خدا‌رو‌شکر خدا‌را‌شکر دلم
`)
const apologies = wordList('عذرخواهی پوزش ببخشید معذرت شرمنده')
/** What is given, sought or lost isn't sold. */
const notForSale = wordList(`
نیازمندان نیازمند خیریه نذری صلواتی اهدا خریدار خریدارم خریداریم گم‌شده پیدا‌شده
`)
/** Who sells or serves something has questions to answer. */
const trade = wordList(`
مشتری مشتری‌ها سفارش فروش فروشگاه مغازه کافه رستوران سالن آرایشگاه شعبه کارگاه شرکت سایت پیج محصول محصولات منوی قیمت قیمت‌ها هزینه تخفیف ارسال خدمات اقساط اقساطی قسطی
موجود موجوده موجودی ناموجود سایز کلاس دوره نوبت نوبت‌دهی تعطیل تعمیر نصب اجاره مشاوره طراحی دایرکت رایگان ساعت‌کار ساعت‌کاری
خیاطی قنادی نانوایی نونوایی آتلیه گالری مزون مطب کلینیک باشگاه آموزشگاه آزمایشگاه داروخانه درمانگاه کارخانه هتل
`)
/** What comes free with something else. */
const extras = wordList('ارسال پیک تحویل نصب پست بسته‌بندی تعویض اول سطح مشاوره ویزیت بازدید حکاکی اسم')

export const isGreeting = (words: Words) => words.has(...thanks) || /^تبریک/.test(words.list[0]?.text ?? '')
export const isPersonal = (words: Words) => words.has(...personal)
/** «گل‌فروشی», «تعطیلیم», «می‌پذیریم»; in «رفتیم کوه» somebody tells of a day of their own. */
export const isTrading = (words: Words) =>
  words.has(...trade) ||
  // «منو» is no «من و».
  words.list.some(({ text }) =>
    /(?:فروش|(?<!آش)پز|شو)ی$|^منو$|^بسته‌ایم$|^می‌فروشم$|^(?:ن?می‌.+|ن?دار|هست|نیست|تعطیل|باز)یم$/.test(text),
  )
export const isApology = (words: Words) => words.has(...apologies)

/** Speaks to its readers from the first word on. */
export const isAddressed =
  /^(?:بچه‌ها|دخترا|پسرا|خانما|رفقا|خانم‌ها|خانم‌های|آقایون|آقایان|سلام|درود|همراهان|عزیزان|دوستان|مشتری|همشهری|هم‌وطن|یادتون|یادتان|لطفا|به نام خدا|(?:\S+ ){1,2}(?:گرامی|عزیز|محترم)(?!\p{L}))/u

/** People, places and times of one's own, none of which stands in the name of what somebody offers. */
const home =
  /(?<!\p{L})(?:مامان|بابا|مادربزرگ|پدربزرگ|مامان‌?بزرگ|بابابزرگ|دایی|خاله|داداش|آبجی|رفقا|بچگی|یادگار|کارم|حیاط|باغچه|دورهمی|هنوز|دیشب|دیروز|امروز|امشب|عصر|بارون|برف|قدیم|قدیمی|(?:تو|توی) (?:دست\S*|لیوان|خونه|خانه|کمد|کوچه)|کنار (?:رود|دریا|پنجره|آتیش|بخاری)\S*|صدای|بوی|و (?:یه|یک))(?!\p{L})/u

/** «گوشی جدیدم», «میز کارم»; «شمع‌هام» may well be for sale. */
const isMine = (word: string): boolean => {
  const stem = word.replace(/‌?(?:[مش]|ام)$/, '')
  return stem !== word && !isEntry(word) && !isVerb(word) && !/ها$/.test(stem) && (isNoun(stem) || isAdjective(stem))
}

/** «فرش خونهٔ مادربزرگ», «چای و یه روز بارونی»: things that belong to somebody's life, and not to a shop. */
export const isOfOwnLife = (text: string): boolean =>
  home.test(text) || readWords(text).list.some((word) => isMine(word.text))

/** «رشته‌پلو، امشب شام ما» */
export const isOwnMeal =
  /(?<!\p{L})(?:شام|ناهار|نهار|صبحانه|صبحونه|افطار)(?: (?:امشب|امروز))?(?:‌?(?:م|مون|مان)| ما| من)$|جای (?:همه|همگی|شما)\S* خالی|^همین$/mu

export const isGivenAway = (words: Words, isPriced: boolean) =>
  words.has(...notForSale) || (!isPriced && words.find('رایگان').some(({ before = '' }) => !extras.includes(before)))
