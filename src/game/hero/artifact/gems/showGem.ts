import type { GemInfo } from "../../../../../build/generated/messages"
import { GEM_SLOTS } from "../../../../config/contract/gems"
import { StringUtil } from "../../../../core/util/StringUtil"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { attributeText } from "../../../shared/attributes/attributeText"
import { numToRoman, posToRotation } from "../ArtifactDefine"

/** Fills a `GemSlot`. `isTurned` rotates the gem by its slot; gems in the ring of slots are not rotated. */
export function showGem(view: BaseView, slot: Node, gem: GemInfo | undefined, isTurned = true): void {
  const [frame, icon] = [need(slot, "imgFrame", Sprite), need(slot, "imgIcon", Sprite)]
  frame.node.active = icon.node.active = !!gem
  need(slot, "imgEmpty").active = !gem
  need(slot, "txtLevel", Label).text = gem?.lv ? `Lv.${gem.lv}` : ""
  if (!gem) return
  frame.node.angle = icon.node.angle = isTurned ? (posToRotation[gem.pos] ?? 0) : 0
  view.loadIcon(frame, "icon_gem", configArtifact_gemquality.getDataByKey(gem.quality)?.frame ?? "")
  view.loadIcon(icon, "icon_gem", configArtifact_gemsets.getDataByKey(gem.suit)?.icon ?? "")
}

/** Fills a `GemRing` with the worn gems. Empty slots for which the player has a gem get a red dot. */
export function showGemRing(view: BaseView, ring: Node): void {
  const cache = ISN("ArtifactDataCache")
  for (const slot of GEM_SLOTS) {
    const node = need(ring, `slot${slot}`)
    showGem(view, node, cache.gemIn(slot), false)
    need(node, "imgDot").active = cache.canFill(slot)
  }
}

/** Returns the name of a gem, such as "Tide·III". */
export function gemTitle({ suit, pos }: GemInfo): string {
  return `${configArtifact_gemsets.getDataByKey(suit)?.name ?? ""}·${numToRoman[pos] ?? ""}`
}

export function gemAmount(attribute: number, value: number): string {
  return attributeText(configAttribute.getDataByKey(attribute)?.show_type, value, StringUtil.GetNumString)
}
