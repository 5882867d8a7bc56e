/*
 * Defines the global function that creates the pools for models, their parts, effects and red
 * dots. Importing it creates none of them. `resourceMgr` must exist when `poolInit` runs, because
 * each pool registers there in its constructor, and `poolInit` must run before calls such as
 * `WingAsset.alloc` or `RedPoint.alloc`, which read their pool from the global scope.
 */
import "../../core/globals"
import { EquipAsset } from "../model/EquipAsset"
import { ShenQiAsset } from "../model/ShenQiAsset"
import { UIEffectAsset } from "../model/UIEffectAsset"
import { UIMountAsset } from "../model/UIMountAsset"
import { UIUnitModelObj } from "../model/UIUnitModelObj"
import { WingAsset } from "../model/WingAsset"
import { RedPoint } from "../red/RedPoint"
import { AssetPool } from "./AssetPool"

declare global {
  /** Creates the pools of the objects that views show. Runs once at start-up. */
  var poolInit: () => void
  var uiUnitModelPool: AssetPool<UIUnitModelObj>
  var uiMountPool: AssetPool<UIMountAsset>
  var uiEffectPool: AssetPool<UIEffectAsset>
  var equipPool: AssetPool<EquipAsset>
  var shengqiPool: AssetPool<ShenQiAsset>
  var wingPool: AssetPool<WingAsset>
  var redPointPool: AssetPool<RedPoint>
}

_G("poolInit", () => {
  _G("uiUnitModelPool", new AssetPool(UIUnitModelObj))
  _G("uiMountPool", new AssetPool(UIMountAsset))
  _G("uiEffectPool", new AssetPool(UIEffectAsset))
  _G("equipPool", new AssetPool(EquipAsset))
  _G("shengqiPool", new AssetPool(ShenQiAsset))
  _G("wingPool", new AssetPool(WingAsset))
  _G("redPointPool", new AssetPool(RedPoint))
})
