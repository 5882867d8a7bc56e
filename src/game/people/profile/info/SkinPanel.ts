/*
 * Lists the dresses that can be shown and keeps the details around them in step with the selected
 * one: price, bonus, model and buttons. `show` sorts the list, settles `curId` and then draws the
 * details; a tapped cell goes through `choose`, which runs `show` again. Level and worn state are
 * read from `RoleDataCache` on each redraw. The unlock, wear and raise buttons only send requests
 * or show a tip, and don't redraw the page themselves.
 */
import { Texts } from "../../../../../build/generated/texts"
import { percent } from "../../../../base/numbers"
import { SkinType } from "../../../../config/contract/character"
import type { Row } from "../../../../config/Tables"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { UIUnitModelObj } from "../../../../ui/model/UIUnitModelObj"
import { tip } from "../../../../ui/text/tip"
import { DEFAULT_DRESS } from "../../../hero/role/RoleDefine"
import { heroIn } from "../../../shared/loadouts/heroModel"
import { owned, priceColour } from "../../../shared/prices"
import { frameOf } from "../../../shared/widgets/frameOf"
import type { InfoPage, PlayerInfoView } from "./PlayerInfoView"

/** Scale of a model with the default `skin_scale`. */
const MODEL_SCALE = 2.4
const DEFAULT_SKIN_SCALE = 1.3

/**
 * The values double as sort keys, highest first: dresses that can be unlocked now (3) stand before
 * the worn one (2), the owned ones (1) and the locked ones (0).
 */
enum DressState {
  Locked = 0,
  Owned = 1,
  Worn = 2,
  Affordable = 3,
}

interface Dress {
  state: DressState
  info: Row<"Skin">
}

/** The page of dresses: unlocks, upgrades and wears them. */
export class SkinPanel implements InfoPage {
  readonly name = "skin"
  /** The selected dress; 0 for none. */
  curId = 0
  readonly #list: UIList<DressCell>
  /**
   * The handle of the model on the stage, 0 before the first one. `#showChosen` replaces the model
   * and `hide` removes it.
   */
  #model = 0

  constructor(private readonly view: PlayerInfoView) {
    this.#list = view.addList("pages/skin/dresses/scroll", DressCell)
    view.onClick("pages/skin/btnWear", () => this.#wear())
    view.onClick("pages/skin/btnUnlock", () => {
      if (ISN("RoleDataCache").CanUnLockSkin(this.curId)) roleControl.send_3_35(this.curId)
      else tip(Texts.YouDontHaveWhatItTakes)
    })
    view.onClick("pages/skin/btnRaise", () => this.#raise())
    view.onClick("pages/skin/cost/imgIcon", () => {
      const [gtid = 0] = this.#cost() ?? []
      uiMgr.openView("ItemTipsView", gtid, view.need("pages/skin/cost/imgIcon"))
    })
  }

  show(): void {
    // The default dress is left out because it stands for wearing none: `#wear` sends it to take a
    // dress off. Dresses with the same state are ordered by id.
    const dresses = (configSkin.getDataByList("type", SkinType.Dress) ?? [])
      .filter(({ id }) => id !== DEFAULT_DRESS && ISN("RoleDataCache").checkSkinCanShow(id))
      .map(info => ({ info, state: this.#stateOf(info.id) }))
      .sort((a, b) => b.state - a.state || a.info.id - b.info.id)
    // Keeps an earlier selection and takes the first dress only if there is none. With an empty
    // list it stays 0, which leaves the name blank and the unlock button hidden. It is set before
    // the list gets its data because the cells compare themselves with it.
    this.curId ||= dresses[0]?.info.id ?? 0
    this.#list.datas = dresses
    this.#showChosen()
  }

  hide(): void {
    // Makes the next `show` select the first dress of the newly sorted list.
    this.curId = 0
    this.view.removeUnitModel(this.#model)
  }

  choose(id: number): void {
    this.curId = id
    this.show()
  }

  /**
   * Returns 0 for a dress that isn't in the player's list. The other methods use this as the test
   * for ownership.
   */
  levelOf(id: number): number {
    return ISN("RoleDataCache").GetSkinList().get(SkinType.Dress)?.get(id)?.level ?? 0
  }

  isWorn(id: number): boolean {
    return ISN("RoleDataCache").GetTypeUsedSkin(SkinType.Dress) === id
  }

  #stateOf(id: number): DressState {
    // Comes before the test of the level; otherwise a worn dress with a level would count as
    // merely owned.
    if (this.isWorn(id)) return DressState.Worn
    if (this.levelOf(id)) return DressState.Owned
    return ISN("RoleDataCache").CanUnLockSkin(id) ? DressState.Affordable : DressState.Locked
  }

  /** The price of the selected dress, or of its next level if it is owned. */
  #cost(): readonly number[] | undefined {
    const level = this.levelOf(this.curId)
    if (!level) return configSkin.getDataByKey(this.curId)?.condition[0]
    // The row of the current level holds the price of the step to the next one: at level 2 it is
    // read from row 2, not 3. Without a price the result is undefined, which hides the raise
    // button and makes `#raise` show a tip.
    return configFashion_skin.getDataByKeys("skin_id", this.curId, "skin_level", level)?.expend[0]
  }

  #showChosen(): void {
    const { view, curId } = this
    const level = this.levelOf(curId)
    const row = configSkin.getDataByKey(curId)
    const cost = this.#cost()
    view.need("pages/skin/txtName", Label).text = row?.name ?? ""
    view.need("pages/skin/btnUnlock").active = !!row && !level
    view.need("pages/skin/btnWear").active = level > 0
    view.need("pages/skin/btnWear/Label", Label).text = GetLanguage(
      this.isWorn(curId) ? Texts.TakeOffSkin : Texts.WearSkin,
    )
    view.need("pages/skin/btnRaise").active = level > 0 && !!cost
    view.need("pages/skin/cost").active = !!cost
    if (cost) this.#showCost(cost)
    this.#showBonus(level)
    // The old model goes first, because its handle is overwritten below and it couldn't be removed
    // afterwards.
    view.removeUnitModel(this.#model)
    const parent = view.need("pages/skin/stage/nodeModel")
    const pieces = [1, 2, 3].map(location => ISN("EquipModel").getShowEquipCfgIdByLocation(location))
    const look = { ...heroIn(parent, pieces), dressId: curId || DEFAULT_DRESS }
    const model = configUnitModel.getDataByKey(UIUnitModelObj.getModelId(look.job, look.dressId, look.gender))
    // The scale is relative to the default: a `skin_scale` of 1.3, 0 or a missing row gives 2.4,
    // and 2.6 gives 2.4 * 2.6 / 1.3 = 4.8.
    this.#model = view.addUnitModel(
      look,
      undefined,
      (MODEL_SCALE * (model?.skin_scale || DEFAULT_SKIN_SCALE)) / DEFAULT_SKIN_SCALE,
    )
  }

  #showCost([gtid = 0, count = 0]: readonly number[]): void {
    const { view } = this
    const held = owned(gtid)
    const quality = configGoods.getDataByKey(gtid)?.quality ?? 1
    view.loadIcon(view.need("pages/skin/cost/imgFrame", Sprite), ...frameOf(quality))
    view.loadGoodsIcon(view.need("pages/skin/cost/imgIcon", Sprite), gtid)
    const text = view.need("pages/skin/cost/txtCount", Label)
    text.text = `${held}/${count}`
    text.color = priceColour(held >= count)
  }

  /** Shows the first attribute of the dress at its current and its next level. */
  #showBonus(level: number): void {
    const { view, curId } = this
    const at = (wanted: number) => configFashion_skin.getDataByKeys("skin_id", curId, "skin_level", wanted)?.attr[0]
    // A dress that isn't owned previews its first level and has no next value. An owned one at
    // level 3 compares rows 3 and 4.
    const now = at(level || 1)
    const next = level ? at(level + 1) : undefined
    const line = view.need("pages/skin/bonus")
    line.active = !!now
    if (!now) return
    view.need("pages/skin/bonus/txtName", Label).text = configAttribute.getDataByKey(now[0])?.name ?? ""
    view.need("pages/skin/bonus/txtNow", Label).text = percent(now[1] / 100)
    view.need("pages/skin/bonus/txtNext", Label).text = next ? percent(next[1] / 100) : ""
    view.need("pages/skin/bonus/imgNext").active = !!next
    // An unowned dress has no `next` either, so without the test of the level it would be marked
    // as fully raised.
    view.need("pages/skin/bonus/top").active = level > 0 && !next
  }

  #wear(): void {
    // On the worn dress the button takes it off, by sending the default dress in its place.
    if (this.isWorn(this.curId)) roleControl.send_3_17(DEFAULT_DRESS)
    else if (!this.levelOf(this.curId)) tip(Texts.YouDontOwnThisDressYet)
    else roleControl.send_3_17(this.curId)
  }

  #raise(): void {
    const cost = this.#cost()
    if (!cost) tip(Texts.ItCantGetAnyBetter)
    else if (owned(cost[0]!) < cost[1]!) tip(Texts.NotEnoughToImproveIt)
    else roleControl.send_3_37(this.curId)
  }
}

class DressCell extends ListItem<Dress, PlayerInfoView> {
  override onRender({ info, state }: Dress): void {
    // The frame takes the quality of the goods in the first unlock condition, or quality 1 if
    // there is no such goods row.
    const [gtid] = info.condition[0] ?? []
    this.view.loadIcon(this.need("imgFrame", Sprite), ...frameOf(configGoods.getDataByKey(gtid ?? 0)?.quality ?? 1))
    this.view.loadIcon(this.need("imgIcon", Sprite), "player", info.icon)
    this.need("imgUsed").active = state === DressState.Worn
    this.need("imgSelected").active = info.id === this.view.dresses.curId
    this.need("imgLock").active = !this.view.dresses.levelOf(info.id)
    this.need("imgDot").active = ISN("RoleDataCache").CanUnLockSkin(info.id)
  }

  override onTap(): void {
    this.view.dresses.choose(this.data.info.id)
  }
}
