/*
 * Answers one request with a fixed menu: a single group for gamers, made of three sections whose
 * links point to gift card pages. The menu is built once when the module loads.
 */
import { ok } from '#backend/core/answers.ts'
import { newRoutes } from '#backend/core/api.ts'

/**
 * Links carry an address and no title, so the slug is all that tells them apart; a misspelt one
 * still makes a link.
 */
const section = (key: string, title: string, slugs: string[]) => ({
  key,
  title,
  links: slugs.map((slug) => ({ url: `https://varnelo.example/gift-cards/${slug}` })),
})

const gaming = {
  key: 'gaming',
  title: 'گیمینگ',
  sections: [
    section('gift-cards', 'گیفت کارت بازی', [
      'playstation',
      'steam',
      'xbox',
      'nintendo',
      'roblox',
      'valorant',
      'fortnite',
      'razer-gold',
      'minecraft',
      'battlenet',
      'league-of-legends',
      'call-of-duty',
    ]),
    section('game-credit', 'شارژ بازی', [
      'pubg-mobile',
      'free-fire',
      'clash-of-clans',
      'mobile-legends',
      'genshin-impact',
      'brawl-stars',
      'clash-royale',
      'fc-mobile',
      'cod-mobile',
      'honkai-star-rail',
    ]),
    section('memberships', 'اشتراک بازی', ['ps-plus', 'game-pass', 'ea-play', 'discord-nitro']),
  ],
}

/** How the web site arranges its menus; the application takes the goods for gamers from there. */
export const navigationRoutes = () => newRoutes().get('/navigation', (c) => ok(c, { groups: [gaming] }))
