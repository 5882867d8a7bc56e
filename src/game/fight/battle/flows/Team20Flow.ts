/*
 * Shows a fight whose state comes from GuildWarDataCache. The constructor gives the chapter the
 * boss's index and hit points, `onStart` waits for the common start time, and `onUpdate` copies
 * the remaining time from the server's clock while the fight runs.
 */
import { update } from "../../../../base/update"
import type { ChapterTeam20 } from "../../../../battle/chapter/ChapterTeam20"
import { BattleFlag, RunState } from "../../../../battle/enums"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import type { BattleMainCC } from "../BattleMainCC"
import { FightFlow } from "./FightFlow"

const LOST = 1

/** The guild's fight against its boss. The server calculates it, and all players see the same. */
export class Team20Flow extends FightFlow {
  readonly #state = ISN("GuildWarDataCache")

  constructor(battle: BattleMainCC) {
    super(battle)
    battle.timeScale = 1
    battle.battleFlag |= BattleFlag.OPEN_GRAPHIC
    const { bossIndex = 0, bossCurHp = 0 } = this.#state ?? {}
    update(this.#chapter, { bossIndex, bossCurHp })
  }

  override onStart(): void {
    super.onStart()
    const state = this.#state
    if (!state) return
    state.collectCombat = false
    this.#setClock()
    const { battle } = this
    const wait = state.sratBattleTime - TimeUtil.serverTime
    // With a start at 1000 and a server time of 990 the fight waits 10 seconds. A client that
    // joins later starts at once.
    if (wait <= 0) return
    battle.runState = RunState.Wait
    battle.after(wait, () => {
      if (battle.runState === RunState.Wait) battle.runState = RunState.Running
    })
  }

  override onUpdate(): void {
    if (this.#state && this.battle.runState === RunState.Running) this.#setClock()
  }

  override leave(): void {
    uiMgr.close("ChatView")
    // Sends the exit even if nothing is decided. It also clears the stored result, so `finish`
    // doesn't report again.
    this.reportOnce(LOST)
    this.finish(LOST, false)
  }

  protected override report(): void {
    ISN("GuildWarControl").reqGuildBossExit()
  }

  get #chapter(): ChapterTeam20 {
    return this.battle.chapter as ChapterTeam20
  }

  /** Sets the remaining time from the server's clock. */
  #setClock(): void {
    const left = Math.max(this.#state.endBattleTime - TimeUtil.serverTime, 0)
    // Replaces only 0, so the first remaining time stays the maximum.
    this.#chapter.maxChapterTime ||= left
    this.#chapter.chapterTime = left
  }
}
