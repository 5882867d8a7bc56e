import { Node, Sprite } from "../../../ui/kit"

export default (
  <Node width={96} height={120}>
    <Node name="root" width={96} height={120} press={5}>
      <Sprite size={92} top={0} picture="kit/glyph-92/coral/air-balloon" />
      <Sprite name="imgAd" size={40} bottom={0} picture="kit/token-40/sky/play-button" />
    </Node>
  </Node>
)
