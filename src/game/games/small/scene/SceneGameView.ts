import { Texts } from "../../../../../build/generated/texts"
import type { Point } from "../../../../base/V2"
import { BaseView } from "../../../../ui/view/BaseView"
import { Joystick } from "../../../../ui/widgets/Joystick"
import { CommonEventDefine } from "../../../shared/CommonDefine"
import type { SmallGame } from "../../center/GameCenterDefine"
import { isLineBroken } from "../isLineBroken"
import type { GameScene } from "./GameScene"

/** What lies over a small game's land: the way out, and the stick where there is one. */
export abstract class SceneGameView extends BaseView {
  override fullScreen = true
  abstract readonly scene: GameScene
  /** Whose reward the first win brings. */
  abstract readonly game: SmallGame

  override onInit(): void {
    this.closesOn("bottom/btnClose")
    const handle = this.findChild("nodeHandle")
    if (!handle) return
    new Joystick(this, handle, offset => {
      this.need("hint").active = false
      this.steer(offset)
    })
  }

  override leave(): void {
    this.destroy()
  }

  override onAfterOpen(): void {
    // Other grounds would show in the same place.
    uiMgr.getView("MainView")?.setIndex(0)
    normalEvent.emit(CommonEventDefine.HIDE_MAINVIEWALL, true)
    this.scene.open()
  }

  override onUpdate(dt: number): void {
    if (!isLineBroken()) this.play(dt)
  }

  override onBeforeClose(): void {
    this.scene.close()
    normalEvent.emit(CommonEventDefine.HIDE_MAINVIEWALL, false)
  }

  override onDestroy(): void {
    this.scene.destroy()
  }

  win(): void {
    this.scene.completeGame = true
    audioMgr.playSound("game_victory")
    this.#end(Texts.GameWon, () => ISN("GameCenterModel").claimOnce(this.game))
  }

  /** The next game begins at once. */
  lose(): void {
    this.scene.completeGame = true
    audioMgr.playSound("game_fail")
    const { name } = this
    this.#end(Texts.GameLost, () => uiMgr.openNamed(name))
  }

  protected play(dt: number): void {
    this.scene.onUpdate(dt)
  }

  protected steer(offset: Readonly<Point>): void {
    this.scene.moveOwner(offset)
  }

  #end(text: Texts, then: () => void): void {
    ISN("MessageView").showBoxTip({
      tip: GetLanguage(text),
      ensure: GetLanguage(Texts.Confirm),
      btnCnt: 1,
      func: () => {
        this.destroy()
        then()
      },
    })
  }
}
