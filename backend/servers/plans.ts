interface Country {
  code: string
  name: string
  flag: string
}

interface System {
  code: string
  label: string
  family: 'linux' | 'windows'
}

export interface Plan {
  slug: string
  name: string
  description: string
  country: Country
  cores: number
  /** In megabytes, the others in gigabytes. */
  ram: number
  disk: number
  traffic: number
  trafficNote?: string
  portSpeed: number
  /** Tomans for one period. */
  price: number
  days: 30 | 90
  /** None: the server comes with the one that its families name. */
  systems: readonly System[]
  families: readonly System['family'][]
  /** Why it can't be bought. */
  soldOut?: string
}

export const familyLabels = { linux: 'لینوکس', windows: 'ویندوز' }
export const periodLabels = { 30: 'ماهانه', 90: 'سه‌ماهه' }

const germany: Country = { code: 'DE', name: 'آلمان', flag: '🇩🇪' }
const netherlands: Country = { code: 'NL', name: 'هلند', flag: '🇳🇱' }
const finland: Country = { code: 'FI', name: 'فنلاند', flag: '🇫🇮' }
const turkey: Country = { code: 'TR', name: 'ترکیه', flag: '🇹🇷' }

const linux: readonly System[] = [
  { code: 'ubuntu-24', label: 'Ubuntu 24.04', family: 'linux' },
  { code: 'ubuntu-22', label: 'Ubuntu 22.04', family: 'linux' },
  { code: 'debian-12', label: 'Debian 12', family: 'linux' },
  { code: 'alma-9', label: 'AlmaLinux 9', family: 'linux' },
]
const windows: readonly System[] = [
  { code: 'win-2022', label: 'Windows Server 2022', family: 'windows' },
  { code: 'win-2019', label: 'Windows Server 2019', family: 'windows' },
]

const plan = (
  slug: string,
  country: Country,
  [cores, ram, disk, traffic]: readonly [number, number, number, number],
  price: number,
  details: Partial<Plan> = {},
): Plan => ({
  slug,
  name: `سرور ${country.name} ${cores} هسته`,
  description: 'مناسب وب‌سایت، ربات و پروژه‌های شخصی',
  country,
  cores,
  ram,
  disk,
  traffic,
  portSpeed: 1000,
  price,
  days: 30,
  systems: linux,
  families: ['linux'],
  ...details,
})

const anySystem = { systems: [...linux, ...windows], families: ['linux', 'windows'] } satisfies Partial<Plan>

export const plans: readonly Plan[] = [
  plan('de-1', germany, [1, 1024, 20, 1000], 490_000),
  plan('de-2', germany, [2, 4096, 80, 2000], 1_290_000, anySystem),
  plan('de-2-quarter', germany, [2, 4096, 80, 2000], 3_590_000, { ...anySystem, days: 90 }),
  plan('de-8', germany, [8, 16_384, 320, 8000], 4_690_000, {
    ...anySystem,
    description: 'برای فروشگاه‌های پربازدید و پایگاه دادهٔ سنگین',
    trafficNote: 'پس از پایان ترافیک، سرعت تا آخر دوره کم می‌شود و هزینه‌ای اضافه نمی‌شود.',
  }),
  plan('nl-1', netherlands, [1, 1536, 30, 1000], 590_000),
  plan('nl-4', netherlands, [4, 8192, 160, 4000], 2_390_000, anySystem),
  plan('nl-4-quarter', netherlands, [4, 8192, 160, 4000], 6_690_000, { ...anySystem, days: 90 }),
  plan('fi-1', finland, [1, 512, 10, 500], 290_000, {
    name: 'سرور اقتصادی فنلاند',
    description: 'کوچک‌ترین سرور ما، با Ubuntu 24.04 از پیش نصب‌شده',
    systems: [],
  }),
  plan('fi-2', finland, [2, 2048, 40, 2000], 890_000),
  plan('tr-2', turkey, [2, 4096, 60, 1000], 1_490_000, {
    ...anySystem,
    soldOut: 'ظرفیت این مرکز داده پر شده است؛ هفتهٔ آینده دوباره سر بزنید.',
  }),
]

export const findPlan = (slug: string) => plans.find((plan) => plan.slug === slug)
