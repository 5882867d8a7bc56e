/*
 * Shows the riddles as tabs and the selected one with its answers and prizes. `AutumnRiddles`
 * holds the state from the server, while `riddle` and `#answer` hold what the player has selected
 * here. Tapping a tab or an answer changes that selection and calls `#show`, which redraws
 * everything from both sources. Confirming sends the answer, and the window changes when the
 * update event reports the new state.
 */
import { Texts } from "../../../../build/generated/texts"
import { DAY } from "../../../base/seconds"
import { ActivityState, ActivityType } from "../../../config/contract/activities"
import { RiddleState } from "../../../config/contract/eventGames"
import type { Row } from "../../../config/Tables"
import { MulLanguageUtil } from "../../../core/util/MulLanguageUtil"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { confirm } from "../../shared/message/confirm"
import { showRules } from "../../shared/message/showRules"
import { ItemSlots } from "../../shared/widgets/ItemSlots"
import { runClock, timeLeftText, WINDOW_CLOCK } from "../common/clock"
import { markReceived } from "../common/find/markReceived"
import { OnAutumnRiddlesUpdate } from "./AutumnRiddles"

/**
 * Has to match the number of answer nodes in the prefab. A riddle with fewer answers leaves the
 * remaining nodes hidden.
 */
const ANSWERS = 4
/** Colour of the paper of locked riddles. */
const DULL = 0xe2d8c6
/**
 * Set for riddles that aren't locked, so a dull paper gets its normal colour back when its riddle
 * opens.
 */
const WHITE = 0xffffff
/** The opacity of the numbers of locked riddles. */
const PALE = 0.4

type RiddleRow = Row<"Moonfestival_riddle">

/** The tab of a riddle. */
class RiddleTab extends ListItem<RiddleRow, ActivityAutumnRiddlesView> {
  /**
   * The red mark means that the riddle is open and still unanswered. Locked riddles get a padlock,
   * dull paper and a pale number instead.
   */
  override onRender({ id, rank_num }: RiddleRow): void {
    const state = stateOf(id)
    const isLocked = state === RiddleState.Locked
    showNumber(this.view, this.need("number"), rank_num, isLocked)
    this.need("paper", Sprite).color = isLocked ? DULL : WHITE
    this.need("selected").active = id === this.view.riddle?.id
    this.need("lock").active = isLocked
    this.need("red").active = state === RiddleState.Open
  }

  /**
   * Locked riddles are passed on too, as `choose` answers them with a tip.
   */
  override onTap(): void {
    this.view.choose(this.data)
  }
}

/** The riddles of the moon festival. Each can be answered once. The right answer brings an additional reward. */
export class ActivityAutumnRiddlesView extends BaseView {
  /**
   * Public because the tabs compare their own riddle with it to show the selection.
   */
  riddle?: RiddleRow
  /** The id of the selected answer, or 0. */
  #answer = 0
  #tabs!: UIList<RiddleTab>
  #rightReward!: ItemSlots
  #joinRewards!: ItemSlots

  override onInit(): void {
    this.#tabs = this.addList("slips", RiddleTab)
    this.#rightReward = new ItemSlots(this, this.need("prizes/right/rewards"))
    this.#joinRewards = new ItemSlots(this, this.need("prizes/any/rewards"))
    for (let i = 0; i < ANSWERS; i++) this.onClick(`answers/answer${i}`, () => this.#pick(i))
    this.onClick("btnAnswer", () => this.#confirm())
    this.onClick("btnHelp", () => showRules(Texts.RiddleRules))
  }

  override registerUpdateHandler(): void {
    this.addEvent(OnAutumnRiddlesUpdate, this.#show)
  }

  /**
   * Asks for fresh states but draws at once with those already known, and the reply redraws
   * through the event. The first riddle in display order is selected without a check of its state.
   */
  override onAfterOpen(): void {
    runClock(this, () => timeLeftText(ActivityType.AutumnRiddles), WINDOW_CLOCK)
    ISN("AutumnRiddles").send_24_50()
    this.riddle = ISN("AutumnRiddles").rows[0]
    this.#answer = 0
    this.#show()
  }

  /** Selects a riddle. For a locked one, shows when it opens. */
  choose(row: RiddleRow): void {
    if (stateOf(row.id) !== RiddleState.Locked) {
      // Tapping the same riddle again keeps the picked answer. Another riddle clears it, or
      // `#confirm` could send the old answer's id with the new riddle.
      if (row !== this.riddle) this.#answer = 0
      this.riddle = row
      this.#show()
      return
    }
    const opens = ISN("ActivityDataCache")
      .GetActivityInfo(ActivityType.AutumnRiddles)
      ?.state_time.get(ActivityState.Open)?.start_time
    // `open_time` counts days from the start of the activity's open state. With `open_time` 3 and
    // 1.5 days gone, 1.5 days are left, `Math.ceil` makes 2 of them and the tip gets 1.
    const left = (opens ?? 0) + row.open_time * DAY - TimeUtil.serverTime
    tip(Texts.DaysUntilThisOpens, Math.ceil(left / DAY) - 1)
  }

  #show(): void {
    // Assigned on each redraw, since the tabs also depend on the selection and on the states. This
    // happens even if there is no riddle to show below.
    this.#tabs.datas = ISN("AutumnRiddles").rows
    const { riddle } = this
    if (!riddle) return
    const record = ISN("AutumnRiddles").get(riddle.id)
    // Without a record both flags are false, and the riddle is drawn as unanswered.
    const isAnswered = record?.state === RiddleState.Answered
    const isRight = record?.answer === riddle.right_answer
    showNumber(this, this.need("sheet/number"), riddle.rank_num)
    this.need("sheet/txtSubject", Label).text = riddle.subject
    this.need("sheet/txtDetail", Label).text = riddle.subject_detail
    for (let i = 0; i < ANSWERS; i++) {
      const node = this.need(`answers/answer${i}`)
      // A missing answer gets the id 0, which equals an empty `#answer` and so counts as chosen.
      // That has no visible effect, because its empty text hides the node.
      const [id = 0, text = ""] = riddle.answer[i] ?? []
      node.active = !!text
      // Once answered, the server's record decides which answer is marked, and the local pick no
      // longer matters.
      const isChosen = id === (isAnswered ? record.answer : this.#answer)
      need(node, "txtAnswer", Label).text = answerText(text)
      need(node, "chosen").active = isChosen && !isAnswered
      need(node, "right").active = isChosen && isAnswered && isRight
      need(node, "wrong").active = isChosen && isAnswered && !isRight
    }
    // Only the first entry of the reward for the right answer is shown. It is marked as received
    // after a right answer, whereas the reward for taking part is marked after any answer.
    markReceived(this.#rightReward.show(riddle.right_reward.slice(0, 1)), isAnswered && isRight)
    markReceived(this.#joinRewards.show(riddle.join_reward), isAnswered)
    const right = riddle.answer.find(([id]) => id === riddle.right_answer)?.[1] ?? ""
    this.need("txtRight", Label).text = isAnswered ? textWith(Texts.TheAnswerIs, answerText(right)) : ""
    this.need("btnAnswer").active = !isAnswered
  }

  #pick(index: number): void {
    // An answered riddle can't be picked from again.
    if (!this.riddle || stateOf(this.riddle.id) === RiddleState.Answered) return
    this.#answer = this.riddle.answer[index]?.[0] ?? 0
    this.#show()
  }

  #confirm(): void {
    // Both ids are fixed before the question opens, so the request carries what was selected when
    // the button was pressed. Without a riddle the answer is 0 as well, and the tip appears.
    const [riddle, answer] = [this.riddle?.id ?? 0, this.#answer]
    if (!answer) tip(Texts.ChooseAnAnswerFirst)
    else if (stateOf(riddle) === RiddleState.Open)
      confirm(GetLanguage(Texts.OnlyOneTry), () => ISN("AutumnRiddles").send_24_51(riddle, answer))
  }
}

/**
 * A riddle without a record counts as locked, which is the case for all of them until the first
 * states arrive.
 */
function stateOf(riddle: number): RiddleState {
  return ISN("AutumnRiddles").get(riddle)?.state ?? RiddleState.Locked
}

/** Shows a riddle's number: the digits of its tens and ones. The picture of the digit 0 stands for ten. */
function showNumber(view: BaseView, node: Node, number: number, isLocked = false): void {
  // For 7 the tens are hidden and `title_7` is shown. For 10 the first digit shows `title_0` and
  // the second is hidden. For 12 they show `title_0` and `title_2`.
  const [tens, ones] = [Math.floor(number / 10), number % 10]
  for (const [i, digit] of [tens === 1 ? 0 : tens, ones].entries()) {
    const picture = need(node, `digit${i}`, Sprite)
    // Tests the real tens rather than `digit`, because a `digit` of 0 in first place can mean ten,
    // which must be visible.
    picture.node.active = (i ? ones : tens) > 0
    picture.node.opacity = isLocked ? PALE : 1
    if (picture.node.active) view.loadIcon(picture, "autumn_riddles", `title_${digit}`)
  }
}

/** Returns the text of an answer. A number is the id of a text, or the answer itself if there is no such text. */
function answerText(answer: number | string): string {
  return typeof answer === "number" ? (MulLanguageUtil.GetconfigLanguage_Text(answer)?.text ?? String(answer)) : answer
}
