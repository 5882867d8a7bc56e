import type { ShotChapter } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { ItemSlots } from "../../shared/widgets/ItemSlots"
import { AutumnShotEvent } from "./AutumnDefine"

/** What the chapters behind the player have brought. */
export class ActivityAutumnRewardHistoryView extends BaseView {
  #list!: UIList<ChapterRow>

  override onInit(): void {
    this.#list = this.addUIList(this.need("chapters/scroll", ScrollView), ChapterRow)
  }

  override registerUpdateHandler(): void {
    this.addEvent(AutumnShotEvent.OnAutumnShotHistoryBack, chapters => {
      this.#list.datas = [...chapters]
      this.need("chapters/nodeEmpty").active = !chapters.length
    })
  }

  override onAfterOpen(): void {
    netManager.send("act.act_autumn_angry_bird_history_c2s", {})
  }
}

class ChapterRow extends ListItem<ShotChapter> {
  #rewards!: ItemSlots

  override onInit(): void {
    this.#rewards = new ItemSlots(this.view, this.need("rewards"))
  }

  override onRender({ id, reward_list }: ShotChapter): void {
    this.need("txtChapter", Label).text = format(GetLanguage(Texts.RoundNumber), id)
    this.#rewards.show(reward_list.map(({ gtid, num }) => [gtid, num]))
  }
}
