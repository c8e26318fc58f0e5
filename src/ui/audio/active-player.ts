import { Notifier } from '#core/state/notifier.ts'

class ActivePlayerNotifier extends Notifier<object | undefined> {
  claim(player: object) {
    this.state = player
  }

  release(player: object) {
    if (this.state === player) this.state = undefined
  }
}

/** The one player of the whole application that plays now; every other one pauses when this changes. */
export const activePlayerNotifier = new ActivePlayerNotifier(undefined)

export function claimActivePlayer<Player extends object>(player: Player): Player {
  activePlayerNotifier.claim(player)
  return player
}

export function releaseActivePlayer(player: object) {
  activePlayerNotifier.release(player)
}
