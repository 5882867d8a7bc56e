/*
 * Shows the enemy's line-up on a road but keeps its first three places hidden. Opening empties the
 * list and sends a request, and the answer fills the list if it is for the enemy's line and this
 * road.
 */
import type { GvGRoadMember } from "../../../../../build/generated/messages"
import { GvGLine } from "../../../../config/contract/guildWar"
import { Label } from "../../../../engine/components/Label"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { GvGEventDefine } from "../GvGDefine"
import { showFighter } from "../showFighter"
import { roadName } from "./roadNames"

/** The number of hidden places at the start of each line-up. Shorter line-ups are filled up to it. */
const HIDDEN = 3

/**
 * Only the order is certain, because places that were filled up have no member.
 */
type Place = Pick<GvGRoadMember, "order"> & Partial<GvGRoadMember>

class EnemyRow extends ListItem<Place> {
  override onRender({ order, name = "", power = 0, head }: Place): void {
    this.need("txtOrder", Label).text = String(order)
    // Places 1 to 3 are drawn without a fighter even if the server sent one. Place 4 is the first
    // with a name and power.
    showFighter(this.view, this.node, order > HIDDEN ? { name, power, head } : undefined)
  }
}

/** The enemy's line-up on a road. */
export class GvGRoadEnemyView extends BaseView {
  declare openArgs: [road: number]
  #list!: UIList<EnemyRow>

  override onInit(): void {
    this.#list = this.addList("scroll", EnemyRow)
  }

  override registerUpdateHandler(): void {
    this.addEvent(GvGEventDefine.GVG_ROAD_INFO_BACK, (type, road, members) => {
      if (type === GvGLine.Enemy && road === this.openArgs[0]) this.#show(members)
    })
  }

  override onAfterOpen(): void {
    const [road] = this.openArgs
    this.need("imgTitle/txtTitle", Label).text = roadName(road, GvGLine.Enemy)
    this.#list.datas = []
    ISN("GvGControl").reqGvGRoadInfo(GvGLine.Enemy, road)
  }

  #show(members: readonly GvGRoadMember[]): void {
    const places: Place[] = [...members]
    // One member at place 1 gives the places 1, 2 and 3, so the list doesn't reveal that fewer
    // than three stand there.
    while (places.length < HIDDEN) places.push({ order: places.length + 1 })
    this.#list.datas = places
  }
}
