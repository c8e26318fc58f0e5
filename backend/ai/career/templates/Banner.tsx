/*
 * Draws a resume with a dark band for name, photo and contact, and its sections in one column
 * below. The page itself has no side padding, so the band can reach both edges; band and body each
 * add the margin themselves. Sizes come from the theme after fitted has had its say, except for
 * the fixed ones in the band.
 */
import { ContactRows } from './ContactRows.tsx'
import { pageWidth } from './parts.ts'
import type { TemplateProps } from './printed-resume.ts'
import { fitted, personalLine, ResumeSection, type Theme } from './ResumeSection.tsx'

const look: Theme = { size: 9.3, ink: '#262b35', muted: '#5d6573', accent: '#a4502a', gap: 11, heading: 'plain' }
/**
 * The page pads 36 points above and the band pulls itself up by the same 36, so both sums must
 * change together.
 */
const margin = 46
const photoSize = 82
const gap = 20

/** A dark head with name and photo above a calm page. */
export function Banner({ parts, resume, isTight }: TemplateProps) {
  const { Page, Box, Words, Photo } = parts
  const { name, title, photo, personal, sections } = resume
  const theme = fitted(look, isTight)
  // Without a photo 595 - 92 = 503 points; with one, 82 and the gap of 20 go off as well, which
  // leaves 401. ContactRows decides by this whether everything fits in one row.
  const room = pageWidth - 2 * margin - (photo ? photoSize + gap : 0)
  return (
    <Page look={{ paddingVertical: margin - 10 }} margin={margin}>
      <Box
        isRow
        look={{
          // Up to the edge of the first page; the others keep their margin.
          marginTop: 10 - margin,
          backgroundColor: '#222a3b',
          paddingHorizontal: margin,
          paddingVertical: 20,
          gap,
          alignItems: 'center',
        }}
      >
        {photo && <Photo content={photo} size={photoSize} />}
        <Box look={{ flexGrow: 1, flexShrink: 1, flexBasis: 0 }}>
          <Words look={{ fontSize: 24, fontWeight: 700, color: '#ffffff', lineHeight: 1.45 }}>{name}</Words>
          {title && <Words look={{ fontSize: 12.5, color: '#f0c9a8', lineHeight: 1.5 }}>{title}</Words>}
          <ContactRows parts={parts} resume={resume} width={room} size={theme.size * 0.95} color="#d5dae4" />
          {personal.length > 0 && <Words look={{ fontSize: 8.8, color: '#d5dae4' }}>{personalLine(personal)}</Words>}
        </Box>
      </Box>
      <Box look={{ paddingHorizontal: margin, paddingTop: 4 }}>
        {sections.map((section, index) => (
          <ResumeSection key={index} parts={parts} section={section} theme={theme} />
        ))}
      </Box>
    </Page>
  )
}
