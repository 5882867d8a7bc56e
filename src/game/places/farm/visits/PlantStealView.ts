import type { StealTarget } from "../../../../../build/generated/messages"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Button } from "../../../../engine/components/Button"
import { Label } from "../../../../engine/components/Label"
import { ScrollView } from "../../../../engine/components/ScrollView"
import type { UIList } from "../../../../ui/list/UIList"
import { PlantDataCache } from "../PlantDataCache"
import { EStealType, PlantEventDefine } from "../PlantDefine"
import { FarmRow, type VisitableFarm } from "./FarmRow"
import { theftsFirst, VisitPanel, withTheft } from "./VisitPanel"

/** Lists farms to steal from, and the farms of players who have stolen from the player. */
export class PlantStealView extends VisitPanel {
  readonly #data = IS(PlantDataCache)
  #search!: UIList<FarmRow>
  #enemies!: UIList<FarmRow>

  override onInit(): void {
    this.#search = this.addUIList(this.need("search", ScrollView), FarmRow)
    this.#enemies = this.addUIList(this.need("enemies", ScrollView), FarmRow)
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

  /** Seconds until the search list can be refreshed. */
  get #wait(): number {
    return (this.#data.stealSearchRefreshTime ?? 0) - TimeUtil.serverTime
  }

  #show(): void {
    const thefts = this.#data.stolenList
    const search = markTheft(this.#data.stealSearchList, thefts)
    const enemies = markTheft(this.#data.stealEnemyList, thefts)
    // Thefts on farms that are in neither list are added to the search list.
    const isKnown = [...search, ...enemies].some(({ id }) => thefts.some(theft => theft.id === id))
    const others = isKnown
      ? []
      : thefts.map(theft => withTheft({ ...theft, state: EStealType.Stealing, time: 0 }, theft))
    this.#search.datas = theftsFirst([...search, ...others])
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

/** Marks the first farm with a running theft by the player. */
function markTheft(targets: readonly StealTarget[] = [], thefts: PlantDataCache["stolenList"]): VisitableFarm[] {
  const first = targets.findIndex(({ id }) => thefts.some(theft => theft.id === id))
  return targets.map((target, i) =>
    i === first ? withTheft(target, thefts.find(({ id }) => id === target.id)!) : target,
  )
}
