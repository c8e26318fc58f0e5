import { whatIsWrong } from '#backend/ai/hub/guard/what-is-wrong.ts'
import { lettersOf } from '#backend/core/plain-text.ts'
import { channelOf } from '../ads/channels.ts'
import { pointsAbout } from '../text/advice.ts'
import type { Brief } from '../text/brief.ts'
import { requestOf } from '../text/caption.ts'
import { filmOf } from '../text/film.ts'
import { closingsOf } from '../text/invitations.ts'
import { saidOf } from '../text/moments.ts'
import { toldIn, wordCount } from '../text/request-pieces.ts'
import { moreWanted } from '../text/unwritable.ts'
import { wishOf } from '../text/wishes.ts'
import type { AdContent, PostContent } from './post-content.ts'

/** A message or a banner has no room for everything. */
const isShort = ({ channel }: AdContent) =>
  (channelOf(channel).limits.body ?? 300) < 300 || channel === 'website_banner'

const textsOf = (content: PostContent): string[] =>
  content.kind === 'reel'
    ? [
        [
          ...content.scenes.flatMap((scene) => [scene.spoken_text, scene.on_screen_text, scene.visual, scene.notes]),
          content.caption,
        ].join('\n'),
      ]
    : content.variants.map((one) =>
        ('parts' in one ? Object.values(one.parts) : [one.hook, one.body, one.cta]).join('\n'),
      )

/** Whether a caption or an ad is nothing but its user's own words, in lines of their own. */
export const addsNothing = (content: PostContent): boolean =>
  content.kind !== 'reel' &&
  !(content.kind === 'ad' && isShort(content)) &&
  isNothingNew(textsOf(content)[0] ?? '', content.brief.request)

/** Whoever has typed an order around it gets it without that. */
function isNothingNew(written: string, request: string): boolean {
  const { text } = toldIn(request)
  return lettersOf(written) === lettersOf(text) && (wordCount(text) < 6 || lettersOf(text) === lettersOf(request))
}

/** Whoever has asked for a text has written none that could be posted. */
export function nothingToAdd({ brief }: PostContent): string {
  const { text } = toldIn(brief.request)
  return lettersOf(text) === lettersOf(brief.request)
    ? `به «${text.replaceAll('\n', '، ')}» چیزی نداریم که اضافه کنیم؛ همین‌طور هم آمادهٔ پست است. اگر بیشتر می‌خواهید، دو سه نکته هم بنویسید.`
    : moreWanted
}

const saidInFilm = (brief: Brief) => {
  const { subject, facts } = filmOf(brief).request
  return [subject, ...facts.map(({ text }) => text)].join('\n')
}

/** Where a post says something else than its user has. */
export function faultsIn(content: PostContent): string[] {
  const { brief } = content
  const { voice, settings } = brief
  // A wish is only written where all of a request has its place in it.
  if (brief.language === 'fa' && wishOf(brief.request)) return []
  const wishes = [settings.offer, settings.offer_deadline, settings.must_include].flat()
  const left = [voice?.forbiddenWords, settings.must_avoid].flat().filter(Boolean)
  const ours = [brief.audience, brief.customCall, voice?.name, voice?.description, voice?.preferredWords, wishes]
  const isWhole = left.length === 0 && !(content.kind === 'ad' && isShort(content))
  if (content.kind === 'reel') {
    // What a lesson adds is known; nothing that its user has said may be lost.
    const [text = ''] = textsOf(content)
    return whatIsWrong(isWhole ? 'more' : 'less', saidInFilm(brief), text, text)
  }
  const said = saidOf(brief.request)
  const known = [
    ...closingsOf(requestOf(brief)),
    ...pointsAbout(brief).map(({ text }) => text),
    said?.subject,
    ...(said?.lines ?? []),
  ].join('\n')
  return textsOf(content)
    .flatMap((text) =>
      whatIsWrong(isWhole ? 'more' : 'less', toldIn(brief.request).text, text, [...ours.flat(2), known].join('\n')),
    )
    .filter((fault) => !fault.includes(' ') || !known.includes(fault))
}
