/*
 * Connects the tower game's scene with its buttons, labels and final messages. A click changes the
 * shared `TowerGameDataCache`, which emits an update event, and the handler then redraws all
 * labels from the cache. The scene changes the same cache as rounds and monsters pass, and calls
 * `win` or `lose` at the end.
 */
import { Texts } from "../../../../../build/generated/texts"
import { textWith } from "../../../../core/util/textWith"
import { UILabel } from "../../../../ui/text/UILabel"
import { TYPE_YES } from "../../../shared/message/BoxTipDefine"
import { SmallGame } from "../../center/GameCenterDefine"
import { SceneGameView } from "../scene/SceneGameView"
import { showGameWon } from "../showGameWon"
import { rowOf, TowerGameDataCache } from "./TowerGameDataCache"
import { TowerGameEventDefine, Upgrade } from "./TowerGameDefine"
import { TowerGameMapScene } from "./TowerGameMapScene"

/** The tower game, with the current round and the buttons for upgrades. */
export class TowerGameMapSceneView extends SceneGameView {
  /** The scene starts a new game at every opening. */
  override closeDestroy = false
  /**
   * The scene gets this view while its fields are still being set, so its constructor must not use
   * fields declared further down, such as `game`.
   */
  override readonly scene = new TowerGameMapScene(this)
  override readonly game = SmallGame.Tower
  readonly #data = IS(TowerGameDataCache)

  override onInit(): void {
    super.onInit()
    this.onClick("info/btn1", () => this.#data.upgrade(Upgrade.Power))
    // The cache checks the price and the next level itself, so a click that can't be paid changes
    // nothing.
    this.onClick("info/btn2", () => this.#data.upgrade(Upgrade.Speed))
  }

  override registerUpdateHandler(): void {
    this.addEvent(TowerGameEventDefine.TowerGameUpdateInfo, this.#updateInfo)
  }

  override win(): void {
    showGameWon(this, this.game, Texts.GameCompleted)
  }

  override lose(): void {
    audioMgr.playSound("game_fail")
    ISN("MessageView").showBoxTip({
      tip: GetLanguage(Texts.GameFailed),
      notMaskClick: true,
      // Yes starts again at round 1 in the open view, with the upgrades reset. Any other result
      // closes the game.
      func: result => (result === TYPE_YES ? this.scene.begin() : this.close()),
    })
  }

  #updateInfo(): void {
    const { role, curRound, monsterNum } = this.#data
    const power = rowOf(Upgrade.Power, role.powerLev)
    const speed = rowOf(Upgrade.Speed, role.speedLev)
    // The keys are paths below `info`. A level without a row shows 0.
    const texts = {
      "lev/round": curRound,
      "lev/num": monsterNum,
      num: role.skillPoint,
      "btn1/Label": power?.num ?? 0,
      "btn1/cost/Label": power?.point ?? 0,
      "btn2/Label": textWith(Texts.PerSecond, speed?.num ?? 0),
      "btn2/cost/Label": speed?.point ?? 0,
    }
    for (const [path, text] of Object.entries(texts)) this.need(`info/${path}`, UILabel).text = text
    // Dot 1 is left alone because a game is never before round 1. In round 2, dot 2 is on and dot
    // 3 is off.
    for (const round of [2, 3]) this.need(`info/lev/schedule/${round}`).active = curRound >= round
  }
}
