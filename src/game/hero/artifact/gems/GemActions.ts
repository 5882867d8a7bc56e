/*
 * Connects the buttons below a gem to requests and windows. The constructor registers the handlers
 * once, and every `show` replaces the gem they act on and chooses the visible buttons.
 */
import type { GemInfo } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { ChatContentType, ChatLinkType } from "../../../../config/contract/chat"
import type { Node } from "../../../../engine/Node"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"

/** Handles the buttons of `GemButtons`. `done` runs after each action. */
export class GemActions {
  #gem?: GemInfo

  constructor(
    view: BaseView,
    private readonly node: Node,
    done: () => void,
  ) {
    const wear = ({ pos, id }: GemInfo) => ISN("ArtifactControl").reqGemWearInfo(pos, id)
    const actions: Readonly<Record<string, (gem: GemInfo) => void>> = {
      btnGen: ({ id }) => uiMgr.openView("ArtifactGemUpgradeView", id),
      btnShare: share,
      btnWear: wear,
      btnReplace: wear,
      // The gem id 0 empties the slot.
      btnTake: ({ pos }) => ISN("ArtifactControl").reqGemWearInfo(pos, 0),
    }
    for (const [button, act] of Object.entries(actions))
      view.onClick(need(node, button), () => {
        // The gem is read at the tap, not at registration. Before the first `show` a tap does
        // nothing, and `done` does not run either.
        if (!this.#gem) return
        act(this.#gem)
        done()
      })
  }

  show(gem: GemInfo): void {
    this.#gem = gem
    const cache = ISN("ArtifactDataCache")
    // Without an entry for the quality the limit is 0, so the gem counts as full and can be shared
    // but not polished.
    const isFull = gem.lv >= (configArtifact_gemquality.getDataByKey(gem.quality)?.max_level ?? 0)
    const worn = cache.gemIn(gem.pos)
    need(this.node, "btnGen").active = !isFull
    need(this.node, "btnShare").active = isFull
    // Exactly one of these three shows: wear for an empty slot, replace if another gem is in it,
    // take if this gem is.
    need(this.node, "btnWear").active = !worn
    need(this.node, "btnReplace").active = !!worn && worn.id !== gem.id
    need(this.node, "btnTake").active = worn?.id === gem.id
  }
}

/** Opens the chat to share a gem. Only gems at their highest level can be shared. */
function share(gem: GemInfo): void {
  const cacheData = { gemInfoStr: JSON.stringify(gem) }
  const message = {
    contentType: ChatContentType.Share,
    linkType: ChatLinkType.ArtifactGemInfo,
    cacheData,
    showString: GetLanguage(Texts.MyGem),
  }
  uiMgr.openView("ChatView", undefined, undefined, message)
}
