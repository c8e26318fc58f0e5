/*
 * Turns a theme's colours into custom properties, with a usual colour for each role that the theme
 * leaves out.
 */
import type { PresentationTheme } from '../records/presentation-config.ts'

/**
 * The cover and its text are not here, for they follow other roles: a theme that sets only a title
 * colour gets its cover in that colour too.
 */
const usualColors = {
  background: '#ffffff',
  title: '#0f2a4a',
  accent: '#0e7490',
  accent_text: '#ffffff',
  text: '#1f2937',
  muted: '#64748b',
  surface: '#f1f5f9',
}

/** The colours of a slide's parts, as custom properties for the style sheets here. */
export function slideColors({ colors }: Pick<PresentationTheme, 'colors'>) {
  const colorOf = (role: keyof typeof usualColors) => colors.get(role) ?? usualColors[role]
  return {
    '--slide-background': colorOf('background'),
    '--slide-cover': colors.get('cover') ?? colorOf('title'),
    '--slide-cover-text': colors.get('cover_text') ?? colorOf('background'),
    '--slide-title': colorOf('title'),
    '--slide-accent': colorOf('accent'),
    '--slide-accent-text': colorOf('accent_text'),
    '--slide-text': colorOf('text'),
    '--slide-muted': colorOf('muted'),
    '--slide-surface': colorOf('surface'),
  }
}
