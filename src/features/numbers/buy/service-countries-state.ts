import { analyticsProvider, authStateProvider } from '#core/api/providers.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { signInOnTheWay } from '#features/account/navigation.ts'
import { goToOrderPayment } from '#features/orders/locations.ts'
import { OrderAttempt } from '#features/orders/order-attempt.ts'
import { haptics } from '#platform/haptics.ts'
import { showToast } from '#ui/overlays/toast.ts'
import { numberServiceLocation } from '../locations.ts'
import type { NumberCountry } from '../number-offer.ts'
import { serviceCountriesProvider } from '../providers.ts'
import { showNumberCheckout } from './show-number-checkout.tsx'

interface ServiceCountriesInput {
  readonly pageId: number
  readonly serviceKey: string
  readonly countryId: number | undefined
}

/** From a country to the order of its number. */
export class ServiceCountriesState extends Notifier<null> {
  readonly #countries
  readonly #attempt: OrderAttempt
  #isFirstLook = true
  #stopListening = () => {}

  constructor(
    private readonly container: Container,
    private readonly navigator: Navigator,
    /** As the page was opened: signing in on the way puts a country into its location, which would be taken up again. */
    private readonly input: ServiceCountriesInput,
  ) {
    super(null)
    this.#countries = serviceCountriesProvider(input.serviceKey)
    this.#attempt = new OrderAttempt(container)
  }

  protected override onOpen() {
    this.#stopListening = this.container.listen(this.#countries, () => this.#begin())
    this.#begin()
  }

  protected override onClose() {
    this.#stopListening()
  }

  async selectNumberCountry(country: NumberCountry): Promise<void> {
    haptics.selectionClick()
    this.#track('virtual_number_country_selected', country)
    if (this.container.read(authStateProvider) === 'signedIn') await this.#checkOut(country)
    else await this.#signInFor(country)
  }

  /** Once the countries are there. */
  #begin() {
    const shown = this.container.read(this.#countries).value
    if (!shown || !this.#isFirstLook) return
    this.#isFirstLook = false
    this.#track('service_viewed', undefined, { feature: 'virtual_numbers', screen: 'vn_countries' })
    const { countryId, pageId } = this.input
    if (countryId === undefined || this.navigator.current.id !== pageId) return
    const country = shown.countries.find(({ id }) => id === countryId)
    if (country?.available) void this.selectNumberCountry(country)
    else {
      const rest = copyText(' فعلاً موجود نیست. کشور دیگری را انتخاب کنید.')
      showToast(copyText('این کشور برای ') + shown.service.name + rest, 'warning')
    }
  }

  /** The page waits beneath. */
  async #signInFor(country: NumberCountry) {
    const location = numberServiceLocation(this.input.serviceKey, country.id)
    const isSignedIn = await signInOnTheWay(this.navigator, this.container, location)
    if (isSignedIn && this.isOpen) await this.#checkOut(country)
  }

  async #checkOut(country: NumberCountry) {
    const { service, notice } = this.container.read(this.#countries).value!
    const { serviceKey } = this.input
    const result = await showNumberCheckout({ serviceKey, service, country, notice, attempt: this.#attempt })
    if (!result || !this.isOpen) return
    if (result === 'signIn') return this.#signInFor(country)
    this.#track('virtual_number_started', country, { family: 'virtual_number' })
    void goToOrderPayment(this.navigator, result.summary.id)
  }

  #track(event: string, country?: NumberCountry, properties: Record<string, string> = {}) {
    const { service } = this.container.read(this.#countries).value!
    const ids = { service_id: String(service.id), ...(country && { country_id: String(country.id) }) }
    this.container.read(analyticsProvider).track(event, { ...ids, ...properties })
  }
}
