import { ResourceStrip } from "../../../ui/kit"
import { BeastWindow, beastButtons } from "./parts"

export default (
  <BeastWindow facts={["hearts", "sprint", "crossed-swords", "arrow-scope", "footsteps", "hourglass"]}>
    {beastButtons}
    <ResourceStrip width={168} right={32} top={352} />
  </BeastWindow>
)
