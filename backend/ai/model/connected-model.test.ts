/*
 * Runs `ConnectedModel` against real HTTP servers on this machine, which play a language model
 * with answers written beforehand. `connect` starts such a server and gives back the model
 * together with `asked`, the bodies of the requests in the order they came. So the tests can check
 * both what the model makes of an answer and what it sent to get it, including how often it asked.
 * The order of the answers given to `connect` is therefore part of each test.
 */
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { json } from 'node:stream/consumers'
import { afterEach, expect, test } from 'vitest'
import { z } from 'zod'
import { ConnectedModel } from './connected-model.ts'
import { BrokenOff, ModelFault } from './model-fault.ts'

const servers: ReturnType<typeof createServer>[] = []
afterEach(() => {
  // `splice` empties the list too, so that no server is closed again after a later test.
  for (const server of servers.splice(0)) server.close()
})

/** What it answers in place of a stream. */
interface Refusal {
  status: number
  text: string
}

/** A server with the usual protocol that gives these answers in turn, the last one ever again, or refuses. After "…" it breaks off. */
async function connect(...answers: (string | Refusal)[]) {
  // biome-ignore lint/suspicious/noExplicitAny: looked into as it came
  const asked: any[] = []
  const server = createServer(async (request, response) => {
    asked.push(await json(request))
    // The last answer stays in the list: with one answer, each request gets the same.
    const answer = answers.length > 1 ? answers.shift()! : answers[0]!
    if (typeof answer === 'object') {
      // The header keeps the client from repeating a refused request by itself, which would use up
      // answers and add to `asked`.
      return response.writeHead(answer.status, { 'x-should-retry': 'false' }).end(answer.text)
    }
    const send = (choice: object) => response.write(`data: ${JSON.stringify({ choices: [choice] })}\n\n`)
    response.setHeader('Content-Type', 'text/event-stream')
    // Splits behind each space and keeps it, so "a b" is sent as "a " and "b".
    for (const content of answer.split(/(?<= )/)) send({ delta: { content }, finish_reason: null })
    // Without a `finish_reason` the model takes the stream as broken off, even though the response
    // ends properly.
    if (!answer.endsWith('…')) send({ delta: {}, finish_reason: 'stop' })
    response.end()
  })
  servers.push(server)
  // Port 0 lets the system pick a free one, which is read from `address()` afterwards.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve))
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}/v1`
  return { model: new ConnectedModel({ url, model: 'any' }), asked }
}

async function piecesOf(reply: AsyncIterable<string>) {
  const pieces: string[] = []
  for await (const piece of reply) pieces.push(piece)
  return pieces
}

const refused = { status: 400, text: '{}' }
const answer = z.object({ title: z.string().describe('at most five words') })
const task = { instructions: 'Name it.', given: { text: 'متن', wishes: [] }, answer, sample: () => ({ title: '' }) }

test('an answer that breaks off or lacks something is asked for once more; what lacks it again is a failure', async () => {
  // The first answer breaks off, so the same request is sent again. The second has no title, so
  // the third request carries the fault as well. The third answer is read in spite of its
  // sentence, its fence and its asterisks.
  const { model, asked } = await connect(
    '{"title":"سلام…',
    '{"name":"x"}',
    'Here it is:\n```json\n{"title":"**سلام**"}\n```',
  )
  expect(await model.write(task)).toEqual({ title: 'سلام' })
  expect(asked[0].messages[0].content).toContain('at most five words')
  // `wishes` is an empty list, and so isn't told.
  expect(JSON.parse(asked[0].messages[1].content)).toEqual({ text: 'متن' })
  expect(asked[1]).toEqual(asked[0])
  expect(asked[2].messages.at(-1).content).toContain('title')

  const silent = await connect('I am sorry', '{}')
  await expect(silent.model.write(task)).rejects.toThrow(ModelFault)
  const blank = await connect('{"title":" "}', '{"title":""}')
  await expect(blank.model.write(task)).rejects.toMatchObject({ reason: expect.stringContaining('it says nothing') })
})

test('a second try goes on from the first, so that a slow server reads only what is new', async () => {
  const { model, asked } = await connect('{"title":"سلام"}', '{"title":"درود"}')
  const first = await model.write(task)
  expect(await model.write({ ...task, firstTry: { answer: first, faults: ['too short'] } })).toEqual({ title: 'درود' })
  // The system message and the first question must stay exactly as they were; the old answer and
  // its faults only follow them.
  expect(asked[1].messages.slice(0, 2)).toEqual(asked[0].messages)
  expect(asked[1].messages.slice(2)).toMatchObject([
    { role: 'assistant', content: '{"title":"سلام"}' },
    { role: 'user', content: expect.stringContaining('- too short') },
  ])
})

test('a model that refuses pictures gets the text in them', async () => {
  // The request with the picture is refused, the one with its text is answered. The model
  // remembers that, so the second `write` needs a single request: three in all.
  const { model, asked } = await connect(refused, '{"title":"قبض"}', '{"title":"قبض"}')
  const picture = { type: 'image/png', content: new Uint8Array([1]), read: async () => 'قبض برق' }
  expect(await model.write({ ...task, pictures: [picture] })).toEqual({ title: 'قبض' })
  expect(asked[1].messages[1].content[1].text).toContain('قبض برق')
  await model.write({ ...task, pictures: [picture] })
  expect(asked).toHaveLength(3)
})

test('a reply comes bit by bit without what the model thinks; one that breaks off is a failure', async () => {
  const { model } = await connect('<think> {Hm} </think> سلام دنیا', 'سلام…')
  const talk = { instructions: '', messages: [{ role: 'user' as const, text: 'سلام' }], sample: () => '' }
  expect(await piecesOf(model.reply(talk))).toEqual(['سلام ', 'دنیا'])
  // Unlike `write`, a reply isn't asked for again, since pieces of it have already been handed on.
  await expect(piecesOf(model.reply(talk))).rejects.toThrow(BrokenOff)
})

test('a server that refuses a shape for the answer is asked without one, and still shown pictures', async () => {
  // Refused with shape and picture, then with the shape alone; the third request has the picture
  // but no shape. The fourth, from the second `write`, starts that way at once.
  const { model, asked } = await connect(refused, refused, '{"title":"قبض"}', '{"title":"قبض"}')
  const picture = { type: 'image/png', content: new Uint8Array([1]), read: async () => 'قبض برق' }
  expect(await model.write({ ...task, pictures: [picture] })).toEqual({ title: 'قبض' })
  await model.write({ ...task, pictures: [picture] })
  for (const { messages, response_format } of asked.slice(2)) {
    expect([response_format, messages[1].content[1].type]).toEqual([undefined, 'image_url'])
  }
})

const isBusy = 'مدل زبانی پاسخ نداد. کمی بعد دوباره تلاش کنید.'
// Each row holds a name, the status and text that the server sends, what the reason must match,
// and the message for the user. The web page comes with status 200 and fails only when its "data:"
// line is read as JSON. Too little room is a 400 as well, but counts as no refusal of shape or
// pictures, and has a message of its own.
test.each([
  ['a key that it refuses', 401, '{"error":{"message":"Incorrect API key"}}', /Incorrect API key.*AI_KEY/, isBusy],
  ['a model that it lacks', 404, '{"error":{"message":"model not found"}}', /model not found.*AI_MODEL/, isBusy],
  ['too much to do', 503, 'overloaded', /503 overloaded/, isBusy],
  ['a web page', 200, '<html>\ndata: welcome\n\n', /AI_URL/, isBusy],
  [
    'too little room',
    400,
    '{"error":{"message":"exceeds the context size"}}',
    /context size/,
    expect.stringContaining('متن کوتاه‌تری'),
  ],
])(
  '%s is told to the developer in a line, and to the user in other words',
  async (_, status, text, reason, message) => {
    const { model } = await connect({ status, text })
    // Turns the failure into a value, so that its `reason` and `message` can be looked at; an
    // answer in its place would fail the match.
    const fault = await model.write(task).catch((fault) => fault)
    expect(fault).toMatchObject({ reason: expect.stringMatching(reason), message })
    expect(fault.reason).not.toContain('\n')
  },
)

test('a wrong name or address is told before anybody asks for anything', async () => {
  const server = createServer((_, response) => {
    response.setHeader('Content-Type', 'application/json').end('{"data":[{"id":"gemma3:latest"}]}')
  })
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve))
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}/v1`
  const faultOf = (model: string) => new ConnectedModel({ url, model }).fault()
  // The list has "gemma3:latest", which counts as "gemma3" too.
  expect(await faultOf('gemma3')).toBeUndefined()
  expect(await faultOf('gema3')).toContain('gemma3:latest')
  // `close` calls back only when no connection is left, so those still open are ended as well.
  // After that nobody listens at the address, which the last check needs.
  await new Promise((resolve) => {
    server.close(resolve)
    server.closeAllConnections()
  })
  expect(await faultOf('gemma3')).toContain("can't be reached")
})
