import { defaultPoint, TowerGameEventDefine, Upgrade } from "./TowerGameDefine"

/** The tower's strength, and how the game stands. */
export class TowerGameDataCache {
  readonly role = { role_id: 1, powerLev: 1, speedLev: 1, attackPower: 0, attackSpeed: 0, skillPoint: 0 }
  #curRound = 1
  #monsterNum = 0
  /** 1 while a game runs. */
  #gameState = 0

  get curRound(): number {
    return this.#curRound
  }

  set curRound(round: number) {
    this.#curRound = round
    this.#tell()
  }

  /** How many monsters of this round are still alive. */
  get monsterNum(): number {
    return this.#monsterNum
  }

  set monsterNum(count: number) {
    this.#monsterNum = count
    this.#tell()
  }

  get gameState(): number {
    return this.#gameState
  }

  set gameState(state: number) {
    this.#gameState = state
    this.#tell()
  }

  begin(): void {
    const first = (kind: Upgrade) => rowOf(kind, 1)?.num ?? 0
    Object.assign(this.role, {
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
    this.#tell()
  }

  upgrade(kind: Upgrade): void {
    const { role } = this
    const level = kind === Upgrade.Power ? role.powerLev : role.speedLev
    const price = rowOf(kind, level)?.point ?? 0
    const next = rowOf(kind, level + 1)
    if (next && role.skillPoint >= price) {
      role.skillPoint -= price
      if (kind === Upgrade.Power) Object.assign(role, { powerLev: level + 1, attackPower: next.num })
      else Object.assign(role, { speedLev: level + 1, attackSpeed: next.num })
    }
    this.#tell()
  }

  #tell(): void {
    normalEvent.emit(TowerGameEventDefine.TowerGameUpdateInfo)
  }
}

/** A kind's value at a level, and what the step to the next one costs. */
export function rowOf(kind: Upgrade, level: number) {
  return configTowerdefence.getDataByKeys("id", kind, "lev", level)
}
