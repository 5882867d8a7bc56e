import { FightFlow } from "./FightFlow"

/** A preview of an artifact that the player doesn't own yet. Its result is not reported. */
export class PreviewFlow extends FightFlow {
  protected override readonly music = "bgm_shendengxiaotou"

  override onDecided(result: number, timeout: boolean): void {
    super.onDecided(result, timeout)
    this.#removeArtifact()
  }

  override leave(): void {
    this.#removeArtifact()
    super.leave()
  }

  /** Also runs if an error or another fight ends the preview. */
  override destroy(): void {
    this.#removeArtifact()
    super.destroy()
  }

  #removeArtifact(): void {
    ISN("ArtifactDataCache").prviewId = 0
  }
}
