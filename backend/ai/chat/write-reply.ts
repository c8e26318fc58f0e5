/*
 * Writes one assistant reply and tells each step as an event, from "accepted" to either "done" or
 * "error". The model's text is added to the answer message as it arrives, so a reply that breaks
 * off keeps what was already shown. While no model is connected, a sample is handed along with the
 * talk, and its text is cut into pieces and paced by the clock. Both endings settle the credit
 * hold: a fault charges nothing, completion charges the reply unless the sample is free.
 */
import { BrokenOff, ModelFault, tellFault } from '#backend/ai/model/model-fault.ts'
import type { Customer } from '#backend/core/accounts.ts'
import type { Json } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import { type CreditHold, creditText } from '#backend/core/credits.ts'
import { newId } from '#backend/core/ids.ts'
import type { Backend } from '#backend/parts.ts'
import type { ChatMessage, Conversation } from './conversations.ts'
import { type ChatModel, logoOf } from './models.ts'
import { talkOf } from './next-message.ts'
import type { Tell } from './reply-job.ts'
import type { SampleReply } from './sample-replies.ts'

export interface Writing {
  conversation: Conversation
  customer: Customer
  question: ChatMessage
  answer: ChatMessage
  /** What was said up to the question. */
  talk: readonly ChatMessage[]
  /** Shows while no model is connected. */
  sample: SampleReply
  model: ChatModel
  hold: CreditHold
  searchesWeb: boolean
  /** Thinks before it writes. */
  thinks: boolean
}

/** Writes a reply from the moment it is taken on until it is paid for. What comes to nothing costs nothing. */
export async function writeReply(writing: Writing, backend: Backend, tell: Tell): Promise<void> {
  const { conversation, customer, question, answer, model, hold } = writing
  const { clock, credits, files } = backend
  const isConnected = backend.model.name !== undefined
  // With a model connected the caller's sample is replaced by an empty one, so none of its
  // picture, sources or suggestions can slip into a real reply.
  const sample: SampleReply = isConnected ? { text: '' } : writing.sample
  // A real model sets its own pace, so the pauses then take no time.
  const pause = isConnected ? async () => {} : pausesOn(clock)
  const startedAt = clock.now()
  const about = { conversation_id: conversation.id, conversation: { id: conversation.id, title: conversation.title } }

  await pause(0.2)
  tell('accepted', {
    ...about,
    execution_id: newId('run'),
    user_message_id: question.id,
    assistant_message_id: answer.id,
  })
  await pause(0.2)
  tell('model', { name: model.name, logo: logoOf(model, files) })
  try {
    if (writing.thinks) {
      await pause(0.1)
      tell('analyzing')
    }
    if (writing.searchesWeb) await research(sample, pause, tell)
    if (sample.picture) await draw(sample.picture, writing, backend, pause, tell)
    await pause(writing.thinks ? 0.6 : 0.05)
    const talk = { ...talkOf(writing.talk, clock.now()), sample: () => sample.text }
    // May run twice, and both runs add to the same answer, so the second is allowed only while
    // that is still empty.
    const say = async () => {
      for await (const text of backend.model.reply(talk)) {
        // Some models begin with empty lines, and what has begun to show no longer says that it is being written.
        const shown = answer.text ? text : text.trimStart()
        for (const piece of isConnected ? [shown] : piecesOf(shown)) {
          // A chunk of nothing but line breaks at the start is trimmed to nothing and skipped; the
          // answer stays empty and can still be asked for again.
          if (!piece) continue
          answer.text += piece
          tell('delta', { text: piece })
          await pause(0.05)
        }
      }
    }
    // Small models say nothing now and then, and something when they are asked again.
    await say().catch((fault) => {
      // Only a break before the first visible text is passed over, which leads to the second
      // attempt below. After some text, a new attempt would append a second reply to half of the
      // first.
      if (answer.text || !(fault instanceof BrokenOff)) throw fault
    })
    if (!answer.text) await say()
    if (!answer.text) throw new ModelFault('The language model has said nothing, twice.')
  } catch (fault) {
    tellFault(fault)
    credits.charge(hold, 0)
    // The function returns instead of throwing, so the caller learns from this status that the
    // reply wasn't completed.
    answer.status = answer.text ? 'partial' : 'failed'
    return tell('error', { code: 'generation_failed' })
  }

  if (writing.searchesWeb && sample.sources) {
    answer.citations = [...sample.sources]
    tell('citations', { citations: answer.citations })
  }
  // Zero is charged for a free sample; undefined names no amount of its own.
  const charged = credits.charge(hold, sample.isFree ? 0 : undefined)
  answer.status = 'complete'
  answer.durationMs = Math.round(clock.now() - startedAt)
  answer.suggestions = suggestionsOf(sample)
  tell('done', {
    ...about,
    assistant_message_id: answer.id,
    charged_credits: creditText(charged),
    available_credits: creditText(credits.available(customer)),
    duration_ms: answer.durationMs,
    smart_followups: answer.suggestions,
  })
}

type Pause = (seconds: number) => Promise<void>

/** Each begins where the one before ended, however far the clock is moved at once. */
function pausesOn(clock: Clock): Pause {
  let end = clock.now()
  return (seconds) => {
    end += seconds * 1000
    // From a start at 0, pauses of 0.2 and 0.5 seconds are due at 200 and 700 ms. If the second is
    // asked for only at 300, it waits 0.4 seconds. When the clock is already past the end, it
    // waits none.
    return new Promise((resolve) => clock.after(Math.max(end - clock.now(), 0) / 1000, resolve))
  }
}

/**
 * Missing sources are told as a failure of this stage but throw nothing, so the text is still
 * written.
 */
async function research({ sources }: SampleReply, pause: Pause, tell: Tell): Promise<void> {
  await pause(0.5)
  tell('researching', { stage: 'planning' })
  await pause(1.5)
  if (sources) tell('researched', { sources: sources.length, partial: false })
  else tell('research_failed', { code: 'no_sources' })
}

async function draw(
  picture: string,
  { answer, conversation }: Writing,
  { chatFiles }: Backend,
  pause: Pause,
  tell: Tell,
) {
  await pause(0.3)
  tell('generating')
  await pause(2)
  const content = new TextEncoder().encode(picture)
  // The file is stored before the event is told, because the event names it by its id.
  const file = chatFiles.add(conversation.owner, { name: 'picture.svg', type: 'image/svg+xml', content })
  answer.files.push(file)
  // The size is fixed here and has to match that of the sample's SVG.
  tell('image', { images: [{ id: file.id, width: 1280, height: 720 }] })
}

const mostPieces = 60

/** A text as it would grow. */
function piecesOf(text: string): string[] {
  // Splits before each word, so the white space stays with the word in front of it and the joined
  // pieces give back the exact text.
  const words = text.split(/(?<=\s)(?=\S)/)
  // Up to 60 words come one by one; 150 words make 50 pieces of 3. An empty text still counts as
  // one empty word, so the size is never 0.
  const size = Math.ceil(words.length / mostPieces)
  return Array.from({ length: Math.ceil(words.length / size) }, (_, index) =>
    words.slice(index * size, (index + 1) * size).join(''),
  )
}

/**
 * Each call makes new ids, and a follow-up is later found by its id, so what is told must be the
 * very list that is kept in the answer.
 */
export const suggestionsOf = ({ insight, followUps = [] }: SampleReply): Json[] =>
  [...(insight ? [[insight, 'insight']] : []), ...followUps.map((label) => [label, 'action'])].map(([label, type]) => ({
    id: newId('next'),
    label,
    type,
    requires_confirmation: false,
  }))
