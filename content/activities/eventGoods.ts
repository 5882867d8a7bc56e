/** The store that all events share. */
const EVENTS = 5

/** What it is, how many, the currency and the price of one, and how often it can be bought in a round; always when left out. */
type Sale = [gtid: number, count: number, currency: number, price: number, limit?: number]

/** The rows of `Mall` for a store of an activity's round group, numbered from `first`. */
export const eventGoods = (type: number, group: number, first: number, sales: readonly Sale[]) =>
  sales.map(([gtid, count, currency, price, limit = -1], i) => ({
    id: first + i,
    type: EVENTS,
    goods: [gtid, count],
    price: [currency, price],
    limit,
    sort: i + 1,
    condition: [["activity_group", type, group]],
  }))
