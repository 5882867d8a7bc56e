import { ResourceStrip, Window } from "../../../ui/kit"
import { MonsterList, wild } from "./parts"

export default (
  <Window title="Your pack" look={wild.look} height={1160} gap={8}>
    <ResourceStrip width={632} />
    <MonsterList />
  </Window>
)
