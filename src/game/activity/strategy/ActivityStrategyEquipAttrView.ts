/*
 * Lets the player pick a target for each extra attribute and pay to rebuild the piece. Opening the
 * view fills the targets with the present attributes, `choose` replaces one of them, and both
 * redraw the window. Nothing is sent until the player has confirmed the price, and the new piece
 * reaches the data cache through the server's reply.
 */
import { Texts } from "../../../../build/generated/texts"
import { IDEA } from "../../../config/contract/eventGoods"
import { Label } from "../../../engine/components/Label"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { owned, showPrice } from "../../shared/prices"
import { type ExtraAttribute, extrasFor, isSameChoice } from "./rebuild"

/**
 * Matches the two blocks in the prefab. `1 - slot` below relies on there being exactly these two.
 */
const SLOTS = [0, 1]

/** Lets the player choose new extra attributes for a piece of the event character's equipment. */
export class ActivityStrategyEquipAttrView extends BaseView {
  declare openArgs: [location: number]
  /** The chosen attribute of each slot. */
  #targets: (ExtraAttribute | undefined)[] = []

  override onInit(): void {
    this.closesOn("root/buttons/btnCancel")
    this.onClick("root/buttons/btnRebuild", () => this.#rebuild())
    // The handlers are added once, but read the location and the targets at the time of the tap.
    // Each passes its own choice and that of the other slot, with 0 for none: slot 0 passes target
    // 0, then target 1.
    for (const slot of SLOTS)
      this.onClick(`root/extras/extra${slot}/btnTarget`, () =>
        uiMgr.openView(
          "ActivityStrategyEquipTipsView",
          this.need(`root/extras/extra${slot}/btnTarget`),
          this.openArgs[0],
          this.#targets[slot]?.id ?? 0,
          this.#targets[1 - slot]?.id ?? 0,
          slot,
        ),
      )
  }

  override onAfterOpen(): void {
    const piece = this.#piece
    // Without a piece at this location there is nothing to rebuild.
    if (!piece) {
      this.close()
      return
    }
    const choices = extrasFor(piece.config_id)
    // Starts with what the piece has now. An attribute that is not among the choices leaves its
    // slot without a target.
    this.#targets = piece.rand_attr.map(({ k }) => choices.find(({ attr_id }) => attr_id === k))
    this.#show()
  }

  override onBeforeClose(): void {
    this.#targets = []
  }

  /**
   * Sets the target of one slot and redraws. The piece itself stays unchanged.
   */
  choose(slot: number, target: ExtraAttribute): void {
    this.#targets[slot] = target
    this.#show()
  }

  /**
   * Looked up each time, because the cache replaces its list of pieces when something changes.
   */
  get #piece() {
    return ISN("ActivityStrategyDataCache").getEquipByLocation(this.openArgs[0])
  }

  #show(): void {
    const extras = this.#piece?.rand_attr ?? []
    const role = ISN("RoleDataCache")
    for (const slot of SLOTS) {
      const now = extras[slot]
      const target = this.#targets[slot]
      // A piece with one extra attribute shows one block.
      this.need(`root/extras/extra${slot}`).active = !!now
      if (!now) continue
      const before = configAttribute.getDataByKey(now.k)
      const after = configAttribute.getDataByKey(target?.attr_id ?? 0)
      this.need(`root/extras/extra${slot}/txtNow`, Label).text =
        `${before?.name} ${role.getAttrValueShow(now.k, now.v, false)}`
      this.need(`root/extras/extra${slot}/txtNowDesc`, Label).text = before?.desc ?? ""
      // Shows the first entry of `value` as the amount, or an empty button while no target is
      // chosen.
      this.need(`root/extras/extra${slot}/btnTarget/Label`, Label).text =
        after && target ? `${after.name} ${role.getAttrValueShow(target.attr_id, target.value[0] ?? 0, false)}` : ""
      this.need(`root/extras/extra${slot}/txtDesc`, Label).text = after?.desc ?? ""
    }
    // Read again on each redraw, since the price depends on the cleared chapters.
    showPrice(this, this.need("root/cost"), IDEA, ISN("ActivityStrategyDataCache").getCurEquipRebuildCostNum())
  }

  #rebuild(): void {
    const piece = this.#piece
    if (!piece) return
    // Slots without a target drop out, so the list can be shorter than the number of slots.
    const wanted = this.#targets.flatMap(target => target?.attr_id ?? [])
    const num = ISN("ActivityStrategyDataCache").getCurEquipRebuildCostNum()
    // Checked before the price, so a player who changed nothing is told that and not that ideas
    // are missing.
    if (
      isSameChoice(
        wanted,
        piece.rand_attr.map(({ k }) => k),
      )
    )
      tip(Texts.ThatIsWhatItHasAlready)
    else if (owned(IDEA) < num) tip(Texts.MoreIdeasNeeded)
    else
      uiMgr.openView("ActivityStrategyConfirmView", {
        desc1: GetLanguage(Texts.RebuildPieceFor),
        goodsId: IDEA,
        num,
        // Sends the piece and the targets as they were when the question was asked. After a no,
        // this view stays open with its choices.
        cb: answer => {
          if (!answer) return
          ISN("ActivityStrategyControl").reqActStrategyTabEquipRebuild(piece.config_id, wanted)
          this.close()
        },
      })
  }
}
