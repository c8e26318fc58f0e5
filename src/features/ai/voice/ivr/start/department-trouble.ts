import { copyText } from '#core/theme/copy-text.ts'
import { normalizeDigits } from '#ui/format/digits.ts'
import type { IvrDepartment } from '../records/ivr-project.ts'

/** Why callers would not reach all that stands in the form; nothing where they do. */
export function departmentTrouble(departments: readonly IvrDepartment[], operatorKey: string): string | undefined {
  const places = [...departments.filter(({ name }) => name.trim()), { name: copyText('اپراتور'), key: operatorKey }]
  const reached = new Map<string, string>()
  for (const { name, key: typed } of places) {
    const key = normalizeDigits(typed).trim()
    const other = reached.get(key)
    if (key && other)
      return copyText('عدد {n} هم برای «{a}» است و هم برای «{b}»؛ یکی را عوض کنید.', { n: key, a: other, b: name })
    reached.set(key, name)
  }
  const silent = departments.find(({ name, key }) => name.trim() && !key.trim())
  return silent && copyText('«{x}» عددی ندارد و در پیام نمی‌آید.', { x: silent.name })
}
