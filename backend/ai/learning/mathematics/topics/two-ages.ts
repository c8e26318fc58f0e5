import { persianNumber } from '../amount-text.ts'
import { Telling } from '../word-problems/scenes/telling.ts'
import type { TopicAnswer } from './topic.ts'

/** «پدری ۴۰ ساله و پسرش ۱۰ ساله است؛ چند سال بعد سن پدر ۳ برابر پسر می‌شود؟» */
export function twoAges(text: string): TopicAnswer | undefined {
  const telling = new Telling(text)
  const times = Number(telling.one('# برابر'))
  // «سن پدری ۳۶ و سن پسرش ۸ سال»
  const ages = [...telling.takeAll('سن \\p{L}+ #(?! ?برابر)'), ...telling.takeAll('# ?سال')].flat().map(Number)
  const [old, young] = [Math.max(...ages), Math.min(...ages)]
  const years = (old - times * young) / (times - 1)
  const isAsked = telling.says('چند سال (?:بعد|دیگر|دیگه)|(?:بعد|پس) از چند سال') && !telling.says('پیش|قبل|مجموع')
  if (!isAsked || ages.length !== 2 || !telling.isDone || !(times > 1) || !Number.isInteger(years) || years < 0)
    return undefined
  const told = persianNumber
  return {
    label: 'مسئلهٔ سن',
    question: text,
    answer: `${told(years)} سال بعد`,
    values: [years],
    steps: [
      {
        title: 'نوشتن معادله',
        text: `$${old} + x = ${times} \\times (${young} + x)$`,
        hint: 'تعداد سال‌ها را $x$ بنامید؛ سن هر دو به یک اندازه زیاد می‌شود.',
      },
      { title: 'حل معادله', text: `$x = ${years}$`, hint: 'پرانتز را باز کنید و مجهول‌ها را به یک طرف ببرید.' },
    ],
    mistakes: ['اضافه نکردن سال‌ها به سن هر دو نفر'],
    method: 'جای‌گذاری جواب',
    check: `آن وقت ${told(old + years)} و ${told(young + years)} ساله‌اند.`,
  }
}
