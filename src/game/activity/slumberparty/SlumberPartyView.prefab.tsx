import { usualWays, WheelPage } from "../common/parts"
import { party } from "./skin"

export default (
  <WheelPage
    title="Pyjama party"
    sure
    dancer="figure/beast/beast_hare"
    ways={[...usualWays, { name: "tasks", glyph: "scroll-unfurled", text: "Tasks" }]}
    {...party}
  />
)
