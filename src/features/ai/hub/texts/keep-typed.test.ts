import { expect, test } from 'vitest'
import { editedOver, keepTyped } from './keep-typed.ts'

test.each([
  ['stays while the server has what it had', 'mine', [], 'old', 'mine'],
  ['stays when an earlier word of it has arrived', 'mine', ['mi'], 'mi', 'mine'],
  ['gives way where somebody else has written', 'mine', ['mi'], 'theirs', 'theirs'],
  ['follows the server where nothing was typed', 'old', [], 'theirs', 'theirs'],
])('a field %s', (_, typed, sent, now, shown) => {
  const before = { title: 'old' }
  const server = { before, sent: sent.map((title) => ({ title })), now: { title: now, added: 'new' } }
  expect(keepTyped({ title: typed }, server)).toEqual({ title: shown, added: 'new' })
})

test('an edited form takes over what somebody else has changed in its other fields', () => {
  const opened = { title: 'old', notes: 'old', points: 'old' }
  const latest = { title: 'theirs', notes: 'theirs', points: 'old' }
  expect(editedOver(latest, { opened, edited: { ...opened, title: 'mine', points: 'mine' } })).toEqual({
    title: 'mine',
    notes: 'theirs',
    points: 'mine',
  })
})
