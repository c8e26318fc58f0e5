/*
 * Draws a resume in two columns: contact, personal details and a few kinds of section at the side,
 * everything else in the main one. Both columns take their theme through fitted, so they shrink
 * together. The page paints the side's colour as a layer of its own, behind a box of the same
 * width that holds the text.
 */
import { pageWidth } from './parts.ts'
import type { TemplateProps } from './printed-resume.ts'
import { fitted, ResumeSection, type Theme } from './ResumeSection.tsx'
import { brokenAddress } from './words.ts'

/**
 * Used for the coloured column and for the box above it, which must agree. Padding of 20 on both
 * sides leaves 150 points for text; the main column gets 595 - 190 = 405, or 353 inside its
 * margins.
 */
const width = 190
const margin = 26

const mainLook: Theme = { size: 9.8, ink: '#262b35', muted: '#5d6573', accent: '#28407a', gap: 16, heading: 'line' }
const sideLook: Theme = { ...mainLook, size: 9, heading: 'plain', isNarrow: true }

/**
 * One list splits the sections both ways, so each lands in exactly one column. Within a column
 * they keep the order of the resume.
 */
const beside = ['skills', 'languages', 'certifications']

/** Who it is and what they can do stands beside what they have done. */
export function Sidebar({ parts, resume, isTight }: TemplateProps) {
  const main = fitted(mainLook, isTight)
  const side = fitted(sideLook, isTight)
  const { Page, Box, Words, Photo } = parts
  const { name, title, photo, contact, links, personal, sections, language } = resume
  // A section without entries, so that ResumeSection draws just its heading in the side's style;
  // the lines themselves follow as plain words. The heading is there even if there are no
  // contacts.
  const about = {
    key: 'more',
    heading: language === 'fa' ? 'تماس' : 'Contact',
    entries: [],
  } as const
  return (
    <Page look={{ paddingVertical: 36 }} margin={margin} column={{ width, color: '#eef1f7' }}>
      <Box isRow>
        <Box look={{ width, paddingHorizontal: margin - 6 }}>
          {photo && (
            <Box look={{ alignItems: 'center', marginBottom: 6 }}>
              <Photo content={photo} size={92} />
            </Box>
          )}
          <ResumeSection parts={parts} section={about} theme={side} />
          {[...contact, ...links].map((line) => (
            <Words key={line} look={{ fontSize: side.size, color: side.ink, lineHeight: 1.75 }}>
              {brokenAddress(line, 33)}
            </Words>
          ))}
          {personal.map((entry) => (
            <Words key={entry.title} look={{ fontSize: side.size, color: side.muted, lineHeight: 1.75 }}>
              {`${entry.title}: ${entry.text}`}
            </Words>
          ))}
          {sections
            .filter(({ key }) => beside.includes(key))
            .map((section) => (
              <ResumeSection key={section.key} parts={parts} section={stacked(section)} theme={side} />
            ))}
        </Box>
        <Box look={{ width: pageWidth - width, paddingHorizontal: margin }}>
          <Words look={{ fontSize: 23, fontWeight: 700, color: main.accent, lineHeight: 1.45 }}>{name}</Words>
          {title && (
            <Words look={{ fontSize: 12.5, fontWeight: 500, color: main.muted, lineHeight: 1.5 }}>{title}</Words>
          )}
          {sections
            .filter(({ key }) => !beside.includes(key))
            .map((section, index) => (
              <ResumeSection key={index} parts={parts} section={section} theme={main} />
            ))}
        </Box>
      </Box>
    </Page>
  )
}

type Section = TemplateProps['resume']['sections'][number]

/** A narrow column has no room for a group's name and its skills side by side. */
const stacked = (section: Section): Section => (section.key === 'skills' ? { ...section, key: 'more' } : section)
