/*
 * Folds the events of a streamed reply into its progress, one at a time. A raw event is first
 * given a normalized name, which picks a function from the changes table; that function returns
 * just the fields to alter, and these are spread over the previous progress. No progress object is
 * mutated, so a caller must keep the returned one and pass it in with the next event, in the order
 * of arrival.
 */
import type { StreamedEvent } from '#core/api/event-parser.ts'
import { isJsonMap, type JsonMap, readBoolField, readMapField, readMapList, tryReadInt } from '#core/api/json.ts'
import { chatFailureText } from '../records/chat-failure-text.ts'
import { ChatCitation, ChatImage, ChatSuggestion } from '../records/message-records.ts'
import { nonEmptyText, type ReplyPhase, type ReplyProgress } from '../records/reply-progress.ts'

/**
 * A field left out keeps its old value, but one present as undefined would overwrite it in the
 * spread.
 */
type Change = (progress: ReplyProgress, data: JsonMap) => Partial<ReplyProgress>

/** What each event of a reply changes, by its name. */
const changes = {
  // Moves on only from 'sending', so an acceptance that arrives late can't pull a reply back from
  // a later phase.
  accepted: (progress, data) => ({ ...readIds(progress, data), phase: phaseAfter(progress, 'sending', 'accepted') }),
  model: (progress, data) => ({
    modelName: nonEmptyText(data.name) ?? progress.modelName,
    modelLogo: nonEmptyText(data.logo) ?? progress.modelLogo,
  }),
  analyzing: (progress) => ({ phase: phaseBeforeText(progress, 'thinking') }),
  researching: (progress, data) => ({
    phase: phaseBeforeText(progress, 'researching'),
    researchStage: nonEmptyText(data.stage) ?? progress.researchStage,
    found: tryReadInt(data, 'found') ?? progress.found,
  }),
  // Unlike found, a missing count becomes 0 here instead of keeping the previous one.
  researched: (progress, data) => ({
    phase: phaseBeforeText(progress, 'accepted'),
    sources: tryReadInt(data, 'sources') ?? 0,
    partialResearch: readBoolField(data, 'partial'),
  }),
  research_failed: (progress) => ({ phase: phaseBeforeText(progress, 'accepted'), researchFailed: true }),
  // Without a string there is no change at all, so the phase doesn't move to 'writing' either.
  delta: (progress, { text }) => (typeof text === 'string' ? { phase: 'writing', text: progress.text + text } : {}),
  replace: (_, { text }) => (typeof text === 'string' ? { phase: 'writing', text } : {}),
  // Each such event replaces the whole list; entries without a url are dropped.
  citations: (_, data) => ({
    citations: readMapList(data, 'citations')
      .map(ChatCitation.fromJson)
      .filter(({ url }) => url),
  }),
  generating: () => ({ phase: 'generatingImage', imageReply: true }),
  // New images are added to those already there. Only 'generatingImage' gives way to 'writing';
  // another phase stays, though the reply still counts as an image reply.
  image: (progress, data) => {
    const made = readMapList(data, 'images').map(ChatImage.fromJson)
    const images = [...progress.images, ...made.filter(({ id }) => id)]
    return { images, phase: phaseAfter(progress, 'generatingImage', 'writing'), imageReply: true }
  },
  done: (progress, data) => ({
    ...readIds(progress, data),
    phase: 'completed',
    chargedCredits: nonEmptyText(data.charged_credits) ?? progress.chargedCredits,
    availableCredits: nonEmptyText(data.available_credits) ?? progress.availableCredits,
    durationMs: tryReadInt(data, 'duration_ms') ?? progress.durationMs,
    smartFollowups: readMapList(data, 'smart_followups')
      .map(ChatSuggestion.fromJson)
      .filter(({ id, label }) => id && label),
  }),
  // Text and images received before the failure stay, since only three fields change. Whether it
  // was an image reply helps choose the message.
  error: ({ imageReply }, data) => {
    const errorCode = nonEmptyText(data.code) ?? 'stream_failed'
    return { phase: 'failed', errorCode, errorMessage: chatFailureText(errorCode, imageReply) }
  },
} satisfies Record<string, Change>

/**
 * Derived from the table's keys, so a new entry there is recognized by isEventName without another
 * list to extend.
 */
type ChatEventName = keyof typeof changes

/**
 * With the in operator, 'toString' would pass as an event and an inherited function would be
 * called as its change.
 */
const isEventName = (name: string): name is ChatEventName => Object.hasOwn(changes, name)

/** The reply as it stands after one more event. */
export function applyChatEvent(progress: ReplyProgress, event: StreamedEvent): ReplyProgress {
  const name = normalizeChatEventName(event)
  // The very same object is returned, so an unknown event leaves even its identity unchanged.
  if (name === 'unknown') return progress
  const change: Change = changes[name]
  return { ...progress, ...change(progress, event.data) }
}

/** Servers name their events in two ways; the second one may also stand within the data. */
export function normalizeChatEventName({ name, data }: StreamedEvent): ChatEventName | 'unknown' {
  // A name from the table wins over whatever the contract says.
  if (isEventName(name)) return name
  const contract = isJsonMap(data.contract) ? nonEmptyText(data.contract.event) : null
  // The contract's event goes before the outer name: 'message' with the contract event
  // 'message.completed' gives 'done'. The short names of the table aren't matched here, so a
  // contract event 'delta' ends as 'unknown'.
  switch (contract ?? name) {
    case 'message.started':
      return 'accepted'
    case 'text.delta':
      return 'delta'
    case 'text.replaced':
      return 'replace'
    case 'block.started':
      return data.kind === 'reasoning' ? 'analyzing' : 'researching'
    case 'block.delta':
      // The order of these checks decides: { name: 'Luna', sources: 3 } is a 'model' event
      // although it also has a count.
      if (typeof data.name === 'string') return 'model'
      // A count of 0 is still a result; only without a count does the code decide.
      if (nonEmptyText(data.sources) !== null) return 'researched'
      return data.code === 'no_sources' ? 'research_failed' : 'unknown'
    case 'block.completed':
      return 'citations'
    case 'artifact.created':
      return 'generating'
    case 'artifact.ready':
      return 'image'
    case 'message.completed':
      return 'done'
    case 'stream.interrupted':
      return 'error'
    default:
      return 'unknown'
  }
}

/** What an event leaves out stays as it was. */
const readIds = (progress: ReplyProgress, data: JsonMap) => ({
  executionId: nonEmptyText(data.execution_id) ?? progress.executionId,
  conversationId: nonEmptyText(data.conversation_id) ?? progress.conversationId,
  title: nonEmptyText(readMapField(data, 'conversation').title) ?? progress.title,
  userMessageId: nonEmptyText(data.user_message_id) ?? progress.userMessageId,
  assistantMessageId: nonEmptyText(data.assistant_message_id) ?? progress.assistantMessageId,
})

const phaseAfter = ({ phase }: ReplyProgress, before: ReplyPhase, next: ReplyPhase) => (phase === before ? next : phase)

/** A reply that has begun to write doesn't go back to its preparations. */
const phaseBeforeText = ({ phase, text }: ReplyProgress, next: ReplyPhase) => (text ? phase : next)
