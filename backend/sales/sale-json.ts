/*
 * Turns a sale into the JSON that the application shows. The status picks the wording and whether
 * to ask again, while the progress steps are worked out mainly from the times recorded on the
 * sale. Bank details leave only as a masked hint and a bank's name.
 */
import type { Json } from '#backend/core/answers.ts'
import { cardBanks, ibanBanks } from '#backend/core/banks.ts'
import { money } from '#backend/core/money.ts'
import type { Receipt, Sale, SaleStatus } from './sales.ts'

const statuses: Record<SaleStatus, [label: string, tone: string, description: string | null]> = {
  verifying: ['در حال بررسی کد', 'warning', 'کد شما در صف بررسی است؛ نتیجه را همین‌جا می‌بینید.'],
  awaiting_payout: ['در انتظار واریز', 'info', 'کد تأیید شد و مبلغ در نخستین چرخهٔ پایا به حساب شما واریز می‌شود.'],
  paid: ['پرداخت شد', 'success', null],
  rejected: ['رد شد', 'danger', null],
  cancelled: ['لغو شد', 'neutral', 'این درخواست پیش از بررسی کد لغو شد.'],
}

/** How soon the application should ask again; nothing will change after the others. */
const pollSeconds: Partial<Record<SaleStatus, number>> = { verifying: 5, awaiting_payout: 10 }

export function saleJson(sale: Sale): Json {
  const { id, offer, receipt, status, createdAt, settledAt, reference, rejection } = sale
  const [label, tone, description] = statuses[status]
  // Undefined once a sale is paid, rejected or cancelled; the field is then left out altogether,
  // not sent as null.
  const poll = pollSeconds[status]
  // `offer.total` is what the seller receives, with the fee already taken off, so the subtotal
  // adds it back: a total of 950 and a fee of 50 give 1000.
  return {
    id,
    product: offer.name,
    quantity: offer.amount,
    face_currency: offer.currency,
    unit_price: money(offer.unitPrice),
    subtotal: money(offer.total + offer.fee),
    fee: money(offer.fee),
    payout: money(offer.total),
    receipt_method: receipt.method,
    receipt_label: receiptLabel(receipt),
    account: receipt.method === 'bank' ? { hint: hintOf(receipt), bank: bankOf(receipt) } : null,
    payout_reference: reference ?? null,
    status: { key: status, label, tone, description },
    rejection_reason: rejection ?? null,
    steps: stepsOf(sale),
    created_at: createdAt,
    settled_at: settledAt ?? null,
    ...(poll !== undefined && { poll_after_seconds: poll }),
    web_url: `https://varnelo.example/account/sales/${id}`,
  }
}

const receiptLabel = ({ method }: Receipt) => (method === 'bank' ? 'واریز به حساب بانکی' : 'کیف پول وارنلو')

/**
 * Awaiting payout gives done, done, current. A sale rejected with neither time set gives done,
 * failed, pending.
 */
function stepsOf({ status, receipt, createdAt, verifiedAt, settledAt }: Sale): Json[] {
  const hasFailed = status === 'rejected' || status === 'cancelled'
  // A recorded time comes first, so a step once verified stays done whatever the status says
  // later.
  const verified = verifiedAt ? 'done' : hasFailed ? 'failed' : 'current'
  const paid = settledAt ? 'done' : verifiedAt ? 'current' : 'pending'
  return [
    { key: 'submitted', label: 'ثبت درخواست فروش', state: 'done', at: createdAt },
    {
      key: 'verified',
      label: 'بررسی و تأیید کد',
      state: verified,
      at: verifiedAt ?? null,
      description: verified === 'current' ? 'معمولاً کمتر از 10 دقیقه طول می‌کشد.' : null,
    },
    {
      key: 'paid',
      label: receipt.method === 'bank' ? 'واریز به حساب بانکی' : 'واریز به کیف پول',
      state: paid,
      at: settledAt ?? null,
    },
  ]
}

/**
 * An IBAN shows its last four characters, a card its first and last four, such as "1234 ••••
 * 3456". With both, they are joined by a slash; a missing one is filtered out.
 */
function hintOf({ iban, card }: Receipt): string {
  const hints = [iban && `IR•• •••• ${iban.slice(-4)}`, card && `${card.slice(0, 4)} •••• ${card.slice(-4)}`]
  return hints.filter(Boolean).join(' / ')
}

/**
 * The IBAN is preferred when there are both. Without one a card must be present, so this is called
 * only for bank receipts.
 */
function bankOf({ iban, card }: Receipt): string | null {
  // In an IBAN the bank's code follows the two letters of the country and two check digits, hence
  // 4 to 7; a card begins with its issuer's six digits. An unknown code gives null.
  const name = iban
    ? new Map(Object.entries(ibanBanks)).get(iban.slice(4, 7))
    : new Map(Object.entries(cardBanks)).get(card!.slice(0, 6))
  return name ?? null
}
