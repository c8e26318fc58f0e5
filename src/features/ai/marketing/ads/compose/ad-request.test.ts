/*
 * Checks when an ad form is refused, how a handed-over text is shortened and which fields end up
 * in the request. The functions are called directly with plain objects, so neither a server nor a
 * screen takes part.
 */
import { expect, test } from 'vitest'
import { noAdCopySettings, settingsCount } from './ad-copy-settings.ts'
import { type AdForm, adProblem, adRequest, fittingWords } from './ad-request.ts'

const empty: AdForm = { text: ' ', settings: noAdCopySettings }
const product = { ref: 'catalog:apple-gift-card', name: 'اپل', typeLabel: '' }

test('an ad needs a text or a product; guests may sign in for a longer one', () => {
  // The results are compared by position with the expected codes. Four emoji between spaces pass a
  // limit of 4, though they take eight UTF-16 units, and a limit of 0 lets any length through.
  const codes = [
    adProblem(empty, 4, false),
    adProblem({ ...empty, product }, 4, false),
    adProblem({ ...empty, text: ' 😀😀😀😀 ' }, 4, false),
    adProblem({ ...empty, text: '12345' }, 4, false),
    adProblem({ ...empty, text: '12345' }, 4, true),
    adProblem({ ...empty, text: '12345' }, 0, true),
  ].map((problem) => problem?.code)
  expect(codes).toEqual(['validation', undefined, undefined, 'validation', 'sign_in', undefined])
  expect(adProblem({ ...empty, text: '12345' }, 4, true)?.text).toBe(
    'متن بیشتر از 4 نویسه است. برای متن بلندتر وارد شوید.',
  )
})

// In the first row, ten characters end two letters into the last word, so that stump goes together
// with the space before it.
test.each([
  ['کیف چرم دست‌دوز', 10, 'کیف چرم'],
  ['کیف\nچرم', 8, 'کیف\nچرم'],
  ['کیف چرم', 0, 'کیف چرم'],
])('of %j a field for %d characters takes whole words', (text, most, fitting) => {
  expect(fittingWords(text, most)).toBe(fitting)
})

test('only what was said is sent, lists point by point', () => {
  expect(adRequest({ ...empty, product }, 'run1234567')).toEqual({
    action: 'generate',
    product_ref: 'apple-gift-card',
    source_run: 'run1234567',
  })
  const settings = {
    ...noAdCopySettings,
    length: 'short',
    language: undefined,
    audience: '  ',
    offer: ' ۲۰ درصد ',
    mustInclude: 'ارسال رایگان، ضمانت\n\nتا جمعه,',
  }
  expect(adRequest({ text: ' کیف ', channel: 'sms', settings })).toEqual({
    action: 'generate',
    text: 'کیف',
    channel: 'sms',
    length: 'short',
    offer: '۲۰ درصد',
    must_include: ['ارسال رایگان', 'ضمانت', 'تا جمعه'],
  })
  // Length, offer and mustInclude count; the blank audience and the undefined language don't. A
  // list counts once, however many points it has.
  expect(settingsCount(settings)).toBe(3)
})
