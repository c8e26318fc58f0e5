import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'

const list = (words: string) => words.split('، ')

/** What people write around the topic that they ask for. */
const around = list(
  'سلام، لطفا، ممنون، مرسی، با تشکر، میشه، می‌شود، بدید، بدین، بدهید، بده، بساز، بسازید، بسازین، طرح کنید، طرح کن، می‌خواهم، می‌خوام، میخوام، برای، برا، درباره، راجع به، در مورد، از، در، با، و، ی، به، رو، را، چند، تا، ۵، ۱۰، ۱۵، ۲۰، پنج، ده، بیست، یک، می‌پرسم، بدم، بدیم، بگیرم، بگیرید، یه، بپرسم، بپرسید، کودک، کودکان، بچه، بچه‌ها، دانش‌آموز، دانش‌آموزان، پسرم، دخترم، پسر، دختر، بچه‌ام، سؤال، سؤالی، سؤال تستی، تستی، تست، آزمون، امتحان، کوییز، نمونه سؤال، تمرین، فلش کارت، کارت، درس، فصل، بخش، گفتار، پودمان، مبحث، انواع، نکات، تعریف، معرفی، موضوع، آشنایی، آموزش، مرور، ساده، آسان، سخت، quiz، questions، about، the، of، on، in، a، some، test',
)
export const grades = list(
  'پایه، کلاس، دبستان، ابتدایی، راهنمایی، متوسطه، دبیرستان، اول، دوم، سوم، چهارم، پنجم، ششم، هفتم، هشتم، نهم، دهم، یازدهم، دوازدهم، اولی، دومی، سومی، چهارمی، پنجمی، ششمی، هفتمی، هشتمی، نهمی، ۱، ۲، ۳، ۴، ۵، ۶، ۷، ۸، ۹، ۱۰، ۱۱، ۱۲',
)
export const subjects = list(
  'علوم، علوم تجربی، مطالعات اجتماعی، مطالعات، ریاضی، هندسه، حسابان، دینی، قرآن، عربی، تفکر، تاریخ، ایران، انسان، گیاهان، فیزیک، شیمی، زیست، زیست‌شناسی، جغرافیا، ادبیات، فارسی، نگارش، اجتماعی',
)

/** Whether a topic names one of these things and nothing else: «تقسیم اراضی» is no arithmetic. */
export function isAbout(topic: string, names: readonly string[], beside: readonly string[] = []): boolean {
  const words = readWords(correctPersian(topic, ['spacing']).output)
  return words.has(...names) && words.isAllOf([...around, ...names, ...beside])
}
