/*
 * Lists the goods whose pictures are bundled, with the kind, title and hue that each picture is
 * drawn from, and gives the address for a slug. The address is only a key here: bundled files are
 * named after its SHA-1 hash, so a change to its form, or to a slug, calls for renamed files. A
 * slug outside the list gives undefined, which lets callers fall back to another picture.
 */
import type { ProductPictureOptions } from './product-picture.ts'

/** The best-known goods. Their pictures come with the application, which never asks the network for them. */
export const cataloguePictures = new Map<string, ProductPictureOptions>([
  ...products('gift_card', {
    'apple-gift-card': ['Apple', 335],
    'google-play': ['Google Play', 140],
    steam: ['Steam', 196],
    playstation: ['PlayStation', 222],
    xbox: ['Xbox', 128],
    nintendo: ['Nintendo', 2],
    amazon: ['Amazon', 32],
    'razer-gold': ['Razer Gold', 92],
    roblox: ['Roblox', 12],
    valorant: ['Valorant', 350],
    fortnite: ['Fortnite', 275],
    'league-of-legends': ['LoL', 195],
    minecraft: ['Minecraft', 105],
    'call-of-duty': ['COD Points', 75],
    battlenet: ['Battle.net', 205],
    visa: ['Visa', 230],
    binance: ['USDT', 165],
  }),
  ...products('top_up', {
    'pubg-mobile': ['PUBG UC', 42],
    'free-fire': ['Free Fire', 22],
    'telegram-stars': ['Telegram Stars', 46],
  }),
  ...products('subscription', {
    'telegram-premium': ['Telegram Premium', 200],
    spotify: ['Spotify', 145],
    netflix: ['Netflix', 0],
    'youtube-premium': ['YouTube Premium', 352],
    chatgpt: ['ChatGPT Plus', 165],
    claude: ['Claude Pro', 20],
    gemini: ['Gemini', 225],
    midjourney: ['Midjourney', 260],
    canva: ['Canva Pro', 188],
    'adobe-creative-cloud': ['Adobe CC', 5],
    'microsoft-365': ['Microsoft 365', 210],
    'ea-play': ['EA Play', 355],
    'discord-nitro': ['Discord Nitro', 238],
    'apple-music': ['Apple Music', 345],
    duolingo: ['Duolingo', 100],
    coursera: ['Coursera', 218],
    linkedin: ['LinkedIn', 208],
  }),
])

/** The address of a product's picture, for those that come with the application. */
export const cataloguePicture = (slug: string): string | undefined =>
  cataloguePictures.has(slug) ? `https://varnelo.example/media/catalog/${slug}.webp` : undefined

/**
 * Turns the short lists into map entries: `steam` becomes the slug with kind "gift_card", title
 * "Steam" and hue 196. It has to stay a function declaration, because the map above calls it while
 * the module loads, before a `const` down here would have its value.
 */
function products(kind: ProductPictureOptions['kind'], list: Record<string, [title: string, hue: number]>) {
  return Object.entries(list).map(([slug, [title, hue]]) => [slug, { kind, title, hue }] as const)
}
