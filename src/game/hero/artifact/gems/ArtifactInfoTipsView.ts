import type { Node } from "../../../../engine/Node"
import { BubbleView } from "../../../../ui/view/BubbleView"
import { placeBubble } from "../../../../ui/view/placeBubble"
import { ArtifactEvent } from "../ArtifactDefine"
import { GemActions } from "./GemActions"
import { GemCard } from "./GemCard"

/** Height of the bubble without buttons. */
const PLAIN = 556
/** Height of the bubble with buttons. */
const WITH_BUTTONS = 646
/** Horizontal distance of the bubble's centre from the gem, towards the middle of the screen. */
const ASIDE = 100
/** The highest x of the bubble's right edge, 12 units inside the screen. */
const RIGHT_EDGE = 348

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
    const gem = ISN("ArtifactDataCache").getStoneInfoByID(id)
    this.need("view").active = !!gem
    if (!gem) return
    this.#card.show(gem)
    this.#actions.show(gem)
    this.need("view/imgBg/buttons").active = buttons !== 0
    this.pointAt(anchor, buttons ? WITH_BUTTONS : PLAIN, placeBesideGem)
  }
}

const placeBesideGem: typeof placeBubble = (at, anchor, bubble) => {
  const isLeft = at.x < 0
  const x = isLeft ? at.x + ASIDE : Math.min(at.x - ASIDE, RIGHT_EDGE - bubble.width / 2)
  return { ...placeBubble(at, anchor, bubble), x, turnY: isLeft }
}
