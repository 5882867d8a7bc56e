import { WheelPage } from "../common/parts"
import { party } from "./skin"

export default (
  <WheelPage
    title="Pyjama party"
    sure
    dancer="figure/beast/beast_hare"
    ways={[
      { name: "tasks", glyph: "scroll-unfurled", text: "Tasks" },
      { name: "rates", glyph: "dice-six-faces-five", text: "Chances" },
      { name: "packs", glyph: "present", text: "Gifts" },
    ]}
    {...party}
  />
)
