/*
 * Runs one level of the mining event from opening to result. Opening requests the level's progress
 * if it isn't cached; once it is there, #enter either asks the server to restart the level or
 * calls #load, which builds a fresh board and field for one round. The player then arranges pieces
 * until #start hands them to a DropRun, which onUpdate advances until no pickaxe is left.
 * #showResult reports a win at once and picks a panel, and a confirmed report can load the
 * following round or the same one again. The active flag of the buttons node separates arranging
 * from everything else, and #touch holds the one finger that is dragging.
 */
import { Texts } from "../../../../build/generated/texts"
import { ActivityType } from "../../../config/contract/activities"
import { GIFT_LEVEL, ROUNDS_PER_LEVEL } from "../../../config/contract/eventGames"
import { MINING_PASS } from "../../../config/contract/tracks"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Touch } from "../../../engine/input"
import { type Node, NodeEvent } from "../../../engine/Node"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { confirm } from "../../shared/message/confirm"
import { refuseIfShut } from "../common/gate"
import { ActivityMiningEventDefine } from "./ActivityMiningDefine"
import { DropRun } from "./DropRun"
import { Field } from "./Field"
import { MineShaft } from "./MineShaft"
import { BOARD_ROWS, COLUMNS, PickaxeBoard, type Place } from "./PickaxeBoard"
import { cellAt } from "./shaft"

const MERGE_EFFECT = "prefab/ui-effect/Qx_tx_qiaoqiaole_hecheng"
/** A touch that moves less than this is a tap, even if it crosses the edge of a cell. */
const TAP = 12
/** Half the width of the area where pickaxes are sold. */
const BIN_REACH = 50
/** Seconds between the end of a run and its result. */
const PAUSE = 0.5

/**
 * These are also the names of the panel nodes. #showPanel shows at most one of them.
 */
const panels = ["finish", "fail", "isInherit", "isDone"] as const

/** A level of the mining event: the player merges pickaxes on a board, then all fall through the ore to the chests. */
export class ActivityMiningGameView extends BaseView {
  /**
   * With declare, only the type is narrowed: no field is created here that could overwrite the
   * arguments set by the base class.
   */
  declare openArgs: [level: number]
  override fullScreen = true
  readonly #data = ISN("ActivityMiningDataCache")
  readonly #control = ISN("ActivityMiningControl")
  #board: PickaxeBoard | undefined
  #field: Field | undefined
  #run: DropRun | undefined
  #shaft!: MineShaft
  /** The last loaded round. It is kept when the view closes. */
  #round = 0
  /** The level was finished before. */
  #isReplay = false
  /** The cells whose gift ore was collected in earlier attempts at `#round`. They stay empty in further attempts. */
  readonly #collected = new Set<number>()
  /** The round that loads when the server has confirmed the last report. 0: none. */
  #awaited = 0
  #touch: Touch | null = null

  override onInit(): void {
    this.#shaft = new MineShaft(this, {
      showCounts: () => this.#showCounts(),
      // The key row * COLUMNS + column is unique as long as column is below COLUMNS. #load uses
      // the same formula to look cells up, so both must change together.
      onGift: ({ row, column }) => this.#collected.add(row * COLUMNS + column),
    })
    // The listeners are registered once and serve all rounds, as they read #board at the time of
    // the touch.
    for (let row = 0; row < BOARD_ROWS; row++)
      for (let column = 0; column < COLUMNS; column++) this.#listenForTouches({ row, column })
    this.onClick("map/shaft/buttons/miningBtn", () => this.#start())
    this.onClick("map/shaft/buttons/buyAxeBtn", () => this.#buy())
    this.onClick("map/shaft/buttons/recycle", () => tip(Texts.DragToSell))
    this.onClick("top/box", () => tip(Texts.ChestsNeeded, this.#needed))
    this.onClick("btnHelp", () => uiMgr.openView("ActivityMiningGuideView"))
    this.onClick("finish/btnGoNext", () => this.#loadNext())
    this.onClick("fail/btnContinue", () => this.#tryAgain())
    this.onClick("isInherit/btnInherit", () => {
      if (this.#closeIfOver()) return
      this.#control.send_24_128(this.#level)
      const next = this.#level + 1
      // The next level is selected only if its progress is known, so the hub doesn't jump to a
      // level that isn't available yet.
      if (this.#data.getChapterData().has(next)) this.#data.selectedLevel = next
      this.close()
    })
    this.onClick("isInherit/btnOut", () => this.close())
    this.onClick("isDone/btnDone", () => this.close())
  }

  override leave(): void {
    // While a piece is being dragged, leaving is ignored without a message.
    if (this.#touch) return
    if (this.#run) {
      tip(Texts.PickaxeFlying)
      return
    }
    confirm(GetLanguage(Texts.LeaveShaft), () => this.close())
  }

  override registerUpdateHandler(): void {
    // Progress also arrives when a round is underway. Only the first one after opening may enter,
    // or it would replace the board that the player is arranging.
    this.addEvent(ActivityMiningEventDefine.OnMiningInfoUpdate, () => !this.#board && this.#enter())
    this.addEvent(ActivityMiningEventDefine.OnMiningSettleUpdate, () => this.#load(this.#next))
    this.addEvent(ActivityMiningEventDefine.OnMiningRoundUpdate, this.#onReported)
  }

  override onAfterOpen(): void {
    // An undefined board is what lets the next progress event enter the level. #round and
    // #collected are kept on purpose, so gifts already taken stay gone when the same round is
    // opened again.
    this.#board = this.#field = this.#run = undefined
    this.#touch = null
    this.#awaited = 0
    this.#showPanel()
    this.need("firstMention").active = this.#level === 1
    if (this.#data.getChapterData().has(this.#level)) this.#enter()
    else this.#control.send_24_126()
  }

  override onBeforeClose(): void {
    this.#run = undefined
    this.#shaft.clear()
    // Changes that weren't reported are lost: the hub shows the server's state.
    this.#control.send_24_126()
  }

  /**
   * Advances the run and its display. The finished run is passed to #showResult as an argument,
   * because the field is already empty when the pause ends.
   */
  override onUpdate(dt: number): void {
    const run = this.#run
    if (!run) return
    run.update(dt)
    this.#shaft.follow(run, dt)
    if (!run.isOver) return
    // #showCounts adds the run's coins to the board's, so the run has to go before its earnings
    // are booked. With 40 on the board and 15 from the run, keeping both would show 70 instead of
    // 55.
    this.#run = undefined
    this.#board!.coins += run.coins
    this.#board!.gifts += run.gifts
    this.after(PAUSE, () => this.#showResult(run))
  }

  // Levels and rounds

  get #level(): number {
    return this.openArgs[0]
  }

  get #rounds(): readonly number[] {
    return configMining_level.getDataByKey(this.#level)?.round ?? []
  }

  /** The round after the one that was cleared last. */
  get #next(): number {
    const cleared = this.#data.getChapterData().get(this.#level)?.round ?? 0
    // A cleared round of 7 gives 8. Without progress it is the first round of the level.
    return cleared ? cleared + 1 : this.#rounds[0]!
  }

  /** The index of the round within its level. */
  get #index(): number {
    // Rounds count from 1 across the levels: round 1 gives index 0, and so does round
    // ROUNDS_PER_LEVEL + 1.
    return (this.#round - 1) % ROUNDS_PER_LEVEL
  }

  /** The number of chests that have to be reached. */
  get #needed(): number {
    // A missing or zero condition still asks for one chest, so a run that reaches none can't win.
    return this.#board?.level.condition[this.#index] || 1
  }

  #enter(): void {
    const chapter = this.#data.getChapterData().get(this.#level)
    if (!chapter) return
    // The pass starts at level 1 and gains one for each round cleared for the first time, so level
    // 8 means 7 rounds. Without pass data the count is 0.
    const cleared = (ISN("BattlePassDataCache").getPassInfo(MINING_PASS)?.lev ?? 1) - 1
    // The comparison is strict: at least one round beyond this level must have been cleared.
    const isPassed = ROUNDS_PER_LEVEL * this.#level < cleared
    const isDone = chapter.round === this.#rounds.at(-1)
    this.#isReplay = isPassed || isDone || chapter.finish > 0
    // A finished level is restarted first, and loads with the reply. A replay in progress continues.
    if (isDone || (isPassed && !chapter.round)) this.#control.send_24_129(this.#level)
    else this.#load(this.#next)
  }

  #load(round: number): void {
    const chapter = this.#data.getChapterData().get(this.#level)
    const level = configMining_level.getDataByKey(this.#level)
    if (!chapter || !level) return
    // This has to come before #round is overwritten. A retry of the same round keeps the set, and
    // any other round starts with all its gifts.
    if (round !== this.#round) this.#collected.clear()
    this.#round = round
    this.#run = undefined
    this.#board = new PickaxeBoard(level)
    this.#board.load(chapter)
    this.#field = new Field(round, level.mining_row, ({ row, column }) => this.#collected.has(row * COLUMNS + column))
    this.#showPanel()
    this.#shaft.show(this.#field, level.mining_row, level.boss_size / 100)
    this.#showBoard()
    // Showing the buttons opens the arranging phase, so it comes last, when the board and field
    // are in place.
    this.need("map/shaft/buttons").active = true
  }

  #onReported(): void {
    // The value is taken and reset first, so one confirmation loads at most one round. If nothing
    // is awaited, the player is still looking at the result and the reply changes nothing here.
    const round = this.#awaited
    this.#awaited = 0
    if (round) this.#load(round)
  }

  /**
   * Sends the board as it stands after the run, with its coins already booked. The gifts are a
   * parameter because a win adds one for each chest.
   */
  #report(finish: boolean, gift: number): void {
    const { coins: gold, shovel_list } = this.#board!
    this.#control.send_24_127({
      id: this.#level,
      round: this.#round,
      finish: Number(finish),
      gold,
      gift,
      shovel_list,
    })
  }

  #showResult({ reached, coins, gifts }: DropRun): void {
    // Several pickaxes can reach the same chest: columns 1, 1 and 3 count as two chests.
    const chests = new Set(reached).size
    const isWon = chests >= this.#needed
    this.#shaft.showResult(reached, isWon)
    const isLast = this.#round === this.#rounds.at(-1)
    const { group } = this.#board!.level
    const isLastLevel = (configMining_level.getDataByList("group", group) ?? []).at(-1)?.id === this.#level
    // A cleared round earns a gift for each chest.
    if (isWon) this.#report(true, this.#board!.gifts + chests)
    // A win before the last round offers the next one. After the last round, a replayed level
    // offers to carry on to the next level, unless it is the last of its group.
    const panel = !isWon ? "fail" : !isLast ? "finish" : this.#isReplay && !isLastLevel ? "isInherit" : "isDone"
    audioMgr.playSound(isWon ? "victory" : "fail")
    // A win shows the number of chests that was needed, even if more were reached.
    this.#showPanel(panel, { chests: isWon ? this.#needed : chests, gifts, coins })
  }

  /** Loads the next round, at the latest when the server has confirmed this one. */
  #loadNext(): void {
    if (this.#closeIfOver()) return
    // After round 7, #next is 8 once the win is confirmed, and the round loads now. Until then it
    // is still 7, so 8 is noted for #onReported.
    if (this.#next > this.#round) this.#load(this.#next)
    else this.#awaited = this.#round + 1
  }

  /** Closes the view and returns true if the event has ended, because results no longer count. */
  #closeIfOver(): boolean {
    const isOver = refuseIfShut(ActivityType.Mining)
    if (isOver) this.close()
    return isOver
  }

  #tryAgain(): void {
    // The check of #awaited stops a second tap from sending another report before the reply.
    if (this.#awaited || this.#closeIfOver()) return
    // Awaiting the same round makes #load keep the collected cells. The board's gifts already
    // include those of the failed run, so they aren't lost.
    this.#awaited = this.#round
    this.#showPanel()
    this.#report(false, this.#board!.gifts)
  }

  // The board

  /** Lets the player tap and drag the piece in a cell, with one finger at a time. */
  #listenForTouches(place: Place): void {
    const cell = this.need(`map/shaft/${place.row}/${place.column}`)
    const hand = this.need("map/shaft/hand")
    let start = { x: 0, y: 0 }
    const follow = (touch: Touch) => {
      // A node's position is relative to its parent, so the touch is converted to the parent's
      // space.
      if (touch === this.#touch) hand.setPosition(touch.in(hand.parent!))
    }
    const end = (touch: Touch) => {
      if (touch !== this.#touch) return
      this.#touch = null
      hand.active = false
      need(cell, "piece").active = true
      // The position is relative to the cell where the drag began, from which cellAt finds the
      // target.
      const { x, y } = touch.in(cell)
      // A move of 3 by 4 has length 5 and is a tap; one of 10 by 10 has length 14.1 and is a drop.
      if (Math.hypot(touch.x - start.x, touch.y - start.y) < TAP) this.#tap(place)
      else this.#drop(place, touch, cellAt(place, x, y))
    }
    this.addComponentCallbackListener(cell, NodeEvent.TouchStart, (touch: Touch) => {
      const level = this.#board?.levelAt(place)
      if (!level || this.#touch || !this.#isArranging) return
      this.#touch = touch
      start = { x: touch.x, y: touch.y }
      this.#showPiece(hand, level)
      need(cell, "piece").active = false
      // Without this the hand would appear at its old position until the finger first moves.
      follow(touch)
    })
    this.addComponentCallbackListener(cell, NodeEvent.TouchMove, follow)
    this.addComponentCallbackListener(cell, NodeEvent.TouchEnd, end)
    // A cancelled touch must also end the drag, or #touch would stay set and block further drags,
    // the start and leaving.
    this.addComponentCallbackListener(cell, NodeEvent.TouchCancel, end)
  }

  #tap(place: Place): void {
    if (this.#board!.levelAt(place) !== GIFT_LEVEL) return
    this.#board!.open(place)
    audioMgr.playSound("msqql_chushi")
    this.#showMerge(place)
    this.#showBoard()
  }

  /**
   * The selling area is tested before the cells. A piece that returns to its own cell counts as
   * tapped, so a gift opens even after a longer move.
   */
  #drop(from: Place, touch: Touch, to: Place): void {
    const board = this.#board!
    const { x, y } = touch.in(this.need("map/shaft/buttons/recycle"))
    if (Math.abs(x) < BIN_REACH && Math.abs(y) < BIN_REACH) {
      if (board.sell(from)) audioMgr.playSound("msqql_hecheng")
      else tip(Texts.GiftsCantBeSold)
    } else if (to.row === from.row && to.column === from.column) this.#tap(from)
    else if (board.holds(to) && board.drop(from, to) === "merged") {
      audioMgr.playSound("msqql_hecheng")
      this.#showMerge(to)
    }
    // Redrawing after each outcome also puts a piece back that was refused or dropped outside the
    // board.
    this.#showBoard()
  }

  #buy(): void {
    const board = this.#board
    if (!board || !this.#isArranging) return
    // The price is checked first, so that a refusal by buy() can be explained as a full board.
    if (board.price > board.coins) tip(Texts.TooFewCoins)
    else if (!board.buy()) tip(Texts.BoardFull)
    else audioMgr.playSound("msqql_chushi")
    this.#showBoard()
  }

  #showMerge({ row, column }: Place): void {
    this.addUIEffect(MERGE_EFFECT, this.need(`map/shaft/${row}/${column}`), 0.8)
  }

  // The run

  get #isArranging(): boolean {
    // #load sets this flag and #start clears it, so it stays false during the run and while the
    // result is shown.
    return this.need("map/shaft/buttons").active
  }

  #start(): void {
    const board = this.#board
    // A piece in the player's hand would otherwise join the run while it is being dragged.
    if (!board || !this.#isArranging || this.#touch) return
    const pieces = board.places.flatMap(place => {
      const level = board.levelAt(place)
      return level ? [{ ...place, level }] : []
    })
    if (!pieces.length) {
      tip(Texts.PickaxeFirst)
      return
    }
    for (const path of ["map/shaft/buttons", "firstMention"]) this.need(path).active = false
    // The shaft is passed as the watcher, so it is told about each hit, gift and chest while the
    // run is simulated.
    this.#run = new DropRun(this.#field!, pieces, this.#shaft)
    for (const pickaxe of this.#run.pickaxes) need(this.#shaft.piece(pickaxe), "lv").active = false
  }

  // Display

  #showBoard(): void {
    const board = this.#board!
    for (let row = 0; row < BOARD_ROWS; row++)
      for (let column = 0; column < COLUMNS; column++) {
        const piece = this.#shaft.piece({ row, column })
        // Position and angle are reset so that each piece sits upright in its cell again.
        piece.setPosition(0, 0)
        piece.angle = 0
        this.#showPiece(piece, board.holds({ row, column }) ? board.levelAt({ row, column }) : 0)
      }
    this.need("map/shaft/hand").active = false
    this.#showCounts()
    this.need("map/shaft/buttons/buyAxeBtn/txtPrice", Label).text = String(board.price)
    const sold = configMining_item.getDataByKey(board.level.buy)?.image ?? ""
    this.loadIcon(this.need("map/shaft/buttons/buyAxeBtn/imgIcon", Sprite), "icon_mining", sold)
  }

  /**
   * Draws a piece in a cell or in the hand. A level without a config row hides the node, which is
   * how empty cells are cleared.
   */
  #showPiece(piece: Node, level: number): void {
    const item = configMining_item.getDataByKey(level)
    piece.active = !!item
    if (!item) return
    this.loadIcon(need(piece, "icon", Sprite), "icon_mining", item.image)
    need(piece, "lv", Label).text = String(level)
    need(piece, "lv").active = !item.gift
  }

  /** Shows the coins and gifts, including those of the current run, and the goal of the round. */
  #showCounts(): void {
    const { coins, gifts } = this.#board!
    this.need("top/coin/count", Label).text = `x ${coins + (this.#run?.coins ?? 0)}`
    this.need("top/gift/count", Label).text = `x ${gifts + (this.#run?.gifts ?? 0)}`
    this.need("top/txtTitle", Label).text = textWith(Texts.ShaftAndRound, this.#level, this.#index + 1)
    this.need("top/box/count", Label).text = `x${this.#needed}`
    this.need("top/box/txtNeeded", Label).text = textWith(Texts.ChestsNeeded, this.#needed)
  }

  #showPanel(shown?: (typeof panels)[number], earned = { chests: 0, gifts: 0, coins: 0 }): void {
    for (const panel of panels) this.need(panel).active = panel === shown
    this.need("shade").active = !!shown
    if (!shown) return
    // The keys of earned are node names, so each panel needs children called chests, gifts and
    // coins.
    for (const [name, count] of Object.entries(earned)) this.need(`${shown}/${name}/count`, Label).text = `x${count}`
    if (shown === "fail") this.need("fail/txtHint", Label).text = textWith(Texts.ChestsNeeded, this.#needed)
    if (shown === "isInherit") this.need("isInherit/txtHint", Label).text = GetLanguage(Texts.MiningToolsWait)
  }
}
