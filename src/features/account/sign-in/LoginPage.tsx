/*
 * Lays out the first step of signing in, which serves for new accounts too. The page creates the
 * `LoginPageState` and passes both its values and the object itself to `LoginForm`, which does the
 * editing and submitting. What remains here is presentation: logo, heading, artwork and a strip of
 * features, arranged for narrow or wide screens.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { BoltIcon, SecurityIcon, SignUpIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { centeredContentPadding, withBottomNavPadding } from '#ui/layout/spacing.ts'
import { useIsWide } from '#ui/layout/use-media-query.ts'
import { ArtImage } from '#ui/media/ArtImage.tsx'
import { BrandLogo } from '#ui/media/BrandLogo.tsx'
import { FeatureStrip } from '#ui/rows/FeatureStrip.tsx'
import { FillViewportColumn } from '#ui/surfaces/FillViewportColumn.tsx'
import { Text } from '#ui/text/Text.tsx'
import { LoginForm } from './LoginForm.tsx'
import { LoginPageState } from './login-page-state.ts'
import styles from './sign-in.module.css'

/** Begins the sign-in; `redirect` is where the user wanted to go. */
export function LoginPage({ redirect }: { redirect?: string }) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  // Decides the padding and the artwork together. A wide screen passes 32 and 980 to the padding
  // and puts the 380 image beside the form; a narrow one passes 20 and 720 and puts the 230 image
  // under the logo. The two conditions are opposites, so exactly one image is drawn.
  const isWide = useIsWide()
  // Created here and not in the form, because it needs the navigator and `redirect` to take the
  // user onward. `redirect` is undefined when the page was opened without one.
  const [state, login] = useNotifier(() => new LoginPageState(container, navigator, redirect))

  // The frame's own scrolling is off because `FillViewportColumn` handles the height of the
  // content, the same pairing as on the guest's account page.
  return (
    <PageFrame scrolls={false}>
      <FillViewportColumn
        padding={{
          x: centeredContentPadding(isWide ? 32 : 20, isWide ? 980 : 720),
          bottom: withBottomNavPadding(24),
        }}
      >
        <Row gap={32}>
          <Column gap={20} grow>
            <Column gap={12} align="center">
              <BrandLogo height={72} className={styles.logo} />
              {!isWide && (
                <div className={styles.art}>
                  <ArtImage artKey="auth_phone" size={230} />
                </div>
              )}
            </Column>
            <Column gap={6}>
              <Text as="h1" type="heading-2" weight={900} align="center">
                {copyText('ورود یا ثبت‌نام')}
              </Text>
              <Text color="text-secondary" align="center">
                {copyText('با شمارهٔ موبایل وارد شوید. اگر حساب ندارید، به‌صورت خودکار برای شما ساخته می‌شود.')}
              </Text>
            </Column>
            <LoginForm state={state} login={login} />
            <FeatureStrip
              items={[
                { icon: SignUpIcon, caption: copyText('ساخت خودکار\nحساب') },
                { icon: SecurityIcon, caption: copyText('حفظ\nحریم خصوصی') },
                { icon: BoltIcon, caption: copyText('ورود سریع\nو امن') },
              ]}
            />
          </Column>
          {isWide && <ArtImage artKey="auth_phone_tablet" size={380} />}
        </Row>
      </FillViewportColumn>
    </PageFrame>
  )
}
