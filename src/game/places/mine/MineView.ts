/*
 * Runs the mine page: taps become requests to the server, and the picture changes only when the
 * control announces the answer. That event scrolls the field, redraws the blocks, moves the miner
 * and plays the effects. The block objects stand for places on the screen, so after `baseline`
 * moves the same object shows a different block of the mine. Automatic digging is a repeating
 * timer that sends requests until it is switched off or the pickaxes run out.
 */
import type { KV, Reward } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { ADS_TYPE } from "../../../config/contract/ads"
import { GainBuffType } from "../../../config/contract/gainBuffs"
import { PrivilegeCardEffect } from "../../../config/contract/privileges"
import { StringUtil } from "../../../core/util/StringUtil"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { tip } from "../../../ui/text/tip"
import { EasingMethod } from "../../../ui/tween/EasingMethod"
import type { Tween } from "../../../ui/tween/Tween"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { flyTo } from "../../../ui/widgets/flyTo"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { GainBuffEventDefine, GainBuffItemId } from "../../hero/gainBuff/GainBuffDefine"
import { owned } from "../../shared/prices"
import { GainBuff } from "../../shared/widgets/GainBuff"
import { ResItems } from "../../shared/widgets/ResItems"
import { AdEventDefine } from "../../trade/ads/AdDefine"
import { MineBlock } from "./MineBlock"
import { Miner } from "./Miner"
import { MysteryEventDefine, mine_colomn_count, mine_row_count, tools } from "./MysteryDefine"
import { CELL, HIGH, MORE_SKY, RESTING, ROWS_ABOVE, SEEN_ABOVE, SHOWN_HIGH, WIDE } from "./mineLayout"

/** Seconds between two hits in automatic mode. */
const AUTO_INTERVAL = 0.55
/** The type of automatic digging. */
const STRAIGHT_DOWN = 1
const DUST = "prefab/ui-effect/Qx_tx_wakuang"
/** Duration of scrolling to a new depth, in seconds. */
const SCROLL_SECONDS = 0.35
/** The number of rewards that can be shown at a time. */
const MAX_GAINS = 3

/** The mine, where the player breaks blocks and collects ore. */
export class MineView extends BaseView {
  override fullScreen = true
  readonly #mine = ISN("MysteryControl")
  readonly #blocks: MineBlock[] = []
  /**
   * Set in `onAfterOpen`, not in `onInit`, so it can't be used before the view has opened.
   */
  #miner!: Miner
  #tool = 0
  /**
   * The id of the running timer. 0 means that automatic digging is off, so this is also the switch
   * that the button reads.
   */
  #autoTimer = 0
  /**
   * The number of watched ads from which automatic digging starts. The ad's record is also updated when no ad was
   * watched.
   */
  #autoFrom = Number.POSITIVE_INFINITY
  /** The first visible row. */
  #baseline = 0
  #scrolling: Tween | null = null
  /** The block that was hit last. */
  #lastHit: MineBlock | undefined
  /**
   * The running animation of each `gain` node, by the node's index.
   */
  readonly #gains: Tween[] = []
  #nextGain = 0
  #ore!: ResItems
  #buff!: GainBuff

  override onInit(): void {
    this.#ore = new ResItems(this)
    this.#ore.init([ConfigGlobal.mine_ore])
    this.#buff = new GainBuff(this.need("buff"), this, GainBuffType.MineBuff, GainBuffItemId[GainBuffType.MineBuff])
    for (let row = -ROWS_ABOVE; row < mine_row_count; row++)
      for (let column = 0; column < mine_colomn_count; column++) {
        const node = this.need(`mine/window/blocks/block${row}_${column}`)
        const block = new MineBlock(this, node, row, column)
        this.#blocks.push(block)
        // Must agree with the prefab, which gives a `Button` only to rows from -1 on. Row -1 can
        // be tapped because loot may still lie there.
        if (row >= -SEEN_ABOVE) this.onClick(node, () => this.#tap(block))
      }
    for (const [i, { goods }] of tools.entries()) {
      this.onClick(`tool${i}`, () => this.#choose(i))
      this.loadGoodsIcon(this.need(`tool${i}/imgIcon`, Sprite), goods)
    }
    this.onClick("btnAuto", () => (this.#autoTimer ? this.#endAuto() : this.#requestAuto()))
    this.onClick("btnHelp", () => uiMgr.openView("CommonScrollTipsView", helpText()))
  }

  override registerUpdateHandler(): void {
    this.addEvent(MysteryEventDefine.MINE_UPDATE, this.#onDug)
    this.addEvent(MysteryEventDefine.MINE_REWARD, this.#onReward)
    this.addEvent(BagEventDefine.GOODS_LIST_UPDATE, this.#onGoods)
    this.addEvent(AdEventDefine.AD_INFO_UPDATE, ad => ad === ADS_TYPE.AD_MINE_AUTO && this.#onAd())
    this.addEvent(GainBuffEventDefine.GAINBUFF_INFO_UPDATE, () => this.#buff.update())
  }

  override onAfterOpen(): void {
    audioMgr.playSound("common_jiemian")
    // Must precede the creation of the miner, whose constructor already calls the function below,
    // and that reads `#baseline`.
    this.#baseline = this.#mine.baseline
    this.#scrolling = null
    // Closing during a scroll would otherwise leave the blocks too low.
    this.need("mine/window/blocks").y = RESTING
    this.#miner = new Miner(this, this.need("mine/window/blocks/miner"), (row, column) => ({
      x: (column + 0.5) * CELL - WIDE / 2,
      y: HIGH / 2 - (row - this.#baseline + 1) * CELL + 10,
    }))
    this.every(1, () => this.#everySecond())
    this.#endAuto()
    this.#choose(this.#tool)
    this.#onGoods()
    this.#everySecond()
    this.#showAll()
  }

  override onBeforeClose(): void {
    this.#autoTimer = 0
    // The animations of rewards end with the view, and would leave their nodes visible.
    for (let i = 0; i < MAX_GAINS; i++) this.need(`mine/window/blocks/gain${i}`).active = false
  }

  // Digging

  #choose(index: number): void {
    this.#tool = index
    for (const i of tools.keys()) this.need(`tool${i}/chosen`).active = i === index
  }

  /**
   * Loot is checked first: a broken block has no strength left and would be ignored further down,
   * and collecting needs no tool.
   */
  #tap(block: MineBlock): void {
    // From screen row to mine row: with a baseline of 10, the block in row 2, column 3 is in mine
    // row 12 and has the id 1203.
    const row = this.#mine.baseline + block.row
    if (this.#mine.hasLoot(row, block.column)) {
      this.#lastHit = block
      this.#mine.reqReward(block.id)
      return
    }
    if (block.row < 0 || !this.#mine.strengthOf(row, block.column)) return
    // An unreachable block gives the tip even when the tool has run out, so no ad is offered for a
    // hit that can't happen.
    const { goods, ad } = tools[this.#tool]!
    if (!this.#mine.isReachable(row, block.column)) tip(Texts.NothingLeadsThere)
    else if (owned(goods) > 0) this.#mine.reqUse(goods, block.id)
    else ISN("AdModel").tryWatchAd(ad)
  }

  get #isAutoFree(): boolean {
    const hasCard = ISN("PrivilegeDataCache").getPrivilegeCardValue(PrivilegeCardEffect.AUTO_MINE) > 0
    return hasCard || this.#mine.baseline >= ConfigGlobal.mine_auto_open
  }

  /**
   * Paid digging is checked before the minimum number of pickaxes, so it can be resumed with
   * fewer. The minimum applies to free digging and to the ad.
   */
  #requestAuto(): void {
    if (this.#mine.isAutoPaid) this.#startAuto()
    else if (owned(tools[0].goods) < ConfigGlobal.mine_auto_min_num)
      tip(Texts.PickaxesNeeded, ConfigGlobal.mine_auto_min_num)
    else if (this.#isAutoFree) this.#startAuto()
    else {
      // After 4 watched ads this is 5, so an update that still reports 4 doesn't start the
      // digging.
      this.#autoFrom = ISN("AdModel").getAdTotalWatchCount(ADS_TYPE.AD_MINE_AUTO) + 1
      ISN("AdModel").tryWatchAd(ADS_TYPE.AD_MINE_AUTO, STRAIGHT_DOWN)
    }
  }

  #onAd(): void {
    if (ISN("AdModel").getAdTotalWatchCount(ADS_TYPE.AD_MINE_AUTO) < this.#autoFrom) return
    // Otherwise the next update of this ad would start a second timer and overwrite the id of the
    // first.
    this.#autoFrom = Number.POSITIVE_INFINITY
    this.#mine.isAutoPaid = true
    this.#startAuto()
  }

  #startAuto(): void {
    this.#autoTimer = this.every(AUTO_INTERVAL, () => {
      if (owned(tools[0].goods) > 0) this.#mine.reqAuto(STRAIGHT_DOWN)
      else this.#endAuto()
    })
    this.#showAuto()
  }

  #endAuto(): void {
    this.removeTimer(this.#autoTimer)
    this.#autoTimer = 0
    this.#showAuto()
  }

  #onGoods(): void {
    // Comes before `#showAuto`, because the lock depends on it.
    if (!owned(tools[0].goods)) this.#mine.isAutoPaid = false
    this.#showAuto()
    this.#showCounts()
  }

  /** `changed`: the blocks that were hit. Undefined if the whole mine was received. */
  #onDug(changed?: readonly KV[]): void {
    // Must come first: it updates `#baseline`, from which the row and the position of the miner
    // are computed below.
    this.#scrollDown()
    this.#showAll()
    // Ids follow the new baseline. At 5 the nodes cover mine rows 1 to 11; hit blocks outside them
    // are dropped.
    const hit = (changed ?? []).flatMap(({ k }) => this.#blocks.find(({ id }) => id === k) ?? [])
    if (!hit.length) return
    this.#lastHit = hit[0]
    this.#miner.hit([this.#baseline + hit[0]!.row, hit[0]!.column])
    audioMgr.playSound("wakuang")
    for (const block of hit) {
      block.shake()
      this.addUIEffect(DUST, block.node, 0.8, undefined, 0.42)
    }
  }

  /** Scrolls down to the new first row. */
  #scrollDown(): void {
    const rows = this.#mine.baseline - this.#baseline
    if (!rows) return
    // Set before `stay`, which places the miner relative to it.
    this.#baseline = this.#mine.baseline
    this.#miner.stay()
    const blocks = this.need("mine/window/blocks")
    // The nodes are about to show blocks further down, so they start lower by the same distance
    // and the picture seems unchanged. Two rows from rest: 392 - 224 = 168. The limit is 3 rows,
    // since there are no more spare nodes above. Starting from the current y lets an interrupted
    // scroll continue smoothly.
    const from = blocks.y - Math.min(rows, ROWS_ABOVE - SEEN_ABOVE) * CELL
    this.#scrolling?.stop()
    this.#scrolling = this.addTween(from, RESTING, SCROLL_SECONDS, (_, y) => {
      blocks.y = y
    })
      .easing(EasingMethod.QUAD_OUT)
      .start()
    // Applied at once, so that the redrawn blocks don't appear at the old position before the
    // tween's first step.
    blocks.y = from
  }

  /** Shows rewards for a moment. Ore also flies to its counter. */
  #onReward(rewards: readonly Reward[]): void {
    // After a dig this is already the new block, because the control emits `MINE_UPDATE` before
    // `MINE_REWARD`. For loot, `#tap` has set it.
    const place = (this.#lastHit?.node ?? this.need("mine")).toWorld({ x: 0, y: 0 })
    if (rewards.some(({ gtid }) => gtid === ConfigGlobal.mine_ore))
      flyTo(this, "ui/module/common/FlyOre", place, this.need("resRoot"), { count: 3 })
    for (const [i, reward] of rewards.slice(0, MAX_GAINS).entries()) this.#showGain(reward, place, i)
  }

  #showGain({ gtid, num }: Reward, place: Readonly<{ x: number; y: number }>, order: number): void {
    // The nodes are used in turn: the fourth reward takes `gain0` again.
    const index = this.#nextGain++ % MAX_GAINS
    const gain = this.need(`mine/window/blocks/gain${index}`)
    const { x, y } = gain.parent!.toLocal(place)
    this.loadGoodsIcon(need(gain, "imgIcon", Sprite), gtid)
    need(gain, "txtNum", Label).text = `+${StringUtil.GetNumString(num)}`
    gain.active = true
    // The older animation would go on moving this node and hide it too early.
    this.#gains[index]?.stop()
    this.#gains[index] = this.addTween(0, 1, ConfigGlobal.word_stay_time / 1000, (_, at) => {
      // Rises by 60. Each further reward starts 48 lower, enough to keep labels of height 44
      // apart.
      gain.setPosition(x, y + 20 + 60 * at - 48 * order)
      // Fully visible for three quarters of the time, then fading: 0.4 at 0.9.
      gain.opacity = Math.min(1, 4 * (1 - at))
    })
      .call(() => {
        gain.active = false
      })
      .start()
  }

  // Display

  #showAll(): void {
    this.need("txtDepth", Label).text = `${this.#mine.baseline} m`
    const isAtTop = !this.#mine.baseline
    const height = SHOWN_HIGH + (isAtTop ? MORE_SKY : 0)
    this.need("mine/window/blocks/sky").active = isAtTop
    this.need("mine/window").height = height
    this.need("mine/frame").height = height + 16
    // Redraws all blocks, because a broken one also changes the light of its neighbours and their
    // joints.
    for (const block of this.#blocks) block.show()
  }

  #showAuto(): void {
    this.need("btnAuto/gear").active = !!this.#autoTimer
    // The lock has the place of the gear.
    this.need("btnAuto/lock").active = !this.#autoTimer && !this.#isAutoFree && !this.#mine.isAutoPaid
  }

  #showCounts(): void {
    this.#ore.update()
    for (const [i, { goods }] of tools.entries())
      this.need(`tool${i}/count/txtNum`, Label).text = StringUtil.GetNumString(owned(goods))
  }

  #everySecond(): void {
    this.#buff.update()
    const { num, next_time } = this.#mine.recover
    const left = next_time - TimeUtil.serverTime
    // Hidden once the limit is reached, and after the time has passed until the server sends the
    // next one.
    this.need("recover").active = left > 0 && owned(tools[0].goods) < num
    this.need("recover/txtTime", Label).text = textWith(Texts.NextPickaxeIn, TimeUtil.formatTimeForSecond(left))
  }
}

/** Returns the rules, with the amount of ore per block by depth. */
function helpText(): string {
  const rows = configMine_add.rows
  // The last area has no end, so a range from 100 to 200 reads `100+` there. Areas without ore in
  // their template show 0.
  const lines = rows.map(({ range: [from = 0, to = 0], template }, i) => {
    const ore = template.find(([gtid]) => gtid === ConfigGlobal.mine_ore)?.[1] ?? 0
    return textWith(Texts.DepthAndOre, i + 1 < rows.length ? `${from}–${to}` : `${from}+`, ore)
  })
  return [GetLanguage(Texts.MineRules), ...lines].join("\n")
}
