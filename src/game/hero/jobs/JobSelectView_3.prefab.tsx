/*
 * Lays out the comparison of two jobs: their pictures at the top, then their active skills with an
 * arrow between them, then one row of passive skills. The view code builds its paths from the slot
 * names, such as `actives/1` and `passive3`, so names and numbers have to match there.
 */
import { Button, Check, Column, Icon, Label, Node, Plain, Row, Sheet, Sprite, Window } from "../../../ui/kit"
import { SkillSlot } from "../../shared/blocks"
import { JobChoice } from "./public/blocks"

/**
 * In a passive slot the padlock `cover` starts hidden and `up` starts visible. The view sets both
 * on opening, depending on the skills of the two jobs.
 */
export default (
  <Window title="The last step" gap={16}>
    <Node name="jobs" width={624} height={290}>
      <Plain pad={0} width={120} height={12} look="coral" radius={6} y={20} />
      <Sprite size={56} y={20} picture="kit/token-56/coral/right" />
      <JobChoice name="item1" x={-145} />
      <JobChoice name="item2" x={145} />
    </Node>
    <Sheet name="skills" width={624} pad={16} gap={12}>
      <Node name="actives" width={588} height={110}>
        <SkillSlot name="1" size={104} x={-145} />
        <Icon glyph="right" size={56} color="coral" />
        <SkillSlot name="2" size={104} x={145} />
      </Node>
      <Label text="Passive skills" bold width={400} />
      <Row width={588} height={86} gap={40}>
        {[1, 2, 3, 4, 5].map(slot => (
          <SkillSlot name={`passive${slot}`} size={76}>
            <Sprite name="cover" size={76} picture="kit/token-76/disabled/padlock" active={false} />
            <Sprite name="up" size={36} right={-10} top={-8} picture="kit/token-36/go/upgrade" />
          </SkillSlot>
        ))}
      </Row>
    </Sheet>
    <Column name="foot" width={624} height={156} gap={8} justify="center" live>
      <Check name="skip" text="Skip the scene from now on" width={350} />
      <Button name="btnSure" text="Awaken" look="gold" width={300} />
    </Column>
  </Window>
)
