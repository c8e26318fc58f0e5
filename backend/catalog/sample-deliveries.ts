import type { DeliveredGoods } from '#backend/core/orders.ts'

/** What orders deliver, one of each kind. */
export const sampleDeliveries = {
  codeWithPin: {
    instruction: 'کد را در بخش Redeem حساب خود وارد کنید.',
    content: {
      kind: 'codes',
      codes: [{ code: 'XK7M-42QD-9RTL-VB3N', pin: '4821', serial: 'SN-60418827' }],
      details: 'این کد فقط در حساب‌های منطقهٔ آمریکا فعال می‌شود.',
    },
  },
  threeCodes: {
    content: {
      kind: 'codes',
      codes: [{ code: 'H3TGV-9KQ2M-7XWPL' }, { code: 'B6RNC-4JDZ8-1YFTE' }, { code: 'P9SLA-5MVK3-8UQHO' }],
    },
  },
  card: {
    content: {
      kind: 'card',
      card: { holder: 'NILOUFAR ROSTAMI', number: '4111 1111 1111 1111', last4: '1111', expiry: '09/28', cvv: '737' },
    },
  },
  recipient: { content: { kind: 'recipient', recipient: '@niloufar_r' } },
  done: { content: { kind: 'done', details: null } },
  siteOnly: { content: { kind: 'site_only' } },
} satisfies Record<string, DeliveredGoods>
