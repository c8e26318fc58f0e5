/*
 * Lays out a whole document for reading: head, summary, findings, fact check, sections,
 * contradictions, questions, search details, limitations and sources, leaving out the optional
 * parts that are empty. The citation marks and the source cards are tied together by source
 * number. A mark deep in the text calls `jumpToSource` from the context, and the card whose number
 * equals `highlighted` is shown as such. Options for sections pass through untouched to each
 * `SectionView`.
 */
import { CalendarClock, Scale, TriangleRight } from 'lucide-react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { InSteps } from '#ui/layout/InSteps.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Expander } from '#ui/rows/Expander.tsx'
import { Text } from '#ui/text/Text.tsx'
import { directionOfLanguage } from '#ui/text/text-direction.ts'
import { displayTitle, type WrittenDocument } from '../records/written-document.ts'
import { CitedParagraph } from './CitedParagraph.tsx'
import { CitationsProvider, useSourceJump } from './citations.ts'
import { DocumentStatsChips } from './DocumentStatsChips.tsx'
import styles from './document.module.css'
import { FactCheckCard } from './FactCheckCard.tsx'
import { type SectionOptions, SectionView } from './SectionView.tsx'
import { SeoCard } from './SeoCard.tsx'
import { SourceCard } from './SourceCard.tsx'
import { BulletRow, TitledInfoCard } from './TitledInfoCard.tsx'

/**
 * Extending `SectionOptions` lets the caller give editing and rewriting options here. What remains
 * after `document` and `isResearch` are taken out is spread onto the sections, so a prop added to
 * this interface alone would end up there too.
 */
interface ResearchDocumentViewProps extends SectionOptions {
  document: WrittenDocument
  isResearch: boolean
}

/** A finished research or article, to be read. */
export function ResearchDocumentView({ document, isResearch, ...options }: ResearchDocumentViewProps) {
  const copyText = useCopyText()
  // `view` must stay on the article that holds both the text and the source cards, as the hook's
  // jump belongs to that element. The highlighted number is kept here and not in the context,
  // since only the source cards below need it.
  const { view, highlighted, jumpToSource } = useSourceJump()
  // The direction follows the document's own language and not that of the app, so an English text
  // can read from left to right inside a Persian screen.
  const { language, content, sources } = document
  // Sections are keyed by id, but contradictions, questions and limitations by their own wording,
  // and sources by number, so these must be distinct within their lists. Findings and positions
  // use their index instead. With a single section, `isFirst` and `isLast` are both true.
  const { summary, keyFindings, sections, factCheck, contradictions, faq, seo, limitations } = content
  // The provider has to enclose the whole article, because cited paragraphs occur in the findings,
  // the fact check, the contradictions and the answers, and their marks read the sources from it.
  return (
    <CitationsProvider value={{ sources, jumpToSource }}>
      <article ref={view} dir={directionOfLanguage(language)} className={styles.view} data-selectable>
        <DocumentHead document={document} />
        {summary && (
          <TitledInfoCard title={copyText(isResearch ? 'خلاصهٔ مدیریتی' : 'خلاصه')} fill="accent-soft">
            <Text as="p" type="body-1" lineHeight={1.9}>
              {wrapLtrRuns(summary)}
            </Text>
          </TitledInfoCard>
        )}
        {keyFindings.length > 0 && (
          <TitledInfoCard title={copyText('یافته‌های کلیدی')}>
            {keyFindings.map((finding, index) => (
              <BulletRow key={index}>
                <CitedParagraph>{finding}</CitedParagraph>
              </BulletRow>
            ))}
          </TitledInfoCard>
        )}
        {factCheck && <FactCheckCard factCheck={factCheck} />}
        <InSteps>
          {sections.map((section, index) => (
            <SectionView
              key={section.id}
              section={section}
              isFirst={index === 0}
              isLast={index === sections.length - 1}
              {...options}
            />
          ))}
          {contradictions.map(({ topic, positions, uncertainty }) => (
            <TitledInfoCard
              key={topic}
              title={copyText('اختلاف منابع: {t}', { t: wrapLtrRuns(topic) })}
              icon={Scale}
              fill="warning-soft"
              edge="warning"
            >
              {positions.map((position, index) => (
                <BulletRow key={index}>
                  <CitedParagraph>{position}</CitedParagraph>
                </BulletRow>
              ))}
              {uncertainty && (
                <Text color="text-secondary" lineHeight={1.8}>
                  {wrapLtrRuns(uncertainty)}
                </Text>
              )}
            </TitledInfoCard>
          ))}
          {faq.length > 0 && (
            <TitledInfoCard title={copyText('پرسش‌های متداول')}>
              {faq.map(({ question, answer, cites }) => (
                <Expander
                  key={question}
                  title={
                    <Text type="heading-6" lineHeight={1.7}>
                      {wrapLtrRuns(question)}
                    </Text>
                  }
                >
                  <CitedParagraph>{{ text: answer, cites }}</CitedParagraph>
                </Expander>
              ))}
            </TitledInfoCard>
          )}
          {seo && <SeoCard seo={seo} />}
          {limitations.length > 0 && (
            <TitledInfoCard title={copyText('محدودیت‌ها')} icon={TriangleRight}>
              {limitations.map((limitation) => (
                <BulletRow key={limitation}>
                  <Text color="text-secondary" lineHeight={1.9}>
                    {wrapLtrRuns(limitation)}
                  </Text>
                </BulletRow>
              ))}
            </TitledInfoCard>
          )}
          {sources.length > 0 && (
            <Column gap={12} data-testid="document-sources">
              <Text as="h2" type="heading-3">
                {copyText('منابع')}
              </Text>
              {sources.map((source) => (
                <SourceCard key={source.number} source={source} highlighted={source.number === highlighted} />
              ))}
            </Column>
          )}
        </InSteps>
      </article>
    </CitationsProvider>
  )
}

/**
 * Each line of the head appears only if it has something to show, and the chips below decide that
 * for themselves.
 */
function DocumentHead({ document }: { document: WrittenDocument }) {
  // An empty title gives no `h1` at all, so the page has no blank heading.
  const title = displayTitle(document)
  // `asOf` is shown just as the document holds it, with no date formatting here.
  const { content, asOf } = document
  return (
    <Column gap={12}>
      {title && (
        <Text as="h1" type="heading-2" lineHeight={1.6} data-testid="document-title">
          {wrapLtrRuns(title)}
        </Text>
      )}
      {content.subtitle && (
        <Text type="body-1" color="text-secondary" lineHeight={1.8}>
          {wrapLtrRuns(content.subtitle)}
        </Text>
      )}
      {asOf && (
        <Row gap={6}>
          <Icon icon={CalendarClock} size={16} color="info" />
          <Text type="body-3" color="text-secondary">
            {asOf}
          </Text>
        </Row>
      )}
      <DocumentStatsChips document={document} />
    </Column>
  )
}
