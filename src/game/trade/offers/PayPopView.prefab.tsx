/*
 * Adds two stickers in the same place, of which `PayPopView` shows at most one.
 */
import { Sticker } from "../payment/public/parts"
import { OfferWindow } from "./parts"

const mark = { width: 184, left: 8, top: 16, turn: 8 }

export default (
  <OfferWindow marks={[<Sticker name="hot" text="Hot" {...mark} />, <Sticker name="new" text="New" {...mark} />]} />
)
