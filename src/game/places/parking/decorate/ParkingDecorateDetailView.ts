/*
 * Shows one decoration at the player's current level and offers to build, use, remove or preview
 * it. `#show` combines the level in the cache with the configuration rows for this level and the
 * next. It runs on opening and again on skin or car park events, so the building and using buttons
 * only send requests and leave the redrawing to those events. A preview is handed over by events
 * instead, and closes the window.
 */
import { Texts } from "../../../../../build/generated/texts"
import { format } from "../../../../base/format"
import { ItemIdDefine } from "../../../../config/contract/goods"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import type { UIList } from "../../../../ui/list/UIList"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { RoleEventDefine } from "../../../hero/role/RoleDefine"
import { firstOf, owned, priceColour } from "../../../shared/prices"
import { AttributeChange } from "../../../shared/tracks/LevelTrackView"
import { ItemGrid } from "../../../shared/widgets/ItemGrid"
import { DEC_TYPE, ParkingEventDefine, Preview } from "../ParkingDefine"

const ATLAS = "parking_dec"
/**
 * Together with `MARKS` this must match the nodes of the prefab, which has five slots with three
 * stars each. That gives 5 × 3 = 15 levels that can be told apart.
 */
const SLOTS = 5
const MARKS = 3
/**
 * The picture size for positions that have no entry in `sizes`.
 */
const HOUSE_SIZE = [300, 220] as const
const sizes: { [position in DEC_TYPE]?: readonly [width: number, height: number] } = {
  [DEC_TYPE.TYPE_FANCE]: [360, 90],
  [DEC_TYPE.TYPE_LIGHT]: [96, 210],
}

class DecorationAttribute extends AttributeChange {
  override onRender(change: AttributeChange["data"]): void {
    // This has to run first, because the colon is added to the name it has just written.
    super.onRender(change)
    this.need("txtName", Label).text += ":"
  }
}

/** A decoration, with its attributes, the cost of its next level, and buttons to use or remove it. */
export class ParkingDecorateDetailView extends BaseView {
  declare openArgs: [decoration: number]
  override poolTime = 3000
  readonly #data = ISN("ParkingDataCache")
  #attributes!: UIList<DecorationAttribute>
  #cost!: ItemGrid

  override onInit(): void {
    this.#attributes = this.addList("attributes", DecorationAttribute, { atOnce: true })
    this.#cost = new ItemGrid(this, this.need("build/cost/itemGrid"))
    this.onClick("build/btnUp", () => ISN("ParkingControl").reqSkinUp(this.#data.type, this.openArgs[0]))
    this.onClick("use/btnUse", () => ISN("ParkingControl").reqParkSkinUse(this.#data.type, this.openArgs[0], 1))
    this.onClick("use/btnOff", () => this.#remove())
    this.onClick("use/btnPreview", () => this.#preview())
  }

  /**
   * Changes to skins or to the car park redraw the whole view, while a change of the player's
   * resources rewrites only the gold.
   */
  override registerUpdateHandler(): void {
    for (const event of [
      ParkingEventDefine.PARKING_SKIN_INFO_CHANGE,
      ParkingEventDefine.PARKING_CUR_PARKING_INFO_UPDATE,
    ])
      this.addEvent(event, this.#show)
    this.addEvent(RoleEventDefine.ROLE_RES_UPDATE, this.#showGold)
  }

  override onAfterOpen(): void {
    this.#show()
  }

  #show(): void {
    const [id] = this.openArgs
    const level = this.#data.skinLevel(id)
    // The first row supplies what does not depend on the level here: the name, the description,
    // the position and the picture.
    const first = configParking_design.getDataByList("id", id)?.[0]
    const now = configParking_design.getDataByKeys("id", id, "level", level)
    // Without these rows nothing is redrawn. A missing `next` is no reason to stop, because it
    // marks the highest level.
    if (!first || !now) return
    const next = configParking_design.getDataByKeys("id", id, "level", level + 1)
    this.need("imgTitle/txtTitle", Label).text = first.name
    this.need("txtDesc", Label).text = format(first.desc, ...first.desc_parm)
    this.#showPicture(first.position, first.show_path)
    // A decoration that the car park starts with gets no stars, and the whole row is hidden for
    // it.
    this.#showMarks(now.if_initial ? 0 : level)
    this.need("marks").active = !now.if_initial
    // The next value is taken from the same index, so both levels must list their attributes in
    // the same order. A value of 10 now and 15 in the next row gives `now: 10, next: 15`; at the
    // highest level `next` is undefined.
    this.#attributes.datas = now.own_attrs.map(([id, value], i) => ({
      id,
      now: value,
      next: next?.own_attrs[i]?.[1],
    }))

    this.#showGold()
    this.need("build").active = !!next
    // The cost stands in the row of the current level, so level 2 holds the price of reaching
    // level 3.
    this.#showCost(...firstOf(now.expend))
    this.need("build/btnUp/Label", Label).text = GetLanguage(level ? Texts.Raise : Texts.Unlock)
    // Being in the list is not enough to count as used: `pos` must also be other than 0.
    const isUsed = this.#data.skin_list.some(({ skin_id, pos }) => skin_id === id && pos)
    this.need("use").active = level > 0
    // These two and `btnOff` exclude each other, as they depend on opposite values of `isUsed`.
    this.need("use/btnUse").active = this.need("use/btnPreview").active = level > 0 && !isUsed
    this.need("use/btnOff").active = isUsed
  }

  #showGold(): void {
    this.need("picture/money/txtMoney", Label).text = String(owned(ItemIdDefine.Gold))
  }

  #showCost(gtid: number, count: number): void {
    this.need("build/cost").active = !!gtid
    // Without goods to pay, the cost is hidden and its old contents stay untouched. The build
    // button does not depend on this.
    if (!gtid) return
    this.#cost.SetItemId(gtid)
    const label = this.need("build/cost/txtCost", Label)
    label.text = `${owned(gtid)}/${count}`
    label.color = priceColour(owned(gtid) >= count)
  }

  /** Shows the decoration in front of the floor in use. A floor is shown alone. */
  #showPicture(position: DEC_TYPE, picture: string): void {
    const isFloor = position === DEC_TYPE.TYPE_FLOOR
    // The floor in use serves only as the background for other decorations. A floor itself takes
    // that place with its own picture.
    const floor = this.#data.getDecUsingInfo().get(DEC_TYPE.TYPE_FLOOR) ?? 0
    const behind = isFloor ? picture : (configParking_design.getDataByList("id", floor)?.[0]?.show_path ?? "")
    this.loadIcon(this.need("picture/imgLand", Sprite), ATLAS, behind)
    const sprite = this.need("picture/imgDec", Sprite)
    sprite.node.active = !isFloor
    // A floor is already drawn as the land, so there is no second picture to size or load.
    if (isFloor) return
    sprite.node.setSize(...(sizes[position] ?? HOUSE_SIZE))
    this.loadIcon(sprite, ATLAS, picture)
  }

  /** Shows one mark per level. The marks fill all slots once, and then a second and a third time. */
  #showMarks(level: number): void {
    // A star is on if its number, counted through all slots and then through the next round, is
    // below the level. At level 7 the first round lights all five slots, and the second lights
    // slots 0 and 1, with the numbers 5 and 6.
    for (let slot = 0; slot < SLOTS; slot++)
      for (let mark = 0; mark < MARKS; mark++)
        this.need(`marks/slot${slot}/mark${mark}`).active = slot + SLOTS * mark < level
  }

  /**
   * The row of level 0 tells whether the decoration came with the car park. Such a one can't be
   * put away, so the player gets a tip and no request is sent. For the others the final 0 means
   * removal, where `btnUse` sends 1.
   */
  #remove(): void {
    const [id] = this.openArgs
    if (configParking_design.getDataByKeys("id", id, "level", 0)?.if_initial) tip(Texts.ThisOneBelongsToTheYard)
    else ISN("ParkingControl").reqParkSkinUse(this.#data.type, id, 0)
  }

  /**
   * The start of the preview is announced before the decoration to show. Both windows are closed
   * only after that, so that they don't cover the preview.
   */
  #preview(): void {
    normalEvent.emit(ParkingEventDefine.PARKING_SKIN_PREVIEW_STATUS, Preview.Begins)
    normalEvent.emit(ParkingEventDefine.PARKING_SKIN_PREVIEW_SWITCH_ITEM, this.openArgs[0])
    this.close()
    uiMgr.close("ParkingDecorateView")
  }
}
