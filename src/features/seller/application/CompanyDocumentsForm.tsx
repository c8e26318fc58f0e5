import { Circle, Upload } from 'lucide-react'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AttachmentChips } from '#ui/attachments/AttachmentChips.tsx'
import { attachmentRulesText } from '#ui/attachments/attachment-rules.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { OptionSelect } from '#ui/fields/OptionSelect.tsx'
import { CheckIcon, DocumentIcon, Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import { FormErrorBanner } from '../FormErrorBanner.tsx'
import { CompanyDocumentsFormState, documentRules } from './company-documents-form-state.ts'
import type { SellerOnboarding } from './seller-onboarding.ts'
import type { StepFormProps } from './take-step.ts'

/** The papers of a company that sells. */
export function CompanyDocumentsForm({ onboarding, close }: StepFormProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const [state, papers] = useNotifier(() => new CompanyDocumentsFormState(container, onboarding, close))
  const { fields, banner, saving } = state
  const { kind, file } = fields
  const { documentKinds } = onboarding
  return (
    <Column gap={16}>
      <Text color="text-secondary">
        {copyText('برای فروشندهٔ حقوقی، مدارک ثبتی شرکت لازم است. هر مدرک را جداگانه بارگذاری کنید.')}
      </Text>
      <DocumentList onboarding={onboarding} />
      {documentKinds.length > 0 && (
        <OptionSelect
          data-testid="document-kind"
          label={copyText('نوع مدرک')}
          options={documentKinds}
          selected={kind}
          onSelect={(key) => papers.change({ kind: key })}
          disabled={saving}
        />
      )}
      <Column gap={4}>
        {file ? (
          <AttachmentChips files={[file]} onRemove={() => papers.remove('file')} />
        ) : (
          <AppButton
            data-testid="document-pick"
            variant="secondary"
            icon={Upload}
            label={copyText('انتخاب فایل')}
            onPress={saving ? undefined : () => void papers.pickFile()}
          />
        )}
        <Text type="body-3" color="text-muted">
          {attachmentRulesText(documentRules)}
        </Text>
      </Column>
      <FormErrorBanner message={banner} />
      <AppButton
        data-testid="document-upload"
        icon={Upload}
        label={copyText('بارگذاری')}
        loading={saving}
        onPress={kind && file ? () => void papers.upload() : undefined}
      />
    </Column>
  )
}

function DocumentList({ onboarding: { documentKinds, documents } }: { onboarding: SellerOnboarding }) {
  const copyText = useCopyText()
  return (
    <>
      <Column gap={8}>
        {documentKinds.map(({ key, label, required }) => {
          const isSent = documents.some(({ kind }) => kind === key)
          return (
            <Row key={key} gap={8}>
              <Icon icon={isSent ? CheckIcon : Circle} size={18} color={isSent ? 'success' : 'text-muted'} />
              <Text>{label}</Text>
              {required && (
                <Text type="body-3" color="text-secondary">
                  {copyText('الزامی')}
                </Text>
              )}
            </Row>
          )
        })}
      </Column>
      {documents.length > 0 && (
        <Column gap={4}>
          <Text type="heading-5">{copyText('بارگذاری‌شده')}</Text>
          {documents.map(({ kind, label }, index) => (
            <Row key={`${kind} ${index}`} gap={8}>
              <Icon icon={DocumentIcon} size={18} color="text-secondary" />
              <Text>{label}</Text>
            </Row>
          ))}
        </Column>
      )}
    </>
  )
}
