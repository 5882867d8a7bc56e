/*
 * Runs the village page: houses with locks, marks and hourglasses, a day or night look, and a hero
 * strolling about. Entries handles the houses as links; after each of its updates, `#show` reads
 * the lock nodes and adapts the sign, marks and picture of every house to them. Opening the page
 * refreshes the houses, sets the light, and then starts the timer and the stroll.
 */
import { Texts } from "../../../../build/generated/texts"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { SpineSkeleton } from "../../../engine/skeleton/SpineSkeleton"
import { BaseSubView } from "../../../ui/view/BaseSubView"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { isNight } from "../../shared/isNight"
import { Entries } from "../../shared/widgets/Entries"
import { homeEntries, marks } from "./homeEntries"
import { stroll } from "./stroll"

const houses = homeEntries.map(entry => ({ ...entry, dot: { x: 76, y: -72 } }))

const DAYLIGHT = 0xffffff
const MOONLIGHT = 0x8499dc

/** The home tab: a village whose houses lead to the farm, the mine and everything else around the hero's home. */
export class MysteryMainView extends BaseSubView {
  #entries!: Entries

  override onInit(): void {
    this.#entries = new Entries(this, this.node, houses, true)
  }

  override registerUpdateHandler(): void {
    this.#entries.listen()
    this.addEvent(RoleEventDefine.ROLE_OPEN_FUNCTION_UPDATE, this.#show)
  }

  override onAfterOpen(): void {
    audioMgr.playSound("common_jiemian")
    // Some servers don't answer the request at login while the statue is locked.
    if (!ISN("StatueDataCache").statueInfo) ISN("StatueCotrol").reqStatueInfo()
    // Comes before the time of day, because the lamps depend on the lock nodes, and those are read
    // as they stand after the entries' update.
    this.#show()
    this.#showTimeOfDay()
    // Marks and hourglasses come from functions that have to be asked, so the page asks them again
    // at intervals.
    this.every(1, () => this.#show())
    this.startCoroutine(stroll(this, this.need("ground")))
  }

  /** Shows the village by day or by night, according to the player's local time. */
  #showTimeOfDay(): void {
    const isDark = isNight()
    this.need("imgBg", Sprite).picture = `scenery/${isDark ? "dusk" : "village"}/page`
    for (const { node } of homeEntries) {
      this.need(`${node}/house`, SpineSkeleton).color = isDark ? MOONLIGHT : DAYLIGHT
      // A locked house stays dark at night, as it is only a plan.
      this.need(`${node}/lamp`).active = isDark && !this.need(`${node}/lock`).active
    }
  }

  #show(): void {
    this.#entries.update()
    for (const { node, marks: conditions = [], isBusy, function: id = 0 } of homeEntries) {
      const isPlanned = this.need(`${node}/lock`).active
      this.need(`${node}/sign`).active = !isPlanned
      // The order of the marks is their priority: a farm with both a thief and ripe crops shows
      // the thief. A locked house has no mark, and its conditions aren't even evaluated.
      const mark = isPlanned ? undefined : conditions.find(([, isTrue]) => isTrue())?.[0]
      this.need(`${node}/marks/mark`).active = !!mark
      if (mark) this.need(`${node}/marks/mark`, Sprite).picture = `kit/token-50/${marks[mark]}`
      this.need(`${node}/marks/busy`).active = !isPlanned && !!isBusy?.()
      // A locked farm uses `effect/screen/village_farm_plan`, an open one
      // `effect/screen/village_farm`. Each house therefore needs both skeletons if it can be
      // locked.
      this.need(`${node}/house`, SpineSkeleton).skeleton = `effect/screen/village_${node}${isPlanned ? "_plan" : ""}`
      // Houses without a function, such as the matchmaker, have id 0 and count as open here.
      const isOpen = !id || ISN("RoleDataCache").CheckFuncOpen(id)
      const condition = isOpen ? "" : configNewFuncOpen.getDataByKey(id)?.openCondition
      // An empty condition also falls back to the general text, which `??` wouldn't do.
      this.need(`${node}/lock/txtWhen`, Label).text = condition || GetLanguage(Texts.NotOpenYet)
    }
  }
}
