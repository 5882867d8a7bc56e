import type { Sprite } from "../../../engine/components/Sprite"

export const samples = {
  CircleOfFriendsView: [],
  CircleOfFriendsCommentView: [10],
  CircleOfFriendsOperateView: () => [uiMgr.getView("MainView")!.node.find("subRoots/boxRoot/btnBox"), 10],
  CircleOfFriendsPicCheckView: () => {
    const head = uiMgr.getView("MainView")!.node.find("top/playerTop/head/mask/imgIcon")!
    return [(head.components.find(part => "frame" in part.values) as Sprite).frame]
  },
  CircleOfFriendsPosView: [3],
  CircleOfFriendsTagView: [2],
}
