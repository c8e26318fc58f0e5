import { Fragment, type ReactNode, useEffect, useState } from 'react'
import { ApiException } from '#core/api/api-exception.ts'
import { onSignOut } from '#core/api/session/on-sign-out.ts'
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'
import { aiToolsLocation } from '../locations.ts'
import { type AiToolDefinition, needsAppUpdate } from '../tools/ai-tool-definition.ts'
import { aiToolBySlugProvider } from '../tools/providers.ts'
import { ToolFormSkeleton } from './ToolFormSkeleton.tsx'
import { ToolUpdateRequiredNotice } from './ToolUpdateRequiredNotice.tsx'

interface AiToolLoaderProps {
  slug: string
  /** Above what stands there until the tool is known. */
  title: string
  /** The tool's screen, with a frame of its own. */
  children: (tool: AiToolDefinition) => ReactNode
}

/**
 * Loads a tool's definition for its screen. When a guest signs in, the screen stays with all that was typed and gets the
 * new definition; when a session ends it starts afresh.
 */
export function AiToolLoader({ slug, title, children }: AiToolLoaderProps) {
  const container = useContainer()
  const copyText = useCopyText()
  const [endedSessions, setEndedSessions] = useState(0)
  useEffect(() => onSignOut(container, () => setEndedSessions((count) => count + 1)), [container])

  const { value: tool, error } = useWatch(aiToolBySlugProvider(slug))
  if (tool && needsAppUpdate(tool)) {
    return (
      <PageFrame title={tool.name} scrolls={false}>
        <ToolUpdateRequiredNotice message={tool.availability.message} />
      </PageFrame>
    )
  }
  if (tool) return <Fragment key={endedSessions}>{children(tool)}</Fragment>
  if (error === undefined) {
    return (
      <PageFrame title={title}>
        <ToolFormSkeleton />
      </PageFrame>
    )
  }
  return (
    <PageFrame title={title} scrolls={false}>
      {error instanceof ApiException && error.kind === 'UPGRADE_REQUIRED' ? (
        <ToolUpdateRequiredNotice message={error.message} />
      ) : (
        <ErrorStateView
          error={error}
          onRetry={() => container.invalidate(aiToolBySlugProvider(slug))}
          alwaysRetry
          elsewhere={{ label: copyText('ابزارهای هوش مصنوعی'), location: aiToolsLocation }}
        />
      )}
    </PageFrame>
  )
}
