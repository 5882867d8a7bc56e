import packs from "./voucherPacks"

const VOUCHER = 999
/** Vouchers are kept in hundredths. */
const HUNDREDTHS = 100

export default packs.map(([id, price, first]) => ({
  id,
  reward: [[VOUCHER, price * HUNDREDTHS]],
  first_reward: [[VOUCHER, first * HUNDREDTHS]],
}))
