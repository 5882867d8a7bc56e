/*
 * Turns the player's line-up into cards and a dropped card into an attacker in a lane.
 * `#fillCards` gives the cards their monsters and first cooldowns, and `onUpdate` runs the
 * cooldowns down. The touch handlers share `#dragged`: `#lift` sets it, `#drag` moves the ghost
 * while it is set, and `#drop` clears it and hands the unit to the chapter. Highlight and drop
 * both use `laneAt`, so the lane that lights up is the one that receives the monster.
 */
import { Texts } from "../../../../../build/generated/texts"
import type { ChapterTowerDef } from "../../../../battle/chapter/ChapterTowerDef"
import { LANES } from "../../../../battle/chapter/lanes"
import type { Row } from "../../../../config/Tables"
import { cameraMgr } from "../../../../core/cameraMgr"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { type Touch, TouchEvent } from "../../../../engine/input"
import { type Node, NodeEvent } from "../../../../engine/Node"
import { tip } from "../../../../ui/text/tip"
import { need } from "../../../../ui/view/need"
import { ActivityReverseEvent } from "../../../activity/reverse/ReverseDefine"
import { frameOf } from "../../../shared/widgets/frameOf"
import { FightPanel, timeLeft } from "./FightPanel"

type Monster = Row<"Reversion_war_chess">

interface Card {
  readonly node: Node
  monster?: Monster
  /** Seconds until the monster can be sent, and the whole cooldown. */
  left: number
  wait: number
}

/** Distance between two lanes in the rules. */
const LANE = 60
/**
 * Counted from 1 to match the node names `card1` to `card10`. The line-up uses the same numbers,
 * hence `i + 1` in `#fillCards`.
 */
const PLACES = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10]

/** Cards of the monsters that the player can drag into a lane. Each has a cooldown. */
export class BattleTowerDefInfo extends FightPanel {
  #cards: readonly Card[] = []
  /**
   * While this is null, moves are ignored and a drop sends nothing.
   */
  #dragged: Card | null = null

  override onInit(): void {
    // Cards and their listeners are created once, because the panel can stay open for a second
    // fight. `begin` only empties the cards.
    this.#cards = PLACES.map(place => {
      const node = this.need(`cards/card${place}`)
      const card: Card = { node, left: 0, wait: 0 }
      node.on(NodeEvent.TouchStart, () => this.#lift(card))
      node.on(NodeEvent.TouchMove, (touch: Touch) => this.#drag(touch))
      node.on(NodeEvent.TouchEnd, (touch: Touch) => this.#drop(touch))
      // A cancelled touch needs the same cleanup of ghost and lanes as a finished one; `#drop`
      // tells them apart by `touch.end`.
      node.on(NodeEvent.TouchCancel, (touch: Touch) => this.#drop(touch))
      return card
    })
    this.onClick("btnExit", () => battleMain.quit())
  }

  override registerUpdateHandler(): void {
    // Replies to changes of the line-up can arrive after the start of the fight.
    this.addEvent(ActivityReverseEvent.OnActivityReverseUpdate, this.#fillCards)
  }

  override begin(): void {
    // `#fillCards` skips cards that have a monster, so without this the line-up and cooldowns of
    // the previous fight would stay.
    for (const card of this.#cards) card.monster = undefined
    this.#fillCards()
    this.need("ghost").active = false
    const { mapCamera, renderMgr } = battleMain
    renderMgr.lanes.show(mapCamera.middle, lane => mapCamera.seenOn(lane))
  }

  /** Shows the monsters of the line-up on the cards that are still empty. */
  #fillCards(): void {
    const line = ISN("ActivityReverseDataCache").getInfo().equip_list
    for (const [i, card] of this.#cards.entries()) {
      // A late reply fills gaps only. Replacing a monster here would restart a cooldown that is
      // already running.
      if (card.monster) continue
      const monster = configReversion_war_chess.getDataByKey(line.get(i + 1) ?? 0)
      card.monster = monster
      card.node.active = !!monster
      if (!monster) continue
      // The table holds milliseconds: an `initialCd` of 5000 gives 5 seconds.
      card.left = card.wait = monster.initialCd / 1000
      this.loadIcon(need(card.node, "", Sprite), ...frameOf(monster.quality))
      this.loadIcon(need(card.node, "imgIcon", Sprite), "icon_reversion_war", monster.icon)
    }
  }

  override onUpdate(dt: number): void {
    this.need("plate/txtLeft", Label).text = `${this.#chapter?.left ?? 0}`
    this.need("plate/txtTime", Label).text = timeLeft()
    for (const card of this.#cards) {
      if (!card.monster) continue
      // Cooldowns follow the speed of the fight: 0.1 seconds at factor 2 take off 0.2. The limit
      // of 0 is the value that `#lift` accepts as ready.
      card.left = Math.max(card.left - dt * battleMain.timeScale, 0)
      const cooling = need(card.node, "cooling", Sprite)
      cooling.node.active = card.left > 0
      // With 2 of 8 seconds left, a quarter stays covered. A cooldown of 0 would otherwise divide
      // by zero.
      cooling.fillRange = card.wait ? card.left / card.wait : 0
    }
  }

  get #chapter(): ChapterTowerDef | undefined {
    return battleMain.chapter as ChapterTowerDef | undefined
  }

  #lift(card: Card): void {
    if (!card.monster || card.left > 0) return
    this.#dragged = card
    // The ghost only gets its picture here and appears with the first move, so a mere tap doesn't
    // show it.
    const ghost = this.need("ghost", Sprite)
    ghost.frame = need(card.node, "imgIcon", Sprite).frame
    battleMain.renderMgr.lanes.offer(true)
  }

  #drag({ x, y }: Touch): void {
    if (!this.#dragged) return
    const ghost = this.need("ghost")
    ghost.active = true
    ghost.setPosition(this.node.toLocal({ x, y }))
    battleMain.renderMgr.lanes.offer(true, laneAt({ x, y }))
  }

  #drop(touch: Touch): void {
    const card = this.#dragged
    // Cleared before the checks below, so that each way of ending a touch leaves no card lifted,
    // no ghost and no offered lanes.
    this.#dragged = null
    this.need("ghost").active = false
    battleMain.renderMgr.lanes.offer(false)
    if (!card?.monster || touch.end === TouchEvent.Cancel) return
    const lane = laneAt(touch)
    // Returning here leaves the cooldown untouched, so the player can drag the card again at once.
    if (!lane) {
      tip(Texts.DragIntoLane)
      return
    }
    this.#chapter?.addAttacker(card.monster.unitId, lane)
    audioMgr.playSound("nizhuan_shangzhen")
    card.left = card.wait = card.monster.maxCd / 1000
  }
}

/** Returns the lane at a touch, from 1, or 0 outside the lanes. */
function laneAt(touch: Readonly<{ x: number; y: number }>): number {
  const { y } = cameraMgr.battleCamera.toWorld(touch)
  const { mapCamera } = battleMain
  // Each lane reaches half a lane's distance to both sides: at a spread of 1, a touch 29 units
  // from its middle hits and one at 30 misses. `findIndex` returns -1 for a miss, which becomes 0.
  return 1 + LANES.findIndex(lane => Math.abs(mapCamera.seenOn(lane) - y) < (mapCamera.spread * LANE) / 2)
}
