import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { type CopyText, copyText } from '#core/theme/copy-text.ts'
import { normalizeCodeInput } from '#ui/format/digits.ts'

export const publicKeyType = 'utopia_public_key'

export const completePublicKey = (typed: string) => /^[0-9A-F]{64}$/.test(normalizeCodeInput(typed))

/** A text about such keys as it is shown: a line never ends within "A-F". */
export const keyText = (copyText: CopyText, text: string) => wrapLtrRuns(copyText(text)).replace('A-F', 'A-\u2060F')

/** What is wrong with a typed key, ready to be shown. */
export function publicKeyError(typed: string): string | null {
  if (completePublicKey(typed)) return null
  const isCardNumber = /^[0-9A-F]{16}$/.test(normalizeCodeInput(typed))
  return keyText(
    copyText,
    isCardNumber
      ? 'این شمارهٔ کارت است؛ کلید عمومی (Public Key) حساب را وارد کنید — ۶۴ نویسهٔ 0-9 و A-F.'
      : 'کلید عمومی (Public Key) حساب ۶۴ نویسه از 0-9 و A-F است؛ آن را کامل از پروفایل حساب خود کپی کنید.',
  )
}
