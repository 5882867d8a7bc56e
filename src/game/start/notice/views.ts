/*
 * Hands the notice views to enterViews with their module path, keyed by class name.
 */
import { enterViews } from "../../../ui/view/enterViews"
import { KeFuNoticeView } from "./KeFuNoticeView"
import { MaintainNoticeView } from "./MaintainNoticeView"
import { NoticeView } from "./NoticeView"

export default enterViews("ui/module/notice", { MaintainNoticeView, NoticeView, KeFuNoticeView })
