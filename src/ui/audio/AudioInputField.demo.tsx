/*
 * Shows the audio input in its different states, one below the other: empty, with a recording,
 * with an uploaded file, disabled, and with settings that allow no recording and name no formats.
 */
import { useState } from 'react'
import { Column } from '#ui/layout/Column.tsx'
import { AudioInputField } from './AudioInputField.tsx'
import type { AudioInputValue } from './audio-input.ts'

export const title = 'Audio input'

const settings = { formats: ['mp3', 'wav', 'm4a'], maxMb: 10, maxMinutes: 2, recordAllowed: true }
/**
 * The files are empty, so they serve for the look of the field and hold no sound to play.
 */
const recording: AudioInputValue = { kind: 'recording', file: new File([], 'recording.m4a'), duration: 65_000 }
const file: AudioInputValue = {
  kind: 'file_upload',
  file: new File([], 'گفت‌وگو با پشتیبانی دربارهٔ سفارش دیروز.mp3'),
}

/**
 * Keeps the value in state, so that each field can be changed in the demo; `initial` counts only
 * for the first render.
 */
function Field({ initial, disabled }: { initial: AudioInputValue | null; disabled?: boolean }) {
  const [value, setValue] = useState(initial)
  return <AudioInputField settings={settings} value={value} onChange={setValue} disabled={disabled} />
}

export default function AudioInputDemo() {
  return (
    <Column gap={20}>
      <Field initial={null} />
      <Field initial={recording} />
      <Field initial={file} />
      <Field initial={null} disabled />
      <AudioInputField
        settings={{ formats: [], maxMb: 0, maxMinutes: 0, recordAllowed: false }}
        value={null}
        onChange={() => {}}
      />
    </Column>
  )
}
