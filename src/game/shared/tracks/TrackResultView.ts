import { Label } from "../../../engine/components/Label"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { changesOf } from "./changesOf"
import type { LevelTrack, TrackLevel } from "./LevelTrack"
import { AttributeChange } from "./LevelTrackView"

/** Number of attributes that fit into the list. */
const SHOWN = 3

/** Compares the level that was just reached with the one before it. Its prefab is a `TrackResult`. */
export abstract class TrackResultView extends BaseView {
  override poolTime = 3000
  protected abstract readonly track: LevelTrack
  #list!: UIList<AttributeChange>

  protected abstract nameOf(level: TrackLevel): string

  override onInit(): void {
    this.#list = this.addList("panel/attributes", AttributeChange, { atOnce: true, scrolls: false })
  }

  override onAfterOpen(): void {
    const { track } = this
    const [before, now] = [track.levelAt(track.curLevel - 1), track.levelAt(track.curLevel)]
    if (!before || !now) return
    this.need("panel/levels/txtNow", Label).text = this.nameOf(before)
    this.need("panel/levels/txtNext", Label).text = this.nameOf(now)
    const changes = changesOf(before, now)
    // A scrolling list also catches the taps that close the window.
    this.#list.touchEvent = changes.length > SHOWN
    this.#list.datas = changes
  }
}
