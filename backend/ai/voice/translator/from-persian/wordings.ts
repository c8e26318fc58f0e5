import { articles } from './wordings/articles.ts'
import { questions } from './wordings/questions.ts'
import { usualWords } from './wordings/usual-words.ts'
import type { Wording } from './wordings/wording.ts'

const wordings: readonly Wording[] = [...articles, ...usualWords, ...questions]

/** A clause as people write it, whatever it is about. */
export const inUsualWords = (text: string): string =>
  wordings.reduce((said, [pattern, usual]) => said.replace(pattern, usual as string), text)

/** What Persian says in other words altogether, as whole sentences. */
const sayings: readonly Wording[] = [
  [/^by (\d+) at my work$/i, 'I am at work until $1'],
  [/^your hands? should not hurt$/i, 'thank you very much'],
  [/^(your new \w+) should be blessed$/i, 'congratulations on $1'],
  [/^I (?:have )?stayed at the door$/i, 'I am locked out'],
  [/^(.*) (?:does|do) not have something to say$/i, '$1 is excellent'],
  [
    /^why (is|are) ((?:this|that|these|those) (?:button|queue|line|key|pill|cable|tool|room|box|form|card|switch|light|hole|door)s?)$/i,
    'what $1 $2 for',
  ],
]

/** A finished sentence as people say it. */
export const asPeopleSay = (text: string): string =>
  text
    .replace(/(?<=[.!] )Excuse me$/, 'Sorry')
    .replace(/\bHelp me\. I should /, 'Help me ')
    .replace(/\b(work\b.*, but I) did not find it$/, '$1 have not found any')
    .replace(/\b(coming .*)\. Help$/, '$1 to help')
    .replace(/(?<=\b(?:photo|picture|file|message|app|post|video|number)\b.*\. )Clean (it|them)$/, 'Delete $1')
    .replace(/\bHow many years is it\? Did you get married$/, 'How many years have you been married')
    .replace(/\b(?:excuse me|sorry), it was late\b/i, (said) =>
      said.startsWith('e') ? 'sorry I am late' : 'Sorry I am late',
    )
    // «آرام»
    .replace(/(?<=\basleep\b.*\bspeak(?: more)?) slowly\b/i, ' quietly')
    .replace(/\b(speak more) quietly(?=\. I (?:do not|did not|cannot) understand)/i, '$1 slowly')
    .replace(/(?<=\b(?:shoes?|clothes|jacket|coat|socks?|hat)\b.*\btake (?:them|it)) out\b/i, ' off')
    .replace(/\band stayed at the door$/, 'and got locked out')
    .replace(/[^.?!,]+/g, (part) => {
      const [, space = '', said = ''] = /^( *)(.*)$/s.exec(part)!
      const usual = sayings.reduce((one, [pattern, other]) => one.replace(pattern, other as string), said)
      return usual === said || /^\p{Ll}/u.test(said)
        ? space + usual
        : space + usual.replace(/^./, (first) => first.toUpperCase())
    })
