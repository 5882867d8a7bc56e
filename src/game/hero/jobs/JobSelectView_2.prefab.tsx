/*
 * Lays out two jobs side by side above a block of skills and the button for the transfer. The view
 * code finds nodes by these names. It hides `line2` and `item3` and moves `item2` to x 145,
 * opposite `item1` at -145.
 */
import { Button, Check, Column, Node, Plain, Sprite, Window } from "../../../ui/kit"
import { JobChoice, JobSkillsBlock } from "./public/blocks"

export default (
  <Window title="" gap={16}>
    <Node name="jobs" width={624} height={290} anchorY={0}>
      <Plain pad={0} name="line1" width={120} height={12} look="coral" radius={6} y={20} />
      <Plain pad={0} name="line2" width={120} height={12} look="coral" radius={6} y={20} active={false} />
      <Sprite size={56} y={20} picture="kit/token-56/coral/right" />
      <JobChoice name="item1" x={-145} />
      <JobChoice name="item2" />
      <JobChoice name="item3" />
    </Node>
    <JobSkillsBlock width={624} />
    <Column name="foot" width={624} height={156} gap={8} justify="center" live>
      <Check name="skip" text="Skip the scene from now on" width={350} />
      <Button name="btnSure" text="This is my way" look="gold" width={300} />
    </Column>
  </Window>
)
