/*
 * Lays out the page after a transfer: the new job's portrait on a disc, the old and new names with
 * an arrow between them, and the skills. The portrait's offset and zoom are repeated in the view
 * code, so both places have to change together.
 */
import { Dim, GoOn, Icon, Label, Node, Row, Sprite, Title } from "../../../ui/kit"
import { JobPortrait, JobSkillsBlock } from "./public/blocks"

export default (
  <Node width={720} height={1280}>
    <Dim />
    <Sprite size={860} y={218} picture="kit/rays-860/gold" opacity={0.45} />
    <Node name="card" width={680} height={980} components={[{ type: "Clip", clip: "pop" }]}>
      <Title text="A new calling" look="gold" width={480} top={0} />
      <Sprite size={330} y={218} picture="kit/token-330/paper" />
      <JobPortrait size={330} at={218} by={[15, 250]} zoom={1.5} />
      <Row name="names" live width={640} height={60} y={8} gap={16}>
        <Label name="txtBefore" size="name" on="ink" hug width={270} />
        <Icon glyph="right" size={40} color="gold" />
        <Label name="txtNow" size="title" on="coral" hug width={270} />
      </Row>
      <JobSkillsBlock width={640} y={-170} />
      <GoOn bottom={116} />
    </Node>
  </Node>
)
