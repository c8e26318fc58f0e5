/*
 * Drives OfferEditorState against a scripted server and checks what must survive between two
 * tries, two openings of the form or a tap and its undo. The publishing tests go through
 * publishTwice, which loses the first answer and saves again at another price; what the server
 * then received shows whether an offer was changed or created anew. The draft tests open two
 * editors over one container, since that is where typed values outlive an editor. The undo test
 * compares whole states before a change and after the toast's action.
 */
import { expect, test } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { Navigator } from '#core/navigation/navigator.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { SellerOffer } from '../seller-offer.ts'
import { OfferEditorState } from './offer-editor-state.ts'
import { OfferFormData } from './offer-form-data.ts'

const offerJson = (id: string, toman: string) => ({
  id,
  product: { title: 'کارت Apple' },
  price: { toman, irr: '0' },
  status: { key: 'pending_review' },
})

const navigator = new Navigator({
  routes: [{ path: '/home', build: () => null }],
  notFound: () => null,
  home: '/home',
})

/**
 * Two categories, because the undo test needs a second one to switch to; choosing the same slug
 * again does nothing.
 */
const formData = OfferFormData.fromJson({
  categories: ['cards', 'games'].map((slug) => ({ slug, allowed: true })),
})

/**
 * It has the title and price of the first try, so that only its id tells it apart from the offer
 * that got lost.
 */
const old = offerJson('old', '100,000')

interface TwoTries {
  earlier: readonly ReturnType<typeof offerJson>[]
  later: readonly ReturnType<typeof offerJson>[]
  /** The page was left before the first one failed, and opened again. */
  isReopened?: boolean
}

/** Publishes an offer to which no answer comes, and tries once more with another price. */
async function publishTwice({ earlier, later, isReopened = false }: TwoTries) {
  // The first one arrives only after the page has looked for it.
  const lists = [earlier, earlier, later]
  // Creating always fails with a 500, even on the second try, so the tests count requests and
  // don't wait for a success. Each read of the list takes the next entry; once all three are used
  // up, `later` is repeated.
  const server = new FakeServer()
    .on('POST /market/seller/offers', refuseWith('SERVER_ERROR', 500))
    .on('GET /market/seller/offers', () => answerWith({ offers: lists.shift() ?? later }))
  // An offer that the editor takes for the lost one is fetched by id and then updated, so both
  // routes have to answer for each candidate, the wrong one included.
  for (const offer of later) {
    server.on(`GET /market/seller/offers/${offer.id}`, answerWith({ offer }))
    server.on(`POST /market/seller/offers/${offer.id}`, answerWith({ offer }))
  }
  const container = testContainer(server)
  // Each call makes a new editor over the same container, as a second visit to the page does.
  const openEditor = () => {
    const opened = new OfferEditorState(container, navigator, { formData, offer: null, pageId: 7 })
    opened.open()
    return opened
  }
  let editor = openEditor()
  editor.chooseCategory(formData.categories[0]!)
  editor.write('title', 'کارت Apple')
  editor.write('price', '100,000')
  const saving = editor.save()
  // Closed while the first try is under way, so that its failure reaches an editor which is no
  // longer open. The record of that try has to be in the kept draft all the same.
  if (isReopened) editor.close()
  await saving
  if (isReopened) editor = openEditor()
  // Only the price is written again: title and category have to come from the draft. The price is
  // no part of what identifies a publication, so this still counts as the same offer.
  editor.write('price', '90,000')
  await editor.save()
  return server
}

test.each([{ isReopened: false }, { isReopened: true }])(
  'an offer whose answer got lost is changed by the next try, not published twice: %o',
  async ({ isReopened }) => {
    // `ofr1` shows up with the first price and was not in the list before the first try, so it is
    // taken for the lost offer and gets the 90,000.
    const server = await publishTwice({ earlier: [old], later: [old, offerJson('ofr1', '100,000')], isReopened })
    expect(server.received('POST /market/seller/offers')).toHaveLength(1)
    expect(server.received('POST /market/seller/offers/ofr1')[0]?.body).toMatchObject({ price_toman: '90,000' })
  },
)

test('an older offer of the same product at the same price is not taken for the one that got lost', async () => {
  // `old` is in the list from the start, so its id is in `earlier` and it is passed over. Nothing
  // else matches, and the second try creates again.
  const server = await publishTwice({ earlier: [old], later: [old] })
  expect(server.received('POST /market/seller/offers/old')).toHaveLength(0)
  expect(server.received('POST /market/seller/offers')).toHaveLength(2)
})

test('a half-filled offer is there again, in its category as that is now', () => {
  const container = testContainer()
  const open = (name: string) => {
    // Another object on each call, with the same slug but a new name. The last assertion uses
    // toBe, as the state has to hold the category of the form just opened and not the one that was
    // kept.
    const formData = OfferFormData.fromJson({ categories: [{ slug: 'cards', name }] })
    const editor = new OfferEditorState(container, navigator, { formData, offer: null, pageId: 7 })
    return { editor, category: formData.categories[0]! }
  }
  const { editor, category } = open('کارت')
  editor.chooseCategory(category)
  editor.write('title', 'کارت Apple')
  editor.setAttribute('form', 'text')
  const again = open('کارت هدیه')
  expect(again.editor.state).toMatchObject({ texts: { title: 'کارت Apple' }, attributes: new Map([['form', 'text']]) })
  expect(again.editor.state.category).toBe(again.category)
})

test('what was typed comes over the offer as it is now: a price that was changed elsewhere stays', () => {
  const container = testContainer()
  const open = (toman: string) => {
    const offer = SellerOffer.fromJson(offerJson('ofr1', toman))
    return new OfferEditorState(container, navigator, { formData: OfferFormData.fromJson({}), offer, pageId: 7 })
  }
  // Only the terms differ from the offer, so only they are kept. The second editor starts at
  // 150,000 and puts the terms over that.
  open('100,000').write('terms', 'فقط برای آمریکا')
  expect(open('150,000').state.texts).toMatchObject({ price: '150,000', terms: 'فقط برای آمریکا' })
})

test('a price that was changed on another phone while the form was open is not put back', async () => {
  // The server is at 150,000 while the form was opened at 100,000. Saving has to fetch first and
  // send the newer price, since the seller typed nothing there.
  const now = { offer: offerJson('ofr1', '150,000') }
  const server = new FakeServer()
    .on('GET /market/seller/offers/ofr1', answerWith(now))
    .on('POST /market/seller/offers/ofr1', answerWith(now))
  const offer = SellerOffer.fromJson(offerJson('ofr1', '100,000'))
  const input = { formData: OfferFormData.fromJson({}), offer, pageId: 7 }
  const editor = new OfferEditorState(testContainer(server), navigator, input)
  editor.open()
  editor.write('terms', 'فقط برای آمریکا')
  await editor.save()
  const [sent] = server.received('POST /market/seller/offers/ofr1')
  expect(sent?.body).toMatchObject({ price_toman: '150,000', terms: 'فقط برای آمریکا' })
})

test.each<[string, (editor: OfferEditorState) => void]>([
  ['step of the discount', (editor) => editor.removeTier(0)],
  ['category', (editor) => editor.chooseCategory(formData.categories[1]!)],
  ['product', (editor) => editor.dropProduct()],
])('what a tap on another %s takes away, the next one brings back', (_, change) => {
  const stopWatching = toastQueue.subscribe(() => {})
  const editor = new OfferEditorState(testContainer(), navigator, { formData, offer: null, pageId: 7 })
  editor.chooseCategory(formData.categories[0]!)
  editor.chooseProduct({ id: 'P1', title: 'کارت Apple', face: null, region: null })
  editor.setAttribute('guide', 'کد را در فروشگاه وارد کنید.')
  editor.addTier()
  editor.addTier()
  // Makes the first step unlike the blank second one, so that a step brought back in the wrong
  // place fails the comparison.
  editor.changeTier(0, { minQuantity: '10', percent: '5' })
  const before = editor.state
  change(editor)
  // Without this a change that did nothing would pass the test.
  expect(editor.state).not.toEqual(before)
  // The newest toast is the one that the change has just queued; its action is the undo.
  toastQueue.state.at(-1)!.action!.onPress()
  expect(editor.state).toEqual(before)
  stopWatching()
})
