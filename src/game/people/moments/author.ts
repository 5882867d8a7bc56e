/*
 * Turns an author's record into a name and fills the nodes that show an author or a moments card.
 * A `role_id` of 0 means the official account throughout: it selects the name and decides whether
 * the head or the emblem is visible. `showCard` chooses its own name and leaves the rest of the
 * author to `showAuthor`.
 */
import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { Gender } from "../../../config/contract/gender"
import { StringUtil } from "../../../core/util/StringUtil"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { showHead } from "../../shared/widgets/heads"
import type { MomentsRoleInfo } from "./CircleOfFriendsDefine"

/**
 * Server "S5" and name "Ann" give "S5 Ann". With an empty server name, `trim` removes the leading
 * space and leaves "Ann".
 */
export function nameOf({ role_id, server_id, name }: { role_id: number; server_id: number; name: string }): string {
  return role_id
    ? `${StringUtil.GetServNameById(server_id)} ${name}`.trim()
    : GetLanguage(ConfigGlobal.circle_official_name_id)
}

/** Like `nameOf`, but official accounts show the name in their record. Used for comments and cards. */
export function personalNameOf(author: Parameters<typeof nameOf>[0]): string {
  // With `role_id` 0, the name "News" gives "News", and an empty name falls back to the configured
  // official name.
  return (!author.role_id && author.name) || nameOf(author)
}

/** Fills `head` and `txtName` of an `Author`. The official account has an emblem instead of a picture. */
export function showAuthor(
  view: BaseView,
  node: Node,
  author: Parameters<typeof nameOf>[0],
  url: string,
  frame_id: number,
  name = nameOf(author),
): void {
  need(node, "txtName", Label).text = name
  // `head` and `official` are switched by opposite conditions, so exactly one of them is visible
  // after each call.
  need(node, "head").active = !!author.role_id
  showHead(view, need(node, "head"), { url, frame_id })
  need(node, "official").active = !author.role_id
}

/** Fills a player's moments card. */
export function showCard(view: BaseView, node: Node, card: MomentsRoleInfo): void {
  // The player's own name has no server prefix.
  const name = card.target_id === ISN("RoleDataCache").GetRoleId() ? card.name : personalNameOf(card)
  showAuthor(view, node, card, card.head_url, card.head.frame_id, name)
  // At 0 the badge is hidden and no icon is loaded. A positive value other than `Gender.Male` gets
  // the second icon.
  need(node, "gender").active = card.gender > 0
  if (card.gender > 0)
    view.loadIcon(
      need(node, "gender/imgIcon", Sprite),
      "player",
      card.gender === Gender.Male ? "grxx_ui_nan" : "grxx_ui_nv",
    )
  // Stands in for a place or label whose key has no entry in its table.
  const none = GetLanguage(Texts.NotSet)
  need(node, "btnPos/Label", Label).text = configCircle_location.getDataByKey(card.area1)?.name ?? none
  need(node, "btnTag/Label", Label).text = configCircle_label.getDataByKey(card.label)?.name ?? none
  need(node, "btnFans/txtNum", Label).text = String(card.fan_num)
  need(node, "btnAttention/txtNum", Label).text = String(card.subscrib_num)
}
