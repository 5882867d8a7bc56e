import { enterViews } from "../../../ui/view/enterViews"
import { KeFuNoticeView } from "./KeFuNoticeView"
import { MaintainNoticeView } from "./MaintainNoticeView"
import { NoticeCotrol } from "./NoticeCotrol"
import { NoticeView } from "./NoticeView"

enterViews("ui/module/notice", { MaintainNoticeView, NoticeView, KeFuNoticeView })

ISInclude.NoticeCotrol = NoticeCotrol
