import type { FriendRoleInfo } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { Label } from "../../../engine/components/Label"
import type { ListItem } from "../../../ui/list/ListItem"
import { showHead } from "./heads"

/** A player in a list of friends or members. */
export type ListedPlayer = Pick<
  FriendRoleInfo,
  "role_id" | "name" | "lv" | "cur_power" | "head" | "is_online" | "offline_time"
>

/** Opens the player's card on taps on the row's head picture. Call it in `onInit`. */
export function wirePerson(row: ListItem<ListedPlayer>): void {
  row.onClick("head", () => ISN("FriendControl").reqOtherRoleNotice(row.data.role_id))
}

/** Fills a `PersonRow`. */
export function showPerson(row: ListItem<ListedPlayer>): void {
  const { name, lv, cur_power, head, is_online, offline_time } = row.data
  showHead(row.view, row.need("head"), head)
  row.need("txtName", Label).text = `${name} Lv.${lv}`
  row.need("head/level").active = false
  row.need("txtPower", Label).text = `${GetLanguage(Texts.Power)} ${cur_power}`
  row.need("txtTime", Label).text = is_online ? GetLanguage(Texts.HereNow) : TimeUtil.getDateDiff(offline_time)
}
