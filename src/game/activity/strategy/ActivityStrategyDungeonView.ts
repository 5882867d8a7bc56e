/*
 * Shows the event's chapters and starts a fight in the chosen one. The view decides which chapters
 * to list from the day of the event and the next chapter to win, and each row works out its own
 * look from that same next chapter. A timer lists the chapters again when the day changes while
 * the view is open.
 */
import { Texts } from "../../../../build/generated/texts"
import { ChapterType } from "../../../battle/enums"
import { ActivityType } from "../../../config/contract/activities"
import { textWith } from "../../../core/util/textWith"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { ItemSlots } from "../../shared/widgets/ItemSlots"
import { eventDay } from "../common/eventDay"
import { runIfOpen } from "../common/gate"
import { nextChapter, type StrategyChapter, sortChapters } from "./chapters"

class ChapterItem extends ListItem<StrategyChapter | null, ActivityStrategyDungeonView> {
  #rewards!: ItemSlots

  override onInit(): void {
    const row = this.need("plan/rewards")
    this.#rewards = new ItemSlots(this.view, row)
    // `data` is null in the last row, which starts no fight.
    this.onClick("plan/btnGo", () => this.data && this.view.fight(this.data.id))
    // The lock takes the taps that would otherwise hit the button below it.
    this.onClick("plan/lock", () => {})
  }

  /** The last row has no chapter. It says that more will come. */
  override onRender(chapter: StrategyChapter | null): void {
    const next = nextChapter()
    this.need("more").active = !chapter
    this.need("more/txtMore", Label).text = GetLanguage(Texts.MorePlansComeTomorrow)
    this.need("plan").active = !!chapter
    if (!chapter) return
    // Assumes that chapter ids are consecutive. The first chapter has none before it and gets an
    // empty name.
    const before = configStrategy_activity_chapter.getDataByKey(chapter.id - 1)?.name ?? ""
    this.need("plan/txtName", Label).text = chapter.name
    this.#rewards.show(chapter.reward)
    // The id relative to the next chapter decides the look. If the next is 3, chapter 2 has the
    // tick, 3 has an active button, and 4 has a grey button under the lock.
    this.need("plan/imgDone").active = chapter.id < next
    this.need("plan/btnGo").active = chapter.id >= next
    this.need("plan/btnGo", Button).grey = chapter.id > next
    // Just the next chapter can carry the dot, and it goes once today's dot has been looked at.
    this.need("plan/btnGo/red").active = chapter.id === next && ISN("ActivityStrategyDataCache").GetDungeonRed() > 0
    this.need("plan/lock").active = chapter.id > next
    this.need("plan/lock/txtLock", Label).text = textWith(Texts.WinFirst, before)
  }
}

/** The list of chapters in which the event character fights. */
export class ActivityStrategyDungeonView extends BaseView {
  #list!: UIList<ChapterItem>
  /** The day of the event for which the chapters were last listed. */
  #day = 0

  override onInit(): void {
    this.#list = this.addList("scroll", ChapterItem)
  }

  override registerUpdateHandler(): void {
    // Checks once a second but rebuilds the list just when the day differs, so the rows are not
    // redrawn all the time.
    this.every(1, () => this.#day !== eventDay(ActivityType.Strategy) && this.#listChapters())
  }

  override onAfterOpen(): void {
    this.#listChapters()
    this.#list.scrollTo(0, 0)
  }

  override onBeforeClose(): void {
    // Marked on closing, so the dot stays visible while the player looks at the list.
    ISN("ActivityStrategyDataCache").setDungeonRed()
  }

  fight(chapter: number): void {
    // The event can end while the view is open, hence the check at the moment of the tap.
    runIfOpen(ActivityType.Strategy, () => {
      ISN("DungeonControl").enter(ChapterType.StrategyActivity, chapter)
      // `enter` closes all screens, but does nothing while another fight is pending.
      uiMgr.close("ActivityStrategyView")
      this.close()
    })
  }

  #listChapters(): void {
    const day = eventDay(ActivityType.Strategy)
    // Stored before the early return, so the timer does not try again each second while the day is
    // 0.
    this.#day = day
    if (!day) return
    const all = configStrategy_activity_chapter.rows
    const open = sortChapters(all, nextChapter(), day)
    // The null adds the row about more plans while some chapters are held back: 6 of 10 chapters
    // give 7 rows. Once the list is complete, the row is left out.
    this.#list.datas = open.length < all.length ? [...open, null] : open
  }
}
