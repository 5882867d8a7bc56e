import { Texts } from "../../../../build/generated/texts"
import { WHOLE } from "../../../base/shares"
import { ActivityType } from "../../../config/contract/activities"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import type { Node } from "../../../engine/Node"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { confirm } from "../../shared/message/confirm"
import { Figure } from "../../shared/widgets/Figure"
import { starsOf } from "../common/chapters/starsOf"
import { closeAtEnd } from "../common/gate"
import { BeadBoard, type BeadBoardListener } from "./BeadBoard"
import { monsters, placeOf } from "./beadLayout"
import { targetOf } from "./beads"
import { ActivityHalloweenEventDefine } from "./HalloweenDefine"

const SHOT = "prefab/ui-effect/Qx_tx_xiaoxiaole_zidan"
const FLIGHT_SECONDS = 0.3

/** A chapter of the match-3 game. Each cleared bead flies up and hits one of the four monsters above the board. */
export class ActivityHalloweenGamePlayView extends BaseView implements BeadBoardListener {
  declare openArgs: [chapter: number]
  override fullScreen = true
  #board!: BeadBoard
  readonly #monsters: { figure: Figure; hp: number; maxHp: number }[] = []
  #moves = 0
  /** Whether the result has been sent to the server. */
  #isReported = false

  override onInit(): void {
    this.#board = new BeadBoard(this, this.need("map/beads"), this)
    for (const i of monsters.keys()) {
      const figure = new Figure(this, this.need(`map/enemy${i + 1}/model`), "prefab/ui-effect")
      this.#monsters.push({ figure, hp: 0, maxHp: 0 })
    }
  }

  /** Asks before the player gives up a chapter. */
  override leave(): void {
    if (this.#board.isBusy && !this.#isReported) tip(Texts.WaitForBeads)
    else confirm(GetLanguage(Texts.LeaveGame), () => this.close())
  }

  override registerUpdateHandler(): void {
    closeAtEnd(this, ActivityType.HalloweenGame)
    this.addEvent(ActivityHalloweenEventDefine.OnHolloweenChapterResult, (result, chapter, step) => {
      if (chapter !== this.openArgs[0]) return
      const star = starsOf(this.#chapter?.star_step ?? [], step)
      uiMgr.openView("ActivityHalloweenGameResultView", result ? { result, step, star } : { result })
    })
  }

  override onAfterOpen(): void {
    const chapter = this.#chapter
    const activity = ISN("ActivityDataCache").GetActivityInfo(ActivityType.HalloweenGame)
    if (!activity || !chapter) {
      this.close()
      return
    }
    this.#moves = 0
    this.#isReported = false
    this.need("top/txtTitle", Label).text = activity.roundCfg?.name ?? ""
    for (const [i, monster] of this.#monsters.entries()) {
      const row = configCorvan_monster.getDataByKey(chapter.monster[i] ?? 0)
      monster.hp = monster.maxHp = row?.monster_hp ?? 0
      this.need(`map/enemy${i + 1}`).active = !!row
      monster.figure.show(row?.spine ?? "", (row?.scale ?? 0) / WHOLE)
      this.#showHp(i, monster.hp)
    }
    this.#board.fill(chapter.initial_bead)
    this.#showMoves()
  }

  onSwap(): void {
    this.#moves++
    this.#showMoves()
  }

  /** Shoots at a monster. The shot has no effect if the monster is beaten before the shot arrives. */
  onCleared(cell: number, board: Node): void {
    const target = targetOf(cell, i => !this.#monsters[i]!.hp)
    const from = placeOf(cell)
    const height = monsters[target]!.y
    const shot = this.addUIEffect(SHOT, board, FLIGHT_SECONDS + 0.05, from, 0.7)
    this.addTween(from.y, height, FLIGHT_SECONDS, (_, y) => this.setUIEffect(shot, { x: from.x, y }, 0.7)).start()
    // A timer like the board's own, so that even after a long frame the hits come before `onSettled`.
    this.after(FLIGHT_SECONDS, () => this.#hit(target))
  }

  /** Ends the chapter if all monsters are beaten or no moves are left. Beating the last one with the last move wins. */
  onSettled(): void {
    const isWon = this.#monsters.every(({ hp }) => !hp)
    if (!isWon && this.#moves < (this.#chapter?.limit ?? 0)) return
    this.#board.isBusy = true
    this.#isReported = true
    const report = { result: Number(isWon), chapter_id: this.openArgs[0], step: this.#moves }
    netManager.send("act.act_halloween_match_3_result_c2s", report)
  }

  get #chapter() {
    return configCorvan_chapter.getDataByKey(this.openArgs[0])
  }

  #hit(index: number): void {
    const monster = this.#monsters[index]!
    if (!monster.hp) return
    const before = monster.hp--
    monster.figure.play("hit")
    this.addTween(before, monster.hp, 0.3, (_, hp) => this.#showHp(index, hp))
      .call(() => {
        if (!monster.hp) this.need(`map/enemy${index + 1}`).active = false
      })
      .start()
  }

  #showHp(index: number, hp: number): void {
    const { maxHp } = this.#monsters[index]!
    this.need(`map/enemy${index + 1}/pbHp`, ProgressBar).progress = maxHp ? hp / maxHp : 0
  }

  #showMoves(): void {
    const left = Math.max(0, (this.#chapter?.limit ?? 0) - this.#moves)
    this.need("top/txtMoves", Label).text = textWith(Texts.MovesLeft, left)
  }
}
