/*
 * Turns one chat message into the form of the OpenAI chat completions API, with its pictures as
 * data URLs or as the text read from them.
 */
import type { ChatCompletionContentPart, ChatCompletionMessageParam } from 'openai/resources/chat/completions'
import type { Message, Picture } from './language-model.ts'

/** A message as the protocol has it. Whoever can't see gets what stands in the pictures. */
export async function sent(
  { role, text, pictures = [] }: Message,
  canSee: boolean,
): Promise<ChatCompletionMessageParam> {
  // Without pictures the content stays a plain string. An assistant's message takes this way too,
  // so pictures in it are dropped.
  if (role === 'assistant' || pictures.length === 0) return { role, content: text }
  const seen = pictures.map((picture) => (canSee ? shown(picture) : told(picture)))
  // Promise.all takes finished parts and promises alike and keeps their order.
  return { role, content: [{ type: 'text', text }, ...(await Promise.all(seen))] }
}

const shown = ({ type, content }: Picture): ChatCompletionContentPart => ({
  type: 'image_url',
  image_url: { url: `data:${type};base64,${Buffer.from(content).toString('base64')}` },
})

const told = async ({ read }: Picture): Promise<ChatCompletionContentPart> => ({
  type: 'text',
  text: `A picture that you can't see. The text in it: ${(await read?.()) || '(none could be read)'}`,
})
