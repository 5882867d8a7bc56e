/** Buyers found a group for an offer, or join one. */
export enum GroupBuyWay {
  Open = 1,
  Join = 2,
}

/** What a card in the chat asks about a group: its places, or to join it. */
export enum GroupBuyAsk {
  Places = 0,
  Join = 1,
}
