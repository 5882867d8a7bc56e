import { format } from "../../../base/format"
import { ActivityTaskState, ActivityType } from "../../../config/contract/activities"
import type { Row } from "../../../config/Tables"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { ActivityEventDefine } from "../framework/ActivityDefine"
import { ActivityFrogEvent } from "./FrogDefine"

type Hammer = Row<"Mole_hammer">

/** The hammer whose unlock text has no numbers. */
const LAST_HAMMER = 5

/** The unfinished task that unlocks a hammer, or undefined if the hammer is unlocked. */
function lockOf({ unlock_condition: [, task = 0] }: Hammer) {
  const found = ISN("ActivityDataCache").GetActivityInfo(ActivityType.FrogGame)?.task_list.get(task)
  return found?.state === ActivityTaskState.Normal ? found : undefined
}

/** The player's choice of a hammer. Tasks of the festival unlock the better ones. */
export class ActivityFrogGameHammerView extends BaseView {
  readonly data = ISN("ActivityFrogDataCache")
  #list!: UIList<HammerItem>

  override onInit(): void {
    this.#list = this.addList("scroll", HammerItem)
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityFrogEvent.OnTangMoleHammerUpdate, this.#show)
    this.addEvent(ActivityEventDefine.OnActivityListUpdate, this.#show)
  }

  override onAfterOpen(): void {
    this.#show()
  }

  choose(hammer: number): void {
    ISN("ActivityFrogControl").send_24_127(hammer)
    this.data.curMoleHammer = hammer
    normalEvent.emit(ActivityFrogEvent.OnTangMoleHammerUpdate)
  }

  #show(): void {
    // The chosen hammer first, then the unlocked ones.
    const placeOf = (hammer: Hammer) => (lockOf(hammer) ? 2 : hammer.id === this.data.curMoleHammer ? 0 : 1)
    this.#list.datas = [...configMole_hammer.rows].sort((a, b) => placeOf(a) - placeOf(b) || a.id - b.id)
  }
}

class HammerItem extends ListItem<Hammer, ActivityFrogGameHammerView> {
  override onInit(): void {
    this.onClick("btnUse", () => this.view.choose(this.data.id))
  }

  override onRender(hammer: Hammer): void {
    const lock = lockOf(hammer)
    const isUsed = !lock && hammer.id === this.view.data.curMoleHammer
    this.need("texts/txtName", Label).text = hammer.name
    this.need("texts/txtEffect", Label).text = hammer.dec_effect
    const target = (lock?.cfg && "condition" in lock.cfg && lock.cfg.condition[2]) || 1
    const mission = hammer.id === LAST_HAMMER ? hammer.dec_mission : format(hammer.dec_mission, lock?.count, target)
    this.need("texts/txtLock", Label).text = mission
    this.need("texts/txtLock").active = !!lock
    this.view.loadIcon(this.need("imgIcon", Sprite), "act_frog_game", hammer.hammer_shape)
    this.need("imgIcon", Sprite).grey = !!lock
    this.need("lock").active = !!lock
    this.need("imgUsed").active = isUsed
    this.need("btnUse").active = !lock && !isUsed
  }
}
