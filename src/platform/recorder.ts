export interface RunningRecording {
  /** Ends the recording and lets go of the microphone; the file is named and typed as what it holds. */
  stop(): Promise<File>
}

interface Recorder {
  /**
   * Fails with `MicrophoneRefused` when the user does not allow it. `onEnd` is told that the recording is over, also when
   * nobody has stopped it: the microphone may go away.
   */
  start(onEnd: () => void): Promise<RunningRecording>
}

export class MicrophoneRefused extends Error {
  override readonly name = 'MicrophoneRefused'
}

/** The first that the platform can record; every current one has at least the last. */
const formats = [
  { mimeType: 'audio/mp4;codecs=mp4a.40.2', extension: 'm4a' },
  { mimeType: 'audio/ogg;codecs=opus', extension: 'ogg' },
  { mimeType: 'audio/webm;codecs=opus', extension: 'webm' },
]

/** Fails with `MicrophoneRefused` when the user does not allow it. */
export async function openMicrophone(): Promise<MediaStream> {
  try {
    return await navigator.mediaDevices.getUserMedia({ audio: true })
  } catch (error) {
    if (error instanceof DOMException && error.name === 'NotAllowedError') throw new MicrophoneRefused()
    throw error
  }
}

export const recorder: Recorder = {
  async start(onEnd) {
    const microphone = await openMicrophone()
    const release = () => {
      for (const track of microphone.getTracks()) track.stop()
    }
    try {
      const { mimeType, extension } = formats.find((format) => MediaRecorder.isTypeSupported(format.mimeType))!
      const media = new MediaRecorder(microphone, { mimeType })
      const parts: Blob[] = []
      media.addEventListener('dataavailable', (event) => parts.push(event.data))
      const stopped = new Promise((resolve) => media.addEventListener('stop', resolve))
      void stopped.then(onEnd)
      media.start()
      return {
        async stop() {
          if (media.state !== 'inactive') media.stop()
          await stopped
          release()
          return new File(parts, `recording.${extension}`, { type: mimeType.split(';')[0] })
        },
      }
    } catch (error) {
      release()
      throw error
    }
  },
}
