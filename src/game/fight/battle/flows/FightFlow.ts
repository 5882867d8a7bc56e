import { AttribDefine } from "../../../../battle/attr/AttribDefine"
import { BattleHubEvent } from "../BattleDefine"
import type { BattleMainCC } from "../BattleMainCC"

/** The picture looks ahead by so many seconds of a run, or it would lag behind and miss what comes. */
const AHEAD = 0.45

/**
 * A fight on the screen from its first picture to the way back to the road. The rules decide it; a flow adds waits, music
 * and the report to the server, and never a draw of chance or a timer of the fight's own.
 */
export class FightFlow {
  /** Plays while the fight lasts, in place of the road's music. */
  protected readonly music: string = ""
  #result: number | null = null

  constructor(protected readonly battle: BattleMainCC) {}

  /** The sides stand. */
  onStart(): void {
    if (this.music) audioMgr.playMusic(this.music)
  }

  /** After each step, with the fight's seconds. */
  onUpdate(_dt: number): void {}

  /**
   * How far the fight that is worth seeing has moved from its middle: here with the hero, and as far as it takes to see at
   * whom an archer shoots.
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

  /** A part is won, and the fight goes on. */
  onPartWon(_chapterId: number): void {}

  onDecided(result: number, timeout: boolean): void {
    this.#result = result
    normalEvent.emit(BattleHubEvent.FIGHT_DECIDED, result, timeout)
  }

  protected get isDecided(): boolean {
    return this.#result !== null
  }

  /** When the outcome has been seen: back to the road, and everybody hears of it. */
  finish(result: number, timeout: boolean): void {
    const { battle } = this
    const { chapterId = 0, chapterType, source } = battle.data
    // The server has to know before it says where the road goes on.
    this.tell()
    battle.goHome()
    battle.toResult(chapterId, chapterType, result, timeout, source)
  }

  /** The player leaves before the end. Nothing is decided by that, but everybody hears of it. */
  leave(): void {
    this.finish(0, false)
  }

  /** The fight is left, by whatever way. A decision that nobody heard of yet still counts. */
  destroy(): void {
    if (this.music) audioMgr.endMusic(this.music)
    this.tell()
  }

  /** Tells the server. */
  protected report(_result: number): void {}

  /** Once, whatever leads out of the fight. */
  protected tell(result = this.#result): void {
    this.#result = null
    if (result !== null) this.report(result)
  }
}
