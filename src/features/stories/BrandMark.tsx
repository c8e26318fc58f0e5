/** The brand's mark. Drawn here and not as a picture, for which browsers open a document of its own. */
export const BrandMark = ({ size = 44 }: { size?: number }) => (
  <svg aria-hidden="true" viewBox="0 0 64 64" width={size} height={size}>
    <linearGradient id="vl-mark" x1="8" y1="8" x2="54" y2="58" gradientUnits="userSpaceOnUse">
      <stop stopColor="#2bffc0" />
      <stop offset=".5" stopColor="#00db96" />
      <stop offset="1" stopColor="#00a873" />
    </linearGradient>
    <radialGradient id="vl-mark-ground" cx=".3" cy=".1" r="1.1">
      <stop stopColor="#1b6e56" />
      <stop offset=".5" stopColor="#07291f" />
      <stop offset="1" stopColor="#03120e" />
    </radialGradient>
    <circle cx="32" cy="32" r="26.5" fill="url(#vl-mark-ground)" stroke="#00e39b" strokeOpacity=".35" />
    <path
      transform="translate(10.1 10.9) scale(.67)"
      d="M9.5 13.5 25.5 47.5C28 52.8 33.8 52.8 36.5 47.7L52.6 26.5A10 10 0 1 0 44.5 30.5C46.2 30.5 47.7 30.2 49 29.6"
      fill="none"
      stroke="url(#vl-mark)"
      strokeWidth="10"
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </svg>
)
