import { Texts } from "../../../../build/generated/texts"
import { RichText } from "../../../engine/components/RichText"
import { ListItem } from "../../../ui/list/ListItem"
import { RungState } from "../../shared/ladder/RungState"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { progressText } from "./progressText"

/** A reward for doing something a number of times. */
export interface Step {
  goods: readonly number[]
  state: RungState
  done: number
  goal: number
  claim(): void
}

/** Fills a `StepCell`. A tap claims the reward, or shows its item tips if it is not claimable. */
export class StepReward extends ListItem<Step> {
  #item!: ItemGrid

  override onInit(): void {
    this.#item = new ItemGrid(this.view, this.need("itemGrid"), () => {
      if (this.data.state === RungState.Claimable) this.data.claim()
      else ISN("BagModel").OpenItemTips(this.#item.itemId, this.#item.node)
    })
  }

  override onRender({ goods: [gtid = 0, count], state, done, goal }: Step): void {
    this.#item.SetItemId(gtid, count)
    this.need("canGet").active = state === RungState.Claimable
    this.need("itemGrid/received").active = state === RungState.Claimed
    this.need("txtPoint", RichText).text =
      state === RungState.Claimed
        ? GetLanguage(Texts.Claimed)
        : state === RungState.Claimable
          ? GetLanguage(Texts.ClaimOfPass)
          : progressText(done, goal)
  }
}
