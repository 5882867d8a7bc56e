import { Texts } from "../../../../../build/generated/texts"
import type { Point } from "../../../../base/V2"
import { BaseView } from "../../../../ui/view/BaseView"
import { Joystick } from "../../../../ui/widgets/Joystick"
import { CommonEventDefine } from "../../../shared/CommonDefine"
import type { SmallGame } from "../../center/GameCenterDefine"
import { isReconnecting } from "../isReconnecting"
import type { GameScene } from "./GameScene"

/** Base of games in a scene. It updates the scene, passes on the joystick, and shows the result. */
export abstract class SceneGameView extends BaseView {
  override fullScreen = true
  /** A closed game can't continue: the next opening needs a new scene. */
  override closeDestroy = true
  abstract readonly scene: GameScene
  /** The game whose reward a win claims. */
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
    // Other pages of the main screen can show scenes in the same place.
    uiMgr.getView("MainView")?.setIndex(0)
    normalEvent.emit(CommonEventDefine.HIDE_MAINVIEWALL, true)
    this.scene.open()
  }

  override onUpdate(dt: number): void {
    if (!isReconnecting()) this.updateGame(dt)
  }

  override onBeforeClose(): void {
    this.scene.close()
    normalEvent.emit(CommonEventDefine.HIDE_MAINVIEWALL, false)
  }

  override onDestroy(): void {
    this.scene.destroy()
  }

  /** Shows that the game is won, onClosed closes it and claims its reward. */
  win(): void {
    this.scene.completeGame = true
    audioMgr.playSound("game_victory")
    this.#showResult(Texts.GameWon, () => ISN("GameCenterModel").claimOnce(this.game))
  }

  /** Shows that the game is lost, onClosed starts a new one. */
  lose(): void {
    this.scene.completeGame = true
    audioMgr.playSound("game_fail")
    const { name } = this
    this.#showResult(Texts.GameLost, () => uiMgr.openNamed(name))
  }

  /** Runs every frame, except while reconnecting. */
  protected updateGame(dt: number): void {
    this.scene.onUpdate(dt)
  }

  /** Receives the joystick's offset. */
  protected steer(offset: Readonly<Point>): void {
    this.scene.moveOwner(offset)
  }

  #showResult(text: Texts, onClosed: () => void): void {
    ISN("MessageView").showBoxTip({
      tip: GetLanguage(text),
      ensure: GetLanguage(Texts.Confirm),
      btnCnt: 1,
      func: () => {
        this.destroy()
        onClosed()
      },
    })
  }
}
