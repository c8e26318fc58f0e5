export const ofEither =
  /^(white|black|red|blue|green|yellow|orange|pink|gray|brown|purple|small|big|new|old|large|wooden|brand new)$/
