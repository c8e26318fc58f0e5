import { factAbout } from '#backend/ai/hub/knowledge/facts.ts'
import { likelyAnswers } from '#backend/ai/hub/knowledge/likely-answers.ts'
import { type Answerer, free, inShort } from './answer.ts'

const english: Record<string, string> = {
  turkish: 'ترکی',
  arabic: 'عربی',
  german: 'آلمانی',
  french: 'فرانسوی',
  kurdish: 'کردی',
  russian: 'روسی',
  spanish: 'اسپانیایی',
  italian: 'ایتالیایی',
  chinese: 'چینی',
  japanese: 'ژاپنی',
}
const language = `(ترکی(?: استانبولی| آذری)?|عربی|آلمانی|فرانسوی|فرانسه|کردی|روسی|اسپانیایی|ایتالیایی|چینی|ژاپنی|ارمنی|لری|گیلکی|مازنی)`
const asked = new RegExp(
  `^(?:کلمهٔ? |جملهٔ? )?(.+?)(?: رو| را)? (?:به|تو) (?:زبان |زبون )?${language}(?: (?:چی|چه) ?(?:می\\S*|میشه)| چیه| یعنی چی| چطور\\S* (?:بگ|می)\\S+| بگو| بگم| ترجمه کن)?[؟?\\s]*$`,
  'u',
)
const askedFirst = new RegExp(
  `^(?:به|تو) (?:زبان |زبون )?${language} (?:چی|چطور\\S*|چجوری) (?:می\\S*|بگ\\S+)[\\s:،]+(.+?)[؟?\\s]*$`,
  'u',
)
const inEnglish = new RegExp(`(?:say|translate) (.+?) (?:in|to|into) (${Object.keys(english).join('|')})`, 'iu')

/** «دلم برات تنگ شده به ترکی چی میشه»: only sentences that stand ready. */
export const inOtherLanguage: Answerer = ({ text }) => {
  const [, phrase, name] = asked.exec(text) ?? inEnglish.exec(text) ?? []
  const [, firstName, firstPhrase] = askedFirst.exec(text) ?? []
  const to = english[(name ?? '').toLowerCase()] ?? name ?? firstName
  const said = (phrase ?? firstPhrase)?.replace(/[«»"“”]/g, '').trim()
  if (!to || !said) return undefined
  const known = factAbout(`${said} به ${to}`)
  if (known?.name.includes(to.split(' ')[0]!)) return { text: `**${known.name}**: ${known.answer}` }
  const [best] = likelyAnswers(`${said} به ${to}`, [])
  const isThat = best && best.chance > 0.6 && best.entry.ways.some(({ text }) => text.includes(to.split(' ')[0]!))
  if (isThat) return { text: best.entry.answer, title: `${said} به ${to}` }
  return free(`«${inShort(said)}» را به ${to} بلد نیستم؛ فقط میان فارسی و انگلیسی ترجمه می‌کنم.`)
}
