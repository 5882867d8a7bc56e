import type { RankRow } from "../../../../build/generated/messages"
import { ActivityState, type ActivityType } from "../../../config/contract/activities"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import { need } from "../../../ui/view/need"
import { shortTimeLeftText } from "../common/clock"
import { RankTabsView } from "../common/RankTabsView"
import { ActivityEventDefine, type ActivityInfo } from "../framework/ActivityDefine"
import { races } from "./races"

/** The height of the countdown and the help button without a title, in the middle of the space above the podium. */
const UNTITLED_Y = 456

/** The screen of a race between players or guilds. Its prefab is a `RaceBoard`. */
export abstract class RaceView extends RankTabsView {
  declare openArgs: [race: ActivityInfo]
  override poolTime = 3000
  protected override readonly listFrom = 0
  /** The countdown and the help button, with their `y` on tabs with a title. */
  #head: readonly (readonly [Node, number])[] = []

  protected get race(): ActivityInfo {
    return this.openArgs[0]
  }

  protected override get type(): ActivityType {
    return this.race.type
  }

  override onInit(): void {
    super.onInit()
    this.#head = ["time", "btnHelp"].map(name => this.need(`content/${name}`)).map(node => [node, node.y])
    this.onClick("content/btnHelp", () => ISN("ActivityDataCache").ShowSysTips(this.type))
  }

  override registerUpdateHandler(): void {
    super.registerUpdateHandler()
    this.addEvent(ActivityEventDefine.OnActivityInfoUpdate, ({ type }) => {
      const { state } = ISN("ActivityDataCache").GetActivityInfo(this.type) ?? {}
      if (type === this.type && state !== ActivityState.Open) this.close()
    })
  }

  protected override timeLeft(): string {
    return shortTimeLeftText(this.type)
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    const { title, land } = races[this.type]!
    this.need("content/title/imgTitle/txtTitle", Label).text = GetLanguage(title)
    this.loadIcon(this.need("content/land", Sprite), "festival", `poster_${land}`)
  }

  protected override turnTo(tab: number): void {
    super.turnTo(tab)
    const isTitled = this.need("content/title").active
    for (const [node, y] of this.#head) node.y = isTitled ? y : UNTITLED_Y
  }

  protected override showPodiumExtras(place: Node, row?: RankRow): void {
    if (!row) need(place, "score", Label).text = this.scoreText(0)
  }
}
