import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { roleIn, tidy } from './read-parts.ts'
import { mayHideVerb } from './spoken-being.ts'

const end = /(?: (?:هستم|بودم)|[،,])(?= |$)| (?=با (?!گرایش))/u

const before = /^(?:(?:من|بنده|الان|یک|یه) )+|^(?:شغلم|شغل|سمت|تخصص|عنوان شغلی|حرفه|کارم)\s*:\s*/

/** «معلم ریاضی» of «معلم ریاضی هستم، …», «کارگر فصلی» of «کارگر فصلی هستم و …». */
export function titleIn(clause: string): { title: string; rest: string } | undefined {
  const said = clause.replace(before, '')
  const { 0: ending = '', index = said.length } = end.exec(said) ?? {}
  const title = said.slice(0, index).trim()
  const role = roleIn(title)
  const isTitle =
    role !== undefined &&
    title.startsWith(role) &&
    title.split(' ').length <= 6 &&
    !/[\d۰-۹]|(?:^| )(?:در|توی?|از|به|با(?! گرایش)|شرکت|که|را|رو|کارم|فارغ\S*)(?: |$)/.test(title) &&
    !readWords(title).hasVerb() &&
    !mayHideVerb(title)
  return isTitle ? { title, rest: tidy(said.slice(index + ending.length)) } : undefined
}
