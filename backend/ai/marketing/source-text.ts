import type { Json } from '#backend/core/answers.ts'
import type { Run } from '#backend/core/runs.ts'
import { type Source, wordsOf } from './brief.ts'
import { fullText } from './posts/post-text.ts'
import type { Posts } from './posts/posts.ts'
import type { ProductContents } from './products/product-contents.ts'
import { plainText } from './products/product-json.ts'

export interface Stores {
  posts: Posts
  products: ProductContents
}

function idWithin(result: unknown, member: string): string {
  const content = (result as Record<string, Json | undefined> | undefined)?.[member]
  return String(content?.id ?? '')
}

/** What another text is made from: an earlier result as it stands now, where this studio keeps it. */
export function sourceOf({ owner, members }: Run, { posts, products }: Stores): Source {
  const post = posts.get(owner, idWithin(members.result, 'social'))
  if (post) {
    const { content } = post.versions
    const { brief } = content
    return {
      text: fullText(content),
      said: wordsOf(brief),
      edits: [...(brief.source?.edits ?? []), ...brief.edits],
    }
  }
  const product = products.get(owner, idWithin(members.result, 'content'))
  if (!product) return { text: String(members.output ?? ''), said: '', edits: [] }
  const { facts, edits } = product.versions.content
  const { name, brand, specs, notes } = facts
  return { text: plainText(product), said: [name, brand, specs, notes].filter(Boolean).join('\n'), edits }
}
