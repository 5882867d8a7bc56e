import { enterViews } from "../../../ui/view/enterViews"
import { RoleNoticeView } from "./card/RoleNoticeView"
import { RoleOtherAttrView } from "./card/RoleOtherAttrView"

export default enterViews("ui/module/friend", { RoleNoticeView }, { RoleOtherAttrView })
