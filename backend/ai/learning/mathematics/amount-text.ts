import type Fraction from 'fraction.js'
import { persianDigits } from '#backend/core/digits.ts'
import { decimalsOf } from './tex.ts'

/** "30000.5" as «۳۰٬۰۰۰٫۵» */
export function persianNumber(value: number | string): string {
  const [whole = '', places] = String(value).split('.')
  const grouped = whole.replace(/\B(?=(?:\d{3})+$)/g, '٬')
  return persianDigits(places ? `${grouped}٫${places}` : grouped).replace('-', '−')
}

/** A result with what it is measured in: «۳۰٬۰۰۰ تومان». */
export function amountText(value: Fraction, unit: string): string {
  const decimals = decimalsOf(value)
  const places = value.abs().gt(1000) ? 0 : 3
  const number = decimals
    ? persianNumber(Number(decimals))
    : `حدود ${persianNumber(Number(value.valueOf().toFixed(places)))}`
  return [number, unit, unit === 'ساعت' && value.d > 1n && inMinutes(value)].filter(Boolean).join(' ')
}

/** «(۱ ساعت و ۱۲ دقیقه)» */
function inMinutes(hours: Fraction): string {
  const minutes = Math.round(hours.valueOf() * 60)
  if (Math.abs(minutes / 60 - hours.valueOf()) > 1e-9) return ''
  const whole = Math.floor(minutes / 60)
  return `(${[whole && `${persianDigits(whole)} ساعت`, `${persianDigits(minutes % 60)} دقیقه`].filter(Boolean).join(' و ')})`
}
