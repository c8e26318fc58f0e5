import { acts } from './acts.ts'
import { appointments } from './appointments.ts'
import { children } from './children.ts'
import { customers } from './customers.ts'
import { deliveries } from './deliveries.ts'
import { everyday } from './everyday.ts'
import { friends } from './friends.ts'
import { health } from './health.ts'
import { home } from './home.ts'
import { letters } from './letters.ts'
import { moneyAndPhones } from './money-and-phones.ts'
import { notices } from './notices.ts'
import { office } from './office.ts'
import { outings } from './outings.ts'
import { renting } from './renting.ts'
import { repairs } from './repairs.ts'
import { sampleSentences } from './sample-texts.ts'
import { selling } from './selling.ts'
import { shops } from './shops.ts'
import { study } from './study.ts'
import { symptoms } from './symptoms.ts'
import { talk } from './talk.ts'
import { travel } from './travel.ts'
import { workday } from './workday.ts'

/** All sentences; of two that say the same in the other language the earlier one is taken. */
export const themes = [
  everyday,
  shops,
  health,
  office,
  travel,
  study,
  home,
  moneyAndPhones,
  sampleSentences,
  selling,
  deliveries,
  friends,
  symptoms,
  workday,
  repairs,
  renting,
  letters,
  notices,
  outings,
  children,
  talk,
  acts,
  customers,
  appointments,
].join('\n')
