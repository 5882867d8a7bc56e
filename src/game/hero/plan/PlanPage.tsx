/*
 * Lays out the page on which a plan is viewed: scrolling sections, a bar with the drop-down list
 * of plans, and a hint for when there is no plan. `Section` gives each part the same frame, a
 * `sheet` with the heading and a `places` node with the content, and `Entry` makes the rows of the
 * list. The node names are what connects this layout to its view, which finds nodes by paths such
 * as `page/scroll/view/content/skills`. Renaming or moving a node here means changing those paths,
 * too.
 */
import {
  Button,
  type Children,
  Choice,
  type Element,
  Icon,
  InUse,
  Label,
  Node,
  Row,
  Sheet,
  Token,
} from "../../../ui/kit"
import { AccessorySlot, SkillSlot } from "../../shared/blocks"
import { PetPlaces, PieceSlot, RelicPlaces, SkillPlaces, StatueLines } from "./blocks"

interface SectionProps {
  /**
   * Covers the sheet and the gap of 12 below it. A height of 188 leaves 188 − 12 = 176 for the
   * sheet and 188 − 80 = 108 for the content.
   */
  height: number
  glyph: string
  /** What the section contains. */
  title: string
  /** Has neither a named set nor a button to a chooser. */
  fixed?: boolean
  /** The distance of the content from the top. */
  from?: number
  /**
   * Goes into the `places` node, where the view looks for slots by name, such as `places/slot1` in
   * the effects section.
   */
  children: Children
}

/** One part of the plan, with the button to its chooser. The height includes the gap below. */
const Section = ({ height, glyph, title, fixed, from = 54, children }: SectionProps) => (
  <Node live width={664} height={height} anchorY={1}>
    <Node
      name="sheet"
      live
      width={664}
      height={height - 12}
      top={0}
      bottom={12}
      components={[{ type: "Sprite", picture: "kit/sheet-24/white" }]}
    >
      <Icon glyph={glyph} size={34} color="coral" left={18} top={8} />
      {fixed ? (
        <Label name="txtTitle" text={title} bold align="left" left={62} width={441} top={12} />
      ) : (
        <Row name="title" live width={410} height={36} left={62} top={8} gap={12} justify="start">
          <Label text={title} bold hug width={200} />
          <Label name="txtTitle" color="soft" hug width={190} />
        </Row>
      )}
      {!fixed && <Button name="btnSwitch" text="Change" look="sky" small width={150} height={52} right={16} top={6} />}
    </Node>
    <Node name="places" width={600} height={height - 80} anchorY={1} top={from}>
      {children}
    </Node>
  </Node>
)

/**
 * One plan in the drop-down list. The view writes `txtName`, and for a locked plan it shows `lock`
 * and turns `bg` grey. The name and the position are given where the entry is placed.
 */
const Entry = () => (
  <Node width={300} height={64} press>
    <Sheet name="bg" width={300} height={64} look="night" radius={22} />
    <Label name="txtName" on="night" width={230} y={4} />
    <Icon name="lock" glyph="padlock" size={30} right={14} y={4} />
  </Node>
)

/** The sections of a plan, and the bar with the drop-down list of plans. Filled by `PlanDetailView`. */
export function PlanPage(): Element {
  // A vertical layout stacks the sections in this order. It has no spacing of its own, because
  // each section's height already contains its gap. The two rows of pieces sit at y 54 and 54 −
  // 108 = −54, which leaves 12 between slots 96 high. `mask` comes after the scroll area and
  // before the bar, to which the open list belongs. The entries of that list start at 0, 70, 140
  // and 210, which fills its height of 280. `mask`, `chooser` and `nodeNone` begin inactive until
  // the view switches them on.
  return (
    <Node name="page" live width={680} height={1004} top={232} bottom={44}>
      <Node name="scroll" live width={680} height={930} top={80} bottom={0} components={[{ type: "ScrollView" }]}>
        <Node name="view" width={680} height={930} top={0} bottom={0} components={[{ type: "Mask" }]}>
          <Node
            name="content"
            width={680}
            height={930}
            top={0}
            anchorY={1}
            components={[{ type: "Layout", kind: "vertical", resizeMode: "container", paddingBottom: 30 }]}
          >
            <Section name="equipment" glyph="broadsword" title="Equipment" height={308}>
              {[
                [1, 2, 3, 4, 5],
                [6, 7, 8, 9, 10],
              ].map((locations, i) => (
                <Row width={512} height={96} x={-58} y={54 - 108 * i} gap={8}>
                  {locations.map(location => (
                    <PieceSlot location={location} />
                  ))}
                </Row>
              ))}
              <AccessorySlot kind="mount" size={96} x={266} />
            </Section>
            <Section name="skills" glyph="magic-swirl" title="Skills" height={188}>
              <SkillPlaces />
            </Section>
            <Section name="pets" glyph="paw-print" title="Pets" height={188}>
              <PetPlaces />
            </Section>
            <Section name="statue" glyph="greek-temple" title="Statue" height={304} from={62}>
              <StatueLines top={0} />
            </Section>
            <Section name="relics" glyph="gem-pendant" title="Relics" height={323} from={42}>
              <RelicPlaces />
            </Section>
            <Section name="effects" glyph="hanger" title="Skills from looks" height={188} fixed>
              <Row width={600} height={96} gap={56}>
                {[1, 2, 3].map(slot => (
                  <SkillSlot name={`slot${slot}`} size={90} />
                ))}
              </Row>
            </Section>
          </Node>
        </Node>
      </Node>
      <Node name="mask" width={720} height={1280} press={0} active={false} />
      <Node name="bar" width={680} height={72} top={0}>
        <Choice name="btnPlan" width={300} left={6} top={1} />
        <Token name="btnRename" glyph="quill" look="quiet" size={58} left={318} top={4} />
        <Button name="btnUse" text="Use this plan" small width={250} height={62} right={6} top={2} />
        <InUse right={20} top={8} active={false} />
        <Node name="chooser" width={300} height={280} left={6} top={78} active={false}>
          <Sheet width={316} height={298} top={-8} look="ink" radius={28} solid />
          {[1, 2, 3, 4].map((number, i) => (
            <Entry name={`entry${number}`} top={i * 70} />
          ))}
        </Node>
      </Node>
      <Sheet name="nodeNone" width={600} height={200} y={60} active={false}>
        <Label text="No plans yet. The first one comes by itself." width={540} lines={3} />
      </Sheet>
    </Node>
  )
}
