import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { CopyValueCard } from '#ui/rows/CopyValueCard.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { VpsMachine } from '../vps-service.ts'
import { MissingPassword, ServerPassword } from './ServerPassword.tsx'
import { serverConnection } from './server-connection.ts'
import type { VpsServicePanelState } from './vps-service-panel-state.ts'

interface VpsConnectionCardProps {
  machine: VpsMachine
  address: string
  loginUser: string | null
  values: VpsServicePanelState['state']
  panel: VpsServicePanelState
}

/** All that it takes to get into the server. */
export function VpsConnectionCard({ machine, address, loginUser, values, panel }: VpsConnectionCardProps) {
  const copyText = useCopyText()
  const { user, isRemoteDesktop, command } = serverConnection(loginUser, address)
  return (
    <GlowCard>
      <Column gap={12}>
        <CopyValueCard
          value={address}
          label={copyText('آدرس IP')}
          copiedMessage={copyText('نشانی IP کپی شد')}
          data-testid="server-address"
        />
        {machine.ipv6 && (
          <CopyValueCard value={machine.ipv6} label="IPv6" copiedMessage={copyText('نشانی IPv6 کپی شد')} />
        )}
        <CopyValueCard value={user} label={copyText('نام کاربری')} copiedMessage={copyText('نام کاربری کپی شد')} />
        {machine.hasPassword ? <ServerPassword values={values} panel={panel} /> : <MissingPassword />}
        {command && (
          <>
            <CopyValueCard
              value={command}
              label={isRemoteDesktop ? copyText('اتصال ریموت دسکتاپ') : copyText('دستور اتصال SSH')}
              copiedMessage={copyText('دستور کپی شد')}
              data-testid="server-command"
            />
            <Text type="body-3" color="text-muted">
              {isRemoteDesktop
                ? copyText('در برنامهٔ Remote Desktop آدرس بالا را وارد کنید و با نام کاربری و رمز عبور وارد شوید.')
                : copyText('در ترمینال (یا برنامه‌ای مثل Termius) دستور بالا را اجرا کنید و رمز عبور را وارد کنید.')}
            </Text>
          </>
        )}
      </Column>
    </GlowCard>
  )
}
