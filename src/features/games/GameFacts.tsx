import { useCopyText } from '#core/theme/copy-text.ts'
import { DocumentIcon, HelpIcon } from '#ui/icons.tsx'
import { SectionHeader } from '#ui/rows/SectionHeader.tsx'
import { FaqList } from './FaqList.tsx'
import type { GameFaq, GameSpec } from './game-facts.ts'
import { SpecRows } from './SpecRows.tsx'

/** What ends a game's page: its data sheet and what people ask, as far as there is any. */
export function GameFacts({ specs, faqs }: { specs: readonly GameSpec[]; faqs: readonly GameFaq[] }) {
  const copyText = useCopyText()
  return (
    <>
      {specs.length > 0 && (
        <>
          <SectionHeader title={copyText('مشخصات بازی')} icon={DocumentIcon} />
          <SpecRows specs={specs} />
        </>
      )}
      {faqs.length > 0 && (
        <>
          <SectionHeader title={copyText('پرسش‌های پرتکرار')} icon={HelpIcon} />
          <FaqList faqs={faqs} />
        </>
      )}
    </>
  )
}
