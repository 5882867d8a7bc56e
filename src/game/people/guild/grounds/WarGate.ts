import { Texts } from "../../../../../build/generated/texts"
import { GvGStep } from "../../../../config/contract/guildWar"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import type { Node } from "../../../../engine/Node"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { GvGEventDefine } from "../../guildWar/GvGDefine"

/** Text ids of the sign, by phase of the war. */
const states: Readonly<Partial<Record<GvGStep, number>>> = {
  [GvGStep.SignUp]: Texts.GuildsGather,
  [GvGStep.Matching]: Texts.GuildsGather,
  [GvGStep.Ready]: Texts.ChooseYourRoad,
  [GvGStep.Adjust]: Texts.LineUp,
  [GvGStep.Waiting]: Texts.GuildWarBeforeBattle,
  [GvGStep.Fighting]: Texts.ToTheRoads,
  [GvGStep.Showing]: Texts.GuildWarDecided,
}
/** The effect in the gate during a war. */
const PORTAL = "prefab/ui-effect/Qx_tx_chuansongmen_pack"
/** Begin and end of the first war's week in the device's time zone, in seconds. */
const special = [new Date(2023, 10, 13, 0, 0, 0), new Date(2023, 10, 19, 23, 59, 59)].map(date => date.getTime() / 1000)

/** The gate to the guild war, with a sign that shows the war's phase. */
export class WarGate {
  /** Id of the effect in the view. 0: none. */
  #portal = 0

  constructor(
    readonly view: BaseView,
    readonly node: Node,
  ) {}

  listen(): void {
    this.view.addEvent(GvGEventDefine.GVG_INFO_UPDATE, () => this.show())
  }

  show(): void {
    const { step } = ISN("GvGDataCache")
    const state = states[step]
    need(this.node, "state/txtState", Label).text = state ? GetLanguage_UI(state) : ""
    if (step === GvGStep.NoInfo) this.view.removeUIEffect(this.#portal)
    else if (!this.view.getUIEffect(this.#portal))
      this.#portal = this.view.addUIEffect(PORTAL, need(this.node, "portal"), -1, { x: 0, y: -14 }, 0.85)
  }

  onUpdate(): void {
    const [from = 0, to = 0] = special
    const isSpecial = TimeUtil.serverTime >= from && TimeUtil.serverTime <= to
    need(this.node, "state/speState").active = isSpecial
    need(this.node, "state/txtState").active = !isSpecial && ISN("GvGDataCache").step > GvGStep.NoInfo
  }
}
