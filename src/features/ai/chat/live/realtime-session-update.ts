/** How the provider is to listen. It answers only when it is asked to: not everything it hears is meant for it. */
export const realtimeSessionUpdate = {
  type: 'session.update',
  session: {
    type: 'realtime',
    audio: {
      input: {
        noise_reduction: { type: 'near_field' },
        transcription: {
          model: 'gpt-4o-mini-transcribe',
          prompt:
            'زبان گفتار را خودکار تشخیص بده. فارسی اولویت اصلی است؛ گفتار انگلیسی و زبان‌های دیگر را نیز دقیقاً در زبان اصلی رونویسی کن.',
        },
        turn_detection: {
          type: 'server_vad',
          threshold: 0.72,
          prefix_padding_ms: 320,
          silence_duration_ms: 650,
          create_response: false,
          interrupt_response: true,
        },
      },
    },
  },
}
