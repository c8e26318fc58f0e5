import { type AdContent, selectedVariant, withPart } from '../posts/post-content.ts'
import { hookPartOf } from './channels.ts'

/** A price, a date, a code or a link: whoever loses that line loses all. */
const holdsFacts = (line: string) => /\p{N}|[A-Z]{3}|\w\.\w/u.test(line)

/** A hook takes the place of the one before. Where that is the first line of the text, nothing else goes with it. */
export function withAdHook(content: AdContent, hook: string): AdContent {
  const part = hookPartOf(content.channel)
  if (part) return withPart(content, part, hook) as AdContent
  const { body = '' } = selectedVariant(content).parts
  const [first = '', ...rest] = body.split('\n')
  const below = rest.length === 0 || holdsFacts(first) ? body : rest.join('\n')
  return withPart(content, 'body', `${hook}\n${below}`) as AdContent
}
