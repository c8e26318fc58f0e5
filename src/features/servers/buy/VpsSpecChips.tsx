/*
 * Sums up a plan in a wrapping row of up to four chips for processor, memory, disk and traffic,
 * each drawn by VpsSpecChip. Sizes are written by the same formatters as in the full data sheet,
 * so both places agree.
 */
import { ArrowUpDown, Cpu, HardDrive, MemoryStick } from 'lucide-react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Icon, type IconDrawing } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import { formatDiskSize, formatRamSize, formatTraffic } from '../server-sizes.ts'
import type { VpsPlan } from '../vps-plan.ts'
import styles from './buy.module.css'

/** What a plan's server consists of, at a glance. */
export function VpsSpecChips({ plan }: { plan: VpsPlan }) {
  const copyText = useCopyText()
  // Each of the four numbers may be null, which leaves out its chip. The tests compare with null,
  // so a 0 would still be shown. diskType only adds to the disk's text and gets no chip.
  const { cpuCores, ramMb, diskGb, diskType, bandwidthGb } = plan
  return (
    <Row gap={8} wrap>
      {cpuCores !== null && <VpsSpecChip icon={Cpu} value={String(cpuCores)} label={copyText('هسته')} />}
      {ramMb !== null && <VpsSpecChip icon={MemoryStick} value={formatRamSize(ramMb)} label={copyText('رم')} />}
      {diskGb !== null && (
        <VpsSpecChip icon={HardDrive} value={formatDiskSize(diskGb, diskType)} label={copyText('دیسک')} />
      )}
      {bandwidthGb !== null && (
        <VpsSpecChip icon={ArrowUpDown} value={formatTraffic(bandwidthGb)} label={copyText('ترافیک')} />
      )}
    </Row>
  )
}

/**
 * The value is set left to right on its own, so digits and units keep their order beside a Persian
 * label.
 */
const VpsSpecChip = ({ icon, value, label }: { icon: IconDrawing; value: string; label: string }) => (
  <span className={styles.chip}>
    <Icon icon={icon} size={16} color="text-muted" />
    <Text type="label-2" mono dir="ltr">
      {value}
    </Text>
    <Text type="body-3">{label}</Text>
  </span>
)
