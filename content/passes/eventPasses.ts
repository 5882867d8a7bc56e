import { Goods } from "../../build/generated/goods"

/** The items that give experience for the pass of an event. These passes have rankings, in which bots take part. */
export const passItems: readonly (readonly [gtid: number, pass: number])[] = [
  [Goods.LuckySprig, 6],
  [Goods.PaperStar, 8],
  [Goods.PumpkinSeed, 11],
  [Goods.PondCandle, 15],
  [Goods.Dewdrop, 30],
  [Goods.Footprint, 31],
]
/** The same for passes without rankings, whose items are converted to experience as soon as a player gets them. */
export const countedAtOnce: typeof passItems = [[Goods.PraiseStar, 5]]
/** The most experience that a bot gets per day, by pass. Busy players who don't pay get about two thirds of it. */
export const maxBotExperience: Readonly<Record<number, number>> = { 6: 350, 8: 115, 11: 140, 15: 105, 30: 165, 31: 125 }
