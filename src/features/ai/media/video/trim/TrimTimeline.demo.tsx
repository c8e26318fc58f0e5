/*
 * Loads a bundled clip as a `File` and shows the trim editor on it with callbacks that do nothing.
 */
import { useEffect, useState } from 'react'
import demoVideo from '#ui/media/demo-video.webm?url'
import { VideoEditorConfig } from '../video-tool-config.ts'
import { TrimTimeline } from './TrimTimeline.tsx'

export const title = 'The part of a clip that counts'

export default function TrimTimelineDemo() {
  const [file, setFile] = useState<File>()
  useEffect(() => {
    void fetch(demoVideo)
      .then((answer) => answer.blob())
      .then((content) => setFile(new File([content], 'clip.webm')))
  }, [])
  if (!file) return null
  // Of 12 seconds at most 6 may be chosen, so the part opens at 0 to 6, with room to move.
  const editor = { ...VideoEditorConfig.fromJson({}), maxTrimSeconds: 6, minTrimSeconds: 2 }
  return <TrimTimeline file={file} duration={12} editor={editor} onCut={() => {}} onOther={() => {}} />
}
