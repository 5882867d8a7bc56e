import { Sprite } from "../../../ui/kit"
import { OfferWindow } from "./parts"

export default (
  <OfferWindow
    marks={<Sprite name="gem" size={48} right={176} top={24} picture="kit/token-48/sky/cut-diamond" active={false} />}
  />
)
