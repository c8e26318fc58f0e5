import { fieldErrorMap } from '#core/api/failures.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showRemoved } from '#ui/overlays/toast.ts'

/** Messages by the names that the server gives the fields. */
export type FieldErrors = ReadonlyMap<string, string>

interface SellerFormValues<Fields> {
  readonly fields: Fields
  readonly errors: FieldErrors
  /** What is wrong with the form as a whole. */
  readonly banner: string | null
  /** How often it was refused. */
  readonly refusals: number
  readonly saving: boolean
}

/** A form whose refusals show under its fields, the rest of them in a banner. */
export abstract class SellerFormState<Fields extends object> extends SendingNotifier<SellerFormValues<Fields>> {
  /** Most of these forms stand in one. */
  protected override readonly isSheet: boolean = true

  constructor(container: Container, fields: Fields) {
    super(container, { fields, errors: new Map(), banner: null, refusals: 0, saving: false })
  }

  change(change: Partial<Fields>) {
    this.update({ fields: { ...this.state.fields, ...change } })
  }

  /** For a single photo or paper, which may lie nowhere else: one tap brings it back. */
  remove(name: keyof Fields) {
    const removed = { [name]: this.state.fields[name] } as Partial<Fields>
    this.change({ [name]: undefined } as Partial<Fields>)
    showRemoved(copyText('حذف شد.'), () => this.change(removed))
  }

  protected save<Answer>(call: (isWanted: () => boolean) => Promise<Answer>, onDone: (answer: Answer) => void) {
    this.update({ errors: new Map(), banner: null })
    return this.send('saving', call, {
      endsDraft: true,
      onDone,
      onRefused: (refusal) => {
        const errors = fieldErrorMap(refusal)
        this.refuse(errors, this.bannerFor(errors, copyText(refusal.message)))
      },
    })
  }

  protected refuse(errors: FieldErrors, banner: string | null = null) {
    this.update({ errors, banner, refusals: this.state.refusals + 1 })
  }

  /** By default errors under the fields say enough. */
  protected bannerFor(errors: FieldErrors, message: string): string | null {
    return errors.size > 0 ? null : message
  }
}

/** Drops the fields that are in order. */
export const errorsIn = (checks: Readonly<Record<string, string | false>>): FieldErrors =>
  new Map(Object.entries(checks).filter((check): check is [string, string] => check[1] !== false))

/** The server names a day that it refuses "working_hours.sat". */
export const hoursErrorOf = (errors: FieldErrors): string | undefined =>
  [...errors].find(([name]) => /^working_hours(\.|$)/.test(name))?.[1]
