/*
 * Gives the sample customer three drawn photos and what the tools would have made of them: a vase
 * cut out, two friends enlarged, and a portrait cut out and put on white. Each image is added with
 * its facts and a function in place of its bytes. Such a function loads its source first, so
 * looking at the white portrait draws the photo, cuts it out and paints behind it. Sources must be
 * added before their results, and the facts must agree with what the functions will make.
 */
import { Owner } from '#backend/core/owner.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { Backend } from '#backend/parts.ts'
import { drawnPerson, drawnScene } from '../drawn-people.ts'
import { canWorkOnPictures, cutOut, drawPicture, enlarge, onColor } from '../pictures.ts'
import type { AiImage, AiImages } from './ai-images.ts'

const vase = `
<rect y="470" width="1280" height="970" fill="#9c7350"/>
<path d="M560 210h160q-14 70 40 130q50 60 30 130q-18 66-70 90h-160q-52-24-70-90q-20-70 30-130q54-60 40-130z" fill="#1f6f8b"/>
<ellipse cx="640" cy="210" rx="80" ry="18" fill="#123f50"/>`

/** The sample customer's photos with what was made of them, drawn when somebody first looks at them. */
export function addSampleImages({ accounts, clock }: Backend, images: AiImages): void {
  if (!canWorkOnPictures()) return
  const owner = new Owner(accounts.byMobile(sampleMobile)!)

  const photo = (days: number, width: number, height: number, content: string) => {
    const draw = async () => (await drawPicture(drawnScene(width, height, content))).content
    const image = images.add(owner, { type: 'original', width, height, mime: 'image/jpeg', hasAlpha: false }, draw)
    // Set after adding, to spread the samples over past days: 12 days become -1,036,800 seconds
    // from now. Results take the time of their source.
    image.createdAt = clock.iso(-days * 86_400)
    return image
  }
  const cut = (source: AiImage) => {
    const { width, height, createdAt } = source
    // cutOut gives nothing when nothing stands out; the drawings passed here have a vase or a
    // person in the middle of the scene.
    const make = async () => (await cutOut(await source.load()))!.content
    const facts = { type: 'background_removed', width, height, mime: 'image/png', hasAlpha: true } as const
    return Object.assign(images.add(owner, facts, make, source), { createdAt })
  }

  cut(photo(12, 1280, 960, vase))

  const friends = photo(
    5,
    1000,
    750,
    drawnPerson({ x: 400, y: 455, scale: 1.5, skin: '#c98e65', shirt: '#b0433a' }) +
      drawnPerson({ x: 860, y: 480, scale: 1.4, hair: '#5b3a20', shirt: '#3c7a57' }),
  )
  // Twice the 1000 × 750 of its source, so these numbers must change together with the factor 2
  // given to enlarge.
  const larger = { type: 'upscaled', width: 2000, height: 1500, mime: 'image/jpeg', hasAlpha: false } as const
  const enlarged = images.add(
    owner,
    larger,
    async () => (await enlarge(await friends.load(), 2, 'jpeg')).content,
    friends,
  )
  enlarged.createdAt = friends.createdAt

  const portrait = cut(photo(1, 1200, 1500, drawnPerson({ x: 640, y: 490, scale: 2.6, shirt: '#37508f' })))
  const { width, height, mime, createdAt } = portrait
  // The same form that withBackground stores, with no "#" before the colour, so a customer who
  // picks white for this cut-out gets this image and not a second one.
  const settings = { background: 'white', color: 'ffffff' }
  const onWhite = { type: 'background_replaced', width, height, mime, hasAlpha: false, settings } as const
  const whiten = async () => (await onColor(await portrait.load(), '#ffffff', 'png')).content
  Object.assign(images.add(owner, onWhite, whiten, portrait), { createdAt })
}
