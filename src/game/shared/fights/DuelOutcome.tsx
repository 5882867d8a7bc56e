/*
 * Draws the frame that duel results share: a dimmed screen, a sheet with two banners and two
 * players, and room for extra content. Both banners lie in the same place, so the code that fills
 * the view has to show just one. `details` is drawn once in `head1` and once in `head2`, so its
 * nodes must be looked up through their side.
 */
import {
  type Children,
  Column,
  Dim,
  type Element,
  GoOn,
  Head,
  Icon,
  Label,
  type Look,
  Node,
  Row,
  Sheet,
  Sprite,
  Title,
} from "../../../ui/kit"

const Side = ({ name, children }: { name: string; children?: Children }) => (
  <Column name={name} width={248} gap={12}>
    <Head size={128} />
    <Label name="txtName" size="name" />
    {children}
  </Column>
)

/**
 * `look` also picks the rays picture, so a new look needs a picture of that name in
 * `kit/rays-760`.
 */
const Banner = ({ name, text, look }: { name: string; text: string; look: Look }) => (
  <Node name={name} width={480} height={80}>
    <Sprite size={760} picture={`kit/rays-760/${look}`} opacity={0.3} />
    <Title text={text} look={look} width={480} />
  </Node>
)

interface OutcomeProps {
  /**
   * Height of the sheet alone. The surrounding node keeps its 1280.
   */
  height: number
  /** Further content below each player's name. */
  details?: Element
  children?: Children
}

/** The result of a duel. `showOutcome` fills it. A tap anywhere closes it. */
export function DuelOutcome({ height, details, children }: OutcomeProps): Element {
  // The clip finds the sheet by the name `outcome`, so both must change together. With `details`
  // the row grows by 236 - 184 = 52, which is the column's gap of 12 and 40 for the content.
  return (
    <Node width={720} height={1280} components={[{ type: "Clip", clip: "drop", target: "outcome" }]}>
      <Dim />
      <Sheet name="outcome" look="paper" radius={40} width={640} height={height} pad={[64, 24, 24, 24]} gap={24}>
        <Banner name="nodeWin" text="Victory!" look="gold" top={-44} />
        <Banner name="nodeDefeat" text="Defeat" look="quiet" top={-44} />
        <Row height={details ? 236 : 184} gap={8}>
          <Side name="head1">{details}</Side>
          <Icon glyph="crossed-swords" size={64} color="coral" y={details ? 50 : 24} />
          <Side name="head2">{details}</Side>
        </Row>
        {children}
        <GoOn bottom={-72} />
      </Sheet>
    </Node>
  )
}
