/*
 * Opens the page for a new ticket and decides between the form and a notice that the limit is
 * reached. It watches the support overview, and once there is a value it hands that to the form
 * together with the notifier's state. A retry invalidates the overview provider, so the overview
 * is fetched again while the notifier stays. The notifier is created above the loading view, so
 * what was typed does not depend on the overview.
 */
import { useState } from 'react'
import { PerSession } from '#core/api/session/PerSession.tsx'
import { useNavigator, usePage } from '#core/navigation/react.tsx'
import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import type { UnsentReply } from '../locations.ts'
import { supportOverviewProvider } from '../providers.ts'
import { newTicketSkeletonSample } from '../sample-tickets.ts'
import { WaitingIcon } from '../support-icons.ts'
import { NewTicketForm, type NewTicketFormProps } from './NewTicketForm.tsx'
import { NewTicketScreenState } from './new-ticket-screen-state.ts'
import { showTickets } from './show-tickets.ts'

interface NewTicketScreenProps {
  /** The order that it is about. */
  order?: string
  unsent?: UnsentReply | undefined
}

/** Where the user writes to support. Whatever else leads here begins another form; what was typed in this one is kept. */
export const NewTicketScreen = (props: NewTicketScreenProps) => (
  <PerSession>
    <NewTicket key={JSON.stringify(props)} {...props} />
  </PerSession>
)

/**
 * Relies on the key set above: another order gives another key, so React mounts a new instance,
 * whose notifier is built from the new props.
 */
function NewTicket(opened: NewTicketScreenProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  // The notifier compares this id with the page on top to learn whether the user is still here
  // when the answer comes.
  const { id: pageId } = usePage()
  const overview = useWatch(supportOverviewProvider)
  const [state, ticket] = useNotifier(() => new NewTicketScreenState(container, navigator, { pageId, ...opened }))
  return (
    <PageFrame title={copyText('تیکت جدید')} dragHidesKeyboard>
      <AsyncValueView
        value={overview}
        sample={newTicketSkeletonSample}
        onRetry={() => container.invalidate(supportOverviewProvider)}
      >
        {(shown) => <FormUnlessLimited state={state} ticket={ticket} overview={shown} />}
      </AsyncValueView>
    </PageFrame>
  )
}

/** Once the form is open it stays: the ticket that it sends may be the last one allowed. */
function FormUnlessLimited(form: NewTicketFormProps) {
  const { limitReached } = form.overview
  const [wasOpen, setWasOpen] = useState(!limitReached)
  // Setting state during render makes React render again before the children. The check of
  // `wasOpen` ends this after one round. A limit going from true to false opens the form, and a
  // later true leaves it open.
  if (!wasOpen && !limitReached) setWasOpen(true)
  return wasOpen ? <NewTicketForm {...form} /> : <TicketLimitView />
}

function TicketLimitView() {
  const copyText = useCopyText()
  const navigator = useNavigator()
  return (
    <EmptyState
      title={copyText('فعلاً امکان تیکت جدید نیست')}
      message={copyText(
        'چند تیکت باز دارید. لطفاً گفت‌وگو را در همان تیکت‌ها ادامه دهید؛ پس از بسته‌شدن آن‌ها می‌توانید تیکت تازه ثبت کنید.',
      )}
      icon={WaitingIcon}
      actionLabel={copyText('تیکت‌های من')}
      onAction={() => showTickets(navigator)}
    />
  )
}
