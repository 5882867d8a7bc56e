/*
 * Lays out the window with the purse and all monsters. Each card's tick stays inactive until the
 * view marks it owned.
 */
import { ResourceStrip, Sprite, Well, Window } from "../../../ui/kit"
import { MonsterList, wild } from "./parts"

export default (
  <Window title="Your pack" look={wild.look} height={1160} gap={8}>
    <ResourceStrip width={632} />
    <Well grow>
      <MonsterList>
        <Sprite name="owned" size={44} bottom={2} picture="kit/token-44/go/tick" active={false} />
      </MonsterList>
    </Well>
  </Window>
)
