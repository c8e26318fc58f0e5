import { type Fact, type ReadCareer, textIn } from '../career-facts.ts'
import { addBareTitle, tickSentences } from './left-clauses.ts'
import { placeBareLines } from './own-spans.ts'
import { inOwnVoice } from './own-voice.ts'
import { titleOf } from './present-title.ts'
import { ProseReader } from './prose-reader.ts'
import { isFullName, nameIn, signatureIn } from './read-name.ts'
import { cityIn, isHome, readContact } from './read-parts.ts'
import { secondLook } from './second-look.ts'
import { sentencesOfStory } from './story-text.ts'
import { withoutAside } from './verb-last.ts'

/**
 * Somebody's working life from what they tell in free words. A clause that is wholly understood becomes an entry; all
 * others stay sentences, written as one writes.
 */
export function readProse(text: string): ReadCareer {
  const { contact, rest } = readContact(inOwnVoice(text))
  const reader = new ProseReader()
  const sentences = sentencesOfStory(rest)
  for (const [at, sentence] of sentences.entries()) reader.readSentence(sentence, at === sentences.length - 1)
  const { career } = reader
  // «اکبر شیرازی», «ساناز خسروی، رشت»: in the midst of it all.
  const names = reader.left.filter(({ text }) => {
    const { name = '', rest = '' } = nameIn(text) ?? {}
    return isFullName(name) && (!rest || isHome(rest))
  })
  const signed = names.length === 1 ? names[0] : reader.left.find(({ text, isSigned }) => isSigned && signatureIn(text))
  const name = signed && (signatureIn(signed.text) ?? nameIn(signed.text)?.name ?? signed.text)
  // «من سمانه‌ام … سمانه اکبرپور»
  // «نیما قدسی nimaseo.ir»
  const [site] = / [a-z][\w-]*\.(?:ir|com|dev|me)$/i.exec(name ?? '') ?? []
  if (site) contact.website ??= site.trim()
  const isWhole = name !== undefined && (career.display_name === '' || name.startsWith(`${career.display_name} `))
  if (isWhole) {
    career.display_name = site ? name.slice(0, -site.length) : name
    const town = cityIn(signed!.text.slice(name.length))
    if (town) career.contact.city ??= town
  }
  const left = reader.left.filter((clause) => clause.text !== career.display_name && !(isWhole && clause === signed))
  tickSentences(career, left)
  const jobs = career.sections.experiences.filter((job, _, all) => !all.some((other) => saysAgain(job, other)))
  const whole = {
    ...career,
    contact: { ...contact, ...career.contact },
    professional_title: titleOf(
      career.professional_title,
      jobs,
      left.map(({ text }) => withoutAside(text)),
      reader.isFormer,
    ),
    sections: { ...career.sections, experiences: jobs },
  }
  secondLook(whole)
  placeBareLines(whole)
  if (!reader.isFormer) addBareTitle(whole)
  return whole
}

/** «سرآشپز هتل پارسیان هستم … از ۱۳۹۵ تا الان سرآشپز هتل پارسیان» */
const saysAgain = (job: Fact, other: Fact) =>
  other !== job &&
  !job.start &&
  Boolean(other.start) &&
  ((job.role === other.role && job.company === other.company) ||
    // «آشپزم تو رستوران سنتی … از ۱۴۰۰ تا حالا تو هتل درویشی سرآشپزم»
    (job.is_current === true &&
      other.is_current === true &&
      textIn(other, 'role').endsWith(textIn(job, 'role') || '-')))
