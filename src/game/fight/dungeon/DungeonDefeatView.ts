import { ChapterType } from "../../../battle/enums"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import type { PanelTabType } from "../../../ui/view/PanelTabType"
import { mapPicture } from "../../shared/mapPicture"

const HINTS = [1, 2, 3, 4]
const RECOMMENDED = 2
const ROOM_OF_A_HINT = 136
/** How far above its edge the victor stands in the picture, and how far the sky reaches down into it. */
const [FEET, HORIZON] = [24, 20]
/** Shows newcomers how to open boxes. */
const BOX_GUIDE = 1003

/** After a lost fight: ways to get stronger, the best first. */
export class DungeonDefeatView extends BaseView {
  override onInit(): void {
    for (const id of HINTS) this.onClick(`hints/hint${id}/way/btnGo`, () => this.#go(id))
  }

  override onAfterOpen(): void {
    // There the hero is lent, and nothing of this would help.
    const isLent = battleMain.data.chapterType === ChapterType.StrategyActivity
    const open = isLent ? [] : HINTS.filter(isOpen)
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
    this.#showVictor(open.length)
  }

  /** Whoever was too strong looks on, where hints leave room. */
  #showVictor(hints: number): void {
    const { chapterType, chapterId = 0 } = battleMain.data
    const { map, bossModel } = chapterDataCache.getConfig(chapterType)?.getDataByKey(chapterId) ?? {}
    const land = this.need("land")
    land.active = hints < HINTS.length && !!map && !!bossModel
    if (!land.active) return
    const top = land.y + land.height / 2
    land.height = this.need("hints").height - hints * ROOM_OF_A_HINT
    land.y = top - land.height / 2
    const sky = this.need("land/sky", Sprite)
    sky.picture = mapPicture(map!)
    sky.node.y = land.height / 2 - HORIZON
    this.need("land/model").y = FEET - land.height / 2
    this.showMonster(bossModel!, this.need("land/model"), hints < 3 ? 1.5 : 1.2)
  }

  #go(id: number): void {
    const [tab, subTab] = wayOf(id)
    this.close()
    if (tab) ISN("MainViewModel").TryJumpToMainViewPanel(tab, subTab)
    else ISN("GuideModel").openGuide(BOX_GUIDE)
  }
}

/** The page that a hint leads to; none for the box, which lies on the main screen. */
function wayOf(id: number): readonly [tab?: PanelTabType, subTab?: PanelTabType] {
  const [, tab, subTab] = configFail_tips.getDataByKey(id)?.view ?? []
  return [Number(tab) || undefined, Number(subTab) || undefined]
}

function isOpen(id: number): boolean {
  const function_ = configFail_tips.getDataByKey(id)?.open_id
  if (function_ && !ISN("RoleDataCache").CheckFuncOpen(function_)) return false
  const [tab] = wayOf(id)
  return !tab || ISN("MainViewModel").checkTabOpen(tab, false)
}
