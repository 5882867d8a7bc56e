import "../../core/globals"
import { RedPoint } from "../red/RedPoint"
import { AssetPool } from "./AssetPool"

declare global {
  var redPointPool: AssetPool<RedPoint>
  /** Makes the pools of what screens show. */
  var poolInit: () => void
}

_G("poolInit", () => {
  _G("redPointPool", new AssetPool(RedPoint))
})
