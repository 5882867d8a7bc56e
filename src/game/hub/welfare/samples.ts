import type { After } from "../../../../tools/samples"
import type { Player } from "../../../../world/Player"
import type { Label } from "../../../engine/components/Label"

export const samples = {
  WelfareCenterView: [],
  WelfareShareView: { of: "WelfareCenterView", tab: 132 },
  WelfareBindView: { of: "WelfareCenterView", tab: 131 },
  WelfareVIPView: { of: "WelfareCenterView", tab: 133 },
  // The page's own tab is there for some days only. Otherwise the last tab bears its name here.
  WelfareJumpView: (after: After) => {
    after("WelfareCenterView", view => {
      view.setIndex(134)
      const tab = view.need("tab/scrollTab/view/content/133")
      tab.find("normal")!.active = false
      const selected = tab.find("selected")!
      selected.active = true
      const name = selected.find("txtName")!.components[0] as Label
      name.text = GetLanguage(13_510_981)
    })
    uiMgr.openView("WelfareCenterView")
  },
}

/** A hero for whom customer service is open. */
export function prepare(player: Player): void {
  player.saved.goods[3] = 20_000
  player.data("customerService").state = 1
}
