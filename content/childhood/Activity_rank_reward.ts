import { Goods } from "../../build/generated/goods"
import { festivalPrizes } from "../activities/rankPrizes"

export default festivalPrizes(45, 1, Goods.Oats, [500, 300])
