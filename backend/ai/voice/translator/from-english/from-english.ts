import { isPlain } from '../grammar/company.ts'
import type { Token } from '../grammar/tokens.ts'
import { lastingDeeds } from '../words/english-sentences.ts'
import { clausesAt } from './clause.ts'
import { compose } from './compose.ts'
import { doing } from './deeds.ts'
import { isOneOf } from './frames.ts'
import type { Clause } from './parts.ts'
import { lasting } from './plans.ts'
import { later } from './recursion.ts'
import { inPlainWords } from './same-meaning.ts'
import { say } from './say.ts'
import { readFrom, type Segment } from './segments.ts'

later.clausesAt = clausesAt
later.say = say
later.doing = doing

/** Beyond that nothing of a part of a sentence is sure. */
const mostDoubt = 1.15

/** How much less likely than the first reading another one may be, where that one has a word of no sure meaning. */
const mostBehind = 0.7

/** Ways of speaking that word for word would say something else. */
const unclear = [
  /\bmore and more\b|\b(\w+er) and \1\b/,
  /(?<!\b(?:can|could) )\b(hardly|barely) (?!ever\b)/,
  // "too dark to see anything"
  /\btoo \w+ to \w+ anything\b|\bthe same \w+ as\b/,
  /\bhit another\b|\ball (my|your|our|his|her|their) \w+'s\b/,
  // Now or then?
  /\bhurt during\b/,
  // Whose is it?
  /\bof (mine|yours|hers|ours|theirs)\b|\b(next to|near|behind) (ours|mine|yours)\b|(?<!\bthan )\b(hers|theirs)\b/,
  /\b(stung|bitten|hit) by\b|\b(like|likes|hate|hates|love|loves) it when\b/,
  // Whatever was done or is so stands in the sentence before.
  /\b(but|and) (nobody|no one|he|she|they|i|we|you|it|my \w+) (did|do|does|can|could|was|is|has|have|will|would)( not)?( either| too)?$/,
  /^(nobody|no one|he|she|they|i|we|you|it) (did|do|does)( not)?$/,
  /\bstop(s|ped)? \w+ing for\b/,
  // "I have only tried them on at home"
  /\b(have|has) only (\w+ed|been|had|seen|done|worn|taken|eaten|met)\b/,
  // "Do not stop even if you feel better" is about no walking.
  /\bdo not stop (even )?(if|when|until|before|because)\b/,
  /\b(is|are|was|were) only (in|on|at|from|with|for)\b/,
  /\bbroke (his|her|my|\w+) (ribs|toes|teeth)\b/,
  // "I cooked too much, come and eat with us" invites.
  /^i .* , come and /,
  // In place of what?
  /(?<!\b(?:(?:next|this) \w+|\w+day|tomorrow|tonight)) instead$/,
  /\b(have|has) had (it|them)\b/,
  // "Take an umbrella in case it rains"
  /\bin case (i|you|he|she|it|we|they|there|my|your|the|some\w+|any\w+) \w+/,
  // "lost two to one", "a mistake by the goalkeeper"
  /\b(lost|won) (?:\w+ )?(\d+|one|two|three|four|five|six|nil) (to|-)\b|\b(is|are|was|were) an? \w+ by\b/,
  // A grade, and no things: "got twenty in science"
  /\bgot (?:\d+|ten|twelve|fifteen|eighteen|nineteen|twenty) in\b|\bdue for\b/,
  // Which one?
  /\bthe ones? (?!who\b|of\b)\w+/,
  /^who (is|are) the .*\b(next to|with|in|behind|near)\b/,
]

/** An English sentence in Persian, read as clauses and what links them; nothing where a word has no place in it. */
export function fromEnglish(row: readonly Token[], isQuestion: boolean): string | undefined {
  // "Dear parents, school is closed": whoever is greeted belongs to nothing.
  if (row[0]?.plain === 'dear') return undefined
  const tokens = inPlainWords(row)
  const written = tokens.map(({ plain }) => plain).join(' ')
  if (unclear.some((way) => way.test(written))) return undefined
  const readings = readFrom(tokens, 0, isQuestion, undefined)
  for (const { segments, cost } of readings) {
    if (cost / segments.length > mostDoubt || cost > readings[0]!.cost + mostBehind) return undefined
    const said = compose(segments)
    if (!said) continue
    // What another reading would make of it is no better.
    if (segments.some(({ clause }) => isAstray(clause) || isOpen(clause))) return undefined
    // As likely as this one, and it says something else.
    const isTied = readings.some((other) => {
      const isOther = other.cost < cost + tie && other.segments !== segments && !areSynonyms(other.segments, segments)
      const others = isOther && compose(other.segments)
      return others && wordsOf(others) !== wordsOf(said)
    })
    return isTied ? undefined : said
  }
  return undefined
}

const tie = 0.09

/** The same verb, once by its frame and once by its plain meaning: «قدم زدن», «پیاده‌روی کردن». */
const areSynonyms = (some: readonly Segment[], others: readonly Segment[]) =>
  some.every(({ clause: one }, at) => {
    const other = others[at]?.clause
    const isSame = other?.group.verb === one.group.verb && other.group.time === one.group.time
    return isSame && (one.frame === other.frame || Boolean(one.frame.known) !== Boolean(other.frame.known))
  })

const wordsOf = (text: string) => text.replace(/،/g, '').split(' ').sort().join(' ')

/**
 * "I need the report on that project", "my resume and a letter from my employer": a place behind a thing one knows may
 * belong to that thing, and Persian would tell it of the verb.
 */
function isAstray({ frame, group, slots, adjuncts }: Clause): boolean {
  const object = (slots.get('O') ?? slots.get('X'))?.thing
  const heads = [group.verb, frame.known, object?.en, slots.get('A')?.quality?.[0]?.en]
  if (adjuncts.some((adjunct) => !isPlain({ fa: '', en: '', ...adjunct, kind: 'place' }, heads))) return true
  const preposition = adjuncts.find(({ kind }) => kind === 'place')?.preposition ?? ''
  // "I missed the bus by two minutes"
  if (adjuncts.some((one) => one.preposition === 'by' && one.thing && isOneOf(one.thing, ['measure']))) return true
  // "He told me about his life during the war"
  if (preposition === 'during' && slots.get('X')?.thing?.person === undefined && slots.has('X')) return true
  if (!object || object.person !== undefined || object.label) return false
  if (object.also) return preposition === 'from'
  if (!object.isCertain) return false
  return (
    (preposition === 'on' && /^(need|want|know|like|check)$/.test(group.verb)) ||
    (preposition === 'for' &&
      /^(need|want|know|like|see|find|lose|read)$/.test(group.verb) &&
      !adjuncts.some(({ thing }) => thing && isOneOf(thing, ['event'])))
  )
}

/** What is done again and again: "Breakfast is served until ten". */
const often =
  /^(serve|send|deliver|ship|speak|make|use|call|clean|sell|eat|play|teach|collect|pay|hold|produce|grow|open|bake|cook|prepare|update|refund|charge|offer|provide|require|need|allow|expect|process|check|review|contact|store|keep|recommend|give|show|read|respect|treat|protect|deduct|transfer|return|wash|feed|apply|add|accept|see|know|do|ask|tell|pick|harvest|change|calculate|renew|count|empty|remove|delete|follow|surround|post|publish|invite|cover|build|drive|support|test|measure|mail|save)$/

/** Whether its helper says something else in Persian. */
function isOpen({ group, subject, frame, adjuncts }: Clause): boolean {
  // "The window is painted": it has been, or somebody does so every day.
  // "accepted by the university" stands by nothing.
  if (group.isPassive && adjuncts.some((one) => one.preposition === 'by' && one.thing && isOneOf(one.thing, ['place'])))
    return true
  // "It can be played by two people"
  if (group.isPassive && group.mode === 'can' && adjuncts.some((one) => one.preposition === 'by' && one.thing))
    return true
  const isRegular = adjuncts.some(({ text }) =>
    /^(هر |یک روز در|روزی|هفته‌ای|ماهی|سالی|شنبه‌ها|آخر هفته‌ها)/.test(text ?? ''),
  )
  const isState =
    !isRegular && group.isPassive && group.time === 'present' && !group.mode && !group.isOngoing && !frame.isLasting
  if (isState && group.early.length === 0 && !lastingDeeds.test(group.verb) && !often.test(group.verb)) return true
  // "The baby can already walk": «قبلاً» would tell of then.
  if (group.mode === 'can' && group.time === 'present' && group.early.includes('قبلاً')) return true
  // "You may not bring food": is it forbidden, or will you perhaps forget it?
  const isDenied = group.mode === 'may' && group.isNegative
  return isDenied && (/^(weigh|exceed)$/.test(group.verb) || (subject?.person === 4 && !lasting.test(group.verb)))
}
