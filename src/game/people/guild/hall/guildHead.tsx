/*
 * Supplies the parts that the guild windows have in common. The head and the notice serve both any
 * guild and the player's own, where own adds the editing buttons and narrows the text beside them.
 * The node names here are the paths by which GuildCard and GuildView fill the texts and attach
 * taps.
 */
import {
  Badge,
  Bar,
  type Element,
  GuildPinItem,
  Icon,
  Label,
  type Look,
  NationFlag,
  Node,
  Sheet,
  Sprite,
  Token,
} from "../../../../ui/kit"

/**
 * The place is spread last, so an entry in it would win over the size or look given here.
 */
const pen = (name: string, place: object) => <Token name={name} glyph="quill" look="sky" size={48} {...place} />

/** A guild's flag, name, nation, level, experience and number of members. */
export function GuildHead({ own }: { own?: boolean }): Element {
  // The width of the name follows from what stands to its right. With own, it ends at 204 + 284 =
  // 488, before the pen at 640 - 92 - 48 = 500. Otherwise it ends at 534, before the nation at
  // 554.
  return (
    <Sheet name="title" look="violet" radius={32} width={640} height={212} pad={0}>
      <Node name="pin" width={190} height={190} left={8} top={8}>
        <Sprite size={190} picture="kit/rays-190/white" opacity={0.22} />
        <GuildPinItem scale={0.68} />
      </Node>
      <Label name="txtName" size="title" on="violet" align="left" left={204} width={own ? 284 : 330} top={18} />
      {own && pen("btnRename", { right: 92, top: 16 })}
      <Node name="nation" width={72} height={52} right={14} top={14} press={4}>
        <Sprite name="emptyFlag" width={60} height={40} picture="kit/ring-8/white" opacity={0.8} active={false}>
          <Icon glyph="flying-flag" size={26} />
        </Sprite>
        <NationFlag width={60} />
      </Node>
      <Icon glyph="rank-3" size={34} color="gold" left={204} top={80} />
      <Label name="txtLevel" size="name" on="violet" align="left" left={244} width={60} top={80} />
      <Icon glyph="three-friends" size={34} left={316} top={80} />
      <Label name="txtMembers" size="name" on="violet" align="left" left={358} width={130} top={80} />
      {own && <Token name="tips" glyph="help" look="quiet" size={48} right={20} top={76} />}
      <Bar left={204} width={416} height={34} top={144} label="txtExp" />
    </Sheet>
  )
}

/** A guild's notice, with a button that translates it. */
export function GuildNotice({ own }: { own?: boolean }): Element {
  // Both buttons share the right edge: the translation takes 8 to 56 from the top, the pen 64 to
  // 112, within a height of 124.
  return (
    <Sheet name="notice" look="white" radius={20} width={640} height={124} pad={0}>
      <Sprite size={30} top={-10} picture="kit/token-30/coral" />
      <Label name="txtNotice" align="left" lines={3} left={24} width={own ? 500 : 540} top={16} height={84} />
      <Token name="translateBtn" glyph="earth-africa-europe" look="sky" size={48} right={12} top={8} />
      {own && pen("btnNotice", { right: 12, top: 64 })}
    </Sheet>
  )
}

interface ActionButtonProps {
  name: string
  text: string
  glyph: string
  look: Look
}

/** A button with an icon and a red dot. */
export function ActionButton({ name, text, glyph, look }: ActionButtonProps): Element {
  // The picture's path is put together from look and glyph, so a new pair needs a picture of its
  // own. The label is 8 wider than the button, 4 on each side, which just fits the gap of 8 in
  // GuildView's row. The dot starts hidden until the view turns it on.
  return (
    <Node name={name} width={116} height={112} press={4}>
      <Sprite size={80} top={0} picture={`kit/token-80/${look}/${glyph}`} />
      <Label text={text} bold width={124} bottom={0} />
      <Badge right={12} top={-2} active={false} />
    </Node>
  )
}
