/** Bundles of diamonds. The first purchase of each gives twice as many. */
const packs: [id: number, price: number, diamonds: number, en: string, de: string][] = [
  [101, 1, 60, "A pinch of diamonds", "Eine Prise Diamanten"],
  [102, 5, 320, "A cup of diamonds", "Eine Tasse Diamanten"],
  [103, 10, 680, "A pouch of diamonds", "Ein Beutel Diamanten"],
  [104, 20, 1420, "A hat full of diamonds", "Ein Hut voll Diamanten"],
  [105, 50, 3700, "A chest of diamonds", "Eine Truhe Diamanten"],
  [106, 100, 7800, "A cart of diamonds", "Ein Karren Diamanten"],
]

export default packs
