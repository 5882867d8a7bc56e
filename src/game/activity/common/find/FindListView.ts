/*
 * Lists an event's clues and lets the player claim the reward for finding all targets. Opening the
 * view starts the clock, requests the state from the server and draws what is known so far; each
 * `OnActivityFindUpdate` then runs `show` again. The view keeps no progress of its own: `show` and
 * the `Clue` rows read it from `EventFinds` whenever they draw.
 */
import { Texts } from "../../../../../build/generated/texts"
import { DAY } from "../../../../base/seconds"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { ActivityState, ActivityType } from "../../../../config/contract/activities"
import { FindState } from "../../../../config/contract/eventGames"
import type { Pairs } from "../../../../config/pairs"
import type { Row } from "../../../../config/Tables"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import type { ItemGrid } from "../../../shared/widgets/ItemGrid"
import { ItemSlots } from "../../../shared/widgets/ItemSlots"
import { runClock, timeLeftText, WINDOW_CLOCK } from "../clock"
import { dateIn } from "../dates"
import { OnActivityFindUpdate } from "./EventFinds"
import { markReceived } from "./markReceived"

/** The order of targets in the list. */
const order = [FindState.Findable, FindState.Locked, FindState.Found]

/** Rows of found targets are dimmed. */
const FOUND_OPACITY = 0.6

type Target = Row<"Moonfestival_search">

/** The clues to hidden targets, and the reward for finding all of them. Its prefab is a `FindWindow`. */
export abstract class FindListView extends BaseView {
  /**
   * Selects the activity for the clock, the requests, the rewards and the rules, so a subclass has
   * to set it before the view opens.
   */
  abstract readonly type: ActivityType
  clues!: UIList<Clue>
  rewards!: ItemSlots

  override onInit(): void {
    this.clues = this.addList("scroll", Clue)
    this.rewards = new ItemSlots(this, this.need("all/rewards"), slot => this.tapReward(slot))
    // The help button is optional in the prefab, so look for it before adding a handler.
    if (this.node.find("btnHelp")) this.onClick("btnHelp", () => this.showRules())
    this.onClick("all/btnGet", () => this.claim())
  }

  override registerUpdateHandler(): void {
    this.addEvent(OnActivityFindUpdate, this.show)
  }

  override onAfterOpen(): void {
    const { type } = this
    runClock(this, () => timeLeftText(type), WINDOW_CLOCK)
    ISN("EventFinds").send_24_52(type)
    this.show()
  }

  claim(): void {
    // Id 0 asks for the reward for all targets. `FindIcon` sends the id of a single target with
    // the same request.
    ISN("EventFinds").send_24_53(this.type, 0)
  }

  /**
   * While the reward can be claimed, its slots act like the claim button. Otherwise a tap explains
   * the item.
   */
  tapReward({ itemId, node }: ItemGrid): void {
    if (ISN("EventFinds").canClaim(this.type)) this.claim()
    else ISN("BagModel").OpenItemTips(itemId, node)
  }

  showRules(): void {
    ISN("ActivityDataCache").ShowSysTips(this.type)
  }

  show(): void {
    const { type } = this
    const finds = ISN("EventFinds")
    const placeOf = (target: Target) => order.indexOf(finds.stateOf(target))
    // The list stays empty until the state of this event is known.
    const targets = finds.isKnown(type) ? finds.targetsOf(type) : []
    // Findable targets have place 0, locked ones 1 and found ones 2. The sort is stable, so
    // targets in the same state keep the order of `targetsOf`.
    this.clues.datas = targets.sort((a, b) => placeOf(a) - placeOf(b))
    const rewards = this.rewards.show(rewardOf(type))
    markReceived(rewards, finds.isRewarded(type))
    for (const { node } of rewards) need(node, "canGet").active = finds.canClaim(type)
    this.need("all/btnGet").active = finds.canClaim(type)
    this.need("all/got").active = finds.isRewarded(type)
  }
}

function rewardOf(type: ActivityType): Pairs {
  if (type === ActivityType.AutumnFind) return ConfigGlobal.autumn_search_complete_reward
  // Entries are pairs of an activity type and its reward. A type without an entry gets an empty
  // reward.
  return ConfigGlobal.act_search_complete_reward.find(([of]) => of === type)?.[1] ?? []
}

class Clue extends ListItem<Target> {
  #rewards!: ItemSlots

  override onInit(): void {
    this.#rewards = new ItemSlots(this.view, this.need("rewards"))
  }

  override onRender(target: Target): void {
    const finds = ISN("EventFinds")
    const state = finds.stateOf(target)
    // This compares objects, not ids, so `getCurFind` has to return the same row object that the
    // list holds.
    const isCurrent = finds.getCurFind(target.type) === target
    // A findable target that isn't the current one keeps its clue hidden, and its row says that it
    // waits for the previous one.
    const isShown = isCurrent || state === FindState.Found
    this.node.opacity = state === FindState.Found ? FOUND_OPACITY : 1
    this.need("txtTitle", Label).text = textWith(Texts.ClueNumber, target.rank_num)
    this.need("txtClue", Label).text = isShown ? target.clue : ""
    this.need("txtWait", Label).text = isShown
      ? ""
      : state === FindState.Findable
        ? GetLanguage(Texts.ClueWaitsForPrevious)
        : textWith(Texts.ThisClueComesOn, dateOf(target))
    this.need("waits").active = !isShown
    this.need("current").active = isCurrent
    // A hidden clue gets an empty list, so its reward isn't revealed either.
    markReceived(this.#rewards.show(isShown ? target.clue_reward : []), state === FindState.Found)
    this.need("found").active = state === FindState.Found
  }
}

function dateOf({ type, open_time }: Target): string {
  const opens = ISN("ActivityDataCache").GetActivityInfo(type)?.state_time.get(ActivityState.Open)?.start_time ?? 0
  // `open_time` counts days from 1: a target with 1 comes on the opening day, one with 3 two days
  // later.
  return TimeUtil.formatDate(dateIn("server", opens + (open_time - 1) * DAY), "MM.dd")
}
