import { expect, test } from 'vitest'
import { AiAccountSummary, hasNoAiCredit } from './ai-account-summary.ts'

test('an empty answer is an account without credits, in which one can chat', () => {
  expect(AiAccountSummary.fromJson({})).toMatchObject({
    credits: { total: '0', totalLabel: '0' },
    subscription: null,
    nextSubscriptions: [],
    freePlan: null,
    reasoning: { enabled: false, options: [] },
    defaults: { selection: 'mode:auto', maxPromptCharacters: 12_000 },
    allModelsNote: null,
  })
})

test.each([
  [{ total: '1250.5000', total_label: 'x' }, '1,250', false],
  [{ total: '0.0000' }, '0', true],
  [{ total: 'نامحدود', total_label: 'نامحدود' }, 'نامحدود', true],
])('the credits %j show as "%s"; none left: %s', (credits, label, isNone) => {
  const { credits: balance } = AiAccountSummary.fromJson({ credits })
  expect([balance.totalLabel, hasNoAiCredit(balance)]).toEqual([label, isNone])
})

test('highlights are trimmed, and blank ones left out', () => {
  const { freePlan } = AiAccountSummary.fromJson({ free_plan: { highlights: [' الف ', '', '  ', 'تا Full HD'] } })
  expect(freePlan?.highlights).toEqual(['الف', 'تا \u2066Full HD\u2069'])
})

test('reasoning modes in another shape make the answer unreadable rather than wrong', () => {
  const read = (by_selection: unknown) => AiAccountSummary.fromJson({ reasoning: { by_selection } }).reasoning
  expect([...read({ 'mode:auto': ['auto', 1], x: null }).modesBySelection]).toEqual([
    ['mode:auto', ['auto', '1']],
    ['x', []],
  ])
  for (const odd of ['auto', { x: 'auto' }]) expect(() => read(odd)).toThrow('by_selection')
})
