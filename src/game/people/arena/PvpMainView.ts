import { BaseView } from "../../../ui/view/BaseView"
import { ArenaPage } from "./ladder/ArenaPage"
import type { Ladder } from "./PvpDefine"

/** Where heroes meet to fight: the arena of the realm, and the tournament of all realms. */
export class PvpMainView extends BaseView {
  declare openArgs: [tab?: Ladder]
  #arena!: ArenaPage

  override onInit(): void {
    this.closesOn("imgMask", "content/btnClose")
    this.#arena = new ArenaPage(this, this.need("content/Node1"))
  }

  override registerUpdateHandler(): void {
    this.#arena.listen()
  }

  override onAfterOpen(): void {
    this.#arena.open()
  }
}
