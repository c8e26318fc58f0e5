/** The card on the AI home that begins a conversation: nothing until there is a chat. */
export const HomePromptComposer = () => null
