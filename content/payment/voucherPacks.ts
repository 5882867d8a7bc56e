/** Bundles of vouchers. The first purchase of each gives bonus vouchers. */
const packs: [id: number, price: number, bonus: number, en: string, de: string][] = [
  [801, 5, 1, "Voucher booklet", "Gutscheinheft"],
  [802, 20, 5, "Voucher folder", "Gutscheinmappe"],
  [803, 50, 15, "Voucher album", "Gutscheinalbum"],
]

export default packs
