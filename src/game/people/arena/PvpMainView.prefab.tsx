import { Window } from "../../../ui/kit"
import { ArenaBoard } from "./ladder/ArenaBoard"

export default (
  <Window title="Arena" container="content" width={684}>
    <ArenaBoard />
  </Window>
)
