import { printLogErr, printLogException } from "../../../../base/log"
import { ErrorId } from "../../../../config/contract/errors"
import type { Component, ComponentClass } from "../../../../engine/Component"
import { Label } from "../../../../engine/components/Label"
import type { Node } from "../../../../engine/Node"
import type { LoadResult } from "../../../../ui/res/ResourceMgr"
import { showError } from "../../../../ui/text/showError"
import { need } from "../../../../ui/view/need"
import type { ChatMessage } from "../ChatDefine"
import type { ChatContentView } from "../content/ChatContentView"
import type { ChatMessageItem } from "../content/ChatMessageItem"
import type { ShareCard } from "./ChatShareCardDefine"
import { FOLDER } from "./cardSlots"

type Link = ChatMessage["links"][number]

/**
 * Base class of the cards that messages show instead of text. Each row of the list has one object per card type. The
 * node of a card is created when it is first shown, and waits in the screen's pool while the row shows something else.
 * Subclasses listen for taps in `onInit` and show a message in `fill`.
 */
export abstract class ChatShareMessageView {
  m_height: number
  view!: ChatContentView
  /** The card's node while it is in the row, otherwise null. */
  childNode: Node | null = null
  /** The node's key in the pool. 0 until the node is created. */
  cacheIdx = 0
  isInit = false
  onLoadViewSuccess: ((result: LoadResult<"prefab">) => void) | null = null
  readonly url: string
  /** Logged if the message has no link. */
  protected readonly noLinkError: string = "分享链接为空"
  #holdsPrefab = false

  constructor(
    readonly parent: ChatMessageItem,
    /** The node of the row that holds the card. */
    readonly item: Node,
    readonly shareInfo: ShareCard,
    /** Only measures the height of texts, on a hidden node of the screen. */
    readonly isTempItem = false,
  ) {
    this.m_height = item.height
    this.url = `${FOLDER}/${shareInfo.goName}`
  }

  /** Runs once after the node was created. Override it to listen for taps. */
  protected onInit(): void {}
  /** Shows a message. */
  protected fill(_link: Link, _message: ChatMessage): void {}
  /** Runs when the card is hidden. Override it to remove models and timers. */
  protected onHide(): void {}

  get height(): number {
    return this.m_height
  }

  get isLoading(): boolean {
    return !!this.onLoadViewSuccess
  }

  get poolInfo(): ChatMessage {
    return this.parent.poolInfo!
  }

  /** The first link of the message. Cards don't use the others. */
  protected get link(): Link | undefined {
    return this.poolInfo.links[0]
  }

  SetActive(on: boolean): void {
    if (on) {
      this.item.active = true
      this.Refresh()
    } else if (this.isLoading || (this.childNode && this.item.active)) {
      this.onHide()
      if (this.isLoading) this.#cancelLoad()
      else if (!this.shareInfo.notRecycle && this.cacheIdx) {
        this.view.InsertShareItemPool(this.cacheIdx, this.childNode!)
        this.childNode = null
      }
      this.item.active = false
    }
  }

  Refresh(): void {
    this.view = this.parent.view
    this.#cancelLoad()
    if (!this.isInit) {
      if (this.#isMeasuring) this.#takeMeasuringNode()
      else this.#load()
      return
    }
    if (!this.childNode && !this.#isMeasuring) this.#takeFromPool()
    if (this.childNode?.isValid) this.#fill()
  }

  InitNode(node: Node): void {
    this.childNode = node
    this.onInit()
    this.isInit = true
    this.Refresh()
  }

  /** Runs when the row shows another message, or none. */
  reset(): void {
    this.SetActive(false)
  }

  destroy(): void {
    this.SetActive(false)
    if (this.#holdsPrefab) resourceMgr.releaseResRef(this.url)
    this.#holdsPrefab = false
  }

  // For subclasses

  protected need(path: string): Node
  protected need<T extends Component>(path: string, type: ComponentClass<T>): T
  protected need(path: string, type?: ComponentClass): Node | Component {
    return need(this.childNode!, path, type)
  }

  protected write(path: string, text: string | number): void {
    this.need(path, Label).text = String(text)
  }

  /** Listens for taps on a node of the card, or on the whole card if the path is "". */
  protected onClick(path: string, handler: () => void): void {
    this.view.onClick(path ? this.need(path) : this.childNode!, handler)
  }

  /**
   * Shows an error and returns true if the actions of cards are disabled. With `startsFight` also on maps with their own
   * scene, where no fight can start.
   */
  protected refuseIfBlocked(startsFight = false): boolean {
    if (!this.view.is_Block && !(startsFight && battleMain.isHalted)) return false
    showError(ErrorId.NotNow)
    return true
  }

  get #isMeasuring(): boolean {
    return this.isTempItem && !!this.shareInfo.isPreCalc
  }

  #fill(): void {
    const { poolInfo, link } = this
    const { margin } = this.shareInfo
    if (margin !== undefined) {
      const { SetAlign, widgeAlign } = this.parent
      const { left, right } = typeof margin === "number" ? { left: margin, right: margin } : margin
      if (poolInfo.is_my) SetAlign(this.item, widgeAlign.right, right)
      else SetAlign(this.item, widgeAlign.left, left)
    }
    if (!link) {
      printLogErr(this.noLinkError, this.shareInfo.goName)
      return
    }
    try {
      this.fill(link, poolInfo)
    } catch (error) {
      // Other players sent the data. The rest of the row must be shown even if the data is invalid.
      printLogException(error, this.shareInfo.goName)
    }
  }

  #load(): void {
    const onLoaded = ({ item }: LoadResult<"prefab">) => {
      this.onLoadViewSuccess = null
      this.item.removeAllChildren()
      if (!item) return
      this.#holdsPrefab = true
      this.cacheIdx = ++this.view.cacheShareNum
      const node = nodeInstantiate.instantiate(item.asset)
      this.item.addChild(node)
      this.InitNode(node)
    }
    this.onLoadViewSuccess = onLoaded
    resourceMgr.loadRes(this.url, "prefab", onLoaded)
  }

  #cancelLoad(): void {
    if (this.onLoadViewSuccess) resourceMgr.cancelLoadRes(this.url, this.onLoadViewSuccess)
    this.onLoadViewSuccess = null
  }

  #takeMeasuringNode(): void {
    const node = this.view.GetPreShareCalcItem(this.shareInfo.goName)
    if (node) this.InitNode(node)
    else printLogErr("找不到预计算高度的item，需要将item挂在preShareCalcHeightItem节点下")
  }

  #takeFromPool(): void {
    const node = this.shareInfo.notRecycle ? null : this.view.GetShareItemPool(this.cacheIdx)
    if (!node?.isValid) return
    this.item.addChild(node)
    node.setPosition(0, 0)
    this.childNode = node
  }
}
