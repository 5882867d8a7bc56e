/*
 * Lays out the window for a quick pass: lines for the record and the target, a boss, the rewards,
 * and a row with buttons for the rules, the pass and the boss.
 */
import { Button, HelpButton, Label, Row, Token, Window } from "../../../ui/kit"
import { Rewards, StageBoss } from "./trialBlocks"

export default (
  <Window title="Fly past" width={660} gap={12}>
    <Label name="txtRecord" color="soft" width={560} />
    <Label name="txtTarget" size="name" width={560} />
    <StageBoss name="stage" size={240} height={340} />
    <Rewards name="rewards" title="On the way" width={600} />
    <Row gap={16}>
      <HelpButton name="btnRule" />
      <Button name="btnPass" text="Off we fly!" look="gold" width={300} />
      <Token name="btnBoss" glyph="magnifying-glass" look="violet" size={64} />
    </Row>
  </Window>
)
