import type { Customer } from './accounts.ts'
import { fail } from './answers.ts'

/** Who made something: a customer, or a phone on which nobody had signed in yet. */
export class Owner {
  constructor(public customer?: Customer) {}

  is(other: Owner): boolean {
    return this.customer ? this.customer === other.customer : this === other
  }
}

/** Knows whose a request is. What a phone's guest made goes over to whoever signs in there. */
export class Owners {
  readonly #guests = new Map<string, Owner>()

  of(customer: Customer | undefined, deviceId: string): Owner {
    if (customer) return new Owner(customer)
    const guest = this.#guests.get(deviceId) ?? new Owner()
    this.#guests.set(deviceId, guest)
    return guest
  }

  signIn(customer: Customer, deviceId: string): void {
    const guest = this.#guests.get(deviceId)
    if (guest) guest.customer = customer
    this.#guests.delete(deviceId)
  }
}

interface Owned {
  id: string
  owner: Owner
  /** The last job that worked on it. */
  run?: { readonly giveUp: () => void }
}

/** Things that only their owner gets to see. */
export class OwnedThings<Thing extends Owned> {
  #things: Thing[] = []

  /** `notFound` is what somebody reads who asks for a thing that isn't there, or isn't theirs. */
  constructor(private readonly notFound = 'پیدا نشد.') {}

  add(thing: Thing): Thing {
    this.#things.unshift(thing)
    return thing
  }

  /** Latest first. */
  of(owner: Owner): Thing[] {
    return this.#things.filter((thing) => thing.owner.is(owner))
  }

  get(owner: Owner, id: string): Thing | undefined {
    return this.#things.find((thing) => thing.id === id && thing.owner.is(owner))
  }

  /** Ends the call with NOT_FOUND unless the owner has it. */
  find(owner: Owner, id: string): Thing {
    return this.get(owner, id) ?? fail('NOT_FOUND', 404, this.notFound)
  }

  /** What is deleted is worked on no longer, and costs nothing. */
  remove(thing: Thing): void {
    thing.run?.giveUp()
    this.#things = this.#things.filter((other) => other !== thing)
  }
}
