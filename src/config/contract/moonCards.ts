/** Kinds of card trades. */
export enum CardDeal {
  Give = 1,
  Ask = 2,
}

/** Who gets a card: a chosen player, the player who requested it in the chat, or the first who claims it. */
export enum CardGift {
  One = 0,
  Asker = 1,
  All = 2,
}

/** Lists of messages about card trades. */
export enum CardTab {
  Received = 0,
  Sent = 1,
}

/** Who receives a request for a card: everybody or one player. */
export enum CardReceivers {
  All = 0,
  One = 1,
}

/** The state of a card trade. */
export enum DealState {
  Waits = 0,
  Done = 1,
  Over = 2,
}
