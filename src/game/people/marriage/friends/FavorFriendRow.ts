/*
 * Draws one friend in the lists of the marriage windows: place, head, name, power and a badge for
 * the level of affection. A list's own row class extends this one, calls `super.onInit()` to keep
 * the shared taps, and adds its button. The badge's text and picture depend on the friend's level
 * and on the genders of the couple, which `pairKind` turns into an index.
 */
import type { FavorFriend } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { Gender } from "../../../../config/contract/gender"
import { FavorGroup } from "../../../../config/contract/marriage"
import type { Row } from "../../../../config/Tables"
import { StringUtil } from "../../../../core/util/StringUtil"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { ListItem } from "../../../../ui/list/ListItem"
import type { BaseView } from "../../../../ui/view/BaseView"
import { colourOf } from "../../../shared/colours"
import { showHead } from "../../../shared/widgets/heads"
import { showMedal } from "../../../shared/widgets/medals"

/** A friend in a list. Each list adds its own button. */
export abstract class FavorFriendRow<View extends BaseView = BaseView> extends ListItem<FavorFriend, View> {
  /** Whether large power values are abbreviated. */
  protected readonly shortensPower: boolean = false

  override onInit(): void {
    // The handlers read `this.data` at the time of the tap, so they act on the friend whom the row
    // then holds.
    this.onClick("head", () => ISN("FriendControl").reqOtherRoleNotice(this.data.role_id))
    this.onClick("badge", () => uiMgr.openView("MarryFavorDetailView", this.data.role_id, this.data))
  }

  override onRender(friend: FavorFriend, index: number): void {
    // Places count from 1, so the friend at index 0 gets place 1.
    showMedal(this.need("place"), index + 1)
    showHead(this.view, this.need("head"), friend.head)
    this.need("head/level").active = false
    this.need("txtName", Label).text = friend.name
    const power = this.shortensPower ? StringUtil.GetNumString(friend.cur_power) : friend.cur_power
    this.need("txtPower", Label).text = `${GetLanguage(Texts.Power)} ${power}`
    this.need("badge/txtFavor", Label).text = String(friend.favor ?? 0)
    const level = configFavorability_level.getDataByKey(friend.favor_lv)
    if (level) this.#showBadge(level, pairKind(friend.gender))
  }

  #showBadge({ level_group, icon, title, desc, color }: Row<"Favorability_level">, kind: number): void {
    const label = this.need("badge/txtBadge", Label)
    label.text = GetLanguage(desc[kind] ?? 0)
    label.color = colourOf(color)
    // Groups below `Married` take the picture from `icon`, the others from `title`. Without a
    // picture for this kind of couple, nothing is loaded.
    const picture = (level_group < FavorGroup.Married ? icon : title)[kind]
    if (picture) this.view.loadIcon(this.need("badge/imgBadge", Sprite), "icon_marry", picture)
  }
}

/**
 * Returns the index of the texts and icons for the player and a partner of the given gender: 0 for different genders,
 * 1 for two men, 2 for two women.
 */
export function pairKind(gender: number): number {
  const own = ISN("RoleDataCache").GetGender()
  if (own !== gender) return 0
  return own === Gender.Female ? 2 : 1
}
