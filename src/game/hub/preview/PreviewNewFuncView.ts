/*
 * Runs the announcement in two phases. While the panel is active the view waits for `leave`, which
 * the timer calls at the latest; `leave` then hides the panel, and the view closes when the icon
 * lands. The panel's active flag tells the phases apart, and `#showPanel` returns to the first
 * one.
 */
import { printLogErr } from "../../../base/log"
import type { Row } from "../../../config/Tables"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { EasingMethod } from "../../../ui/tween/EasingMethod"
import type { Tween } from "../../../ui/tween/Tween"
import { BaseView } from "../../../ui/view/BaseView"
import { RoleEventDefine } from "../../hero/role/RoleDefine"

/** Seconds until the view closes by itself. */
const DISPLAY_TIME = 5
/** Seconds for which the icon flies. */
const FLIGHT = 0.95
/**
 * The same position as `imgIcon` has in the prefab.
 */
const START = { x: 0, y: 100 }

/** Announces a function that has opened. Its icon flies to the function's button on the main screen. */
export class PreviewNewFuncView extends BaseView {
  declare openArgs: [id: number]
  #row: Row<"Pre_func"> | undefined
  #timer = 0
  #flight: Tween | null = null

  override onInit(): void {
    this.closesOn("panel/imgMask")
  }

  override leave(): void {
    // An inactive panel means that the icon is already on its way, so a second call must not start
    // another flight.
    if (!this.need("panel").active) return
    this.removeTimer(this.#timer)
    const { falling_end = "", guide = 0 } = this.#row ?? {}
    this.need("panel").active = false
    const main = uiMgr.getOpenView("MainView")
    // This comes before the button is looked up and measured, so that the flight's target already
    // includes what it changes.
    main?.reveal(falling_end)
    const button = main?.findChild(falling_end)
    if (button) {
      const icon = this.need("imgIcon")
      // The button's origin goes through world coordinates into those of this view's node, the
      // icon's parent.
      const { x, y } = this.node.toLocal(button.toWorld({ x: 0, y: 0 }))
      // For a target of (300, -500), a value of 0.5 puts the icon at (150, -200) with scale 0.6.
      // From 0.9 on the scale stays at 0.2. BACK_IN first runs slightly below 0, so the icon draws
      // back before it flies off.
      this.#flight = this.addTween(0, 1, FLIGHT, (_, value) => {
        icon.setPosition(START.x + value * (x - START.x), START.y + value * (y - START.y))
        icon.setScale(Math.max(1.1 - value, 0.2))
      })
        .easing(EasingMethod.BACK_IN)
        .call(() => this.close())
        .start()
    } else {
      printLogErr(`功能开启图标路径未找到：${falling_end}`)
      this.close()
    }
    // The guide opens right after the flight has started, without waiting for the landing.
    if (guide > 0) ISN("GuideModel").openGuide(guide)
  }

  override registerUpdateHandler(): void {
    this.addEvent(RoleEventDefine.ROLE_PREVIEW_UPDATE, this.#showPanel)
  }

  override onAfterOpen(): void {
    const [id] = this.openArgs
    audioMgr.playSound("common_evolution")
    this.#showPanel()
    // Started before the row is checked, so that the view also closes for an id without a row.
    this.#timer = this.after(DISPLAY_TIME, () => this.leave())
    this.#row = configPre_func.getDataByKey(id)
    if (!this.#row) return
    this.loadIcon(this.need("imgIcon", Sprite), this.#row.icon_atlas, this.#row.icon)
    this.need("panel/txtName", Label).text = this.#row.desc
  }

  /** Stops the icon's flight. After an update during the flight, the view stays until the player taps. */
  #showPanel(): void {
    this.#flight?.stop()
    this.#flight = null
    this.need("panel").active = true
    const icon = this.need("imgIcon")
    icon.setPosition(START)
    icon.setScale(1)
  }
}
