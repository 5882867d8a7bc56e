import type { ViewEvent } from "../../../ui/view/ViewDefine"

export const samples = {
  WelfareCenterView: [],
  WelfareBindView: () => {
    const turn = () => {
      normalEvent.off("ViewOpen" as typeof ViewEvent.ViewOpen, turn)
      uiMgr.getOpenView("WelfareCenterView")?.setIndex(131)
    }
    normalEvent.on("ViewOpen" as typeof ViewEvent.ViewOpen, turn)
    uiMgr.openView("WelfareCenterView")
  },
  WelfareShareView: () => void uiMgr.openView("WelfareCenterView"),
  WelfareVIPView: () => {
    const turn = () => {
      normalEvent.off("ViewOpen" as typeof ViewEvent.ViewOpen, turn)
      uiMgr.getOpenView("WelfareCenterView")?.setIndex(133)
    }
    normalEvent.on("ViewOpen" as typeof ViewEvent.ViewOpen, turn)
    uiMgr.openView("WelfareCenterView")
  },
  WelfareJumpView: () => {
    const turn = () => {
      normalEvent.off("ViewOpen" as typeof ViewEvent.ViewOpen, turn)
      uiMgr.getOpenView("WelfareCenterView")?.setIndex(134)
    }
    normalEvent.on("ViewOpen" as typeof ViewEvent.ViewOpen, turn)
    uiMgr.openView("WelfareCenterView")
  },
}
