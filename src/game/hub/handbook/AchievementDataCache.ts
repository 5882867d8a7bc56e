import type { Messages } from "../../../../build/generated/messages"
import type { Row } from "../../../config/Tables"
import { LoginEventDefine } from "../../../net/login/LoginEventDefine"
import { PetEventDefine } from "../../hero/pet/PetDefine"
import { SKILLEventDefine } from "../../hero/skill/SkillDefine"
import { AchievementEventDefine, AchievementState } from "./AchievementDefine"

declare global {
  interface Singletons {
    AchievementDataCache: AchievementDataCache
  }
}

type Entry = Messages["collection.collection_enhance_s2c"]["collection"]
export type Condition = Row<"Illustrated">["condition"][number]

const KINDS = [1, 2, 3]
const [SKILL, PET] = [1, 2]

/** The book of skills and pets that belong together: how far its entries have come, and which can be raised. */
export class AchievementDataCache {
  /** By kind, then by id. */
  readonly collectionList = new Map<number, Map<number, Entry>>()
  /** The red dots by kind: 1 where there is anything to do, else 0. */
  collectionRed = new Map<number, number>()
  allRed = 0

  constructor() {
    const { PASSIVE_SKILL_LIST_UPDATE, ACTIVE_SKILL_LIST_UPDATE, SYSTEM_SKILL_LIST_UPDATE } = SKILLEventDefine
    for (const news of [PASSIVE_SKILL_LIST_UPDATE, ACTIVE_SKILL_LIST_UPDATE, SYSTEM_SKILL_LIST_UPDATE])
      normalEvent.on(news, this.UpdateRed, this)
    normalEvent.on(PetEventDefine.PET_LIST_UPDATE, this.UpdateRed, this)
    // The first lists of skills and pets come without a word, and may come after the book.
    normalEvent.on(LoginEventDefine.LOGIN_SUCCESS, this.UpdateRed, this)
  }

  modifyCollectiongList({ type_list }: Messages["collection.collection_info_s2c"]): void {
    for (const { type, collection_list } of type_list)
      this.collectionList.set(type, new Map(collection_list.map(entry => [entry.cfg_id, entry])))
    normalEvent.emit(AchievementEventDefine.AchievementUpdate)
    this.UpdateRed()
  }

  updateCollectiongList({ collection }: Messages["collection.collection_enhance_s2c"]): void {
    const kind = configIllustrated.getDataByKeys("id", collection.cfg_id, "level", 0)?.type
    if (!kind) return
    const entries = this.collectionList.get(kind) ?? new Map<number, Entry>()
    this.collectionList.set(kind, entries.set(collection.cfg_id, collection))
    normalEvent.emit(AchievementEventDefine.AchievementUpdate)
    this.UpdateRed()
  }

  GetCollectionLevelByTypeAndId(kind: number, id: number): number {
    return this.GetCollectionInfoByTypeAndId(kind, id)?.lv ?? 0
  }

  GetCollectionInfoByTypeAndId(kind: number, id: number): Entry | null {
    return this.collectionList.get(kind)?.get(id) ?? null
  }

  GetCollectionStateByTypeAndId(kind: number, id: number): AchievementState {
    const entry = this.GetCollectionInfoByTypeAndId(kind, id)
    if (!entry) return AchievementState.Lock
    const row = configIllustrated.getDataByKeys("id", id, "level", entry.lv)
    const isTop = !configIllustrated.getDataByKeys("id", id, "level", entry.lv + 1)
    if (entry.state || isTop) return AchievementState.Normal
    if (row?.condition.every(([kind, part, level]) => (partLevel(kind, part) ?? level) >= level))
      return AchievementState.Reward
    return entry.lv ? AchievementState.Normal : AchievementState.Lock
  }

  GetRedByType(kind: number): number {
    return this.collectionRed.get(kind) ?? 0
  }

  GetHasRed(): number {
    return this.allRed
  }

  UpdateRed(): void {
    const before = this.collectionRed
    const isReady = (kind: number) =>
      [...(this.collectionList.get(kind)?.keys() ?? [])].some(
        id => this.GetCollectionStateByTypeAndId(kind, id) === AchievementState.Reward,
      )
    this.collectionRed = new Map(KINDS.filter(isReady).map(kind => [kind, 1]))
    this.allRed = this.collectionRed.size
    const changed = KINDS.filter(kind => this.GetRedByType(kind) !== (before.get(kind) ?? 0))
    if (!changed.length) return
    const reds = ISN("RedPointMgr")
    for (const kind of changed) reds.changeValue(`collect_red/${kind}`, this.GetRedByType(kind))
    reds.changeValue("collect_red", this.allRed)
    reds.changeValue("MainTaskAndAchieve", ISN("TaskDataCache").GetTaskAndAchieveRed())
    normalEvent.emit(AchievementEventDefine.AchievementRedUpdate)
  }
}

/** How far the player has come with a skill or pet, 0: not owned. Conditions of any other kind ask for nothing. */
export function partLevel(kind: number, id: number): number | undefined {
  if (kind === SKILL) return ISN("SkillModel").getSystemSkillInfoBySkillId(id)?.skill_lv ?? 0
  if (kind === PET) return ISN("PetModel").getPetInfoByPetId(id)?.level ?? 0
  return undefined
}
