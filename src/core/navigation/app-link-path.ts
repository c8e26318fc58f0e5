import { linkToPath } from './link-path.ts'

/** The ids that links to an AI tool may carry, the more important ones first. */
const toolIdKeys = new Map([
  ['/ai/tools/presentation-maker', ['p', 'run']],
  ['/ai/tools/article-writer', ['d', 'run']],
  ['/ai/tools/research-writer', ['d', 'run']],
  ['/ai/tools/instagram-caption', ['c', 'run']],
  ['/ai/tools/reels-script', ['c', 'run']],
  ['/ai/tools/translator', ['run', 'from']],
  ['/ai/tools/text-to-speech', ['run', 'from']],
  ['/ai/tools/ivr-voice-generator', ['project']],
  ['/ai/tools/resume-builder', ['resume']],
  ['/ai/tools/email-writer', ['c']],
  ['/ai/tools/letter-writer', ['c']],
  ['/ai/tools/question-solver', ['q']],
  ['/ai/tools/quiz-generator', ['quiz']],
  ['/ai/tools/flashcard-generator', ['deck', 'attempt', 'run']],
  ['/ai/tools/ad-copy-generator', ['c']],
  ['/ai/tools/product-description-generator', ['c']],
  ['/ai/tools/background-remover', ['image']],
  ['/ai/tools/image-upscaler', ['image']],
  ['/ai/tools/video-generator', ['video_project', 'generation']],
  ['/ai/tools/video-face-swap', ['video_project', 'generation']],
  ['/ai/tools/video-character-swap', ['video_project', 'generation']],
])

const questionTools = ['/ai/tools/quiz-generator', '/ai/tools/flashcard-generator']

const sharedTextKeys = new Map([
  ['/ai/tools/translator', 'sharedText'],
  ['/ai/tools/text-to-speech', 'sharedText'],
  ['/ai/tools/email-writer', 'text'],
  ['/ai/tools/letter-writer', 'text'],
])

const isObjectId = (value: string | null) => value !== null && /^[A-Za-z0-9-]{10,40}$/.test(value)

/** The in-app location of a link, with the few parameters that a link may bring. */
export function appLinkPath(link: string, siteUrl: string): string | undefined {
  const path = linkToPath(link, siteUrl)
  const [, search = ''] = /^[^#?]*\?([^#]*)/.exec(link) ?? []
  return path && withLinkQuery(path, new URLSearchParams(search))
}

function withLinkQuery(path: string, query: URLSearchParams): string {
  if (path.startsWith('/store/gift-cards/') && query.get('direction') === 'sell') return `${path}?direction=sell`
  const idKeys = toolIdKeys.get(path)
  if (!idKeys) return path
  const permitted = idOf(idKeys, query) ?? questionsOf(path, query) ?? productOf(path, query) ?? textOf(path, query)
  // A comma between ids needs no encoding.
  return permitted ? `${path}?${`${new URLSearchParams(permitted)}`.replaceAll('%2C', ',')}` : path
}

type Query = Record<string, string> | undefined

function idOf(keys: readonly string[], query: URLSearchParams): Query {
  const key = keys.find((key) => isObjectId(query.get(key)))
  return key ? { [key]: query.get(key)! } : undefined
}

function questionsOf(path: string, query: URLSearchParams): Query {
  if (!questionTools.includes(path)) return undefined
  const ids = (query.get('questions') ?? '').split(',').filter(isObjectId).slice(0, 30)
  return ids.length > 0 ? { questions: ids.join(',') } : undefined
}

function productOf(path: string, query: URLSearchParams): Query {
  const given = query.get('product')
  const isAdCopy = path === '/ai/tools/ad-copy-generator'
  if (given === null || !(isAdCopy || path === '/ai/tools/product-description-generator')) return undefined
  const product = isAdCopy && /^[A-Za-z0-9_-]{2,80}$/.test(given) ? `catalog:${given}` : given
  const isReference = /^(catalog|vps|number):[A-Za-z0-9_-]{2,80}(:[A-Za-z]{2})?$/.test(product)
  return isReference && (!isAdCopy || product.startsWith('catalog:')) ? { product } : undefined
}

function textOf(path: string, query: URLSearchParams): Query {
  const key = sharedTextKeys.get(path)
  const text = key && query.get(key)?.trim()
  if (!text || text.length > 4000) return undefined
  const isReply = path === '/ai/tools/email-writer' && query.get('mode') === 'reply'
  return isReply ? { [key]: text, mode: 'reply' } : { [key]: text }
}
