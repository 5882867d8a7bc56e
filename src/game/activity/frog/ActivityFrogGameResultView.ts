import { Texts } from "../../../../build/generated/texts"
import { FixMath } from "../../../base/FixMath"
import { ActivityType } from "../../../config/contract/activities"
import { Channel, ChatLinkType } from "../../../config/contract/chat"
import { textWith } from "../../../core/util/textWith"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { BaseView } from "../../../ui/view/BaseView"
import type { MoleRun } from "./ActivityFrogDataCache"
import { ActivityFrogEvent } from "./FrogDefine"
import { showHearts } from "./showHearts"

const ENEMY_KINDS = 5

/** Reports the result of a run of the hammer game, and shows it with the score from the server's reply. */
export class ActivityFrogGameResultView extends BaseView {
  readonly #data = ISN("ActivityFrogDataCache")
  readonly #control = ISN("ActivityFrogControl")
  /** Undefined until the server has replied. */
  #score: number | undefined

  override onInit(): void {
    this.onClick("card/btnShare", () => {
      if (this.#score === undefined) return
      const data = { score_num: this.#score, level_num: this.#data.lastRun?.level ?? 1 }
      ISN("ChatDataCache").SendShareData(ChatLinkType.MoleScoreshare, data, Channel.World)
    })
  }

  override leave(): void {
    uiMgr.close("ActivityFrogGameView")
    this.#control.send_24_126()
    this.close()
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityFrogEvent.OnTangMoleGameResult, (score, best, isNewBest) => {
      this.#score = score
      this.need("card/txtScore", Label).text = String(score)
      this.need("card/best/txtBest", Label).text = textWith(Texts.YourBest, best)
      this.need("card/best/imgNew").active = !!isNewBest
      this.need("card/btnShare", Button).grey = false
      if (this.#data.lastRun) this.#showKills(this.#data.lastRun)
    })
  }

  override onAfterOpen(): void {
    uiMgr.close("ActivityFrogGameConfirmView")
    this.#score = undefined
    const run = this.#data.lastRun
    const { hearts = 0, maxHearts = 0, heartScore = 0, isWon = false } = run ?? {}
    this.need("card/win").active = isWon
    this.need("card/lose").active = !isWon
    this.need("card/best/imgNew").active = false
    this.need("card/btnShare", Button).grey = true
    for (const label of ["txtScore", "best/txtBest", "hits/txtScore", "struck/txtCount"])
      this.need(`card/${label}`, Label).text = ""
    this.need("card/bonus/txtHeartScore", Label).text = String(hearts * heartScore)
    showHearts(this.need("card/bonus/hearts"), maxHearts, hearts)
    for (let i = 0; i < ENEMY_KINDS; i++) this.need(`card/kills/kill${i}`).active = false
    if (run) this.#control.send_24_129(run)
  }

  override onBeforeClose(): void {
    ISN("ActivityControl").send_24_14(ActivityType.FrogGame)
  }

  #showKills({ kills, score }: MoleRun): void {
    this.need("card/hits/txtScore", Label).text = String(FixMath.round(score))
    this.need("card/struck/txtCount", Label).text = String(kills.reduce((sum, count) => sum + count, 0))
    for (let i = 0; i < ENEMY_KINDS; i++) {
      const enemy = configMole_enemy.getDataByKey(i + 1)
      this.need(`card/kills/kill${i}`).active = !!kills[i]
      if (!enemy || !kills[i]) continue
      this.loadIcon(this.need(`card/kills/kill${i}/imgIcon`, Sprite), "act_frog_game", enemy.icon)
      this.need(`card/kills/kill${i}/txtKills`, Label).text = textWith(Texts.NameAndCount, enemy.name, kills[i])
    }
  }
}
