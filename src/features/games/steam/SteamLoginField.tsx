import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { Icon, SecurityIcon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { SteamLoginCheck } from './steam-wallet.ts'
import type { SteamWalletState, SteamWalletValues } from './steam-wallet-state.ts'

interface SteamLoginFieldProps {
  state: SteamWalletValues
  form: SteamWalletState
}

/** Names the account and has the server check it. */
export function SteamLoginField({ state, form }: SteamLoginFieldProps) {
  const copyText = useCopyText()
  const { login, check, checking } = state
  return (
    <Column gap={12}>
      <AppTextField
        data-testid="steam-login"
        label={copyText('نام کاربری استیم (Account name)')}
        hint="my_steam_login"
        note={copyText('همان نامی که با آن وارد استیم می‌شوید؛ نه نام نمایشی پروفایل.')}
        dir="ltr"
        value={login}
        onChange={(text) => form.setLogin(text)}
      />
      <Row gap={12}>
        <AppButton
          data-testid="steam-check"
          variant="secondary"
          fullWidth={false}
          icon={SecurityIcon}
          label={copyText('بررسی حساب')}
          loading={checking}
          onPress={login.trim() === '' ? undefined : () => void form.checkLogin()}
        />
        {check && <CheckResult check={check} />}
      </Row>
    </Column>
  )
}

function CheckResult({ check: { ok, message } }: { check: SteamLoginCheck }) {
  const copyText = useCopyText()
  const color = ok ? 'success' : 'danger'
  return (
    <Row gap={6} grow role="status" data-testid="steam-check-result">
      <Icon icon={ok ? SecurityIcon : WarningIcon} size={20} color={color} />
      <Text type="body-3" weight={600} color={color} lineHeight={1.5}>
        {copyText(message)}
      </Text>
    </Row>
  )
}
