import { WheelPage } from "../common/parts"
import { moon } from "./skin"

export default (
  <WheelPage
    title="Moon wheel"
    {...moon}
    ways={[
      { name: "store", glyph: "shop", text: "Store" },
      { name: "rates", glyph: "dice-six-faces-five", text: "Chances" },
      { name: "packs", glyph: "present", text: "Gifts" },
    ]}
  />
)
