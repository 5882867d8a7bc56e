/*
 * Shows the den's chests and fight records from `GuildWarDataCache`, and sends claims through
 * `GuildWarControl`. A claim changes nothing in the view itself: the server's update goes into the
 * cache, whose event makes the view draw everything again. Because drawing reads the cache afresh,
 * the same method serves for opening and for updates.
 */
import type { SoloBoxRecord } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { format } from "../../../../base/format"
import { Chest } from "../../../../config/contract/hunt"
import { StringUtil } from "../../../../core/util/StringUtil"
import { textWith } from "../../../../core/util/textWith"
import { Button } from "../../../../engine/components/Button"
import { Label } from "../../../../engine/components/Label"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { GuildBossEventDefine } from "../GuildBossDefine"

/**
 * Pairs the name of a card in the prefab with its key in `boxInfo`. `as const` keeps the pairs as
 * tuples, so that destructuring gives a name and a `Chest` instead of a union of both.
 */
const chests = [
  ["golden", Chest.Golden],
  ["plain", Chest.Plain],
] as const

/** Space above and below the text of a record. */
const MARGIN = 28

/** The place of a chest's button beside the number of opened chests. Without that, the button is in the middle. */
const BESIDE_COUNT = 51

class RecordRow extends ListItem<SoloBoxRecord> {
  override adaptiveSize = true

  override onRender({ name, hurt, box_info }: SoloBoxRecord): void {
    // A chest type that the fight didn't bring has no entry in `box_info` and counts as 0.
    const count = (chest: Chest) => box_info.find(({ k }) => k === chest)?.v ?? 0
    const label = this.need("txtRecord", Label)
    label.text = textWith(
      Texts.HuntResult,
      name,
      StringUtil.GetNumString(hurt),
      count(Chest.Plain),
      count(Chest.Golden),
    )
    // Must follow the new text, since the label's height depends on how the text wraps. A label of
    // 56 gives a row of 84.
    this.node.height = label.node.height + MARGIN
  }
}

/** Lists the fights in the den, and the chests that they brought for all members. */
export class SingleBoxView extends BaseView {
  override poolTime = 3000
  readonly #data = ISN("GuildWarDataCache")
  #records!: UIList<RecordRow>

  override onInit(): void {
    this.#records = this.addList("records/scroll", RecordRow)
    for (const [name, chest] of chests)
      this.onClick(`chests/${name}/btnGet`, () => ISN("GuildWarControl").reqGetSoloBoxReward(chest))
    this.onClick("btnHelp", () =>
      ISN("MessageView").showBoxTip({
        title: GetLanguage(Texts.Rules),
        tip: GetLanguage(Texts.GuildBossBoxRules),
        btnCnt: 1,
        horizontalAlign: "left",
      }),
    )
  }

  override registerUpdateHandler(): void {
    this.addEvent(GuildBossEventDefine.TYPE_SOLO_BOX_INFO_UPDATE, this.#show)
  }

  override onAfterOpen(): void {
    this.#show()
  }

  #show(): void {
    // The cache's list is readonly, so the list widget gets its own copy.
    this.#records.datas = [...this.#data.recordList]
    this.need("records/nodeEmpty").active = !this.#data.recordList.length
    for (const [name, chest] of chests) this.#showChest(`chests/${name}`, chest)
  }

  /**
   * Fills one card. With `count` 5, `got_count` 2 and a limit of 3, it shows "X3" and "2/3". With
   * nothing left, the texts are cleared, the button turns grey and moves to the middle. A chest
   * without an entry in the cache is drawn the same way, from zeros.
   */
  #showChest(path: string, chest: Chest): void {
    const { count = 0, got_count = 0, rare_offer_name = "" } = this.#data.boxInfo.get(chest) ?? {}
    // Never below 0, so a `got_count` above `count` looks like nothing left.
    const left = Math.max(count - got_count, 0)
    const taken = format("%s/%s", got_count, this.#data.limitOf(chest))
    const finder = chest === Chest.Golden && rare_offer_name ? `${GetLanguage(Texts.FoundBy)}${rare_offer_name}` : ""
    this.need(`${path}/txtCount`, Label).text = left ? `X${left}` : ""
    this.need(`${path}/txtTaken`, Label).text = left ? taken : ""
    this.need(`${path}/txtOpened`).active = left > 0
    this.need(`${path}/txtFinder`, Label).text = left ? finder : ""
    this.need(`${path}/btnGet`, Button).grey = !left
    // 51 is the offset that matches the prefab: half the card's width, 152, minus the right margin
    // of 16 and half the button's width, 85.
    this.need(`${path}/btnGet`).x = left ? BESIDE_COUNT : 0
    // The badge needs more than the button's colour does: `canTake` also checks the right to claim
    // and the daily limit. At `got_count` 3 of 3 it is hidden, even if chests are left.
    this.need(`${path}/btnGet/red`).active = this.#data.canTake(chest)
  }
}
