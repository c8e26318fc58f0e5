/** The AI tools on home: none yet. */
export const HomeAiToolsSection = () => null
