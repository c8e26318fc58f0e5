import { sentencesOf } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import type { Json } from '#backend/core/answers.ts'
import type { Run } from '#backend/core/runs.ts'
import type { Posts } from './posts/posts.ts'
import type { ProductContents } from './products/product-contents.ts'

export interface Stores {
  posts: Posts
  products: ProductContents
}

function idWithin(result: unknown, member: string): string {
  const content = (result as Record<string, Json | undefined> | undefined)?.[member]
  return String(content?.id ?? '')
}

/** What an earlier result was about: in the user's own words where this studio wrote it, else its first sentences. */
function requestOfRun({ owner, members }: Run, { posts, products }: Stores): string {
  const post = posts.get(owner, idWithin(members.result, 'social'))
  const product = products.get(owner, idWithin(members.result, 'content'))
  if (post) return post.versions.content.brief.request
  if (product) return products.requestOf(product)
  return sentencesOf(String(members.output ?? ''))
    .slice(0, 4)
    .join('\n')
}

/** Whoever hands a result over unchanged means the thing itself, not the wording. */
export function textAbout(text: string, source: Run | undefined, stores: Stores): string {
  if (!source) return text
  const output = String(source.members.output ?? '')
  const isQuoted = text.split('\n').every((line) => output.includes(line.trim()))
  return isQuoted ? requestOfRun(source, stores) : text
}
