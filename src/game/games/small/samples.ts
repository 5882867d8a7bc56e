import type { ViewEvent } from "../../../ui/view/ViewDefine"

export const samples = {
  SnakeView: [2],
  // Begins the game, without the welcome.
  JumpingView: () => {
    const messages = ISN("MessageView")
    const { showBoxTip } = messages
    messages.showBoxTip = ({ func }) => {
      messages.showBoxTip = showBoxTip
      func?.("type_yes")
    }
    return [1]
  },
  // After five seconds, with the first friends and a gate.
  RunningGameMapSceneView: () => {
    const run = (view: string) => {
      if (view !== "RunningGameMapSceneView") return
      normalEvent.off("ViewOpen" as typeof ViewEvent.ViewOpen, run)
      const window = uiMgr.getOpenView("RunningGameMapSceneView")!
      window.addTimer(0.3, 1, () => {
        for (let i = 0; i < 100; i++) window.onUpdate(0.05)
      })
    }
    normalEvent.on("ViewOpen" as typeof ViewEvent.ViewOpen, run)
    return []
  },
}
