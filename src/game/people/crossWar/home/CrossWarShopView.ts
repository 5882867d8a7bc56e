/*
 * Connects the war's mall type and its two currencies to a MallStore, which is created once in
 * onInit and opened again on each opening of the view.
 */
import { MallType } from "../../../../config/contract/malls"
import { MEDAL, SHARD } from "../../../../config/contract/realmWar"
import { BaseSubView } from "../../../../ui/view/BaseSubView"
import { MallStore, withRenewal } from "../../../trade/mall/public/MallStore"

/** The shop for war medals and holy shards. */
export class CrossWarShopView extends BaseSubView {
  override poolTime = 3000
  #store!: MallStore

  override onInit(): void {
    this.#store = new MallStore(this, {
      types: [MallType.CrossWar],
      coins: [MEDAL, SHARD],
      // The line break is the separator passed for the renewal note, and the prefab reserves two
      // note lines.
      limitText: (row, left) => withRenewal(row, left, "\n"),
    })
  }

  override onAfterOpen(): void {
    this.#store.open()
  }
}
