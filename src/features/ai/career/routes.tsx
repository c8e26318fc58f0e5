import { handOffOf } from '#app/router/hand-off.ts'
import { placeholderPage } from '#app/router/PlaceholderPage.tsx'
import { identityOf, queryText } from '#app/router/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'

interface JobTargetedResumeProps {
  jobText?: string
  resumeId?: string
  isShared: boolean
}

const ResumeBuilderPage = placeholderPage('رزومهساز')
const ResumeEditorPage = placeholderPage<{ resumeId: string }>('رزومه')
const CareerProfilePage = placeholderPage('پروفایل شغلی')
const JobTargetedResumePage = placeholderPage<JobTargetedResumeProps>('رزومه برای این فرصت شغلی')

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
