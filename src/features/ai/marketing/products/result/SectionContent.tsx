/*
 * Renders one section in one of four forms: questions with answers, keyword chips, a list with
 * markers, or running text. The first branch that matches the section's key returns, and whatever
 * matches none ends as running text. The content's language is passed to each text, and for lists
 * and keywords it also sets the direction of the container.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import { DirectionalText } from '../../DirectionalText.tsx'
import { faqItems, isListSection, type ProductContent, sectionList, sectionText } from '../product-content.ts'
import styles from './section-content.module.css'

/** What a section says, in the form that fits it. */
export function SectionContent({ content, section }: { content: ProductContent; section: string }) {
  const { language } = content
  if (section === 'faq') {
    return (
      <Column gap={12} data-selectable>
        {faqItems(content).map(({ question, answer }, index) => (
          <div key={index}>
            <DirectionalText type="heading-6" lineHeight={1.7} text={question} language={language} />
            <DirectionalText type="body-1" lineHeight={1.8} text={answer} language={language} />
          </div>
        ))}
      </Column>
    )
  }
  // Keywords are read as a list too, so they branch off before the general list test to keep their
  // chips.
  if (section === 'keywords') return <Keywords content={content} />
  if (isListSection(section)) {
    // One section has an order that matters. Its numbers are written out by hand from the index,
    // so index 0 shows "1.", and other lists show a bullet in the same place.
    const isOrdered = section === 'how_to_use'
    const List = isOrdered ? 'ol' : 'ul'
    // Every language but English runs from right to left here. Keys are indexes because two items
    // may have the same text.
    return (
      <List className={styles.items} dir={language === 'en' ? 'ltr' : 'rtl'} data-selectable>
        {sectionList(content, section).map((item, index) => (
          <li key={index}>
            <Text type="body-1" color="readable-accent" lineHeight={1.8} tabular>
              {isOrdered ? `${index + 1}.` : '•'}
            </Text>
            <DirectionalText type="body-1" lineHeight={1.8} text={item} language={language} />
          </li>
        ))}
      </List>
    )
  }
  // The line breaks typed in a text would collapse without pre-wrap, and a long unbroken word
  // could run out of its box without the wrapping rule.
  return (
    <DirectionalText
      as="div"
      type={section === 'product_title' ? 'heading-4' : 'body-1'}
      lineHeight={1.8}
      text={sectionText(content, section)}
      language={language}
      style={{ whiteSpace: 'pre-wrap', overflowWrap: 'anywhere' }}
      data-selectable
    />
  )
}

/**
 * The order of the list carries meaning: the first keyword gets its own style and a suffix marking
 * it as the main one. That suffix exists only on screen and is not part of the keyword.
 */
function Keywords({ content }: { content: ProductContent }) {
  const copyText = useCopyText()
  return (
    <Row wrap gap={4} dir={content.language === 'en' ? 'ltr' : 'rtl'}>
      {sectionList(content, 'keywords').map((keyword, index) => (
        <span
          key={index}
          className={`${styles.keyword} ${index === 0 ? styles.main : ''}`}
          data-testid={`keyword-${index}`}
        >
          <DirectionalText
            type="body-3"
            text={index === 0 ? `${keyword} (${copyText('اصلی')})` : keyword}
            language={content.language}
          />
        </span>
      ))}
    </Row>
  )
}
