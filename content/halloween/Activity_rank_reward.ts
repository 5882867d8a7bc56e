import { Goods } from "../../build/generated/goods"
import { festivalPrizes } from "../activities/rankPrizes"

export default festivalPrizes(49, 1, Goods.Whetstone, [1000, 600])
