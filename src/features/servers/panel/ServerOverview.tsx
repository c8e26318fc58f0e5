import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { SettingsIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { TitledSection } from '#ui/rows/TitledSection.tsx'
import { serverLocation } from '../locations.ts'
import { isVpsServiceEnded, type VpsService } from '../vps-service.ts'
import { isPowerAction } from './power-actions.ts'
import { ServerHeader } from './ServerHeader.tsx'
import { ServerNotices } from './ServerNotices.tsx'
import { VpsConnectionCard } from './VpsConnectionCard.tsx'
import { VpsPowerCard } from './VpsPowerCard.tsx'
import { VpsSpecGrid } from './VpsSpecGrid.tsx'
import type { VpsServicePanelState } from './vps-service-panel-state.ts'

interface ServerOverviewProps {
  service: VpsService
  values: VpsServicePanelState['state']
  panel: VpsServicePanelState
  embedded: boolean
  onRenew: (() => void) | undefined
}

export function ServerOverview({ service, values, panel, embedded, onRenew }: ServerOverviewProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { id, machine, isUsable } = service
  const powerActions = isUsable ? service.actions.filter(isPowerAction) : []
  return (
    <Column gap={12}>
      <ServerHeader service={service} />
      <ServerNotices service={service} onRenew={onRenew ?? (() => void navigator.push(serverLocation(id)))} />
      {machine?.ipv4 && !isVpsServiceEnded(service) && (
        <TitledSection title={copyText('اطلاعات اتصال')}>
          <VpsConnectionCard
            machine={machine}
            address={machine.ipv4}
            loginUser={service.loginUser}
            values={values}
            panel={panel}
          />
        </TitledSection>
      )}
      {machine && powerActions.length > 0 && (
        <TitledSection title={copyText('کنترل سرور')}>
          <VpsPowerCard
            machine={machine}
            actions={powerActions}
            hasOpenOperation={service.hasOpenOperation}
            sending={values.sending}
            onAction={(action) => void panel.runPowerAction(action)}
          />
        </TitledSection>
      )}
      <VpsSpecGrid service={service} />
      {embedded && (
        <AppButton
          variant="secondary"
          icon={SettingsIcon}
          label={copyText('مدیریت کامل سرور')}
          onPress={opening(navigator, serverLocation(id))}
        />
      )}
    </Column>
  )
}
