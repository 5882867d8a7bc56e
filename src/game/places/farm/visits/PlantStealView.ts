import type { StealTarget } from "../../../../../build/generated/messages"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Button } from "../../../../engine/components/Button"
import { Label } from "../../../../engine/components/Label"
import { ScrollView } from "../../../../engine/components/ScrollView"
import type { UIList } from "../../../../ui/list/UIList"
import { PlantDataCache } from "../PlantDataCache"
import { EStealType, PlantEventDefine } from "../PlantDefine"
import { type Farmer, FarmerRow } from "./FarmerRow"
import { thievesFirst, VisitPanel, withThief } from "./VisitPanel"

/** Farms where there may be something to steal, and those whose owners have stolen from the player. */
export class PlantStealView extends VisitPanel {
  readonly #data = IS(PlantDataCache)
  #search!: UIList<FarmerRow>
  #enemies!: UIList<FarmerRow>

  override onInit(): void {
    this.#search = this.addUIList(this.need("search", ScrollView), FarmerRow)
    this.#enemies = this.addUIList(this.need("enemies", ScrollView), FarmerRow)
    this.onClick("title/btnRefresh", () => {
      if (this.#wait <= 0) ISN("PlantControl").reqUpdateStealList()
    })
  }

  override registerUpdateHandler(): void {
    super.registerUpdateHandler()
    const { FARM_STEAL_SEARCH_LIST, FARM_STEAL_REFRESH_LIST, FARM_STOLEN_INFO_UPDATE } = PlantEventDefine
    for (const event of [FARM_STEAL_SEARCH_LIST, FARM_STEAL_REFRESH_LIST, FARM_STOLEN_INFO_UPDATE])
      this.addEvent(event, () => this.#show())
  }

  override onAfterOpen(): void {
    ISN("PlantControl").reqStealList()
    this.addTimer(1, -1, () => this.#everySecond())
    this.#show()
  }

  /** Seconds until others may be searched. */
  get #wait(): number {
    return (this.#data.stealSearchRefreshTime ?? 0) - TimeUtil.serverTime
  }

  #show(): void {
    const thefts = this.#data.stolenList
    const search = marked(this.#data.stealSearchList, thefts)
    const enemies = marked(this.#data.stealEnemyList, thefts)
    // Where no list has any of them, they are told all the same.
    const isKnown = [...search, ...enemies].some(({ id }) => thefts.some(theft => theft.id === id))
    const others = isKnown
      ? []
      : thefts.map(theft => withThief({ ...theft, state: EStealType.Stealing, time: 0 }, theft))
    this.#search.datas = thievesFirst([...search, ...others])
    this.#enemies.datas = enemies
    this.need("txtNone").active = !enemies.length
    this.#showWait()
  }

  #everySecond(): void {
    for (const list of [this.#search, this.#enemies]) list.updateAll()
    this.#showWait()
  }

  #showWait(): void {
    const isWaiting = this.#wait > 0
    this.need("title/btnRefresh", Button).grey = isWaiting
    this.need("title/txtTime", Label).text = isWaiting ? `${this.#wait}S` : ""
  }
}

/** The first of the farms on which the player's thief is shows that. */
function marked(targets: readonly StealTarget[] = [], thefts: PlantDataCache["stolenList"]): Farmer[] {
  const first = targets.findIndex(({ id }) => thefts.some(theft => theft.id === id))
  return targets.map((target, i) =>
    i === first ? withThief(target, thefts.find(({ id }) => id === target.id)!) : target,
  )
}
