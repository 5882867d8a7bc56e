import type { Node } from "../../../../engine/Node"
import { BubbleView } from "../../../../ui/view/BubbleView"
import { ArtifactDataCache } from "../ArtifactDataCache"
import { ArtifactEvent } from "../ArtifactDefine"
import { GemActions } from "./GemActions"
import { GemCard } from "./GemCard"

/** Heights of the bubble. */
const [PLAIN, WITH_BUTTONS] = [546, 626]

/** Shows the details of a gem beside the tapped node. */
export class ArtifactInfoTipsView extends BubbleView {
  /** `buttons` 1: shows the buttons that wear, upgrade and share the gem. */
  declare openArgs: [gem: number, anchor: Node, buttons?: number]
  #card!: GemCard
  #actions!: GemActions

  override onInit(): void {
    this.#card = new GemCard(this, this.need("view/imgBg/card"))
    this.#actions = new GemActions(this, this.need("view/imgBg/buttons"), () => this.close())
  }

  override registerUpdateHandler(): void {
    this.addEvent(ArtifactEvent.TYPE_ARTIFACT_GEM_INFO_UPDATE, () => this.#card.showLock())
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    const [id, anchor, buttons = 0] = this.openArgs
    const gem = IS(ArtifactDataCache).getStoneInfoByID(id)
    this.need("view").active = !!gem
    if (!gem) return
    this.#card.show(gem)
    this.#actions.show(gem)
    this.need("view/imgBg/buttons").active = buttons !== 0
    this.pointAt(anchor, buttons ? WITH_BUTTONS : PLAIN)
  }
}
