import type { Head } from "../../../../build/generated/messages"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"

/** Fills the kit's `Head` with a player's picture and the frame worn around it. */
export function showHead(view: BaseView, node: Node, head: Head | null | undefined): void {
  show(view, need(node, "mask/imgIcon", Sprite), need(node, "imgHeadFrame", Sprite), head)
}

/** Fills the `RankHead` of lists with a player's picture and frame. */
export function showRankHead(view: BaseView, node: Node, head: Head | null | undefined): void {
  show(view, need(node, "frame/imgIcon", Sprite), need(node, "frame/imgHeadFrame", Sprite), head)
}

/** The player's own picture and frame. */
export function ownHead(): Head {
  return { url: ISN("RoleDataCache").GetHeadUrl(), frame_id: ISN("FrameDataCache").curFrameId }
}

function show(view: BaseView, icon: Sprite, ring: Sprite, head: Head | null | undefined): void {
  view.loadRemoteIcon(head?.url ?? "", icon)
  const frame = head?.frame_id ? configAvatar_frame.getDataByKey(head.frame_id)?.icon : undefined
  ring.node.active = !!frame
  if (frame) view.loadIcon(ring, "icon_frame", frame)
}
