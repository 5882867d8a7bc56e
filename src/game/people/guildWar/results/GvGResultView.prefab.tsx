/*
 * Lays out the result screen: a podium, a ribbon for victory or defeat, and a sheet with scores
 * and rewards. Both ribbons lie in the same spot, and the view shows one of them. The view finds
 * its labels by names such as `place1` and `status`, so these have to change in both places.
 */
import {
  Dim,
  type Element,
  GoOn,
  Label,
  type Look,
  Node,
  Plain,
  RewardRow,
  Row,
  Shade,
  Sheet,
  Sprite,
} from "../../../../ui/kit"

/**
 * Ordered by place. Places count from 1, so third place reads index 2 and gets `orange`.
 */
const papers: Look[] = ["gold", "quiet", "orange"]

/**
 * The block stands on the bottom of the node, and `height` sets how far it rises. The model is
 * placed 14 below its upper edge, so a height of 160 puts it at 146.
 */
const Place = ({ place, height }: { place: number; height: number }): Element => (
  <Node name={`place${place}`} width={204} height={380} top={0}>
    <Sprite width={196} height={height} bottom={0} picture={`kit/sheet-24/${papers[place - 1]}`} />
    <Node name="model" width={10} height={10} bottom={height - 14} />
    <Label name="txtName" bold on={papers[place - 1]} width={190} bottom={44} />
    <Label name="txtKills" size="small" on={papers[place - 1]} width={190} bottom={16} />
  </Node>
)

/**
 * `status` gets no `text`, because the view writes one for victory or defeat.
 */
const Score = ({ name, text }: { name: string; text?: string }): Element => (
  <Plain name={name} width={300} height={56} radius={18}>
    <Label name="txtWhat" text={text} size="small" align="left" left={16} width={170} />
    <Label name="txtScore" bold align="right" right={16} width={104} />
  </Plain>
)

export default (
  <Node width={720} height={1280} components={[{ type: "Clip", clip: "drop" }]}>
    <Dim />
    {/* Hides the fight behind the podium. */}
    <Shade />
    <Sprite name="rays" size={700} y={300} picture="kit/rays-700/gold" opacity={0.5} />
    <Row name="heroes" width={660} height={380} top={290} gap={16}>
      <Place place={2} height={120} />
      <Place place={1} height={160} />
      <Place place={3} height={100} />
    </Row>
    <Node name="title" width={560} height={100} top={150}>
      <Sprite name="won" width={560} height={96} picture="kit/ribbon/gold">
        <Label name="txtTitle" size="title" on="gold" width={440} y={8} />
      </Sprite>
      <Sprite name="lost" width={560} height={96} picture="kit/ribbon/quiet">
        <Label name="txtTitle" size="title" on="quiet" width={440} y={8} />
      </Sprite>
    </Node>
    <Sheet name="scores" look="paper" radius={32} width={668} pad={[24, 24, 32, 24]} gap={12} y={-240}>
      <Label name="txtKills" size="name" />
      <Row gap={16} width={620} height={56}>
        <Score name="status" />
        <Score name="self" text="Your points" />
      </Row>
      <Row gap={16} width={620} height={56}>
        <Score name="guild" text="Guild points" />
        <Score name="total" text="In all" />
      </Row>
      <RewardRow count={6} size={84} gap={12} />
    </Sheet>
    <GoOn bottom={172} />
  </Node>
)
