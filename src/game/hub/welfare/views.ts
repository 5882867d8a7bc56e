/*
 * Enters the welfare window and its four tabs together with the folder of their prefabs. A new tab
 * has to be added here too.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { WelfareBindView } from "./WelfareBindView"
import { WelfareCenterView } from "./WelfareCenterView"
import { WelfareJumpView } from "./WelfareJumpView"
import { WelfareShareView } from "./WelfareShareView"
import { WelfareVIPView } from "./WelfareVIPView"

export default enterViews("ui/module/welfare", {
  WelfareCenterView,
  WelfareBindView,
  WelfareShareView,
  WelfareVIPView,
  WelfareJumpView,
})
