import type { StatueAttr } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { percent } from "../../../base/numbers"
import { StatueRowState } from "../../../config/contract/statue"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { ListItem } from "../../../ui/list/ListItem"
import { colourOf } from "../../shared/colours"
import type { StatueView } from "./StatueView"

const backgrounds: Readonly<Record<StatueRowState, string>> = {
  [StatueRowState.BuffUnlock]: "jy_png_di02",
  [StatueRowState.BuffLock]: "jy_png_di01",
  [StatueRowState.LevelUnlockable]: "jy_png_di03",
  [StatueRowState.LevelLock]: "jy_png_di05",
}

/** The lowest quality whose ratio is outlined. */
const FIRST_OUTLINED = 6

/** An attribute slot of the statue. It has no data until the statue reaches the slot's level. */
export class BuffEntryItem extends ListItem<StatueAttr | undefined, StatueView> {
  get state(): StatueRowState {
    return this.data?.is_lock ?? StatueRowState.LevelLock
  }

  /** The first tap unlocks a slot, later taps lock its attribute. A quick second tap must not do both. */
  override subjectOf(line: StatueAttr | undefined): unknown {
    return line?.is_lock === StatueRowState.LevelUnlockable ? "unlockable" : line?.pos
  }

  override onRender(line: StatueAttr | undefined, index: number): void {
    const { state, view } = this
    const isUnlocked = state === StatueRowState.BuffUnlock || state === StatueRowState.BuffLock
    const quality = isUnlocked ? configColor.getDataByKey(line!.quality) : undefined
    view.loadIcon(this.need("imgBg", Sprite), "farm_statue", backgrounds[state])
    view.loadIcon(this.need("imgBadge", Sprite), "farm_statue", `jy_png_${quality?.statue_name ?? ""}`)
    this.need("imgGlow").active = state === StatueRowState.LevelUnlockable
    this.need("imgLock").active = isUnlocked
    view.loadIcon(this.need("imgLock", Sprite), "farm_statue", line?.is_lock ? "jy_suo_01" : "jy_suo_02")
    this.#showRatio(isUnlocked ? line : undefined)
    this.need("txtDesc", Label).text = isUnlocked
      ? `${configAttribute.getDataByKey(line!.attr_id)?.desc ?? ""} +${percent((line!.value / 100).toFixed(2))}`
      : `????????(${this.#hint(index)})`
  }

  override onTap(): void {
    if (this.data) this.view.onLine(this.data)
  }

  /** Shows the ratio in the colour of the quality. The best qualities have white letters with an outline. */
  #showRatio(line: StatueAttr | undefined): void {
    const label = this.need("txtRatio", Label)
    const color = colourOf(configColor.getDataByKey(line?.quality ?? 0)?.color || "#ffffff")
    const isOutlined = !!line && line.quality >= FIRST_OUTLINED
    const ratio = line && percent(ratioOf(line, this.view.cfg.level))
    label.text = !ratio ? "" : isOutlined ? `(${ratio})` : `( ${ratio} )`
    Object.assign(
      label,
      isOutlined ? { color: 0xffffff, outlineColor: color, outlineWidth: 3 } : { color, outlineWidth: 0 },
    )
  }

  #hint(index: number): string {
    if (this.state === StatueRowState.LevelUnlockable) return GetLanguage(Texts.TapToUnlockSlot)
    return configStatue_pos.getDataByKey(index + 1)?.desc ?? ""
  }
}

/** Returns the ratio of a value to the highest possible one at the statue's level, in percent. */
function ratioOf({ attr_id, value }: Pick<StatueAttr, "attr_id" | "value">, level: number): number {
  const chances = configStatue_level.getDataByKey(level)?.pro_quality ?? []
  const best = chances.findLast(([, weight]) => weight > 0)?.[0] ?? 1
  const row = configStatue_attr.rows.findLast(row => row.attr_id === attr_id && row.product <= best)
  return Math.ceil((100 * value) / (row?.value[1] ?? 1))
}
