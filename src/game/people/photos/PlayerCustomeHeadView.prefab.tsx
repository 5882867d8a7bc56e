/*
 * Lays out the window with three places for the player's pictures above the upload and use
 * buttons. Each place already contains the parts for its different states, and those with
 * `active={false}` start hidden.
 */
import { Badge, Button, Chosen, Icon, Label, Node, Row, Sprite, Well, Window } from "../../../ui/kit"

/**
 * The ring's picture name is derived from this, "kit/hoop-174/white" for 168, so another size
 * needs a picture of that size. The radii 84 and 90 are fixed and must be changed too.
 */
const size = 168

/**
 * The circles share a centre at 96: 12 + 168 / 2 for the picture and 6 + 180 / 2 for `Chosen`.
 */
const Place = () => (
  <Node width={size + 24} height={size + 24} press>
    <Well width={size} height={size} top={12} radius={84} />
    <Icon name="imgAdd" glyph="plus" size={72} color="edge" top={size / 2 - 24} />
    <Sprite name="imgIcon" size={size} top={12} fill="disc" active={false}>
      <Sprite size={size + 6} picture={`kit/hoop-${size + 6}/white`} />
    </Sprite>
    <Chosen size={size + 12} top={6} radius={90} />
    <Sprite
      name="review"
      width={size}
      height={44}
      top={size / 2 - 10}
      picture="kit/plain-22/ink"
      opacity={0.78}
      active={false}
    >
      <Label text="In review" size="small" color="white" width={size - 16} />
    </Sprite>
    <Sprite name="imgUsed" size={44} left={4} top={size - 30} picture="kit/token-44/go/tick" active={false} />
    <Sprite
      name="btnDelete"
      size={56}
      right={0}
      top={0}
      picture="kit/token-56/danger/trash-can"
      press={5}
      active={false}
    />
    <Badge active={false} left={22} top={22} />
  </Node>
)

export default (
  <Window title="Your pictures" height={520}>
    <Row name="places" gap={8} height={size + 24}>
      <Place name="head1" />
      <Place name="head2" />
      <Place name="head3" />
    </Row>
    <Label text="Each picture is looked at before others see it." size="small" color="soft" lines={2} />
    <Row gap={24}>
      <Button name="btnUpload" text="Upload" look="sky" width={240} />
      <Button name="btnUse" text="Use" width={240} />
    </Row>
  </Window>
)
