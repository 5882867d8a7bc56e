/** Bundles of vouchers: id, price, bonus vouchers of the first purchase, names. */
const packs: [number, number, number, string, string][] = [
  [801, 5, 1, "Voucher booklet", "Gutscheinheft"],
  [802, 20, 5, "Voucher folder", "Gutscheinmappe"],
  [803, 50, 15, "Voucher album", "Gutscheinalbum"],
]

export default packs
