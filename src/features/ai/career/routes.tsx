import { handOffOf } from '#core/navigation/hand-off.ts'
import { identityOf, queryText } from '#core/navigation/page-parameters.ts'
import type { Route } from '#core/navigation/route-table.ts'
import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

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
