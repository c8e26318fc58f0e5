import { readFileSync } from 'node:fs'
import { usefulWords } from '#backend/ai/chat/useful-words.ts'
import { grades, isAbout, readTopic } from './is-about.ts'

interface WordList {
  title: string
  englishTitle: string
  words: typeof usefulWords
}

const everyday: WordList = {
  title: 'واژه‌های پرکاربرد انگلیسی',
  englishTitle: 'Everyday English words',
  words: usefulWords,
}

/** By subject: "# title | other names, one in English", below it "word|meaning|example". */
const lists = readFileSync(new URL('./english-words.txt', import.meta.url), 'utf8')
  .split(/^# /m)
  .filter((part) => part.trim())
  .map((part) => {
    const [head = '', ...lines] = part.trim().split('\n')
    const [title = '', names = ''] = head.split(' | ')
    const words = lines.map((line) => {
      const [word, meaning, example] = line.split('|') as [string, string, string]
      return { word, meaning, example }
    })
    const others = names.split('، ')
    const englishTitle = `English words: ${others.findLast((name) => /^[a-z]/.test(name))}`
    return { title: `${title} به انگلیسی`, englishTitle, names: [title, ...others], words }
  })

const language = ['انگلیسی', 'English']
const beside =
  'زبان، لغت، لغات، لغت‌های، واژه، واژگان، واژه‌های، کلمه، کلمات، نام، اسم، پرکاربرد، روزمره، به، word، words، vocabulary، everyday، common'.split(
    '، ',
  )

/** Nobody asks for these of another language. */
const onlyEnglish = ['irregular verbs', 'phrasal verbs', 'ielts', '504 words']

/** The words that a topic asks for, and no other part of the language. */
export function englishWords(topic: string): WordList | undefined {
  const words = readTopic(topic)
  const found = lists.filter(({ names }) => {
    // «حیوانات» alone is a lesson about animals.
    const saysLanguage =
      /[a-z]/i.test(topic) || names.some((name) => onlyEnglish.includes(name)) || topic.includes('انگلیسی')
    return saysLanguage && isAbout(words, names, [...beside, ...language, ...grades])
  })
  // «فرهنگ لغت» rather than «فرهنگ»
  const said = ({ names }: (typeof lists)[0]) =>
    Math.max(...names.filter((name) => words.has(name)).map(({ length }) => length))
  return found.sort((a, b) => said(b) - said(a))[0] ?? (isAbout(words, language, beside) ? everyday : undefined)
}
