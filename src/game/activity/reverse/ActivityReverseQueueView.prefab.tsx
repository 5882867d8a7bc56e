/*
 * Builds the line-up page: ten numbered places at the top, the monster cards below and the fight
 * buttons at the bottom. A mask, inactive at first, serves the mode in which the player picks a
 * place for a monster.
 */
import {
  Button,
  CloseButton,
  Column,
  Icon,
  Label,
  Node,
  Page,
  ResourceStrip,
  Row,
  Sheet,
  Sprite,
  Title,
  Well,
} from "../../../ui/kit"
import { MonsterList, wild } from "./parts"

/**
 * A place shows either the plus sign or the monster with its remove button. The view switches them
 * and finds the place by its number.
 */
const Place = ({ place }: { place: number }) => (
  <Node name={`place${place}`} width={120} height={120} press={3}>
    <Sprite size={116} picture="kit/slot-116/q1" />
    <Icon name="btnWear" glyph="plus" y={3} opacity={0.75} />
    <Node name="monster" width={116} height={116} active={false}>
      <Sprite name="imgFrame" size={116} />
      <Sprite name="imgIcon" size={96} y={4} />
    </Node>
    <Sprite name="btnRemove" size={44} right={-6} top={-8} picture="kit/token-44/danger/x" press={5} active={false} />
  </Node>
)

/**
 * Numbers five places from first on: row(1) gives 1 to 5 and row(6) gives 6 to 10.
 */
const row = (first: number) => (
  <Row height={124} gap={8}>
    {[0, 1, 2, 3, 4].map(i => (
      <Place place={first + i} />
    ))}
  </Row>
)

/**
 * The order of the children matters. The mask comes after the cards and the bottom buttons, so it
 * covers them, but before the line, the prompt and the close button, which stay on top and can
 * still be used during the choice.
 */
export default (
  <Page background={`scenery/${wild.land}/page`}>
    <Title text="Line-up" look={wild.look} top={20} />
    <ResourceStrip width={168} left={24} top={96} />
    <Well look="ink" width={688} top={474} bottom={116}>
      <MonsterList on="ink" inset={0}>
        <Button name="btnWear" text="Send along" small width={168} height={56} bottom={0} active={false} />
        <Node name="isSet" width={196} height={228} active={false}>
          <Sprite size={44} right={12} top={8} picture="kit/token-44/go/tick" />
          <Button name="btnRemove" text="Leave here" look="quiet" small width={168} height={56} bottom={0} />
        </Node>
      </MonsterList>
    </Well>
    <Row name="bottom" width={688} height={84} bottom={24} gap={24}>
      <Button name="btnOneKeyWear" text="Best line-up" look="sky" width={280} />
      <Button name="btnFight" text="To battle!" look="gold" width={320} />
    </Row>
    <Sprite name="btnWearMask" picture="kit/plain-8/ink" opacity={0.6} press={0} active={false} inset={0} />
    <Sheet name="line" look="paper" radius={32} width={688} height={300} top={166}>
      <Column gap={8}>
        {row(1)}
        {row(6)}
      </Column>
    </Sheet>
    <Label
      name="txtChoose"
      text="Who makes room? Tap a place."
      size="name"
      color="white"
      align="left"
      width={488}
      left={216}
      top={112}
      active={false}
    />
    <CloseButton right={12} top={16} />
  </Page>
)
