import { useState } from 'react'
import { useToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { IvrGenerator } from './IvrGenerator.tsx'

interface IvrToolScreenProps {
  tool: AiToolDefinition
  projectId?: string
}

/** One project for each page. Guests have none: they begin a new one until they sign in. */
export function IvrToolScreen({ tool, projectId }: IvrToolScreenProps) {
  // A page is named after the project that begins on it, and stays the same page.
  const [openedId, setOpenedId] = useState(projectId)
  if (openedId && !projectId) setOpenedId(undefined)
  const isGuest = useToolAccess(tool) === 'guest'
  const shownId = isGuest ? undefined : openedId
  return <IvrGenerator key={shownId} tool={tool} projectId={shownId} />
}
