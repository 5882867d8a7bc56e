import type { GemInfo, KV } from "../../../../build/generated/messages"
import { OpenFunction } from "../../../config/contract/functions"
import { GEM_SLOTS } from "../../../config/contract/gems"
import { WHETSTONE } from "../../../config/contract/goods"
import { countRed } from "../../../ui/red/countRed"
import { artifacts, isKnown, LookState } from "../../shared/looks/looks"
import { LookTrack } from "../../shared/tracks/LookTrack"
import { qualityColours } from "../equip/EquipDefine"
import { GEM_RED, LEVEL_RED, SKIN_RED } from "./ArtifactDefine"

declare global {
  interface Singletons {
    ArtifactDataCache: ArtifactDataCache
  }
}

/** Colours of random attributes, from the lowest to the highest value. */
const valueColours = ["#398760", "#5377b0", "#9954b6", "#ce5913", "#d93535", "#e13a95"]

/** The received state of the player's artifacts, which share one level, and of the gems. */
export class ArtifactDataCache extends LookTrack {
  override readonly food = WHETSTONE
  override readonly looks = artifacts
  protected override readonly firstUnlockCounts = false
  /** Id of the equipped artifact. 0: none. */
  artifact_id = 0
  /** Id of the artifact that is tried out in a fight. 0: none. */
  prviewId = 0
  /** Gem ids by slot. 0 or missing: the slot is empty. */
  readonly pos_list = new Map<number, number>()
  /** All gems by id, including worn ones. */
  readonly gem_list = new Map<number, GemInfo>()

  override get used(): number {
    return this.artifact_id
  }

  override get levels() {
    return configArtifact_level.rows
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

  gemIn(slot: number): GemInfo | undefined {
    return this.gem_list.get(this.pos_list.get(slot) ?? 0)
  }

  isWorn({ id, pos }: GemInfo): boolean {
    return this.pos_list.get(pos) === id
  }

  /** Returns the number of worn gems by set. */
  getStoneSuitInfo(): Map<number, number> {
    const counts = new Map<number, number>()
    for (const { suit } of this.#wornGems) counts.set(suit, (counts.get(suit) ?? 0) + 1)
    return counts
  }

  /** Returns the sums of all worn gems. Attributes that are the main one of any gem come first. */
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

  /** Returns the gems by descending quality, level and set. */
  getSortedGemList(): GemInfo[] {
    return [...this.gem_list.values()].sort((a, b) => b.quality - a.quality || b.lv - a.lv || b.suit - a.suit)
  }

  getGenQualityList(): number[] {
    return configArtifact_gemquality.rows.map(({ id }) => id)
  }

  getGemQualityNameAndColor(quality: number, light: boolean): { nameStr: string; nameColor: number } {
    const [onDark = 0, onLight = 0] = qualityColours[quality] ?? []
    return {
      nameStr: configArtifact_gemquality.getDataByKey(quality)?.color ?? "",
      nameColor: light ? onDark : onLight,
    }
  }

  /** Returns the colour for a random attribute. It shows how high the value is in the possible range. */
  getGemAttrColor(attribute: number, value: number): string {
    const range = configArtifact_gemattr.getDataByList("attr_id", attribute)?.at(-1)?.color
    if (!range?.length) return valueColours[0]!
    const [low = 0, high = 0] = range
    const step = Math.ceil((high - low) / 6)
    const thresholds = [...[1, 2, 3, 4, 5].map(i => low + i * step), high]
    return valueColours[Math.min(thresholds.filter(threshold => value >= threshold).length, valueColours.length - 1)]!
  }

  /** Whether a slot is empty and the player has a gem for it. */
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
countRed(LEVEL_RED, () => cache().checkUpgradeRP(), OpenFunction.FUNC_ARTIFACT)
countRed(SKIN_RED, () => cache().checkSkinRP(), OpenFunction.FUNC_ARTIFACT)
countRed(`${GEM_RED}/btnChange`, () => cache().checkGemRP(), OpenFunction.FUNC_ARTIFACT_GEM)
