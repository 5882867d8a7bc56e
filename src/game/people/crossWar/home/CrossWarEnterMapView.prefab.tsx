import { Button, Label, Node, Sprite, Window } from "../../../../ui/kit"

export default (
  <Window width={620} title="" LanguageNo={0} gap={16}>
    <Node name="show" width={560} height={300}>
      <Sprite width={560} height={300} picture="kit/plain-24/edge" />
      <Sprite name="imgLand" width={548} height={288} />
    </Node>
    <Label name="txtDesc" lines={3} width={540} />
    <Label name="txtLevel" color="soft" width={540} />
    <Button name="btnEnter" text="Go there" look="coral" width={280} />
  </Window>
)
