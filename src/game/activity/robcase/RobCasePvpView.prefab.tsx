import { Button, Countdown, Icon, Label, Node, RewardRow, Sheet, Sprite, Token } from "../../../ui/kit"
import { EventPage } from "../common/parts"
import { crime } from "./skin"

export default (
  <EventPage title="Thieves' den" {...crime} land="cave" rules={false}>
    <Countdown width={360} top={104} />
    <Node name="thief" width={720} height={1000} y={-60} active={false}>
      <Sheet look="paper" radius={32} width={520} height={108} top={0} />
      <Label name="txtTitle" size="name" color="warm" width={480} top={16} />
      <Label name="txtName" color="soft" width={480} top={58} />
      <Node name="model" width={10} height={10} y={-190} />
      <Node name="prize" width={360} height={130} bottom={108}>
        <Sheet look="paper" radius={28} width={360} height={124} />
        <RewardRow count={3} size={96} width={330} justify="center" />
      </Node>
      <Button name="btnBattle" text="Fight" look="danger" width={300} bottom={0} />
      <Button name="btnGet" text="Search the pockets" look="gold" width={340} bottom={0} active={false} />
    </Node>
    <Sprite name="bubble" width={330} height={120} x={170} y={230} picture="kit/bubble/white" active={false}>
      <Label name="txtSay" lines={2} width={290} y={8} />
    </Sprite>
    <Node name="done" width={600} height={420} active={false}>
      <Sheet look="paper" radius={40} width={600} height={420} />
      <Icon glyph="prisoner" size={180} color="ink" top={40} />
      <Label
        text="All thieves of today are caught. The next band sneaks in at midnight."
        lines={3}
        width={520}
        bottom={40}
      />
    </Node>
    <Token name="btnAttr" glyph="upgrade" text="Tricks" look="violet" size={84} left={28} bottom={170} />
    <Token name="btnAd" glyph="film-spool" text="Video" look="sky" size={84} right={28} bottom={170} />
  </EventPage>
)
