/*
 * Shows a window of rows from an endless-looking mine and turns taps into requests. The state
 * lives in the mine's control: this view adds the current baseline to a row on screen to get the
 * real row, sends a request, and redraws the whole window when the update event arrives. A reward
 * event then either lets ore fly from the last broken block or opens the list of gains. Automatic
 * digging is a repeating timer that sends requests on the same path.
 */
import type { KV, Reward } from "../../../build/generated/messages"
import { format } from "../../base/format"
import { ConfigGlobal } from "../../config/ConfigGlobal"
import { StringUtil } from "../../core/StringUtil"
import { TimeUtil } from "../../core/TimeUtil"
import { Clip } from "../../engine/Clip"
import { Label } from "../../engine/Label"
import type { Node } from "../../engine/Node"
import { Sprite } from "../../engine/Sprite"
import { BaseView } from "../../ui/view/BaseView"
import { need } from "../../ui/view/need"
import { flyTo } from "../../ui/widgets/flyTo"
import { GainBuff } from "../../ui/widgets/GainBuff"
import { ResItems } from "../../ui/widgets/ResItems"
import { BagEventDefine } from "../bag/BagDefine"
import { GainBuffEventDefine, GainBuffItemId, GainBuffType } from "../gainBuff/GainBuffDefine"
import { MysteryControl } from "./MysteryControl"
import { blockId, MysteryEventDefine, mine_colomn_count, mine_row_count, tools } from "./MysteryDefine"

/** The privilege that lets the mine be dug by itself. */
const AUTO_MINE = 9
/**
 * Passed to the ad model when automatic digging is not yet unlocked.
 */
const AUTO_FILM = 25
/** Seconds between two blocks when it digs by itself. */
const PACE = 0.55
/**
 * The argument sent with each automatic dig.
 */
const STRAIGHT_DOWN = 1

/** Soil, stone and rock, by the hits they take; darker where nothing leads to them yet. */
const papers = [
  ["", "C99A68", "A08A80", "7D7186"],
  ["", "A57C54", "806C64", "5F566A"],
] as const
/**
 * Played on each changed block that is still on screen.
 */
const DUST = "prefab/ui-effect/Qx_tx_wakuang"

/** The mine: dig from hollow to hollow, ever deeper. */
export class MineView extends BaseView {
  override fullScreen = true
  readonly #mine = IS(MysteryControl)
  /**
   * Index into `tools`, used for taps only; automatic digging takes the first tool whatever is
   * chosen here.
   */
  #tool = 0
  /**
   * The handle of the running timer and also the flag for it: 0 means that automatic digging is
   * off.
   */
  #autoTimer = 0
  /** In the scene: where something broke last. */
  #lastPlace = { x: 0, y: 0 }
  #ore!: ResItems
  #buff!: GainBuff

  override onInit(): void {
    this.#ore = new ResItems(this)
    this.#ore.init([ConfigGlobal.mine_ore])
    this.#buff = new GainBuff(this.need("buff"), this, GainBuffType.MineBuff, GainBuffItemId[GainBuffType.MineBuff])
    // Handlers are tied to places on screen, not to blocks of the mine. The baseline is added at
    // the tap, so they stay right as the mine moves on.
    this.#each((row, column, node) => this.onClick(node, () => this.#tap(row, column)))
    for (const [i, { goods }] of tools.entries()) {
      this.onClick(`tool${i}`, () => this.#choose(i))
      const row = configGoods.getDataByKey(goods)
      this.loadIcon(this.need(`tool${i}/imgIcon`, Sprite), row?.icon_group ?? "", row?.icon ?? "")
    }
    this.onClick("btnAuto", () => (this.#autoTimer ? this.#endAuto() : this.#beginAuto()))
    this.onClick("btnHelp", () => uiMgr.openView("CommonScrollTipsView", helpText()))
    this.onClick("btnClose", () => this.close())
  }

  override registerUpdateHandler(): void {
    this.addEvent(MysteryEventDefine.MINE_UPDATE, this.#onDug)
    this.addEvent(MysteryEventDefine.MINE_REWARD, this.#onReward)
    this.addEvent(BagEventDefine.GOODS_LIST_UPDATE, this.#showCounts)
    this.addEvent(GainBuffEventDefine.GAINBUFF_INFO_UPDATE, () => this.#buff.update())
  }

  /**
   * The second-by-second refresh is also called directly, so the time and the buff are right
   * before the timer's first tick.
   */
  override onAfterOpen(): void {
    audioMgr.playSound("common_jiemian")
    this.addTimer(1, -1, () => this.#everySecond())
    this.#choose(this.#tool)
    this.#showCounts()
    this.#everySecond()
    this.#showAll()
  }

  /**
   * Clears the flag, so that the next tap on the button begins digging instead of trying to end
   * it.
   */
  override onBeforeClose(): void {
    this.#autoTimer = 0
  }

  // Digging

  #choose(index: number): void {
    this.#tool = index
    for (const i of tools.keys()) this.need(`tool${i}/chosen`).active = i === index
  }

  /**
   * A tap collects loot, digs, or explains why it can't. With a baseline of 40, a tap on shown row
   * 3 concerns row 43.
   */
  #tap(shownRow: number, column: number): void {
    const row = this.#mine.baseline + shownRow
    const id = blockId(row, column)
    // Comes before the strength check, which returns early for a hollow and would leave loot lying
    // there out of reach.
    if (this.#mine.hasLoot(row, column)) {
      this.#mine.reqReward(id)
      return
    }
    if (!this.#mine.strengthOf(row, column)) return
    const { goods, film } = tools[this.#tool]!
    // Reachability is checked before the stock, so nobody is sent to an ad or to the item's
    // sources for a block that can't be dug yet.
    if (!this.#mine.isReachable(row, column)) tip(910000101)
    else if (countOf(goods) > 0) this.#mine.reqUse(goods, id)
    else if (ISN("AdModel")) ISN("AdModel")!.tryWatchAd(film)
    else uiMgr.openView("ItemGetWayView", goods)
  }

  /**
   * Needs either the privilege or enough depth, and then a minimum stock of the first tool. The
   * minimum counts only at the start: once running, it goes on until the stock is 0.
   */
  #beginAuto(): void {
    const isFree = (ISN("PrivilegeDataCache")?.getPrivilegeCardValue(AUTO_MINE) ?? 0) > 0
    if (!isFree && this.#mine.baseline < ConfigGlobal.mine_auto_open) {
      if (ISN("AdModel")) ISN("AdModel")!.tryWatchAd(AUTO_FILM)
      else ISN("MessageView").showFlyTip(format(GetLanguage(910000102), ConfigGlobal.mine_auto_open))
      return
    }
    if (countOf(tools[0].goods) < ConfigGlobal.mine_auto_min_num) {
      ISN("MessageView").showFlyTip(format(GetLanguage(910000103), ConfigGlobal.mine_auto_min_num))
      return
    }
    this.#autoTimer = this.addTimer(PACE, -1, () => {
      if (countOf(tools[0].goods) > 0) this.#mine.reqAuto(STRAIGHT_DOWN)
      else this.#endAuto()
    })
  }

  #endAuto(): void {
    this.removeTimer(this.#autoTimer)
    this.#autoTimer = 0
  }

  /**
   * Keys hold the row times 100 plus the column. With a baseline of 40, key 4302 is row 43, column
   * 2, and so the node `block3_2`. This works only while columns stay below 100.
   */
  #onDug(changed?: readonly KV[]): void {
    for (const { k } of changed ?? []) {
      const node = this.findChild(`mine/blocks/block${Math.floor(k / 100) - this.#mine.baseline}_${k % 100}`)
      // A changed block may lie outside the shown rows, for instance above the baseline; it then
      // gets no effect.
      if (!node) continue
      need(node, "", Clip).play()
      this.addUIEffect(DUST, node, 0.8, undefined, 0.42)
      // Kept for the reward, whose event carries no place. With several changed blocks the last
      // one found wins.
      this.#lastPlace = node.toWorld({ x: 0, y: 0 })
    }
    // An update without a list of changes redraws in silence.
    if (changed) audioMgr.playSound("wakuang")
    this.#showAll()
  }

  #onReward(rewards: readonly Reward[]): void {
    // One ore among the rewards is enough to choose the flight, and then the list of gains does
    // not open.
    if (rewards.some(({ gtid }) => gtid === ConfigGlobal.mine_ore))
      flyTo(this, "ui/module/common/FlyOre", this.#lastPlace, this.need("resRoot"), { count: 3 })
    else uiMgr.openView("GoodsGetView", rewards)
  }

  // What it shows

  #each(action: (row: number, column: number, node: Node) => void): void {
    for (let row = 0; row < mine_row_count; row++)
      for (let column = 0; column < mine_colomn_count; column++)
        action(row, column, this.need(`mine/blocks/block${row}_${column}`))
  }

  #showAll(): void {
    this.need("txtDepth", Label).text = `${this.#mine.baseline} m`
    this.#each((row, column, node) => this.#showBlock(this.#mine.baseline + row, column, node, row))
  }

  /**
   * Takes both row numbers: `row` asks the mine, `shownRow` tells whether a row below is still on
   * screen, because a bridge must not hang over the lower edge.
   */
  #showBlock(row: number, column: number, node: Node, shownRow: number): void {
    const mine = this.#mine
    const kind = mine.kindOf(row, column)
    const isSolid = mine.strengthOf(row, column) > 0
    const paper = this.#paperOf(row, column)
    const parts = {
      body: !!paper,
      right: !!paper && column + 1 < mine_colomn_count && this.#paperOf(row, column + 1) === paper,
      down: !!paper && shownRow + 1 < mine_row_count && this.#paperOf(row + 1, column) === paper,
    }
    // Fills the spot where four blocks meet, so all four must have the same colour.
    const corner = parts.right && parts.down && this.#paperOf(row + 1, column + 1) === paper
    for (const [name, isShown] of Object.entries({ ...parts, corner })) {
      const sprite = need(node, name, Sprite)
      sprite.node.active = isShown
      // The body and its bridges use the same colour, which makes neighbours look like one piece.
      if (isShown) sprite.picture = `kit/plain-${name === "body" ? 22 : 2}/${paper}`
    }
    // `hits` may still hold a block that is gone, so the strength is checked too.
    need(node, "cracks").active = isSolid && mine.hits.has(blockId(row, column))
    const loot = need(node, "loot", Sprite)
    // Loot shows through a solid block and stays in the hollow until it is collected. Without a
    // kind or an icon nothing shows.
    loot.node.active = !!kind?.icon && (isSolid || mine.hasLoot(row, column))
    if (loot.node.active) this.loadIcon(loot, "icon_item", kind!.icon)
  }

  /** Blocks of one colour grow together; a hollow has none. */
  #paperOf(row: number, column: number): string {
    // The empty string stands for no colour. It also keeps two hollows from being joined, since
    // callers test it before comparing.
    const mine = this.#mine
    if (!mine.strengthOf(row, column)) return ""
    const shades = papers[mine.isReachable(row, column) ? 0 : 1]
    // Kinds beyond the last shade share it: with four entries, a `num` of 5 uses index 3.
    return shades[Math.min(mine.kindOf(row, column)!.num, shades.length - 1)]!
  }

  #showCounts(): void {
    this.#ore.update()
    for (const [i, { goods }] of tools.entries())
      this.need(`tool${i}/count/txtNum`, Label).text = StringUtil.GetNumString(countOf(goods))
  }

  #everySecond(): void {
    this.#buff.update()
    const { num, next_time } = this.#mine.recover
    const left = next_time - TimeUtil.serverTime
    // The countdown shows only while time is left and the first tool's stock is below the amount
    // up to which it recovers.
    this.need("recover").active = left > 0 && countOf(tools[0].goods) < num
    this.need("recover/txtTime", Label).text = format(GetLanguage(910000104), TimeUtil.formatTimeForSecond(left))
  }
}

function countOf(gtid: number): number {
  return ISN("BagModel").getGoodsCountByGoodsGtid(gtid)
}

function tip(text: number): void {
  ISN("MessageView").showFlyTip(GetLanguage(text))
}

/** How much ore a block gives, by depth. */
function helpText(): string {
  // Without any rows the text is just the heading.
  const rows = configMine_add.getDatas() ?? []
  const lines = rows.map(({ range: [from = 0, to = 0], template }, i) => {
    // Template pairs hold an item id and an amount; a range that lists no ore counts as 0.
    const ore = template.find(([gtid]) => gtid === ConfigGlobal.mine_ore)?.[1] ?? 0
    // The last range is written with an open end: ranges 0 to 50 and 51 to 100 become "0–50" and
    // "51+".
    return format(GetLanguage(910000106), i + 1 < rows.length ? `${from}–${to}` : `${from}+`, ore)
  })
  return [GetLanguage(910000105), ...lines].join("\n")
}
