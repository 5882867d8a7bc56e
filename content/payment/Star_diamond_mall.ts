import { Goods } from "../../build/generated/goods"
import packs from "./voucherPacks"

/** Vouchers are stored in hundredths. */
const HUNDREDTHS = 100

export default packs.map(([id, price, first]) => ({
  id,
  reward: [[Goods.Voucher, price * HUNDREDTHS]],
  first_reward: [[Goods.Voucher, first * HUNDREDTHS]],
}))
