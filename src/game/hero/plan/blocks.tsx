/*
 * Builds the layouts that the plan prefabs share: lines of slots for the single features, and two
 * windows to choose from. The node names are the link to the views, which find their nodes by
 * paths such as `places`, `slot3` or `txtName`, so a name can only change together with the code
 * that looks it up. In `TabChooser` the row is a template: `PlanTabChooser` takes it out of the
 * list, clones it for each tab and fills the clones.
 */
import {
  Button,
  type Children,
  Column,
  type Element,
  GoodsSlot,
  InUse,
  Label,
  List,
  Node,
  Plain,
  Row,
  ScrollText,
  Sheet,
  Sprite,
  Title,
  Well,
  Window,
} from "../../../ui/kit"
import { LookSlot, SkillSlot } from "../../shared/blocks"
import { relicPictures } from "../relic/public/relicPictures"

/** The slots of the five skills that players choose. The first skill position belongs to the job. */
export const SkillPlaces = () => (
  <Row width={600} height={96} gap={24}>
    {[2, 3, 4, 5, 6].map(place => (
      <SkillSlot name={`slot${place}`} size={90} />
    ))}
  </Row>
)

/**
 * Places count from 1 here, unlike those of the skills, which start at 2. `petTabs.show` looks up
 * a slot for each entry of `PET_PLACES`, so a place without a slot here would break it.
 */
export const PetPlaces = () => (
  <Row width={600} height={96} gap={24}>
    {[1, 2, 3, 4, 5].map(place => (
      <SkillSlot name={`slot${place}`} size={90} />
    ))}
  </Row>
)

/** The slots of the seven relic types. */
export const RelicPlaces = () => (
  <Column width={600} gap={8}>
    {[
      [1, 2, 3, 4],
      [5, 6, 7],
    ].map(places => (
      <Row width={600} height={96} gap={24}>
        {places.map(place => (
          <Node name={`slot${place}`} width={90} height={90} press>
            {relicPictures(90)}
            <Label name="txtLevel" fontSize={19} on="ink" width={84} bottom={4} />
          </Node>
        ))}
      </Row>
    ))}
  </Column>
)

/** Up to five attributes of a statue. */
export const StatueLines = () => (
  <Node
    name="lines"
    width={600}
    height={5 * 55}
    top={0}
    anchorY={1}
    components={[{ type: "Layout", kind: "vertical", spacingY: 7 }]}
  >
    {[1, 2, 3, 4, 5].map(line => (
      <Node name={`line${line}`} width={590} height={48}>
        <Plain width={590} height={48} radius={20} />
        <Label name="txtName" align="left" left={20} width={380} />
        <Label name="txtValue" bold color="good" align="right" right={20} width={150} />
      </Node>
    ))}
    <Label name="none" text="Nothing carved yet" size="small" color="soft" width={590} height={40} active={false} />
  </Node>
)

/**
 * `showPieces` and `wirePieces` find the slot by its location. `imgLook` starts hidden, and
 * `showPieces` activates it only if the slot holds a piece and the model allows the mark.
 */
export const PieceSlot = ({ location, size = 96 }: { location: number; size?: number }) => (
  <GoodsSlot name={`slot${location}`} size={size} level>
    <Sprite name="imgLook" size={32} left={-6} top={-6} picture="kit/token-32/violet/hanger" active={false} />
    <Node name="effect" width={0} height={0} />
  </GoodsSlot>
)

interface ChooserProps {
  title: string
  /** The name and height of a row. */
  row: string
  /**
   * Includes the title line. The places start at 66 and get the height less 76, which leaves 10
   * below them: a row of 182 has places from 66 to 172.
   */
  height: number
  /**
   * Goes into `places`, and has to contain the slots or lines that the `show` of the feature's
   * part looks up.
   */
  children: Children
}

/** A window with a row for each tab of a feature. The tab that the plan uses is marked. */
export function TabChooser({ title, row, height, children }: ChooserProps): Element {
  // `nodeCur` and `btnSwitch` share the top right corner, so only one of them may be active at a
  // time. `mark` in `PlanTabChooser` switches both together; until then the row counts as not
  // used.
  const template = (
    <Sheet name={row} width={616} height={height} pad={0} anchorY={1}>
      <Label name="txtName" bold align="left" left={20} width={330} top={14} />
      <InUse name="nodeCur" right={16} top={8} active={false} />
      <Button name="btnSwitch" text="Use" small width={150} height={52} right={16} top={6} />
      <Node name="places" width={600} height={height - 76} top={66}>
        {children}
      </Node>
    </Sheet>
  )
  // The container's name is part of the paths in `PlanTabChooser`, such as `content/scroll` and
  // `content/btnGoTo`. That class also expects the template as the first child of the list's
  // content.
  return (
    <Window title={title} height={1080} container="content">
      <Well grow width={640} pad={4}>
        <List name="scroll" row={template} pad={4} />
      </Well>
      <Button name="btnGoTo" text="Change them" look="sky" width={280} />
    </Window>
  )
}

/** A window to choose the look whose skill a plan uses. */
export function LookChooser({ title }: { title: string }): Element {
  // `btnUse` and `btnNoUse` occupy the same spot at the bottom of the sheet, so they are meant to
  // take turns. `btnNoUse` and `txtEmpty` start inactive and stay so until a view activates them.
  return (
    <Window pad={[16, 16, 24, 16]} height={640} container="content">
      {/* The ribbon leaves 368 units for the text. */}
      <Title text={title} width={488} />
      <Sheet name="nodeSkill" width={632} height={250} pad={0}>
        <SkillSlot name="skill" size={104} left={22} top={22} />
        <Label name="txtName" size="name" align="left" left={146} right={20} top={18} />
        <ScrollText text="txtDesc" plain width={466} height={100} left={146} top={58} />
        <Button name="btnUse" text="Use" width={240} bottom={16} />
        <Button name="btnNoUse" text="Stop using" look="quiet" width={240} bottom={16} active={false} />
        <Label name="txtEmpty" text="Nothing to choose from yet" color="soft" width={560} active={false} />
      </Sheet>
      <Well grow width={632} pad={4}>
        <List name="scroll" row={<LookSlot name="item" />} columns={5} gap={8} />
      </Well>
    </Window>
  )
}
