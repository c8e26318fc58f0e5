import { useContainer } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { PartTitle } from '#features/market/parts/PartTitle.tsx'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { ClockIcon, DangerIcon, SendIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ToneChip } from '#ui/rows/ToneChip.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { sellerTone } from '../seller-tone.ts'
import { ApplicationStepTile, StepNumberBadge } from './ApplicationStepTile.tsx'
import { identityStatus } from './identity-status.ts'
import { openStep, type StepKey } from './open-step.tsx'
import type { ApplicationProps } from './seller-application-state.ts'
import type { OnboardingSeller, SellerOnboarding } from './seller-onboarding.ts'

interface ApplicationProgressProps extends ApplicationProps {
  onboarding: SellerOnboarding
  seller: OnboardingSeller
}

/** An application that is not approved yet. */
export function ApplicationProgress(props: ApplicationProgressProps) {
  const copyText = useCopyText()
  const { statusKey, statusLabel, statusReason, storeName, editable } = props.seller
  const isInReview = statusKey === 'pending_review'
  return (
    <>
      <Column gap={12}>
        <AppCard padding={16}>
          <Row gap={8} wrap justify="between">
            <Text as="h2" type="heading-4">
              {storeName || copyText('فروشگاه شما')}
            </Text>
            <ToneChip label={statusLabel} tone={sellerTone(statusKey)} />
          </Row>
        </AppCard>
        {isInReview && (
          <CalloutCard
            tone="info"
            icon={ClockIcon}
            title={copyText('درخواست شما در حال بررسی است')}
            message={copyText(
              'کارشناسان وارنلو درخواست را بررسی می‌کنند و نتیجه از طریق اعلان به شما خبر داده می‌شود. تا آن زمان نیازی به کاری نیست.',
            )}
          />
        )}
        {!isInReview && statusReason && (
          <CalloutCard
            tone="danger"
            {...(editable && { icon: DangerIcon, title: copyText('دلیل رد درخواست') })}
            message={statusReason}
          />
        )}
      </Column>
      {!isInReview && editable && <ApplicationSteps {...props} />}
    </>
  )
}

function ApplicationSteps({ onboarding, seller, state, page }: ApplicationProgressProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const { checklist, identity, documents } = onboarding
  const isDone = (step: string) => checklist.get(step) ?? false
  const open = (step: StepKey) => () => void openStep(container, step, { onboarding, seller })
  const isBusiness = seller.type === 'business'
  return (
    <>
      <PartTitle title={copyText('مراحل درخواست')} />
      <Column gap={8}>
        <ApplicationStepTile
          data-testid="step-terms"
          number={1}
          title={copyText('قوانین')}
          subtitle={isDone('terms') ? copyText('پذیرفته شد') : copyText('خواندن و پذیرش')}
          done={isDone('terms')}
          onPress={open('terms')}
        />
        <ApplicationStepTile
          data-testid="step-profile"
          number={2}
          title={copyText('اطلاعات فروشگاه')}
          subtitle={isDone('profile') ? copyText('تکمیل شد') : copyText('نام، آدرس و معرفی')}
          done={isDone('profile')}
          onPress={open('profile')}
        />
        <ApplicationStepTile
          data-testid="step-identity"
          number={3}
          title={copyText('احراز هویت')}
          subtitle={copyText(identityStatus(identity).label)}
          done={isDone('identity')}
          onPress={() => void page.identify(identity)}
        />
        <ApplicationStepTile
          data-testid="step-payout"
          number={4}
          title={copyText('حساب بانکی (شبا)')}
          subtitle={
            seller.payoutHint ? (
              <Text type="body-3" mono dir="ltr" align="end">
                {seller.payoutHint}
              </Text>
            ) : (
              copyText('برای واریز درآمد')
            )
          }
          done={isDone('payout')}
          onPress={open('payout')}
        />
        {isBusiness && (
          <ApplicationStepTile
            data-testid="step-documents"
            number={5}
            title={copyText('مدارک شرکت')}
            subtitle={
              documents.length > 0
                ? `${documents.length} ${copyText('مدرک بارگذاری شده')}`
                : copyText('بارگذاری مدارک ثبتی')
            }
            done={isDone('documents')}
            onPress={open('documents')}
          />
        )}
        <SubmitCard
          number={isBusiness ? 6 : 5}
          isReady={isChecklistComplete(onboarding)}
          isSending={state.submitting}
          onSubmit={() => void page.submit()}
        />
      </Column>
    </>
  )
}

/** Without any steps there is nothing to send. */
const isChecklistComplete = ({ checklist }: SellerOnboarding) =>
  checklist.size > 0 && [...checklist.values()].every(Boolean)

interface SubmitCardProps {
  number: number
  isReady: boolean
  isSending: boolean
  onSubmit: () => void
}

function SubmitCard({ number, isReady, isSending, onSubmit }: SubmitCardProps) {
  const copyText = useCopyText()
  return (
    <AppCard padding={16}>
      <Row gap={12}>
        <StepNumberBadge number={number} />
        <Text as="h3" type="heading-5">
          {copyText('ارسال برای بررسی')}
        </Text>
      </Row>
      <Text color="text-secondary" style={{ marginBlock: '8px 12px' }}>
        {isReady
          ? copyText('همهٔ مراحل کامل است. درخواست را برای بررسی کارشناسان بفرستید.')
          : copyText('پس از تکمیل همهٔ مراحل بالا، این دکمه فعال می‌شود.')}
      </Text>
      <AppButton
        data-testid="application-submit"
        icon={SendIcon}
        label={copyText('ارسال درخواست')}
        loading={isSending}
        onPress={isReady ? onSubmit : undefined}
      />
    </AppCard>
  )
}
