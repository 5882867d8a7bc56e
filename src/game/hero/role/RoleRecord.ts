import type { PowerInfo } from "../../../../build/generated/messages"
import { PlayerAttr } from "../../../config/contract/character"

type RoleValue = number | string | readonly PowerInfo[]

const texts = [PlayerAttr.ROLE_ATTR_NAME, PlayerAttr.ROLE_ATTR_HEAD_URL, PlayerAttr.ROLE_ATTR_GUILD_NAME] as const
/** Values that the server sends for other players only. */
const othersOnly: readonly PlayerAttr[] = [PlayerAttr.ROLE_ATTR_POWER_SHOW, PlayerAttr.ROLE_ATTR_SLAVE_NAME]

/** The values of the player's own hero: level, currencies, combat power, names. */
export abstract class RoleRecord {
  hasInit = false
  /** Contains all its keys from the start. Received values with other keys are ignored. */
  readonly roleInfo = freshRecord()

  GetRoleAttr(id: (typeof texts)[number]): string
  GetRoleAttr(id: PlayerAttr.ROLE_ATTR_POWER_INFO): readonly PowerInfo[]
  GetRoleAttr(id: number): number | undefined
  GetRoleAttr(id: number): RoleValue | undefined {
    return this.roleInfo.get(id)
  }

  GetGOLD = () => this.#number(PlayerAttr.ROLE_ATTR_GOLD)
  GetDiamond = () => this.#number(PlayerAttr.ROLE_ATTR_DIAMOND)
  GetLevel = () => this.#number(PlayerAttr.ROLE_ATTR_LVL)
  GetExp = () => this.#number(PlayerAttr.ROLE_ATTR_EXP)
  GetRoleId = () => this.#number(PlayerAttr.ROLE_ATTR_ID)
  GetRoleName = () => this.GetRoleAttr(PlayerAttr.ROLE_ATTR_NAME)
  GetVip = () => this.#number(PlayerAttr.ROLE_ATTR_VIP)
  GetServerId = () => this.#number(PlayerAttr.ROLE_ATTR_SERVER)
  /** A value of the record. Screens show `GetPowerInfoByID(0)` instead. */
  GetPower = () => this.#number(PlayerAttr.ROLE_ATTR_CUR_POWER)
  GetJob = () => this.#number(PlayerAttr.ROLE_ATTR_CUR_JOB)
  GetJobTimes = () => this.#number(PlayerAttr.ROLE_ATTR_JOB_TIMES)
  GetHeadUrl = () => this.GetRoleAttr(PlayerAttr.ROLE_ATTR_HEAD_URL)
  GetGender = () => this.#number(PlayerAttr.ROLE_ATTR_GENDER)
  GetGuildId = () => this.#number(PlayerAttr.ROLE_ATTR_GUILD_ID)
  GetGuildName = () => this.GetRoleAttr(PlayerAttr.ROLE_ATTR_GUILD_NAME)
  HasGuild = () => this.GetGuildId() !== 0
  checkHasInit = () => this.hasInit

  GetPowerInfoByID(type: number): number {
    return this.GetRoleAttr(PlayerAttr.ROLE_ATTR_POWER_INFO).find(entry => entry.type === type)?.power ?? 0
  }

  /** Returns the public id of a player: five hexadecimal digits. */
  GetShowId(roleId = this.GetRoleId()): string {
    // biome-ignore format: the order of the digits
    const [a, b, c, d, e] = (roleId & 0x7ffffff).toString(16).padStart(5, "0")
    return `${d}${a}${e}${c}${b}`.toUpperCase()
  }

  /** Stores a value. Returns false if the record doesn't have the key. */
  protected write(id: number, value: RoleValue): boolean {
    if (!this.roleInfo.has(id)) return false
    this.roleInfo.set(id, value)
    return true
  }

  #number(id: PlayerAttr): number {
    return this.roleInfo.get(id) as number
  }
}

function freshRecord(): Map<number, RoleValue> {
  const ids = Object.values(PlayerAttr).filter(id => typeof id === "number")
  const record = new Map<number, RoleValue>()
  for (const id of ids) if (!othersOnly.includes(id)) record.set(id, 0)
  for (const id of texts) record.set(id, "")
  return record.set(PlayerAttr.ROLE_ATTR_POWER_INFO, [])
}
