/*
 * Compares the player with someone else in two requests, one after the other. Opening asks for the
 * player's own list; its arrival fills both maps with first values and asks for the comparison.
 * The reply to that overwrites the maps and draws the rows, heads and figures. It is also kept,
 * because the window with the sources of an attribute is opened with it.
 */
import type { Head, KV, Messages } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { FIRST_PLAYER, PlayerAttr } from "../../../config/contract/character"
import { StringUtil } from "../../../core/util/StringUtil"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import type { UnitModelDesc } from "../../../ui/view/ViewResources"
import { RankTitle } from "../../../ui/widgets/RankTitle"
import { type Pair, showPair } from "../../shared/attributes/comparison"
import { RowGroup } from "../../shared/attributes/RowGroup"
import { isAboveItsRider, lookOf, type PlayerCardArgs, type Profile, profileOf } from "../../shared/profile"
import { showHead } from "../../shared/widgets/heads"
import { RoleEventDefine } from "./RoleDefine"

type Reply = Messages["role.role_sp_cmp_s2c"]

const groups = [
  [Texts.BasicAttributes, ConfigGlobal.show_attr2],
  [Texts.AdvancedAttributes, ConfigGlobal.advanced_attr],
] as const
/**
 * The attributes that can be broken down by source. `canBreakDown` looks them up for each row that
 * is filled.
 */
const withSources: ReadonlySet<number> = new Set(ConfigGlobal.show_attr)
const MODEL_SCALE = 0.8
/** Leaves room for high hats. */
const TITLE_GAP = 22
/** The highest position of a title above the ground, so that it doesn't cover the combat power. */
const HIGHEST_TITLE = 266
/** The scale of the stage for a figure. A balloon gets a smaller one, so that it doesn't cover the player's name. */
const STAGE = { normal: 2.4, balloon: 1.8 }

/** Compares the player with another player: names, combat power, figures and all attributes. */
export class RoleAttrCompareView extends BaseView {
  declare openArgs: PlayerCardArgs
  readonly #role = ISN("RoleDataCache")
  /**
   * Values by attribute id. An id that the comparison lacks keeps the value from the earlier list.
   */
  readonly #mine = new Map<number, number>()
  readonly #theirs = new Map<number, number>()
  /**
   * Assigned before the first request goes out. The handlers and the rows rely on that.
   */
  #other!: Profile
  /** The latest received comparison. It also contains the attributes by source. */
  #reply: Reply | null = null
  #list!: UIList<PairGroup>
  /** The nodes of both players and the ids of their figures. */
  readonly #models = new Map<Node, number>()

  override onInit(): void {
    this.#list = this.addList("scroll", PairGroup)
  }

  override registerUpdateHandler(): void {
    this.addEvent(RoleEventDefine.ROLE_ATTR_LIST_UPDATE_VIRTUAL, this.#onMine)
    this.addEvent(RoleEventDefine.ROLE_ATTR_LIST_UPDATE_COMPARE, this.#onBoth)
  }

  override onAfterOpen(): void {
    const other = profileOf(this.openArgs)
    // Without a profile there is nobody to compare with, so the view closes before it sends a
    // request.
    if (!other) {
      this.close()
      return
    }
    this.#other = other
    // Otherwise values of the player compared before would remain for ids that the new lists lack.
    this.#mine.clear()
    this.#theirs.clear()
    this.#reply = null
    roleControl.send_3_7(1)
  }

  canBreakDown({ id, me_val, other_val }: Pair): boolean {
    // Needs a real difference to explain: values of 0 and 0 give false, 0 and 15 can give true. An
    // id that isn't above `FIRST_PLAYER` gives false whatever the values are.
    return this.#other.id > FIRST_PLAYER && withSources.has(id) && (me_val > 0 || other_val > 0)
  }

  breakDown(pair: Pair): void {
    const { id, texts } = this.#other
    // Until the comparison has arrived there are no sources to show, so a click does nothing.
    if (this.#reply)
      uiMgr.openView("RoleAttrCompareTipsView", id, pair, this.#reply, texts.get(PlayerAttr.ROLE_ATTR_NAME))
  }

  #onMine(list: readonly KV[]): void {
    for (const { k, v } of list) this.#mine.set(k, v)
    // The other player's first values come from the profile in the opening arguments.
    for (const { k, v } of this.#other.attributes) this.#theirs.set(k, v)
    // The old comparison no longer belongs to the values just stored. This blocks `breakDown`
    // until the next reply.
    this.#reply = null
    roleControl.send_role_sp(this.#other.id)
  }

  #onBoth(reply: Reply): void {
    this.#reply = reply
    for (const { k, v } of reply.my_attr) this.#mine.set(k, v)
    for (const { k, v } of reply.target_attr) this.#theirs.set(k, v)
    const pairOf = (id: number) => ({ id, me_val: this.#mine.get(id) ?? 0, other_val: this.#theirs.get(id) ?? 0 })
    // Rows follow the order of the configured ids, not of the received lists. An id that neither
    // map contains still gets a row, with 0 on both sides.
    this.#list.datas = groups.map(([title, ids]) => ({ title: GetLanguage(title), rows: ids.map(pairOf) }))
    this.#showOther()
    this.#showMe()
  }

  #showOther(): void {
    const { texts, numbers, figure, head } = this.#other
    const node = this.need("other")
    const power = numbers.get(PlayerAttr.ROLE_ATTR_POWER_SHOW) ?? 0
    this.#showPerson(node, texts.get(PlayerAttr.ROLE_ATTR_NAME) ?? "", power, head)
    const mine = this.#role.GetPowerInfoByID(0)
    // The arrows rate the player's own power: with 800 against 500 `up` is shown, with 500 against
    // 800 `down`, and with equal powers neither.
    this.need("me/power/arrow/up").active = power < mine
    this.need("me/power/arrow/down").active = power > mine
    // A profile without a figure still gets its name, head, power and arrows.
    if (!figure) return
    this.#showFigure(node, lookOf(figure), figure.current_title)
  }

  #showMe(): void {
    const role = this.#role
    const node = this.need("me")
    const frame_id = role.GetRoleAttr(PlayerAttr.ROLE_ATTR_HEAD_FRAME_ID) ?? 0
    this.#showPerson(node, role.GetRoleName(), role.GetPowerInfoByID(0), { url: role.GetHeadUrl(), frame_id })
    this.#showFigure(node, ISN("CommonModel").ownLook(), ISN("TitleDataCache").curTitleId)
  }

  #showPerson(node: Node, name: string, power: number, head: Head): void {
    need(node, "txtName", Label).text = name
    need(node, "power/txtPower", Label).text = StringUtil.GetNumString(power)
    showHead(this, need(node, "head"), head)
  }

  #showFigure(node: Node, look: Omit<UnitModelDesc, "parent">, title: number): void {
    const parent = need(node, "figure/nodeModel")
    const stage = isAboveItsRider(look.mount ?? 0) ? STAGE.balloon : STAGE.normal
    need(node, "figure").setScale(stage)
    // Each comparison draws both sides again, so the figure of the previous call has to go first.
    // Otherwise figures would pile up in the same node.
    this.removeUnitModel(this.#models.get(node) ?? 0)
    const id = this.addUnitModel({ ...look, parent }, { x: 0, y: 0 }, MODEL_SCALE)
    this.#models.set(node, id)
    const badge = need(node, "figure/imgTitle")
    badge.active = title > 0
    if (title <= 0) return
    new RankTitle(this, badge).SetRankTitle(title)
    // The badge sits inside the scaled node `figure`, so the limit is divided by that scale: 266 /
    // 2.4 is about 111, and 266 / 1.8 about 148. A model that can't be found counts with a height
    // of 0.
    const above = (this.getUnitModel(id)?.modelHeight ?? 0) + (badge.height / 2) * badge.scaleY + TITLE_GAP
    badge.y = Math.min(above, HIGHEST_TITLE / stage)
  }
}

class PairGroup extends RowGroup<Pair, RoleAttrCompareView> {
  protected override wire(node: Node, index: number): void {
    // Reads the row at the moment of the click, so the handler stays right when `rows` changes
    // after the wiring.
    this.onClick(need(node, "btnInfo"), () => this.view.breakDown(this.rows[index]!))
  }

  protected override fill(node: Node, pair: Pair): void {
    showPair(node, configAttribute.getDataByKey(pair.id)?.name ?? "", pair)
    need(node, "btnInfo").active = this.view.canBreakDown(pair)
  }
}
