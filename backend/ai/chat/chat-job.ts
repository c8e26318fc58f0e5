import type { Customer } from '#backend/core/accounts.ts'
import type { Json } from '#backend/core/answers.ts'
import { type CreditHold, type Credits, creditText } from '#backend/core/credits.ts'
import type { Files } from '#backend/core/files.ts'
import { newId } from '#backend/core/ids.ts'
import type { Owner } from '#backend/core/owner.ts'
import type { ChatFiles } from './chat-files.ts'
import type { ChatMessage, Conversation } from './conversations.ts'
import { type ChatModel, logoOf } from './models.ts'
import type { WrittenReply } from './replies.ts'
import type { ReplyStep } from './reply-job.ts'

interface ChatJob {
  conversation: Conversation
  owner: Owner
  customer: Customer
  question: ChatMessage
  answer: ChatMessage
  model: ChatModel
  reply: WrittenReply
  hold: CreditHold
  searchesWeb: boolean
  /** Thinks before it writes. */
  thinks: boolean
}

interface Services {
  credits: Credits
  files: Files
  chatFiles: ChatFiles
}

const longestWriting = 60

/** A reply from the moment it is taken on until it is paid for. */
export function* chatSteps(job: ChatJob, { credits, files, chatFiles }: Services): Generator<ReplyStep, undefined> {
  const { conversation, customer, question, answer, model, reply, hold } = job
  const { sources = [] } = reply
  let seconds = 0
  const step = (after: number, name: string, data: Json = {}, work = () => {}): ReplyStep => {
    seconds += after
    return {
      after,
      run: () => {
        work()
        return [name, data]
      },
    }
  }

  yield step(0.2, 'accepted', {
    execution_id: newId('run'),
    conversation_id: conversation.id,
    conversation: { id: conversation.id, title: conversation.title },
    user_message_id: question.id,
    assistant_message_id: answer.id,
  })
  yield step(0.2, 'model', { name: model.name, logo: logoOf(model, files) })
  if (job.thinks) yield step(0.1, 'analyzing')
  if (job.searchesWeb) {
    yield step(0.5, 'researching', { stage: 'planning' })
    yield sources.length > 0
      ? step(1.5, 'researched', { sources: sources.length, partial: false })
      : step(1.5, 'research_failed', { code: 'no_sources' })
  }
  if (reply.picture) {
    yield step(0.3, 'generating')
    const content = new TextEncoder().encode(reply.picture)
    const file = chatFiles.add(job.owner, { name: 'picture.svg', type: 'image/svg+xml', content })
    yield step(2, 'image', { images: [{ id: file.id, width: 1280, height: 720 }] }, () => answer.files.push(file))
  }

  const words = reply.text.split(/(?<=\s)(?=\S)/)
  const size = Math.ceil(words.length / longestWriting)
  for (let index = 0; index < words.length; index += size) {
    const text = words.slice(index, index + size).join('')
    const pause = index === 0 && job.thinks ? 0.6 : 0.05
    yield step(pause, 'delta', { text }, () => (answer.text += text))
  }

  if (job.searchesWeb && sources.length > 0) {
    yield step(0.1, 'citations', { citations: sources }, () => (answer.citations = [...sources]))
  }
  const charged = credits.charge(hold, reply.isFree ? 0 : undefined)
  const end = { status: 'complete', durationMs: Math.round(seconds * 1000), suggestions: reply.suggestions } as const
  yield step(
    0.1,
    'done',
    {
      conversation_id: conversation.id,
      conversation: { id: conversation.id, title: conversation.title },
      assistant_message_id: answer.id,
      charged_credits: creditText(charged),
      available_credits: creditText(credits.available(customer)),
      duration_ms: end.durationMs,
      smart_followups: reply.suggestions,
    },
    () => Object.assign(answer, end),
  )
}
