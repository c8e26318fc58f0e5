/*
 * Has the user pick from the versions of a post and restores the pick. The sheet answers with a
 * version number alone, so the post's `id` is added here before `restore` is called with both.
 */
import { copyText } from '#core/theme/copy-text.ts'
import { chooseFromHistory } from '#features/ai/hub/texts/choose-from-history.ts'
import { VersionHistorySheet } from '#features/ai/hub/texts/VersionHistorySheet.tsx'
import type { SocialContent } from '../social-content.ts'
import type { SocialContentScreenState } from '../social-content-screen-state.ts'

/** Lets the user bring back an earlier version. */
export const openVersions = (state: SocialContentScreenState, { id, version, versions }: SocialContent) =>
  chooseFromHistory<number>(state, {
    title: copyText('نسخه‌ها'),
    build: (choose) => <VersionHistorySheet versions={versions} current={version} onRestore={choose} />,
    open: (earlier) => state.restore({ id, version: earlier }),
  })
