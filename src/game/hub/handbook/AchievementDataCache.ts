import type { CollectionEntry, Messages } from "../../../../build/generated/messages"
import { HandbookKind } from "../../../config/contract/handbook"
import type { Row } from "../../../config/Tables"
import { countReds } from "../../../ui/red/countRed"
import { AchievementEventDefine, AchievementState } from "./AchievementDefine"

declare global {
  interface Singletons {
    AchievementDataCache: AchievementDataCache
  }
}

export type Condition = Row<"Illustrated">["condition"][number]

/** The kinds with a red dot: those of `HandbookKind`, and a third one that has no page. */
const KINDS = [HandbookKind.Skill, HandbookKind.Pet, 3]

/** The collection handbook: the levels of its entries, and which of them can be raised. */
export class AchievementDataCache {
  /** Entries by `HandbookKind`, then by id. */
  readonly collectionList = new Map<number, Map<number, CollectionEntry>>()

  modifyCollectiongList({ type_list }: Messages["collection.collection_info_s2c"]): void {
    if (!type_list.length) return
    for (const { type, collection_list } of type_list)
      this.collectionList.set(type, new Map(collection_list.map(entry => [entry.cfg_id, entry])))
    normalEvent.emit(AchievementEventDefine.AchievementUpdate)
  }

  updateCollectiongList({ collection }: Messages["collection.collection_enhance_s2c"]): void {
    const kind = configIllustrated.getDataByList("id", collection.cfg_id)?.[0]?.type
    if (!kind) return
    const entries = this.collectionList.get(kind) ?? new Map<number, CollectionEntry>()
    this.collectionList.set(kind, entries.set(collection.cfg_id, collection))
    normalEvent.emit(AchievementEventDefine.AchievementUpdate)
  }

  GetCollectionLevelByTypeAndId(kind: number, id: number): number {
    return this.GetCollectionInfoByTypeAndId(kind, id)?.lv ?? 0
  }

  GetCollectionInfoByTypeAndId(kind: number, id: number): CollectionEntry | null {
    return this.collectionList.get(kind)?.get(id) ?? null
  }

  GetCollectionStateByTypeAndId(kind: number, id: number): AchievementState {
    const entry = this.GetCollectionInfoByTypeAndId(kind, id)
    if (!entry) return AchievementState.Lock
    const row = configIllustrated.getDataByKeys("id", id, "level", entry.lv)
    if (entry.state) return AchievementState.Normal
    if (row?.condition.every(([partKind, part, level]) => (partLevel(partKind, part) ?? level) >= level))
      return AchievementState.Reward
    return entry.lv ? AchievementState.Normal : AchievementState.Lock
  }

  /** Returns 1 if an entry of a type can be raised, else 0. */
  GetRedByType(kind: number): number {
    const isReady = (id: number) => this.GetCollectionStateByTypeAndId(kind, id) === AchievementState.Reward
    return Number([...(this.collectionList.get(kind)?.keys() ?? [])].some(isReady))
  }

  GetHasRed(): number {
    return KINDS.filter(kind => this.GetRedByType(kind)).length
  }
}

/** Returns the level of a skill or pet, 0 if it isn't owned, or undefined for conditions of other types. */
export function partLevel(kind: number, id: number): number | undefined {
  if (kind === HandbookKind.Skill) return ISN("SkillModel").getSystemSkillInfoBySkillId(id)?.skill_lv ?? 0
  if (kind === HandbookKind.Pet) return ISN("PetModel").getPetInfoByPetId(id)?.level ?? 0
  return undefined
}

countReds(
  () => KINDS,
  kind => `collect_red/${kind}`,
  kind => ISN("AchievementDataCache").GetRedByType(kind),
)
