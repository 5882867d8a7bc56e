/*
 * Lays out the hub of children's day: balloons and kites from the sky layout, then the buttons to
 * the event's screens and a bear as decoration. The view looks up the names of buttons, kites and
 * balloons, so they must match its entries and its numbering.
 */
import { Sprite } from "../../../ui/kit"
import { EventLand, Thing } from "../common/parts"
import { toys } from "./skin"
import { balloons, kites } from "./skyLayout"

/**
 * Names end in the index within the layout, from 0 upwards. Balloons get no height here, because
 * the view sets it in each update. The bear has no name, and nothing moves it.
 */
export default (
  <EventLand title="Kids' Day" {...toys}>
    {balloons.map(({ x, size, picture }, i) => (
      <Sprite name={`balloon${i}`} size={size} x={x} picture={`ui/atlas/festival/${picture}`} />
    ))}
    {kites.map(({ x, y, size }, i) => (
      <Sprite name={`kite${i}`} size={size} x={x} y={y} picture="ui/atlas/festival/toy_kite" />
    ))}
    <Thing name="btnWheel" text="Toy wheel" picture="wheel_sky" x={0} y={60} size={264} width={196} sign="pink" />
    <Thing name="btnStore" text="Toy shop" picture="toyshop_blue" x={-240} y={-96} size={172} />
    <Thing name="btnRank" text="Ranking" picture="podium_pink" x={240} y={-96} size={164} />
    <Thing name="btnPass" text="Pass" picture="pass_blue" x={-240} y={-296} size={152} />
    <Thing name="btnPacks" text="Gifts" picture="gift_pink" x={240} y={-296} size={152} width={152} />
    <Thing name="btnTask" text="Tasks" picture="tasks_blue" x={-240} y={-496} size={152} />
    <Sprite size={200} x={252} y={-506} picture="ui/atlas/festival/toy_bear" />
  </EventLand>
)
