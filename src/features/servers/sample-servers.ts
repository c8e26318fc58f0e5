/*
 * Feeds invented JSON through the same fromJson readers that real answers take, so the skeletons
 * have the exact shape the pages expect. One builder of plan JSON serves both the single plan and
 * the catalogue. Plans and the catalogue are built once, when the module loads; servers come from
 * a function that builds a new one on each call.
 */
import type { JsonMap } from '#core/api/json.ts'
import { sampleMoney } from '#ui/format/money.ts'
import { VpsPlan } from './vps-plan.ts'
import { VpsPlanCatalogue } from './vps-plan-catalogue.ts'
import { VpsService } from './vps-service.ts'

// Made-up plans and servers that loading skeletons draw.

const names = ['سرور آلمان ۲ هسته', 'سرور هلند ۴ هسته', 'سرور فنلاند ۱ هسته']
/**
 * Spread into plans at the top level, but into a server under its plan, since that is where each
 * reader looks for the country.
 */
const germany = { country_code: 'DE', country_name: 'آلمان', country_flag: '🇩🇪' }
const sizes = { cpu_cores: 2, ram_mb: 4096, disk_gb: 80 }

/**
 * The index keeps ids and slugs distinct. Names repeat after three: index 3 gives 3 % 3 = 0, the
 * first name again.
 */
const vpsPlanSkeletonJson = (index: number): JsonMap => ({
  ...germany,
  ...sizes,
  id: `vp_placeholder_${index}`,
  slug: `plan-${index}`,
  name: names[index % names.length],
  description: 'مناسب وب‌سایت و ربات',
  disk_type: 'NVMe',
  bandwidth_gb: 2000,
  traffic_note: 'ترافیک ماهانه ۲ ترابایت',
  ipv4_count: 1,
  billing_period_days: 30,
  period_label: 'ماهانه',
  os_families: ['linux', 'windows'],
  os_family_labels: ['لینوکس', 'ویندوز'],
  os_choices: [
    { code: 'ubuntu-22', label: 'Ubuntu 22.04', family: 'linux' },
    { code: 'debian-12', label: 'Debian 12', family: 'linux' },
    { code: 'win-2022', label: 'Windows Server 2022', family: 'windows' },
  ],
  price: sampleMoney('1,250,000'),
  purchasable: true,
})

/**
 * Runs at load time, so the constants and the builder it uses must stand above it.
 */
export const vpsPlanSkeleton = VpsPlan.fromJson(vpsPlanSkeletonJson(0))

export const vpsPlanCatalogueSkeleton = VpsPlanCatalogue.fromJson({
  plans: [0, 1, 2, 3].map(vpsPlanSkeletonJson),
  facets: {
    countries: [
      { code: 'DE', name: 'آلمان', flag: '🇩🇪' },
      { code: 'NL', name: 'هلند', flag: '🇳🇱' },
    ],
    periods: [
      { days: 30, label: 'ماهانه' },
      { days: 90, label: 'سه ماهه' },
    ],
    os_families: [
      { key: 'linux', label: 'لینوکس' },
      { key: 'windows', label: 'ویندوز' },
    ],
  },
})

/**
 * The address belongs to a block reserved for documentation, so it names no real machine.
 */
export const vpsServiceSkeleton = (index = 0): VpsService =>
  VpsService.fromJson({
    id: `vs_placeholder_${index}`,
    status: 'active',
    status_label: 'فعال',
    is_usable: true,
    plan: { ...germany, ...sizes, name: names[0] },
    machine: {
      ipv4: '203.0.113.24',
      state: 'running',
      state_label: 'روشن',
      state_is_current: true,
      has_password: true,
    },
    expires_at: '2026-10-20T10:00:00+00:00',
    days_remaining: 21,
    actions: [
      { key: 'start', label: 'روشن کردن' },
      { key: 'stop', label: 'خاموش کردن' },
      { key: 'reboot', label: 'راه‌اندازی مجدد' },
    ],
    os: 'Ubuntu 22.04',
    login_user: 'root',
    order_id: 'ord_placeholder',
    renewable: true,
  })

/**
 * map also passes position and array, but the function takes just the first argument, so the ids
 * end in 0, 1 and 2.
 */
export const vpsServiceSkeletonList = [0, 1, 2].map(vpsServiceSkeleton)
