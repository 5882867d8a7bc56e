/*
 * Shows who won a fight, the points of both sides and the prize, for either ladder. The ladder and
 * the result come in through `openArgs`, while the tournament's phase is read from `PvpDataCache`.
 * The ladder also decides where the player goes on leaving.
 */
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { Phase } from "../../../../config/contract/arena"
import type { Pairs } from "../../../../config/pairs"
import { Label } from "../../../../engine/components/Label"
import { BaseView } from "../../../../ui/view/BaseView"
import { BAD, GOOD } from "../../../shared/colours"
import type { DuelResult } from "../../../shared/fights/FightControl"
import { showOutcome } from "../../../shared/fights/showOutcome"
import { ItemSlots } from "../../../shared/widgets/ItemSlots"
import { Ladder } from "../PvpDefine"

/** The result of a fight in the arena or the tournament. */
export class PvpResultView extends BaseView {
  declare openArgs: [ladder: Ladder, result: DuelResult]
  #rewards!: ItemSlots

  override onInit(): void {
    this.#rewards = new ItemSlots(this, this.need("outcome/nodeReward/rewards"))
  }

  /**
   * Returns to where the fight was started. For the arena the main view is opened first, so that
   * the list of opponents comes up after it.
   */
  override leave(): void {
    this.close()
    if (this.openArgs[0] === Ladder.Tournament) uiMgr.openView("PvpMainView", Ladder.Tournament)
    else {
      uiMgr.openView("PvpMainView")
      uiMgr.openView("PvpChalleneView")
    }
  }

  override onAfterOpen(): void {
    const [ladder, result] = this.openArgs
    const phase = ISN("PvpDataCache").CrossPvpInfo?.type
    const isTournament = ladder === Ladder.Tournament
    // A tournament fight shows its prize even after a defeat, an arena fight only after a victory.
    this.need("outcome/nodeReward").active = isTournament || result.isWin
    this.#rewards.show(isTournament ? tournamentRewards(phase) : ConfigGlobal.pvp_win_reward)
    showOutcome(this, result)
    // The grading matches of the tournament don't count points.
    const hasPoints = !isTournament || phase === undefined || phase === Phase.Battle
    // The heads are numbered from 1, so the entry at index 0 fills `head1`. Missing points count
    // as 0.
    for (const [i, { score = 0, scoreChange = 0 }] of result.objs.entries()) {
      const points = `outcome/head${i + 1}/points`
      this.need(points).active = hasPoints
      this.need(`${points}/txtScore`, Label).text = String(score)
      const change = this.need(`${points}/txtChange`, Label)
      // The sign is written separately, hence the absolute value: -12 gives "(-12)", 5 gives
      // "(+5)" and 0 gives "(+0)" in the good colour.
      change.text = `(${scoreChange < 0 ? "-" : "+"}${Math.abs(scoreChange)})`
      change.color = scoreChange < 0 ? BAD : GOOD
    }
  }
}

function tournamentRewards(phase: Phase | undefined): Pairs {
  // Without tournament data the phase is unknown, and no prize is listed.
  if (phase === undefined) return []
  return phase === Phase.Grading ? ConfigGlobal.cross_pvp_grading_match_reward : ConfigGlobal.cross_pvp_battle_reward
}
