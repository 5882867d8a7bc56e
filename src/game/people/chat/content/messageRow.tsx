/*
 * Builds the template of one chat row, with a time label above and the content below. One tree
 * holds the nodes for all kinds of content: text, voice, emoticon, picture and shared cards lie
 * over each other beneath the name line, so the code that fills a row has to activate those that
 * fit the message. The card nodes are generated from `cardSlots` and start inactive. The names
 * under `playerInfo` are the paths that `NameLine` looks up, such as `sex/nan` and `gmIcon`, so
 * both must change together.
 */
import { Head, Icon, Label, NationFlag, Node, Plain, Sprite, TitleBadge } from "../../../../ui/kit"
import { cardSlots } from "../cards/cardSlots"

/**
 * The row, the name line and the content areas all take this width. `setAlign` measures the right
 * edge from the width of the parent, so a narrower `playerInfo` would shift the player's own name
 * and badges.
 */
export const WIDTH = 676
/**
 * The initial height of both the row and its `content` node. It isn't a limit: the message area
 * starts at 42 and is 90 high, so it already reaches 132. With the anchor at the upper edge, a
 * change of height moves the lower edge and leaves the name line in place.
 */
const HEIGHT = 120
/** Height of the line with the sender's name. */
const NAME_HEIGHT = 42

/** The anchor is at the upper edge, because the height of the content varies. */
const row = { width: WIDTH, height: HEIGHT, top: 0, anchorY: 1 }

/** A voice message. The tap area is higher than the bar. */
const VoiceBar = () => (
  <Node live width={100} height={28} top={6} components={[{ type: "Sprite", picture: "kit/plain-14/inset" }]}>
    <Node name="btnPlay" live height={64} left={0} right={0} press={0}>
      <Icon glyph="speaker" size={24} color="coral" left={8} />
    </Node>
    <Label name="desc" size="small" bold color="warm" width={60} right={6} align="right" />
  </Node>
)

/** The layout of `ChatMessageItem`. It has no `top`, because the list positions it. */
export const MessageRow = (
  <Node name="item" {...row} top={undefined}>
    <Plain name="time" width={200} height={30} radius={15} top={8} look="edge" active={false}>
      <Label name="lable" size="small" color="soft" width={400} />
    </Plain>
    <Node name="content" {...row}>
      <Node name="playerInfo" width={WIDTH} height={NAME_HEIGHT} top={0}>
        <Label name="name" bold width={260} height={32} left={96} top={6} align="left" />
        <Node name="sex" width={27} height={27} top={9}>
          <Icon name="nan" glyph="male" size={27} color="blue" />
          <Icon name="nv" glyph="female" size={27} color="pink" />
        </Node>
        <Node name="guildCareer" width={139} height={40} top={-2}>
          <TitleBadge width={174} scale={0.8} />
        </Node>
        <Node name="titleIcon" width={131} height={40} top={-2}>
          <TitleBadge width={164} scale={0.8} />
        </Node>
        <Node name="flag" width={50} height={34} top={5}>
          <NationFlag width={46} />
        </Node>
        <Head size={76} left={4} top={2} />
        <Sprite name="gmIcon" size={76} left={4} top={2} picture="kit/token-76/coral/help" />
        <Label name="blackDes" text="Only you can see this" size="small" color="bad" width={400} height={24} />
      </Node>
      <Node name="messageContent" width={WIDTH} height={90} top={NAME_HEIGHT} anchorY={1}>
        <Node name="bg" width={200} height={64} top={0} anchorY={1}>
          <Sprite name="normalBg" width={200} height={64} top={0} anchorY={1} />
          <Sprite name="specBg" width={200} height={64} top={0} anchorY={1} />
          <Icon name="blackTip" glyph="hazard-sign" size={30} color="danger" top={14} />
          <Sprite name="answerGou" size={26} top={-1} picture="kit/token-26/go/tick" />
          <Node name="translateBtn" width={64} height={64} top={-4} press>
            <Sprite size={40} picture="kit/token-40/sky/earth-africa-europe" />
          </Node>
        </Node>
        <Label name="content" wrap width={452} left={0} top={14} align="left" />
        <Node name="voice" width={WIDTH} height={44} top={0} anchorY={1}>
          <VoiceBar name="left" />
          <VoiceBar name="right" />
          <Label name="content" wrap width={452} left={0} top={35} align="left" />
        </Node>
        <Sprite name="face" size={60} top={13} anchorY={1} />
        <Node name="pic" width={446} height={436} top={0} anchorY={1}>
          <Icon name="default" glyph="photo-camera" size={120} color="edge" />
          <Sprite name="img" width={410} height={400} press={0} />
        </Node>
      </Node>
      <Node name="shareContent" width={WIDTH} height={90} top={NAME_HEIGHT} anchorY={1}>
        {Object.entries(cardSlots).map(([name, size]) => (
          <Node name={name} {...size} top={0} active={false} />
        ))}
      </Node>
    </Node>
  </Node>
)
