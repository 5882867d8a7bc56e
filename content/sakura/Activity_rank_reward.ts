import { Goods } from "../../build/generated/goods"
import { festivalPrizes } from "../activities/rankPrizes"

export default festivalPrizes(5005, 15, Goods.Whetstone, [500, 300])
