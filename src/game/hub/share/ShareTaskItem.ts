import { Texts } from "../../../../build/generated/texts"
import type { Pairs } from "../../../config/pairs"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import { RichText } from "../../../engine/components/RichText"
import { ListItem } from "../../../ui/list/ListItem"
import { coloured } from "../../shared/colours"
import { firstOf } from "../../shared/prices"
import { ItemGrid } from "../../shared/widgets/ItemGrid"

const MISSING = 0xff8a80

/** A reward for a number of shares. */
interface ShareGoal {
  desc: string
  reward: Pairs
  shares: number
  goal: number
  /** The colour of the number of shares once it has reached the goal. */
  reachedColour: number
  isClaimable: boolean
  isClaimed: boolean
  claim(): void
  share(): void
}

/** A row of a `ShareWindow`. Its buttons claim the reward, or share the game if there is nothing to claim. */
export class ShareTaskItem extends ListItem<ShareGoal> {
  #reward!: ItemGrid

  override onInit(): void {
    this.#reward = new ItemGrid(this.view, this.need("itemGrid"))
    this.onClick("btnShare", () => this.data.share())
    this.onClick("btnClaim", () => {
      const { isClaimable, shares, goal } = this.data
      if (isClaimable && shares >= goal) this.data.claim()
      else this.data.share()
    })
  }

  /** Includes the state, so that a quick second tap on "Claim" doesn't share the game. */
  override subjectOf({ desc, isClaimable }: ShareGoal): unknown {
    return `${desc} ${isClaimable}`
  }

  override onRender({ desc, reward, shares, goal, isClaimable, isClaimed, reachedColour }: ShareGoal): void {
    this.#reward.SetItemId(...firstOf(reward))
    this.need("txtDesc", Label).text = desc
    this.need("bar", ProgressBar).progress = shares / goal
    const colour = shares >= goal ? reachedColour : MISSING
    this.need("txtNum", RichText).text = isClaimed
      ? progressText(coloured(`${shares}/${goal}`, colour))
      : progressText(`${coloured(shares, colour)}/${goal}`)
    const isReached = isClaimed || isClaimable
    this.need("btnShare").active = !isReached
    this.need("btnClaim").active = isReached
    this.need("btnClaim/Label", Label).text = GetLanguage(isClaimed ? Texts.Claimed : Texts.ClaimShareReward)
    this.need("btnClaim", Button).grey = isClaimed
    this.need("btnClaim/red").active = isClaimable
  }
}

function progressText(text: string): string {
  return `<outline color=#230e07 width=2>${coloured(text, 0xffffff)}</outline>`
}
