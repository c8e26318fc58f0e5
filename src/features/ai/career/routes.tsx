import { handOffOf } from '#core/navigation/hand-off.ts'
import { lazyPage } from '#core/navigation/lazy-page.ts'
import { identityOf, queryText } from '#core/navigation/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'

const ResumeBuilderPage = lazyPage(async () => (await import('./home/ResumeBuilderPage.tsx')).ResumeBuilderPage)
const ResumeEditorPage = lazyPage(async () => (await import('./editor/ResumeEditorPage.tsx')).ResumeEditorPage)
const CareerProfilePage = lazyPage(async () => (await import('./profile/CareerProfilePage.tsx')).CareerProfilePage)
const JobTargetedResumePage = lazyPage(
  async () => (await import('./job/JobTargetedResumePage.tsx')).JobTargetedResumePage,
)

export const careerRoutes: Route[] = [
  {
    path: '/ai/tools/resume-builder',
    identity: (page) => identityOf(queryText(page, 'resume')),
    build: (page) => {
      const resumeId = queryText(page, 'resume')
      return resumeId === undefined ? <ResumeBuilderPage /> : <ResumeEditorPage resumeId={resumeId} />
    },
    children: [
      { path: 'profile', build: () => <CareerProfilePage /> },
      { path: 'resumes/:id', build: ({ params }) => <ResumeEditorPage resumeId={params.id!} /> },
      {
        path: 'job',
        identity: (page) => identityOf(page.extra),
        build: (page) => {
          const { prefill, sharedUrl, share } = handOffOf(page)
          return (
            <JobTargetedResumePage
              jobText={prefill ?? sharedUrl ?? queryText(page, 'sharedText')}
              resumeId={queryText(page, 'resume')}
              isShared={share === true}
            />
          )
        },
      },
    ],
  },
]
