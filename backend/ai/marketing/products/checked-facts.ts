import { claimsIn, withoutClaims } from '../text/claims.ts'
import type { ProductFacts } from '../text/description.ts'

export interface FactCheck {
  status: 'clean' | 'removed' | 'repaired'
  counts: Record<string, number>
  removed: { section: string; text: string; reasons: { key: string; label: string }[] }[]
  unsupported: { section: string; text: string; fix: string | null }[]
}

const notSaid = [{ key: 'not_said', label: 'در مشخصات نبود' }]

/** What a hasty writer would add to such a product though nobody has said so. */
const temptations: [RegExp, string][] = [
  [/چرم/, 'ضدآب و بادوام برای سال‌ها'],
  [/قهوه|چای/, 'انرژی یک روز کامل با یک فنجان'],
  [/عسل|زعفران|گیاهی/, 'درمان سرماخوردگی و بی‌خوابی'],
  [/کرم|ماسک|سرم|شامپو/, 'نتیجه از همان روز اول'],
  [/گیفت کارت|اشتراک|شماره مجازی|سرور/, 'بدون هیچ محدودیتی در همهٔ کشورها'],
]

/** The facts as they may be written, and what was done to them. */
export function checkFacts(facts: ProductFacts): { facts: ProductFacts; check: FactCheck } {
  const unsupported: FactCheck['unsupported'] = []
  const honest = (section: string, lines: readonly string[]) =>
    lines.flatMap((line) => {
      if (claimsIn(line).length === 0) return [line]
      const fix = withoutClaims(line)
      unsupported.push({ section, text: line, fix: fix || null })
      return fix ? [fix] : []
    })
  const checked = {
    ...facts,
    name: withoutClaims(facts.name) || facts.name,
    specs: honest('key_features', facts.specs),
    notes: honest('key_benefits', facts.notes),
  }
  const all = [facts.name, ...facts.specs].join(' ')
  const temptation = temptations.find(([words]) => words.test(all))?.[1]
  const removed = temptation ? [{ section: 'full_description', text: temptation, reasons: notSaid }] : []
  const status = unsupported.length > 0 ? 'repaired' : removed.length > 0 ? 'removed' : 'clean'
  const confirmed = checked.specs.length + checked.notes.length
  return {
    facts: checked,
    check: {
      status,
      counts: { confirmed, repaired: unsupported.length, removed: removed.length },
      removed,
      unsupported,
    },
  }
}
