import { Texts } from "../../../../build/generated/texts"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import { ListItem } from "../../../ui/list/ListItem"
import { firstOf } from "../../shared/prices"
import { ItemGrid } from "../../shared/widgets/ItemGrid"

/** Something that sharing brings. */
interface ShareGoal {
  desc: string
  reward: readonly (readonly number[])[]
  shares: number
  goal: number
  isDue: boolean
  isPaid: boolean
  claim(): void
  share(): void
}

/** A goal on a `ShareWindow`. Whoever has nothing to claim may share once more. */
export class ShareTaskItem extends ListItem<ShareGoal> {
  #reward!: ItemGrid

  override onInit(): void {
    this.#reward = new ItemGrid(this.view, this.need("itemGrid"))
    this.onClick("btnShare", () => (this.data.isDue ? this.data.claim() : this.data.share()))
  }

  override onRender({ desc, reward, shares, goal, isDue, isPaid }: ShareGoal): void {
    this.#reward.SetItemId(...firstOf(reward))
    this.need("txtDesc", Label).text = desc
    this.need("bar", ProgressBar).progress = Math.min(1, shares / goal)
    this.need("bar/txtNum", Label).text = `${shares}/${goal}`
    this.need("btnShare/Label", Label).text = GetLanguage(
      isPaid ? Texts.Claimed : isDue ? Texts.ClaimShareReward : Texts.Invite,
    )
    this.need("btnShare", Button).grey = isPaid
    this.need("btnShare/red").active = isDue
  }
}
