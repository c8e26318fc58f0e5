/*
 * Checks the files as they stand in the form: cleaned names, types taken from the ending, and no
 * files at all when one cannot be read.
 */
import { expect, test } from 'vitest'
import { appendFilesField } from './files-field.ts'

test('files go out under clean names with their types', async () => {
  const form = new FormData()
  await appendFilesField(form, 'files[]', [new File(['a'], '\u2068فاکتور.pdf\u2069'), new File(['b'], 'scan.PNG')])
  const sent = form.getAll('files[]') as File[]
  expect(sent.map(({ name, type }) => [name, type])).toEqual([
    ['فاکتور.pdf', 'application/pdf'],
    ['scan.PNG', 'image/png'],
  ])
})

test('a file that has vanished from the phone stops the sending', async () => {
  const vanished = new File(['a'], 'a.pdf')
  vanished.arrayBuffer = () => Promise.reject(new DOMException('gone', 'NotFoundError'))
  const form = new FormData()
  const adding = appendFilesField(form, 'document', [new File(['b'], 'b.pdf'), vanished])
  await expect(adding).rejects.toMatchObject({ name: 'ApiException', message: 'فایل خوانده نشد.' })
  // b.pdf could be read, yet it is not in the form either: nothing is added until every file has
  // been read.
  expect([...form]).toEqual([])
})
