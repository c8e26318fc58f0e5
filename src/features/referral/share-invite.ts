/*
 * Lets the user copy an invitation, open it in a messenger or hand it to the share sheet, and
 * counts each of these for analytics and for the referral server. Copying is counted up front,
 * sharing only after it went through. The toasts shown here come after a wait, so they appear only
 * if the page that started the action is still open.
 */
import { analyticsProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { withoutDirectionMarks } from '#platform/direction-marks.ts'
import { openExternalUrl } from '#platform/external-browser.ts'
import { shareSheet } from '#platform/share-sheet.ts'
import { ClipboardCopier } from '#ui/overlays/clipboard-copier.ts'
import { currentPage } from '#ui/overlays/current-page.ts'
import { showToast } from '#ui/overlays/toast.ts'
import { referralRepositoryProvider } from './providers.ts'
import type { ReferralChannel, ReferralEvent } from './referral-repository.ts'
import type { ReferralSummary } from './referral-summary.ts'

type Invitation = Pick<ReferralSummary, 'link' | 'shareText'>

const referralShareMessage = ({ link, shareText }: Invitation) => (shareText ? `${shareText} ${link}` : link)

/**
 * Escaping keeps a link with its own query in one piece: "a&b" becomes "a%26b" and can't start a
 * new parameter.
 */
const encode = (text: string) => encodeURIComponent(withoutDirectionMarks(text))

/**
 * Telegram takes the link and the text as two parameters, so they aren't joined here as they are
 * for WhatsApp.
 */
export const telegramShareAddress = ({ link, shareText }: Invitation) =>
  `https://t.me/share/url?url=${encode(link)}&text=${encode(shareText)}`

export const whatsappShareAddress = (invitation: Invitation) =>
  `https://wa.me/?text=${encode(referralShareMessage(invitation))}`

/**
 * Analytics gets one event name for copies and shares alike, told apart by the source; only the
 * server learns which event it was. The post isn't awaited, and recordEvent catches its own
 * failure, so nothing is left unhandled.
 */
function recordReferralAction(container: Container, event: ReferralEvent, channel: ReferralChannel) {
  container.read(analyticsProvider).track('referral_shared', { source: channel, feature: 'referral' })
  void container.read(referralRepositoryProvider).recordEvent(event, channel)
}

interface CopiedValue {
  text: string
  message: string
  channel?: ReferralChannel
}

export async function copyReferralValue(container: Container, { text, message, channel = 'copy' }: CopiedValue) {
  // Comes before the copying, so a copy that fails is counted too.
  recordReferralAction(container, 'invite_link_copied', channel)
  await ClipboardCopier.copy(text, { message })
}

/** Hands the invitation to one of the two messengers. */
export async function openShareAddress(container: Container, channel: 'telegram' | 'whatsapp', address: string) {
  // Taken before the wait, because by the time the messenger answers another page may be the
  // current one.
  const page = currentPage()
  if (await openExternalUrl(address)) recordReferralAction(container, 'invite_shared', channel)
  else if (page.isOpen()) {
    const missing =
      channel === 'telegram' ? copyText('تلگرام روی گوشی پیدا نشد.') : copyText('واتساپ روی گوشی پیدا نشد.')
    showToast(missing, 'warning')
  }
}

export async function shareInviteNatively(container: Container, invitation: Invitation) {
  const page = currentPage()
  const title = copyText('دعوت به وارنلو')
  try {
    const outcome = await shareSheet.share({ title, text: referralShareMessage(invitation) })
    // Everything but a dismissal counts as a share, also the outcome 'copied', which gets a toast
    // of its own below.
    if (outcome !== 'dismissed') recordReferralAction(container, 'invite_shared', 'native')
    if (outcome === 'copied' && page.isOpen()) showToast(copyText('لینک دعوت کپی شد'), 'success')
  } catch {
    if (page.isOpen()) showToast(copyText('اشتراک‌گذاری باز نشد؛ لینک را کپی کنید.'), 'warning')
  }
}
