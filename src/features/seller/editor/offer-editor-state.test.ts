import { expect, test } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { Navigator } from '#core/navigation/navigator.ts'
import { OfferEditorState } from './offer-editor-state.ts'
import { OfferFormData } from './offer-form-data.ts'

test('an offer whose answer got lost is changed by the next try, not published twice', async () => {
  const offer = { id: 'ofr1', product: { title: 'کارت Apple' }, status: { key: 'pending_review' } }
  const server = new FakeServer()
    .on('POST /market/seller/offers', refuseWith('SERVER_ERROR', 500))
    .on('GET /market/seller/offers', answerWith({ offers: [offer] }))
    .on('GET /market/seller/offers/ofr1', answerWith({ offer }))
    .on('POST /market/seller/offers/ofr1', answerWith({ offer }))
  const formData = OfferFormData.fromJson({ categories: [{ slug: 'cards', allowed: true }] })
  const navigator = new Navigator({
    routes: [{ path: '/home', build: () => null }],
    notFound: () => null,
    home: '/home',
  })
  const editor = new OfferEditorState(testContainer(server), navigator, { formData, offer: null, pageId: 7 })
  editor.open()
  editor.chooseCategory(formData.categories[0]!)
  editor.write('title', 'کارت Apple')
  editor.write('price', '100,000')
  await editor.save()
  editor.write('price', '90,000')
  await editor.save()
  expect(server.received('POST /market/seller/offers')).toHaveLength(1)
  expect(server.received('POST /market/seller/offers/ofr1')[0]?.body).toMatchObject({ price_toman: '90,000' })
})
