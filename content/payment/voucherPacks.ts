/** Vouchers for money: bundle, price, vouchers on top of the first purchase, English, German. */
const packs: [number, number, number, string, string][] = [
  [801, 5, 1, "Voucher booklet", "Gutscheinheft"],
  [802, 20, 5, "Voucher folder", "Gutscheinmappe"],
  [803, 50, 15, "Voucher album", "Gutscheinalbum"],
]

export default packs
