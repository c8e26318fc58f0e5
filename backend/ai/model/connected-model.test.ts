import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { json } from 'node:stream/consumers'
import { afterEach, expect, test } from 'vitest'
import { z } from 'zod'
import { ConnectedModel } from './connected-model.ts'

const servers: ReturnType<typeof createServer>[] = []
afterEach(() => {
  for (const server of servers.splice(0)) server.close()
})

/** A server with the usual protocol that gives these answers in turn, or refuses. After "…" it breaks off. */
async function connect(...answers: (string | number)[]) {
  // biome-ignore lint/suspicious/noExplicitAny: looked into as it came
  const asked: any[] = []
  const server = createServer(async (request, response) => {
    asked.push(await json(request))
    const answer = answers.shift()!
    if (typeof answer === 'number') return response.writeHead(answer).end('{}')
    const send = (choice: object) => response.write(`data: ${JSON.stringify({ choices: [choice] })}\n\n`)
    response.setHeader('Content-Type', 'text/event-stream')
    for (const content of answer.split(/(?<= )/)) send({ delta: { content }, finish_reason: null })
    if (!answer.endsWith('…')) send({ delta: {}, finish_reason: 'stop' })
    response.end()
  })
  servers.push(server)
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve))
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}/v1`
  return { model: new ConnectedModel({ url, model: 'any' }), asked }
}

async function piecesOf(reply: AsyncIterable<string>) {
  const pieces: string[] = []
  for await (const piece of reply) pieces.push(piece)
  return pieces
}

const answer = z.object({ title: z.string().describe('at most five words') })
const task = { instructions: 'Name it.', given: { text: 'متن', wishes: [] }, answer, sample: () => ({ title: '' }) }

test('an answer that breaks off or lacks something is asked for once more; what lacks it again is a failure', async () => {
  const { model, asked } = await connect(
    '{"title":"سلام…',
    '{"name":"x"}',
    'Here it is:\n```json\n{"title":"**سلام**"}\n```',
  )
  expect(await model.write(task)).toEqual({ title: 'سلام' })
  expect(asked[0].messages[0].content).toContain('at most five words')
  expect(JSON.parse(asked[0].messages[1].content)).toEqual({ text: 'متن' })
  expect(asked[1]).toEqual(asked[0])
  expect(asked[2].messages.at(-1).content).toContain('title')

  const silent = await connect('I am sorry', '{}')
  await expect(silent.model.write(task)).rejects.toThrow()
  const blank = await connect('{"title":" "}', '{"title":""}')
  await expect(blank.model.write(task)).rejects.toThrow('it says nothing')
})

test('a second try goes on from the first, so that a slow server reads only what is new', async () => {
  const { model, asked } = await connect('{"title":"سلام"}', '{"title":"درود"}')
  const first = await model.write(task)
  expect(await model.write({ ...task, firstTry: { answer: first, faults: ['too short'] } })).toEqual({ title: 'درود' })
  expect(asked[1].messages.slice(0, 2)).toEqual(asked[0].messages)
  expect(asked[1].messages.slice(2)).toMatchObject([
    { role: 'assistant', content: '{"title":"سلام"}' },
    { role: 'user', content: expect.stringContaining('- too short') },
  ])
})

test('a model that refuses pictures gets the text in them', async () => {
  const { model, asked } = await connect(400, '{"title":"قبض"}', '{"title":"قبض"}')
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
  await expect(piecesOf(model.reply(talk))).rejects.toThrow('broke off')
})
