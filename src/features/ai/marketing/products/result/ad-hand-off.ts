/*
 * Builds the address of the ad tool for a product, with the opening text where the address alone
 * is not enough.
 */
import type { HandOff } from '#core/navigation/hand-off.ts'
import type { AiToolRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import { type ProductContent, sectionText } from '../product-content.ts'

/** Where an ad for a described product is written, and what that begins with. */
export function adHandOff(content: ProductContent, run?: AiToolRun): { location: string; handOff?: HandOff } {
  const path = '/ai/tools/ad-copy-generator'
  const { productType, productRef } = content
  // The reference goes into the query percent-encoded, "catalog:ab" as "catalog%3Aab", and no text
  // or run is sent along.
  if (productType === 'catalog' && productRef)
    return { location: `${path}?${new URLSearchParams({ product: productRef })}` }
  // Blank texts are dropped below, so a missing title leaves no empty first line.
  const texts = ['product_title', 'short_description'].map((section) => sectionText(content, section))
  return {
    location: run ? `${path}?${new URLSearchParams({ from: run.runId })}` : path,
    handOff: { prefill: texts.filter((text) => text.trim()).join('\n') },
  }
}
