/*
 * Runs a duel in which the first player of the list attacks from the left and the second player,
 * or a single monster, defends on the right. The constructor looks up the rules of the fight type,
 * and these choose the table, default time, tie-breaks, buffs and extra result values. loadData
 * must run before start, because start and onUpdate read the main units of both sides. Each frame
 * then checks deaths and the clock and ends the fight through toResult, where 0 is a win for the
 * attacker and 1 a loss.
 */
import { FixMath } from "../../base/FixMath"
import { WHOLE } from "../../base/shares"
import { ConfigGlobal } from "../../config/ConfigGlobal"
import { AttribDefine } from "../../config/contract/attributes"
import { ChapterType } from "../enums"
import { need } from "../rows"
import { PlayerData } from "../runner/BattleData"
import type { BattleMain } from "../runner/BattleMain"
import type { UnitGroupCtr } from "../unit/UnitGroupCtr"
import { BaseChapter, type ChapterRow, MAX_FRAMES } from "./BaseChapter"
import { type DuelRules, duelRules } from "./DuelRules"

const { round, roundInt } = FixMath

/** Distance between the bases of both sides: the width of a map's part. */
const SIDE_DISTANCE = 720

/** A duel between two players with pets, or of a player against a monster. The side whose player dies first loses. */
export class ChapterArena extends BaseChapter {
  /** The defender's side. */
  arenaPlayerCtr!: UnitGroupCtr
  private _attacker!: UnitGroupCtr
  private readonly _rules: DuelRules

  constructor(battleMain: BattleMain) {
    super(battleMain)
    const rules = duelRules.get(battleMain.data.chapterType)
    if (!rules) throw new Error(`Fights of type ${battleMain.data.chapterType} are no duels`)
    this._rules = rules
  }

  protected getConfig(chapterId: number): ChapterRow | undefined {
    return this.battleMain.tables[this._rules.table].getDataByKey(chapterId)
  }

  protected override get defaultTime(): number {
    return this._rules.time
  }

  loadData(offsetX: number): void {
    const { battleMain } = this
    const { data } = battleMain
    this._attacker = this.addSide(data.playerList.get(1)!, 0, offsetX)
    this.arenaPlayerCtr = this.#isAgainstMonster
      ? this.#addMonster(offsetX)
      : this.addSide(data.playerList.get(2)!, 1, offsetX + SIDE_DISTANCE)
    // This has to follow both addSide calls, since addSide positions the units and still edits
    // their limits.
    for (const { units } of battleMain.playerCtrs) {
      // Within the limits of the formation, a melee unit could never reach a ranged one.
      for (const { movectr } of units) movectr.limitRangle = undefined
    }
    battleMain.mainCtr = this._attacker
    battleMain.showMainCtr = data.playerImage ? this.arenaPlayerCtr : this._attacker
  }

  override start(): void {
    const { battleMain } = this
    const { Level } = battleMain.tables
    battleMain.treatDecay = round(ConfigGlobal.hp_recovery_correct / WHOLE)
    if (this.#isAgainstMonster) return
    // The mean level is rounded down so that it matches a row: levels 41 and 44 give 85 / 2, so
    // row 42. A missing row throws.
    const level = Math.floor((this._attacker.player!.data.level + this.arenaPlayerCtr.player!.data.level) / 2)
    battleMain.injuryReduce = round(need(Level.getDataByKey(level), "Level", level).pvp_injury_reduce / WHOLE)
    battleMain.shieldDecay = round(ConfigGlobal.shield_correct / WHOLE)
    battleMain.hitThrowDis = false
    this.#addBuff(this._attacker)
    this.#addBuff(this.arenaPlayerCtr)
  }

  onUpdate(dt: number): void {
    // The frame limit also applies on the screen, so that a duel without a time limit has the same result there.
    const isTimeUp = this.tick(dt) || this.battleMain.frameCount >= MAX_FRAMES
    const hasLost = this._attacker.player!.isDead
    const hasWon = this.arenaPlayerCtr.player!.isDead
    // The order settles frames in which several things happen at once. If both main units die
    // together, the attacker wins only with `attackerFirst`; otherwise the second check makes it a
    // loss. A death of the attacker also takes precedence over the time limit.
    if (hasWon && this._rules.attackerFirst) this.toResult(0)
    else if (hasLost) this.toResult(1)
    else if (isTimeUp) this.toResult(this._rules.comparesHp && this.#hasMoreHp ? 0 : 1, true)
    else if (hasWon) this.toResult(0)
  }

  override toResult(result: number, timeout = false): void {
    super.toResult(result, timeout)
    const { battleMain } = this
    // The result has already been passed on by now; the extra values follow as a separate,
    // optional callback.
    if (!this._rules.ext || !battleMain.toResultExt) return
    const [one, two] = [this._attacker.player!.data, this.arenaPlayerCtr.player!.data]
    const { runTime } = battleMain
    // Scales to WHOLE, so 300 of 1200 hit points give a quarter of WHOLE.
    const share = (hp: number, maxHp: number) => roundInt((WHOLE * hp) / maxHp)
    switch (this._rules.ext) {
      case "hpShare":
        battleMain.toResultExt({
          value1: share(one.currenHp, one.getAttribByInt(AttribDefine.hp)),
          value2: share(two.currenHp, two.getAttribByInt(AttribDefine.hp)),
        })
        break
      case "hpAndSeconds":
        // Drops the fraction, so 83.7 is reported as 83, while "hpAndTime" passes the run time
        // unchanged.
        battleMain.toResultExt({ value1: one.currenHp, value2: two.currenHp, value3: Math.floor(runTime) })
        break
      case "hpAndTime":
        battleMain.toResultExt({ value1: one.currenHp, value2: two.currenHp, value3: runTime })
        break
    }
  }

  get #isAgainstMonster(): boolean {
    return this.battleMain.data.chapterType === ChapterType.CrossWarMonster
  }

  get #hasMoreHp(): boolean {
    // Equal hit points count in the attacker's favour.
    return this._attacker.player!.data.currenHp >= this.arenaPlayerCtr.player!.data.currenHp
  }

  #addMonster(offsetX: number): UnitGroupCtr {
    const data = this.battleMain.data.monster
    if (!data) throw new Error("A fight against a monster has none")
    const playerData = new PlayerData(2)
    playerData.units.push(data)
    // addSide takes the first unit as the side's main unit, here the monster. Its base position is
    // then replaced by point 1 of the map, so the order matters.
    const side = this.addSide(playerData, 1, offsetX + SIDE_DISTANCE)
    side.player!.position = this.mapPoint(1)
    return side
  }

  #addBuff({ player }: UnitGroupCtr): void {
    const { buffId } = player!.data
    const { buffs } = this._rules
    if (!buffId || !buffs) return
    const { tables } = this.battleMain
    // With "Skill" the id is already a skill; otherwise the buff list translates it. An id without
    // a skill row is logged and the duel goes on without the buff.
    const skillId = buffs === "Skill" ? buffId : tables.Famliy_gvg_bufflist.getDataByKey(buffId)?.skill_id
    // The server may have newer buffs than this client.
    if (skillId && tables.Skill.getDataByKey(skillId)) player!.skillctr.addChapterBuff(skillId)
    else this.battleMain.printLogErr(`Chapter buff left out: ${buffId}`)
  }
}
