import type { Messages } from "../../../../../build/generated/messages"
import { event } from "../../../../base/event"
import { ActivityType } from "../../../../config/contract/activities"
import { FindState } from "../../../../config/contract/eventGames"
import type { Row } from "../../../../config/Tables"
import type { ViewName } from "../../../../ui/view/enterViews"
import { ViewEvent } from "../../../../ui/view/ViewDefine"
import { ChapterEventDefine } from "../../../fight/chapter/ChapterEventDefine"
import { ActivityEventDefine } from "../../framework/ActivityDefine"
import { ofRound } from "../../framework/rounds"
import { isOpen } from "../gate"

declare global {
  interface Singletons {
    EventFinds: EventFinds
  }
}

/** Emitted on `normalEvent` when the state of the targets changes. `found` is the reply to a single find. */
export const OnActivityFindUpdate = event<[found?: Messages["act.act_autumn_pig_find_s2c"]]>("OnActivityFindUpdate")

type Target = Row<"Moonfestival_search">

interface Find {
  states: Map<number, FindState>
  /** Whether the reward for finding all targets is claimed. */
  isRewarded: boolean
}

/** The activities with hidden targets, and the view that shows a target. */
const icons: readonly (readonly [type: ActivityType, icon: ViewName])[] = [
  [ActivityType.AutumnFind, "ActivityAutumnFindIcon"],
  [ActivityType.FrogFind, "ActivityFindIcon"],
  [ActivityType.SakuraFind, "ActivityFindIcon"],
]

/** The hidden targets of events. Shows the icon of the current target while its screen is on top. */
export class EventFinds {
  readonly #finds = new Map<number, Find>()
  /** The open screens. The last one is on top. */
  #screens: string[] = []
  #isFighting = false
  /** The id of the target that each icon view shows. */
  readonly #shown = new Map<ViewName, number>()

  constructor() {
    netManager.addEventListener("act.act_autumn_pig_info_s2c", ({ act_type, total_reward_type, pig_info }) => {
      this.#finds.set(act_type, {
        states: new Map(pig_info.map(({ id, state }) => [id, state])),
        isRewarded: total_reward_type > 0,
      })
      this.#changed()
    })
    netManager.addEventListener("act.act_autumn_pig_find_s2c", reply => {
      const { act_type, pig_id } = reply
      const find = this.#finds.get(act_type)
      if (!find) return
      if (pig_id) find.states.set(pig_id, FindState.Found)
      else find.isRewarded = true
      this.#changed(reply)
    })
    normalEvent.on(ViewEvent.ViewOpen, view => {
      if (isIcon(view)) return
      this.#screens = [...this.#screens.filter(open => open !== view), view]
      this.#showIcons()
    })
    normalEvent.on(ViewEvent.ViewClose, view => {
      if (isIcon(view)) return
      this.#screens = this.#screens.filter(open => open !== view)
      this.#showIcons()
    })
    // The icons appear and disappear with their activity.
    normalEvent.on(ActivityEventDefine.OnActivityListUpdate, () => {
      for (const [type] of icons) this.#request(type)
      this.#showIcons()
    })
    normalEvent.on(ActivityEventDefine.OnActivityInfoUpdate, ({ type }) => {
      if (icons.some(([of]) => of === type)) this.#request(type)
      this.#showIcons()
    })
    normalEvent.on(ChapterEventDefine.BATTLE_STATE, (_, goesOn) => {
      this.#isFighting = goesOn
      this.#showIcons()
    })
  }

  /** Requests the targets of an activity. */
  send_24_52(type: ActivityType): void {
    netManager.send("act.act_autumn_pig_info_c2s", { act_type: serverTypeOf(type) })
  }

  /** Reports a found target. With 0, claims the reward for finding all targets. */
  send_24_53(type: ActivityType, pig_id: number): void {
    netManager.send("act.act_autumn_pig_find_c2s", { act_type: serverTypeOf(type), pig_id })
  }

  /** The targets of an activity's round, in their order. */
  targetsOf(type: ActivityType): Target[] {
    return ofRound(configMoonfestival_search.rows, type).sort((a, b) => a.rank_num - b.rank_num)
  }

  /** Whether the server has sent the state of an activity's targets. */
  isKnown(type: ActivityType): boolean {
    return this.#finds.has(type)
  }

  stateOf({ type, id }: Target): FindState {
    return this.#finds.get(type)?.states.get(id) ?? FindState.Locked
  }

  /** The target that can be found now. */
  getCurFind(type: ActivityType): Target | undefined {
    return this.targetsOf(type).find(target => this.stateOf(target) === FindState.Findable)
  }

  /** Whether all targets of the current round are found. Also true for a round without targets. */
  isAllFind(type: ActivityType): boolean {
    if (!ISN("ActivityDataCache").GetActivityInfo(type) || !this.isKnown(type)) return false
    return this.targetsOf(type).every(target => this.stateOf(target) === FindState.Found)
  }

  canClaim(type: ActivityType): boolean {
    return this.isAllFind(type) && !this.isRewarded(type)
  }

  isRewarded(type: ActivityType): boolean {
    return !!this.#finds.get(type)?.isRewarded
  }

  getFindRedNum(type: ActivityType): number {
    return isOpen(type) && (this.getCurFind(type) || this.canClaim(type)) ? 1 : 0
  }

  #request(type: ActivityType): void {
    if (isOpen(type)) this.send_24_52(type)
  }

  #changed(found?: Messages["act.act_autumn_pig_find_s2c"]): void {
    normalEvent.emit(OnActivityFindUpdate, found)
    this.#showIcons()
  }

  /** Whether no other window covers a screen. Pages of a panel also report that they open, but cover nothing. */
  #isOnTop(screen: string): boolean {
    const at = this.#screens.indexOf(screen)
    // Only windows are known by `getView`.
    return at >= 0 && !this.#screens.slice(at + 1).some(view => uiMgr.getView(view as ViewName))
  }

  #showIcons(): void {
    const wanted = new Map<ViewName, number>()
    for (const [type, icon] of icons) {
      const target = isOpen(type) ? this.getCurFind(type) : undefined
      if (target && !this.#isFighting && this.#isOnTop(target.system_view)) wanted.set(icon, target.id)
    }
    for (const icon of new Set(icons.map(([, icon]) => icon))) {
      const target = wanted.get(icon)
      if (target === this.#shown.get(icon)) continue
      if (target) {
        this.#shown.set(icon, target)
        uiMgr.openView(icon, target)
      } else {
        this.#shown.delete(icon)
        // `uiMgr.close` refuses to close it while the screen below is closing.
        uiMgr.getView(icon)?.close()
      }
    }
  }
}

function isIcon(view: string): boolean {
  return icons.some(([, icon]) => icon === view)
}

/** The server knows the moon festival's targets as type 0. */
function serverTypeOf(type: ActivityType): ActivityType | 0 {
  return type === ActivityType.AutumnFind ? 0 : type
}
