import { AttribDefine } from "../../../../config/contract/attributes"
import { BattleHubEvent } from "../BattleDefine"
import type { BattleMainCC } from "../BattleMainCC"

/** Seconds by which the camera is ahead of a running hero, so that approaching enemies are visible. */
const AHEAD = 0.45

/**
 * Controls a fight on the screen from its start to the return to the main chapter. The rules decide the fight. A flow
 * adds waits, music and the report to the server. It must not use the fight's random numbers or timers.
 */
export class FightFlow {
  /** Music for the fight. "": the music of the main chapter continues. */
  protected readonly music: string = ""
  #result: number | null = null

  constructor(protected readonly battle: BattleMainCC) {}

  /** Runs when both sides have been created. */
  onStart(): void {
    if (this.music) audioMgr.playMusic(this.music, this)
  }

  /** Runs after each step. `_dt`: seconds of the fight's time. */
  onUpdate(_dt: number): void {}

  /**
   * The camera's distance from the middle of the part. It follows the hero, and goes further if a ranged target would
   * not be visible.
   */
  get shift(): number {
    const { showMainCtr, renderMgr, mapCamera } = this.battle
    const hero = showMainCtr?.player
    if (!hero) return 0
    const { position, animatorctr, data, direction, curTarget } = hero
    const run = animatorctr.aniName === "run" ? data.getAttrib(AttribDefine.speed) * direction : 0
    const target = curTarget?.unit?.position ?? position
    return Math.max(
      renderMgr.seenAt(position.x + run * AHEAD) - mapCamera.home,
      renderMgr.seenAt((position.x + target.x) / 2) - mapCamera.middle,
    )
  }

  /** Runs when a part is won and the fight continues with the next one. */
  onPartWon(_chapterId: number): void {}

  onDecided(result: number, timeout: boolean): void {
    this.#result = result
    normalEvent.emit(BattleHubEvent.FIGHT_DECIDED, result, timeout)
  }

  protected get isDecided(): boolean {
    return this.#result !== null
  }

  /** Runs after the result has been shown. Reports it and returns to the main chapter. */
  finish(result: number, timeout: boolean): void {
    const { battle } = this
    const { chapterId = 0, chapterType, source } = battle.data
    // The server must receive the result before the request for the next part.
    this.reportOnce()
    battle.goHome()
    battle.toResult(chapterId, chapterType, result, timeout, source)
  }

  /** Runs when the player leaves before the end. No result is sent, but the client's events are emitted. */
  leave(): void {
    this.finish(0, false)
  }

  /** Runs when the fight is removed for any reason. Reports a result that hasn't been sent yet. */
  destroy(): void {
    audioMgr.endMusic(this)
    this.reportOnce()
  }

  /** Sends the result to the server. */
  protected report(_result: number): void {}

  /** Calls `report` once with the result, if there is one. */
  reportOnce(result = this.#result): void {
    this.#result = null
    if (result !== null) this.report(result)
  }
}
