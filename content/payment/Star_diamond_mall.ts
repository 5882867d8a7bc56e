/*
 * Gives vouchers equal to the price and the pack's first bonus, both scaled by `HUNDREDTHS`.
 */
import { Goods } from "../../build/generated/goods"
import { HUNDREDTHS } from "../../src/config/contract/bundles"
import packs from "./voucherPacks"

export default packs.map(([id, price, first]) => ({
  id,
  reward: [[Goods.Voucher, price * HUNDREDTHS]],
  first_reward: [[Goods.Voucher, first * HUNDREDTHS]],
}))
