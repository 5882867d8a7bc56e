/** Bundles of vouchers: id, price, bonus vouchers of the first purchase, names. */
const packs: [number, number, number, string, string][] = [
  [801, 5, 1, "Voucher booklet", "Gutscheinheft"],
  [804, 10, 2, "Voucher pad", "Gutscheinblock"],
  [802, 20, 5, "Voucher folder", "Gutscheinmappe"],
  [805, 30, 8, "Voucher binder", "Gutscheinordner"],
  [803, 50, 15, "Voucher album", "Gutscheinalbum"],
  [806, 100, 35, "Voucher trunk", "Gutscheintruhe"],
]

export default packs
