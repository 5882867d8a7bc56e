/*
 * Lays out a single received item on a token, with turning rays behind it and its name below.
 */
import { Dim, GoOn, Label, Node, Sprite } from "../../../ui/kit"

/**
 * The clip targets `root/content` only, so the token pops in with its icon while the rays and
 * texts stay out of it.
 */
export default (
  <Node width={720} height={1280} components={[{ type: "Clip", clip: "pop", target: "root/content" }]}>
    <Dim />
    <Node name="root" width={600} height={600}>
      <Sprite name="rays" size={760} picture="kit/rays-760/gold" opacity={0.7} />
      <Node name="content" width={300} height={300}>
        <Node name="item" width={260} height={260}>
          <Sprite size={240} picture="kit/token-240/paper" />
          <Sprite name="imgIcon" size={150} y={8} />
        </Node>
      </Node>
      <Label text="For you!" size="title" on="coral" width={500} y={210} />
      <Label name="txtName" size="name" on="ink" width={500} y={-160} />
      <GoOn y={-240} />
    </Node>
  </Node>
)
