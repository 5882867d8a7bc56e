/*
 * Turns the goods id into a kind and a look id, then fills the picture, the skill panel and the
 * bonus panel from these two. The kind brings the tables, titles, target node and preview action,
 * so nothing here branches on mount or artifact. Both fields must be set before the three show
 * methods run, because those methods read them instead of taking arguments.
 */
import { percent } from "../../../base/numbers"
import type { Pairs } from "../../../config/pairs"
import { Label } from "../../../engine/components/Label"
import { RichText } from "../../../engine/components/RichText"
import { ScrollView } from "../../../engine/components/ScrollView"
import { Sprite } from "../../../engine/components/Sprite"
import { BaseView } from "../../../ui/view/BaseView"
import { IconAseetType } from "../../../ui/widgets/ItemIcon"
import { skillText } from "../loadouts/skills"
import { skillOf } from "../looks/looks"
import { type SkinKind, skinKindOf } from "./skinKinds"

/** Previews the mount or artifact that an item unlocks, with its skill and bonus at the player's level of it. */
export class ItemPreviewView extends BaseView {
  declare openArgs: [gtid: number]
  override poolTime = 3000
  #effect = 0
  #kind!: SkinKind
  #id = 0

  override onInit(): void {
    // Kind and id are read at the tap, so this one handler follows whichever item was opened last.
    this.onClick("root/previewBtn", () => this.#kind.preview(this.#id))
  }

  override onAfterOpen(): void {
    const [gtid] = this.openArgs
    const goods = configGoods.getDataByKey(gtid)!
    this.#kind = skinKindOf(goods.type)
    this.#id = Number(goods.effect[0])
    this.#showLook()
    this.#showSkill()
    this.#showBonus()
  }

  #showLook(): void {
    const { title, node } = this.#kind
    const look = this.#kind.looks.pictureOf(this.#id)
    this.#setText("root/imgTitle/txtTitle", GetLanguage(title))
    this.#setText("root/txtName", look?.name ?? "")
    // The view can be opened again with another item, so the earlier effect goes first. 0 means
    // there is none.
    if (this.#effect) this.removeUIEffect(this.#effect)
    this.#effect = look?.path ? this.addUIEffect(look.path, this.need(`root/nodeShow/${node}`), -1, undefined, 1.8) : 0
  }

  #showSkill(): void {
    const [id, level] = skillOf(this.#kind.looks, this.#id)
    const skill = configSkill.getDataByKey(id)
    this.need("root/skill").active = !!skill
    this.#setText("root/skill/txtTitle", GetLanguage(this.#kind.skillTitle))
    this.#setText("root/skill/txtName", skill?.name ?? "")
    this.loadIcon(
      this.need("root/skill/imgIcon", Sprite),
      "icon_skill",
      skill?.icon ?? "",
      undefined,
      IconAseetType.ICON_SPRITE,
    )
    // Quality 3 gives a name ending in 03.
    const frame = skill ? `common_ICON_jinengkuang0${skill.quality}` : ""
    this.loadIcon(this.need("root/skill/imgFrame", Sprite), "icon_skill", frame)
    this.need("root/skill/scroll/view/content/txtDesc", RichText).text = skillText(id, level)
    this.need("root/skill/scroll", ScrollView).scrollToTop()
  }

  #showBonus(): void {
    const { looks, effectTitle } = this.#kind
    const level = looks.levelOf(this.#id)
    const now = looks.levelAt(this.#id, level)
    // A level without a cost is the last one. If level 4 has a cost, level 5 is compared with it;
    // otherwise the arrow and the next value are hidden.
    const next = now?.expend.length ? looks.levelAt(this.#id, level + 1) : undefined
    // The next level comes first because a look that isn't owned yet can have a current row
    // without attributes. If neither row names one, 0 hides the panel.
    const [attribute = 0] = (next ?? now)?.attr[0] ?? []
    this.need("root/effect").active = !!attribute
    this.#setText("root/effect/txtTitle", GetLanguage(effectTitle))
    this.#setText("root/effect/txtName", `${configAttribute.getDataByKey(attribute)?.name ?? ""}:`)
    this.#setText("root/effect/txtBase", percentOf(now))
    this.need("root/effect/txtNext").active = this.need("root/effect/imgArrow").active = !!next
    this.#setText("root/effect/txtNext", percentOf(next))
  }

  #setText(path: string, text: string): void {
    this.need(path, Label).text = text
  }
}

/** Table values are in hundredths of a per cent. */
function percentOf(row: { attr: Pairs } | undefined): string {
  // A table value of 1250 is passed on as 12.5; a missing row or an empty attribute list counts as
  // 0.
  return percent((row?.attr[0]?.[1] ?? 0) / 100)
}
