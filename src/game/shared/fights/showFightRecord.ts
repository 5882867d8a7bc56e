/*
 * Turns one fight into the nodes of a list row. Both sides go through `showSide`, then the role
 * and result images and the time are set. Images and marks are switched off as well as on, so the
 * same row can be filled again with another record.
 */
import type { Head } from "../../../../build/generated/messages"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { BAD, GOOD } from "../colours"
import { showHead } from "../widgets/heads"
import { fightTimeText } from "./report"

interface Side {
  name?: string
  head?: Head | null
  /** Points won or lost, in duels for points. */
  change?: number
}

interface FightRecord {
  /** The player and the opponent. */
  own: Side
  other: Side
  isDefender: boolean
  isWon: boolean
  /** In server seconds. */
  time: number
}

/** Fills a row of `FightRecords`. */
export function showFightRecord(view: BaseView, row: Node, record: FightRecord): void {
  const { isDefender, isWon, time } = record
  for (const side of ["own", "other"] as const) showSide(view, need(row, side), record[side])
  const shown = { imgAttack: !isDefender, imgDefend: isDefender, imgWon: isWon, imgLost: !isWon }
  for (const [name, isShown] of Object.entries(shown)) need(row, name).active = isShown
  need(row, "txtTime", Label).text = fightTimeText(time)
}

function showSide(view: BaseView, node: Node, { name = "", head, change }: Side): void {
  showHead(view, need(node, "head"), head)
  need(node, "txtName", Label).text = name
  const label = need(node, "txtChange", Label)
  // Zero and a missing change both leave the text empty. 5 becomes "+5", while -5 brings its own
  // sign.
  label.text = change ? `${change > 0 ? "+" : ""}${change}` : ""
  label.color = change && change > 0 ? GOOD : BAD
  // A change of 0 turns on `even` alone; a missing one turns on none of the three.
  const marks = { up: change && change > 0, down: change && change < 0, even: change === 0 }
  for (const [mark, isShown] of Object.entries(marks)) need(node, mark).active = !!isShown
}
