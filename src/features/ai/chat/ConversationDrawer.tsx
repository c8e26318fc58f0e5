interface ConversationDrawerProps {
  /** Closes the drawer that holds it. */
  close: () => void
}

/** The user's conversations: nothing until there is a chat. */
export const ConversationDrawer = (_: ConversationDrawerProps) => null
