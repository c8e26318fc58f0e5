/*
 * Checks how loosely shaped answers of the server become a game and a catalogue. The first two
 * tests parse plain objects directly; the last goes through the repository and a fake server.
 */
import { expect, test } from 'vitest'
import { answerWith, FakeServer, testContainer } from '#core/api/fake-server.ts'
import { gamesRepositoryProvider } from '../providers.ts'
import { PsGame } from './ps-game.ts'
import { PsCatalogue, PsGameSummary } from './ps-game-summary.ts'

test('a game is read from whatever the server left out or named otherwise', () => {
  const { editions, faqs, capacityTerms, capacityInfo } = PsGame.fromJson({
    editions: [
      {
        name: 'کامل',
        capacities: [
          { capacity: '', label: 'بی‌نام' },
          { capacity: 'c1', label: 'یک', feature_list: [], features: ['آفلاین'] },
        ],
      },
    ],
    faqs: [{ question: 'چطور؟', answer: 'این‌طور.' }, { a: 'پاسخ بی‌پرسش' }],
    capacity_terms: { c1: { items: [] }, c2: 'x' },
    capacity_info: { cards: { c1: 3, c2: {} }, comparison: [{ cells: { c1: 3, c2: null } }] },
  })
  // The edition has no label of its own and takes its name; the capacity has no buy_label and
  // takes its label.
  expect(editions[0]).toMatchObject({ label: 'کامل', capacities: [{ capacity: 'c1', buyLabel: 'یک' }] })
  // Two capacities went in; the one with the empty key is filtered out.
  expect(editions[0]!.capacities).toHaveLength(1)
  // An empty feature_list counts as a missing one, so the plain texts in features are used, with
  // an empty key and icon.
  expect(editions[0]!.capacities[0]!.features).toEqual([{ key: '', icon: '', text: 'آفلاین' }])
  expect(faqs).toEqual([{ question: 'چطور؟', answer: 'این‌طور.' }])
  // The terms of c2 are a string and not a map, so they are skipped.
  expect([...capacityTerms.keys()]).toEqual(['c1'])
  // Card c1 is a number and is skipped whole; c2 is a map but holds neither a blurb nor a badge.
  expect([capacityInfo.blurbs.size, capacityInfo.badges.size]).toEqual([0, 0])
  // The number 3 is read as text between two directional isolate marks, and null stays null.
  expect([...capacityInfo.comparison[0]!.cells.values()]).toEqual(['\u20663\u2069', null])
})

test('one game in capacities tells that the shop sells them', () => {
  const games = [{ capacity: true }, {}].map((json) => PsGameSummary.fromJson(json))
  expect(PsCatalogue.fromJson({ capacity_mode: false }, games).capacityMode).toBe(true)
  // Without the first game, none is sold in capacities and the flag is missing too.
  expect(PsCatalogue.fromJson({}, games.slice(1)).capacityMode).toBe(false)
})

test('what holds for the whole shop may come with the list or beside it', async () => {
  const beside = {
    capacity_mode: false,
    capacities: [{ key: 'c1', label: 'یک' }],
    capacity_guide_url: 'https://guide/',
  }
  // Both parts carry capacity_mode; the expected true is the first part's, while the filters and
  // the guide come from the second.
  const server = new FakeServer().on('GET /games/playstation', answerWith({ capacity_mode: true }, beside))
  const { catalogue } = await testContainer(server).read(gamesRepositoryProvider).fetchPlayStationGames()
  expect(catalogue).toEqual({
    capacityMode: true,
    capacityFilters: [{ key: 'c1', label: 'یک' }],
    guideUrl: 'https://guide/',
  })
})
