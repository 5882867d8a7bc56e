/*
 * Builds the window for one member: who it is and two gift counters, above a column of buttons.
 * The career buttons get no text here, because the view writes it. The button btnExpel has a fixed
 * text, and its name isn't a number, which keeps it out of the career group.
 */
import { Button, Column, Head, Icon, Label, type Look, Node, Window } from "../../../../ui/kit"

/**
 * Each entry makes one career button, named by its index plus one: 1 to 5. The view reads that
 * name as the career's id.
 */
const looks: Look[] = ["violet", "sky", "sky", "sky", "sky"]

const Gift = ({ name, text, left }: { name: string; text: string; left: number }) => (
  <Node name={name} width={170} height={56} left={left} top={92}>
    <Icon glyph="present" size={30} color="coral" left={0} />
    <Label name="txtNum" bold align="left" left={40} right={0} top={0} />
    <Label text={text} size="small" color="soft" align="left" left={40} right={0} top={28} />
  </Node>
)

export default (
  <Window container="root" live width={600} gap={24}>
    <Node name="who" width={540} height={156}>
      <Head size={132} left={4} top={8} />
      <Label name="txtName" size="title" align="left" left={160} right={28} top={4} />
      <Label name="txtCareer" bold color="warm" align="left" left={160} right={0} top={52} />
      <Gift name="week" text="this week" left={160} />
      <Gift name="sum" text="in all" left={340} />
    </Node>
    <Column name="btns" live fits width={420} gap={12}>
      {looks.map((look, i) => (
        <Button name={String(i + 1)} look={look} width={420} />
      ))}
      <Button name="btnExpel" text="Send away" look="danger" width={420} />
    </Column>
  </Window>
)
