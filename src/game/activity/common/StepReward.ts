import { Texts } from "../../../../build/generated/texts"
import { RungState } from "../../../config/contract/tracks"
import { RichText } from "../../../engine/components/RichText"
import { ListItem } from "../../../ui/list/ListItem"
import { CLAIMABLE_EFFECT } from "../../shared/reward/claimableEffect"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { progressText } from "./progressText"

/** A reward for doing something a number of times. */
export interface Step {
  goods: readonly number[]
  state: RungState
  done: number
  goal: number
  /** The texts for a claimed and for a claimable reward. */
  texts?: readonly [claimed: Texts, claimable: Texts]
  claim(): void
}

const defaultTexts = [Texts.Claimed, Texts.ClaimOfPass] as const

/** Fills a `StepCell`. A tap claims the reward, or shows its item tips if it is not claimable. */
export class StepReward extends ListItem<Step> {
  #item!: ItemGrid
  #glow = 0

  override onInit(): void {
    this.#item = new ItemGrid(this.view, this.need("itemGrid"), () => {
      if (this.data.state === RungState.Claimable) this.data.claim()
      else ISN("BagModel").OpenItemTips(this.#item.itemId, this.#item.node)
    })
  }

  override onRender({ goods: [gtid = 0, count], state, done, goal, texts = defaultTexts }: Step): void {
    this.#item.SetItemId(gtid, count)
    this.need("canGet").active = state === RungState.Claimable
    this.view.removeUIEffect(this.#glow)
    this.#glow =
      state === RungState.Claimable
        ? this.view.addUIEffect(CLAIMABLE_EFFECT, this.need("canGet"), -1, undefined, 0.9)
        : 0
    this.need("itemGrid/received").active = state === RungState.Claimed
    this.need("txtPoint", RichText).text =
      state === RungState.Claimed
        ? GetLanguage(texts[0])
        : state === RungState.Claimable
          ? GetLanguage(texts[1])
          : progressText(done, goal)
  }
}
