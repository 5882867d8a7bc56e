/** How a buyer takes part in an offer: with a new group or an existing one. */
export enum GroupBuyWay {
  Open = 1,
  Join = 2,
}

/** The request that a group's chat card sends: for the number of free places, or to join. */
export enum GroupBuyRequest {
  Places = 0,
  Join = 1,
}
