/*
 * Takes a chat message by POST and answers with the reply as a stream of events. The idempotency
 * key is looked up first, so a request sent again reads the job it already has. Otherwise the
 * model, the conversation and the question are checked, then credits are reserved, and only then
 * is the conversation changed and the writing handed to a ReplyJob. Jobs are kept per owner apart
 * from the response, which merely reads their events. Regenerating a reply swaps messages in the
 * conversation's list, and swaps them back if the new one isn't completed.
 */
import type { Hono } from 'hono'
import { z } from 'zod'
import { ClientFault, fail } from '#backend/core/answers.ts'
import { type ApiEnv, newRoutes, signedIn } from '#backend/core/api.ts'
import { OwnedThings, type Owner } from '#backend/core/owner.ts'
import { readBody } from '#backend/core/read.ts'
import type { Backend } from '#backend/parts.ts'
import { answerInPieces } from './answer-in-pieces.ts'
import type { ChatFiles } from './chat-files.ts'
import { type ChatMessage, type Conversation, type Conversations, titleOf } from './conversations.ts'
import { inNewDialect } from './event-dialect.ts'
import { automatic, type ChatModel, chatModels, modelFor } from './models.ts'
import { type ReplyEvent, ReplyJob } from './reply-job.ts'
import { sampleReplyTo } from './sample-replies.ts'
import { writeReply } from './write-reply.ts'

const message = {
  conversation_id: z.string().nullable(),
  message: z.string().nullable(),
  selection: z.string(),
  reasoning_mode: z.string().optional(),
  idempotency_key: z.uuid(),
  file_ids: z.array(z.string()).min(1).max(5).optional(),
  regenerate_of: z.string().optional(),
  smart_suggestion_id: z.string().optional(),
  force_research: z.literal(true).optional(),
}

type SentMessage = z.infer<z.ZodObject<typeof message>>

interface Parts {
  conversations: Conversations
  chatFiles: ChatFiles
}

/** Takes messages on and answers with the reply as it is written. */
export function sendRoutes(backend: Backend, { conversations, chatFiles }: Parts): Hono<ApiEnv> {
  const routes = newRoutes()
  // The dialect is kept with the job, so a repeated request reads the same form of events,
  // whatever its own body says.
  const jobs = new OwnedThings<{ id: string; owner: Owner; job: ReplyJob; isNewDialect: boolean }>()

  const readQuestion = (owner: Owner, conversation: Conversation | undefined, sent: SentMessage) => {
    // Without a conversation this is undefined, so a suggestion's id that comes with a new
    // conversation ends in the 404 below.
    const followUp = conversation?.messages
      .flatMap(({ suggestions }) => suggestions)
      .find(({ id }) => id === sent.smart_suggestion_id)
    if (sent.smart_suggestion_id && !followUp) fail('NOT_FOUND', 404, 'این پیشنهاد دیگر در دسترس نیست.')
    const attached = (sent.file_ids ?? []).map((id) => chatFiles.find(owner, id))
    // A suggestion's own label wins over whatever text was sent along with its id.
    const text = followUp ? String(followUp.label) : (sent.message ?? '')
    if (!text.trim() && attached.length === 0) throw new ClientFault('an empty message')
    return { role: 'user', text, files: attached } as const
  }

  routes.post('/ai/chat', signedIn, async (c) => {
    const sent = await readBody(c, message)
    const { customer, owner } = c.var
    // This has to come before anything is reserved or added: a key sent twice would otherwise hold
    // credits twice and put the question into the conversation twice.
    const known = jobs.get(owner, sent.idempotency_key)
    if (known) return answerInPieces(c, eventsOf(known))

    const model = answeringModel(sent.selection)
    // A new conversation isn't opened here but after the checks, so a refused first message leaves
    // no empty one behind.
    const earlier = sent.conversation_id === null ? undefined : conversations.find(owner, sent.conversation_id)
    const replaced = earlier?.messages.find(({ id }) => id === sent.regenerate_of)
    if (sent.regenerate_of && !replaced) fail('NOT_FOUND', 404, 'این پاسخ پیدا نشد.')

    // Whatever is refused is refused before credits are set aside for it.
    const asked = replaced ? questionOf(earlier!, replaced) : readQuestion(owner, earlier, sent)
    const sample = sampleReplyTo(asked.text)
    if (sample.picture && !backend.model.name) refuseWithoutPictures(model)
    // The conversation is untouched up to here, so a throw at this point leaves it as it was.
    const hold = backend.credits.reserve(customer, model.credits)
    const conversation = earlier ?? conversations.open(owner)
    conversation.selection = sent.selection
    conversation.reasoningMode = sent.reasoning_mode ?? null
    // When regenerating, the question already stands in the list and is used again instead of
    // being added a second time.
    const question = replaced ? questionOf(conversation, replaced) : conversations.add(conversation, asked)
    conversation.title ??= titleOf(question)
    // Ends with the question, also in the middle of a conversation: with q1, a1, q2, a2,
    // regenerating a1 gives only q1. The slice is a copy, so the answer added next isn't part of
    // it.
    const talk = conversation.messages.slice(0, conversation.messages.indexOf(question) + 1)
    const answer = conversations.add(conversation, {
      role: 'assistant',
      text: '',
      status: 'streaming',
      model: model.name,
    })
    if (replaced) takePlace(conversation, answer, replaced)

    const searchesWeb = sent.force_research ?? false
    // A request that names no reasoning mode thinks too, if its model reasons.
    const thinks = model.reasons === true && sent.reasoning_mode !== 'instant'
    const writing = { conversation, customer, question, answer, talk, sample, model, hold, searchesWeb, thinks }
    const job = new ReplyJob(async (tell) => {
      await writeReply(writing, backend, tell)
      // What was paid for is worth more than half of another one.
      if (replaced && answer.status !== 'complete') putBack(conversation, replaced, answer)
    })
    return answerInPieces(c, eventsOf(jobs.add({ id: sent.idempotency_key, owner, job, isNewDialect: searchesWeb })))
  })

  return routes
}

/**
 * Events are translated while they are read; the job itself keeps them in one form for every
 * reader.
 */
async function* eventsOf({ job, isNewDialect }: { job: ReplyJob; isNewDialect: boolean }): AsyncGenerator<ReplyEvent> {
  for await (const event of job.read()) yield isNewDialect ? inNewDialect(event) : event
}

/**
 * The order decides what is told: a model that is both locked and down is reported as locked.
 */
function answeringModel(selection: string): ChatModel {
  const model = modelFor(selection) ?? fail('VALIDATION_FAILED', 422, 'این مدل دیگر وجود ندارد؛ مدل دیگری انتخاب کنید.')
  if (model.isLocked) fail('RESTRICTED', 403, `مدل ${model.name} در پلن فعلی شما نیست.`)
  if (model.isDown) fail('FEATURE_DISABLED', 503, `مدل ${model.name} فعلاً در دسترس نیست.`)
  return model
}

function refuseWithoutPictures(model: ChatModel): void {
  if (model.drawsPictures) return
  // Relies on at least one model in the list drawing pictures.
  const able = chatModels.find(({ drawsPictures }) => drawsPictures)!
  fail('VALIDATION_FAILED', 422, `${model.name} تصویر نمی‌سازد.`, {
    meta: {
      ai_code: 'AICapabilityMismatch',
      actions: [
        { type: 'select_model', label: `ادامه با ${able.name}`, value: able.value },
        { type: 'select_model', label: 'انتخاب خودکار', value: automatic },
      ],
    },
  })
}

/**
 * The nearest user message before the reply: for a2 in q1, a1, q2, a2 that is q2. The reply must
 * have one before it.
 */
const questionOf = ({ messages }: Conversation, reply: ChatMessage): ChatMessage =>
  messages.slice(0, messages.indexOf(reply)).findLast(({ role }) => role === 'user')!

/** Another version of a reply stands where the one before stood. */
function takePlace(conversation: Conversation, answer: ChatMessage, replaced: ChatMessage): void {
  // The first new version of a reply whose total is 1 becomes 2 of 2.
  const total = replaced.version.total + 1
  answer.version = { index: total, total }
  answer.sequence = replaced.sequence
  // The answer was added at the end, so it is taken out there first; otherwise it would stand in
  // the list twice. From q1, a1, q2, a2, new comes q1, new, q2, a2.
  const others = conversation.messages.filter((other) => other !== answer)
  conversation.messages = others.map((other) => (other === replaced ? answer : other))
}

function putBack(conversation: Conversation, replaced: ChatMessage, answer: ChatMessage): void {
  // The replaced message comes back with its version and sequence intact, since takePlace writes
  // only to the new answer.
  conversation.messages = conversation.messages.map((other) => (other === answer ? replaced : other))
}
