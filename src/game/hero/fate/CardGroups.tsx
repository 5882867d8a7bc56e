import { type Element, Icon, Label, List, Node, Plain, Well, Window } from "../../../ui/kit"

const WIDTH = 610

interface CardGroupsProps {
  title: string
  cell: Element
  /** The height of a cell. */
  height: number
  /** The height of the window. */
  window?: number
}

/** The window of a `CardGroupsView`, which fills each group with copies of `cell`. */
export function CardGroups({ title, cell, height, window = 1040 }: CardGroupsProps): Element {
  const group = (
    <Node name="group" width={WIDTH} height={64 + height} anchorY={1}>
      <Plain name="head" width={WIDTH} height={56} top={0} look="violet" radius={28} press={0}>
        <Label name="txtName" on="violet" bold align="left" left={24} width={280} />
        <Label name="txtNote" on="violet" align="right" right={70} width={200} />
        <Icon name="imgFold" glyph="up" size={30} right={22} />
        <Icon name="imgUnfold" glyph="down" size={30} right={22} active={false} />
      </Plain>
      {cell}
    </Node>
  )
  return (
    <Window title={title} width={670} height={window}>
      <Well grow>
        <List name="scroll" row={group} gap={8} />
      </Well>
    </Window>
  )
}
