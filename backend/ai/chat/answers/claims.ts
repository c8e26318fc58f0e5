import { factAbout } from '#backend/ai/hub/knowledge/facts.ts'
import { rootsIn } from '#backend/ai/hub/knowledge/word-roots.ts'
import { adjectives } from '#backend/ai/hub/text-tools/spoken-words.ts'
import type { Answerer } from './answer.ts'

/** Of these there is but one. */
const single =
  /(?<!\p{L})(?:پایتخت|مرکز استان|واحد پول|پول|زبان رسمی|نویسنده|شاعر|مخترع|کاشف|بنیان\S*|پهناورترین|بلندترین|بزرگ‌?\s?ترین|طولانی‌?\s?ترین|عمیق‌?\s?ترین|نماد شیمیایی|رئیس جمهور)(?!\p{L})/u
const claim =
  /^(?:آیا |مگه |پس )?(.+?) (\S+?)(?:ست|یه|ه| است| بود| هست| نیست| نبود)(?:،? (?:دیگه|درسته|نه|آره|مگه نه))*\s*[؟?]\s*$/u

const asking = /^(?:کجا|چی|چه|کی|کدوم|کدام|چند|چقدر|چرا|چطور)/u

/** «پایتخت استرالیا سیدنیه دیگه؟»: نه، کانبرا. */
export const checkedClaim: Answerer = ({ text }) => {
  const [, asked, said] = claim.exec(text.trim()) ?? []
  if (!asked || !said || !single.test(asked)) return undefined
  const isValue = !adjectives.has(said) && !asking.test(said)
  const fact = isValue ? factAbout(asked) : undefined
  if (!fact || fact.answer.length > 60 || fact.answer.includes('\n')) return undefined
  const isRight = [...rootsIn(said)].some((root) => rootsIn(fact.answer).has(root))
  return { text: `${isRight ? 'بله' : 'نه'}، ${fact.answer}`, title: fact.name }
}
