import type { FateCardInfo, FatePosInfo } from "../../../../build/generated/messages"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { PosState } from "../../../config/contract/fate"
import type { Row } from "../../../config/Tables"
import { Label } from "../../../engine/components/Label"
import { RichText } from "../../../engine/components/RichText"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import { parseMarkup } from "../../../engine/text/parseMarkup"
import { ListItem } from "../../../ui/list/ListItem"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { colourOf } from "../../shared/colours"
import { skillText } from "../../shared/loadouts/skills"

const LOCKED = "mg_ui_hui"
const EMPTY = "mg_ui_pinzhidi"

/** Shows a card on a `FateSlot`, or empties it, and hides all its marks. */
export function showCard(view: BaseView, slot: Node, card: Row<"Fate"> | null | undefined, level?: number): void {
  const icon = need(slot, "imgIcon", Sprite)
  icon.node.active = !!card
  need(slot, "txtLevel", Label).text = card && level ? `lv.${level}` : ""
  for (const mark of ["imgLock", "imgEmpty", "imgShade", "imgUsed", "imgDot", "imgSelected"])
    need(slot, mark).active = false
  view.loadIcon(need(slot, "imgFrame", Sprite), "fate", card ? frameOf(card.quality) : EMPTY)
  if (card) view.loadIcon(icon, "icon_fate", card.icon)
}

/** Shows one of the eight card slots on a `FateSlot`. */
export function showPlace(view: BaseView, slot: Node, place: FatePosInfo | undefined): void {
  const card = place?.state === PosState.Equipped ? ISN("FateDataCache").GetFateItem(place.id) : undefined
  showCard(view, slot, card?.cfg, card?.lv)
  const isLocked = !place || place.state === PosState.lock
  need(slot, "imgLock").active = isLocked
  need(slot, "imgEmpty").active = place?.state === PosState.empty
  if (isLocked) view.loadIcon(need(slot, "imgFrame", Sprite), "fate", LOCKED)
}

function frameOf(quality: number): string {
  return String(ConfigGlobal.fate_quality_pos[quality - 1]?.[1] ?? EMPTY)
}

/** An attribute or skill of a card, at its current and its next level. */
export interface Line {
  readonly name: string
  readonly now: string
  readonly next?: string
}

type Level = Pick<Row<"Fate_level">, "attr" | "skill">

/**
 * Returns the attributes of a card's level, followed by its skills. `next` must have the same entries in the same order.
 */
export function linesOf({ attr, skill }: Level, next?: Level): Line[] {
  const amount = (id: number, value: number) => ISN("RoleDataCache").getAttrValueShow(id, value, false)
  return [
    ...attr.map(([id, value], i) => ({
      name: configAttribute.getDataByKey(id)?.desc ?? "",
      now: amount(id, value),
      next: next && amount(id, next.attr[i]?.[1] ?? 0),
    })),
    ...skill.map(([id, level], i) => ({
      name: configSkill.getDataByKey(id)?.name ?? "",
      now: plainText(id, level),
      next: next && changeOf(plainText(id, level), plainText(id, next.skill[i]?.[1] ?? 0)),
    })),
  ]
}

/** Returns the words of `next` from the first one that differs. If none does, from the first number. */
function changeOf(now: string, next: string): string {
  const before = now.split(" ")
  const words = next.split(" ")
  const changed = words.findIndex((word, i) => word !== before[i])
  const first = changed < 0 ? words.findIndex(word => /\d/.test(word)) : changed
  return words.slice(Math.max(first, 0)).join(" ")
}

/** Returns a skill's description without markup. */
function plainText(skill: number, level: number): string {
  return parseMarkup(skillText(skill, level)).text
}

/** A row of `CardLines`. Without a next level, the value has the whole width. */
export class CardLine extends ListItem<Line> {
  override onRender({ name, now, next }: Line): void {
    this.need("txtName", Label).text = name
    const hasNext = next !== undefined
    this.need("imgArrow").active = hasNext
    this.need("txtNow", Label).text = hasNext ? now : ""
    this.need("txtNext", Label).text = next ?? ""
    this.need("txtOnly", Label).text = hasNext ? "" : now
  }
}

/** Shows the skill of a fused card on a `FusedSkill`, or hides it if the card has none. */
export function showFusedSkill(node: Node, info: FateCardInfo["skill"]): void {
  const skill = info && configSkill.getDataByKey(info.skill_id)
  node.active = !!skill
  if (!info || !skill) return
  const colour = configColor.getDataByKey(skill.quality)
  need(node, "txtName", Label).text = skill.name
  const quality = need(node, "txtQuality", Label)
  quality.text = colour?.name ?? ""
  quality.color = colourOf(colour?.color2 ?? "#000000")
  need(node, "txtDesc", RichText).text = skillText(info.skill_id, info.skill_lv).replaceAll("%s", colour?.color2 ?? "")
}

/** Returns the card that an item turns into, and its level. */
export function cardOfGoods(gtid: number): { card: Row<"Fate"> | null | undefined; level: number } {
  const [template = 0, level = 1] = configGoods.getDataByKey(gtid)?.effect.map(Number) ?? []
  return { card: configFate.getDataByKey(template), level }
}
