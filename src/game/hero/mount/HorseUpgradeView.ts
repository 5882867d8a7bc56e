/*
 * Shows one tier at a time and lets the player feed, browse, ride and dismount. `#showOrder` and
 * `#showID` hold the shown page: the arrows change them in `#turn`, and `#choosePage` settles them
 * when the view opens or `TYPE_HORSE_CHANGE` arrives. Both ways end in `#showMount`, which draws
 * from these fields. Feeding and riding only send requests, so their effect appears with the
 * events after the reply.
 */
import { Texts } from "../../../../build/generated/texts"
import { OATS } from "../../../config/contract/goods"
import { LEVELS_PER_MOUNT } from "../../../config/contract/mounts"
import type { Meal } from "../../../config/contract/tracks"
import type { Row } from "../../../config/Tables"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { isAboveItsRider } from "../../shared/profile"
import { LevelTrackView } from "../../shared/tracks/LevelTrackView"
import { HorseEvent, LEVEL_RED } from "./HorseDefine"

type MountLevel = Row<"Mount_level">

/**
 * In `#choosePage`, mount ids below this number are read as tier numbers.
 */
const LAST_TIER = 7
/** Scale of mounts that are too tall for the picture otherwise. */
const TALL_SCALE = 0.6

/** Raises the level that all mounts share. Ten levels (stars) make a tier, and each tier unlocks a mount. */
export class HorseUpgradeView extends LevelTrackView {
  protected override readonly track = ISN("HorseDataCache")
  protected override readonly levelRed = LEVEL_RED
  /** The shown tier, and the id of its mount. */
  #showOrder = 1
  #showID = 0
  /** The player has changed the ridden mount on this page: it keeps the shown tier. */
  #useFlag = false

  override onInit(): void {
    super.onInit()
    this.#showOrder = this.#row?.order ?? 1
    this.#showID = this.track.horse_id
    this.onClick("show/arrows/btnLeft", () => this.#turn(-1))
    this.onClick("show/arrows/btnRight", () => this.#turn(1))
    this.onClick("show/btnUse", () => this.#ride(this.#showID))
    this.onClick("show/btnCancel", () => this.#ride(0))
  }

  override registerUpdateHandler(): void {
    super.registerUpdateHandler()
    this.addEvent(HorseEvent.TYPE_HORSE_CHANGE, this.#choosePage)
    // Experience alone changes neither tier nor stars, so only the food is redrawn.
    this.addEvent(HorseEvent.TYPE_HORSE_ADD_EXP, this.showFood)
  }

  override onAfterOpen(): void {
    // The id is 0 if no mount was ridden during `onInit`. The number of the current tier then
    // serves as the id.
    this.#showID ||= this.#currentTier
    super.onAfterOpen()
    this.#choosePage()
  }

  protected override nameOf({ name }: MountLevel): string {
    return name
  }

  protected override hintOf({ order, star }: MountLevel): string {
    return textWith(Texts.FromTierAndStar, order, star)
  }

  protected override feed(type: Meal): void {
    ISN("HorseControl").reqLevelUp(type)
  }

  protected override onNoFood(): void {
    uiMgr.openView("ItemGetWayView", OATS)
  }

  protected override explainFood(): void {
    this.onNoFood()
  }

  get #row(): MountLevel | undefined {
    return configMount_level.getDataByKey(this.track.curLevel)
  }

  /**
   * Rounds up because the last star still belongs to its tier: level 10 gives 1, level 11 gives 2,
   * and level 0 gives 0.
   */
  get #currentTier(): number {
    return Math.ceil(this.track.curLevel / LEVELS_PER_MOUNT)
  }

  /** The first level of each tier, which unlocks its mount. */
  get #tiers(): readonly MountLevel[] {
    return configMount_level.rows.filter(({ star }) => star === 1)
  }

  #ride(mount: number): void {
    // Set before the request, so that `#choosePage` finds it when the reply's event arrives. It is
    // cleared there.
    this.#useFlag = true
    ISN("HorseControl").reqUseHorse(mount)
  }

  /**
   * Needs no range check, because `#showMount` hides the arrow that would lead past either end.
   */
  #turn(by: number): void {
    this.#showOrder += by
    this.#showID = this.#mountOf(this.#showOrder)
    this.#showMount()
  }

  /**
   * Tiers count from 1 but the array from 0, which relies on the rows being in order of level. A
   * tier without a row gives 0.
   */
  #mountOf(order: number): number {
    return this.#tiers[order - 1]?.unlock ?? 0
  }

  #choosePage(): void {
    const ridden = this.track.horse_id
    // The shown tier stays if no mount is ridden or if the change came from this page's own
    // buttons.
    if (!this.#useFlag && ridden) {
      const isOfTrack = this.#tiers.some(({ unlock }) => unlock === ridden)
      if (isOfTrack) {
        // On the first opening with mount 3 ridden, `#showID` is 3, so tier 3 is shown. From id 7
        // on, the tier of the current level is taken instead.
        this.#showOrder = this.#showID < LAST_TIER ? this.#showID : this.#currentTier
        this.#showID = this.#mountOf(this.#showOrder)
      } else {
        // The ridden mount belongs to no tier, as with those unlocked by goods, so the page of the
        // current level is shown. Level 23 gives mount 3.
        this.#showID = Math.min(this.#currentTier, LAST_TIER)
        this.#showOrder = this.#row?.order ?? 1
      }
    }
    this.#useFlag = false
    this.showAll()
    this.#showMount()
    this.#showStars()
  }

  #showMount(): void {
    const [id, order] = [this.#showID, this.#showOrder]
    this.showLook(id, configMount.getDataByKey(id) ?? undefined, isAboveItsRider(id) ? TALL_SCALE : undefined)
    this.need("show/txtTier", Label).text = textWith(Texts.TierNumber, order)
    this.need("show/arrows/btnLeft").active = order > 1
    this.need("show/arrows/btnRight").active = order < this.#tiers.length
    // With a level in tier 3, tier 4 offers neither button. Without a row for the level, no tier
    // counts as reached.
    const isReached = !!this.#row && order <= this.#row.order
    // A visible `btnCancel` (dismount) covers `btnUse`.
    this.need("show/btnUse").active = isReached
    this.need("show/btnCancel").active = isReached && id === this.track.horse_id
  }

  #showStars(): void {
    // At 3 stars, the first three turn gold and the others dark. Without a row, all ten are dark.
    const { star = 0 } = this.#row ?? {}
    for (let i = 1; i <= LEVELS_PER_MOUNT; i++)
      this.need(`show/stars/star${i}`, Sprite).picture = `kit/glyph-30/${i <= star ? "gold" : "night"}/star`
  }
}
