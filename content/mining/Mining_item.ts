import { priceOfPickaxe } from "./rules"

const [BEST, GIFT] = [20, 21]

export default [
  ...Array.from({ length: BEST }, (_, i) => i + 1).map(level => ({
    level,
    hp: 4 + level,
    attack: 2 ** (level - 1),
    image: `pickaxe_${level}`,
    price: priceOfPickaxe(level),
  })),
  { level: GIFT, image: "gift", gift: 1 },
]
