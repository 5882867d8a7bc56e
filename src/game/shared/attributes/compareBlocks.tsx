import { type Element, Icon, Label, Node, Plain, Sprite } from "../../../ui/kit"

const value = { width: 116, bold: true }

/** A row that compares an attribute of two players. `showPair` fills it. `info` adds a button for details. */
export const compareRow = (info = false): Element => {
  // Without the button the values stand further right.
  const x = info ? 0 : 56
  return (
    <Node name="item" width={600} height={52}>
      <Plain name="head" width={596} height={48} look="white" radius={14} active={false} />
      <Plain width={592} height={2} bottom={0} look="edge" radius={1} />
      <Label name="txtName" size="small" align="left" left={16} width={250} />
      <Label name="txtMe" {...value} x={x + 32} />
      <Icon name="up" glyph="upgrade" size={28} color="go" x={x + 110} active={false} />
      <Icon name="down" glyph="upgrade" size={28} color="danger" x={x + 110} angle={180} active={false} />
      <Label name="txtOther" {...value} x={x + 188} />
      {info && (
        <Node name="btnInfo" width={64} height={52} right={-8} press={5}>
          <Sprite size={40} picture="kit/token-40/sky/info" />
        </Node>
      )}
    </Node>
  )
}
