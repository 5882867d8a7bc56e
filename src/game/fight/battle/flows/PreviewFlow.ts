import { FightFlow } from "./FightFlow"

/** A taste of an artifact that the player doesn't own yet. Nobody is told how it went. */
export class PreviewFlow extends FightFlow {
  protected override readonly music = "bgm_shendengxiaotou"

  override onDecided(result: number, timeout: boolean): void {
    super.onDecided(result, timeout)
    this.#giveBack()
  }

  override leave(): void {
    this.#giveBack()
    super.leave()
  }

  /** An error or another fight may end it, too. */
  override destroy(): void {
    this.#giveBack()
    super.destroy()
  }

  #giveBack(): void {
    ISN("ArtifactDataCache").prviewId = 0
  }
}
