import { ResourceStrip } from "../../../ui/kit"
import { BeastWindow, beastButtons } from "./parts"

export default (
  <BeastWindow facts={["hearts", "sprint", "crossed-swords", "arrow-scope", "footsteps", "hourglass"]}>
    {beastButtons}
    <ResourceStrip width={592} />
  </BeastWindow>
)
