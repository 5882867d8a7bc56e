import { BaseSubView } from "../../../../ui/view/BaseSubView"

/** An empty page, reserved for friends on the platform. */
export class FriendWXFriendView extends BaseSubView {}
