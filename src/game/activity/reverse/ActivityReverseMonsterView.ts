/*
 * Shows all monsters with a tick on the owned ones, and opens the details of a tapped card. The
 * cards are drawn on opening and again when the event's state or the bag changes.
 */
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { ResItems } from "../../shared/widgets/ResItems"
import { MonsterUse } from "./ActivityReverseMonsterInfoView"
import { MonsterLines } from "./MonsterLines"
import { ActivityReverseEvent, BONE } from "./ReverseDefine"

/** The list of all monsters. */
export class ActivityReverseMonsterView extends BaseView {
  #monsters!: MonsterLines
  #purse!: ResItems

  override onInit(): void {
    this.#purse = new ResItems(this)
    this.#purse.init([BONE])
    this.#monsters = new MonsterLines(this, {
      // The monster is fetched through a function at the time of the tap, not when the card is set
      // up.
      init: (card, monster) =>
        this.onClick(card, () => uiMgr.openView("ActivityReverseMonsterInfoView", monster().id, MonsterUse.Gallery)),
      show: (card, { id }) => {
        need(card, "owned").active = ISN("ActivityReverseDataCache").isOwned(id)
      },
    })
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityReverseEvent.OnActivityReverseUpdate, () => this.#monsters.show())
    this.addEvent(BagEventDefine.GOODS_INFO_UPDATE, () => {
      this.#purse.update()
      this.#monsters.update()
    })
  }

  override onAfterOpen(): void {
    // Stores the owned free monsters as seen, which clears their red dot.
    ISN("ActivityReverseDataCache").setMonsterRed()
    this.#purse.update()
    this.#monsters.show()
  }
}
