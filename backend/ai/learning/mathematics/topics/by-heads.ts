import { persianNumber } from '../amount-text.ts'
import type { TopicAnswer } from './topic.ts'

const household = /((?:واحد|خانواده|خانه|خونه|طبقه|گروه) \S+) (\d+) ?(?:نفر|عضو|سرنشین)/g

/** A bill that households share by how many they are. */
export function byHeads(text: string): TopicAnswer | undefined {
  if (!/(?:نسبت|اساس|طبق|حسب|حساب)(?: تعداد)? ?(?:ی )?(?:نفر|افراد|عضو)/.test(text) || /%|\d\/\d|برابر/.test(text))
    return undefined
  const homes = [...text.matchAll(household)].map(([, name, heads]) => ({ name: name!, heads: Number(heads) }))
  // «۳ واحدیم»
  const others = text
    .replace(household, '')
    .replace(new RegExp(`(?<!\\d)${homes.length} (?:تا )?(?:واحد|خانواده|خانه|خونه)`), '')
  const [sum, ...more] = others.match(/\d+(?:\.\d+)?/g) ?? []
  const [, coin] = /\d ?(تومان|تومن|ریال)/.exec(others) ?? []
  if (homes.length < 2 || !sum || !coin || more.length > 0) return undefined
  const people = homes.reduce((all, { heads }) => all + heads, 0)
  const each = Number(sum) / people
  if (!Number.isInteger(each)) return undefined
  const unit = coin.replace('تومن', 'تومان')
  return {
    label: 'سهم به نسبت نفرات',
    question: text,
    answer: homes.map(({ name, heads }) => `${persianNumber(name)}: ${persianNumber(each * heads)} ${unit}`).join('، '),
    values: homes.map(({ heads }) => each * heads),
    steps: [
      {
        title: 'سهم هر نفر',
        text: `$${sum} \\div (${homes.map(({ heads }) => heads).join(' + ')}) = ${each}$`,
        hint: 'مبلغ را بر تعداد همهٔ نفرات تقسیم کنید.',
      },
      {
        title: 'سهم هر کدام',
        text: homes.map(({ heads }) => `$${heads} \\times ${each} = ${heads * each}$`).join('\n'),
        hint: 'سهم یک نفر را در تعداد نفرات هر کدام ضرب کنید.',
      },
    ],
    method: 'جمع سهم‌ها',
    check: `جمع سهم‌ها همان ${persianNumber(sum)} ${unit} است.`,
  }
}
