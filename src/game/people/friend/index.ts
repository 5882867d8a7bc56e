/*
 * Registers both classes on ISInclude, where ISN finds them by name.
 */
import { FriendControl } from "./FriendControl"
import { FriendModel } from "./FriendModel"

ISInclude.FriendControl = FriendControl
ISInclude.FriendModel = FriendModel
