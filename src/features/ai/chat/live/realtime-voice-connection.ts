import type { EnvironmentConfig } from '#core/api/environment.ts'
import type { JsonMap } from '#core/api/json.ts'
import { loudspeaker } from '#platform/loudspeaker.ts'
import { exchangeOffer } from './exchange-offer.ts'
import type { RealtimeTicket } from './live-voice-records.ts'

interface ConnectionListener {
  /** Events can be sent from now on. */
  onOpen: () => void
  onConnectionState: (state: RTCPeerConnectionState) => void
  onMessage: (text: string) => void
}

/** The line between the phone and the speech provider, for one call: both voices, and events as JSON. */
export class RealtimeVoiceConnection {
  readonly #stage: EnvironmentConfig['stage']
  readonly #closing = new AbortController()
  #isMicrophoneOn = true
  #localStream: MediaStream | undefined
  #peerConnection: RTCPeerConnection | undefined
  #dataChannel: RTCDataChannel | undefined
  #player: HTMLAudioElement | undefined

  constructor(stage: EnvironmentConfig['stage']) {
    this.#stage = stage
  }

  /** Done once the provider has answered; fails with whatever went wrong, or when the connection is closed meanwhile. */
  async connectRealtimeVoice(ticket: RealtimeTicket, listener: ConnectionListener): Promise<void> {
    const { signal } = this.#closing
    const microphone = await navigator.mediaDevices.getUserMedia({
      audio: { echoCancellation: true, noiseSuppression: true, autoGainControl: true },
    })
    this.#localStream = microphone
    // Whoever left while the microphone opened has closed nothing yet.
    if (signal.aborted) this.closeRealtimeConnection()
    signal.throwIfAborted()
    this.setLocalAudioEnabled(this.#isMicrophoneOn)

    const peer = (this.#peerConnection = new RTCPeerConnection())
    for (const track of microphone.getAudioTracks()) peer.addTrack(track, microphone)
    peer.ontrack = ({ track }) => this.#play(track)
    peer.onconnectionstatechange = () => listener.onConnectionState(peer.connectionState)

    const channel = (this.#dataChannel = peer.createDataChannel(ticket.eventsChannel))
    channel.onopen = listener.onOpen
    channel.onmessage = ({ data }) => {
      if (typeof data === 'string') listener.onMessage(data)
    }

    await peer.setLocalDescription()
    const answer = await exchangeOffer(ticket, peer.localDescription!.sdp, { stage: this.#stage, signal })
    signal.throwIfAborted()
    await peer.setRemoteDescription({ type: 'answer', sdp: answer })
  }

  /** False, and nothing is sent, while the events' channel is not open. */
  sendRealtimeEvent(event: JsonMap): boolean {
    if (this.#dataChannel?.readyState !== 'open') return false
    this.#dataChannel.send(JSON.stringify(event))
    return true
  }

  /** Mutes the microphone, also one that has yet to open. */
  setLocalAudioEnabled(isEnabled: boolean) {
    this.#isMicrophoneOn = isEnabled
    for (const track of this.#localStream?.getAudioTracks() ?? []) track.enabled = isEnabled
  }

  /** Lets go of the microphone and everything else, however far the connection has come. */
  closeRealtimeConnection() {
    this.#closing.abort()
    this.#dataChannel?.close()
    for (const track of this.#localStream?.getTracks() ?? []) track.stop()
    this.#peerConnection?.close()
    if (this.#player) this.#player.srcObject = null
  }

  #play(voice: MediaStreamTrack) {
    loudspeaker.turnOn()
    this.#player = new Audio()
    this.#player.srcObject = new MediaStream([voice])
    // Closing the connection breaks off a start that is still under way.
    this.#player.play().catch(() => {})
  }
}
