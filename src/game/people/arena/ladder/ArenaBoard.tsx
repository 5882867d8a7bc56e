/*
 * Lays out the arena's tab as a fixed column of blocks. The node names form a contract with
 * `ArenaPage`, which looks up `scrollRank`, `myInfo`, `title` and the buttons by them, so a
 * renamed node must be renamed there too.
 */
import { Button, Countdown, type Element, HelpButton, Label, List, Node, Row, Well } from "../../../../ui/kit"
import { Contender, Score } from "../parts"

/** The arena's page with the season's end, the rank list and buttons, which `ArenaPage` fills. */
export function ArenaBoard(): Element {
  // The blocks are placed by hand: the well begins at 76 and is 636 high, so it ends at 712, and
  // the player's own row follows at 724. A change of one height means moving the blocks below it.
  return (
    <Node name="Node1" width={652} height={950}>
      <Row name="title" live width={640} height={64} top={0} gap={0} justify="start">
        <Label text="The season ends in" bold hug align="left" width={330} />
        <Countdown fits width={170} look="paper" />
        <HelpButton right={0} components={[{ type: "LayoutItem", free: true }]} />
      </Row>
      <Well width={652} top={76} height={636}>
        <List
          name="scrollRank"
          grow
          pad={4}
          row={
            <Contender>
              <Score />
            </Contender>
          }
        />
      </Well>
      <Contender name="myInfo" look="sky" width={628} top={724}>
        <Score />
      </Contender>
      <Row width={640} height={84} bottom={8} justify="between">
        <Button name="btnRecord" text="Fights" look="quiet" width={168} />
        <Button name="btnChallenge" text="Challenge" width={248} height={84} />
        <Button name="btnBox" text="Rewards" look="gold" width={168} />
      </Row>
    </Node>
  )
}
