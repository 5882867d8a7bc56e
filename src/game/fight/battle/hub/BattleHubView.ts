import { ChapterType } from "../../../../battle/enums"
import { EasingMethod } from "../../../../ui/tween/EasingMethod"
import { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { ViewType } from "../../../../ui/view/ViewDefine"
import { BattleHubEvent } from "../BattleDefine"
import { modes } from "../modes"
import type { FightPanel } from "./FightPanel"
import { panels } from "./panels"

/** What lies over the fight: opened with the game, it stays and shows the panels of whatever is fought. */
export class BattleHubView extends BaseView {
  override isNeeded = true
  override viewType = ViewType.BattleView
  override poolTime = -1
  override tweenOpenTime = 0
  readonly #panels = new Map<string, FightPanel>()

  override onInit(): void {
    for (const name of Object.keys(panels)) this.#panels.set(name, this.addSubView<FightPanel>(name, this.need(name))!)
    this.addSubView("BattleCurtain", this.need("BattleCurtain"))
  }

  override registerUpdateHandler(): void {
    this.addEvent(BattleHubEvent.FIGHT_STARTED, this.#begin, this, true)
    this.addEvent(BattleHubEvent.FIGHT_LEFT, this.#leave, this, true)
    this.addEvent(BattleHubEvent.FIGHT_DECIDED, this.#tell)
  }

  override onAfterOpen(): void {
    this.subViews.get("BattleCurtain")!.setActive(true)
    if (battleMain.isLoadFinish) this.#begin()
  }

  /** Pages that cover the screen may let something else be seen than the fight. */
  override onUpdate(): void {
    this.node.opacity = uiMgr.openFullScreenNum.size ? 0 : 1
  }

  #begin(): void {
    const wanted: readonly string[] = battleMain.hideText ? [] : (modes.get(battleMain.data.chapterType)?.panels ?? [])
    for (const [name, panel] of this.#panels) {
      const isWanted = wanted.includes(name)
      if (isWanted && panel.isActive) panel.begin()
      else panel.setActive(isWanted)
    }
  }

  /** Says how it went, while the field can still be seen. */
  #tell(result: number): void {
    const banner = this.need("banner")
    const hasWon = result === 0
    banner.active = true
    for (const part of ["rays", "won"]) need(banner, part).active = hasWon
    need(banner, "lost").active = !hasWon
    this.addTween(0.3, 1, 0.3, (_, value) => banner.setScale(value))
      .easing(EasingMethod.BACK_OUT)
      .start()
    if (hasWon) this.addUIEffect("prefab/ui-effect/shengli", banner, 2)
  }

  /** On the road everything stays where it is; elsewhere nothing may be tapped any more. */
  #leave(): void {
    this.need("banner").active = false
    if (battleMain.data.chapterType === ChapterType.Main && chapterDataCache.chapterType === ChapterType.Main) return
    for (const panel of this.#panels.values()) panel.setActive(false)
  }
}
