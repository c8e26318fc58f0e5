import type { Backend } from '#backend/parts.ts'
import type { SampleOrders } from './orders.ts'

export function addSampleDisputes({ clock, market }: Backend, { disputed, partlyRefunded }: SampleOrders): void {
  const at = (hoursAgo: number) => clock.iso(-hoursAgo * 3600)
  const { buyer } = disputed

  const open = market.disputes.take(disputed, { reason: 'used_code', unitIds: [] }, at(18))
  for (const unit of disputed.units) unit.status = 'disputed'
  const isUsed = 'کلید را که زدم نوشت روی رایانهٔ دیگری فعال شده است. پشتیبانی مایکروسافت هم همین را گفت.'
  open.thread.add({ author: 'buyer', from: buyer, body: isUsed, at: at(18) })
  open.thread.add({ author: 'system', body: 'سهم فروشنده تا روشن شدن نتیجه مسدود شد.', at: at(18) })
  open.thread.add({
    author: 'seller',
    body: 'سلام، از پخش‌کننده پیگیری می‌کنم. لطفاً عکسی از پیام خطا بفرستید.',
    at: at(15),
  })
  open.thread.add({
    author: 'staff',
    body: 'پرونده را دیدیم. اگر تا پایان مهلت پاسخ قطعی نرسد، مبلغ به کیف پول خریدار برمی‌گردد.',
    at: at(6),
  })

  const closed = market.disputes.take(
    partlyRefunded,
    { reason: 'invalid_code', unitIds: [partlyRefunded.units[0]!.id] },
    at(214),
  )
  closed.status = 'refunded'
  closed.thread.add({
    author: 'buyer',
    from: buyer,
    body: 'یکی از سه کد خطای نامعتبر می‌دهد، دو تای دیگر درست است.',
    at: at(214),
  })
  closed.thread.add({ author: 'staff', body: 'حق با خریدار بود. مبلغ آن یک کد به کیف پول خریدار برگشت.', at: at(211) })
}
