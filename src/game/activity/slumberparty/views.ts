/*
 * Defines the views of the party and registers them with their prefab folder. The wheel and the
 * store inherit their behaviour from the shared event views and supply mainly a `rules` object,
 * while the packs use the shared view unchanged.
 */
import { Texts } from "../../../../build/generated/texts"
import { ActivityType } from "../../../config/contract/activities"
import { Label } from "../../../engine/components/Label"
import { enterViews } from "../../../ui/view/enterViews"
import { EventPacksView } from "../common/EventPacksView"
import { type EventStore, EventStoreView } from "../common/EventStoreView"
import { type EventWheel, EventWheelView } from "../common/EventWheelView"
import { limitedText } from "../common/limitedText"
import { SlumberPartyFightView } from "./SlumberPartyFightView"

/** The `gtid` of the currency of the event's store. */
const SLIPPER = 1029

/** The wheel. Its title is the name of the activity, which operators can change. */
class SlumberPartyView extends EventWheelView {
  override readonly rules: EventWheel = {
    type: () => ActivityType.OpenGaCha,
    spin: { sound: "common_guguji" },
    lamps: ["prefab/ui-effect/Qx_tx_xingmengpaidui", "deng1", "deng2"],
    figure: "ren",
    limitText: limitedText,
    hidesDrawDots: true,
    claimTexts: [Texts.Claimed, Texts.ClaimOfPass],
    store: type => uiMgr.openView("SlumberPartyStoreView", type),
    tasks: type => uiMgr.openView("HorseCarnivalTaskView", type),
    packs: type => uiMgr.openView("SlumberPartyGiftView", type),
    // Passes the tapped button before the type, unlike the other three openers, which pass the
    // type alone.
    rates: (type, button) => uiMgr.openView("SlumberPartyTipsView", button, type),
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    // The empty object keeps the destructuring from throwing when the activity or its
    // `activityCfg` is absent.
    const { name } = ISN("ActivityDataCache").GetActivityInfo(this.type)?.activityCfg ?? {}
    // Without a name, the title that the label already has stays.
    if (name) this.need("imgTitle/txtTitle", Label).text = name
  }
}

class SlumberPartyStoreView extends EventStoreView {
  /**
   * The slipper is the one currency this store lists.
   */
  override readonly rules: EventStore = { coins: [SLIPPER], tapsOnCoins: false, marksDiamondGoods: false }
}

export default enterViews("ui/module/slumberparty", {
  SlumberPartyView,
  SlumberPartyGiftView: EventPacksView,
  SlumberPartyStoreView,
  SlumberPartyFightView,
})
