import type { Messages } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { format } from "../../../../base/format"
import type { Row } from "../../../../config/Tables"
import { StringUtil } from "../../../../core/util/StringUtil"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { tip } from "../../../../ui/text/tip"
import { iconOfRing } from "../../../shared/loadouts/accessories"
import type { TrackLevel } from "../../../shared/tracks/LevelTrack"
import { LevelTrackView } from "../../../shared/tracks/LevelTrackView"
import { MarryEventDefine, RING_RED } from "../MarryDefine"
import { MarryDialogDataCache } from "../MarryDialogDataCache"

/** The entry of `buff` that makes rings stronger. */
const RING_BONUS = 2
const [PERCENT, DECIMALS] = [2, 3]

/** The player's ring: silver makes it grow, and a partner who is fond of the player makes it stronger. */
export class MarryRingUpgradeView extends LevelTrackView {
  readonly #cache = IS(MarryDialogDataCache)
  protected override readonly track = this.#cache.GetRingInfo()
  protected override readonly levelRed = RING_RED
  /** The look that is shown. */
  #showID = 0
  /** In parts of 10000. */
  #favorAdd = 0

  override onInit(): void {
    super.onInit()
    this.onClick("show/arrows/btnLeft", () => this.#turn(-1))
    this.onClick("show/arrows/btnRight", () => this.#turn(1))
  }

  override registerUpdateHandler(): void {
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
    this.addEvent(MarryEventDefine.MARRY_FAVOR_FRIEND_LV_BACK, this.#takeFavor)
  }

  override onAfterOpen(): void {
    this.#favorAdd = 0
    this.#showID = this.track.ring_id
    super.onAfterOpen()
    ISN("MarryControl").send_marry_status_c2s()
  }

  /** It is a window of its own, not a page of another. */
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

  protected override hintOf({ level }: TrackLevel): string {
    return format(GetLanguage(Texts.FromLevel), level)
  }

  protected override worthOf(id: number, value: number): number {
    return withFavor(configAttribute.getDataByKey(id)?.show_type, value, this.#favorAdd)
  }

  protected override feed(type: number): void {
    ISN("MarryControl").send_marry_ring_levup_c2s(type)
  }

  protected override onNoFood(): void {
    tip(Texts.NeedMore)
  }

  /** Other features ask the same of other friends. */
  #takeFavor({ role_id, favor_lv }: Messages["marry.favor_friend_lv_s2c"]): void {
    if (role_id !== this.#cache.GetLoverId()) return
    this.#favorAdd = configFavorability_level.getDataByKey(favor_lv)?.buff[RING_BONUS]?.[1] ?? 0
    this.showFood()
  }

  /** The looks with the levels that bring them. */
  get #looks(): readonly Row<"Ring_level">[] {
    return this.track.levels.filter(({ unlock }) => unlock)
  }

  #turn(by: number): void {
    const at = this.#looks.findIndex(({ unlock }) => unlock === this.#showID)
    this.#showID = this.#looks[at + by]?.unlock ?? this.#showID
    this.showAll()
  }

  #showRing(): void {
    const looks = this.#looks
    const at = looks.findIndex(({ unlock }) => unlock === this.#showID)
    this.need("show/arrows/btnLeft").active = at > 0
    this.need("show/arrows/btnRight").active = at < looks.length - 1
    const opensAt = looks[at]?.level ?? 0
    this.need("show/unlock").active = this.track.curLevel < opensAt
    this.need("show/unlock/txtUnlock", Label).text = StringUtil.formatStr(GetLanguage(Texts.FromRingLevelOn), opensAt)
    const ring = configRing.getDataByKey(this.#showID)
    if (!ring) return
    this.need("show/txtName", Label).text = ring.name
    this.loadIcon(this.need("show/imgRing", Sprite), "icon_ring", iconOfRing(ring))
  }
}

/** What a value of the ring is worth beside a partner, in the steps in which players read it. */
function withFavor(showType: number | undefined, value: number, favor: number): number {
  const bonus = (shown: number) => Math.floor((shown * favor) / 10_000)
  if (showType === PERCENT) return value + 100 * bonus(value / 100)
  if (showType === DECIMALS) return value + 10_000 * bonus(Math.floor(value / 100) / 100)
  return value + bonus(value)
}
