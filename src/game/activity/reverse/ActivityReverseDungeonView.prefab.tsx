/*
 * Builds the page of chapters: a scrolling list and an info panel for one chapter. Both take up
 * the same area, so the panel starts inactive and the view shows one of them at a time. The view
 * finds the nodes by name, so a renamed node needs the same change there.
 */
import {
  Button,
  CloseButton,
  GoodsSlot,
  HelpButton,
  Icon,
  Label,
  List,
  Node,
  Page,
  plainOf,
  RichTaskRow,
  Sheet,
  Sprite,
  Title,
} from "../../../ui/kit"
import { wild } from "./parts"

/**
 * A row holds two alternatives, the chapter sheet and the banner for the end of the list, and the
 * view activates one. Stars are drawn twice at the same spot: the unnamed sprites stay as empty
 * outlines, while star1 to star3 are gold and get switched by the result. Star 2 sits at 276 + 56
 * = 332. The lock comes last in the sheet so that it covers the button and the picture.
 */
const row = (
  <Node name="itemChapter" width={672} height={200}>
    <Sheet name="chapter" look="paper" radius={28} width={672} height={192} pad={0}>
      <Sprite width={240} height={170} left={16} top={8} picture={`ui/atlas/festival/poster_${wild.land}`} />
      <Node name="model" width={10} height={10} x={-200} y={-56} />
      <Label name="txtName" size="name" align="left" left={276} width={380} top={20} />
      {[1, 2, 3].map(star => (
        <Sprite size={48} left={276 + 56 * (star - 1)} top={76} picture="kit/glyph-48/edge/star" />
      ))}
      {[1, 2, 3].map(star => (
        <Icon name={`star${star}`} glyph="star" color="gold" left={276 + 56 * (star - 1)} top={76} />
      ))}
      <Button name="btnGo" text="Go" look="gold" badge width={170} right={16} bottom={20} />
      <Node name="lock" press={0} inset={0}>
        <Sprite picture={plainOf("inset", 28)} opacity={0.55} left={0} right={0} top={0} bottom={8} />
        <Sprite size={44} right={8} top={8} picture="kit/token-44/night/padlock" />
        <Label name="txtLock" size="small" lines={2} width={204} left={276} top={126} />
      </Node>
    </Sheet>
    <Sprite name="des" width={560} height={72} picture={plainOf("ink", 36)} opacity={0.8}>
      <Label text="More chapters are to come" color="white" width={520} />
    </Sprite>
  </Node>
)

/**
 * The boss nodes are numbered from 1, like the lanes passed to the boss view, but the task rows
 * from 0. With x = (lane - 2) * 232 the three bosses stand at -232, 0 and 232, which leaves 16
 * between cards 216 wide.
 */
export default (
  <Page background={`scenery/${wild.land}/page`}>
    <Title text="The Raid" look={wild.look} top={20} />
    <HelpButton left={16} top={20} />
    <Label text="Spoils of war" bold on="ink" align="right" width={400} right={124} top={138} />
    <GoodsSlot name="itemGrid" size={84} right={24} top={112} />
    <List name="scrollList" row={row} gap={24} width={704} top={208} bottom={0} />
    <Node name="info" width={704} height={1040} y={-60} active={false}>
      <Sprite width={480} height={56} top={0} picture={plainOf("ink", 28)} opacity={0.8} />
      <Label name="txtName" size="name" color="white" width={450} top={8} />
      {[1, 2, 3].map(lane => (
        <Node name={`boss${lane}`} width={216} height={320} x={(lane - 2) * 232} top={72} press={3}>
          <Sprite width={216} height={320} picture={plainOf("night", 28)} opacity={0.85} />
          <Node name="model" width={10} height={10} y={-110} scale={2.4} />
          <Sprite size={40} right={8} top={8} picture="kit/token-40/sky/info" />
        </Node>
      ))}
      <Sheet look="paper" radius={32} width={704} height={472} top={408} gap={12} pad={16}>
        {[0, 1, 2].map(i => (
          <RichTaskRow name={`task${i}`} height={132} bar={false} />
        ))}
      </Sheet>
      <Button name="btnLine" text="Choose your beasts" look="gold" width={400} height={88} top={904} />
    </Node>
    <CloseButton right={12} top={16} />
  </Page>
)
