/*
 * Builds the thief window that the views for owners and helpers share. `showThief` and
 * `showThiefTime` find its nodes by path, so renaming one here breaks them.
 */
import {
  Bar,
  type Children,
  type Element,
  Head,
  Icon,
  Label,
  Node,
  Row,
  Skeleton,
  Sprite,
  Window,
} from "../../../../ui/kit"

/** A window with a thief, `thief/{head,txtName,time,bar}`, and buttons below. */
export function ThiefWindow({ title, children }: { title: string; children: Children }): Element {
  // The buttons are placed beside the `thief` node, not inside it, so their paths start at the
  // window, as in "fights/btnFight". The time row starts at 48 from the bottom, 8 above the bar,
  // which ends at 22 + 18 = 40.
  return (
    <Window title={title} width={600} gap={16}>
      <Node name="thief" width={560} height={300}>
        <Sprite width={560} height={300} picture="kit/well-24/CDE6A8" />
        <Sprite width={280} height={150} x={130} y={-62} picture="ui/atlas/farm_main/bed" />
        <Node width={10} height={10} x={130} y={-70}>
          <Skeleton skeleton="figure/person/thief" defaultAnimation="run" scale={1.35} />
        </Node>
        <Head size={108} level left={62} top={34} />
        <Label name="txtName" size="name" width={230} left={0} top={160} />
        <Row name="time" live width={180} height={34} gap={8} left={26} bottom={48}>
          <Icon glyph="hourglass" size={30} color="danger" />
          <Label name="txtTime" hug bold color="bad" />
        </Row>
        <Bar name="bar" width={180} height={18} look="danger" left={26} bottom={22} />
      </Node>
      {children}
    </Window>
  )
}
