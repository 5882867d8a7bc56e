import { ResourceStrip } from "../../../ui/kit"
import { MonsterWindow, monsterButtons } from "./parts"

export default (
  <MonsterWindow facts={["hearts", "sprint", "crossed-swords", "arrow-scope", "footsteps", "hourglass"]}>
    {monsterButtons}
    <ResourceStrip width={168} right={32} top={352} />
  </MonsterWindow>
)
