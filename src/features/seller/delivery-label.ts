import { copyText } from '#core/theme/copy-text.ts'

/** How a seller promised to deliver: to the minute, where buyers read a rounded time. */
export function deliveryLabel(type: string, etaMinutes: number | null): string {
  if (type === 'instant') return copyText('تحویل آنی')
  const byHand = copyText('تحویل دستی')
  if (etaMinutes === null || etaMinutes <= 0) return byHand
  const time = etaMinutes % 60 === 0 ? `${etaMinutes / 60} ${copyText('ساعت')}` : `${etaMinutes} ${copyText('دقیقه')}`
  return `${byHand} (${copyText('حدود')} ${time})`
}
