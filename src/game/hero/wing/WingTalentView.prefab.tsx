/*
 * Lays out the talent page: a tab for each family, a scrolling tree, and the purse. One set of
 * slots and lines serves all families, so icons, pictures and levels are left empty here. Slots
 * and lines both take their points from talentPlaces, so a change there moves them together.
 */
import { Badge, Label, Node, Plain, Sheet, Sprite, Token } from "../../../ui/kit"
import { Purse } from "../../shared/blocks"
import { linksOf, PITCH, placeOfSlot, SLOTS, TREE_TOP } from "./talentPlaces"

/**
 * The height of the frame. The mask inside takes 8 less, 752, so that scrolled talents are cut off
 * within the frame.
 */
const HEIGHT = 760

/**
 * The whole slot takes the press, not just its icon. The dot starts hidden.
 */
const Talent = ({ slot }: { slot: number }) => (
  <Node name={`slot${slot}`} {...placeOfSlot(slot)} width={96} height={110} press>
    <Plain width={92} height={92} top={0} look="ink" radius={46} />
    <Sprite name="imgBack" size={92} top={0} />
    <Sprite name="imgIcon" size={58} top={14} />
    <Label name="txtLevel" size="small" on="ink" width={96} bottom={2} />
    <Badge name="imgDot" right={2} top={0} active={false} />
  </Node>
)

/** A line from one slot to one that follows it. */
const Link = ({ from, to }: { from: number; to: number }) => {
  // Both ends come from the same function that places the slots, so a line runs from middle to
  // middle.
  const [a, b] = [placeOfSlot(from), placeOfSlot(to)]
  // The line is placed by its own middle, halfway between the slots, and turned along the way from
  // one to the other. From (0, 0) to (30, -40) it gets the length 50, the place (15, -20) and the
  // angle -53.1. Multiplying by 1800 before rounding and dividing by 10 afterwards keeps one
  // decimal of the degrees.
  const [dx, dy] = [b.x - a.x, b.y - a.y]
  return (
    <Sprite
      name={String(to)}
      width={Math.round(Math.hypot(dx, dy))}
      height={10}
      x={a.x + dx / 2}
      y={a.y + dy / 2}
      angle={Math.round((Math.atan2(dy, dx) * 1800) / Math.PI) / 10}
      picture="kit/tilted-5/quiet"
    />
  )
}

/**
 * Tabs are 150 wide and start 162 apart, at 16, 178 and 340. The last one ends at 490, which
 * leaves room for the reset button that starts at 640 - 44 - 68 = 528.
 */
const Family = ({ family, glyph }: { family: number; glyph: string }) => (
  <Node name={`family${family}`} width={150} height={78} left={16 + (family - 1) * 162} top={8} press>
    <Sheet width={150} height={72} look="quiet" />
    <Sheet name="imgSelected" width={150} height={72} look="coral" active={false} />
    <Sprite size={44} y={5} picture={`kit/glyph-44/white/${glyph}`} />
    <Badge name="imgDot" right={0} top={-4} active={false} />
  </Node>
)

/**
 * The content is anchored at its top edge, and the nodes for lines and slots sit there without a
 * size, so its height can change without moving the talents. That height is 7 steps of PITCH with
 * TREE_TOP at both ends. Lines come before slots, so the talents cover the ends of the lines. A
 * link from slot 2 to slot 5 would be found as line2/5.
 */
export default (
  <Node width={720} height={1280}>
    <Node name="families" width={640} height={90} top={150}>
      <Family family={1} glyph="broadsword" />
      <Family family={2} glyph="bow-arrow" />
      <Family family={3} glyph="wizard-staff" />
      <Token name="btnReset" glyph="clockwise-rotation" look="quiet" size={68} right={44} top={12} />
    </Node>
    <Node
      name="tree"
      width={640}
      height={HEIGHT}
      top={250}
      components={[
        { type: "Sprite", picture: "kit/well-28/night" },
        { type: "ScrollView", horizontal: false },
      ]}
    >
      <Node name="view" width={636} height={HEIGHT - 8} components={[{ type: "Mask" }]}>
        <Node name="content" width={636} height={TREE_TOP * 2 + 7 * PITCH} top={0} anchorY={1}>
          <Node name="lines" width={0} height={0} top={0}>
            {SLOTS.map(slot => (
              <Node name={`line${slot}`} width={0} height={0}>
                {linksOf(slot).map(to => (
                  <Link from={slot} to={to} />
                ))}
              </Node>
            ))}
          </Node>
          <Node name="slots" width={0} height={0} top={0}>
            {SLOTS.map(slot => (
              <Talent slot={slot} />
            ))}
          </Node>
        </Node>
      </Node>
    </Node>
    <Purse name="purse" plus={false} width={190} top={1024} />
    <Label
      text="Three masterpieces are the most that anybody can sew."
      size="small"
      color="soft"
      width={620}
      top={1088}
    />
  </Node>
)
