/*
 * Hands out secrets and trades each for one WebRTC call. A phone posts its offer with the secret,
 * and the answer it gets back connects it to a SpokenCall, which does the listening and speaking.
 * Open calls are kept in a set so that they can all be hung up at once; a call leaves the set when
 * its connection ends.
 */
import { Hono } from 'hono'
import { cors } from 'hono/cors'
import { newId } from '#backend/core/ids.ts'
import { telephoneRate } from '#backend/sound/telephone.ts'
import { SpokenCall } from './spoken-call.ts'

const model = 'realtime voice'

/** Stands in for the service that phones talk to directly during a live call. */
export class SpeechProvider {
  readonly #secrets = new Set<string>()
  readonly #calls = new Set<SpokenCall>()

  /** What lets a phone open one call. */
  createTicket() {
    const secret = newId('speech')
    this.#secrets.add(secret)
    return { secret, model, connect_url: '/backend/speech/calls', transport: { events_channel: 'oai-events' } }
  }

  /** Hangs up on everybody. */
  stop(): void {
    for (const call of this.#calls) call.hangUp()
    this.#calls.clear()
  }

  readonly routes = new Hono().use(cors({ origin: '*' })).post('/calls', async (c) => {
    const secret = c.req.header('Authorization')?.replace('Bearer ', '') ?? ''
    // Deleting checks the secret and uses it up in one step, before the offer is looked at. So a
    // secret works once, even if the request is then turned down with 400.
    if (!this.#secrets.delete(secret)) return c.text('This secret opens no call.', 401)
    const isOffer = c.req.header('Content-Type') === 'application/sdp' && c.req.query('model') === model
    if (!isOffer || c.req.header('X-Device-Id')) return c.text('Only an offer for the model is wanted.', 400)
    return c.text(await this.#answer(await c.req.text()), 201)
  })

  async #answer(offer: string): Promise<string> {
    // It takes longer to load than all the rest of the back end.
    const {
      MediaStreamTrack,
      RTCPeerConnection,
      RtpHeader,
      RtpPacket,
      usePCMU: telephoneSound,
    } = await import('werift')
    const peer = new RTCPeerConnection({ codecs: { audio: [telephoneSound()] }, iceServers: [] })
    const voice = new MediaStreamTrack({ kind: 'audio' })
    peer.addTrack(voice)
    const toPacket = (sound: Buffer, place: number) => {
      // Payload type 0 is PCMU in RTP. A packet holds a fiftieth of a second, so the timestamp
      // grows by 8000 / 50 = 160: place 3 gives 480. The sequence number has 16 bits and starts
      // again at 0 after 65535.
      const header = { payloadType: 0, sequenceNumber: place % 65_536, timestamp: (place * telephoneRate) / 50 }
      return new RtpPacket(new RtpHeader(header), sound).serialize()
    }
    // The call subscribes to tracks and data channels as it is made, so it must exist before the
    // offer is applied, or it could miss the caller's track.
    const call = new SpokenCall(peer, voice, toPacket)
    this.#calls.add(call)
    peer.connectionStateChange.subscribe((state) => {
      if (state === 'disconnected' || state === 'failed' || state === 'closed') this.#calls.delete(call)
    })
    await peer.setRemoteDescription({ type: 'offer', sdp: offer })
    await peer.setLocalDescription(await peer.createAnswer())
    return peer.localDescription!.sdp
  }
}
