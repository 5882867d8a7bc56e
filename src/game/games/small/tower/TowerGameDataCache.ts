import { update } from "../../../../base/update"
import { defaultPoint, TowerGameEventDefine, Upgrade } from "./TowerGameDefine"

/** The tower's upgrades, and the state of the game. */
export class TowerGameDataCache {
  readonly role = { role_id: 1, powerLev: 1, speedLev: 1, attackPower: 0, attackSpeed: 0, skillPoint: 0 }
  #curRound = 1
  #monsterNum = 0
  /** 1 while a game runs, otherwise 0. */
  #gameState = 0

  get curRound(): number {
    return this.#curRound
  }

  set curRound(round: number) {
    this.#curRound = round
    this.#emitUpdate()
  }

  /** Monsters of this round that are alive or still have to arrive. */
  get monsterNum(): number {
    return this.#monsterNum
  }

  set monsterNum(count: number) {
    this.#monsterNum = count
    this.#emitUpdate()
  }

  get gameState(): number {
    return this.#gameState
  }

  set gameState(state: number) {
    this.#gameState = state
    this.#emitUpdate()
  }

  /** Resets the upgrades for a new game. */
  begin(): void {
    const first = (kind: Upgrade) => rowOf(kind, 1)?.num ?? 0
    update(this.role, {
      powerLev: 1,
      speedLev: 1,
      attackPower: first(Upgrade.Power),
      attackSpeed: first(Upgrade.Speed),
      skillPoint: defaultPoint,
    })
    this.gameState = 1
  }

  addSkillPoint(points: number): void {
    this.role.skillPoint += points
    this.#emitUpdate()
  }

  /** Buys the next level of an upgrade, if there is one and the skill points suffice. */
  upgrade(kind: Upgrade): void {
    const { role } = this
    const level = kind === Upgrade.Power ? role.powerLev : role.speedLev
    const price = rowOf(kind, level)?.point ?? 0
    const next = rowOf(kind, level + 1)
    if (next && role.skillPoint >= price) {
      role.skillPoint -= price
      if (kind === Upgrade.Power) update(role, { powerLev: level + 1, attackPower: next.num })
      else update(role, { speedLev: level + 1, attackSpeed: next.num })
    }
    this.#emitUpdate()
  }

  #emitUpdate(): void {
    normalEvent.emit(TowerGameEventDefine.TowerGameUpdateInfo)
  }
}

/** Returns the row of an upgrade's level: its value, and the price of the next level. */
export function rowOf(kind: Upgrade, level: number) {
  return configTowerdefence.getDataByKeys("id", kind, "lev", level)
}
