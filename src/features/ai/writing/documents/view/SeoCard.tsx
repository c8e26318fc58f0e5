/*
 * Shows an article's data for search engines as labelled values in a card. The fields are first
 * gathered as pairs of label and value, then the empty ones are dropped, and if none is left there
 * is no card at all.
 */
import { Search } from 'lucide-react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { countCharacters } from '#ui/format/count-characters.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { SeoPackage } from '../records/article-content.ts'
import { TitledInfoCard } from './TitledInfoCard.tsx'

/** What an article gives to search engines. */
export function SeoCard({ seo }: { seo: SeoPackage }) {
  const copyText = useCopyText()
  // Puts the value's length into its label: a title of 52 characters gets a label that names that
  // count in brackets.
  const counted = (label: string, value: string) =>
    `${copyText(label)} (${copyText('{n} نویسه', { n: countCharacters(value) })})`
  // The order here is the order on screen. The labels are also the React keys below, so no two may
  // be the same.
  const all = [
    [counted('عنوان سئو', seo.seoTitle), seo.seoTitle],
    [counted('توضیحات متا', seo.metaDescription), seo.metaDescription],
    [copyText('نامک پیشنهادی'), seo.suggestedSlug],
    ['H1', seo.h1],
    [copyText('پیشنهاد لینک داخلی'), seo.internalLinkSuggestions.join('، ')],
  ] as const
  // An empty list of link suggestions joins to '' and so drops out just like an empty text.
  const entries = all.filter(([, value]) => value !== '')
  if (entries.length === 0) return null
  return (
    <TitledInfoCard title={copyText('سئو')} icon={Search} data-testid="document-seo">
      {entries.map(([label, value]) => (
        <Column key={label} gap={2}>
          <Text type="body-3" color="text-secondary">
            {label}
          </Text>
          <Text lineHeight={1.8} data-selectable>
            <bdi>{value}</bdi>
          </Text>
        </Column>
      ))}
    </TitledInfoCard>
  )
}
