/** An offer of a shop, for money or a game currency. */
export interface Offer {
  name: string
  goods: number
  count: number
  /** Replaces the number on the goods' icon. */
  countText?: string
  /** A picture that replaces the goods' icon if there is a file for it. */
  picture?: readonly [atlas: string, frame: string]
  /** The price as a text, or the amount of `currency`. */
  price: string | number
  currency?: number
  /** For example, how many are left. */
  note?: string
  /** The text of a slip at the corner, such as "+100%". */
  slip?: string
  /** Whether the card has the darker background. */
  isStriped?: boolean
  /** Whether the button has a red dot. */
  dot?: boolean
  isSoldOut?: boolean
  /** Why the offer can't be bought yet. Replaces `note`. */
  locked?: string
  buy(): void
}

/** Offers with a common title. */
export interface OfferGroup {
  title?: string
  offers: readonly Offer[]
}
