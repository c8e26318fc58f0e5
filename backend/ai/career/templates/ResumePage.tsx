/*
 * Picks the layout for a template and hands everything else on unchanged.
 */
import { Banner } from './Banner.tsx'
import type { TemplateProps } from './printed-resume.ts'
import { Sidebar } from './Sidebar.tsx'
import { SingleColumn } from './SingleColumn.tsx'
import type { TemplateKey } from './template-list.ts'

export function ResumePage({ template, ...page }: TemplateProps & { template: TemplateKey }) {
  if (template === 'sidebar') return <Sidebar {...page} />
  if (template === 'banner') return <Banner {...page} />
  // The returns above narrow the template to those that SingleColumn has a theme for.
  return <SingleColumn {...page} template={template} />
}
