/*
 * Opens a sheet that lists the categories and hands back the one that was pressed. The caller
 * passes the list and the chosen slug; the sheet's own close function serves as onChoose, so
 * pressing a row both closes the sheet and delivers the whole category, not just its slug.
 */
import type { Container } from '#core/state/container.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { CheckIcon, Icon, LockIcon, TagIcon } from '#ui/icons.tsx'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { WideRows } from '#ui/rows/WideRows.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { OfferCategory } from './offer-form-data.ts'

interface CategoryPickerProps {
  categories: readonly OfferCategory[]
  /** The slug of the chosen one. */
  selected: string | undefined
}

/** Asks what kind of product it is; nothing when dismissed. */
export const showCategoryPicker = (container: Container, picker: CategoryPickerProps) =>
  showUserSheet<OfferCategory>(container, {
    title: copyText('دسته‌بندی محصول'),
    // The picker's props are spread as they were at opening; the sheet doesn't follow later
    // changes of the form.
    build: (close) => <CategoryPickerSheet {...picker} onChoose={close} />,
  })

interface CategoryPickerSheetProps extends CategoryPickerProps {
  onChoose: (category: OfferCategory) => void
}

function CategoryPickerSheet({ categories, selected, onChoose }: CategoryPickerSheetProps) {
  const copyText = useCopyText()
  // Names by slug, because a category holds just its parent's slug.
  const names = new Map(categories.map(({ slug, name }) => [slug, name]))
  if (categories.length === 0) {
    return <Text style={{ padding: 16 }}>{copyText('فعلاً دسته‌ای برای انتشار محصول نیست.')}</Text>
  }
  return (
    <WideRows>
      {categories.map((category) => {
        const { slug, name, kindLabel, manualOnly, allowed, minLevel, parent } = category
        // A parent that isn't in the list gives undefined, and the title falls back to the plain
        // name. With the parent "Games" listed, "Steam" reads "Games › Steam".
        const parentName = parent === null ? undefined : names.get(parent)
        // A category that isn't allowed stays visible, dimmed and with the level it needs, but
        // gets no onPress, so it can't reach onChoose.
        return (
          <div key={slug} style={allowed ? undefined : { opacity: 0.6 }}>
            <ActionRow
              data-testid={`category-${slug}`}
              icon={allowed ? TagIcon : LockIcon}
              title={parentName ? `${parentName} › ${name}` : name}
              subtitle={[kindLabel, manualOnly && copyText('فقط تحویل دستی')].filter(Boolean).join('، ')}
              trailing={
                allowed ? (
                  slug === selected && <Icon icon={CheckIcon} size={20} color="readable-accent" />
                ) : (
                  <Text type="body-3" color="text-muted">{`${copyText('نیاز به سطح')} ${minLevel}`}</Text>
                )
              }
              chevron={false}
              onPress={allowed ? () => onChoose(category) : undefined}
            />
          </div>
        )
      })}
    </WideRows>
  )
}
