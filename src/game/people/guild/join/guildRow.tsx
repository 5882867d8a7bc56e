import { type Children, Column, type Element, GuildPinItem, Icon, Label, Node, Row, Sheet } from "../../../../ui/kit"

interface GuildRowProps {
  /** Shows the level from which players may join, in `txtLimit`. */
  limited?: boolean
  /** Buttons at the right end. */
  children?: Children
}

/** A guild in a list: its flag, `txtName`, and below it `txtLevel` and `txtMembers`. */
export function GuildRow({ limited, children }: GuildRowProps): Element {
  const fact = (glyph: string, color: string, name: string, width: number) => [
    <Icon glyph={glyph} size={26} color={color} />,
    <Label name={name} size="small" color="soft" align="left" width={width} />,
  ]
  return (
    <Sheet name="itemGuild" row height={124} pad={[8, 16]} gap={16} press>
      <Node name="pin" width={92} height={100}>
        <GuildPinItem scale={0.36} />
      </Node>
      <Column gap={8}>
        <Label name="txtName" size="name" align="left" />
        <Row gap={4} justify="start">
          {fact("rank-3", "orange", "txtLevel", 32)}
          {fact("three-friends", "violet", "txtMembers", 64)}
          {limited && fact("padlock", "coral", "txtLimit", 60)}
        </Row>
      </Column>
      {children}
    </Sheet>
  )
}
