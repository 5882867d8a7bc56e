/*
 * Lays out the research screen: a vertically scrolling tree, with a panel for the selected science
 * at the bottom. `ScienceView` and `ScienceItem` find their nodes by path, so renaming or moving a
 * named node here means changing the paths there too. Alternative states lie on top of each other
 * in the panel, and the view switches them on and off.
 */
import {
  Button,
  CloseButton,
  Icon,
  Label,
  Node,
  Page,
  Plain,
  ResourceStrip,
  RichText,
  Row,
  Sheet,
  Sprite,
  Well,
} from "../../../ui/kit"
import { OutlinedPrice } from "../../shared/blocks"
import { SpeedUpPanel } from "../../shared/hurry/SpeedUpPanel"

/**
 * Height of the panel. The tree ends at 416 - 20 = 396 from the bottom, so a strip of 20 runs
 * behind the panel's rounded upper corners.
 */
const PANEL = 416
/**
 * Leaves room above the tree for the resource strip and the close button.
 */
const TOP = 84
/** Height of a row of the tree. */
const ROW = 190

/** A ring with a gap at the bottom. Its fill range shows the level. */
const Ring = ({ picture }: { picture: string }) => (
  <Sprite size={136} picture={picture} fill="radial" fillStart={0.665} fillRange={-0.83} />
)

/**
 * Used both in the tree and in the panel, so that `ScienceItem` can drive either. The lines start
 * hidden and are switched on by `place`, which the panel's copy doesn't go through. There are
 * three of them, so a science can have lines to three children at most. They come first in order
 * to be drawn behind the rings.
 */
const Science = () => (
  <Node width={140} height={140} press>
    <Node name="lines" width={0} height={0}>
      {[1, 2, 3].map(line => (
        <Sprite name={`line${line}`} width={14} height={96} active={false} />
      ))}
    </Node>
    <Sprite name="imgSelected" size={156} picture="kit/token-156/gold" opacity={0.5} active={false} />
    <Ring name="bed" picture="kit/hoop-136/ink" />
    <Ring name="ring" picture="kit/hoop-136/gold" />
    <Sprite name="imgFrame" size={104} />
    <Sprite name="imgIcon" size={68} y={3} />
    <Label name="txtLevel" size="small" on="ink" width={90} bottom={0} />
    <Sprite name="imgMax" size={40} right={6} top={4} picture="kit/token-40/gold/crown" active={false} />
  </Node>
)

/**
 * The inactive `row` is a template that the view clones for each row of the tree. In the panel,
 * either `idle` or `running` is visible, and within `idle` one of `research`, `lock` and `imgTop`.
 */
export default (
  <Page background="scenery/cave/page">
    <Sprite picture="kit/plain-8/night" opacity={0.55} inset={0} />
    <Node
      name="tree"
      live
      left={0}
      right={0}
      top={TOP}
      bottom={PANEL - 20}
      components={[{ type: "ScrollView", horizontal: false }]}
    >
      <Node name="view" inset={0} components={[{ type: "Mask" }]}>
        <Node name="content" width={720} height={ROW} top={0} anchorY={1}>
          <Node name="row" width={720} height={ROW} top={10} active={false}>
            <Science name="item" />
          </Node>
        </Node>
      </Node>
    </Node>
    <ResourceStrip left={10} top={12} width={352} />
    <CloseButton right={12} top={6} />
    <Sheet name="panel" left={0} right={0} bottom={0} height={PANEL} look="paper" radius={36} foot solid>
      <Science name="item" left={24} top={24} />
      <Label name="txtName" size="name" align="left" left={186} width={330} top={26} />
      <Row name="time" live width={172} height={40} right={24} top={22} gap={8} justify="end">
        <Sprite size={34} picture="kit/glyph-34/violet/hourglass" />
        <Label name="txtTime" hug size="name" />
      </Row>
      <Node name="effects" width={510} height={104} left={186} top={74}>
        <Label name="txtNow" align="left" left={0} width={500} top={4} />
        <Icon name="imgArrow" glyph="right" size={28} color="go" left={0} top={52} />
        <Label name="txtNext" size="name" color="good" align="left" left={38} width={460} top={50} />
      </Node>
      <Node name="idle" width={672} height={190} bottom={24}>
        <Node name="research" width={672} height={150} bottom={10}>
          <OutlinedPrice name="price" bottom={100} />
          <Button name="btnResearch" text="Research" width={300} bottom={10} />
        </Node>
        <Well name="lock" width={672} height={150}>
          <Sprite size={52} left={24} picture="kit/glyph-52/disabled/padlock" />
          <RichText name="txtLock" lines={3} align="left" width={550} left={96} top={36} />
        </Well>
        <Plain name="imgTop" width={280} height={64} look="gold" radius={32}>
          <Label text="Fully researched" size="name" on="gold" width={250} />
        </Plain>
      </Node>
      <SpeedUpPanel name="running" width={676} bottom={22} />
    </Sheet>
  </Page>
)
