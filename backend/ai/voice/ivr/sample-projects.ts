/*
 * Sets up its projects through the same create, change and addMade calls that belong to the normal
 * classes, so their versions, drafts and builds follow the usual rules. The order of the calls
 * decides what state each project ends in.
 */
import { Owner } from '#backend/core/owner.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { Backend } from '#backend/parts.ts'
import type { Projects } from './projects.ts'
import type { Renders } from './renders/renders.ts'

/** The sample customer's telephone menus: a clinic's, built twice, a shop's, and one that a colleague works on too. */
export function addSampleProjects({ accounts }: Backend, projects: Projects, renders: Renders): void {
  // The account for this mobile number has to exist before this runs.
  const owner = new Owner(accounts.byMobile(sampleMobile)!)
  const speed = 1
  const manner = { voice_profile_id: 'voicemahtab', style: 'formal', speed }
  // The track must be a key from the music table; with an unknown one the music would count as
  // missing.
  const settings = (track: string, system: string) => ({
    music: { mode: 'library' as const, track },
    mix: { music_gain_db: -16 },
    export: { system },
  })

  // Never built, so it remains a draft.
  const branch = projects.create(owner, {
    starter: 'welcome',
    business_name: 'شعبهٔ دوم قهوهٔ رستمی',
    business_type: 'shop',
    tone: 'friendly',
    details: { website: 'rostamicoffee.ir' },
    ...manner,
    settings: settings('open_window', 'general'),
  })
  // Not part of the content, so setting it doesn't raise the lock version.
  branch.isShared = true

  const shop = projects.create(owner, {
    starter: 'menu',
    business_name: 'قهوهٔ رستمی',
    business_type: 'shop',
    tone: 'friendly',
    details: {
      departments: [
        { name: 'سفارش تازه', key: '1' },
        { name: 'پیگیری سفارش', key: '2' },
      ],
      operator_key: '0',
    },
    voice_profile_id: 'voicesohrab',
    style: 'friendly',
    speed,
    settings: settings('saturday_bazaar', '3cx'),
  })
  // The charge is a fixed figure, not one worked out by priceOf.
  renders.addMade(shop, 9)

  const clinic = projects.create(owner, {
    starter: 'complete',
    business_name: 'کلینیک مهرگان',
    business_type: 'clinic',
    tone: 'formal',
    details: {
      days: 'شنبه تا چهارشنبه',
      open: '08:00',
      close: '17:30',
      departments: [
        { name: 'نوبت‌دهی', key: '1' },
        { name: 'جواب آزمایش', key: '2' },
        { name: 'بیمه', key: '3' },
      ],
    },
    ...manner,
    settings: settings('still_water', 'asterisk'),
  })
  renders.addMade(clinic, 26)
  const [welcome, ...others] = clinic.content.messages
  // Comes between the two builds on purpose: the first holds a copy without the extra line, and
  // the change makes the project a draft at lock version 2.
  projects.change(clinic, {
    messages: [{ ...welcome!, script: `${welcome!.script}\nنوبت‌دهی اینترنتی هم باز است.` }, ...others],
  })
  // Becomes build 2, with the new line in it, and clears the draft flag again.
  renders.addMade(clinic, 8)
}
