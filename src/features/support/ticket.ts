import {
  type JsonMap,
  readBoolField,
  readIntField,
  readLtrStringField,
  readLtrStringOrNull,
  readMapList,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { TicketAttachment } from './ticket-attachment.ts'

/** A question to support, as the list shows it. */
export type SupportTicket = ReturnType<typeof SupportTicket.fromJson>

export const SupportTicket = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    subject: readStringField(json, 'subject'),
    status: readStringField(json, 'status'),
    statusLabel: readLtrStringField(json, 'status_label'),
    statusTone: readStringField(json, 'status_tone'),
    /** The name of its topic. */
    category: readLtrStringOrNull(json, 'category'),
    /** Messages of support that the user hasn't seen. */
    unread: readIntField(json, 'unread'),
    lastMessageAt: readStringOrNull(json, 'last_message_at'),
    createdAt: readStringOrNull(json, 'created_at'),
    /** A server that doesn't say allows it. */
    canReply: (json.can_reply ?? true) === true,
    canReopen: readBoolField(json, 'can_reopen'),
    canClose: readBoolField(json, 'can_close'),
    /** How the last message begins. */
    snippet: readLtrStringOrNull(json, 'snippet'),
  }),
}

/** A ticket with its whole conversation. */
export type TicketDetail = ReturnType<typeof TicketDetail.fromJson>

export const TicketDetail = {
  fromJson: (json: JsonMap) => ({
    ticket: SupportTicket.fromJson(json),
    /** Oldest first. */
    messages: readMapList(json, 'messages').map(TicketMessage.fromJson),
  }),
}

export type TicketMessage = ReturnType<typeof TicketMessage.fromJson>

export const TicketMessage = {
  fromJson: (json: JsonMap) => ({
    id: readIntField(json, 'id'),
    author: ticketAuthorOf(readStringField(json, 'author')),
    mine: readStringField(json, 'author') === 'customer',
    authorName: readLtrStringField(json, 'author_name'),
    body: readLtrStringField(json, 'body'),
    createdAt: readStringOrNull(json, 'created_at'),
    attachments: readMapList(json, 'attachments').map(TicketAttachment.fromJson),
  }),
}

type TicketAuthor = 'customer' | 'support' | 'system'

/** Whoever else writes to the customer does so for support. */
const ticketAuthorOf = (author: string): TicketAuthor =>
  author === 'customer' || author === 'system' ? author : 'support'
