import { update } from "../../../base/update"
import { RungState } from "../../../config/contract/tracks"
import type { Pairs } from "../../../config/pairs"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import { textOn } from "../../../ui/kit/paper"
import { CellRow } from "../../../ui/list/CellRow"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { ItemGrid } from "../widgets/ItemGrid"

/** A track's rewards at one level. */
interface RungTrack {
  goods: Pairs
  state: RungState
  /** The track has to be bought first. */
  isLocked?: boolean
}

/** One level of a reward ladder. */
export interface Rung {
  mark: string | number
  /** The mark is grey, because the level isn't reached yet. */
  isAhead?: boolean
  /** How full the line beside the level is, from `lineOf`. */
  line: number
  tracks: readonly RungTrack[]
}

interface LadderTaps {
  claim(rung: number, track: number): void
  buy(track: number): void
}

class Cell {
  readonly #item: ItemGrid
  isClaimable = false

  constructor(
    readonly view: BaseView,
    readonly node: Node,
    claim: () => void,
  ) {
    this.#item = new ItemGrid(view, node, () => {
      if (this.isClaimable) claim()
      else ISN("BagModel").OpenItemTips(this.#item.itemId, node)
    })
  }

  show([gtid = 0, count]: readonly number[], { state, isLocked }: RungTrack): void {
    this.#item.SetItemId(gtid, count)
    this.isClaimable = state === RungState.Claimable && !isLocked
    need(this.node, "canGet").active = this.isClaimable
    need(this.node, "got").active = state === RungState.Claimed && !isLocked
  }
}

/** A list row with the rewards of one level. Without data it shows the ladder's `lastRow`. */
class RungRow extends ListItem<Rung | undefined> {
  ladder!: Ladder
  #tracks: { node: Node; row: CellRow; cells: Cell[] }[] = []

  override onInit(): void {
    this.ladder = ladders.get(this.list)!
    this.#tracks = this.need("tracks").children.map((node, track) => {
      const lock = node.find("lock")
      if (lock) this.onClick(lock, () => this.ladder.taps.buy(track))
      return { node, row: need(node, "cells", CellRow), cells: [] }
    })
  }

  override onRender(rung?: Rung): void {
    for (const part of ["line", "mark", "tracks"]) this.need(part).active = !!rung
    if (rung) {
      this.#removeLastRow()
      this.#showLevel(rung)
    } else this.node.addChild(this.ladder.lastRow!)
  }

  override cacheReset(): void {
    this.#removeLastRow()
    super.cacheReset()
  }

  #removeLastRow(): void {
    const { lastRow } = this.ladder
    if (lastRow?.parent === this.node) lastRow.removeFromParent()
  }

  #showLevel({ mark, isAhead, line, tracks }: Rung): void {
    update(this.need("mark/txtMark", Label), { text: String(mark), ...textOn(isAhead ? "disabled" : "gold") })
    this.need("mark", Sprite).grey = !!isAhead
    this.need("line", ProgressBar).progress = line
    for (const [i, { node, row, cells }] of this.#tracks.entries()) {
      const track = tracks[i]
      node.active = !!track
      if (!track) continue
      for (const [place, cell] of row.show(track.goods.map(([gtid]) => gtid)).entries()) {
        cells[place] ??= new Cell(this.view, cell, () => this.ladder.taps.claim(this.index, i))
        cells[place].show(track.goods[place]!, track)
      }
      const lock = node.find("lock")
      if (lock) lock.active = !!track.isLocked
    }
  }
}

const ladders = new WeakMap<UIList, Ladder>()

/** A reward ladder: levels with rewards on a free track and on paid ones. Its prefab is a `LadderList`. */
export class Ladder {
  readonly list: UIList<RungRow>

  /** `lastRow` is a node that is shown as an additional row after the last level. */
  constructor(
    view: BaseView,
    readonly taps: LadderTaps,
    path = "scroll",
    readonly lastRow?: Node,
  ) {
    lastRow?.removeFromParent()
    lastRow?.setPosition(0, 0)
    this.list = view.addList(path, RungRow)
    ladders.set(this.list as UIList, this)
  }

  show(rungs: readonly Rung[]): void {
    const { list, lastRow } = this
    if (lastRow) {
      list.clearCustomSize()
      list.setCustomItemSize(rungs.length, lastRow.height)
    }
    list.datas = lastRow ? [...rungs, undefined] : rungs
  }
}
