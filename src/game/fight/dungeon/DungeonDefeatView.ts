import { ChapterType } from "../../../battle/enums"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import type { PanelTabType } from "../../../ui/view/PanelTabType"
import { mapPicture } from "../../shared/mapPicture"

const HINTS = [1, 2, 3, 4]
const RECOMMENDED = 2
/** Height of a hint with its gap. */
const HINT_HEIGHT = 136
/** Distance of the boss from the picture's lower edge. */
const FEET = 24
/** Distance of the background from the picture's upper edge. */
const HORIZON = 20
/** The tutorial that shows how to open boxes. */
const BOX_GUIDE = 1003

/** Shown after a defeat: up to four ways to get stronger, the best first. */
export class DungeonDefeatView extends BaseView {
  override onInit(): void {
    for (const id of HINTS) this.onClick(`hints/hint${id}/way/btnGo`, () => this.#go(id))
  }

  override onAfterOpen(): void {
    // In the strategy event the hero is lent, and can't be improved this way.
    const isLentHero = battleMain.data.chapterType === ChapterType.StrategyActivity
    const open = isLentHero ? [] : HINTS.filter(isOpen)
    for (const id of HINTS) {
      const hint = this.need(`hints/hint${id}`)
      const row = configFail_tips.getDataByKey(id)
      hint.active = !!row && open.includes(id)
      if (!row || !hint.active) continue
      need(hint, "txtName", Label).text = row.name
      need(hint, "txtDesc", Label).text = row.desc
      need(hint, "way/recommend").active = open.indexOf(id) < RECOMMENDED
      this.loadIcon(need(hint, "sign/imgIcon", Sprite), ...row.icon)
    }
    this.#showBoss(open.length)
  }

  /** Shows the boss that has won in the space that the hints leave. */
  #showBoss(hints: number): void {
    const { chapterType, chapterId = 0 } = battleMain.data
    const { map, bossModel } = chapterDataCache.getConfig(chapterType)?.getDataByKey(chapterId) ?? {}
    const land = this.need("land")
    land.active = hints < HINTS.length && !!map && !!bossModel
    if (!land.active) return
    const top = land.y + land.height / 2
    land.height = this.need("hints").height - hints * HINT_HEIGHT
    land.y = top - land.height / 2
    const sky = this.need("land/sky", Sprite)
    sky.picture = mapPicture(map!)
    sky.node.y = land.height / 2 - HORIZON
    this.need("land/model").y = FEET - land.height / 2
    this.showMonster(bossModel!, this.need("land/model"), hints < 3 ? 1.5 : 1.2)
  }

  #go(id: number): void {
    const [tab, subTab] = tabsOf(id)
    this.close()
    if (tab) ISN("MainViewModel").TryJumpToMainViewPanel(tab, subTab)
    else ISN("GuideModel").openGuide(BOX_GUIDE)
  }
}

/** Returns the tabs that a hint opens. Empty for the treasure box, which is on the main screen. */
function tabsOf(id: number): readonly [tab?: PanelTabType, subTab?: PanelTabType] {
  const [, tab, subTab] = configFail_tips.getDataByKey(id)?.view ?? []
  return [Number(tab) || undefined, Number(subTab) || undefined]
}

function isOpen(id: number): boolean {
  const function_ = configFail_tips.getDataByKey(id)?.open_id
  return !function_ || ISN("RoleDataCache").CheckFuncOpen(function_)
}
