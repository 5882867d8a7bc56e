import type { Head } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { printLogErr } from "../../../../base/log"
import { EStealType } from "../../../../config/contract/farm"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { ListItem } from "../../../../ui/list/ListItem"
import { showHead } from "../../../shared/widgets/heads"
import type { VisitPanel } from "./VisitPanel"

/** Another player's farm in a list. `id`, `name`, `level` and `head` are those of the owner. */
export interface VisitableFarm {
  id: number
  name: string
  level: number
  head?: Head | null
  state: EStealType
  /** The server time in seconds at which a crop gets ripe, or at which the player's theft ends. */
  time: number
  /** When the owner was last online, as a text. */
  seen?: string
}

const { None, Growing, Steal, Stealing } = EStealType
const signs: Readonly<Record<EStealType, string>> = {
  [None]: "disabled/wheat",
  [Growing]: "go/sprout",
  [Steal]: "gold/wheat",
  [Stealing]: "violet/robber",
}

export class FarmRow extends ListItem<VisitableFarm, VisitPanel> {
  override onInit(): void {
    this.onClick("head", () => ISN("FriendControl").reqOtherRoleNotice(this.data.id, 1))
    this.onClick("btnPlant", () => this.view.visit(this.data.id))
  }

  /** Also runs once a second, because a crop may have become ripe. */
  override onRender({ name, level, head, state, time, seen = "" }: VisitableFarm): void {
    showHead(this.view, this.need("head"), head)
    this.need("txtName", Label).text = name
    this.need("head/level/txtLevel", Label).text = `Lv.${level}`
    this.need("txtTime", Label).text = seen
    this.need("btnPlant").y = seen ? 16 : 3
    const left = time - TimeUtil.serverTime
    const now = state === Growing && left <= 0 ? Steal : state
    if (signs[now]) this.need("imgState", Sprite).picture = `kit/token-60/${signs[now]}`
    else printLogErr("Bad EStealType state", state)
    this.need("txtState", Label).text = stateText(now, TimeUtil.formatTimeForSecond(Math.max(0, left)))
  }
}

function stateText(state: EStealType, left: string): string {
  if (state === Growing) return textWith(Texts.RipeIn, left)
  if (state === Steal) return GetLanguage(Texts.Ripe)
  if (state === Stealing) return `${left}\n${GetLanguage(Texts.YourThiefIsThere)}`
  return GetLanguage(Texts.NothingThere)
}
