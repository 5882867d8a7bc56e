import { Icon, Label, Window } from "../../../../ui/kit"

export default (
  <Window close={false} width={600} gap={24}>
    <Icon glyph="lovers" size={120} color="coral" />
    <Label name="txtNotice" size="name" lines={3} width={520} />
  </Window>
)
