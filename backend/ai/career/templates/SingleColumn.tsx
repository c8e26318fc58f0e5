/*
 * Draws the three templates that have a single column: a head with name, title and contact, then
 * the sections in the order of the resume. They differ by theme, and by a few choices made from
 * the template's name, such as centring and margin.
 */
import { ContactRows } from './ContactRows.tsx'
import { pageWidth } from './parts.ts'
import type { TemplateProps } from './printed-resume.ts'
import { fitted, personalLine, ResumeSection, type Theme } from './ResumeSection.tsx'

const base: Theme = { size: 9.3, ink: '#262b35', muted: '#5d6573', accent: '#1d2636', gap: 11, heading: 'line' }

/**
 * Thanks to satisfies the keys stay exact, so the template's type follows from this table: a theme
 * added here is accepted as a template at once.
 */
const themes = {
  clear: base,
  accent: { ...base, accent: '#0f6b75', heading: 'mark' },
  compact: { ...base, size: 8.5, gap: 8 },
} satisfies Record<string, Theme>

/** One column from top to bottom, which people and machines read alike. */
export function SingleColumn({ parts, resume, template, isTight }: TemplateProps & { template: keyof typeof themes }) {
  const { Page, Box, Words } = parts
  // The head's letters are multiples of the fitted size too, so a tight page shrinks them as well:
  // the name goes from 23.25 to about 22.3 points.
  const theme = fitted(themes[template], isTight)
  const { size, muted, accent } = theme
  const isCentred = template === 'clear'
  const align = isCentred ? 'center' : 'start'
  // Also sets the room for contacts: 595 - 92 = 503 points, or 519 for 'compact'.
  const margin = template === 'compact' ? 38 : 46
  return (
    <Page look={{ paddingHorizontal: margin, paddingVertical: margin - 8 }} margin={margin}>
      <Box look={template === 'accent' ? { borderBottomWidth: 2, borderColor: accent, paddingBottom: 10 } : {}}>
        <Words look={{ fontSize: size * 2.5, fontWeight: 700, color: accent, lineHeight: 1.45, align }}>
          {resume.name}
        </Words>
        {resume.title && (
          <Words look={{ fontSize: size * 1.3, fontWeight: 500, color: muted, lineHeight: 1.5, align }}>
            {resume.title}
          </Words>
        )}
        <ContactRows
          parts={parts}
          resume={resume}
          width={pageWidth - 2 * margin}
          size={size * 0.95}
          color={muted}
          isCentred={isCentred}
        />
        {resume.personal.length > 0 && (
          <Words look={{ fontSize: size * 0.92, color: muted, align }}>{personalLine(resume.personal)}</Words>
        )}
      </Box>
      {resume.sections.map((section, index) => (
        <ResumeSection key={index} parts={parts} section={section} theme={theme} />
      ))}
    </Page>
  )
}
