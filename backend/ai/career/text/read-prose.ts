import { type Fact, type ReadCareer, textIn } from '../career-facts.ts'
import { addBareTitle, tickSentences } from './left-clauses.ts'
import { placeBareLines } from './own-spans.ts'
import { inOwnVoice } from './own-voice.ts'
import { titleOf } from './present-title.ts'
import { ProseReader } from './prose-reader.ts'
import { isFullName, nameIn, signatureIn } from './read-name.ts'
import { cityIn, isHome, readContact } from './read-parts.ts'
import { secondLook } from './second-look.ts'
import { signatureOf } from './signature.ts'
import { sentencesOfStory } from './story-text.ts'
import { withoutAside } from './verb-last.ts'

/**
 * Somebody's working life from what they tell in free words. A clause that is wholly understood becomes an entry; all
 * others stay sentences, written as one writes.
 */
export function readProse(text: string): ReadCareer {
  const { contact, rest: whole } = readContact(inOwnVoice(text))
  // «پیمان سعادت peymansaadat.ir»
  const [ending = '', site] = /[\s،.]+([a-z][\w-]*\.(?:ir|com|dev|me))[\s.]*$/i.exec(whole) ?? []
  if (site) contact.website ??= site
  const told = whole.slice(0, whole.length - ending.length)
  const signature = signatureOf(told)
  const rest = signature?.rest ?? told
  const reader = new ProseReader(signature !== undefined)
  const sentences = sentencesOfStory(rest)
  for (const [at, sentence] of sentences.entries()) reader.readSentence(sentence, at === sentences.length - 1)
  const { career } = reader
  // «اکبر شیرازی», «ساناز خسروی، رشت»: in the midst of it all.
  const names = reader.left.filter(({ text }) => {
    if (signature) return false
    const { name = '', rest = '' } = nameIn(text) ?? {}
    // «اسمم حامده … حامد نصر»
    const isAgain = career.display_name !== '' && /^\S+ \S+$/.test(text) && text.startsWith(`${career.display_name} `)
    return isAgain || (isFullName(name) && (!rest || isHome(rest)))
  })
  const signed = names.length === 1 ? names[0] : reader.left.find(({ text, isSigned }) => isSigned && signatureIn(text))
  const name = signed && (signatureIn(signed.text) ?? nameIn(signed.text)?.name ?? signed.text)
  // «من سمانه‌ام … سمانه اکبرپور»
  const isWhole = name !== undefined && (career.display_name === '' || name.startsWith(`${career.display_name} `))
  if (isWhole) {
    career.display_name = name
    const town = cityIn(signed!.text.slice(name.length))
    if (town) career.contact.city ??= town
  }
  // «من یاسمنم … یاسمن فراهانی»
  if (signature && !career.display_name.includes(' ')) career.display_name = signature.name
  if (signature?.home) career.contact.city ??= signature.home
  const left = reader.left.filter((clause) => clause.text !== career.display_name && !(isWhole && clause === signed))
  tickSentences(career, left)
  const jobs = career.sections.experiences.filter((job, _, all) => !all.some((other) => saysAgain(job, other)))
  const read = {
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
  secondLook(read)
  placeBareLines(read)
  if (!reader.isFormer) addBareTitle(read)
  return read
}

/** «سرآشپز هتل پارسیان هستم … از ۱۳۹۵ تا الان سرآشپز هتل پارسیان» */
function saysAgain(job: Fact, other: Fact): boolean {
  const [role, otherRole] = [textIn(job, 'role') || '-', textIn(other, 'role')]
  if (other === job || job.start) return false
  const areNow = job.is_current === true && other.is_current === true
  // «بعد شدم معاون شعبه، الان سه ساله معاون شعبه‌ام»
  const isPresent = other.is_current === true && !job.is_current && !job.company && !job.description_source
  return (
    (isPresent && otherRole === role) ||
    (Boolean(other.start) && job.role === other.role && job.company === other.company) ||
    // «آشپزم … الان سرآشپز تالار قصر»
    (areNow && !job.company && otherRole !== role && otherRole.includes(role))
  )
}
