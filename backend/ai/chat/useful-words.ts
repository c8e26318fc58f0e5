/**
 * Turns a table of English words, with Persian meanings and example sentences, into a list of
 * objects once, when the module loads. Each line is one entry, and the list keeps the order of the
 * lines. The text starts with a line break, which has to be trimmed before splitting, or the first
 * entry would be an empty word without a meaning.
 */
const lines = `
appointment|قرار ملاقات|I have an appointment with the dentist at four.
borrow|قرض گرفتن|Can I borrow your charger for an hour?
available|در دسترس|Is this size available in blue?
delay|تأخیر|Our flight has a two-hour delay.
receipt|رسید خرید|Please keep the receipt in case you want to return it.
improve|بهتر کردن|Reading every day will improve your English.
afford|از پس هزینه برآمدن|We can't afford a new car this year.
nearby|در همین نزدیکی|Is there a pharmacy nearby?
suggest|پیشنهاد دادن|What do you suggest for dinner?
refund|بازگرداندن پول|They gave me a full refund.
crowded|شلوغ|The metro is crowded in the morning.
remind|یادآوری کردن|Remind me to call my mother tonight.
deadline|مهلت پایانی|The deadline is next Monday.
skill|مهارت|Listening is a skill that you can learn.
polite|مؤدب|He was very polite on the phone.
waste|هدر دادن|Don't waste your time on that.
fix|درست کردن|Can you fix my glasses by tomorrow?
customer|مشتری|The customer is waiting at the desk.
recipe|دستور پخت|My grandmother's recipe is the best.
advice|نصیحت، راهنمایی|Thank you for your advice.
hire|استخدام کردن|They want to hire two designers.
trust|اعتماد کردن|You can trust her with the keys.
luggage|چمدان و بار سفر|My luggage arrived a day later.
quiet|آرام و بی‌صدا|Let's find a quiet place to talk.
weather|آب‌وهوا|The weather changes quickly in spring.
repeat|تکرار کردن|Could you repeat that, please?
lend|قرض دادن|My brother will lend me some money.
direction|مسیر، جهت|We walked in the wrong direction.
save|پس‌انداز کردن|I save a little every month.
confident|با اعتماد به نفس|She feels confident when she speaks English.`

/** One for each exchange of a long conversation. */
export const usefulWords = lines
  .trim()
  .split('\n')
  .map((line) => {
    // The cast checks nothing at run time: with one bar too few the example is undefined, and
    // whatever follows a third bar is dropped. Commas are fine, as in the meaning of "advice".
    const [word, meaning, example] = line.split('|') as [string, string, string]
    return { word, meaning, example }
  })
