/** Some servers send what a model thinks before it speaks: <think>…</think>. */
export async function* withoutThoughts(pieces: AsyncIterable<string>): AsyncGenerator<string> {
  let begin: string | undefined = ''
  for await (const piece of pieces) {
    if (begin === undefined) {
      yield piece
      continue
    }
    begin = (begin + piece).trimStart()
    if (begin.startsWith('<think>')) begin = begin.split('</think>')[1]?.trimStart() ?? begin
    if (begin === '' || begin.startsWith('<think>') || '<think>'.startsWith(begin)) continue
    yield begin
    begin = undefined
  }
}
