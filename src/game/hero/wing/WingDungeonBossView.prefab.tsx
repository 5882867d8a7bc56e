/*
 * Lays out the boss window: the boss, a grid of attributes, a row of skills and a button. The view
 * finds cells by number, attribute1 to attribute10 and skill1 to skill6, so both sets must cover
 * what it asks for.
 */
import { Button, Label, Node, Row, Window } from "../../../ui/kit"
import { SkillSlot } from "../../shared/blocks"
import { StageBoss } from "./trialBlocks"

/**
 * Two cells fit side by side in the grid, 8 + 298 + 8 + 298 = 612 of 620, so ten cells take five
 * lines of 44.
 */
export default (
  <Window title="The guardian" width={664} gap={12}>
    <StageBoss name="stage" size={160} height={260} />
    <Node
      name="attributes"
      width={620}
      height={252}
      components={[
        { type: "Sprite", picture: "kit/well-24/inset" },
        { type: "Layout", kind: "grid", cellWidth: 298, cellHeight: 44, paddingTop: 14, paddingLeft: 8, spacingX: 8 },
      ]}
    >
      {Array.from({ length: 10 }, (_, i) => (
        <Node name={`attribute${i + 1}`} width={298} height={44}>
          <Label name="txtName" size="small" color="soft" align="left" left={12} width={176} />
          <Label name="txtValue" bold align="right" right={12} width={110} />
        </Node>
      ))}
    </Node>
    <Row name="skills" width={620} height={104} gap={12}>
      {[1, 2, 3, 4, 5, 6].map(slot => (
        <SkillSlot name={`skill${slot}`} size={90} />
      ))}
    </Row>
    <Button name="btnAttr" text="All attributes" look="sky" width={300} />
  </Window>
)
