import {
  type Children,
  type Element,
  Icon,
  Label,
  type Look,
  Medal,
  Node,
  PersonRow,
  TitleBadge,
} from "../../../ui/kit"

/** A score with an icon. Its label is `txtScore`. */
export function Score({ width = 112 }: { width?: number }): Element {
  return (
    <Node name="score" width={width} height={40}>
      <Icon glyph="trophy" size={30} color="gold" left={0} />
      <Label name="txtScore" bold align="left" left={38} right={0} />
    </Node>
  )
}

/** A player with rank and score, which `showContender` fills. */
export function Contender({ about, look, width, children }: ContenderProps): Element {
  return (
    <PersonRow about={about} look={look} width={width} height={112} before={<Medal />}>
      <TitleBadge width={140} />
      {children}
    </PersonRow>
  )
}
interface ContenderProps {
  about?: string
  look?: Look
  width?: number
  children?: Children
}
