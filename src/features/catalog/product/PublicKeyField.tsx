import { useCopyText } from '#core/theme/copy-text.ts'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { ClearFieldButton } from '#ui/fields/ClearFieldButton.tsx'
import { codeInputFormatter } from '#ui/fields/input-formatters.ts'
import { Icon, SuccessIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { completePublicKey } from '../quote/public-key.ts'
import { PublicKeyGuide } from './PublicKeyGuide.tsx'
import { type ProductFieldProps, textsOf } from './product-field-props.ts'

/** For the long key of an outside account, which is pasted rather than typed. */
export function PublicKeyField({ field, value, onChange, error }: ProductFieldProps) {
  const copyText = useCopyText()
  return (
    <Column gap={8}>
      <AppTextField
        {...textsOf(field)}
        data-testid="utopia-public-key"
        value={value}
        onChange={onChange}
        error={error ?? null}
        dir="ltr"
        maxLines={3}
        enterKeyHint="done"
        formatters={[codeInputFormatter]}
        mono
        end={
          value !== '' && (
            <>
              {completePublicKey(value) && (
                <Icon icon={SuccessIcon} size={20} color="success" label={copyText('کلید عمومی کامل است')} />
              )}
              <ClearFieldButton data-testid="utopia-public-key-clear" value={value} onChange={onChange} />
            </>
          )
        }
      />
      <PublicKeyGuide />
    </Column>
  )
}
