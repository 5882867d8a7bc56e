import { Goods } from "../../build/generated/goods"
import { festivalPrizes } from "../activities/rankPrizes"

export default festivalPrizes(114, 30, Goods.Feather, [300, 200])
