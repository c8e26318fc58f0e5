import { expect, test } from 'vitest'
import { appendFilesField } from './files-field.ts'

test('files go out under clean names with their types', () => {
  const form = new FormData()
  appendFilesField(form, [new File(['a'], '\u2068فاکتور.pdf\u2069'), new File(['b'], 'scan.PNG')])
  const sent = form.getAll('files[]') as File[]
  expect(sent.map(({ name, type }) => [name, type])).toEqual([
    ['فاکتور.pdf', 'application/pdf'],
    ['scan.PNG', 'image/png'],
  ])
})
