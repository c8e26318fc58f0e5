/*
 * Polishes English that is already put together, by pattern alone. inUsualWords sends one clause
 * through all the rewriting lists, while asPeopleSay works on finished text, where a word may
 * depend on the sentence before it.
 */
import { articles } from './wordings/articles.ts'
import { order } from './wordings/order.ts'
import { places } from './wordings/places.ts'
import { questions } from './wordings/questions.ts'
import { times } from './wordings/times.ts'
import { verbs } from './wordings/verbs.ts'
import type { Wording } from './wordings/wording.ts'

/**
 * One flat list, which reduce walks from first to last, so each pattern sees what the earlier ones
 * have left. Moving a list changes what the later ones get to match.
 */
const wordings: readonly Wording[] = [...order, ...verbs, ...places, ...articles, ...times, ...questions]

/** A clause as people write it, whatever it is about. */
export const inUsualWords = (text: string): string =>
  wordings.reduce((said, [pattern, usual]) => said.replace(pattern, usual as string), text)

/** A finished sentence as people say it. */
export const asPeopleSay = (text: string): string =>
  text
    .replace(/(?<=[.!] )Excuse me$/, 'Sorry')
    .replace(/\b(excuse me|sorry), it (?:wa|i)s late\b/i, (said) =>
      said.startsWith('e') ? 'sorry I am late' : 'Sorry I am late',
    )
    .replace(/(?<=\blooking for .*, but (?:I|we)) did not find it$/, ' have not found anything')
    // «آرام», «آهسته»
    .replace(/(?<=\basleep\b.*\bspeak(?: more)?) slowly\b/i, ' quietly')
    .replace(/\b(speak more) quietly(?=\. I (?:do not|did not|cannot) understand)/i, '$1 slowly')
    .replace(/(?<=\b(?:shoes?|clothes|jacket|coat|socks?|hat)\b.*\btake (?:them|it)) out\b/i, ' off')
    .replace(/(?<=\b(?:photo|picture|file|message|app|post|video|number)\b.*\. )Clean (it|them)$/, 'Delete $1')
