import { expect, test } from 'vitest'
import type { Json } from '#backend/core/answers.ts'
import { openMarketing } from './open-marketing.ts'

test('there is always exactly one default brand, and never more than five', async () => {
  const { call } = await openMarketing('09351112244')
  const defaults = async () => {
    const { data } = await call('GET', '/ai/brand-profiles')
    return data.profiles.flatMap(({ name, is_default }: Json) => (is_default ? [name] : []))
  }
  const add = (name: string, rest: Json = {}) =>
    call('POST', '/ai/brand-profiles', { name, is_default: false, ...rest })
  const { data: first } = await add('یک')
  expect(await defaults()).toEqual(['یک'])
  const { data: second } = await add('دو', { is_default: true, brand_voice: 'formal' })
  expect(second.profile).toMatchObject({ is_default: true, brand_voice_label: 'رسمی و محترمانه' })
  await call('PATCH', `/ai/brand-profiles/${second.profile.id}`, { is_default: false })
  expect(await defaults()).toEqual(['دو'])
  await call('DELETE', `/ai/brand-profiles/${second.profile.id}`)
  expect(await defaults()).toEqual(['یک'])
  for (const name of ['سه', 'چهار', 'پنج', 'شش']) expect((await add(name)).status).toBe(200)
  expect((await add('هفت')).status).toBe(409)
  expect(await call('PATCH', `/ai/brand-profiles/${first.profile.id}`, { website: 'سایت من' })).toMatchObject({
    status: 422,
    errors: { website: [expect.any(String)] },
  })
})
