/*
 * Shows a guild's fight against a boss from events that arrive during the battle. loadData builds
 * the players and the boss from the saved state, and start applies earlier deaths and hit points
 * before it subscribes to new events. Combat entries wait in a queue until the next frame, whereas
 * hit points, skills and new players take effect on arrival. onUpdate empties the queue before it
 * looks for a result, so a kill in it counts in the same frame.
 */
import { GlobalDefine } from "../../base/GlobalDefine"
import type { Row } from "../../config/Tables"
import { BattleFlag, EventDefine, HealthType, UnityType } from "../enums"
import { need } from "../rows"
import type { CombatEntry, PlayerData, ServerHpState } from "../runner/BattleData"
import { SkillState } from "../skill/Skill"
import { TargetSkill } from "../skill/TargetSkill"
import type { Unit } from "../unit/Unit"
import type { UnitT20Boss } from "../unit/UnitT20Boss"
import { BaseChapter } from "./BaseChapter"

/**
 * The guild against its boss. The server calculates the fight and sends its events, which are shown here. With
 * `BOSS_CLIENT_MODEL`, developers let the client calculate it.
 */
export class ChapterTeam20 extends BaseChapter<Row<"League_gve_chapter">> {
  /**
   * Created in loadData, which reads the two fields below, so they must be set before that.
   */
  boss!: UnitT20Boss
  /** The boss's state at the start: the number of lost lives, and the current hit points (0: all). */
  bossIndex = 0
  bossCurHp = 0
  /** Received events that are shown in the next frame. */
  private readonly _combats: CombatEntry[] = []

  protected getConfig(chapterId: number): Row<"League_gve_chapter"> | undefined {
    return this.battleMain.tables.League_gve_chapter.getDataByKey(chapterId)
  }

  override init(): void {
    if (!GlobalDefine.BOSS_CLIENT_MODEL) this.battleMain.battleFlag |= BattleFlag.LIMIT_SKILL | BattleFlag.NOT_HURT
  }

  loadData(): void {
    const { battleMain } = this
    const { tables, data, unitMgr, roleId } = battleMain
    for (const playerData of data.playerList.values()) this.#addPlayer(playerData)
    battleMain.mainCtr = battleMain.playerCtrs.find(({ playerData }) => playerData?.id === roleId)
    battleMain.showMainCtr = battleMain.mainCtr

    const group = tables.League_gve_chapter.getDataByList("index", this.config.index) ?? []
    // Keeps the current row and those with higher ids: with rows 11, 12 and 13 and the current row
    // 12, two lives remain in the list.
    const lives = group.filter(({ id }) => id >= this.config.id)
    const rows = lives.map(({ bossID }) => need(tables.Unit.getDataByKey(bossID), "Unit", bossID))
    // Capped to the last row: 5 lost lives with two rows give index 1.
    const index = Math.min(this.bossIndex, rows.length - 1)
    this.boss = unitMgr.addT20Boss(rows[index]!.id, 1)
    this.boss.units = rows
    this.boss.index = index
    this.boss.hpNum = index
    if (this.bossCurHp > 0) this.boss.data.currenHp = this.bossCurHp
    this.placeBoss(this.boss)
    battleMain.emit(EventDefine.BossHpChange, this.boss, 0)
  }

  override start(): void {
    const { battleMain } = this
    const { combatList = [], hpSateList = [] } = battleMain.data
    // Of earlier events, only deaths matter.
    for (const entry of combatList) if (entry.is_kill === 1) this.#unitOf(entry.def_type, entry.def_id)?.dead()
    this.#setHpStates(hpSateList)
    if (GlobalDefine.BOSS_CLIENT_MODEL) return
    battleMain.on(EventDefine.T20CombatList, this.#addCombats, this)
    battleMain.on(EventDefine.T20HpState, this.#setHpStates, this)
    battleMain.on(EventDefine.T20BossSkill, this.#castSkill, this)
    battleMain.on(EventDefine.T20AddPlayer, this.#addPlayer, this)
  }

  onUpdate(dt: number): void {
    for (const entry of this._combats) this.#show(entry)
    this._combats.length = 0
    if (this.boss.isDead) this.toResult(0)
    else if (this.tick(dt)) this.toResult(this.boss.hpNum > 0 ? 0 : 1, true)
  }

  #addPlayer(playerData: PlayerData): void {
    const { unitMgr, mapCamera, playerCtrs } = this.battleMain
    // A player who is already in the fight is ignored, so a repeated event adds no second side.
    if (playerCtrs.some(known => known.playerData?.id === playerData.id)) return
    this.addMember(playerData, mapCamera.offsetX, data => unitMgr.addT20Player(data))
  }

  #unitOf(type: UnityType, roleId: number): Unit | undefined {
    // Any type other than a player means the boss, and the id is then ignored.
    if (type !== UnityType.Player) return this.boss
    return this.battleMain.playerCtrs.find(({ playerData }) => playerData?.id === roleId)?.player
  }

  #addCombats(list: readonly CombatEntry[]): void {
    this._combats.push(...list)
  }

  #show({ def_type, def_id, hurt, type, is_kill }: CombatEntry): void {
    const unit = this.#unitOf(def_type, def_id)
    if (!unit || unit.isDead) return
    // Only the number is shown here. The hit points themselves change in #setHpStates, so
    // subtracting `hurt` as well would count it twice.
    this.battleMain.emit(EventDefine.FlyNum, unit, hurt, type === 1 ? HealthType.Hurt : HealthType.Treat)
    if (is_kill === 1) unit.dead()
  }

  #setHpStates(list: readonly ServerHpState[]): void {
    const { battleMain, boss } = this
    for (const { unit_type, unit_index, role_id, hp } of list) {
      const unit = this.#unitOf(unit_type === UnityType.Boss ? unit_type : UnityType.Player, role_id)
      if (!unit) continue
      // A different life count moves the boss to another unit row before its hit points are set.
      // The row is capped, so count 4 with three rows uses the last one, while `hpNum` keeps the
      // 4.
      if (unit === boss && unit_index !== boss.hpNum) {
        boss.hpNum = unit_index
        boss.index = unit_index
        boss.data.takeAttribs(boss.units[Math.min(unit_index, boss.units.length - 1)]!)
        battleMain.emit(EventDefine.UnitHpNumChange, unit_index)
      }
      // Written after takeAttribs, so that the received value is the one that stands.
      unit.data.currenHp = hp
      battleMain.emit(unit === boss ? EventDefine.BossHpChange : EventDefine.UnitHpChange, unit, 0)
    }
  }

  /** Makes a unit cast a skill immediately, even during another action. `roleId` 0: the boss. */
  #castSkill(roleId: number, skillId: number): void {
    const { unitMgr, mainCtr } = this.battleMain
    const unit = this.#unitOf(roleId === 0 ? UnityType.Boss : UnityType.Player, roleId)
    if (!unit || unit.isDead) return
    const known = unit.data.getSkill(skillId)
    // The player's own skill must be charged. For all other units, the server decides when they cast.
    const skill = known && unit === mainCtr?.player ? known : unitMgr.newSkill(skillId, known?.level ?? 1)
    if (!skill) return
    if (skill !== known) skill.state = SkillState.Ready
    unit.wantSkill = TargetSkill.toSkill(skill, TargetSkill.TP_Forced)
  }
}
