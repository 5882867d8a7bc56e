/*
 * Opens the panels that the fight's chapter type calls for and plays the effects that belong to no
 * single panel. Four events drive it: a started fight selects panels through `modes`, a decided
 * one shows the banner, a gained level puts a sign over the hero, and a left one clears up. The
 * map of panels, filled once in `onInit`, is shared by the methods that start, hide and close
 * them.
 */
import { BattleFlag, ChapterType } from "../../../../battle/enums"
import { cameraMgr } from "../../../../core/cameraMgr"
import { Label } from "../../../../engine/components/Label"
import { EasingMethod } from "../../../../ui/tween/EasingMethod"
import type { Tween } from "../../../../ui/tween/Tween"
import { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { ViewType } from "../../../../ui/view/ViewDefine"
import { BattleHubEvent } from "../BattleDefine"
import type { DrawnUnit } from "../field/DrawnUnit"
import { modes } from "../modes"
import type { FightPanel } from "./FightPanel"
import { panels } from "./panels"

const LEVEL_LIGHT = "prefab/ui-effect/Qx_tx_tongyong_shengji"
/** Degrees by which the rays behind the victory banner turn. */
const TURN = 60

/** The HUD. It is always open, and shows the panels of the current fight. */
export class BattleHubView extends BaseView {
  override isNeeded = true
  override viewType = ViewType.BattleView
  override poolTime = -1
  override tweenOpenTime = 0
  readonly #panels = new Map<string, FightPanel>()
  #levelTween?: Tween

  override onInit(): void {
    // Each key of `panels` is at once the node's name, the sub-view's name and the key that
    // `#begin` compares with the names in `modes`, so the three must agree.
    for (const name of Object.keys(panels)) this.#panels.set(name, this.addSubView<FightPanel>(name, this.need(name))!)
    this.addSubView("BattleCurtain", this.need("BattleCurtain"))
  }

  override registerUpdateHandler(): void {
    this.addEvent(BattleHubEvent.FIGHT_STARTED, this.#begin, this, true)
    this.addEvent(BattleHubEvent.FIGHT_LEFT, this.#leave, this, true)
    this.addEvent(BattleHubEvent.FIGHT_DECIDED, this.#showResult)
    this.addEvent(BattleHubEvent.LEVEL_GAINED, this.#showNewLevel)
  }

  override onAfterOpen(): void {
    this.subViews.get("BattleCurtain")!.setActive(true)
    // A fight may have finished loading before this view opened, so its panels are started here
    // too.
    if (battleMain.isLoadFinish) this.#begin()
  }

  /** Hides the HUD below full-screen views, which may be partly transparent. */
  override onUpdate(): void {
    this.node.opacity = uiMgr.openFullScreenNum.size ? 0 : 1
  }

  #begin(): void {
    // A chapter type without an entry in `modes` gets an empty list, which closes all the panels.
    const wanted: readonly string[] = modes.get(battleMain.data.chapterType)?.panels ?? []
    for (const [name, panel] of this.#panels) {
      const isWanted = wanted.includes(name)
      // A wanted panel that is still open, as after a fight of the main chapter, gets `begin`
      // directly. The others are switched on or off.
      if (isWanted && panel.isActive) panel.begin()
      else panel.setActive(isWanted)
    }
    // Must follow the loop, because it only touches panels that are already active.
    this.applyHideText()
  }

  /** Hides the open panels, except for the skills, while `hideText` is set. */
  applyHideText(): void {
    for (const [name, panel] of this.#panels)
      if (panel.isActive) panel.visible = name === "BattleSkillPanel" || !battleMain.hideText
  }

  /** Shows the banner for a victory or defeat above the field. */
  #showResult(result: number): void {
    const banner = this.need("banner")
    const { isDefender, playerImage } = battleMain.data
    // Result 0 is a win unless the player is shown from the other side, which reverses it: result
    // 1 with `isDefender` set gives false !== true, a win.
    const hasWon = (result === 0) !== (isDefender || playerImage)
    // Either flag silences the sound, but the banner still appears.
    if (!(battleMain.battleFlag & (BattleFlag.UI_MASK | BattleFlag.SIMP_MODEL)))
      audioMgr.playSound(hasWon ? "victory" : "fail")
    banner.active = true
    for (const part of ["rays", "won"]) need(banner, part).active = hasWon
    need(banner, "lost").active = !hasWon
    this.addTween(0.3, 1, 0.3, (_, value) => banner.setScale(value))
      .easing(EasingMethod.BACK_OUT)
      .start()
    if (!hasWon) return
    battleMain.renderMgr.cheer(result)
    this.addUIEffect("prefab/ui-effect/shengli", banner, 2, undefined, 1.5)
    this.addTween(0, TURN, 2, (_, angle) => {
      need(banner, "rays").angle = angle
    }).start()
  }

  /** Shows the new level above the hero, and follows the hero. */
  #showNewLevel(level: number): void {
    const shine = this.need("level")
    const sign = need(shine, "sign")
    need(shine, "sign", Label).text = `Lv.${level}`
    this.addUIEffect(LEVEL_LIGHT, need(shine, "light"), 1.2, undefined, 1.6)
    // If another level comes within 1.8 seconds, the earlier tween would move the same nodes, so
    // it has to stop first.
    this.#levelTween?.stop()
    this.#levelTween = this.addTween(0, 1, 1.8, (_, at) => {
      const model = battleMain.showMainCtr?.player?.modelObj as DrawnUnit | undefined
      // Looked up anew on each step: without a model the sign is hidden while the tween runs on,
      // and it returns with the model.
      shine.active = !!model
      if (!model) return
      const { x, y } = model.place
      // Aims at 40% of the model's height: a model 2 high at y = 1 gives y = 1.8.
      const middle = cameraMgr.battleCamera.toStage({ x, y: y + model.height * 0.4 })
      shine.setPosition(middle.x, middle.y)
      // The sign rises by 40, reaches full size at 0.125 and starts to fade at about 0.83 of the
      // tween.
      sign.y = 40 * at
      sign.setScale(Math.min(at * 8, 1))
      sign.opacity = Math.min((1 - at) * 6, 1)
    })
      .call(() => {
        shine.active = false
      })
      .start()
  }

  /** Hides the panels, except between two fights of the main chapter. */
  #leave(): void {
    this.need("banner").active = false
    // Here the panels stay open, and the next `#begin` restarts them.
    if (battleMain.data.chapterType === ChapterType.Main && chapterDataCache.chapterType === ChapterType.Main) return
    for (const panel of this.#panels.values()) panel.setActive(false)
  }
}
