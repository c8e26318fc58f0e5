import { type ReactNode, useEffect, useRef } from 'react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useIsSignedOut } from '#features/account/navigation.ts'
import { ToolSignInCard } from '#features/ai/hub/access/ToolSignInCard.tsx'
import { ActionProgress } from '#features/ai/hub/result/ActionProgress.tsx'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { reveal } from '#ui/effects/reveal.ts'
import { HelpIcon, HistoryIcon, MaintenanceIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import type { VideoJob } from '../job/video-job.ts'
import { videoGalleryLocation } from '../locations.ts'
import { videoToolTitle } from '../video-texts.ts'
import type { VideoToolConfig } from '../video-tool-config.ts'
import { showGuide } from './show-guide.tsx'

interface VideoToolFrameProps {
  tool: VideoToolConfig
  job: VideoJob
  /** What an account brings guests. */
  signInMessage: string
  /** Above all, for guests too. */
  header?: ReactNode
  /** The page's main action, for those who can use the tool. */
  footer?: ReactNode
  /** The page begins at its top again whenever this changes to something else. */
  subject?: string | undefined
  children: ReactNode
}

/** The page of a video tool. Guests find the way to sign in, and nobody a form of a tool that is closed. */
export function VideoToolFrame({ tool, job, signInMessage, header, footer, subject, children }: VideoToolFrameProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const isGuest = useIsSignedOut()
  const isOpen = !isGuest && tool.isAvailable
  const guideTitle = copyText('راهنما')
  const content = useRef<HTMLDivElement>(null)
  useEffect(() => {
    if (subject !== undefined) reveal(content.current?.closest('main')?.firstElementChild, 'start')
  }, [subject])
  const actions = (
    <>
      {tool.guide.length > 0 && (
        <IconButton
          icon={HelpIcon}
          label={guideTitle}
          onPress={() => void showGuide(guideTitle, tool.guide)}
          data-testid="video-guide"
        />
      )}
      {!isGuest && (
        <IconButton
          icon={HistoryIcon}
          size={22}
          label={copyText('ویدئوهای من')}
          onPress={() => void navigator.push(videoGalleryLocation(tool.kind))}
          data-testid="video-gallery"
        />
      )}
    </>
  )
  return (
    <PageFrame
      title={tool.name || videoToolTitle(tool.kind)}
      actions={actions}
      footer={isOpen && footer}
      dragHidesKeyboard
    >
      <ActionProgress slug={tool.slug} actions={job.actions} warnings={['busy', 'BUSY', 'weak_face']} />
      <Column gap={20} ref={content}>
        {header}
        {isGuest && <ToolSignInCard slug={tool.slug} message={wrapLtrRuns(signInMessage)} />}
        {!isGuest && !tool.isAvailable && (
          <CalloutCard
            tone="warning"
            icon={MaintenanceIcon}
            message={copyText('این ابزار در حال آماده‌سازی است؛ کمی بعد سر بزنید.')}
            data-testid="video-unavailable"
          />
        )}
        {isOpen && children}
      </Column>
    </PageFrame>
  )
}
