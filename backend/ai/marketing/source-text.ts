import { sentencesOf } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import type { Json } from '#backend/core/answers.ts'
import type { Run } from '#backend/core/runs.ts'
import { requestAfter } from './posts/edited-by-hand.ts'
import { textOf } from './posts/post-json.ts'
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

const postOf = ({ owner, members }: Run, posts: Posts) => posts.get(owner, idWithin(members.result, 'social'))

/** What an earlier result was about: in the user's own words where this studio wrote it, else its first sentences. */
function requestOfRun(run: Run, { posts, products }: Stores): string {
  const { owner, members } = run
  const post = postOf(run, posts)
  const product = products.get(owner, idWithin(members.result, 'content'))
  if (post) return post.versions.content.brief.request
  if (product) return products.requestOf(product)
  return sentencesOf(String(members.output ?? ''))
    .slice(0, 4)
    .join('\n')
}

/** Whoever hands a result over as it was written, or as it stands now, means the thing itself, not the wording. */
export function textAbout(text: string, source: Run | undefined, stores: Stores): string {
  if (!source) return text
  const post = postOf(source, stores.posts)
  const texts = [post ? textOf(post.versions.content) : '', String(source.members.output ?? '')]
  const lines = text.split('\n').flatMap((line) => line.trim() || [])
  if (lines.every((line) => texts.some((known) => known.includes(line)))) return requestOfRun(source, stores)
  // Most of it as it was: what was changed there is a correction.
  const before = texts.find((known) => lines.filter((line) => known.includes(line)).length > lines.length / 2)
  return before ? requestAfter(requestOfRun(source, stores), before, text) : text
}
