/*
 * Checks how pages from the server are merged with the rows on screen. Small helpers turn words
 * such as "q1 a1*" into server messages or rows, so that each case reads as a line of ids, and the
 * results are compared by id and order.
 */
import { expect, test } from 'vitest'
import { ChatMessage } from '../records/chat-message.ts'
import { ChatServerMessage, type ConversationPage } from '../records/conversation-page.ts'
import { addOlderPage, mergePage } from './merge-page.ts'

/** "q3" is a question, "a3" its reply. */
const sent = (id: string, rest = {}) =>
  ChatServerMessage.fromJson({ id, role: id.startsWith('q') ? 'user' : 'assistant', status: 'complete', ...rest })

/**
 * A cursor implies more messages: before sets hasMore too, and null means that the beginning is
 * reached.
 */
const page = (ids: string, before: number | null = null): ConversationPage => ({
  title: null,
  selection: '',
  reasoningMode: null,
  messages: words(ids).map((id) => sent(id)),
  hasMore: before !== null,
  before,
})

/** Rows that were made on the device have a "*", those that the server hasn't named yet a "?". */
function rows(ids: string): ChatMessage[] {
  return words(ids).map((word) => {
    const id = word.replace(/[*?]/, '')
    const row = ChatMessage.fromServer(sent(id))
    // "a2*" becomes local-a2 with serverId a2, and "q3?" becomes local-q3 with serverId null.
    // Neither has a sequence.
    return word === id ? row : { ...row, id: `local-${id}`, serverId: word.endsWith('?') ? null : id, sequence: null }
  })
}

/**
 * The filter makes an empty string give no ids instead of one empty id.
 */
const words = (text: string) => text.split(' ').filter(Boolean)
const loaded = (ids: string, beforeCursor: number | null = null) => ({
  messages: rows(ids),
  hasMore: beforeCursor !== null,
  beforeCursor,
})
/**
 * Twenty questions and replies, q0* a0* to q19* a19*, so 40 rows that were all made on the device.
 */
const sitting = Array.from({ length: 20 }, (_, index) => `q${index}* a${index}*`).join(' ')

// The columns are the rows known when the request began, those shown when its answer came, the
// newest page and the ids expected after merging. The long sitting's page holds only its last
// eight messages, q16 to a19, yet all 40 rows must remain under their local ids.
test.each([
  ['a question sent while the first page was loading', '', 'q3?', 'q1 a1', 'q1 a1 local-q3'],
  ['an older answer that comes late', 'q1 a1', 'q1 a1 q2* a2*', 'q1 a1', 'q1 a1 local-q2 local-a2'],
  [
    'the rest of a stopped reply after a long sitting',
    sitting,
    sitting,
    words(sitting.replaceAll('*', '')).slice(-8).join(' '),
    words(sitting.replaceAll('*', ''))
      .map((id) => `local-${id}`)
      .join(' '),
  ],
  ['another version of the last reply', 'q1 a1 q2 a2', 'q1 a1 q2 a2', 'q2 b2', 'q1 a1 q2 b2'],
  ['a reply that the device never had whole', 'q1* a1?', 'q1* a1?', 'q1 a1', 'local-q1 a1'],
  ['messages that follow on nothing here', 'q1 a1', 'q1 a1 q9?', 'q7 a7', 'q7 a7 local-q9'],
  ['an empty page', 'q1 a1', 'q1 a1', '', 'q1 a1'],
])('the newest page brings %s', (_, known, shown, newest, merged) => {
  expect(mergePage(loaded(shown), page(newest), rows(known)).messages.map(({ id }) => id)).toEqual(words(merged))
})

test('older messages go on from the oldest row that is there', () => {
  const cursorAfter = (shown: string, newest: ConversationPage) =>
    mergePage(loaded(shown, 5), newest, rows(shown)).beforeCursor
  // The page overlaps the rows at q2, so q1 stays the oldest and its cursor 5 holds.
  expect(cursorAfter('q1 a1 q2 a2', page('q2 a2', 9))).toBe(5)
  // Nothing overlaps, so the old rows go and the page's own cursor 9 takes over.
  expect(cursorAfter('q1 a1', page('q7 a7', 9))).toBe(9)
  // q2 is in both the page and the rows but must appear once.
  const older = addOlderPage(loaded('q2 a2', 5), page('a1 q2'))
  expect([older.messages.map(({ id }) => id), older.hasMore]).toEqual([['a1', 'q2', 'a2'], false])
})

test('the server’s row keeps what only the stream told, and only the last reply its follow-ups', () => {
  const [question, reply] = rows('q1* a1*')
  const streamed = { modelLogo: 'https://logo', chargedCredits: '2', images: [{ id: 'p', width: 4, height: 3 }] }
  const suggestions = [{ id: 's', label: 'ادامه' }]
  const newest = {
    ...page(''),
    messages: [sent('a1', { text: 'متن کامل', suggestions }), sent('q2'), sent('a2', { suggestions })],
  }
  const { messages } = mergePage({ ...loaded(''), messages: [question!, { ...reply!, ...streamed }] }, newest, [])
  // The text comes from the server, while the row keeps its local id, so it remains the same row
  // on screen. Its suggestions are emptied because a2 follows.
  expect(messages[1]).toMatchObject({ ...streamed, id: 'local-a1', text: 'متن کامل', suggestions: [] })
  expect(messages[3]!.suggestions).toHaveLength(1)
})
