import { scaleNames, scales } from '#backend/ai/hub/figures.ts'
import { latinDigits, persianDigits } from '#backend/core/digits.ts'

/** What stands before a colon. Those in "8:00" and "https://" part nothing. */
export function pairOf(line: string): { label: string; text: string } {
  const at = line.search(/(?<![\d۰-۹])[:：](?!\/\/)|[:：](?![\d۰-۹/])/)
  return at > 0 ? { label: line.slice(0, at).trim(), text: line.slice(at + 1).trim() } : { label: '', text: line }
}

interface Amount {
  value: number
  /** How many of the unit one is, and what that is called: 1000 and «هزار» in «۳ هزار تومان». */
  scale: number
  scaleName: string
  unit: string
}

const digits = '\\d+(?:[,٬]\\d{3})*(?:[.٫/]\\d+)?'
const figure = `${digits}(?:\\s*(?:${scaleNames})(?!\\p{L}))?`
const amount = new RegExp(`^([-−+]?)\\s*([$€]?)\\s*(${figure}(?:\\s+و\\s+${figure})*)\\s*(\\D*)$`, 'iu')

/** A number with its unit and nothing else; null for a gap. */
export function amountOf(text: string): Amount | null | undefined {
  if (/^(?:[-–—]|\[?…\]?)?$/.test(text)) return null
  const [, sign = '', currency, figures, unit = ''] = amount.exec(latinDigits(text)) ?? []
  if (!figures) return undefined
  let last = 1
  const parts = figures.split(/\s+و\s+/).map((part) => {
    const [scaleName = ''] = /\p{L}+$/u.exec(part) ?? []
    const value = plainNumber(part)
    // «۴ میلیون و ۲۰۰» is short for «۴ میلیون و ۲۰۰ هزار».
    const scale = scales.get(scaleName.toLowerCase()) ?? (value < 1000 ? Math.max(1, last / 1000) : 1)
    last = scale
    return { value, scale, scaleName }
  })
  const value = parts.reduce((sum, { value, scale }) => sum + value * scale, 0)
  return {
    ...parts[0]!,
    value: /[-−]/.test(sign) ? -value : value,
    unit: currency || unit.trim().replace(/^(?:٪|درصد)$/, '%'),
  }
}

const plainNumber = (text: string) => Number.parseFloat(text.replace(/[,٬]/g, '').replace(/[٫/]/, '.'))

/** As a text in that language writes it. */
export const numberText = (value: number, inPersian: boolean): string =>
  inPersian ? persianDigits(value).replace('.', '٫') : String(value)
