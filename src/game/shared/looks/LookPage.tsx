/*
 * Lays out a page for browsing looks, from top to bottom: a list of looks, a stage with the
 * selected look, its skill, and the cost and effect of its next level. Buttons that exclude each
 * other lie on the same spot, so the view decides which can be seen. `LookSkinView` finds the
 * nodes by their paths, so renaming or moving one here means changing the view as well.
 */
import {
  Button,
  type Element,
  GoodsSlot,
  Icon,
  Label,
  List,
  Node,
  Plain,
  Row,
  ScrollText,
  Sheet,
  Sprite,
  Token,
} from "../../../ui/kit"
import { Arrows, LookSlot, Purse, SkillSlot, textLookOn } from "../blocks"

/**
 * The list and the three blocks below it share this width, on a page 720 wide.
 */
const WIDTH = 640

interface LookPageProps {
  /**
   * All blocks hang on this value, so the page moves as a whole. The list ends at `from` + 116,
   * the stage runs from + 126 to + 606, the skill from + 618 to + 790, and the last block from +
   * 806 to + 978. On a page 1280 high, `from` can be at most 302 before the bottom is cut off.
   */
  from: number
  /**
   * Chooses the stage's background and, through `textLookOn`, the matching text style of the
   * look's name.
   */
  sky?: "sky" | "violet"
  /** Texts of the buttons that use the shown look and take it off. */
  use?: readonly [use: string, rest: string]
  /** Distance of the looks' origin below the middle. Looks that stand on the ground have it at their feet. */
  low?: number
  /** The looks can be tried out in a fight. */
  canTry?: boolean
}

/** A page of looks that begins at the distance `from` from the top. `LookSkinView` fills it. */
export function LookPage({ from, sky = "sky", use = ["Wear", "Take off"], low = -6, canTry }: LookPageProps): Element {
  // Each star is a stack of three overlapping marks: 3 × 36 − 2 × 14 = 80, the width of its node.
  // Three marks are enough for looks up to level 15. `btnTry` only exists with `canTry`, and the
  // view looks it up if its kind has `tryOut`, so a kind with `tryOut` needs a page with `canTry`.
  return (
    <Node width={720} height={1280}>
      <List
        name="looks"
        row={<LookSlot name="itemLook" />}
        horizontal
        gap={8}
        pad={[0, 4]}
        width={WIDTH}
        height={116}
        top={from}
      />
      <Sprite name="show" width={WIDTH} height={480} top={from + 126} picture={`kit/well-28/${sky}`}>
        <Sprite size={400} picture="kit/rays-400/white" opacity={0.4} />
        <Node name="effect" width={10} height={10} y={-low} />
        <Label name="txtName" size="name" on={textLookOn(sky)} width={310} top={12} />
        <Purse name="gold" still width={150} right={10} top={2} />
        <Row name="stars" width={420} height={44} top={54} gap={4}>
          {[1, 2, 3, 4, 5].map(star => (
            <Node
              name={`star${star}`}
              width={80}
              height={40}
              components={[{ type: "Layout", kind: "horizontal", justify: "center", spacingX: -14 }]}
            >
              {[1, 2, 3].map(() => (
                <Sprite size={36} picture="kit/glyph-36/night/star" />
              ))}
            </Node>
          ))}
        </Row>
        {canTry && <Token name="btnTry" glyph="crossed-swords" look="sky" size={72} right={14} bottom={14} />}
        <Arrows name="arrows" width={WIDTH - 28} />
        <Button name="btnUse" text={use[0]} width={200} bottom={14} />
        <Button name="btnCancel" text={use[1]} look="quiet" width={200} bottom={14} />
      </Sprite>
      <Sheet name="skill" width={WIDTH} height={172} top={from + 618} radius={26}>
        <SkillSlot name="slot" size={88} left={20} top={30} />
        <Label name="txtName" size="name" align="left" left={128} width={290} top={18} />
        <ScrollText text="txtDesc" size={24} plain width={300} height={106} left={128} top={54} />
        <Token name="btnUpgrade" glyph="magnifying-glass" look="violet" size={52} left={70} top={88} />
        <Button name="btnUse" text="Use skill" look="sky" small width={176} right={18} top={48} />
        <Button name="btnNoUse" text="Stop using" look="quiet" small width={176} right={18} top={48} />
      </Sheet>
      <Node name="raise" width={WIDTH} height={172} top={from + 806}>
        <Label name="txtEffect" bold align="left" left={16} width={300} top={34} />
        <Row name="change" live width={280} height={36} left={16} top={74} gap={12} justify="start">
          <Label name="txtBase" hug size="name" />
          <Icon name="imgArrow" glyph="right" size={28} color="go" />
          <Label name="txtNext" hug size="name" color="good" />
        </Row>
        <Node name="cost" width={110} height={150} right={226} top={8}>
          <GoodsSlot name="itemGrid" size={96} top={0} />
          <Label name="txtCost" bold width={130} bottom={14} />
        </Node>
        <Button name="btnUnlock" label="txtUnlock" text="Unlock" width={204} right={8} bottom={40} />
        <Plain name="nodeTop" width={200} height={56} right={20} bottom={50} look="gold" radius={28}>
          <Label text="Finished" on="gold" width={180} />
        </Plain>
      </Node>
    </Node>
  )
}
