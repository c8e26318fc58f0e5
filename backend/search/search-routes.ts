import { z } from 'zod'
import { productSummaryJson } from '#backend/catalog/catalog-json.ts'
import { pictureAddresses } from '#backend/catalog/picture-addresses.ts'
import { sampleCatalog } from '#backend/catalog/sample-catalog.ts'
import { searchTextsOf } from '#backend/catalog/search-words.ts'
import { type Json, ok } from '#backend/core/answers.ts'
import { newRoutes } from '#backend/core/api.ts'
import type { Files } from '#backend/core/files.ts'
import { money } from '#backend/core/money.ts'
import { readQuery } from '#backend/core/read.ts'
import { search } from '#backend/core/text-search.ts'
import { gamePicture } from '#backend/games/game-picture.ts'
import { playStationSummaryJson } from '#backend/games/playstation-json.ts'
import { type Game, sampleGames, wordsOf } from '#backend/games/sample-games.ts'
import { steamSummaryJson } from '#backend/games/steam-json.ts'
import type { Feature } from '#backend/parts.ts'

interface Hit {
  /** What it is found by: one of these says it all. */
  texts: string[]
  item: Json
}

const service = (title: string, subtitle: string, icon: string, route: string, words = ''): Hit => ({
  texts: [`${title} ${subtitle} ${words}`],
  item: { kind: 'service', title, subtitle, icon, route },
})

const services = [
  service('شماره مجازی', 'شماره برای تأیید پیامکی سرویس‌ها', 'sim', '/store/virtual-numbers', 'تلگرام واتساپ number'),
  service('سرور مجازی', 'تحویل آنی و اتوماتیک', 'server', '/store/vps', 'vps وی پی اس هاست'),
  service('گفت‌وگو با هوش مصنوعی', 'پاسخ، ایده و متن در چند ثانیه', 'sparkles', '/ai', 'ai chat چت گفتگو gpt'),
  service('کیف پول', 'موجودی، شارژ و تراکنش‌ها', 'wallet', '/wallet', 'پول شارژ'),
  service('دعوت از دوستان', 'از هر خرید دوستانتان کمیسیون بگیرید', 'users', '/referral', 'معرفی کد'),
  service('پشتیبانی', 'پاسخگوی شما، ۲۴ ساعته', 'support', '/support', 'تیکت تماس'),
]

const article = (title: string, subtitle: string, page: string): Hit => ({
  texts: [`${title} ${subtitle}`],
  item: { kind: 'article', title, subtitle, url: `/backend/legal/${page}` },
})

const articles = [
  article('قوانین بازگشت وجه', 'اگر سفارش تحویل نشود، چه می‌شود؟', 'refund-policy'),
  article('حریم خصوصی', 'چه اطلاعاتی از شما نگه می‌داریم و چرا', 'privacy'),
]

function goodsIn(files: Files) {
  const picture = pictureAddresses(files)
  const products = sampleCatalog().map((product): Hit => {
    const { name, tagline, slug } = product
    const { image, price_from } = productSummaryJson(product, picture)
    const route = `/store/gift-cards/${slug}`
    const item = {
      kind: 'product',
      title: name,
      subtitle: tagline,
      image_url: (image as Json).url,
      route,
      price: price_from,
    }
    return { texts: searchTextsOf(product), item }
  })

  const gameHit = (game: Game, subtitle: string, store: string, summaryOf: typeof steamSummaryJson): Hit => {
    const { name, image, from } = summaryOf(game, gamePicture(files, game))
    const route = `/store/${store}/games/${game.slug}`
    const price = from ? money(Number(from)) : null
    return { texts: [wordsOf(game)], item: { kind: 'game', title: name, subtitle, image_url: image, route, price } }
  }
  const games = sampleGames.flatMap((game) => [
    ...(game.playStation ? [gameHit(game, 'اکانت قانونی پلی‌استیشن', 'playstation', playStationSummaryJson)] : []),
    ...(game.steam && !game.steam.isUnlisted ? [gameHit(game, 'گیفت و سی‌دی‌کی استیم', 'steam', steamSummaryJson)] : []),
  ])
  return { products, games }
}

export const searchRoutes: Feature = ({ files, findableTools }) => {
  /** Collected for the first search: that takes a while. */
  let goods: ReturnType<typeof goodsIn> | undefined
  const toolHits = () => findableTools.map(({ title, subtitle, route }) => service(title, subtitle, 'sparkles', route))

  return newRoutes().get('/search/suggest', (c) => {
    const { q } = readQuery(c, { q: z.string() })
    goods ??= goodsIn(files)
    const { products, games } = goods
    const tools = toolHits()
    const hits = search([...products, ...games, ...services, ...tools, ...articles], q, ({ texts }) => texts)
    const group = (key: string, title: string, among: Hit[], most: number, more?: Json) => {
      const found = among.filter((hit) => hits.includes(hit))
      const items = found.slice(0, most).map(({ item }) => item)
      return { key, title, items, ...(found.length > most && { more }) }
    }
    const all = { route: q ? `/store/gift-cards?q=${encodeURIComponent(q)}` : '/store/gift-cards' }
    const allGames = { route: `/store/gaming/search?q=${encodeURIComponent(q)}` }
    const groups = [
      group('products', q ? 'محصولات' : 'پرطرفدارها', products, 5, all),
      group('games', 'بازی‌ها', q ? games : [], 6, allGames),
      group('services', 'خدمات', services, 6),
      group('ai_tools', 'ابزارهای هوش مصنوعی', q ? tools : [], 4, { route: '/ai/tools' }),
      group('articles', 'راهنما', articles, 3),
    ]
    return ok(c, { groups: groups.filter(({ items }) => items.length > 0) })
  })
}
