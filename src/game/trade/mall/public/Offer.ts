/** What stands on a shop's card, whatever it is paid with. */
export interface Offer {
  name: string
  goods: number
  count: number
  /** An operator's own picture of it: it stands for the goods' where there is a file. */
  picture?: readonly [atlas: string, frame: string]
  /** Its price as a text; with a currency, how much of that. */
  price: string | number
  currency?: number
  /** How many are left, or what it waits for. */
  note?: string
  /** A slip at its corner, such as "+100%". */
  slip?: string
  /** Calls for attention. */
  dot?: boolean
  isSoldOut?: boolean
  /** It can't be bought yet; a tap says why. */
  locked?: string
  buy(): void
}

/** Offers that belong together. */
export interface OfferGroup {
  title?: string
  offers: readonly Offer[]
}
