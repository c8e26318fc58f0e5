import { openMicrophone } from '#platform/recorder.ts'

/** Asks the user for the microphone, unless they have allowed it already. */
export async function requestMicrophonePermission(): Promise<boolean> {
  try {
    const microphone = await openMicrophone()
    for (const track of microphone.getTracks()) track.stop()
    return true
  } catch {
    return false
  }
}
