/** What is done with a card. */
export enum CardDeal {
  Give = 1,
  Ask = 2,
}

/** Whom a card goes to: one player, whoever asked in the chat, or the first to take it. */
export enum CardGift {
  One = 0,
  Asker = 1,
  All = 2,
}

/** The lists of messages about cards. */
export enum CardTab {
  Received = 0,
  Sent = 1,
}
