/*
 * Rewrites how a clause tells time, duration and frequency. Rows build on each other, so their
 * order matters: "from today" first becomes "starting today", and a later row makes "have risen
 * starting today" into "have risen as of today". Likewise "sooner" becomes "earlier" only after
 * the narrower rows have had their turn: "send it sooner" ends as "send it as soon as possible",
 * while "if you send it sooner" is kept from that row by its "if" and gets "earlier".
 */
import type { Wording } from './wording.ts'

const often = '(?:once|twice|\\w+ (?:times|days|nights|hours))'

/** How English says when, how long and how often. */
export const times: readonly Wording[] = [
  [/\btwo times\b/, 'twice'],
  [/\bone time$/, 'once'],
  [new RegExp(`\\bin the (day|week|month|year) (?:for )?(${often})\\b`), '$2 a $1'],
  [new RegExp(`\\b(${often}) in the (day|week|month|year)\\b`), '$1 a $2'],
  [/^(how many (?:hours|times|minutes|cups)\b.*) in the (day|week)$/, '$1 a $2'],
  [new RegExp(`\\bfor (${often} an? (?:week|day|month|year))\\b`), '$1'],
  [/\bby mistake (once|twice|\w+ times)$/, '$1 by mistake'],
  [/\bfor one (minute|moment|second)$/, 'for a $1'],
  [/\b(slow|fast) for (\w+ minutes?)\b/, '$2 $1'],
  [/\bin year (\d{4})\b/, 'in $1'],
  [
    /\bon (?=(?:Farvardin|Ordibehesht|Khordad|Tir|Mordad|Shahrivar|Mehr|Aban|Azar|Dey|Bahman|Esfand)(?: \d{4})?$)/,
    'in ',
  ],
  [/\b12 p\.m\./, 'noon'],
  [/\blike the weekend$/, 'like at the weekend'],
  [/\b(sleep|sleep .*) in the evening\b/, '$1 at night'],
  [
    /\b(sleep|sleeps|slept) ((?:very )?(?:early|late)\b|at \d)/,
    (_, verb = '', when = '') => `${{ sleep: 'go', sleeps: 'goes' }[verb] ?? 'went'} to bed ${when}`,
  ],
  [
    /\b((?:wait|stay|remain|rest|sleep)s?(?: (?!by\b)[\w’]+){0,3}) by (?=\d|noon|midnight|tomorrow|tonight|next|the end|\w+day\b)/,
    '$1 until ',
  ],

  [/^(I|we) (?:am|are) waiting (.*)from (\d+)$/, "$1 have been waiting $2since $3 o'clock"],
  // «قبلاً معلم بود», «قبلاً اینجا سینما بود»
  [/^(an? \w+) used to be here$/, 'there used to be $1 here'],
  [/\b(has|have) retired for\b/, '$1 been retired for'],
  [/\bhas been ((?:injured |killed |wounded )?in the war)\b/, 'was $1'],
  // "The shop opens on Saturday", but "I will work there starting Saturday"
  [/\b((?:open|start|begin)s?(?: .*)?) (?:from|starting) (\w+day)$/, '$1 on $2'],
  [/^(?!.*\bchange)(.*) from (today|tomorrow|next \w+|\w+day)$/, '$1 starting $2'],
  [
    /\b((?:ticket|table|taxi|appointment|reservation|room)s?\b.* for|(?:postponed|moved|changed|booked)\b.* (?:to|for)) (\d{1,2})$/,
    "$1 $2 o'clock",
  ],
  [/\b(postpone(?:d)? (?:my|our|the) \w+) (one \w+|two \w+)$/, '$1 by $2'],
  [/\b(come back|return|leave|check out|start|go) (\w+ \w+) late$/, '$1 $2 later'],
  [/\b((?:has|have) \w+(?: .*)?) starting today$/, '$1 as of today'],
  [/\b(yesterday|tomorrow) in the (morning|afternoon|evening)\b/, '$1 $2'],
  // «ختم فردا برگزار می‌شود»: that is when.
  [
    /^((?:the \w+ of )?)(tomorrow|tonight|today|next \w+)’s (.+?) will (be held|be announced|take place|start|begin)\b([^.?!]*)/,
    '$1the $3 will $4$5 $2',
  ],
  [/\bduring the exit\b/, 'when leaving'],
  [/\bduring the (?:entry|entrance)\b/, 'when entering'],
  // «این جمعه تولد پسرمه»
  [/^this is (.*(?:birthday|wedding|party|exam|anniversary)) on (\w+day)$/, '$1 is this $2'],
  // «زود», «زودتر»
  [/\b(come|coming) back early\b/, '$1 back soon'],
  [
    /^(?!.*\b(?:did|had|have|if)\b)(.*\b(?:solve|look into|answer|reply|fix|repair|send|bring|deliver)\b.*) sooner$/,
    '$1 as soon as possible',
  ],
  [/\bget well sooner\b/, 'get well soon'],
  [/\bsooner\b/, 'earlier'],
  [/\bis still going to (school|university)$/, 'still goes to $1'],
  [/\bwill (\w+ .*) during sleep$/, '$1 at bedtime'],
  [
    /^(.+) (studie|work|live)s (.*)from the (\w+ (?:grade|year))$/,
    (_, who = '', does = '', where = '', when = '') =>
      `${who} has ${{ studie: 'studied', work: 'worked' }[does] ?? 'lived'} ${where}since ${when}`,
  ],
  // "when eating", "when getting off"
  [/\bduring (?!training|painting|evening|morning|swimming|shopping|meeting|wedding)(\w+ing)\b/, 'when $1'],
]
