import type { Messages } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { WHOLE } from "../../../../base/shares"
import type { Meal } from "../../../../config/contract/tracks"
import type { Row } from "../../../../config/Tables"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { tip } from "../../../../ui/text/tip"
import { ShowType } from "../../../shared/attributes/attributeText"
import { iconOfRing } from "../../../shared/loadouts/accessories"
import type { TrackLevel } from "../../../shared/tracks/LevelTrack"
import { LevelTrackView } from "../../../shared/tracks/LevelTrackView"
import { MarryEventDefine, RING_RED } from "../MarryDefine"

/** The index of the ring's bonus in `buff` of `Favorability_level`. */
const RING_BONUS = 2

/** Upgrades the player's ring with silver. The partner's affection level adds a bonus to its attributes. */
export class MarryRingUpgradeView extends LevelTrackView {
  readonly #cache = ISN("MarryDialogDataCache")
  protected override readonly track = this.#cache.GetRingInfo()
  protected override readonly levelRed = RING_RED
  /** The look that is shown, by its id in `Ring`. */
  #showID = 0
  /** The bonus of the partner's affection level, in ten-thousandths. */
  #favorAdd = 0

  override onInit(): void {
    super.onInit()
    this.onClick("show/arrows/btnLeft", () => this.#showNext(-1))
    this.onClick("show/arrows/btnRight", () => this.#showNext(1))
  }

  override registerUpdateHandler(): void {
    super.registerUpdateHandler()
    this.addEvent(MarryEventDefine.MARRY_RING_INFO_UPDATE, () => {
      this.#showID = this.track.ring_id
      this.showAll()
    })
    this.addEvent(MarryEventDefine.MARRY_RING_ADD_EXP, this.showFood)
    this.addEvent(MarryEventDefine.MARRY_RING_USE_CHANGE, this.showAll)
    this.addEvent(MarryEventDefine.MARRY_DIALOG_STAGE_CHANGE, () => {
      const lover = this.#cache.GetLoverId()
      if (lover) ISN("MarryControl").send_favor_friend_lv_c2s(lover)
    })
    this.addEvent(MarryEventDefine.MARRY_FAVOR_FRIEND_LV_BACK, this.#setFavor)
  }

  override onAfterOpen(): void {
    this.#favorAdd = 0
    this.#showID = this.track.ring_id
    super.onAfterOpen()
    ISN("MarryControl").send_marry_status_c2s()
  }

  /** Pages of other views keep their depth; this one is a window. */
  protected override _updateDeth(): void {
    this.node.siblingIndex = uiMgr.CheckNewSort(this)
  }

  protected override showAll(): void {
    super.showAll()
    this.#showRing()
  }

  protected override nameOf({ level }: TrackLevel): string {
    return `lv.${level}`
  }

  protected override worthOf(id: number, value: number): number {
    return withFavor(configAttribute.getDataByKey(id)?.show_type, value, this.#favorAdd)
  }

  protected override feed(type: Meal): void {
    ISN("MarryControl").send_marry_ring_levup_c2s(type)
  }

  protected override onNoFood(): void {
    tip(Texts.NeedMore)
    uiMgr.openView("ItemGetWayView", this.track.food)
  }

  /** The event also brings the levels that other features have requested. */
  #setFavor({ role_id, favor_lv }: Messages["marry.favor_friend_lv_s2c"]): void {
    if (role_id !== this.#cache.GetLoverId()) return
    this.#favorAdd = configFavorability_level.getDataByKey(favor_lv)?.buff[RING_BONUS]?.[1] ?? 0
    this.showFood()
  }

  /** The levels that unlock a look. */
  get #looks(): readonly Row<"Ring_level">[] {
    return this.track.levels.filter(({ unlock }) => unlock)
  }

  #showNext(by: number): void {
    const at = this.#looks.findIndex(({ unlock }) => unlock === this.#showID)
    this.#showID = this.#looks[at + by]?.unlock ?? this.#showID
    this.showAll()
  }

  #showRing(): void {
    const looks = this.#looks
    const at = looks.findIndex(({ unlock }) => unlock === this.#showID)
    this.need("show/arrows/btnLeft").active = at > 0
    this.need("show/arrows/btnRight").active = looks.length > 1 && at < looks.length - 1
    const unlockLevel = looks[at]?.level ?? 0
    this.need("show/unlock").active = this.track.curLevel < unlockLevel
    this.need("show/unlock/txtUnlock", Label).text = textWith(Texts.FromRingLevelOn, unlockLevel)
    const ring = configRing.getDataByKey(this.#showID)
    if (!ring) return
    this.need("show/txtName", Label).text = ring.name
    this.loadIcon(this.need("show/imgRing", Sprite), "icon_ring", iconOfRing(ring))
  }
}

/** Adds the partner's bonus to an attribute. The bonus is rounded down in the unit in which the attribute is shown. */
function withFavor(showType: number | undefined, value: number, favor: number): number {
  const bonus = (shown: number) => Math.floor((shown * favor) / WHOLE)
  if (showType === ShowType.Percentage) return value + 100 * bonus(value / 100)
  if (showType === ShowType.Factor) return value + WHOLE * bonus(Math.floor(value / 100) / 100)
  return value + bonus(value)
}
