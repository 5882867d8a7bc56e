import { Button, Icon, Label, Window } from "../../../ui/kit"

export default (
  <Window title="Double it!" height={640}>
    <Icon glyph="modern-city" size={170} color="gold" />
    <Label name="txtContent" lines={6} width={560} />
    <Button name="btnBuy" look="gold" width={280} text="" />
  </Window>
)
