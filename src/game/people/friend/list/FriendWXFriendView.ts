import { BaseSubView } from "../../../../ui/view/BaseSubView"

/** Friends from the platform, where it tells of any. */
export class FriendWXFriendView extends BaseSubView {}
