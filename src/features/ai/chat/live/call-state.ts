/**
 * The stages of a call, with the tests that group them; `ending` counts as neither active nor
 * over.
 */
export type LiveVoiceCallState =
  | 'idle'
  | 'connecting'
  | 'listening'
  | 'userSpeaking'
  | 'thinking'
  | 'assistantSpeaking'
  | 'reconnecting'
  | 'ending'
  | 'ended'
  | 'failed'

/**
 * Both ways to finish, in good order or by failure.
 */
export const isOver = (state: LiveVoiceCallState) => state === 'ended' || state === 'failed'

/** Somebody is on the line, or about to be. */
export const isActive = (state: LiveVoiceCallState) => state !== 'idle' && state !== 'ending' && !isOver(state)

export const isSpeaking = (state: LiveVoiceCallState) => state === 'userSpeaking' || state === 'assistantSpeaking'
