import type { KV } from "../../../../build/generated/messages"
import { countRed } from "../../../ui/red/countRed"
import { OpenFunction } from "../../../ui/view/OpenFunction"
import { artifacts, isKnown, LookState } from "../../shared/looks/looks"
import { LookTrack } from "../../shared/tracks/LookTrack"
import { qualityColours } from "../equip/EquipDefine"
import { GEM_RED, GEM_SLOTS, type GemInfo, LEVEL_RED, SKIN_RED, WHETSTONE } from "./ArtifactDefine"

declare global {
  interface Singletons {
    ArtifactDataCache: ArtifactDataCache
  }
}

/** Random values of an attribute, from the poorest to the best. */
const valueColours = ["#398760", "#5377b0", "#9954b6", "#ce5913", "#d93535", "#e13a95"]

/** The player's artifacts: the one that is carried, their common level, those that were found, and all gems. */
export class ArtifactDataCache extends LookTrack {
  override readonly food = WHETSTONE
  override readonly looks = artifacts
  protected override readonly firstUnlockCounts = false
  /** The artifact that is carried; 0: none. */
  artifact_id = 0
  /** The artifact that is tried out in a fight; 0: none. */
  prviewId = 0
  /** The gem in each slot; 0 or nothing: none. */
  readonly pos_list = new Map<number, number>()
  /** All gems, worn or not, by id. */
  readonly gem_list = new Map<number, GemInfo>()

  override get used(): number {
    return this.artifact_id
  }

  override get levels() {
    return configArtifact_level.getDatas() ?? []
  }

  getArtifactState(id: number): LookState {
    return this.skinState(id)
  }

  getAllArtifactState(id: number): LookState {
    const state = this.closetState(id)
    const isFullyGrown = this.isTrackLook(id) && this.curLevel >= this.levels.length
    return isFullyGrown && state !== LookState.InUse ? LookState.Top : state
  }

  checkArtifactCanShow(id: number): boolean {
    return isKnown(configArtifact.getDataByKey(id))
  }

  // Gems

  initPosList(list: readonly KV[]): void {
    for (const { k, v } of list) this.pos_list.set(k, v)
  }

  getStoneInfoByID(id: number): GemInfo | undefined {
    return this.gem_list.get(id)
  }

  /** The gem in a slot. */
  gemIn(slot: number): GemInfo | undefined {
    return this.gem_list.get(this.pos_list.get(slot) ?? 0)
  }

  isWorn({ id, pos }: GemInfo): boolean {
    return this.pos_list.get(pos) === id
  }

  /** How many gems of each set are worn. */
  getStoneSuitInfo(): Map<number, number> {
    const counts = new Map<number, number>()
    for (const { suit } of this.#wornGems) counts.set(suit, (counts.get(suit) ?? 0) + 1)
    return counts
  }

  /** What all worn gems give: first what at least one has as its main attribute. */
  getAllGemAttr(): { attr: number; value: number }[] {
    const [main, random] = [new Map<number, number>(), new Map<number, number>()]
    const add = (sums: Map<number, number>, { k, v }: KV) => sums.set(k, (sums.get(k) ?? 0) + v)
    for (const { base_attr, rand_attr } of this.#wornGems) {
      if (base_attr[0]) add(main, base_attr[0])
      for (const attribute of rand_attr) add(random, attribute)
    }
    for (const [k, v] of random)
      if (main.has(k)) {
        add(main, { k, v })
        random.delete(k)
      }
    const byId = (sums: Map<number, number>) =>
      [...sums].sort(([a], [b]) => a - b).map(([attr, value]) => ({ attr, value }))
    return [...byId(main), ...byId(random)]
  }

  /** The best first. */
  getSortedGemList(): GemInfo[] {
    return [...this.gem_list.values()].sort((a, b) => b.quality - a.quality || b.lv - a.lv || b.suit - a.suit)
  }

  getGenQualityList(): number[] {
    return (configArtifact_gemquality.getDatas() ?? []).map(({ id }) => id)
  }

  getGemQualityNameAndColor(quality: number, light: boolean): { nameStr: string; nameColor: number } {
    const [onDark = 0, onLight = 0] = qualityColours[quality] ?? []
    return {
      nameStr: configArtifact_gemquality.getDataByKey(quality)?.color ?? "",
      nameColor: light ? onDark : onLight,
    }
  }

  /** The colour of a random attribute tells how good its value is. */
  getGemAttrColor(attribute: number, value: number): string {
    const range = configArtifact_gemattr.getDataByList("attr_id", attribute)?.at(-1)?.color
    if (!range?.length) return valueColours[0]!
    const [low = 0, high = 0] = range
    const step = Math.ceil((high - low) / 6)
    const thresholds = [...[1, 2, 3, 4, 5].map(i => low + i * step), high]
    return valueColours[Math.min(thresholds.filter(threshold => value >= threshold).length, valueColours.length - 1)]!
  }

  /** An empty slot that some gem fits. */
  canFill(slot: number): boolean {
    return !this.gemIn(slot) && [...this.gem_list.values()].some(({ pos }) => pos === slot)
  }

  checkGemRP(): number {
    return Number(GEM_SLOTS.some(slot => this.canFill(slot)))
  }

  get #wornGems(): GemInfo[] {
    return GEM_SLOTS.flatMap(slot => this.gemIn(slot) ?? [])
  }
}

const cache = () => ISN("ArtifactDataCache")
countRed(LEVEL_RED, () => cache().checkUpgradeRP())
countRed(SKIN_RED, () => cache().checkSkinRP())
countRed(`${GEM_RED}/btnChange`, () => cache().checkGemRP(), OpenFunction.FUNC_ARTIFACT_GEM)
