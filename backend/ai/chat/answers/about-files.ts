import { sentencesOf } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { sentencesAbout, subjectWords } from '#backend/ai/hub/text-tools/sentences-about.ts'
import { languageOf } from '#backend/ai/voice/translator/translate.ts'
import type { ChatFile } from '../chat-files.ts'
import { type Answer, type Answerer, free, inShort, quoted } from './answer.ts'
import { readTask } from './tasks.ts'
import { summarised } from './text-work.ts'

const unreadable = 'این فایل را نمی‌توانم بخوانم. متنش را در پیام بگذارید یا بنویسید در عکس چیست.'

const textOf = (files: readonly ChatFile[]) => files.flatMap(({ text }) => text ?? []).join('\n')
const namesOf = (files: readonly ChatFile[]) =>
  files.flatMap(({ name, text }) => (text ? [`«${name}»`] : [])).join(' و ')

/** Says what the files of a message say, or what they say of its question. */
export const aboutFiles: Answerer = ({ text: question, files }) => {
  if (files.length === 0) return undefined
  const text = textOf(files)
  if (!text) return free(unreadable)
  const answer = aboutText(question, text, namesOf(files))
  const unread = files.filter((file) => !file.text)
  if (unread.length === 0) return answer
  return {
    ...answer,
    text: `${answer.text}\n\nاین‌ها را نتوانستم بخوانم: ${unread.map(({ name }) => `«${name}»`).join('، ')}.`,
  }
}

/** Questions go on after the file has been sent. */
export const aboutEarlierFiles: Answerer = ({ text: question, earlierFiles }) => {
  const text = textOf(earlierFiles)
  if (!text) return undefined
  const task = readTask(question)
  if (task) return task.text ? undefined : aboutText(question, text, namesOf(earlierFiles))
  const found = sentencesAbout(question, text)
  return found.length > 0 ? { text: told(found, namesOf(earlierFiles)) } : undefined
}

function aboutText(question: string, text: string, names: string): Answer {
  const found = readTask(question)
  if (found?.task.work === summarised || subjectWords(question).length === 0) return whole(text, names)
  if (found && !found.text) return found.task.work(text, found.wish)
  const sentences = sentencesAbout(question, text)
  if (sentences.length > 0) return { text: told(sentences, names) }
  if (languageOf(question) !== languageOf(text)) {
    return free(`زبان ${names} با پرسش شما یکی نیست؛ به زبان خود متن بپرسید، یا بنویسید «ترجمه کن».`)
  }
  return free(
    `در ${names} چیزی دربارهٔ «${inShort(question)}» پیدا نکردم. با واژه‌های خود متن بپرسید، یا بنویسید «خلاصه کن».`,
  )
}

const told = (sentences: readonly string[], names: string) =>
  `در ${names} دربارهٔ این آمده است:\n\n${sentences.map(quoted).join('\n>\n')}`

function whole(text: string, names: string): Answer {
  const summary = summarised(text)
  return summary.isFree
    ? free(`${names} کوتاه است:\n\n${quoted(text)}`)
    : { text: `خلاصهٔ ${names}:\n\n${summary.text}` }
}

const namesText = /(?<!\p{L})(?:متن|قرارداد|خبر|آگهی|بخشنامه|ایمیل|نوشته|این پیام)\p{L}*(?!\p{L})/u
/** Who tells of their own life writes as they speak, and asks for advice. */
const isOwnStory = (text: string) =>
  /(?<!\p{L})(?:من|\p{L}+(?:مون|تون|شون)|می ?گه|می ?خوام|می ?شه|یه|اگه|دیگه|رو|چیکار|الان|بچم|\p{L}{2,}(?:ده|ته|مه|شه)م?)(?!\p{L})/u.test(
    text.replaceAll('\u200c', ' '),
  )

/** A message that holds a text and asks something about it. */
export const aboutPastedText: Answerer = ({ text: message }) => {
  const sentences = sentencesOf(message)
  if (sentences.length < 4 || (isOwnStory(message) && !namesText.test(message))) return undefined
  const isQuestion = (sentence: string | undefined) => /[؟?:：]$/.test(sentence ?? '')
  const [first, last] = [sentences[0]!, sentences.at(-1)!]
  const question = isQuestion(last) ? last : isQuestion(first) ? first : undefined
  const found = question && sentencesAbout(question, sentences.filter((sentence) => sentence !== question).join('\n'))
  if (!found) return undefined
  return found.length > 0
    ? { text: `در متن شما آمده است:\n\n${found.map(quoted).join('\n>\n')}` }
    : free(`در متن شما چیزی دربارهٔ «${inShort(question)}» پیدا نکردم. با واژه‌های خود متن بپرسید.`)
}
