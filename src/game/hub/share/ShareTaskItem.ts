import { Texts } from "../../../../build/generated/texts"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import { RichText } from "../../../engine/components/RichText"
import { ListItem } from "../../../ui/list/ListItem"
import { firstOf } from "../../shared/prices"
import { ItemGrid } from "../../shared/widgets/ItemGrid"

const [REACHED, MISSING] = ["#6ae994", "#ff8a80"]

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

  /** After a claim the button shares instead: a quick second tap doesn't mean that. */
  override subjectOf({ desc, isDue }: ShareGoal): unknown {
    return `${desc} ${isDue}`
  }

  override onRender({ desc, reward, shares, goal, isDue, isPaid }: ShareGoal): void {
    this.#reward.SetItemId(...firstOf(reward))
    this.need("txtDesc", Label).text = desc
    this.need("bar", ProgressBar).progress = Math.min(1, shares / goal)
    const colour = shares >= goal ? REACHED : MISSING
    this.need("txtNum", RichText).text = isPaid
      ? progressText(`<color=${colour}>${shares}/${goal}</color>`)
      : progressText(`<color=${colour}>${shares}</color>/${goal}`)
    this.need("btnShare/Label", Label).text = GetLanguage(
      isPaid ? Texts.Claimed : isDue ? Texts.ClaimShareReward : Texts.Invite,
    )
    this.need("btnShare", Button).grey = isPaid
    this.need("btnShare/red").active = isDue
  }
}

function progressText(text: string): string {
  return `<outline color=#230e07 width=2><color=#ffffff>${text}</color></outline>`
}
