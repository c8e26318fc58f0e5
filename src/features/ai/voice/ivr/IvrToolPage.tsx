import { useCopyText } from '#core/theme/copy-text.ts'
import { AiToolLoader } from '#features/ai/hub/tool-page/AiToolLoader.tsx'
import { IvrToolScreen } from './IvrToolScreen.tsx'

/** Makes telephone menus, at the address of the tool's own. */
export function IvrToolPage({ projectId }: { projectId?: string }) {
  const copyText = useCopyText()
  return (
    <AiToolLoader slug="ivr_voice_generator" title={copyText('ساخت صدای تلفن گویا')}>
      {(tool) => <IvrToolScreen tool={tool} projectId={projectId} />}
    </AiToolLoader>
  )
}
