import mark from '/assets/brand/varnelo-mark.svg'

/** The brand's mark at the head of home. */
export const StoriesEntryButton = () => <img src={mark} alt="" width={44} height={44} draggable={false} />
