/*
 * Lays out a window for one decoration: a masked picture, a row of stars for the level, a
 * description, the attributes and two rows of buttons. The title is left empty, because the view
 * writes the decoration's name there. Building and using are separate rows, so the view can hide
 * either one.
 */
import { Button, GoodsSlot, Icon, Label, List, Node, Plain, Row, Sprite, Window } from "../../../../ui/kit"
import { attributeRow } from "../../../shared/tracks/TrackPage"

/**
 * Shared by the picture, the description and the button rows, so that their edges line up.
 */
const WIDTH = 632

/**
 * The land picture of 720 by 1200 is larger than its frame, and the mask cuts it to 330 in height.
 * Each slot stacks stars of 30, 24 and 18 over a plain one, so a larger star stays visible around
 * a smaller one. `btnOff` can sit in the middle, between the places of the other two, because the
 * view never shows it together with them.
 */
export default (
  <Window title="" width={684}>
    <Sprite
      name="picture"
      width={WIDTH}
      height={330}
      picture="kit/plain-28/inset"
      components={[{ type: "Mask", shape: "picture" }]}
    >
      <Sprite name="imgLand" width={720} height={1200} y={-90} />
      <Sprite name="imgDec" width={300} height={220} y={-10} />
      <Plain name="money" row live width={256} height={44} radius={22} gap={8} right={12} top={12}>
        <Label text="You have" hug size="small" color="soft" />
        <Icon glyph="two-coins" size={28} color="F0A81E" />
        <Label name="txtMoney" hug size="small" bold />
      </Plain>
    </Sprite>
    <Row name="marks" width={420} height={32} gap={16}>
      {[0, 1, 2, 3, 4].map(slot => (
        <Node name={`slot${slot}`} width={68} height={32}>
          <Sprite size={30} picture="kit/glyph-30/edge/star" />
          {[0, 1, 2].map(mark => (
            <Sprite
              name={`mark${mark}`}
              size={30 - 6 * mark}
              picture={`kit/glyph-${30 - 6 * mark}/${["gold", "orange", "danger"][mark]}/star`}
              active={false}
            />
          ))}
        </Node>
      ))}
    </Row>
    <Plain width={WIDTH} height={56} radius={20}>
      <Label name="txtDesc" width={600} />
    </Plain>
    <List name="attributes" row={attributeRow} gap={4} pad={[0, 4]} width={640} height={44} />
    <Node name="build" width={WIDTH} height={84}>
      <Node name="cost" width={220} height={84} left={86}>
        <GoodsSlot name="itemGrid" size={80} left={0} />
        <Label name="txtCost" size="name" align="left" left={96} right={0} />
      </Node>
      <Button name="btnUp" text="Build" width={248} right={56} />
    </Node>
    <Node name="use" width={WIDTH} height={84}>
      <Button name="btnPreview" text="Try it" look="sky" width={248} left={56} />
      <Button name="btnUse" text="Use" width={248} right={56} />
      <Button name="btnOff" text="Put away" look="quiet" width={248} />
    </Node>
  </Window>
)
