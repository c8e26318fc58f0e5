import { isSafeLocation } from './location.ts'

/** Where the addresses of the web site lead in the application; the first pattern that matches counts. */
const linkPatterns: readonly (readonly [pattern: RegExp, path: string])[] = [
  [/^\/account\/orders\/([A-Za-z0-9-]{3,40})$/, '/orders/$1'],
  [/^\/account\/(orders|transactions)$/, '/orders'],
  [/^\/account\/virtual-numbers\/([A-Za-z0-9-]{3,40})$/, '/virtual-numbers/$1'],
  [/^\/account\/vps\/([A-Za-z0-9-]{3,40})$/, '/vps/services/$1'],
  [/^\/account\/vps$/, '/vps/services'],
  [/^\/account\/wallet$/, '/wallet'],
  [/^\/account\/sales\/([A-Za-z0-9-]{3,40})$/, '/account/sales/$1'],
  [/^\/account\/sales$/, '/account/sales'],
  [/^\/account\/tickets(\/create)?$/, '/support'],
  [/^\/account\/tickets\/([A-Za-z0-9-]{1,40})$/, '/support/tickets/$1'],
  [/^\/account\/referral$/, '/referral'],
  [/^\/account\/notifications$/, '/notifications'],
  [/^\/ai\/chat\/([A-Za-z0-9]{10,40})$/, '/ai/chat/$1'],
  [/^\/ai\/tools\/([a-z0-9-]{1,60})$/, '/ai/tools/$1'],
  [/^\/ai\/video-generator$/, '/ai/tools/video-generator'],
  [/^\/ai\/video-face-swap$/, '/ai/tools/video-face-swap'],
  [/^\/ai\/video-character-swap$/, '/ai/tools/video-character-swap'],
  [/^\/ai\/presentations\/([A-Za-z0-9]{10,32})$/, '/ai/tools/presentation-maker?p=$1'],
  [/^\/ai\/social-content\/([A-Za-z0-9]{10,32})$/, '/ai/social-content/$1'],
  [/^\/ai(\/chat)?$/, '/ai'],
  [/^\/gift-cards$/, '/store/gift-cards'],
  [/^\/gift-cards\/([a-z0-9-]{1,120})(\/[a-z0-9-]{1,40})?$/, '/store/gift-cards/$1'],
  [/^\/virtual-number$/, '/store/virtual-numbers'],
  [/^\/vps(\/.*)?$/, '/store/vps'],
  [/^\/steam$/, '/store/steam'],
  [/^\/steam\/wallet$/, '/store/steam/wallet'],
  [/^\/steam\/search$/, '/store/gaming/search?in=steam'],
  [/^\/steam\/games\/([A-Za-z0-9-]{1,160})$/, '/store/steam/games/$1'],
  [/^\/playstation$/, '/store/playstation'],
  [/^\/playstation\/ps5$/, '/store/playstation?platform=PS5'],
  [/^\/playstation\/ps4$/, '/store/playstation?platform=PS4'],
  [/^\/playstation\/games\/([A-Za-z0-9-]{1,160})$/, '/store/playstation/games/$1'],
  [/^\/games$/, '/store/gaming'],
  [/^\/invite\/([A-Za-z0-9]{4,16})$/, '/invite/$1'],
  [/^\/payments\/([A-Za-z0-9_-]{8,64})\/return$/, '/payments/$1'],
  [/^\/stories\/([0-9A-HJKMNP-TV-Z]{26})$/, '/stories?id=$1'],
  [/^\/?$/, '/home'],
]

/** Links of the application's own scheme name the path itself: "varnelo://orders/ABC123". */
const ownLink = /^varnelo:\/\/([^/?#]*)([^?#]*)/i

/** What such a path may hold, whether or not a page has it. */
const isSafeAppPath = (path: string) => isSafeLocation(path) && /^\/[A-Za-z0-9/_-]{1,200}$/.test(path)

/** The place in the application that a link names; none for links of others. */
export function linkToPath(link: string, siteUrl: string): string | undefined {
  const own = ownLink.exec(link)
  if (own) {
    const path = `/${own[1]!.toLowerCase()}${own[2]}`
    const [, videoTool] = /^\/ai\/(video-generator|video-face-swap|video-character-swap)$/.exec(path) ?? []
    if (videoTool) return `/ai/tools/${videoTool}`
    return isSafeAppPath(path) ? path : undefined
  }
  const url = URL.canParse(link) ? new URL(link) : undefined
  if (!url || !/^https?:$/.test(url.protocol)) return undefined
  const site = new URL(siteUrl).hostname
  if (url.hostname !== site && url.hostname !== `www.${site}`) return undefined
  const path = url.pathname.replace(/(?<=.)\/$/, '')
  const [pattern, target] = linkPatterns.find(([pattern]) => pattern.test(path)) ?? []
  return pattern && target && path.replace(pattern, target)
}
