import type { StealTarget } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { EStealType } from "../../../../config/contract/farm"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Button } from "../../../../engine/components/Button"
import { Label } from "../../../../engine/components/Label"
import { ScrollView } from "../../../../engine/components/ScrollView"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import type { PlantDataCache } from "../PlantDataCache"
import { PlantEventDefine } from "../PlantDefine"
import { FarmRow, type VisitableFarm } from "./FarmRow"
import { theftsFirst, VisitPanel, withTheft } from "./VisitPanel"

interface Section {
  readonly title: string
  readonly farms: readonly VisitableFarm[]
  /** The server's search results, which the player can refresh. */
  readonly isSearch: boolean
}

/** Height of a section's title. */
const TITLE = 84
/** Height of a list with up to `FEW` farms. */
const SHORTEST = 388
/** Height of each further farm. */
const FARM = 128
const FEW = 3

/** Farms under a title. They don't scroll by themselves, but together with the other section. */
class SectionRow extends ListItem<Section, PlantStealView> {
  override adaptiveSize = true
  #farms!: UIList<FarmRow>

  override onInit(): void {
    this.#farms = this.view.addList(this.need("farms", ScrollView), FarmRow, { scrolls: false })
    this.onClick("title/btnRefresh", () => {
      if (this.view.wait > 0) return
      ISN("PlantControl").reqUpdateStealList()
      this.need("title/btnRefresh", Button).grey = true
    })
  }

  override onRender({ title, farms, isSearch }: Section): void {
    const { wait } = this.view
    this.need("title/txtTitle", Label).text = title
    this.need("title/btnRefresh").active = isSearch
    this.need("title/btnRefresh", Button).grey = wait > 0
    this.need("title/txtTime", Label).text = isSearch && wait > 0 ? `${wait}S` : ""
    this.need("txtNone").active = !isSearch && !farms.length
    const list = this.need("farms")
    list.height = SHORTEST + FARM * Math.max(0, farms.length - FEW)
    list.y = -TITLE - list.height / 2
    this.node.height = TITLE + list.height
    // With an earlier scroll position, the taller list would have a gap above its rows.
    this.#farms.toStart()
    this.#farms.datas = farms
  }
}

/** Lists farms to steal from, and the farms of players who have stolen from the player. */
export class PlantStealView extends VisitPanel {
  readonly #data = ISN("PlantDataCache")
  #sections!: UIList<SectionRow>

  override onInit(): void {
    this.#sections = this.addList("scroll", SectionRow)
  }

  override registerUpdateHandler(): void {
    super.registerUpdateHandler()
    const { FARM_STEAL_SEARCH_LIST, FARM_STEAL_REFRESH_LIST, FARM_STOLEN_INFO_UPDATE } = PlantEventDefine
    for (const event of [FARM_STEAL_SEARCH_LIST, FARM_STEAL_REFRESH_LIST, FARM_STOLEN_INFO_UPDATE])
      this.addEvent(event, this.#show)
  }

  override onAfterOpen(): void {
    ISN("PlantControl").reqStealList()
    // Farms may have become ripe.
    this.every(1, () => this.#sections.updateAll())
    if (this.#data.stealSearchList) this.#show()
  }

  /** Seconds until the search list can be refreshed. */
  get wait(): number {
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
    this.#sections.datas = [
      { title: GetLanguage_UI(Texts.FarmsNearby), farms: theftsFirst([...search, ...others]), isSearch: true },
      { title: GetLanguage(Texts.OldScoresToSettle), farms: enemies, isSearch: false },
    ]
  }
}

/** Marks the first farm with a running theft by the player. */
function markTheft(targets: readonly StealTarget[] = [], thefts: PlantDataCache["stolenList"]): VisitableFarm[] {
  const first = targets.findIndex(({ id }) => thefts.some(theft => theft.id === id))
  return targets.map((target, i) =>
    i === first ? withTheft(target, thefts.find(({ id }) => id === target.id)!) : target,
  )
}
