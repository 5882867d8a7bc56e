import { BaseSubView } from "../../ui/view/BaseSubView"
import { Entries } from "../../ui/widgets/Entries"
import { CommonEventDefine } from "../common/CommonDefine"
import { homeEntries, STATUE_DOT } from "./homeEntries"

const places = homeEntries.map(entry => ({ ...entry, dot: { x: -46, y: 66 } }))

/** The home tab: a village whose places lead to the farm, the mine and everything else around the house. */
export class MysteryMainView extends BaseSubView {
  #entries!: Entries

  override onInit(): void {
    this.#entries = new Entries(this, this.node, places, true)
  }

  override registerUpdateHandler(): void {
    this.#entries.listen()
    this.addEvent(CommonEventDefine.UPDATE_MAIN_MYSTERY_RED_POINT, this.#show)
  }

  override onAfterOpen(): void {
    audioMgr.playSound("common_jiemian")
    this.#show()
    ISN("StatueDataCache").setRedPoint(STATUE_DOT)
  }

  #show(): void {
    this.#entries.update()
    for (const { node, busy } of homeEntries) this.need(`${node}/busy`).active = !!busy?.()
  }
}
