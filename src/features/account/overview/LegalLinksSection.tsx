/*
 * Lists the legal and information pages as menu rows that open in the in-app browser. The texts,
 * icons and order are fixed here, while the addresses come from the app configuration, joined by
 * key. Both the guest page and the account menu show this section.
 */
import { appConfigProvider } from '#core/config/providers.ts'
import { useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { openInAppBrowser } from '#platform/external-browser.ts'
import { DocumentIcon, type IconDrawing, InfoIcon, LockIcon, PhoneIcon, RefundIcon, SecurityIcon } from '#ui/icons.tsx'
import { MenuRow } from '#ui/rows/MenuRow.tsx'
import { TitledSection } from '#ui/rows/TitledSection.tsx'

/**
 * The array order is the order on screen. Each `key` has to match a key of the configuration's
 * `links`, or its row does not appear. The Persian texts are stored raw and go through `copyText`
 * at render, because a hook cannot be called at module level.
 */
const rows: readonly { key: string; title: string; subtitle: string; icon: IconDrawing }[] = [
  {
    key: 'terms',
    title: 'قوانین و مقررات',
    subtitle: 'شرایط استفاده از خدمات و قوانین کلی برنامه.',
    icon: DocumentIcon,
  },
  {
    key: 'privacy',
    title: 'حریم خصوصی',
    subtitle: 'نحوهٔ جمع‌آوری، استفاده و محافظت از اطلاعات شما.',
    icon: LockIcon,
  },
  {
    key: 'refund-policy',
    title: 'قوانین بازگشت وجه',
    subtitle: 'شرایط و مراحل درخواست بازگشت وجه.',
    icon: RefundIcon,
  },
  {
    key: 'about',
    title: 'دربارهٔ وارنلو',
    subtitle: 'معرفی، اهداف و خدمات سوپر اپلیکیشن وارنلو.',
    icon: InfoIcon,
  },
  {
    key: 'contact',
    title: 'تماس با ما',
    subtitle: 'راه‌های ارتباط با پشتیبانی و ارسال پیام.',
    icon: PhoneIcon,
  },
]

/** The legal pages that the configuration has an address for. */
export function LegalLinksSection() {
  const copyText = useCopyText()
  // Undefined as long as the configuration has no value; every lookup below then finds nothing and
  // the section has no rows.
  const links = useWatch(appConfigProvider, ({ value }) => value?.links)
  return (
    <TitledSection title={copyText('قوانین و اطلاعات')} icon={SecurityIcon}>
      {rows.map(({ key, title, subtitle, icon }) => {
        const address = links?.get(key)
        // Covers a missing key and an empty address alike, so a row without a target is never
        // drawn.
        if (!address) return null
        return (
          <MenuRow
            key={key}
            title={copyText(title)}
            subtitle={copyText(subtitle)}
            icon={icon}
            onPress={() => void openInAppBrowser(address)}
          />
        )
      })}
    </TitledSection>
  )
}
